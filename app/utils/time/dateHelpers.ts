import dayjs, { type ConfigType, type Dayjs, type ManipulateType, type QUnitType } from 'dayjs';
import duration, { type DurationUnitType } from 'dayjs/plugin/duration';

import { days } from '@/config/appConstants/storeHours';

import { DayJsUtil } from './dateTime';
import { dateByFormat, plainDate } from './parseDate';

dayjs.extend(duration);

/* Short forms of `DayJsUtil`, on the device's clock unless a zone is given. */

type DiffUnit = QUnitType | 'day' | 'days';

/** Monday first, Sunday after Saturday, and the word for every day last. */
const WEEKDAY_WORDS = [...days.slice(1, 7), days[0], days[7]];

/** The time of day in the zone, "HH:mm". */
export function parseHourMinute(value: ConfigType, zone?: string | null): string {
  return DayJsUtil.tz(value, zone).format('HH:mm');
}

/** The weekday that a date text falls on, 0 for Sunday. */
export function getDayFromDate(text: string, format: string): number {
  return dateByFormat(text, format, { utc: true }).day();
}

/** A weekday of the zone's present week, which begins on Sunday. */
export function dayOfThisWeek(dayName: string, zone?: string | null): Dayjs {
  const today = DayJsUtil.tz(undefined, zone);
  return today.add(WEEKDAY_WORDS.indexOf(dayName) + 1 - today.day(), 'day');
}

/** The epoch seconds at which the zone's clocks show the date and the time. */
export function dateAndTimeEpoch(date: string, time: string, zone?: string | null): number | '' {
  return date && time ? DayJsUtil.tz(`${date} ${time}`, zone).unix() : '';
}

/** Names of days and months follow the app's language. */
export function setDayJsLocaleConvertion(languageTag?: string | null): void {
  DayJsUtil.setDayJsLocale(languageTag?.split('-')[0] ?? '');
}

// ---- The app does not use the rest.

export function getFormatFromUnix(seconds: number, format: string): string {
  return dayjs.unix(seconds).format(format);
}

export function formatDateTime(value: ConfigType, format: string): string {
  return plainDate(value).format(format);
}

export function currentDateTimeInFormat(format: string): string {
  return dayjs().format(format);
}

export function getCurrentDateTimeInUnix(): number {
  return dayjs().unix();
}

export function getCurrentDateTime(): Dayjs {
  return dayjs();
}

export function parseInvalidDate(text: string, format: string): Dayjs {
  return dateByFormat(text, format);
}

export function getTimeInUnixMilliseconds(): number {
  return Date.now();
}

export function getDayJsInstance(value?: ConfigType): Dayjs {
  return plainDate(value);
}

export function getUnixTimeInSeconds(seconds: number): Dayjs {
  return dayjs.unix(seconds);
}

export function getEpochTime(text: string, format?: string): number {
  return DayJsUtil.dayjs(text, format).unix();
}

/** Hours, with their fraction, that have passed since the value. */
export function getDurationWithDiffInHours(value: ConfigType): number {
  return dayjs().diff(plainDate(value), 'hour', true);
}

export function getDuration(amount: number, unit?: DurationUnitType) {
  return dayjs.duration(amount, unit);
}

/** How far the first lies after the second, in whole units. */
export function getTimeDifference(
  first: Dayjs | null | undefined,
  second: Dayjs,
  unit?: DiffUnit,
): number | undefined {
  return first?.diff(second, unit);
}

export function dateIsBetween(value: ConfigType, start: ConfigType, end: ConfigType): boolean {
  return DayJsUtil.isBetween(plainDate(value), plainDate(start), plainDate(end));
}

export function addTime(value: ConfigType, amount: number, unit?: ManipulateType): Dayjs {
  return plainDate(value).add(amount, unit);
}

export function formatWithInstance(value: Dayjs, format: string): string {
  return value.format(format);
}

export function isDateSame(seconds: number, value: ConfigType): boolean {
  return dayjs.unix(seconds).valueOf() === plainDate(value).valueOf();
}

/**
 * Whether a moment is still to come; the second that is passing counts as such. (`getTimeString` of
 * `features/cart` writes the countdown of an offer.)
 */
export function getTimeString(seconds: number): boolean {
  return seconds * 1000 > Date.now() - 1000;
}

export function isTomorrowDate(value: ConfigType): boolean {
  return plainDate(value).isSame(dayjs().add(1, 'day'), 'day');
}

interface LocaleFormat {
  date?: ConfigType;
  outPutFormat: string;
  locale?: string;
}

/** Writes a date in a language of its own; the app's date language stays. */
export function getLocaleFormat({ date, outPutFormat, locale = 'en' }: LocaleFormat): string {
  return plainDate(date).locale(locale).format(outPutFormat);
}
