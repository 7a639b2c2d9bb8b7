import type { Action, Store } from 'redux';

import type { SliceKey } from '@/store/sliceKeys';

/**
 * The whole state, one field for each slice. A subsystem says what its slices hold in the file that
 * defines them, so that the store needs to know no feature:
 *
 *     declare module '@/store/types' {
 *       interface RootState { cartReducer: CartState }
 *     }
 *
 * A slice that nobody has described yet is `unknown`.
 */
export interface RootState extends Record<SliceKey, unknown> {
  /** Kept by the persistence: true once the stored slices are back. */
  _persist?: { version: number; rehydrated: boolean };
}

/** An action as the store hands it on: a type and whatever fields its creator wrote. */
export interface AppAction extends Action<string> {
  [field: string]: unknown;
}

export type AppStore = Store<RootState, Action<string>>;
