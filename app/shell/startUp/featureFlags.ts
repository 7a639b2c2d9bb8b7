import { Platform } from 'react-native';
import type { Dispatch } from 'redux';

import { GUEST, asyncStorageKeys } from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { deviceUniqueId, installedVersion } from '@/platform/deviceInfo';
import {
  addChangedListener,
  addErrorListener,
  addReadyListener,
  closeHarnessSDK,
  initializeFeatureFlags,
} from '@/platform/featureFlags';
import { tenantConfigHarnessSuccess, tenantConfigUpdateError } from '@/store/tenant/actions';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

/** Guests are spread over this many buckets. */
const BUCKETS = 100;
const MOST_RETRIES = 2;
const LONGEST_PAUSE_MILLIS = 5000;

/** The bucket of this installation, drawn once and kept. */
export async function getFixedRandomNumber(): Promise<number> {
  try {
    const key = asyncStorageKeys.FIXED_RANDOM_NUMBER;
    const stored = Number((await getDataFromAsync(key))[key] ?? NaN);
    if (!Number.isNaN(stored)) return stored;
    const drawn = Math.floor(Math.random() * BUCKETS) + 1;
    await saveDataToAsync(key, drawn);
    return drawn;
  } catch (error) {
    throw new Error(`getFixedRandomNumber exception ${String(error)}`, { cause: error });
  }
}

let newestSubscription = 0;

/**
 * Resolves with the first flags; rejects when the service cannot be reached or refuses. Of two
 * subscriptions under way the newer one stays, whichever is slower to find out who is asking.
 */
async function subscribeToHarnessFeatureFlags(
  dispatch: Dispatch,
  featureFlagSDKKey: string | undefined,
  customerId?: string,
): Promise<void> {
  if (!featureFlagSDKKey) return;
  const subscription = ++newestSubscription;
  const deviceId = await deviceUniqueId();
  const identifier = customerId || `${GUEST.toUpperCase()}${await getFixedRandomNumber()}`;
  if (subscription !== newestSubscription) return;
  await closeHarnessSDK();
  initializeFeatureFlags({
    featureFlagSDKKey,
    target: {
      identifier,
      attributes: { deviceId, host: Platform.OS, appVersion: installedVersion() },
    },
  });
  await new Promise<void>((resolve, reject) => {
    addReadyListener((flags) => {
      addChangedListener(({ flag, value, deleted }) =>
        dispatch(tenantConfigHarnessSuccess({ [flag]: deleted ? null : value })),
      );
      dispatch(tenantConfigHarnessSuccess({ ...flags, isHarnessInvoked: true }));
      resolve();
    });
    addErrorListener(reject);
  });
}

let newestRun = 0;

/**
 * Subscribes to the remote flags, with two more tries after a failure. A newer run (another
 * customer, another configuration) ends the tries of the older ones.
 */
export async function initHarness(
  dispatch: Dispatch,
  customerId?: string,
  isRetryAllowed = true,
): Promise<void> {
  const run = ++newestRun;
  for (let attempt = 0; run === newestRun; attempt += 1) {
    try {
      await subscribeToHarnessFeatureFlags(dispatch, config(keys.HARNESS_KEY), customerId);
      return;
    } catch (error) {
      if (!isRetryAllowed || attempt >= MOST_RETRIES) {
        if (run === newestRun) dispatch(tenantConfigUpdateError(error));
        return;
      }
      const pause = Math.min(1000 * 2 ** attempt, LONGEST_PAUSE_MILLIS);
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}
