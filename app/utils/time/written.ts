import type { dateFormats } from '@/config/tenants/formats';

import { translate } from '../language/translation';
import { tenantOption } from '../sharedState';
import { minutesOfClock } from './clockTexts';
import { type Dayjs, DayJsUtil } from './dateTime';

/*
 * How customers read days and times. All screens use this, and none reads the texts back. Most
 * formats are in the country's record. The others are below.
 */

/** "(:mm)" is left out at the full hour, and "{day}" is the text of that key. */
const ownFormats = {
  /** Until when a store is open: "10:00PM". */
  statusTime: 'h:mmA',
  /** The hours of a week: "9:30 am". */
  weekTime: 'h:mm a',
  /** "10 AM", "10:30 AM" */
  shortTime: 'h(:mm) A',
  fullTime: 'h:mm A',
  /** The hours of a category: "11am", "2:30pm". */
  menuTime: 'h(:mm)a',
  /** On the 24-hour clock in every country. */
  time24: 'HH:mm',
  /** "9:05" in the morning. */
  slotTime24: 'H:mm',
  dayOfMonth: 'Do',
  yearFirst: 'YYYY/MM/DD',
  dealDate: 'DD/MM/YYYY',
  voucherDate: 'DD MMM YYYY',
  /** "Dec 29, 2026" */
  date: 'MMM D, YYYY',
  /** "December 29" */
  monthAndDay: 'MMMM D',
  /** "29 December, 06:30pm" */
  dayAndTime: 'D MMMM, hh:mma',
  /** "Tuesday 29 December, 06:30pm" */
  weekdayAndTime: 'dddd D MMMM, hh:mma',
  /** "12月 29日 火曜日" */
  numberedDay: 'MM{month} DD{day} dddd',
};

/** The day for which an order is wanted. */
export const SCHEDULED_DATE = 'componentOptions.app.scheduledDelivery.dateFormat';

type RecordFormat = keyof typeof dateFormats | typeof SCHEDULED_DATE;

/** A format of the country's record, by its path there, or one of our own. */
export type Format = RecordFormat | keyof typeof ownFormats;

/** Japanese has no names of months: the country's record says how to write these dates. */
const inJapanese: Partial<Record<Format, RecordFormat>> = {
  date: 'pastOrderDateformat',
  monthAndDay: 'cateringMonthDateFormat',
  dayAndTime: 'orderTrackingDateTimeFormat',
  weekdayAndTime: 'orderTrackingDateTimeFormat',
  voucherDate: 'promoDateFormat',
};

const isOwn = (format: Format): format is keyof typeof ownFormats => format in ownFormats;

function patternOf(wanted: Format, moment: Dayjs): string {
  const format = (moment.locale() === 'ja' && inJapanese[wanted]) || wanted;
  // Remote flags replace a record's formats while the app runs.
  if (!isOwn(format)) return tenantOption(format, '');
  const pattern = ownFormats[format];
  const onClock = tenantOption('is24HoursFormatEnabled', false)
    ? pattern.replace(/hh?\(?:mm\)? ?a/i, 'HH:mm')
    : pattern;
  return onClock
    .replace('(:mm)', moment.minute() === 0 ? '' : ':mm')
    .replace(/\{(\w+)\}/g, (_, key: string) => `[${translate(key)}]`);
}

/**
 * The moment carries the zone whose clock is meant, and the language. Remote flags may change the
 * formats: a page that can be drawn before they arrive calls this in a selector.
 */
export function write(moment: Dayjs, format: Format): string {
  const pattern = patternOf(format, moment);
  return pattern && moment.isValid() ? moment.format(pattern) : '';
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The clocks may change between two moments: each has an offset of its own. */
const dayOf = (moment: Dayjs) => Math.floor((moment.valueOf() + moment.utcOffset() * MINUTE) / DAY);

/** How many midnights lie between now and the moment, on the moment's clock. */
export const daysAhead = (moment: Dayjs): number =>
  dayOf(moment) - dayOf(moment.add(Date.now() - moment.valueOf(), 'ms'));

/** The separator between a date and its time. */
export const afterDate = (): string =>
  tenantOption('componentOptions.app.disposition.dispositionDateFormatWithComma', ', ');

/** A time within a sentence. Alone it is today's: of another day, the date stands before it. */
export function writeWhen(moment: Dayjs, format: Format): string {
  const whole = (one: Format) => write(moment, one).replaceAll(' ', '\u00a0');
  const time = whole(format);
  return !time || daysAhead(moment) === 0 ? time : whole('startDateFormat') + afterDate() + time;
}

/** A reading of a clock, "H:mm" or "HHmm", as a moment of a day that doesn't matter. */
const onClock = (clock: string) =>
  DayJsUtil.tz('2000-01-01', 'UTC').add(
    minutesOfClock(clock.replace(/^(\d\d?)(\d\d)$/, '$1:$2')) ?? Number.NaN,
    'minute',
  );

export const writeClock = (clock: string, format: Format): string => write(onClock(clock), format);

/** From when until when a store is open. */
export function writeHours(
  [from, to]: [from: string, to: string],
  between: string,
  format: Format,
  endFormat = format,
): string {
  if (onClock(to).diff(onClock(from), 'minute') >= 24 * 60 - 1) return translate('open24Hr');
  const [start, end] = [writeClock(from, format), writeClock(to, endFormat)];
  return start && end && start + between + end;
}
