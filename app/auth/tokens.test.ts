/*
 * Runs the real auth subsystem and AuthManager against a played provider, on a fake clock. Most
 * tests put tokens into the store, build a new manager through `start`, let time pass, and then
 * compare the requests sent, the actions dispatched and what the manager reports. The store, the
 * action list and the `order` object are shared by the tests, so `beforeEach` resets the store and
 * empties the list. The last test uses stores and storage of its own, on the real clock.
 */
import { requestsInFlight } from '@/api/requestTracker';
import type { FakeAnswer } from '@/api/testing/fakeBackend';
import { accessToken, registerTokenProvider } from '@/api/tokenProvider';
import {
  SAVE_USER_PARAMS,
  UPDATE_CUSTOMER_ID,
  UPDATE_CUSTOMER_ID_ORDER,
} from '@/store/actionTypes';
import { clearReduxStore, setUserParams } from '@/store/appState';
import { defineSubsystem } from '@/store/subsystem';
import { memoryStorage, testStore } from '@/store/testing/testStore';

import { clearTokens, getTokensSuccess } from './actions';
import { AuthManager } from './AuthManager';
import { whenMemberLeaves } from './personalData';
import { authSubsystem } from './store';
import {
  configureAuth,
  guestClaims,
  memberClaims,
  playProvider,
  restartedManager,
  storedTokens,
  tokenReply,
} from './testing/identityProvider';

/**
 * The customer id `before` differs from those the provider gives out, so a move to a new customer
 * can be noticed.
 */
const basket = { cartData: { id: 'B1', customer: { id: 'before' } } };
/**
 * The reducer returns this very object, so a test can change `disposition` in place and the state
 * shows it without a dispatch.
 */
const order = { disposition: '' };
const followed = { orderAccepted: { id: 'O1', customer: { id: 'before' } } };
/**
 * The reducers beside auth are constant: they supply a basket, an accepted order and a store
 * choice, and ignore actions. Effects on them are therefore checked through the recorded actions,
 * not through the state.
 */
const { store, actions } = testStore([
  authSubsystem,
  defineSubsystem({
    name: 'test',
    slices: {
      cartReducer: () => basket,
      postOrderReducer: () => followed,
      storesReducer: () => order,
    },
  }),
]);
/**
 * Registered once for the whole file; `beforeEach` clears its calls but leaves the registration.
 */
const forgetCaches = jest.fn();
whenMemberLeaves(forgetCaches);

const types = () => actions.map(({ type }) => type);
const auth = () => store.getState().authReducer;
/**
 * The async form also lets promises settle between timers, which the chains of request, saga and
 * store update need.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

// The clock is set first because tokens take their end from it. The action list is emptied last,
// since clearing the store is itself an action, and by length, because `testStore` keeps writing
// to this same array.
beforeEach(async () => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  await pass(10);
  store.dispatch(clearReduxStore());
  configureAuth();
  forgetCaches.mockClear();
  actions.length = 0;
});
// Stops the interval of the manager that the test used, so that it cannot fire during the next
// one.
afterEach(() => restartedManager());

/**
 * Plays an app launch: fills the store, forgets what was dispatched for that, then builds and
 * bootstraps a manager. The 10 ms let the first requests be answered. Without `isSignedIn` the
 * flag is left as it was, so a second start in the same test may inherit it.
 */
const start = async (stored?: ReturnType<typeof storedTokens>, isSignedIn = false) => {
  if (stored) store.dispatch(getTokensSuccess(stored));
  if (isSignedIn) store.dispatch(setUserParams({ loggedIn: true }));
  actions.length = 0;
  const manager = restartedManager();
  manager.bootstrapAuthentication();
  await pass(10);
  return manager;
};

/**
 * Seconds from now: a token made with it ended ten seconds ago.
 */
const over = -10;
const withoutAccess = () => ({ ...storedTokens(guestClaims), accessToken: undefined });

// The rows hold functions because the table is built before `beforeEach` sets the clock; tokens
// made right here would end by real time. In the row with 0, `exp` is 1_800_000_000 while the
// clock is some milliseconds past it, and the token still counts as valid.
test.each([
  ['nothing', () => undefined, ['guest']],
  ['a valid access token', () => storedTokens(guestClaims), []],
  ['an access token of this very second', () => storedTokens(guestClaims, 0), []],
  ['an expired access token', () => storedTokens(guestClaims, over), ['refresh']],
  ['only a refresh token', withoutAccess, ['refresh']],
  ['two expired tokens', () => storedTokens(guestClaims, over, over), ['guest']],
  ['tokens of another device', () => ({ accessToken: 'ab', refreshToken: 'cd' }), ['guest']],
])('a guest who comes back with %s has a token at once', async (_name, stored, expected) => {
  const { calls } = playProvider();
  const manager = await start(stored());
  expect(calls()).toEqual(expected);
  expect(await manager.checkAndGetAuthToken()).toMatch(/^head\./);
  // The slice keeps the encrypted text; the manager hands out the readable one.
  expect(auth().response?.accessToken).not.toContain('head');
});

// The first start has no tokens and asks as a guest, the second has an expired one and renews. The
// exact bodies also show that fields without a value, such as `code`, are left out.
test('token requests are forms with what the configuration says', async () => {
  const { sent } = playProvider();
  await start();
  await start(storedTokens(guestClaims, over));
  expect(sent.map(({ headers }) => headers['Content-Type'])).toEqual(
    Array(2).fill('application/x-www-form-urlencoded'),
  );
  expect(sent[0].body).toBe(
    'client_id=guest-client&grant_type=client_credentials&scope=guest-scope',
  );
  expect(sent[1].body).toMatch(
    /^client_id=guest-client&grant_type=refresh_token&refresh_token=head\.\w+\.signature$/,
  );
});

// The error shifts `exp`, while `expires_in` stays at 900. For a phone an hour ahead, `exp` lies
// 900 - 3600 = -2700 seconds from now, so a manager that trusted it alone would renew at once.
test.each([
  ['an hour ahead', -3600],
  ['an hour slow', 3600],
])('on a phone whose clock is %s, tokens last as long as they should', async (_name, error) => {
  const reply = () => ({
    body: { ...tokenReply(guestClaims, 900 + error, 86_400 + error), expires_in: 900 },
  });
  const { calls } = playProvider({ guest: reply, refresh: reply });
  const manager = await start();
  expect(manager.isValidAccessToken).toBe(true);
  // Together with the 10 ms of `start` this is 899 seconds after the reply, just inside the 900.
  // The next step goes to 902, just beyond.
  await pass(899_000);
  expect(calls()).toEqual(['guest']);
  await pass(3_000);
  expect(calls()).toEqual(['guest', 'refresh']);
  expect(manager.isValidAccessToken).toBe(true);
});

// Both tokens are over, so there is nothing to renew with. A signed-in member is not silently
// turned into a guest: no request goes out until the flag is taken back.
test('an expired session leaves nothing of the member, and is told', async () => {
  const { calls } = playProvider();
  const manager = await start(storedTokens(memberClaims, over, over), true);
  expect(calls()).toEqual([]);
  expect(auth()).toMatchObject({ userSessionExpired: true, response: undefined });
  expect(types()).toEqual(
    expect.arrayContaining(['RESET_CUSTOMER_INFO', 'RESET_POST_ORDER', 'RESET_ORDER_HISTORY']),
  );
  expect(forgetCaches).toHaveBeenCalled();
  expect(manager.customerId).toBe('');

  // Once `loggedIn` is false, the same bootstrap that asked for nothing before fetches guest
  // tokens.
  store.dispatch(setUserParams({ loggedIn: false }));
  manager.bootstrapAuthentication();
  await pass(10);
  expect(calls()).toEqual(['guest']);
});

test('a token that expires while the app is open is renewed; claims answer meanwhile, and buttons work', async () => {
  let answer: () => void = () => undefined;
  const { calls, sent } = playProvider({
    refresh: () => ({ body: tokenReply({ ...memberClaims, given_name: 'Amelia' }) }),
  });
  // Wraps the fetch that `playProvider` has put in place, so it must come after it. The request is
  // held until `answer` is called, which keeps the renewal pending for as long as the test needs.
  // A held request is not yet in `calls()`.
  const { fetch } = globalThis;
  globalThis.fetch = (async (...request: Parameters<typeof fetch>) => {
    await new Promise<void>((resolve) => (answer = resolve));
    return fetch(...request);
  }) as typeof fetch;

  const manager = await start(storedTokens(memberClaims, 60), true);
  // The token lasted 60 seconds, so it has been over for two and its renewal is being held.
  await pass(62_000);
  expect(manager.isValidAccessToken).toBe(false);
  expect(manager).toMatchObject({ isMember: true, customerId: 'M1', firstName: 'Mia' });
  // The pending renewal is not counted by the request tracker, on which the title's buttons
  // depend.
  expect(requestsInFlight()).toBe(0);
  // A bootstrap in the middle of a renewal; in the end a single refresh has reached the provider.
  manager.bootstrapAuthentication();

  const waiting = manager.checkAndGetAuthToken();
  answer();
  await pass(200);
  expect(await waiting).toMatch(/^head\./);
  // The name comes from the new token's claims, so it changes with the renewal.
  expect(manager.firstName).toBe('Amelia');
  expect(calls()).toEqual(['refresh']);
  expect(sent[0].body).not.toContain('scope');
});

test('whoever needs a token that ended while the device slept gets a new one', async () => {
  const { calls } = playProvider();
  const manager = await start(storedTokens(guestClaims, 900));
  // Moves the clock by 1000 seconds without running timers, as when a device sleeps. The token of
  // 900 seconds has ended, yet no timer has noticed; the request for a token has to.
  jest.setSystemTime(Date.now() + 1_000_000);
  const waiting = manager.checkAndGetAuthToken();
  await pass(2000);
  expect(await waiting).toMatch(/^head\./);
  expect(calls()).toEqual(['refresh']);
});

// Attempts come at about 0, 3 and 9 seconds, then at 21: the pauses are 3, 6 and 12, doubling. The
// checks at 8.9 and 9.1 seconds enclose the third attempt.
test('a guest request that fails is repeated after growing pauses, and complained of once', async () => {
  const { calls } = playProvider({ guest: () => ({ status: 503 }) });
  const manager = await start();
  const errorCodes = () => actions.filter(({ type }) => type === 'ERROR_CODE');
  expect(errorCodes()).toHaveLength(1);
  await pass(3_000);
  expect(calls()).toHaveLength(2);
  await pass(5_900);
  expect(calls()).toHaveLength(2);
  await pass(200);
  expect(calls()).toHaveLength(3);
  // Later failures of the same series add no further error.
  expect(errorCodes()).toHaveLength(1);

  playProvider();
  // Covers the third pause of 12 seconds, after which the new provider answers.
  await pass(12_100);
  expect(manager.isValidAccessToken).toBe(true);
});

// A refusal counts when it comes as `invalid_grant`, or as 401 or 403 without a body. The same
// statuses with a foreign text as their body are treated as a passing failure further down.
test.each([{ status: 400, body: { error: 'invalid_grant' } }, { status: 401 }, { status: 403 }])(
  'a renewal refused with $status makes a guest a new guest and signs a member out',
  async (answer) => {
    const refused = { refresh: () => answer };
    const { calls } = playProvider(refused);
    await start(storedTokens(guestClaims, over));
    expect(calls()).toEqual(['refresh', 'guest']);

    // A new provider starts an empty list of calls. The second start overwrites the guest's tokens
    // left in the store.
    const second = playProvider(refused);
    await start(storedTokens(memberClaims, over), true);
    expect(second.calls()).toEqual(['refresh']);
    expect(auth()).toMatchObject({ userSessionExpired: true, response: undefined });
    expect(types()).toContain('RESET_POST_ORDER');
  },
);

// The tokens belong to a member but `loggedIn` was not set, so there is no session to report as
// expired. In the second row the refresh token is still good for 900 seconds, so a renewal is
// tried before the guest request.
test.each([
  ['whose tokens have expired', over, ['guest']],
  ['whose renewal is refused', 900, ['refresh', 'guest']],
])('a member %s before the sign-in was complete is a guest', async (_name, refresh, expected) => {
  const { calls } = playProvider({ refresh: () => ({ status: 400 }) });
  const manager = await start(storedTokens(memberClaims, over, refresh));
  expect(calls()).toEqual(expected);
  expect(manager).toMatchObject({ customerId: 'G1', isValidAccessToken: true });
});

/**
 * Some providers leave the refresh token out of a renewal; null stands for that here.
 */
const withoutRefresh = (reply: ReturnType<typeof tokenReply>) => ({
  body: { ...reply, refresh_token: null },
});

test('a member stays signed in when renewals bring no new refresh token, also after a restart', async () => {
  const { calls, sent } = playProvider({
    refresh: () => withoutRefresh(tokenReply(memberClaims, 60)),
  });
  await start(storedTokens(memberClaims, over), true);
  // Each renewed access token lasts 60 seconds, so one further renewal falls into these 62.
  await pass(62_000);
  expect(calls()).toEqual(['refresh', 'refresh']);

  restartedManager().bootstrapAuthentication();
  await pass(62_000);
  expect(calls()).toEqual(['refresh', 'refresh', 'refresh']);
  // The three renewals carry one and the same refresh token: a reply without one must not wipe the
  // one held, in memory or in the store.
  const sentTokens = sent.map(({ body }) => new URLSearchParams(body).get('refresh_token'));
  expect(new Set(sentTokens).size).toBe(1);
  expect(AuthManager.getInstance()).toMatchObject({ customerId: 'M1', isValidAccessToken: true });
  expect(auth().userSessionExpired).toBe(false);
});

test('a guest without a refresh token keeps the access token, and begins anew when it ends', async () => {
  const guests = ['G1', 'G2', 'G3'];
  // Takes the next id at each request, so the customer id tells how many guests have been made.
  const next = () => withoutRefresh(tokenReply({ sub: guests.shift() }, 60));
  const { calls } = playProvider({ guest: next });
  await start();
  const manager = restartedManager();
  manager.bootstrapAuthentication();
  await pass(10);
  expect(manager).toMatchObject({ customerId: 'G1', isValidAccessToken: true });
  expect(calls()).toEqual(['guest']);

  await pass(62_000);
  expect(manager).toMatchObject({ customerId: 'G2', isValidAccessToken: true });
  expect(types()).toContain(UPDATE_CUSTOMER_ID);
  // The access token is still valid here but is reported as refused. With no refresh token to
  // renew it, a third guest is the way to a new one.
  const afterRefusal = manager.tokenAfter(manager.accessToken ?? '');
  await pass(200);
  expect(await afterRefusal).toBe(manager.accessToken);
  expect(manager.customerId).toBe('G3');
  expect(calls()).toEqual(['guest', 'guest', 'guest']);
});

// The end of such a token cannot be read, so it must not be taken for expired.
test.each([
  ['is no JWT', 'an-opaque-text'],
  ['names no end', `head.${btoa('{"sub":"M1"}')}.signature`],
])('a refresh token that %s is good until it is refused', async (_name, refreshToken) => {
  const reply = () => ({ body: { ...tokenReply(memberClaims, 60), refresh_token: refreshToken } });
  const { sent } = playProvider({ refresh: reply });
  await start(storedTokens(memberClaims, over), true);
  // The restart makes the manager read the unusual token back from the store rather than from
  // memory.
  const manager = restartedManager();
  manager.bootstrapAuthentication();
  await pass(62_000);
  // Both texts consist of characters that form encoding leaves alone, so they can be looked for as
  // they stand.
  expect(sent.at(-1)?.body).toContain(`refresh_token=${refreshToken}`);
  expect(manager).toMatchObject({ customerId: 'M1', isValidAccessToken: true });

  playProvider({ refresh: () => ({ status: 400 }) });
  await pass(62_000);
  expect(auth()).toMatchObject({ userSessionExpired: true, response: undefined });
});

// The counterpart of keeping an old refresh token: when the owner changes, the member's must go,
// or the guest would renew with it.
test('nothing of a member’s tokens is left once a guest without a refresh token follows', async () => {
  playProvider({ guest: () => withoutRefresh(tokenReply(guestClaims)) });
  const manager = await start(storedTokens(memberClaims), true);
  manager.logout();
  await pass(200);
  expect(manager).toMatchObject({ customerId: 'G1', isValidAccessToken: true });
  expect([manager.refreshToken, auth().response?.refreshToken]).toEqual([undefined, undefined]);
  expect(auth().setAside).toBeUndefined();
});

// No second attempt has come after 2.9 seconds, and by 6.1 there have been three, the configured
// number.
test('a renewal without an answer is tried as often as configured', async () => {
  configureAuth({ refreshTokenMaxRetryCount: 3 });
  const { calls } = playProvider({ refresh: () => ({ answers: 'none' }) });
  await start(storedTokens(memberClaims, over), true);
  await pass(2_900);
  expect(calls()).toHaveLength(1);
  await pass(3_200);
  expect(calls()).toHaveLength(3);
});

// What the rows share is that none is a refusal by the provider itself. A 401 or 403 whose body is
// a page or loose text may come from something in between, and a 200 without tokens is no success
// either.
test.each<[string, FakeAnswer]>([
  ['a failure of the provider', { status: 500, body: { error: 'server_error' } }],
  ['a cut connection', { answers: 'none' }],
  ['a hotel’s page', { body: '<html>Accept our terms</html>' }],
  ['a firewall’s page', { status: 403, body: '<html>Request blocked</html>' }],
  ['a word that is no service’s', { status: 401, body: 'error code: 1020' }],
  ['an answer without tokens', { body: {} }],
])('%s signs nobody out: the renewal is tried again', async (_name, hiccup) => {
  const answers = [hiccup, { body: tokenReply(memberClaims) }];
  // The first renewal meets the trouble, the second gets tokens.
  playProvider({ refresh: () => answers.shift() ?? {} });
  const manager = await start(storedTokens(memberClaims, over), true);
  registerTokenProvider(() => manager);
  // Asked for while the renewal is still failing, so it has to wait for the second attempt and get
  // the token from that.
  const payment = accessToken({ asHeld: true });
  await pass(3_200);
  expect(await payment).toBe(manager.accessToken);
  expect(manager).toMatchObject({ customerId: 'M1', isValidAccessToken: true });
  expect(auth().userSessionExpired).toBe(false);
});

test.each([
  ['delivery', true],
  ['pickup', false],
])('an expired session forgets the address, and an order for %s: %p', async (type, isForgotten) => {
  playProvider();
  // Must be set before `start`, because the session ends during it. For delivery the chosen store
  // is reset along with the address; for pickup it stays.
  order.disposition = type;
  await start(storedTokens(memberClaims, over, over), true);
  expect(types()).toContain('FORGET_DELIVERY_ADDRESS');
  expect(types().includes('RESET_STORE_DATA')).toBe(isForgotten);
});

test('without a network nothing is renewed, and nobody signed out', async () => {
  const { calls } = playProvider({
    refresh: () => ({ body: tokenReply(memberClaims) }),
  });
  const manager = await start(storedTokens(memberClaims, 60), true);
  manager.isOnline = false;
  // The token of 60 seconds runs out while offline. The member keeps their claims, and nothing is
  // sent.
  await pass(70_000);
  expect(calls()).toEqual([]);
  expect(manager.isMember).toBe(true);
  manager.isOnline = true;
  // Setting `isOnline` is followed by an explicit `renewIfDue`, in the same order as the app's
  // reachability listener does it.
  manager.renewIfDue();
  await pass(10);
  expect(manager.isValidAccessToken).toBe(true);
});

// The manager is not bootstrapped, so no token is on its way. The 30_000 ms match the
// `requestTimeoutSecs` that `configureAuth` sets.
test('a request waits for its token until the time-out, and never asks for one', async () => {
  configureAuth();
  const { calls } = playProvider();
  const manager = restartedManager();
  // The handler is attached before time moves, or the rejection would be unhandled when it comes.
  const outcome = manager.checkAndGetAuthToken().catch((reason: unknown) => reason);
  await pass(30_000);
  expect(await outcome).toBe('Authtoken is not available');
  expect(calls()).toEqual([]);
});

// `tokenAfter` takes the token that was refused, so it can tell a call that is merely late, which
// gets the token already renewed, from a refusal of the current one.
test('calls whose token is refused before its time get one new token, once a minute', async () => {
  const { calls } = playProvider({ refresh: () => ({ body: tokenReply(memberClaims) }) });
  const manager = await start(storedTokens(memberClaims), true);
  const refused = await manager.checkAndGetAuthToken();
  // Tokens with the same claims differ just by their end in whole seconds. Without this second the
  // renewed token could equal the refused one.
  await pass(1_000);
  const next = [manager.tokenAfter(refused), manager.tokenAfter(refused)];
  await pass(200);
  const renewed = manager.accessToken ?? '';
  expect(renewed).not.toBe(refused);
  expect(await Promise.all(next)).toEqual([renewed, renewed]);
  expect(await manager.tokenAfter(refused)).toBe(renewed);
  // The current token was itself made less than a minute ago, so its refusal brings undefined
  // instead of another renewal.
  expect(await manager.tokenAfter(renewed)).toBeUndefined();
  expect(calls()).toEqual(['refresh']);

  await pass(60_000);
  void manager.tokenAfter(renewed);
  await pass(200);
  expect(calls()).toEqual(['refresh', 'refresh']);
});

test('a refused token whose renewal is refused too ends the session, and only a guest’s call goes on', async () => {
  const refusal = { refresh: () => ({ status: 400, body: { error: 'invalid_grant' } }) };
  playProvider(refusal);
  const member = await start(storedTokens(memberClaims), true);
  // The expectation is set up before the refusal arrives and awaited at the end. By then a guest's
  // token is there, and the member's call must still fail rather than go on under another
  // customer.
  const outcome = expect(member.tokenAfter(member.accessToken ?? '')).rejects.toThrow();
  await pass(200);
  expect(auth()).toMatchObject({ userSessionExpired: true, response: undefined });
  expect(actions.filter(({ type }) => type === 'ERROR_CODE')).toEqual([]);
  store.dispatch(setUserParams({ loggedIn: false }));
  member.bootstrapAuthentication();
  await pass(200);
  await outcome;

  const { calls } = playProvider(refusal);
  // G0 differs from the G1 that the provider hands out, so the new guest's token cannot equal the
  // refused one.
  const guest = await start(storedTokens({ sub: 'G0' }));
  const next = guest.tokenAfter(guest.accessToken ?? '');
  await pass(200);
  expect(calls()).toEqual(['refresh', 'guest']);
  expect(await next).toBe(guest.accessToken);
});

// One action moves the basket from `before` to G1. In the second half the tokens cannot be read,
// so there is no customer id to move anything to.
test('the basket follows a guest to the new customer id, never to none', async () => {
  playProvider();
  await start();
  const moved = actions.filter(({ type }) => type === UPDATE_CUSTOMER_ID);
  expect(moved).toEqual([
    {
      type: UPDATE_CUSTOMER_ID,
      payload: expect.objectContaining({ basketId: 'B1', customerId: 'G1' }),
    },
  ]);
  expect(types()).not.toContain(SAVE_USER_PARAMS);

  store.dispatch(clearTokens());
  actions.length = 0;
  playProvider({ guest: () => ({ body: { access_token: 'no token', refresh_token: 'none' } }) });
  const manager = await start();
  expect(types()).toContain('GET_TOKENS_FAILURE');
  // Called directly, to show that both do nothing while the customer id is missing.
  manager.updateBasketWithNewCustomer();
  manager.updateRecentOrderWithNewCustomer();
  expect(types()).not.toContain(UPDATE_CUSTOMER_ID);
  expect(types()).not.toContain(UPDATE_CUSTOMER_ID_ORDER);
});

test('a member is still signed in after a restart', async () => {
  // The storage work here is awaited directly, without a fake clock being moved on. The tokens are
  // made afterwards and so end by the real time.
  jest.useRealTimers();
  const storage = memoryStorage();
  const first = testStore([authSubsystem], storage);
  await first.rehydrated;
  first.store.dispatch(getTokensSuccess(storedTokens(memberClaims)));
  // The write must be finished before the second store reads the same storage.
  await first.persistor.flush();

  // The second store stands for the next run. Its slices have to be restored before the manager is
  // built.
  await testStore([authSubsystem], storage).rehydrated;
  expect(restartedManager()).toMatchObject({ customerId: 'M1', isValidAccessToken: true });
});
