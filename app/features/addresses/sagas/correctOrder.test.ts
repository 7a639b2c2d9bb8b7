/*
 * Runs the `correctOrder` saga against a hand-made state and looks at what it leaves behind: the
 * request that moves the basket, the first action it puts, and the address name in storage.
 * `correct` sets up the order, the saved address and the correction, with `answerTo` mocked in
 * place of the server. The tables then go through orders that follow the correction, take only its
 * name, stay untouched, or keep the old address with a message to the customer.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { runSaga } from 'redux-saga';

import { initialState as tenants } from '@/config/tenants';
import type { OrderPlace, SavedAddress } from '@/records/place';
import { answerTo } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS } from '@/store/errors';
import { holdState } from '@/store/testing/holdState';

import type { AddressBody } from '../actions';
import { correctOrder } from './correctOrder';

jest.mock('@/store/answerTo');

/** A thousandth of a degree is 111 metres. */
const at = (latitude: number) => ({ latitude, longitude: 20 });

/**
 * House and suburb share one line here. The rules split it at the comma, so an order with
 * "Melville" on a line of its own still matches.
 */
const STREET = '12 Main Rd, Melville';
const HOME = { id: 'A', name: 'Home', addressLines: ['5A', STREET], location: at(10) };
const NEW_FLAT = { addressLines: ['9C', STREET] };

/**
 * Stands at the same point as Home, so a correction that stays near is within its reach.
 */
const STORE = {
  location: at(10),
  availableServicesPerChannel: [{ channel: 'app', services: ['delivery'] }],
  additionalAttributes: [],
};

interface Order {
  tenant?: 'jp' | 'za';
  name?: string;
  lines?: string[];
  /** The flat that was typed for it. */
  typed?: string;
  /**
   * Where the order goes, 10 by default like Home; 11 puts it some 111 km away.
   */
  latitude?: number;
  hasBasket?: boolean;
  isRefused?: boolean;
  /**
   * A basket without dishes, which the saga may drop when it cannot be moved.
   */
  isEmpty?: boolean;
  /** What has become of the order's context while its basket was being moved. */
  meanwhile?: object;
}

/** What becomes of an order when the saved address "Home" is corrected. */
async function correct(
  correction: Partial<AddressBody>,
  order: Order = {},
  before: Partial<SavedAddress> = HOME,
) {
  // By default the order bears Home's name and lines, so it counts as picked from that saved
  // address.
  const { tenant = 'za', name = 'Home', lines = HOME.addressLines, typed = '' } = order;
  const { latitude = 10, hasBasket = true, isRefused = false, isEmpty, meanwhile } = order;
  // The prefecture cases expect this city and state back in the request, since the correction
  // brings none.
  const place = {
    formatted_address: 'as before',
    place_id: 'old',
    geometry: { location: { lat: latitude, lng: 20 } },
    deliveryAddress: { name, addressLines: lines, city: '千代田区', state: '東京都' },
  };
  const state = {
    tenantReducer: tenants[tenant],
    profileReducer: { savedAddresses: [HOME, { id: 'W', name: 'Work' }] },
    storesReducer: {
      disposition: 'delivery',
      store: STORE,
      additionalAddress: typed,
      geolocationResult: [place],
    },
    cartReducer: {
      cartData: hasBasket ? { id: 'B', service: 'delivery', foodLines: isEmpty ? [] : [{}] } : {},
    },
  };
  holdState(state as never);
  // Otherwise a name stored by an earlier run could pass for one that this run has written.
  await AsyncStorage.clear();
  // `lastCall` must not find the request of an earlier run, as some tests call `correct` twice.
  jest.mocked(answerTo).mockClear();
  // Changes the state during the request: the saga selects it again after the answer and must see
  // what happened meanwhile.
  jest.mocked(answerTo).mockImplementation(() => {
    Object.assign(state.storesReducer, meanwhile);
    return Promise.resolve({ ok: !isRefused, response: {} });
  });
  const actions: { errorCode?: string; payload?: { geolocationResult: OrderPlace[] }[] }[] = [];
  const io = { dispatch: (action: never) => actions.push(action), getState: () => state };
  const { addressLines, location } = before;
  // What a case does not correct keeps its former value, so a correction of the name alone leaves
  // the door as it was.
  const corrected = { addressName: 'Home', addressLines, location, ...correction };
  await runSaga(io, correctOrder, before as SavedAddress, corrected as AddressBody).toPromise();
  // The second argument of `answerTo` is the action with the new address; without a request this
  // stays undefined.
  const request = jest.mocked(answerTo).mock.lastCall?.[1] as unknown as
    { payload: { postBody: { deliveryAddress: object } } } | undefined;
  // Only the first action is read: either the error code or the updated order context, whose
  // fourth payload entry holds the place.
  return {
    isTold: actions[0]?.errorCode === ORDER_KEEPS_ADDRESS,
    moved: request?.payload.postBody.deliveryAddress,
    place: actions[0]?.payload?.[3].geolocationResult[0],
    picked: await AsyncStorage.getItem('selectedSavedStore'),
  };
}

test.each<[string, Partial<AddressBody>, Order?]>([
  ['to another flat', NEW_FLAT],
  ['whose flat is in other capitals', NEW_FLAT, { lines: ['5a', STREET] }],
  ['whose flat was typed for it', NEW_FLAT, { lines: ['', STREET], typed: '5A' }],
  ['whose suburb is apart', NEW_FLAT, { lines: ['5A', '12 Main Rd', 'Melville'] }],
  ['to an address that was searched for', NEW_FLAT, { name: '' }],
  ['to a moved pin', { addressLines: HOME.addressLines, location: at(10.0005) }],
  ['to another house', { addressLines: ['2', '3 Elm St'], location: at(10.01) }],
])('an order follows its corrected address: one %s', async (_, correction, ...[order]) => {
  // The case comes last, so its own lines and point win.
  const news = { addressName: 'New', PlaceId: 'new', ...correction };
  const { moved, place, picked } = await correct(news, order);
  const { addressLines = [], location = HOME.location } = correction;
  expect(moved).toMatchObject({ name: 'New', addressLines, location });
  expect(place).toMatchObject({
    deliveryAddress: moved,
    place_id: 'new',
    geometry: { location: { lat: location.latitude } },
    // "Change" looks for the flat on a line of its own.
    formatted_address: expect.stringMatching(`^${addressLines.join('\n')}`),
  });
  expect(picked).toBe('New');
  // There is none while the cart is empty or the store closed.
  const withoutBasket = await correct(news, { ...order, hasBasket: false });
  // Without a basket the saga sends no request, yet the place must change in the same way.
  expect(withoutBasket).toMatchObject({ moved: undefined, place });
});

test.each<[string, Order?]>([
  ['goes there'],
  ['was picked there, and goes to another flat', { typed: '7' }],
])('an order that %s takes the new name alone', async (_, ...[order]) => {
  // The new place id must not arrive: with the door unchanged the saga swaps the name and leaves
  // the rest of the place alone.
  const { moved, place, picked } = await correct({ addressName: 'New', PlaceId: 'new' }, order);
  expect(moved).toBeUndefined();
  expect(place).toMatchObject({ formatted_address: 'as before', place_id: 'old' });
  expect(place?.deliveryAddress).toMatchObject({ name: 'New', addressLines: HOME.addressLines });
  expect(picked).toBe('New');
});

// An empty name matches no saved address, so only door and distance decide. "Work" finds the other
// entry, which rules Home out even at the same door.
test.each<[string, Order, Partial<SavedAddress>?]>([
  ['another saved address at the same door', { name: 'Work' }],
  ['another flat of the house', { name: '', typed: '7' }],
  ['the house, but to no flat', { name: '', lines: ['', STREET] }],
  ['the next house', { name: '', lines: ['5A', '14 Main Rd, Melville'] }],
  ['an address that reads alike in another town', { name: '', latitude: 11 }],
  [
    'one like a saved address without a point',
    { name: '', latitude: 11 },
    { ...HOME, location: { latitude: 0, longitude: 0 } },
  ],
])('an order to %s stays as it is', async (_, order, ...[before]) => {
  // The new point is about 11 metres off. It also stands in for the former point in the case that
  // had none, which leaves the order at latitude 11 far away.
  const { isTold, moved, place } = await correct(
    { ...NEW_FLAT, location: at(10.0001) },
    order,
    before,
  );
  // `toEqual` passes over undefined properties, so this also demands that there was neither a
  // request nor a new place.
  expect({ isTold, moved, place }).toEqual({ isTold: false });
});

// These orders bear Home's name, so the customer expects them to follow. A typed flat "7" matches
// neither the old "5A" nor the new "9C", which is why the saga gives up.
test.each<[string, Order, Partial<AddressBody>?]>([
  ['the store does not deliver there', {}, { location: at(11) }],
  ['the basket cannot be moved', { isRefused: true }],
  ['they had named another flat for it', { typed: '7' }],
  ['they had named another house for it', { lines: ['5A', '14 Main Rd'] }],
])('customers are told that their order keeps the old address: %s', async (_, order, ...[more]) => {
  // The saga returns right after the message, before it touches the place or the stored name.
  expect(await correct({ ...NEW_FLAT, ...more }, order)).toMatchObject({
    isTold: true,
    place: undefined,
    picked: null,
  });
});

// The last column is the name expected both in the place and in storage, or null where neither may
// be written.
test.each<[string, object, string | null]>([
  // Its answer was lost, and the basket read.
  ['the place follows the basket to another house', { geolocationResult: [{}] }, 'New'],
  ['the member leaves', { disposition: '', geolocationResult: [] }, null],
])('while the basket is moved, %s', async (_, meanwhile, name) => {
  const { place, picked } = await correct({ ...NEW_FLAT, addressName: 'New' }, { meanwhile });
  expect([place?.deliveryAddress?.name ?? null, picked]).toEqual([name, name]);
});

test('an order whose empty basket cannot be moved follows without it', async () => {
  // The first action is now the reset of the cart, so `place` would be undefined; the stored name
  // shows that the saga went on to its end.
  const { isTold, picked } = await correct(NEW_FLAT, { isEmpty: true, isRefused: true });
  expect({ isTold, picked }).toEqual({ isTold: false, picked: 'Home' });
});

test('who has typed the correction for the order, too, reads nothing', async () => {
  // The typed "9C" already equals the corrected flat, so there is nothing to move and only the
  // name is renewed.
  const { isTold, moved } = await correct(NEW_FLAT, { typed: '9C' });
  expect({ isTold, moved }).toEqual({ isTold: false });
});

describe('an order by prefecture', () => {
  // The room is at index 5; `goesTo` compares indices 4 and 5 as the flat of such an address.
  const home = (street: string, room: string) => ({
    addressLines: ['東京都', '千代田区', '丸の内2丁目', street, '', room, '', ''],
  });
  // It has no point, so doors are matched by their text, and a correction is within reach only if
  // the house stays the same.
  const saved = { id: 'A', name: 'Home', ...home('5-1', '703') };
  const own: Order = { tenant: 'jp', lines: saved.addressLines };
  // A courier's address has two lines of another form. The saga never moves such an order, but may
  // still rename its address.
  const byCourier: Order = { tenant: 'jp', lines: ['丸の内2丁目 5-1', ', 703'] };

  test.each<[string, Order, Partial<SavedAddress>]>([
    ['', own, saved],
    // Older entries lack the last lines.
    [' of an older entry', own, { ...saved, addressLines: saved.addressLines.slice(0, 6) }],
  ])('follows to another room%s', async (_, order, before) => {
    const { moved } = await correct(home('5-1', '901'), order, before);
    expect(moved).toMatchObject({ city: '千代田区', state: '東京都', ...home('5-1', '901') });
  });

  // The last column tells whether the customer gets the message. The order to room 704 has no name
  // and another room, so it is not Home's order and ends silently.
  test.each<[string, Order, [string, string], boolean]>([
    ['to another house', own, ['6-1', '703'], true],
    ['by courier', byCourier, ['5-1', '901'], true],
    ['by courier, to a renamed address', byCourier, ['5-1', '703'], false],
    [
      'to another room',
      { ...own, name: '', ...{ lines: home('5-1', '704').addressLines } },
      ['5-1', '901'],
      false,
    ],
  ])('keeps its address %s', async (_, order, [street, room], isTold) => {
    const outcome = await correct(home(street, room), order, saved);
    expect(outcome).toMatchObject({ isTold, moved: undefined });
  });
});
