import type { Action } from 'redux';
import { call, delay, put } from 'redux-saga/effects';

import { type Answer, type Call, request, tellFailure } from '@/api/worker';
import { setErrorCode, UNCLEAR_OUTCOME } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';

import { getDataFromAsync, saveDataToAsync } from './storage';

/*
 * The answer to a change can be lost, and the app killed before it comes. So the device knows which
 * change is on its way, and the back end is asked what it holds before the customer is told that the
 * change failed, and before the same one is sent a second time. What is found then decides.
 */

interface Finding<Reply> {
  /** Undefined when it could not be found out. */
  isDone?: boolean;
  /** What was read. It takes the place of the lost answer to a change that was done. */
  answer: Answer<Reply>;
}

interface Way<Reply> {
  /** Where the device keeps which change is on its way. */
  key: string;
  /** What makes it the same change as the one before, if not all that is sent. */
  mark?: unknown;
  /** The answer says by itself whether the change was done. No later read overrules it. */
  isDecided: (answer: Answer<Reply>) => boolean;
  /** Finds out whether the change was done. */
  look: () => Generator<unknown, Finding<Reply>>;
  /** In the place of a mere look after an answer that proves nothing. */
  settle?: (lost: Answer<Reply>) => Generator<unknown, Answer<Reply>>;
}

/** The back end itself has said no, and so has changed nothing. */
export const isRefusal = ({ status, response }: Answer): boolean =>
  status >= 400 && status < 500 && typeof response === 'object' && response !== null;

function* lookTwice<Reply>(look: Way<Reply>['look']) {
  const first = yield* look();
  if (first.isDone !== false) return first;
  yield delay(READ_LAG_MS);
  return yield* look();
}

const NOBODY_KNOWS: Answer<never> = { status: 0, response: null, isRefused: true };

/** Takes the place of `request` for whatever changes something. Only where nobody knows has a failure no body. */
export function* sendOnce<Reply>(change: Call, action: Action<string>, way: Way<Reply>) {
  const { key, isDecided, look, settle } = way;
  const mark = JSON.stringify(way.mark ?? [action.type, change.query, change.body]);
  const kept: Record<string, unknown> = yield call(getDataFromAsync, key);
  if (JSON.stringify(kept[key]) === mark) {
    const { isDone, answer } = yield* settle ? look() : lookTwice(look);
    // What is not known to have failed is not sent again.
    if (isDone === undefined) return settle ? yield* told(answer) : yield* tellUnclear();
    if (isDone) {
      yield call(saveDataToAsync, key, null);
      return answer;
    }
  }

  yield call(saveDataToAsync, key, mark);
  let answer: Answer<Reply> = yield* request<Reply>({ ...change, handles: 'all' }, action);
  if (!isDecided(answer)) {
    if (settle) {
      answer = yield* settle(answer);
      if (!isDecided(answer)) return yield* told(answer);
    } else {
      // Whoever answers with a reason has not changed anything a moment ago.
      const hasReason = answer.status < 500 && answer.response !== null;
      const { isDone, answer: found } = yield* hasReason ? look() : lookTwice(look);
      if (isDone === undefined) return yield* tellUnclear();
      answer = isDone
        ? found
        : { ...answer, isRefused: true, response: answer.response ?? ({} as Reply) };
    }
  }
  yield call(saveDataToAsync, key, null);
  return yield* told(answer);

  function* told(failed: Answer<Reply>) {
    yield* tellFailure(change, failed, action);
    return failed;
  }
}

function* tellUnclear() {
  yield put(setErrorCode(UNCLEAR_OUTCOME));
  return NOBODY_KNOWS;
}
