import { configKeyCatalogue } from '@/config/keys';
import { decrypt } from '@/config/reader';
import { store } from '@/store/handle';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { JwtClaims } from './JwtClaims';
import type { FlatTokenReply, StoredTokens } from './records';
import { TokenResponse } from './TokenResponse';

const isCipherError = (error: unknown): boolean =>
  error instanceof Error && error.message === configKeyCatalogue.ENCRYPTION_DECRYPTION_ERROR;

/** A smaller difference is only the time that the reply took. */
const LEAST_CLOCK_ERROR_SECS = 60;

/**
 * The tokens of whoever uses the app, a guest or a member, and what their claims say. The auth
 * slice keeps a copy across restarts, from which an empty record is rebuilt at the next read: to
 * drop tokens for good, clear both.
 */
export abstract class HeldTokens {
  protected tokens = new TokenResponse();
  /** While an access token is renewed, the last good one tells who the user is. */
  private lastClaims?: JwtClaims;
  /** By how many seconds this device's clock is ahead; negative when it is slow. */
  private clockError = 0;

  /** Called when the stored tokens can't be deciphered any more. */
  protected abstract startAfresh(): void;

  get storedTokens(): StoredTokens | undefined {
    return store?.getState().authReducer?.response;
  }

  /** Takes over a reply, or throws if it can't be read. Without one, loads the stored tokens. */
  setTokens(reply?: FlatTokenReply): void {
    if (reply) {
      this.hold(TokenResponse.fromFlatResponse(reply));
      this.compareClocks();
      return;
    }
    const stored = this.storedTokens;
    if (this.tokens.accessToken || !(stored?.accessToken || stored?.refreshToken)) return;
    try {
      const { accessToken, refreshToken, expiresIn, refreshExpiresIn } = stored;
      this.hold(
        TokenResponse.fromFlatResponse({
          access_token: accessToken,
          refresh_token: refreshToken,
          expires_in: expiresIn,
          refresh_expires_in: refreshExpiresIn,
        }),
      );
    } catch (error) {
      if (isCipherError(error)) this.startAfresh();
    }
  }

  private hold(tokens: TokenResponse): void {
    this.tokens = tokens;
    this.lastClaims = tokens.accessToken?.claims;
  }

  /** A new token ends in `expiresIn` seconds: this tells the provider's time. */
  private compareClocks(): void {
    const { claims, expiresIn } = this.tokens.accessToken ?? {};
    if (!claims?.exp || !expiresIn) return;
    const error = DayJsUtil.nowInEpoch() - (claims.exp - expiresIn);
    this.clockError = Math.abs(error) < LEAST_CLOCK_ERROR_SECS ? 0 : error;
  }

  /** Seconds until a token ends. In the last second, 0, it still counts as valid. */
  protected secondsLeft(claims: JwtClaims | undefined): number {
    return (claims?.exp ?? 0) - (DayJsUtil.nowInEpoch() - this.clockError);
  }

  resetTokens(): void {
    this.tokens = new TokenResponse();
    this.lastClaims = undefined;
  }

  resetAccessToken(): void {
    this.tokens = { ...this.tokens, accessToken: {} };
  }

  /** The tokens in memory, without loading stored ones. */
  get authTokens(): TokenResponse {
    return this.tokens;
  }

  private get loaded(): TokenResponse {
    this.setTokens();
    return this.tokens;
  }

  /** Valid up to and including the second in which it expires. */
  isAccessTokenInvalidOrExpired(): boolean {
    return this.secondsLeft(this.loaded.accessToken?.claims) < 0;
  }

  get isValidAccessToken(): boolean {
    return !this.isAccessTokenInvalidOrExpired();
  }

  /** A refresh token that does not say when it ends is good until the provider refuses it. */
  protected get refreshTokenSecondsLeft(): number {
    const { refreshToken } = this.loaded;
    if (refreshToken && !refreshToken.claims.exp) return Infinity;
    return this.secondsLeft(refreshToken?.claims);
  }

  isRefreshTokenInvalidOrExpired(): boolean {
    return this.refreshTokenSecondsLeft < 0;
  }

  get isValidRefreshToken(): boolean {
    return !this.isRefreshTokenInvalidOrExpired();
  }

  /** In plain text, while it is valid. */
  get accessToken(): string | undefined {
    return this.isValidAccessToken ? this.tokens.accessToken?.token : undefined;
  }

  /** In plain text, while it is valid; throws when it cannot be deciphered. */
  get refreshToken(): string | undefined {
    const token = this.isValidRefreshToken ? this.tokens.refreshToken?.token : undefined;
    return token && decrypt(token);
  }

  getCustomerDetails(): JwtClaims | undefined {
    return this.loaded.accessToken?.claims ?? this.lastClaims;
  }

  private claim<Field extends keyof JwtClaims>(field: Field): NonNullable<JwtClaims[Field]> | '' {
    return this.getCustomerDetails()?.[field] ?? '';
  }

  get isMember(): boolean {
    return Boolean(this.claim('phoneNumber') || this.claim('email'));
  }

  get customerId() {
    return this.claim('customerId');
  }

  get loginMethod() {
    return this.claim('loginMethod');
  }

  get countryCode() {
    return this.claim('countryCode');
  }

  /** With the country code, which replaces a leading zero. */
  get phoneNumber(): string {
    const phoneNumber = this.claim('phoneNumber');
    return this.countryCode && phoneNumber
      ? `${this.countryCode}${parseInt(phoneNumber, 10)}`
      : phoneNumber;
  }

  get loyaltyFlag() {
    return this.claim('loyaltyFlag');
  }

  get loyaltyJoinDate() {
    return this.claim('loyaltyJoinDate');
  }

  get birthYear() {
    return this.claim('birth_year');
  }

  get birthMonth() {
    return this.claim('birth_month');
  }

  get birthDay() {
    return this.claim('birth_day');
  }

  get email() {
    return this.claim('email');
  }

  get firstName() {
    return this.claim('givenName');
  }

  get familyName() {
    return this.claim('familyName');
  }

  get middleName() {
    return this.claim('middleName');
  }

  get username() {
    return this.claim('preferredUsername');
  }

  get postal_code() {
    return this.claim('postal_code');
  }

  get emailSubscription(): boolean {
    return this.getCustomerDetails()?.emailSubscription ?? true;
  }

  get phoneSubscription(): boolean {
    return this.getCustomerDetails()?.phoneSubscription ?? true;
  }

  /** Only the ID token contains it, which is not kept across restarts. */
  get lineId(): string {
    return this.loaded.idToken?.jwtIdTokenClaims.lineId ?? '';
  }
}
