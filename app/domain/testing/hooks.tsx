/*
 * Renders hooks in tests inside a Redux store and a React Query client made for the occasion.
 * screenWith turns each initial slice into a reducer, and the returned set replaces slices in
 * place, so a test can change the state under a hook that is already drawn. Clients are collected
 * and emptied after each test.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { SliceKey } from '@/store/sliceKeys';
import { defineSubsystem } from '@/store/subsystem';
import { getTenantConfig } from '@/store/tenant/actions';
import { testStore } from '@/store/testing/testStore';

type Slices = { [Key in SliceKey]?: object };

interface SetSlices {
  type: 'SET_SLICES';
  slices: Slices;
}

const clients = new Set<QueryClient>();
// Their timers run for hours.
afterEach(() => clients.forEach((client) => client.clear()));

/**
 * An Australian store whose slices hold what the test says, and a query cache over it:
 *
 *     const { use, set } = screenWith({ cartReducer: { cartData: basket } });
 *     const { result } = use(() => useGetPromotionUseCase(module));
 */
export function screenWith(initial: Slices = {}) {
  // A slice that the action does not name keeps its state. Only slices named in initial get a
  // reducer here, so set cannot add others later.
  const reducers = Object.entries(initial).map(([key, state]) => [
    key,
    (current = state, action: SetSlices) => action.slices?.[key as SliceKey] ?? current,
  ]);
  const held = defineSubsystem({ name: 'held', slices: Object.fromEntries(reducers) });
  const { store, actions } = testStore([held]);
  store.dispatch(getTenantConfig('au'));
  // Without retries a failed query reaches its error state at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  clients.add(client);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  );
  return {
    store,
    actions,
    client,
    set: (slices: Slices) => store.dispatch({ type: 'SET_SLICES', slices } as SetSlices),
    use: <Result,>(hook: () => Result) => renderHook(hook, { wrapper }),
  };
}
