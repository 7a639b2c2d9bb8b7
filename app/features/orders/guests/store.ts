import { asyncStorageKeys } from '@/config/appConstants';
import { GUEST_ORDER_EXPIRATION_MINUTES } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import { keptList } from '@/utils/device/keptList';
import { DayJsUtil } from '@/utils/time/dateTime';

import { deliveryInfoOf } from '../rules/orderInfo';
import { isOver, riderWord, statusWord } from '@/utils/ordering/orderStatus';

/* A guest has no history at the back end: their orders under way are kept on the device. */

export interface GuestOrder extends Order {
  /** Epoch seconds of the first save. */
  timestamp?: number;
  /** ISO time of the last refresh. */
  lastChecked?: string;
}

const guestOrders = keptList<GuestOrder>(asyncStorageKeys.GUEST_ORDERS);

/** Whether an order is kept as under way. One whose payment is not confirmed has a notice of its own. */
export const isFollowed = (status?: string | null): boolean =>
  !isOver(status) && statusWord(status) !== 'payment-pending';

function isLive(order: GuestOrder) {
  const { timestamp = 0, fulfillmentDateTime = 0, status } = order;
  const age = DayJsUtil.nowInEpoch() - Math.max(timestamp, fulfillmentDateTime);
  return (
    age < GUEST_ORDER_EXPIRATION_MINUTES * 60 &&
    isFollowed(status) &&
    !isOver(riderWord(deliveryInfoOf(order)?.riderStatus))
  );
}

/** Newest first. Those that are over or too old leave the device. */
export async function getGuestOrders(): Promise<GuestOrder[]> {
  const kept = await guestOrders.read();
  const live = kept.filter(isLive);
  if (live.length < kept.length) await guestOrders.change((orders) => orders.filter(isLive));
  return live.reverse().sort((a, b) => (b.timestamp ?? 0) - (a.timestamp ?? 0));
}

export const getGuestOrderById = async (orderId: string): Promise<GuestOrder | null> =>
  (await getGuestOrders()).find(({ id }) => id === orderId) ?? null;

export function saveGuestOrder(given: GuestOrder | { order: GuestOrder }): Promise<void> {
  const order = 'order' in given ? given.order : given;
  return guestOrders.change((orders) => {
    if (!isFollowed(order.status)) return orders.filter(({ id }) => id !== order.id);
    return orders.some(({ id }) => id === order.id)
      ? orders.map((kept) =>
          kept.id === order.id ? { ...order, timestamp: kept.timestamp } : kept,
        )
      : [...orders, { ...order, timestamp: DayJsUtil.nowInEpoch() }];
  });
}

export const forgetGuestOrders = () => guestOrders.change(() => []);
