import { translate } from '../language/translation';
import { tenantOption } from '../sharedState';
import { minutesOfClock } from './clockTexts';
import { type Dayjs, DayJsUtil } from './dateTime';

/* How customers read days and times. Every screen takes them from here, and none reads them back. */

/** "9:02am" · "27 Dec" · "Sun 27 Dec" · "Sun 27 Dec, 9:02am" */
export type Form = 'time' | 'date' | 'day' | 'dayAndTime';

/** What each language does in its own way. */
const english = {
  date: 'D MMM',
  dateOfYear: 'D MMM YYYY',
  day: (date: string) => `ddd ${date}`,
  beforeTime: ', ',
  /** Only where the language has its own; the country's clock decides otherwise. */
  time: undefined as string | undefined,
  between: '–',
};
const LANGUAGES: Record<string, typeof english> = {
  en: english,
  fr: {
    ...english,
    date: 'Do MMM',
    dateOfYear: 'Do MMM YYYY',
    time: 'H[\u00a0h\u00a0]mm',
    between: ' – ',
  },
  ja: {
    ...english,
    date: 'M月D日',
    dateOfYear: 'YYYY年M月D日',
    day: (date) => `${date}(ddd)`,
    beforeTime: ' ',
  },
  th: english,
};

const waysOf = (moment: Dayjs) => LANGUAGES[moment.locale()] ?? english;

/** A day this near needs no year. */
const NEAR_MS = 180 * 24 * 60 * 60 * 1000;

/** The moment carries the zone whose clock is meant, and the language. */
export function write(moment: Dayjs, form: Form): string {
  if (!moment.isValid()) return '';
  const ways = waysOf(moment);
  const time = ways.time ?? (tenantOption('is24HoursFormatEnabled', false) ? 'HH:mm' : 'h:mma');
  const isNear = Math.abs(moment.valueOf() - Date.now()) < NEAR_MS;
  const date = isNear ? ways.date : ways.dateOfYear;
  const forms = {
    time,
    date,
    day: ways.day(date),
    dayAndTime: ways.day(date) + ways.beforeTime + time,
  };
  return moment.format(forms[form]);
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** How many midnights lie between now and the moment, on the moment's clock. */
function daysAhead(moment: Dayjs): number {
  const dayOf = (time: number) => Math.floor((time + moment.utcOffset() * MINUTE) / DAY);
  return dayOf(moment.valueOf()) - dayOf(Date.now());
}

interface When {
  /** The end, where a span is promised. */
  to?: Dayjs;
  /** Today is named too. */
  namesToday?: boolean;
}

/** When an order is due: "9:02am", "11:00–11:30pm", and of another day "Tomorrow, 9:02am". */
export function writeWhen(from: Dayjs, { to, namesToday }: When = {}): string {
  const time = to ? writeSpan(from, to) : write(from, 'time');
  const ahead = daysAhead(from);
  if (!time || (ahead === 0 && !namesToday)) return time;
  const day = [translate('today'), translate('tomorrow')][ahead] ?? write(from, 'day');
  return day + waysOf(from).beforeTime + time;
}

function writeSpan(from: Dayjs, to: Dayjs): string {
  const [start, end] = [write(from, 'time'), write(to, 'time')];
  const half = /[ap]m$/.exec(end)?.[0] ?? '';
  const begin = half && start.endsWith(half) ? start.slice(0, -half.length) : start;
  return start && end && begin + waysOf(from).between + end;
}

/** A reading of a clock, "H:mm" or "HHmm", as a moment of a day that doesn't matter. */
const onClock = (clock: string) =>
  DayJsUtil.tz('2000-01-01', 'UTC').add(
    minutesOfClock(clock.replace(/^(\d\d?)(\d\d)$/, '$1:$2')) ?? Number.NaN,
    'minute',
  );

export const writeClock = (clock: string): string => write(onClock(clock), 'time');

/** The hours of a store or of a dish. */
export function writeHours(from: string, to: string): string {
  const [start, end] = [onClock(from), onClock(to)];
  const minutes = end.diff(start, 'minute');
  return minutes >= 24 * 60 - 1 ? translate('open24Hr') : writeSpan(start, end);
}
