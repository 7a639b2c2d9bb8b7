import { logEvent } from '@/analytics/events/logEvent';
import { startAuthentication } from '@/auth/start';
import { asyncStorageKeys } from '@/config/appConstants';
import environment from '@/config/environment';
import { setShowDispositionModal } from '@/features/stores/actions';
import { EventType } from '@/platform/analyticsKits';
import RNFirebase from '@/platform/firebase/RNFirebase';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { isBackFromVisit } from '@/platform/signInBrowser/visit';
import { UNLOCK_SECRET_MENU } from '@/store/actionTypes';
import { setDimension } from '@/store/appState';
import { store } from '@/store/handle';
import { deviceWidth } from '@/theme/fonts';
import { loadFonts } from '@/theme/loadFonts';
import AppUtils from '@/utils/AppUtils';
import { saveDataToAsync } from '@/utils/device/storage';
import { initI18N, type TranslationStatus } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

import { DeepLinkManager } from '../links/DeepLinkManager';
import { selectCart } from '../selectors';
import { firstAnalyticsSetUp, setUpAnalytics } from './analyticsProviders';
import { initializeBrazeIfNeeded, isOneTrustEnabled } from './consent';
import { optional } from './guard';
import { chooseLanguage, speak } from './language';
import { launchSurvey } from './notifications';
import { getClosestScreenWidth } from './pictureSize';

/** How long links wait, so that the first screen can appear before them. */
const LINK_RELEASE_MILLIS = 1000;

/** After this time, things that the first screen does not need are loaded. */
const FIRST_SCREEN_MILLIS = 2000;

/** Settles the language and brings its texts, faces and dates into use. */
export async function startLanguage(): Promise<{ language: string; texts: TranslationStatus }> {
  await hideLaunchScreen();
  // The timer ended with the earlier run.
  void saveDataToAsync(asyncStorageKeys.DYNAMIC_MENU_TIMER, null);

  const language = await chooseLanguage(store?.getState().tenantReducer ?? {});
  await optional(() => AppUtils.initializeOneTrust(language));
  speak(language);
  // Phones don't redraw a text when its font arrives, so this waits for the fonts.
  const [texts] = await Promise.all([initI18N(environment.appApiBaseUrl, language), loadFonts()]);
  await saveDataToAsync(asyncStorageKeys.DEFAULT_LANGUAGE, language);
  return { language, texts };
}

export interface Services {
  deepLinkManager: DeepLinkManager;
  /** The survey of the notification that started the app. */
  surveyPayload?: unknown;
}

async function startCrashReporting(): Promise<void> {
  await RNFirebase.init();
  await RNFirebase.crashlytics?.setCrashlyticsCollectionEnabled(true);
  RNFirebase.crashlytics?.log('App mounted.');
}

/** Starts what the screens rely on. No outside kit that fails keeps the app from starting. */
export async function startServices(): Promise<Services> {
  if (!isOneTrustEnabled()) {
    await optional(() => initializeBrazeIfNeeded());
    await optional(() => setUpAnalytics(store?.getState().tenantReducer ?? {}));
  }
  store?.dispatch({ type: UNLOCK_SECRET_MENU, flag: false });
  await optional(() => AppUtils.setApplePaySupportedNetwork());
  await AppUtils.waitForReduxRehydration();

  // Before the links, because this loads one of their sources.
  await optional(startCrashReporting);
  const deepLinkManager = await DeepLinkManager.Create();
  setTimeout(() => DeepLinkManager.setAppReady(), LINK_RELEASE_MILLIS);
  const surveyPayload = await launchSurvey().catch(() => undefined);
  return { deepLinkManager, surveyPayload };
}

/** Brings basket, sign-in and prompts up to date, and tells analytics that the app is open. */
export function startSession(): void {
  if (!store) return;
  const state = store.getState();
  const { localized, loggedIn } = state.appStateReducer.userStatus;
  const basketId = selectCart(state).cartData?.id;
  AppUtils.syncBasket(store.dispatch, false, state.tenantReducer.tenantId, basketId);
  store.dispatch(setDimension(getClosestScreenWidth(deviceWidth)));
  if (localized && !isBackFromVisit()) store.dispatch(setShowDispositionModal(true));
  void optional(startAuthentication);
  if (loggedIn) void optional(() => Utils.logFSIdentify());
}

/** Waits until providers are chosen, or none would get the event, and for the first screen. */
export async function logAppOpen(): Promise<void> {
  await firstAnalyticsSetUp;
  await new Promise((resolve) => setTimeout(resolve, FIRST_SCREEN_MILLIS));
  logEvent('app_open', { '%eventType%': EventType.Other });
}
