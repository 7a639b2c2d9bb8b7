/*
 * Serves the payment routes of two gateways, and the test sheets in which a shopper chooses how a
 * payment ends. A sheet reads its input from the query and answers with a token that stands for
 * the instrument and the verdict. The app then posts that token, which is redeemed once, and
 * settle decides whether the order is paid. Braintree needs one such round, while Adyen may add a
 * challenge sheet and a second post. The sheets themselves settle nothing, so a payment changes
 * only in the posts.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { AdyenMethod, AdyenMethods } from '@/platform/paymentKits/adyen';
import type { DropInOptions } from '@/platform/paymentKits/braintree';

import { minorUnits } from '../giftCards/ledger';
import { callerOf, needsToken } from '../identity/tokens';
import { keptOrder } from '../orders/book';
import { ownOrder } from '../orders/payment';
import { tenantOf } from '../shared/tenants';
import {
  type Call,
  fromApp,
  type Instrument,
  openPayment,
  ownPayment,
  PAGES,
  paymentOf,
  priceIn,
  redeem,
  refusal,
  removeCard,
  savedCardsOf,
  SERVICE,
  settle,
  startPayment,
  tokenFor,
} from './book';
import { lastFourOf } from './cards';
import { sendDialog } from './dialog';
import { CLOSED_MERCHANT_ACCOUNT, paymentsAt } from './gateways';

/** What the app's layer gave to a test sheet. */
export const valuesOf = <Values>({ query }: FastifyRequest<Call>) =>
  JSON.parse(query.values ?? '{}') as Values;

/**
 * A cancelled sheet sends null inside this wrapper, so the message itself is there in either case.
 */
export const sheetAnswer = (answer: unknown) => ({ message: { answer } });

/** Whose each client token is. */
const newClientTokens = () => new Map<string, string>();

/**
 * The app first fetches a client token, then opens the sheet with it, and last posts the nonce
 * from the sheet as a sale.
 */
function braintreeRoutes(server: FastifyInstance) {
  // The client token tells the sheet routes whose cards to show. Reading does not use it up, so
  // one token serves both the sheet and the recent card.
  const ownerOf = (clientToken: string) => {
    const customerId = server.memory.of(newClientTokens).get(clientToken);
    if (!customerId) throw refusal(401, 'UNKNOWN_CLIENT_TOKEN', 'This client token is unknown');
    return customerId;
  };
  // Each call makes a fresh nonce, because redeem deletes it at its first use.
  const resultOf = (instrument: Instrument) => ({
    nonce: tokenFor(server, instrument),
    deviceData: 'test-device',
    type: instrument.wallet ?? instrument.card?.type ?? 'card',
    description: instrument.card ? lastFourOf(instrument.card) : 'Test wallet',
  });

  server.post(`${SERVICE}/generatetoken`, fromApp('id'), async (request, reply) => {
    const token = randomUUID();
    server.memory.of(newClientTokens).set(token, callerOf(request).customerId);
    // Fastify sends a string as it stands, so the quotation marks that make it valid JSON have to
    // be added here.
    return reply.type('application/json').send(JSON.stringify(token));
  });

  server.get<Call>(`${PAGES}/sheets/braintree`, async (request, reply) => {
    const options = valuesOf<DropInOptions>(request);
    const customerId = ownerOf(options.clientToken);
    const offered = {
      'Apple Pay': options.applePay,
      'Google Pay': options.googlePay,
      PayPal: options.payPal,
    };
    return sendDialog(reply, {
      title: 'Payment',
      amount: priceIn(tenantOf(request), minorUnits(tenantOf(request), Number(options.orderTotal))),
      savedCards: options.cardDisabled ? [] : savedCardsOf(server, customerId),
      takesCard: !options.cardDisabled,
      wallets: Object.entries(offered).flatMap(([name, isOffered]) => (isOffered ? [name] : [])),
      // The customer is written into the instrument, so redeem refuses the nonce when another
      // customer posts it. Cancelling makes no nonce at all.
      end: (instrument) =>
        sheetAnswer(
          instrument.verdict === 'cancel' ? null : resultOf({ ...instrument, customerId }),
        ),
    });
  });

  // Offers the first saved card, which is the one used last, without opening a dialog. That is why
  // the verdict is set to approve here. A customer without cards gets an empty object.
  server.get<Call>(`${PAGES}/sheets/braintree/recent`, async (request) => {
    const customerId = ownerOf(valuesOf<DropInOptions>(request).clientToken);
    const [card] = savedCardsOf(server, customerId);
    return card ? resultOf({ verdict: 'approve', card, customerId }) : {};
  });

  server.post<Call>(
    `${SERVICE}/transactionsale`,
    fromApp('orderId', 'paymentMethodNonce', 'tenderType'),
    async (request) => {
      const { orderId, paymentMethodNonce, tenderType } = request.body;
      // This changes the stored payment itself, and must come before settle, which reads savesCard
      // to decide whether to keep the card.
      const payment = Object.assign(startPayment(request, orderId, tenderType), {
        savesCard: true,
      });
      if (!settle(server, payment, redeem(request, paymentMethodNonce)))
        throw refusal(402, 'DECLINED', 'The payment was declined');
      return { orderId, transactionId: payment.id };
    },
  );
}

/**
 * The amount is in minor units and has to equal the order's total, or submit refuses it.
 */
interface Submit {
  orderId: string;
  tenderType: string;
  paymentMethod: AdyenMethod;
  amount: { value: number };
}

/**
 * Maps the names on the sheet to Adyen's types. The keys also serve as the list of wallets that
 * the sheet can offer.
 */
const wallets: Record<string, string | undefined> = {
  'Apple Pay': 'applepay',
  'Google Pay': 'googlepay',
};

/**
 * The usual path is payment methods, sheet, then submit. Only a challenged card goes on to the
 * challenge sheet and the payment details.
 */
function adyenRoutes(server: FastifyInstance) {
  const resultCode = (isPaid: boolean) => ({ resultCode: isPaid ? 'Authorised' : 'Refused' });

  server.post<Call>(`${SERVICE}/paymentmethods`, fromApp('orderId'), async (request) => {
    const { store } = ownOrder(server, request, request.body.orderId);
    // The merchant account depends on the order's store, and an order without a store asks with an
    // empty id.
    const { merchantAccount } = paymentsAt(tenantOf(request), store?.storeId ?? '');
    const methods: AdyenMethods = {
      paymentMethods: [
        { type: 'scheme' },
        { type: 'applepay', configuration: { merchantName: 'Vyn' } },
        { type: 'googlepay' },
      ],
      storedPaymentMethods: savedCardsOf(server, callerOf(request).customerId).map((card) => ({
        id: card.id,
        brand: card.type,
        lastFour: lastFourOf(card),
      })),
    };
    // The response is JSON text inside JSON, so the reader parses twice. A closed account shows as
    // a status of 403 within that text, not as a refusal of the request.
    return {
      response: JSON.stringify(
        merchantAccount === CLOSED_MERCHANT_ACCOUNT ? { status: 403 } : methods,
      ),
    };
  });

  server.get<Call>(`${PAGES}/sheets/adyen`, async (request, reply) => {
    const { amount, methods } = valuesOf<{ amount: Submit['amount']; methods: AdyenMethods }>(
      request,
    );
    const savedCards = (methods.storedPaymentMethods ?? []).map(({ id, brand, lastFour }) => ({
      id,
      type: brand,
      maskedCardNumber: lastFour,
    }));
    const offers = (type?: string) =>
      methods.paymentMethods?.some((method) => method.type === type);
    return sendDialog(reply, {
      title: 'Payment',
      amount: priceIn(tenantOf(request), amount.value),
      savedCards,
      canRemove: true,
      takesCard: offers('scheme'),
      wallets: Object.keys(wallets).filter((name) => offers(wallets[name])),
      challenge: 'later',
      end: (instrument) => {
        if (instrument.verdict === 'cancel') return sheetAnswer(null);
        // Found only when the chosen card is one of those listed. For a newly typed card it stays
        // undefined, and submit takes that as the sign to save the card.
        const storedPaymentMethodId = savedCards.find(({ id }) => id === instrument.card?.id)?.id;
        // Without a wallet the lookup finds nothing and the type falls back to a card.
        const type = wallets[instrument.wallet ?? ''] ?? 'scheme';
        return sheetAnswer({
          paymentMethod: {
            type,
            storedPaymentMethodId,
            checkoutAttemptId: tokenFor(server, instrument),
          },
        });
      },
    });
  });

  // Opens a payment for the order and settles it at once, unless the card asks for a challenge.
  async function submit(request: FastifyRequest<Call<Submit>>) {
    const { orderId, tenderType, paymentMethod, amount } = request.body;
    // Checked before openPayment, which would otherwise have closed the order's earlier pending
    // payment for a request that is refused.
    if (ownOrder(server, request, orderId).total !== amount.value)
      throw refusal(409, 'WRONG_AMOUNT', 'The order has another total');
    // The tenant comes from the order, since one of the two paths to this function has no tenant
    // code in it.
    const payment = openPayment(server, keptOrder(server, orderId).tenantCode, orderId, tenderType);
    const { verdict, card } = redeem(request, paymentMethod.checkoutAttemptId);
    const isStored = Boolean(paymentMethod.storedPaymentMethodId);
    // The card is kept on the payment because a challenge returns a verdict alone, and settle then
    // falls back to this card.
    Object.assign(payment, { card, savesCard: !isStored });
    // An approved card that is challenged skips settle, so the payment stays pending. Any other
    // outcome, such as a decline or an approved wallet, is settled here.
    const result =
      verdict === 'approve' && card?.behaviour === 'challenged'
        ? {
            resultCode: 'ChallengeShopper',
            action: { type: 'threeDS2', data: JSON.stringify({ reference: payment.id }) },
          }
        : resultCode(settle(server, payment, { verdict }));
    return { transactionId: payment.id, response: JSON.stringify(result) };
  }
  // The second route keeps the body schema but replaces the preHandler, so it asks for a token
  // without the header and tenant checks.
  const submitted = fromApp('orderId', 'tenderType', 'paymentMethod', 'amount');
  server.post<Call<Submit>>(`${SERVICE}/payment`, submitted, submit);
  server.post<Call<Submit>>(
    '/api/v1/payment-service/adyen/payment-initiation',
    { ...submitted, preHandler: needsToken },
    submit,
  );

  server.get<Call>(`${PAGES}/sheets/adyen/challenge`, async (request, reply) => {
    // The reference is the payment id that submit put into the action's data. A missing one ends
    // in the 404 of paymentOf.
    const payment = paymentOf(
      server,
      valuesOf<{ data?: { reference?: string } }>(request).data?.reference,
    );
    return sendDialog(reply, {
      title: 'Your bank',
      amount: priceIn(payment.tenantCode, payment.amount),
      challenge: 'only',
      // Cancelling makes no token, so the payment is still pending afterwards.
      end: ({ verdict }) =>
        sheetAnswer(
          verdict === 'cancel'
            ? null
            : { details: { threeDSResult: tokenFor(server, { verdict }) } },
        ),
    });
  });

  server.post<Call<{ transactionId: string; details: { threeDSResult?: string } }>>(
    `${SERVICE}/paymentdetails`,
    fromApp('orderId', 'transactionId', 'details'),
    async (request) => {
      const { transactionId, details } = request.body;
      // Arguments run from left to right: a payment that is not the caller's is refused before the
      // token is used up.
      return resultCode(
        settle(server, ownPayment(request, transactionId), redeem(request, details.threeDSResult)),
      );
    },
  );

  server.post<Call>(`${SERVICE}/:cardId/disablesavedcard`, fromApp('orderId'), async (request) => {
    // Throws a 404 if the card is not among the caller's own, so the answer below is sent only
    // after a removal.
    removeCard(request, request.params.cardId);
    return { response: 'removed' };
  });
}

export function australiaRoutes(server: FastifyInstance) {
  braintreeRoutes(server);
  adyenRoutes(server);
}
