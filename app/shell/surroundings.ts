import type { Basket } from '@/records/basket';
import type { RootState } from '@/store/types';

/** What start-up reads of the slices of other subsystems, each of which may still be empty. */

interface CartPart {
  isCartDirty?: boolean;
  /** The basket belongs to another shop or order type than the chosen one. */
  shouldUpdateStoreWithCartData?: boolean;
  cartData?: Partial<Basket>;
}

interface ProfilePart {
  customerId?: string;
  brazeSdkEnabled?: boolean;
}

export const selectCart = (state: RootState) => (state.cartReducer ?? {}) as CartPart;

export const selectCustomerId = (state: RootState) =>
  (state.profileReducer as ProfilePart | undefined)?.customerId ?? '';
