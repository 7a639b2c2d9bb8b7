import { Platform } from 'react-native';

import { logChangeUser } from '@/analytics/events/account';
import { FUNCTIONAL, PERFORMANCE, TARGET } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { consentManager } from '@/platform/consent';
import { marketing, setMarketingAllowed } from '@/platform/marketing';
import { UPDATE_BRAZE_SDK } from '@/store/actionTypes';
import { store } from '@/store/handle';
import Utils from '@/utils/Utils';

import { setUpAnalytics } from './analyticsProviders';

/** Several categories change at once when the user saves; what is newly allowed waits this long. */
const CONSENT_SETTLE_MILLIS = 500;
const GIVEN = 1;
const categories = [FUNCTIONAL, PERFORMANCE, TARGET] as const;

const updateBrazeSDKFlag = (payload: { brazeSdkEnabled: boolean }) => ({
  type: UPDATE_BRAZE_SDK,
  payload,
});

export function isOneTrustEnabled(): boolean {
  return buildKey('ONETRUST_SDK_ENABLED') === 'yes';
}

let isBrazeInitialized = false;

/** Starts the marketing platform, once a run, and lets calls through to it from then on. */
export function initializeBrazeIfNeeded(isAllowed = true): void {
  setMarketingAllowed(isAllowed);
  if (isBrazeInitialized || !isAllowed || buildKey('BRAZE_SDK_ENABLED') !== 'yes') return;
  const key = buildKey(Platform.OS === 'ios' ? 'BRAZE_IOS_API_KEY' : 'BRAZE_ANDROID_API_KEY');
  const endpoint = buildKey('BRAZE_CUSTOM_ENDPOINT');
  if (!key || !endpoint) return;
  marketing.initialize(key, endpoint);
  isBrazeInitialized = true;
}

function tellSignedInUser(): void {
  const customer = Utils.getCustomerInfoFromToken();
  logChangeUser({ ...customer, phoneNumber: Utils.getUpdatedPhoneNumber(customer.phoneNumber) });
}

let newestRun = 0;

/**
 * Applies what the user allows now. Runs may overlap: only the newest decides, so that an older
 * answer never switches a provider back on.
 */
export async function handleOneTrustConsentChange(): Promise<void> {
  const run = ++newestRun;
  const isOutdated = () => run !== newestRun;

  const isGiven: Record<string, boolean> = {};
  for (const category of categories) {
    isGiven[category] = (await consentManager.getConsentStatusForCategory(category)) === GIVEN;
  }
  if (isOutdated() || !store) return;

  const { tenantReducer: tenant, appStateReducer } = store.getState();
  // Withdrawal holds at once, before any kit is loaded.
  setMarketingAllowed(isGiven[FUNCTIONAL]);
  void Utils.toggleFullstory(tenant.isFullstoryEnabled === true && isGiven[TARGET]);

  const providersOf = tenant.analyticsProvidersConsentMap ?? {};
  const consentedProviders = [
    ...(isGiven[FUNCTIONAL] ? (providersOf.functional ?? []) : []),
    ...(isGiven[PERFORMANCE] ? (providersOf.performance ?? []) : []),
    ...(isGiven[TARGET] ? (providersOf.target ?? []) : []),
  ].filter(Boolean);
  await setUpAnalytics(tenant, isOneTrustEnabled(), consentedProviders, isOutdated);
  if (isOutdated()) return;

  const brazeSdkEnabled = isGiven[FUNCTIONAL];
  initializeBrazeIfNeeded(brazeSdkEnabled);
  if (appStateReducer.userStatus.loggedIn && brazeSdkEnabled) tellSignedInUser();
  store.dispatch(updateBrazeSDKFlag({ brazeSdkEnabled }));
}

/** Follows every change of consent. Returns the way to stop. */
export function listenForOneTrustConsent(): () => void {
  if (!isOneTrustEnabled()) return () => undefined;
  if (Platform.OS === 'ios') consentManager.setBroadcastAllowedValues([...categories]);

  const timers = new Set<ReturnType<typeof setTimeout>>();
  const stops = categories.map((category) =>
    consentManager.listenForConsentChanges(category, (status) => {
      if (status !== GIVEN) {
        // After a withdrawal no more events may be sent, so this does not wait.
        void handleOneTrustConsentChange();
        return;
      }
      const timer = setTimeout(() => {
        timers.delete(timer);
        void handleOneTrustConsentChange();
      }, CONSENT_SETTLE_MILLIS);
      timers.add(timer);
    }),
  );
  return () => {
    stops.forEach((stop) => stop());
    timers.forEach(clearTimeout);
  };
}

/** Applies the country's switch for session recording, once remote flags have arrived. */
export async function handleFullStory(isEnabled: boolean): Promise<void> {
  try {
    if (isOneTrustEnabled()) await handleOneTrustConsentChange();
    else await Utils.toggleFullstory(isEnabled);
  } catch (error) {
    throw new Error(`handleFullStory exception ${String(error)}`, { cause: error });
  }
}
