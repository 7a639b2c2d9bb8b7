/*
 * Pins down the rules for showing favourite stores with their status and distance, and for writing
 * out a saved address. The fixtures are bare objects, some cast to the record types, that hold
 * little more than the fields each rule reads. Each case table changes one input at a time, so a
 * failing row points to the branch that broke.
 */
import { getStreetAddress } from '@/features/stores';
import type { OrderPlace, SavedAddress } from '@/records/place';

import { favouriteStatusRequests, referencePoint } from './favouriteStores';
import { savedAddressText } from './savedAddressText';

// Empty lines leave no stray comma, and a missing list gives an empty string instead of undefined.
// The comma that joins two lines has no blank after it.
test.each([
  [['', 'High Street'], 'High Street'],
  [['Unit 3', ''], 'Unit 3'],
  [['Unit 3', 'High Street'], 'Unit 3,High Street'],
  [undefined, ''],
])('the street of %j is "%s"', (addressLines, street) => {
  expect(getStreetAddress({ addressLines })).toBe(street);
});

test('a delivery is asked for with its address, also where favourites are for collecting', () => {
  const deliveryAddress = {
    addressLines: ['', 'High Street'],
    city: 'C',
    state: 'S',
    pinCode: '1',
  };
  const ask = (orderType: string) =>
    favouriteStatusRequests([{ storeBasic: { id: 'AU101' } }], {
      orderType,
      deliveryAddress: { ...deliveryAddress, country: '' },
      isPickupOnly: true,
    });
  const entry = { storeId: 'AU101', channel: 'app', service: 'pickup' };
  // The pickup request leaves out the address although one was given.
  expect(ask('pickup')).toEqual([entry]);
  const dropoffAddress = { city: 'C', state: 'S', street: 'High Street', zipcode: '1' };
  // Only the service is overridden for a pickup-only country: the entry still says pickup, while
  // the address of the delivery stays in the request.
  expect(ask('delivery')).toEqual([{ ...entry, dropoffAddress }]);
});

describe('favourites are measured', () => {
  const [home, work, shop] = [1, 2, 3].map((latitude) => ({ latitude, longitude: 10 }));
  const savedAt = (location: object, isPrimary: boolean) =>
    ({ location, isPrimary }) as SavedAddress;
  // The default address stands second on purpose: a rule that took the first entry would answer
  // latitude 2 instead of 1.
  const addresses = [savedAt(work, false), savedAt(home, true)];
  const place = { geometry: { location: { lat: 4, lng: 10 } } } as OrderPlace;
  // Store and place lie at latitudes 3 and 4, so the expected value tells which of the two was
  // read.
  const order = { store: { location: shop }, geolocationResult: [place] };

  test.each([
    ['from the default address', false, 'pickup', home],
    ['from the store of the order', true, 'pickup', shop],
    ['from where the order goes', true, 'delivery', { latitude: 4, longitude: 10 }],
  ])('%s', (_, isLocalised, disposition, expected) => {
    expect(referencePoint(isLocalised, { ...order, disposition }, addresses)).toEqual(expected);
  });

  // Each row takes away just the source that its branch reads and leaves the others filled, which
  // shows that no branch falls back on another one.
  test.each([
    ['a default address', false, { ...order, disposition: '' }],
    ['a place', true, { ...order, disposition: 'delivery', geolocationResult: [] }],
    ['a store', true, { ...order, disposition: 'pickup', store: {} }],
  ])('from nowhere without %s', (_, isLocalised, without) => {
    expect(referencePoint(isLocalised, without, [savedAt(work, false)])).toBeUndefined();
  });
});

test.each([
  [{ isByPrefecture: false, hasFlatRow: true }, 'High Street\nCivic, ACT'],
  [{ isByPrefecture: false, hasFlatRow: false }, 'Unit 3, High Street\nCivic, ACT'],
  [{ isByPrefecture: true, hasFlatRow: true }, 'Unit 3\nHigh Street'],
])('laid out as %j, an address without postal code reads %j', (layout, text) => {
  // The blank third line and the postal code, here the text "null", must both leave no trace in
  // the result.
  const address = { addressLines: ['Unit 3', 'High Street', ''], city: 'Civic', state: 'ACT' };
  expect(savedAddressText({ ...address, pinCode: 'null' } as SavedAddress, layout)).toBe(text);
});
