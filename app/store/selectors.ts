import type { Basket } from '@/records/basket';
import type { CmsEntry } from '@/records/cms';
import type { MarketFields } from '@/records/market';
import type { MenuLook, StoreRecord } from '@/records/store';
import type { RootState } from '@/store/types';

/*
 * What all layers ask about the customer and the order, so that only this file knows which slice
 * holds it. Any slice may still be empty.
 */

/** A member is signed in. */
export const selectIsLoggedIn = ({ appStateReducer }: Partial<RootState>): boolean =>
  appStateReducer?.userStatus?.loggedIn ?? false;

/** The customer has chosen a store or a delivery address. */
export const selectIsLocalized = ({ appStateReducer }: RootState): boolean =>
  appStateReducer?.userStatus?.localized ?? false;

/** An earlier order is being repeated, and waits for its store. */
export const selectIsReorder = ({ reorderReducer }: RootState): boolean =>
  reorderReducer?.reorder ?? false;

/** The order type in force; empty while there is no order. */
export const selectDisposition = ({ storesReducer }: RootState): string =>
  storesReducer?.disposition ?? '';

/** The same value, under a second name that some callers use. */
export const selectSelectedDisposition = ({ storesReducer }: RootState): string =>
  storesReducer?.selectedDisposition ?? '';

/** The chosen store. */
export const selectStore = ({ storesReducer }: RootState): StoreRecord | undefined =>
  storesReducer?.store;

/** The menu at which the customer only looks, whatever their order is. */
export const selectLookedAt = ({ storesReducer }: RootState): MenuLook | undefined =>
  storesReducer?.lookedAt;

/** Empty while there is no store. */
export const selectStoreId = (state: RootState): string =>
  selectStore(state)?.id || selectStore(state)?.storeId || '';

export const selectStoreZone = (state: RootState): string | undefined =>
  selectStore(state)?.summary?.timeZoneIANA;

export const selectBasket = ({ cartReducer }: RootState): Partial<Basket> | undefined =>
  cartReducer?.cartData;

export const selectHasFood = (state: RootState): boolean =>
  Boolean(selectBasket(state)?.foodLines?.length);

export const selectProfile = (state: RootState) => state.profileReducer;

/** The blocks of the home page, once they have come. */
export const selectHomeContent = ({ contentReducer }: RootState): CmsEntry[] | undefined =>
  contentReducer?.response?.homeContentfulResp ?? undefined;

/** The size of pictures that suits this screen, as their addresses name it. */
export const selectBucketSize = ({ appStateReducer }: RootState): string =>
  String(appStateReducer?.bucketProperty?.bucketSize ?? '');

const NO_MARKET: MarketFields = {};

/** What the country's editors have set; empty until it has come. */
export const selectMarket = ({ moreReducer }: RootState): MarketFields =>
  moreReducer?.response?.moreContent?.fields ?? NO_MARKET;
