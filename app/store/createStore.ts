import { configureStore, type StoreEnhancer } from '@reduxjs/toolkit';
import { createTransform, persistReducer, persistStore, type Persistor } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';

import { captureException } from '@/platform/monitoring';
import { setStorageHandle, setStoreHandle, type KeyValueStorage } from '@/store/handle';
import { persistedSlices, restoreState, transformData } from '@/store/persistence';
import { reducerCalbackFunction, type SlicePersistence } from '@/store/rootReducer';
import { root } from '@/store/rootSaga';
import type { AppStore, RootState } from '@/store/types';

export { registerSubsystems } from '@/store/registry';

/**
 * Every write stores all slices again: hundreds of kilobytes for a member with past orders. So the
 * storage waits this long for each changed slice, and then writes all changes of a press at once.
 * Leaving the app writes at once.
 */
const STORE_INTERVAL_MILLIS = 50;

/**
 * Creates the store over the device's storage, starts to restore the persisted slices and starts
 * all watchers. Called once in a run, after `registerSubsystems`.
 */
export function newStore(
  storage: KeyValueStorage,
  enhancer?: StoreEnhancer,
  extraSliceKeys: string[] = [],
  extraPersistence: SlicePersistence[] = [],
): { store: AppStore; persistor: Persistor } {
  setStorageHandle(storage);

  const rootReducer = reducerCalbackFunction(extraPersistence);
  const persisted = [...persistedSlices, ...extraSliceKeys];
  const initialState = rootReducer(undefined, { type: '@@vyn/INITIAL' });
  const persistedReducer = persistReducer<RootState>(
    {
      key: 'root',
      storage,
      throttle: STORE_INTERVAL_MILLIS,
      whitelist: persisted,
      transforms: [createTransform(transformData, null)],
      stateReconciler: restoreState(initialState, persisted),
    },
    rootReducer,
  );

  const sagaMiddleware = createSagaMiddleware({ onError: (error) => captureException(error) });
  const store = configureStore({
    reducer: persistedReducer,
    devTools: false,
    // Actions carry callbacks, and checking a menu of this size at every dispatch costs seconds.
    middleware: (getDefaults) =>
      getDefaults({ immutableCheck: false, serializableCheck: false }).concat(sagaMiddleware),
    enhancers: (getDefaults) => (enhancer ? getDefaults().concat(enhancer) : getDefaults()),
  }) as unknown as AppStore;

  setStoreHandle(store);
  const persistor = persistStore(store);
  sagaMiddleware.run(root);
  return { store, persistor };
}
