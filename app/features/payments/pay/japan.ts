import { Platform } from 'react-native';

import {
  DGFT_CREDIT_CARD_ACCEPT_PARAM,
  DGFT_MERCHANT_ID,
  DGFT_MERCHANT_NAME,
  dgftPaymentStatusCheck,
  GP_PWA_COMPONENT,
  orderProcessing,
} from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { config } from '@/config/reader';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { initiateApplePay } from '@/platform/applePay';
import { getUserAgent } from '@/platform/userAgent';
import type { Order } from '@/records/order';
import type { CardTokenReply, PaymentRequested, PaymentResponse } from '@/records/payment';
import { selectBasket } from '@/store/selectors';

import {
  dgftAuthorizePayment,
  dgftCreditCardGenerateToken,
  getPaymentRequestedData,
} from '../actions';
import { visitOutside } from '../pages/paymentPage';
import type { PaymentOutcome, WayOfPaying } from '../rules/way';
import { ask, caller, currentState, selectAllowedTenders } from '../stateAccess';
import {
  amountFor,
  cancelled,
  failed,
  type Gateway,
  getApplePaySupportedNetworks,
  paid,
  payOnPage,
} from './outcomes';

type Step = (order: Order, way: WayOfPaying, opened: PaymentRequested) => Promise<PaymentOutcome>;

async function cardFor({ card, cardId }: WayOfPaying, { tokenApiKey }: PaymentRequested) {
  if (!card) return { accountId: caller().customerId, cardId };
  const data = {
    card_number: card.cardNum,
    card_expire: `${card.month}/${card.year.slice(-2)}`,
    security_code: card.cvv,
    cardholder_name: card.name,
    token_api_key: tokenApiKey,
  };
  const made = await ask<CardTokenReply>(dgftCreditCardGenerateToken({ data }));
  return made.ok ? { token: made.response?.token ?? '' } : undefined;
}

const byCard: Step = async (order, way, opened) => {
  const card = await cardFor(way, opened);
  if (!card) return failed();
  const data = {
    orderId: order.id,
    paymentRefNumber: opened.paymentId,
    total: order.total,
    userAgent: getUserAgent(),
    accept: DGFT_CREDIT_CARD_ACCEPT_PARAM,
    ...card,
  };
  const answer = await ask<PaymentResponse>(
    dgftAuthorizePayment({ ...caller(), paymentType: words.creditCard, data }),
  );
  const html = answer.ok && answer.response?.resResponseContents;
  if (!html) return failed();
  return payOnPage(order, { html, marker: dgftPaymentStatusCheck });
};

const byApplePay: Step = async (order, { tenderType }, { paymentId, transactionId }) => {
  const { networks, problem } = await getApplePaySupportedNetworks('ApplePaymentsModule');
  if (problem) return failed(problem);
  const result = await initiateApplePay({
    ...amountFor(order.total),
    merchantIdentifier: config(DGFT_MERCHANT_ID),
    merchantName: config(DGFT_MERCHANT_NAME),
    supportedNetworks: networks,
  });
  if (!result) return cancelled;
  const data = {
    paymentreferencenumber: paymentId,
    tenderType,
    orderId: order.id,
    amount: order.total,
    transactionId,
    paymentData: result.paymentData,
    PaymentInstrumentType: result.paymentMethod.network,
  };
  const answer = await ask(
    dgftAuthorizePayment({ ...caller(), paymentType: words.applePay, data }),
  );
  return answer.ok ? paid(order) : failed();
};

const byWalletApp: Step = async (order, { tenderType }, paymentRequestedResponse) => {
  const foodLines = order.foodLines.map(({ item, quantity, amount }) => ({
    item: { name: item.name },
    quantity,
    amount,
  }));
  const record = {
    paymentRequestedResponse,
    cartData: { foodLines },
    paymentProvider: words.japanpayments,
    ...caller(),
    basketId: selectBasket(currentState())?.id,
    allowedTenders: selectAllowedTenders(currentState()),
    tender: { name: tenderType },
  };
  const gpData = encodeURIComponent(encodeURIComponent(JSON.stringify(record)));
  const uri = `${buildKey('APP_API_BASE_URL')}${GP_PWA_COMPONENT}?gpData=${gpData}`;
  if (Platform.OS === 'web')
    return payOnPage(order, { uri, marker: orderProcessing, returnsByLink: true });
  await visitOutside(uri);
  // Coming back proves nothing: the checkout reads from the order whether it was paid, and handles the
  // wallet's link if that opens the app later.
  return cancelled;
};

const steps: Record<string, Step | undefined> = {
  [words.dgftCreditCard]: byCard,
  [words.dgftApplePay]: byApplePay,
  [words.canal]: byWalletApp,
  // The request itself has taken the amount off the member's card.
  [words.giftCard]: async (order) => paid(order),
};

export const payInJapan: Gateway = async (order, way) => {
  const step = steps[way.tenderType];
  if (!step) return failed();
  const data = { orderId: order.id, tenderType: way.tenderType };
  const opened = await ask<PaymentRequested>(getPaymentRequestedData({ ...caller(), data }));
  return opened.ok ? step(order, way, opened.response) : failed();
};
