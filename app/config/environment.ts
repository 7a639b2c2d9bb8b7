/*
 * Keeps one record of settings that the rest of the app reads through the default export. Start-up
 * values such as the language and the app API address are written through the setters;
 * `initialize` then lays the served configuration over them. That configuration has to be in the
 * holder first, since `config` answers only defaults until then, and a later one has no effect
 * here until `initialize` runs again.
 */
import { randomUUID } from 'expo-crypto';

import { configKeyCatalogue as keys } from '@/config/keys';
import { config, configAsNumber } from '@/config/reader';
import {
  API_REQUEST_TIMEOUT_DEFAULT_SEC,
  CHECK_ACCESS_TOKEN_INTERVAL_DEFAULT_MILLIS,
  INTERVAL_TIMEOUT_SECS,
  REFRESH_TOKEN_API_MAX_RETRY_COUNT,
  REFRESH_TOKEN_EXPIRING_IN_DEFAULT_SECS,
} from '@/config/timings';

/**
 * Filled from two sides: `readAuthParams` supplies what the configuration holds, while the client
 * ids and `platform` come only from whoever merges them in through `envVars`.
 */
export interface AuthParams {
  guestScope?: string;
  memberScope?: string;
  guestGrantType?: string;
  memberGrantType?: string;
  refreshGrantType?: string;
  guestClientId?: string;
  memberClientId?: string;
  authCodeMethod?: string;
  authResponseType?: string;
  loginState?: string;
  signInUrl?: string;
  signUpUrl?: string;
  appEnvironment?: string;
  platform?: string;
  /** Milliseconds, whatever the name says. */
  tokenIntervalTimeoutSecs?: number;
  refreshTokenMaxRetryCount?: number;
  /**
   * Seconds, passed on as configured; unlike `tokenIntervalTimeoutSecs` it is not multiplied by
   * 1000.
   */
  refreshTokenExpiringInSecs?: number;
  checkAccessTokenIntervalMillis?: number;
}

interface EnvVars {
  /** One for each run of the app. */
  xCorrelationSessionId: string;
  /**
   * Not part of the served configuration, so `initialize` leaves it as it was.
   */
  appApiBaseUrl?: string;
  channel?: string;
  /** A language tag such as "fr-CA". */
  language?: string;
  marketingComEnabled?: boolean;
  tenantCode?: string;
  authParams?: AuthParams;

  /** The ordering service. */
  oloApiBaseUrl?: string;
  oloImageBaseUrl?: string;
  googleBaseUrl?: string;
  afrigisBaseUrl?: string;
  afrigisProxyBaseUrl?: string;
  authBaseUrl?: string;
  refreshBaseUrl?: string;
  guestBaseUrl?: string;
  logoutBaseUrl?: string;
  /** Milliseconds, whatever the name says. */
  requestTimeoutSecs?: number;

  /**
   * Cut at commas without trimming, so "a, b" gives "a" and " b". Undefined when the configuration
   * has no such key.
   */
  akamaiRestrictedResourcePaths?: string[];
  akamaiBMPSensorData?: string;

  /**
   * From here to `rakutenLoginPage`, a field is undefined before the first `initialize` and an
   * empty text after it if the configuration has no value, so test for both.
   */
  globalPaymentsVerificationUrl?: string;
  globalPaymentsTransactionsUrl?: string;
  dgftCreditCardTokenGenerationUrl?: string;
  KbankCredicardScriptUrl?: string;
  KbankQRScriptUrl?: string;
  pointPaymentUrl?: string;
  pointPaymentIOSAuthKey?: string;
  pointPaymentAndroidAuthKey?: string;
  rakutenHashKey?: string;
  rakutenEncryptDataKey?: string;
  rakutenEncryptDataVi?: string;
  rakutenLoginPage?: string;

  debugAnalyticsProviders?: string;
  /** The start-up writes a flag, the developer menu "yes" or "no". */
  analyticsDebugFlag?: boolean | string;
}

/**
 * Reads a number of seconds and answers milliseconds. The fallback is in seconds too, as it is
 * multiplied as well: "45" gives 45000, and an unreadable text with a fallback of 30 gives 30000.
 */
const seconds = (key: string, fallback: number): number => configAsNumber(key, fallback) * 1000;

/**
 * Builds a new object on each call. A key that the configuration lacks and that has no default is
 * still present, with the value undefined.
 */
const readAuthParams = (): AuthParams => ({
  guestScope: config(keys.GUEST_SCOPE),
  memberScope: config(keys.AUTH_SCOPE),
  guestGrantType: config(keys.GUEST_GRANT_TYPE),
  memberGrantType: config(keys.AUTHORIZATION_CODE),
  refreshGrantType: config(keys.REFRESH_GRANT_TYPE),
  tokenIntervalTimeoutSecs: seconds(keys.TOKEN_INTERVAL_TIMEOUT_SECS, INTERVAL_TIMEOUT_SECS),
  refreshTokenMaxRetryCount: configAsNumber(
    keys.REFRESH_TOKEN_MAX_RETRY_COUNT,
    REFRESH_TOKEN_API_MAX_RETRY_COUNT,
  ),
  refreshTokenExpiringInSecs: configAsNumber(
    keys.REFRESH_TOKEN_EXPIRING_IN_SECS,
    REFRESH_TOKEN_EXPIRING_IN_DEFAULT_SECS,
  ),
  checkAccessTokenIntervalMillis: configAsNumber(
    keys.CHECK_ACCESS_TOKEN_INTERVAL_MILLIS,
    CHECK_ACCESS_TOKEN_INTERVAL_DEFAULT_MILLIS,
  ),
  authCodeMethod: config(keys.AUTH_CODE_METHOD),
  loginState: config(keys.LOGIN_STATE),
  authResponseType: config(keys.AUTH_RESPONSE_TYPE),
  signInUrl: config(keys.LOGIN_DOMAIN),
  signUpUrl: config(keys.REGISTER_URL),
  appEnvironment: config(keys.APP_ENVIRONMENT),
});

/** Everything that the served configuration decides, read afresh. */
const readConfiguration = (): Partial<EnvVars> => ({
  authParams: readAuthParams(),
  oloApiBaseUrl: config(keys.TENANT_OS_ENDPOINT_BASE_URL),
  oloImageBaseUrl: config(keys.TENANT_IMAGE_BASE_URL),
  googleBaseUrl: config(keys.GOOGLE_BASE_URL_PROXY),
  afrigisBaseUrl: config(keys.AFRIGIS_BASE_URL),
  afrigisProxyBaseUrl: config(keys.AFRIGIS_PROXY_BASE_URL),
  authBaseUrl: config(keys.AUTH_TOKEN_URL),
  refreshBaseUrl: config(keys.REFRESH_TOKEN_URL),
  guestBaseUrl: config(keys.GUEST_TOKEN_URL),
  logoutBaseUrl: config(keys.LOGOUT_URL),
  requestTimeoutSecs: seconds(keys.API_REQUEST_TIMEOUT_SEC, API_REQUEST_TIMEOUT_DEFAULT_SEC),
  akamaiRestrictedResourcePaths: config(keys.AKAMAI_RESTRICTED_RESOURCE_PATHS)?.split(','),
  globalPaymentsVerificationUrl: config(keys.GLOBAL_PAYMENTS_VERIFICATION_URL, ''),
  globalPaymentsTransactionsUrl: config(keys.GLOBAL_PAYMENTS_TRANSACTIONS_URL, ''),
  dgftCreditCardTokenGenerationUrl: config(keys.dgftCreditCardTokenGenerationUrl, ''),
  pointPaymentUrl: config(keys.PIONT_PAYMENT_URL, ''),
  pointPaymentIOSAuthKey: config(keys.PIONT_SITE_AUTH_KEY_IOS, ''),
  pointPaymentAndroidAuthKey: config(keys.PIONT_SITE_AUTH_KEY_ANDROID, ''),
  KbankCredicardScriptUrl: config(keys.KBANK_PAYMENTS_CONFIG_SCRIPT_URL, ''),
  KbankQRScriptUrl: config(keys.KBANK_QR_PAYMENTS_SCRIPT_URL, ''),
  rakutenHashKey: config(keys.RAKUTEN_HASH_KEY, ''),
  rakutenEncryptDataKey: config(keys.RAKUTEN_ENCRYPT_DATA_KEY, ''),
  rakutenEncryptDataVi: config(keys.RAKUTEN_ENCRYPT_DATA_VI, ''),
  rakutenLoginPage: config(keys.RAKUTEN_LOGIN_PAGE, ''),
});

/**
 * What depends on where the app runs: service addresses, sign-in parameters, the time-out, the
 * language. There is one instance for the whole run, this module's default export. Every write
 * makes a new record, so whoever holds the old one keeps a consistent view.
 */
class App {
  private static current?: App;

  /**
   * Creates the instance at the first read and answers the same one from then on; the export below
   * is that first read, while the module loads.
   */
  static get instance(): App {
    return (App.current ??= new App());
  }

  /**
   * The session id is drawn once, with the instance. Later writes spread the old record into the
   * new one, which carries the id along.
   */
  private values: EnvVars = { xCorrelationSessionId: randomUUID() };

  get envVars(): EnvVars {
    // Hands out the record itself, not a copy. Changing a field in place would also change it for
    // others who hold the record, so write through the setters.
    return this.values;
  }

  /** Merges: the given fields win, `authParams` is merged field by field. */
  set envVars(changes: Partial<EnvVars>) {
    // `authParams` has to come after `changes`, whose own `authParams` would otherwise replace the
    // whole group: adding only `platform` would lose `memberScope`. Without `authParams` in the
    // changes, the old fields are kept. A field given as undefined still overwrites the old value.
    this.values = {
      ...this.values,
      ...changes,
      authParams: { ...this.values.authParams, ...changes.authParams },
    };
  }

  get appApiBaseUrl(): string {
    // Empty until an address is written, whereas `envVars.appApiBaseUrl` is undefined in that
    // state.
    return this.values.appApiBaseUrl ?? '';
  }

  set appApiBaseUrl(appApiBaseUrl: string) {
    this.values = { ...this.values, appApiBaseUrl };
  }

  get language(): string | undefined {
    return this.values.language;
  }

  set language(language: string | undefined) {
    this.values = { ...this.values, language };
  }

  get tenantCode(): string {
    // The default applies to this getter only; `envVars.tenantCode` stays undefined until a code
    // is written.
    return this.values.tenantCode ?? 'au';
  }

  set tenantCode(tenantCode: string) {
    this.values = { ...this.values, tenantCode };
  }

  /**
   * Has no getter: read it as `envVars.channel`. The same goes for `marketingComEnabled`.
   */
  set channel(channel: string) {
    this.values = { ...this.values, channel };
  }

  set marketingComEnabled(marketingComEnabled: boolean) {
    this.values = { ...this.values, marketingComEnabled };
  }

  /**
   * Takes over the served configuration. `authParams` is written whole: what start-up merged into
   * it before (client ids, platform) has to be merged again.
   */
  initialize(): void {
    // Fields that `readConfiguration` lists are overwritten even when their new value is
    // undefined, so an ordering address from an earlier configuration does not linger. Fields it
    // does not list, such as `language`, survive.
    this.values = { ...this.values, ...readConfiguration() };
  }
}

export default App.instance;
