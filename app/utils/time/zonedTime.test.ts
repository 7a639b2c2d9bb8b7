/*
 * Pins down how moments and wall-clock texts behave once they are tied to a zone. Moments go in
 * through `inZone` and texts through `wallClockInZone`; the results are read back as offset text,
 * as UTC moments and through the library's arithmetic. The last two cases swap
 * `Intl.DateTimeFormat` for a phone's odd one, and need zones that no earlier case has used, since
 * formatters are kept per zone.
 */
import dayjs from 'dayjs';

import { inZone, isKnownZone, wallClockInZone } from './zonedTime';

/*
 * The device stands wherever TZ says; none of this may depend on it. New York skipped 02:00 to
 * 03:00 on 10 March 2024 and passed 01:00 to 02:00 twice on 3 November 2024.
 */
const NEW_YORK = 'America/New_York';
const ISO = 'YYYY-MM-DDTHH:mm:ssZ';

test.each([
  ['2024-03-10T06:59:59Z', NEW_YORK, '2024-03-10T01:59:59-05:00'],
  ['2024-03-10T07:00:00Z', NEW_YORK, '2024-03-10T03:00:00-04:00'],
  ['2024-03-10T02:30:00Z', 'Europe/London', '2024-03-10T02:30:00+00:00'],
  ['2024-11-03T05:30:00Z', NEW_YORK, '2024-11-03T01:30:00-04:00'],
  ['2024-11-03T06:30:00Z', NEW_YORK, '2024-11-03T01:30:00-05:00'],
  ['2024-06-30T14:30:00Z', 'Australia/Adelaide', '2024-07-01T00:00:00+09:30'],
  ['2024-01-01T18:30:00Z', 'Asia/Kolkata', '2024-01-02T00:00:00+05:30'],
])('%s in %s reads %s and keeps its moment', (moment, zone, shown) => {
  const value = inZone(moment, zone);
  expect(value.format(ISO)).toBe(shown);
  expect(value.format()).toBe(shown);
  expect(value.valueOf()).toBe(Date.parse(moment));
  expect(value.toISOString()).toBe(new Date(moment).toISOString());
});

// The skipped 02:30 fits neither offset, so that of the day before, five hours, gives 07:30Z,
// which the clocks show as 03:30. The 01:30 that comes twice means its first pass. A trailing "Z"
// is cut off: the text is a clock's reading, not a moment.
test.each([
  ['2024-07-01 09:00', '2024-07-01T13:00:00.000Z'],
  ['2024-03-10 02:30', '2024-03-10T07:30:00.000Z'],
  ['2024-11-03 01:30', '2024-11-03T05:30:00.000Z'],
  ['2024-07-01T09:00:00Z', '2024-07-01T13:00:00.000Z'],
])('the clocks of New York show %s at %s', (text, moment) => {
  expect(wallClockInZone(text, NEW_YORK).toISOString()).toBe(moment);
});

test('days are those of the zone, hours are hours that pass', () => {
  const eve = wallClockInZone('2024-03-09 12:00', NEW_YORK);
  expect(eve.add(1, 'day').format(ISO)).toBe('2024-03-10T12:00:00-04:00');
  expect(eve.add(24, 'hours').format(ISO)).toBe('2024-03-10T13:00:00-04:00');
  expect(eve.add(1, 'month').subtract(1, 'month').valueOf()).toBe(eve.valueOf());

  const changeDay = eve.add(1, 'day');
  expect(changeDay.startOf('day').format(ISO)).toBe('2024-03-10T00:00:00-05:00');
  expect(changeDay.endOf('day').format(ISO)).toBe('2024-03-10T23:59:59-04:00');
  // The day has 23 hours and ends a millisecond short of midnight; `diff` cuts the fraction off,
  // which leaves 22.
  expect(changeDay.endOf('day').diff(changeDay.startOf('day'), 'hours')).toBe(22);
  expect(changeDay.isSame(eve, 'day')).toBe(false);
  expect(changeDay.hour(4).format(ISO)).toBe('2024-03-10T04:00:00-04:00');
});

test('a zoned value compares with and turns into plain ones', () => {
  const value = inZone('2024-11-03T06:30:00Z', NEW_YORK);
  // The stored offset, -300, tells this second 01:30 from the first; a copy that lost it would
  // mean 05:30Z.
  expect(dayjs(value).format(ISO)).toBe('2024-11-03T01:30:00-05:00');
  expect(value.utc().format('HH:mm')).toBe('06:30');
  expect(value.local().valueOf()).toBe(value.valueOf());
  expect(value.utcOffset()).toBe(-300);
  expect(value.isBefore(dayjs('2024-11-03T06:30:01Z'))).toBe(true);
  expect(value.diff(dayjs('2024-11-03T04:30:00Z'), 'hour')).toBe(2);
});

test('unknown zones are told apart, texts that are no date stay invalid', () => {
  expect([isKnownZone(NEW_YORK), isKnownZone('Mars/Base'), isKnownZone('')]).toEqual([
    true,
    false,
    false,
  ]);
  expect(wallClockInZone('soon', NEW_YORK).isValid()).toBe(false);
  // An invalid date has to be caught before its offset is read, because `formatToParts` throws on
  // NaN.
  expect(inZone('soon', NEW_YORK).isValid()).toBe(false);
});

test('a phone with a calendar of its own is understood', () => {
  const { DateTimeFormat } = Intl;
  const thai = jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation(
      (locale, options) => new DateTimeFormat(locale, { calendar: 'buddhist', ...options }),
    );
  // The mock's calendar stands before the options, so the module's own `gregory` wins; without
  // that option the year would read 2567.
  const shown = inZone('2024-07-01T00:00:00Z', 'Asia/Bangkok').format('YYYY-MM-DD HH:mm');
  thai.mockRestore();
  expect(shown).toBe('2024-07-01 07:00');
});

test('a phone that writes twelve hours, whatever it is asked, is understood', () => {
  const { DateTimeFormat } = Intl;
  // Here the hour cycle stands after the options and overrides `h23`. The hour then comes with AM
  // or PM: 12 AM must become 0, and 7 PM 19.
  const stubborn = jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation(
      (locale, options) => new DateTimeFormat(locale, { ...options, hourCycle: 'h12' }),
    );
  // At midnight in Greenwich it is twelve at night in Abidjan, noon in Auckland and evening in Lima.
  const shown = ['Africa/Abidjan', 'Pacific/Auckland', 'America/Lima'].map((zone) =>
    inZone('2024-07-01T00:00:00Z', zone).format('DD HH:mm'),
  );
  stubborn.mockRestore();
  expect(shown).toEqual(['01 00:00', '01 12:00', '30 19:00']);
});
