import * as types from '@/store/actionTypes';

interface OfCoupon {
  couponId: string;
}

/** `changed` is a coupon that was just used or taken back, which the new list may not show yet. */
export const getOfflineCouponsAction = (changed?: OfCoupon & { isInUse: boolean }) => ({
  type: types.GET_OFFLINE_COUPONS,
  changed,
});
export const redeemOfflineCoupon = (payload: OfCoupon) => ({
  type: types.USE_OFFLINE_COUPONS,
  payload,
});
export const deleteOfflineCoupon = (payload: OfCoupon) => ({
  type: types.DELETE_OFFLINE_COUPONS,
  payload,
});
export const setSelectedCoupon = (selectedCouponId: string) => ({
  type: types.SET_SELECTED_COUPON,
  selectedCouponId,
});
export const toggleOfflineCouponTab = (showOfflineContent: boolean) => ({
  type: types.SHOW_OFFLINE_COUPON_CONTENT,
  showOfflineContent,
});
