import type { Action } from 'redux';

/** What each action changes; a row gets the state and its action, and answers the new fields. */
export type Changes<State> = Record<string, (state: State, action: never) => Partial<State>>;

/**
 * The reducer of a slice that is written as a table. Large slices join tables of several files:
 *
 *     export const cartReducer = reducerFrom(initialState, { ...lineChanges, ...couponChanges });
 */
export const reducerFrom =
  <State extends object>(initialState: State, changes: Changes<State>) =>
  (state: State = initialState, action: Action<string>): State => {
    if (!Object.hasOwn(changes, action.type)) return state;
    const changed = changes[action.type](state, action as never);
    return Object.keys(changed).length > 0 ? { ...state, ...changed } : state;
  };
