/*
 * Takes a customer through sign-in or registration on a hosted page in the browser.
 * `buildLoginURL` stores the one-time PKCE values and composes the address, `openAuthBrowser`
 * shows it and reports the result through callbacks, and `resolveAuthentication` turns a result
 * into a route or an opened link. The remaining functions read parameters from returned addresses,
 * build deep links and register analytics events.
 */
import { Linking, Platform } from 'react-native';

import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { EventType } from '@/platform/analyticsKits';
import {
  type BrowserResult,
  closeSignInBrowser,
  openSignInBrowser,
} from '@/platform/signInBrowser';
import navigationService from '@/routes/navigation';
import type { RouteName } from '@/routes/params';

import { saveDataToAsync } from '../device/storage';
import { registerEvent } from '../ports';
import { tenantOption } from '../sharedState';
import { isTrustedAddress } from './redirection';

const APP_SCHEME = 'vyn://';
const CHROME = 'com.android.chrome';

type Parameters = Record<string, string>;

/** The address of the hosted sign-in or registration page. */
export async function buildLoginURL(
  pkce: { code_verifier: string; code_challenge: string },
  isRegistration = false,
): Promise<string> {
  // Both values are stored before the address is handed out. Only the challenge goes into the
  // address; the verifier stays on the device.
  await saveDataToAsync('codeVerifier', pkce.code_verifier);
  await saveDataToAsync('codeChallenge', pkce.code_challenge);
  const parameters = [
    ['scope', config(keys.AUTH_SCOPE)],
    ['response_type', config(keys.AUTH_RESPONSE_TYPE)],
    ['client_id', config(keys.AUTH_CLIENT_ID_MOBILE)],
    ['redirect_uri', `${APP_SCHEME}api/ui/login`],
    ['state', config(keys.LOGIN_STATE)],
    ['code_challenge', pkce.code_challenge],
    ['code_challenge_method', config(keys.AUTH_CODE_METHOD)],
    ...(isRegistration
      ? []
      : [
          ['platform', Platform.OS],
          ['env', config(keys.APP_ENVIRONMENT)],
        ]),
  ];
  // The configured page ends in the character that opens the query.
  const page = config(isRegistration ? keys.REGISTER_URL : keys.LOGIN_DOMAIN, '');
  return page + parameters.map(([name, value]) => `${name}=${value ?? ''}`).join('&');
}

/** Shows a hosted page until it redirects back; the user closing it counts as an error. */
export async function openAuthBrowser(
  url: string,
  redirectUrl: string,
  onSuccess: (result: BrowserResult) => unknown,
  onError?: (error: unknown) => void,
): Promise<void> {
  try {
    closeSignInBrowser();
    const needsChrome = Platform.OS === 'android' && tenantOption('chromeRequird', false);
    const result = await openSignInBrowser(url, redirectUrl, needsChrome ? CHROME : undefined);
    if (result.type === 'cancel' || result.type === 'dismiss') throw new Error('User Cancelled');
    // Awaited inside the `try`, so a failure in `onSuccess` also reaches `onError`. Without
    // `onError`, failures are dropped silently.
    await onSuccess(result);
  } catch (error) {
    onError?.(error);
  }
}

/** Goes on from where the hosted page sent the user. */
export function resolveAuthentication(result: BrowserResult, routeName = ''): void {
  // A guest, or anyone who did not finish, returns to the route that asked. Without a route, a
  // skipped sign-in falls through and its address is opened below, while a cancelled one does
  // nothing.
  if (result.type !== 'success' || isContinueAsGuest(result.url ?? '')) {
    if (routeName) {
      navigationService.navigate(routeName as RouteName);
      return;
    }
  }
  if (result.type === 'success' && isTrustedAddress(result.url ?? '')) {
    Linking.openURL(result.url!).catch(() => undefined);
  }
}

export function isContinueAsGuest(url: string): boolean {
  // A match at position 0 does not count: the text must follow something, as in a whole address.
  return url.indexOf('login_result=skipped') > 0;
}

/** The parameters of an address's fragment. */
export function getGuestURL(fragment: string): Parameters {
  // Pairs without a name are dropped, a name without `=` gets an empty text, and a repeated name
  // keeps its last value. Only the text up to a second `=` is kept: `d=e=f` gives `e`.
  const pairs = fragment
    .replace('#', '')
    .split('&')
    .map((pair) => pair.split('='))
    .filter(([name]) => name)
    .map(([name, value = '']) => [name, decoded(value)]);
  return Object.fromEntries(pairs);
}

export function getQueryParams(url: string, prefix: string): Parameters {
  return getGuestURL(url.replace(`${prefix}?`, ''));
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // A malformed escape such as a lone `%` makes `decodeURIComponent` throw; the raw text is kept
    // so the other parameters survive.
    return text;
  }
}

export function getDeepLink(path = ''): string {
  return `${APP_SCHEME}${Platform.OS === 'android' ? 'my-host/' : ''}${path}`;
}

export function signInStartAnalytics(): void {
  registerEvent('loginStart', {
    '%eventType%': EventType.UserContent,
    '%loginMethodClicked%': 'email',
  });
  registerEvent('signInStart', { '%platform%': 'app' });
}

export function signUpStartAnalytics(): void {
  registerEvent('registrationStart', { '%eventType%': EventType.Other });
}
