import { getCustomerInfo } from '@/auth/surroundings';
import { openErrorPage } from '@/features/orders';
import type { TokenisedCard } from '@/records/payment';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { GlobalpaymentSaveCard, resetPaymentStatus } from '../actions';
import { ask, caller, send } from '../surroundings';

export const navigateBackToPaymentMethods = () =>
  navigation.navigate(popUpNavigation.ModalMyPaymentMethods);

export const cardValidationFailed = () =>
  openErrorPage({
    errorTitle: translate('notAbleToValidateCard'),
    errorSubTitle: translate('reviewCardAndBillingAddress'),
    buttonText: translate('globalPaymentFailedScreenBtnText'),
    navigateToBack: navigateBackToPaymentMethods,
    headerKey: 'globalPaymentFailedScreenHeader',
    isHeaderBare: true,
  });

function getPaymentMethodsPayload(card: TokenisedCard, customerId: string) {
  const { paymentReference, details = {} } = card.globalPaymentsOneTimeResponse ?? {};
  const { nickName, addressLine, pincode } = card.billingAddressAndSaveCard ?? {};
  const savecard = {
    customerId,
    accessToken: card.globalPaymentsAccesstoken,
    token: paymentReference,
    cardNickName: nickName,
    nameOnCard: details.cardholderName,
    maskedCardNumber: details.cardLast4,
    address: addressLine,
    postalcode: pincode,
    cardExpMonth: details.expiryMonth,
    cardExpYear: details.expiryYear,
    type: details.cardType,
  };
  return { savecard, tenantId: card.tenantId };
}

/** Tells whether the back end has saved the card. */
export async function saveCard(card: TokenisedCard): Promise<boolean> {
  const answer = await ask<{ sucesss?: boolean } | null>(
    GlobalpaymentSaveCard(getPaymentMethodsPayload(card, caller().customerId)),
  );
  const isSaved = answer.ok && answer.response?.sucesss === true;
  if (isSaved) send(getCustomerInfo({ updateUserData: true }));
  send(resetPaymentStatus());
  return isSaved;
}
