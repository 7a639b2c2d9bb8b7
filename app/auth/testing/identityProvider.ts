/*
 * Plays the identity provider and the customer details call for tests. The token makers build
 * JWT-shaped texts that end relative to the current clock, `configureAuth` points the app at
 * invented addresses, and `playProvider` recognises requests by those same addresses. So
 * `configureAuth` has to run before requests are made, and a fake clock has to be set before
 * tokens are.
 */
import { fakeBackend, type FakeAnswer, type SentRequest } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import { encrypt } from '@/config/reader';

import { AuthManager } from '../AuthManager';
import type { FlatTokenReply, StoredTokens } from '../records';

/** An identity provider for tests, and tokens as it makes them. */

type Claims = Record<string, unknown>;

export const memberClaims = {
  sub: 'M1',
  email: 'mia@vyn.example',
  preferred_username: 'mia@vyn.example',
  given_name: 'Mia',
  family_name: 'Wilson',
  country_code: '61',
  phone_number: '0412345678',
};
export const guestClaims = { sub: 'G1' };

/**
 * JWT times are whole seconds. With the clock at 1_800_000_000_010 ms, 900 gives 1_800_000_900; a
 * negative number gives a time already past.
 */
const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds;

/**
 * Just the middle part can be decoded; the other two are plain words. Tests rely on the leading
 * `head.` to tell a readable token from an encrypted one.
 */
const jwt = (claims: Claims) =>
  ['head', Buffer.from(JSON.stringify(claims)).toString('base64url'), 'signature'].join('.');

/** A reply whose tokens end in that many seconds. */
export const tokenReply = (claims: Claims, access = 900, refresh = 86400): FlatTokenReply => ({
  access_token: jwt({ ...claims, exp: inSeconds(access) }),
  refresh_token: jwt({ sub: claims.sub, exp: inSeconds(refresh) }),
  expires_in: access,
  refresh_expires_in: refresh,
});

/** The same as the auth slice keeps it. */
export const storedTokens = (...reply: Parameters<typeof tokenReply>): StoredTokens => {
  // `tokenReply` sets both tokens; the fallbacks are there because the reply type lets them be
  // absent.
  const { access_token = '', refresh_token = '' } = tokenReply(...reply);
  return { accessToken: encrypt(access_token), refreshToken: encrypt(refresh_token) };
};

/**
 * Shared by `configureAuth` and `callOf`, so that a request is recognised by the very address that
 * was configured.
 */
const addresses = { token: 'https://id.example/token', refresh: 'https://id.example/refresh' };

/** Sets up the addresses and parameters that the configuration would bring. */
export function configureAuth(params: typeof environment.envVars.authParams = {}): void {
  // Replaces the whole object, so nothing from an earlier test's parameters survives. `params` is
  // spread last and wins over the defaults.
  environment.envVars = {
    authBaseUrl: addresses.token,
    guestBaseUrl: `${addresses.token}?guest`,
    refreshBaseUrl: addresses.refresh,
    logoutBaseUrl: 'https://id.example/logout',
    oloApiBaseUrl: 'https://os.example/',
    appApiBaseUrl: 'https://app.example',
    requestTimeoutSecs: 30_000,
    authParams: {
      memberClientId: 'member-client',
      guestClientId: 'guest-client',
      memberGrantType: 'authorization_code',
      guestGrantType: 'client_credentials',
      refreshGrantType: 'refresh_token',
      memberScope: 'openid',
      guestScope: 'guest-scope',
      signInUrl: 'https://id.example/auth?',
      signUpUrl: 'https://id.example/register?',
      authResponseType: 'code',
      authCodeMethod: 'S256',
      platform: 'ios',
      refreshTokenMaxRetryCount: 1,
      tokenIntervalTimeoutSecs: 2147483647,
      checkAccessTokenIntervalMillis: 100,
      ...params,
    },
  };
}

type Call = 'guest' | 'member' | 'refresh' | 'logout' | 'details';

/**
 * The guest address is the token address plus `?guest`, so the two differ by their ending alone. A
 * member's request must also carry a code; without one it counts as unknown.
 */
const callOf = ({ url, body = '' }: SentRequest): Call | undefined => {
  if (url.endsWith('?guest')) return 'guest';
  if (url === addresses.token) return body.includes('code=') ? 'member' : undefined;
  if (url === addresses.refresh) return 'refresh';
  if (url.endsWith('/logout')) return 'logout';
  return url.endsWith('/signed-in') ? 'details' : undefined;
};

/** Answers as the provider and the ordering service do, unless the test says otherwise. */
export function playProvider(answers: Partial<Record<Call, () => FakeAnswer>> = {}) {
  // Functions, so that tokens are made when the request arrives and last from then. A refresh
  // brings guest tokens by default: a test that renews a member must pass its own answer.
  const usual: Record<Call, () => FakeAnswer> = {
    guest: () => ({ body: tokenReply(guestClaims) }),
    member: () => ({ body: tokenReply(memberClaims) }),
    refresh: () => ({ body: tokenReply(guestClaims) }),
    logout: () => ({ body: {} }),
    details: () => ({ body: { customer: { basic: { id: 'M1' } } } }),
  };
  // A request that `callOf` does not know gets a 404 and shows up as undefined in `calls()`.
  const sent = fakeBackend((request) => {
    const call = callOf(request);
    return call ? (answers[call] ?? usual[call])() : { status: 404 };
  });
  return {
    sent,
    /** What was asked for so far, in order. */
    calls: () => sent.map(callOf),
  };
}

/** As after a restart: nothing is held in memory. */
export function restartedManager(): AuthManager {
  // The old manager's interval is cleared before it is let go, or it would go on ticking beside
  // the new one. `Reflect.set` reaches the static field without the type checker's objection.
  const old = AuthManager.getInstance();
  old.clearIntervalIfExists();
  Reflect.set(AuthManager, 'instance', undefined);
  return AuthManager.getInstance();
}
