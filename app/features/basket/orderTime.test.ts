/*
 * Checks when `timeStopOf` lets an order's time stand, giving undefined, and when it answers with
 * a stop: closed, or reschedule. Each case freezes the clock and holds the tenant's state before
 * the call, since the function is handed only the basket and the stores. The cases share one fixed
 * Wednesday in Sydney and the store built by `storeOf`, and vary the clock, the wanted time, the
 * status, the opening hours or the agreed time.
 */
import { initialState as tenants } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import type { RootState } from '@/store/types';

import { timeStopOf } from './orderTime';

/**
 * Epoch seconds for a time of day on the test day, at Sydney's summer offset. The fake clock takes
 * milliseconds, hence the `* 1000` wherever it is set.
 */
const at = (time: string) => Date.parse(`2026-03-04T${time}+11:00`) / 1000;

/**
 * The promise time of 20 minutes sets the edges below: an order for 13:00 has to start by 12:40.
 */
const storeOf = (id: string, currentStatus: string) => ({
  id,
  summary: {
    timeZoneIANA: 'Australia/Sydney',
    status: { currentStatus },
    orderingAttribute: { promiseTime: 20, isAsapOrder: true },
  },
});

// Gives the real clock back, so a frozen time does not leak into the next test.
afterEach(() => jest.useRealTimers());

/**
 * The answer when another time is needed; the full slot case changes only `isSlotFull`.
 */
const reschedule = { stop: 'reschedule', isSlotFull: false, showAsap: true };

// The edge is strict: at 12:39:59 there are 20 minutes and a second left before 13:00, which
// passes, while exactly 20 minutes at 12:40:00 does not. A closed store outranks a missed time, so
// 13:30 for 13:00 gives closed, not reschedule.
test.each([
  ['now, at an open store', '12:00:00', undefined, 'OPEN', undefined],
  ['now, at a closed store', '12:00:00', undefined, 'CLOSED', { stop: 'closed' }],
  ['a time that the kitchen just makes', '12:39:59', '13:00:00', 'OPEN', undefined],
  ['a time that it no longer makes', '12:40:00', '13:00:00', 'OPEN', reschedule],
  [
    'a time that has passed, at a closed store',
    '13:30:00',
    '13:00:00',
    'CLOSED',
    { stop: 'closed' },
  ],
  ['a full slot', '10:00:00', '12:30:00', 'OPEN', { ...reschedule, isSlotFull: true }],
])('an order for %s', (_, now, wanted, status, stop) => {
  jest.useFakeTimers({ now: at(now) * 1000 });
  holdState({ tenantReducer: { ...tenants.au, enableOrderCapacityManagement: true } });
  const time = wanted ? at(wanted) : 0;
  // `store` says OPEN in every case, so the closed cases pass only if the status comes from the
  // list entry with the same id. Capacity is keyed by store, day without dashes and time without a
  // colon, with counts as text: 12:30 has '0' left and is full, 13:00 still has '2'.
  const stores = {
    store: storeOf('ours', 'OPEN'),
    // Another store's status stands first, and says the opposite.
    storesWithStatus: [
      storeOf('other', status === 'OPEN' ? 'CLOSED' : 'OPEN'),
      storeOf('ours', status),
    ],
    selectedDisposition: 'delivery',
    fulfillment: { asap: !wanted, scheduled: { time, date: '2026-03-04' } },
    orderCapacity: { ours: { '20260304': { '1230': '0', '1300': '2' } } },
  } as unknown as RootState['storesReducer'];

  expect(
    timeStopOf({ requestedDateTime: { isForNow: !wanted, futureDateTime: time } }, stores),
  ).toEqual(stop);
});

// Both times lie a quarter of an hour before a closing, 20:45 before today's 21:00 and 21:45
// before tomorrow's 22:00. Only the second is stopped, which shows that the hours of the wanted
// day count.
test.each([
  ['20:45', undefined],
  ['21:45', { stop: 'closed' }],
])('an order for %s tomorrow, when the store closes later than today', (wanted, stop) => {
  jest.useFakeTimers({ now: at('12:00:00') * 1000 });
  holdState({ tenantReducer: tenants.ca });
  const store = storeOf('ours', 'OPEN');
  const operatingHours = [
    { day: 'WEDNESDAY', availableHours: { from: '10:00', to: '21:00' } },
    { day: 'THURSDAY', availableHours: { from: '10:00', to: '22:00' } },
  ];
  const time = Date.parse(`2026-03-05T${wanted}:00+11:00`) / 1000;
  const stores = {
    store: { ...store, summary: { ...store.summary, timings: { operatingHours } } },
    selectedDisposition: 'pickup',
    fulfillment: { asap: false, scheduled: { time, date: '2026-03-05' } },
  } as unknown as RootState['storesReducer'];
  const basket = { requestedDateTime: { isForNow: false, futureDateTime: time } };
  expect(timeStopOf(basket, stores)).toEqual(stop);
});

// The arrival at 21:10 lies after the closing at 21:00 in both cases, so that alone stops nothing.
// Only the clock differs: 40 minutes before closing passes, 25 minutes does not.
test.each([
  ['20:20', undefined],
  ['20:35', { stop: 'closed' }],
])('at %s, a courier’s order that arrives when the store has closed', (now, stop) => {
  jest.useFakeTimers({ now: at(`${now}:00`) * 1000 });
  holdState({ tenantReducer: tenants.jp });
  const { summary, id } = storeOf('ours', 'OPEN');
  const operatingHours = [{ day: 'EVERYDAY', availableHours: { from: '10:00', to: '21:00' } }];
  const stores = {
    store: {
      id,
      summary: { ...summary, deliveryPartner: 'uberdirect', timings: { operatingHours } },
    },
    selectedDisposition: 'delivery',
    fulfillment: { asap: false, scheduled: { time: at('21:10:00'), date: '2026-03-04' } },
  } as unknown as RootState['storesReducer'];
  const basket = { requestedDateTime: { isForNow: false, futureDateTime: at('21:10:00') } };
  expect(timeStopOf(basket, stores)).toEqual(stop);
});

// In both cases it is 14:00, the stores still hold 13:00 as the scheduled time, and the basket
// says it is for now. The stale 13:00 alone must not stop the order; it does so once the cart
// state holds it as agreed.
test.each([
  ['a basket that nobody has ordered for later', undefined, undefined],
  ['a basket that was made anew too late', at('13:00:00'), reschedule],
])('the time of the last order has passed, and the next one is %s', (_, missedTime, stop) => {
  jest.useFakeTimers({ now: at('14:00:00') * 1000 });
  const requestedDateTime = { isForNow: false, futureDateTime: missedTime };
  holdState({
    tenantReducer: tenants.au,
    cartReducer: { agreed: missedTime ? { requestedDateTime } : undefined },
  } as never);
  const stores = {
    store: storeOf('ours', 'OPEN'),
    selectedDisposition: 'pickup',
    fulfillment: { asap: false, scheduled: { time: at('13:00:00'), date: '2026-03-04' } },
  } as unknown as RootState['storesReducer'];
  const basket = { requestedDateTime: { isForNow: true, futureDateTime: 0 } };
  expect(timeStopOf(basket, stores)).toEqual(stop);
});
