import { dealText } from '@/domain/coupons/texts';
import { selectSpecialEvent } from '@/domain/selectors';
import {
  hasUnavailableItems,
  type LeftOut,
  selectCart,
  totalQuantity,
  validateModifierExclusion,
} from '@/features/basket';
import {
  currentMenuMoment,
  filterByAvailability,
  hasDishExpired,
  lackOf,
  selectExclusions,
  selectFlatMenu,
  selectMenuItem,
  selectShelf,
} from '@/features/menu';
import { getItemExclusionData } from '@/features/product';
import type { Basket, BasketLine } from '@/records/basket';
import { selectDisposition } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { sortLines } from './rules/lines';

export const selectLines = (state: RootState) =>
  sortLines(selectCart(state).cartData.foodLines, state.tenantReducer);

export const selectHasMenu = (state: RootState): boolean =>
  Boolean(selectFlatMenu(state).items?.length);

function textOf(leftOut: LeftOut | undefined, cartData: Partial<Basket>): string {
  if (!leftOut || leftOut.basketId !== cartData.id) return '';
  // The customer may have taken a deal again.
  const held = leftOut.areCodes ? (cartData.discountLines ?? []) : [];
  const missing = leftOut.names.filter(
    (name) => !held.some(({ title, couponCode }) => [dealText(title), couponCode].includes(name)),
  );
  const names = missing.join(', ');
  return names && translate(leftOut.areCodes ? 'codesNotApplied' : 'leftOutOfCart', { names });
}

/** Says which dishes and codes are missing from this basket; empty if none are. */
export const selectLeftOut = ({ cartReducer: cart }: RootState): string =>
  [cart.leftOut, cart.leftOutBefore]
    .map((leftOut) => textOf(leftOut, cart.cartData))
    .filter(Boolean)
    .join('\n');

/** How much of a line's product an event has. */
export function selectEventStock(state: RootState, { item }: BasketLine) {
  if (selectDisposition(state) !== 'event') return undefined;
  const productId = selectFlatMenu(state).itemMapById?.[item.id]?.parentID;
  return selectSpecialEvent(state).specialEventItemAvailability?.find(({ id }) => id === productId);
}

/** Whether the dish can be had at the order's time, however it is made up. */
function checkProductAvailabity(state: RootState, line: BasketLine): boolean {
  const { id, categoryId, isRestrictedAddon } = line.item;
  const onMenu = selectMenuItem(state, id);
  // What is sold only with another dish may be in no list.
  const item = onMenu ?? (isRestrictedAddon ? line.item : undefined);
  if (lackOf(item, { ...selectShelf(state), eventStock: undefined })) return false;
  if (hasDishExpired(id, categoryId)) return false;
  if (onMenu?.availability?.length && !filterByAvailability(onMenu, currentMenuMoment()))
    return false;
  const event = selectSpecialEvent(state);
  const knowsStock = selectDisposition(state) === 'event' && !event.isLoading && !event.error;
  return !knowsStock || (selectEventStock(state, line)?.available ?? false);
}

/** What a line lacks: its dish, or only a choice, which can still be changed. Unknown without a menu. */
export function selectLack(state: RootState, line: BasketLine): 'dish' | 'choice' | undefined {
  if (!selectHasMenu(state)) return undefined;
  if (!checkProductAvailabity(state, line)) return 'dish';
  const excluded = getItemExclusionData(selectExclusions(state));
  const { disableModifierExclusion } = state.tenantReducer.componentOptions.app.cart;
  return validateModifierExclusion(excluded, line.item.modGrps, disableModifierExclusion)
    ? 'choice'
    : undefined;
}

export const selectUnavailableLines = (state: RootState): BasketLine[] =>
  selectLines(state).food.filter((line) => selectLack(state, line));

/** Whether an event lacks a line's dish, or has too little of it. */
export const selectEventFallsShort = (state: RootState): boolean =>
  selectDisposition(state) === 'event' &&
  selectHasMenu(state) &&
  hasUnavailableItems(
    selectFlatMenu(state).items,
    selectLines(state).food,
    selectSpecialEvent(state).specialEventItemAvailability,
  );

/** The units of the lines that cannot be made as they were chosen. */
export const selectExcludedCount = (state: RootState): number =>
  totalQuantity(selectLines(state).food.filter((line) => selectLack(state, line) === 'choice'));
