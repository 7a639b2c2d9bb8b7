import { AppState, type AppStateStatus } from 'react-native';

import { asyncStorageKeys } from '@/config/appConstants';
import { TENANT_CODE } from '@/config/build';
import { setOnPre30MinPOPUP, setOnPre45MinPOPUP } from '@/features/stores/screenActions';
import { marketing } from '@/platform/marketing';
import { getAppConfigs } from '@/store/appConfigs';
import { store } from '@/store/handle';
import AppUtils from '@/utils/AppUtils';
import { tellPushPermission } from '@/utils/customer/marketingIdentity';
import { saveDataToAsync } from '@/utils/device/storage';
import Utils from '@/utils/Utils';

let currentAppState: AppStateStatus = 'active';
let leftAt = Date.now();

/** After this time the back end may have dropped the basket. */
const LONG_AWAY_MILLIS = 30 * 60 * 1000;

/** The product list compares this with the time at which it is shown again. */
export function saveCurrentTime(): Promise<void> {
  return saveDataToAsync(asyncStorageKeys.APP_CLOSED_AT_MILLIS, Date.now());
}

function comeToForeground(): void {
  if (store && Date.now() - leftAt > LONG_AWAY_MILLIS) {
    const { cartReducer, tenantReducer } = store.getState();
    AppUtils.syncBasket(store.dispatch, false, tenantReducer.tenantId, cartReducer.cartData.id);
  }
  store?.dispatch(setOnPre45MinPOPUP(true));
  store?.dispatch(getAppConfigs({ tenantCode: TENANT_CODE }));
  marketing.requestImmediateDataFlush();
  marketing.requestContentCardsRefresh();
  void tellPushPermission();
}

function leaveForeground(): void {
  leftAt = Date.now();
  store?.dispatch(setOnPre45MinPOPUP(false));
  Utils.checkBackground = true;
  store?.dispatch(setOnPre30MinPOPUP(false));
  void saveCurrentTime();
  Utils.setCategoryURL('');
  // The system may close the app from now on, so pending changes are stored at once.
  void AppUtils.persistor?.flush();
}

export function handleAppStateChange(next: AppStateStatus): void {
  const wasActive = currentAppState === 'active';
  if (!wasActive && next === 'active') comeToForeground();
  else if (wasActive && next !== 'active') leaveForeground();
  currentAppState = next;
}

/** Follows the app to the background and back. Returns the way to stop. */
export function followAppState(): () => void {
  // The last run ended in the background, which turned the prompt off, and this was stored.
  store?.dispatch(setOnPre45MinPOPUP(true));
  const subscription = AppState.addEventListener('change', handleAppStateChange);
  return () => subscription.remove();
}
