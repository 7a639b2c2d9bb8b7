/*
 * Describes the requests behind paying with points, from the user's details to points applied to a
 * basket or taken off it. Each description gives the endpoint, the parts of the request and what
 * counts as success, and apiWorker makes a saga of it that ends in the success or the failure
 * action.
 */
import endpoints from '@/api/endpoints';
import { type Answer, apiWorker, is200WithBody } from '@/api/worker';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';

interface PointAction {
  type: string;
  payload: {
    tenantId: string;
    basketId?: string;
    webAuthCertificate?: string;
    platform?: string;
    postBody?: object;
  };
  postBody?: object;
}

const ofBasket = ({ payload }: PointAction) => ({ basketId: payload.basketId });
/**
 * A good status has to bring a basket with an id; a body of { total: 1 } ends in the failure
 * action.
 */
const isBasket = ({ status, response }: Answer<Basket>) => status < 400 && Boolean(response?.id);

export const pointPaymentUserDetailsCall = apiWorker<PointAction>({
  endpoint: endpoints.pointPaymentUserInfo,
  // A 400 still fails and reaches the caller's error callback, but it is not raised in the store's
  // error state as a 403 is.
  handles: (status) => status === 400,
  success: types.POINT_PAYMENT_USER_INFORMATION_SUCCESS,
  failure: types.POINT_PAYMENT_USER_INFORMATION_ERROR,
});

export const pontaMemberIDCall = apiWorker<PointAction>({
  endpoint: endpoints.pontaMemberId,
  query: ({ payload: { webAuthCertificate, platform } }) => ({ webAuthCertificate, platform }),
  success: types.POINT_MEMBER_ID_SUCCESS,
  failure: types.POINT_MEMBER_ID_ERROR,
});

export const applyPontaPICall = apiWorker<PointAction, Basket>({
  endpoint: endpoints.applyPointPayment,
  query: ofBasket,
  // The body is read from the action itself here, whereas the balance check takes it from the
  // payload.
  body: ({ postBody }) => postBody,
  // Refusals below 500, such as a 422, are left to the caller; a 503 is raised as well.
  handles: (status) => status < 500,
  succeeds: isBasket,
  reply: () => undefined,
  success: types.APPLY_PIONT_PAYMENT_SUCCESS,
  failure: types.APPLY_PIONT_PAYMENT_ERROR,
});

export const removePontaAPICall = apiWorker<PointAction, Basket>({
  endpoint: endpoints.removePointPayment,
  query: ofBasket,
  succeeds: isBasket,
  reply: () => undefined,
  success: types.REMOVE_PIONT_PAYMENT_SUCCESS,
  failure: types.REMOVE_PIONT_PAYMENT_ERROR,
});

export const checkBalancePICall = apiWorker<PointAction>({
  endpoint: endpoints.checkBalancePontaPayment,
  query: ofBasket,
  body: ({ payload }) => payload.postBody,
  succeeds: is200WithBody,
  success: types.CHECK_BALANCE_PIONT_PAYMENT_SUCCESS,
  failure: types.CHECK_BALANCE_PIONT_PAYMENT_ERROR,
});
