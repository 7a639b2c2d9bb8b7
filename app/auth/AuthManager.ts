import { registerTokenProvider } from '@/api/tokenProvider';
import { store } from '@/store/handle';
import { connectHelpers } from '@/utils/ports';
import { SharedUtils } from '@/utils/SharedUtils';
import { DayJsUtil } from '@/utils/time/dateTime';

import { clearTokens, getTokens, setTokensAside } from './actions';
import { AuthTokens } from './AuthTokens';
import { getCallbackParams, normalizeState, type CallbackParams } from './signIn/callbackParams';
import {
  ageOf,
  hasStoredPkceData,
  isOfState,
  PKCE_AUTH_DATA_KEY,
  readPkceData,
  removePkceData,
  storePkceData,
  type PkceAuthData,
} from './signIn/pkceStorage';
import { buildLegacySignInUrl } from './signIn/signInUrl';

/** Why a sign-in failed. */
export interface LoginFailure {
  message: string;
  /** The hosted page's own code, "invalid_pkce" or "token_exchange_failed". */
  loginResult?: string;
  /** The hosted page was open for too long. Opening it again solves this. */
  isTooLate?: boolean;
}

const APP_PLATFORMS = ['app', 'ios', 'android'];

/**
 * The one place that knows who uses the app and holds their tokens. This half signs members in: it
 * makes the hosted page's address, and turns the redirect that comes back into tokens.
 */
export class AuthManager extends AuthTokens {
  static readonly PKCE_AUTH_DATA_KEY = PKCE_AUTH_DATA_KEY;
  static readonly PKCE_MAX_AGE_SECS = 600;
  static readonly LOGIN_FAILED_MESSAGE = 'login failed';

  private static instance?: AuthManager;

  static getInstance(): AuthManager {
    return (AuthManager.instance ??= new AuthManager());
  }

  private pkceAuthData?: PkceAuthData;

  /** Makes a sign-in's one-time values and keeps them until the redirect. Returns the challenge. */
  getAuthData(redirectUri: string, navUrl?: string): string {
    const { codeVerifier, codeChallenge } = SharedUtils.encryptionFlow();
    this.pkceAuthData = {
      codeVerifier,
      redirectUri,
      navUrl,
      createdAt: DayJsUtil.nowInEpoch(),
      state: SharedUtils.generateId(),
    };
    void storePkceData(this.pkceAuthData, codeChallenge);
    return codeChallenge;
  }

  /** The hosted page's address. Asking for it begins a sign-in: the tokens held are set aside. */
  generateSignInUrl(
    redirectUri: string,
    isSignUp = false,
    navUrl?: string,
    pwaDomainUrl?: string,
  ): string {
    if (!store) throw new Error('There is no store yet.');
    const codeChallenge = this.getAuthData(redirectUri, navUrl);
    this.isSigningIn = true;
    this.clearIntervalIfExists();
    this.resetTokens();
    store.dispatch(setTokensAside());
    store.dispatch(clearTokens());

    const params = this.currentAuthParams;
    return buildLegacySignInUrl({
      page: (isSignUp ? params.signUpUrl : params.signInUrl) ?? '',
      params,
      tenant: store.getState().tenantReducer,
      redirectUri,
      state: this.pkceAuthData?.state ?? '',
      codeChallenge,
      pwaDomainUrl,
    });
  }

  get isAppPlatformFlow(): boolean {
    return APP_PLATFORMS.includes(this.currentAuthParams.platform?.toLowerCase() ?? '');
  }

  getCallbackParams(redirectUrl: string): CallbackParams {
    return getCallbackParams(redirectUrl);
  }

  normalizeState(state?: string | null): string {
    return normalizeState(state);
  }

  /** Exchanges the code that the hosted page sent back. Rejects with a `LoginFailure`. */
  async processLogin(redirectUrl: string, onSuccess: () => void): Promise<string> {
    this.isSigningIn = true;
    const { code, state, loginResult } = this.getCallbackParams(redirectUrl);
    return this.isAppPlatformFlow || (await this.hasPersistedPkceData())
      ? this.processPkceLogin(code, state, loginResult, onSuccess)
      : this.processLegacyLogin(code, state, loginResult, onSuccess);
  }

  async processPkceLogin(
    code: string | undefined,
    returnedState: string | undefined,
    loginResult: string | undefined,
    onSuccess: () => void,
  ): Promise<string> {
    const state = this.normalizeState(returnedState);
    // A redirect without the state that this app has sent may belong to somebody else's sign-in.
    const data = await this.getPersistedPkceAuthData(state);
    const isTooLate = data !== undefined && ageOf(data) > AuthManager.PKCE_MAX_AGE_SECS;

    if (!code || !data?.redirectUri || !data.codeVerifier || isTooLate) {
      if (data) await this.clearPkceAuthData(data);
      const failure = this.endedWith(loginResult || (code ? 'invalid_pkce' : undefined));
      throw isTooLate ? { ...failure, isTooLate } : failure;
    }
    const { redirectUri, codeVerifier } = data;
    this.resetTokens();
    return new Promise((resolve, reject) => {
      const successCallback = () => {
        this.isSigningIn = false;
        void this.clearPkceAuthData(data);
        onSuccess();
        resolve('login successful');
      };
      const failureCallback = () => {
        void this.clearPkceAuthData(data);
        reject(this.endedWith('token_exchange_failed'));
      };
      const exchange = { code, state, redirectUri, codeVerifier, showLoader: true };
      store?.dispatch(getTokens({ ...exchange, successCallback, failureCallback }));
    });
  }

  /** Rejects redirects that belong to no sign-in of this app. */
  async processLegacyLogin(
    _code: string | undefined,
    _state: string | undefined,
    loginResult: string | undefined,
    _onSuccess: () => void,
  ): Promise<string> {
    throw this.endedWith(loginResult);
  }

  private endedWith(loginResult?: string): LoginFailure {
    this.isSigningIn = false;
    return { message: AuthManager.LOGIN_FAILED_MESSAGE, loginResult };
  }

  /** The one-time values of the sign-in with this state. Each attempt, in each tab, has its own. */
  async getPersistedPkceAuthData(state?: string): Promise<PkceAuthData | undefined> {
    const held = this.pkceAuthData;
    const isAsked = held && (state === undefined || isOfState(held, state));
    return isAsked ? held : readPkceData(state);
  }

  async hasPersistedPkceData(): Promise<boolean> {
    return Boolean(this.pkceAuthData?.codeVerifier) || (await hasStoredPkceData());
  }

  async clearPkceAuthData(used = this.pkceAuthData): Promise<void> {
    if (used?.state === this.pkceAuthData?.state) this.pkceAuthData = undefined;
    if (used) await removePkceData(used);
  }
}

registerTokenProvider(() => AuthManager.getInstance());
connectHelpers({ authentication: () => AuthManager.getInstance() });
