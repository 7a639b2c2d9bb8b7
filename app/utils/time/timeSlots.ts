import { HOLIDAYS } from '@/config/appConstants/storeHours';
import type { DaySchedule } from '@/records/store';

import { translate } from '../language/translation';
import { tenantOption } from '../sharedState';
import { minutesOfClock, snapToGrid } from './clockTexts';
import { DayJsUtil } from './dateTime';
import { getUnavailableFromToTime } from './storeHours';

interface SlotListOptions {
  startTime?: string;
  endTime?: string;
  interval?: number;
  /** The slots are today's: only then may ASAP lead them. */
  isToday?: boolean;
  dateFormat?: string;
  timeFormat?: string;
  twelveHrTimeFormat?: string;
  date?: string;
  useAsapFlagFromOloAdmin?: boolean;
  isAsapOrderOSFlag?: boolean;
  /** The store's present time "HH:mm". */
  currentTime?: string;
  addAsapForIndexZero?: boolean;
  isHoliday?: boolean;
  scheduledDate?: string;
  currentDate?: string;
  /** The zone of labels that are whole date-times; the device's own when absent. */
  timeZone?: string;
}

const DEFAULT_INTERVAL = 15;
const DAY = 24 * 60;

/*
 * Slots are reckoned in minutes from the midnight that begins the schedule's date: 1470 is half past
 * midnight of the next date, and so sorts and compares as what it is.
 */

/** The labels that the schedule screen offers for one day, in the order in which they pass. */
export function filterAvailableTimeSlots(
  schedule: Partial<DaySchedule> | null | undefined,
  is24HoursFormat?: boolean,
  isToday?: boolean,
  _currentStatus?: string,
  _futureDates?: string[],
  dateFormat?: string,
  timeFormat?: string,
  twelveHrTimeFormat?: string,
  useAsapFlagFromOloAdmin?: boolean,
  isAsapOrderOSFlag?: boolean,
  timeZone?: string,
  withoutAsap?: boolean,
): string[] {
  if (!schedule?.periods?.length) return [];

  const formats = { date: schedule.date, dateFormat, timeFormat, twelveHrTimeFormat, timeZone };
  const write = is24HoursFormat ? clockLabel : datedLabel(formats);
  const { minutes, isHolidayHours } = slotMinutesOf(schedule, timeZone);
  const labels = minutes.map(write);
  if (!withoutAsap && !isHolidayHours) {
    showAsapInTimeSlot(isToday, useAsapFlagFromOloAdmin, isAsapOrderOSFlag, labels);
  }
  return labels;
}

/** The slots of a day, and whether they are those of a holiday's special hours. */
export function slotMinutesOf(schedule: Partial<DaySchedule>, timeZone?: string) {
  const { date = '', periods = [], unavailibilities, unavailibilityType } = schedule;
  const now = DayJsUtil.tz(undefined, timeZone);
  const isHoliday = unavailibilityType === HOLIDAYS;
  const options: SlotListOptions = {
    isHoliday,
    scheduledDate: date,
    currentDate: now.format(tenantOption('orderServDateFormat', 'YYYY-MM-DD')),
    currentTime: now.format('HH:mm'),
  };

  // On a holiday the windows are the hours in which the store does take orders.
  const windowInterval = periods[0]?.interval ?? DEFAULT_INTERVAL;
  const windows = (unavailibilities ?? []).map((window) =>
    slotsWithin(
      getUnavailableFromToTime(window, 'from'),
      getUnavailableFromToTime(window, 'to'),
      windowInterval,
      isHoliday ? { start: 'up', end: 'down' } : { start: 'down', end: 'up' },
    ),
  );
  const openOnHoliday = isHoliday ? stillToCome(windows.flat(), options) : [];
  if (openOnHoliday.length > 0) return { minutes: openOnHoliday, isHolidayHours: true };

  const closures = isHoliday ? [] : windows;
  const slots = periods.flatMap(({ interval = DEFAULT_INTERVAL, startEndTime }) =>
    slotsWithin(startEndTime?.from, startEndTime?.to, interval, { start: 'up' }),
  );
  const minutes = stillToCome(slots, options).filter((minute) => !isClosed(minute, closures));
  return { minutes, isHolidayHours: false };
}

/** Labels on the 12-hour clock; whole ISO 8601 date-times when no formats are given. */
export function timeSlots12HoursFormat(options: SlotListOptions): string[] {
  return slotList(options, datedLabel(options));
}

/** Labels "H:mm". */
export function timeSlots24HoursFormat(options: SlotListOptions): string[] {
  return slotList(options, clockLabel);
}

/** Whether a label is not before the present time; both are clock times of one day. */
export function validatePastTimeSlots(label: string, currentTime = ''): boolean {
  return Number(label.replace(':', '')) >= Number(currentTime.replace(':', ''));
}

/** Puts the label for "as soon as possible" in front of today's list, where the store allows it. */
export function showAsapInTimeSlot(
  isToday: boolean | undefined,
  useAsapFlagFromOloAdmin: boolean | undefined,
  isAsapOrderOSFlag: boolean | undefined,
  labels: string[],
): void {
  if (isToday && checkIsAsapOrderAvailable(useAsapFlagFromOloAdmin, isAsapOrderOSFlag)) {
    labels.unshift(translate('asap'));
  }
}

/** Only some tenants let the back office switch ASAP orders off for a store. */
export function checkIsAsapOrderAvailable(
  useAsapFlagFromOloAdmin?: boolean,
  isAsapOrder?: boolean,
): boolean {
  return !useAsapFlagFromOloAdmin || isAsapOrder === true;
}

/** Whether a moment lies between the first and the last of a list of date-time labels. */
export function selectedTimeIsInTimeSlot(labels: string[] = [], seconds = -1): boolean {
  const [first, last] = [labels[0], labels.at(-1)].map((label) =>
    /^\d{4}-\d{2}-\d{2}T/.test(label ?? '') ? Date.parse(label!) / 1000 : Number.NaN,
  );
  return first <= seconds && seconds <= last;
}

function slotList(options: SlotListOptions, write: (minute: number) => string): string[] {
  const { startTime, endTime, interval = 0, isToday } = options;
  const labels = stillToCome(slotsWithin(startTime, endTime, interval), options).map(write);
  if (options.addAsapForIndexZero) {
    const { useAsapFlagFromOloAdmin, isAsapOrderOSFlag } = options;
    showAsapInTimeSlot(isToday, useAsapFlagFromOloAdmin, isAsapOrderOSFlag, labels);
  }
  return labels;
}

/** A range whose end lies before its start runs past midnight. */
function slotsWithin(
  from: string | undefined,
  to: string | undefined,
  interval: number,
  snap: { start?: 'up' | 'down'; end?: 'up' | 'down' } = {},
): number[] {
  const start = minutesOfClock(from);
  const end = minutesOfClock(to);
  if (start === undefined || end === undefined || !(interval > 0)) return [];

  const onGrid = (minute: number, way?: 'up' | 'down') =>
    way ? snapToGrid(minute, interval, way === 'up') : minute;
  const last = onGrid(end < start ? end + DAY : end, snap.end);
  const slots: number[] = [];
  for (let minute = onGrid(start, snap.start); minute <= last; minute += interval) {
    slots.push(minute);
  }
  return slots;
}

/**
 * Closures are daily clock times: one at half past midnight also closes the end of a day that runs
 * past midnight, and one that itself runs past midnight also closes the early morning.
 */
function isClosed(slot: number, closures: number[][]): boolean {
  return closures.some((closed) => {
    const last = closed.at(-1) ?? 0;
    const covers = (minute: number) => closed[0] <= minute && minute <= last;
    return covers(slot) || covers(slot - DAY) || (last > DAY && covers(slot + DAY));
  });
}

/** On a holiday that is today, the slots that have not passed. */
function stillToCome(slots: number[], options: SlotListOptions): number[] {
  const { isHoliday, scheduledDate, currentDate, currentTime } = options;
  const now = isHoliday && scheduledDate === currentDate ? minutesOfClock(currentTime) : undefined;
  return now === undefined ? slots : slots.filter((minute) => minute >= now);
}

function clockLabel(minute: number): string {
  const ofDay = minute % DAY;
  return `${Math.floor(ofDay / 60)}:${String(ofDay % 60).padStart(2, '0')}`;
}

function datedLabel(options: SlotListOptions): (minute: number) => string {
  const { date, dateFormat, timeFormat, twelveHrTimeFormat, timeZone } = options;
  const day = date ? DayJsUtil.dayjs(date, dateFormat) : DayJsUtil.tz(undefined, timeZone);
  return (minute) => {
    const slotDate = day.add(Math.floor(minute / DAY), 'day');
    if (!dateFormat && !timeFormat && !twelveHrTimeFormat) {
      return DayJsUtil.tz(
        `${slotDate.format('YYYY-MM-DD')} ${clockLabel(minute)}`,
        timeZone,
      ).format();
    }
    return DayJsUtil.format({
      date: slotDate.format(dateFormat || 'YYYY-MM-DD'),
      time: clockLabel(minute),
      dateFormat,
      timeFormat,
      outPutFormat: twelveHrTimeFormat,
    });
  };
}
