/*
 * Plain lookups in the root state, with two yes-or-no answers derived from it.
 */
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';

import { getFoodItemCount } from './rules/basketStep';

/* What this feature reads of slices that belong to others. */

export const selectOrderContext = (state: RootState) => state.storesReducer;

export const selectFulfillment = (state: RootState) => state.storesReducer.fulfillment;

export const selectCart = (state: RootState) => state.cartReducer;

/**
 * The tenant's addLumen and carryBag go into the count, so this is more than a check for lines.
 * Without a basket it counts undefined lines.
 */
export function selectHasFood(state: RootState): boolean {
  const { addLumen, carryBag } = state.tenantReducer;
  return getFoodItemCount(selectBasket(state)?.foodLines, addLumen, carryBag) > 0;
}

export const selectHasMarketConfig = (state: RootState): boolean =>
  Boolean(state.moreReducer.response.moreContent);
