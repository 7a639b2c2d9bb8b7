/*
 * Checks how a basket passes from a guest to the customer who signs in: when it is waited for,
 * when no hand-over is tried, and that a coupon follows only a successful one. The tests run the
 * basket subsystem in a test store and share mockCustomer, so each depends on the value it sets or
 * finds there.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { setStoreHandle } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';

import { applyCoupon } from './actions';
import { ownBasket, selectIsChangingHands } from './ownBasket';
import { basketSubsystem } from './store';

/**
 * Jest lifts the mock above the imports and accepts outside variables in its factory only if their
 * names begin with "mock". The value is read at each call, so a test can change the customer
 * midway.
 */
let mockCustomer = 'member';
jest.mock('@/utils/customer/customerClaims', () => ({
  getCustomerIdFromToken: () => mockCustomer,
}));

test('another’s basket is waited for until its hand-over has ended, well or badly', () => {
  const { store } = testStore([basketSubsystem]);
  const isWaitedForAfter = (type: string, owner?: string) => {
    store.dispatch({ type, response: { id: 'B1', customer: { id: owner } } });
    return selectIsChangingHands(store.getState());
  };

  expect(isWaitedForAfter(types.CREATE_BASKETS_SUCCESS, 'guest')).toBe(true);
  // No owner is named here: the waiting has to end although nothing says that the basket changed
  // hands.
  expect(isWaitedForAfter(types.UPDATE_CUSTOMER_ID_FAILURE)).toBe(false);
  expect(isWaitedForAfter(types.UPDATE_CUSTOMER_ID_SUCCESS, 'member')).toBe(false);
  // An old failure says nothing about the next basket.
  expect(isWaitedForAfter(types.CREATE_BASKETS_SUCCESS, 'guest')).toBe(true);
});

test('a basket is handed to nobody while its owner signs in', async () => {
  const { store, actions } = testStore([basketSubsystem]);
  setStoreHandle(store);
  const response = { id: 'B1', customer: { id: 'guest' } };
  store.dispatch({ type: types.CREATE_BASKETS_SUCCESS, response });
  mockCustomer = '';
  expect(await ownBasket(store.dispatch)).toBe(false);
  // Only the creation is recorded: takeOverBasket gives up on an empty customer id before it
  // dispatches anything.
  expect(actions.map(({ type }) => type)).toEqual([types.CREATE_BASKETS_SUCCESS]);
});

test.each([
  ['goes in once the basket is theirs', 200, ['customer-updated/member', 'coupons']],
  ['is not called unknown if the basket stays a guest’s', 422, ['customer-updated/member']],
])('a deal of a member who has just signed in %s', async (_, status, calls) => {
  configureApi();
  // Needed because the test before leaves the customer empty.
  mockCustomer = 'member';
  const basket = { id: 'B1', customer: { id: 'guest' } };
  const owned = { id: 'B1', customer: { id: 'member' } };
  // Every request gets this same answer, so with 200 the coupon's response is the owned basket as
  // well.
  const sent = fakeBackend(() => ({ status, body: status === 200 ? owned : {} }));
  const { store } = testStore([basketSubsystem]);
  setStoreHandle(store);
  store.dispatch({ type: types.CREATE_BASKETS_SUCCESS, response: basket });

  const asked = applyCoupon({ tenantId: 'T', basketId: 'B1' }, { couponCode: 'MINE' });
  expect(await answerTo(store.dispatch, asked)).toEqual(
    status === 200 ? { ok: true, response: owned } : { ok: false, response: null },
  );
  // Order matters: the hand-over goes first, and after a 422 no coupon request follows.
  expect(sent.map(({ url }) => url.split('/B1/')[1])).toEqual(calls);
});
