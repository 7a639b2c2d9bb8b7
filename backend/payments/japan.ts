/*
 * Registers the Japanese payment routes, which start a payment, turn card details into a token,
 * authorize by card or Apple Pay, and list or delete saved cards. A call to `/requested` comes
 * first, because its reply holds the payment id that both authorize routes need as their
 * reference. A gift card is settled within that first call. A card is only noted on the payment
 * and settled later through the bank page, while Apple Pay is settled with the verdict stored in
 * its token.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { ApplePayRequest } from '@/platform/applePay';

import { minorUnits, ownGiftCard, spendGiftCard } from '../giftCards/ledger';
import { newGiftCardSettings } from '../giftCards/settings';
import { callerOf } from '../identity/tokens';
import { html } from '../shared/page';
import { refusesOwnHeaders } from '../shared/requests';
import { tenantOf } from '../shared/tenants';
import { sheetAnswer, valuesOf } from './australia';
import {
  type Call,
  fromApp,
  ownCard,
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
import { cardOf, LOCKED_CARD } from './cards';
import { deciding, sendDialog } from './dialog';
import { pagesOf } from './india';

/**
 * The app receives this key from `/requested` and the token route compares it, so both must use
 * the same constant.
 */
const TOKEN_API_KEY = 'test-token-key';

/** For routes whose address names a customer. */
export function ownCards(request: FastifyRequest<Call>) {
  const { customerId } = callerOf(request);
  // The caller's own id decides whose cards are read, and the address merely has to agree with it.
  // The throw comes before any card is read, so delete routes can call this function for the check
  // alone.
  if (request.params.customerId !== customerId)
    throw refusal(403, 'NOT_YOURS', 'These are the cards of another customer');
  return savedCardsOf(request.server, customerId);
}

export function japanRoutes(server: FastifyInstance) {
  server.post<Call>(`${SERVICE}/requested`, fromApp('orderId', 'tenderType'), async (request) => {
    const { orderId, tenderType } = request.body;
    // This runs before the gift card is touched, so if it throws, the balance stays as it was.
    const payment = startPayment(request, orderId, tenderType);
    if (tenderType === 'giftcard') {
      if (!callerOf(request).isMember || server.memory.of(newGiftCardSettings).isOwnCardInactive)
        throw refusal(409, 'GIFT_CARD_INACTIVE', 'This gift card is not active');
      // The money is taken before the payment is settled, so a throw from the ledger leaves the
      // payment unsettled.
      spendGiftCard(ownGiftCard(server, payment.tenantCode, payment.customerId), payment.amount);
      settle(server, payment, { verdict: 'approve' });
    }
    return {
      orderId,
      paymentId: payment.id,
      transactionId: payment.id,
      tokenApiKey: TOKEN_API_KEY,
    };
  });

  server.post<Call>(
    `${PAGES}/dgft/tokens/4gtoken`,
    { preHandler: refusesOwnHeaders },
    async ({ body }) => {
      // The key is checked before the card, so a wrong key gives 401 whatever the card number is.
      if (body.token_api_key !== TOKEN_API_KEY)
        throw refusal(401, 'WRONG_KEY', 'The token key is wrong');
      const card = cardOf(body.card_number, body.card_expire, body.cardholder_name);
      if (!card) throw refusal(402, 'INVALID_CARD', 'This is no card number');
      return { token: tokenFor(server, { verdict: 'approve', card }) };
    },
  );

  server.post<Call>(
    `${SERVICE}/dgft/credit-card/authorize`,
    fromApp('orderId', 'paymentRefNumber'),
    async (request) => {
      const { paymentRefNumber, token, cardId } = request.body;
      const payment = ownPayment(request, paymentRefNumber);
      // A saved card wins when both are sent, and the token is then not redeemed. Only the card is
      // taken from a token here; its verdict is ignored, because the bank page decides.
      payment.card = cardId ? ownCard(request, cardId) : redeem(request, token).card;
      // The form stands before the script, so it already exists when the script submits it. The
      // hidden field carries the payment id to `/dgft/secure` as `reference`.
      const page = html`<!doctype html>
        <form method="post" action="${pagesOf(request)}/dgft/secure">
          <input type="hidden" name="reference" value="${payment.id}" />
        </form>
        <script>
          document.forms[0].submit();
        </script>`;
      return { resResponseContents: page.text };
    },
  );

  server.post<Call>(`${PAGES}/dgft/secure`, async ({ body }, reply) => {
    const end = (isPaid: boolean) => ({
      url: isPaid ? '/dgft-payment-status-check' : '/payment-failure',
    });
    return sendDialog(
      reply,
      deciding(server, paymentOf(server, body.reference), { title: 'Your bank', end }),
    );
  });

  server.get<Call>(`${PAGES}/sheets/applepay`, async (request, reply) =>
    sendDialog(reply, {
      title: 'Apple Pay',
      amount: priceIn(
        tenantOf(request),
        minorUnits(tenantOf(request), Number(valuesOf<ApplePayRequest>(request).orderTotal)),
      ),
      // Only a cancel yields null. A declined sheet still produces a token, and the refusal shows
      // up when the authorize route below redeems it.
      end: ({ verdict }) =>
        sheetAnswer(
          verdict === 'cancel'
            ? null
            : { paymentData: tokenFor(server, { verdict }), paymentMethod: { network: 'visa' } },
        ),
    }),
  );

  server.post<Call>(
    `${SERVICE}/dgft/applepay/authorize`,
    fromApp('paymentreferencenumber', 'paymentData'),
    async (request) => {
      const payment = ownPayment(request, request.body.paymentreferencenumber);
      if (!settle(server, payment, redeem(request, request.body.paymentData)))
        throw refusal(402, 'DECLINED', 'The payment was declined');
      return { orderId: payment.orderId };
    },
  );

  const cards = `${SERVICE}/dgft/credit-card/:customerId`;
  server.get<Call>(`${cards}/get-cards`, fromApp(), async (request) =>
    ownCards(request).map(({ id, maskedCardNumber }) => ({
      cardId: id,
      cardNumber: maskedCardNumber,
    })),
  );
  server.delete<Call>(`${cards}/:cardId/delete-card`, fromApp(), async (request) => {
    // Called for its ownership check alone, so it must stay ahead of the removal.
    ownCards(request);
    // A locked card is answered with a normal status and `mstatus: 'failure'`, so a client has to
    // read the body to notice it.
    if (request.params.cardId === LOCKED_CARD)
      return { mstatus: 'failure', merrMsg: 'このカードは現在削除できません。' };
    removeCard(request, request.params.cardId);
    return { mstatus: 'success' };
  });
}
