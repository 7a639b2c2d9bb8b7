import { Platform } from 'react-native';

import { asyncStorageKeys } from '@/config/appConstants/deviceStorage';
import { ONE_TRUST_DEFAULT_LAN, ONETRUST_DOMAIN_IDENTIFIER } from '@/config/appConstants/shell';
import { buildKey } from '@/config/build';
import { nativeConfigHolder } from '@/config/reader';
import { applePaySupportedNetworks } from '@/platform/applePay';
import { consentManager } from '@/platform/consent';
import { totalDeviceMemory } from '@/platform/deviceInfo';

import { sharedState, tenantOption } from '../sharedState';
import { getDataFromAsync, saveDataToAsync } from './storage';

const GIBIBYTE = 2 ** 30;
const REHYDRATION_POLL = 100;
const REHYDRATION_LIMIT = 5_000;
const LAST_RESORT_LANGUAGE = 'en-US';

/** Whether an Android phone has less memory than `threshold` GiB; undefined where none can tell. */
export async function hasLowMemory(threshold: number): Promise<boolean | undefined> {
  if (Platform.OS === 'ios') return false;
  const total = await totalDeviceMemory().catch(() => undefined);
  return total === undefined ? undefined : total / GIBIBYTE < threshold;
}

/** The card networks that this phone's own wallet and the tenant's payment service both take. */
export async function readApplePayNetworks(): Promise<string[]> {
  if (Platform.OS !== 'ios') return [];
  const provider = sharedState().tenantReducer?.componentOptions?.payment?.paymentProvider;
  const networks = await applePaySupportedNetworks(
    provider === 'japanpayments' ? 'ApplePaymentsModule' : 'VynBraintreeDropIn',
  );
  return networks ?? [];
}

/** Starts consent management; the app works without it. */
export async function initializeOneTrust(languageTag?: string): Promise<void> {
  if (buildKey('ONETRUST_SDK_ENABLED') !== 'yes') return;
  const key = buildKey(Platform.OS === 'ios' ? 'ONETRUST_IOS_KEY' : 'ONETRUST_ANDROID_KEY', '');
  const language = languageTag?.split('-')[0] || ONE_TRUST_DEFAULT_LAN;
  try {
    await consentManager.startSDK(ONETRUST_DOMAIN_IDENTIFIER, key, language, {}, true);
  } catch {
    // Without an answer every category counts as not agreed to.
  }
}

/** Resolves once the stored slices are back, and in any case after five seconds. */
export function waitForReduxRehydration(): Promise<void> {
  const start = Date.now();
  return new Promise((resolve) => {
    const check = () => {
      const { _persist, tenantReducer } = sharedState();
      const isRestored = _persist?.rehydrated === true && tenantReducer !== undefined;
      if (isRestored || Date.now() - start > REHYDRATION_LIMIT) resolve();
      else setTimeout(check, REHYDRATION_POLL);
    };
    check();
  });
}

/** Settles the first language. The country's default is stored, but not given to `setLanguage`. */
export async function configurei18N(
  onDone: () => void,
  setLanguage: (language: string) => void,
): Promise<void> {
  const key = asyncStorageKeys.DEFAULT_LANGUAGE;
  const isConfigured = nativeConfigHolder.isConfigAvailable;
  const { [key]: stored } = await getDataFromAsync<string | null>(key);
  if (stored?.trim() && isConfigured) {
    setLanguage(stored);
  } else {
    const ofTenant = tenantOption('basic.defaultLanguage.key', '').trim();
    if (!ofTenant) {
      await saveDataToAsync(key, LAST_RESORT_LANGUAGE);
      setLanguage(LAST_RESORT_LANGUAGE);
    } else if (isConfigured) {
      await saveDataToAsync(key, ofTenant);
    }
  }
  onDone();
}
