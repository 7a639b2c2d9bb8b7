/*
 * Renders the district address screen on a prepared store and plays the server by hand. `last`
 * finds the newest dispatched action of a type, and `answer` calls one of the callbacks it
 * carries. An order to a saved address runs through a chain: the district lists, the store status,
 * then the geolocation. Tests must answer in that order, because answering an action that has not
 * been dispatched throws.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import * as types from '@/store/actionTypes';

import { ModalDeliveryAddressSearch } from './ModalDeliveryAddressSearch';

jest.mock('@/content/CMSManager', () => ({ CMSManager: { getInstance: () => ({}) } }));
// An empty object will do: the store below has a logged-in member, so the sign-in link that would
// call it is not drawn.
jest.mock('@/auth/LoginManager', () => ({ LoginManager: {} }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The real hook needs a navigation container around the screen. This one runs the effect on
  // mounting and again whenever the callback changes, as if the screen were always in focus.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  // Fixed insets spare the tests a provider and a measured device.
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

/**
 * The expectations below show the order of the entries: store ID, `chomeCode`, `cityCode`,
 * prefecture, city.
 */
const district = ['JP101', '131010012', '13101', '東京都', '千代田区'];
/**
 * Nested by prefecture, city and district. The three keys equal the first three `addressLines` of
 * `saved`, and must go on doing so if either is changed.
 */
const prefectures = { 東京都: { 千代田区: { 丸の内2丁目: district } } };

const saved = {
  id: 'a1',
  name: '自宅',
  addressLines: ['東京都', '千代田区', '丸の内2丁目', '5-1', '', '501', '', ''],
  pinCode: '',
};

const status = {
  storeId: 'JP101',
  channel: 'app',
  service: 'delivery',
  summary: {
    status: { currentStatus: 'OPEN' },
    menu: { catalogs: ['menu'] },
    timings: { asap: {}, futureDates: [], operatingHours: [], scheduled: {} },
  },
};

const found = {
  formatted_address: 'found',
  geometry: { location: { lat: 35.68, lng: 139.77 } },
  place_id: 'p1',
};

/**
 * Without params the screen opens as a search for an order; params with `comingFrom` open the
 * address book entry instead. The district lists in the store start empty, so a test that needs
 * them has to hand them over through a callback.
 */
function open(params?: object) {
  const { dispatched } = renderInApp(
    <ModalDeliveryAddressSearch
      {...({
        route: { params },
        navigation: { setOptions: jest.fn() },
      } as unknown as ScreenProps<undefined>)}
    />,
    {
      country: 'jp',
      appStateReducer: { userStatus: { loggedIn: true } },
      placesAutocompleteReducer: {},
      deliveryAggregatorReducer: { response: {} },
      storesReducer: {
        geolocationResult: [],
        deliveryLocalization: { postalCodes: {}, prefectures: {} },
        isDeliveryLocalizationLoading: false,
      },
      profileReducer: { customerId: 'c1', basic: {}, savedAddresses: [saved] },
    },
  );
  type Call = { type: string; payload: never } & Record<string, (given?: unknown) => void>;
  // Gives undefined if no such action was dispatched, which the cast hides from the type checker.
  // The test of late answers relies on that undefined.
  const last = (type: string) => dispatched.findLast((action) => action.type === type) as Call;
  // `act` lets the state updates set off by the callback finish before the test looks at the
  // screen.
  const answer = (type: string, callback: string, given?: unknown) =>
    act(() => last(type)[callback](given));
  return { last, answer };
}

/**
 * Takes the flow as far as the request for the store status, which the calling test then answers
 * in its own way.
 */
const orderToSavedAddress = () => {
  const calls = open();
  fireEvent.press(screen.getByTestId('btn-startOrderSavedAddress'));
  const { payload } = calls.last(types.GET_DELIVERY_LOCATION_LOCALIZATION);
  expect(payload).toMatchObject({ contentFull: { 'fields.slug': 'chomes' } });
  calls.answer(types.GET_DELIVERY_LOCATION_LOCALIZATION, 'successCallBack', { prefectures });
  return calls;
};

test('an order to a saved address takes along what is needed at its door', () => {
  // Records the call without moving anywhere, as no navigator is mounted here.
  const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
  const { last, answer } = orderToSavedAddress();
  expect(last(types.STORE_STATUS).payload).toMatchObject({ data: [{ storeId: 'JP101' }] });
  answer(types.STORE_STATUS, 'sucessCallback', [status]);
  answer(types.PLACES_GEOLOCATION_ACTION, 'successCallback', { results: [found] });

  const [route, params] = navigate.mock.lastCall!;
  expect(route).toBe('ModalScheduledDelivery');
  expect(params).toMatchObject({ storeData: { id: 'JP101' } });
  // Compares the whole address, so an additional key with a value would fail the test.
  // `toMatchObject` in the line before lets other keys pass.
  expect(params).toHaveProperty('geolocationResult.0.deliveryAddress', {
    name: '自宅',
    addressLines: saved.addressLines,
    city: '千代田区',
    state: '東京都',
    country: '',
    pinCode: '',
    customProperties: [
      { key: 'cityCode', value: '13101' },
      { key: 'chomeCode', value: '131010012' },
    ],
  });
});

// The three answers arrive through the same callback and differ in shape: an empty list, an object
// with an error code, and null. The first two count as a refusal; null means that nothing was
// learned, and has a message of its own.
test.each([
  ['no store delivers there', [], 'noStoresWithDeliveryHeader'],
  ['the store refuses', { errorCode: 'SOS003' }, 'noStoresWithDeliveryHeader'],
  ['nobody answers', null, 'addressNotChecked'],
])('the form says when %s', (_, given, message) => {
  const { answer } = orderToSavedAddress();
  answer(types.STORE_STATUS, 'sucessCallback', given);
  expect(screen.getByText(message)).toBeOnTheScreen();
});

test('the form says when the map does not know the address', () => {
  const { answer } = orderToSavedAddress();
  answer(types.STORE_STATUS, 'sucessCallback', [status]);
  answer(types.PLACES_GEOLOCATION_ACTION, 'errorCallback', { isUnknown: true });
  expect(screen.getByText('invalidAddressHeader')).toBeOnTheScreen();
});

// Each row ends the wait in a different way: by switching to the postal code, or by unmounting the
// screen.
test.each([
  [
    'gone on to another address',
    () => fireEvent.press(screen.getByRole('switch', { name: 'postalCode' })),
  ],
  ['left', () => screen.unmount()],
])('a late answer leads nobody away who has %s', (_, goOn) => {
  const { last, answer } = orderToSavedAddress();
  goOn();
  answer(types.STORE_STATUS, 'sucessCallback', [status]);
  // The same answer leads to a geolocation request in the first test, so its absence shows that
  // the answer was dropped.
  expect(last(types.PLACES_GEOLOCATION_ACTION)).toBeUndefined();
});

// The lists stay empty here, so prefecture, city and district can come only from the saved lines.
test('a saved address keeps its place when the lists have lost it', () => {
  const { last } = open({ comingFrom: 'Account', isEdit: true, editAddress: saved });
  fireEvent.changeText(screen.getAllByTestId('txt-additionalFields')[2], '502');
  fireEvent.press(screen.getByTestId('btn-confirmLocation'));
  expect(last(types.ADD_NEW_ADDRESS).payload).toMatchObject({
    data: { addressId: 'a1', addressName: '自宅', addressLines: saved.addressLines.with(5, '502') },
  });
});
