/*
 * Runs two ways of paying: a sale with a nonce that a drop-in has already given, and the whole
 * Adyen sequence. In the latter the methods are fetched, the customer chooses in the sheet, the
 * order is placed and the choice is submitted, with a second request if the shopper must first be
 * redirected or challenged. The order has to exist before the submit, because its id and total go
 * into the request body. Each way ends in one of the shared outcomes.
 */
import { Platform } from 'react-native';

import { AuthManager } from '@/auth/AuthManager';
import { config } from '@/config/reader';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { installedVersion } from '@/platform/deviceInfo';
import { AdyenDropIn, type AdyenMethod, type AdyenMethods } from '@/platform/paymentKits/adyen';
import { parseMessage } from '@/platform/paymentKits/testSheet';
import { getUserAgent } from '@/platform/userAgent';
import type { Order } from '@/records/order';
import type { AdyenReply } from '@/records/payment';
import { selectProfile } from '@/store/selectors';
import { tenantOption } from '@/utils/sharedState';

import * as actions from '../actions';
import type { PaymentOutcome, PaymentSteps } from '../rules/way';
import { ask, caller, currentState, send } from '../stateAccess';
import { amountFor, cancelled, errorPage, failed, type Gateway, paid, undecided } from './outcomes';

export const braintreeSale: Gateway = async (order, { tenderType, dropIn }) => {
  const postBody = {
    orderId: order.id,
    paymentMethodNonce: dropIn?.nonce ?? '',
    deviceData: dropIn?.deviceData ?? '',
    tenderType,
  };
  const sale = await ask(actions.transactionSale({ ...caller(), postBody }));
  // A nonce can be used only once, even if the sale has failed.
  send(actions.braintreeResponse({}));
  return sale.ok ? paid(order) : failed();
};

/**
 * Received and Pending count as paid here too, so the customer is not asked to pay again while the
 * payment is being settled.
 */
const SUCCESS_RESULT_STATUS = ['Authorised', 'Received', 'Pending'];
const REDIRECTION_RESULT_STATUS = ['RedirectShopper', 'IdentifyShopper', 'ChallengeShopper'];
const ACCOUNT_REFUSED = 403;

/**
 * A reply without a result code gets the empty default, which is in no list, and so ends on the
 * error page. `submit` relies on this when it passes an empty reply.
 */
const byResult = (order: Order, { resultCode = '' }: AdyenReply) =>
  SUCCESS_RESULT_STATUS.includes(resultCode)
    ? paid(order)
    : errorPage('postOrderErrorMsg-payment-failed');

function chooseMethod(orderId: string, total: number, methods: AdyenMethods) {
  // Just the codes are taken from `amountFor`. The sheet gets the total undivided, in minor units,
  // so 1200 stands for 12.00 in a currency with two decimals.
  const { countryCode, currencyCode } = amountFor(total);
  // The sheet calls this when the customer removes a stored method, and the boolean tells it
  // whether the back end has agreed.
  const remove = async (storedPaymentId: string) =>
    (
      await ask(
        actions.removeAdyenStoredPaymentsRequest({
          ...caller(),
          queryProps: { storedPaymentId },
          postBody: { orderId },
        }),
      )
    ).ok;
  const applePay = methods.paymentMethods?.find(({ type }) => type === words.applePay);
  return AdyenDropIn.start(
    {
      environment: config('RN_ADYEN_ENVIRONMENT'),
      clientKey: config('RN_ADYEN_CLIENT_KEY'),
      countryCode,
      amount: { currency: currencyCode, value: total },
      showStorePaymentField: false,
      applepay: {
        merchantID: config('RN_ADYEN_APPLEPAY_MERCHANT_ID'),
        merchantName: applePay?.configuration?.merchantName,
        allowOnboarding: tenantOption(
          'componentOptions.app.checkout.applePayAllowOnboarding',
          false,
        ),
      },
      dropin: { showRemovePaymentMethodButton: true, onDisableStoredPaymentMethod: remove },
      returnUrl: tenantOption('deeplink.internalDeeplink', ''),
    },
    methods,
  );
}

function submitBody(order: Order, tenderType: string, paymentMethod: AdyenMethod) {
  const { tenantId, customerId } = caller();
  const {
    firstName = '',
    lastName = '',
    phone = '',
    email = '',
  } = selectProfile(currentState()).basic;
  return {
    orderId: order.id,
    tenderType,
    firstName,
    lastName,
    phone,
    email,
    paymentMethod,
    'app-source': Platform.OS,
    'x-is-registered-user': true,
    'x-tenant-id': tenantId,
    'x-user-id': customerId,
    'merchant-account': order.store?.merchantAccount,
    os: Platform.OS,
    osVersion: String(Platform.Version),
    appVersion: installedVersion(),
    browserInfo: { acceptHeader: '*/*', userAgent: getUserAgent() },
    amount: { currency: amountFor(order.total).currencyCode, value: order.total },
  };
}

async function submit(order: Order, tenderType: string, method: AdyenMethod) {
  // `ask` reports a timeout as a plain failure, so the callback below notes it here. The
  // difference matters: after a timeout the payment may have gone through, and the outcome must be
  // undecided rather than failed.
  let hasTimedOut = false;
  // These requests do not renew the access token, which may have expired while the sheet was open.
  await AuthManager.getInstance().checkAndGetAuthToken();
  const answer = await ask<AdyenReply>(
    actions.submitAdyenPaymentRequest({
      ...caller(),
      postBody: submitBody(order, tenderType, method),
      paymentInitiation: tenderType === words.creditCard && !method.storedPaymentMethodId,
      timeoutCallback: () => (hasTimedOut = true),
    }),
  );
  if (!answer.ok) return hasTimedOut ? undecided(order) : byResult(order, {});
  // The reply is either JSON text within `response` or the answer itself:
  // `{"response":"{\"resultCode\":\"Authorised\"}"}` and `{"resultCode":"Refused"}` both give a
  // result code here.
  const result = parseMessage<AdyenReply>(answer.response.response) ?? answer.response;
  // Codes outside the redirection list are final. The others need a further step by the shopper
  // before there is a result.
  if (!REDIRECTION_RESULT_STATUS.includes(result.resultCode ?? '')) return byResult(order, result);

  // The action's data may arrive as JSON text, which is parsed before the action is handed to the
  // kit.
  const { data } = result.action ?? {};
  const challenged = await AdyenDropIn.handle({
    ...result.action,
    data: typeof data === 'string' ? parseMessage(data) : data,
  });
  if (!challenged) return cancelled;
  // The transaction id is read from the outer answer, not from the parsed result.
  const postBody = {
    orderId: order.id,
    details: challenged.details,
    transactionId: answer.response.transactionId,
  };
  const ended = await ask<AdyenReply>(
    actions.submitAdditionalAdyenPaymentRequest({ ...caller(), postBody }),
  );
  return ended.ok ? byResult(order, ended.response) : failed();
}

/** With Adyen the customer chooses the method first, and the order is placed after that. */
export async function payWithAdyen(
  { placeOrder }: PaymentSteps,
  { orderId, total }: { orderId: string; total: number },
): Promise<PaymentOutcome> {
  const listed = await ask<AdyenReply>(
    actions.adyenPaymentMethodsRequest({ ...caller(), postBody: { orderId } }),
  );
  if (!listed.ok) return failed();
  const methods = parseMessage<AdyenMethods>(listed.response.response) ?? {};
  // The refusal is a status within the parsed text, while the request itself has succeeded, so the
  // check on `listed.ok` does not catch it.
  if (methods.status === ACCOUNT_REFUSED)
    return errorPage('invalidMerchantAccount', 'orderErrorTitle', 'adyenErrorTitle');

  const method = (await chooseMethod(orderId, total, methods))?.paymentMethod;
  if (!method) return cancelled;
  // Outside iOS a method without an attempt id ends here, before `placeOrder`, so that no order is
  // left behind unpaid.
  if (!method.checkoutAttemptId && Platform.OS !== 'ios') return failed();
  // Adyen calls cards "scheme". `submit` compares the tender with the same word to decide on
  // `paymentInitiation`, so the two must stay in step.
  const tenderType = method.type === 'scheme' ? words.creditCard : (method.type ?? '');
  const order = await placeOrder({ tenderType });
  if (!order) return cancelled;
  // An order that needs no payment is finished once it is placed, and nothing is submitted for it.
  const outcome = order.isOrderWithoutPayment
    ? paid(order)
    : await submit(order, tenderType, method);
  send(actions.submitAdyenPaymentReset());
  return outcome;
}
