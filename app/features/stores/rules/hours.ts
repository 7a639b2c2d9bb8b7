import { days, zeroTime, zeroTimeWithoutColon } from '@/config/appConstants/storeHours';
import { sharedConstants } from '@/config/sharedConstants';
import type { HourRange, OperatingHours } from '@/records/store';
import { minutesOfClock } from '@/utils/time/clockTexts';

import type { StoreClock } from './storeClock';

const { fromTime, toTime, weekdayInCaps } = sharedConstants;
const DAY = 24 * 60;

type Hours = OperatingHours[] | null | undefined;

/** Weekdays count from 0 for Sunday. */
export const getNextDay = (weekday: number): number => (weekday + 1) % 7;

/** The entries of a weekday; where it has none, those of every day. */
function getAvailableTimingsBasedOnCurrentDay(hours: Hours, weekday: number): OperatingHours[] {
  const of = (word: string) => (hours ?? []).filter(({ day }) => day?.toUpperCase() === word);
  const own = of(days[weekday]);
  return own.length > 0 ? own : of(weekdayInCaps);
}

/** A day on which the store stays closed has both times at zero. */
export const CLOSED_ALL_DAY: HourRange = { from: zeroTime, to: zeroTime };

export const isClosedAllDay = (from: string, to: string): boolean =>
  from === to && [zeroTime, zeroTimeWithoutColon].includes(from);

/** When the store is open on a weekday. What goes on past midnight is a window of the next day. */
export const windowsOn = (hours: Hours, weekday: number): HourRange[] =>
  getAvailableTimingsBasedOnCurrentDay(hours, weekday)
    .map(({ availableHours }) => availableHours)
    .filter((window) => window && !isClosedAllDay(window.from, window.to));

/** The windows that begin on a weekday: one that only goes on from the evening before is no opening. */
export function openingsOn(hours: Hours, weekday: number): HourRange[] {
  const isOpenAtMidnight = windowsOn(hours, (weekday + 6) % 7).some(({ to }) => to === toTime);
  return windowsOn(hours, weekday).filter(
    ({ from, to }) => !(isOpenAtMidnight && from === fromTime && to !== toTime),
  );
}

const hourOf = (time: string) => parseInt(time, 10);

/** The earliest opening of a day. Only the hours are compared. */
export const getOpenTime = (entries: Pick<OperatingHours, 'availableHours'>[]): string =>
  entries
    .map(({ availableHours }) => availableHours.from)
    .reduce(
      (first, from) => (hourOf(from) < hourOf(first) ? from : first),
      entries[0]?.availableHours.from ?? '',
    );

/** The latest closing of a day. Only the hours are compared. */
export const getCloseTime = (entries: Pick<OperatingHours, 'availableHours'>[]): string =>
  entries
    .map(({ availableHours }) => availableHours.to)
    .reduce(
      (last, to) => (hourOf(to) > hourOf(last) ? to : last),
      entries[0]?.availableHours.to ?? '',
    );

/** The last minute of a day stands for its end. */
const endOf = ({ to }: HourRange) => (to === toTime ? DAY : (minutesOfClock(to) ?? 0));

interface Closing {
  /** "HH:mm". */
  time: string;
  /** From now. */
  minutes: number;
}

/** When the store closes, perhaps after midnight; undefined where it is closed now by its hours. */
export function nextClosing(hours: Hours, { weekday, time }: StoreClock): Closing | undefined {
  const now = minutesOfClock(time) ?? 0;
  let window = windowsOn(hours, weekday).find(
    (open) => (minutesOfClock(open.from) ?? 0) <= now && now < endOf(open),
  );
  if (!window) return undefined;

  let minutes = endOf(window) - now;
  for (
    let day = getNextDay(weekday);
    endOf(window) === DAY && minutes <= DAY;
    day = getNextDay(day)
  ) {
    const next = windowsOn(hours, day).find(({ from }) => from === fromTime);
    if (!next) break;
    window = next;
    minutes += endOf(next);
  }
  return { time: window.to, minutes };
}

/**
 * The first time after `after` at which the store opens on a day: where a window begins or a closure
 * ends.
 */
export function nextOpening(
  windows: HourRange[],
  closures: HourRange[] = [],
  after = '',
): string | undefined {
  const isOpenAt = (time: string) =>
    windows.some(({ from, to }) => from <= time && time < to) &&
    !closures.some(({ from, to }) => from <= time && time < to);
  return [...windows.map(({ from }) => from), ...closures.map(({ to }) => to)]
    .filter((time) => time > after && isOpenAt(time))
    .sort()[0];
}
