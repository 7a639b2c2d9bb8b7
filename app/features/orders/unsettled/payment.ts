import type { Order } from '@/records/order';
import { answerTo, type Outcome } from '@/store/answerTo';
import { setErrorCode, UNCLEAR_PAYMENT } from '@/store/errors';
import { isCharging, type Payment } from '@/store/paying';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { dispatchPlain, sharedState, tenantOption } from '@/utils/sharedState';

import { getPostOrderAccepted } from '../actions/postOrder';
import { openOrderProgress } from '../pages';
import { mayStand } from '../rules/status';
import { type OrderInPayment, ordersInPaymentOf } from './inPayment';

export const countsTillRefusal = (): boolean =>
  tenantOption('componentOptions.app.checkout.completeOrderOnPosFail', false);

export const mustNotBePaid = (order: Order): boolean => mayStand(order, countsTillRefusal());

export const readOrder = (orderId: string): Promise<Outcome<Order, { isGone: boolean }>> =>
  answerTo(
    dispatchPlain,
    getPostOrderAccepted({
      tenantId: tenantOption('tenantId', ''),
      orderId,
      customerId: getCustomerIdFromToken(),
      isBackground: true,
    }),
  );

async function paymentFor({ orderId, isOfFormer }: OrderInPayment): Promise<Payment> {
  const read = await readOrder(orderId);
  // An order of a former basket was still unpaid when this one took its place. Once nobody knows it any
  // more, it must not keep the customer from ordering.
  if (!read.ok && read.response?.isGone) return { is: isOfFormer ? 'none' : 'gone' };
  if (!read.ok) return { is: 'unknown' };
  return { is: mustNotBePaid(read.response) ? 'made' : 'none', order: read.response };
}

/** Of all that the orders of one basket answer, the first in this list counts. */
const byWeight: Payment['is'][] = ['made', 'unknown', 'gone'];

/**
 * Whether a basket has been paid for, or may have been: asked before it is paid, changed, left or
 * filled anew. While money may be moving this is "unknown", because a bank's page may be open. Only the
 * payment itself, which `pays`, gets an answer then.
 */
export async function paymentOf(basketId?: string, { pays = false } = {}): Promise<Payment> {
  const orders = await ordersInPaymentOf(basketId);
  if (orders.length === 0) return { is: 'none' };
  if (isCharging() && !pays) return { is: 'unknown' };
  const payments = await Promise.all(orders.map(paymentFor));
  const weightiest = byWeight.flatMap((is) => payments.find((payment) => payment.is === is) ?? []);
  return weightiest[0] ?? payments.at(-1) ?? { is: 'none' };
}

/** Whether a basket may still be changed. If it is paid, or may be, no order would hold the change. */
export async function leavesBasketOpen(basketId: string): Promise<boolean> {
  const payment = await paymentOf(basketId);
  if (payment.is === 'none') return true;
  // A customer who has begun another basket meanwhile is not disturbed.
  if (sharedState().cartReducer?.cartData?.id !== basketId) return false;
  if (payment.is === 'made') openOrderProgress({ orderId: payment.order.id, isUndecided: true });
  else dispatchPlain(setErrorCode(UNCLEAR_PAYMENT));
  return false;
}
