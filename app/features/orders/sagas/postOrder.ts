/*
 * Builds the workers that read, cancel and check in a placed order, fetch the transaction id of a
 * cash payment and ask about two other payments. Each is an `apiWorker` given an endpoint, the
 * parts of its request and the action types of its outcome. Reads go through `askForOrder` and
 * changes through `changeAsOwner`; on their way to the back end as owner, both use `askAsOwner`,
 * which moves the device's orders over first. A read may instead use a noted phone number, and
 * then yields an outline of the order. The reducers sort the outcomes by the order id or the
 * `read` that travels with them.
 */
import type { Action } from 'redux';
import { call } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue, { type EndpointDescriptor } from '@/api/endpoints';
import { appendFortanixIntoOrdersRequest } from '@/api/requestUrl';
import { type Answer, apiWorker, type Call, isGone, request } from '@/api/worker';
import { LoginManager } from '@/auth/LoginManager';
import { phoneNumberFor, phoneNumberGiven, takeOrdersOver } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';
import { isRefusal } from '@/utils/device/sendOnce';

import type * as actions from '../actions/postOrder';
import { outlineOf } from '../rules/outline';
import { callerHeaders, isYes, noteOwner } from './shared';

type About = { payload: actions.OfOrder };
type Read = { type: string; payload: actions.OrderRead & { Email?: string | null } };

const ofOrder = ({ payload }: About) => ({ orderId: payload.orderId });

/**
 * A good status is not enough: the body must carry the id that was asked for. When 'A7' was asked
 * for, a 200 with id 'B2' or with a null body fails, and so does a 404 whatever its body says.
 */
const isAskedOrder = ({ status, response }: Answer<Order>, { payload }: About) =>
  status < 400 && response?.id === payload.orderId;

/**
 * The back end lets only an order's owner act on it. So the orders of this device first go over to
 * whoever uses it now.
 */
function* askAsOwner<Reply>(values: Call, action: About & Action<string>) {
  // `call` waits until the handover is done, and only then does the request go out. The other way
  // round, the back end could still take the order for somebody else's and refuse.
  yield call(takeOrdersOver);
  return yield* request<Reply>(values, action);
}

/** A member whose session has ended signs in first, and then presses again. */
function* changeAsOwner<Reply>(values: Call, action: About & Action<string>) {
  const isMembers: string = yield call(phoneNumberFor, action.payload.orderId);
  if (!isMembers) return yield* askAsOwner<Reply>(values, action);
  // `void` lets the sign-in run on its own: the saga does not wait for it, and does not send the
  // change again afterwards.
  void LoginManager.launchAuthSignIn();
  // Status 0 is below 400, so for a check-in it is the null response that makes `isAskedOrder`
  // fail. For a cancellation, `isYes` fails because 0 is below 200.
  return { status: 0, response: null, isRefused: true } satisfies Answer;
}

/**
 * When a member's session has ended, or a guest has signed in on another phone, their order is read with its
 * phone number. Somebody else may be asking by now, and gets only its outline.
 */
function* askForOrder(values: Call, action: Read) {
  const { orderId } = action.payload;
  // A number found here skips the owner's request altogether. An empty one lets the owner's
  // request go first.
  let Email: string = yield call(phoneNumberFor, orderId);
  if (!Email) {
    const own = yield* askAsOwner<Order>(values, action);
    // Only a 403 leads to the second look for a number. After a 200, 404 or 500 `Email` is still
    // empty, so the next line returns the owner's answer as it came; the same happens when a 403
    // finds no number.
    if (own.status === 403) Email = yield call(phoneNumberGiven, orderId);
    if (!Email) return own;
  }
  const endpoint = endpointCatalogue.postOrderTracking;
  // `endpoint` and `query` stand after the spread and so replace those in `values`. A read that
  // began at the accepted endpoint therefore goes to the tracking endpoint here.
  const answer = yield* request<Order>({ ...values, endpoint, query: { orderId, Email } }, action);
  // A failed answer, or one about another order, goes back unchanged, so that `outlineOf` gets
  // only the order that was asked for.
  if (!isAskedOrder(answer, action) || !answer.response) return answer;
  return { ...answer, response: { ...outlineOf(answer.response), needsSignIn: true } };
}

const readThrough = (endpoint: EndpointDescriptor) =>
  apiWorker<Read, Order>({
    ask: askForOrder,
    endpoint: ({ payload }) => appendFortanixIntoOrdersRequest(endpoint, payload.CTO),
    // Only `undefined` leaves the key out. An `Email` of `null` is still handed on as a value, so
    // the two are not interchangeable for callers.
    query: ({ payload: { orderId, Email } }) =>
      Email === undefined ? { orderId } : { orderId, Email },
    headers: ({ payload }) => callerHeaders(payload),
    handles(_, { payload }) {
      const { isBackground, isPoll } = payload as actions.OrderRead;
      return Boolean(isBackground || isPoll);
    },
    succeeds: isAskedOrder,
    // Several reads can be under way at once. `read` goes along so that the reducer can tell
    // whether this answer is about the order it follows or comes from a background read.
    success: (response, { payload }) => ({
      type: types.POST_ORDER_ACCEPTED_SUCCESS,
      response,
      read: payload,
    }),
    failure: (_, { payload }) => ({ type: types.POST_ORDER_ACCEPTED_ERROR, read: payload }),
    refusal: (response, status) => ({ isGone: isGone({ status, response }) }),
    afterwards: noteOwner,
  });

export const orderAcceptedCall = readThrough(endpointCatalogue.postOrderAccepted);

export const orderTrackingCall = readThrough(endpointCatalogue.postOrderTracking);

export const cancelPostOrderCall = apiWorker<ReturnType<typeof actions.cancelPostOrder>, Order>({
  endpoint: endpointCatalogue.cancelPostOrder,
  ask: changeAsOwner,
  query: ofOrder,
  headers: ({ payload }) => memberHeaders(payload),
  body: ({ payload }) => payload.paramData,
  // Only the status counts: services differ in what they answer.
  succeeds: isYes,
  // The body may be null or lack an id. Spreading null adds nothing, and the id written last is
  // the one that was asked for: both reducers find the cancelled order by it.
  success: (response, { payload }) => ({
    type: types.CANCEL_POST_ORDER_SUCCESS,
    response: { ...response, id: payload.orderId },
  }),
  failure: types.CANCEL_POST_ORDER_ERROR,
});

export const checkInRequestCall = apiWorker<
  ReturnType<typeof actions.checkInRequest>,
  { order: Order }
>({
  endpoint: endpointCatalogue.checkInRequest,
  ask: changeAsOwner,
  query: ofOrder,
  headers: ({ payload }) => memberHeaders(payload),
  body: ({ payload }) => payload.paramData,
  // The caller finds out first whether the check-in has arrived all the same.
  handles: 'all',
  refusal: (response, status): actions.CheckInRefusal => ({
    status,
    isNo: isRefusal({ status, response, isRefused: true }),
  }),
  // The order lies one level down in this answer, so it is lifted out before its id is compared. A
  // missing body or `order` becomes null and fails the test.
  succeeds: (answer, action) =>
    isAskedOrder({ ...answer, response: answer.response?.order ?? null }, action),
  success: types.CHECK_IN_REQUEST_SUCCESS,
  failure: types.CHECK_IN_REQUEST_ERROR,
});

export const fetchCashTransactionCall = apiWorker<
  ReturnType<typeof actions.fetchCashTransactionIdAction>,
  { transactionId?: string }
>({
  endpoint: endpointCatalogue.cashTransactionId,
  headers: ({ payload }) => callerHeaders(payload),
  // For order 'A7' this sends `orderId: 'A7'` beside the two fixed fields.
  body: (action) => ({ ...ofOrder(action), tenderType: 'pay-by-cash', additionalAttributes: {} }),
  handles: 'all',
  // A 200 with no transaction id, or with an empty one, counts as a failure, because the id is all
  // that this call is for.
  succeeds: ({ status, response }) => status < 400 && Boolean(response?.transactionId),
  success: types.FETCH_CASH_TRANSCATION_ID_SUCCESS,
  failure: types.FETCH_CASH_TRANSCATION_ID_FAILURE,
});

export const addLumenPaymentAccepted = apiWorker<
  ReturnType<typeof actions.getAddLumenOrderAccepted>
>({
  endpoint: endpointCatalogue.postAddLumenPayment,
  query: ({ payload }) => ({ miscPaymentReferenceId: payload.miscPaymentReferenceId }),
  success: types.ADD_LUMEN_PAY_ACCEPTED_SUCCESS,
  failure: types.ADD_LUMEN_PAY_ACCEPTED_FAILURE,
});

export const giftCardPurchase = apiWorker<ReturnType<typeof actions.getGiftCardPurchaseAccepted>>({
  endpoint: endpointCatalogue.postGiftCardPayment,
  query: ({ payload }) => ({ wiCodePurchaseId: payload.wiCodePurchaseId }),
  success: types.GIFT_CARD_PURCHASE_SUCCESS,
  failure: types.GIFT_CARD_PURCHASE_ERROR,
});
