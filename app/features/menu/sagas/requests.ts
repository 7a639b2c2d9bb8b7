/*
 * Sets up the requests for a dish's details, for recommendations and for favourites as rows for
 * `apiWorker`. A row says what to send, when an answer counts as a success and which actions
 * follow. The two favourite workers share `favouriteRow` and add their own endpoint.
 * `handOnSearchResults` sends nothing and only reads the state.
 */
import { select } from 'redux-saga/effects';

import { memberHeaders, tenantHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { apiWorker, is200, type WorkerRow } from '@/api/worker';
import { getCustomerInfo, type MemberChange, memberListChanged } from '@/auth/memberActions';
import type { MenuCatalogue, MenuItem, Recommendation } from '@/records/menu';
import * as types from '@/store/actionTypes';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import type * as actions from '../actions';
import { createFlatList } from '../rules/flatten';

/**
 * Takes an action's type from its creator, so a changed creator shows up here as a type error.
 */
type Asked<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>;

export const fetchItemDetails = apiWorker<Asked<'fetchItemDetailsAction'>, MenuItem>({
  endpoint: endpointCatalogue.itemDetails,
  query: ({ payload }) => payload,
  // An answer without an id counts as a failure even when its status is good, so `createFlatList`
  // is not handed an empty dish.
  succeeds: ({ status, response }) => status < 400 && Boolean(response?.id),
  success: (detailsResponse) => ({
    type: types.FETCH_ITEM_DETAILS_SUCCESS,
    flatListData: createFlatList(detailsResponse),
    detailsResponse,
  }),
  failure: types.FETCH_ITEM_DETAILS_ERROR,
});

export const recommendedProduct = apiWorker<Asked<'recommendedProductAction'>, Recommendation[]>({
  endpoint: endpointCatalogue.recommendedProducts,
  query: ({ payload }) => payload,
  // A function, so that the tenant need not be known when the module loads.
  headers: () => tenantHeaders({ tenantId: tenantOption('tenantId', '') }),
  // An empty list is a success: having nothing to recommend must not raise the error flag that the
  // failure action sets.
  succeeds: ({ status, response }) => status < 400 && Array.isArray(response),
  success: (detailsResponse) => ({ type: types.RECOMMENDED_PRODUCT_SUCCESS, detailsResponse }),
  failure: types.RECOMMENDED_PRODUCT_FAILURE,
});

type FavouriteChange = Asked<'addItemToFavouriteAction' | 'addItemToUnFavouriteAction'>;

const readProfile = ({ payload: { customerId, tenantId } }: FavouriteChange) =>
  getCustomerInfo({ customerId, tenantId, updateUserData: true });

/** Changes a favourite dish. The profile is read again in any case: the hearts are drawn from it. */
const favouriteRow = <A extends FavouriteChange>(
  success: string,
  failure: string,
  change: (action: A) => Omit<MemberChange, 'list'>,
) =>
  ({
    query: ({ payload }) => payload,
    headers: ({ payload }) => memberHeaders(payload),
    handles: 'all',
    succeeds: is200,
    // The change to the list is built from the action, not from the answer. The success action
    // stands last, after the change and the reading of the profile.
    success: (_, action) => [
      memberListChanged({ list: 'favouriteItems', ...change(action) }),
      readProfile(action),
      { type: success },
    ],
    // No change to the list is announced here, since none was confirmed.
    failure: (_, action) => [readProfile(action), { type: failure }],
  }) satisfies Partial<WorkerRow<A, unknown>>;

/**
 * `postBody` serves twice: it is the body of the request and the entry announced for the list of
 * favourites.
 */
export const addItemToFavouriteCart = apiWorker<Asked<'addItemToFavouriteAction'>>({
  ...favouriteRow(
    types.SET_ITEM_FAVOURITE_SUCCESS,
    types.SET_ITEM_FAVOURITE_ERROR,
    ({ postBody }: Asked<'addItemToFavouriteAction'>) => ({ entry: postBody }),
  ),
  endpoint: endpointCatalogue.addItemToFav,
  body: ({ postBody }) => postBody,
});

/**
 * Removal has no body. The payload goes out as the query, and its `itemId` also names the entry
 * that is gone.
 */
export const addItemUnFavouriteCall = apiWorker<Asked<'addItemToUnFavouriteAction'>>({
  ...favouriteRow(
    types.SET_ITEM_UNFAVOURITE_SUCCESS,
    types.SET_ITEM_UNFAVOURITE_ERROR,
    ({ payload }: Asked<'addItemToUnFavouriteAction'>) => ({ gone: payload.itemId }),
  ),
  endpoint: endpointCatalogue.removeFavItem,
});

/** Hands the results to the caller. The slice has searched before a worker sees the action. */
export function* handOnSearchResults({ callback }: Asked<'updateSearchResultsAction'>) {
  // The results come from the state, not from the action, so this depends on the reducer having
  // run first. An action without a callback is let pass.
  const { menuReducer }: RootState = yield select();
  callback?.(menuReducer.searchResults as MenuCatalogue);
}
