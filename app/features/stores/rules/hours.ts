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

const startOf = ({ from }: HourRange) => minutesOfClock(from) ?? 0;
/** The last minute of a day stands for its end. */
const endOf = ({ to }: HourRange) => (to === toTime ? DAY : (minutesOfClock(to) ?? 0));
const isPastMidnight = (window: HourRange) => endOf(window) < startOf(window);

/**
 * The windows in the order of the day. Those that touch, such as 7:00 to 15:00 and 15:00 to 22:00, are one:
 * at a closing at which the store is open, nobody is sent away.
 */
function joinTouching(windows: HourRange[]): HourRange[] {
  // One that runs past midnight ends on the next day.
  const lastOf = (window: HourRange) => endOf(window) + (isPastMidnight(window) ? DAY : 0);
  const joined: HourRange[] = [];
  for (const window of [...windows].sort((a, b) => startOf(a) - startOf(b))) {
    const last = joined.at(-1);
    // "14:59" and "15:00" touch, as the last minute of a day touches the next day.
    if (!last || startOf(window) > lastOf(last) + 1) joined.push(window);
    // From 6:00 to 18:00 and from then to 6:00 is round the clock.
    else if (lastOf(window) >= startOf(last) + DAY) return [{ from: fromTime, to: toTime }];
    else if (lastOf(window) > lastOf(last)) joined.splice(-1, 1, { ...last, to: window.to });
  }
  return joined;
}

/** The windows of a weekday as the service writes them: one may end after midnight. */
const writtenOn = (hours: Hours, weekday: number): HourRange[] =>
  getAvailableTimingsBasedOnCurrentDay(hours, weekday)
    .map(({ availableHours }) => availableHours)
    .filter((window) => window && !isClosedAllDay(window.from, window.to));

/** How a weekday reads: "18:00 to 02:00", and all day where the shifts go round the clock. */
export const hoursOn = (hours: Hours, weekday: number): HourRange[] =>
  joinTouching(writtenOn(hours, weekday));

const untilMidnight = (hours: Hours, weekday: number): HourRange[] =>
  writtenOn(hours, weekday).map((window) =>
    isPastMidnight(window) ? { ...window, to: toTime } : window,
  );

/** When the store is open on a weekday. What goes on past midnight is a window of the next day. */
export const windowsOn = (hours: Hours, weekday: number): HourRange[] =>
  joinTouching([
    ...writtenOn(hours, (weekday + 6) % 7)
      .filter((window) => isPastMidnight(window) && endOf(window) > 0)
      .map(({ to }) => ({ from: fromTime, to })),
    ...untilMidnight(hours, weekday),
  ]);

/** The windows that begin on a weekday: one that only goes on from the evening before is no opening. */
export function openingsOn(hours: Hours, weekday: number): HourRange[] {
  const windows = windowsOn(hours, weekday);
  if (windows.some(({ from, to }) => from === fromTime && to === toTime)) return windows;
  const isOpenAtMidnight = windowsOn(hours, (weekday + 6) % 7).some(({ to }) => to === toTime);
  return joinTouching(untilMidnight(hours, weekday)).filter(
    ({ from }) => !(isOpenAtMidnight && from === fromTime),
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
