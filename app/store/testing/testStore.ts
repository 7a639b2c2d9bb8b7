import type { Action, StoreEnhancer } from 'redux';
import type { Persistor } from 'redux-persist';

import { newStore, registerSubsystems } from '@/store/createStore';
import type { KeyValueStorage } from '@/store/handle';
import type { Subsystem } from '@/store/subsystem';
import type { AppAction, AppStore } from '@/store/types';

export function memoryStorage(stored: Record<string, string> = {}): KeyValueStorage {
  return {
    getItem: async (key) => stored[key] ?? null,
    setItem: async (key, value) => {
      stored[key] = value;
    },
    removeItem: async (key) => {
      delete stored[key];
    },
  };
}

/** Lets every worker run on until it waits for something outside the test. */
export const settle = (milliseconds = 0): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The real store with the given subsystems, and the actions that pass through it:
 *
 *     const { store, actions } = testStore([cartSubsystem]);
 *     store.dispatch(addItemToCartAction(…));
 *     await settle();
 *     expect(actions.at(-1)).toMatchObject({ type: ADD_ITEM_TO_CART_SUCCESS });
 */
export function testStore(
  subsystems: Subsystem[] = [],
  storage: KeyValueStorage = memoryStorage(),
): { store: AppStore; persistor: Persistor; actions: AppAction[]; rehydrated: Promise<void> } {
  const actions: AppAction[] = [];
  registerSubsystems(subsystems);
  const recorder: StoreEnhancer = (create) => (reducer, initial) => {
    const recording = (state: unknown, action: Action<string>) => {
      if (!/^(@@|persist\/)/.test(action.type)) actions.push(action as AppAction);
      return reducer(state as never, action as never);
    };
    return create(recording as typeof reducer, initial);
  };
  const { store, persistor } = newStore(storage, recorder);
  const rehydrated = new Promise<void>((resolve) => {
    const check = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(check);
    check();
  });
  return { store, persistor, actions, rehydrated };
}
