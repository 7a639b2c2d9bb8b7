/*
 * Checks the day, slot and bar texts of five countries at one frozen moment, noon on 28 December
 * 2026 in Johannesburg. Each case first enters a country, which sets clock, tenant and date locale
 * together; clock and locale are put back after each test.
 */
import type { CountryCode } from '@/config/keys';
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { translate } from '@/utils/language/translation';

import { dayInList, getTodayDateText, slotText, timeOnBar } from './texts';

const ZONE = 'Africa/Johannesburg';
const at = (wallClock: string) => DayJsUtil.tz(wallClock, ZONE).unix();
const now = at('2026-12-28 12:00');
const plain = { zone: ZONE, isOrderCapacityEnabled: false, isEvent: false, isUberDirect: false };

function enter(country: CountryCode) {
  // Jest wants milliseconds, while `at` gives seconds. The clock has to be frozen because
  // timeOnBar counts the days ahead without being handed `now`.
  jest.useFakeTimers({ now: now * 1000 });
  holdState({ tenantReducer: initialState[country] });
  // The country code and the locale code differ for Japan: jp against ja.
  DayJsUtil.setDayJsLocale(country === 'jp' ? 'ja' : 'en');
  return initialState[country];
}

afterEach(() => {
  jest.useRealTimers();
  DayJsUtil.setDayJsLocale('en');
});

// Each row holds the country, the list's texts for today and tomorrow, the chosen day with a 09:05
// slot, and the bar's texts for three days.
test.each<[CountryCode, string[], string[], string[]]>([
  [
    'au',
    ['today December 28', '29/12/2026'],
    ['today', '9:05 am'],
    ['6:30-7:00pm', 'tomorrow, 6:30-7:00pm', 'Dec 30, 6:30-7:00pm'],
  ],
  [
    'in',
    ['today December 28', 'tomorrow'],
    ['today', '9:05 am'],
    ['6:30-7:00pm', 'tomorrow, 6:30-7:00pm', 'Dec 30, 6:30-7:00pm'],
  ],
  [
    'ca',
    ['today December 28', '12/29/2026'],
    ['today December 28', '9:05 am'],
    ['6:30-7:00pm', 'tomorrow, 6:30-7:00pm', 'Dec 30, 6:30-7:00pm'],
  ],
  [
    'za',
    ['today 28 December', '29/12/2026'],
    ['today', '9:05'],
    ['18:30-19:00', 'tomorrow, 18:30-19:00', '30 Dec, 18:30-19:00'],
  ],
  [
    'jp',
    ['today 12月28日', '2026/12/29'],
    ['today', '9:05'],
    ['12月28日, 18:30', '12月29日, 18:30', '12月30日, 18:30'],
  ],
])('%s: days in the list, the chosen day and slot, the bar', (country, list, chosen, bar) => {
  const tenant = enter(country);
  const days = ['2026-12-28', '2026-12-29', '2026-12-30'];
  expect(days.slice(0, 2).map((day) => dayInList(day, now, plain, tenant))).toEqual(list);
  expect([
    getTodayDateText(days[0], now, plain, tenant),
    slotText(at('2026-12-29 09:05'), plain, tenant),
  ]).toEqual(chosen);
  // A slot at 18:30 gives the span 18:30 to 19:00, except for Japan, whose bar shows a date and
  // the start alone.
  const onBar = (day: string) => {
    const scheduled = { date: day, key: '', time: at(`${day} 18:30`) };
    return timeOnBar(undefined, { asap: false, scheduled }, now, ZONE, tenant).text;
  };
  expect(days.map(onBar)).toEqual(bar);
  // 18:30 on the 27th lies before the frozen noon, so the planned time is over and the bar falls
  // back to ASAP.
  expect(onBar('2026-12-27')).toBe(translate('asap'));
});
