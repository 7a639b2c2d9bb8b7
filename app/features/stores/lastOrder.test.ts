/*
 * Checks until when a store takes orders, whether it takes them for now, and which moment counts
 * when a courier delivers. `hours` turns short texts into opening hours and `at` turns a clock
 * time into epoch seconds, on a fixed Monday or the night after it. The expected times follow from
 * the default buffer of 30 minutes and the one that `bufferOf` adds: a store must stay open for
 * more than 31 minutes, counted from a minute before the order.
 */
import type { OperatingHours, StoreTimings } from '@/records/store';
import { holdState } from '@/store/testing/holdState';

import { isPastLastOrder, momentOfOrder, takesOrdersNow } from './lastOrder';
import { sampleSummary } from './testing/sampleStores';

/**
 * Each text is a day, an opening and a closing time with single spaces between: 'MONDAY 11:00
 * 14:30' gives the day MONDAY, from 11:00 to 14:30.
 */
const hours = (...windows: string[]) =>
  windows.map((text) => {
    const [day, from, to] = text.split(' ');
    return { day, availableHours: { from, to } } as OperatingHours;
  });

const daily = hours('EVERYDAY 10:00 22:00');
const split = hours('MONDAY 11:00 14:30', 'MONDAY 17:00 22:00');
/**
 * The later window stands first, so the result must not depend on the order of the list.
 */
const touching = hours('MONDAY 15:00 22:00', 'MONDAY 07:00 15:00');
/**
 * A minute lies between 14:59 and 15:00, yet the windows have to count as one: 14:45 is still
 * taken.
 */
const allDayInParts = hours('EVERYDAY 00:00 14:59', 'EVERYDAY 15:00 23:59');
/**
 * The second window runs to 06:30 the next morning and overlaps the first, so the store never
 * closes.
 */
const inShifts = hours('EVERYDAY 06:00 18:00', 'EVERYDAY 18:00 06:30');
const inShiftsOnce = hours('MONDAY 06:00 18:00', 'MONDAY 18:00 06:00', 'TUESDAY 06:00 22:00');
const overMidnight = hours('MONDAY 10:00 23:59', 'TUESDAY 00:00 02:00');
/**
 * Here 23:59 has to mean midnight. An order at 23:29 is seen from 23:28, 32 minutes before
 * midnight, and is taken; measured to 23:59 it would be 31 and refused.
 */
const untilMidnight = hours('EVERYDAY 10:00 23:59');
const always = hours('EVERYDAY 00:00 23:59');

const summaryWith = (timings: Partial<StoreTimings>) => sampleSummary({ timings });
/** On a Monday, or in the night after it. */
const at = (time: string) =>
  Date.parse(`2026-03-0${time < '03:00' ? 3 : 2}T${time}:00+11:00`) / 1000;

beforeEach(() => void holdState());

test.each([
  ['a store that closes at ten', daily, '21:29', '21:30 21:45 22:00'],
  ['split hours', split, '11:00 13:59 17:00 21:29', '14:00 14:30 21:30 22:00'],
  ['hours that touch', touching, '07:00 14:30 15:00 21:29', '21:30 22:00'],
  ['hours that touch all day and night', allDayInParts, '14:45 23:45 00:00', ''],
  ['hours that touch round the clock', inShifts, '05:45 17:45 19:00 23:45', ''],
  ['hours that do so on one day only', inShiftsOnce, '17:45 23:30 23:45 00:00 02:00', ''],
  ['a store that closes after midnight', overMidnight, '23:45 00:00 01:29', '01:30 02:00'],
  ['one window past midnight', hours('EVERYDAY 18:00 02:00'), '23:45 01:15', '01:45 02:00'],
  ['a store that closes at midnight', untilMidnight, '23:29', '23:30 23:45 00:00'],
  ['a store that never closes', always, '21:30 23:59 00:00', ''],
  ['a store without known hours', [], '21:30 22:00', ''],
])('%s takes orders for the first of these times only', (_, operatingHours, taken, refused) => {
  // Splitting an empty list gives one empty string, which the filter drops. The times keep their
  // order, so the result equals `taken` only if all of those are accepted and none of the refused
  // ones is.
  const times = [...taken.split(' '), ...refused.split(' ')].filter(Boolean);
  const summary = summaryWith({ operatingHours });
  expect(times.filter((time) => !isPastLastOrder(summary, at(time))).join(' ')).toBe(taken);
});

// 21:45 is seen from 21:44, 16 minutes before ten. That is within the default limit of 31, but
// above the 11 that a buffer of 10 gives; with the trading hours it is 76 minutes to closing.
test.each([
  [{}, true],
  [{ buffertimepmpickup: '10' }, false],
  // The restaurant itself closes an hour later.
  [{ useTradingHoursForStoreCloseCalculation: true }, false],
])(
  'with the country’s settings %j, a quarter of an hour before closing is too late: %s',
  (...row) => {
    const [tenantReducer, isTooLate] = row;
    holdState({ tenantReducer });
    const storeTradingHours = hours('EVERYDAY 10:00 23:00');
    const summary = summaryWith({ operatingHours: daily, storeTradingHours });
    expect(isPastLastOrder(summary, at('21:45'))).toBe(isTooLate);
  },
);

// Consent and time are both needed: at 21:40 the store has consented, but just 21 minutes are
// left.
test.each([
  ['20:00', true, true],
  ['20:00', false, false],
  ['21:40', true, false],
])(
  'at %s, with the store’s consent %s, it takes orders for now: %s',
  (time, isAvailable, takes) => {
    const summary = summaryWith({ operatingHours: daily, asap: { isAvailable, promiseTime: 10 } });
    expect(takesOrdersNow(summary, at(time))).toBe(takes);
  },
);

// Now counts for a courier if the store takes orders now, or if it takes none at the requested
// time either, as at 21:40 for 22:30. At 09:45 for 10:30 only the later time works, so that one
// stands.
test.each([
  ['delivery', '20:00', '21:45', '20:00'],
  ['delivery', '21:20', '22:10', '21:20'],
  ['delivery', '21:40', '22:30', '21:40'],
  // The store has not opened yet.
  ['delivery', '09:45', '10:30', '10:30'],
  ['pickup', '20:00', '21:45', '21:45'],
])('a %s that is ordered at %s for %s is taken at %s', (orderType, now, time, moment) => {
  // `momentOfOrder` reads the clock itself, so the clock is set, in milliseconds where `at` gives
  // seconds.
  jest.useFakeTimers({ now: at(now) * 1000 });
  const summary = summaryWith({ operatingHours: daily });
  // The same store is also tried without the courier, where the requested time has to stand in
  // each row.
  const withCourier = { ...summary, deliveryPartner: 'uberdirect' };
  expect(momentOfOrder(withCourier, orderType, at(time))).toBe(at(moment));
  expect(momentOfOrder(summary, orderType, at(time))).toBe(at(time));
});
