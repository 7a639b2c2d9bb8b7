import AsyncStorage from '@react-native-async-storage/async-storage';
import { createAsyncStoragePersister } from '@tanstack/query-async-storage-persister';
import { QueryClient } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { whenMemberLeaves } from '@/auth/personalData';
import { forgetMemberQueries } from '@/domain/requests/memberQueries';
import { newStore, registerSubsystems } from '@/store/createStore';
import AppUtils from '@/utils/AppUtils';

import { AppWrapper } from './AppWrapper';
import { developmentEnhancer } from './developmentEnhancer';
import { subsystems } from './subsystems';

registerSubsystems(subsystems);
const { store, persistor } = newStore(AsyncStorage, developmentEnhancer.createEnhancer?.());
AppUtils.store = store;
AppUtils.persistor = persistor;

const queryClient = new QueryClient();
whenMemberLeaves(() => forgetMemberQueries(queryClient));
const persister = createAsyncStoragePersister({ storage: AsyncStorage });

/** The store and the query cache, around everything that the user sees. */
export function RootProviders() {
  return (
    <Provider store={store}>
      <PersistGate loading={null} persistor={persistor}>
        <PersistQueryClientProvider client={queryClient} persistOptions={{ persister }}>
          <AppWrapper />
        </PersistQueryClientProvider>
      </PersistGate>
    </Provider>
  );
}
