import { delay, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { inTurn } from '@/api/inTurn';
import { request, type Answer } from '@/api/worker';
import { addCartErrorCode } from '@/config/sharedConstants/errorCodes';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { tenantOption } from '@/utils/sharedState';

import { resetCartReducer, setShowAddLumenModal } from '../actions';
import { addOnce } from './addOnce';
import { basketChange, isBasket, watchBasket, type Asked } from './basketWorker';

/** How long the floating bar says that a line was updated. */
const ITEM_UPDATED_MS = 2000;

const hasLines = (answer: Answer<Basket>) =>
  isBasket(answer) && Boolean(answer.response?.foodLines?.length);

export const addItemToCart = basketChange<Asked<'addItemToCartAction'>>({
  endpoint: endpoints.addItem,
  basketId: ({ payload }) => payload.params.basketId,
  body: ({ postBody }) => postBody,
  ask: addOnce,
  succeeds: hasLines,
  success: types.ADD_ITEM_TO_CART_SUCCESS,
  failure: (answer, { payload }) => {
    const failed = { type: types.ADD_ITEM_TO_CART_FAILURE, response: answer?.response };
    return answer && payload.isFromReorder ? [resetCartReducer(), failed] : failed;
  },
});

export const updateItemQuantity = basketChange<Asked<'updateItemQuantityAction'>>({
  endpoint: endpoints.updateQuantity,
  basketId: ({ payload }) => payload.params.basketId,
  query: ({ payload }) => payload.params,
  body: ({ postBody }) => postBody,
  succeeds: hasLines,
  success: (basketDetailsResponse, { isItemAdded }) => ({
    type: types.UPDATE_ITEM_QUANTITY_SUCCESS,
    basketDetailsResponse,
    isItemAdded,
  }),
  failure: types.UPDATE_ITEM_QUANTITY_FAILURE,
});

/** One request a line; the first that fails ends it. */
export function* bulkupdateItemQuantity(action: Asked<'bulkupdateItemQuantityAction'>) {
  const basketId = action.payload[0]?.params.basketId ?? '';
  const isOurs = watchBasket(basketId);
  yield* inTurn(basketId, function* changeAll() {
    let last: Answer<Basket> | undefined;
    for (const entry of action.payload) {
      last = yield* request<Basket>(
        {
          endpoint: endpoints.updateQuantity,
          query: entry.params,
          headers: tenantHeaders(entry),
          body: entry.postBody,
          handles: 'all',
        },
        action,
      );
      if (!isBasket(last)) break;
    }
    if (last && hasLines(last) && isOurs()) {
      yield put({ type: types.UPDATE_ITEM_QUANTITY_SUCCESS, basketDetailsResponse: last.response });
      notifySuccess(action, last.response);
    } else {
      yield put({ type: types.UPDATE_ITEM_QUANTITY_FAILURE });
      notifyError(action, null);
    }
  });
}

export const updateLineItem = basketChange<Asked<'updateLineitemAction'>>({
  endpoint: endpoints.updateItem,
  basketId: ({ payload }) => payload.params.basketId,
  query: ({ payload }) => payload.params,
  body: ({ postBody }) => postBody,
  handles: [addCartErrorCode],
  succeeds: (answer) => isBasket(answer) && Array.isArray(answer.response?.foodLines),
  success: (basketDetailsResponse) => ({
    type: types.UPDATE_ITEM_QUANTITY_SUCCESS,
    basketDetailsResponse,
  }),
  failure: types.UPDATE_ITEM_QUANTITY_FAILURE,
  *afterwards() {
    yield put({ type: types.ITEM_UPDATED_TO_CART_SUCCESS });
  },
});

export function* lowerItemUpdated() {
  yield delay(ITEM_UPDATED_MS);
  yield put({ type: types.ITEM_UPDATED_TO_CART_ERROR });
}

export const removeLineItem = basketChange<Asked<'removeLineItemAction'>>({
  endpoint: endpoints.remoteItem,
  basketId: ({ payload }) => payload.basketId,
  query: ({ payload: { basketId, basketLineItemId } }) => ({ basketId, basketLineItemId }),
  success: (removeLineItemResponse, { payload }) => ({
    type: types.REMOVE_LINE_ITEM_SUCCESS,
    removeLineItemResponse,
    removedItemId: payload.basketLineItemId,
  }),
  failure: types.REMOVE_LINE_ITEM_FAILURE,
});

export const removeMultipleLineItem = basketChange<Asked<'removeMultipleLineItemAction'>>({
  endpoint: endpoints.removeMultipleItems,
  basketId: ({ payload }) => payload.basketId,
  body: ({ postBody }) => postBody,
  success: (removeLineItemResponse) => ({
    type: types.REMOVE_LINE_ITEM_SUCCESS,
    removeLineItemResponse,
  }),
  failure: types.REMOVE_LINE_ITEM_FAILURE,
});

export const removeAllItem = basketChange<Asked<'removeAllItemAction'>>({
  endpoint: endpoints.clearCart,
  basketId: ({ payload }) => payload.basketId,
  success: (removeAllItemResponse) => {
    const emptied = { type: types.REMOVE_All_ITEM_SUCCESS, removeAllItemResponse };
    return tenantOption('componentOptions.app.cart.displayMultiLumenComponent', false)
      ? [emptied, setShowAddLumenModal(false)]
      : emptied;
  },
  failure: types.REMOVE_All_ITEM_FAILURE,
});
