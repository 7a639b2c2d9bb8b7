import type { Keys, KeySource } from '..';

/** Bases of the services that the app calls. */
export function serviceKeys({ origin, tenantCode }: KeySource): Keys {
  return {
    // Paths are written right behind these two, so both end in a slash.
    TENANT_OS_ENDPOINT_BASE_URL: `${origin}/ordering/${tenantCode}/`,
    TENANT_IMAGE_BASE_URL: `${origin}/pictures/`,
    GOOGLE_BASE_URL_PROXY: `${origin}/places/${tenantCode}`,
    GOOGLE_PLACES_COUNTRY: tenantCode,
    AFRIGIS_BASE_URL: `${origin}/afrigis/${tenantCode}`,
    AFRIGIS_PROXY_BASE_URL: `${origin}/afrigis/${tenantCode}`,
    MAP_TILES_URL: `${origin}/tiles/{z}/{x}/{y}`,
    APP_UI_URL: `${origin}/`,
    API_REQUEST_TIMEOUT_SEC: '30',
    VYN_APP_API_KEY: 'development',
    RECAPTCHA_SITE_KEY: 'development',
    RECAPTCHA_BASE_URL: origin,
    RECAPTCHA_SCRIPT_URL: `${origin}/recaptcha/api.js`,
  };
}
