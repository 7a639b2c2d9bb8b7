import { basketSubsystem } from '@/features/basket/store';
import * as types from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { selectIsChangingHands } from './ownBasket';

jest.mock('@/utils/customer/customerClaims', () => ({ getCustomerIdFromToken: () => 'member' }));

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
