/*
 * Fetches the offline coupons, uses one or takes one back, and reports to the slice through
 * success and failure actions. A use that went well dispatches `getOfflineCouponsAction` with the
 * change, so the slice notes it at once and the list is fetched anew. Where the answer to a change
 * decides nothing, the list is consulted instead.
 */
import { put } from 'redux-saga/effects';

import endpoints, { type EndpointDescriptor } from '@/api/endpoints';
import { apiWorker, type Call, request } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import type { OfflineCoupon } from '@/records/offlineCoupon';
import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';
import { sendOnce } from '@/utils/device/sendOnce';

import { getOfflineCouponsAction } from './actions';
import { isInUse } from './rules/counterCoupons';
import { offlineCouponsReducer } from './slice';

interface Reply {
  success?: boolean;
  coupons?: OfflineCoupon[];
}

/**
 * No answer at all, or a body without the flag, counts as failure just like an explicit false.
 */
const succeeds = ({ response }: { response: Reply | null }) => response?.success === true;

const getOfflineCouponCall = apiWorker<{ type: string }, Reply>({
  endpoint: endpoints.getUserOfflineCoupons,
  headers: () => null,
  succeeds,
  success: ({ coupons }) => ({ type: types.GET_OFFLINE_COUPONS_SUCCESS, payload: coupons }),
  failure: types.GET_OFFLINE_COUPONS_ERROR,
});

type UseAction = { type: string; payload: { couponId: string } };

/**
 * Uses a coupon, or takes it back. After an answer that proves nothing, the list of coupons tells whether
 * this one is in use now.
 */
const usageCall = (endpoint: EndpointDescriptor, isUse: boolean) =>
  apiWorker<UseAction, Reply>({
    endpoint,
    headers: () => null,
    body: ({ payload }) => ({ couponCode: payload.couponId }),
    // Use and take-back share one storage key, so a change remembered by either is found by the
    // other.
    ask: (change, action) =>
      sendOnce<Reply>(change, action, {
        key: asyncStorageKeys.MEMBER_CHANGE_ON_ITS_WAY,
        isDecided: succeeds,
        *look() {
          const list = { endpoint: endpoints.getUserOfflineCoupons, headers: null, handles: 'all' };
          const answer = yield* request<Reply>(list as Call, action);
          // An unreadable list proves nothing, so `isDone` is left out instead of being false.
          if (!succeeds(answer)) return { answer };
          const { coupons = [] } = answer.response ?? {};
          yield put({ type: types.GET_OFFLINE_COUPONS_SUCCESS, payload: coupons });
          const coupon = coupons.find(({ couponCode }) => couponCode === action.payload.couponId);
          // A coupon that is not listed counts as not in use. If 4101 is absent, a use compares
          // false with true and is not done, while a take-back compares false with false and is
          // done.
          return { answer, isDone: Boolean(coupon && isInUse(coupon)) === isUse };
        },
      }),
    succeeds,
    success: (_, { payload }) => getOfflineCouponsAction({ ...payload, isInUse: isUse }),
    failure: types.USE_OFFLINE_COUPONS_ERROR,
  });

export const offersSubsystem = defineSubsystem({
  name: 'offers',
  slices: { offlineCouponsReducer },
  watchers: [
    latest('getOfflineCouponSaga', types.GET_OFFLINE_COUPONS, getOfflineCouponCall),
    latest(
      'useOfflineCouponSaga',
      types.USE_OFFLINE_COUPONS,
      usageCall(endpoints.useOfflineCoupon, true),
    ),
    latest(
      'deleteOfflineCouponSaga',
      types.DELETE_OFFLINE_COUPONS,
      usageCall(endpoints.deleteOfflineCoupon, false),
    ),
  ],
});
