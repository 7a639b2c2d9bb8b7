/*
 * Plays both the phone and the customer against the delivery map, with the position lookup and the
 * native map mocked. A test renders the map for a country, calls the handlers found in the map's
 * latest props as gestures, and hands a result to the latest lookup. The screen's callbacks are
 * shared by the tests, so their recorded calls are cleared before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp, tenantOf } from '@/components/testing/renderInApp';

import DeliveryMapViewAu from './DeliveryMapViewAu';
import findLocation from './findLocation';

jest.mock('./findLocation');
// A plain string stands in as the component, so the tests can find it by that name and read its
// props.
jest.mock('@/platform/map', () => ({ PlatformMap: 'PlatformMap' }));
jest.mock('@/platform/webPage', () => ({ WebPage: 'WebPage' }));

const home = { latitude: -35.28, longitude: 149.13 };
const street = { latitude: -35.29, longitude: 149.14 };

const screenSteps = {
  getFormatedAddress: jest.fn(),
  useCurrentLocationPress: jest.fn(),
  showLocationPopup: jest.fn(),
};

/**
 * Without a usable location the component starts a lookup as soon as it is mounted; with one it
 * waits for the button.
 */
function open(country: 'au' | 'th', location?: object) {
  const slices = {
    afriGisTokenReducer: {},
    moreReducer: { response: {} },
  };
  const mapAt = (place?: object) => <DeliveryMapViewAu location={place} {...screenSteps} />;
  const { rerender } = renderInApp(mapAt(location), { country, ...slices });
  return { moveTo: (place: object) => rerender(mapAt(place)) };
}

const map = () => screen.UNSAFE_getByType('PlatformMap' as never).props;
/**
 * Takes the newest lookup, so one must have been started before. `act` lets the state change be
 * rendered before the next expectation.
 */
const answer = (way: 'successCallback' | 'errorCallback', given: unknown) =>
  act(() => jest.mocked(findLocation).mock.lastCall![0][way]?.(given as never));

beforeEach(() => jest.clearAllMocks());

test('a touch or a drag moves the pin, and its address follows', () => {
  open('au', { lat: home.latitude, lng: home.longitude });
  expect(findLocation).not.toHaveBeenCalled();
  expect(map().pins).toMatchObject([home]);

  act(() => map().onPress(street));
  expect(map().pins).toMatchObject([street]);
  // The second argument is the place of the drop; PinMap reports a move only when it is there.
  act(() => map().onPinDrag(map().pins[0], home));
  // The second value is the country's `useLatLngForReverseGeocode`: false here, true for 'th' in
  // the next test.
  expect(screenSteps.getFormatedAddress.mock.calls).toEqual([
    [street, false],
    [home, false],
  ]);
});

test('where the pin is fixed, the map moves below it', () => {
  open('th', home);
  expect(map().pins).toEqual([]);
  act(() => map().onRegionChange({ ...street, latitudeDelta: 1, longitudeDelta: 1 }));
  // Only the two coordinates are passed on for the address, while the region keeps its deltas.
  expect(screenSteps.getFormatedAddress).toHaveBeenCalledWith(street, true);
  expect(map().region).toMatchObject({ ...street, latitudeDelta: 1 });
});

test('the zoom buttons leave the pin where it is', () => {
  open('au', home);
  const { latitudeDelta } = map().region;
  fireEvent.press(screen.getByLabelText('zoomOut'));
  expect(map().region).toMatchObject({ ...home, latitudeDelta: latitudeDelta * 2 });
  expect(screenSteps.getFormatedAddress).not.toHaveBeenCalled();

  // The first span is 0.001 and now stands at 0.002. Nine halvings without a limit would end near
  // 0.000004, far below the 0.00025 demanded at the end, so zooming in has to stop at a smallest
  // span.
  for (let press = 0; press < 9; press++) fireEvent.press(screen.getByLabelText('zoomIn'));
  const nearest = map().region.latitudeDelta;
  fireEvent.press(screen.getByLabelText('zoomOut'));
  expect(map().region.latitudeDelta).toBeGreaterThan(nearest);
  expect(nearest).toBeGreaterThan(latitudeDelta / 4);
});

test.each([
  ['au', 'getFormatedAddress'],
  ['th', 'useCurrentLocationPress'],
] as const)('in %s the address follows the phone’s position by %s', (country, step) => {
  open(country, { lat: '', lng: '' });
  answer('successCallback', { coords: street });
  expect(map().region).toMatchObject(street);
  // Keeps the names of the steps that were called, so a call of the other country's step fails the
  // test too.
  const called = Object.entries(screenSteps).filter(([, { mock }]) => mock.calls.length > 0);
  expect(called.map(([name]) => name)).toEqual([step]);
});

test('a position that comes late leaves the pin where the customer has put it', () => {
  open('au', home);
  fireEvent.press(screen.getByLabelText('useMyLocation'));
  // The touch comes between the question and its answer. It makes the component forget the lookup,
  // so the later callback has no effect.
  act(() => map().onPress(street));
  answer('successCallback', { coords: home });
  expect(map().pins).toMatchObject([street]);
});

test('a phone that does not say where it is leaves the pin at the country’s own place', () => {
  const { moveTo } = open('au');
  answer('errorCallback', 'denied');
  const { lat, lng } = tenantOf('au').defaultLocation;
  expect(map().region).toMatchObject({ latitude: lat, longitude: lng });
  expect(screenSteps.showLocationPopup).toHaveBeenCalledTimes(1);

  // The customer has searched for a place instead.
  moveTo(street);
  // Nothing has been picked yet, so the location from the screen goes before the country's
  // default.
  expect(map().pins).toMatchObject([street]);
  // From here on a picked point exists. It outweighs both the screen's next location and the
  // default, so a second refusal does not move the pin.
  act(() => map().onPress(home));
  moveTo({ ...street, latitude: 0 });
  fireEvent.press(screen.getByLabelText('useMyLocation'));
  answer('errorCallback', 'denied');
  expect(map().pins).toMatchObject([home]);
});
