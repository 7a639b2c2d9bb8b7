/*
 * Tests the pure rules that turn a caller's inputs into the pins, selection and region of a map.
 * Most cases begin at `start`, the view after the first inputs, and pass `inputs()` as the earlier
 * state, so that only the named change counts.
 */
import { firstView, followInputs, type MapInputs, type PinnedStore } from './storePins';

/**
 * Takes coordinates of unknown type, so that tests can pass texts as some back ends write them.
 */
const store = (id: string, latitude: unknown, longitude: unknown): PinnedStore => ({
  id,
  location: { latitude, longitude } as PinnedStore['location'],
  name: [{ value: `Vyn ${id}` }],
});

const favourite: PinnedStore = {
  storeBasic: { id: 'F', dname: [{ value: 'Vyn F' }], location: { latitude: 5, longitude: 6 } },
};

/**
 * Builds a new list with new stores at each call, so two results are equal but not identical.
 */
const inputs = (changes: Partial<MapInputs> = {}): MapInputs => ({
  locations: [store('A', 1, 2), store('B', 3, 4), favourite],
  currentIndex: 0,
  isError: false,
  location: {},
  ...changes,
});

const start = followInputs(firstView, inputs());

test('stores become pins, whichever way they are written', () => {
  // The comma becomes a point, and `parseFloat` skips the leading space and stops before "km",
  // which gives 28.5. "north" is no number, so store B gets no pin.
  const locations = [store('A', '-26,2041', ' 28.5 km'), store('B', 'north', 2), favourite];
  const { pins, region } = followInputs(firstView, inputs({ locations }));
  expect(pins).toEqual([
    { id: 'A', title: 'Vyn A', latitude: -26.2041, longitude: 28.5 },
    { id: 'F', title: 'Vyn F', latitude: 5, longitude: 6 },
  ]);
  expect(region).toMatchObject({ latitude: -26.2041, longitudeDelta: 0.1 });
});

test('the map follows the chosen store and keeps its span', () => {
  const zoomed = { ...start, region: { ...start.region!, latitudeDelta: 0.02 } };
  const next = followInputs(zoomed, inputs({ currentIndex: 1 }), inputs());
  expect(next).toMatchObject({ selected: 1, region: { latitude: 3, latitudeDelta: 0.02 } });
  // Index 5 lies outside the three pins, so the first is selected.
  expect(followInputs(start, inputs({ currentIndex: 5 }), inputs()).selected).toBe(0);
});

test('an equal list changes nothing, an empty one only the middle', () => {
  // `toBe` asks for the very same object: the lists differ by identity, but their pins match, so
  // the view is returned untouched.
  expect(followInputs(start, inputs(), inputs())).toBe(start);
  const none = inputs({ locations: [], location: { lat: 7, lng: '8' } });
  expect(followInputs(start, none, inputs())).toMatchObject({
    pins: start.pins,
    region: { latitude: 7, longitude: 8 },
  });
});

test('without stores to show the map stands where they were looked for, if that is known', () => {
  const known = inputs({ isError: true, location: { lat: 7, lng: 8 } });
  expect(followInputs(start, known, inputs()).region).toMatchObject({ latitude: 7 });
  // Here the region is dropped and not kept from before, which tells the component to draw no map.
  expect(followInputs(start, inputs({ isError: true }), inputs()).region).toBeUndefined();
});
