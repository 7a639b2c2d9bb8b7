/*
 * Plays a member's sign-out against a simulated identity provider on fake timers. The tests share
 * one store; `signedIn` empties it and puts a member's tokens in, `playProvider` sets the
 * provider's answers and records the requests, and `restartedManager` supplies the manager under
 * test. After `logout()` the clock is moved on by hand, and the tests compare the order of
 * requests, the manager's state and the dispatched actions. They cover failing logout requests, a
 * token under renewal, a missing network and a late renewal.
 */
import type { FakeAnswer } from '@/api/testing/fakeBackend';
import { clearReduxStore, setHandItToMeSelected, setUserParams } from '@/store/appState';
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
  tokenReply,
} from './testing/identityProvider';

const { store, actions } = testStore([authSubsystem]);
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/**
 * In the last case no answer comes at all, yet the same expectations must hold after 10 ms, so
 * signing out may not wait for the logout request.
 */
const failures: [string, FakeAnswer][] = [
  ['is done', { body: {} }],
  ['fails', { status: 500 }],
  ['finds no network', { answers: 'none' }],
  ['is never answered', { answers: 'never' }],
];

/**
 * A negative `secondsLeft` gives a token that has already run out. Call this before
 * `restartedManager()`, so that the new manager starts with these tokens in the store.
 */
async function signedIn(secondsLeft?: number) {
  jest.useFakeTimers();
  await pass(10);
  configureAuth();
  store.dispatch(clearReduxStore());
  store.dispatch(getTokensSuccess(storedTokens(memberClaims, secondsLeft)));
  store.dispatch(setUserParams({ loggedIn: true, localized: true }));
}
afterEach(() => restartedManager());

test.each(failures)('signing out is complete when the logout request %s', async (_name, answer) => {
  await signedIn();
  const { calls, sent } = playProvider({ logout: () => answer });
  await persistanceStorage?.setItem('selectedPlace', 'Home of Mia');
  store.dispatch(setHandItToMeSelected(true));
  // Empties the shared record in place, so that the setup's own actions cannot satisfy the check
  // at the end.
  actions.length = 0;
  const manager = restartedManager();

  manager.logout();
  await pass(10);
  expect(calls()).toEqual(['guest', 'logout']);
  // Index 1 is the logout request, by the order checked just before.
  expect(sent[1].headers.Authorization).toMatch(/^Bearer head\./);
  expect(manager).toMatchObject({ isMember: false, customerId: 'G1', isValidAccessToken: true });
  expect(manager.intervalId).toBeDefined();
  expect(store.getState().appStateReducer).toMatchObject({
    userStatus: { loggedIn: false, localized: false },
    isHandItToMeSelected: false,
  });
  expect(await persistanceStorage?.getItem('selectedPlace')).toBeNull();
  // Neither the order of these actions nor further ones between them matter here.
  expect(actions.map(({ type }) => type)).toEqual(
    expect.arrayContaining([
      ...['RESET_CUSTOMER_INFO', 'RESET_BRAINTREE_REDUCER', 'CART_RESET', 'RESET_STORE_DATA'],
      ...['LOGOUT_USER_SUCCESS', 'CLEAR_TOKENS', 'GET_TOKENS', 'RESET_ACTIVE_ORDER_HISTORY'],
      ...['RESET_POST_ORDER', 'RESET_ORDER_HISTORY'],
    ]),
  );
});

test('signing out while the token is renewed ends the session with the new one', async () => {
  await signedIn(-10);
  const { calls } = playProvider({ refresh: () => ({ body: tokenReply(memberClaims) }) });
  const manager = restartedManager();
  manager.bootstrapAuthentication();
  manager.logout();
  await pass(200);
  // The token ran out 10 seconds ago, so the renewal comes first and the logout request last.
  expect(calls()).toEqual(['refresh', 'guest', 'logout']);
  expect(manager).toMatchObject({ isMember: false, customerId: 'G1' });
});

test.each([
  ['is valid', 900],
  ['has run out', -10],
])('without a network the provider hears of it later, where the token %s', async (_name, left) => {
  await signedIn(left);
  // The changed claim tells the renewed token apart from the stored one when the header is
  // compared below.
  const renewed = tokenReply({ ...memberClaims, given_name: 'Renewed' });
  const { calls, sent } = playProvider({ refresh: () => ({ body: renewed }) });
  const manager = restartedManager();
  manager.isOnline = false;
  manager.logout();
  await pass(60_000);
  expect(calls()).toEqual([]);
  expect(manager.isMember).toBe(false);

  manager.isOnline = true;
  await pass(1000);
  // Both rows expect a renewal first, even where the old token had 900 seconds left and only about
  // 61 have passed.
  expect(calls()).toEqual(['refresh', 'logout']);
  expect(sent[1].headers.Authorization).toBe(`Bearer ${renewed.access_token}`);
  expect(manager.isMember).toBe(false);
});

test('a renewal that is answered after the sign-out does not bring the member back', async () => {
  await signedIn(-10);
  playProvider({ refresh: () => ({ body: tokenReply(memberClaims) }) });
  // Kept before the replacement below, which would otherwise call itself.
  const { fetch } = globalThis;
  globalThis.fetch = (async (...request: Parameters<typeof fetch>) => {
    if (String(request[0]).endsWith('/refresh')) await new Promise((go) => setTimeout(go, 8000));
    return fetch(...request);
  }) as typeof fetch;
  const manager = restartedManager();
  manager.bootstrapAuthentication();
  manager.logout();
  // Outlasts the 8 seconds by which the renewal is held back, so its late answer falls within the
  // test.
  await pass(20_000);
  expect(manager).toMatchObject({ isMember: false, customerId: 'G1' });
  // A newly started manager must find the guest too, not just the one that signed out.
  expect(restartedManager().customerId).toBe('G1');
});
