import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import { type Answer, type Call, request, tellFailure } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import { heldBasket, isBasket, isGone } from './held';
import { renewBasket } from './renewal';

/*
 * The answer to a change can be lost, and the app killed before it comes. So the device knows which
 * change is on its way, and the basket is read before the customer is told that it failed, and
 * before the same change is sent a second time. What the basket holds then decides.
 */

const KEY = asyncStorageKeys.BASKET_CHANGE_ON_ITS_WAY;

interface BasketChange {
  basketId: string;
  /** Whether a basket that was read afterwards holds the change. */
  isDone: (read: Partial<Basket>, before: Partial<Basket>) => boolean;
  /** The same change of the basket that has taken the place of this one. Deletions have none. */
  again?: () => Call;
}

/** The back end itself has said no, and so has changed nothing. */
const isRefusal = (answer: Answer) =>
  answer.status >= 400 && answer.status < 500 && !!answer.response && !isGone(answer);

const isDecided = (answer: Answer<Basket>) => isBasket(answer) || isRefusal(answer);

/** Takes the place of `request` for whatever changes a basket. */
export function* changeOnce(change: Call, action: Action<string>, about: BasketChange) {
  const { basketId, isDone, again } = about;
  const held = heldBasket();
  const before = held?.id === basketId ? held : {};
  const isFound = (read: Answer<Basket>) =>
    isBasket(read) && isDone(read.response as Basket, before);
  const readBasket = () =>
    request<Basket>(
      {
        endpoint: endpoints.fetchCartDetails,
        query: { basketId },
        headers: change.headers,
        handles: 'all',
      },
      action,
    );

  const mark = JSON.stringify([action.type, change.query, change.body]);
  const kept: Record<string, unknown> = yield call(getDataFromAsync, KEY);
  if (JSON.stringify(kept[KEY]) === mark) {
    const read = yield* readBasket();
    if (isFound(read)) yield call(saveDataToAsync, KEY, null);
    // What is not known to have failed is not sent again.
    else if (!isBasket(read) && !isGone(read)) yield* tellFailure(change, read, action);
    if (isFound(read) || !(isBasket(read) || isGone(read))) return read;
  }

  yield call(saveDataToAsync, KEY, mark);
  let answer = yield* request<Basket>({ ...change, handles: 'all' }, action);
  if (!isDecided(answer)) {
    const read = yield* readBasket();
    if (isGone(read) && !again) answer = { ...read, status: 200, isRefused: false };
    else if (isGone(read) && again) {
      const isForgotten = read.status === 404;
      const renewal = yield* renewBasket(basketId, action, { isForgotten, needsOne: true });
      // The customer has been told, or is not to hear of it.
      if (renewal === 'emptied') return read;
      if (renewal === 'renewed')
        answer = yield* request<Basket>({ ...again(), handles: 'all' }, action);
    } else if (isFound(read)) answer = read;
    else if (isBasket(read) && heldBasket()?.id === basketId)
      yield put({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: read.response });
  }
  if (isDecided(answer)) yield call(saveDataToAsync, KEY, null);
  yield* tellFailure(change, answer, action);
  return answer;
}
