import type { Action } from 'redux';
import { call, delay, put } from 'redux-saga/effects';

import { type Answer, type Call, request, tellFailure } from '@/api/worker';
import { setErrorCode, UNCLEAR_OUTCOME } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';

import { getDataFromAsync, saveDataToAsync } from './storage';

/*
 * A change may reach the back end although its answer is lost, or the app is closed first. So the
 * device stores which change is on its way. Before the customer is told that it failed, and before
 * it is sent again, the back end is asked whether the change was made.
 */

interface Finding<Reply> {
  /** Undefined when it could not be found out. */
  isDone?: boolean;
  /** What was read. It replaces the lost answer if the change was made. */
  answer: Answer<Reply>;
}

interface Way<Reply> {
  /** Where the device keeps which change is on its way. */
  key: string;
  /** Identifies the change, where that is not the whole request. */
  mark?: unknown;
  /** Whether the answer itself tells if the change was made. Then nothing more is read. */
  isDecided: (answer: Answer<Reply>) => boolean;
  /** Finds out whether the change was done. */
  look: () => Generator<unknown, Finding<Reply>>;
  /** Replaces `look` after an answer that proves nothing. */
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

/** Replaces `request` for changes. A failure without a body means that the outcome is unknown. */
export function* sendOnce<Reply>(change: Call, action: Action<string>, way: Way<Reply>) {
  const { key, isDecided, look, settle } = way;
  const mark = JSON.stringify(way.mark ?? [action.type, change.query, change.body]);
  const kept: Record<string, unknown> = yield call(getDataFromAsync, key);
  if (JSON.stringify(kept[key]) === mark) {
    const { isDone, answer } = yield* settle ? look() : lookTwice(look);
    // The last attempt may have worked, so the change is not sent again.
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
      // A refusal with a reason has changed nothing just now, so one look is enough.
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
