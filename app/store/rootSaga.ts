import { all, takeEvery, takeLatest } from 'redux-saga/effects';

import { allSubsystems } from '@/store/registry';
import { runWorker } from '@/store/runWorker';
import type { Watcher } from '@/store/subsystem';

const LAST = Number.MAX_SAFE_INTEGER;

const allWatchers = (): Watcher[] =>
  allSubsystems()
    .flatMap(({ watchers }) => watchers)
    .sort((one, other) => (one.start ?? LAST) - (other.start ?? LAST));

/** Starts every watcher. They listen as long as the store lives. */
export function* root() {
  yield all(
    allWatchers().map((watcher) => {
      const take = watcher.mode === 'every' ? takeEvery : takeLatest;
      return take(watcher.actionType, runWorker.bind(null, watcher));
    }),
  );
}
