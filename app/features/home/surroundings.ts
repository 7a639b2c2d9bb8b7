/*
 * Reads values out of the root state without changing it. The selectors build on one another: the
 * order address goes into both the place key and the customer, and the store id into the key, so a
 * change to either of them reaches further than its own callers.
 */
import type { CmsEntry } from '@/records/cms';
import {
  selectBasket,
  selectDisposition,
  selectIsLocalized,
  selectMarket,
  selectStore,
} from '@/store/selectors';
import type { RootState } from '@/store/types';

import type { Customer } from './rules/nearestStore';

/* What the home page reads of slices that belong to others. */

export const selectHomeContent = (state: RootState): CmsEntry[] | undefined =>
  state.contentReducer.response.homeContentfulResp ?? undefined;

export const selectUserStatus = (state: RootState) => state.appStateReducer.userStatus;

export const selectProfile = (state: RootState) => state.profileReducer;

/**
 * The id wins over storeId; without a store the result is an empty string, never undefined.
 */
export const selectStoreId = (state: RootState): string =>
  selectStore(state)?.id ?? selectStore(state)?.storeId ?? '';

/**
 * A missing basket and one without food lines both give false.
 */
export const selectHasFood = (state: RootState): boolean =>
  Boolean(selectBasket(state)?.foodLines?.length);

export const selectOrderAddress = (state: RootState): string | undefined =>
  state.storesReducer.geolocationResult?.[0]?.formatted_address;

/** Changes when the customer chooses a store, an order type or an address. */
export const selectOrderPlaceKey = (state: RootState): string =>
  [selectStoreId(state), selectDisposition(state), selectOrderAddress(state)].join('|');

/**
 * Builds a new object on each call, so a plain useSelector on it would render again after every
 * state change. The last address prefers the first autocomplete response and falls back to the
 * order address.
 */
export const selectCustomer = (state: RootState): Customer => ({
  localized: selectIsLocalized(state),
  orderAddress: selectOrderAddress(state),
  lastAddress:
    state.placesAutocompleteReducer.response?.[0]?.formatted_address ?? selectOrderAddress(state),
});

/** The market configuration has come, or will not. */
export const selectAreSettingsKnown = ({ moreReducer }: RootState): boolean =>
  Boolean(moreReducer.response.moreContent) || moreReducer.error;

/**
 * A distance that is not configured counts as 0.
 */
export const selectAutodetectDistance = (state: RootState): number =>
  Number(selectMarket(state).autodetectDistance ?? 0);
