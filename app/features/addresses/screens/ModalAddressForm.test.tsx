/*
 * Drives the address form from typing to saving and checks what it does when answers come late,
 * fail or contradict each other. The usual path is to type, wait for the suggestions, pick one,
 * receive its position, name the house if it is missing, and save once a store is found. Requests
 * are caught as dispatched actions, and the tests answer them through their callbacks, while the
 * search for stores is played by replacing its reducer. The tests open the form for 'au' with an
 * address field, or for 'th' with a map and a pin.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { findLocation } from '@/features/maps';
import type { GeocodeResult, SavedAddress } from '@/records/place';
import type { ScreenProps } from '@/routes/screen';
import navigation from '@/routes/navigation';
import * as types from '@/store/actionTypes';

import { ModalAddressForm } from './ModalAddressForm';
import type { AddressFormParams } from './useAddressForm';

// The mocked function never answers by itself; a test takes the callback from its last call and
// decides when the phone's position arrives.
jest.mock('@/features/maps/findLocation');
// The map becomes a plain element of that name, which a test can find by the text 'PlatformMap' to
// read its region and call its handlers.
jest.mock('@/platform/map', () => ({ PlatformMap: 'PlatformMap' }));
jest.mock('@/platform/webPage', () => ({ WebPage: 'WebPage' }));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

/**
 * The empty first line means that no flat is known. The position is the same as that of the store
 * and of the map's results below, so they match unless a test moves one.
 */
const saved: SavedAddress = {
  id: 'a1',
  name: 'Home',
  addressLines: ['', '12 City Walk'],
  city: 'Civic',
  state: 'ACT',
  pinCode: '2601',
  country: 'Australia',
  location: { latitude: -35.28, longitude: 149.13 },
  deliveryOptions: 'handItToMe',
};

const store = {
  id: 'AU101',
  location: { latitude: -35.28, longitude: 149.13 },
  availableServicesPerChannel: [{ channel: 'app', services: ['delivery'] }],
};

/**
 * The state of a search just begun: three lookups are expected and none has answered. Progress is
 * the comparison of currentCount with count.
 */
const search = (changes = {}) => ({
  allStores: [],
  allStoresError: false,
  count: 3,
  currentCount: 0,
  ...changes,
});

/**
 * The book holds the saved address just when the form is opened to edit it. The country decides
 * which form is drawn.
 */
function open(params?: AddressFormParams, country: 'au' | 'th' = 'au') {
  const { dispatched, update } = renderInApp(
    <ModalAddressForm
      {...({
        route: { params },
        navigation: { setOptions: jest.fn() },
      } as unknown as ScreenProps<AddressFormParams | undefined>)}
    />,
    {
      country,
      placesAutocompleteReducer: {},
      allStoresReducer: search(),
      afriGisTokenReducer: {},
      moreReducer: { response: {} },
      profileReducer: {
        customerId: 'c1',
        basic: {},
        savedAddresses: params?.isEdit ? [saved] : [],
      },
    },
  );
  type Call = Record<string, never> & { type: string; payload: Record<string, unknown> };
  // Returns all requests of a type in the order they were sent, so a test can also count them to
  // prove that nothing went out twice.
  const sent = (type: string) => dispatched.filter((action) => action.type === type) as Call[];
  // Answers the latest request of the type. If none was sent, the call throws and the test fails
  // instead of passing unnoticed.
  const answer = (type: string, callback: string, given?: unknown) =>
    act(() => (sent(type).at(-1)?.[callback] as unknown as (given: unknown) => void)(given));
  return {
    sent,
    answer,
    // Starts from a fresh search each time, so changes do not add up: stores({ currentCount: 3 })
    // also empties a list of stores that was set before.
    stores: (changes: object) => act(() => void update({ allStoresReducer: search(changes) })),
  };
}

const place = { description: '12 City Walk, Civic', place_id: 'p1', types: [] };
/**
 * The map's answer for a street without a house number. The postal code comes last on purpose,
 * since several tests cut it off or replace it with slice(0, -1).
 */
const result = (street: string): GeocodeResult => ({
  address_components: [
    { long_name: street, short_name: street, types: ['route'] },
    { long_name: 'Civic', short_name: 'Civic', types: ['locality'] },
    { long_name: 'ACT', short_name: 'ACT', types: ['administrative_area_level_1'] },
    { long_name: '2601', short_name: '2601', types: ['postal_code'] },
  ],
  formatted_address: street,
  geometry: { location: { lat: -35.28, lng: 149.13 } },
  place_id: 'p1',
  types: [],
});

const address = () => screen.getByTestId('txt-addressInfoValue');
const saveButton = () => screen.getByTestId('btn-saveAddressForm');
/**
 * A button without an accessibility state counts as enabled.
 */
const canSave = () => !saveButton().props.accessibilityState?.disabled;

// The form waits 250 ms after typing before it asks for suggestions; with fake timers a test steps
// over that pause exactly.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only the answer to what was typed and picked last counts', () => {
  const { answer, sent } = open();
  expect(sent(types.RESET_AUTOCOMPLETE)).toHaveLength(1);
  fireEvent.changeText(address(), 'city');
  act(() => void jest.advanceTimersByTime(250));
  fireEvent.changeText(address(), 'city walk');
  // This still answers the request for 'city': the pause after 'city walk' has not passed, so no
  // newer one was sent. Its suggestions no longer belong to the text and must not appear.
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  expect(screen.queryByTestId('btn-placeSuggestion')).toBeNull();

  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  // Clearing the field drops the pick while its position is still being asked for. The answer that
  // follows must not fill the field again.
  fireEvent.press(screen.getByLabelText('clearSearch'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [result('City Walk')] });
  expect(address()).toHaveDisplayValue('');
});

test('a place that the map service does not know leaves the form open for another', () => {
  const { answer } = open();
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  // With isUnknown the map has answered that there is no such place, so the customer is told and
  // the field stays open. The next test gives false, which means that the service failed and a
  // retry makes sense.
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: true });
  expect(screen.getByText(/invalidAddressHeader/)).toBeOnTheScreen();
  expect(address()).toBeEnabled();
});

test('a map service that fails is not taken for one that does not know the place', () => {
  const { answer, sent } = open();
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: false });
  expect(screen.queryByText(/invalidAddressHeader/)).toBeNull();
  fireEvent.press(screen.getByTestId('btn-retryAddressForm'));
  // One request comes from the pick and one from the retry, so the picked place is remembered
  // after the failure.
  expect(sent(types.PLACES_GEOLOCATION_ACTION)).toHaveLength(2);
});

test('places are looked up again when nobody has answered', () => {
  const { answer, sent } = open();
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'errorCallback');
  fireEvent.press(screen.getByTestId('btn-retryAddressForm'));
  // The retry asks at once: no time is advanced between the press and this count.
  expect(sent(types.PLACES_AUTOCOMPLETE_ACTION)).toHaveLength(2);
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  expect(screen.getByTestId('btn-placeSuggestion')).toBeOnTheScreen();
});

test('the customer writes what the map does not know', () => {
  const { answer } = open();
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  const found = result('City Walk');
  // Cuts off the postal code, which leaves a gap that the customer has to fill.
  const address_components = found.address_components.slice(0, -1);
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', {
    results: [{ ...found, address_components }],
  });
  fireEvent.press(screen.getAllByRole('radio')[0]);
  fireEvent.press(screen.getByTestId('btn-confirmAddressForm'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: true });
  expect(canSave()).toBe(false);
  // The map gave the town, so that field is locked; just the missing postal code can be written,
  // and it is all that saving still waits for.
  expect(screen.getByTestId('txt-cityTownValue')).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('txt-postalCodeValue'), '2601');
  expect(canSave()).toBe(true);
});

/** Picks a street without a number, and names a house in it. */
function nameHouse({ answer }: ReturnType<typeof open>, house: string) {
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  // Unlike the description of the shared place, this one has no number in front, so the form has
  // to ask for the house.
  const street = { ...place, description: 'City Walk, Civic' };
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [street] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [result('City Walk')] });
  fireEvent.press(screen.getAllByRole('radio')[0]);
  fireEvent.changeText(screen.getByTestId('txt-houseNumber'), house);
  // Confirming asks the map for the house. Each caller gives its own answer to that request.
  fireEvent.press(screen.getByTestId('btn-confirmAddressForm'));
}

test('a house whose number the map does not know is saved with the number that is typed', async () => {
  const form = open();
  nameHouse(form, 'Lot 17');
  const { answer, sent, stores } = form;
  // The map does not know the house but does not call the street long either, so the position of
  // the street is good enough: the address is saved there, with the typed number put before the
  // street.
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: true });
  stores({ allStores: [store] });
  fireEvent.press(saveButton());
  // Saving goes on asynchronously after the press, so the request has to be waited for.
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1));
  expect(sent(types.ADD_NEW_ADDRESS)[0].payload.data).toMatchObject({
    addressLines: ['', 'Lot 17 City Walk'],
    location: { latitude: -35.28, longitude: 149.13 },
  });
});

test('a house that the map does not know on a long road is not saved at the middle of it', () => {
  const form = open();
  nameHouse(form, 'Lot 17');
  // On a long street its middle may be far from the house, so the form offers no saving at all.
  // Typing another number takes the message away, because it spoke of the old one.
  form.answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', {
    isUnknown: true,
    isStreetLong: true,
  });
  expect(screen.getByText('houseNotFound')).toBeOnTheScreen();
  expect(screen.queryByTestId('btn-saveAddressForm')).toBeNull();
  fireEvent.changeText(screen.getByTestId('txt-houseNumber'), '17');
  expect(screen.queryByText('houseNotFound')).toBeNull();
});

test('whether a store delivers to a long road is said for the house, once the map has found it', async () => {
  const form = open();
  nameHouse(form, '12');
  const { answer, sent, stores } = form;
  // Near the middle of the road.
  stores({ allStores: [store] });
  // A store near the middle of the road has already been found, but the house has no position yet.
  // Saying that it is served would be a guess.
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: false });
  expect(screen.queryByText('addressIsServed')).toBeNull();

  fireEvent.press(screen.getByTestId('btn-retryAddressForm'));
  const { address_components: parts, ...street } = result('City Walk');
  const postalCode = { long_name: '2620', short_name: '2620', types: ['postal_code'] };
  // 0.12 degrees of latitude south of the street's point, which is about 13 km.
  const there = { lat: -35.4, lng: 149.13 };
  // The answer differs from the street in its postal code and its point, so the checks below can
  // tell which of the two was used.
  const house = {
    ...street,
    address_components: [...parts.slice(0, -1), postalCode],
    geometry: { location: there },
  };
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [house] });
  // All three lookups have answered, and the one store stands at the middle of the road. Measured
  // from the house it is too far, so the earlier find does not count.
  stores({ allStores: [store], currentCount: 3 });
  expect(screen.getByText('nonServiceableArea')).toBeOnTheScreen();
  expect(address()).toHaveDisplayValue('12 City Walk');
  // Now the store stands at the house itself, which makes the address served and lets it be saved
  // with the postal code and point of the house.
  stores({ allStores: [{ ...store, location: { latitude: there.lat, longitude: there.lng } }] });
  fireEvent.press(saveButton());
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1));
  expect(sent(types.ADD_NEW_ADDRESS)[0].payload.data).toMatchObject({
    addressLines: ['', '12 City Walk'],
    postalCode: '2620',
    location: { latitude: there.lat, longitude: there.lng },
  });
});

// A house is missing just where the map calls the saved line a street. 'Wirra House' comes back as
// a locality, so it is accepted without a number.
test.each([
  ['Wirra House', 'Wirra Flats', 'locality', false],
  ['City Walk', 'City Walk', 'route', true],
])('of a saved "%s", the map tells whether its house is missing', (line, name, type, isAsked) => {
  const { answer } = open({ ...saved, placeId: 'p1', addressLines: ['', line], isEdit: true });
  const there = {
    ...result(name),
    address_components: [{ long_name: name, short_name: name, types: [type] }],
  };
  // Before the map has answered nothing is known about the line, so no number is asked for yet.
  expect(screen.queryByTestId('txt-houseNumber')).toBeNull();
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [there] });
  expect(screen.queryByTestId('txt-houseNumber') !== null).toBe(isAsked);
  // The saved line stays as it was written, even where the map has another name for the place.
  expect(address()).toHaveDisplayValue(line);
});

test('nobody hears that no store delivers before the whole neighbourhood has answered', () => {
  const { stores } = open({ ...saved, isEdit: true });
  // Two of three lookups have answered without a store; the last one may still find one, so the
  // form keeps checking.
  stores({ currentCount: 2 });
  expect(screen.getByText('checkingAddress')).toBeOnTheScreen();
  stores({ currentCount: 3 });
  expect(screen.getByText('nonServiceableArea')).toBeOnTheScreen();
  // With an error among the lookups an empty result proves nothing, so the form says that the
  // address was not checked instead of that nobody delivers.
  stores({ currentCount: 3, allStoresError: true });
  expect(screen.getByText('addressNotChecked')).toBeOnTheScreen();
  // One store is enough for a yes, even with one of three lookups answered.
  stores({ currentCount: 1, allStores: [store] });
  expect(screen.getByText('addressIsServed')).toBeOnTheScreen();
});

test('who saves an address that no store delivers to hears of it beside the button', async () => {
  const { sent, stores } = open({ ...saved, isEdit: true });
  stores({ currentCount: 3 });
  fireEvent.press(saveButton());
  // The message stands once with the address and once beside the button, where the press was made.
  await waitFor(() => expect(screen.getAllByText('nonServiceableArea')).toHaveLength(2));
  // The button comes back, so another attempt is possible, but nothing has been sent.
  await waitFor(() => expect(canSave()).toBe(true));
  expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(0);
});

test('an address is saved once, when a store is found, and stays where that failed', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
  const { sent, answer, stores } = open({ ...saved, isEdit: true });
  // The flat loses its '#' while typing, but the instructions below keep the apostrophes, '*' and
  // '#' that a gate code may need.
  fireEvent.changeText(screen.getByTestId('txt-floorInfoValue'), 'Flat #3-4');
  expect(screen.getByTestId('txt-floorInfoValue')).toHaveDisplayValue('Flat 3-4');
  const deliveryInstructions = "Don't ring, the gate's code is *12-3#";
  fireEvent.changeText(screen.getByTestId('txt-deliveryInstructionsValue'), deliveryInstructions);

  // Pressed while the search still runs: the form remembers the wish to save, locks the button and
  // sends nothing until a store is found.
  fireEvent.press(saveButton());
  expect(canSave()).toBe(false);
  expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(0);
  stores({ allStores: [store] });
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1));
  // The first request has no answer yet, so a second press must not write the address twice.
  fireEvent.press(saveButton());
  expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1);
  expect(sent(types.ADD_NEW_ADDRESS)[0].payload.data).toMatchObject({
    addressId: 'a1',
    addressLines: ['Flat 3-4', '12 City Walk'],
    deliveryInstructions,
    isPrimary: true,
  });

  // The success callback also brings failures, told by their status. The form stays open with what
  // was typed, so that the customer can try again.
  answer(types.ADD_NEW_ADDRESS, 'successCallback', { status: 500 });
  expect(navigate).not.toHaveBeenCalled();
  expect(screen.getByTestId('txt-floorInfoValue')).toHaveDisplayValue('Flat 3-4');
  expect(canSave()).toBe(true);

  fireEvent.press(saveButton());
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(2));
  answer(types.ADD_NEW_ADDRESS, 'successCallback', { status: 201 });
  // The address book reads these parameters to announce the save as an update.
  expect(navigate).toHaveBeenCalledWith('AddressComponent', { isEdit: true, isSuccess: true });
});

test('an address that was saved after the customer had left leads nowhere', async () => {
  // The tracking screen was the way in, so a save would lead back through navigateBack; the spy
  // shows whether it does.
  const back = jest.spyOn(navigation, 'navigateBack').mockImplementation();
  const { sent, answer, stores } = open({
    ...saved,
    isEdit: true,
    screenName: 'ModalDeliveryTracking',
  });
  stores({ allStores: [store] });
  fireEvent.press(saveButton());
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1));
  // The answer arrives after the form is gone. Going back then would take the customer away from
  // wherever they are by now.
  screen.unmount();
  answer(types.ADD_NEW_ADDRESS, 'successCallback', { status: 200 });
  expect(back).not.toHaveBeenCalled();
});

test('the phone’s position comes too late for a customer who has typed an address', () => {
  const { answer, sent } = open(undefined, 'th');
  fireEvent.press(screen.getByLabelText('useMyLocation'));
  expect(screen.getByTestId('activity-indicator-id')).toBeOnTheScreen();

  // Typing gives up the wait for the phone's position, and the indicator goes with it.
  fireEvent.changeText(screen.getByTestId('inputfield'), 'ข้าวสาร');
  expect(screen.queryByTestId('activity-indicator-id')).toBeNull();
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [result('ถนนข้าวสาร')] });

  const coords = { latitude: 13.9, longitude: 100.5, accuracy: 5 };
  // The callback of the abandoned request is still held by the mock, so it can be called late,
  // after a place has been picked.
  const { successCallback } = jest.mocked(findLocation).mock.lastCall![0];
  act(() => successCallback({ coords, timestamp: 0 }));
  // No lookup for the position means that it was dropped before it could replace the picked
  // street.
  expect(sent(types.PLACES_REVERSE_GEOCODE_ACTION)).toHaveLength(0);
  expect(screen.getByDisplayValue('ถนนข้าวสาร')).toBeOnTheScreen();
});

test('beside a pin, the house is saved as the customer names it, and with nothing that they do not see', async () => {
  const { answer, sent, stores } = open(undefined, 'th');
  fireEvent.changeText(screen.getByTestId('inputfield'), '12 ข้าวสาร');
  act(() => void jest.advanceTimersByTime(250));
  // The suggestion carries the number 12, but the map's answer names just the street. The 12 is
  // nowhere on the form, so it must not slip into the saved lines.
  const picked = { ...place, description: '12 ถนนข้าวสาร' };
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [picked] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  const found = result('ถนนข้าวสาร');
  const postalCode = { long_name: '10200', short_name: '10200', types: ['postal_code'] };
  const address_components = [...found.address_components.slice(0, -1), postalCode];
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', {
    results: [{ ...found, address_components }],
  });
  stores({ allStores: [store] });
  fireEvent.press(screen.getByTestId('btn-confirmAddressForm'));
  // A store is found, yet the house is still unnamed, so saving has to wait for the customer's
  // '12/4'.
  await waitFor(() => expect(canSave()).toBe(false));
  fireEvent.changeText(screen.getByTestId('txt-floorInfoValue'), '12/4');
  fireEvent.press(saveButton());
  await waitFor(() => expect(sent(types.ADD_NEW_ADDRESS)).toHaveLength(1));
  expect(sent(types.ADD_NEW_ADDRESS)[0].payload.data).toMatchObject({
    addressLines: ['12/4', 'ถนนข้าวสาร'],
  });
});

test('a pin goes back when nobody knows what stands where it was put', () => {
  const { answer } = open(undefined, 'th');
  const map = () => screen.UNSAFE_getByType('PlatformMap' as never).props;
  // Acts like a drag of the map: the current region is handed back with another latitude. The
  // props are read anew for each move, because the form changes the region in between.
  const move = (latitude: number) => act(() => map().onRegionChange({ ...map().region, latitude }));

  fireEvent.changeText(screen.getByTestId('inputfield'), 'ข้าวสาร');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [result('ถนนข้าวสาร')] });

  // The first move gets an address, which makes 13.7 the last position known to be good.
  move(13.7);
  answer(types.PLACES_REVERSE_GEOCODE_ACTION, 'successCallback', { results: [result('ซอย 5')] });
  expect(screen.getByDisplayValue('ซอย 5')).toBeOnTheScreen();
  move(13.8);
  answer(types.PLACES_REVERSE_GEOCODE_ACTION, 'errorCallback', { isUnknown: true });
  // The second move to 13.8 found nothing, so pin and text both return to the last answered
  // position; otherwise the address would not belong to the pin.
  expect(map().region.latitude).toBe(13.7);
  expect(screen.getByText(/invalidAddressHeader/)).toBeOnTheScreen();
  expect(screen.getByDisplayValue('ซอย 5')).toBeOnTheScreen();
});

test('the flat of a saved address stays with its house', () => {
  const flat = () => screen.getByTestId('txt-floorInfoValue').props.value;
  const location = { latitude: 13.7, longitude: 100.5 };
  const { answer } = open(
    { ...saved, isEdit: true, addressLines: ['12/4', 'ถนนข้าวสาร'], location, placeId: 'home' },
    'th',
  );
  // Moves the pin and lets the map name a house there. Both the distance and the place id can
  // differ, since the form weighs the two together.
  const move = (latitude: number, placeId: string) => {
    const { onRegionChange, region } = screen.UNSAFE_getByType('PlatformMap' as never).props;
    act(() => onRegionChange({ ...region, latitude }));
    const there = { ...result('ซอย 5'), place_id: placeId };
    answer(types.PLACES_REVERSE_GEOCODE_ACTION, 'successCallback', { results: [there] });
  };
  // About 111 metres and another id: a small correction of the pin, so the flat stays.
  move(13.701, 'next');
  expect(flat()).toBe('12/4');
  // The map knows no other house there.
  move(13.71, 'home');
  expect(flat()).toBe('12/4');
  // Many small steps lead to another house, too.
  move(13.7015, 'next');
  // This step is as short as the first one, but it ends 0.0025 degrees, about 278 metres, from the
  // saved point. By then the flat has to be gone.
  move(13.7025, 'next');
  expect(flat()).toBe('');
});

test.each([
  ['the same house again keeps', 'p1', '12/4'],
  ['the house next door gives up', 'p0', ''],
])('whoever enters %s the flat', (_, placeId, flat) => {
  // The saved point equals the one in the map's answer, so the place id alone tells the houses
  // apart. The answer has 'p1': a saved 'p1' keeps '12/4', while 'p0' empties it, though a short
  // move of a pin would have kept it.
  const location = { latitude: -35.28, longitude: 149.13 };
  const addressLines = ['12/4', '12 City Walk'];
  const { answer } = open({ ...saved, isEdit: true, addressLines, location, placeId });
  fireEvent.changeText(address(), 'city walk');
  act(() => void jest.advanceTimersByTime(250));
  answer(types.PLACES_AUTOCOMPLETE_ACTION, 'successCallback', { predictions: [place] });
  fireEvent.press(screen.getByTestId('btn-placeSuggestion'));
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [result('City Walk')] });
  expect(screen.getByTestId('txt-floorInfoValue')).toHaveDisplayValue(flat);
});
