/*
 * Sagas that create, read, change and delete the basket at the back end and put the outcome in the
 * store. The changes built with `basketChange` wait for their turn under the basket's id and then
 * go through `changeOnce`; the move to another store does the same by hand, because some refusals
 * count as answers there. A basket can be renewed under a new id while an action waits, so ids
 * pass through `upToDate` just before use. `watchBasket` has to be called before any waiting, as
 * it remembers which basket was held at that moment.
 */
import { call, delay, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { afterChanges, inTurn } from '@/api/inTurn';
import { apiWorker, isGone, request } from '@/api/worker';
import {
  storeClosedErrorCode,
  storeDispositionsErrorCodes,
  validatebasketErrorCode,
} from '@/config/sharedConstants/errorCodes';
import type { orderReadyDateTimeUpdate } from '@/features/stores';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { READ_LAG_MS } from '@/store/lateReads';
import { lookForPaidOrder } from '@/store/paying';
import { tenantOption } from '@/utils/sharedState';

import { resetCartReducer } from '../actions';
import { isAt } from '../rules/changes';
import { leadsTo } from '../rules/wording';
import { basketChange, watchBasket, type Asked } from './basketWorker';
import { changeOnce } from './changeOnce';
import { bringCodesBack } from './codesBack';
import { forCustomer, heldBasket, isBasket, justAnswered, leftBy } from './held';
import { renewBasket, upToDate } from './renewal';

const create = apiWorker<Asked<'createBasketsAction'>, Basket>({
  endpoint: endpoints.createBaskets,
  body: ({ payload }) => forCustomer(payload.data),
  handles: storeClosedErrorCode,
  succeeds: isBasket,
  success: types.CREATE_BASKETS_SUCCESS,
  failure: types.CREATE_BASKETS_FAILURE,
});

/** Of two creations, the basket asked for last is the one that stays. */
export function* createBasketsApiCall(action: Asked<'createBasketsAction'>) {
  // No basket id exists yet to queue under, so creations share one fixed key.
  yield* inTurn('new basket', function* replace() {
    // The cart before it may have been paid by now, and nothing else would tell the customer.
    yield call(lookForPaidOrder);
    yield* create(action);
  });
}

/** Reads the basket. Changes do not wait for this: if one is answered meanwhile, its answer counts. */
export function* basketDetails(given: Asked<'basketDetailsAction'>) {
  const { basketId, cartFlag } = given.payload;
  // Taken before the wait below: taken after it, a basket that had come in meanwhile would pass
  // for the one asked about.
  const isOurs = watchBasket(basketId);
  yield* afterChanges(basketId);
  // Taken after the wait, so that answers to earlier changes do not look like ones that came
  // during the read.
  const before = heldBasket();
  // Compares the objects themselves: another object in the store means that a change was answered
  // during the read, and that one wins. If the cart is empty by then, the read counts.
  const newest = (read: Basket) => (heldBasket() === before ? read : (heldBasket() ?? read));

  yield* apiWorker<typeof given, Basket>({
    endpoint: endpoints.fetchCartDetails,
    query: ({ payload }) => ({ basketId: payload.basketId }),
    handles: 'all',
    // Without `asksAddress`, a basket that was just answered is returned with no request at all.
    // With it, the basket is read for its address, and the answer in hand stays if the read
    // address fits.
    *ask(call, action) {
      const response = justAnswered(upToDate(basketId));
      const own = response && { status: 200, response, isRefused: false };
      if (own && !action.payload.asksAddress) return own;
      let read = yield* request<Basket>(call, action);
      if (own && isBasket(read)) {
        if (leadsTo(own.response.deliveryAddress, read.response?.deliveryAddress)) return own;
        // It may be from before the last change.
        yield delay(READ_LAG_MS);
        // This second read is final, even if its address still differs; if it failed, it goes
        // through the same checks below as a first one.
        read = yield* request<Basket>(call, action);
      }
      // A 404 goes on to the renewal at once; a basket gone with another status does so only if
      // `leftBy()` gives something.
      if (!isGone(read) || (read.status !== 404 && !leftBy())) return read;
      // The read held no turn so far, but a renewal replaces the basket and must not overlap with
      // a change to it.
      const renewed = yield* inTurn(basketId, () =>
        renewBasket(basketId, action, { isForgotten: true, needsOne: false }),
      );
      if (isBasket(renewed)) return renewed;
      // Its food may stay in the app.
      return heldBasket()?.id === basketId ? { ...read, status: 0 } : read;
    },
    // A read of a basket that has since been replaced ends as a failure, with `isGone` false, so
    // it cannot clear the new cart.
    succeeds: (answer) => isOurs() && isBasket(answer),
    success: (read) => ({
      type: types.BASKET_DETAILS_SUCCESS,
      basketDetailsResponse: newest(read),
    }),
    reply: (read) => heldBasket() ?? read,
    refusal: (response, status) => ({ isGone: isGone({ status, response }) }),
    failure: (answer) => {
      const failed = {
        type: types.BASKET_DETAILS_FAILURE,
        isGone: isOurs() && isGone(answer) && !leftBy(),
      };
      // The cart is emptied only for callers that set `cartFlag`, and not on a 404.
      return failed.isGone && cartFlag && answer.status !== 404
        ? [resetCartReducer(), failed]
        : failed;
    },
  })(upToDate(given));
}

/**
 * `isDeletion` also sets `keepsOrder`, so `leavesBasketOpen` is not asked first, and a basket that
 * turns out to be gone is reported with status 200.
 */
export const deleteBasket = basketChange<Asked<'deleteBasketsAction'>>({
  endpoint: endpoints.deleteBaskets,
  basketId: ({ payload }) => payload.basketId,
  isDone: undefined,
  isDeletion: true,
  // A function, so that the tenant is looked up per call and not once when the module loads.
  headers: () => tenantHeaders({ tenantId: tenantOption('tenantId', '') }),
  succeeds: ({ status, response }) => status < 400 && response !== null,
  success: (deleteBasketResponse) => ({ type: types.DELETE_BASKET_SUCCESS, deleteBasketResponse }),
  failure: types.DELETE_BASKET_FAILURE,
});

export const validateBasketApiCall = basketChange<Asked<'validateBasketAction'>>({
  endpoint: endpoints.validateBasket,
  basketId: ({ payload }) => payload.data.id,
  isDone: undefined,
  keepsOrder: true,
  // Replaces the default query with the basket's id, which is already in the body.
  query: () => null,
  body: ({ payload }) => payload.data,
  handles: validatebasketErrorCode,
  // A basket without a `validationResult` is a failure here, though the default check would accept
  // it.
  succeeds: (answer) => isBasket(answer) && Boolean(answer.response?.validationResult),
  success: types.VALIDATE_BASKET_SUCCESS,
  failure: types.VALIDATE_BASKET_FAILURE,
});

/** A refusal about the lines is an answer for the caller, who asks the customer what to do. */
export function* updateStoreWithDispositionApiCall(given: Asked<'updateStoreWithDisposition'>) {
  const isOurs = watchBasket(given.payload.basketId);
  yield* inTurn(given.payload.basketId, function* move() {
    const action = upToDate(given);
    const { postBody } = action.payload;
    // `changeOnce` may call this function again after a renewal, so the id and the address before
    // the move are read inside it.
    const answer = yield* changeOnce(() => {
      const { basketId } = upToDate(given.payload);
      const before = heldBasket()?.deliveryAddress;
      return {
        call: {
          endpoint: endpoints.updateStoreAndDisposition,
          query: { basketId },
          body: postBody,
          handles: storeDispositionsErrorCodes,
        },
        basketId,
        isDone: (read) => isAt(read, postBody, before),
      };
    }, action);
    const response: Partial<Basket> | null = answer.response;
    const isAboutLines = storeDispositionsErrorCodes.includes(response?.errorCode ?? '');
    if (!isOurs() || !(isAboutLines || (isBasket(answer) && !answer.isRefused))) {
      yield put({ type: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_FAILURE });
      // If the basket is no longer in hand, the caller hears of the failure without the response,
      // which is about another basket.
      notifyError(action, isOurs() ? response : null);
      return;
    }
    // A refusal about the lines that carries no basket id leaves the store alone and only reaches
    // the caller.
    if (response?.id) {
      yield put({ type: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS, response });
    }
    notifySuccess(action, response);
  });
}

export const getOrderReadyDateTimeUpdateCall = basketChange<
  ReturnType<typeof orderReadyDateTimeUpdate>
>({
  endpoint: endpoints.storeStatus.readyDateTimeUpdate,
  basketId: ({ payload }) => payload.params.basketId,
  // Asked for now, a basket with `isForNow` true is enough and its `futureDateTime` is ignored;
  // asked for later, both must match.
  isDone: ({ requestedDateTime: time }, _, { payload: { postBody: asked } }) =>
    time?.isForNow === asked.isForNow &&
    (asked.isForNow || time.futureDateTime === asked.futureDateTime),
  body: ({ payload }) => payload.postBody,
  handles: storeClosedErrorCode,
  success: types.ORDER_READY_DATETIME_UPDATED_SUCCESS,
  failure: types.ORDER_READY_DATETIME_UPDATED_ERROR,
});

export const updateCustomerID = basketChange<Asked<'updateCustomerID'>>({
  endpoint: endpoints.updateCustomerIdForBasket,
  basketId: ({ payload }) => payload.basketId,
  isDone: ({ customer }, _, { payload }) => customer?.id === payload.customerId,
  keepsOrder: true,
  // Picks the two ids, since the payload also carries the callback.
  query: ({ payload: { basketId, customerId } }) => ({ basketId, customerId }),
  completedBy: bringCodesBack,
  success: types.UPDATE_CUSTOMER_ID_SUCCESS,
  failure: types.UPDATE_CUSTOMER_ID_FAILURE,
  *afterwards(_, { payload }) {
    if (payload.postUpdateCallBack) yield call(payload.postUpdateCallBack);
  },
});

export const addVynFoodDonationApiCall = basketChange<Asked<'addVynFoodDonationAction'>>({
  endpoint: endpoints.vynFoodDonation,
  basketId: ({ payload }) => payload.params.basketId,
  // A missing total counts as 0: after asking for 0, a basket without the field is done, while
  // after asking for 2 it is not.
  isDone: ({ addlumenTotal = 0 }, _, { postBody }) => addlumenTotal === postBody.donationAmount,
  body: ({ postBody }) => postBody,
  success: types.ADD_VYN_FOOD_DONATION_SUCCESS,
  failure: types.ADD_VYN_FOOD_DONATION_FAILURE,
});
