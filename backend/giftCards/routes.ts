import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { GiftCardPurchase } from '@/records/payment';

import { callerOf } from '../identity/tokens';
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

const newPurchases = () =>
  new Map<string, { buyerId: string; wish: string; amount: number; status: string }>();

const balanceOf = ({ tenantCode, balance, isActive }: GiftCard) => ({
  cardBalance: majorUnits(tenantCode, balance),
  cardStatus: isActive ? 'Active' : 'InActive',
});

function cardWithPin(request: FastifyRequest, number = '', pin = '') {
  const card = findGiftCard(request.server, tenantOf(request), number);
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
      if (!offeredAmounts[tenantOf(request)].includes(GiftCardAmount))
        throw refusal(400, 'UNKNOWN_AMOUNT', 'This amount is not offered');
      const orderId = randomUUID();
      const amount = minorUnits(tenantOf(request), Number(GiftCardAmount));
      server.memory.of(newPurchases).set(orderId, {
        buyerId: callerOf(request).customerId,
        wish: `${RecipientEmail} from ${BuyerName}: ${Message}`,
        amount,
        status: 'pending',
      });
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
        const isTaken = verdict === 'approve' && card?.behaviour !== 'declined';
        if (verdict !== 'wait' && purchase.status === 'pending') {
          // The unusable card is accepted on the page, and then the purchase fails.
          purchase.status = isTaken && card?.behaviour !== 'unusable' ? 'success' : 'failure';
          if (purchase.status === 'success')
            issueGiftCard(server, {
              tenantCode,
              balance: purchase.amount,
              note: `bought for ${purchase.wish}`,
            });
        }
        return byOutcome(isTaken || verdict === 'wait');
      },
    });
  });

  server.get<Call>(`${GIFT_CARDS}/purchases/:id/status`, fromApp(), async (request) => {
    const { buyerId, status } = purchaseOf(request.params.id);
    if (buyerId !== callerOf(request).customerId)
      throw refusal(403, 'NOT_YOURS', 'This is the purchase of another customer');
    return { purchaseStatus: status };
  });
}
