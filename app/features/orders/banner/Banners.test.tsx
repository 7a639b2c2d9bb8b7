/*
 * Renders the banners in a prepared store and checks where a press leads, how a cancelled order
 * leaves the tracker, and when polling stops. Focus and the access token are mocked to be good
 * throughout, so that sign-in state and orders alone decide what happens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import type { Order } from '@/records/order';
import navigation from '@/routes/navigation';

import { CancelTrackerBanner, OrderTrackerBanner } from './Banners';
import { BANNER_POLL_MILLIS, useActiveOrders } from './useActiveOrders';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/utils/customer/customerClaims', () => ({
  ...jest.requireActual('@/utils/customer/customerClaims'),
  isValidAccessToken: () => true,
}));

const delivery = (id: string) => ({ id, service: 'delivery', status: 'accepted' }) as Order;

/**
 * The empty cancelPostOrder has no id, so the cancel banner renders nothing here.
 */
const show = (ids: string[]) =>
  renderInApp(
    <>
      <OrderTrackerBanner orders={ids.map(delivery)} isGuest={false} />
      <CancelTrackerBanner />
    </>,
    {
      appStateReducer: { userStatus: { loggedIn: true } },
      profileReducer: { customerId: 'M1', pastOrders: [{ id: 'A' }] },
      postOrderReducer: { cancelPostOrder: {} },
    },
  );

afterEach(() => jest.useRealTimers());

test.each([
  [['A'], 'ModalDeliveryTracking'],
  [['A', 'B'], 'ModalMultiTrackOrder'],
])('the orders %j lead to %s', (ids, route) => {
  // The mock keeps the pop-up from opening and records the route as its first argument.
  const open = jest.spyOn(navigation, 'navigateToPopup').mockImplementation();
  show(ids);
  fireEvent.press(screen.getByTestId('btn-trackOrder'));
  expect(open.mock.lastCall?.[0]).toBe(route);
});

test('a cancellation takes the place of its own order alone', async () => {
  const Banners = () => (
    <>
      <OrderTrackerBanner {...useActiveOrders()} />
      <CancelTrackerBanner />
    </>
  );
  // Both A and B are active, but B is also the cancelled one. The single-order text below proves
  // that B was left out, since two orders would give txt-multipleOrder.
  const { update } = renderInApp(<Banners />, {
    appStateReducer: { userStatus: { loggedIn: true } },
    profileReducer: { customerId: 'M1' },
    orderHistoryReducer: { activeOrderHistory: [delivery('A'), delivery('B')] },
    postOrderReducer: { cancelPostOrder: { id: 'B' } },
  });
  // Lets promises that began with the render settle inside act.
  await act(async () => undefined);
  expect(screen.getByTestId('txt-singleDeliveryOrder')).toBeTruthy();
  expect(screen.getByTestId('txt-pickupCancalledOrder')).toBeTruthy();
  // With B alone left, the tracker has no order to show and its button goes.
  act(() => void update({ orderHistoryReducer: { activeOrderHistory: [delivery('B')] } }));
  expect(screen.queryByTestId('btn-trackOrder')).toBeNull();
});

test('a member’s orders are asked for again and again, until they sign out', () => {
  jest.useFakeTimers();
  // Starts without orders: the tracker draws nothing then, but must poll all the same.
  const { dispatched, update } = show([]);
  const pass = () => act(() => jest.advanceTimersByTime(BANNER_POLL_MILLIS));
  pass();
  act(() => void update({ appStateReducer: { userStatus: { loggedIn: false } } }));
  pass();
  // Counts over the whole test: one request at the start and one after the first interval. Polling
  // that outlived the sign-out would make it three.
  expect(dispatched.filter(({ type }) => type === 'GET_ACTIVE_ORDER_HISTORY')).toHaveLength(2);
});
