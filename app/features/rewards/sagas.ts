import { call, put, race, select, take } from 'redux-saga/effects';

import endpoints, { type EndpointDescriptor } from '@/api/endpoints';
import { accessToken } from '@/api/tokenProvider';
import { type Answer, apiWorker, is200, is200WithBody, NOTHING, request } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import type { PrivateCoupon } from '@/records/coupon';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { isRefusal, sendOnce } from '@/utils/device/sendOnce';
import { couponStateOf } from '@/utils/ordering/couponState';

import type { donateLoyalityCoupons, sendVoucherCoupon, validateLoyalityUser } from './actions';
import { couponsRequestOf } from './couponsRequest';

type LookUpAction = ReturnType<typeof validateLoyalityUser>;
type GiftAction = ReturnType<typeof donateLoyalityCoupons | typeof sendVoucherCoupon>;

const receiverOf = ({ payload }: GiftAction) =>
  'receiverCustomerId' in payload ? payload.receiverCustomerId : undefined;

function* lookUp(action: LookUpAction) {
  const { email = '', phoneNumber = '', isOwn } = action.payload;
  const token: string = yield call(accessToken, { asHeld: false });
  return yield* request(
    {
      endpoint: endpoints.validateLoyalityUser,
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      body: { email, phoneNumber },
      // That a friend has no account is shown below the field, not in the error pop-up.
      handles: (status) => status === 404 && !isOwn,
    },
    action,
  );
}

export const lookUpFailure = (response: unknown, { payload }: LookUpAction) => ({
  type: types.VALIDATE_LOYALITY_USER_FAILURE,
  response,
  isOwn: payload.isOwn,
});

export function* validateLoyalityUserCall(action: LookUpAction) {
  // For the HTTP client this endpoint is not a personal one. So `lookUp` adds the token, and the answer is
  // dropped here if the member leaves meanwhile.
  const [answer]: [Answer?] = yield race([call(lookUp, action), take(types.RESET_CUSTOMER_INFO)]);
  if (!answer) return notifyError(action, null);

  const { status, response } = answer;
  if (is200WithBody(answer)) {
    const { isOwn } = action.payload;
    yield put({ type: types.VALIDATE_LOYALITY_USER_SUCCESS, response, isOwn });
    return notifySuccess(action, response);
  }
  yield put(lookUpFailure(response, action));
  // A lost connection has the status 404 too, but no body.
  notifyError(action, response, status === 404 && Object.keys(response ?? {}).length > 0);
}

/** Reads from the member's own list whether they still have a voucher. Without a store there is no list. */
function* lookForVoucher(action: GiftAction) {
  const payload = couponsRequestOf(yield select());
  const answer = payload.storeName
    ? yield* request<{ coupons?: PrivateCoupon[] }>(
        { endpoint: endpoints.cartCoupons.allPrivateCoupons, query: payload, handles: 'all' },
        action,
      )
    : undefined;
  const coupons = answer?.response?.coupons;
  if (!answer || !Array.isArray(coupons)) return { answer: NOTHING };
  yield put({ type: types.GET_ALL_PRIVATE_COUPONS_SUCCESS, response: coupons });
  // The list is enough: a basket may still name a voucher that has left it.
  const state = couponStateOf(action.payload.couponCode, coupons, undefined, 0);
  return { answer, isDone: state !== 'free' };
}

/** The success names the code, so that the held coupons can mark it as used. */
const giveAway = (endpoint: EndpointDescriptor, success: string, failure: string) =>
  apiWorker<GiftAction>({
    endpoint,
    body: ({ payload: { tenantId: _, amount = 0, ...gift } }) => ({ ...gift, amount }),
    // The page itself says that it was refused.
    handles: 'all',
    *ask(change, action) {
      const { couponCode } = action.payload;
      const answer = yield* sendOnce<unknown>(change, action, {
        key: asyncStorageKeys.MEMBER_CHANGE_ON_ITS_WAY,
        mark: [action.type, couponCode, receiverOf(action)],
        isDecided: (given) => is200(given) || isRefusal(given),
        look: () => lookForVoucher(action),
      });
      // The voucher may have been given away on another phone: the list tells.
      if (isRefusal(answer)) yield* lookForVoucher(action);
      return answer;
    },
    succeeds: is200,
    success: (response, { payload }) => ({
      type: success,
      response,
      couponCode: payload.couponCode,
    }),
    failure,
  });

export const donateLoyalityCouponsCall = giveAway(
  endpoints.donateLoyalityCoupons,
  types.DONATE_LOYALITY_COUPONS_SUCCESS,
  types.DONATE_LOYALITY_COUPONS_FAILURE,
);

export const sendVoucherCouponCall = giveAway(
  endpoints.sendVoucherCoupon,
  types.SEND_VOUCHER_COUPON_SUCCESS,
  types.SEND_VOUCHER_COUPON_FAILURE,
);
