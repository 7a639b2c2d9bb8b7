import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import { type Answer, type Call, isGone, NOTHING, request, tellFailure } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import { storeClosedErrorCode } from '@/config/sharedConstants/errorCodes';
import type { AddedLine, Basket, BasketLine } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { CartErrorCode, setErrorCode } from '@/store/errors';
import { leavesBasketOpen } from '@/store/paying';
import { isRefusal, sendNoted } from '@/utils/device/sendOnce';

import { resetCartReducer, setLeftLines } from '../actions';
import { countedLines, linesAfter } from '../rules/changes';
import { heldBasket, isBasket } from './held';
import { renewBasket } from './renewal';

interface BasketChange {
  call: Call;
  basketId: string;
  /** Whether a basket that was read afterwards holds the change. Undefined if it leaves no trace there. */
  isDone: ((read: Partial<Basket>, before: Partial<Basket>) => boolean) | undefined;
  /** If the basket no longer exists, that is a success. */
  isDeletion?: boolean;
  /** What was ordered stays the same, so that it may be sent while the order is being paid. */
  keepsOrder?: boolean;
  /** The dishes that it adds. If the basket turns out to be paid, the next one gets them. */
  adds?: () => AddedLine[];
  /** Of a removal: what it leaves. */
  leaves?: (lines: BasketLine[]) => BasketLine[];
}

const isDecided = (answer: Answer<Basket>) =>
  isBasket(answer) || (isRefusal(answer) && !isGone(answer));

/**
 * The one way in which a basket is changed. If the answer is lost, the basket is read to see whether the
 * change was made. If the back end has forgotten the basket, the change is made in a new one.
 *
 * @param describe the change, with the ids that the basket and its lines have now
 */
export function* changeOnce(
  describe: () => BasketChange,
  action: Action<string>,
  isRenewed = false,
): Generator<unknown, Answer<Basket>> {
  const change = describe();
  const { basketId, isDone = () => false, keepsOrder, adds, leaves } = change;
  const isOpen = keepsOrder || isRenewed || (yield call(leavesBasketOpen, basketId, adds));
  if (!isOpen) return NOTHING;

  function* look(before: Partial<Basket>) {
    const values = { query: { basketId }, headers: change.call.headers, handles: 'all' } as const;
    const endpoint = endpoints.fetchCartDetails;
    const answer = yield* request<Basket>({ ...values, endpoint }, action);
    if (isBasket(answer)) return { answer, isDone: isDone(answer.response as Basket, before) };
    return { answer, isDone: isGone(answer) ? false : undefined };
  }

  const held = heldBasket();
  const { answer, read } = yield* sendNoted<Basket, Partial<Basket>>(change.call, action, {
    key: asyncStorageKeys.BASKET_CHANGE_ON_ITS_WAY,
    before: { foodLines: held?.id === basketId ? countedLines(held) : [] },
    after: ({ foodLines = [] }) => ({ foodLines: linesAfter(foodLines, { adds, leaves }) }),
    isDecided,
    look,
    isRepeatable: !change.isDone,
  });
  if (!read || !isGone(read) || isRenewed) {
    if (read && isBasket(read) && heldBasket()?.id === basketId)
      yield put({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: read.response });
    yield* tellFailure(change.call, answer, action);
    return answer;
  }
  if (change.isDeletion) return { ...read, status: 200, isRefused: false };

  const isForgotten = read.status === 404;
  const renewed = yield* renewBasket(basketId, action, { isForgotten, needsOne: true, adds });
  if (isBasket(renewed)) {
    // The new basket has the time or the place that is asked for, and lacks a dish that shall go.
    const isIn = describe().isDone?.(renewed.response as Basket, held ?? {});
    return isIn ? renewed : yield* changeOnce(describe, action, true);
  }

  // Food can always be removed, also while no new basket can be made of it.
  const lines = (heldBasket()?.id === basketId && heldBasket()?.foodLines) || [];
  const left = leaves?.(lines) ?? lines;
  if (left.some((line, place) => line !== lines[place]) || left.length < lines.length) {
    yield put(left.length > 0 ? setLeftLines(left) : resetCartReducer());
    return NOTHING;
  }
  const isStoreShut = storeClosedErrorCode.includes(renewed.response?.errorCode ?? '');
  if (adds && isStoreShut) yield put(setErrorCode(CartErrorCode.Closed));
  // Who changes the order's time or place is told by their page, and so is who goes on to pay.
  else if (adds || !(keepsOrder || isRefusal(renewed)))
    yield* tellFailure(change.call, renewed, action);
  return renewed;
}
