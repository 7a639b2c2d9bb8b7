import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';

import { initialState, type CartState } from './slice/state';

export const selectCart = (state: RootState): CartState => state.cartReducer ?? initialState;

export const selectCartCount = (state: RootState): number =>
  getCountFromCartItems(
    selectCart(state).cartData,
    state.tenantReducer.addLumen,
    state.tenantReducer.carryBag,
  );

/** "1 item", "3 items". */
export const countText = (count: number): string =>
  `${count} ${count === 1 ? translate('oneItem') : translate('items')}`;
