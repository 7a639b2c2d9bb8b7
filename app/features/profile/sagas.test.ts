/*
 * Runs the profile sagas in a test store against a fake backend, and checks the resulting state,
 * the callbacks and the requests. `send` covers the usual path: load a profile, dispatch one
 * action, wait, and return what came of it. Tests that need several reads or a moving clock drive
 * the store themselves.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import type { ProfileBody } from '@/records/profile';
import * as types from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import { marketingPreference, updateCustomerInfo, updateExternalCustomerId } from './actions';
import { profileSubsystem } from './store';

const caller = { customerId: 'C', tenantId: 'T' };
/**
 * There is no `phone` in here, so `withStoredNumber` passes the body on at once instead of waiting
 * for a fresh profile.
 */
const basic = { id: 'C', firstName: 'Mia', marketingPreferences: ['vyn-news'] };
const anniversaryDates = [{ anniversaryName: 'Wedding', anniversaryMonth: 2, anniversaryDay: 29 }];
const body: ProfileBody = {
  firstName: 'Amelia',
  middleName: '',
  lastName: 'Wilson',
  emailId: '',
  phoneNumber: '0400000000',
  attributes: {},
  isMeridi: true,
  otp: '',
  anniversaryDates,
};

async function send(action: { type: string }, answer: FakeAnswer) {
  const sent = fakeBackend(() => answer);
  const { store } = testStore([profileSubsystem]);
  // The profile is loaded before the action, so that a failed change has stored values to leave
  // alone.
  store.dispatch({ type: types.FETCH_CUSTOMER_DETAILS_SUCCESS, response: { customer: { basic } } });
  store.dispatch(action);
  await settle(5);
  const { profileReducer, errorReducer } = store.getState();
  return { sent, profile: profileReducer.basic, raised: errorReducer.errorCode };
}

beforeEach(configureApi);

// Only 200 saves. With a code asked for, the success callback runs but the name stays Mia, as
// nothing is stored yet. A 202 calls neither callback, a 400 goes to `errorCallBack` without
// raising an error, and a 500 raises one.
test.each([
  [200, false, 'Amelia', 'saved', undefined],
  [200, true, 'Mia', 'saved', undefined],
  [202, false, 'Mia', undefined, undefined],
  [400, false, 'Mia', 'refused', undefined],
  [500, false, 'Mia', undefined, 500],
])('an update answered %i, asking for a code: %s', async (status, asks, name, told, code) => {
  let heard: string | undefined;
  const { profile, raised } = await send(
    updateCustomerInfo({
      ...caller,
      body: { ...body, otpValidationRequired: asks },
      sucessCallback: () => (heard = 'saved'),
      errorCallBack: () => (heard = 'refused'),
    }),
    { status, body: {} },
  );
  expect([profile.firstName, heard, raised]).toEqual([name, told, code]);
  expect(profile.anniversaryDates).toEqual(name === 'Amelia' ? anniversaryDates : undefined);
});

// `isTaken` accepts 204 too, unlike the update, which insists on 200. What is stored comes from
// the body that was sent, so an answer without one is enough.
test.each([200, 204])('preferences answered %i are saved, whatever a read says', async (status) => {
  const action = marketingPreference({ ...caller, body: { marketingPreferences: [] } });
  expect((await send(action, { status })).profile.marketingPreferences).toEqual([]);
});

test('a profile that an older version has stored is read again before a change is sent', async () => {
  const sent = fakeBackend(() => ({ status: 200, body: {} }));
  const { store } = testStore([profileSubsystem]);
  const read = (fields: object) =>
    store.dispatch({
      type: types.FETCH_CUSTOMER_DETAILS_SUCCESS,
      response: { customer: { basic: { ...basic, phone: body.phoneNumber, ...fields } } },
    });
  // This profile has the number in `phone` but no `phoneNumber`, which makes the saga wait for
  // another read.
  read({});
  store.dispatch(updateCustomerInfo({ ...caller, body }));
  await settle(5);
  // Nothing may go out before the second read, whose `phoneNumber` then replaces the typed one in
  // the request.
  expect(sent).toEqual([]);
  read({ phoneNumber: '+61400000000' });
  await settle(5);
  expect(JSON.parse(sent[0].body!).phoneNumber).toBe('+61400000000');
  // `phone` keeps the form that members read, because the number sent equals the stored
  // `phoneNumber`.
  expect(store.getState().profileReducer.basic).toMatchObject({
    firstName: 'Amelia',
    phone: body.phoneNumber,
  });
});

test('preferences that could not be saved leave the stored ones', async () => {
  const action = marketingPreference({ ...caller, body: { marketingPreferences: [] } });
  expect((await send(action, { status: 500 })).profile.marketingPreferences).toEqual(['vyn-news']);
});

test('an absent external id leaves its segment out, and a failure no trace', async () => {
  const { sent, raised } = await send(updateExternalCustomerId(caller), { status: 500 });
  // The `$` makes the match fail if anything follows the last segment, such as the word
  // "undefined".
  expect(sent[0].url).toMatch(/customers\/C\/update-external-customerid$/);
  expect(raised).toBeFalsy();
});

test('a read that lacks a change is repeated until one has it, or the member leaves', async () => {
  jest.useFakeTimers();
  const { store, actions } = testStore([profileSubsystem]);
  const read = { type: types.FETCH_CUSTOMER_DETAILS_SUCCESS, response: { customer: { basic } } };
  // Counts the requests for a profile among the recorded actions, whoever dispatched them.
  const asked = () => actions.filter(({ type }) => type === types.FETCH_CUSTOMER_DETAILS).length;
  store.dispatch(read);
  store.dispatch({
    type: types.MARKETING_PREFERENCE_SUCCESS,
    response: { marketingPreferences: [] },
  });
  // This read still lacks the empty preferences, so it starts the wait that ends in one new
  // request within 3.5 seconds.
  store.dispatch(read);
  await jest.advanceTimersByTimeAsync(3500);
  expect(asked()).toBe(1);
  store.dispatch(read);
  // Leaving wins the race against the delay that the read before it started, so the count stays at
  // 1 even ten seconds later.
  store.dispatch({ type: types.RESET_CUSTOMER_INFO });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(asked()).toBe(1);
  jest.useRealTimers();
});
