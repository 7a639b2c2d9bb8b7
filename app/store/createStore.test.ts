/*
 * Tests the store as a whole: its slices, what survives a restart, the reset of all slices, and
 * the watchers. A restart is played by creating a store over a storage object that already holds a
 * record, or by creating a second store over what the first one wrote. Restoring is asynchronous,
 * so these tests await `rehydrated` before they look at the state. The watcher tests hold their
 * workers on promises that they resolve by hand, which fixes the order of the answers.
 */
import { waitFor } from '@testing-library/react-native';

import { clearReduxStore, setUserParams } from '@/store/appState';
import { type KeyValueStorage, persistanceStorage, store as handle } from '@/store/handle';
import { transformData } from '@/store/persistence';
import { reducerCalbackFunction } from '@/store/rootReducer';
import { sliceKeys } from '@/store/sliceKeys';
import { defineSubsystem, every, latest } from '@/store/subsystem';
import { memoryStorage, settle, testStore } from '@/store/testing/testStore';
import { recordedCalls } from '@/platform/recorder';

/**
 * Builds a reducer that merges `change` into its slice. Each slice built this way hears the same
 * `CHANGE`, so a field meant for one lands in the others too; expectations after it use
 * `toMatchObject` or pick single fields.
 */
const reducerOf =
  <State>(initial: State) =>
  (state: State = initial, action: { type: string; change?: Partial<State> }): State =>
    action.type === 'CHANGE' ? { ...state, ...action.change } : state;

/**
 * `newField` is left out of the stored records below, so it can only come from this initial state.
 */
const profile = { isLoading: false, basic: null, newField: 'from the update', menuResponse: {} };
const stores = { isStoreStatusLoading: false, timeSlotsLoader: false, selected: null };

const subsystem = defineSubsystem({
  name: 'test',
  slices: { profileReducer: reducerOf(profile), storesReducer: reducerOf(stores) },
});

test('has every slice from the start, empty where nobody has built it yet', () => {
  // `handle` and `persistanceStorage` are live bindings, null only until a store is created. This
  // test therefore has to stay the first in the file to create one.
  expect(handle).toBeNull();
  expect(persistanceStorage).toBeNull();
  const { store } = testStore([subsystem]);

  const { _persist, ...slices } = store.getState();
  expect(Object.keys(slices)).toEqual([...sliceKeys]);
  expect(slices.cartReducer).toEqual({});
  expect(handle).toBe(store);
  expect(persistanceStorage).not.toBeNull();
});

describe('persistence', () => {
  // Imitates the stored format, in which each slice is a JSON text inside the outer JSON: `{ a: {
  // b: 1 } }` becomes `{"a":"{\"b\":1}"}`.
  const root = (slices: object) => {
    const texts = Object.entries(slices).map(([key, slice]) => [key, JSON.stringify(slice)]);
    return JSON.stringify(Object.fromEntries(texts));
  };

  test('brings back what lasts: no spinner, new fields, no menu in the profile', async () => {
    const storage = memoryStorage({
      'persist:root': root({
        appStateReducer: { userStatus: { loggedIn: true, localized: true }, screenName: 'Cart' },
        profileReducer: { isLoading: true, basic: { firstName: 'Ann' } },
        storesReducer: { isStoreStatusLoading: true, timeSlotsLoader: true, selected: 'S1' },
        cartReducer: null,
        menuReducer: { notPersisted: true },
      }),
    });
    const { store, rehydrated } = testStore([subsystem], storage);
    await rehydrated;

    const state = store.getState();
    expect(state._persist?.rehydrated).toBe(true);
    expect(state.appStateReducer).toMatchObject({
      userStatus: { loggedIn: true, localized: true },
      screenName: 'Cart',
      bucketProperty: {},
    });
    // `menuResponse` is missing although the initial profile has it. `toEqual` would also accept
    // the field with the value undefined.
    expect(state.profileReducer).toEqual({
      isLoading: false,
      basic: { firstName: 'Ann' },
      newField: 'from the update',
    });
    expect(state.storesReducer).toEqual({ ...stores, selected: 'S1' });
    // The stored null gives way to the empty initial slice, and the stored menu is ignored because
    // that slice is not persisted.
    expect(state.cartReducer).toEqual({});
    expect(state.menuReducer).toEqual({});
  });

  test('forgets the dish of a link, also where an older version has stored it', async () => {
    const stored = { 'persist:root': root({ cartReducer: { addCartFlag: true, itemIndex: 1 } }) };
    const { store, rehydrated } = testStore([subsystem], memoryStorage(stored));
    await rehydrated;
    const { cartReducer } = store.getState();
    expect(cartReducer).toEqual({ itemIndex: 1 });
    // The first half covers restoring. `transformData` runs on the way into the storage, so
    // calling it directly covers writing.
    expect(transformData({ ...cartReducer, addCartFlag: true }, 'cartReducer')).toEqual(
      cartReducer,
    );
  });

  test('takes the initial record where something else is stored in its place', async () => {
    const appStateReducer = { userStatus: null, dispositions: 'junk', locationEnabled: null };
    const storage = memoryStorage({ 'persist:root': root({ appStateReducer }) });
    const { store, rehydrated } = testStore([subsystem], storage);
    await rehydrated;
    // The two fields of the wrong type fall back, but null stays in `locationEnabled`, although
    // its initial value is false: null is a valid state there.
    expect(store.getState().appStateReducer).toMatchObject({
      userStatus: { loggedIn: false },
      dispositions: [],
      locationEnabled: null,
    });
  });

  test('starts afresh from a record that cannot be read', async () => {
    const complaints = jest.spyOn(console, 'error').mockImplementation();
    const { store, rehydrated } = testStore([subsystem], memoryStorage({ 'persist:root': '{"a' }));
    await rehydrated;
    expect(store.getState().profileReducer).toEqual(profile);
    complaints.mockRestore();
  });

  /** Like Android's storage, which stores an entry above 2 MB, but fails to read it. */
  const smallStorage = (stored: Record<string, string>): KeyValueStorage => ({
    ...memoryStorage(stored),
    // Only reading is replaced; writes still reach `stored`, however long the text. For an absent
    // key the comparison with undefined is false, and the result is null.
    getItem: async (key) => {
      if (stored[key]?.length > 2_000_000) throw new Error('Row too big to fit into CursorWindow');
      return stored[key] ?? null;
    },
  });

  test('a member of many years finds everything again, and every order is still counted', async () => {
    // Each order holds 7 × 800 = 5,600 characters of food, so 500 of them make 2.8 million, more
    // than `smallStorage` can read back. Places count from the newest order, one day apart; odd
    // ones are pickup, even ones catering.
    const pastOrders = Array.from({ length: 500 }, (_, place) => ({
      id: `O${place}`,
      service: place % 2 ? 'pickup' : 'catering',
      orderedOn: 1_700_000_000 - place * 86_400,
      foodLines: [{ item: { name: 'Burger '.repeat(800) } }],
    }));
    const signedIn = defineSubsystem({
      name: 'test',
      slices: {
        profileReducer: reducerOf({ ...profile, pastOrders }),
        storesReducer: reducerOf(stores),
      },
    });
    const stored: Record<string, string> = {};
    const first = testStore([signedIn], smallStorage(stored));
    await first.rehydrated;
    first.store.dispatch({ type: 'CHANGE', change: { selected: 'S1' } });
    // Writes at once instead of waiting for the throttle, so the second store finds a complete
    // record.
    await first.persistor.flush();
    // The same array, not a copy: shortening applies to the stored text and leaves the running app
    // its full orders.
    expect(first.store.getState().profileReducer.pastOrders).toBe(pastOrders);

    const { store, rehydrated } = testStore([subsystem], smallStorage(stored));
    await rehydrated;
    const { profileReducer, storesReducer } = store.getState();
    expect(storesReducer).toMatchObject({ selected: 'S1' });
    const restored = profileReducer.pastOrders;
    expect(restored.map(({ id, orderedOn }) => [id, orderedOn])).toEqual(
      pastOrders.map(({ id, orderedOn }) => [id, orderedOn]),
    );
    const whole = restored.filter(({ foodLines }) => foodLines).map(({ id }) => id);
    // Only the 20 newest pickup orders keep their food: place 0 gives O1 and place 19 gives O39.
    // The others come back with at least their id and date.
    expect(whole).toEqual(Array.from({ length: 20 }, (_, place) => `O${place * 2 + 1}`));
  });

  test('starts afresh from an entry that the device cannot read, and replaces it', async () => {
    // The text alone has 2,000,000 characters; the JSON around it takes the entry over the limit,
    // so reading throws.
    const stored = { 'persist:root': root({ storesReducer: { selected: 'x'.repeat(2_000_000) } }) };
    const first = testStore([subsystem], smallStorage(stored));
    await first.rehydrated;
    expect(first.store.getState().storesReducer).toEqual(stores);
    first.store.dispatch({ type: 'CHANGE', change: { selected: 'S1' } });
    await first.persistor.flush();

    const { store, rehydrated } = testStore([subsystem], smallStorage(stored));
    await rehydrated;
    expect(store.getState().storesReducer).toMatchObject({ selected: 'S1' });
  });

  test('stores the persisted slices only, without what is fetched again', async () => {
    const stored: Record<string, string> = {};
    const { store, rehydrated } = testStore([subsystem], memoryStorage(stored));
    await rehydrated;
    const deliveryLocalization = { prefectures: { 13: 'Tokyo' }, postalCodes: {} };
    store.dispatch({ type: 'CHANGE', change: { menuResponse: { id: 'M' }, deliveryLocalization } });
    // The write comes after a throttle interval, so the test polls for it.
    await waitFor(() => expect(stored['persist:root']).toContain('storesReducer'));

    const record = JSON.parse(stored['persist:root']);
    expect(Object.keys(record)).toEqual(expect.arrayContaining(['profileReducer', 'cartReducer']));
    expect(record).not.toHaveProperty('tenantReducer');
    expect(JSON.parse(record.profileReducer)).not.toHaveProperty('menuResponse');
    // The field is stored with its two tables emptied rather than left out, so its shape is still
    // there after a restart.
    expect(JSON.parse(record.storesReducer).deliveryLocalization).toEqual({
      prefectures: {},
      postalCodes: {},
    });
    expect(store.getState()).toMatchObject({
      profileReducer: { menuResponse: { id: 'M' } },
      storesReducer: { deliveryLocalization },
    });
  });
});

test('one action sets every slice back', () => {
  // Works on the root reducer alone, without storage or watchers; the unknown action `START` makes
  // each slice return its initial state.
  const reducer = reducerCalbackFunction();
  const initial = reducer(undefined, { type: 'START' });
  const changed = reducer(initial, setUserParams({ loggedIn: true }));
  expect(changed.appStateReducer.userStatus).toEqual({ loggedIn: true, localized: false });
  expect(reducer(changed, clearReduxStore())).toEqual(initial);
});

describe('watchers', () => {
  interface Ask {
    type: string;
    id: string;
    errorCallback?: () => void;
  }
  // Holds the resolver of each waiting worker by id. Two waiting workers with one id would
  // overwrite each other's entry, so the tests use distinct ids.
  const open = new Map<string, () => void>();
  const answered: string[] = [];

  // Stops at the promise until a test opens it. A cancelled run never gets past the yield, so its
  // id doesn't reach `answered`.
  function* worker({ id }: Ask) {
    yield new Promise<void>((resolve) => open.set(id, resolve));
    if (id === 'broken') throw new Error('no such field');
    answered.push(id);
  }

  // The two watchers of `BOTH` are listed against their `start` numbers, so the order of the list
  // can't make the test pass.
  const watched = defineSubsystem({
    name: 'test',
    watchers: [
      latest('latestSaga', 'LATEST', worker, { failure: 'LATEST_FAILURE' }),
      every('everySaga', 'EVERY', worker),
      latest('secondSaga', 'BOTH', () => answered.push('second'), { start: 2 }),
      latest('firstSaga', 'BOTH', () => answered.push('first'), { start: 1 }),
    ],
  });

  beforeEach(() => {
    answered.length = 0;
    open.clear();
  });

  test('latest keeps the last of two quick actions, every keeps all three', async () => {
    const { store } = testStore([watched]);
    for (const id of ['1', '2']) store.dispatch({ type: 'LATEST', id });
    for (const id of ['a', 'b', 'c']) store.dispatch({ type: 'EVERY', id });
    // Run 1 was cancelled when 2 arrived, so opening it has no effect. The rest finish in the
    // order of opening, not of dispatch: 2, c, a, b.
    for (const id of ['2', '1', 'c', 'a', 'b']) open.get(id)?.();
    await settle();
    expect(answered).toEqual(['2', 'c', 'a', 'b']);
  });

  test('several watchers of one action run in their order', () => {
    const { store } = testStore([watched]);
    store.dispatch({ type: 'BOTH' });
    // No `settle` is needed: both workers are synchronous and end within the dispatch.
    expect(answered).toEqual(['first', 'second']);
  });

  test('an exception ends its own run only, in the failure action and the callback', async () => {
    const { store, actions } = testStore([watched]);
    // Throws itself, to show that a failing callback doesn't stop the watcher either.
    const errorCallback = jest.fn(() => {
      throw new Error('the screen is gone');
    });
    store.dispatch({ type: 'LATEST', id: 'broken', payload: { errorCallback } });
    open.get('broken')?.();
    await settle();
    expect(actions.at(-1)).toEqual({ type: 'LATEST_FAILURE' });
    expect(errorCallback).toHaveBeenCalledTimes(1);
    expect(JSON.stringify(recordedCalls('monitoring'))).toContain('no such field');

    // The same watcher has to take a new action after the exception, and its neighbour has to be
    // untouched.
    store.dispatch({ type: 'LATEST', id: 'next' });
    store.dispatch({ type: 'EVERY', id: 'other' });
    open.get('next')?.();
    open.get('other')?.();
    await settle();
    expect(answered).toEqual(['next', 'other']);
  });
});
