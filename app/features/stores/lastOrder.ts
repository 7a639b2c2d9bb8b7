import { UBER_DIRECT } from '@/config/appConstants/orders';
import { sharedConstants } from '@/config/sharedConstants';
import type { StoreRecord, StoreSummary } from '@/records/store';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { isStoreOpen } from '@/utils/time/requestedTime';

import { closingTimes } from './rules/closingTimes';
import { storeClock } from './rules/storeClock';

type Summary = Partial<StoreSummary> | undefined;

const MINUTE = 60;

/** So many minutes before closing the store takes its last order. */
const bufferOf = () => Number(tenantOption('buffertimepmpickup', '30')) + 1;

/** How long the store stays open after a moment, in epoch seconds; undefined where it is closed then. */
function minutesOpenAfter(summary: Summary, moment: number): number | undefined {
  // Seen from a minute before, the store is still open at the minute at which it closes.
  const clock = storeClock(summary?.timeZoneIANA, (moment - MINUTE) * 1000);
  const buffer = bufferOf();
  return closingTimes(summary?.timings, clock, {
    buffer,
    warning: buffer,
    useTradingHours: tenantOption('useTradingHoursForStoreCloseCalculation', false),
  }).minutesUntilClose;
}

/**
 * Whether the store closes too soon after a moment, in epoch seconds, to take an order for it. These
 * times are not offered, and the cart refuses them. The minute at which the store closes is one of them.
 */
export const isPastLastOrder = (summary: Summary, moment = DayJsUtil.nowInEpoch()): boolean =>
  (minutesOpenAfter(summary, moment) ?? Infinity) <= bufferOf();

/** Whether couriers bring an order of this type, by default a delivery. */
export const isByCourier = (summary: Summary, orderType: string = sharedConstants.delivery) =>
  orderType === sharedConstants.delivery &&
  [summary?.deliveryPartner ?? ''].flat().some((partner) => partner.includes(UBER_DIRECT));

/**
 * The moment at which the store has to take an order for a time, both in epoch seconds. A courier's time is
 * when they arrive, long after the kitchen is done: now counts, unless the store opens only before that.
 */
export function momentOfOrder(summary: Summary, orderType: string | undefined, time: number) {
  const now = DayJsUtil.nowInEpoch();
  const takesAt = (moment: number) => (minutesOpenAfter(summary, moment) ?? 0) > bufferOf();
  const isJudgedByNow = isByCourier(summary, orderType) && (takesAt(now) || !takesAt(time));
  return isJudgedByNow ? now : time;
}

/** Whether the store takes orders for as soon as possible. */
export const takesOrdersNow = (summary: Summary, now?: number): boolean =>
  Boolean(summary?.timings?.asap?.isAvailable) && !isPastLastOrder(summary, now);

/** Whether a store is open, and takes orders for as soon as possible. */
export const isServing = (store: StoreRecord): boolean =>
  isStoreOpen(store) && takesOrdersNow(store.summary);
