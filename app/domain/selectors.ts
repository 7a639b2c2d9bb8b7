import { shallowEqual } from 'react-redux';

import type { MenuCatalogue } from '@/records/menu';
import { store } from '@/store/handle';
import { selectBasket, selectIsLocalized } from '@/store/selectors';
import type { RootState } from '@/store/types';

/**
 * What this layer reads of slices that features own, each of which may still be empty. Nothing else
 * in the layer knows where a value stands in the state.
 */

/** The customer has a store, and no coupons of their own to use there. */
export const selectLacksOwnCoupons = (state: RootState): boolean =>
  selectIsLocalized(state) && !selectBasket(state)?.customer?.couponCodes?.length;

/** The menu as the store sells it now: what is excluded or out of its hours is missing. */
export const selectMenu = (state: RootState): Partial<MenuCatalogue> | undefined =>
  state.menuReducer?.response;

/** The menu as the back end gave it. */
export const selectWholeMenu = (state: RootState): MenuCatalogue | undefined =>
  state.menuReducer?.menuResponse?.response;

/** The stock of one product for an event order. */
export interface SpecialEventItem {
  id: string;
  /** At the chosen time. */
  stock: number;
  /** At some time of the day. */
  available: boolean;
  /** "HH:mm"; empty if the product is available at the chosen time, or not at all. */
  nextAvailable: string;
}

export interface SpecialEventPart {
  specialEventItemAvailability?: SpecialEventItem[];
  error?: boolean;
  isLoading?: boolean;
}

const NO_EVENT: SpecialEventPart = {};

export const selectSpecialEvent = (state: RootState): SpecialEventPart =>
  state.specialEventReducer ?? NO_EVENT;

/** For code outside screens. Screens use `useSelector`. */
export function currentState(): RootState {
  if (!store) throw new Error('There is no store yet.');
  return store.getState();
}

/** Returns the earlier record while the later one is equal, so that screens are not drawn again. */
export const keepUnlessChanged = <Value extends object>(
  earlier: Value | undefined,
  later: Value,
): Value => (earlier && shallowEqual(earlier, later) ? earlier : later);
