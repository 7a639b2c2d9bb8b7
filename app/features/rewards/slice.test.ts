/*
 * Checks two rules of the rewards reducer by replaying actions: whose look-up may change
 * membership, and which events make the held coupons count as old.
 */
import * as types from '@/store/actionTypes';

import { rewardCountsSeen } from './actions';
import { loyalityReducer } from './slice';

/**
 * Starts from the reducer's own initial state, then applies the actions from left to right.
 */
const after = (...actions: { type: string; [more: string]: unknown }[]) =>
  actions.reduce(loyalityReducer, loyalityReducer(undefined, { type: '' }));

const joined = {
  type: types.VALIDATE_LOYALITY_USER_SUCCESS,
  response: { rewardsUnlock: true },
  isOwn: true,
};

// Without `isOwn` the failed look-up leaves the membership alone; with it, the membership goes.
test("membership follows the member's own look-up, and leaves with them", () => {
  const mistyped = { type: types.VALIDATE_LOYALITY_USER_FAILURE, response: { errorCode: 'X' } };
  expect(after(joined, mistyped).response).toEqual({ rewardsUnlock: true });
  expect(after(joined, { ...mistyped, isOwn: true }).response.rewardsUnlock).toBeUndefined();
  expect(after(joined, { type: types.RESET_CUSTOMER_INFO }).response).toEqual({});
});

test.each([
  [{ type: types.RESET_CART_REDUCER }, false],
  [{ type: types.GET_ALL_PRIVATE_COUPONS_FAILURE }, false],
  [{ type: types.SEND_VOUCHER_COUPON_FAILURE }, false],
  [rewardCountsSeen('3/2'), false],
  [rewardCountsSeen('4/2'), true],
])('after %j the held coupons still count: %s', (action, isKept) => {
  // The counts are seen before the request, because new counts would themselves clear the key.
  const asked = { type: types.GET_ALL_PRIVATE_COUPONS, payload: { userId: 'u' } };
  expect(Boolean(after(rewardCountsSeen('4/2'), asked, action).couponsKey)).toBe(isKept);
});
