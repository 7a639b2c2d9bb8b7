/*
 * Tests `AppUtils` against a hand-made store: `hold` puts in a state, and a mocked `dispatch`
 * records the actions without running a reducer or saga. Asynchronous parts are steered by
 * promises that the tests resolve themselves or by fake timers. Storage, store and mocks are reset
 * around each test, since `AppUtils` keeps its store as a property that all tests share.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';

import { registerTokenProvider } from '@/api/tokenProvider';
import { nativeConfigHolder } from '@/config/reader';

import AppUtils from './AppUtils';
import { getDataFromAsync } from './device/storage';
import { connectHelpers } from './ports';

/**
 * Jest lets a mock factory use outer variables whose names start with `mock`. The value is read at
 * each call, so a test can change it between calls.
 */
let mockMemory: number | undefined;
jest.mock('@/platform/deviceInfo', () => ({ totalDeviceMemory: async () => mockMemory }));

const dispatch = jest.fn();
let state: Record<string, unknown> = {};
/**
 * `getState` reads the variable rather than the argument, so a test can later assign `state` alone
 * and the store shows it at once.
 */
const hold = (held: Record<string, unknown>) => {
  state = held;
  AppUtils.store = { getState: () => state, dispatch } as never;
};

beforeEach(() => AsyncStorage.clear());
afterEach(() => {
  AppUtils.store = null;
  dispatch.mockClear();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('reading the basket again', () => {
  const read = {
    type: 'BASKET_DETAILS',
    payload: { tenantId: 't', basketId: 'b' },
  };
  // The flag says that the token is no longer good: `signIn(false)` gives a valid one.
  const signIn = (isExpired: boolean) =>
    connectHelpers({ authentication: () => ({ isAccessTokenInvalidOrExpired: () => isExpired }) });

  test('happens at once with a valid token, and not without a basket', () => {
    signIn(false);
    AppUtils.syncBasket(dispatch, false, 't', undefined);
    expect(dispatch).not.toHaveBeenCalled();
    AppUtils.syncBasket(dispatch, false, 't', 'b');
    expect(dispatch.mock.calls).toEqual([[read]]);
  });

  test.each([
    ['once a token has come', 'b', [[read]]],
    ['not when the customer has another basket by then', 'c', []],
  ])('%s', async (_, basketAtThatTime, calls) => {
    signIn(true);
    // Replaced by the real `resolve` when the code asks for a token, which puts the moment of its
    // arrival in the test's hands.
    let bringToken: (token: string) => void = () => {};
    const checkAndGetAuthToken = () => new Promise<string>((resolve) => (bringToken = resolve));
    registerTokenProvider(() => ({ checkAndGetAuthToken, authTokens: {} }));

    hold({ cartReducer: { cartData: { id: 'b' } } });
    AppUtils.syncBasket(dispatch, false, 't', 'b');
    // Whoever knows of no basket yet has nothing to say about this one.
    AppUtils.syncBasket(dispatch, false, 't', undefined);
    await Promise.resolve();
    expect(dispatch).not.toHaveBeenCalled();
    // The basket changes while the token is still awaited, so the code has to look at the state
    // after the wait: `b` is read, `c` is not.
    state = { cartReducer: { cartData: { id: basketAtThatTime } } };
    bringToken('token');
    // By the next tick the promise callbacks set off by the token have run.
    await new Promise(process.nextTick);
    expect(dispatch.mock.calls).toEqual(calls);
    // The provider is registered outside this test's scope and would otherwise serve later tests
    // as well.
    registerTokenProvider(undefined);
  });
});

test('the basket’s store is asked for where it is not the chosen one for this order type', () => {
  const cart = {
    store: { storeId: 's' },
    service: 'delivery',
    channel: 'app',
    deliveryAddress: {
      addressLines: ['1 Main St', 'Unit 2'],
      city: 'C',
      state: 'S',
      pinCode: 'P',
      country: '',
    },
  };
  const chosen = { id: 's', service: 'delivery' };
  // Three cases that ask for nothing: store and service already match, the basket has no store, or
  // neither a chosen store nor a tenant is known.
  AppUtils.syncStore(dispatch, cart, chosen, 't');
  AppUtils.syncStore(dispatch, {}, chosen, 't');
  AppUtils.syncStore(dispatch, cart, null, undefined);
  expect(dispatch).not.toHaveBeenCalled();

  // The store is the same; the differing service alone is enough to ask for it.
  AppUtils.syncStore(dispatch, cart, { ...chosen, service: 'pickup' }, 't');
  // The address lines are joined by a bare comma, and the empty country is left out: `toEqual`
  // would overlook an undefined one but not an empty string.
  const dropoffAddress = { city: 'C', state: 'S', street: '1 Main St,Unit 2', zipcode: 'P' };
  expect(dispatch.mock.calls[0][0]).toEqual({
    type: 'STORE_STATUS',
    payload: {
      data: [{ storeId: 's', channel: 'app', service: 'delivery', dropoffAddress }],
      tenantId: 't',
      isFavoritePage: true,
    },
  });
  expect(AppUtils.selectedStoreId({ id: 'x' }, { store: { id: 'y' } })).toBe('y');
});

test('the customer who signed in takes over the guest’s basket first', async () => {
  hold({ cartReducer: { cartData: { id: 'b' } }, profileReducer: { customerIdUpdated: true } });
  await AppUtils.updateCustomerInfo();
  const [{ type, payload }] = dispatch.mock.calls[0];
  expect(type).toBe('UPDATE_CUSTOMER_ID');
  // The mocked `dispatch` runs nothing, so the test calls the callback itself to see what follows
  // the takeover.
  payload.postUpdateCallBack();
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'CUSTOMER_ID_UPDATED', payload: true });
});

test('the start waits for the stored slices, but not for ever', async () => {
  jest.useFakeTimers();
  // Advancing by 0 ms lets pending promise callbacks run, so an unsettled promise is reported as
  // false instead of hanging the test.
  const isSettled = async (promise: Promise<void>) => {
    let settled = false;
    void promise.then(() => (settled = true));
    await jest.advanceTimersByTimeAsync(0);
    return settled;
  };
  hold({ _persist: { rehydrated: false }, tenantReducer: {} });
  const restored = AppUtils.waitForReduxRehydration();
  expect(await isSettled(restored)).toBe(false);
  state = { _persist: { rehydrated: true }, tenantReducer: {} };
  await jest.advanceTimersByTimeAsync(100);
  expect(await isSettled(restored)).toBe(true);

  // With no `_persist` in the state the wait can never be satisfied, so it has to give up within
  // 5.2 seconds.
  hold({});
  const neverRestored = AppUtils.waitForReduxRehydration();
  await jest.advanceTimersByTimeAsync(5_200);
  expect(await isSettled(neverRestored)).toBe(true);
});

test('an Android phone with less memory than the limit is told apart', async () => {
  const isLow = async (gibibytes: number | undefined, threshold?: number) => {
    // `&&` passes undefined through as it is; multiplying it would give NaN.
    mockMemory = gibibytes && gibibytes * 2 ** 30;
    await AppUtils.setLowMemoryDevice(threshold);
    return AppUtils.isLowMemoryDevice;
  };
  jest.replaceProperty(Platform, 'OS', 'android');
  // The limit itself is not low: 4 GiB passes and 3.9 does not, unless the threshold is lowered to
  // 3. An unknown amount counts as low.
  expect(await isLow(4)).toBe(false);
  expect(await isLow(3.9)).toBe(true);
  expect(await isLow(undefined)).toBe(true);
  expect(await isLow(3.9, 3)).toBe(false);
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(await isLow(1)).toBe(false);
});

// In the second row `setLanguage` is not called, though the tenant's language is still stored. The
// blank key in the third counts as no language.
test.each([
  ['the stored one', 'fr-CA', 'en-CA', 'fr-CA', ['fr-CA']],
  ['the tenant’s', undefined, 'en-CA', 'en-CA', []],
  ['English for want of any', undefined, ' ', 'en-US', ['en-US']],
])('the language is %s', async (_, stored, ofTenant, kept, told) => {
  jest.spyOn(nativeConfigHolder, 'isConfigAvailable', 'get').mockReturnValue(true);
  hold({ tenantReducer: { basic: { defaultLanguage: { key: ofTenant } } } });
  if (stored) await AsyncStorage.setItem('defaultLanguage', stored);
  const setLanguage = jest.fn();
  const done = jest.fn();
  await AppUtils.configurei18N(done, setLanguage);
  expect(await getDataFromAsync('defaultLanguage')).toEqual({ defaultLanguage: kept });
  expect(setLanguage.mock.calls.flat()).toEqual(told);
  expect(done).toHaveBeenCalledTimes(1);
});

test('a link to a category forgets the item of an earlier link', () => {
  const link = (params: object) => ({
    routes: [{ name: 'Tab', state: { routes: [{ name: 'order', params }] } }],
  });
  const read = (params: object) =>
    AppUtils.getCustomStateFromPathForMenu(link(params)).routes[0].state.routes[0].params;
  // `toStrictEqual` insists that `itemName` is present with the value undefined; `toEqual` would
  // also accept its absence.
  expect(read({ categoryName: 'c', storeid: 's' })).toStrictEqual({
    storeid: 's',
    categoryName: 'c',
    itemName: undefined,
  });
  expect(read({ categoryName: 'c', itemName: 'i', x: 1 })).toEqual({
    categoryName: 'c',
    itemName: 'i',
    x: 1,
  });
});
