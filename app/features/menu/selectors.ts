import type { FlatMenu, MenuCategory } from '@/records/menu';
import type { RootState } from '@/store/types';

import { initialMenuState, type MenuState } from './slices/state';

export const selectMenuState = (state: RootState): MenuState =>
  state.menuReducer ?? initialMenuState;

/** Empty until a menu has come. */
export const selectFlatMenu = (state: RootState): Partial<FlatMenu> =>
  selectMenuState(state).flatResponse ?? initialMenuState.flatResponse;

/** What the store sells at the order's time, hidden categories too. */
export const selectMenuCategories = (state: RootState): MenuCategory[] =>
  (selectMenuState(state).data ?? initialMenuState.data).categories;
