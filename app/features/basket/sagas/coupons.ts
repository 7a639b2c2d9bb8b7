/*
 * Loads the lists of coupons and puts codes into the basket or takes them out. The reads are built
 * with `apiWorker` and leave the basket alone, while applying and removing go through
 * `basketChange`, whose `isDone` tells from a basket whether the change is already in it. Applying
 * first passes through `ownBasket`, so that a member's code is not tried on a guest's basket.
 */
import { call, put, race, take } from 'redux-saga/effects';

import endpoints, { type EndpointDescriptor } from '@/api/endpoints';
import { apiWorker, type Call, is200WithBody } from '@/api/worker';
import { isForCountry } from '@/domain/coupons/conditions';
import type { OSCouponDataModel } from '@/records/coupon';
import * as types from '@/store/actionTypes';
import { notifyError } from '@/store/callbacks';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { dispatchPlain, sharedState } from '@/utils/sharedState';

import { ownBasket } from '../ownBasket';
import { hasCode } from '../rules/changes';
import { basketChange, type Asked } from './basketWorker';

const { cartCoupons } = endpoints;

type ListAction = { type: string; payload: object };

const listRequests = [
  types.GET_APPLICABLE_COUPONS,
  types.GET_NON_LOCALISED_COUPON,
  types.GET_LOGGEDIN_NON_LOCALISED_COUPON,
];

/** The three lists fill one field, so only the one that was asked for last counts. */
function couponList(...row: Parameters<typeof listWorker>) {
  const worker = listWorker(...row);
  // The race cancels the worker as soon as one of the three lists is asked for, even the same one
  // again, so a late answer cannot overwrite a newer list.
  return function* untilAnotherIsAsked(action: ListAction) {
    yield race([call(worker, action), take(listRequests)]);
  };
}

/** An empty list ends in the failure action too, which says so in `isEmpty`. */
const listWorker = (
  endpoint: EndpointDescriptor,
  success: string,
  failure: string,
  handles?: Call['handles'],
) =>
  apiWorker<ListAction, OSCouponDataModel[]>({
    endpoint,
    query: ({ payload }) => (endpoint.hasQueryProps ? payload : null),
    handles,
    succeeds: ({ response }) => Array.isArray(response) && response.length > 0,
    // The filter runs after `succeeds` has looked at the full list. If two deals come and both are
    // for another country, this is still a success, with an empty list.
    success: (response) => ({
      type: success,
      response: response.filter((deal) => isForCountry(deal, sharedState().tenantReducer ?? {})),
    }),
    // An answer of `[]` gives `isEmpty: true`, and an error body that is no list gives false.
    failure: ({ response }) => ({ type: failure, isEmpty: Array.isArray(response) }),
  });

export const getApplicableCoupons = couponList(
  cartCoupons.applicableCoupons,
  types.GET_APPLICABLE_COUPONS_SUCCESS,
  types.GET_APPLICABLE_COUPONS_FAILURE,
  'all',
);

export const getNonLocalisedCoupons = couponList(
  cartCoupons.nonLocalisedCoupon,
  types.GET_NON_LOCALISED_COUPON_SUCCESS,
  types.GET_NON_LOCALISED_COUPON_FAILURE,
);

export const getLoggedNonLocalizedCoupon = couponList(
  cartCoupons.loggedInnonLocalisedCoupon,
  types.GET_LOGGEDIN_NON_LOCALISED_COUPON_SUCCESS,
  types.GET_LOGGEDIN_NON_LOCALISED_COUPON_FAILURE,
);

export const getAllPrivateCouponsApiCall = apiWorker<
  Asked<'getAllPrivateCouponsAction'>,
  { coupons: OSCouponDataModel[] }
>({
  endpoint: cartCoupons.allPrivateCoupons,
  query: ({ payload }) => payload,
  // Unlike in the three lists above, an empty array is a success here.
  succeeds: ({ response }) => Array.isArray(response?.coupons),
  success: ({ coupons }) => ({ type: types.GET_ALL_PRIVATE_COUPONS_SUCCESS, response: coupons }),
  failure: types.GET_ALL_PRIVATE_COUPONS_FAILURE,
});

/** A refused code gets its message beside its field. Only a failure of the back end opens the pop-up. */
const applyCode = basketChange<Asked<'applyCoupon'>>({
  endpoint: cartCoupons.applyCoupon,
  basketId: ({ payload }) => payload.basketId,
  isDone: (read, _, { postBody }) => hasCode(read, postBody.couponCode),
  body: ({ postBody }) => postBody,
  // A 422 is handled by the field, for example, and a 503 is not.
  handles: (status) => status < 500,
  success: types.APPLY_COUPONS_SUCCESS,
  failure: types.APPLY_COUPONS_FAILURE,
});

/** After a sign-in the basket may still be a guest's, for whom the member's own codes do not exist. */
export function* applyCouponAPICall(action: Asked<'applyCoupon'>) {
  const isOwn: boolean = yield call(ownBasket, dispatchPlain);
  // Nobody is known between two sessions. The request then waits for a token, as all do.
  if (isOwn || !getCustomerIdFromToken()) return yield* applyCode(action);
  // Nothing has been sent in this case, so `applyCode` cannot report the failure. Both the store
  // and the caller have to be told here, or the caller would go on waiting.
  yield put({ type: types.APPLY_COUPONS_FAILURE });
  notifyError(action);
}

export const removeCouponAPICall = basketChange<Asked<'removeCouponAction'>>({
  endpoint: cartCoupons.removeCoupon,
  basketId: ({ payload }) => payload.basketId,
  // Also true if the code was never in the basket, so removing it twice does no harm.
  isDone: (read, _, { payload }) => !hasCode(read, payload.couponCode),
  query: ({ payload: { basketId, couponCode } }) => ({ basketId, couponCode }),
  success: (removeCouponResponse) => ({ type: types.REMOVE_COUPONS_SUCCESS, removeCouponResponse }),
  failure: (answer) => ({
    type: types.REMOVE_COUPONS_FAILURE,
    removeCouponResponse: answer?.response,
  }),
});

export const getHiddenCouponApiCall = apiWorker<Asked<'getHiddenCouponDetails'>, OSCouponDataModel>(
  {
    endpoint: endpoints.hiddencoupon,
    query: ({ payload }) => payload,
    handles: 'all',
    succeeds: is200WithBody,
    success: types.GET_HIDDEN_COUPON_SUCCESS,
    failure: types.GET_HIDDEN_COUPON_ERROR,
  },
);
