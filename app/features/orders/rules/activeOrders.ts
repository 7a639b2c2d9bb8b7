/*
 * Picks the orders that still count as under way, from a member's list and from a guest's. Both
 * filters first drop what `stageOf` calls cancelled or refunded. With `enableTrackOrderForDITA`
 * on, the time of an order decides: for a guest whatever the service, for a member with pickup and
 * dine-in.
 */
import { EXCLUDED_GUEST_ORDER_TYPES } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import { minutesOfClock } from '@/utils/time/clockTexts';
import { DayJsUtil } from '@/utils/time/dateTime';

import { stageOf } from './stage';
import { statusWord } from '@/utils/ordering/orderStatus';

/* Which orders count as under way. `now` is in epoch seconds. */

/** How long after its time an order at the store is still followed. */
const FOLLOWED_SECONDS = 3 * 60 * 60;
const COLLECTED = 'checkedin-closed';

/**
 * An order without a time falls back to 0 and is not recent. One due at 1,000,000 is followed up
 * to and including 1,010,800.
 */
const isRecent = ({ fulfillmentDateTime = 0 }: Order, now: number) =>
  fulfillmentDateTime > 0 && now <= fulfillmentDateTime + FOLLOWED_SECONDS;

const cameToNothing = (order: Order, now: number) =>
  ['cancelled', 'refunded'].includes(stageOf(order, now));

/** A number of minutes, or a duration such as "06:00:00". */
const minutesOf = (time: string | number) =>
  String(time).includes(':') ? (minutesOfClock(String(time)) ?? 0) : Number(time);

export function getFilteredActiveOrders(
  orders: Order[] | null | undefined,
  cateringMinPickupTime: string | number = '',
  enableTrackOrderForDITA = false,
  now = DayJsUtil.nowInEpoch(),
): Order[] {
  // A setting of 90 gives 5,400 seconds. The empty default gives 0, and catering orders then stay
  // whatever their time.
  const cateringLead = minutesOf(cateringMinPickupTime) * 60;
  return (orders ?? []).filter((order) => {
    // An order without a time counts as due now, so a catering lead drops it.
    const { service, status, fulfillmentDateTime = now } = order;
    if (cameToNothing(order, now)) return false;
    if (enableTrackOrderForDITA && ['pickup', 'dine-in'].includes(service)) {
      return isRecent(order, now) && statusWord(status) !== COLLECTED;
    }
    if (service === 'catering' && cateringLead) return fulfillmentDateTime - now > cateringLead;
    return service !== 'dine-in';
  });
}

export const getFilteredGuestOrders = (
  orders: Order[] = [],
  enableTrackOrderForDITA = false,
  now = DayJsUtil.nowInEpoch(),
): Order[] =>
  orders.filter(
    (order) =>
      !cameToNothing(order, now) &&
      (enableTrackOrderForDITA
        ? isRecent(order, now)
        : !EXCLUDED_GUEST_ORDER_TYPES.has(order.service)),
  );
