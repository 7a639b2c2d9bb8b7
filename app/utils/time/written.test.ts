/*
 * Pins the exact text that date and time formats yield in six countries, and the rules for naming
 * a day or a range of hours. `enter` sets up a country: it freezes the clock, puts the tenant
 * record with its flags into the held state and sets the Day.js language. The writing functions
 * are then given a moment or a clock text and a format name. Clock and language are global, so
 * both are put back after each test.
 */
import type { CountryCode } from '@/config/keys';
import { initialState } from '@/config/tenants';
import { applyFlags } from '@/config/tenants/merge';
import { holdState } from '@/store/testing/holdState';

import { DayJsUtil } from './dateTime';
import {
  daysAhead,
  type Format,
  SCHEDULED_DATE,
  write,
  writeClock,
  writeHours,
  writeWhen,
} from './written';

/**
 * The order of the keys matters: COUNTRIES takes it over, and expected texts are filled forward
 * along it.
 */
const ZONES: Record<CountryCode, string> = {
  in: 'Asia/Kolkata',
  au: 'Australia/Sydney',
  ca: 'America/Toronto',
  za: 'Africa/Johannesburg',
  th: 'Asia/Bangkok',
  jp: 'Asia/Tokyo',
};
const COUNTRIES = Object.keys(ZONES) as CountryCode[];

/** Monday 28 December 2026, noon on the country's clock. */
const enter = (country: CountryCode, language = country === 'jp' ? 'ja' : 'en', flags = {}) => {
  // Noon is read in the country's own zone, so the frozen instant differs by country while the
  // local date stays the same.
  const now = DayJsUtil.tz('2026-12-28 12:00', ZONES[country]).valueOf();
  jest.useFakeTimers({ now });
  const record = initialState[country];
  holdState({ tenantReducer: applyFlags(record, flags, record) });
  DayJsUtil.setDayJsLocale(language);
};

afterEach(() => {
  jest.useRealTimers();
  DayJsUtil.setDayJsLocale('en');
});

const plain = (text: string) => text.replaceAll('\u00a0', ' ');

const evening = '2026-12-29 18:30';
const morning = '2026-12-29 09:05';
const onTheHour = '2026-12-29 22:00';

/** A country that is left out reads the same as the one before it, in the order of `ZONES`. */
type Texts = Partial<Record<CountryCode, string>>;
/**
 * India's text carries on to Australia and Canada, South Africa's to Thailand and Japan.
 */
const onClocks = (on12: string, on24: string): Texts => ({ in: on12, za: on24 });

// Formats that drop the minutes appear with two moments: `menuTime` gives 10pm at 22:00 but 6:30pm
// at 18:30, while the 24-hour clock keeps 22:00. Every row names `in`, as no earlier country could
// supply its text.
test.each<[place: string, format: Format, moment: string, texts: Texts]>([
  ['a store’s status', 'statusTime', onTheHour, onClocks('10:00PM', '22:00')],
  ['the hours of a week', 'weekTime', morning, onClocks('9:05 am', '09:05')],
  ['the date beside the weekday', 'dayOfMonth', evening, { in: '29th', jp: '29日' }],
  ['a store’s hours in an order', 'shortTime', onTheHour, onClocks('10 PM', '22:00')],
  ['a dish that comes later', 'shortTime', evening, onClocks('6:30 PM', '18:30')],
  ['a category’s hours', 'menuTime', onTheHour, onClocks('10pm', '22:00')],
  ['a category’s hours', 'menuTime', evening, onClocks('6:30pm', '18:30')],
  ['the last use of an address', 'date', evening, { in: 'Dec 29, 2026', jp: '2026/12/29' }],
  [
    'a day of the schedule',
    SCHEDULED_DATE,
    evening,
    { in: '29/12/2026', ca: '12/29/2026', za: '29/12/2026', jp: '2026/12/29' },
  ],
  [
    'today’s date',
    'cateringMonthDateFormat',
    evening,
    { in: 'December 29', za: '29 December', jp: '12月29日' },
  ],
  ['a slot', 'timeFormat', evening, onClocks('6:30 pm', '18:30')],
  ['a slot on the 24-hour clock', 'slotTime24', morning, { in: '9:05' }],
  ['the bar’s day', 'startDateFormat', evening, { in: 'Dec 29', za: '29 Dec', jp: '12月29日' }],
  ['the bar’s time', 'startTimeFormat', evening, onClocks('6:30', '18:30')],
  ['an order under way', 'orderTrackingtimeFormat', evening, onClocks('6:30pm', '18:30')],
  [
    'the day of an order under way',
    'activeOrderDateFormat',
    evening,
    { in: 'Tuesday 29/12/26', jp: '12月29日(火)' },
  ],
  [
    'the same with words',
    'numberedDay',
    evening,
    { in: '12month 29day Tuesday', jp: '12month 29day 火曜日' },
  ],
  [
    'a delivery’s time in full',
    'orderTrackingDateTimeFormat',
    evening,
    { in: '29 December, 06:30pm', za: '29 December, 18:30', jp: '12月29日 18:30' },
  ],
  [
    'the same on another day',
    'weekdayAndTime',
    evening,
    { in: 'Tuesday 29 December, 06:30pm', za: 'Tuesday 29 December, 18:30', jp: '12月29日 18:30' },
  ],
  [
    'a pickup’s time in full',
    'dayAndTime',
    evening,
    { in: '29 December, 06:30pm', za: '29 December, 18:30', jp: '12月29日 18:30' },
  ],
  ['a pickup’s day', 'monthAndDay', evening, { in: 'December 29', jp: '12月29日' }],
  [
    'a past order’s date',
    'pastOrderDateformat',
    evening,
    { in: '29 Dec', au: 'Dec 29, 2026', za: '29 Dec 2026', jp: '2026/12/29' },
  ],
  [
    'a past order’s time',
    'pastOrderTimeFormat',
    evening,
    { in: '06:30pm', au: '6:30pm', za: '18:30' },
  ],
  [
    'a receipt’s date',
    'postOrderDateformat',
    evening,
    { in: 'Dec 29, 2026', za: '29 Dec 2026', jp: '2026/12/29' },
  ],
  ['when an order was placed', 'postOrder24HourTimeFormat', evening, { in: '2026/12/29, 18:30' }],
  [
    'a card to order again',
    'reOrderCardDateFormat',
    evening,
    {
      in: 'Tue, 29/12/2026',
      au: 'Tuesday, Dec 29',
      za: 'Tuesday, 29 Dec',
      th: 'Tuesday 29 Dec',
      jp: '12月29日(火)',
    },
  ],
  [
    'an offer’s end',
    'promoDateFormat',
    '2027-01-31',
    { in: '31/01/2027', au: '31/01/27', ca: '01/31/2027', za: '31/01/2027', jp: '2027/01/31' },
  ],
  ['a voucher’s end', 'voucherDate', '2027-01-31', { in: '31 Jan 2027', jp: '2027/01/31' }],
  ['the day of miles', 'yearFirst', evening, { in: '2026/12/29' }],
])('%s (%s, %s)', (_place, format, moment, texts) => {
  const written = COUNTRIES.map((country) => {
    enter(country);
    // The moment is made after `enter`, since a Day.js object keeps the locale in force when it
    // was created.
    return write(DayJsUtil.tz(moment, ZONES[country]), format);
  });
  let last: string | undefined;
  // The assignment inside the map carries the last given text forward: with only `in` and `jp`
  // given, the four between them expect the text of `in`.
  expect(written).toEqual(COUNTRIES.map((country) => (last = texts[country] ?? last)));
});

test('names of days and months are in the language of the customer', () => {
  enter('ca', 'fr');
  const moment = DayJsUtil.tz(evening, ZONES.ca);
  expect(write(moment, 'weekdayAndTime')).toBe('mardi 29 décembre, 06:30pm');
});

test('a remote flag changes a format while the app runs', () => {
  const end = DayJsUtil.tz('2027-01-31', ZONES.au);
  // The flags reach the held record after `written` was imported, so a format has to be looked up
  // at the call, not once at import.
  enter('au', 'en', { promoDateFormat: 'D MMM YYYY', [SCHEDULED_DATE]: 'dddd' });
  expect([write(end, 'promoDateFormat'), write(end, SCHEDULED_DATE)]).toEqual([
    '31 Jan 2027',
    'Sunday',
  ]);
});

test('within a sentence, a time of another day names the date, on the store’s clock', () => {
  enter('ca');
  const at = (wallClock: string) =>
    plain(writeWhen(DayJsUtil.tz(wallClock, ZONES.ca), 'timeFormatcaps'));
  // 23:30 on the 28th in Toronto is already the 29th in UTC, yet it is written without a date;
  // 00:30 on the 29th gets one though it is only an hour later. An unparsable moment gives an
  // empty text.
  expect(['2026-12-27 23:30', '2026-12-28 23:30', '2026-12-29 00:30', 'soon'].map(at)).toEqual([
    'Dec 27, 11:30 PM',
    '11:30 PM',
    'Dec 29, 12:30 AM',
    '',
  ]);
});

/** Toronto's clocks go back on 1 November 2026, and forward on 14 March 2027, at two in the morning. */
test.each([
  ['2026-10-31 23:30', '2026-11-01 18:30', 1],
  ['2026-11-01 00:30', '2026-11-01 18:30', 0],
  ['2026-11-01 00:30', '2026-11-02 00:15', 1],
  ['2027-03-13 23:30', '2027-03-14 18:30', 1],
  ['2027-03-14 00:30', '2027-03-14 18:30', 0],
  ['2027-03-14 23:30', '2027-03-14 00:30', 0],
])('at %s, %s is %i days ahead', (now, moment, days) => {
  jest.useFakeTimers({ now: DayJsUtil.tz(now, ZONES.ca).valueOf() });
  // Calendar dates decide, not elapsed hours: the first row spans 20 hours and the fourth 18, both
  // one day ahead, while the second spans 19 and is still today. The last row, a moment already
  // past on the same date, is 0 as well.
  expect(daysAhead(DayJsUtil.tz(moment, ZONES.ca))).toBe(days);
});

test('clocks: noon and midnight, days without an end, and nothing', () => {
  enter('au');
  const clocks = ['12:00', '0000', '24:00', '9:5', '930', ''];
  // Clock texts may lack the colon or leading zeros: 930 is 9:30 and 0000 is midnight, as is
  // 24:00.
  expect(clocks.map((clock) => writeClock(clock, 'weekTime'))).toEqual([
    '12:00 pm',
    '12:00 am',
    '12:00 am',
    '9:05 am',
    '9:30 am',
    '',
  ]);
  const hours = (from: string, to: string) =>
    writeHours([from, to], ' until ', 'shortTime', 'fullTime');
  expect(hours('10:30', '2300')).toBe('10:30 AM until 11:00 PM');
  // The start takes the first format and the end the second, so 18:00 loses its minutes and 02:00
  // keeps them.
  expect(hours('18:00', '02:00')).toBe('6 PM until 2:00 AM');
  // From midnight, an end of 23:59 or 24:00 counts as the whole day, and one text replaces the
  // range.
  for (const end of ['23:59', '24:00', '2359']) expect(hours('00:00', end)).toBe('open24Hr');
  expect(hours('', '')).toBe('');
});
