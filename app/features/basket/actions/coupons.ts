/*
 * Builds the actions that look up, apply and remove coupons; nothing is sent from here. Callbacks
 * travel in two ways, and whoever handles an action must look in the right place: inside `payload`
 * for applying, beside it for removing and for hidden coupons.
 */
import type { OSCouponDataModel } from '@/records/coupon';
import * as types from '@/store/actionTypes';

import type { Callbacks, OfBasket, OnBasket, OnRefusal } from './requests';

export const getApplicableCouponsAction = (payload: OfBasket) => ({
  type: types.GET_APPLICABLE_COUPONS,
  payload,
});

export const getNonLocalisedCouponsAction = (payload: { tenantId: string }) => ({
  type: types.GET_NON_LOCALISED_COUPON,
  payload,
});

export const getLoggedinNonLocalizedCoupon = (payload: { tenantId: string; userId: string }) => ({
  type: types.GET_LOGGEDIN_NON_LOCALISED_COUPON,
  payload,
});

export const getAllPrivateCouponsAction = (payload: {
  tenantId: string;
  userId: string;
  storeName: string;
  deliveryType: string;
}) => ({ type: types.GET_ALL_PRIVATE_COUPONS, payload });

/** Takes the code of a coupon, a gift card or a voucher. */
export const applyCoupon = (payload: OfBasket & Callbacks, postBody: { couponCode: string }) => ({
  type: types.APPLY_COUPONS,
  payload,
  postBody,
});

/**
 * The field is `successCallBack` with a capital B, unlike in the other actions here; a handler
 * that reads the other spelling finds nothing.
 */
export const removeCouponAction = (
  payload: OfBasket & { couponCode: string },
  successCallBack: OnBasket = null,
) => ({ type: types.REMOVE_COUPONS, payload, successCallBack });

/**
 * In this payload the code's field is `couponcode`, all in lower case, whereas applying and
 * removing use `couponCode`.
 */
export const getHiddenCouponDetails = (
  payload: { tenantId: string; couponcode: string; catalog: string },
  successCallback: ((coupon: OSCouponDataModel) => unknown) | null = null,
  errorCallback: OnRefusal = null,
) => ({ type: types.GET_HIDDEN_COUPON_DETAILS, payload, successCallback, errorCallback });
