import type { CountryCode } from '@/config/keys';
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';

import { DayJsUtil } from './dateTime';
import { type Form, write, writeClock, writeHours, writeWhen } from './written';

const ZONES: Record<CountryCode, string> = {
  in: 'Asia/Kolkata',
  au: 'Australia/Sydney',
  za: 'Africa/Johannesburg',
  ca: 'America/Toronto',
  jp: 'Asia/Tokyo',
  th: 'Asia/Bangkok',
};

const enter = (country: CountryCode, language: string) => {
  jest.useFakeTimers({ now: Date.parse('2026-12-27T06:00:00Z') });
  holdState({ tenantReducer: initialState[country] });
  DayJsUtil.setDayJsLocale(language);
};

afterEach(() => {
  jest.useRealTimers();
  DayJsUtil.setDayJsLocale('en');
});

test.each<[CountryCode, string, string, string, string, string]>([
  ['in', 'en', 'Fri 1 Jan, 9:02pm', '9 Feb 2026', '6:30–7:00pm', '10:00am–11:30pm'],
  ['au', 'en', 'Fri 1 Jan, 9:02pm', '9 Feb 2026', '6:30–7:00pm', '10:00am–11:30pm'],
  ['ca', 'en', 'Fri 1 Jan, 9:02pm', '9 Feb 2026', '6:30–7:00pm', '10:00am–11:30pm'],
  ['ca', 'fr', 'ven. 1er janv., 21 h 02', '9 févr. 2026', '18 h 30 – 19 h 00', '10 h 00 – 23 h 30'],
  ['za', 'en', 'Fri 1 Jan, 21:02', '9 Feb 2026', '18:30–19:00', '10:00–23:30'],
  ['jp', 'ja', '1月1日(金) 21:02', '2026年2月9日', '18:30–19:00', '10:00–23:30'],
  ['jp', 'en', 'Fri 1 Jan, 21:02', '9 Feb 2026', '18:30–19:00', '10:00–23:30'],
  ['th', 'th', 'ศุกร์ 1 ม.ค., 21:02', '9 ก.พ. 2026', '18:30–19:00', '10:00–23:30'],
  ['th', 'en', 'Fri 1 Jan, 21:02', '9 Feb 2026', '18:30–19:00', '10:00–23:30'],
])('%s in %s writes days and times in one way', (country, language, soon, past, span, hours) => {
  enter(country, language);
  const at = (wallClock: string) => DayJsUtil.tz(wallClock, ZONES[country]);
  const written = [
    write(at('2027-01-01 21:02'), 'dayAndTime'),
    write(at('2026-02-09 12:00'), 'date'),
    writeWhen(at('2026-12-27 18:30'), { to: at('2026-12-27 19:00') }),
    writeHours('1000', '23:30'),
  ];
  expect(written.map((text) => text.replaceAll('\u00a0', ' '))).toEqual([soon, past, span, hours]);
});

test('the parts of a moment are those of the whole', () => {
  enter('au', 'en');
  const moment = DayJsUtil.tz('2026-12-28 09:02', ZONES.au);
  const forms: Form[] = ['time', 'date', 'day', 'dayAndTime'];
  expect(forms.map((form) => write(moment, form))).toEqual([
    '9:02am',
    '28 Dec',
    'Mon 28 Dec',
    'Mon 28 Dec, 9:02am',
  ]);
});

test('an order for another day names the day, on the store’s clock', () => {
  enter('ca', 'en');
  // In Toronto the 27th has begun an hour ago.
  const at = (wallClock: string) => DayJsUtil.tz(wallClock, ZONES.ca);
  const days = ['2026-12-26 23:30', '2026-12-27 23:30', '2026-12-28 00:30', '2026-12-29 11:00'];
  expect(days.map((day) => writeWhen(at(day)))).toEqual([
    'Sat 26 Dec, 11:30pm',
    '11:30pm',
    'tomorrow, 12:30am',
    'Tue 29 Dec, 11:00am',
  ]);
  expect(writeWhen(at('2026-12-28 23:00'), { to: at('2026-12-28 23:30') })).toBe(
    'tomorrow, 11:00–11:30pm',
  );
  expect(writeWhen(at('2026-12-27 00:30'), { namesToday: true })).toBe('today, 12:30am');
  expect(writeWhen(DayJsUtil.tz('soon', ZONES.ca))).toBe('');
});

test('clocks: noon and midnight, spans over noon, days without an end, and nothing', () => {
  enter('au', 'en');
  expect(['12:00', '0000', '24:00', '9:5', '930', ''].map(writeClock)).toEqual([
    '12:00pm',
    '12:00am',
    '12:00am',
    '9:05am',
    '9:30am',
    '',
  ]);
  expect(writeHours('11:45', '12:15')).toBe('11:45am–12:15pm');
  expect(writeHours('18:00', '02:00')).toBe('6:00pm–2:00am');
  for (const end of ['23:59', '24:00', '2359']) expect(writeHours('00:00', end)).toBe('open24Hr');
});
