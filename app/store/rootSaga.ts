import { hashKey } from '@tanstack/react-query';
import type { Action } from 'redux';
import type { Task } from 'redux-saga';
import { all, cancel, fork, take, takeEvery } from 'redux-saga/effects';

import { notifyCancelled, notifyError, notifySuccess } from '@/store/callbacks';
import { allSubsystems } from '@/store/registry';
import { runWorker } from '@/store/runWorker';
import type { Watcher } from '@/store/subsystem';

const LAST = Number.MAX_SAFE_INTEGER;

const allWatchers = (): Watcher[] =>
  allSubsystems()
    .flatMap(({ watchers }) => watchers)
    .sort((one, other) => (one.start ?? LAST) - (other.start ?? LAST));

type Asked = Action<string> & Partial<Record<string, unknown>>;

/** A key for what an action asks for: all its fields but the functions. */
const questionOf = (action: Asked): string => hashKey([action]);

/** The newer action, with callbacks that also answer the caller of the older one. */
function answeringBoth(older: Asked, newer: Asked): Asked {
  const both =
    (notify: typeof notifySuccess) =>
    (...answer: unknown[]) => {
      notify(older, ...answer);
      notify(newer, ...answer);
    };
  return {
    ...newer,
    successCallback: both(notifySuccess),
    errorCallback: both(notifyError),
    cancelCallback: both(notifyCancelled),
  };
}

/**
 * A newer action cancels the run of the older one. Whoever waits for the older one's answer
 * (`answerTo`) gets the newer answer if both ask the same, and otherwise hears that none will come.
 */
function* takeNewest(watcher: Watcher) {
  let asked: Asked | undefined;
  let running: Task | undefined;
  for (;;) {
    let action: Asked = yield take(watcher.actionType);
    if (asked && running?.isRunning()) {
      yield cancel(running);
      const isWaitedFor = 'cancelCallback' in asked;
      if (isWaitedFor && questionOf(asked) === questionOf(action))
        action = answeringBoth(asked, action);
      else notifyCancelled(asked);
    }
    asked = action;
    running = yield fork(runWorker, watcher, action);
  }
}

/** Starts every watcher. They listen as long as the store lives. */
export function* root() {
  yield all(
    allWatchers().map((watcher) =>
      watcher.mode === 'every'
        ? takeEvery(watcher.actionType, runWorker.bind(null, watcher))
        : fork(takeNewest, watcher),
    ),
  );
}
