import { pause } from '@/auth/pause';
import { currentState } from '@/domain/selectors';
import { convertCurrency } from '@/features/basket';
import {
  changePayment,
  lookAtPayments,
  notedPayment,
  openPaidOrder,
  ordersInPaymentOf,
  rememberPayment,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { READ_LAG_MS } from '@/store/lateReads';
import { letMoneyMove, type Payment } from '@/store/paying';
import { translate } from '@/utils/language/translation';
import { statusWord } from '@/utils/ordering/orderStatus';

import { selectCartData } from '../selectors';
import { endCheckout } from './order';
import { failed, type Stop } from './stop';

const basketInHand = () => selectCartData(currentState()).id;

/** Called just before money can move. */
export async function rememberOrder(order: Order): Promise<void> {
  await rememberPayment(currentState().orderReducer.basketId ?? basketInHand() ?? '', order);
  letMoneyMove(true);
}

export const orderInPayment = async () => (await ordersInPaymentOf(basketInHand())).at(-1)?.orderId;

/**
 * Why an earlier payment keeps this order from being paid, if it does. An order that was paid is led to.
 * Of one that nobody can read any more the customer is told once, and may then go on.
 */
export async function stopFor(earlier: Payment): Promise<Stop | undefined> {
  if (earlier.is === 'none') return undefined;
  if (earlier.is === 'unknown') return failed('earlierPaymentUnknown');
  if (earlier.is === 'made') {
    const noted = await notedPayment(earlier.order.id);
    if (noted?.basketId === basketInHand()) endCheckout();
    openPaidOrder(earlier.order);
    return undefined;
  }
  const { ordered } = (await notedPayment(earlier.orderId)) ?? {};
  await changePayment(earlier.orderId, { isTold: true });
  if (!ordered) return failed('earlierPaymentUnknown');
  const price = convertCurrency(ordered.total);
  return { stop: 'failed', message: translate('earlierPaymentUnreadable', { price }) };
}

let triedAt = -Infinity;

/** Waits before the next try until reads show what became of the last one. */
export const lastTryShows = () => pause(Math.max(0, triedAt + READ_LAG_MS - Date.now()));

/** How often the app looks again before it says that no money has moved. */
const LOOKS = 3;

/**
 * What became of a payment that has ended without success: it may have been made all the same. As long as
 * its order is as it was `before`, that may be an old read, and the app looks again (`onLook`).
 */
export async function endOfPayment(
  before: (Order | undefined)[],
  onLook?: () => void,
): Promise<Payment> {
  const endedAt = Date.now();
  triedAt = endedAt;
  const mayBeOld = (payment: Payment) =>
    payment.is === 'none' &&
    before.some((order) => statusWord(order?.status) === statusWord(payment.order?.status));
  // Of others only one that was paid counts here.
  async function look() {
    const { payment, own } = await lookAtPayments();
    return payment.is === 'made' ? payment : own;
  }
  for (let looks = 0; ; looks += 1) {
    // Slow reads take the time that the pauses would.
    const isLast = looks === LOOKS || Date.now() >= endedAt + READ_LAG_MS;
    const payment = await look();
    if (isLast || !mayBeOld(payment)) return payment;
    onLook?.();
    await pause(READ_LAG_MS / LOOKS);
  }
}
