import { createSelector } from '@reduxjs/toolkit';

import type { BasketLine } from '@/records/basket';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';
import { couponStateOf } from '@/utils/ordering/couponState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { initialState, type CartState } from './slice/state';

export const selectCart = (state: RootState): CartState => state.cartReducer ?? initialState;

/** The basket's lines with the quantities that the customer has asked for, answered or not. */
export const selectShownLines = createSelector(
  [
    (state: RootState) => selectCart(state).cartData?.foodLines,
    (state: RootState) => selectCart(state).addItemQuantity,
  ],
  (lines = [], asked = []): BasketLine[] =>
    asked.length === 0
      ? lines
      : lines.map((line) => {
          const { quantity } = asked.find((entry) => entry.basketLineItemId === line.id) ?? {};
          return quantity === undefined ? line : { ...line, quantity };
        }),
);

/** Quantities are on their way: the bill is about to change. */
export const selectIsChanging = (state: RootState): boolean =>
  Boolean(selectCart(state).addItemQuantity?.length);

export const selectCartCount = (state: RootState): number =>
  getCountFromCartItems(
    selectCart(state).cartData,
    state.tenantReducer.addLumen,
    state.tenantReducer.carryBag,
  );

/** Whether a coupon can still be used, and if not, why. */
export function selectCouponState(state: RootState, code = '') {
  const { allPrivateCoupons, cartData } = selectCart(state);
  return couponStateOf(code, allPrivateCoupons, cartData, DayJsUtil.nowInEpoch());
}

/** "1 item", "3 items". */
export const countText = (count: number): string =>
  `${count} ${count === 1 ? translate('oneItem') : translate('items')}`;
