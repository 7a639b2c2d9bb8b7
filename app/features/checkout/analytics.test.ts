/*
 * Tests the checkout's analytics with a real store and tenant settings, while event logging and
 * the marketing platform are mocked. Each test fills the store through `withBasket`, calls one
 * function and compares what the mocks received.
 */
import { logEvent } from '@/analytics';
import { basketSubsystem } from '@/features/basket/store';
import { menuSubsystem } from '@/features/menu/store';
import { profileSubsystem } from '@/features/profile/store';
import { marketing } from '@/platform/marketing';
import { BASKET_DETAILS_SUCCESS } from '@/store/actionTypes';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';
import { translate } from '@/utils/language/translation';

import {
  logBeginCheckoutAnalytics,
  logTenderChosen,
  marketingCommunicationSubscription,
} from './analytics';

jest.mock('@/analytics', () => ({ ...jest.requireActual('@/analytics'), logEvent: jest.fn() }));
// One key holds two SMS groups separated by a comma; the tests below expect them as separate
// groups.
jest.mock('@/config/build', () => ({
  ...jest.requireActual('@/config/build'),
  buildKey: (name: string) =>
    ({ BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID: 'mail', BRAZE_SMS_SUBSCRIPTION_GROUP_ID: 'sms-1,sms-2' })[
      name
    ] ?? '',
}));
// The mock calls `then` at once, so work that follows the e-mail state is done before the
// expectations run.
jest.mock('@/platform/marketing', () => ({
  ...jest.requireActual('@/platform/marketing'),
  marketing: {
    setEmailNotificationSubscriptionType: jest.fn((_state: string, then?: () => void) => then?.()),
    addToSubscriptionGroup: jest.fn(),
    removeFromSubscriptionGroup: jest.fn(),
  },
}));

/**
 * The order matters: stored state is restored first, then the tenant is set and the basket arrives
 * under its settings. Two fries at 450 make the subtotal of 900.
 */
async function withBasket(tenant: string) {
  const { store, rehydrated } = testStore([basketSubsystem, menuSubsystem, profileSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig(tenant));
  const item = { id: 'fries', name: 'Fries', unitPrice: 450, modGrps: [] };
  const basket = { id: 'B1', subtotal: 900, foodLines: [{ item, quantity: 2, unitPrice: 450 }] };
  store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: basket } as never);
  await settle();
  // Drops the calls made during the setup, so that the tests count only their own. The mocks keep
  // their implementations.
  jest.clearAllMocks();
}

// The same basket gives 9 and 4.5 in Australia, where 100 minor units make one major unit, but
// stays 900 and 450 in Japan, where the yen has none. Matching the whole list of calls also proves
// that just one event was logged.
test.each([
  ['au', 9, 4.5],
  ['jp', 900, 450],
])('amounts are in the major units of %s', async (tenant, value, price) => {
  await withBasket(tenant);
  logBeginCheckoutAnalytics(1);
  expect(jest.mocked(logEvent).mock.calls).toMatchObject([
    [
      'logBeginCheckout',
      { '%value%': value, '%items%': [{ value: price }], '%ga4Items%': [{ price }] },
    ],
  ]);
});

test('India names the tender, with the neutral items', async () => {
  await withBasket('in');
  logTenderChosen('upi');
  expect(jest.mocked(logEvent).mock.calls).toMatchObject([
    ['logAddPaymentInfo', { '%payment_type%': 'upi', '%items%': [{ item_id: 'fries' }] }],
  ]);
});

const groups = ['mail', 'sms-1', 'sms-2'];
// The columns after the name are the opt-in, the e-mail choice, the expected e-mail state, and the
// groups joined and left. In the last case the e-mail is declined despite the opt-in, and no group
// is touched either way.
test.each([
  ['no opt-in', false, undefined, 'unsubscribed', [], groups],
  ['an opt-in', true, undefined, 'subscribed', groups, []],
  ['an opt-in without e-mail', true, false, 'unsubscribed', [], []],
])('a guest with %s', async (_name, optsIn, wantsMail, state, joined, left) => {
  await withBasket('za');
  const guest = { firstName: 'Sam', lastName: 'Reed', email: 's@example.com', phoneNumber: '082' };
  // An undefined choice means that the guest was shown no preference, which differs from one that
  // is unticked.
  const preferences =
    wantsMail === undefined ? [] : [{ label: translate('emailLabel'), checked: wantsMail }];
  marketingCommunicationSubscription(guest, optsIn, preferences);
  const told = jest.mocked(marketing);
  expect(told.setEmailNotificationSubscriptionType.mock.calls[0][0]).toBe(state);
  expect(told.addToSubscriptionGroup.mock.calls.flat()).toEqual(joined);
  expect(told.removeFromSubscriptionGroup.mock.calls.flat()).toEqual(left);
});
