import { combineReducers, type Reducer } from 'redux';
import { persistReducer, type PersistConfig } from 'redux-persist';

import { CLEAR_REDUX_STORE, TAKE_OVER_STATE } from '@/store/actionTypes';
import { allSubsystems } from '@/store/registry';
import { sliceKeys, type SliceKey } from '@/store/sliceKeys';
import type { RootState } from '@/store/types';

export type SlicePersistence = PersistConfig<unknown>;

const EMPTY = {};

/** Stands in for a slice whose subsystem is not there yet. */
const emptySlice: Reducer = (state = EMPTY) => state;

/** The reducer of every slice, in the order of the slices. */
function getReducerList(): Record<SliceKey, Reducer> {
  const reducers = Object.assign({}, ...allSubsystems().map(({ slices }) => slices));
  return Object.fromEntries(sliceKeys.map((key) => [key, reducers[key] ?? emptySlice])) as Record<
    SliceKey,
    Reducer
  >;
}

/** Combines the slices. A configuration whose `key` names a slice persists that slice by itself. */
function createAppReducer(persistence: SlicePersistence[] = []): Reducer {
  const reducers = getReducerList();
  for (const config of persistence) {
    const key = config.key as SliceKey;
    if (Object.hasOwn(reducers, key)) reducers[key] = persistReducer(config, reducers[key]);
  }
  return combineReducers(reducers);
}

/** The root reducer: all slices, and the actions that reset them or take over another tab's. */
export function reducerCalbackFunction(persistence: SlicePersistence[] = []): Reducer<RootState> {
  const appReducer = createAppReducer(persistence);
  return (state, action) => {
    if (action.type === TAKE_OVER_STATE && state) {
      return { ...state, ...(action as unknown as { slices: Partial<RootState> }).slices };
    }
    return appReducer(action.type === CLEAR_REDUX_STORE ? undefined : state, action);
  };
}
