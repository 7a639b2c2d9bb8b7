/*
 * Plays the payment gateways of India and South Africa. A start route opens a payment and returns
 * its id under the name that gateway uses, such as `requestMessage`, `transactionToken` or
 * `payRequestId`. The matching page or sheet gets that id back, finds the payment and shows a
 * dialog whose answer settles it. Afterwards India's status routes report what is stored. South
 * Africa can skip the page and settle at once when a saved card is charged by one click.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { majorUnits } from '../giftCards/ledger';
import { callerOf } from '../identity/tokens';
import { ownOrder } from '../orders/payment';
import { originOf } from '../shared/requests';
import { tenantOf } from '../shared/tenants';
import { sheetAnswer, valuesOf } from './australia';
import {
  type Call,
  fromApp,
  newPayments,
  ownCard,
  ownPayment,
  PAGES,
  type Payment,
  paymentOf,
  refusal,
  SERVICE,
  settle,
  startPayment,
  type Verdict,
} from './book';
import { cardOf } from './cards';
import { deciding, sendDialog } from './dialog';
import { NET_BANKING } from './gateways';

export const pagesOf = (request: FastifyRequest) =>
  `${originOf(request)}/payments/${tenantOf(request)}`;

export const byOutcome = (isPaid: boolean) => ({
  url: isPaid ? '/payment-success' : '/payment-failure',
});

/**
 * Not cached, because a script may contain addresses built from the request that asked for it.
 */
export const sendScript = (reply: FastifyReply, script: string) =>
  reply.type('text/javascript').header('cache-control', 'no-store').send(script);

/**
 * The id is made from the display order, so orders must be unique within a list: Banyan Bank, with
 * 1, becomes "B1". The result keeps the written order and leaves sorting to the reader.
 */
const listOf = (prefix: string, names: [string, number][]) =>
  names.map(([bankName, displayOrder]) => ({
    bankName,
    displayOrder,
    bankId: `${prefix}${displayOrder}`,
  }));
const banks = listOf('B', [
  ['Monsoon Bank', 3],
  ['Banyan Bank', 1],
  ['Lotus Co-operative Bank', 4],
  ['Deccan Savings', 2],
]);
const wallets = listOf('W', [
  ['Tiffin Wallet', 2],
  ['Chai Cash', 1],
  ['Rickshaw Pay', 3],
]);

interface Start {
  OrderId: string;
  TenderType?: string;
  tenderType?: string;
  AdditionalAttributes?: { BankId?: string } | null;
}

/**
 * Registers India's start routes. Each shares the opening of the payment and the common fields,
 * and `own` adds what one gateway needs. Its fields are spread last, so they win over common ones
 * of the same name.
 */
function starts(server: FastifyInstance) {
  const start = (
    path: string,
    own: (payment: Payment, request: FastifyRequest<Call<Start>>) => object,
  ) =>
    server.post<Call<Start>>(`${SERVICE}/${path}`, fromApp('OrderId'), async (request) => {
      // Both spellings are accepted; `tenderType` wins if both are sent, and an empty string
      // stands in if neither is.
      const { OrderId: orderId, TenderType, tenderType = TenderType ?? '' } = request.body;
      const payment = startPayment(request, orderId, tenderType);
      const transactionAmount = majorUnits(payment.tenantCode, payment.amount).toFixed(2);
      return {
        orderId,
        tenderType,
        transactionId: payment.id,
        transactionAmount,
        ...own(payment, request),
      };
    });

  start('bill-desk/requested', ({ id, tenderType }, request) => {
    // Only these two tenders need a bank or wallet chosen. For others `list` is undefined and the
    // test is skipped. "B2" passes for net banking, while "W2" is refused there.
    const list = { [NET_BANKING]: banks, 'other-wallet': wallets }[tenderType];
    if (list && !list.some(({ bankId }) => bankId === request.body.AdditionalAttributes?.BankId))
      throw refusal(409, 'UNKNOWN_BANK', 'This bank cannot be reached');
    return {
      paymentGateway: 'billdesk',
      postUrl: `${pagesOf(request)}/billdesk/pay`,
      requestParameters: { msg: id },
      requestMessage: id,
    };
  });
  // The page behind `redirectUrl` expects the common field `transactionId` in the posted form.
  start('phonepe-pg/requested', ({ orderId }, request) => ({
    paymentGateway: 'billdesk',
    redirectUrl: `${pagesOf(request)}/phonepe/pay`,
    storeId: ownOrder(server, request, orderId).store?.storeId,
  }));
  // Base64 of the payment's id; the "phonepe" sheet decodes it with `atob`.
  start('pg/phonepe/initiate', ({ id }) => ({ base64Value: btoa(id), checkSum: 'test' }));
  start('paytm/requested', ({ id }) => ({ transactionToken: id, merchantId: 'VYNTEST' }));
  start('google-pay/payment-requested', ({ id }) => ({
    allowedPaymentMethods: [
      {
        parameters: {
          payeeVpa: 'vyn@test',
          payeeName: 'Vyn',
          mcc: '5814',
          transactionReferenceId: id,
        },
      },
    ],
  }));
}

function pages(server: FastifyInstance) {
  // Defines the object that the app's own page calls. It relies on that page having loaded jQuery,
  // takes `cnumber` as a selector and `MsgSrc` as the payment's id, then moves on to the address
  // that the card route returns.
  server.get(`${PAGES}/billdesk/cscv/bdci.payment.js`, async (request, reply) =>
    sendScript(
      reply,
      `window.ccvalidation = { process({ transactionInfo: card, MsgSrc }) {
  const body = new URLSearchParams({ msg: MsgSrc, number: jQuery(card.cnumber).val() });
  fetch('${pagesOf(request)}/billdesk/card', { method: 'POST', body })
    .then((reply) => reply.json())
    .then(({ url }) => location.replace(url));
} };`,
    ),
  );
  server.post<Call>(`${PAGES}/billdesk/card`, async (request) => {
    const payment = paymentOf(server, request.body.msg);
    // Only the number is sent, so the card's expiry and name stay empty. An invalid number gives
    // no card and leads to the failure page without settling the payment.
    payment.card = cardOf(request.body.number);
    return {
      url: payment.card
        ? `${pagesOf(request)}/billdesk/pay?msg=${payment.id}`
        : `${originOf(request)}/payment-failure`,
    };
  });
  // Reached in two ways: by a posted form with `msg` in the body, or from the card route with
  // `msg` in the query.
  server.all<Call<Record<string, string> | undefined>>(
    `${PAGES}/billdesk/pay`,
    async ({ body, query }, reply) =>
      sendDialog(
        reply,
        deciding(server, paymentOf(server, body?.msg ?? query.msg), {
          title: 'BillDesk',
          end: byOutcome,
        }),
      ),
  );
  server.post<Call>(`${PAGES}/phonepe/pay`, async ({ body }, reply) =>
    sendDialog(
      reply,
      deciding(server, paymentOf(server, body.transactionId), {
        title: 'PhonePe',
        canWait: true,
        // Waiting leads to the success address although nothing is paid yet, so that address alone
        // proves no payment; the status route does.
        end: (isPaid, verdict) => byOutcome(isPaid || verdict === 'wait'),
      }),
    ),
  );

  type Values = Record<string, string>;
  // Registers a page that stands for a wallet app's sheet. `idOf` digs the payment's id out of the
  // values the app passed, and `answer` shapes the result as that wallet reports it.
  const sheet = (
    name: string,
    title: string,
    idOf: (values: Values) => string,
    answer: (goesOn: boolean, id: string) => object,
  ) =>
    server.get<Call>(`${PAGES}/sheets/${name}`, async (request, reply) => {
      const payment = paymentOf(server, idOf(valuesOf<Values>(request)));
      // A cancelled sheet answers null in place of a result. Waiting counts as going on, as on the
      // PhonePe page.
      const end = (isPaid: boolean, verdict: Verdict) =>
        sheetAnswer(verdict === 'cancel' ? null : answer(isPaid || verdict === 'wait', payment.id));
      return sendDialog(reply, deciding(server, payment, { title, canWait: true, end }));
    });
  sheet(
    'paytm',
    'Paytm',
    ({ token }) => token,
    (goesOn, ORDERID) =>
      goesOn
        ? { STATUS: 'TXN_SUCCESS', ORDERID }
        : { STATUS: 'TXN_FAILURE', ORDERID, RESPMSG: 'Your wallet declined the payment.' },
  );
  sheet(
    'phonepe',
    'PhonePe',
    ({ request }) => atob(request),
    (goesOn) => ({ status: goesOn ? 'SUCCESS' : 'FAILURE' }),
  );
  sheet(
    'upi',
    'Google Pay',
    (values) => values.transactionReferenceId,
    (goesOn) => ({ transactionStatus: goesOn ? 'submitted' : 'failure' }),
  );
}

export function indiaRoutes(server: FastifyInstance) {
  starts(server);
  pages(server);
  // Served from the same arrays that `bill-desk/requested` checks, so an id offered here is
  // accepted there.
  server.get(`${SERVICE}/net-banking/configurations`, fromApp(), async () => banks);
  server.get(`${SERVICE}/additional-wallet/configurations`, fromApp(), async () => wallets);

  for (const gateway of ['paytm', 'phonepe-pg']) {
    server.get<Call>(`${SERVICE}/${gateway}/:id/status`, fromApp(), async (request) => {
      const { status, orderId } = ownPayment(request, request.params.id);
      return { status, orderId };
    });
  }
  server.get<Call>(`${SERVICE}/pg/phonepe/:orderId/payment/status`, fromApp(), async (request) => {
    // An order can have several payments after failed tries. A map keeps the order of insertion,
    // so the last match is the newest.
    const last = [...server.memory.of(newPayments).values()].findLast(
      ({ orderId }) => orderId === request.params.orderId,
    );
    // Goes through `ownPayment`, like the other status routes, instead of returning the found
    // payment directly.
    return { status: ownPayment(request, last?.id).status };
  });
}

export function southAfricaRoutes(server: FastifyInstance) {
  type Body = {
    orderId: string;
    tenderType: string;
    cardId: string | null;
    vault?: boolean;
    isOneClickEnabled?: boolean;
  };
  server.post<Call<Body>>(
    `${SERVICE}/paymentinitiation`,
    fromApp('orderId', 'tenderType'),
    async (request) => {
      const { orderId, tenderType, cardId, vault, isOneClickEnabled } = request.body;
      const payment = startPayment(request, orderId, tenderType);
      // Without a `cardId` the payment has no card, and the PayGate page will ask for one.
      payment.card = cardId ? ownCard(request, cardId) : undefined;
      payment.savesCard = vault && callerOf(request).isMember;
      // One click needs both a saved card and the flag. If either is missing, the app is sent to
      // the page with the payment's id.
      if (!payment.card || !isOneClickEnabled)
        return {
          orderId,
          tenderType,
          redirectUri: `${pagesOf(request)}/paygate/process`,
          payRequestId: payment.id,
          checksum: 'test',
        };
      // No card is passed along, as it was put on the payment above.
      const status = {
        statusName: settle(server, payment, { verdict: 'approve' }) ? 'Completed' : 'Declined',
      };
      return {
        orderId,
        tenderType,
        envelope: { body: { singlePaymentResponse: { cardPaymentResponse: { status } } } },
      };
    },
  );

  server.post<Call>(`${PAGES}/paygate/process`, async ({ body }, reply) => {
    const payment = paymentOf(server, body.PAY_REQUEST_ID);
    const end = (isPaid: boolean) => ({ url: isPaid ? '/order-processing' : '/payment-failure' });
    // Card fields appear only if no saved card was chosen. With one, the form sends no method, and
    // `answerRoutes` falls back to the payment's card.
    return sendDialog(
      reply,
      deciding(server, payment, { title: 'PayGate', takesCard: !payment.card, end }),
    );
  });
}
