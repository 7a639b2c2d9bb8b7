/*
 * Keeps payments and single-use tokens in the server's memory, and holds the rules by which a
 * payment leaves the pending state. A route opens a payment, tokenFor stores what the shopper
 * decided, redeem gives it back once, and settle applies it to the payment and its order. A
 * payment that has succeeded or failed is never reopened here. Saved cards belong to the
 * customer's record and are changed in place.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { customerOf } from '../customers/records';
import { majorUnits } from '../giftCards/ledger';
import { callerOf, needsToken } from '../identity/tokens';
import { keptOrder } from '../orders/book';
import {
  markDeclined,
  markPaid,
  markPending,
  orderOf,
  ownOrder,
  paymentStateOf,
} from '../orders/payment';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId, type TenantCode, tenantOf, tenantRecord } from '../shared/tenants';
import { type Card, isRefused, lastFourOf } from './cards';
import { paymentsAt } from './gateways';

export const SERVICE = '/ordering/:tenantCode/v1/payment-service';
export const PAGES = '/payments/:tenantCode';

/** Options of a route that the app calls, with a body that has at least these members. */
export const fromApp = (...required: string[]) => ({
  preHandler: [needsHeaders(...correlationHeaders), needsTenantId, needsToken],
  ...(required.length > 0 && { schema: { body: { type: 'object', required } } }),
});

/**
 * Query values may be missing, so handlers need a fallback before they use them.
 */
export interface Call<Body = Record<string, string>> {
  Params: Record<string, string>;
  Querystring: Record<string, string | undefined>;
  Body: Body;
}

export interface Payment {
  /** Unguessable: whoever holds it may answer for the payment. */
  id: string;
  tenantCode: TenantCode;
  orderId: string;
  /**
   * Empty when the order has no customer.
   */
  customerId: string;
  tenderType: string;
  /** Minor units. */
  amount: number;
  /**
   * Failure also covers payments that were cancelled or replaced by a newer one.
   */
  status: 'pending' | 'success' | 'failure';
  card?: Card;
  savesCard?: boolean;
}

/**
 * To settle, wait leaves the payment pending, cancel closes it without marking the order as
 * declined, and decline does both.
 */
export type Verdict = 'approve' | 'decline' | 'cancel' | 'wait';

/** A method, and what its owner said to it. */
export interface Instrument {
  verdict: Verdict;
  card?: Card;
  wallet?: string;
  customerId?: string;
}

export const newPayments = () => new Map<string, Payment>();
const newTokens = () => new Map<string, Instrument>();

export const refusal = (status: number, code: string, message: string) =>
  new Refusal(status, code, message, { errors: { message } });

/** Opens a payment of the order's own total. Those before it can no longer be approved. */
export function openPayment(
  server: FastifyInstance,
  tenantCode: TenantCode,
  orderId: string,
  tenderType: string,
): Payment {
  // Both refusals come before the loop below, so a refused attempt leaves the order's pending
  // payment as it was.
  if (paymentStateOf(server, orderId) === 'paid')
    throw refusal(409, 'ALREADY_PAID', 'This order is paid already');
  if (keptOrder(server, orderId).fate === 'cancelled')
    throw refusal(409, 'ORDER_CANCELLED', 'This order is cancelled');
  const { total, customer } = orderOf(server, orderId);
  const payments = server.memory.of(newPayments);
  // If a shopper opens a second payment while the first is pending, the first fails here, and a
  // later approval of it makes settle return false.
  for (const before of payments.values()) {
    if (before.orderId === orderId && before.status === 'pending') before.status = 'failure';
  }
  const payment: Payment = {
    id: randomUUID(),
    tenantCode,
    orderId,
    customerId: customer?.id ?? '',
    tenderType,
    amount: total,
    status: 'pending',
  };
  payments.set(payment.id, payment);
  // Callers get the stored object itself and may still set savesCard or card on it.
  return payment;
}

/** For routes of the app: the order must be the caller's. */
export function startPayment(request: FastifyRequest, orderId: string, tenderType: string) {
  // Whose order it is gets checked before the tender, and nothing is opened unless both pass.
  const { store } = ownOrder(request.server, request, orderId);
  if (!paymentsAt(tenantOf(request), store?.storeId ?? '').allowedTenders.includes(tenderType))
    throw refusal(400, 'UNKNOWN_TENDER', `This store takes no payments by "${tenderType}"`);
  return openPayment(request.server, tenantOf(request), orderId, tenderType);
}

export function paymentOf(server: FastifyInstance, id = ''): Payment {
  const payment = server.memory.of(newPayments).get(id);
  if (!payment) throw refusal(404, 'UNKNOWN_PAYMENT', 'There is no such payment');
  return payment;
}

/**
 * The payment's order decides who owns it. An unknown id is a 404 before that check.
 */
export function ownPayment(request: FastifyRequest, id?: string): Payment {
  const payment = paymentOf(request.server, id);
  ownOrder(request.server, request, payment.orderId);
  return payment;
}

/**
 * This has to be the record's own array, because removeCard and keepCard change it in place.
 */
export const savedCardsOf = (server: FastifyInstance, customerId: string) =>
  customerOf(server, customerId).savedCards as unknown as Card[];

export function ownCard(request: FastifyRequest, cardId: string): Card {
  // Only the caller's cards are searched, so the id of somebody else's card gives the same 404 as
  // one that does not exist.
  const card = savedCardsOf(request.server, callerOf(request).customerId).find(
    ({ id }) => id === cardId,
  );
  if (!card) throw refusal(404, 'UNKNOWN_CARD', 'There is no such card');
  return card;
}

export function removeCard(request: FastifyRequest, cardId: string): void {
  const cards = savedCardsOf(request.server, callerOf(request).customerId);
  // ownCard throws before splice runs. Otherwise an index of -1 would remove the last card.
  cards.splice(cards.indexOf(ownCard(request, cardId)), 1);
}

/** The card that was used last stands first. */
function keepCard(server: FastifyInstance, customerId: string, card: Card) {
  const cards = savedCardsOf(server, customerId);
  // Cards count as the same by their masked number. With A, B and C saved, paying with C leaves C,
  // A, B.
  const place = cards.findIndex(
    ({ maskedCardNumber }) => maskedCardNumber === card.maskedCardNumber,
  );
  // A card that is saved already keeps its old record, and with it its id.
  cards.unshift(place < 0 ? card : cards.splice(place, 1)[0]);
}

/** The only way by which a gateway makes an order paid. Tells whether it is. */
export function settle(
  server: FastifyInstance,
  payment: Payment,
  { verdict, card = payment.card }: Instrument,
): boolean {
  const { id, orderId, tenderType } = payment;
  // A repeated call gets the earlier result and does not touch the order again.
  if (payment.status !== 'pending') return payment.status === 'success';
  if (verdict === 'wait') {
    markPending(server, orderId);
    return false;
  }
  // Set ahead of the checks, so that every early return below leaves the payment closed. Only the
  // end of the function turns it into a success.
  payment.status = 'failure';
  // The order may have been paid or cancelled since this payment was opened. It must then not be
  // marked as declined.
  const isOver =
    paymentStateOf(server, orderId) === 'paid' || keptOrder(server, orderId).fate === 'cancelled';
  if (verdict === 'cancel' || isOver) return false;
  // The total is compared again because it may have changed since: a payment opened at 2500 is
  // declined if the order now costs 2300.
  if (
    verdict === 'decline' ||
    isRefused(card) ||
    orderOf(server, orderId).total !== payment.amount
  ) {
    markDeclined(server, orderId);
    return false;
  }
  markPaid(server, orderId, {
    paymentType: tenderType,
    transactionId: id,
    lastFour: card && lastFourOf(card),
    paymentInstrumentType: card?.type,
  });
  // Comes after markPaid, so a payment does not count as successful if that call throws.
  payment.status = 'success';
  if (card && payment.savesCard) keepCard(server, payment.customerId, card);
  return true;
}

export function tokenFor(server: FastifyInstance, instrument: Instrument): string {
  const token = randomUUID();
  server.memory.of(newTokens).set(token, instrument);
  return token;
}

/** A token works once, and for the customer it was made for. */
export function redeem(request: FastifyRequest, token = ''): Instrument {
  const tokens = request.server.memory.of(newTokens);
  const instrument = tokens.get(token);
  const { customerId } = callerOf(request);
  // An instrument without a customer counts as the caller's.
  if (!instrument || (instrument.customerId ?? customerId) !== customerId)
    throw refusal(409, 'UNKNOWN_TOKEN', 'This token is unknown, or used');
  // Deleted only after the check, so an attempt by another customer does not use up the token.
  tokens.delete(token);
  return instrument;
}

export function priceIn(tenantCode: TenantCode, amount: number): string {
  const { currencyFormat: locale, currencyShortName: currency } = tenantRecord(tenantCode);
  // The formatter expects major units: with two decimals, 1250 has to go in as 12.5.
  return new Intl.NumberFormat(locale, { style: 'currency', currency }).format(
    majorUnits(tenantCode, amount),
  );
}
