import type { Keys, KeySource } from '..';

/** Sign-in page, token endpoints and what the app sends to them. */
export function identityKeys({ origin, tenantCode }: KeySource): Keys {
  const realm = `${origin}/identity/${tenantCode}/protocol/openid-connect`;
  return {
    AUTH_TOKEN_URL: `${realm}/token`,
    GUEST_TOKEN_URL: `${realm}/token`,
    REFRESH_TOKEN_URL: `${realm}/token`,
    LOGOUT_URL: `${realm}/logout`,
    // The app writes its parameters right behind these two.
    LOGIN_DOMAIN: `${realm}/auth?`,
    REGISTER_URL: `${realm}/registrations?`,
    AUTH_CLIENT_ID_MOBILE: 'vyn-mobile',
    GUEST_CLIENT_ID_MOBILE: 'vyn-guest',
    AUTH_SCOPE: 'openid',
    GUEST_SCOPE: 'openid',
    AUTHORIZATION_CODE: 'authorization_code',
    GUEST_GRANT_TYPE: 'client_credentials',
    REFRESH_GRANT_TYPE: 'refresh_token',
    AUTH_RESPONSE_TYPE: 'code',
    AUTH_CODE_METHOD: 'S256',
    LOGIN_STATE: 'sign-in',
    APP_ENVIRONMENT: 'dev',
    TOKEN_INTERVAL_TIMEOUT_SECS: '30',
  };
}
