/*
 * Follows a point on its way to a list of stores: to the geohash cells around it, to batches for
 * the distance service, and to stores sorted by metres and filtered by order type, distance and
 * drive time. The search centre is shared module state that calculateGH sets and checkAndProceed
 * reads when it gets no point of its own, so tests that sort must set it first. Small builders
 * make store records with just the fields that a case needs.
 */
import type { StoreRecord } from '@/records/store';
import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import { boundingCoordinates, encodeGeohash, straightLineDistance } from './geohash';
import {
  calculateDistance,
  calculateGH,
  checkAndProceed,
  getDayPartDriveTime,
  getSortedNearbyStores,
} from './geoToSearch';

/**
 * Nothing is dispatched, but each call still moves the shared search centre.
 */
const cells = (lat: number, lon: number, distanceFromCurrentLoc = 10) =>
  calculateGH({ lat, lon, distanceFromCurrentLoc, callApi: false });

const offering = (...services: string[]) => [{ channel: 'app', services }];

const store = (id: string, fields: Partial<StoreRecord> = {}): StoreRecord => ({
  id,
  availableServicesPerChannel: offering('pickup', 'delivery'),
  ...fields,
});

/**
 * The shape of a measured distance, as opposed to a plain number of metres. An empty text in it
 * counts as 0, since Number('') is 0.
 */
const driven = (id: string, metres: number | '', seconds: number | '') =>
  store(id, {
    distance: {
      distance: { text: '', value: metres },
      duration: { text: '', value: seconds },
      status: 'OK',
    },
  });

const ids = (stores: StoreRecord[] | null) => stores?.map(({ id }) => id);

test('a cell is named by the standard alphabet', () => {
  expect(encodeGeohash(57.64911, 10.40744, 11)).toBe('u4pruydqqvj');
  expect(() => encodeGeohash('north' as never, 10)).toThrow('Invalid geohash');
});

test.each([
  [-33.8688, 151.2093, 'r3gx r3gq r3gw r3gr'],
  [28.6139, 77.209, 'ttnf ttng'],
])('the cells around %d, %d are %s, each once', (latitude, longitude, expected) => {
  // The order is that of the points: own cell, south-west, north-east, south-east, north-west. In
  // the first row the north-east corner lies in the own cell r3gx, so the set drops it and four
  // remain.
  expect(cells(latitude, longitude).join(' ')).toBe(expected);
});

test('a search without an area is one of its own cell', () => {
  // With a radius of 0 the corners fall on the point itself.
  expect(cells(-33.8688, 151.2093, 0)).toEqual(['r3gx']);
});

test('boxes go round the earth and stop at its poles', () => {
  const [west, east] = boundingCoordinates({ latitude: 0, longitude: 179.99 }, 10_000);
  // The box is about 0.09 degrees wide to each side: east becomes 180.08 and wraps to -179.92,
  // while west stays at 179.90.
  expect(west.longitude).toBeGreaterThan(east.longitude);
  const [south, north] = boundingCoordinates({ latitude: 89.99, longitude: 0 }, 10_000);
  expect([south.longitude, north.longitude, north.latitude]).toEqual([-180, 180, 90]);
  // The centre is moved before the bounds are checked, so it stays at 95, 0 after the throw.
  expect(() => cells(95, 0)).toThrow('Invalid bounds');
});

test('the stores of every cell are asked for through the store', () => {
  const dispatch = holdState();
  calculateGH({ lat: 28.6139, lon: 77.209, distanceFromCurrentLoc: 10 });
  // Cleared before the expectation, which throws when it fails and would otherwise leave the
  // handle to the tests that follow.
  setStoreHandle(null);
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.geohash)).toEqual(['ttnf', 'ttng']);
});

test('one degree along the equator is about 111 km', () => {
  const metres = straightLineDistance({ latitude: 0, longitude: 0 }, { latitude: 0, longitude: 1 });
  // 6,371,000 m times pi / 180 is about 111,195 m, or 1112 hundreds.
  expect(Math.round(metres / 100)).toBe(1112);
});

test('the distance service is asked for 25 stores at a time', () => {
  const stores = Array.from({ length: 26 }, (_, index) =>
    store(String(index), { location: { latitude: index, longitude: -0.5 } }),
  );
  const { storesSets, destinationsCoordsList, originCoords } = calculateDistance({
    origin: { lat: -33.5, lon: 151 },
    stores,
  });
  expect(storesSets.map(({ length }) => length)).toEqual([25, 1]);
  // The second batch holds just the store with index 25, so there is no "|" in its text.
  expect(destinationsCoordsList[1]).toBe('25,-0.5');
  expect(originCoords).toBe('-33.5,151');
});

describe('the nearest stores', () => {
  // Without a longitude the store has no location, and its distance becomes NaN.
  const at = (id: string, longitude?: number) =>
    store(id, longitude === undefined ? {} : { location: { latitude: 0, longitude } });

  // The centre outlives a test, and the distances below are measured from 0, 0.
  beforeEach(() => cells(0, 0));

  test('come in order of distance, as copies', () => {
    // Sorting this array in place would throw. The freeze is shallow, so the stores themselves
    // need the check for a missing `distance` below.
    const stores = Object.freeze([
      at('nowhere'),
      at('far', 0.2),
      at('near', 0.01),
    ]) as StoreRecord[];
    const sorted = checkAndProceed({ stores, filterNearByStores: false });
    expect(ids(sorted)).toEqual(['near', 'far', 'nowhere']);
    expect(Math.round(sorted?.[0].distance as number)).toBe(1112);
    expect(stores[2]).not.toHaveProperty('distance');
    // 0.2 degrees are about 22 km, and NaN is never within a limit.
    expect(ids(checkAndProceed({ stores, distanceInMtrs: 5000 }))).toEqual(['near']);
    expect(checkAndProceed({ stores: [], distanceInMtrs: 5000 })).toBeNull();
  });

  test('bring their own limits unless one is given', () => {
    const limited = store('limited', {
      distance: 900,
      additionalAttributes: [
        { key: 'DeliveryDistance', value: '500' },
        { key: 'PickupDistance', value: '1000' },
      ],
    });
    const find = (disposition: string, distanceInMtrs?: number) =>
      ids(getSortedNearbyStores({ stores: [limited], disposition, distanceInMtrs, driveTime: 12 }));
    expect(find('pickup')).toEqual(['limited']);
    // 900 m exceed the store's 500 for delivery. The result is null, which `ids` turns into
    // undefined.
    expect(find('delivery')).toBeUndefined();
    // The given 1000 replaces the store's 500. A plain number of metres has no duration, so the
    // drive counts as 0 seconds.
    expect(find('Delivery', 1000)).toEqual(['limited']);
  });

  test('offer the order type on the first entry of their channel', () => {
    const availableServicesPerChannel = [...offering('pickup'), ...offering('dine-in')];
    const stores = [store('S', { distance: 1, availableServicesPerChannel })];
    const find = (disposition: string) =>
      getSortedNearbyStores({ stores, disposition, distanceInMtrs: 10 });
    expect(find('pickup')).toHaveLength(1);
    // Both entries belong to the channel "app", and the lookup stops at the first.
    expect(find('dine-in')).toBeNull();
  });

  test('deliver from where the drive is shortest', () => {
    const stores = [driven('A', 900, 300), driven('B', 950, 120), driven('C', '', 120)];
    const find = (driveTime?: number) =>
      ids(
        getSortedNearbyStores({
          stores: [...stores, driven('too far', 1, 800)],
          disposition: 'delivery',
          distanceInMtrs: 1000,
          numberOfStores: 2,
          driveTime,
        }),
      );
    // 12 minutes are 720 seconds, which drops the store with 800. B and C tie at 120 and keep
    // their order, and A with 300 is cut off by the limit of two.
    expect(find(12)).toEqual(['B', 'C']);
    // Without a drive time the limit is NaN, and no store passes the comparison.
    expect(find()).toBeUndefined();
  });
});

test('the drive time is that of the day part on the clock of the store', () => {
  // A Monday, 23:30 in UTC: Tuesday 08:30 in Tokyo, still Monday 23:30 in London, and Monday 18:30
  // in Toronto, where neither row fits and the summary's own 20 counts.
  jest.useFakeTimers({ now: new Date('2026-03-02T23:30:00Z') });
  const summary = (timeZoneIANA: string) => ({
    timeZoneIANA,
    driveTime: 20,
    dayPartDriveTime: [
      { dayOfWeek: 'TUESDAY', dayPart: 'BREAKFAST', driveTime: 8 },
      { dayOfWeek: 'EVERYDAY', dayPart: 'DINNER', driveTime: 15 },
    ],
  });
  const driveTime = (zone: string) => getDayPartDriveTime({ summary: summary(zone) as never });
  expect(driveTime('Asia/Tokyo')).toBe(8);
  expect(driveTime('Europe/London')).toBe(15);
  expect(driveTime('America/Toronto')).toBe(20);
  expect(getDayPartDriveTime({})).toBe(35);
  jest.useRealTimers();
});
