import {
  CommonActions,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import { Keyboard, Platform } from 'react-native';

import { stackNavigation } from './names';

type Params = Record<string, unknown>;

/** What the service needs of the single navigation container. */
export type TopLevelNavigator = Pick<
  NavigationContainerRef<ReactNavigation.RootParamList>,
  'dispatch' | 'getRootState'
>;

/** iOS leaves a blank gap where the keyboard was when a screen goes while it is still closing. */
const KEYBOARD_CLOSE_MILLIS = 500;

/** True from the container's first ready event on. */
export const isReadyRef: { current?: boolean } = {};

let navigator: TopLevelNavigator | undefined;
const waiting = new Set<() => void>();

function readyNavigator(): TopLevelNavigator | undefined {
  return isReadyRef.current ? navigator : undefined;
}

function setTopLevelNavigator(handle?: TopLevelNavigator | null): TopLevelNavigator | undefined {
  navigator = handle ?? navigator;
  return navigator;
}

/** Told by the shell when the container is ready; runs, in order, what waited for it. */
export function markNavigationReady(): void {
  isReadyRef.current = true;
  const calls = [...waiting];
  waiting.clear();
  calls.forEach((call) => call());
}

/** Runs `call` now, or as soon as the container is ready. Returns a way to withdraw it. */
export function whenNavigationReady(call: () => void): () => void {
  if (readyNavigator()?.getRootState()) {
    call();
    return () => undefined;
  }
  waiting.add(call);
  return () => waiting.delete(call);
}

/** Goes back to the route where it is already open, which closes what lies above it. */
function navigate(name: string, params?: Params): void {
  readyNavigator()?.dispatch(CommonActions.navigate(name, params, { pop: true }));
}

function navigateToPopup(screen: string, params?: Params): void {
  navigate(stackNavigation.PopUp, {
    screen,
    params,
    initialRoute: screen,
    orderType: params?.orderType,
  });
}

/** For links that may arrive while the app is still starting: waits for the container. */
function navigateToPopupForDL(screen: string, params?: Params): void {
  whenNavigationReady(() => setTimeout(() => navigateToPopup(screen, params), 0));
}

function navigateBack(): void {
  if (!readyNavigator()) return;
  const goBack = () => navigator?.dispatch(CommonActions.goBack());
  if (Platform.OS !== 'ios') {
    goBack();
    return;
  }
  Keyboard.dismiss();
  setTimeout(goBack, KEYBOARD_CLOSE_MILLIS);
}

function navigatePopToTop(): void {
  readyNavigator()?.dispatch(StackActions.popToTop());
}

function reset(name: string): void {
  const state: Partial<NavigationState> = { index: 0, routes: [{ name, key: `${name}-reset` }] };
  readyNavigator()?.dispatch(CommonActions.reset(state as NavigationState));
}

function replace(name: string, params?: Params): void {
  readyNavigator()?.dispatch(StackActions.replace(name, params));
}

function push(name: string, params?: Params): void {
  readyNavigator()?.dispatch(StackActions.push(name, params));
}

/**
 * Moves the user between routes from code that is no screen (workers, header buttons, link
 * handling). Calls made before the container is ready are dropped, except
 * `navigateToPopupForDL`, which waits.
 */
const navigationService = {
  setTopLevelNavigator,
  navigate,
  /** Says at the call what matters there: the stack above the named route goes. */
  closeCurrentStack: navigate,
  navigateToPopup,
  navigateToPopupForDL,
  navigateBack,
  navigatePopToTop,
  reset,
  replace,
  push,
};

export default navigationService;
