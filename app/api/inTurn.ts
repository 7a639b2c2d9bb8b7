import { call } from 'redux-saga/effects';

/** For each record with a change under way: the end of the last one in line. */
const queues = new Map<string, Promise<unknown>>();

/**
 * Runs a change of a record, a basket say, once those asked for before it have ended. Every answer
 * is the whole record, so one that overtook another would undo it.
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

/** Waits until no change of the record is under way, and holds none up. */
export function* afterChanges(recordId: string) {
  while (queues.has(recordId)) yield call(() => queues.get(recordId));
}
