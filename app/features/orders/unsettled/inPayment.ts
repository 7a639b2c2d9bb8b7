import { asyncStorageKeys } from '@/config/appConstants';
import type { Order } from '@/records/order';
import { keptList } from '@/utils/device/keptList';

/*
 * An answer can be lost and an app can be killed during a payment. So before it begins, the device
 * notes which order is being paid for which basket.
 */

export interface OrderInPayment {
  basketId: string;
  orderId: string;
  /** The order was made of a basket whose place this one has taken, perhaps by another customer. */
  isOfFormer?: boolean;
  /**
   * The order as it was last read. It is set once the basket was given up for this order, because
   * nobody could say in time whether it was placed: what the customer adds since makes another order.
   */
  order?: Order;
}

export const ordersInPayment = keptList<OrderInPayment>(asyncStorageKeys.ORDER_IN_PAYMENT);

/** The orders that were made of a basket and may have been paid, the latest last: each try can make another. */
export const ordersInPaymentOf = async (basketId: string | undefined): Promise<OrderInPayment[]> =>
  (await ordersInPayment.read()).filter((kept) => kept.basketId === basketId);

/** The basket that an order was made of: its record does not say. */
export const basketPaidBy = async (orderId: string): Promise<string | undefined> =>
  (await ordersInPayment.read()).find((kept) => kept.orderId === orderId)?.basketId;

export const rememberPayment = (basketId: string, orderId: string): Promise<void> =>
  ordersInPayment.change((entries) => [
    ...entries.filter(
      (kept) => kept.orderId !== orderId && (kept.order || kept.basketId === basketId),
    ),
    { basketId, orderId },
  ]);

/** A new basket with the same food has replaced one: an old payment may still arrive, and pays for it. */
export const passPaymentsOn = (basketId: string, successorId: string): Promise<void> =>
  ordersInPayment.change((entries) =>
    entries.map((kept) =>
      kept.basketId === basketId && !kept.order
        ? { ...kept, basketId: successorId, isOfFormer: true }
        : kept,
    ),
  );

export const forgetPayment = (orderId: string): Promise<void> =>
  ordersInPayment.change((entries) => entries.filter((kept) => kept.orderId !== orderId));
