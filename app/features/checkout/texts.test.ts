/*
 * Checks the checkout texts for the time of a scheduled order and for the delivery address. Each
 * case builds only the slices of state that the selector needs, puts that state in place with
 * holdState, passes it to the selector as well, and compares the whole text. The clock and the
 * date locale are shared by the process, so they are put back after each test.
 */
import type { CountryCode } from '@/config/keys';
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import type { RootState } from '@/store/types';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectDeliveryText, selectTimeText } from './texts';

const ZONE = 'Asia/Tokyo';

afterEach(() => {
  jest.useRealTimers();
  DayJsUtil.setDayJsLocale('en');
});

test.each<[CountryCode, string[]]>([
  ['ca', ['today 6:30 pm - 7:00 pm', 'tomorrow 6:30 pm - 7:00 pm', '12/30/2026 6:30 pm - 7:00 pm']],
  ['za', ['today 18:30 - 19:00', 'tomorrow 18:30 - 19:00', '30/12/2026 18:30 - 19:00']],
  ['jp', ['today 12月28日, 18:30', '2026/12/29, 18:30', '2026/12/30, 18:30']],
])('%s names the day of an order by the store’s clock', (country, texts) => {
  // Reads a wall clock in Tokyo and gives Unix seconds, the unit of futureDateTime; the fake timer
  // wants milliseconds, hence the factor 1000. 00:30 on the 28th in Tokyo is 15:30 UTC on the
  // 27th, so counting days in UTC would be one day off.
  const at = (wallClock: string) => DayJsUtil.tz(wallClock, ZONE).unix();
  // Where this runs it is still the 27th.
  jest.useFakeTimers({ now: at('2026-12-28 00:30') * 1000 });
  DayJsUtil.setDayJsLocale(country === 'jp' ? 'ja' : 'en');
  const textFor = (day: string) => {
    const requestedDateTime = { isForNow: false, futureDateTime: at(`${day} 18:30`) };
    const state = {
      tenantReducer: initialState[country],
      cartReducer: { cartData: { id: 'basket', requestedDateTime } },
      storesReducer: { store: { summary: { timeZoneIANA: ZONE } } },
    } as unknown as RootState;
    // Held as well as passed, because the selector also calls tenantOption, which is given no
    // state.
    holdState(state);
    return selectTimeText(state);
  };
  expect(['2026-12-28', '2026-12-29', '2026-12-30'].map(textFor)).toEqual(texts);
});

test.each([
  [{ city: 'Chennai', state: 'Tamil Nadu' }, '12 Main Road, Chennai, Tamil Nadu'],
  [{ city: '', state: 'Tamil Nadu' }, '12 Main Road, Tamil Nadu'],
  [{ city: 'null', state: 'Tamil Nadu', addressLines: [] }, 'Tamil Nadu'],
])('the address %j reads "%s"', (parts, text) => {
  // The parts are spread last, so the empty addressLines of the third case replace the default
  // street line.
  const deliveryAddress = { addressLines: ['12 Main Road'], ...parts };
  const state = {
    tenantReducer: initialState.in,
    cartReducer: { cartData: { deliveryAddress } },
    storesReducer: {},
  } as unknown as RootState;
  holdState(state);
  expect(selectDeliveryText(state)).toBe(text);
});
