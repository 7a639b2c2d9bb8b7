import { asyncStorageKeys } from '@/config/appConstants';
import { leavesBasketOpen } from '@/store/paying';
import { keptList } from '@/utils/device/keptList';

/** An order was made of this basket, and may have been paid. */
export async function isInPayment(basketId: string): Promise<boolean> {
  const orders = keptList<{ basketId: string }>(asyncStorageKeys.ORDER_IN_PAYMENT);
  return (await orders.read()).some((kept) => kept.basketId === basketId);
}

/** What is changed after the payment would be in no order. */
export const mayBeChanged = async (basketId: string): Promise<boolean> =>
  !(await isInPayment(basketId)) || leavesBasketOpen(basketId);
