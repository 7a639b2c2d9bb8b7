/*
 * Keeps the coupon lists, the outcome of applying or removing a coupon, the hidden coupon and the
 * codes that wait to be applied. Three list requests share the same handlers, while private
 * coupons go through `lateReads`, because giving one away changes the list on the device too.
 * Applying and removing both start from `noOutcome`, so a success of one clears the flag and the
 * error of the other.
 */
import type { BasketRefusal } from '@/records/basket';
import type { OSCouponDataModel } from '@/records/coupon';
import * as types from '@/store/actionTypes';
import { lateReads } from '@/store/lateReads';
import type { Changes } from '@/store/reducerFrom';
import { isUsed } from '@/utils/ordering/couponState';

import type { Refused, With } from './basket';
import type { CartState } from './state';

type List = With<'response', OSCouponDataModel[]>;

/**
 * Spread first wherever an outcome is set, so that the fields written after it win.
 */
const noOutcome = { couponError: {}, isCouponApplied: false, isCouponRemoved: false };
const listEnded = { ...noOutcome, getCouponLoading: false };

const listAsked = () => ({ ...noOutcome, getCouponLoading: true });
const listCame = (_: CartState, { response }: List) => ({
  ...listEnded,
  hasCouponListFailed: false,
  applicableCoupons: response,
});
/**
 * Describes a private coupon by its code and whether it is used. Edits made here go through
 * `changed` and fetched lists through `read`.
 */
const { changed, read } = lateReads<CartState>({
  allPrivateCoupons: (coupons) => coupons.map((coupon) => [coupon.code, isUsed(coupon)]),
});
/**
 * Marks the coupon as used at once, without waiting for a new list. Other coupons keep their
 * identity, and an unknown code alters none.
 */
const givenAway = (state: CartState, { couponCode }: With<'couponCode', string>) =>
  changed(state, {
    allPrivateCoupons: state.allPrivateCoupons.map((coupon) =>
      coupon.code === couponCode ? { ...coupon, usageCount: 1, isGivenAway: true } : coupon,
    ),
  });
/**
 * The list is emptied either way, but `isEmpty` tells "there are no coupons" from "the list did
 * not come": with it `hasCouponListFailed` is false, without it true.
 */
const listFailed = (_: CartState, { isEmpty }: { isEmpty?: boolean }) => ({
  ...listEnded,
  applicableCoupons: [],
  hasCouponListFailed: !isEmpty,
});
const noHiddenCoupon = () => ({ hiddenCouponDetails: [] });

export const couponChanges: Changes<CartState> = {
  [types.GET_APPLICABLE_COUPONS]: listAsked,
  [types.GET_APPLICABLE_COUPONS_SUCCESS]: listCame,
  [types.GET_APPLICABLE_COUPONS_FAILURE]: listFailed,
  [types.GET_NON_LOCALISED_COUPON]: listAsked,
  [types.GET_NON_LOCALISED_COUPON_SUCCESS]: listCame,
  [types.GET_NON_LOCALISED_COUPON_FAILURE]: listFailed,
  [types.GET_LOGGEDIN_NON_LOCALISED_COUPON]: listAsked,
  [types.GET_LOGGEDIN_NON_LOCALISED_COUPON_SUCCESS]: listCame,
  [types.GET_LOGGEDIN_NON_LOCALISED_COUPON_FAILURE]: listFailed,
  [types.GET_ALL_PRIVATE_COUPONS]: listAsked,
  [types.GET_ALL_PRIVATE_COUPONS_SUCCESS]: (state, { response }: List) => ({
    ...read(state, { allPrivateCoupons: response }),
    ...listEnded,
  }),
  // `outdated` is emptied together with the list, so no record outlasts the coupons it was about.
  [types.GET_ALL_PRIVATE_COUPONS_FAILURE]: () => ({
    allPrivateCoupons: [],
    outdated: {},
    getCouponLoading: false,
  }),
  [types.DONATE_LOYALITY_COUPONS_SUCCESS]: givenAway,
  [types.SEND_VOUCHER_COUPON_SUCCESS]: givenAway,

  // `isBasketAdded` is lowered here and raised again by the success, so each applied coupon shows
  // as a fresh change.
  [types.APPLY_COUPONS]: () => ({ ...noOutcome, isBasketAdded: false, isCouponLoading: true }),
  [types.APPLY_COUPONS_SUCCESS]: (_, { response }: With<'response'>) => ({
    ...noOutcome,
    cartData: response,
    isCouponApplied: true,
    isBasketAdded: true,
    isCouponLoading: false,
  }),
  // The basket stays as it was; the refusal goes into `couponError`.
  [types.APPLY_COUPONS_FAILURE]: (_, { response }: Refused) => ({
    ...noOutcome,
    couponError: response ?? {},
    isBasketAdded: false,
    isCouponLoading: false,
  }),

  [types.REMOVE_COUPONS]: () => ({ isRemoveCouponsLoading: true }),
  [types.REMOVE_COUPONS_SUCCESS]: (_, action: With<'removeCouponResponse'>) => ({
    ...noOutcome,
    cartData: action.removeCouponResponse,
    isCouponRemoved: true,
    isBasketAdded: true,
    isRemoveCouponsLoading: false,
  }),
  // The refusal comes in `removeCouponResponse`, the same field that holds the basket on success,
  // and not in `response` as for applying.
  [types.REMOVE_COUPONS_FAILURE]: (_, action: { removeCouponResponse?: BasketRefusal }) => ({
    ...noOutcome,
    couponError: action.removeCouponResponse ?? {},
    isBasketAdded: false,
    isRemoveCouponsLoading: false,
  }),

  // One coupon comes back, but the state holds a list, so it is wrapped. An error or a reset
  // empties that list.
  [types.GET_HIDDEN_COUPON_SUCCESS]: (_, { response }: With<'response', OSCouponDataModel>) => ({
    hiddenCouponDetails: [response],
  }),
  [types.GET_HIDDEN_COUPON_ERROR]: noHiddenCoupon,
  [types.RESET_HIDDEN_COUPON_DETAILS]: noHiddenCoupon,
  [types.SET_HIDDEN_COUPON_DISPOSITION]: (_, { value }: With<'value', unknown>) => ({
    isHiddenCouponDisposition: value,
  }),
  [types.COUPON_COPY]: (_, { payload }: With<'payload', boolean>) => ({
    couponCopyStatus: payload,
  }),
  [types.REDEEM_COUPON_COPY]: (_, { payload }: With<'payload', boolean>) => ({
    redeemCouponCopyStatus: payload,
  }),

  // There is one place for a promo code and one for an employee code. A new code replaces the
  // former of its kind, and the two can wait side by side.
  [types.ADD_PROMO_CODE]: (_, { payload }: With<'payload', string>) => ({ discountCode: payload }),
  [types.REMOVE_PROMO_CODE]: () => ({ discountCode: '' }),
  [types.ADD_EMPLOYEE_PROMO_CODE]: (_, { payload }: With<'payload', string>) => ({
    employeeDiscountCode: payload,
  }),
  [types.REMOVE_EMPLOYEE_PROMO_CODE]: () => ({ employeeDiscountCode: '' }),
  [types.REMOVE_ALL_PROMOS]: () => ({ discountCode: '', employeeDiscountCode: '' }),
  [types.SET_PROMOS]: (_, { bool }: With<'bool', boolean>) => ({ showPromos: bool }),
};
