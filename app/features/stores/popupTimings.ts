import { configAsNumber } from '@/config/reader';
import type { OperatingHours } from '@/records/store';
import { DayJsUtil } from '@/utils/time/dateTime';

import { closingTimes, type PopupTimings, type StoreTimings } from './rules/closingTimes';
import { storeClock } from './rules/storeClock';

const WARNING_MINUTES = 45;
const BUFFER_MINUTES = 30;

/**
 * When a store closes today, and whether that is soon. `store` is a store's summary or the store of an
 * order; format, buffer and switch are the country's `orderservTime`, `buffertimepmpickup` and
 * `useTradingHoursForStoreCloseCalculation`.
 */
export function getPopupTimings(
  store: { timeZoneIANA?: string; timings?: StoreTimings | null } | null | undefined,
  timeFormat = 'HH:mm',
  buffer: number | string = BUFFER_MINUTES,
  useTradingHours = false,
  fallbackTradingHours: OperatingHours[] = [],
): PopupTimings {
  const { timeZoneIANA, timings } = store ?? {};
  const storeTradingHours = timings?.storeTradingHours?.length
    ? timings.storeTradingHours
    : fallbackTradingHours;
  return {
    ...closingTimes({ ...timings, storeTradingHours }, storeClock(timeZoneIANA), {
      buffer: Number(buffer),
      warning: configAsNumber('STORE_CLOSING_SOON_MODAL_TIMING', WARNING_MINUTES),
      useTradingHours,
    }),
    currentTimeStamp: DayJsUtil.tz(undefined, timeZoneIANA).format(timeFormat || 'HH:mm'),
  };
}
