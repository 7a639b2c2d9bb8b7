/*
 * Answers for gift cards: their balances, paying for an order with one, and buying a new one. A
 * purchase runs through three calls that share the server's purchase map. The purchase route
 * stores it as pending and returns its id, the pay page finds it by that id and ends it when the
 * dialog closes, and the status route tells the buyer the result. The new card is issued only when
 * the dialog ends with a payment that counts, never when the purchase is made.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { GiftCardPurchase } from '@/records/payment';

import { callerOf } from '../identity/tokens';
import { LAG_MILLIS } from '../otherManners/reads';
import {
  type Call,
  fromApp,
  PAGES,
  priceIn,
  refusal,
  SERVICE,
  settle,
  startPayment,
} from '../payments/book';
import { sendDialog } from '../payments/dialog';
import { byOutcome, pagesOf } from '../payments/india';
import { tenantOf } from '../shared/tenants';
import {
  findGiftCard,
  type GiftCard,
  issueGiftCard,
  majorUnits,
  minorUnits,
  ownGiftCard,
  spendGiftCard,
} from './ledger';
import { newGiftCardSettings, offeredAmounts } from './settings';

const GIFT_CARDS = '/ordering/:tenantCode/v1/giftcard-service';

interface Purchase {
  buyerId: string;
  wish: string;
  /**
   * In minor units. The same number becomes the balance of the new card.
   */
  amount: number;
  status: 'pending' | 'success' | 'failure';
  /** Epoch milliseconds. */
  endedAt?: number;
}

const newPurchases = () => new Map<string, Purchase>();

/**
 * Changes the stored object in place, so a dialog that is still open for this purchase sees the
 * new status too.
 */
const end = (purchase: Purchase, status: Purchase['status']) =>
  Object.assign(purchase, { status, endedAt: Date.now() });

const balanceOf = ({ tenantCode, balance, isActive }: GiftCard) => ({
  cardBalance: majorUnits(tenantCode, balance),
  cardStatus: isActive ? 'Active' : 'InActive',
});

function cardWithPin(request: FastifyRequest, number = '', pin = '') {
  const card = findGiftCard(request.server, tenantOf(request), number);
  // For an unknown number `card?.pin` is undefined, which differs from any PIN, so one comparison
  // refuses unknown cards and wrong PINs with the same answer.
  if (card?.pin !== pin)
    throw refusal(409, 'UNKNOWN_GIFT_CARD', 'The gift card’s number or PIN is wrong');
  return card;
}

export function giftCardRoutes(server: FastifyInstance) {
  const purchaseOf = (id: string) => {
    const purchase = server.memory.of(newPurchases).get(id);
    if (!purchase) throw refusal(404, 'UNKNOWN_PURCHASE', 'There is no such purchase');
    return purchase;
  };

  server.post(`${GIFT_CARDS}/balance`, fromApp(), async (request) => {
    const { customerId, isMember } = callerOf(request);
    if (!isMember) throw refusal(403, 'NOT_A_MEMBER', 'Only members have a card of their own');
    const isActive = !server.memory.of(newGiftCardSettings).isOwnCardInactive;
    // `isActive` comes last and so replaces the card's own value, in a copy that leaves the
    // ledger's card as it is.
    return balanceOf({ ...ownGiftCard(server, tenantOf(request), customerId), isActive });
  });

  server.post<Call>(
    `${GIFT_CARDS}/card-balance`,
    fromApp('cardNumber', 'cardPin'),
    async (request) =>
      balanceOf(cardWithPin(request, request.body.cardNumber, request.body.cardPin)),
  );

  type Spending = {
    OrderId: string;
    TenderType: string;
    AdditionalAttributes: { GiftCardNumber?: string; GiftCardPin?: string };
  };
  server.post<Call<Spending>>(
    `${SERVICE}/gift-card/payment-requested`,
    fromApp('OrderId', 'TenderType', 'AdditionalAttributes'),
    async (request) => {
      const { OrderId, TenderType, AdditionalAttributes: given } = request.body;
      // The payment has to come first, because its amount is what the card is charged. If the card
      // is refused, the error skips `settle` and the payment isn't approved.
      const payment = startPayment(request, OrderId, TenderType);
      spendGiftCard(cardWithPin(request, given.GiftCardNumber, given.GiftCardPin), payment.amount);
      settle(server, payment, { verdict: 'approve' });
      return { orderId: OrderId };
    },
  );

  server.post<Call<GiftCardPurchase>>(
    `${GIFT_CARDS}/purchase`,
    fromApp('RecipientEmail', 'BuyerName', 'BuyerEmail', 'BuyerMobileNumber', 'GiftCardAmount'),
    async (request) => {
      const { GiftCardAmount, RecipientEmail, BuyerName, Message } = request.body;
      // Compares text: in Australia "20" is offered, but "20.0" or the number 20 is not. So
      // `Number` below only meets amounts from the list.
      if (!offeredAmounts[tenantOf(request)].includes(GiftCardAmount))
        throw refusal(400, 'UNKNOWN_AMOUNT', 'This amount is not offered');
      const orderId = randomUUID();
      const amount = minorUnits(tenantOf(request), Number(GiftCardAmount));
      const buyerId = callerOf(request).customerId;
      const purchases = server.memory.of(newPurchases);
      // Else one whose payment is approved late would be bought besides the new one.
      for (const before of purchases.values())
        if (before.buyerId === buyerId && before.status === 'pending') end(before, 'failure');
      purchases.set(orderId, {
        buyerId,
        wish: `${RecipientEmail} from ${BuyerName}: ${Message}`,
        amount,
        status: 'pending',
      });
      // The pay page looks the purchase up by the `msg` it is sent, which therefore has to be this
      // order id.
      return {
        orderId,
        tenderType: 'GiftCard-Purchase',
        postUrl: `${pagesOf(request)}/gift-cards/pay`,
        transactionId: orderId,
        transactionAmount: GiftCardAmount,
        requestMessage: orderId,
      };
    },
  );

  server.post<Call>(`${PAGES}/gift-cards/pay`, async (request, reply) => {
    const purchase = purchaseOf(request.body.msg);
    const tenantCode = tenantOf(request);
    return sendDialog(reply, {
      title: 'Gift card',
      amount: priceIn(tenantCode, purchase.amount),
      takesCard: true,
      canWait: true,
      end: ({ verdict, card }) => {
        // The dialog may end twice, or after a newer purchase has failed this one. The first
        // outcome stands, so no second card is issued.
        if (purchase.status !== 'pending') return byOutcome(purchase.status === 'success');
        const isTaken = verdict === 'approve' && card?.behaviour !== 'declined';
        // "wait" leaves the purchase pending, to be ended by a later answer or by the buyer's next
        // purchase.
        if (verdict !== 'wait') {
          // The unusable card is accepted on the page, and then the purchase fails.
          const isBought = isTaken && card?.behaviour !== 'unusable';
          end(purchase, isBought ? 'success' : 'failure');
          if (isBought)
            issueGiftCard(server, {
              tenantCode,
              balance: purchase.amount,
              note: `bought for ${purchase.wish}`,
            });
        }
        // What the page reports can differ from the stored status: an approved payment with the
        // unusable card counts as taken here, while the purchase is already a failure.
        return byOutcome(isTaken || verdict === 'wait');
      },
    });
  });

  server.get<Call>(`${GIFT_CARDS}/purchases/:id/status`, fromApp(), async (request) => {
    const { buyerId, status, endedAt = 0 } = purchaseOf(request.params.id);
    if (buyerId !== callerOf(request).customerId)
      throw refusal(403, 'NOT_YOURS', 'This is the purchase of another customer');
    // With late reads, a result stays hidden until LAG_MILLIS after the end. A purchase that
    // hasn't ended counts from 0, so it is never held back, but its status is "pending" anyway.
    const isUnseen = server.settings.manners.has('lateReads') && Date.now() - endedAt < LAG_MILLIS;
    return { purchaseStatus: isUnseen ? 'pending' : status };
  });
}
