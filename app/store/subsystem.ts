import type { Action, Reducer } from 'redux';

import type { SliceKey } from '@/store/sliceKeys';

/** Runs for an action; a generator function, as redux-saga expects it. */
export type Worker<A extends Action = never> = (action: A) => unknown;

export type WatcherMode = 'latest' | 'every';

interface WatcherOptions {
  /**
   * What to put when the worker throws: the type of the failure action, or a function that makes
   * it. The action's error callback is called in any case.
   */
  failure?: string | ((error: unknown, action: never) => Action);
  /** Place among all watchers; matters only where several take the same action. */
  start?: number;
}

export interface Watcher extends WatcherOptions {
  name: string;
  actionType: string;
  mode: WatcherMode;
  worker: Worker;
}

export interface Subsystem {
  name: string;
  slices: Partial<Record<SliceKey, Reducer>>;
  watchers: Watcher[];
}

/** Every reducer fits, however narrowly it types its own state and actions. */
type ReducersBySliceKey = { [key in SliceKey]?: (state: never, action: never) => unknown };

interface SubsystemParts {
  name: string;
  slices?: ReducersBySliceKey;
  watchers?: Watcher[];
}

/**
 * What one subsystem adds to the store. Each has a file `store.ts` in its folder:
 *
 *     export const cartSubsystem = defineSubsystem({
 *       name: 'cart',
 *       slices: { cartReducer },
 *       watchers: [
 *         latest('addItemToCartSaga', ADD_ITEM_TO_CART, addItemToCart),
 *         latest('menuSaga', FETCH_MENU, fetchMenu, { failure: FETCH_MENU_ERROR }),
 *       ],
 *     });
 */
export function defineSubsystem({ name, slices = {}, watchers = [] }: SubsystemParts): Subsystem {
  return { name, slices: slices as unknown as Subsystem['slices'], watchers };
}

/** An action type, or a slice's action creator, which knows its own. */
type ActionType = string | { type: string };

const watcher =
  (mode: WatcherMode) =>
  <A extends Action>(
    name: string,
    actionType: ActionType,
    worker: Worker<A>,
    options: WatcherOptions = {},
  ): Watcher => ({
    ...options,
    name,
    actionType: typeof actionType === 'string' ? actionType : actionType.type,
    mode,
    worker: worker as Worker,
  });

/** Keeps only the run for the last action of its type: a newer action cancels the one going on. */
export const latest = watcher('latest');

/** Starts a run of its own for every action, side by side with those going on. */
export const every = watcher('every');
