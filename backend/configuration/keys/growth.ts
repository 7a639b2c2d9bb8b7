/*
 * Builds one group of app settings as plain texts: even counts and yes-or-no values are strings.
 * Only the flag and waiting-room addresses depend on origin and tenant; the waiting-room switch
 * writes its own QUEUEIT_APP_ENABLED into the key overrides.
 */
import type { Keys, KeySource } from '..';

/** Feature flags, waiting room, surveys, monitoring and the app stores. */
export function growthKeys({ origin, tenantCode }: KeySource): Keys {
  return {
    HARNESS_KEY: `${origin}/flags/${tenantCode}`,
    QUEUEIT_APP_ENABLED: 'false',
    QUEUEIT_APP_CUSTOMER_ID: `${origin}/waiting-room/${tenantCode}`,
    QUEUEIT_APP_GLOBAL_QUEUE_ALIAS: 'menu',
    QUEUEIT_APP_CART_QUEUE_ALIAS: 'checkout',
    QUEUEIT_SESSION_TIME: '20',
    QUEUEIT_SESSION_TIME_UNIT: 'minutes',
    DATADOG_SESSION_SAMPLE_RATE: '-1',
    DATADOG_SESSION_REPLAY_SAMPLE_RATE: '0',
    QUALTRICS_ENABLED: 'false',
    QUALTRICS_BRAND_ID: 'development',
    QUALTRICS_PROJECT_ID: 'development',
    QUALTRICS_INTERCEPT_ID_ORDER_SUCCESS: 'development',
    APP_STORE_ID: '0000000000',
  };
}
