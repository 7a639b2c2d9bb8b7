/*
 * Checks which page and events end a session, and which marketing calls a new customer causes. The
 * first group drives a store with the navigation subsystem by dispatched actions, and watches the
 * spied page and the mocked event log. The second calls the function directly and records what
 * reaches the marketing client.
 */
import { authActionTypes } from '@/auth/actionTypes';
import { LoginManager } from '@/auth/LoginManager';
import { replaceBuildKey } from '@/config/build';
import { client } from '@/platform/marketing/client';
import { setMarketingAllowed } from '@/platform/marketing';
import navigation, { markNavigationReady } from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { setStoreHandle } from '@/store/handle';
import { defineSubsystem } from '@/store/subsystem';
import { testStore } from '@/store/testing/testStore';
import { connectHelpers } from '@/utils/ports';

import { navigationSubsystem } from '../store';
import { doBrazeUpdatesForNewUser } from './newCustomer';

const mockLogEvent = jest.fn();
// Jest moves this call above the imports, and lets the factory use outside variables only if their
// names begin with mock. The arrow function looks mockLogEvent up at the time of an event, when
// the constant is set.
jest.mock('@/analytics/events/logEvent', () => ({
  logEvent: (...event: unknown[]) => mockLogEvent(...event),
}));

describe('the end of a session', () => {
  // The reducer below ignores its arguments and returns this variable, so a new value reaches the
  // store only with the next dispatched action.
  let profile = {};
  const { store } = testStore([
    navigationSubsystem,
    defineSubsystem({ name: 'test', slices: { profileReducer: () => profile } }),
  ]);
  setStoreHandle(store);
  const signedOutPage = jest.spyOn(LoginManager, 'showSignOutModal').mockResolvedValue();

  beforeEach(() => {
    signedOutPage.mockClear();
    mockLogEvent.mockClear();
    navigation.setTopLevelNavigator({ getRootState: () => ({ routes: [] }) } as never);
    markNavigationReady();
  });

  // The profile is in the store when LOGOUT_USER arrives and is emptied before the outcome, as in
  // a sign-out that clears it. Reading the customer after the outcome would therefore find no id.
  const signOut = (customer: object, outcome: string = authActionTypes.LOGOUT_USER_SUCCESS) => {
    profile = customer;
    store.dispatch({ type: 'test/profile' });
    store.dispatch({ type: authActionTypes.LOGOUT_USER });
    profile = {};
    store.dispatch({ type: outcome });
  };

  test('signing out shows the page once and names who left', () => {
    signOut({ basic: { id: 'c1' } });
    // No sign-out is under way any more, so this second success must not open a page.
    store.dispatch({ type: authActionTypes.LOGOUT_USER_SUCCESS });
    expect(signedOutPage.mock.calls).toEqual([[{ isLoggedOut: true }]]);
    expect(mockLogEvent).toHaveBeenCalledWith(
      'signOutSuccess',
      expect.objectContaining({ '%userID%': 'c1' }),
    );
  });

  test('the sign-out that completes a deletion has its own page and event', () => {
    signOut({ basic: { id: 'c1' }, accountDeleted: true });
    expect(signedOutPage.mock.calls).toEqual([[{ isDeleteAccount: true }]]);
    // Only the first event is compared, because signOutSuccess and the events of logNobody follow
    // it on a deletion too.
    expect(mockLogEvent.mock.calls[0][0]).toBe('deleteAccount');
  });

  test('a failed sign-out shows nothing', () => {
    signOut({ basic: { id: 'c1' } }, authActionTypes.LOGOUT_USER_FAILURE);
    expect(signedOutPage).not.toHaveBeenCalled();
    expect(mockLogEvent).not.toHaveBeenCalled();
  });

  const order = { name: 'ModalDeliveryTracking', params: { pastOrderId: 'A' } };
  const checkout = { name: 'Checkout' };
  // Each row gives the pages above the tab, whether a store or address is chosen, and the page to
  // return to. The checkout is found beneath PaymentTenders, but counts only when localized is
  // true; the error page is passed over even then.
  test.each([
    ['their order', [order], false, order],
    ['the checkout', [checkout, { name: 'PaymentTenders' }], true, checkout],
    ['no checkout that lacks an address', [checkout], false, undefined],
    ['no page of the moment', [{ name: 'ModalPostOrderError' }], true, undefined],
  ])('whoever signs in again after the end is led to %s', (_, pages, localized, pageLeft) => {
    // Tab takes position 0, so pages.length is the index of the last route: two pages give index 2
    // of three routes.
    const state = { stale: false, index: pages.length, routes: [{ name: 'Tab' }, ...pages] };
    navigation.setTopLevelNavigator({ getRootState: () => state } as never);
    store.dispatch(setUserParams({ localized }));
    store.dispatch({ type: authActionTypes.SIGN_IN_FAILURE });
    expect(signedOutPage.mock.lastCall?.[0]?.pageLeft).toEqual(pageLeft);
  });

  const linked = { storeid: 'S1', ordertype: 'pickup' };
  // The last column says whether the page must come back as linkLeft. A home page needs a screen
  // that is not for members, and the order type page needs a store in its params.
  test.each([
    ['a menu', { name: 'order', params: linked }, true],
    ['a table', { name: 'ModalSelectOrderType', params: { restaurantid: 'S1' } }, true],
    ['a page of information', { name: 'home', params: { screen: 'MoreOptionExplore' } }, true],
    ['a page for members', { name: 'home', params: { screen: 'ModalAccountSettings' } }, false],
    ['a menu that has been reached', { name: 'order', params: {} }, false],
    ['no link', { name: 'ModalSelectOrderType' }, false],
  ])('what the end has interrupted opens again, if it is a link: %s', (_, page, isKept) => {
    const state = { stale: false, index: 1, routes: [{ name: 'Tab' }, page] };
    navigation.setTopLevelNavigator({ getRootState: () => state } as never);
    store.dispatch({ type: authActionTypes.SIGN_IN_FAILURE });
    expect(signedOutPage.mock.lastCall?.[0]?.linkLeft).toEqual(isKept ? page : undefined);
  });

  test('a failed sign-in is said, and the customer is a guest, also to analytics', () => {
    store.dispatch({ type: authActionTypes.SIGN_IN_FAILURE });
    expect(mockLogEvent.mock.calls.map(([name]) => name)).toEqual(['changeUser', 'logout']);
    expect(signedOutPage).toHaveBeenCalledWith(expect.objectContaining({ isTokenExpired: true }));
    expect(store.getState().appStateReducer.userStatus.loggedIn).toBe(false);
  });
});

describe('the marketing groups of a new customer', () => {
  const calls = [
    'setEmailNotificationSubscriptionType',
    'addToSubscriptionGroup',
    'removeFromSubscriptionGroup',
  ] as const;
  // One shared list keeps the calls in the order they were made, so the comparison below checks
  // the order too.
  const made: string[] = [];
  beforeAll(() => {
    setMarketingAllowed(true);
    calls.forEach((call) =>
      jest
        .spyOn(client, call)
        .mockImplementation((...[value]) => void made.push(`${call} ${value}`)),
    );
  });
  const off = {
    isEmailPrefGroupSubscription: false,
    showSmsPreference: false,
    showMarketingPreference: false,
    defaultSubscriptionToSMSGroup: false,
  };
  const wants = { email: true, phone: true };
  const refuses = { email: false, phone: false };
  const [state, add, remove] = calls;

  // Columns: title, wish, settings that differ from off, email group id, message group ids,
  // expected calls. The ids 'a, b' stand for two groups, so they give two calls.
  test.each([
    ['plain yes', wants, {}, 'mail', 'sms', [`${state} subscribed`]],
    ['plain no', refuses, {}, 'mail', 'sms', [`${state} unsubscribed`]],
    [
      'group',
      wants,
      { isEmailPrefGroupSubscription: true },
      'mail',
      '',
      [`${state} subscribed`, `${add} mail`],
    ],
    [
      'no group id',
      wants,
      { isEmailPrefGroupSubscription: true },
      '',
      '',
      [`${state} unsubscribed`],
    ],
    [
      'leaving the group',
      refuses,
      { isEmailPrefGroupSubscription: true },
      'mail',
      '',
      [`${state} unsubscribed`, `${remove} mail`],
    ],
    [
      'messages',
      wants,
      { showSmsPreference: true },
      '',
      'sms',
      [`${state} subscribed`, `${add} sms`],
    ],
    [
      'messages refused',
      refuses,
      { showMarketingPreference: true },
      '',
      'sms',
      [`${state} unsubscribed`, `${remove} sms`],
    ],
    [
      'by default',
      wants,
      { defaultSubscriptionToSMSGroup: true },
      '',
      'a, b',
      [`${state} subscribed`, `${add} a`, `${add} b`],
    ],
    [
      'refused in spite of the default',
      refuses,
      { defaultSubscriptionToSMSGroup: true },
      '',
      'a',
      [`${state} unsubscribed`],
    ],
    [
      'by default without a group',
      wants,
      { defaultSubscriptionToSMSGroup: true },
      '',
      '',
      [`${state} subscribed`],
    ],
  ])('%s', (_title, wish, settings, mailGroup, smsGroup, expected) => {
    // Emptied in place, because the spies keep pushing to this same array.
    made.length = 0;
    replaceBuildKey('BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID', mailGroup);
    replaceBuildKey('BRAZE_SMS_SUBSCRIPTION_GROUP_ID', smsGroup);
    // The wish is handed over as the customer's claims, since the function takes only settings as
    // its argument.
    connectHelpers({
      authentication: () => ({ emailSubscription: wish.email, phoneSubscription: wish.phone }),
    });
    doBrazeUpdatesForNewUser({ ...off, ...settings });
    expect(made).toEqual(expected);
  });
});
