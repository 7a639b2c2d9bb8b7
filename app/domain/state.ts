import { shallowEqual } from 'react-redux';

import { selectBasket } from '@/auth/neighbours';
import { store } from '@/store/handle';
import type { RootState } from '@/store/types';

/**
 * What this layer reads of slices that features own, each of which may still be empty. Nothing else
 * in the layer knows where a value stands in the state.
 */

export { selectBasket };

/** The coupons that belong to the customer of the basket. */
export const selectCustomerCouponCodes = (state: RootState): string[] =>
  selectBasket(state)?.customer?.couponCodes ?? [];

/** Whether the user has chosen a store or a delivery address. */
export const selectIsLocalized = (state: RootState): boolean =>
  state.appStateReducer?.userStatus?.localized ?? false;

/** For code that runs outside screens; these use `useSelector`. */
export function currentState(): RootState {
  if (!store) throw new Error('There is no store yet.');
  return store.getState();
}

/** The earlier record for as long as the later one holds the same, so that screens stay as they are. */
export const keepUnlessChanged = <Value extends object>(
  earlier: Value | undefined,
  later: Value,
): Value => (earlier && shallowEqual(earlier, later) ? earlier : later);
