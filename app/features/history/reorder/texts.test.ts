/*
 * Checks the closing verdict at two times before a ten o'clock close, under three countries'
 * settings: 21:20 still passes, while 21:40 already counts as too late for an order.
 */
import { initialState as tenants } from '@/config/tenants';
import { sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import { holdState } from '@/store/testing/holdState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { reorderStoreClosed } from './texts';

const operatingHours = [{ day: 'EVERYDAY', availableHours: { from: '10:00', to: '22:00' } }];
const summary = sampleSummary({ timings: { operatingHours } });

afterEach(() => void jest.useRealTimers());

test.each([
  ['21:20', 'in', false, false],
  ['21:40', 'in', true, true],
  // Another store can be chosen there …
  ['21:40', 'au', true, true],
  // … and here another time as well.
  ['21:40', 'ca', false, true],
] as const)('at %s in %s, a store that closes at ten', (time, country, isClosed, hasMessage) => {
  holdState();
  // The wall time is read in the store's own time zone, so the outcome does not depend on the zone
  // of the machine that runs this.
  jest.useFakeTimers({ now: DayJsUtil.tz(`2026-03-04 ${time}`, summary.timeZoneIANA).valueOf() });
  const verdict = reorderStoreClosed(sampleStore('1', { summary }), 'pickup', tenants[country]);
  expect([verdict.reOrderStoreClosed, verdict.errorMsg !== '']).toEqual([isClosed, hasMessage]);
});
