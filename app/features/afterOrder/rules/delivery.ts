import type { DeliveryState } from '@/config/tenants/types';
import { cameToNothing, deliveryInfoOf, textOfOrder } from '@/features/orders';
import type { Order } from '@/records/order';

/* Where a delivery stands, by the country's table. Nothing here changes the order. */

type StatusTable = Record<string, DeliveryState | undefined>;

interface Tracking {
  table: StatusTable;
  /** The field of an order that holds the status which is shown. */
  statusPath: string;
  /** Epoch milliseconds. */
  now: number;
  /** The country treats an order as placed even if the till has refused it. */
  standsRefused?: boolean;
  /** Epoch milliseconds. An order that still has no courier then counts as forgotten. */
  waitEnd: number;
}

const RIDER_PATIENCE_SECONDS = 30 * 60;

/** Whether one of these entries of the table has this status. */
export const isWordOf = (table: StatusTable, status: string, ...keys: string[]): boolean =>
  status !== '' && keys.some((key) => table[key]?.status === status);

export function deliveryState(order: Order, tracking: Tracking) {
  const { table, statusPath, standsRefused, now, waitEnd } = tracking;
  const told = (textOfOrder(order, statusPath) || order.status || '').toLowerCase();
  const cancelWord = table.cancel?.status ?? 'cancel';
  const isByCourier = ['cancel', cancelWord].includes(told);
  const isCalledOff = !isByCourier && cameToNothing(order.status, standsRefused);
  const status = isCalledOff || isByCourier ? cancelWord : told;
  const riderStatus =
    status === cancelWord ? status : (deliveryInfoOf(order)?.riderStatus?.toLowerCase() ?? '');

  const usual = { showdefault: true, showOrderDetails: true, showAddFav: true };
  const title = order.requestedDateTime?.isForNow ? 'orderReceived' : 'orderScheduled';
  const entry: DeliveryState = isCalledOff
    ? { status, showCancelledScreen: true, showOrderDetails: true }
    : (Object.values(table).find((one) => one?.status === status) ?? { ...usual, status, title });

  const changedAt = order.statusUpdatedDate ?? Infinity;
  const rideIndex = table.outForDelivery?.progressIndex ?? Infinity;
  return {
    status,
    riderStatus,
    entry,
    isCancelled:
      isCalledOff ||
      isWordOf(table, riderStatus, 'cancel', 'unassignedCancel', 'undeliveredCancel'),
    isRiderLate:
      isWordOf(table, status, 'created') && now / 1000 > changedAt + RIDER_PATIENCE_SECONDS,
    isForgotten: now > waitEnd && isWordOf(table, status, 'posCompleted') && !deliveryInfoOf(order),
    isOnTheRoad: (entry.progressIndex ?? 0) >= rideIndex,
    isDelivered: isWordOf(table, status, 'delivered'),
  };
}

export type DeliveryStanding = ReturnType<typeof deliveryState>;

/** At which pace the order is read again; undefined once there is nothing to wait for. */
export function pollPaceOf(standing: DeliveryStanding) {
  if (standing.isCancelled || standing.isForgotten || standing.isDelivered) return undefined;
  return standing.isOnTheRoad ? 'map' : 'usual';
}

/** How many steps the bar has and which is in progress. Some countries skip a scheduled order's first. */
export function stepBarOf(state: DeliveryStanding, length: number, skipsFirst: boolean) {
  const skipped = skipsFirst ? 1 : 0;
  const current = (state.entry.progressIndex ?? 0) - skipped;
  return state.isForgotten || current < 0 ? undefined : { steps: length - skipped, current };
}

/** The courier's page, if it may be loaded: over https, or from our own back end. */
export function courierAddress(given: string, ownOrigin?: string): string | undefined {
  const address = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(given) ? given : `https://${given}`;
  if (/^https:\/\/[^\s/?#\\@]+([/?#]|$)/i.test(address)) return address;
  return ownOrigin && address.startsWith(`${ownOrigin}/`) ? address : undefined;
}
