/*
 * Checks the small slices by calling their reducers and action creators directly, without a store.
 * Within a test each state is usually fed into the next call, so the order of the steps matters.
 * The tests share only a constant action.
 */
import {
  appStateReducer,
  checkPermissionsAction,
  resetNavigateToAction,
  setNavigateToAction,
  setUserParams,
} from '@/store/appState';
import { errorReducer, setApiError, setErrorCode } from '@/store/errors';
import { createGenericSlice } from '@/store/genericSlice';
import keyValueReducer, { resetPWAstorage, setPWAstorage } from '@/store/keyValue';

const START = { type: 'START' } as never;

test('app state merges what is known of the user and remembers where to go', () => {
  let state = appStateReducer(undefined, START);
  // The field is absent at first, while the reset further down leaves an empty string in it.
  expect(state).not.toHaveProperty('screenName');
  state = appStateReducer(state, setUserParams({ localized: true }));
  expect(state).toMatchObject({ userStatus: { loggedIn: false, localized: true }, saved: true });
  state = appStateReducer(state, setNavigateToAction('Cart'));
  expect(state.screenName).toBe('Cart');
  expect(appStateReducer(state, resetNavigateToAction()).screenName).toBe('');
});

// Plain objects inherit `toString`, so the last row would catch a lookup that finds inherited
// members instead of answering null for an unknown permission.
test.each([
  ['limited', true],
  ['blocked', false],
  ['toString', null],
])('the location permission "%s" counts as %p', (permission, locationEnabled) => {
  expect(checkPermissionsAction(permission).locationEnabled).toBe(locationEnabled);
});

test('an error code clears the record of the failure, a record keeps the code', () => {
  let state = errorReducer(undefined, setApiError({ message: 'no' }));
  state = errorReducer(state, setErrorCode(404));
  expect(state).toMatchObject({ errorCode: 404, errorResponse: undefined });
  state = errorReducer(state, setApiError({ message: 'no' }));
  expect(state).toMatchObject({ errorCode: 404, errorResponse: { message: 'no' } });
  // Called without arguments, both creators clear their fields.
  state = errorReducer(errorReducer(state, setErrorCode()), setApiError());
  expect(state).toMatchObject({ errorCode: undefined, errorResponse: undefined });
});

test('a generic slice keeps its error until it is reset, and fields that are not its own', () => {
  const initial = { loading: false, error: false, response: {}, other: 1 };
  const { actions, reducer } = createGenericSlice('Test', initial);
  expect(actions.fetch.type).toBe('Test/fetch');
  // The second fetch raises `loading` again, but `error` stays true from the failure before it,
  // and even the success that follows does not lower it.
  const asked = [actions.fetch(), actions.fetchFailed('no'), actions.fetch()].reduce(reducer, {
    ...initial,
    other: 2,
  });
  expect(asked).toEqual({ loading: true, error: true, response: {}, other: 2 });
  const answered = reducer(asked, actions.fetchSuccess({ id: 1 }));
  expect(answered).toEqual({ loading: false, error: true, response: { id: 1 }, other: 2 });
  // `other` began at 2 although its initial value is 1, so the 2 found here shows that the reset
  // left it alone.
  expect(reducer(answered, actions.resetReducer())).toEqual({ ...initial, other: 2 });
});

test('a key-value entry stays when it is reset', () => {
  const state = keyValueReducer(undefined, setPWAstorage({ key: 'a', value: 1 }));
  expect(state.pwaStorageState).toEqual({ a: 1 });
  // Resetting `b`, which was never set, adds it as null and does not touch `a`.
  expect(keyValueReducer(state, resetPWAstorage({ key: 'b' })).pwaStorageState).toEqual({
    a: 1,
    b: null,
  });
});
