/*
 * Saves and deletes addresses through a test store, with a faked back end for the change and a
 * faked profile for what was really stored. Each test sets `answer`, the reply to the change, and
 * `mockBook`, the addresses found when the profile is read again. It then lets fake time pass and
 * checks the status that the caller gets. Both variables are read at the time of use, so a test
 * can alter the book while a saga is waiting.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { FETCH_CUSTOMER_DETAILS } from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { addNewAddress, deleteAddress } from '../actions';
import { addressesSubsystem } from '../store';

/** What the back end holds when it is asked again. */
let mockBook: object[] | undefined;
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with 'mock'. An undefined book stands for a profile that could not be read.
jest.mock('@/auth/sagas/freshProfile', () => ({
  *freshProfile() {
    yield 0;
    return mockBook && { savedAddresses: mockBook };
  },
}));

let answer: FakeAnswer;
const sent = fakeBackend(() => answer);
const member = { customerId: 'C', tenantId: 'T' };
const data = { addressName: 'Home', addressLines: ['', '12 Main St'], postalCode: '3000' };

/** Long enough for a second look at the book. */
const settle = () => jest.advanceTimersByTimeAsync(4000);

afterEach(() => jest.useRealTimers());
beforeEach(async () => {
  jest.useFakeTimers();
  // The sagas keep a change that is on its way under a storage key, so nothing of one test may be
  // left there for the next.
  await AsyncStorage.clear();
  sent.length = 0;
  mockBook = [];
  configureApi();
});

// Columns are the reply, the status that the caller gets and the error code in the store. A good
// status with an error in its body must reach the caller as 404, not as a success.
test.each([
  ['stored', { status: 201, body: { id: 'A' } }, 201, undefined],
  ['refused', { status: 409, body: { errorCode: 'FULL' } }, 409, 409],
  ['refused by a good status', { body: { error: 'no' } }, 404, 404],
  ['never answered', { answers: 'none' as const }, 404, 404],
])('an address that is %s: the caller knows, and the list is fetched', async (...row) => {
  const [, reply, status, errorCode] = row;
  answer = reply;
  const { store, actions } = testStore([addressesSubsystem]);
  const done = jest.fn();
  store.dispatch(addNewAddress({ ...member, data }, done));
  await settle();
  expect(sent[0]).toMatchObject({
    method: 'POST',
    url: 'https://os.example/v1/customers/C/addresses',
    headers: { 'x-tenant-id': 'T', 'x-user-id': 'C', 'x-is-registered-user': 'true' },
    body: JSON.stringify(data),
  });
  expect(done).toHaveBeenCalledWith(expect.objectContaining({ status }));
  expect(store.getState().errorReducer.errorCode).toBe(errorCode);
  // The profile is fetched last whatever the outcome, so the list on screen follows the back end
  // even after a refusal.
  expect(actions.at(-1)).toMatchObject({
    type: FETCH_CUSTOMER_DETAILS,
    userData: { updateUserData: true },
  });
});

test('an address that was stored although no answer came is saved, not "taken"', async () => {
  answer = { answers: 'none' };
  // The book calls the field `name` where the request says `addressName`; the name and the lines
  // together identify a new address.
  mockBook = [{ id: 'A', name: 'Home', addressLines: ['', '12 Main St'] }];
  const { store } = testStore([addressesSubsystem]);
  const done = jest.fn();
  store.dispatch(addNewAddress({ ...member, data }, done));
  await settle();
  expect(done).toHaveBeenCalledWith(expect.objectContaining({ status: 200 }));
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

test('an address whose answer was lost is found, although reads lag behind', async () => {
  answer = { status: 502 };
  const { store } = testStore([addressesSubsystem]);
  const done = jest.fn();
  store.dispatch(addNewAddress({ ...member, data }, done));
  // The first second passes with an empty book, and only then does the address appear, so one look
  // would not be enough.
  await jest.advanceTimersByTimeAsync(1000);
  mockBook = [{ id: 'A', name: 'Home', addressLines: ['', '12 Main St'] }];
  await settle();
  // The full list of calls is compared, so an early report of failure before the success would
  // fail the test.
  expect(done.mock.calls).toEqual([[expect.objectContaining({ status: 200 })]]);
});

// The stored fields overlay an address whose pin is at latitude 10, while 10.001003 was sent. Left
// at 10 the pin is about 110 m off, so the change was not stored; '10.00100' is text and rounded,
// but only some 30 cm off, and counts as the same.
test.each([
  ['nothing of it was stored', {}, 404],
  ['only the pin was not', { deliveryInstructions: 'Ring twice' }, 404],
  ['only its first pin was not', { deliveryInstructions: 'Ring twice', location: null }, 404],
  [
    'all of it was stored',
    { deliveryInstructions: 'Ring twice', location: { latitude: '10.00100', longitude: '20' } },
    200,
  ],
])('a changed pin and note whose answer was lost: %s', async (_, stored, status) => {
  answer = { answers: 'none' };
  const address = { id: 'A', name: 'Home', addressLines: data.addressLines };
  mockBook = [{ ...address, location: { latitude: 10, longitude: 20 }, ...stored }];
  const { store } = testStore([addressesSubsystem]);
  const done = jest.fn();
  const location = { latitude: 10.001003, longitude: 20 };
  const changed = { ...data, addressId: 'A', location, deliveryInstructions: 'Ring twice' };
  store.dispatch(addNewAddress({ ...member, data: changed }, done));
  await settle();
  expect(done).toHaveBeenCalledWith(expect.objectContaining({ status }));
});

test('one address is deleted, never the whole book', async () => {
  answer = { body: {} };
  const { store } = testStore([addressesSubsystem]);
  const done = jest.fn();
  // The slash in the id must be encoded, or it would split the path in two.
  store.dispatch(deleteAddress({ ...member, addressId: 'A/1' }, done));
  await settle();
  expect(sent[0]).toMatchObject({
    method: 'DELETE',
    url: 'https://os.example/v1/customers/C/addresses/A%2F1',
  });
  // Without an id the path would name the whole collection, so no request may go out. The caller
  // still has to hear of it.
  store.dispatch(deleteAddress({ ...member, addressId: '' }, done));
  await settle();
  expect(sent).toHaveLength(1);
  expect(done).toHaveBeenLastCalledWith(expect.objectContaining({ status: 404 }));
});
