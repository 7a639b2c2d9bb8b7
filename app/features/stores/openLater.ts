import type { StoreSummary } from '@/records/store';
import { availableTimesOf } from '@/utils/time/requestedTime';
import { getIsOpenLaterStatus } from '@/utils/time/storeHours';

type Summary = Partial<StoreSummary> | undefined;

/** Whether the store still has a time for an order on its ordering day. */
export const getIsOpenToday = (summary: Summary): boolean => availableTimesOf(summary).length > 0;

/** The same, and whether the store takes orders for another time at all. */
export const getOpenLater = (summary: Summary) => ({
  openToday: getIsOpenToday(summary),
  showSchedule: getIsOpenLaterStatus(summary),
});
