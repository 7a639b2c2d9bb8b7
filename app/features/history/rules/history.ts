/*
 * Splits an order history into current and completed orders, and picks the word, picture and
 * button that go with an order. Statuses are compared through `statusWord`, and the tenant's
 * settings decide which of them end a delivery and which buttons appear. Times are in seconds, so
 * `now` has to be as well.
 */
import type { TenantRecord } from '@/config/tenants';
import {
  cameToNothing,
  deliveryInfoOf,
  isRefundedSucessStatus,
  statusWord,
  textOfOrder,
} from '@/features/orders';
import type { Order } from '@/records/order';

const COLLECTED = 'checkedin-closed';
const REFUNDED = 'refund-success';
const NOT_BEGUN = ['sent-to-pos-completed', 'ready-for-pos-injection'];
const AT_STORE = ['pickup', 'dine-in', 'event'];

/** Seconds. */
const HOUR = 3600;
const TRACKED_FOR = 3 * HOUR;

/** This month and the eleven before it, by the phone's calendar. */
export const lastTwelveMonths = (today: Date) =>
  Array.from({ length: 12 }, (_, back) => {
    // Starting from day 1 keeps short months from being skipped: 31 March less one month would
    // otherwise overflow into March again. A negative month runs into the year before, so January
    // with `back` 1 gives December.
    const first = new Date(today.getFullYear(), today.getMonth() - back, 1);
    return { yearMonth: `${first.getFullYear()}-${String(first.getMonth() + 1).padStart(2, '0')}` };
  });

function isDeliveryOver(order: Order, tenant: TenantRecord): boolean {
  const { delivered, droppedOff, cancel } = tenant.deliveryOrderStatus;
  const word = statusWord(textOfOrder(order, tenant.deliveryOrderStatusKeyApi));
  // Without this check, an order with no status text could match a tenant entry that has none
  // either, and would count as over.
  return (
    word !== '' &&
    [delivered, droppedOff, cancel].some((entry) => statusWord(entry?.status) === word)
  );
}

const isCollected = (order: Order, tenant: TenantRecord) =>
  [order.status, deliveryInfoOf(order)?.riderStatus].map(statusWord).includes(COLLECTED) ||
  (statusWord(order.status) === 'checkedin' &&
    tenant.componentOptions.app.orderHistory.completedWhenCheckedIn);

/** Current and completed orders, as they came. One of an unknown type is in neither list. */
export function divideOrders(
  orders: Order[],
  tenant: TenantRecord,
  clock: { now: number; isWithinADay: (order: Order) => boolean },
) {
  const isCompleted = (order: Order) => {
    // Catering goes by time alone: due at 10:00, it is completed once 11:00 has passed. A missing
    // time counts as 0, which puts the order among the completed ones.
    if (order.service === 'catering') return (order.fulfillmentDateTime ?? 0) + HOUR < clock.now;
    const isOver = order.service === 'delivery' ? isDeliveryOver : isCollected;
    // A called-off order stays current while its refund is due, though the one-day limit below can
    // still complete it.
    const hasEnded = cameToNothing(order.status) && !awaitsRefund(order);
    return hasEnded || isOver(order, tenant) || !clock.isWithinADay(order);
  };
  const known = orders.filter(({ service }) =>
    [...AT_STORE, 'delivery', 'catering'].includes(service),
  );
  return {
    trackOrderItems: known.filter((order) => !isCompleted(order)),
    allCompletedOrders: known.filter(isCompleted),
  };
}

/** The store has called it off, and the money is yet to come back. */
export const awaitsRefund = ({ status }: Order): boolean => statusWord(status) === 'cancel';

/** The key of the word that marks a cancelled order; nothing for any other. */
export function checkIsCancelledOrder(order: Order, tenant: TenantRecord): string | undefined {
  const { status, service, refundReferences } = order;
  // Refunds come first, since a refunded order may also have a status that would give 'canceled'
  // further down.
  if (isRefundedSucessStatus(order)) {
    // Only the last refund entry decides whether the money went to a gift card.
    const refund = refundReferences?.at(-1);
    const isOnGiftCard =
      statusWord(refund?.refundStatus) === REFUNDED && refund?.refundType === 'Gift Card Refund';
    const tellsWhere = tenant.componentOptions.orderHistory.showGiftCardRefundStatus;
    return isOnGiftCard && tellsWhere ? 'giftcardprovided' : 'refunded';
  }
  const cancelWord = statusWord(tenant.deliveryOrderStatus.cancel?.status);
  const riderWord = statusWord(deliveryInfoOf(order)?.riderStatus);
  const isByRider = service === 'delivery' && cancelWord && riderWord === cancelWord;
  return isByRider || cameToNothing(status) ? 'canceled' : undefined;
}

/** The name of the picture beside a current order. */
export function displayIcon(order: Order) {
  const { service, status, requestedDateTime } = order;
  const word = statusWord(deliveryInfoOf(order)?.riderStatus || status);
  if (service === 'catering') return 'pastOrderScheduled';
  // Strictly false: an order that doesn't say whether it is for now gets no calendar.
  if (requestedDateTime?.isForNow === false && NOT_BEGUN.includes(word)) return 'calender';
  return word === 'cancel' ? undefined : 'processingOrder';
}

export interface Tracking {
  key: 'trackOrder' | 'viewDetails' | 'pickupMethods';
  /** It leads to the check-in, under the card's title. */
  isPickup?: boolean;
}

/** The button that follows a current order, if it has one. */
export function displayButtonForActiveOrders(
  { service, fulfillmentDateTime }: Order,
  tenant: TenantRecord,
  now: number,
): Tracking | undefined {
  const { global, orderHistory } = tenant.componentOptions.app;
  const tracksAll = global.enableTrackOrderForDITA;
  if (service === 'delivery') return { key: 'trackOrder' };
  if (service === 'catering') return { key: tracksAll ? 'trackOrder' : 'viewDetails' };
  if (tracksAll) {
    // A missing time gives a difference of 0, so the button stays. Otherwise it goes once more
    // than 10800 seconds have passed since the fulfillment time.
    return now - (fulfillmentDateTime || now) > TRACKED_FOR ? undefined : { key: 'trackOrder' };
  }
  if (service !== 'pickup') return undefined;
  if (orderHistory.showPickupMethods) return { key: 'pickupMethods', isPickup: true };
  return orderHistory.showTrackOrderCTA ? { key: 'trackOrder', isPickup: true } : undefined;
}
