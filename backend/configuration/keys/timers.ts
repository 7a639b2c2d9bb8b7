import type { Keys } from '..';

/** How often the app asks, and how long it waits. Short, because orders here move fast. */
export function timerKeys(): Keys {
  return {
    ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS: '2',
    ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS: '60',
    ORDER_TRACKING_CALLOUT_INTERVAL_SECS: '10',
    ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS: '5',
    ORDER_TRACKING_DISTA_WAIT_TIME_SECS: '1800',
    STORE_CLOSING_SOON_MODAL_TIMING: '45',
    QR_CODE_VALID_TIME_MINS: '30',
    INDECISION_PLP_TIMER: '30',
    INACTIVE_PLP_TIMER: '60',
    PULL_DOWN_FIRST_TIME_USER_TIMER: '3',
  };
}
