/*
 * Reads the sign-in state, the member's favourites and the cart from the root state for the stores
 * feature. The profile and cart slices are cast to partial types, so a missing slice gives false
 * or an empty cart instead of an error.
 */
import type { Basket } from '@/records/basket';
import type { FavouriteStore } from '@/records/profile';
import type { StoreRecord } from '@/records/store';
import type { RootState } from '@/store/types';

import { getStoreId } from './rules/storeRecords';

/* What this feature reads of slices that belong to others; any of it may be missing. */

export const selectUserStatus = (state: RootState) => state.appStateReducer.userStatus;

export const selectIsLoggedIn = (state: RootState): boolean => selectUserStatus(state).loggedIn;

interface ProfilePart {
  favouriteStores?: FavouriteStore[];
  customerId?: string;
}

export const selectIsFavourite =
  (store: StoreRecord) =>
  ({ profileReducer }: RootState): boolean =>
    (profileReducer as ProfilePart | undefined)?.favouriteStores?.some(
      ({ storeBasic }) => storeBasic.id === getStoreId(store),
    ) ?? false;

interface CartPart {
  cartData?: Partial<Basket>;
  isBasketLoading?: boolean;
  isBasketAdded?: boolean;
}

/**
 * One shared object, so that a missing cart slice yields the same reference at each call and
 * `useSelector` sees no change.
 */
const NO_CART: CartPart = {};

export const selectCart = ({ cartReducer }: RootState): CartPart =>
  (cartReducer as CartPart | undefined) ?? NO_CART;
