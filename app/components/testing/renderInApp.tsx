import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';

import { initialState, type TenantRecord } from '@/config/tenants';
import { setStoreHandle } from '@/store/handle';
import type { AppStore } from '@/store/types';

type Slices = Record<string, unknown>;
export type Country = keyof typeof initialState;

const UPDATE = 'test/update';

/** The built-in record of a country. */
export const tenantOf = (country: Country): TenantRecord => initialState[country];

/**
 * Draws an element as in the app, with a store that holds the country's record and the given
 * slices. Helpers outside React read the same store. `update` replaces slices, and `dispatched`
 * lists the actions.
 */
export function renderInApp(
  element: ReactElement,
  { country = 'au', ...slices }: Slices & { country?: Country } = {},
) {
  const dispatched: UnknownAction[] = [];
  const start: Slices = { tenantReducer: tenantOf(country), ...slices };
  const store = createStore((state: Slices = start, action: UnknownAction) => {
    if (action.type === UPDATE) return { ...state, ...(action.slices as Slices) };
    if (!action.type.startsWith('@@')) dispatched.push(action);
    return state;
  });
  setStoreHandle(store as unknown as AppStore);
  const wrap = (content: ReactElement) => <Provider store={store}>{content}</Provider>;
  const { rerender, ...screen } = render(wrap(element));
  return {
    ...screen,
    rerender: (next: ReactElement) => rerender(wrap(next)),
    update: (changed: Slices) => store.dispatch({ type: UPDATE, slices: changed }),
    dispatched,
  };
}
