/*
 * Checks what becomes of a delivery address after an order: whether it is written to the member's
 * address book and in which lines, and whether the place of a later order is recognised among the
 * saved entries. The writing side runs addOrUpdateAddress with a mock dispatch and reads the
 * actions it received; the reading side hands getIsAddressAlreadySaved a place and a book. Both
 * start from one shared point, so a case names just what differs from it. The rules for nicknames
 * and table numbers are called directly with plain values.
 */
import { initialState } from '@/config/tenants';
import type { SavedAddress } from '@/records/place';

import {
  generateUniqueAddressName,
  getUniqueAddressName,
  validateNicknameInput,
} from './rules/nickNames';
import { getIsAddressAlreadySaved } from './rules/savedPlace';
import { getTableNumberValidation } from './rules/tableNumbers';
import { addOrUpdateAddress, type CartAddressFlags } from './saveAfterOrder';

const tenant = initialState.au;
const point = { lat: -35.28, lng: 149.13 };
const places = [{ geometry: { location: point }, place_id: 'p1' }];

/**
 * The first line is the flat and the second the street, in the order given. The id 'a1' alone
 * makes an entry primary.
 */
const savedAt = (id: string, ...addressLines: string[]): SavedAddress => ({
  id,
  name: `Name of ${id}`,
  addressLines,
  city: 'Canberra',
  state: 'ACT',
  pinCode: '2601',
  country: 'Australia',
  location: { latitude: point.lat, longitude: point.lng },
  isPrimary: id === 'a1',
  deliveryOptions: 'Hand it to me',
  deliveryInstructions: 'Ring twice',
});

const lines = ['Flat 3', '12 City Walk'];

/**
 * Sends one order to the same two lines through the saving and returns the body of the first
 * action, or undefined if nothing was dispatched. A case therefore varies just the book and the
 * flags.
 */
function orderTo(savedAddresses: SavedAddress[], cart: CartAddressFlags = {}) {
  const dispatch = jest.fn();
  const member = { customerId: 'c1', basic: { phone: '1' }, savedAddresses };
  const order = { deliveryAddress: { ...savedAt('', ...lines), customProperties: [] } };
  addOrUpdateAddress(dispatch, member, tenant, order, cart, { geolocationResult: places });
  const actions = dispatch.mock.calls.map(([action]) => action);
  // The write is dispatched first and the reset of the checkout flags second, so index 1 has to
  // exist as soon as anything was sent. Without the reset, the tick and the name chosen for this
  // order would stay set.
  if (actions.length > 0) {
    expect(actions[1].payload).toEqual({ addressNickName: '', isSaveAddressChecked: null });
  }
  return actions[0]?.payload.data;
}

/**
 * With a name given, addOrUpdateAddress does not generate one. Without the tick it returns before
 * it dispatches anything.
 */
const ticked = { isSaveAddressChecked: true, addressNickName: 'Cabin' };

test.each([
  ['a new place, not to be kept', [], {}, undefined],
  ['a new place to be kept', [], ticked, { addressName: 'Cabin', isPrimary: false }],
  ['a saved address as it is', [savedAt('a1', ...lines)], {}, undefined],
  ['the reception of a saved address', [savedAt('a1', 'Level 4', lines[1])], {}, undefined],
  [
    'a further flat of a house, to be kept',
    [savedAt('a1', 'Flat 1', lines[1])],
    ticked,
    { addressName: 'Cabin', addressLines: lines },
  ],
])('after a delivery to %s, only what was ticked is written', (_, saved, cart, body) => {
  const sent = orderTo(saved, cart);
  if (!body) expect(sent).toBeUndefined();
  else expect(sent).toMatchObject(body);
  // The address form sends an addressId when it changes an entry, so its absence means that a new
  // one is written. The empty object is needed because toHaveProperty throws on undefined.
  expect(sent ?? {}).not.toHaveProperty('addressId');
});

test('the address of a courier’s delivery is kept in the eight lines of Japan’s address book', () => {
  const dispatch = jest.fn();
  const companyName = { key: 'companyName', value: '株式会社' };
  const address = { city: '千代田区', state: '東京都', pinCode: '102-0072', country: '日本' };
  const deliveryAddress = { ...address, addressLines: ['飯田橋2丁目 5-1', '飯田橋ビル, 703'] };
  // The order does not name the company, but its place does.
  const places = [{ deliveryAddress: { ...deliveryAddress, customProperties: [companyName] } }];
  // The order's address is spread over the place's before the lines are made. The order has no
  // customProperties key, so the company name of the place survives.
  const stores = { geolocationResult: places };
  addOrUpdateAddress(
    dispatch,
    { customerId: 'c1' },
    initialState.jp,
    { deliveryAddress },
    ticked,
    stores,
  );
  // State and city lead, then both lines of the order are split: the first at its space into block
  // and number, the second at its comma into building and room. The company follows, and the
  // eighth line stays empty.
  const kept = ['東京都', '千代田区', '飯田橋2丁目', '5-1', '飯田橋ビル', '703', '株式会社', ''];
  const { data } = dispatch.mock.calls[0][0].payload;
  expect(data).toMatchObject({ postalCode: '102-0072', addressLines: kept });

  // The next order to it does not offer to save it again.
  const house = { long_name: '5-1', short_name: '5-1', types: ['premise'] };
  const next = [{ ...places[0], geometry: { location: point }, address_components: [house] }];
  const saved = savedAt('a1', ...kept);
  // Older versions have saved the courier's own lines.
  const old = { ...saved, ...deliveryAddress };
  // The same house has to be found from the eight lines as well as from the two unsplit ones.
  for (const entry of [saved, old]) {
    expect(getIsAddressAlreadySaved(next, initialState.jp, [entry], true)?.id).toBe('a1');
  }
});

test('only members find their place among the saved ones', () => {
  const saved = [savedAt('a1', ...lines)];
  const find = (at: object[], isSignedIn = true, record = tenant) =>
    getIsAddressAlreadySaved(at as typeof places, record, saved, isSignedIn)?.id;
  // This place has no lines, just the point that it shares with the entry.
  expect(find(places)).toBe('a1');
  expect(find(places, false)).toBeUndefined();
  // Lines without a point do not count until the tenant sets isSavedAddressValid, as the record
  // below does.
  expect(find([{ deliveryAddress: { addressLines: lines } }])).toBeUndefined();

  // Copied level by level, because the tenant's record is shared with the other tests and must not
  // change.
  const checkout = { ...tenant.componentOptions.checkout, isSavedAddressValid: true };
  const record = { ...tenant, componentOptions: { ...tenant.componentOptions, checkout } };
  expect(find([{ deliveryAddress: { addressLines: lines } }], true, record)).toBe('a1');
  expect(find([{ deliveryAddress: { addressLines: [...lines].reverse() } }], true, record)).toBe(
    undefined,
  );

  // Some saved addresses have lost their point, and baskets for pickup have an empty address.
  saved[0].location = { latitude: 0, longitude: 0 };
  // A point of 0, 0 is taken as no point, so the lines decide here even without the tenant's flag.
  expect(find([{ ...places[0], deliveryAddress: { addressLines: lines } }])).toBe('a1');
  expect(find([{ ...places[0], deliveryAddress: { addressLines: null } }])).toBeUndefined();
});

const typed = (long_name: string, type: string) => ({ long_name, short_name: '', types: [type] });

// Each row gives the distance, the ordered lines, the saved lines and the flat expected. Undefined
// means that no entry fits; an empty text means that the house is known but not which of its
// flats, as with Flat 3 and Flat 4 both saved.
test.each([
  ['the house, by a phone some metres off', 40, ['', lines[1]], [['Flat 3', lines[1]]], 'Flat 3'],
  ['the next house', 15, ['', '14 City Walk'], [['Flat 3', lines[1]]], undefined],
  ['the same number in the next suburb', 900, ['', lines[1]], [['Flat 3', lines[1]]], undefined],
  ['one of two saved flats', 0, ['', lines[1]], [lines, ['Flat 4', lines[1]]], ''],
  [
    'a house saved with its suburb',
    0,
    ['', lines[1], 'Civic'],
    [['3', '12 City Walk, Civic']],
    '3',
  ],
  [
    'a house saved with its neighbourhood',
    40,
    ['', '12, Temple Road, Madhapur'],
    [['Flat 3', '12, Temple Road, Kamala Nagar, Madhapur']],
    'Flat 3',
  ],
  [
    'a house next to one that was saved by its road',
    20,
    ['', '14, City Walk'],
    [['House 12', 'City Walk']],
    undefined,
  ],
  ['a road without known houses', 20, ['', 'City Walk'], [['House 3', 'City Walk']], 'House 3'],
  ['a house that the map names no more', 20, ['', 'City Walk'], [['3', '12, City Walk']], '3'],
  ['the next door on such a road', 30, ['', 'City Walk'], [['House 3', 'City Walk']], undefined],
])('at %s, %d metres away, the flat is known or not', (_, metres, ordered, saved, flat) => {
  // Just the bare road name leaves out the premise; '14, City Walk' is not equal to it and still
  // counts as a house.
  const isRoad = ordered[1] === 'City Walk';
  // A degree of latitude is about 111,200 metres, so 40 metres become roughly 0.00036 degrees.
  const place = {
    geometry: { location: { ...point, lat: point.lat + metres / 111_200 } },
    address_components: [typed('City Walk', 'route'), ...(isRoad ? [] : [typed('12', 'premise')])],
    deliveryAddress: { ...savedAt(''), addressLines: ordered },
  };
  // Ids count from a0, so the second of two flats is primary, and even that does not make it the
  // chosen one.
  const book = saved.map((addressLines, index) => savedAt(`a${index}`, ...addressLines));
  expect(getIsAddressAlreadySaved([place], tenant, book, true)?.addressLines[0]).toBe(flat);
});

describe('names', () => {
  const named = (...names: string[]) => names.map((name) => ({ name }));

  // Texts are their own keys here.
  test.each([
    [[], '', true, 'Addressvalue 1'],
    [['addressvalue 1', 'Addressvalue 3'], '', true, 'Addressvalue 2'],
    [[], ' HOME ', true, 'Home'],
    [['Home office'], 'home', true, 'Home 1'],
    [['Home'], 'home', false, 'Home'],
  ])('beside %j "%s" becomes, made unique: %s, %s', (names, nickName, isMadeUnique, expected) => {
    // Case and outer spaces are ignored and gaps are filled: beside 'addressvalue 1' and
    // 'Addressvalue 3' the next name is number 2. With false the name is tidied but may repeat a
    // taken one.
    expect(getUniqueAddressName(named(...names), nickName, isMadeUnique)).toBe(expected);
  });

  test('count on from what is taken', () => {
    expect(generateUniqueAddressName(['home', 'home 1'], 'home')).toBe('home 2');
  });

  test.each([
    ['', false],
    ['Cabin', { error: false, errorMessage: '' }],
    [' home', { error: true, errorMessage: 'nameExistError' }],
    ['Home!', { error: true, errorMessage: 'nameIsInvalid' }],
  ])('"%s" beside Home', (typed, expected) => {
    // Empty input gives false instead of an object. ' home' collides with 'Home' because neither
    // the space nor the case counts.
    expect(validateNicknameInput(named('Home'), typed, tenant.addressRegex)).toEqual(expected);
  });
});

test.each([
  ['1', true],
  ['50', true],
  ['7a', true],
  ['0', false],
  ['51', false],
  ['', false],
  ['abc', false],
  [null, false],
])('table "%s" exists: %s', (typed, exists) => {
  // An empty message means that the table is accepted: 1 and 50 are the outermost numbers here,
  // and a letter may follow, as in '7a'.
  expect(getTableNumberValidation(typed) === '').toBe(exists);
});
