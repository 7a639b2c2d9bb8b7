import type { Persistor } from 'redux-persist';

import { MINIMUM_RAM_SIZE_ANDROID } from '@/config/appConstants/shell';
import { valueAt } from '@/config/tenants/merge';
import RNFirebase from '@/platform/firebase/RNFirebase';
import { stackNavigation, tabNavigation } from '@/routes/names';
import { setStoreHandle, store } from '@/store/handle';
import type { AppStore } from '@/store/types';

import { getCustomerIdFromToken, getCustomerInfoFromToken } from './customer/customerClaims';
import * as startUp from './device/startUpChores';
import * as basket from './ordering/basketSync';
import { sharedState } from './sharedState';
import { initiateTimer, timeDiff } from './time/dynamicMenuTimer';

interface NavigationRoute {
  name: string;
  params?: object;
  state?: { routes: NavigationRoute[] };
}

/** The store for code outside screens, and steps that the app's start shares with screens. */
export default class AppUtils {
  static persistor?: Persistor;
  static isLowMemoryDevice = false;
  /** Card networks that the phone's wallet can charge; empty where there is no such wallet. */
  static btApplePaySupportedNetworks: string[] = [];
  /** A link from outside has opened a route. */
  static isFromDeepLink = false;

  /** Null until the entry point has created it. */
  static get store(): AppStore | null {
    return store;
  }

  static set store(created: AppStore | null) {
    setStoreHandle(created);
  }

  static getState() {
    return store?.getState();
  }

  static getCustomerIdFromToken = getCustomerIdFromToken;

  static getCustomerInfoFromToken() {
    const { firstName, lastName, username, customerId, email, phoneNumber } =
      getCustomerInfoFromToken();
    return { firstName, lastName, username, customerId, email, phoneNumber };
  }

  /** The value at a dotted path of the record, or of the tenant record in the store. */
  static getToggleValue<Value>(path: string, fallback: Value, record?: object): Value {
    const value = valueAt(record ?? sharedState().tenantReducer, path) as Value | undefined;
    return value ?? fallback;
  }

  static isValidHTTPSUrl(text: string): boolean {
    return /^https?:/.test(text);
  }

  /** Leaves the flag as it is until the device has answered, or where it cannot tell. */
  static async setLowMemoryDevice(threshold?: number): Promise<void> {
    const isLow = await startUp.hasLowMemory(threshold || MINIMUM_RAM_SIZE_ANDROID);
    AppUtils.isLowMemoryDevice = isLow ?? AppUtils.isLowMemoryDevice;
  }

  static async setApplePaySupportedNetwork(): Promise<void> {
    AppUtils.btApplePaySupportedNetworks = await startUp.readApplePayNetworks();
  }

  static initializeOneTrust = startUp.initializeOneTrust;
  static waitForReduxRehydration = startUp.waitForReduxRehydration;
  static configurei18N = startUp.configurei18N;

  static selectedStoreId = basket.selectedStoreId;
  static syncBasket = basket.syncBasket;
  static syncStore = basket.syncStore;
  static recreateBasketIfUserIsLocalized = basket.recreateBasketIfUserIsLocalized;
  /** Of the basket. `updateCustomerInfo` of `features/profile` saves personal information. */
  static updateCustomerInfo = basket.updateCustomerInfo;

  static initiateTimer = initiateTimer;
  static timeDiff = timeDiff;

  /** Tells crash reporting who signed in. */
  static crashlyticsSignIn(): void {
    RNFirebase.crashlyticsSignIn();
  }

  /** A link to a category keeps its store, but not the item that an earlier link named. */
  static getCustomStateFromPathForMenu<State extends { routes: NavigationRoute[] }>(
    state: State,
  ): State {
    const [tab] = state.routes;
    const order = tab?.name === stackNavigation.Tab ? tab.state?.routes[0] : undefined;
    const { categoryName, itemName } = (order?.params ?? {}) as Record<string, unknown>;
    if (order?.name === tabNavigation.Order && categoryName && !itemName) {
      order.params = { ...order.params, itemName: undefined };
    }
    return state;
  }
}
