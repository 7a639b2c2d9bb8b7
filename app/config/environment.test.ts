/*
 * Follows a served configuration from its JSON text through the reader into the environment
 * record. The configuration holder and the environment are single instances shared by the whole
 * run, so the order of the tests matters: the first needs a holder that is still empty, and the
 * last builds on the scope that the one before it served.
 */
import environment from '@/config/environment';
import { config, configAsNumber, nativeConfigHolder } from '@/config/reader';

const serve = (keys: Record<string, unknown>) =>
  nativeConfigHolder.setEnvConfigs({ responseStr: JSON.stringify(keys), tenantId: 'T1' });

describe('configuration reader', () => {
  test('answers defaults until a configuration is there, and keeps the last usable one', () => {
    expect(nativeConfigHolder.isConfigAvailable).toBe(false);
    expect(config('PHONEPE_SDK_ENVIRONMENT', 'SANDBOX')).toBe('SANDBOX');
    expect(config('APP_UI_URL')).toBeUndefined();

    serve({
      PHONEPE_SDK_ENVIRONMENT: 'PRODUCTION',
      APP_UI_URL: null,
      GENERIC_MENU_NAME: [{ lang: 'en' }],
    });
    expect(nativeConfigHolder.isConfigAvailable).toBe(true);
    expect(config('PHONEPE_SDK_ENVIRONMENT', 'SANDBOX')).toBe('PRODUCTION');
    expect(config('APP_UI_URL', 'x')).toBe('x');
    expect(config('GENERIC_MENU_NAME')).toBe('[{"lang":"en"}]');
    // The texts lie in a `Map`, so a name that each plain object inherits is not mistaken for a
    // key.
    expect(config('constructor')).toBeUndefined();

    // The first fails in `JSON.parse`; the others parse but are no record of keys. The holder
    // throws before it assigns, which is why PRODUCTION is still there afterwards.
    for (const unusable of ['<html>', '"text"', 'null', '[]']) {
      expect(() => nativeConfigHolder.setEnvConfigs({ responseStr: unusable })).toThrow();
    }
    expect(config('PHONEPE_SDK_ENVIRONMENT')).toBe('PRODUCTION');
  });

  test.each([
    ['45', 45],
    [' 4.5 ', 4.5],
    ['1e3', 1000],
    ['0x10', 16],
    ['0', 0],
    ['   ', 0],
    ['', 30],
    ['30 s', 30],
    ['soon', 30],
    [undefined, 30],
  ])('reads %p as the number %p', (value, number) => {
    // `JSON.stringify` leaves out a key whose value is undefined, so the last row covers a missing
    // key. Blanks alone are a text and read as 0, while an empty text counts as none and gives 30.
    serve({ KEY: value });
    expect(configAsNumber('KEY', 30)).toBe(number);
  });
});

test.each([undefined, '', '0', '-5', 'often'])('never polls without a pause: %p', (value) => {
  serve({ ORDER_TRACKING_CALLOUT_INTERVAL_SECS: value });
  expect(Number(config('ORDER_TRACKING_CALLOUT_INTERVAL_SECS'))).toBe(30);
  serve({ ORDER_TRACKING_CALLOUT_INTERVAL_SECS: '10' });
  expect(config('ORDER_TRACKING_CALLOUT_INTERVAL_SECS')).toBe('10');
});

describe('environment', () => {
  test('takes over the served configuration and keeps what start-up wrote', () => {
    const session = environment.envVars.xCorrelationSessionId;
    expect(session).toMatch(/^[0-9a-f-]{36}$/);
    // The holder already has a configuration from the tests above, but the record takes nothing
    // from it before `initialize`.
    expect(environment.envVars.requestTimeoutSecs).toBeUndefined();

    environment.language = 'fr-CA';
    environment.appApiBaseUrl = 'https://app.example';
    serve({
      API_REQUEST_TIMEOUT_SEC: '45',
      TENANT_OS_ENDPOINT_BASE_URL: 'https://os.example/',
      AUTH_SCOPE: 'openid',
      AKAMAI_RESTRICTED_RESOURCE_PATHS: 'a, b',
    });
    environment.initialize();

    expect(environment.envVars).toMatchObject({
      xCorrelationSessionId: session,
      language: 'fr-CA',
      appApiBaseUrl: 'https://app.example',
      oloApiBaseUrl: 'https://os.example/',
      requestTimeoutSecs: 45_000,
      akamaiRestrictedResourcePaths: ['a', ' b'],
      globalPaymentsVerificationUrl: '',
      authParams: {
        memberScope: 'openid',
        tokenIntervalTimeoutSecs: 2147483647,
        refreshTokenMaxRetryCount: 1,
        refreshTokenExpiringInSecs: 300,
        checkAccessTokenIntervalMillis: 100,
      },
    });
  });

  test('merges sign-in parameters one by one, until the next configuration', () => {
    const before = environment.envVars;
    environment.envVars = { authParams: { memberClientId: 'app', platform: 'ios' } };
    environment.envVars = { oloImageBaseUrl: 'https://images.example' };

    expect(environment.envVars.authParams).toMatchObject({
      memberScope: 'openid',
      platform: 'ios',
    });
    // The setter builds a new record, so the one fetched earlier must not have gained the field.
    expect(before.authParams).not.toHaveProperty('platform');

    environment.initialize();
    expect(environment.envVars.authParams).not.toHaveProperty('memberClientId');
  });
});
