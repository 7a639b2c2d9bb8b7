/*
 * Follows a search for stores through two steps, distance and status, each with its own loading
 * flag. Distances add up over several answers, while each status answer replaces the list before
 * it. Favourites have their own list and flag, so their status can load beside a search.
 */
import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';

import type { getBulkStoreStatus, getDistanceGoogleApi, getStores } from '../actions';
import { filterValidStoresWithSummary, firstOfEach } from '../rules/storeRecords';
import type { Answered } from './answers';
import type { StoresState } from './state';

type Stores = Answered<StoreRecord[] | undefined>;

/**
 * An undefined answer becomes an empty list, which the search's status handler then reports as an
 * error.
 */
const validStores = (stores: StoreRecord[] = []) => stores.filter(filterValidStoresWithSummary);

/** The stores of a search: measured, then asked for their status. */
export const searchChanges: Changes<StoresState> = {
  [types.GET_STORES]: (_, { isLoading }: ReturnType<typeof getStores>) => ({
    isGoogleDistanceLoading: isLoading,
    isStoreStatusLoading: isLoading,
  }),
  // Empties the lists but leaves the loading flags alone. Without this step, measured stores carry
  // over into the next search.
  [types.RESET_STORES]: () => ({
    allStoresWithDistance: [],
    storesWithStatus: [],
    favoriteStoresWithStatus: [],
    allStoresWithDistanceError: false,
    storesSatusError: false,
  }),

  [types.DISTANCE_GOOGLE_API]: (_, { payload }: ReturnType<typeof getDistanceGoogleApi>) => ({
    isGoogleDistanceLoading: true,
    isStoreStatusLoading: payload.setStatusFlag,
  }),
  [types.DISTANCE_GOOGLE_API_SUCCESS]: (state, { response = [] }: Stores) => {
    // Known stores go first, so their distance wins: with A at 2 km known, an answer of A at 3 km
    // and B gives A at 2 km and B. The error below looks at the joined list, so an empty answer is
    // no error while earlier stores remain.
    const measured = firstOfEach([...state.allStoresWithDistance, ...response], ({ id }) => id);
    return {
      allStoresWithDistance: measured,
      googleDistanceData: response,
      allStoresWithDistanceError: measured.length === 0,
      isGoogleDistanceLoading: false,
    };
  },
  // Ends the wait for the status too, and keeps the stores measured before.
  [types.DISTANCE_GOOGLE_API_ERROR]: () => ({
    allStoresWithDistanceError: true,
    isGoogleDistanceLoading: false,
    isStoreStatusLoading: false,
  }),

  // A request whose answer goes to its caller alone leaves a running search as it is.
  [types.STORE_STATUS]: (_, { payload }: ReturnType<typeof getBulkStoreStatus>) =>
    payload.directResponse
      ? {}
      : { isStoreStatusLoading: true, isGoogleDistanceLoading: payload.setStatusFlag ?? false },
  [types.STORE_STATUS_SUCCESS]: (_, { response }: Stores) => {
    const storesWithStatus = validStores(response);
    return {
      storesWithStatus,
      storesSatusError: storesWithStatus.length === 0,
      isStoreStatusLoading: false,
    };
  },
  // Stores from an earlier status answer stay in the list, so check the error flag as well.
  [types.STORE_STATUS_ERROR]: () => ({
    storesSatusError: true,
    isStoreStatusLoading: false,
    isGoogleDistanceLoading: false,
  }),

  [types.FAVORITE_STORE_STATUS]: (_, { payload }: ReturnType<typeof getBulkStoreStatus>) =>
    payload.directResponse ? {} : { isFavoriteStoreStatusLoading: true },
  [types.FAVORITE_STORE_STATUS_SUCCESS]: (_, { response }: Stores) => ({
    favoriteStoresWithStatus: validStores(response),
    isFavoriteStoreStatusLoading: false,
  }),
  [types.FAVORITE_STORE_STATUS_ERROR]: () => ({ isFavoriteStoreStatusLoading: false }),
};
