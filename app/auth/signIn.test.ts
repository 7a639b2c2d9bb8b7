/*
 * Plays sign-ins against a pretend identity provider, with a test store, a list of dispatched
 * actions and a faked clock. A typical test sets up the provider's answers, opens the hosted page
 * to obtain a state, starts the manager anew as if the app had been closed, and hands it a
 * redirect. It then checks the outcome, the requests sent and the actions dispatched. The store,
 * the action list and the device storage are shared, so the set-up puts guest tokens back before
 * each test.
 */
import { Linking } from 'react-native';

import {
  FETCH_CUSTOMER_DETAILS_SUCCESS,
  UPDATE_CUSTOMER_ID,
  UPDATE_CUSTOMER_ID_ORDER,
} from '@/store/actionTypes';
import { clearReduxStore, setHandItToMeSelected, setUserParams } from '@/store/appState';
import { persistanceStorage } from '@/store/handle';
import { defineSubsystem } from '@/store/subsystem';
import { testStore } from '@/store/testing/testStore';

import { getTokensSuccess } from './actions';
import { LoginManager } from './LoginManager';
import { startAuthentication } from './start';
import { getCustomerInfo } from './memberActions';
import { authSubsystem } from './store';
import {
  configureAuth,
  guestClaims,
  memberClaims,
  playProvider,
  restartedManager,
  storedTokens,
} from './testing/identityProvider';

// Jest lifts this call above the imports, so modules that load the listener get the silent one.
jest.mock('@/platform/reachability', () => ({ listenForReachability: jest.fn() }));

/**
 * Two gaps matter to the address test: showPostalCode is false and so is left out, while the
 * absent marketingCommunicationCheckbox is sent all the same.
 */
const tenant = {
  tenantId: 'T1',
  countryCode: 'AU',
  allowXLanguage: true,
  componentOptions: {
    accountSettings: { termsConditionsCheckbox: true },
    phoneNumberConstants: { phoneNumberDigit91: '61' },
    checkout: { phoneNumberRegExp: /^04\d{8}$/ },
    web: { global: { showVipBanner: true, showPostalCode: false } },
  },
};
const { store, actions } = testStore([
  authSubsystem,
  defineSubsystem({
    name: 'test',
    slices: {
      // These reducers ignore actions, so basket B1 and order O1 still name G1 after a member has
      // signed in.
      tenantReducer: () => tenant,
      cartReducer: () => ({ cartData: { id: 'B1', customer: { id: 'G1' } } }),
      orderReducer: () => ({ pastOrderResponse: [{ id: 'O1', customer: { id: 'G1' } }] }),
    },
  }),
]);
const REDIRECT = 'vyn://api/ui/login';

const types = () => actions.map(({ type }) => type);
/**
 * Moves the clock and lets promise callbacks run between timers, so chains that mix both can
 * finish.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
/**
 * Handles a rejection at once and turns it into a value. Otherwise a login that fails while the
 * clock is being moved would be reported as an unhandled rejection.
 */
const settled = <Outcome>(promise: Promise<Outcome>) =>
  promise.then(
    (value) => value,
    (reason: unknown) => reason,
  );

beforeEach(async () => {
  jest.useFakeTimers();
  await pass(10);
  configureAuth();
  store.dispatch(clearReduxStore());
  // Storing tokens also drops those set aside, so a page opened by the test before leaves no
  // earlier guest behind.
  store.dispatch(getTokensSuccess(storedTokens(guestClaims)));
  // Emptied in place because the helpers and tests hold this same array. The actions of the set-up
  // must not count.
  actions.length = 0;
});
afterEach(() => restartedManager());

function openPage() {
  const manager = restartedManager();
  const url = manager.generateSignInUrl(REDIRECT, false, '', 'https://app.example');
  return { manager, url, query: new URLSearchParams(url.split('?')[1]) };
}

test('the hosted page gets its parameters in the order that it knows', () => {
  const { url, query, manager } = openPage();
  expect(url.startsWith('https://id.example/auth?scope=openid&response_type=code')).toBe(true);
  // The first eleven are written whatever their value. Those after them appear only when they have
  // one, and domain comes last because it is appended after the rest.
  expect([...query.keys()]).toEqual([
    ...['scope', 'response_type', 'client_id', 'redirect_uri', 'state', 'code_challenge'],
    ...['code_challenge_method', 'platform', 'env', 'TermsConditions', 'MarketPreference'],
    ...['showVipBanner', 'market', 'pwaDomainUrl', 'domain'],
  ]);
  // A SHA-256 digest has 256 bits, which at 6 bits a character take 43 characters in unpadded
  // base64url. The verifier itself would have 46.
  expect(query.get('code_challenge')).toHaveLength(43);
  // A parameter of the fixed group goes through a template string, so a missing setting arrives as
  // this word.
  expect(query.get('MarketPreference')).toBe('undefined');
  expect(openPage().query.get('state')).not.toBe(query.get('state'));
  expect(manager.generateSignInUrl(REDIRECT, true)).toMatch(/^https:\/\/id\.example\/register\?/);
});

test('while the page is open no tokens are held or asked for', async () => {
  const { calls } = playProvider();
  const { manager } = openPage();
  expect(manager.customerId).toBe('');
  manager.renewIfDue();
  // As at the end of a sign-out that takes long.
  manager.requestGuestTokens();
  await pass(60_000);
  // Brings the guest back from the tokens set aside, which is why the provider still has no
  // request afterwards.
  manager.bootstrapAuthentication();
  await pass(10);
  // Whoever only had a look at the page is the guest from before, whose basket and orders these are.
  expect(calls()).toEqual([]);
  expect(manager).toMatchObject({ customerId: 'G1', isValidAccessToken: true });
});

test('two tabs sign in side by side, each with its own values used once', async () => {
  playProvider();
  const first = openPage().query.get('state');
  const second = openPage().query.get('state');
  // storePkceData first writes the newest try alone and adds earlier ones after an asynchronous
  // read. Without this pause the first state might not be stored yet.
  await pass(10);
  // The older try goes first: it has to be found behind the newest, and using it must leave the
  // second one in storage.
  for (const state of [first, second]) {
    const outcome = settled(
      restartedManager().processLogin(`${REDIRECT}?code=1&state=${state}`, () => undefined),
    );
    await pass(10);
    expect(await outcome).toBe('login successful');
  }
});

// Either spelling of the field names is accepted. A number with the tenant's prefix 61 gets its
// local form, and one with another prefix stays as it came.
test.each([
  [{ phone: '+61 412 345 678' }, { phone: '0412345678' }],
  [
    { phoneNumber: '0412345678', emailId: 'a@b.c' },
    { phone: '0412345678', email: 'a@b.c' },
  ],
  [{ phone: '+65 9123 4567' }, { phone: '+65 9123 4567' }],
])('the details %j are read as %j', async (basic, known) => {
  playProvider({ details: () => ({ body: { customer: { basic: { id: 'M1', ...basic } } } }) });
  restartedManager();
  store.dispatch(getTokensSuccess(storedTokens(memberClaims)));
  store.dispatch(getCustomerInfo());
  await pass(10);
  const read = actions.find(({ type }) => type === FETCH_CUSTOMER_DETAILS_SUCCESS);
  expect(read).toMatchObject({ response: { customer: { basic: known } } });
});

test('a code becomes a signed-in member, who takes the basket along', async () => {
  const { sent, calls } = playProvider();
  const { query } = openPage();
  // The system ended the app while the page was open.
  const manager = restartedManager();
  const onSuccess = jest.fn();
  // Bare plus signs become blanks before percent signs are decoded, so the plus in the code has to
  // travel as %2B: C%2B1 is read as C+1.
  const outcome = settled(
    manager.processLogin(`${REDIRECT}?code=C%2B1&state=${query.get('state')}`, onSuccess),
  );
  await pass(10);
  expect(await outcome).toBe('login successful');
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(calls()).toEqual(['member', 'details']);

  const form = new URLSearchParams(sent[0].body);
  // Compares the whole form, so an additional field fails too. The verifier's 46 characters lie
  // within the 43 to 128 that PKCE allows.
  expect(Object.fromEntries(form)).toEqual({
    client_id: 'member-client',
    grant_type: 'authorization_code',
    scope: 'openid',
    code: 'C+1',
    redirect_uri: REDIRECT,
    code_verifier: expect.stringMatching(/^[0-9a-f]{46}$/),
    state: query.get('state'),
  });
  expect(sent[1].headers).toMatchObject({
    'x-tenant-id': 'T1',
    'x-user-id': 'M1',
    'x-is-registered-user': 'true',
  });
  expect(JSON.parse(sent[1].body ?? '')).toMatchObject({
    firstName: 'Mia',
    phoneNumber: '0412345678',
    attributes: { birthDay: null },
  });
  expect(store.getState().appStateReducer.userStatus.loggedIn).toBe(true);
  // The basket still names G1 while the token names M1, and this difference calls for the update.
  expect(actions).toContainEqual({
    type: UPDATE_CUSTOMER_ID,
    payload: { tenantId: 'T1', basketId: 'B1', customerId: 'M1' },
  });
  // It was looked up, and not placed here.
  expect(actions).not.toContainEqual(expect.objectContaining({ type: UPDATE_CUSTOMER_ID_ORDER }));
  expect(manager.phoneNumber).toBe('61412345678');
  // The only try has been used, so its key is gone. If there were no storage, the result would be
  // undefined and this check would fail.
  expect(await persistanceStorage?.getItem('pkceAuthData')).toBeNull();
});

describe('redirects', () => {
  // The age is in seconds and passes between opening the page and the redirect. The second item
  // returned is the first request to the provider, or undefined if there was none.
  const outcomeOf = async (redirect: (state: string) => string, age = 0) => {
    const { calls } = playProvider();
    const { manager, query } = openPage();
    await pass(age * 1000);
    const outcome = settled(
      manager.processLogin(REDIRECT + redirect(query.get('state') ?? ''), () => undefined),
    );
    await pass(10);
    return [await outcome, calls()[0]];
  };
  const failed = (loginResult?: string) =>
    expect.objectContaining({ message: 'login failed', loginResult });

  // An age of 600 seconds is still accepted and 601 is not, although storage keeps tries for
  // longer. The blanks, sent as + and %20, are trimmed before states are compared.
  test.each([
    ['with its state', (state: string) => `?code=1&state=${state}`, 600],
    ['with blanks around its state', (state: string) => `?code=1&state=+${state}%20`, 0],
    ['in the fragment', (state: string) => `#code=1&state=${state}`, 0],
  ])('one %s is taken', async (_name, redirect, age) => {
    expect(await outcomeOf(redirect, age)).toEqual(['login successful', 'member']);
  });

  // An empty state matches no stored try, not even one that was stored without a state.
  test.each([
    ['of a customer who skips', () => '?login_result=skipped', 0, 'skipped'],
    ['without state', () => '?code=1', 0, 'invalid_pkce'],
    ['with an empty state', () => '?code=1&state=', 0, 'invalid_pkce'],
    ['with the state of another', () => '?code=1&state=ab12', 0, 'invalid_pkce'],
    ['that comes too late', (state: string) => `?code=1&state=${state}`, 601, 'invalid_pkce'],
    ['without anything', () => '', 0, undefined],
  ])('one %s is refused', async (_name, redirect, age, loginResult) => {
    // The undefined shows that the code was not sent to the provider.
    expect(await outcomeOf(redirect, age)).toEqual([failed(loginResult), undefined]);
  });
});

// A good status is not enough: the last two answers count as a failed exchange just as the 400
// does.
test.each([
  ['refuses the code', { status: 400, body: { error: 'invalid_grant' } }],
  ['answers with another good status', { status: 201, body: {} }],
  ['sends no tokens', { body: { access_token: 'x', refresh_token: 'y' } }],
])('a provider that %s leaves a guest behind', async (_name, answer) => {
  const { calls } = playProvider({ member: () => answer });
  store.dispatch(setHandItToMeSelected(true));
  const { manager, query } = openPage();
  const outcome = settled(
    manager.processLogin(`${REDIRECT}?code=1&state=${query.get('state')}`, () => undefined),
  );
  await pass(10);
  expect(await outcome).toMatchObject({ loginResult: 'token_exchange_failed' });
  expect(calls()).toEqual(['member']);
  // SIGN_IN_FAILURE clears the current tokens but not those set aside, so G1 returns without a
  // request for new guest tokens.
  expect(manager).toMatchObject({ isMember: false, customerId: 'G1' });
  expect(types()).toEqual(expect.arrayContaining(['SIGN_IN_FAILURE', 'RESET_POST_ORDER']));
  // The order is the guest's from before, and so is what they chose for it.
  expect(store.getState().appStateReducer.isHandItToMeSelected).toBe(true);
});

describe('a customer’s details that do not come', () => {
  // Member tokens are stored directly, without a redirect. The loggedIn flag then tells a sign-in
  // that is still under way from a session that already exists.
  const ask = async (
    status: number,
    isSignedIn: boolean,
    quietly = false,
    body: string | object = {},
  ) => {
    playProvider({ details: () => ({ status, body }) });
    store.dispatch(getTokensSuccess(storedTokens(memberClaims)));
    store.dispatch(setUserParams({ loggedIn: isSignedIn }));
    actions.length = 0;
    const manager = restartedManager();
    manager.shouldCallFailureFn = !quietly;
    store.dispatch(getCustomerInfo());
    await pass(200);
    expect(types()).toContain('FETCH_CUSTOMER_DETAILS_ERROR');
    // The quiet setting holds for one request and is back to true after the failure.
    expect(manager.shouldCallFailureFn).toBe(true);
    return manager.isMember;
  };

  test('undo a sign-in, unless the caller said otherwise', async () => {
    expect(await ask(500, false)).toBe(false);
    expect(await ask(500, false, true)).toBe(true);
  });

  // With the session established, a 500 keeps the member, and so does a 403 that carries an HTML
  // page. The 401 ends it.
  test('end a session only when the back end refuses the member', async () => {
    expect(await ask(500, true)).toBe(true);
    expect(await ask(403, true, false, '<html>Request blocked</html>')).toBe(true);
    expect(await ask(401, true)).toBe(false);
  });
});

test('the link that ends a sign-in starts the app, and does nothing when Android hands it over again', async () => {
  const { calls } = playProvider();
  const { query } = openPage();
  jest
    .spyOn(Linking, 'getInitialURL')
    .mockResolvedValue(`${REDIRECT}?code=1&state=${query.get('state')}`);
  const start = async () => {
    // This belongs to the class and not to an instance, so it is reset by hand to make the next
    // start resemble a new process.
    LoginManager.loginRedirectionURLForHome = '';
    restartedManager();
    startAuthentication();
    await pass(5_000);
  };
  await start();
  expect(calls()).toContain('member');
  // Calls add up over both starts, so the second is measured against this count.
  const before = calls().filter((call) => call === 'member').length;
  store.dispatch(clearReduxStore());
  actions.length = 0;
  await start();
  expect(calls().filter((call) => call === 'member')).toHaveLength(before);
  // The used link is passed over silently: no second exchange, and no error for the customer
  // either.
  expect(types()).not.toContain('ERROR_CODE');
});
