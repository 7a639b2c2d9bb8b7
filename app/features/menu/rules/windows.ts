import { days } from '@/config/appConstants/storeHours';
import type { Availability } from '@/records/menu';
import { DayJsUtil } from '@/utils/time/dateTime';

/** The moment at which a menu is judged, as the store's clock shows it. */
export interface MenuMoment {
  /** Epoch seconds. */
  epoch: number;
  /** "everyday" and the weekday's English name, in lower case. */
  days: string[];
  /** "HHmmss" read as a number. */
  time: number;
}

export interface HasHours {
  availability?: Availability[] | null;
}

export const END_OF_DAY = '2359';

/**
 * The time of an order, or the present when it has none or that has passed. Without a zone it is
 * read on the device's clock.
 */
export function menuMoment(wanted: number | undefined, now: number, zone?: string): MenuMoment {
  const epoch = Math.max(Number(wanted) || 0, now);
  const clock = DayJsUtil.tz(epoch * 1000, zone);
  return {
    epoch,
    // From the number of the day: names follow the app's language.
    days: ['everyday', days[clock.day()].toLowerCase()],
    time: clock.hour() * 10_000 + clock.minute() * 100 + clock.second(),
  };
}

const startOf = (entry?: Availability) => entry?.availableHours?.startTime?.time;
export const endOf = (entry?: Availability) => entry?.availableHours?.endTime?.time;

const isBound = (time?: string): time is string => time?.length === 4;

/** A window without an end, or one that ends at 23:59, lasts to the day's last second. */
function getIsWithinEndTime(time: number, entry: Availability): boolean {
  const end = endOf(entry);
  return !isBound(end) || end === END_OF_DAY || time < Number(end) * 100;
}

function holds(entry: Availability, moment: MenuMoment): boolean {
  const start = startOf(entry);
  return (
    moment.days.includes(entry.dayOfWeek?.day?.toLowerCase() ?? '') &&
    (!isBound(start) || Number(start) * 100 <= moment.time) &&
    getIsWithinEndTime(moment.time, entry)
  );
}

/**
 * The first entry that is meant for the moment's day and whose hours hold it. The time at which one menu
 * ends belongs to the next. A window that ends before it starts never holds: a night is two entries.
 */
export const filterByAvailability = (
  node: HasHours | null | undefined,
  moment: MenuMoment,
): Availability | undefined => node?.availability?.find((entry) => holds(entry, moment));

/** What has no hours at all is always on sale. */
export const isOnSale = (node: HasHours, moment: MenuMoment): boolean =>
  !node.availability?.length || filterByAvailability(node, moment) !== undefined;

/** The window that is running: unlike `isOnSale`, only entries with hours of their own count. */
export const runningWindow = (
  node: HasHours | null | undefined,
  moment: MenuMoment,
): Availability | undefined =>
  node?.availability?.find((entry) => isBound(startOf(entry)) && holds(entry, moment));
