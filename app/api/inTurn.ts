import { call } from 'redux-saga/effects';

/** For each record with pending changes: settles when the last of them has ended. */
const queues = new Map<string, Promise<unknown>>();

/**
 * Runs a change of a record, such as a basket, after the earlier ones have ended. Every answer
 * holds the whole record, so one that arrives out of order would undo a later change.
 */
export function* inTurn<Result>(recordId: string, change: () => Generator<unknown, Result>) {
  const before = queues.get(recordId);
  let release = () => {};
  const last = Promise.all([before, new Promise<void>((resolve) => (release = resolve))]);
  queues.set(recordId, last);
  void last.then(() => queues.get(recordId) === last && queues.delete(recordId));
  try {
    if (before) yield call(() => before);
    return yield* change();
  } finally {
    release();
  }
}

/** Waits until no change of the record is pending. Later changes don't wait for this caller. */
export function* afterChanges(recordId: string) {
  while (queues.has(recordId)) yield call(() => queues.get(recordId));
}
