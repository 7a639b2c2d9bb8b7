import {
  selectDisposition,
  selectIsLoggedIn,
  selectSelectedDisposition,
  selectStore,
} from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';

/** Empty for a guest, whose token has an id too. */
export const selectMemberId = (state: RootState): string =>
  selectIsLoggedIn(state) ? getCustomerIdFromToken() : '';

/** The parameters to request the member's vouchers and deals. Without a store there are none. */
export function couponsRequestOf(state: RootState) {
  const store = selectStore(state);
  return {
    tenantId: state.tenantReducer.tenantId,
    userId: selectMemberId(state),
    storeName: store?.storeId || store?.id || '',
    deliveryType: selectSelectedDisposition(state) || selectDisposition(state) || 'pickup',
  };
}
