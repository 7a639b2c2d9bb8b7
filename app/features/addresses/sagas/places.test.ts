/*
 * Drives the place sagas through a test store against a faked map service, and checks the requests
 * sent, the places slice and what the callers' callbacks get. `start` comes first in each test: it
 * sets the reply, empties the shared list of requests and puts the tenant's settings into the
 * store. The test then dispatches an action, lets the sagas settle and looks at the outcome. Token
 * requests are answered by the fake itself, so with AfriGis they show up in `sent` ahead of the
 * place request.
 */
import {
  configureApi,
  type FakeAnswer,
  fakeBackend,
  type SentRequest,
} from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import * as types from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { setAfrigisApiKey } from '../slices/afriGisToken';
import { addressesSubsystem } from '../store';

/**
 * The search language 'en' given here is what the expected URLs carry, not the 'en-AU' that
 * `beforeEach` puts into the environment. The mapping sends a 'route' component to the second
 * address line, hence `['', 'Main Rd']` in the expectations.
 */
const GOOGLE = {
  basic: { allowedLanguages: [{ googleSearchLanguage: 'en' }] },
  deliveryAddressMapping: { addressLine1: 'route' },
  useAfriGis: false,
};
const AFRIGIS = { useAfriGis: true };

let answer: (request: SentRequest) => FakeAnswer;
/**
 * `answer` is looked up at each request, so `start` can replace it although the fake is set up
 * only once.
 */
const sent = fakeBackend((request) =>
  request.url.endsWith('afrigisaccesstoken')
    ? { body: { access_token: 'map-token', expires_in: 3600 } }
    : answer(request),
);

function start(tenant: object, reply: FakeAnswer | typeof answer) {
  answer = typeof reply === 'function' ? reply : () => reply;
  // The array is emptied in place because the fake goes on filling this same one; `sent[0]` is
  // then the first request of the current test.
  sent.length = 0;
  const { store, actions: passed } = testStore([addressesSubsystem]);
  // A function, so that each call reads the state as it is then, not as it was at the start.
  const state = () => store.getState().placesAutocompleteReducer;
  // The settings are written straight into the reducer's state, without an action. The filter is
  // cleared before `tenant` is applied, so it counts only where a test gives one.
  Object.assign(store.getState().tenantReducer, { deliveryAddressFilter: undefined }, tenant);
  store.dispatch(setAfrigisApiKey('key'));
  return { store, passed, state };
}

beforeEach(() => {
  configureApi();
  environment.envVars = { language: 'en-AU' };
});

const component = (long_name: string, ...kinds: string[]) => ({
  long_name,
  short_name: long_name,
  types: kinds,
});

/**
 * The plus code stands both in the components and at the head of the formatted address.
 * Expectations can thus tell a cleaned result, 'Main Rd, Perth', from an untouched one, '4RQ8+XH,
 * Main Rd, Perth'.
 */
const result = (street: string, place_id: string, ...kinds: string[]) => ({
  address_components: [component(street, 'route'), component('4RQ8+XH', 'plus_code')],
  formatted_address: `4RQ8+XH, ${street}, Perth`,
  geometry: { location: { lat: 1, lng: 2 } },
  place_id,
  types: kinds,
});

test('Google is asked for places in the country, without empty fields', async () => {
  const { store, state } = start(GOOGLE, { body: { predictions: [], status: 'ZERO_RESULTS' } });
  const query = { query: 'pizza', countryCode: ['au'], country: 'au', types: ['address'] };
  store.dispatch(actions.getPlacesList(query));
  // Loading must show as soon as the action is dispatched, before any answer can have come.
  expect(state().isLoading).toBe(true);
  await settle();
  expect(sent[0].url).toBe(
    'https://maps.example/maps/api/place/autocomplete/json?&components=country%3Aau&country=au&input=pizza&types=address&language=en',
  );
  expect(sent[0].headers['x-akamai-origin']).toBe('vyn-corbel-google-places');
  // An empty list of predictions is still an answer: it ends in success with no suggestions, not
  // in the error state.
  expect(state()).toMatchObject({ suggestions: [], isLoading: false });
});

test('for a delivery only places that the country delivers to are suggested', async () => {
  // Only the second has a type in the filter, 'premise'. The first is a street, which is left out
  // as long as a house is found, and the third has no types at all, which must not throw.
  const predictions = [{ types: ['route'] }, { types: ['premise', 'political'] }, {}];
  const { store, state } = start(
    { ...GOOGLE, deliveryAddressFilter: ['street_address', 'premise'] },
    { body: { predictions } },
  );
  const received = jest.fn();
  store.dispatch(actions.getPlacesList({ query: 'a', isDelivery: true }, received));
  await settle();
  expect(state().suggestions).toEqual([predictions[1]]);
  expect(received).toHaveBeenCalledWith({ predictions: [predictions[1]] });
  // The same answer without a delivery passes unfiltered, so all three come through.
  store.dispatch(actions.getPlacesList({ query: 'a', isDelivery: false }));
  await settle();
  expect(state().suggestions).toHaveLength(3);
});

test('where the map knows no house, a delivery can go to one on its street', async () => {
  // No type matches the filter here, so the fallback keeps what has the type 'route', which is the
  // second prediction; the locality goes.
  const predictions = [{ types: ['locality'] }, { types: ['route', 'geocode'] }];
  const { store, state } = start(
    { ...GOOGLE, deliveryAddressFilter: ['street_address', 'premise'] },
    { body: { predictions } },
  );
  store.dispatch(actions.getPlacesList({ query: 'a', isDelivery: true }));
  await settle();
  expect(state().suggestions).toEqual([predictions[1]]);
});

test.each([
  ['nothing', { answers: 'none' as const }],
  ['a refusal', { status: 503, body: { errorCode: 'DOWN' } }],
])('suggestions that end in %s are an error, but no pop-up', async (_case, reply) => {
  const { store, state } = start(GOOGLE, reply);
  store.dispatch(actions.getPlacesList({ query: 'a' }));
  await settle();
  expect(state()).toMatchObject({ placesAutocompleteError: true, isLoading: false });
  // Suggestions are asked for quietly: the slice holds the error, and no code is set that would
  // raise a pop-up.
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

test('a chosen place is read into an address, and its caller gets it', async () => {
  const { store, state } = start(GOOGLE, { body: { results: [result('Main Rd', 'P')] } });
  const successCallback = jest.fn();
  store.dispatch(actions.getGeographicLocation({ placeId: 'P' }, { successCallback }));
  await settle();
  expect(sent[0].url).toMatch(/geocode\/json\?&place_id=P&language=en$/);
  // A chosen place goes into `geolocationResult` and leaves `response` empty; the lookup of a
  // point further down does the reverse.
  expect(state()).toMatchObject({
    geolocationResult: [{ formatted_address: 'Main Rd, Perth' }],
    response: [],
    deliveryAddress: { addressLines: ['', 'Main Rd'] },
    isPlacesGeoLoading: false,
  });
  expect(successCallback).toHaveBeenCalledWith(
    expect.objectContaining({ results: state().geolocationResult }),
  );
});

test.each([
  ['place', actions.getGeographicLocation, types.PLACES_GEOLOCATION_ERROR],
  ['point', actions.getCurrentAddress, types.PLACES_REVERSE_GEOCODE_FAILURE],
] as const)(
  'a %s at which nothing is found ends, and its caller hears',
  async (_, ask, failure) => {
    const { store, passed } = start(GOOGLE, { body: { results: [], status: 'ZERO_RESULTS' } });
    const errorCallback = jest.fn();
    // The payload has both an id and a point, so that one test can serve both actions.
    store.dispatch(ask({ placeId: 'P', lat: 1, lng: 2 }, { errorCallback }));
    await settle();
    expect(passed.at(-1)?.type).toBe(failure);
    expect(errorCallback).toHaveBeenCalledTimes(1);
  },
);

test('the address of a point is read from the preferred kind of result', async () => {
  // The tenant's filter picks the second result for the delivery address, while the order of the
  // list stays as the service gave it.
  const results = [result('Area', 'A', 'sublocality'), result('House', 'B', 'street_address')];
  const { store, state } = start(
    { ...GOOGLE, addressTypeFilter: 'street_address' },
    { body: { results } },
  );
  store.dispatch(
    actions.getCurrentAddress({ lat: -1.5, lng: 2, useLatLngForReverseGeocode: true }),
  );
  await settle();
  expect(sent[0].url).toContain('&latlng=-1.5%2C2&');
  // Only the first result has its formatted address rewritten, so 'House' keeps its plus code in
  // the list even though the delivery address is read from it.
  expect(state()).toMatchObject({
    response: [
      { formatted_address: 'Area, Perth' },
      { formatted_address: '4RQ8+XH, House, Perth' },
    ],
    geolocationResult: [],
    deliveryAddress: { addressLines: ['', 'House'] },
    deliveryAddressPlaceId: 'B',
  });
});

test('the house at a point counts, not the square of the grid that is listed before it', async () => {
  // This result has no route, so reading the address from it would leave the street line without a
  // street. No type filter is set in this test, so the sorting alone has to bring the house to the
  // front.
  const grid = {
    ...result('', 'A', 'plus_code'),
    address_components: [component('4RQ8+XH', 'plus_code'), component('Perth', 'locality')],
  };
  const { store } = start(GOOGLE, { body: { results: [grid, result('House', 'B')] } });
  const successCallback = jest.fn();
  store.dispatch(actions.getCurrentAddress({ lat: 1, lng: 2 }, { successCallback }));
  await settle();
  const [{ results, deliveryAddress }] = successCallback.mock.lastCall!;
  expect(results[0].formatted_address).toBe('House, Perth');
  expect(deliveryAddress.addressLines).toEqual(['', 'House']);
});

test('AfriGis gets its token and key, and answers like Google', async () => {
  const { store, state } = start(AFRIGIS, {
    body: {
      code: 200,
      result: [
        {
          title: '12 Main Road',
          description: '12 Main Road, Rosebank, Johannesburg, Gauteng',
          place_id: 'P',
          types: ['street_address_level_1'],
        },
      ],
    },
  });
  store.dispatch(actions.getPlacesList({ query: '12 main' }));
  await settle(5);
  // The order matters: the first request fetches the map token with the back end's own bearer
  // token, and the second uses what it returned, together with the key stored by `start`.
  const [token, places] = sent;
  expect(token.headers).toMatchObject({ Authorization: 'Bearer token' });
  expect(places.headers).toMatchObject({ Authorization: 'Bearer map-token', 'x-api-key': 'key' });
  expect(places.url).toMatch(
    /^https:\/\/afrigis.example\/places-autocomplete\/api\/v3\/autocomplete/,
  );
  // Offsets count characters in the description: '12 Main Road' has 12, plus comma and space makes
  // 14; 'Rosebank' leads on to 24 and 'Johannesburg' to 38. The secondary text is the description
  // without its title.
  expect(state().suggestions).toMatchObject([
    {
      structured_formatting: { secondary_text: 'Rosebank, Johannesburg, Gauteng' },
      terms: [{ offset: 0 }, { offset: 14 }, { offset: 24 }, { offset: 38, value: 'Gauteng' }],
    },
  ]);
});

const south = { lat: 0.9, lng: 2 };
/**
 * Without a number this is the street itself, with the id 'P'; with one it is a house in it. The
 * viewport spans 0.2 degrees of latitude, roughly 22 km, which makes the street a long one.
 */
const road = (number = '', lng = 2) => ({
  ...result('Main Road', number || 'P'),
  address_components: [component(number, 'street_number'), component('Main Road', 'route')],
  geometry: {
    location: { lat: 1, lng },
    viewport: { northeast: { lat: 1.1, lng: 2 }, southwest: south },
  },
});
/**
 * Has no viewport, and so does not count as long.
 */
const short = { ...road(), geometry: { location: { lat: 1, lng: 2 } } };
const answered = (...results: object[]) => ({ body: { results, status: 'OK' } });
const NOBODY = { answers: 'none' as const };
const UNKNOWN = { status: 404, body: { message: 'No such place' } };
const middle = { latitude: 1, longitude: 2 };

// Columns are the street's answer, the house's answer, the point in hand and the outcome.
// 'unknown' means that the house is not found and the street is too long for its point to do;
// 'placed' means not found, but the point in hand will do; 'unanswered' means that the service did
// not say. In the last two rows the house is never asked for: either the street is no longer
// known, or the pin, 0.001 degrees off, is not at the street's point.
test.each([
  ['its own point', answered(road()), answered(road('12', 2.01)), middle, 'found'],
  ['nothing on a long road', answered(road()), answered(road()), middle, 'unknown'],
  ['nothing, as a status', answered(road()), UNKNOWN, middle, 'unknown'],
  ['nothing on a short street', answered(short), answered(short), middle, 'placed'],
  ['no answer', answered(road()), NOBODY, middle, 'unanswered'],
  ['no answer about the street', NOBODY, NOBODY, middle, 'unanswered'],
  ['forgotten the street', UNKNOWN, NOBODY, middle, 'placed'],
  [
    'no better point than a pin',
    answered(road()),
    NOBODY,
    { latitude: 1.001, longitude: 2 },
    'placed',
  ],
])('of a house in a street the service has %s', async (_, street, house, point, outcome) => {
  // The street is looked up by its id and the house by its address, so the URL tells which of the
  // two replies is due.
  const { store, state } = start(GOOGLE, ({ url }) => (url.includes('place_id') ? street : house));
  const callbacks = {
    successCallback: () => told.push('found'),
    errorCallback: ({ isUnknown, isStreetLong }: Record<string, boolean>) =>
      told.push(isUnknown ? (isStreetLong ? 'unknown' : 'placed') : 'unanswered'),
  };
  // The callbacks above may name `told` before this line because they run only after the dispatch
  // below.
  const told: string[] = [];
  const payload = { house: { door: '2/12', placeId: 'P', point } };
  store.dispatch(actions.getGeographicLocation(payload, callbacks as object));
  await settle(5);
  // Comparing the whole list also proves that the caller is told exactly once.
  expect(told).toEqual([outcome]);
  expect(state().isPlacesGeoLoading).toBe(false);
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

test('a street that was just picked is not asked for again', async () => {
  const { store } = start(GOOGLE, answered(road()));
  store.dispatch(actions.getGeographicLocation({ placeId: 'P' }));
  await settle();
  // The first lookup left the street 'P' in the slice, and the same id here lets the saga take it
  // from there.
  const house = { door: '12', placeId: 'P', point: middle };
  store.dispatch(actions.getGeographicLocation({ house }));
  await settle(5);
  // Cuts each URL down to the name of its first parameter: one lookup by id, for the pick, and one
  // by address, for the house.
  expect(sent.map(({ url }) => url.replace(/.*json\?&(\w+)=.*/, '$1'))).toEqual([
    'place_id',
    'address',
  ]);
});

test('a place that the service says not to know is no failure', async () => {
  const { store } = start(AFRIGIS, UNKNOWN);
  const errorCallback = jest.fn();
  store.dispatch(actions.getGeographicLocation({ placeId: 'P' }, { errorCallback }));
  await settle(5);
  // A 404 that has a body is taken as an empty result, not as a failed request. The matcher passes
  // over `isStreetLong`, which is undefined here.
  expect(errorCallback).toHaveBeenCalledWith({ isUnknown: true });
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

// An id goes to the details service, while free text, be it a place name or an address, goes to
// the geocoder.
test.each([
  ['a suggestion', { placeId: 'P' }, 'places-details/api/v3/details?&reference=P'],
  ['a typed place', { placeName: 'Rosebank' }, 'geocode/api/v3/address?&query=Rosebank'],
  ['an address', { address: 'Main Road' }, 'geocode/api/v3/address?&query=Main%20Road'],
])('AfriGis finds %s at an address of its own', async (_case, payload, path) => {
  const { store } = start(AFRIGIS, { body: { code: 404 } });
  store.dispatch(actions.getGeographicLocation(payload));
  await settle(5);
  // The last request is the one to look at, since a token request can come before it.
  expect(sent.at(-1)?.url).toBe(`https://afrigis.example/${path}`);
});
