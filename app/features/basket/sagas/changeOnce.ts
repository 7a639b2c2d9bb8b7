import type { Action } from 'redux';
import { call, delay, put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import { type Answer, type Call, isGone, request } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import { storeClosedErrorCode } from '@/config/sharedConstants/errorCodes';
import type { AddedLine, Basket, BasketLine } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { CartErrorCode, setErrorCode } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';
import { isCharging, leavesBasketOpen } from '@/store/paying';
import { isRefusal, sendOnce } from '@/utils/device/sendOnce';

import { resetCartReducer, setLeftLines } from '../actions';
import { heldBasket, isBasket } from './held';
import { renewBasket } from './renewal';

/* When the answer to a change is lost, the basket is read to see whether the change was made. */

const KEY = asyncStorageKeys.BASKET_CHANGE_ON_ITS_WAY;

interface BasketChange {
  basketId: string;
  /** Whether a basket that was read afterwards holds the change. */
  isDone: (read: Partial<Basket>, before: Partial<Basket>) => boolean;
  /** The same change for the new basket, if this one was forgotten and renewed. Deletions have none. */
  again?: () => Call;
  /** What was ordered stays the same, so that it may be sent while the order is being paid. */
  keepsOrder?: boolean;
  /** The dishes that it adds. If the basket turns out to be paid, the next one gets them. */
  adds?: () => AddedLine[];
  /** Of a removal: what it leaves. */
  leaves?: (lines: BasketLine[]) => BasketLine[];
}

const CLOSED: Answer<never> = { status: 0, response: null, isRefused: true };

const isDecided = (answer: Answer<Basket>) =>
  isBasket(answer) || (isRefusal(answer) && !isGone(answer));

/** Used in place of `request` for every change of a basket. */
export function* changeOnce(change: Call, action: Action<string>, about: BasketChange) {
  const { basketId, isDone, again, keepsOrder, adds, leaves } = about;
  const isOpen: boolean = keepsOrder || (yield call(leavesBasketOpen, basketId, adds));
  if (!isOpen) return CLOSED;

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

  function* look() {
    const answer = yield* readBasket();
    const isKnown = isBasket(answer) || isGone(answer);
    return { answer, isDone: isKnown ? isFound(answer) : undefined };
  }

  /** Food can always be removed, also while no new basket can be made of it. More of it has to wait. */
  function* changeLeft(isStoreShut: boolean) {
    const left = heldBasket()?.id === basketId ? (heldBasket()?.foodLines ?? []) : [];
    const lines = leaves?.(left) ?? left;
    if (lines.length < left.length || lines.some((line, place) => line !== left[place]))
      yield put(lines.length > 0 ? setLeftLines(lines) : resetCartReducer());
    else if (isStoreShut && adds) yield put(setErrorCode(CartErrorCode.Closed));
  }

  function* settle(lost: Answer<Basket>) {
    let read = yield* readBasket();
    // After a success without a basket, or no answer at all, the basket may show the change a little
    // later.
    if (!isRefusal(lost) && isBasket(read) && !isFound(read)) {
      yield delay(READ_LAG_MS);
      read = yield* readBasket();
    }
    if (isGone(read) && !again) return { ...read, status: 200, isRefused: false };
    if (isGone(read) && again) {
      const isForgotten = read.status === 404;
      const renewal = yield* renewBasket(basketId, action, { isForgotten, needsOne: true });
      const refusal = typeof renewal === 'object' ? renewal : undefined;
      const isStoreShut = storeClosedErrorCode.includes(refusal?.response?.errorCode ?? '');
      if (refusal || renewal === 'emptied') yield* changeLeft(isStoreShut);
      // Status 0, so that no error pop-up follows: the customer was told already, or need not know. Of all
      // changes, only those that the app makes by itself come this far during a payment.
      if (refusal) return { ...refusal, status: 0 };
      if (renewal === 'emptied' || (renewal === 'unknown' && isCharging()))
        return { ...read, status: 0 };
      if (renewal === 'renewed')
        return yield* request<Basket>({ ...again(), handles: 'all' }, action);
    }
    if (isFound(read)) return read;
    if (isBasket(read) && heldBasket()?.id === basketId)
      yield put({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: read.response });
    return lost;
  }

  return yield* sendOnce<Basket>(change, action, { key: KEY, isDecided, look, settle });
}
