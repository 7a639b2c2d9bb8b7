import { createSelector } from '@reduxjs/toolkit';
import type { Action } from 'redux';

import { currentState } from '@/domain/selectors';
import { selectShownLines } from '@/features/basket';
import { getStoreId } from '@/features/stores';
import type { BasketLine } from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import { selectBasket, selectLookedAt, selectStore } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getLineItemId } from '@/utils/ordering/basketLines';
import { dispatchPlain } from '@/utils/sharedState';
import { getCanPlaceOrder } from '@/utils/time/requestedTime';

/* The order in hand, for steps that run outside screens. Each call reads the state anew. */

export const ask = <Reply = unknown, Refusal = unknown>(action: Action<string>) =>
  answerTo<Reply, Refusal>(dispatchPlain, action);

/** What every request about the basket names. */
export function ofBasket(): { tenantId: string; basketId: string } {
  const state = currentState();
  return { tenantId: state.tenantReducer.tenantId, basketId: selectBasket(state)?.id ?? '' };
}

export const filterItemsBasedOnId = (lines: BasketLine[] | undefined, itemId: string) =>
  (lines ?? []).filter(({ item }) => item?.id === itemId);

export const linesOf = (itemId: string): BasketLine[] =>
  filterItemsBasedOnId(selectBasket(currentState())?.foodLines, itemId);

/**
 * A store is chosen, and it takes no order for now or for the chosen time. Nor does one whose menu is
 * only looked at.
 */
export const selectIsStoreClosed = createSelector(
  [
    selectLookedAt,
    selectStore,
    (state: RootState) => state.tenantReducer,
    (state: RootState) => state.storesReducer?.fulfillment?.scheduled,
  ],
  (lookedAt, store, tenant, scheduled) =>
    Boolean(lookedAt) ||
    (Boolean(getStoreId(store)) && !getCanPlaceOrder(store, tenant, scheduled)),
);

/** How many of an item the order has. Beside a menu that is only looked at, there is nothing to count. */
export const selectQuantity = (state: RootState, itemId: string): number =>
  selectLookedAt(state) ? 0 : getLineItemId(selectShownLines(state), itemId).lineItemQuantity;
