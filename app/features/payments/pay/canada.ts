/*
 * Pays on a web page of the gateway and turns the way that page ends into an outcome. The order,
 * the customer's choices and the current state are gathered into one JSON object, which travels in
 * the page's address with the access token and the language. The page answers through a return
 * link, whose marker tells success, failure or failed validation, and which may also name an error
 * text by its key. The token is obtained first, since no page is opened without one.
 */
import { Platform } from 'react-native';

import { AuthManager } from '@/auth/AuthManager';
import {
  globalPaymentFailure,
  globalPaymentSuccess,
  globalPaymentValidationFailed,
  GP_PWA_COMPONENT,
} from '@/config/appConstants';
import { HAND_IT_TO_ME } from '@/config/appConstants/orders';
import { buildKey } from '@/config/build';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { Order } from '@/records/order';
import { selectBasket, selectIsLoggedIn, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getLanguage, translate } from '@/utils/language/translation';

import { openPaymentPage } from '../pages/paymentPage';
import { getPlatformSpecificTenders } from '../rules/choice';
import type { Handover, PaymentOutcome } from '../rules/way';
import { caller, currentState, selectAllowedTenders } from '../stateAccess';
import { amountFor, cancelled, errorPage, failed, paid } from './outcomes';

/** The gateway's page expects the label of the one option, but a fixed word for the other. */
const deliveryOptionOf = ({ isContactless }: Handover) =>
  isContactless ? translate('leaveatMyDoor') : HAND_IT_TO_ME;

function getGlobalPaymentData(state: RootState, order: Order, { tip, ...handover }: Handover) {
  const { tenantReducer: tenant } = state;
  const { web, app, checkout } = tenant.componentOptions;
  const { basic, savedCards, lastUsedPaymentMethod } = selectProfile(state);
  const { firstName = '', lastName = '', phone = '', email = '' } = basic;
  const basket = selectBasket(state);
  const deliveryAddress = basket?.deliveryAddress ?? '';
  // Cash is taken out before the platform's own selection. The result also decides whether the
  // last used method is sent: one that is no longer allowed becomes an empty string.
  const allowedTenders = getPlatformSpecificTenders(
    selectAllowedTenders(state).filter((tender) => tender !== words.payByCash),
    Platform.OS,
  );
  // A new tip replaces the one already within the order's total: with 1200, an old tip of 200 and
  // a new one of 350, the total is 1200 - 200 + 350 = 1350. A tip of 0 takes the old one out,
  // giving 1000, whereas an undefined tip leaves the total alone.
  const total =
    tip === undefined ? order.total : order.total - (order.driverTippingCharge ?? 0) + tip;
  // `orderTotal` is the amount in major units, so a total of 1350 is sent as 1350 in `total` and
  // as 13.5 in `finalAmount`.
  const { countryCode, currencyCode, orderTotal } = amountFor(total);
  // This object is later turned into JSON, which drops undefined values: `userOption` is absent
  // unless the service is delivery, while the null `RNAtoken` stays. The name pattern goes as its
  // source text, because a RegExp itself would become an empty object.
  return {
    appchannel: 'Mobile',
    enableRetryCountForPickupOrderTracking: true,
    // The token is a parameter of its own in the page's address.
    RNAtoken: null,
    ...caller(),
    paymentProvider: words.globalpayment,
    countryCode,
    countryCodeNumeric: tenant.countryCodeNumeric,
    currencyCode,
    currencySymbol: tenant.currencySymbol,
    currencyConversionFactor: tenant.currencyConversionFactor,

    orderId: order.id,
    basketId: basket?.id,
    store: { id: order.store?.storeId },
    service: order.service,
    type: order.service,
    total,
    finalAmount: Number(orderTotal),
    subTotal: order.subTotal ?? '',
    taxAmounts: order.taxTotal ?? '',
    driverdeliveryTip: tip ?? 0,
    isDriverTippingEnabled: tip !== undefined,

    isContactless: handover.isContactless ?? false,
    mobilecontactlessdeliveryenabled: tenant.mobilecontactlessdeliveryenabled,
    userInformation: { value: handover.instruction ?? '' },
    userOption: order.service === 'delivery' ? deliveryOptionOf(handover) : undefined,
    address2: handover.address2,
    deliveryPartners: handover.deliveryPartners,
    deliveryAddress,
    cartData: { deliveryAddress },
    cartDataCustomer: {},
    availableCollectionPoints: {},
    customProperties: handover.customProperties ?? [],

    userParams: { loggedIn: selectIsLoggedIn(state), localized: true },
    userFullName: { value: `${firstName} ${lastName}` },
    userFirstName: { value: firstName },
    userLastName: { value: lastName },
    userPhone: { value: phone },
    userEmail: { value: email },
    userSubscription: { value: true },

    allowedTenders,
    savedCards,
    maxSavedCardLimit: app.account.maxSavedCardLimit,
    lastUsedPaymentMethod: allowedTenders.includes(lastUsedPaymentMethod)
      ? lastUsedPaymentMethod
      : '',
    showSavedCardCvv: web.accountPage.showSavedCardCvv,
    termsAndConditionsShow: web.accountPage.termsAndConditionsShow,
    enableValidateOrder: web.checkout.enableValidateOrder,
    updateCustomerInfoToPos: app.checkout.updateCustomerInfoToPos,
    nameOnCardRegex: checkout.nameOnCardRegex?.source ?? '',
  };
}

/** The error text whose key the return link holds; empty if the app has no such text. */
function textNamedBy(url = ''): string {
  // The key may hold word characters and hyphens, so it ends at the next `&`, `%` or `#`.
  const key = /[?&]uiErrorCode=([\w-]+)/.exec(url)?.[1];
  const text = key ? translate(key, { defaultValue: '' }) : '';
  // A translation equal to its key means that no text was found. Without this check a link with
  // `uiErrorCode=Call-this-number` could put its own words on the screen.
  return text === key ? '' : text;
}

export async function payOnHostedPage(
  order: Order,
  handover: Handover = {},
): Promise<PaymentOutcome> {
  const token = await AuthManager.getInstance().checkAndGetAuthToken();
  if (!token) return failed();
  // The state is read after the token has been awaited, so that the page gets the data as they are
  // now.
  const gpData = JSON.stringify(getGlobalPaymentData(currentState(), order, handover));
  // Each value is encoded by itself, as the JSON contains characters such as `&` and quotes that
  // would otherwise break the query apart.
  const query = Object.entries({ token, gpData, language: getLanguage() }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  const ending = await openPaymentPage({
    uri: `${buildKey('APP_API_BASE_URL')}${GP_PWA_COMPONENT}?${query.join('&')}`,
    markers: [globalPaymentSuccess, globalPaymentFailure, globalPaymentValidationFailed],
    returnsByLink: true,
  });
  // No ending at all means that the customer closed the page, whereas an ending without a marker
  // counts as a failure.
  if (!ending) return cancelled;
  if (!ending.marker) return failed();
  if (ending.marker === globalPaymentSuccess) return paid(order);
  // A text named by the link takes precedence over the two general messages below, of which the
  // last serves failed validation.
  const message = textNamedBy(ending.url);
  if (message) return { kind: 'failed', title: translate('orderErrorTitle'), message };
  return ending.marker === globalPaymentFailure
    ? errorPage('postOrderErrorMsg-payment-failure')
    : errorPage('reviewCardAndBillingAddress', 'notAbleToValidateCard');
}
