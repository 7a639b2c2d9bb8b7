import type { BasketLine } from '@/records/basket';
import type { Fulfillment } from '@/records/store';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';

/* What this feature reads of slices that belong to others; any of it may be missing. */

const NO_LINES: BasketLine[] = [];

export const selectFoodLines = (state: RootState): BasketLine[] =>
  selectBasket(state)?.foodLines ?? NO_LINES;

export const selectOrderFulfillment = (state: RootState): Fulfillment =>
  state.storesReducer?.fulfillment ?? {};

const selectBasketTime = (state: RootState): number =>
  selectBasket(state)?.requestedDateTime?.futureDateTime ?? 0;

/** As soon as possible is now, unless the store has yet to open. */
const timeOf = ({ asap, scheduled }: Fulfillment): number =>
  asap && scheduled?.isStoreOpen !== false ? 0 : (scheduled?.time ?? 0);

/** When the food is wanted, in epoch seconds; 0 for now. An order has a time before it has a basket. */
export const selectOrderTime = (state: RootState): number =>
  selectBasketTime(state) || timeOf(selectOrderFulfillment(state));

/** The same for a menu being fetched: its slice has the store's newest answer about the time. */
export function selectMenuTime(state: RootState): number {
  const { asap = selectOrderFulfillment(state).asap, scheduled } = state.menuReducer.fulfillment;
  return timeOf({ asap, scheduled }) || selectOrderTime(state);
}
