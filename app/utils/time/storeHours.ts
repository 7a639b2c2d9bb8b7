import { days, timeHHmmFormatRegex } from '@/config/appConstants/storeHours';
import type { HourRange, OperatingHours, StoreSummary } from '@/records/store';

import { parseHourMinute } from './dateHelpers';

/** A window in which a store is closed, or open on a holiday. */
type Unavailability = Partial<HourRange>;

function validateIfHoursMinsFormat(value: string): boolean {
  return timeHHmmFormatRegex.test(value);
}

/** The clock part of a date-time text, or the text itself where it has none. */
export function getTimefromTimeStamp(value: string): string {
  const start = value.indexOf('T');
  return start < 0 ? value : value.slice(start + 1, start + 6);
}

export function getUnavailableFromToTime(window: Unavailability, bound: 'from' | 'to'): string {
  return getTimefromTimeStamp(window[bound] ?? '');
}

/** A bound as "HH:mm"; a date-time text is read in the store's zone. */
function formatToTimeObject(value: string, zone?: string): string {
  return validateIfHoursMinsFormat(value) ? value : parseHourMinute(value, zone);
}

/** The closures of a day in order, with those that touch or overlap made one. */
export function handleOverlappingUnavailability(
  windows: Unavailability[],
  zone?: string,
): HourRange[] {
  const sorted = windows
    .filter(({ from, to }) => from && to)
    .map(({ from = '', to = '' }) => ({
      from: formatToTimeObject(from, zone),
      to: formatToTimeObject(to, zone),
    }))
    .sort((a, b) => a.from.localeCompare(b.from));

  const merged: HourRange[] = [];
  for (const window of sorted) {
    const last = merged.at(-1);
    if (!last || window.from > last.to) {
      merged.push(window);
    } else if (window.to > last.to) {
      last.to = window.to;
    }
  }
  return merged;
}

/** The hours that hold on a weekday, 0 for Sunday. */
export function daysOrEverydayCheck(hours: OperatingHours[], weekday: number): OperatingHours[] {
  return hours[0]?.day === 'EVERYDAY'
    ? hours
    : hours.filter(({ day }) => day?.toUpperCase() === days[weekday]);
}

/** Whether the store takes orders for later; it does unless it says otherwise. */
export function getIsOpenLaterStatus(summary?: Partial<StoreSummary>): boolean {
  const { isFutureDateOrder = true, isFutureTimeOrder = true } = summary?.orderingAttribute ?? {};
  return isFutureDateOrder || isFutureTimeOrder;
}
