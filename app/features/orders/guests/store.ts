import { asyncStorageKeys } from '@/config/appConstants';
import {
  extendedOrderCompletedStatus,
  GUEST_ORDER_EXPIRATION_MINUTES,
} from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

/* A guest has no history at the back end: their orders under way are kept on the device. */

export interface GuestOrder extends Order {
  /** Epoch seconds of the first save. */
  timestamp?: number;
  /** ISO time of the last refresh. */
  lastChecked?: string;
}

const { GUEST_ORDERS } = asyncStorageKeys;
const COMPLETED = extendedOrderCompletedStatus.map((status) => status.toLowerCase());

const nowInSeconds = () => Math.floor(Date.now() / 1000);
const isCompleted = (status?: string) => COMPLETED.includes(status?.toLowerCase() ?? '');

function isLive({ timestamp = 0, fulfillmentDateTime = 0, status, deliveryDetails }: GuestOrder) {
  const age = nowInSeconds() - Math.max(timestamp, fulfillmentDateTime);
  return (
    age < GUEST_ORDER_EXPIRATION_MINUTES * 60 &&
    !isCompleted(status) &&
    !isCompleted(deliveryDetails?.riderStatus)
  );
}

async function read(): Promise<GuestOrder[]> {
  const { [GUEST_ORDERS]: stored } = await getDataFromAsync<GuestOrder[]>(GUEST_ORDERS);
  return Array.isArray(stored) ? stored.filter((order) => order?.id) : [];
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Each change rewrites the whole list, so one waits for the other. Answers the new list. */
function change(changed: (orders: GuestOrder[]) => GuestOrder[]): Promise<GuestOrder[]> {
  const done = lastChange.then(async () => {
    const before = await read();
    const after = changed(before);
    const isSame = after.length === before.length && after.every((one, at) => one === before[at]);
    if (!isSame) await saveDataToAsync(GUEST_ORDERS, after);
    return after;
  });
  lastChange = done.catch(() => undefined);
  return done;
}

/** Newest first. Those that are over or too old leave the device. */
export const getGuestOrders = (): Promise<GuestOrder[]> =>
  change((orders) => orders.filter(isLive)).then(
    (orders) => [...orders].reverse().sort((a, b) => (b.timestamp ?? 0) - (a.timestamp ?? 0)),
    () => [],
  );

export const getGuestOrderById = async (orderId: string): Promise<GuestOrder | null> =>
  (await getGuestOrders()).find(({ id }) => id === orderId) ?? null;

export async function saveGuestOrder(given: GuestOrder | { order: GuestOrder }): Promise<void> {
  const order = 'order' in given ? given.order : given;
  await change((orders) => {
    if (isCompleted(order.status)) return orders.filter(({ id }) => id !== order.id);
    return orders.some(({ id }) => id === order.id)
      ? orders.map((kept) =>
          kept.id === order.id ? { ...order, timestamp: kept.timestamp } : kept,
        )
      : [...orders, { ...order, timestamp: nowInSeconds() }];
  });
}

export const forgetGuestOrders = () => change(() => []);
