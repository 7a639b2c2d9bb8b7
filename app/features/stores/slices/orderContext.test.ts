/*
 * Runs actions through storesReducer and looks at the order that results: its store, time, status,
 * table and delivery place. No backend or mounted store is needed, as the reducer gets plain
 * actions, made by the helpers below or written out like the answers of requests. The first tests
 * cover which store an order keeps; the last group covers when the address in a basket may move
 * the order.
 */
import {
  BASKET_DETAILS_SUCCESS,
  GET_STORE_STATUS_ON_TIME_SUCCESS,
  VALIDATE_BASKET_SUCCESS,
} from '@/store/actionTypes';

import * as actions from '../actions';
import { sampleStatus, sampleStore, sampleSummary } from '../testing/sampleStores';
import { initialState, type StoresState } from './state';
import { storesReducer } from './storesReducer';

/**
 * Starts from the initial state and applies the actions from left to right, so their order
 * matters.
 */
const reduce = (...sent: { type: string }[]): StoresState =>
  sent.reduce(storesReducer, initialState);

/**
 * Without a time the order is for as soon as possible. A time of 0 would count as none, so the
 * tests use 500.
 */
const order = (
  disposition: string,
  store: actions.OrderContextPayload[1]['store'],
  time?: number,
) =>
  actions.storeScheduleOrderInfoInStore([
    { disposition },
    { store },
    { fulfillment: { asap: !time, scheduled: { time } } },
    { geolocationResult: [] },
  ]);

/**
 * The answer to a status request at a set time, with one entry for pickup. The store is closed
 * unless said otherwise.
 */
const statusOf = (storeId: string, currentStatus = 'CLOSED') => ({
  type: GET_STORE_STATUS_ON_TIME_SUCCESS,
  response: [sampleStatus(storeId, 'pickup', sampleSummary({ status: { currentStatus } }))],
});

test('an order of the same store keeps what was known of it', () => {
  const { store, disposition } = reduce(
    order('pickup', sampleStore('A')),
    order('delivery', { storeId: 'A', address: 'New' }),
  );
  // The second order names the store by storeId and the first by id, yet they count as the same.
  // Old fields stay, new ones win, and the service follows the disposition of the latest order.
  expect(store).toEqual({ ...sampleStore('A'), storeId: 'A', address: 'New', service: 'delivery' });
  expect(disposition).toBe('delivery');
});

test.each([
  ['another store', sampleStore('A')],
  ['a store without an id', { address: 'Old' }],
])('an order replaces %s', (_case, known) => {
  // This store has no id, so it cannot be matched with the known one, and nothing of that may be
  // left over.
  const store = { address: 'New' };
  expect(reduce(order('pickup', known), order('pickup', store)).store).toEqual({
    ...store,
    service: 'pickup',
  });
});

test('a status at a time says whether the chosen store is open then', () => {
  const state = reduce(order('pickup', sampleStore('A'), 500), statusOf('A'));
  // The time stays as ordered, and the closed status adds isStoreOpen: false next to it.
  expect(state.fulfillment.scheduled).toEqual({ time: 500, isStoreOpen: false });
  expect(state.store).toMatchObject({ id: 'A', summary: { status: { currentStatus: 'CLOSED' } } });
  expect(state).toMatchObject({ storeStatusOnTime: 'CLOSED', storesSatusError: false });
});

test('the status of another store leaves the order alone', () => {
  const before = reduce(order('pickup', sampleStore('A'), 500));
  const after = storesReducer(before, statusOf('B'));
  // Compared by identity: the reducer must hand back the very same objects, not equal copies.
  expect(after.store).toBe(before.store);
  expect(after.fulfillment).toBe(before.fulfillment);
  // The answer is still kept in the list of statuses; only the order ignores it.
  expect(after.storesWithStatus).toHaveLength(1);
});

test('before a store is chosen the last status counts, whole', () => {
  const summary = sampleSummary({ driveTime: 9 });
  const first = {
    type: GET_STORE_STATUS_ON_TIME_SUCCESS,
    response: [sampleStatus('A', '', summary)],
  };
  const { store } = reduce(first, statusOf('B'));
  // The first summary had a driveTime of 9 and the second has none. Merging the two would have
  // kept it, so its absence shows that the summary was replaced.
  expect(store.summary).not.toHaveProperty('driveTime');
});

test('the chooser changes only an order type that there is', () => {
  const change = [actions.setShowDispositionModal(true), actions.setDispositionAction('pickup')];
  // With no order type yet, the choice is dropped, but the chooser closes all the same.
  expect(reduce(...change)).toMatchObject({ disposition: '', showDispositionModal: false });
  expect(reduce(order('delivery', {}), ...change)).toMatchObject({ disposition: 'pickup' });
});

test('a table number stays until it is taken away', () => {
  const set = actions.setTableNumber({ tableNumber: '12' });
  // A missing number means no change, while null clears it.
  expect(reduce(set, actions.setTableNumber({})).tableNumber).toBe('12');
  expect(reduce(set, actions.setTableNumber({ tableNumber: null })).tableNumber).toBeNull();
});

test('flat, table and the place of a store belong to the order that has them', () => {
  // The flat stands on the first line, before the line break: 12B is what additionalAddress gets.
  const place = { formatted_address: '12B\n1 Main Road' };
  const delivery = (formatted_address: string) =>
    actions.storeScheduleOrderInfoInStore([
      { disposition: 'delivery' },
      { store: sampleStore('A') },
      { fulfillment: {} },
      { geolocationResult: [{ ...place, formatted_address }] },
    ]);
  const toFlat = reduce(delivery(place.formatted_address));
  expect(toFlat).toMatchObject({ selectedDisposition: 'delivery', additionalAddress: '12B' });
  // The new place has one line only, so the flat of the old place must not stay with it.
  expect(storesReducer(toFlat, delivery('9 Lake Road')).additionalAddress).toBe('');
  expect(storesReducer(toFlat, order('pickup', sampleStore('A'))).additionalAddress).toBe('');

  // The action creator takes no details in these calls, so they are added to the finished action
  // by hand; the cast lets that through.
  const atTable = reduce(order('dine-in', sampleStore('A')), {
    ...order('dine-in', sampleStore('A')),
    details: { tableNumber: '7', storePlace: { placeId: 'p' } },
  } as never);
  // Only the time differs here, the store is the same, so the table stays.
  expect(storesReducer(atTable, order('dine-in', sampleStore('A'), 500)).tableNumber).toBe('7');
  const next = storesReducer(atTable, order('dine-in', sampleStore('B')));
  expect(next).toMatchObject({ tableNumber: null, storePlaceIdData: {} });
});

describe('an order for delivery', () => {
  // An address as a basket brings it, with the flat on a line of its own and the point written as
  // text.
  const at = (line: string, city = 'Pretoria') => ({
    ...{ addressLines: ['Flat 5', line], city, state: 'GP', pinCode: '0002', country: 'ZA' },
    location: { latitude: '-25.7', longitude: '28.2' },
  });
  const basket = { service: 'delivery', store: { storeId: 'A' }, deliveryAddress: at('7 Park Rd') };
  // Geocoders tell the point of the place, not of its address.
  const place = {
    formatted_address: 'Home',
    geometry: { location: { lat: -25.7, lng: 28.2 } },
    deliveryAddress: { ...at('4 Park Road'), location: undefined },
  };
  // The state that each case starts from: a delivery from store A to the place called Home, at 4
  // Park Road.
  const ordered = storesReducer(
    initialState,
    actions.storeScheduleOrderInfoInStore([
      { disposition: 'delivery' },
      { store: sampleStore('A') },
      { fulfillment: { asap: true } },
      { geolocationResult: [place] },
    ]),
  );

  // In the first case number 7 differs from number 4, so the place is written anew from the parts
  // of the basket's address, without the country. In the others the order stays: Rd equals Road in
  // any case of letters, a point 0.0012 degrees off, some 130 metres, is still the same place, and
  // missing parts say nothing. A basket at store B is not about this order.
  test.each<[string, object, string]>([
    ['goes where another phone has sent it', {}, 'Flat 5, 7 Park Rd, Pretoria, GP, 0002'],
    [
      'stays where a service writes its address shorter',
      { deliveryAddress: at('4 PARK RD') },
      'Home',
    ],
    [
      'stays where a service has a point of its own map',
      {
        deliveryAddress: { ...at('4 Park Rd'), location: { latitude: -25.7012, longitude: 28.2 } },
      },
      'Home',
    ],
    [
      'stays where a service leaves out point and number',
      { deliveryAddress: { addressLines: ['Park Rd'] } },
      'Home',
    ],
    ['stays where a validation leaves the address out', { deliveryAddress: null }, 'Home'],
    ['stays while its basket is at another store', { store: { storeId: 'B' } }, 'Home'],
  ])('%s', (_, change, expected) => {
    const response = { ...basket, ...change };
    // Both answers carry the same basket, but under different names, and must have the same
    // effect.
    for (const answer of [
      { type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: response },
      { type: VALIDATE_BASKET_SUCCESS, response },
    ])
      expect(storesReducer(ordered, answer).geolocationResult[0].formatted_address).toBe(expected);
  });

  test('does not go back to the address that it has just left, unless that lasts', () => {
    // Whether an address was left just now depends on the clock, so the test has to control it.
    jest.useFakeTimers();
    const read = (line: string) => ({
      type: VALIDATE_BASKET_SUCCESS,
      response: { ...basket, deliveryAddress: at(line) },
    });
    const placeOf = (state: StoresState) => state.geolocationResult[0].formatted_address;
    const moved = storesReducer(ordered, read('7 Park Rd'));
    expect(placeOf(moved)).toContain('7 Park Rd');
    // The first answer is the current address written another way; the second is the one just
    // left, as a late answer might bring it. Neither may move the order.
    const stayed = [read('7 PARK ROAD'), read('4 PARK ROAD')].reduce(storesReducer, moved);
    expect(placeOf(stayed)).toContain('7 Park Rd');
    // An address not seen before is taken at once, even within that time.
    expect(placeOf(storesReducer(stayed, read('9 Park Rd')))).toContain('9 Park Rd');
    // After 61 seconds the old address no longer counts as just left, and an answer with it moves
    // the order back.
    jest.advanceTimersByTime(61_000);
    expect(placeOf(storesReducer(stayed, read('4 Park Road')))).toContain('4 Park Road');
    jest.useRealTimers();
  });
});
