/** An access token as sign-in holds it. */
export interface HeldToken {
  token?: string;
  /** `exp` in epoch seconds. */
  claims?: { exp?: number };
}

interface TokenProvider {
  /** Waits for a valid access token; fails when none comes in time. */
  checkAndGetAuthToken(): Promise<string>;
  /** The tokens held at this moment, valid or not. */
  readonly authTokens: { accessToken?: HeldToken };
  /**
   * Waits for a token to take the place of a refused one. Gives nothing when that would not help,
   * and fails when there is none for the same customer.
   */
  tokenAfter?(token: string): Promise<string | undefined>;
}

let getProvider: (() => TokenProvider) | undefined;

/**
 * Sign-in is a higher layer than the HTTP client and registers itself here. It passes a function,
 * so that it is created only when the first token is needed:
 *
 *     registerTokenProvider(() => AuthManager.getInstance());
 */
export function registerTokenProvider(provider: (() => TokenProvider) | undefined): void {
  getProvider = provider;
}

const hasExpired = ({ claims }: HeldToken): boolean =>
  claims?.exp !== undefined && claims.exp * 1000 <= Date.now();

/**
 * The token for a request. Payments take the held one at once, unless it has expired or is
 * being renewed; everything else waits until a valid one is there.
 */
export async function accessToken({ asHeld }: { asHeld: boolean }): Promise<string> {
  if (!getProvider) throw new Error('No token provider is registered.');
  const provider = getProvider();
  if (!asHeld) return provider.checkAndGetAuthToken();

  const held = provider.authTokens.accessToken;
  return held?.token && !hasExpired(held) ? held.token : provider.checkAndGetAuthToken();
}

/** A new token for a call that was refused with its own, as `tokenAfter` gives it. */
export async function tokenToRepeatWith(authorization = ''): Promise<string | undefined> {
  return getProvider?.().tokenAfter?.(authorization.replace(/^Bearer /, ''));
}
