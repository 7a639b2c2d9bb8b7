/** Time limits for when the runtime configuration names none. */

export const API_REQUEST_TIMEOUT_DEFAULT_SEC = 30;

/** The longest pause that a JavaScript timer can hold. */
export const INTERVAL_TIMEOUT_SECS = 2147483.647;
export const REFRESH_TOKEN_API_MAX_RETRY_COUNT = 1;
export const REFRESH_TOKEN_EXPIRING_IN_DEFAULT_SECS = 300;
export const CHECK_ACCESS_TOKEN_INTERVAL_DEFAULT_MILLIS = 100;
export const REFRESH_TOKEN_RETRY_DELAY_MILLIS = 3000;

/**
 * Seconds, by configuration key: how often screens repeat a request, used where the configuration
 * has no sensible value. Without one they would repeat it without a pause.
 */
export const POLLING_DEFAULTS_SECS = new Map([
  ['ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS', '5'],
  ['ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS', '120'],
  ['ORDER_TRACKING_CALLOUT_INTERVAL_SECS', '30'],
  ['ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS', '15'],
  ['ORDER_TRACKING_DISTA_WAIT_TIME_SECS', '1800'],
]);
