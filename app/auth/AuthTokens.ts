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
import { deleteCustomerAccount, getCustomerInfo, updateCustomerID } from './surroundings';
import { takeOrdersOver } from './ownOrders';
import { forgetMember, forgetMemberCaches } from './personalData';
import type { FlatTokenReply, StoredTokens, TokenRequest } from './records';
import { getRequestConfig, isMemberRequest, type RequestConfig } from './tokenRequest';

const DEFAULT_TIMEOUT_MILLIS = 30_000;
const LONGEST_TIMER_MILLIS = INTERVAL_TIMEOUT_SECS * 1000;
const LONGEST_PAUSE_MILLIS = 5 * 60_000;
/** So long after a failure the next try may follow, if somebody waits for it. */
const SHORTEST_PAUSE_MILLIS = 1000;
/** A service that refuses every token must not have the app renew them all the time. */
const REPLACEMENT_PERIOD_MILLIS = 60_000;

const dispatch = (action: { type: string }): void => {
  store?.dispatch(action);
};
const tenantId = (): string => store?.getState().tenantReducer.tenantId ?? '';

/**
 * Keeps the user in valid tokens. It decides what is needed and puts the action; the workers send
 * the request and hand the reply back to it.
 *
 *     no tokens ── guest request ──> guest ── sign-in ──> member
 *     guest, member ── access token expires ──> renewal ──> as before
 *     member ── renewal refused, or both tokens expired ──> session expired ── bootstrap ──> guest
 */
export abstract class AuthTokens extends HeldTokens {
  /** A decision is being carried out and its tokens have not come back. */
  isHandlingAuthRefresh = false;
  /** From the hosted page's opening until its code is exchanged: no other tokens are asked for. */
  protected isSigningIn = false;
  /** While the device has no network a renewal could only fail. */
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

  /** Changes whenever tokens are dropped. A reply that was asked for before belongs to nobody. */
  get session(): number {
    return this.sessions;
  }

  override resetTokens(): void {
    super.resetTokens();
    this.isHandlingAuthRefresh = false;
    this.sessions += 1;
  }

  /** Waits for a valid access token. Where the last try to get one has failed, the next is now. */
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
   * The token with which to repeat a call whose own was refused: it ran out on the way, its session
   * has ended, or this device's clock is slow. Nothing when another token would not help; fails
   * when there is none any more for whoever made the call.
   */
  async tokenAfter(refused: string): Promise<string | undefined> {
    const claims = JwtClaims.fromJWT(refused);
    if (refused === this.accessToken) {
      // The last second counts as valid here, but not everywhere.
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
    return this.secondsLeft(this.tokens.refreshToken?.claims) < refreshTokenExpiringInSecs;
  }

  /** True when the access token is valid; otherwise sees to it that one comes, if one can. */
  refreshAuthentication(): true | undefined {
    if (this.isHandlingAuthRefresh) return undefined;
    if (this.isValidAccessToken) return true;
    // Stored tokens that turn out to be unreadable have made a new start already.
    if (this.isHandlingAuthRefresh || !this.isOnline) return undefined;

    // Right after a restart in the middle of a renewal no claims say who the user is.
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
   * Whoever is signed in is told when their session ends, and becomes a guest then. A member whose
   * sign-in was never completed is a guest to themselves.
   */
  get isSignedIn(): boolean {
    return store !== null && selectIsLoggedIn(store.getState());
  }

  /** Without a network they are asked for when it is back, and not while somebody signs in. */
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

  /** At the start, and wherever a sign-in or a session has ended: goes on with what there is. */
  bootstrapAuthentication(): void {
    this.isSigningIn = false;
    this.takeTokensBack();
    this.renewIfDue();
  }

  /** Another tab holds newer ones, perhaps somebody else's. */
  takeStoredTokens(): void {
    const { customerId } = this;
    if (this.isSigningIn) return;
    this.clearIntervalIfExists();
    this.resetTokens();
    if (this.customerId !== customerId) forgetMemberCaches();
    this.renewIfDue();
  }

  /** A look at the sign-in page makes nobody another customer: basket and orders stay theirs. */
  private takeTokensBack(): boolean {
    const { response, setAside } = store?.getState().authReducer ?? {};
    if (response?.refreshToken || !setAside) return false;
    dispatch(getTokensSuccess(setAside));
    return true;
  }

  /** For the timer, the return to the foreground and the return of the network. */
  renewIfDue(): void {
    if (this.isSigningIn) return;
    if (this.refreshAuthentication()) this.initiateInterval();
  }

  protected startAfresh(): void {
    dispatch(clearTokens());
    this.resetTokens();
    this.bootstrapAuthentication();
  }

  /** Looks at the tokens again when the access token expires, or earlier if so configured. */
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

  /** Tries again after a pause, which grows with every failure unless somebody waits. */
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
      // The timer is late: it stands still while the device sleeps, and not every device says so.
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

  /** Takes over a token reply and gives what the slice keeps of it. Throws on an unreadable one. */
  modifyTokensResponse(reply: FlatTokenReply, clientId?: string): StoredTokens {
    const accessToken = encrypt(reply.access_token ?? '');
    const refreshToken = encrypt(reply.refresh_token ?? '');
    this.setTokens({ ...reply, access_token: accessToken, refresh_token: refreshToken });

    this.isHandlingAuthRefresh = false;
    if (this.isValidAccessToken) {
      this.failures = 0;
      this.initiateInterval();
    } else {
      // It came expired, or does not say how long it lasts while this device's clock is ahead.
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

  /** Signs a member out whose sign-in went wrong; the app goes on for a guest. */
  handleSignInFailure(request?: TokenRequest): void {
    if (!isMemberRequest(request) && !this.isMember) return;
    // First, while it is known whether they were signed in.
    void forgetMember('sessionEnded');
    dispatch(signInFailed());
    this.clearIntervalIfExists();
    this.resetTokens();
    dispatch(clearTokens());
    // Later, because the new request cancels the very worker that may be reporting this failure.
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
    // What a member has left waits until the guest has begun an order of their own.
    if (!basket?.id || !customerId || (leftBy && !this.isMember && !selectIsLocalized(state)))
      return;
    if (basket.customer?.id !== customerId || leftBy) {
      dispatch(updateCustomerID({ tenantId: tenantId(), basketId: basket.id, customerId }));
    }
  }

  /** What was ordered on this device, or looked up by this very customer. */
  async updateRecentOrderWithNewCustomer(): Promise<void> {
    const taken = await takeOrdersOver();
    // The member's record lists their orders.
    if (taken.length > 0 && this.isMember) dispatch(getCustomerInfo());
  }

  /** The worker drops the tokens; until then it needs them. */
  logout(): void {
    dispatch(logoutAction());
  }

  /** `onFailure` hears of the failures that no general pop-up tells of. */
  deleteAccount(onFailure?: () => void): void {
    dispatch(deleteCustomerAccount({ tenantId: tenantId(), errorCallback: onFailure }));
  }
}
