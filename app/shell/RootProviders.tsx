import AsyncStorage from '@react-native-async-storage/async-storage';
import { createAsyncStoragePersister } from '@tanstack/query-async-storage-persister';
import { focusManager, QueryClient } from '@tanstack/react-query';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { whenMemberLeaves } from '@/auth/personalData';
import { TENANT_CODE } from '@/config/build';
import { forgetMemberQueries } from '@/domain/requests/memberQueries';
import { installedVersion } from '@/platform/deviceInfo';
import { newStore, registerSubsystems } from '@/store/createStore';
import AppUtils from '@/utils/AppUtils';

import { AppWrapper } from './AppWrapper';
import { developmentEnhancer } from './developmentEnhancer';
import { storedQueries } from './storedQueries';
import { subsystems } from './subsystems';

registerSubsystems(subsystems);
const { store, persistor } = newStore(AsyncStorage, developmentEnhancer.createEnhancer?.());
AppUtils.store = store;
AppUtils.persistor = persistor;

const queryClient = new QueryClient();
whenMemberLeaves(() => forgetMemberQueries(queryClient));
// What is in view and old is read again when the customer comes back to the app.
focusManager.setEventListener((setFocused) => {
  const subscription = AppState.addEventListener('change', (state) =>
    setFocused(state === 'active'),
  );
  return () => subscription.remove();
});

const persistOptions = {
  persister: createAsyncStoragePersister({ storage: AsyncStorage, serialize: storedQueries }),
  // An update may expect other records than the last version stored.
  buster: `${TENANT_CODE} ${installedVersion()}`,
};

/** The store and the query cache, around everything that the user sees. */
export function RootProviders() {
  return (
    <Provider store={store}>
      <PersistGate loading={null} persistor={persistor}>
        <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
          <AppWrapper />
        </PersistQueryClientProvider>
      </PersistGate>
    </Provider>
  );
}
