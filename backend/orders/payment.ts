/*
 * Decides who may act on an order and moves its payment between pending, declined and paid. Every
 * change goes through `reopen`, which turns away orders that are paid or cancelled, and then
 * alters the kept order in place. `markPaid` goes further: on the first payment it spends gift
 * cards and deals, counts the order and books the slot, and each time it starts the clock that the
 * status follows.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Order, PaymentReference } from '@/records/order';

import { findGiftCard, spendGiftCard } from '../giftCards/ledger';
import { newBaskets } from '../baskets/kept';
import { callerOf } from '../identity/tokens';
import { countUses } from '../offers/ledger';
import { countOrder } from '../rewards/programme';
import { Refusal } from '../shared/errors';
import { bookSlot, promiseTimeOf } from '../stores/slots';
import { findShop } from '../stores/stores';
import { type KeptOrder, keptOrder, newOrderSettings, type PaymentState } from './book';
import { canBefall } from './fates';
import { currentStep } from './life';
import { recordOf } from './record';

/* What the gateways need of orders. */

/** How many seconds before its time the kitchen starts on a scheduled order. */
const LEAD = 180;

export const orderOf = (server: FastifyInstance, orderId: string): Order =>
  recordOf(keptOrder(server, orderId));

/**
 * Returns the kept order itself, not a copy as `ownOrder` does, so what the caller changes on it
 * stays changed.
 */
export function ownKeptOrder(server: FastifyInstance, request: FastifyRequest, orderId: string) {
  const kept = keptOrder(server, orderId);
  const { customerId } = callerOf(request);
  // A guest who signs in keeps the basket, and so the unpaid order that was made from it.
  const basket = server.memory.of(newBaskets).get(kept.facts.basketId);
  // For a paid order the second entry is `false`, which matches no id. If G1 made the order and a
  // member now holds the basket, both pass until payment, then only the customer named in the
  // order.
  const owners = [kept.facts.customer?.id, kept.payment !== 'paid' && basket?.customerId];
  if (owners.includes(customerId)) return kept;
  throw new Refusal(403, 'NOT_YOURS', `Order ${orderId} belongs to another customer`);
}

/** For routes with `needsToken`. */
export const ownOrder = (server: FastifyInstance, request: FastifyRequest, orderId: string) =>
  recordOf(ownKeptOrder(server, request, orderId));

/** A payment that was taken and then failed counts as declined. */
export const stateOfPayment = (kept: KeptOrder): PaymentState =>
  currentStep(kept).status === 'payment-failed' ? 'declined' : kept.payment;

export const paymentStateOf = (server: FastifyInstance, orderId: string): PaymentState =>
  stateOfPayment(keptOrder(server, orderId));

/** Makes the order ready for a new payment, whatever happened to earlier ones. */
function reopen(kept: KeptOrder, payment: Exclude<PaymentState, 'paid'>): KeptOrder {
  // Asks for the derived state, not `payment`, so that an order whose payment was taken and then
  // failed can be paid again.
  if (stateOfPayment(kept) === 'paid') {
    throw new Refusal(409, 'ALREADY_PAID', `Order ${kept.facts.id} is paid already`);
  }
  if (kept.fate === 'cancelled') {
    throw new Refusal(409, 'ORDER_CANCELLED', `Order ${kept.facts.id} is cancelled`);
  }
  // The old fate goes as well, since it would otherwise shape the steps of the new try.
  return Object.assign(kept, { payment, fate: undefined });
}

export const markPending = (server: FastifyInstance, orderId: string): Order =>
  recordOf(reopen(keptOrder(server, orderId), 'pending'));

export const markDeclined = (server: FastifyInstance, orderId: string): Order =>
  recordOf(reopen(keptOrder(server, orderId), 'declined'));

function spendGiftCards(server: FastifyInstance, { tenantCode, facts }: KeptOrder) {
  for (const { paymentDiscountCode, amount } of facts.paymentDiscountLines ?? []) {
    const card = findGiftCard(server, tenantCode, paymentDiscountCode);
    if (card) spendGiftCard(card, amount);
  }
}

function spendDeals(server: FastifyInstance, { facts }: KeptOrder) {
  // Deals that did not apply gave no discount and are not counted as used.
  const applied = (facts.discountLines ?? []).filter(({ status }) => status?.name === 'Applied');
  countUses(
    server,
    facts.customer?.id ?? '',
    applied.map(({ couponCode }) => couponCode ?? ''),
  );
}

/** From now on the order's status follows its clock. */
export function markPaid(
  server: FastifyInstance,
  orderId: string,
  reference: PaymentReference,
): Order {
  const kept = keptOrder(server, orderId);
  // Has to be read before `reopen` overwrites `payment`. References survive a failed try, so
  // paying again does not spend the cards or book the slot twice.
  const isFirstPayment = kept.payment !== 'paid' && !kept.facts.paymentReferences;
  reopen(kept, 'pending');

  const { facts } = kept;
  const { isForNow, futureDateTime } = facts.requestedDateTime;
  const shop = findShop(facts.store?.storeId ?? '');
  if (isFirstPayment) spendGiftCards(server, kept);
  if (isFirstPayment) spendDeals(server, kept);
  if (isFirstPayment) countOrder(server, facts);
  if (isFirstPayment && shop && !isForNow) bookSlot(server, shop, futureDateTime);

  const now = Math.floor(Date.now() / 1000);
  facts.orderingDateTime = now;
  // The promise is in minutes: 20 would give now plus 1200 seconds.
  facts.fulfillmentDateTime = isForNow ? now + promiseTimeOf(facts.service) * 60 : futureDateTime;
  facts.paymentReferences = [
    { ...reference, transactionId: reference.transactionId ?? randomUUID() },
  ];
  // Tenders already in the facts are kept; otherwise one is made for the whole total.
  facts.tenders ??= [{ type: reference.paymentType, amount: facts.total }];

  const settings = server.memory.of(newOrderSettings);
  // The fate set for the next order is used up by the first paid order whose service it suits;
  // others leave it waiting.
  if (settings.nextFate && canBefall(settings.nextFate, facts.service)) {
    kept.fate = settings.nextFate;
    delete settings.nextFate;
  }
  Object.assign(kept, { payment: 'paid', paidAt: Date.now() });
  kept.clock = { since: Date.now(), age: 0, pace: settings.pace, isHeld: false };
  // At pace 1, an order for 3600 seconds ahead waits 3420. One due within 180 seconds does not
  // wait.
  kept.wait = isForNow ? 0 : Math.max(futureDateTime - now - LEAD, 0) * settings.pace;
  return recordOf(kept);
}
