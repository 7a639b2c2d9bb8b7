/*
 * Holds a single flag that one action raises and another lowers; shows are not counted, so one
 * hide ends however many came before it.
 */
import { LOADER_HIDE, LOADER_SHOW } from '@/store/actionTypes';

interface LoaderState {
  isLoading: boolean;
}

declare module '@/store/types' {
  interface RootState {
    LoaderReducer: LoaderState;
  }
}

export function LoaderReducer(
  state: LoaderState = { isLoading: false },
  action: { type: string },
): LoaderState {
  switch (action.type) {
    case LOADER_SHOW:
      return { ...state, isLoading: true };
    case LOADER_HIDE:
      return { ...state, isLoading: false };
    default:
      return state;
  }
}
