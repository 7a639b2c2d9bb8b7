/*
 * Adds, changes and removes the lines of the basket. Most of the sagas are descriptions handed to
 * `basketChange`: `isDone` recognises a change in a basket that was read, `adds` names the food
 * that it brings, and `leaves` says which old lines remain. `moreOf` works out the added part of a
 * larger quantity from the basket in hand and the quantities wished for in the store. The bulk
 * update runs its own loop instead, taking its turn for the basket once and sending its requests
 * in order.
 */
import { delay, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { inTurn } from '@/api/inTurn';
import type { Answer } from '@/api/worker';
import { addCartErrorCode } from '@/config/sharedConstants/errorCodes';
import type { Basket, LineRequest } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { sharedState, tenantOption } from '@/utils/sharedState';

import { resetCartReducer, setShowAddLumenModal } from '../actions';
import { hasMoreOf, hasNewQuantity, isMadeUpAs, lineIn, requestOf } from '../rules/changes';
import { basketChange, watchBasket, type Asked } from './basketWorker';
import { changeOnce } from './changeOnce';
import { heldBasket, isBasket } from './held';
import { upToDate } from './renewal';

/** How long the floating bar says that a line was updated. */
const ITEM_UPDATED_MS = 2000;

/**
 * An answer whose basket has no food counts as failed, since a line must be there after an add or
 * a new quantity.
 */
const hasLines = (answer: Answer<Basket>) =>
  isBasket(answer) && Boolean(answer.response?.foodLines?.length);

export const addItemToCart = basketChange<Asked<'addItemToCartAction'>>({
  endpoint: endpoints.addItem,
  basketId: ({ payload }) => payload.params.basketId,
  body: ({ postBody }) => postBody,
  adds: ({ postBody }) => [...postBody],
  // Compared with the basket from before, because the same dish may have been in it already.
  isDone: (read, before, { postBody }) => hasMoreOf(read, before, postBody),
  // The screen that adds a dish tells the customer itself that it has sold out.
  handles: [addCartErrorCode],
  succeeds: hasLines,
  success: types.ADD_ITEM_TO_CART_SUCCESS,
  // If a reorder gets an answer but fails, the cart is reset before the failure is reported. When
  // `answer` is missing, the cart stays as it is.
  failure: (answer, { payload }) => {
    const failed = { type: types.ADD_ITEM_TO_CART_FAILURE, response: answer?.response };
    return answer && payload.isFromReorder ? [resetCartReducer(), failed] : failed;
  },
});

/** What a larger quantity of a line adds. Later presses count, too. */
function moreOf(lineId: string, asked: number, made?: LineRequest): LineRequest[] {
  const line = lineIn(heldBasket() ?? {}, lineId);
  const wishes = sharedState().cartReducer?.addItemQuantity ?? [];
  const wished = wishes.find(({ basketLineItemId }) => basketLineItemId === lineId)?.quantity;
  // With 2 in the basket, 3 asked for and 5 wished for by now, this gives 3 more. A line that is
  // not in the basket counts as `Infinity`, so nothing is added for it.
  const more = (wished ?? asked) - (line?.quantity ?? Infinity);
  return line && more > 0 ? [{ ...(made ?? requestOf(line)), quantity: more }] : [];
}

export const updateItemQuantity = basketChange<Asked<'updateItemQuantityAction'>>({
  endpoint: endpoints.updateQuantity,
  basketId: ({ payload }) => payload.params.basketId,
  // Going from 2 to 5 adds 3 here and leaves the old line at 2. Going from 2 to 1 adds nothing,
  // and `leaves` lowers the line to 1.
  adds: ({ payload, postBody }) => moreOf(payload.params.basketLineItemId, postBody.quantity),
  leaves: (lines, { payload, postBody }) =>
    lines.map((line) =>
      line.id === payload.params.basketLineItemId && postBody.quantity < line.quantity
        ? { ...line, quantity: postBody.quantity }
        : line,
    ),
  isDone: (read, before, { payload, postBody }) =>
    hasNewQuantity(read, before, payload.params.basketLineItemId, postBody.quantity),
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

/** One request a line; the first that fails ends it. What those before it have done is shown. */
export function* bulkupdateItemQuantity(given: Asked<'bulkupdateItemQuantityAction'>) {
  const basketId = given.payload[0]?.params.basketId ?? '';
  const isOurs = watchBasket(basketId);
  yield* inTurn(basketId, function* changeAll() {
    // The loop does not run for an empty list, which therefore ends as a failure.
    let isDone = given.payload.length > 0;
    for (const [place, entry] of given.payload.entries()) {
      // The ids are looked up when the request is made, since an earlier entry may have led to a
      // new basket with new line ids. `adds` starts at `place`, because the entries before it are
      // in the basket already.
      const answer = yield* changeOnce(() => {
        const { params, postBody, ...now } = upToDate(entry);
        return {
          call: {
            endpoint: endpoints.updateQuantity,
            query: params,
            headers: tenantHeaders(now),
            body: postBody,
          },
          basketId: params.basketId,
          // The first that is refused ends it.
          adds: () =>
            upToDate(given.payload.slice(place)).flatMap((next) =>
              moreOf(next.params.basketLineItemId, next.postBody.quantity),
            ),
          isDone: (read, before) =>
            hasNewQuantity(read, before, params.basketLineItemId, postBody.quantity),
        };
      }, given);
      // An answer for a basket that is no longer ours is not shown, and it ends the loop as a
      // refusal does.
      isDone = hasLines(answer) && isOurs();
      if (!isDone) break;
      const basketDetailsResponse = answer.response;
      // Stored after each line, so that `moreOf` counts from the current quantities for the next
      // one.
      yield put({ type: types.UPDATE_ITEM_QUANTITY_SUCCESS, basketDetailsResponse });
    }
    if (isDone) notifySuccess(given, heldBasket());
    else {
      yield put({ type: types.UPDATE_ITEM_QUANTITY_FAILURE });
      notifyError(given, null);
    }
  });
}

export const updateLineItem = basketChange<Asked<'updateLineitemAction'>>({
  endpoint: endpoints.updateItem,
  basketId: ({ payload }) => payload.params.basketId,
  isDone: (read, _, { payload, postBody }) =>
    isMadeUpAs(lineIn(read, payload.params.basketLineItemId), postBody),
  // Passing `postBody` as `made` gives the additional portions the new make-up of the dish, not
  // that of the old line.
  adds: ({ payload, postBody }) =>
    moreOf(payload.params.basketLineItemId, postBody.quantity, postBody),
  query: ({ payload }) => payload.params,
  body: ({ postBody }) => postBody,
  handles: [addCartErrorCode],
  // Only asks for a list of lines, so an empty one is accepted here, unlike in `hasLines`.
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
  // Despite its name, this type reports no failure: it ends the message that `afterwards` of
  // `updateLineItem` began.
  yield put({ type: types.ITEM_UPDATED_TO_CART_ERROR });
}

export const removeLineItem = basketChange<Asked<'removeLineItemAction'>>({
  endpoint: endpoints.remoteItem,
  basketId: ({ payload }) => payload.basketId,
  isDone: (read, _, { payload }) => !lineIn(read, payload.basketLineItemId),
  leaves: (lines, { payload }) => lines.filter(({ id }) => id !== payload.basketLineItemId),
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
  // Done only when none of the lines is left: if A and B were to go and B is still there, it is
  // not.
  isDone: (read, _, { postBody }) => !postBody.some((lineId) => lineIn(read, lineId)),
  leaves: (lines, { postBody }) => lines.filter(({ id }) => !postBody.includes(id)),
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
  // A basket without the field counts as emptied, just like one with an empty list.
  isDone: ({ foodLines }) => !foodLines?.length,
  leaves: () => [],
  success: (removeAllItemResponse) => {
    const emptied = { type: types.REMOVE_All_ITEM_SUCCESS, removeAllItemResponse };
    return tenantOption('componentOptions.app.cart.displayMultiLumenComponent', false)
      ? [emptied, setShowAddLumenModal(false)]
      : emptied;
  },
  failure: types.REMOVE_All_ITEM_FAILURE,
});
