/*
 * Checks `isServed` with one store at a time, placed north of a fixed point, against the
 * Australian tenant's own limits: 5.99 km is in reach, 6.01 km is not.
 */
import { initialState } from '@/config/tenants';
import type { StoreRecord } from '@/records/store';

import { isServed } from './servingStores';

const home = { latitude: -35.28, longitude: 149.13 };
/**
 * In degrees of latitude, one of which spans about 111.195 km.
 */
const KILOMETRE = 1 / 111.195;

const storeAt = (kilometres: number, channel = 'app', services = ['delivery']): StoreRecord => ({
  id: 'AU101',
  location: { ...home, latitude: home.latitude + kilometres * KILOMETRE },
  availableServicesPerChannel: [{ channel, services }],
});

test.each([
  ['in reach', storeAt(5.99), true],
  ['too far away', storeAt(6.01), false],
  ['that only hands orders out', storeAt(1, 'app', ['pickup']), false],
  ['that delivers for another channel', storeAt(1, 'web'), false],
  ['without a position', { ...storeAt(1), location: undefined }, false],
])('a store %s', (_, store, expected) => {
  expect(isServed(home, [store], initialState.au)).toBe(expected);
});
