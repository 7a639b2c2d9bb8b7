import { days } from '@/config/appConstants/storeHours';
import type { Availability } from '@/records/menu';
import { DayJsUtil } from '@/utils/time/dateTime';

import { useGetCurrentCartUseCase, useGetCurrentStoreUseCase } from './currentOrder';

/** When a category can be ordered: "HHmm" texts, or null when the day has no such time. */
interface DayPartWindow {
  startTime: string | null;
  endTime: string | null;
}

interface CategoryWithHours {
  section?: { availability?: Availability[] };
}

interface Order {
  /** Epoch seconds of a scheduled order; 0 or -1 for none. */
  futureDateTime: number;
  zone: string;
}

const windowOf = ({ availableHours }: Availability): DayPartWindow => ({
  startTime: availableHours?.startTime?.time ?? null,
  endTime: availableHours?.endTime?.time ?? null,
});

const isOpenAt = (now: string, entry: Availability): boolean => {
  const { startTime, endTime } = windowOf(entry);
  return startTime !== null && endTime !== null && startTime <= now && now <= endTime;
};

/** The window of the order's day that is open now, or else its first. All by the store's clock. */
export function dayPartWindow(
  { section }: CategoryWithHours,
  { futureDateTime, zone }: Order,
): DayPartWindow {
  const entries = section?.availability ?? [];
  const entriesOf = (day: string) => entries.filter(({ dayOfWeek }) => dayOfWeek?.day === day);
  const [always] = entriesOf('EVERYDAY');
  if (always) return windowOf(always);

  const now = DayJsUtil.tz(undefined, zone);
  const orderedFor =
    futureDateTime > 0 ? DayJsUtil.tz(DayJsUtil.getUnix(futureDateTime), zone) : now;
  const ofDay = entriesOf(days[orderedFor.day()]);
  const clock = now.format('HHmm');
  const entry = ofDay.find((one) => isOpenAt(clock, one)) ?? ofDay[0];
  return entry ? windowOf(entry) : { startTime: null, endTime: null };
}

/** @public */
export function useGetStoreCategoryPartingAvailabilityUseCase(
  category: CategoryWithHours,
): DayPartWindow {
  // The compiler would keep the first result: it does not know that the clock goes on.
  'use no memo';
  const { timeZoneIANA } = useGetCurrentStoreUseCase().summary;
  const { futureDateTime } = useGetCurrentCartUseCase().requestedDateTime;
  return dayPartWindow(category, { futureDateTime, zone: timeZoneIANA });
}
