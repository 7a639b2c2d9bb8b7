import { UBER_DIRECT } from '@/config/appConstants/orders';
import type { StoreSummary } from '@/records/store';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { closingTimes } from './rules/closingTimes';
import { storeClock } from './rules/storeClock';

type Summary = Partial<StoreSummary> | undefined;

const MINUTE = 60;

/**
 * Whether the store closes too soon after a moment, in epoch seconds, to take an order for it. These
 * times are not offered, and the cart refuses them. The minute at which the store closes is one of them.
 */
export function isPastLastOrder(summary: Summary, moment = DayJsUtil.nowInEpoch()): boolean {
  // Seen from a minute before, the store is still open at the minute at which it closes.
  const clock = storeClock(summary?.timeZoneIANA, (moment - MINUTE) * 1000);
  const buffer = Number(tenantOption('buffertimepmpickup', '30')) + 1;
  const { minutesUntilClose = Infinity } = closingTimes(summary?.timings, clock, {
    buffer,
    warning: buffer,
    useTradingHours: tenantOption('useTradingHoursForStoreCloseCalculation', false),
  });
  return minutesUntilClose <= buffer;
}

/**
 * Whether couriers bring the store's deliveries. The time of such an order is when they arrive, long after
 * the kitchen is done: whether the store still takes it is asked for now.
 */
export const isByCourier = (summary: Summary): boolean =>
  [summary?.deliveryPartner ?? ''].flat().some((partner) => partner.includes(UBER_DIRECT));

/** Whether the store takes orders for as soon as possible. */
export const takesOrdersNow = (summary: Summary, now?: number): boolean =>
  Boolean(summary?.timings?.asap?.isAvailable) && !isPastLastOrder(summary, now);
