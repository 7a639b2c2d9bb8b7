/*
 * Exercises the root's helpers against a held store state: the choice of language, the spread of
 * consent to analytics, marketing and recording, survey notifications, and the way to the
 * background and back. A mock dispatch and a recorder of kit calls are emptied before each test.
 * The modules under test keep variables of their own, such as the newest consent run and the last
 * app state, so these carry over from one test to the next.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { AnalyticsService } from '@/analytics';
import { replaceBuildKey } from '@/config/build';
import environment from '@/config/environment';
import { initialState } from '@/config/tenants';
import { consentManager, consentView, type ConsentStatus } from '@/platform/consent';
import * as locales from '@/platform/deviceInfo/locales';
import RNFirebase from '@/platform/firebase/RNFirebase';
import { isMarketingAllowed, marketing } from '@/platform/marketing';
import type { PushMessage, PushMessaging } from '@/platform/notifications';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import navigation, { isReadyRef, markNavigationReady } from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { holdState } from '@/store/testing/holdState';
import { memoryStorage, testStore } from '@/store/testing/testStore';
import AppUtils from '@/utils/AppUtils';
import { changeLanguage, onLanguageChange } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

import { getProviderList, setUpAnalytics } from './analyticsProviders';
import { handleAppStateChange } from './appState';
import { handleOneTrustConsentChange, listenForOneTrustConsent } from './consent';
import { chooseLanguage, followLanguage } from './language';
import { handleNotifications, launchSurvey } from './notifications';

const dispatch = jest.fn();
const canada = { ...initialState.ca, isFullstoryEnabled: true };

beforeEach(() => {
  dispatch.mockClear();
  clearRecordedCalls();
  const appStateReducer = { userStatus: { loggedIn: false } };
  holdState({ tenantReducer: canada, appStateReducer }, dispatch);
});

// Columns are the stored choice, the device's language and the result. In the last row fr-FR is
// not among Canada's languages, so the default en-CA is used; in the third the stored xx-YY fails
// the same check and the device's fr-CA steps in.
test.each([
  ['the one that the user chose', 'fr-CA', 'en-CA', 'fr-CA'],
  ['the device’s where the country offers it', null, 'fr-CA', 'fr-CA'],
  ['not one that the country has given up', 'xx-YY', 'fr-CA', 'fr-CA'],
  ['the country’s own', null, 'fr-FR', 'en-CA'],
])('the language is %s', async (_, chosen, device, expected) => {
  jest.spyOn(locales, 'preferredLocales').mockReturnValue([device]);
  await AsyncStorage.clear();
  if (chosen) await AsyncStorage.setItem('defaultLanguage', chosen);
  expect(await chooseLanguage(canada)).toBe(expected);
});

// followLanguage registers its listener before the test adds its own, so environment.language is
// already th-TH at the first push. For cimode that listener leaves the language alone, which is
// why th-TH is pushed twice.
test('another language is in force before the screens are drawn in it; keys are none', async () => {
  globalThis.fetch = jest.fn(async () => new Response('{"home":"หน้าหลัก"}'));
  followLanguage();
  const drawnIn: unknown[] = [];
  onLanguageChange(() => drawnIn.push(environment.language));
  await changeLanguage('th-TH');
  await changeLanguage('cimode');
  expect(drawnIn).toEqual(['th-TH', 'th-TH']);
});

describe('consent', () => {
  const choose = (functional: boolean, performance: boolean, target: boolean) =>
    consentView.decide({ C0003: functional, C0002: performance, C0004: target });
  const told = () => dispatch.mock.calls.map(([{ payload }]) => payload.brazeSdkEnabled);
  const recording = () => recordedCalls('sessionRecording').map(({ call }) => call);

  // Without this key set to yes, setUpAnalytics would take the country's list and
  // listenForOneTrustConsent would subscribe to nothing.
  beforeAll(() => replaceBuildKey('ONETRUST_SDK_ENABLED', 'yes'));

  test('decides who receives events, and whether marketing and recording run', async () => {
    await choose(false, true, false);
    await handleOneTrustConsentChange();
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual(['GA4']);
    expect(isMarketingAllowed()).toBe(false);

    await choose(true, true, true);
    await handleOneTrustConsentChange();
    // The order follows the categories functional, performance, target: Braze and Branch, then
    // GA4, then FullStory.
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual([
      'Braze',
      'Branch',
      'GA4',
      'FullStory',
    ]);
    expect(isMarketingAllowed()).toBe(true);

    await choose(false, false, false);
    await handleOneTrustConsentChange();
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual([]);
    marketing.logCustomEvent('seen');
    expect(recordedCalls('marketing')).toEqual([]);
    expect(recording()).toEqual(['shutdown', 'restart', 'shutdown']);
    expect(told()).toEqual([false, true, false]);
  });

  test('withdrawn while an earlier answer is still on its way stays withdrawn', async () => {
    let answerLate: (status: ConsentStatus) => void = () => undefined;
    const status = jest.spyOn(consentManager, 'getConsentStatusForCategory');
    // Only the first status query hangs, and the older run makes it before its first pause, so the
    // newer run reads its three answers normally.
    status.mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)));
    await choose(true, true, true);
    const older = handleOneTrustConsentChange();

    await choose(false, false, false);
    await handleOneTrustConsentChange();
    // The late 1 says that functional is given. The older run then finds that its number is no
    // longer the newest and returns before touching marketing, so one dispatch remains.
    answerLate(1);
    await older;
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual([]);
    expect(isMarketingAllowed()).toBe(false);
    expect(told()).toEqual([false]);
  });

  test('once withdrawn holds at once, newly given after half a second', async () => {
    jest.useFakeTimers();
    const stop = listenForOneTrustConsent();
    await choose(false, true, false);
    expect(told()).toEqual([]);
    await jest.advanceTimersByTimeAsync(500);
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual(['GA4']);

    await choose(false, false, false);
    // No time passes here: the call only lets pending promises finish, which is enough because a
    // withdrawal starts its run without a timer.
    await jest.advanceTimersByTimeAsync(0);
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual([]);

    await choose(true, true, false);
    // Two categories were just given, so timers are pending; stopping clears them, and the next
    // 500 ms bring no run.
    stop();
    await jest.advanceTimersByTimeAsync(500);
    expect(AnalyticsService.defaultAnalyticsProviders).toEqual([]);
    jest.useRealTimers();
  });
});

test('without consent management the country’s providers are used; one without a kit is left out', async () => {
  // GTM has no entry in kitLoaders, so its promise yields undefined and is filtered out, leaving
  // two of the three names.
  const entries = await setUpAnalytics({
    analyticsProviders: { web: [], mobile: ['GA4', 'GTM', 'Branch'] },
    defaultAnalyticsProviders: { web: [], mobile: ['GA4'] },
  });
  expect(entries.flatMap(Object.keys)).toEqual(['GA4', 'Branch']);
  expect(AnalyticsService.defaultAnalyticsProviders).toEqual(['GA4']);
  expect(await Promise.all(getProviderList(['Facebook']))).toEqual([undefined]);
});

test.each<[string, PushMessage, unknown]>([
  ['a survey with its text', { data: { type: 'survey', payload: '{"store":7}' } }, '{"store":7}'],
  [
    'a survey with plain fields',
    { data: { type: 'survey', store: '7' } },
    { details: { type: 'survey', store: '7' } },
  ],
  ['an offer', { data: { type: 'offer', payload: 'HALF' } }, undefined],
])('a notification opens %s', async (_, message, payload) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReset().mockReturnValue(undefined);
  const messaging: Partial<PushMessaging> = {
    // Registering the handler counts as a tap at once, since this fake calls it with the message
    // straight away.
    onNotificationOpenedApp: (open) => (open(message), () => undefined),
    getInitialNotification: async () => message,
  };
  Object.assign(RNFirebase, { messaging });
  // It may come while the app is still starting.
  isReadyRef.current = false;
  // The survey waits while navigation is not ready, and markNavigationReady lets it through; for
  // the offer no navigation follows at all.
  handleNotifications();
  expect(navigate).not.toHaveBeenCalled();
  navigation.setTopLevelNavigator({ getRootState: () => ({}) } as never);
  markNavigationReady();
  expect(
    navigate.mock.calls.map(([, params]) => (params as { payload?: unknown })?.payload),
  ).toEqual(payload === undefined ? [] : [payload]);
  expect(await launchSurvey()).toEqual(payload);
});

test('the way to the background and back', () => {
  const types = () => dispatch.mock.calls.map(([action]) => action.type);
  Utils.setCategoryURL('/burgers');
  // The inactive state already counts as leaving the foreground. The background state then finds
  // the app no longer active and does nothing, so two actions appear rather than four.
  handleAppStateChange('inactive');
  handleAppStateChange('background');
  expect(types()).toEqual([
    'SET_ON_PRE_45_MIN_POPUP_SCREENCHECK',
    'SET_ON_PRE_30_MIN_POPUP_SCREENCHECK',
  ]);
  expect(Utils.checkBackground.getCheckBackground).toBe(true);
  expect(Utils.getCategoryURL()).toBe('');

  dispatch.mockClear();
  handleAppStateChange('active');
  expect(types()).toEqual(['SET_ON_PRE_45_MIN_POPUP_SCREENCHECK', 'GET_APP_CONFIGS']);
});

test('what the customer did last is stored before the system may end the app', async () => {
  const stored: Record<string, string> = {};
  const { store, persistor, rehydrated } = testStore([], memoryStorage(stored));
  await rehydrated;
  AppUtils.persistor = persistor;
  store.dispatch(setUserParams({ localized: true }));
  // The test before ended in the active state, so this counts as leaving. Storage is read next
  // without awaiting, so the flush has to write within this call.
  handleAppStateChange('background');
  expect(JSON.parse(stored['persist:root'] ?? '{}').appStateReducer).toContain('"localized":true');
});
