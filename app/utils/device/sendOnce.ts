import type { Action } from 'redux';
import { call, delay, put } from 'redux-saga/effects';

import { type Answer, type Call, isGone, NOTHING, request, tellFailure } from '@/api/worker';
import { setErrorCode, UNCLEAR_OUTCOME } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';

import { keptList } from './keptList';

/*
 * A change may reach the back end although its answer is lost, or the app is closed first. So the
 * device lists the changes of which it does not know whether they were made. Before the customer is told
 * that one failed, and before the same one is sent again, the back end is asked.
 */

interface Finding<Reply> {
  /** Undefined when it could not be found out. */
  isDone?: boolean;
  /** What was read. It replaces the lost answer if the change was made. */
  answer: Answer<Reply>;
}

interface Way<Reply, Before> {
  /** Where the device keeps the list. */
  key: string;
  /** Identifies the change, where that is not the whole request. */
  mark?: unknown;
  /** What there was before the change, if that is needed to see later whether it was made. */
  before?: Before;
  /** What another change on the list would have found, had it been sent after this one. */
  after?: (before: Before) => Before;
  /** Whether the answer itself tells if the change was made. Then nothing more is read. */
  isDecided: (answer: Answer<Reply>) => boolean;
  /** Finds out whether the change was done. */
  look: (before: Before) => Generator<unknown, Finding<Reply>>;
  /** It does no harm to send it again, so that nobody is asked first. */
  isRepeatable?: boolean;
}

interface Note<Before> {
  mark: string;
  before: Before;
  /** When it was sent, in milliseconds. */
  at: number;
}

/** Who makes the same change after this time means another one, and has seen what became of the first. */
const REPEATED_WITHIN_MS = 60 * 60_000;

/** What older versions have left under the same key has no time. */
const recent = <Before>(notes: (Note<Before> | null)[]) =>
  notes.filter((note) => Date.now() - Number(note?.at) < REPEATED_WITHIN_MS) as Note<Before>[];

/** The back end itself has said no, and so has changed nothing. */
export const isRefusal = ({ status, response }: Answer): boolean =>
  status >= 400 && status < 500 && typeof response === 'object' && response !== null;

/** What became of a change. */
interface Outcome<Reply> {
  /** If the change was found to be made, what shows it; else the answer to the change itself. */
  answer: Answer<Reply>;
  /** What was read instead, if it does not show the change. */
  read?: Answer<Reply>;
  /** Nobody knows whether the change was made. */
  isUnclear?: boolean;
}

/** Sends a change, and finds out what became of it. The caller tells the customer. */
export function* sendNoted<Reply, Before = undefined>(
  change: Call,
  action: Action<string>,
  way: Way<Reply, Before>,
): Generator<unknown, Outcome<Reply>> {
  const { look, isDecided, after } = way;
  const notes = keptList<Note<Before>>(way.key);
  const mark = JSON.stringify(way.mark ?? [action.type, change.query, change.body]);
  const others = (all: Note<Before>[]) => recent(all).filter((note) => note.mark !== mark);
  const forget = (isMade: boolean) =>
    notes.change((all) =>
      others(all).map((note) => (isMade && after ? { ...note, before: after(note.before) } : note)),
    );

  function* lookTwice(before: Before) {
    const first = yield* look(before);
    if (first.isDone !== false || isGone(first.answer)) return first;
    yield delay(READ_LAG_MS);
    return yield* look(before);
  }

  const kept = (yield call(notes.read)) as Note<Before>[];
  const noted = way.isRepeatable ? undefined : recent(kept).find((note) => note.mark === mark);
  if (noted) {
    const isRecent = Date.now() - noted.at < READ_LAG_MS;
    const { answer, isDone } = yield* (isRecent ? lookTwice : look)(noted.before);
    // The last attempt may have worked, so the change is not sent again.
    if (isDone === undefined) return { answer, isUnclear: true };
    if (isDone) {
      yield call(forget, true);
      return { answer };
    }
  }

  const before = way.before as Before;
  yield call(notes.change, (all: Note<Before>[]) => [
    ...others(all),
    { mark, before, at: Date.now() },
  ]);
  const answer: Answer<Reply> = yield* request<Reply>({ ...change, handles: 'all' }, action);
  const isNo = isRefusal(answer);
  if (isDecided(answer)) {
    yield call(forget, !isNo);
    return { answer };
  }
  // A refusal has changed nothing just now, so one look is enough.
  const { answer: read, isDone } = yield* (isNo ? look : lookTwice)(before);
  // Without an answer, the change may still be on its way: it stays on the list.
  if (isDone || (isNo && isDone === false)) yield call(forget, isDone);
  return isDone ? { answer: read } : { answer, read, isUnclear: isDone === undefined };
}

/** Replaces `request` for changes. A failure without a body means that the outcome is unknown. */
export function* sendOnce<Reply>(
  change: Call,
  action: Action<string>,
  way: Way<Reply, undefined>,
): Generator<unknown, Answer<Reply>> {
  const { answer, read, isUnclear } = yield* sendNoted(change, action, way);
  if (isUnclear) {
    yield put(setErrorCode(UNCLEAR_OUTCOME));
    return NOTHING;
  }
  const counted = read
    ? { ...answer, isRefused: true, response: answer.response ?? ({} as Reply) }
    : answer;
  yield* tellFailure(change, counted, action);
  return counted;
}
