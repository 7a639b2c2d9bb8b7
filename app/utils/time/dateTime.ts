import dayjs, { type ConfigType, type Dayjs, type ManipulateType, type OpUnitType } from 'dayjs';
import 'dayjs/locale/fr';
import 'dayjs/locale/ja';
import 'dayjs/locale/th';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';

import { sharedConstants } from '@/config/sharedConstants';

import { dateByFormat, plainDate, rewriteDate, rewritePlainDate } from './parseDate';
import { inZone, isKnownZone, wallClockInZone } from './zonedTime';

dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);

export type { Dayjs };

const LOCALES = ['en', 'fr', 'th', 'ja'];

interface FormatOptions {
  date?: ConfigType;
  time?: string;
  dateFormat?: string;
  timeFormat?: string;
  outPutFormat?: string;
}

/**
 * Dates and times as the app reads, compares and writes them. Times travel as epoch seconds; what a
 * shop does at an hour is reckoned in the shop's zone (`tz`), never on the device's clock.
 */
export class DayJsUtil {
  /** Now for a missing value; else the value, read by the format when there is one. */
  static dayjs(value?: ConfigType, format?: string): Dayjs {
    return typeof value === 'string' && value && format
      ? dateByFormat(value, format)
      : plainDate(value);
  }

  /** Writes a date, a time or both; they are read by their formats where these are given. */
  static format({ date, time, dateFormat, timeFormat, outPutFormat }: FormatOptions): string {
    if (typeof date === 'string' && date && dateFormat) {
      return time && timeFormat
        ? rewriteDate(`${date} ${time}`, `${dateFormat} ${timeFormat}`, outPutFormat)
        : rewriteDate(date, dateFormat, outPutFormat);
    }
    if (time && timeFormat) {
      return rewriteDate(time, timeFormat, outPutFormat);
    }
    return rewritePlainDate(date && time ? `${String(date)} ${time}` : date, outPutFormat);
  }

  static formatValue(value: Dayjs, format?: string): string {
    return value.format(format);
  }

  /** The moment at some epoch seconds; now for missing ones. */
  static getUnix(seconds: number | string | null = '', utc = false): Dayjs {
    const value = Number(seconds) === 0 ? dayjs() : dayjs.unix(Number(seconds));
    return utc ? value.utc() : value;
  }

  static strToTime(text: string, format = 'HH:mm'): Dayjs | undefined {
    if (format) return dateByFormat(text, format);
    return text.length === 4 ? dateByFormat(text, 'HHmm') : undefined;
  }

  /** "0930" as "09:30". */
  static addTimeSeparator(text: string): string | undefined {
    return text?.length === 4 ? rewriteDate(text, 'HHmm', 'HH:mm') : undefined;
  }

  static setUnix(value: Dayjs): number {
    return value.unix();
  }

  static nowInEpoch(): number {
    return dayjs().unix();
  }

  static valueOf(value?: Dayjs): number {
    return plainDate(value).valueOf();
  }

  static isBetween(value: Dayjs, start: Dayjs, end: Dayjs): boolean {
    return value.isAfter(start) && value.isBefore(end);
  }

  static isBetweenInclusive(value: ConfigType, start: Dayjs, end: Dayjs): boolean {
    const moment = plainDate(value);
    return !moment.isBefore(start) && !moment.isAfter(end) && moment.isValid();
  }

  /**
   * A text means what the zone's clocks show; anything else keeps its moment and is shown there.
   * Without a zone, or with one that the device does not know, the device's own is meant.
   */
  static tz(value?: ConfigType, zone: string | null = null): Dayjs {
    if (!isKnownZone(zone)) return plainDate(value).local();
    return typeof value === 'string' && value
      ? wallClockInZone(value, zone)
      : inZone(value ?? undefined, zone);
  }

  static isSame(a: Dayjs, b: Dayjs): boolean {
    return a.valueOf() === b.valueOf();
  }

  static isAfter(a: Dayjs, b: Dayjs): boolean {
    return a.isAfter(b);
  }

  static isBefore(a: Dayjs, b: Dayjs): boolean {
    return a.isBefore(b);
  }

  static add(value: Dayjs, amount: number, unit?: ManipulateType): Dayjs {
    return value.add(amount, unit);
  }

  static subtract(value: Dayjs, amount: number, unit?: ManipulateType): Dayjs {
    return value.subtract(amount, unit);
  }

  /** 0 for Sunday to 6 for Saturday. */
  static day(value: Dayjs): number {
    return value.day();
  }

  static isSameOrBefore(a: Dayjs, b: Dayjs, unit?: OpUnitType): boolean {
    return a.isSame(b, unit) || a.isBefore(b, unit);
  }

  static isValidDate(value: unknown, format: string, strict = false): boolean {
    return dateByFormat(String(value), format, { strict }).isValid();
  }

  /** Names of days and months follow it everywhere, until the next call. */
  static setDayJsLocale(language: string): string {
    return dayjs.locale(LOCALES.includes(language) ? language : 'en');
  }

  static parseInvalidDateAndFormat(text: string, format: string, output: string): string {
    return rewriteDate(text, format, output);
  }

  static getAllMonthsInShort(): string[] {
    return monthNames('MMM');
  }

  static getMonthName(month: number): string {
    return monthNames('MMMM')[month];
  }

  /** "01" to the month's last day. It serves dates that return each year, so February has 29. */
  static getAllDatesInMonth(month: number): string[] {
    const count = dayjs.utc(Date.UTC(2024, month)).daysInMonth();
    return Array.from({ length: count || 0 }, (_, index) => String(index + 1).padStart(2, '0'));
  }

  static isUnixInPast(seconds: number): boolean {
    return seconds < DayJsUtil.nowInEpoch();
  }

  /** The zone's calendar days from one "DD-MM-YYYY" to another, those before today left out. */
  static getDatesBetween(
    from: string,
    to: string,
    format: string,
    zone: string | null = null,
  ): string[] {
    const [first, last] = [from, to].map((text) => dateByFormat(text, 'DD-MM-YYYY', { utc: true }));
    const today = dayjs.utc(DayJsUtil.tz(undefined, zone).format('YYYY-MM-DD'));
    const dates: string[] = [];
    for (
      let day = first.isBefore(today) ? today : first;
      last.diff(day) >= 0;
      day = day.add(1, 'day')
    ) {
      dates.push(day.format(format));
    }
    return dates;
  }

  /** The meal for a time of day. A `Date` is read on the device's clock. */
  static getDayPart(date: Pick<Date, 'getHours'>): string {
    const hour = date.getHours();
    if (hour >= 3 && hour < 11) return sharedConstants.breakfastTime;
    if (hour >= 11 && hour < 15) return sharedConstants.lunch;
    if (hour >= 15 && hour < 19) return sharedConstants.snack;
    return sharedConstants.dinner;
  }
}

function monthNames(format: string): string[] {
  return Array.from({ length: 12 }, (_, month) => dayjs.utc(Date.UTC(2024, month)).format(format));
}
