import endpoints, { type EndpointDescriptor } from '@/api/endpoints';
import { apiWorker } from '@/api/worker';
import type { OfflineCoupon } from '@/records/offlineCoupon';
import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { getOfflineCouponsAction } from './actions';
import { offlineCouponsReducer } from './slice';

interface Reply {
  success?: boolean;
  coupons?: OfflineCoupon[];
}

const succeeds = ({ response }: { response: Reply | null }) => response?.success === true;

const getOfflineCouponCall = apiWorker<{ type: string }, Reply>({
  endpoint: endpoints.getUserOfflineCoupons,
  headers: () => null,
  succeeds,
  success: ({ coupons }) => ({ type: types.GET_OFFLINE_COUPONS_SUCCESS, payload: coupons }),
  failure: types.GET_OFFLINE_COUPONS_ERROR,
});

const usageCall = (endpoint: EndpointDescriptor) =>
  apiWorker<{ type: string; payload: { couponId: string } }, Reply>({
    endpoint,
    headers: () => null,
    body: ({ payload }) => ({ couponCode: payload.couponId }),
    succeeds,
    success: getOfflineCouponsAction,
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
      usageCall(endpoints.useOfflineCoupon),
    ),
    latest(
      'deleteOfflineCouponSaga',
      types.DELETE_OFFLINE_COUPONS,
      usageCall(endpoints.deleteOfflineCoupon),
    ),
  ],
});
