import { AppState, type AppStateStatus } from 'react-native';

import RNFirebase, { registerFirebaseSource } from '@/platform/firebase/RNFirebase';
import { setMarketingAllowed } from '@/platform/marketing';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import navigationService, { markNavigationReady } from '@/routes/navigation';
import { clearReduxStore } from '@/store/appState';
import { defineSubsystem } from '@/store/subsystem';
import { getTenantConfig } from '@/store/tenant/actions';
import { testStore } from '@/store/testing/testStore';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { connectHelpers } from '@/utils/ports';

import { AuthManager } from './AuthManager';
import { LoginManager } from './LoginManager';
import { authSubsystem } from './store';
import {
  configureAuth,
  memberClaims,
  playProvider,
  restartedManager,
  tokenReply,
} from './testing/identityProvider';

const mockOpen = jest.fn();
jest.mock('@/platform/signInBrowser', () => ({
  closeSignInBrowser: jest.fn(),
  openSignInBrowser: (...details: unknown[]) => mockOpen(...details),
}));

const { store } = testStore([
  authSubsystem,
  defineSubsystem({ name: 'test', slices: { profileReducer: () => ({ isNewCustomer: true }) } }),
]);
const navigate = jest.spyOn(navigationService, 'navigate').mockImplementation(() => undefined);
const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
  listeners.add(listener as never);
  return { remove: () => listeners.delete(listener as never) } as never;
});
const returnToApp = () => listeners.forEach((tell) => tell('active'));

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const mockLogEvent = jest.fn();
jest.mock('@/analytics/events/logEvent', () => ({
  logEvent: (...event: unknown[]) => mockLogEvent(...event),
}));
connectHelpers({ registerEvent: mockLogEvent });
const events = () => mockLogEvent.mock.calls.map(([name]) => name);
const marketing = () => recordedCalls('marketing').map(({ call, details }) => [call, ...details]);

beforeEach(async () => {
  jest.useFakeTimers();
  await pass(10);
  configureAuth();
  store.dispatch(clearReduxStore());
  store.dispatch(getTenantConfig('au'));
  restartedManager();
  navigate.mockClear();
  mockOpen.mockReset();
  mockLogEvent.mockClear();
  clearRecordedCalls();
  navigationService.setTopLevelNavigator({ getRootState: () => ({ routes: [] }) } as never);
  markNavigationReady();
});
afterEach(() => {
  restartedManager();
  LoginManager.authInProgress = false;
});

/** The page redirects back with this, keeping its state. */
const redirectWith = (result: string) =>
  mockOpen.mockImplementation(async (url: string, redirectUrl: string) => {
    const state = new URLSearchParams(url.split('?')[1]).get('state');
    return { type: 'success', url: `${redirectUrl}?${result}&state=${state}` };
  });

test('a sign-in ends with everybody knowing the customer', async () => {
  const { calls } = playProvider({
    member: () => ({
      body: tokenReply({ ...memberClaims, birth_year: '1994', birth_month: '05', birth_day: '21' }),
    }),
  });
  redirectWith('code=1');
  setMarketingAllowed(true);
  const onSignedIn = jest.fn();
  const onCancel = jest.fn();
  void LoginManager.launchAuthSignIn(false, 'home', null, onSignedIn, onCancel);
  await pass(1000);

  expect(calls()).toEqual(['member', 'details']);
  expect(onSignedIn.mock.calls).toEqual([['M1']]);
  expect(onCancel).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
  expect(LoginManager.authInProgress).toBe(false);
  expect(LoginManager.loginRedirectionURLForHome).toContain('code=1');
  expect(events()).toEqual([
    ...['loginStart', 'signInStart'],
    ...['changeUser', 'registrationFinish', 'signInFinish', 'gaSetUserId', 'loginMethod'],
  ]);
  expect(marketing()).toEqual(
    expect.arrayContaining([
      ['changeUser', 'M1'],
      ['setDateOfBirth', 1994, 5, 21],
    ]),
  );
});

test('crash reports name the member until they leave', async () => {
  playProvider();
  redirectWith('code=1');
  registerFirebaseSource({ deepLinkProviders: () => [], customer: getCustomerInfoFromToken });
  await RNFirebase.initializeCrashlytics();
  const told = () =>
    recordedCalls('crashReporting')
      .filter(({ call }) => call !== 'log')
      .map(({ details }) => details[0]);
  void LoginManager.launchAuthSignIn();
  await pass(1000);
  expect(told()).toEqual(['M1', expect.objectContaining({ userName: 'Mia Wilson' })]);

  clearRecordedCalls();
  AuthManager.getInstance().logout();
  await pass(10);
  expect(told()).toEqual(['', { email: '', phoneNumber: '', userName: '' }]);
});

test('two taps open one page, and closing it gives the guest back', async () => {
  const { calls } = playProvider();
  let close: (result: { type: string }) => void = () => undefined;
  mockOpen.mockReturnValue(new Promise((resolve) => (close = resolve)));
  const onCancel = jest.fn();
  void LoginManager.launchAuthSignIn(false, 'home', null, undefined, onCancel);
  void LoginManager.launchAuthSignIn();
  await pass(10);
  expect(mockOpen).toHaveBeenCalledTimes(1);
  expect(events().filter((name) => name === 'loginStart')).toHaveLength(2);

  close({ type: 'cancel' });
  returnToApp();
  await pass(700);
  expect(calls()).toEqual(['guest']);
  expect(navigate.mock.calls).toEqual([['home']]);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(LoginManager.authInProgress).toBe(false);
  expect(listeners.size).toBe(0);
});

test.each([
  ['a customer who skips', () => redirectWith('login_result=skipped'), [['home']]],
  ['a failed sign-in', () => redirectWith('login_result=error'), []],
  ['a browser that cannot be opened', () => mockOpen.mockRejectedValue(new Error()), [['home']]],
])('%s goes on as a guest', async (_name, prepare, shown) => {
  const { calls } = playProvider();
  prepare();
  void LoginManager.launchAuthSignIn(false, 'home');
  await pass(700);
  expect(calls()).toEqual(['guest']);
  expect(navigate.mock.calls).toEqual(shown);
  expect(LoginManager.authInProgress).toBe(false);
});

test('only a sign-up hands on what the app knows about the customer', async () => {
  playProvider();
  mockOpen.mockResolvedValue({ type: 'cancel' });
  void LoginManager.launchAuthSignIn(true, '', 'userEmail=YQ==');
  await pass(700);
  void LoginManager.launchAuthSignIn(false, '', 'userEmail=YQ==');
  await pass(700);
  const [signUp, signIn] = mockOpen.mock.calls.map(([url]) => String(url));
  expect(signUp).toMatch(/^https:\/\/id\.example\/register\?.*&userEmail=YQ==$/);
  expect(signIn).not.toContain('userEmail');
});
