import type { FakeAnswer } from '@/api/testing/fakeBackend';
import { clearReduxStore, setUserParams } from '@/store/appState';
import { persistanceStorage } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';

import { getTokensSuccess } from './actions';
import { authSubsystem } from './store';
import {
  configureAuth,
  memberClaims,
  playProvider,
  restartedManager,
  storedTokens,
} from './testing/identityProvider';

const { store, actions } = testStore([authSubsystem]);
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

const failures: [string, FakeAnswer][] = [
  ['is done', { body: {} }],
  ['fails', { status: 500 }],
  ['finds no network', { answers: 'none' }],
  ['is never answered', { answers: 'never' }],
];

test.each(failures)('signing out is complete when the logout request %s', async (_name, answer) => {
  jest.useFakeTimers();
  await pass(10);
  configureAuth();
  const { calls, sent } = playProvider({ logout: () => answer });
  store.dispatch(clearReduxStore());
  store.dispatch(getTokensSuccess(storedTokens(memberClaims)));
  store.dispatch(setUserParams({ loggedIn: true, localized: true }));
  await persistanceStorage?.setItem('selectedPlace', 'Home of Mia');
  actions.length = 0;
  const manager = restartedManager();

  manager.logout();
  await pass(5_100);
  expect(calls()).toEqual(['logout', 'guest']);
  expect(sent[0].headers.Authorization).toMatch(/^Bearer head\./);
  expect(manager).toMatchObject({ isMember: false, customerId: 'G1', isValidAccessToken: true });
  expect(manager.intervalId).toBeDefined();
  expect(store.getState().appStateReducer.userStatus).toEqual({
    loggedIn: false,
    localized: false,
  });
  expect(await persistanceStorage?.getItem('selectedPlace')).toBeNull();
  expect(actions.map(({ type }) => type)).toEqual(
    expect.arrayContaining([
      ...['RESET_CUSTOMER_INFO', 'RESET_BRAINTREE_REDUCER', 'CART_RESET', 'RESET_STORE_DATA'],
      ...['LOGOUT_USER_SUCCESS', 'CLEAR_TOKENS', 'GET_TOKENS', 'RESET_ACTIVE_ORDER_HISTORY'],
      ...['RESET_POST_ORDER', 'RESET_ORDER_HISTORY'],
    ]),
  );
  restartedManager();
});
