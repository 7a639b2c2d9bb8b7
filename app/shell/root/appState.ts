import { AppState, type AppStateStatus } from 'react-native';

import { asyncStorageKeys } from '@/config/appConstants';
import { TENANT_CODE } from '@/config/build';
import { marketing, NotificationSubscriptionTypes } from '@/platform/marketing';
import { hasNotificationPermission } from '@/platform/notifications';
import { getAppConfigs } from '@/store/appConfigs';
import { store } from '@/store/handle';
import { saveDataToAsync } from '@/utils/storage';
import Utils from '@/utils/Utils';

import { setOnPre30MinPOPUP, setOnPre45MinPOPUP } from './featureActions';

let currentAppState: AppStateStatus = 'active';

/** The product list compares this with the time at which it is shown again. */
export function saveCurrentTime(): Promise<void> {
  return saveDataToAsync(asyncStorageKeys.APP_CLOSED_AT_MILLIS, Date.now());
}

async function tellPushSubscription(): Promise<void> {
  const isGranted = await hasNotificationPermission();
  marketing.setPushNotificationSubscriptionType(
    isGranted ? NotificationSubscriptionTypes.OPTED_IN : NotificationSubscriptionTypes.UNSUBSCRIBED,
  );
}

function comeToForeground(): void {
  store?.dispatch(setOnPre45MinPOPUP(true));
  store?.dispatch(getAppConfigs({ tenantCode: TENANT_CODE }));
  marketing.requestImmediateDataFlush();
  marketing.requestContentCardsRefresh();
  tellPushSubscription().catch(() => undefined);
}

function leaveForeground(): void {
  store?.dispatch(setOnPre45MinPOPUP(false));
  Utils.checkBackground = true;
  store?.dispatch(setOnPre30MinPOPUP(false));
  void saveCurrentTime();
  Utils.setCategoryURL('');
}

export function handleAppStateChange(next: AppStateStatus): void {
  const wasActive = currentAppState === 'active';
  if (!wasActive && next === 'active') comeToForeground();
  else if (wasActive && next !== 'active') leaveForeground();
  currentAppState = next;
}

/** Follows the app to the background and back. Returns the way to stop. */
export function followAppState(): () => void {
  const subscription = AppState.addEventListener('change', handleAppStateChange);
  return () => subscription.remove();
}
