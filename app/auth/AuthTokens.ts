import environment, { type AuthParams } from '@/config/environment';
import { encrypt } from '@/config/reader';
import {
  CHECK_ACCESS_TOKEN_INTERVAL_DEFAULT_MILLIS,
  INTERVAL_TIMEOUT_SECS,
  REFRESH_TOKEN_RETRY_DELAY_MILLIS,
} from '@/config/timings';
import { setUserParams } from '@/store/appState';
import { store } from '@/store/handle';
import { selectBasket, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';

import {
  clearTokens,
  getTokens,
  getTokensSuccess,
  logoutAction,
  renewAccessToken,
  signInFailed,
  userSessionExpired,
} from './actions';
import { HeldTokens } from './HeldTokens';
import { JwtClaims } from './JwtClaims';
import { deleteCustomerAccount, getCustomerInfo, updateCustomerID } from './memberActions';
import { takeOrdersOver } from './ownOrders';
import { forgetMember, forgetMemberCaches } from './personalData';
import type { FlatTokenReply, StoredTokens, TokenRequest } from './records';
import { getRequestConfig, isMemberRequest, type RequestConfig } from './tokenRequest';

const DEFAULT_TIMEOUT_MILLIS = 30_000;
const LONGEST_TIMER_MILLIS = INTERVAL_TIMEOUT_SECS * 1000;
const LONGEST_PAUSE_MILLIS = 5 * 60_000;
/** After a failure the next try waits at least this long, even if a request needs a token. */
const SHORTEST_PAUSE_MILLIS = 1000;
/** How often a refused token is replaced at most, in case the service refuses every one. */
const REPLACEMENT_PERIOD_MILLIS = 60_000;

const dispatch = (action: { type: string }): void => {
  store?.dispatch(action);
};
const tenantId = (): string => store?.getState().tenantReducer.tenantId ?? '';

/**
 * Makes sure that there is a valid token. This class decides what is needed and dispatches the
 * action; the workers send the request and hand the reply back.
 *
 *     no tokens ── guest request ──> guest ── sign-in ──> member
 *     guest, member ── access token expires ──> renewal ──> as before
 *     member ── renewal refused, or both tokens expired ──> session expired ── bootstrap ──> guest
 */
export abstract class AuthTokens extends HeldTokens {
  /** Tokens have been asked for and have not arrived yet. */
  isHandlingAuthRefresh = false;
  /** The hosted page is open or its code is being exchanged: no other tokens are requested. */
  protected isSigningIn = false;
  /** Without a network no tokens are requested. */
  isOnline = true;
  private shouldCallHandleFailure = true;
  private tokenIntervalId?: ReturnType<typeof setTimeout>;
  private failures = 0;
  private lastFailure = 0;
  /** How many requests wait for a token. */
  private waiting = 0;
  private nextReplacement = 0;
  private sessions = 0;

  /** Whether a failed request for the customer's details ends the session. */
  get shouldCallFailureFn(): boolean {
    return this.shouldCallHandleFailure;
  }

  set shouldCallFailureFn(shouldCall: boolean) {
    this.shouldCallHandleFailure = shouldCall;
  }

  get intervalId() {
    return this.tokenIntervalId;
  }

  set intervalId(timer) {
    this.tokenIntervalId = timer;
  }

  get currentAuthParams(): AuthParams {
    return environment.envVars.authParams ?? {};
  }

  /** Changes when tokens are dropped. A reply that was requested before the change is ignored. */
  get session(): number {
    return this.sessions;
  }

  override resetTokens(): void {
    super.resetTokens();
    this.isHandlingAuthRefresh = false;
    this.sessions += 1;
  }

  /** Waits for a valid access token. If the last request for one has failed, asks again soon. */
  checkAndGetAuthToken(): Promise<string> {
    const held = this.accessToken;
    if (held) return Promise.resolve(held);
    this.waiting += 1;
    this.hurry();
    return new Promise((resolve, reject) => {
      const finish = (token: string | undefined) => {
        this.waiting -= 1;
        clearInterval(check);
        clearTimeout(deadline);
        if (token) resolve(token);
        else reject('Authtoken is not available');
      };
      const period =
        this.currentAuthParams.checkAccessTokenIntervalMillis ??
        CHECK_ACCESS_TOKEN_INTERVAL_DEFAULT_MILLIS;
      const check = setInterval(() => {
        const token = this.accessToken;
        if (token) finish(token);
      }, period);
      const deadline = setTimeout(() => finish(this.accessToken), this.getRequestTimeoutMillis());
    });
  }

  /**
   * A new token for a call whose own was refused: because it expired on the way, its session has
   * ended, or this device's clock is slow. Undefined if another token would not help. Rejects if
   * the caller no longer uses the app.
   */
  async tokenAfter(refused: string): Promise<string | undefined> {
    const claims = JwtClaims.fromJWT(refused);
    if (refused === this.accessToken) {
      // In its last second a token counts as valid here, but perhaps not at the service.
      const isRunningOut = this.secondsLeft(claims) <= 0;
      if (!isRunningOut && Date.now() < this.nextReplacement) return undefined;
      if (!isRunningOut) this.nextReplacement = Date.now() + REPLACEMENT_PERIOD_MILLIS;
      this.resetAccessToken();
      this.renewIfDue();
    }
    const next = await this.checkAndGetAuthToken();
    const areGuests = !claims.email && !claims.phoneNumber && !this.isMember;
    if (areGuests || this.customerId === claims.customerId) return next;
    throw new Error('Somebody else uses the app by now.');
  }

  /** The setting holds milliseconds, or seconds where it is small. */
  getRequestTimeoutMillis(): number {
    const timeout = environment.envVars.requestTimeoutSecs || DEFAULT_TIMEOUT_MILLIS;
    return timeout < 1000 ? timeout * 1000 : timeout;
  }

  isMemberRefreshTokenExpiring(): boolean {
    if (!this.isMember) return false;
    const { refreshTokenExpiringInSecs = 0 } = this.currentAuthParams;
    return this.refreshTokenSecondsLeft < refreshTokenExpiringInSecs;
  }

  /** True if the access token is valid. Otherwise requests new tokens, if that is possible. */
  refreshAuthentication(): true | undefined {
    if (this.isHandlingAuthRefresh) return undefined;
    if (this.isValidAccessToken) return true;
    // Unreadable stored tokens were found just now, and new ones have been requested.
    if (this.isHandlingAuthRefresh || !this.isOnline) return undefined;

    // After a restart during a renewal there are no claims that tell who the user is.
    const isMember = this.isMember || this.isSignedIn;
    if (this.isValidRefreshToken) {
      this.clearIntervalIfExists();
      this.isHandlingAuthRefresh = true;
      this.resetAccessToken();
      dispatch(renewAccessToken(isMember));
      return undefined;
    }
    if (isMember) {
      this.clearIntervalIfExists();
      dispatch(clearTokens());
      this.resetTokens();
      void forgetMember('sessionEnded');
      dispatch(userSessionExpired(true));
    }
    if (!this.isSignedIn) this.requestGuestTokens();
    return undefined;
  }

  /**
   * Whether the app treats the user as signed in. Only then are they told when their session ends.
   * A member whose sign-in was never completed still sees the app as a guest.
   */
  get isSignedIn(): boolean {
    return store !== null && selectIsLoggedIn(store.getState());
  }

  /** Requests a guest's tokens, unless somebody is signing in. Without a network it waits. */
  requestGuestTokens(): void {
    this.clearIntervalIfExists();
    this.resetTokens();
    if (this.isSigningIn) return;
    if (this.takeTokensBack()) this.renewIfDue();
    else if (this.isOnline) {
      this.isHandlingAuthRefresh = true;
      dispatch(getTokens());
    }
  }

  /** Called at the start, and when a sign-in or a session has ended. Uses the tokens that exist. */
  bootstrapAuthentication(): void {
    this.isSigningIn = false;
    this.takeTokensBack();
    this.renewIfDue();
  }

  /** Takes over newer tokens from another tab. They may belong to another customer. */
  takeStoredTokens(): void {
    const { customerId } = this;
    if (this.isSigningIn) return;
    this.clearIntervalIfExists();
    this.resetTokens();
    if (this.customerId !== customerId) forgetMemberCaches();
    this.renewIfDue();
  }

  /** Gives a customer who has left the sign-in page without a sign-in their former tokens back. */
  private takeTokensBack(): boolean {
    const { response, setAside } = store?.getState().authReducer ?? {};
    if (response?.accessToken || response?.refreshToken || !setAside) return false;
    dispatch(getTokensSuccess(setAside));
    return true;
  }

  /** Called by the timer, and when the app comes to the foreground or the network returns. */
  renewIfDue(): void {
    if (this.isSigningIn) return;
    if (this.refreshAuthentication()) this.initiateInterval();
  }

  protected startAfresh(): void {
    dispatch(clearTokens());
    this.resetTokens();
    this.bootstrapAuthentication();
  }

  /** Checks the tokens again when the access token expires, or earlier if so configured. */
  initiateInterval(): void {
    const seconds = this.secondsLeft(this.tokens.accessToken?.claims) + 1;
    const untilExpired = seconds * 1000 - (Date.now() % 1000);
    const period = this.currentAuthParams.tokenIntervalTimeoutSecs || LONGEST_TIMER_MILLIS;
    this.checkAfter(Math.min(untilExpired, period, LONGEST_TIMER_MILLIS));
  }

  private checkAfter(milliseconds: number): void {
    this.clearIntervalIfExists();
    this.intervalId = setTimeout(() => this.renewIfDue(), milliseconds);
  }

  clearIntervalIfExists(): void {
    clearTimeout(this.intervalId);
    this.intervalId = undefined;
  }

  /** Tries again after a pause. It grows with every failure unless a request waits for a token. */
  tryAgainLater(): void {
    this.isHandlingAuthRefresh = false;
    const growth = this.waiting > 0 ? 1 : 2 ** Math.min(this.failures, 10);
    this.failures += 1;
    this.lastFailure = Date.now();
    this.checkAfter(Math.min(REFRESH_TOKEN_RETRY_DELAY_MILLIS * growth, LONGEST_PAUSE_MILLIS));
  }

  private hurry(): void {
    if (this.isHandlingAuthRefresh) return;
    if (this.failures === 0) {
      // The timer may be late, because it stands still while the device sleeps.
      if (this.intervalId) this.renewIfDue();
      return;
    }
    this.checkAfter(Math.max(this.lastFailure + SHORTEST_PAUSE_MILLIS - Date.now(), 0));
  }

  /** The last request for tokens failed, and the user has been told so. */
  get hasFailedBefore(): boolean {
    return this.failures > 0;
  }

  isMemberRequest(request?: TokenRequest): boolean {
    return isMemberRequest(request);
  }

  getRequestConfig(request?: TokenRequest): RequestConfig {
    return getRequestConfig(request, this.currentAuthParams);
  }

  /** Takes over a token reply. Returns what the slice stores of it. Throws if it can't be read. */
  modifyTokensResponse(reply: FlatTokenReply, clientId?: string): StoredTokens {
    const accessToken = encrypt(reply.access_token ?? '');
    const refreshToken = reply.refresh_token && encrypt(reply.refresh_token);
    this.setTokens({ ...reply, access_token: accessToken, refresh_token: refreshToken });

    this.isHandlingAuthRefresh = false;
    if (this.isValidAccessToken) {
      this.failures = 0;
      this.initiateInterval();
    } else {
      // The token has already expired, or it seems so because this device's clock is ahead.
      this.tryAgainLater();
    }
    const { memberClientId, guestClientId } = this.currentAuthParams;
    return {
      accessToken,
      refreshToken,
      expiresIn: reply.expires_in,
      refreshExpiresIn: reply.refresh_expires_in,
      clientId: clientId ?? (this.isMember ? memberClientId : guestClientId),
    };
  }

  /** Signs out a member whose sign-in has failed. The app goes on with a guest. */
  handleSignInFailure(request?: TokenRequest): void {
    if (!isMemberRequest(request) && !this.isMember) return;
    // This must come first: it needs to know whether they were signed in.
    void forgetMember('sessionEnded');
    dispatch(signInFailed());
    this.clearIntervalIfExists();
    this.resetTokens();
    dispatch(clearTokens());
    // Not at once: the new request would cancel the worker that is reporting this failure.
    this.isHandlingAuthRefresh = true;
    setTimeout(() => this.requestGuestTokens(), 0);
  }

  /** The body of the signed-in call, as the claims give it. */
  get customerInfoRequestPayload() {
    const claims = this.getCustomerDetails();
    return {
      customerId: claims?.customerId,
      payload: {
        firstName: claims?.givenName,
        lastName: claims?.familyName,
        emailId: claims?.email,
        phoneNumber: claims?.phoneNumber,
        attributes: {
          birthDay: claims?.birth_day ?? null,
          birthYear: claims?.birth_year ?? null,
          birthMonth: claims?.birth_month ?? null,
          postalCode: claims?.postal_code ?? null,
        },
        emailSubscription: claims?.emailSubscription,
        phoneSubscription: claims?.phoneSubscription,
        loyaltyFlag: claims?.loyaltyFlag,
      },
    };
  }

  updateCustomerInfo(): void {
    if (this.isMember) dispatch(getCustomerInfo());
    else {
      this.updateBasketWithNewCustomer();
      void takeOrdersOver();
    }
  }

  changeUserStatus(): void {
    if (this.isMember) dispatch(setUserParams({ loggedIn: true }));
  }

  updateBasketWithNewCustomer(): void {
    const state = store?.getState();
    const basket = state && selectBasket(state);
    const leftBy = state?.cartReducer?.leftBy;
    this.changeUserStatus();
    const { customerId } = this;
    // A cart left by a member whose session ended goes to a guest only once they begin an order.
    if (!basket?.id || !customerId || (leftBy && !this.isMember && !selectIsLocalized(state)))
      return;
    if (basket.customer?.id !== customerId || leftBy) {
      dispatch(updateCustomerID({ tenantId: tenantId(), basketId: basket.id, customerId }));
    }
  }

  /** Takes over orders placed on this device, or looked up by this customer as a guest. */
  async updateRecentOrderWithNewCustomer(): Promise<void> {
    const taken = await takeOrdersOver();
    // The member's details hold the list of their orders, so they are loaded again.
    if (taken.length > 0 && this.isMember) dispatch(getCustomerInfo());
  }

  /** The worker drops the tokens, because it still needs them. */
  logout(): void {
    dispatch(logoutAction());
  }

  /** `onFailure` is called for failures that show no general pop-up. */
  deleteAccount(onFailure?: () => void): void {
    dispatch(deleteCustomerAccount({ tenantId: tenantId(), errorCallback: onFailure }));
  }
}
