import type { StoreRecord } from '@/records/store';
import { getOpenLater } from '@/utils/time/requestedTime';

/**
 * Whether a store's status rules an order out: one for later needs a time to be had, one for now an
 * open store.
 *
 * @param allowsLater the country takes scheduled orders of this type
 */
export function isClosedFor(
  summary: StoreRecord['summary'],
  isAsap: boolean,
  allowsLater: boolean,
): boolean {
  if (!isAsap && !summary?.timings?.scheduled?.periods?.length) return false;
  if (isAsap || !allowsLater) return summary?.status?.currentStatus === 'CLOSED';
  const { openToday, showSchedule } = getOpenLater(summary);
  return !openToday && !showSchedule;
}
