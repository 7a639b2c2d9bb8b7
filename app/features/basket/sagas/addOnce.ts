import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import { type Answer, type Call, request } from '@/api/worker';
import { asyncStorageKeys } from '@/config/appConstants';
import { addCartErrorCode } from '@/config/sharedConstants/errorCodes';
import type { Basket, LineRequest } from '@/records/basket';
import { setErrorCode } from '@/store/errors';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import { heldBasket, isBasket } from './basketWorker';

/*
 * Adding is the one change that doubles when it is sent again. Its answer can be lost, and the app
 * killed before it comes. So the device knows which lines are on their way, and the basket is read
 * before the customer is told that they failed, and before they are sent a second time.
 */

const KEY = asyncStorageKeys.LINES_ON_THEIR_WAY;

type Adding = Action<string> & {
  payload: { params: { basketId: string } };
  postBody: readonly LineRequest[];
};

function countIn(basket: Partial<Basket> | null | undefined, lines: readonly LineRequest[]) {
  const ids = lines.map(({ id, Id }) => id ?? Id);
  const alike = basket?.foodLines?.filter(({ item }) => ids.includes(item?.id)) ?? [];
  return alike.reduce((sum, { quantity }) => sum + quantity, 0);
}

/** The back end itself has said no, and so has added nothing. */
const isRefusal = ({ status, response }: Answer) => status >= 400 && status < 500 && !!response;

function* sendOnce(adding: Call, action: Adding) {
  const { basketId } = action.payload.params;
  const lines = action.postBody;
  const held = heldBasket();
  const before = held?.id === basketId ? countIn(held, lines) : 0;
  const hasArrived = (read: Answer<Basket>) =>
    isBasket(read) && countIn(read.response, lines) > before;
  const readBasket = () =>
    request<Basket>(
      { endpoint: endpoints.fetchCartDetails, query: { basketId }, handles: 'all' },
      action,
    );

  const mark = [basketId, before, JSON.stringify(lines)].join();
  const kept: Record<string, unknown> = yield call(getDataFromAsync, KEY);
  if (kept[KEY] === mark) {
    const read = yield* readBasket();
    if (!isBasket(read) || hasArrived(read)) return read;
  }

  yield call(saveDataToAsync, KEY, mark);
  const answer = yield* request<Basket>({ ...adding, handles: 'all' }, action);
  if (isBasket(answer) || isRefusal(answer)) return answer;
  const read = yield* readBasket();
  return hasArrived(read) ? read : answer;
}

/** Takes the place of `request` for new lines. */
export function* addOnce(adding: Call, action: Adding) {
  const answer = yield* sendOnce(adding, action);
  if (isBasket(answer) || isRefusal(answer)) yield call(saveDataToAsync, KEY, null);
  if (answer.status >= 400 && answer.response?.errorCode !== addCartErrorCode)
    yield put(setErrorCode(answer.status));
  return answer;
}
