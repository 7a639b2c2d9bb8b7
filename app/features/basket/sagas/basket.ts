import { call, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { afterChanges, inTurn } from '@/api/inTurn';
import { apiWorker, request } from '@/api/worker';
import {
  storeClosedErrorCode,
  storeDispositionsErrorCodes,
  validatebasketErrorCode,
} from '@/config/sharedConstants/errorCodes';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { tenantOption } from '@/utils/sharedState';

import { resetCartReducer } from '../actions';
import {
  basketChange,
  heldBasket,
  isBasket,
  isGone,
  watchBasket,
  type Asked,
} from './basketWorker';

const create = apiWorker<Asked<'createBasketsAction'>, Basket>({
  endpoint: endpoints.createBaskets,
  body: ({ payload }) => payload.data,
  handles: storeClosedErrorCode,
  succeeds: isBasket,
  success: types.CREATE_BASKETS_SUCCESS,
  failure: types.CREATE_BASKETS_FAILURE,
});

/** Of two creations, the basket asked for last is the one that stays. */
export function* createBasketsApiCall(action: Asked<'createBasketsAction'>) {
  yield* inTurn('new basket', () => create(action));
}

/** A read holds up no change. Where one was answered meanwhile, that answer is the newer. */
export function* basketDetails(action: Asked<'basketDetailsAction'>) {
  const { basketId, cartFlag } = action.payload;
  const isOurs = watchBasket(basketId);
  yield* afterChanges(basketId);
  const before = heldBasket();
  const newest = (read: Basket) => (heldBasket() === before ? read : (heldBasket() ?? read));

  yield* apiWorker<typeof action, Basket>({
    endpoint: endpoints.fetchCartDetails,
    query: () => ({ basketId }),
    handles: 'all',
    succeeds: (answer) => isOurs() && isBasket(answer),
    success: (read) => ({
      type: types.BASKET_DETAILS_SUCCESS,
      basketDetailsResponse: newest(read),
    }),
    reply: (read) => heldBasket() ?? read,
    failure: (answer) => {
      const failed = { type: types.BASKET_DETAILS_FAILURE, isGone: isOurs() && isGone(answer) };
      return failed.isGone && cartFlag && answer.status !== 404
        ? [resetCartReducer(), failed]
        : failed;
    },
  })(action);
}

export const deleteBasket = basketChange<Asked<'deleteBasketsAction'>>({
  endpoint: endpoints.deleteBaskets,
  basketId: ({ payload }) => payload.basketId,
  headers: () => tenantHeaders({ tenantId: tenantOption('tenantId', '') }),
  succeeds: ({ status, response }) => status < 400 && response !== null,
  success: (deleteBasketResponse) => ({ type: types.DELETE_BASKET_SUCCESS, deleteBasketResponse }),
  failure: types.DELETE_BASKET_FAILURE,
});

export const validateBasketApiCall = basketChange<Asked<'validateBasketAction'>>({
  endpoint: endpoints.validateBasket,
  basketId: ({ payload }) => payload.data.id,
  query: () => null,
  body: ({ payload }) => payload.data,
  handles: validatebasketErrorCode,
  succeeds: (answer) => isBasket(answer) && Boolean(answer.response?.validationResult),
  success: types.VALIDATE_BASKET_SUCCESS,
  failure: types.VALIDATE_BASKET_FAILURE,
});

/** A refusal about the lines is an answer for the caller, who asks the customer what to do. */
export function* updateStoreWithDispositionApiCall(action: Asked<'updateStoreWithDisposition'>) {
  const { basketId, postBody } = action.payload;
  const isOurs = watchBasket(basketId);
  yield* inTurn(basketId, function* move() {
    const answer = yield* request<Partial<Basket>>(
      {
        endpoint: endpoints.updateStoreAndDisposition,
        query: { basketId },
        body: postBody,
        handles: storeDispositionsErrorCodes,
      },
      action,
    );
    const { response } = answer;
    const isAboutLines = storeDispositionsErrorCodes.includes(response?.errorCode ?? '');
    if (!isOurs() || !(isAboutLines || (isBasket(answer) && !answer.isRefused))) {
      yield put({ type: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_FAILURE });
      notifyError(action, isOurs() ? response : null);
      return;
    }
    if (response?.id) {
      yield put({ type: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS, response });
    }
    notifySuccess(action, response);
  });
}

export const updateCustomerID = basketChange<Asked<'updateCustomerID'>>({
  endpoint: endpoints.updateCustomerIdForBasket,
  basketId: ({ payload }) => payload.basketId,
  query: ({ payload: { basketId, customerId } }) => ({ basketId, customerId }),
  success: types.UPDATE_CUSTOMER_ID_SUCCESS,
  failure: (answer) => ({
    type: types.UPDATE_CUSTOMER_ID_FAILURE,
    isGone: answer !== undefined && isGone(answer),
  }),
  *afterwards(_, { payload }) {
    if (payload.postUpdateCallBack) yield call(payload.postUpdateCallBack);
  },
});

export const addVynFoodDonationApiCall = basketChange<Asked<'addVynFoodDonationAction'>>({
  endpoint: endpoints.vynFoodDonation,
  basketId: ({ payload }) => payload.params.basketId,
  body: ({ postBody }) => postBody,
  success: types.ADD_VYN_FOOD_DONATION_SUCCESS,
  failure: types.ADD_VYN_FOOD_DONATION_FAILURE,
});
