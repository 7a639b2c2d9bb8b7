import { selectBasket } from '@/auth/neighbours';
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
