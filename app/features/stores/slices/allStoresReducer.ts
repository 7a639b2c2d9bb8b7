import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';

import type { getBulkStoreStatus, setGeoHashCount } from '../actions';
import { firstOfEach } from '../rules/storeRecords';
import type { Answered } from './answers';

/** The stores around a point, as the answers for its cells come in. */
interface AllStoresState {
  allStores: StoreRecord[];
  /** The cell that answered last has failed. */
  allStoresError: boolean;
  /** Cells that were asked for, and those that have answered, well or not. */
  count: number;
  currentCount: number;
  isNearByStoresLoading: boolean;
  /** All cells have answered, and the search has not gone on to its next step. */
  storesUpdated: boolean;
}

declare module '@/store/types' {
  interface RootState {
    allStoresReducer: AllStoresState;
  }
}

const initialState: AllStoresState = {
  allStores: [],
  allStoresError: false,
  count: 0,
  currentCount: 0,
  isNearByStoresLoading: false,
  storesUpdated: false,
};

const getCurrentCount = ({ currentCount }: AllStoresState): number => currentCount + 1;

const cellAnswered = (state: AllStoresState): Partial<AllStoresState> => ({
  currentCount: getCurrentCount(state),
  storesUpdated: getCurrentCount(state) === state.count,
  isNearByStoresLoading: false,
});

const nextStep = (): Partial<AllStoresState> => ({ storesUpdated: false });

const changes: Changes<AllStoresState> = {
  [types.RESET_STORES]: () => ({
    allStores: [],
    allStoresError: false,
    count: 0,
    isNearByStoresLoading: false,
  }),
  [types.SET_GEOHASH_COUNT]: (_, { count }: ReturnType<typeof setGeoHashCount>) => ({ count }),
  [types.NEARBY_STORES]: () => ({
    isNearByStoresLoading: true,
    storesUpdated: false,
    currentCount: 0,
  }),
  [types.NEARBY_STORES_SUCCESS]: (state, { response }: Answered<StoreRecord[]>) => ({
    ...cellAnswered(state),
    allStores: firstOfEach([...state.allStores, ...response], ({ id }) => id),
    allStoresError: false,
  }),
  [types.NEARBY_STORES_ERROR]: (state) => ({ ...cellAnswered(state), allStoresError: true }),

  [types.GET_STORES]: nextStep,
  [types.DISTANCE_GOOGLE_API]: nextStep,
  [types.STORE_STATUS]: (_, { payload }: ReturnType<typeof getBulkStoreStatus>) =>
    payload.directResponse ? {} : nextStep(),
};

export const allStoresReducer = reducerFrom(initialState, changes);
