import { isPastLastOrder } from '@/features/stores';
import type { DaySchedule, StoreSummary } from '@/records/store';
import { minutesOfClock } from '@/utils/time/clockTexts';
import { slotMinutesOf } from '@/utils/time/timeSlots';

import { dateAt, instantOf, slotAt } from './timeChoice';

const DAY = 24 * 60;

type Summary = Partial<StoreSummary> | undefined;

export interface Slot {
  /** Epoch seconds. */
  time: number;
  isAvailable: boolean;
}

/** The places left in each slot ("HHmm") of one day; "0" marks a full one. */
export type DayCapacity = Record<string, string>;

/** Whether the store takes orders of any kind. */
export function checkIfStoreOpen(summary: Summary): boolean {
  const {
    isAsapOrder = true,
    isFutureTimeOrder = true,
    isFutureDateOrder = false,
  } = summary?.orderingAttribute ?? {};
  return isAsapOrder || isFutureTimeOrder || isFutureDateOrder;
}

/** Whether the store's one later date stands for the night of its ordering day, not for another day. */
export const checkMidNightOrderSupported = (summary: Summary, midnightOrderSupport: boolean) =>
  midnightOrderSupport &&
  Boolean(summary?.timings?.scheduled?.date) &&
  summary?.timings?.futureDates?.length === 1;

function scheduleOn(summary: Summary, date: string): DaySchedule | undefined {
  const { futureScheduled = [], scheduled } = summary?.timings ?? {};
  return [...futureScheduled, scheduled].find((day) => day?.date === date) ?? undefined;
}

/**
 * The slots of a day that runs on past midnight, in minutes from the midnight that begins it. Periods
 * have only clock times: those of the night begin earlier than the period in front of them. Where only
 * the night is left, its last slot seems to be over already.
 */
function minutesThroughNight(schedule: DaySchedule, now: number, zone?: string): number[] {
  const { periods, date } = schedule;
  const starts = periods.map(({ startEndTime }) => minutesOfClock(startEndTime?.from) ?? 0);
  const turn = starts.findIndex((start, index) => start < starts[index - 1]);
  const minutesOf = (some: typeof periods) =>
    slotMinutesOf({ ...schedule, periods: some }, zone).minutes;

  if (turn > 0) {
    const night = minutesOf(periods.slice(turn)).map((minute) => minute + DAY);
    return [...minutesOf(periods.slice(0, turn)), ...night];
  }
  const minutes = minutesOf(periods);
  const isOnlyNight = starts[0] === 0 && instantOf(date, minutes.at(-1) ?? 0, zone) < now;
  return isOnlyNight ? minutes.map((minute) => minute + DAY) : minutes;
}

/** The first instant for which the kitchen can have an order ready. */
export const earliestFor = (summary: Summary, now: number): number =>
  now + (summary?.timings?.asap?.promiseTime ?? 0) * 60;

/** The instants for which a store still takes orders on one of its ordering days. */
export function timesOn(summary: Summary, date: string, now: number, hasNight = false): number[] {
  const schedule = scheduleOn(summary, date);
  if (!schedule?.periods?.length) return [];
  const zone = summary?.timeZoneIANA;
  const { from, to } = schedule.periods[0].startEndTime ?? {};
  if (hasNight && from === '00:00' && to === '00:00') return [];

  const minutes = hasNight
    ? minutesThroughNight(schedule, now, zone)
    : slotMinutesOf(schedule, zone).minutes;
  const times = minutes.map((minute) => instantOf(date, minute, zone));
  return [...new Set(times)].filter(
    (time) => time > earliestFor(summary, now) && !isPastLastOrder(summary, time),
  );
}

interface DaysWanted {
  isEvent: boolean;
  /** In this country one can order for one day and its night only. */
  midnightOrderSupport: boolean;
  /** Today can be chosen even without a free slot. */
  offersAsap: boolean;
}

/** The dates from which a customer chooses, in order. */
export function orderingDays(summary: Summary, now: number, wanted: DaysWanted): string[] {
  const { scheduled, futureDates = [], futureScheduled = [] } = summary?.timings ?? {};
  const today = dateAt(now, summary?.timeZoneIANA);
  // An event's `futureDates` are formatted for display and cannot be compared.
  if (wanted.isEvent) return futureScheduled.map(({ date }) => date).filter((day) => day >= today);

  const first = scheduled?.date ?? '';
  const hasNight = checkMidNightOrderSupported(summary, wanted.midnightOrderSupport);
  const own = timesOn(summary, first, now, hasNight).length > 0 ? [first] : [];
  if (wanted.midnightOrderSupport) return own;

  const later = futureDates.filter((day) => day >= today);
  return [...new Set([...(wanted.offersAsap ? [today] : []), ...own, ...later])].sort();
}

/** The slots that the kitchen knows, the full ones marked; none on a full day. */
export function checkOrderCapacity(
  capacity: DayCapacity | undefined,
  times: number[],
  zone?: string,
): Slot[] {
  const slots = times.flatMap((time) => {
    const left = String(capacity?.[slotAt(time, zone)] ?? '');
    return left ? [{ time, isAvailable: left !== '0' }] : [];
  });
  return slots.some(({ isAvailable }) => isAvailable) ? slots : [];
}
