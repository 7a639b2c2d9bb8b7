/*
 * Keeps the offline coupons in a slice, together with the flags for a request that runs or has
 * failed. A request sets `isLoading`, and the success or error action that follows clears it. The
 * list goes through `changed` when a use is noted on the device and through `read` when the
 * server's list arrives, so both writes pass the same bookkeeping.
 */
import type { OfflineCoupon } from '@/records/offlineCoupon';
import * as types from '@/store/actionTypes';
import { type HoldsChanges, lateReads } from '@/store/lateReads';
import { reducerFrom } from '@/store/reducerFrom';
import type { RootState } from '@/store/types';

import type { getOfflineCouponsAction } from './actions';
import { isInUse, withUse } from './rules/counterCoupons';

interface OfflineCouponsState extends HoldsChanges {
  isLoading: boolean;
  hasListFailed: boolean;
  /** The coupon whose use the customer is asked to confirm. */
  selectedCouponId: string;
  couponsList: OfflineCoupon[];
  /** The offers list shows another tab than its online deals. */
  showOfflineContent: boolean;
}

declare module '@/store/types' {
  interface RootState {
    offlineCouponsReducer: OfflineCouponsState;
  }
}

const noCoupons = {
  isLoading: false,
  hasListFailed: false,
  selectedCouponId: '',
  couponsList: [],
  outdated: {},
};
const initialState: OfflineCouponsState = { ...noCoupons, showOfflineContent: false };
/**
 * Reduces each coupon to its code and whether it is in use, such as ['4101', true]; `lateReads` is
 * told nothing else about it.
 */
const { changed, read } = lateReads<OfflineCouponsState>({
  couponsList: (list) => list.map((coupon) => [coupon.couponCode, isInUse(coupon)]),
});
const asked = () => ({ isLoading: true });

export const offlineCouponsReducer = reducerFrom(initialState, {
  // A plain request has no `changed`, and spreading undefined adds nothing, so the list stays as
  // it was. After a use the list shows the change before the server's answer comes.
  [types.GET_OFFLINE_COUPONS]: (state, action: ReturnType<typeof getOfflineCouponsAction>) => ({
    ...(action.changed &&
      changed(state, { couponsList: withUse(state.couponsList, action.changed, Date.now()) })),
    isLoading: true,
    hasListFailed: false,
  }),
  [types.USE_OFFLINE_COUPONS]: asked,
  [types.DELETE_OFFLINE_COUPONS]: asked,
  [types.GET_OFFLINE_COUPONS_SUCCESS]: (state, { payload }: { payload?: OfflineCoupon[] }) => ({
    ...read(state, { couponsList: payload ?? [] }),
    isLoading: false,
  }),
  [types.GET_OFFLINE_COUPONS_ERROR]: () => ({ isLoading: false, hasListFailed: true }),
  [types.USE_OFFLINE_COUPONS_ERROR]: () => ({ isLoading: false }),
  [types.SET_SELECTED_COUPON]: (_, { selectedCouponId }: OfflineCouponsState) => ({
    selectedCouponId,
  }),
  [types.SHOW_OFFLINE_COUPON_CONTENT]: (_, { showOfflineContent }: OfflineCouponsState) => ({
    showOfflineContent,
  }),
  // Leaves out `showOfflineContent`, so the chosen tab outlasts the reset.
  [types.RESET_CUSTOMER_INFO]: () => noCoupons,
});

export const selectOfflineCoupons = (state: RootState) =>
  state.offlineCouponsReducer ?? initialState;
