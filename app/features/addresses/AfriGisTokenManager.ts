import { registerAfriGisHeaders } from '@/api/mapHeaders';
import type { ExtraHeaders } from '@/api/types';
import { getAfriGisToken, renewAfriGisToken } from '@/auth/actions';
import { MEDIA_TYPE_APPLICATION_JSON } from '@/store/actionTypes';
import { store } from '@/store/handle';

/** A token is replaced this long before it runs out, so that none runs out on the way. */
const MARGIN_MILLIS = 60_000;
const PATIENCE_MILLIS = 10_000;
const CHECK_EVERY_MILLIS = 300_000;

const unavailable = () => new Error('AfriGis token is not available');

/** The one place that requests to AfriGis get their token from. The token itself is in the store. */
export class AfriGisTokenManager {
  private static instance?: AfriGisTokenManager;

  static getInstance(): AfriGisTokenManager {
    return (AfriGisTokenManager.instance ??= new AfriGisTokenManager());
  }

  tokenIntervalId?: ReturnType<typeof setInterval>;

  private get held() {
    return store?.getState().afriGisTokenReducer;
  }

  get afriGisToken(): string | undefined {
    return this.held?.token;
  }

  get afriGisApiKey(): string {
    return this.held?.apiKey ?? '';
  }

  get isTokenExpired(): boolean {
    const expiresAt = this.held?.expiresAt;
    return !expiresAt || Date.now() >= expiresAt - MARGIN_MILLIS;
  }

  /** A valid token, fetched if need be. Fails when the request for it does, or takes too long. */
  async checkAndGetAfriGisToken(): Promise<string> {
    if (this.isTokenExpired) {
      store?.dispatch(getAfriGisToken({}));
      await this.untilAnswered();
    }
    if (this.isTokenExpired || !this.afriGisToken) throw unavailable();
    return this.afriGisToken;
  }

  /**
   * Waits for the token that was asked for. A newer request replaces a running one, and its answer
   * serves all who wait.
   */
  private untilAnswered(): Promise<void> {
    return new Promise((resolve, reject) => {
      const check = () => {
        if (this.held?.isLoading) return;
        clearTimeout(timer);
        unsubscribe?.();
        resolve();
      };
      const unsubscribe = store?.subscribe(check);
      const timer = setTimeout(() => {
        unsubscribe?.();
        reject(unavailable());
      }, PATIENCE_MILLIS);
      check();
    });
  }

  bootstrapTokenFetch(): void {
    if (!this.afriGisToken) store?.dispatch(getAfriGisToken({}));
    this.initiateTokenRefreshInterval();
  }

  initiateTokenRefreshInterval(): void {
    this.clearIntervalIfExists();
    this.tokenIntervalId = setInterval(() => {
      if (this.isTokenExpired) store?.dispatch(renewAfriGisToken());
    }, CHECK_EVERY_MILLIS);
  }

  clearIntervalIfExists(): void {
    clearInterval(this.tokenIntervalId);
    this.tokenIntervalId = undefined;
  }

  reset(): void {
    this.clearIntervalIfExists();
  }
}

const buildAfriGisHeaders = (token: string, apiKey: string): ExtraHeaders => ({
  Authorization: `Bearer ${token}`,
  'x-api-key': apiKey,
  accept: MEDIA_TYPE_APPLICATION_JSON,
  'content-type': MEDIA_TYPE_APPLICATION_JSON,
});

registerAfriGisHeaders(async () => {
  const manager = AfriGisTokenManager.getInstance();
  return buildAfriGisHeaders(await manager.checkAndGetAfriGisToken(), manager.afriGisApiKey);
});
