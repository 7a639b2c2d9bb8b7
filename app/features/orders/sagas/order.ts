/*
 * Holds the workers that create, validate, read and look up orders, and the one that hands an
 * order to a customer. Each turns an action's payload into a request and its answer into a success
 * or failure action. Creating and validating share one test of success and both pass the order to
 * `noteOwner` afterwards. The settings differ mainly in which failures the caller deals with
 * itself and in what a refusal tells it.
 */
import { call } from 'redux-saga/effects';

import { formerTokenHeader, tenantHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { appendFortanixIntoOrdersRequest } from '@/api/requestUrl';
import { type Answer, apiWorker, is200 } from '@/api/worker';
import { noteFoundOrder } from '@/auth/ownOrders';
import type { Order, OrderReply, ValidateOrderRequest } from '@/records/order';
import * as types from '@/store/actionTypes';
import { isRefusal } from '@/utils/device/sendOnce';

import type * as actions from '../actions/order';
import { callerHeaders, isList, isYes, noteOwner } from './shared';

const SESSION_PROPERTY = 'fullStorySession';

/**
 * A good status is not enough: the body needs an order id and an overall verdict on the basket. A
 * 200 with an order but no verdict fails. The verdict's value is not judged here, just that there
 * is one.
 */
const isValidOrder = ({ status, response }: Answer<OrderReply>) =>
  status < 400 && Boolean(response?.order?.id && response.basketValidationResult?.overAll?.status);

/**
 * An earlier link is taken out before the new one goes in, so a repeated request holds one session
 * entry. The request is copied, and the one in the action stays as it was.
 */
function withSession(request: ValidateOrderRequest, link?: string): ValidateOrderRequest {
  if (!link) return request;
  const others = (request.customProperties ?? []).filter(({ key }) => key !== SESSION_PROPERTY);
  return { ...request, customProperties: [...others, { key: SESSION_PROPERTY, value: link }] };
}

export const createOrder = apiWorker<ReturnType<typeof actions.createOrderAction>, OrderReply>({
  endpoint: endpointCatalogue.createOrder,
  headers: ({ payload }) => callerHeaders(payload),
  body: ({ payload }) => payload.request,
  // This status is about the basket: the caller tells the customer.
  handles: (status) => status === 400,
  succeeds: isValidOrder,
  // The basket's id is taken from the request, since the reducer needs it and the answer need not
  // repeat it.
  success: (response, { payload: { request } }) => ({
    type: types.CREATE_ORDER_SUCCESS,
    response,
    basketId: request.basketId,
  }),
  failure: types.CREATE_ORDER_FAILURE,
  // The reply is cut down to the order's id; the whole answer goes with the success action.
  reply: ({ order }) => order.id,
  afterwards: ({ order }) => noteOwner(order),
});

/**
 * An answer with a basket verdict but no order id fails the test of success, and its refusal then
 * has `isNo` true: the back end has looked at the basket and placed nothing.
 */
export const validateOrder = apiWorker<ReturnType<typeof actions.validateOrderAction>, OrderReply>({
  endpoint: endpointCatalogue.validateOrder,
  headers: ({ payload }) => callerHeaders(payload),
  body: ({ payload }) => withSession(payload.request, payload.fullStorySessionUrl),
  // The caller finds out first what has changed, or whether the order was placed all the same.
  handles: 'all',
  succeeds: isValidOrder,
  success: types.VALIDATE_ORDER_SUCCESS,
  failure: types.VALIDATE_ORDER_FAILURE,
  // Without a plain no, the order may have been placed although the answer was lost.
  refusal: (response, status) => ({
    ...response,
    isNo:
      Boolean(response?.basketValidationResult) || isRefusal({ status, response, isRefused: true }),
  }),
  afterwards: ({ order }) => noteOwner(order),
});

export const getOrders = apiWorker<ReturnType<typeof actions.getOrdersAction>, Order>({
  // The path depends on the payload's `CTO`, so it is worked out for each action instead of being
  // fixed.
  endpoint: ({ payload }) =>
    appendFortanixIntoOrdersRequest(endpointCatalogue.getOrder, payload.CTO),
  query: ({ payload }) => ({ orderId: payload.orderId }),
  success: types.GET_ORDERS_SUCCESS,
  failure: types.GET_ORDERS_FAILURE,
});

export const getPastOrder = apiWorker<ReturnType<typeof actions.getPastOrderAction>, Order[]>({
  endpoint: endpointCatalogue.getPastOrder,
  // Missing fields are sent as empty strings, so the body has the same three keys each time.
  body: ({ payload: { emailId = '', phoneNo = '', orderNo = '' } }) => ({
    email: emailId,
    phoneNumber: phoneNo,
    posOrderId: orderNo,
  }),
  handles: 'all',
  // Both tests are needed: a 204 with a list is no success here, and neither is a 200 without one.
  succeeds: (answer) => is200(answer) && isList(answer),
  // A request that reached nobody has this status too, but no body.
  refusal: (response, status) => ({ isUnknown: status === 404 && response !== null }),
  success: types.GET_PAST_ORDER_SUCCESS,
  failure: types.GET_PAST_ORDER_FAILURE,
  // Just the first order found is noted. An empty list is still a success, but then there is
  // nothing to note.
  *afterwards([found]) {
    if (found) yield call(noteFoundOrder, found);
  },
});

export const updateCustomerIDforOrder = apiWorker<
  ReturnType<typeof actions.updateCustomerIDforOrder>,
  Order[]
>({
  endpoint: endpointCatalogue.updateCustomerIDforOrder,
  // The former token goes along beside the usual tenant headers, as the order was placed before
  // the customer had this id.
  headers: ({ payload }) => ({
    ...tenantHeaders(payload),
    ...formerTokenHeader(payload.formerToken),
  }),
  query: ({ payload }) => ({ orderId: payload.orderId }),
  // The order is named in the query, and `id` in the body is the customer's, not the order's.
  body: ({ payload }) => ({ id: payload.customerId }),
  // The app asks without a press: no error pop-up.
  handles: 'all',
  succeeds: isYes,
  // A yes may come without a body; a null response becomes an empty list, so the action still
  // carries one.
  success: (response) => ({
    type: types.UPDATE_CUSTOMER_ID_ORDER_SUCCESS,
    response: response ?? [],
  }),
  failure: types.UPDATE_CUSTOMER_ID_ORDER_FAILURE,
});
