import { sharedConstants } from '@/config/sharedConstants';
import type { DaySchedule, HourRange } from '@/records/store';
import { getTimefromTimeStamp } from '@/utils/time/storeHours';

type Schedule = Partial<DaySchedule> | null | undefined;

const MIDNIGHT = '24:00';

const dateOf = (bound = ''): string | undefined =>
  bound.includes('T') ? bound.slice(0, bound.indexOf('T')) : undefined;

/**
 * The closures of a schedule as far as they fall on a date. On a holiday the same field holds the
 * hours in which the store is open. Bounds are clock times of the schedule's day, or date-times.
 */
export function closuresOn(date: string, schedule: Schedule): HourRange[] {
  return (schedule?.unavailibilities ?? []).flatMap(({ from = '', to = '' }) => {
    const first = dateOf(from) ?? schedule?.date ?? date;
    const last = dateOf(to) ?? first;
    if (date < first || date > last) return [];
    const start = date > first || !from ? sharedConstants.fromTime : getTimefromTimeStamp(from);
    const end = date < last || !to ? MIDNIGHT : getTimefromTimeStamp(to);
    return [{ from: start, to: end > start ? end : MIDNIGHT }];
  });
}

/** The date and the time at which a closure ends that lasts beyond a date. */
export function endOfLongClosure(date: string, schedule: Schedule) {
  const end = schedule?.unavailibilities
    ?.map(({ to }) => to)
    .find((to) => (dateOf(to) ?? '') > date);
  return end ? { date: dateOf(end), time: getTimefromTimeStamp(end) } : undefined;
}
