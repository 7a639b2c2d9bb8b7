import {
  selectDisposition,
  selectIsLocalized,
  selectMarket,
  selectStoreId,
} from '@/store/selectors';
import type { RootState } from '@/store/types';

import type { Customer } from './rules/nearestStore';

/* What the home page reads of slices that belong to others. */

export const selectUserStatus = (state: RootState) => state.appStateReducer.userStatus;

export const selectOrderAddress = (state: RootState): string | undefined =>
  state.storesReducer.geolocationResult?.[0]?.formatted_address;

/** Changes when the customer chooses a store, an order type or an address. */
export const selectOrderPlaceKey = (state: RootState): string =>
  [selectStoreId(state), selectDisposition(state), selectOrderAddress(state)].join('|');

export const selectCustomer = (state: RootState): Customer => ({
  localized: selectIsLocalized(state),
  orderAddress: selectOrderAddress(state),
  orderPoint: state.storesReducer.geolocationResult?.[0]?.geometry?.location,
  lastAddress:
    state.placesAutocompleteReducer.response?.[0]?.formatted_address ?? selectOrderAddress(state),
});

/** The market configuration has come, or will not. */
export const selectAreSettingsKnown = ({ moreReducer }: RootState): boolean =>
  Boolean(moreReducer.response.moreContent) || moreReducer.error;

export const selectAutodetectDistance = (state: RootState): number =>
  Number(selectMarket(state).autodetectDistance ?? 0);
