/*
 * Checks when DropInSection shows its retry notice after a failed token request. The store slices
 * are swapped by hand to play the loading flag and the member's details, and the request fails
 * when the test calls its errorCallback.
 */
import { act } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { DropInSection } from './DropInSection';

/**
 * The token stays empty in every state, so a known member always lacks one. Only the details and
 * the loading flag vary.
 */
const slices = (basic: object, isGenerateClientTokenLoading = false) => ({
  appStateReducer: { userStatus: { loggedIn: true } },
  profileReducer: { basic },
  cartReducer: { cartData: { allowedTenders: ['credit-card'] } },
  storesReducer: {},
  paymentsContentReducer: { tendersContent: { items: [] } },
  braintreePaymentReducer: { token: '', isGenerateClientTokenLoading, braintreeResponse: {} },
});

// The loading flag hides the notice and brings it back without a new request. Emptying the details
// makes the member unknown, which voids the old answer; their return sends the second request,
// hence the length of 2.
test('a failure is told once its request has ended, and not while the next one is on its way', async () => {
  const member = { firstName: 'Mia', phone: '0400000000', email: 'mia@vyn.example' };
  const section = (
    <DropInSection
      total={100}
      canAddPayment
      canPlaceOrder
      isBusy={false}
      onPlaceOrder={jest.fn()}
    />
  );
  const { dispatched, queryByTestId, update } = renderInApp(section, slices(member));
  const asked = () => dispatched.filter(({ type }) => type === 'GENERATE_CLIENT_TOKEN');
  const isToldToFail = () => queryByTestId('btn-retryPayment') !== null;
  const fail = () => act(async () => (asked().at(-1)?.errorCallback as () => void)());

  expect(isToldToFail()).toBe(false);
  await fail();
  expect(isToldToFail()).toBe(true);
  act(() => void update(slices(member, true)));
  expect(isToldToFail()).toBe(false);
  act(() => void update(slices(member)));
  expect(isToldToFail()).toBe(true);

  // The member signs out, and in again.
  act(() => void update(slices({})));
  act(() => void update(slices(member)));
  expect(asked()).toHaveLength(2);
  expect(isToldToFail()).toBe(false);
  await fail();
  expect(isToldToFail()).toBe(true);
});
