/*
 * Checks where a past order is repeated. The first tests call `placesOf` directly, for the point
 * of a delivery and for the member's saved address with its pin. The last runs `startReorder`
 * against a fake backend and reads the store from the popup that would open. Waiting is mocked
 * away, so a store that never answers can be tested without delay.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { storesSubsystem } from '@/features/stores/store';
import { sampleStatus } from '@/features/stores/testing/sampleStores';
import type { Order } from '@/records/order';
import type { SavedAddress } from '@/records/place';
import navigation from '@/routes/navigation';
import { testStore } from '@/store/testing/testStore';

import { historySubsystem } from '../store';
import { placesOf, startReorder } from './start';

// As if everything took long: what has come by the time it is needed still counts.
jest.mock('@/auth/pause', () => ({ pause: async () => undefined }));

// Coordinates may arrive as text and have to come out as numbers: '-35.28' becomes -35.28. An
// order without a point gets no geometry instead of an invented one.
test.each([
  [{ latitude: '-35.28', longitude: 149.13 }, { location: { lat: -35.28, lng: 149.13 } }],
  [undefined, undefined],
])('a past delivery to the point %j is repeated at %j', (location, geometry) => {
  // The empty first line is deliberate: the address has to come through as the order holds it.
  const deliveryAddress = {
    addressLines: ['', '48 Northbourne Avenue'],
    city: 'Canberra',
    location,
  };
  const [place] = placesOf({ service: 'delivery', deliveryAddress } as Order);
  expect(place).toMatchObject({ isHome: true, deliveryAddress });
  expect(place.geometry).toEqual(geometry);
});

// The saved address counts only if it is recognisably the order's own. If it is, its pin replaces
// the one stored with the order.
test('a past delivery is repeated to where the member has moved the pin of its saved address', () => {
  const lines = { name: 'Home', addressLines: ['5', '9 Talat Road', 'Phra Nakhon'] };
  const order = {
    service: 'delivery',
    deliveryAddress: { ...lines, location: { latitude: 13.7, longitude: 100.5 } },
  } as Order;
  // The pin lies 0.001 degrees further north, which is about 110 metres.
  const saved = { ...lines, id: 'A', location: { latitude: 13.701, longitude: 100.5 } };
  // Gives the pin of the first place, for an address book that holds just the given entries.
  const pinOf = (...book: object[]) =>
    placesOf(order, book as SavedAddress[])[0].deliveryAddress?.location;
  expect(pinOf(saved)).toEqual(saved.location);
  // The form writes the area into the street's line.
  const written = { ...saved, addressLines: ['5', '9 Talat Road, Phra Nakhon'] };
  expect(pinOf(written)).toEqual(saved.location);
  // Ten times as far, about 1.1 kilometres. With the same name and the same lines the distance
  // does not matter, and the moved pin is still taken.
  const far = { latitude: 13.71, longitude: 100.5 };
  expect(pinOf({ ...saved, location: far })).toEqual(far);
  // None of these may replace the order's pin: an entry without a point, one of another name,
  // another number, another street, and one whose lines are written differently and whose pin is
  // far away too. The last shows that a differing spelling is accepted only with a pin nearby.
  for (const other of [
    { location: undefined },
    { name: 'Work' },
    { addressLines: ['6', '9 Talat Road'] },
    { addressLines: ['5', '11 Talat Road'] },
    { ...written, location: far },
  ]) {
    expect(pinOf({ ...saved, ...other })).toEqual(order.deliveryAddress?.location);
  }
});

const addressIn = (street: string) => ({ addressLines: [street], city: 'Canberra' });
/**
 * The store as the order remembers it, which is what the reorder falls back on.
 */
const oldStore = { storeId: '1', name: 'Vyn Old Street', address: addressIn('1 Old Street') };
const past = { id: 'O1', service: 'pickup', store: oldStore } as Order;
/**
 * The same id with a new name and street, so the result shows which of the two sources was used.
 */
const moved = {
  id: '1',
  displayNames: [{ lang: 'en', value: 'Vyn New Street' }],
  localAddress: [{ lang: 'en', address: addressIn('2 New Street') }],
  location: { latitude: -35.3, longitude: 149.1 },
};

// The third column is what the backend returns for the store's details: a full record, an answer
// without one, or undefined for no answer at all. In the last row the order holds no store of its
// own, so name and address can come only from the backend.
test.each([
  ['has moved', past, { basicDetails: moved }, 'Vyn New Street', '2 New Street'],
  ['cannot be read today', past, {}, 'Vyn Old Street', '1 Old Street'],
  ['does not answer', past, undefined, 'Vyn Old Street', '1 Old Street'],
  [
    'the order names only by its id',
    { ...past, store: undefined, storeId: '1' },
    { basicDetails: moved },
    'Vyn New Street',
    '2 New Street',
  ],
])('whoever orders again from a store that %s', async (_, order, details, name, street) => {
  const { store, rehydrated } = testStore([storesSubsystem, historySubsystem]);
  // The store has to be restored first, or the saved state could arrive in the middle of the
  // reorder.
  await rehydrated;
  configureApi();
  const answers = { 'stores/status': [sampleStatus('1')], orders: order };
  fakeBackend(({ url }) => {
    // The first key found in the address picks the answer, and a request that matches neither is
    // taken as the one for the details. An empty object is still a body and gets answered, while
    // undefined leaves the request open for good.
    const body = Object.entries(answers).find(([path]) => url.includes(path))?.[1] ?? details;
    return { body, answers: body ? undefined : 'never' };
  });
  // Replaced by an empty function: no page opens, but the call is kept for the check below.
  const open = jest.spyOn(navigation, 'navigateToPopup').mockImplementation();
  await startReorder(store.dispatch, order, { sendsDropoff: false }, () => true);
  // The second argument holds the popup's parameters. Name and street must come from the same
  // source, whichever form the store had there.
  expect(open.mock.lastCall?.[1]).toMatchObject({
    reorder: {
      store: { id: '1', name: [{ value: name }], addresses: [{ address: addressIn(street) }] },
    },
  });
});
