/*
 * Runs the store search rules as plain function calls, with hand-made places, stores and events in
 * place of a screen or a map service. Most address tests follow one route: a `Place` is built,
 * passed through a helper or `searchReducer`, turned into an order by `orderPlaceOf`, and
 * sometimes read back by `readPlace` to see what survives. Other tests cover the choice and order
 * of stores, the next question for the customer, and suggestions. The fixtures are shared between
 * tests, so variants are made by spreading them, not by changing them.
 */
import { initialState } from '@/config/tenants';
import { isInArea } from '@/features/stores';
import type { Order } from '@/records/order';
import type { StoreRecord } from '@/records/store';
import { setLocation } from '@/utils/places/geoToSearch';

import { chooseStores } from './eligibility';
import { automaticChoice, questionAbout, sortStoresForDisplay } from './nextStep';
import { openingState, type Situation } from './opening';
import {
  askingForDoor,
  guessedPlace,
  isAddress,
  knownPlace,
  orderPlaceOf,
  pinnedHome,
  type Place,
  placeOfHouse,
  readPlace,
  withSavedAddress,
} from './place';
import { emptySearch, type SearchEvent, searchReducer, type SearchState } from './searchState';
import { getBestSuggestionForQuery, getRecentAddressFromOrderHistory } from './shortcuts';

const { au: australia, ca: canada, in: india, th: thailand, za: southAfrica } = initialState;

/**
 * Without an `accuracy` the point counts as precise, so `requested` takes its place as confirmed
 * and `isAddress` goes on to look at the components.
 */
const point = { lat: 10, lng: 20 };
const place: Place = { text: '12 Main Road', point, placeId: 'p', components: [], flat: '' };
/**
 * The first address line is the flat and the second the street with its number; `flatOf` and
 * `placeOfHouse` rely on that order.
 */
const home = {
  id: 'a',
  addressLines: ['7B', '12 Main Road'],
  city: 'Town',
  state: 'ST',
  pinCode: '1',
  country: 'Land',
};
/**
 * Gives undefined when there are no stores, so a result with neither stores nor an error fails its
 * expectation.
 */
const ids = (stores?: StoreRecord[]) => stores?.map(({ id }) => id).join(' ');
const withStatus = (id: string, currentStatus = 'OPEN') =>
  ({ id, summary: { status: { currentStatus } } }) as StoreRecord;

describe('the stores that come into question', () => {
  // Puts a store due north of `point`, at about 111 km to a degree of latitude: 9 gives latitude
  // 10.081 on the same longitude. The id carries the distance, so an expected string shows both
  // the choice and the order.
  const north = (kilometres: number, ...services: string[]): StoreRecord => ({
    id: `km${kilometres}`,
    location: { latitude: 10 + kilometres / 111, longitude: 20 },
    availableServicesPerChannel: [{ channel: 'app', services }],
  });
  // The location that other screens share, which must not count here.
  beforeEach(() => setLocation(-10, 20));

  // The first case shows sorting and the limit at once: 9, 16 and 2 km become "km2 km9". The two
  // errors differ in cause. If no store offers the service, or the list is empty, it is
  // `noStoresWithSelectedDisposition`; if one offers it but is too far away, it is
  // `noStoresFound`, even with a nearer store of the other service.
  test.each([
    ['pickup', [north(9, 'pickup'), north(16, 'pickup'), north(2, 'pickup')], 'km2 km9'],
    ['delivery', [north(9, 'delivery'), north(2, 'pickup'), north(5, 'delivery')], 'km5'],
    ['pickup', [north(2, 'delivery')], 'noStoresWithSelectedDisposition'],
    ['pickup', [north(16, 'pickup'), north(2, 'delivery')], 'noStoresFound'],
    ['delivery', [], 'noStoresWithSelectedDisposition'],
  ])('for %s, case %#', (orderType, all, expected) => {
    const { stores, error } = chooseStores(all, point, orderType, australia);
    expect(error ?? ids(stores)).toBe(expected);
  });

  // The setting is a string, and "0" is truthy in JavaScript, so a plain truthiness test would
  // take it for a limit of no stores.
  test('a number of stores of "0" counts as not set', () => {
    const tenant = { ...australia, storelocatormaxreturncount: '0' };
    expect(ids(chooseStores([north(2, 'pickup')], point, 'pickup', tenant).stores)).toBe('km2');
  });

  test('a delivery area counts instead of the distance, with its notches', () => {
    const area = (...corners: number[][]) => corners.map(([lat, long]) => ({ lat, long }));
    // At latitude 10 this triangle reaches about two thirds of a degree to either side of
    // longitude 20, so `point` is inside.
    const far = { ...north(9, 'delivery'), polygons: area([9, 19], [9, 21], [12, 20]) };
    // The corner at 9.5, 20 cuts a notch down from the top edge. `point` at latitude 10 lies in
    // the notch and so outside, though the store is 1 km away, while latitude 9.2 lies below the
    // notch and inside. A test by bounding box would accept both.
    const notched = {
      ...north(1, 'delivery'),
      polygons: area([9, 19], [11, 19], [9.5, 20], [11, 21], [9, 21]),
    };
    const tenant = { ...australia, ispolygonrequired: true };
    expect(ids(chooseStores([notched, far], point, 'delivery', tenant).stores)).toBe('km9');
    expect(isInArea(notched, { lat: 9.2, lng: 20 })).toBe(true);
    expect(isInArea(north(2), { lat: 9.2, lng: 20 })).toBe(false);
  });
});

test.each<SearchEvent>([
  { type: 'typed', query: 'another' },
  { type: 'picked', query: 'Another Street' },
  { type: 'pinned', pin: { ...point, lng: 21 }, showMap: true },
])('nothing of an earlier address is left after it was $type anew, or not found', (event) => {
  // Sets each field that could leak into the next search: place, request, step and the name of the
  // favourite store.
  const confirmed: SearchState = {
    ...emptySearch,
    place: knownPlace(home, place),
    request: { orderType: 'delivery' },
    step: 'list',
    outOfRange: 'Vyn',
  };
  const changed = searchReducer(confirmed, event);
  // A failure keeps the place of the state before it, so it is applied to the changed state: the
  // old place must already be gone by then.
  const failed = searchReducer(changed, { type: 'failed', error: 'locationServiceError' });
  for (const { place: kept, request, step, outOfRange } of [changed, failed]) {
    expect([kept, request, outOfRange, step]).toEqual([undefined, undefined, undefined, 'address']);
  }
});

// `orderPlaceOf` writes the flat on a line before the text, and `readPlace` splits at the line
// break and reverses, so the last line is the text and the one before it the flat.
test('a saved flat goes to the order and comes back from it', () => {
  const ordered = orderPlaceOf(knownPlace(home, place));
  expect(ordered.formatted_address).toBe('7B\n12 Main Road, Town ST 1, Land');
  expect(readPlace(ordered, southAfrica)).toMatchObject({
    flat: '7B',
    text: '12 Main Road, Town ST 1, Land',
  });
});

test('a courier gets the house and the room of the form, whatever the map knows', () => {
  // The map's line names house 5, 2, while the form says 5-1 and room 703. Passing `form` sends
  // the address through `courierAddress` and `addressForBasket`; without it `orderPlaceOf` hands
  // over `deliveryAddress` unchanged.
  const nextHouse = { ...home, addressLines: ['', '丸の内2丁目, 5, 2'] };
  const form = { chome: '丸の内2丁目', streetDetailAddress: '5-1', roomNumber: '703' };
  const { deliveryAddress } = orderPlaceOf({ ...place, deliveryAddress: nextHouse }, form);
  expect(deliveryAddress?.addressLines).toEqual(['丸の内2丁目 5-1', ', 703']);
});

test('a saved address keeps its flat and the number that was typed for it, wherever its pin is', () => {
  const street = { ...home, addressLines: ['7B', 'Main Road'] };
  const pin = { lat: 11, lng: 21 };
  // The first address has its number already and no `door`, so `pinnedHome` just moves it. The
  // second has "Main Road" and door "12", which `placeOfHouse` joins to "12 Main Road". Both must
  // end with the same lines.
  for (const known of [knownPlace(home, place), { ...knownPlace(street, place), door: '12' }]) {
    const { deliveryAddress, ...pinned } = pinnedHome(known, pin);
    expect(pinned).toMatchObject({ point: pin, flat: '7B', isPinned: true });
    expect(deliveryAddress?.addressLines).toEqual(home.addressLines);
  }
});

test('a flat that is typed anew leaves no other one in the address', () => {
  // Each entry is the whole field after a keystroke. "7" replaces the line "7B", since that line
  // equals the flat so far, and "" empties it. From then on the empty line no longer counts as the
  // flat, so "5" and "5A" change `flat` alone and the line stays empty.
  const typing = ['7', '', '5', '5A'];
  const typed = (ordered: Place) =>
    typing.reduce<SearchState>(
      (state, flat) => searchReducer(state, { type: 'stepped', step: 'flat', flat }),
      { ...emptySearch, place: ordered },
    ).place;
  const ordered = readPlace(orderPlaceOf(knownPlace(home, place)), southAfrica)!;
  const address = { addressLines: ['', '12 Main Road'] };
  expect(typed(ordered)).toMatchObject({ flat: '5A', deliveryAddress: address });
  // The map's own first line is no flat that was typed.
  const building = { ...home, addressLines: ['Tower', '12 Main Road'] };
  // "Tower" never equals the flat typed so far, so `addressWithFlat` must return the very same
  // object, which `toBe` checks.
  expect(typed({ ...place, deliveryAddress: building })?.deliveryAddress).toBe(building);
});

test('a text that spells out a saved address takes its flat', () => {
  const flatOf = (text: string) => withSavedAddress({ ...place, text }, [home]).flat;
  // Case, spaces and commas are ignored, but the order of the parts is not. Here the postal code
  // follows the country, so the match comes from the spelling with `getCityAddress`;
  // `addressLineText` puts the code before the country.
  expect(flatOf('7b, 12 main road, Town, ST, Land, 1')).toBe('7B');
  expect(flatOf('14 Main Road, Town, ST, Land, 1')).toBe('');
});

test('only a typed address is asked about, and only where the steps are apart or an order is repeated', () => {
  expect(questionAbout(place, false, australia)).toBeUndefined();
  expect(questionAbout(place, true, australia)).toBe('offer');
  expect(questionAbout(place, false, southAfrica)).toBe('offer');
  // The point is precise, so this request sets `isTakenUnasked` without `isConfirmed`. That
  // settles the offer and leaves the flat as the next question.
  const used = searchReducer(
    { ...emptySearch, place },
    { type: 'requested', orderType: 'delivery' },
  );
  expect(questionAbout(used.place!, false, southAfrica)).toBe('flat');
  expect(questionAbout(knownPlace(home, place), false, southAfrica)).toBeUndefined();
});

test('a phone that is only roughly known is asked about everywhere, until its customer uses the address', () => {
  // `part` is declared further down, which works because a test's body runs after the whole module
  // has been evaluated.
  const components = [part('12', 'street_number'), part('Main Road', 'route')];
  const near = { address_components: components, formatted_address: place.text, place_id: 'p' };
  const results = [{ ...near, geometry: { location: point }, types: [] }];
  const guess = guessedPlace(
    { results, deliveryAddress: home },
    { lat: 11, lng: 21, accuracy: 1500 },
  );
  // The food goes to the house that is shown, not to the phone.
  expect(guess.point).toEqual({ ...point, accuracy: 1500 });
  for (const tenant of [australia, canada, southAfrica]) {
    expect(questionAbout(guess, false, tenant)).toBe('offer');
  }
  // Has no `isConfirmed`, and a point with an accuracy of 1500 is not precise, so the reducer
  // leaves the place untouched and the offer is still due.
  const asked = { type: 'requested', orderType: 'delivery' } as const;
  const after = (event: SearchEvent) =>
    searchReducer({ ...emptySearch, place: guess }, event).place!;
  // Another try after a failed search says nothing about the address.
  expect(questionAbout(after(asked), false, australia)).toBe('offer');
  const used = after({ ...asked, isConfirmed: true });
  expect(questionAbout(used, false, australia)).toBeUndefined();
  expect(questionAbout(used, false, southAfrica)).toBe('flat');

  // Its customer has had food brought there: the point is as good as a chosen one.
  expect(orderPlaceOf({ ...used, isHome: true }).geometry?.location).toEqual(point);

  // A store that was looked for near it makes no address of it.
  const ofPickup = readPlace(orderPlaceOf(guess), australia)!;
  // The accuracy survives the trip through the order, so the place is refused in spite of its
  // route component. With the precise `point` that same component makes it an address.
  expect(isAddress(ofPickup, australia)).toBe(false);
  expect(isAddress({ ...ofPickup, point }, australia)).toBe(true);
});

test('"change the store" opens on the list, "change the address" on the unconfirmed address', () => {
  const ofBasket = { ...place, deliveryAddress: home };
  const open = (showSelectVyn: boolean) =>
    openingState(
      {
        params: { geolocationResult: [orderPlaceOf(ofBasket)] },
        orderType: 'delivery',
        showSelectVyn,
      } as Situation,
      australia,
    );
  // The basket's address has no components, so `readPlace` returns it without asking for a door.
  expect(open(true)).toMatchObject({
    step: 'list',
    request: { orderType: 'delivery' },
    place: ofBasket,
  });
  expect(open(false)).toMatchObject({ step: 'address', request: undefined, query: place.text });
});

// In India one open store is not opened unasked for pickup, whereas a delivery takes the open "b"
// and passes over the closed "a" before it.
test.each([
  ['one open store', australia, 'pickup', [withStatus('a')], 'a'],
  ['one closed store', australia, 'pickup', [withStatus('a', 'CLOSED')], undefined],
  ['two stores', australia, 'delivery', [withStatus('a'), withStatus('b')], undefined],
  ['one store in India', india, 'pickup', [withStatus('a')], undefined],
  ['a delivery in India', india, 'delivery', [withStatus('a', 'CLOSED'), withStatus('b')], 'b'],
])('what is opened unasked with %s', (_, tenant, orderType, stores, expected) => {
  expect(automaticChoice(stores, orderType, tenant)?.store.id).toBe(expected);
});

test('favourites come first, and open stores before closed ones', () => {
  const stores = [
    withStatus('a', 'CLOSED'),
    withStatus('b'),
    withStatus('c', 'CLOSED'),
    withStatus('d'),
  ];
  // Being a favourite outweighs being open: the closed favourite "c" comes before the open "b".
  // Within each group the open store leads.
  expect(ids(sortStoresForDisplay(stores, ['c', 'd']))).toBe('d c b a');
});

test('the best suggestion equals the text, or else begins with it, or else holds it', () => {
  // The query has spaces around it and the texts differ in case, so neither may matter. Among
  // texts that begin with it the earlier one wins, as "Main Road" does over "Main Street".
  const best = (...texts: string[]) =>
    getBestSuggestionForQuery(
      ' Main ',
      texts.map((description) => ({ description, place_id: '', types: [] })),
    )?.description;
  expect(best('Old Main', 'Main Road', 'MAIN')).toBe('MAIN');
  expect(best('Old Main', 'Main Road', 'Main Street')).toBe('Main Road');
  expect(best('Side', 'Old Main')).toBe('Old Main');
});

test('recent addresses leave out saved, repeated and cancelled ones', () => {
  const to = (addressLines: string[], status = 'completed') =>
    ({ service: 'delivery', status, deliveryAddress: { addressLines } }) as Order;
  // The first order is the saved `home` with its lines swapped and other case and spacing. The
  // second has the word "undefined" for a flat, which must count as none, so that the third is
  // seen as its repeat. The fourth is cancelled.
  const orders = [
    to([' 12 main road', '7b']),
    to(['undefined', '1 Side Street']),
    to(['', '1 side street']),
    to(['', '2 Side Street'], 'cancelled'),
  ];
  expect(getRecentAddressFromOrderHistory(orders, [home], 'delivery')).toEqual([orders[1]]);
});

/**
 * A constant is not usable before its declaration has run. The tables of `test.each` are evaluated
 * while the module loads, so those that call `part`, `found` or `walk` must stand below them.
 */
const part = (long_name: string, ...types: string[]) => ({
  long_name,
  short_name: long_name,
  types,
});
/**
 * The text names Civic, but the delivery address keeps the town, state and postal code of `home`.
 * An expected text with "Town ST 1" has therefore been rebuilt from the delivery address.
 */
const found = (line: string, ...components: Place['components']): Place => ({
  ...place,
  text: `${line}, Civic ACT 2601`,
  components,
  deliveryAddress: { ...home, addressLines: ['', line] },
});
const walk = part('City Walk', 'route');

test('a suburb that was searched for a store is no address, but a home is one everywhere', () => {
  const suburb = found('Civic', part('Civic', 'locality'));
  expect(isAddress(suburb, australia)).toBe(false);
  expect(isAddress({ ...suburb, isHome: true }, india)).toBe(true);
  expect(isAddress(found('City Walk', walk), australia)).toBe(true);
});

// The two results without a number differ: undefined means that the door is not asked for, and ''
// that it is asked for with nothing filled in yet. "Soi 5" is asked about because its 5 belongs to
// the route's own name.
test.each([
  ['a number', found('12 City Walk', part('12', 'street_number'), walk), undefined],
  ['only a street', found('City Walk', walk), ''],
  ['a street with a number of its own', found('Soi 5', part('Soi 5', 'route')), ''],
  ['no street', found('Wirra Flats', part('Wirra Flats', 'sublocality')), ''],
  ['a name that was typed', found('The Willows, City Walk', walk), undefined],
  ['a lot that was typed', found('Lot 17 City Walk', walk), undefined],
  ['a number that nobody can compare', found('17 City Walk'), undefined],
])('an address with %s is asked for its door, or not', (_, address, door) => {
  expect(askingForDoor(address, australia).door).toBe(door);
  expect(askingForDoor(address, india).door).toBeUndefined();
});

test.each([
  ['12-14 city w', '12-14'],
  ['12a City Walk', '12a'],
  ['2601', ''],
  ['m4p 2a1', ''],
  ['5th av', ''],
])('of "%s" the house has "%s"', (typed, door) => {
  const street = found('5th Avenue', part('5th Avenue', 'route'));
  const { deliveryAddress = home } = street;
  // Each of the two postal codes has to equal its typed text, apart from case, to show that a
  // postal code is not taken for a house number. "5th av" fails for another reason: its number
  // begins the street's name.
  const pinCode = typed === '2601' ? typed : 'M4P 2A1';
  const chosen = { ...street, deliveryAddress: { ...deliveryAddress, pinCode } };
  expect(askingForDoor(chosen, australia, [typed]).door).toBe(door);
});

test('a typed door stands before the street, and is asked for once', () => {
  // The texts are tried in order and the first that yields a number wins, so "City Walk" does not
  // undo the 12 of "12 city w".
  const street = askingForDoor(found('City Walk', walk), australia, ['12 city w', 'City Walk']);
  expect(street.door).toBe('12');
  for (const [door, line] of [
    ['Lot 17', 'Lot 17 City Walk'],
    ['The Willows', 'The Willows, City Walk'],
  ]) {
    const settled = placeOfHouse({ ...street, door });
    expect(questionAbout(settled, false, southAfrica)).toBeUndefined();
    const ordered = orderPlaceOf(settled);
    expect(ordered.formatted_address).toBe(`${line}, Civic ACT 2601`);
    expect(ordered.deliveryAddress?.addressLines).toEqual(['', line]);
    // No `house` is given, so the street's own point stays, as the same object.
    expect(ordered.geometry?.location).toBe(street.point);
    // The order does not carry `isConfirmed`, so what keeps the door from being asked for again is
    // the address itself: its line and the `street_number` part that `placeOfHouse` added.
    expect(readPlace(ordered, australia)?.door).toBeUndefined();
  }
});

test('a house on a long road has its own point, town, postal code and state', () => {
  const road = found('Long Road', part('Long Road', 'route'));
  const ofRoad = { ...home, addressLines: ['', 'Long Road'], city: '', pinCode: '', state: '' };
  const house = {
    ...found('12 Long Road', part('12', 'street_number')),
    point: { lat: 9, lng: 20 },
  };
  // The map knows number 12 and the customer typed "5/12". The typed door is put before the
  // street's own line, while the point and the empty city, postal code and state are filled from
  // the house. The text is then rebuilt from that address.
  const settled = placeOfHouse({ ...road, deliveryAddress: ofRoad, door: '5/12' }, house);
  expect(settled).toMatchObject({
    text: '5/12 Long Road, Town ST 1, Land',
    point: house.point,
    deliveryAddress: {
      addressLines: ['', '5/12 Long Road'],
      city: 'Town',
      pinCode: '1',
      state: 'ST',
    },
  });
});

test('what the lines of an address say is not asked again', () => {
  const { state } = home;
  // The street line is just the state, "ST", as it is far from any street. `placeOfHouse` drops a
  // line equal to the state, so the door stands alone as "The Willows", with no comma or state
  // after it.
  const village = found(
    state,
    part('Wirra Flats', 'locality'),
    part(state, 'administrative_area_level_1'),
  );
  const asked = askingForDoor(village, australia);
  expect(asked.door).toBe('');
  const farm = orderPlaceOf(placeOfHouse({ ...asked, door: 'The Willows' }));
  expect(farm.deliveryAddress?.addressLines).toEqual(['', 'The Willows']);
  // From the order, from a basket without a geocoder's parts, and from the address book.
  expect(readPlace(farm, australia)?.door).toBeUndefined();
  // With no components `readPlace` returns before `askingForDoor`, so this passes by another path
  // than the order above.
  expect(readPlace({ ...farm, address_components: [] }, australia)?.door).toBeUndefined();
  const saved = { ...home, addressLines: ['', 'The Willows'] };
  // The village's components come along through `knownPlace`, so the exception for known addresses
  // without components does not apply, and the line itself has to show that the house is named.
  expect(askingForDoor(knownPlace(saved, village), australia).door).toBeUndefined();

  // The place's own `flat` is empty, so "12/4" is read from the first address line. Where
  // `pinLocationEnabledOnMyAddress` is set, that line names the house as well.
  const besidePin = {
    ...found('City Walk', walk),
    deliveryAddress: { ...home, addressLines: ['12/4', 'City Walk'] },
  };
  expect(askingForDoor(besidePin, thailand).door).toBeUndefined();
});
