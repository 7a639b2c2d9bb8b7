/*
 * Runs the account subsystem in a test store against a fake back end, to check that a reset of the
 * customer info empties the subscriptions for good.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import { subscriptions } from './slices';
import { accountSubsystem } from './store';

beforeEach(configureApi);

test('subscriptions leave with the member, and a late answer does not bring them back', async () => {
  const body = { subscriptions: { email: { subscribed: true } } };
  fakeBackend(() => ({ status: 200, body }));
  const { store } = testStore([accountSubsystem]);
  const held = () => store.getState().brazeSubscriptionReducerV2.response;
  const ask = () => store.dispatch(subscriptions.actions.fetch({ customerId: 'C' }));

  ask();
  await settle(5);
  expect(held()).toEqual(body);

  // This request is still unanswered when the reset arrives. The wait afterwards gives its answer
  // time to come in; without it the test would pass even if a late answer were stored.
  ask();
  store.dispatch({ type: RESET_CUSTOMER_INFO });
  await settle(5);
  expect(held()).toEqual({});
});
