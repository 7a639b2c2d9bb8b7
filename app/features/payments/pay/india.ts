/*
 * Starts payments at several gateways and decides what their answers mean. `payInIndia` picks the
 * gateway by tender, and each one first asks the back end to start a transaction, then shows a
 * page or opens a wallet app, unless the tender is a gift card, which one request settles. Where a
 * status request exists, a wallet's or page's success is not believed until `byStatus` has
 * confirmed it. `payGate` shares the start request but has its own body and reply.
 */
import { Platform } from 'react-native';

import {
  amexCardType,
  AMEXID,
  orderProcessing,
  paymentFailure,
  paytmAppSuccess,
  paytmUriScheme,
  paytmWebSuccess,
} from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { config, configAsNumber } from '@/config/reader';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { AllInOneSDKManager } from '@/platform/paymentKits/paytm';
import { PhonePePaymentSDK } from '@/platform/paymentKits/phonePe';
import { parseMessage } from '@/platform/paymentKits/testSheet';
import { launchGPay } from '@/platform/upi';
import type { Order } from '@/records/order';
import type { PaymentResponse, PaymentStatus } from '@/records/payment';
import { selectBasket } from '@/store/selectors';

import * as actions from '../actions';
import { autoPostHtml, cardPageHtml, cardScript, phonePeHtml } from '../pages/templates';
import { ask, caller, currentState, selectGateway, send } from '../stateAccess';
import { wordFor } from '../tenders/words';
import {
  cancelled,
  errorPage,
  failed,
  type Gateway,
  paid,
  payOnPage,
  refused,
  undecided,
} from './outcomes';
import { initPhonePeSDK, isPhonePeSandbox } from './upiApps';

/**
 * Only after the status "failure" may the customer pay again. While it is pending or could not be read,
 * this payment may still succeed.
 */
async function byStatus(order: Order, question: ReturnType<typeof actions.checkPaytmStatus>) {
  const answer = await ask<PaymentStatus>(question);
  // An answer that is not ok has its body ignored, even if that says failure, and ends as
  // undecided. Case does not matter, so "SUCCESS" counts as success.
  const status = answer.ok ? answer.response.status?.toLowerCase() : undefined;
  if (status === 'success') return paid(order);
  return status === 'failure' ? failed() : undecided(order);
}

const billDesk: Gateway = async (order, { tenderType, bank, card }) => {
  // An Amex card takes precedence over a chosen bank. With neither, the attributes are undefined
  // and the gateway is left to the tender type.
  const AdditionalAttributes =
    card?.cardType === amexCardType ? { BankID: AMEXID } : bank && { BankId: bank.bankId };
  const data = {
    OrderId: order.id,
    TenderType: tenderType,
    paymentProvider: words.billdesk,
    AdditionalAttributes,
  };
  const started = await ask<PaymentResponse>(actions.payUsingNetbanking({ ...caller(), data }));
  // A request can succeed and still carry errors in its body, so both are checked before a page
  // opens.
  if (!started.ok || started.response.errors) return refused(started.response);
  // Without card details the page simply posts the gateway's form. With them, a card page is
  // loaded and a script gets the request message and the card.
  if (!card) return payOnPage(order, { html: autoPostHtml(started.response) });
  return payOnPage(order, {
    html: cardPageHtml(
      `${config('BILLDESK_BASE_URL')}/cscv/bdci.payment.js`,
      `${buildKey('APP_API_BASE_URL')}/${paymentFailure}`,
    ),
    script: cardScript(started.response.requestMessage, card),
  });
};

const phonePeForm: Gateway = async (order, { tenderType }) => {
  const data = {
    OrderId: order.id,
    TenderType: tenderType,
    paymentProvider: words.billdesk,
    AdditionalAttributes: null,
  };
  const started = await ask<PaymentResponse>(actions.payUsingPhonePe({ ...caller(), data }));
  if (!started.ok || started.response.errors) return refused(started.response);
  const outcome = await payOnPage(order, { html: phonePeHtml(started.response) });
  // The page's end is final unless it claims success, which the status request then has to
  // confirm.
  if (outcome.kind !== 'paid') return outcome;
  const { transactionId } = started.response;
  return byStatus(order, actions.checkPhonePeStatus({ ...caller(), transactionId }));
};

const phonePeKit: Gateway = async (order, { tenderType, upiApp }) => {
  // The kit is prepared before the back end is asked, so that no transaction is started when it
  // cannot be used.
  if (!(await initPhonePeSDK()))
    return errorPage('phonepeSdkInitFailedSubtitle', 'phonepeSdkInitFailedTitle');
  const additionalAttributes = {
    type: upiApp ? 'UPI_INTENT' : 'PAY_PAGE',
    targetApp: upiApp?.packageName ?? '',
    deviceOS: Platform.OS.toUpperCase(),
  };
  // Seconds plus milliseconds, on purpose: the progress page subtracts the seconds of its own clock, and
  // waits for the milliseconds that are left.
  const paymentTimeout =
    Math.floor(Date.now() / 1000) + configAsNumber('PHONEPEPG_TIMEOUT_SEC', 0) * 1000;
  const data = { OrderId: order.id, tenderType, additionalAttributes };
  const started = await ask<PaymentResponse>(
    actions.payUsingPhonePePG({ ...caller(), data, paymentTimeout }),
  );
  if (!started.ok || started.response.errors) return refused(started.response);

  const { base64Value = '', checkSum = '' } = started.response;
  // The sandbox replaces whatever app was chosen with the simulator. On iOS the kit gets null
  // instead of a package name.
  const app = isPhonePeSandbox() ? 'com.phonepe.simulator' : (upiApp?.packageName ?? null);
  const answer = await PhonePePaymentSDK.startTransaction(
    base64Value,
    checkSum,
    Platform.OS === 'ios' ? null : app,
    buildKey('PHONEPE_URL_SCHEME', ''),
  );
  if (!answer) return cancelled;
  // A wallet that reports anything but success ends the attempt with its own message; just a
  // success is worth a status request.
  if (answer.status?.toLowerCase() !== 'success') return failed(answer.RESPMSG);
  return byStatus(
    order,
    actions.phonePePGPaymentStatus({ ...caller(), data: { queryProps: { orderId: order.id } } }),
  );
};

const paytm: Gateway = async (order, { tenderType }) => {
  const data = { OrderId: order.id, TenderType: tenderType };
  const started = await ask<PaymentResponse>(actions.getPaytmToken({ ...caller(), data }));
  if (!started.ok) return refused(started.response);
  const {
    transactionId = '',
    merchantId = '',
    transactionToken = '',
    transactionAmount,
  } = started.response;
  const answer = await AllInOneSDKManager.startTransaction(
    transactionId,
    merchantId,
    transactionToken,
    String(transactionAmount),
    config('PAYTM_CALLBACK', '') + transactionId,
    config('PAYTM_IS_STAGING') === 'true',
    false,
    paytmUriScheme + merchantId,
  );
  if (!answer) return cancelled;
  // The answer has two shapes, one with `status` and `orderId`, the other with `STATUS` and
  // `ORDERID`, each with its own word for success. Either is enough to go on to the status check,
  // which uses the id from the same answer.
  if (answer.status !== paytmAppSuccess && answer.STATUS !== paytmWebSuccess)
    return failed(answer.RESPMSG);
  return byStatus(
    order,
    actions.checkPaytmStatus({ ...caller(), transactionId: answer.orderId ?? answer.ORDERID }),
  );
};

const googlePay: Gateway = async (order, { tenderType }) => {
  const dataObj = { OrderId: order.id, TenderType: tenderType };
  const started = await ask<PaymentResponse>(actions.payUsingGooglePay({ ...caller(), dataObj }));
  if (!started.ok || !started.response.transactionId) return refused(started.response);
  // The launcher reports through a callback, so `resolve` is handed over as that callback and the
  // gateway waits for its text.
  const text = await new Promise<string>((resolve) =>
    launchGPay(
      currentState().tenantReducer.currencyShortName,
      started.response,
      buildKey('APP_API_BASE_URL', ''),
      resolve,
    ),
  );
  // A text that gives no parsed object, or one without a status, counts as a failure.
  const { transactionStatus = 'failure', isCancelled } =
    parseMessage<{ transactionStatus?: string; isCancelled?: boolean }>(text) ?? {};
  if (isCancelled) return cancelled;
  // A result other than failure stays undecided, since no status is requested here to confirm the
  // app's word.
  return transactionStatus.toLowerCase() === 'failure' ? failed() : undecided(order);
};

const giftCard: Gateway = async (order, { tenderType, giftCard: card }) => {
  const AdditionalAttributes = { GiftCardNumber: card?.cardNum, GiftCardPin: card?.pin };
  const body = { OrderId: order.id, TenderType: tenderType, AdditionalAttributes };
  const answer = await ask(actions.giftCardAction({ ...caller(), body }));
  // The stored result is reset after a refusal too. `answer` is held locally, so the outcome can
  // still be read from it.
  send(actions.resetGiftCardTransactionAction());
  return answer.ok ? paid(order) : refused(answer.response);
};

export const payInIndia: Gateway = (order, way) => {
  const word = wordFor(way.tenderType, words.billdesk, currentState().paymentsContentReducer);
  // PhonePe goes through its kit if it is the selected gateway, and through the posted form
  // otherwise. Words missing from this table fall back to `billDesk`, which therefore also takes
  // cards and net banking.
  const byTender: Record<string, Gateway | undefined> = {
    [words.phonepe]: selectGateway(currentState()) === words.phonepe ? phonePeKit : phonePeForm,
    [words.googlePay]: googlePay,
    [words.giftCard]: giftCard,
    [words.paytm]: paytm,
  };
  return (byTender[word] ?? billDesk)(order, way);
};

/** South Africa's gateway is started by the same request as India's. */
export const payGate: Gateway = async (order, { tenderType, cardId = null }) => {
  const store = selectBasket(currentState())?.store;
  // Needs both a saved card and a store that allows it; without a card id it is false whatever the
  // store says.
  const isOneClickEnabled = Boolean(cardId && store?.isOneClickEnabled);
  const data = {
    orderId: order.id,
    tenderType,
    vault: true,
    cardId,
    Cvv: null,
    isOneClickEnabled,
    paymentProvider: words.paygate,
  };
  const started = await ask<PaymentResponse>(actions.payUsingNetbanking({ ...caller(), data }));
  if (!started.ok) return failed();
  const { redirectUri, payRequestId = '', checksum = '', envelope } = started.response;
  // Without an address there is no page to show. If the reply nevertheless holds a card payment
  // status, whatever its value, the payment may have been made, so it is undecided; otherwise
  // nothing was started and it has failed.
  if (!redirectUri)
    return envelope?.body?.singlePaymentResponse?.cardPaymentResponse?.status
      ? undecided(order)
      : failed();
  const requestParameters = { PAY_REQUEST_ID: payRequestId, CHECKSUM: checksum };
  return payOnPage(order, {
    html: autoPostHtml({ postUrl: redirectUri, requestParameters }),
    marker: orderProcessing,
  });
};
