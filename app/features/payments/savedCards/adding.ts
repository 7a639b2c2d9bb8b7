/*
 * Saves a tokenised card for the member and finds out whether it really arrived. The token and
 * billing details are flattened into one payload and sent, then the profile is read again until
 * its list of cards has grown or the reads run out. The list's length before sending is what
 * growth is measured by. Both ways out of the process, back to the list and to the error page, are
 * here too, for the screens to share.
 */
import { getCustomerInfo } from '@/auth/memberActions';
import { pause } from '@/auth/pause';
import { openErrorPage } from '@/features/orders';
import type { CardSavedReply, TokenisedCard } from '@/records/payment';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectProfile } from '@/store/selectors';
import { until } from '@/store/until';
import { translate } from '@/utils/language/translation';

import { GlobalpaymentSaveCard, resetPaymentStatus } from '../actions';
import { ask, caller, currentState, send } from '../stateAccess';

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
  // The empty defaults let a card without these parts through; its fields are then undefined.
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

/**
 * Four reads have three pauses between them, so waiting adds at most 4.5 seconds to the reads
 * themselves.
 */
const READS = 4;
const PAUSE_MS = 1500;

/** A read may lag behind the card that was just saved. The list opens once it is there. */
async function readCards(before: number, reads: number) {
  for (let read = 1; read <= reads; read += 1) {
    send(getCustomerInfo({ updateUserData: true }));
    const { profileReducer } = await until((state) => !state.profileReducer.isLoading);
    // The last read returns here too, so no pause follows it.
    if (profileReducer.savedCards.length > before || read === reads) return;
    await pause(PAUSE_MS);
  }
}

/** Tells whether the back end has saved the card. */
export async function saveCard(card: TokenisedCard): Promise<boolean> {
  // This has to be counted before the request, or a card that shows up quickly would not register
  // as growth.
  const before = selectProfile(currentState()).savedCards.length;
  const answer = await ask<CardSavedReply | null>(
    GlobalpaymentSaveCard(getPaymentMethodsPayload(card, caller().customerId)),
  );
  // The three s in `sucesss` are the reply type's own spelling. An answer may also arrive with
  // null as its response, which counts as no answer below.
  const isSaved = answer.ok && answer.response?.sucesss === true;
  // Without an answer, the list tells whether the card was saved. On a bad network that takes a while.
  if (isSaved || !answer.response) await readCards(before, isSaved ? READS : 2);
  send(resetPaymentStatus());
  // The state is read afresh, because the reads above may have changed the list since `before`.
  return isSaved || selectProfile(currentState()).savedCards.length > before;
}
