/*
 * Checks when a basket counts as changing hands, and that ownBasket starts no hand-over while
 * there is no customer id. Both tests drive a store with the basket's part of the state.
 */
import { basketSubsystem } from '@/features/basket/store';
import * as types from '@/store/actionTypes';
import { setStoreHandle } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';

import { ownBasket, selectIsChangingHands } from './ownBasket';

/**
 * Jest lifts the mock above the imports and allows its factory outer variables whose names begin
 * with `mock`. It is read at the call, so a test can change it.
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
  // The one recorded action is the test's own, so no hand-over was requested.
  expect(await ownBasket(store.dispatch)).toBe(false);
  expect(actions.map(({ type }) => type)).toEqual([types.CREATE_BASKETS_SUCCESS]);
});
