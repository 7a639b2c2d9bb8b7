import { asyncStorageKeys } from '@/config/appConstants';
import type { Order } from '@/records/order';
import { keptList } from '@/utils/device/keptList';

/*
 * An answer can be lost and an app can be killed while money moves. So the device knows, before it
 * does, which order is being paid for which basket.
 */

export interface OrderInPayment {
  basketId: string;
  orderId: string;
  /**
   * The order as it was last read, once its basket has been left to it: nobody could say in time
   * whether it stands, and what the customer adds meanwhile is another order.
   */
  order?: Order;
}

export const ordersInPayment = keptList<OrderInPayment>(asyncStorageKeys.ORDER_IN_PAYMENT);

/** The order that was made of a basket last, and may have been paid. */
export const orderInPaymentOf = async (basketId: string | undefined): Promise<string | undefined> =>
  (await ordersInPayment.read()).findLast((kept) => kept.basketId === basketId)?.orderId;

export const rememberPayment = (basketId: string, orderId: string): Promise<void> =>
  ordersInPayment.change((entries) => [
    ...entries.filter((kept) => kept.order && kept.orderId !== orderId),
    { basketId, orderId },
  ]);

export const forgetPayment = (orderId: string): Promise<void> =>
  ordersInPayment.change((entries) => entries.filter((kept) => kept.orderId !== orderId));
