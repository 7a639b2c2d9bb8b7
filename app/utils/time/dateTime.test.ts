/*
 * Holds the date helpers to known answers, mostly by freezing the clock so that "now", "today" and
 * "tomorrow" are fixed. Expected moments come from UTC texts where a zone is named, and from the
 * local `Date` constructor where the device's clock is meant, so that they hold whatever zone the
 * machine is in. The clock and the date language are shared by the tests and are put back after
 * each one.
 */
import dayjs from 'dayjs';

import * as helpers from './dateHelpers';
import { DayJsUtil } from './dateTime';
import { momentOf } from './parseDate';

const at = (moment: string) => jest.useFakeTimers({ now: new Date(moment) });

afterEach(() => {
  jest.useRealTimers();
  DayJsUtil.setDayJsLocale('en');
});

test('a missing value is now, not the epoch', () => {
  at('2024-05-01T10:00:00Z');
  for (const value of [undefined, null, '', 0]) {
    expect(DayJsUtil.dayjs(value).unix()).toBe(DayJsUtil.nowInEpoch());
    // `getUnix` defaults to an empty string, and null is turned into undefined to reach that
    // default; `Number('')` is 0, and 0 is read as now.
    expect(DayJsUtil.getUnix(value ?? undefined).unix()).toBe(DayJsUtil.nowInEpoch());
  }
  expect(DayJsUtil.getUnix(1_700_000_000, true).format('HH:mm')).toBe('22:13');
});

test.each([
  [
    { date: '2024-05-01', time: '1:30 PM', dateFormat: 'YYYY-MM-DD', timeFormat: 'h:mm a' },
    '13:30',
  ],
  [{ date: '2024-05-01', time: '13:30', dateFormat: 'YYYY-MM-DD', timeFormat: 'HH:mm' }, '13:30'],
  [{ date: '01/05/2024', dateFormat: 'DD/MM/YYYY' }, '00:00'],
  [{ time: '9:05', timeFormat: 'HH:mm' }, '09:05'],
  [{ date: '2024-05-01', time: '9:05' }, '09:05'],
  [{ date: '2024-05-01 02:30' }, '02:30'],
  // New York and London have no such hour on these days, which is no business of a clock text.
  [{ date: '2024-03-10', time: '02:30', dateFormat: 'YYYY-MM-DD', timeFormat: 'HH:mm' }, '02:30'],
  [{ date: '2024-03-31', time: '1:30', dateFormat: 'YYYY-MM-DD', timeFormat: 'H:mm' }, '01:30'],
])('%j is written as %s', (parts, written) => {
  // An output without "Z" makes the text be read in UTC, which skips no hour. Read on a New York
  // clock, 02:30 of 10 March would come out as 03:30.
  expect(DayJsUtil.format({ ...parts, outPutFormat: 'HH:mm' })).toBe(written);
});

test.each(['en', 'fr', 'th', 'ja'])(
  'a half-day clock reads back in the date language %s',
  (code) => {
    DayJsUtil.setDayJsLocale(code);
    for (const format of ['h:mm a', 'hh:mm A']) {
      for (const time of ['00:15', '09:05', '12:00', '13:30']) {
        // In Japanese 13:30 becomes "1:30 午後"; reading swaps the word for "pm" and parses with a
        // locale that has no half-day words of its own. 00:15 and 12:00 are the times where the 12
        // wraps.
        const label = DayJsUtil.format({ time, timeFormat: 'HH:mm', outPutFormat: format });
        expect(DayJsUtil.format({ time: label, timeFormat: format, outPutFormat: 'HH:mm' })).toBe(
          time,
        );
      }
    }
  },
);

test('names follow the date language; an unknown one means English', () => {
  expect(DayJsUtil.setDayJsLocale('fr')).toBe('fr');
  expect(DayJsUtil.getMonthName(1)).toBe('février');
  expect(helpers.getLocaleFormat({ date: '2024-05-01', outPutFormat: 'dddd' })).toBe('Wednesday');
  expect(DayJsUtil.setDayJsLocale('de')).toBe('en');
  expect(DayJsUtil.getAllMonthsInShort().slice(0, 2)).toEqual(['Jan', 'Feb']);
});

test('a yearly date can be the 29th of February in any year', () => {
  at('2023-06-01T10:00:00Z');
  expect(DayJsUtil.getAllDatesInMonth(1)).toHaveLength(29);
  expect(DayJsUtil.getAllDatesInMonth(3).slice(8, 10)).toEqual(['09', '10']);
  expect(DayJsUtil.getAllDatesInMonth(Number.NaN)).toEqual([]);
});

test('the dates between two days are those of the shop, from its today on', () => {
  // In Bangkok the 2nd has begun.
  at('2024-05-01T18:00:00Z');
  const dates = (from: string, to: string) =>
    DayJsUtil.getDatesBetween(from, to, 'YYYY-MM-DD', 'Asia/Bangkok');
  expect(dates('30-04-2024', '03-05-2024')).toEqual(['2024-05-02', '2024-05-03']);
  expect(dates('01-05-2024', '01-05-2024')).toEqual([]);
  // Neither text parses, so the difference is NaN, `NaN >= 0` is false and the loop never starts.
  expect(dates('soon', 'later')).toEqual([]);
});

test('a clock reading belongs to its zone; an unknown zone is the device’s', () => {
  expect(helpers.dateAndTimeEpoch('2024-07-01', '9:00', 'Australia/Sydney')).toBe(
    Date.parse('2024-06-30T23:00:00Z') / 1000,
  );
  expect(helpers.dateAndTimeEpoch('2024-07-01', '', 'Australia/Sydney')).toBe('');
  expect(helpers.parseHourMinute(Date.parse('2024-06-30T23:00:00Z'), 'Australia/Sydney')).toBe(
    '09:00',
  );
  for (const zone of [undefined, null, '', 'Mars/Base']) {
    expect(DayJsUtil.tz('2024-07-01 09:00', zone).valueOf()).toBe(
      new Date(2024, 6, 1, 9).getTime(),
    );
  }
});

// The shift is the word's index + 1 - 3, Wednesday being 3: MONDAY gives 0 + 1 - 3 = -2, SUNDAY 6
// + 1 - 3 = 4. An unknown word has index -1 and lands on the Sunday that began the week.
test.each([
  ['MONDAY', '29th'],
  ['SATURDAY', '4th'],
  ['SUNDAY', '5th'],
  ['EVERYDAY', '6th'],
  ['someday', '28th'],
])('in the week of Wednesday, 1 May, %s is the %s', (day, date) => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 12) });
  expect(helpers.dayOfThisWeek(day).format('Do')).toBe(date);
});

test('a new week begins with the zone’s Sunday', () => {
  // Tokyo is at 00:30 on Sunday the 5th, so Monday is 0 + 1 - 0, one day on; New York is at 11:30
  // on Saturday, so 0 + 1 - 6 goes five days back.
  jest.useFakeTimers({ now: Date.parse('2024-05-04T15:30:00Z') });
  expect(helpers.dayOfThisWeek('MONDAY', 'Asia/Tokyo').format('Do')).toBe('6th');
  expect(helpers.dayOfThisWeek('MONDAY', 'America/New_York').format('Do')).toBe('29th');
});

test('small comparisons', () => {
  // The half second matters: `now` is rounded down and already 500 ms old, yet within the second
  // that `getTimeString` allows; `now - 2` is 2500 ms old.
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 12, 0, 0, 500) });
  const now = DayJsUtil.nowInEpoch();
  expect([now - 2, now, now + 3600].map(helpers.getTimeString)).toEqual([false, true, true]);
  expect(helpers.isTomorrowDate('2024-05-02 23:59')).toBe(true);
  expect(helpers.getDayFromDate('2024-05-05', 'YYYY-MM-DD')).toBe(0);
  expect(DayJsUtil.addTimeSeparator('0930')).toBe('09:30');
  expect(DayJsUtil.addTimeSeparator('930')).toBeUndefined();

  const [start, end] = [dayjs('2024-05-01 10:00'), dayjs('2024-05-01 11:00')];
  expect(DayJsUtil.isBetween(start, start, end)).toBe(false);
  expect(DayJsUtil.isBetweenInclusive(start, start, end)).toBe(true);
  expect(helpers.getTimeDifference(end, start, 'minutes')).toBe(60);
  expect(DayJsUtil.isValidDate('31-02-2024', 'DD-MM-YYYY', true)).toBe(false);
  expect(DayJsUtil.isValidDate('29-02-2024', 'DD-MM-YYYY', true)).toBe(true);

  const parts = [2, 3, 10, 11, 14, 15, 18, 19].map((hour) =>
    DayJsUtil.getDayPart(new Date(2024, 4, 1, hour, 59)),
  );
  expect(parts.join(' ')).toBe('Dinner Breakfast Breakfast Lunch Lunch Snack Snack Dinner');
});

test.each([
  ['Dec 26, 2026', '2026-12-26T00:00'],
  ['December 26, 2026 9:05 PM', '2026-12-26T21:05'],
  ['12/26/2026', '2026-12-26T00:00'],
  ['2026-12-26T10:00+00:00', '2026-12-26T10:00+00:00'],
  ['soon', ''],
  [undefined, ''],
])('%p from outside is read on phones, too', (text, iso) => {
  // The expected texts carry a time because a bare ISO date would be parsed as UTC. `toBe`
  // compares with `Object.is`, so NaN matches NaN for the unreadable texts.
  expect(momentOf(text)).toBe(Date.parse(iso));
});
