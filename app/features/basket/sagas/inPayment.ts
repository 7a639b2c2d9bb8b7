import { asyncStorageKeys } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import type { Order } from '@/records/order';
import { POST_ORDER_ACCEPTED } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { isPaying, leavesBasketOpen } from '@/store/paying';
import { keptList } from '@/utils/device/keptList';
import { tenantOption } from '@/utils/sharedState';

const UNPAID: string[] = [sharedConstants.staged, sharedConstants.paymentFailed];

const orders = keptList<{ basketId: string; orderId: string }>(asyncStorageKeys.ORDER_IN_PAYMENT);

/** The order that was made of a basket, and may have been paid. */
const orderOf = async (basketId: string) =>
  (await orders.read()).find((kept) => kept.basketId === basketId);

/** Whether the food of a basket that has gone was paid for. */
export async function paymentOf(basketId: string): Promise<'none' | 'made' | 'unknown'> {
  const kept = await orderOf(basketId);
  if (!kept) return 'none';
  // Its bank's page may be open.
  if (!store || isPaying()) return 'unknown';
  const { orderId } = kept;
  const payload = { tenantId: tenantOption('tenantId', ''), orderId, isBackground: true };
  const asked = { type: POST_ORDER_ACCEPTED, payload };
  const read = await answerTo<Order>(store.dispatch, asked);
  if (!read.ok) return read.response ? 'made' : 'unknown';
  return UNPAID.includes(read.response.status) ? 'none' : 'made';
}

/** What is changed after the payment would be in no order. */
export const mayBeChanged = async (basketId: string): Promise<boolean> =>
  !(await orderOf(basketId)) || leavesBasketOpen(basketId);
