import { pause } from '@/auth/pause';
import { currentState } from '@/domain/surroundings';
import { ordersInPaymentOf, paymentOf, rememberPayment } from '@/features/orders';
import type { Order } from '@/records/order';
import { READ_LAG_MS } from '@/store/lateReads';
import { letMoneyMove, type Payment } from '@/store/paying';

import { selectCartData } from '../surroundings';

const basketInHand = () => selectCartData(currentState()).id;

/** Called just before money can move. */
export async function rememberOrder({ id }: Order): Promise<void> {
  await rememberPayment(currentState().orderReducer.basketId ?? basketInHand() ?? '', id);
  letMoneyMove(true);
}

export const orderInPayment = async () => (await ordersInPaymentOf(basketInHand())).at(-1)?.orderId;

let triedAt = -Infinity;

/** Waits before the next try until reads show what became of the last one. */
export const lastTryShows = () => pause(Math.max(0, triedAt + READ_LAG_MS - Date.now()));

/** Whether the basket in hand has been paid for, or may have been. */
export const earlierPayment = () => paymentOf(basketInHand(), { pays: true });

/** How often the app looks again before it says that no money has moved. */
const LOOKS = 3;

/**
 * What became of a payment that has ended without success: it may have been made all the same. As long as
 * its order is as it was `before`, that may be an old read, and the app looks again. `onWait` tells the
 * customer. One who has left for the cart is led to the order, too, and may change the cart meanwhile.
 */
export async function endOfPayment(
  before: (Order | undefined)[],
  isWanted: () => boolean,
  onWait: () => void,
): Promise<Payment> {
  triedAt = Date.now();
  const mayBeOld = (payment: Payment) =>
    payment.is === 'none' && before.some((order) => order?.status === payment.order?.status);
  let payment = await earlierPayment();
  for (let looks = 0; looks < LOOKS && mayBeOld(payment); looks += 1) {
    if (isWanted()) onWait();
    else letMoneyMove(false);
    await pause(READ_LAG_MS / LOOKS);
    payment = await earlierPayment();
  }
  return payment;
}
