import { initialState as tenants } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import type { RootState } from '@/store/types';

import { timeStopOf } from './orderTime';

const at = (time: string) => Date.parse(`2026-03-04T${time}+11:00`) / 1000;

const storeOf = (id: string, currentStatus: string) => ({
  id,
  summary: {
    timeZoneIANA: 'Australia/Sydney',
    status: { currentStatus },
    orderingAttribute: { promiseTime: 20, isAsapOrder: true },
  },
});

afterEach(() => jest.useRealTimers());

const reschedule = { stop: 'reschedule', isSlotFull: false, showAsap: true };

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
