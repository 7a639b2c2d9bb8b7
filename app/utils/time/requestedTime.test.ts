/*
 * Fixes what the order-time functions answer when it is noon in Sydney. Some answers come from the
 * held state, which `hold` fills with a tenant, an order type and a store; others from a store
 * summary or record that is passed in. `hold` runs with its defaults before each test, and a test
 * that needs another setting calls it again.
 */
import type { TenantRecord } from '@/config/tenants/types';
import type { StoreRecord, StoreSummary } from '@/records/store';
import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import {
  checkIfUnvailLessThanOperatingCloseHour,
  getActiveOrders,
  getBasketRequestedDateTime,
  getCanPlaceOrder,
  getExclusionPayload,
  getFullfillmentData,
  getOpenLater,
  getStoreCurrentTime,
} from './requestedTime';

const SYDNEY = 'Australia/Sydney';
/** Noon in Sydney, and still the day before in New York. */
const NOON = Date.parse('2024-05-02T02:00:00Z');
const now = NOON / 1000;

interface Setting {
  tenant?: object;
  schedulable?: string[];
  disposition?: string;
  isAsapOrder?: boolean;
  needsFlag?: boolean;
}

/**
 * `more` comes after `isViewMenuDisabled`, so a case can override that flag, even with undefined,
 * but before `componentOptions`, which it cannot replace.
 */
const tenantOf = (schedulable: string[], more: object = {}, needsFlag = false) =>
  ({
    isViewMenuDisabled: false,
    ...more,
    componentOptions: {
      app: {
        scheduledDelivery: { allowScheduleOrderForDispositions: schedulable },
        storeSearch: { asapFlagFromOloAdminRequired: needsFlag },
      },
    },
  }) as unknown as TenantRecord;

function hold({
  tenant,
  schedulable = ['pickup'],
  disposition = 'pickup',
  isAsapOrder,
  needsFlag,
}: Setting = {}) {
  const state = {
    tenantReducer: tenantOf(schedulable, tenant, needsFlag),
    storesReducer: {
      disposition,
      store: { summary: { timeZoneIANA: SYDNEY, orderingAttribute: { isAsapOrder } } },
    },
  };
  holdState(state);
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOON });
  hold();
});
afterEach(() => {
  jest.useRealTimers();
  setStoreHandle(null);
});

const asap = { isForNow: true, futureDateTime: 0 };
const at = (futureDateTime: number) => ({ isForNow: false, futureDateTime });
const noAsap = { needsFlag: true, isAsapOrder: false };

// After the setting come whether ASAP is wanted, the time asked for and the answer. `now + 600`,
// ten minutes ahead, is expected where ASAP cannot be had and no later time is given.
test.each([
  ['ASAP wanted', {}, true, 0, asap],
  ['ASAP wanted where the store refuses it', noAsap, true, 0, at(now + 600)],
  [
    'ASAP refused, but the order type has no schedule',
    { ...noAsap, schedulable: [] },
    true,
    0,
    asap,
  ],
  ['a time ahead', {}, false, now + 3600, at(now + 3600)],
  ['a time that has passed', {}, false, now - 1, asap],
  ['a passed time where ASAP is refused', noAsap, false, now - 1, at(now + 600)],
  [
    'dine-in is always ASAP here',
    { disposition: 'dine-in', tenant: { dineInAsapCheck: true } },
    false,
    now + 3600,
    asap,
  ],
  ['menus cannot be viewed', { tenant: { isViewMenuDisabled: undefined } }, true, 0, at(now + 600)],
])('requested time: %s', (_, setting, isAsapWanted, time, requested) => {
  hold(setting);
  expect(getBasketRequestedDateTime(isAsapWanted, time, 'store')).toEqual(requested);
});

/**
 * The slot runs from 18:00 on 2 May to 01:00 on the 3rd, so its end reads smaller than its start.
 * `more` is spread last and replaces whole fields, `timings` included.
 */
const summary = (more: Partial<StoreSummary> = {}, from = '18:00', to = '01:00') =>
  ({
    status: { currentStatus: 'CLOSED', message: '' },
    timeZoneIANA: SYDNEY,
    timings: {
      scheduled: { date: '2024-05-02', periods: [{ interval: 60, startEndTime: { from, to } }] },
      futureDates: [],
    },
    ...more,
  }) as unknown as StoreSummary;

test('a closed store with slots left takes an order for exactly their span, also past midnight', () => {
  // 15:00 UTC is 01:00 on the 3rd in Sydney. That second is still accepted and the next is not,
  // whichever clock format the tenant uses.
  const oneAtNight = Date.parse('2024-05-02T15:00:00Z') / 1000;
  for (const is24HoursFormatEnabled of [false, true]) {
    const tenant = { is24HoursFormatEnabled };
    const canPlace = (time: number) => getCanPlaceOrder({ summary: summary() }, tenant, { time });
    expect([oneAtNight - 3600, oneAtNight, oneAtNight + 1].map(canPlace)).toEqual([
      true,
      true,
      false,
    ]);
  }
  // Spaces and capitals in the status make no difference, and an open store needs no requested
  // time.
  const open = summary({ status: { currentStatus: ' Open ' } });
  expect(getCanPlaceOrder({ summary: open }, {}, undefined)).toBe(true);
  expect(getCanPlaceOrder(undefined, undefined, undefined)).toBe(false);
});

test('a store that does not open again today offers only other dates', () => {
  hold({ tenant: { storeCloseStatusMessages: ['EMERGENCY'] } });
  // The message carries more than the listed word, so comparing the whole text with the tenant's
  // list would not find it.
  const status = { currentStatus: 'CLOSED', message: 'EMERGENCY || flood' };
  expect(getOpenLater(summary({ status }))).toEqual({ openToday: false, showSchedule: false });
});

describe('a store that closes for part of the day', () => {
  // The closures overlap, and the one that ends last decides: until 16:00 leaves time before
  // 22:00, until 22:00 leaves none, although the first ends at 15:00. 2 May 2024 is a Thursday,
  // the day that has hours here.
  const store = (closedUntil: string, currentStatus = 'OPEN'): StoreRecord => ({
    summary: summary({
      status: { currentStatus },
      orderingAttribute: { isFutureDateOrder: false, isFutureTimeOrder: false },
      timings: {
        asap: null,
        scheduled: {
          date: '2024-05-02',
          periods: [],
          unavailibilities: [
            { from: '14:00', to: '15:00' },
            { from: '14:30', to: closedUntil },
          ],
        },
        futureDates: [],
        operatingHours: [{ day: 'THURSDAY', availableHours: { from: '09:00', to: '22:00' } }],
      },
    }),
  });

  test.each([
    ['opens again before it closes', store('16:00'), 'pickup', true],
    ['does not open again', store('22:00'), 'pickup', false],
    ['is closed now', store('16:00', 'CLOSED'), 'pickup', false],
    ['has no schedule for the order type', store('16:00'), 'delivery', false],
    ['takes orders for later anyway', { summary: summary() }, 'pickup', true],
  ])('%s', (_, record, disposition, offered) => {
    expect(checkIfUnvailLessThanOperatingCloseHour(record, tenantOf(['pickup']), disposition)).toBe(
      offered,
    );
  });
});

test('the store’s clock and date are not the device’s', () => {
  expect(getStoreCurrentTime('YYYY-MM-DD HHmm')).toBe('2024-05-02 1200');
  // Without a scheduled time the answer turns to ASAP and gains the store's date and the present
  // second, while `key` is kept.
  expect(getFullfillmentData({ asap: false, scheduled: { key: 'x' } }, 'YYYY-MM-DD')).toEqual({
    asap: true,
    scheduled: { key: 'x', date: '2024-05-02', time: now },
  });
});

test('exclusions are asked for the time of the order', () => {
  // An explicit false is what selects the scheduled time; undefined counts as ASAP. With false and
  // no time the start is an empty string.
  const payload = (asapOrder?: boolean, time?: number) =>
    getExclusionPayload('s', 'pickup', SYDNEY, { asap: asapOrder, scheduled: { time } })
      .startDateInEpoch;
  expect([payload(undefined, 5), payload(true, 5), payload(false, 5), payload(false)]).toEqual([
    now,
    now,
    5,
    '',
  ]);
});

test('an order stays active for a calendar day of the store', () => {
  const order = (hours: number) => ({
    fulfillmentDateTime: now - hours * 3600,
    store: { storeId: '', timeZoneIANA: SYDNEY },
  });
  expect([23, 25].map((hours) => getActiveOrders(order(hours)))).toEqual([true, false]);

  // The night that puts the clocks back has 25 hours.
  jest.setSystemTime(Date.parse('2024-04-07T01:30:00Z'));
  // This noon is 01:00 UTC, and the present is 11:30 after the change: 24.5 hours have passed, but
  // noon has not come round again, so a fixed limit of 24 hours would fail here.
  const lastNoon = Date.parse('2024-04-06T01:00:00Z') / 1000;
  expect(getActiveOrders({ ...order(0), fulfillmentDateTime: lastNoon })).toBe(true);
});
