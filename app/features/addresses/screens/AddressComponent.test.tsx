/*
 * Renders the address book with three saved addresses and one favourite store, and checks their
 * order, the deletion, the passing message and the retry for favourites. No server answers:
 * requests are caught as dispatched actions, and a test calls the callbacks they carry to decide
 * how each one ends.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import type { ScreenProps } from '@/routes/screen';
import * as types from '@/store/actionTypes';

import { AddressComponent } from './AddressComponent';
import type { AddressBookParams } from './useAddressBook';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

const named = (id: string, name: string, isPrimary = false) => ({
  id,
  name,
  isPrimary,
  addressLines: ['', '12 City Walk'],
});

const favourite = { storeBasic: { id: 'AU101', dname: [{ value: 'Vyn City Walk' }] } };

function open(params?: AddressBookParams) {
  const setParams = jest.fn();
  const { dispatched } = renderInApp(
    <AddressComponent
      FavouriteCard={() => null}
      {...({
        route: { params },
        navigation: { setOptions: jest.fn(), setParams },
      } as unknown as ScreenProps<AddressBookParams | undefined>)}
    />,
    {
      appStateReducer: { userStatus: {} },
      storesReducer: { disposition: '', store: {}, geolocationResult: [] },
      placesAutocompleteReducer: {},
      profileReducer: {
        customerId: 'c1',
        basic: {},
        savedAddresses: [named('a1', 'Home 10'), named('a2', 'home 2'), named('a3', 'Work', true)],
        favouriteStores: [favourite],
      },
    },
  );
  // Picks the latest action of the type, so after a retry the new request is answered. The call
  // runs inside act so that the screen has rendered before the next check.
  const answer = (type: string, callback: string, given: unknown) => {
    const action = dispatched.findLast((sent) => sent.type === type) as unknown as Record<
      string,
      (given: unknown) => void
    >;
    act(() => action[callback](given));
  };
  return { setParams, answer };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the default address comes first, then the names as people count them', () => {
  open();
  const edits = screen.getAllByLabelText(/^edit /);
  // Work is primary and leads. The rest compare numbers as numbers and ignore case; plain text
  // order would put 'Home 10' before 'home 2'.
  expect(edits.map(({ props }) => props.accessibilityLabel)).toEqual([
    'edit Work',
    'edit home 2',
    'edit Home 10',
  ]);
});

test.each([
  [200, true],
  [500, false],
])('a deletion answered with %s is announced: %s', (status, isAnnounced) => {
  const { answer } = open();
  fireEvent.press(screen.getByLabelText('delete home 2'));
  fireEvent.press(screen.getByTestId('btn-modalSubmit'));
  // The success callback also receives a status of 500, so being called does not yet mean that the
  // address is gone.
  answer(types.DELETE_SAVED_ADDRESS, 'successCallback', { status });
  expect(screen.queryByText('deleteDeliverySaveAddress') !== null).toBe(isAnnounced);
});

test('one save is announced once', () => {
  const { setParams } = open({ isSuccess: true, isEdit: true });
  expect(screen.getByText('updatedAddress')).toBeOnTheScreen();
  // After four seconds the message is over and the route parameter is cleared; left set, it could
  // announce the same save again.
  act(() => void jest.advanceTimersByTime(4000));
  expect(setParams).toHaveBeenCalledWith({ isSuccess: false });
});

test('favourites that could not be loaded can be asked for again', () => {
  const { answer } = open();
  // Null means that loading failed, while the empty list further down is a valid answer and shows
  // a count of 0. The failure notice goes as soon as the retry is pressed.
  answer(types.STORE_STATUS, 'sucessCallback', null);
  fireEvent.press(screen.getByTestId('btn-retryFavourites'));
  expect(screen.queryByText('favouritesNotLoaded')).toBeNull();
  answer(types.STORE_STATUS, 'sucessCallback', []);
  expect(screen.getByText('myFavouritelabel (0)')).toBeOnTheScreen();
});
