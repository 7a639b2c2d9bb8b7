/*
 * Keeps two visibility flags in one Redux slice, each replaced by the value its own action
 * carries. Both start as true, so splash screen and banner count as shown until an action says
 * otherwise.
 */
import { SET_SMART_BANNER, SET_SPLASHSCREEN_VIEW } from '@/store/actionTypes';

interface SplashLoaderState {
  showSplashScreen: boolean;
  showSmartBanner: boolean;
}

/**
 * Declaration merging adds the slice to the shared RootState, so the store's types need no import
 * from here.
 */
declare module '@/store/types' {
  interface RootState {
    splashLoaderReducer: SplashLoaderState;
  }
}

type SplashLoaderAction =
  | { type: typeof SET_SPLASHSCREEN_VIEW; showSplashScreen: boolean }
  | { type: typeof SET_SMART_BANNER; showSmartBanner: boolean };

const initialState: SplashLoaderState = { showSplashScreen: true, showSmartBanner: true };

export function splashLoaderReducer(
  state = initialState,
  action: SplashLoaderAction,
): SplashLoaderState {
  switch (action.type) {
    case SET_SPLASHSCREEN_VIEW:
      return { ...state, showSplashScreen: action.showSplashScreen };
    case SET_SMART_BANNER:
      return { ...state, showSmartBanner: action.showSmartBanner };
    // Other actions get the same object back, so selectors see no change.
    default:
      return state;
  }
}
