/*
 * Points the app's loyalty links at pages under one base for each tenant and adds fixed
 * development values.
 */
import type { Keys, KeySource } from '..';

/** Point services, mileage and the chain's own card. */
export function loyaltyKeys({ origin, tenantCode }: KeySource): Keys {
  const pages = `${origin}/loyalty/${tenantCode}`;
  // For RAKUTEN_ENCRYPT_DATA_KEY, the 16-character text repeated twice gives 32 characters, which
  // btoa turns into 44 characters of Base64.
  return {
    PIONT_PAYMENT_URL: `${pages}/link-points`,
    PIONT_SITE_AUTH_KEY_WEB: 'development-web',
    RAKUTEN_LOGIN_PAGE: `${pages}/rakuten-sheet`,
    RAKUTEN_ENCRYPT_DATA_KEY: btoa('development-only'.repeat(2)),
    RAKUTEN_ENCRYPT_DATA_VI: 'development-only',
    PIONT_SITE_AUTH_KEY_IOS: 'development-ios',
    PIONT_SITE_AUTH_KEY_ANDROID: 'development-android',
    LOYALTY_QR_CODE_ENCRYPTION_KEY: 'development-only',
    WHAT_IS_PEBBLEMARK_URL: `${pages}/about-miles`,
    ABOUT_VYN_CARD_URL: `${pages}/about-card`,
    VYN_CARD_LINK_PAGE: `${pages}/transfer-balance`,
  };
}
