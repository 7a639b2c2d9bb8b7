/*
 * Serves the pages that the app opens in a web view to pay or to add a card, and the routes that
 * save and remove cards. `cardPage` checks token and order, writes the customer's choices into the
 * order, opens a payment and shows a dialog whose answer becomes a link into the app. `walletPage`
 * does the same for a payment that already exists. `addCardPage` charges nothing: it hands the app
 * a token, which the app sends to the `payment-methods` route to have the card saved.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import type { PaymentRequested, TokenisedCard } from '@/records/payment';
import type { KeyValue } from '@/records/shared';

import { callerOf, needsToken, readToken } from '../identity/tokens';
import { keptOrder } from '../orders/book';
import { paymentStateOf } from '../orders/payment';
import { Refusal } from '../shared/errors';
import { html, sendPage } from '../shared/page';
import { tenantRecord } from '../shared/tenants';
import {
  type Call,
  fromApp,
  openPayment,
  paymentOf,
  priceIn,
  redeem,
  removeCard,
  savedCardsOf,
  SERVICE,
  settle,
  tokenFor,
} from './book';
import { isRefused, lastFourOf } from './cards';
import { deciding, sendDialog } from './dialog';
import { wordsIn } from './dialogParts';
import { ownCards } from './japan';

/**
 * Parsed from the JSON text in the `gpData` query field; the types here are not checked at run
 * time.
 */
interface HostedRequest {
  orderId: string;
  basketId: string;
  total: number;
  isDriverTippingEnabled?: boolean;
  driverdeliveryTip?: number;
  isContactless?: boolean;
  userInformation?: { value?: string };
  userOption?: string;
  /** The flat. */
  address2?: string;
  customProperties?: KeyValue[];
}

/**
 * One limit for two places: the box on the payment page and the `payment-methods` route.
 */
const MOST_CARDS = tenantRecord('ca').componentOptions.app.account.maxSavedCardLimit;
const APP = 'vyn://';

/**
 * The script opens the link at once, and the anchor stays for a press by hand. `back` in the
 * script is the anchor itself, since browsers expose an element's id as a global.
 */
const leave = (reply: FastifyReply, link: string) =>
  sendPage(reply, {
    language: 'en',
    title: 'Payment',
    body: html`<a id="back" href="${link}">Return to the app</a>
      <script>
        vynPage.open(back.href);
      </script>`,
  });

/** Canada. The app validates no order on this road, so the page applies what the customer chose. */
async function cardPage({ server, query }: FastifyRequest<Call>, reply: FastifyReply) {
  const sent = JSON.parse(query.gpData ?? '{}') as HostedRequest;
  // An unreadable token becomes undefined instead of an error, so the customer is led back into
  // the app and not left on an error reply.
  const claims = await readToken(server, query.token ?? '', 'Bearer').catch(() => undefined);
  const { facts, tenantCode } = keptOrder(server, sent.orderId);
  const isOwn = claims?.sub === facts.customer?.id && sent.basketId === facts.basketId;
  // `claims` needs its own test: with no claims and an order without a customer, both ids are
  // undefined and would count as equal.
  if (!claims || !isOwn) return leave(reply, `${APP}payment/failure`);
  // Stops a reloaded page from opening another payment for a paid order.
  if (paymentStateOf(server, facts.id) === 'paid') return leave(reply, `${APP}payment/success`);

  // The old tip is taken out before the new one goes in: a total of 3000 with a tip of 200,
  // changed to 500, must be sent as 3300. After the update below the same request still fits, as
  // 3300 - 500 + 500, so a reload passes. `!(tip >= 0)` also catches NaN from a missing tip.
  const before = facts.driverTippingCharge ?? 0;
  const tip = sent.isDriverTippingEnabled ? Number(sent.driverdeliveryTip) : before;
  if (!(tip >= 0) || sent.total !== facts.total - before + tip)
    return leave(reply, `${APP}payment/failure?uiErrorCode=paymentAmountChanged`);
  const { deliveryAddress } = facts;
  if (deliveryAddress && sent.address2) {
    // Copies the lines and puts the flat in place of the first one; the other lines keep their
    // positions.
    const addressLines = Object.assign([], deliveryAddress.addressLines, [sent.address2]);
    facts.deliveryAddress = { ...deliveryAddress, addressLines };
  }
  // Must come before `openPayment`, which is given the order's id but no amount.
  Object.assign(facts, {
    total: sent.total,
    driverTippingCharge: tip,
    isContactless: sent.isContactless,
    instruction: sent.userInformation?.value,
    deliveryOption: sent.userOption,
    customProperties: sent.customProperties,
    isOrderWithoutPayment: sent.total === 0,
  });

  const payment = openPayment(server, tenantCode, facts.id, 'credit-card');
  const savedCards = savedCardsOf(server, claims.sub);
  const words = wordsIn(query.language);
  // Decided when the page is drawn, and used again in `end`, so a posted `keep` has no effect if
  // the box was not offered.
  const maySave = Boolean(claims.email) && savedCards.length < MOST_CARDS;
  return sendDialog(reply, {
    title: words.payment,
    language: query.language,
    amount: priceIn(tenantCode, payment.amount),
    savedCards,
    takesCard: true,
    extra: maySave
      ? html`<div class="card">
          <label class="choice"><input type="checkbox" name="keep" />${words.keepCard}</label>
        </div>`
      : undefined,
    end: (instrument, { keep }) => {
      // Set before `settle`, which receives the payment.
      payment.savesCard = maySave && Boolean(keep);
      if (settle(server, payment, instrument)) return { link: `${APP}payment/success` };
      // The order of these cases matters: a failed check also has the verdict "decline", and a
      // cancelled dialog is reported as cancelled even if an unusable card was chosen.
      if (instrument.failedChallenge)
        return { link: `${APP}payment/validation/failure?uiErrorCode=paymentChallengeFailed` };
      if (instrument.verdict === 'cancel')
        return { link: `${APP}payment/failure?uiErrorCode=paymentCancelled` };
      if (instrument.card?.behaviour === 'unusable')
        return { link: `${APP}payment/validation/failure` };
      return { link: `${APP}payment/failure?uiErrorCode=postOrderErrorMsg-payment-failed` };
    },
  });
}

/** Japan's wallet apps. There is no token: the payment's own id is the proof. */
function walletPage({ server, query }: FastifyRequest<Call>, reply: FastifyReply) {
  const sent = JSON.parse(decodeURIComponent(query.gpData ?? '{}')) as {
    paymentRequestedResponse?: PaymentRequested;
    basketId?: string;
  };
  const payment = paymentOf(server, sent.paymentRequestedResponse?.paymentId);
  // Besides the payment's id, the basket has to be the one its order was made of.
  if (sent.basketId !== keptOrder(server, payment.orderId).facts.basketId) {
    throw new Refusal(400, 'WRONG_BASKET', `${payment.orderId} was not made of ${sent.basketId}`);
  }
  return sendDialog(
    reply,
    deciding(server, payment, {
      title: 'Wallet app',
      end: (isPaid) => ({ link: `${APP}${isPaid ? 'order-processing' : 'payment-failure'}` }),
    }),
  );
}

function addCardPage({ server, query }: FastifyRequest<Call>, reply: FastifyReply) {
  const words = wordsIn(query.language);
  // The keys become input names. `answerRoutes` reads `name` for the new card, and `end` below
  // reads the other three.
  const labels = {
    name: words.name,
    nickname: words.nickname,
    street: words.street,
    postalCode: words.postalCode,
  };
  return sendDialog(reply, {
    title: words.addCard,
    language: query.language,
    takesCard: true,
    approveText: words.save,
    extra: html`${Object.entries(labels).map(([name, label]) => html`<label class="field">${label}<input name="${name}" /></label>`)}`,
    end: ({ verdict, card }, { nickname, street, postalCode }) => {
      if (verdict === 'cancel') return { message: { cancel: true } };
      // Pressing "Decline" or failing the bank's check ends here.
      if (verdict !== 'approve' || !card) return { message: { error: true } };
      const { type, nameOnCard, expiryDate = '' } = card;
      // An expiry of "1235" is split into month "12" and year "35". The app gets the last four
      // digits and a token, and sends the token back to save the card.
      const success: TokenisedCard = {
        globalPaymentsAccesstoken: 'test',
        globalPaymentsOneTimeResponse: {
          paymentReference: tokenFor(server, { verdict, card }),
          details: {
            cardLast4: lastFourOf(card),
            cardholderName: nameOnCard,
            expiryMonth: expiryDate.slice(0, 2),
            expiryYear: expiryDate.slice(2),
            cardType: type,
          },
        },
        billingAddressAndSaveCard: { nickName: nickname, addressLine: street, pincode: postalCode },
        tenantId: tenantRecord('ca').tenantId,
      };
      return { message: { success } };
    },
  });
}

export function hostedRoutes(server: FastifyInstance) {
  // The presence of a token alone picks the page; an empty token still leads to `cardPage`, which
  // then has to read it.
  server.get<Call>('/payment/true', async (request, reply) =>
    (request.query.token === undefined ? walletPage : cardPage)(request, reply),
  );
  server.get<Call>('/addnewcard/true', async (request, reply) => addCardPage(request, reply));

  server.post<Call>(
    `${SERVICE}/payment-methods`,
    { ...fromApp('token'), preHandler: needsToken },
    async (request) => {
      const { card } = redeem(request, request.body.token);
      const { customerId, isMember } = callerOf(request);
      const cards = savedCardsOf(server, customerId);
      // A guest, a refused card or a full list gets an ordinary reply with false, not an error
      // status. The limit is tested again because cards may have been added since the page was
      // drawn.
      if (!card || !isMember || isRefused(card) || cards.length >= MOST_CARDS)
        return { sucesss: false };
      cards.push({ ...card, cardNickName: request.body.cardNickName });
      return { sucesss: true };
    },
  );

  server.delete<Call>(
    '/ordering/:tenantCode/v1/customers/:customerId/saved-cards/:cardId',
    fromApp(),
    async (request) => {
      // Its result is not used; it stands first so that an error thrown here prevents the removal.
      ownCards(request);
      removeCard(request, request.params.cardId);
      return {};
    },
  );
}
