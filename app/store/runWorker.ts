import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';

import { captureException } from '@/platform/monitoring';
import { notifyError } from '@/store/callbacks';
import type { Watcher } from '@/store/subsystem';

function failureAction({ failure }: Watcher, error: unknown, action: Action): Action | undefined {
  if (typeof failure === 'function') return failure(error, action as never);
  return failure ? { type: failure } : undefined;
}

/**
 * Runs a worker. If it throws, only this run ends: the error is reported, the failure action is
 * put, the caller's error callback is called, and all watchers go on.
 */
export function* runWorker(watcher: Watcher, action: Action<string>) {
  try {
    yield call(watcher.worker, action as never);
  } catch (error) {
    captureException(error, { watcher: watcher.name, action: action.type });
    try {
      const failed = failureAction(watcher, error, action);
      if (failed) yield put(failed);
    } catch (secondError) {
      captureException(secondError, { watcher: watcher.name, action: action.type });
    }
    notifyError(action);
  }
}
