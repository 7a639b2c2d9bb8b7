/*
 * Renders the bar with one fixed store state and checks which control the customer gets. The two
 * tests share a helper and differ in a single flag, `localized`.
 */
import { screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { START_ORDER_BLOCK } from '@/features/orderType';

import { OrderBar } from './OrderBar';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Replaces the focus hook alone and keeps the module's other exports real, so code that asks for
  // it counts as focused.
  useIsFocused: () => true,
}));

/**
 * `cancelPostOrder` is filled in both cases, so the first test shows that it does not push the
 * change button away.
 */
const show = (localized: boolean) =>
  renderInApp(<OrderBar />, {
    appStateReducer: { userStatus: { loggedIn: true, localized } },
    contentReducer: {
      response: { homeContentfulResp: [{ fields: { title: START_ORDER_BLOCK } }] },
    },
    moreReducer: { response: { moreContent: {} } },
    profileReducer: { customerId: 'M1' },
    storesReducer: { disposition: 'pickup', store: { id: '1' }, fulfillment: { asap: true } },
    cartReducer: { cartData: {} },
    postOrderReducer: { cancelPostOrder: { id: 'A' } },
    orderHistoryReducer: { activeOrderHistory: [] },
  });

test('news of an earlier order do not take the place of the way to change this one', () => {
  show(true);
  expect(screen.getByTestId('btn-changeButton')).toBeTruthy();
});

test('a customer without an order is invited to start one', () => {
  show(false);
  expect(screen.getByTestId('btn-startYourOrder')).toBeTruthy();
  expect(screen.queryByTestId('btn-changeButton')).toBeNull();
});
