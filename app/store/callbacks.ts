import { captureException } from '@/platform/monitoring';

type Callback = (...args: unknown[]) => unknown;

/**
 * Actions carry their callbacks beside the payload or in it, under several spellings. New ones use
 * `successCallback` and `errorCallback`.
 */
const SUCCESS = ['successcallback', 'sucesscallback'];
const ERROR = ['errorcallback', 'failurecallback'];

function findCallback(action: object, names: string[]): Callback | undefined {
  const { payload } = action as { payload?: unknown };
  for (const holder of [action, payload]) {
    if (typeof holder !== 'object' || holder === null) continue;
    for (const [name, value] of Object.entries(holder)) {
      if (typeof value === 'function' && names.includes(name.toLowerCase())) {
        return value as Callback;
      }
    }
  }
  return undefined;
}

/**
 * Calls a callback of a screen. If the callback throws, the error is reported and goes no further:
 * the request itself has already ended.
 */
export function notify(callback: Callback | null | undefined, ...args: unknown[]): void {
  if (!callback) return;
  try {
    Promise.resolve(callback(...args)).catch(captureException);
  } catch (error) {
    captureException(error);
  }
}

export const notifySuccess = (action: object, ...args: unknown[]): void =>
  notify(findCallback(action, SUCCESS), ...args);

/** Tells a caller that no answer will come, because a newer request has cancelled this one. */
export const notifyCancelled = (action: object): void =>
  notify(findCallback(action, ['cancelcallback']));

export const notifyError = (action: object, ...args: unknown[]): void =>
  notify(findCallback(action, ERROR), ...args);
