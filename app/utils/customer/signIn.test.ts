/*
 * Checks the sign-in helpers from the hosted page's result to the place the user ends up, along
 * with address parsing, session claims and token age. The browser, `navigate` and `openURL` are
 * replaced by mocks, so the tests look only at which calls were made. The mocks are shared, and
 * the two spies are cleared before each test.
 */
import { Linking } from 'react-native';

import navigationService from '@/routes/navigation';

import { connectHelpers } from '../ports';
import { getCustomerInfoFromToken, isTokenValid } from './customerClaims';
import { buildRedirectionUrl } from './redirection';
import {
  getGuestURL,
  getQueryParams,
  isContinueAsGuest,
  openAuthBrowser,
  resolveAuthentication,
} from './signIn';

const mockOpen = jest.fn();
jest.mock('@/platform/signInBrowser', () => ({
  closeSignInBrowser: jest.fn(),
  // Jest lifts this mock above the imports, before `mockOpen` has its value; the arrow reads it
  // only when a browser is opened.
  openSignInBrowser: (...details: unknown[]) => mockOpen(...details),
}));

const navigate = jest.spyOn(navigationService, 'navigate').mockImplementation(() => undefined);
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

beforeEach(() => {
  navigate.mockClear();
  openURL.mockClear();
});

test('a page that redirects back succeeds; closing it, or failing to open it, does not', async () => {
  // Both callbacks write into one list, so each comparison also proves that only one of them ran,
  // and only once.
  const outcome = async () => {
    const calls: unknown[] = [];
    await openAuthBrowser(
      'https://page',
      'vyn://api/ui/login',
      (result) => calls.push(result),
      (error) => calls.push(String(error)),
    );
    return calls;
  };
  const success = { type: 'success', url: 'vyn://api/ui/login?code=1' };
  mockOpen.mockResolvedValueOnce(success);
  expect(await outcome()).toEqual([success]);
  mockOpen.mockResolvedValueOnce({ type: 'dismiss' });
  expect(await outcome()).toEqual(['Error: User Cancelled']);
  mockOpen.mockRejectedValueOnce(new Error('no browser'));
  expect(await outcome()).toEqual(['Error: no browser']);
});

test.each([
  ['vyn://api/ui/home', true],
  ['https://vyn.example/survey', true],
  ['http://vyn.example', false],
  ['tel:123', false],
  ['javascript:alert("https://")', false],
])('a page may send the user to %s: %s', (url, isAllowed) => {
  resolveAuthentication({ type: 'success', url });
  expect(openURL.mock.calls).toEqual(isAllowed ? [[url]] : []);
  // An empty path yields the bare base, so a refused address is expected to be appended to it as
  // if it were a path.
  expect(buildRedirectionUrl(url)).toBe(isAllowed ? url : `${buildRedirectionUrl('')}${url}`);
});

test('a guest goes on to the route that asked', () => {
  const skipped = 'vyn://api/ui/login?login_result=skipped';
  resolveAuthentication({ type: 'success', url: skipped }, 'Cart');
  resolveAuthentication({ type: 'cancel' }, 'Cart');
  // With no route to return to, a cancelled sign-in goes nowhere, hence two calls and not three.
  resolveAuthentication({ type: 'cancel' });
  expect(navigate.mock.calls).toEqual([['Cart'], ['Cart']]);
  expect(openURL).not.toHaveBeenCalled();
  expect(isContinueAsGuest('login_result=skipped')).toBe(false);
});

test('parameters are decoded, whatever a caller sends', () => {
  expect(getGuestURL('#a=1%202&b&c=%&=x&d=e=f')).toEqual({ a: '1 2', b: '', c: '%', d: 'e' });
  expect(getQueryParams('vyn://x?a=1&b=2', 'vyn://x')).toEqual({ a: '1', b: '2' });
});

test('nobody signed in leaves empty claims, with both subscriptions on', () => {
  expect(getCustomerInfoFromToken()).toMatchObject({
    customerId: '',
    phoneNumber: '',
    emailSubscription: true,
  });
  // Must come after the check of empty claims, which relies on no session having been connected.
  connectHelpers({ authentication: () => ({ familyName: 'Li', emailSubscription: false }) });
  expect(getCustomerInfoFromToken()).toMatchObject({ lastName: 'Li', emailSubscription: false });
});

test('a token ages', () => {
  jest.useFakeTimers({ now: 100_000_000 });
  // The clock stands at 100000 seconds and the token dates from 99940. A lifetime of 61 ends at
  // 100001, still ahead; 60 ends exactly now, which counts as expired.
  const token = `.${btoa(JSON.stringify({ iat: 100_000 - 60 }))}.`;
  expect([61, '61', 60].map((lifetime) => isTokenValid(token, lifetime))).toEqual([
    true,
    true,
    false,
  ]);
  expect(isTokenValid('nonsense', 60)).toBe(false);
  jest.useRealTimers();
});
