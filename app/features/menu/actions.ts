import type { ExclusionDescriptor, MenuCatalogue, MenuItem } from '@/records/menu';
import * as types from '@/store/actionTypes';

type Callback<Args extends unknown[] = []> = ((...args: Args) => unknown) | null;

export interface MenuPayload {
  tenantId?: string;
  catalogName?: string;
}

export interface ExclusionPayload extends ExclusionDescriptor {
  /** Its fields count as if they were given directly. */
  itemExclusionPayload?: ExclusionDescriptor;
}

interface Member {
  tenantId?: string;
  customerId?: string;
}

// ---- The menu

/** Any store's menu. For that of the order in hand there is `fetchCurrentMenu`. */
export const fetchMenuAction = (
  menuPayload: MenuPayload,
  exclusionPayload: ExclusionPayload,
  sucessCallBack?: Callback,
) => ({ type: types.FETCH_MENU, menuPayload, exclusionPayload, sucessCallBack });

export const resetMenu = () => ({ type: types.RESET_MENU });

/** @public */
export const resetMenuFulfillmentData = () => ({ type: types.RESET_FULFILLMENT });

/** One item with its groups, content and recommendation rules. */
export const fetchItemDetailsAction = (
  payload: MenuPayload & { itemId: string },
  sucessCallBack?: Callback<[MenuItem]>,
  errorCallBack?: Callback,
) => ({ type: types.FETCH_ITEM_DETAILS, payload, sucessCallBack, errorCallBack });

export const recommendedProductAction = (payload: { channel: string; service: string }) => ({
  type: types.RECOMMENDED_PRODUCT,
  payload,
});

// ---- Favourite items

export const addItemToFavouriteAction = (payload: Member, postBody: object) => ({
  type: types.SET_ITEM_FAVOURITE,
  payload,
  postBody,
});

export const addItemToUnFavouriteAction = ({
  tenantId,
  customerId,
  itemId,
}: Member & { itemId: string }) => ({
  type: types.SET_ITEM_UN_FAVOURITE,
  payload: { tenantId, customerId, itemId },
});

/** @public */
export const resetItemFavSuccessAction = () => ({ type: types.RESET_ITEM_FAVOURITE_SUCCESS });

/** @public */
export const resetItemUnFavSuccessAction = () => ({ type: types.RESET_ITEM_UNFAVOURITE_SUCCESS });

// ---- Search, and how the listing shows the menu

export const updateSearchResultsAction = (query: string, callback?: Callback<[MenuCatalogue]>) => ({
  type: types.UPDATE_SEARCH_RESULTS,
  query,
  callback,
});

export const clearSearchResultsAction = () => ({ type: types.CLEAR_SEARCH_RESULTS });

/** The address of a category that the listing is to scroll to. */
export const plpNavigationParamData = (path: string) => ({
  type: types.PLP_NAVIGATION_PARAM,
  path,
});

export const clearPLPNavigationParamData = () => ({ type: types.CLEAR_PLP_NAVIGATION_PARAM });

/** @public */
export const setViewMode = (payload: string) => ({ type: types.SET_SELECTED_VIEW_MODE, payload });
