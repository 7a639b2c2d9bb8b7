import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import ja from 'dayjs/locale/ja';

import './zonedTime';

dayjs.extend(customParseFormat);

/** Japanese without its words for the halves of the day: the library reads 午後 as the morning. */
const JAPANESE_DATES = 'ja-dates';
dayjs.locale(
  Object.assign({ ...ja, name: JAPANESE_DATES }, { meridiem: undefined }),
  undefined,
  true,
);

const HALF_OF_DAY = /(a\.?m\.?|午前)|(p\.?m\.?|午後)/i;

/** Texts that name their own offset from UTC, and so mean a moment rather than a clock reading. */
const OWN_OFFSET = /\d:\d\d(?::\d\d(?:\.\d+)?)?\s?(?:Z|[+-]\d\d:?\d\d)$/i;

/** A missing value means now. */
const isMissing = (value: unknown) => value === null || value === '' || value === 0;

/** ISO 8601 on the device's clock, unless the text says otherwise; now for a missing value. */
export function plainDate(value?: ConfigType): Dayjs {
  return dayjs(isMissing(value) ? undefined : value);
}

interface Reading {
  /** Reads the text as a time in UTC, where no hour is ever skipped. */
  utc?: boolean;
  /** Refuses a text that the format would not write in the same way. */
  strict?: boolean;
}

/** Reads "1:30 PM" alike whether the format says "a" or "A", and in every language of the app. */
export function dateByFormat(text: string, format: string, { utc, strict }: Reading = {}): Dayjs {
  const read = utc ? dayjs.utc : dayjs;
  if (strict) {
    return read(text, format, true);
  }
  const [morning, afternoon] = format.includes('A') ? ['AM', 'PM'] : ['am', 'pm'];
  const readable = /a/i.test(format)
    ? text.replace(HALF_OF_DAY, (_, isMorning) => (isMorning ? morning : afternoon))
    : text;
  const locale = dayjs.locale();
  const names = locale === 'ja' ? JAPANESE_DATES : locale;
  return (read as typeof dayjs)(readable, format, names).locale(locale);
}

const readsNoClockOfItsOwn = (output?: string) => Boolean(output) && !output?.includes('Z');

/** A text in one format written in another; without another, as ISO 8601 on the device's clock. */
export function rewriteDate(text: string, format: string, output?: string): string {
  return dateByFormat(text, format, { utc: readsNoClockOfItsOwn(output) }).format(output);
}

/** The same for a value without a format. */
export function rewritePlainDate(value: ConfigType, output?: string): string {
  const isClockReading = typeof value === 'string' && value !== '' && !OWN_OFFSET.test(value);
  return isClockReading && readsNoClockOfItsOwn(output)
    ? dayjs.utc(value).format(output)
    : plainDate(value).format(output);
}

const DAYS = ['MMM D, YYYY', 'MMMM D, YYYY', 'D MMM YYYY', 'D MMMM YYYY', 'M/D/YYYY', 'YYYY/M/D'];
const CLOCKS = ['', ' h:mm A', ' H:mm', ' H:mm:ss'];
const WRITTEN = DAYS.flatMap((day) => CLOCKS.map((clock) => day + clock));

/**
 * The moment that a text from outside names, as a browser reads it; not a number for any other text.
 * Phones by themselves read only ISO texts, and campaigns say "Dec 26, 2026".
 */
export function momentOf(text = ''): number {
  const moment = Date.parse(text);
  return Number.isNaN(moment) ? dayjs(text, WRITTEN, 'en', true).valueOf() : moment;
}
