import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { Keyboard, Platform } from 'react-native';

import { afterClosing, closePagesFirst } from './closePages';
import { stackNavigation, tabNavigation } from './names';
import type { Opens, OpensPopUp, OpensUnderKey, RouteName } from './params';

type Params = Record<string, unknown>;
type AnyState = NavigationState | PartialState<NavigationState>;

/** What the service needs of the single navigation container. */
export type TopLevelNavigator = Pick<
  NavigationContainerRef<ReactNavigation.RootParamList>,
  'addListener' | 'canGoBack' | 'dispatch' | 'getRootState'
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

/** The shell calls this when the container is ready. Runs, in order, what waited for it. */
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

const isTab = (name: string) => Object.values<string>(tabNavigation).includes(name);

let isPopUp: (name: string) => boolean = () => false;

/** The navigators say here which routes are pop-ups, so that these open from everywhere. */
export function registerPopUps(isOne: (name: string) => boolean): void {
  isPopUp = isOne;
}

/** The open navigators below `state`, the one with the focused screen first. */
function openNavigators(state: AnyState | undefined): NavigationState[] {
  if (!state?.routes || state.stale !== false) return [];
  const focused = state.routes[state.index];
  const others = state.routes.filter((route) => route !== focused).reverse();
  return [
    ...openNavigators(focused?.state),
    state as NavigationState,
    ...others.flatMap((route) => openNavigators(route.state)),
  ];
}

const openTabs = (): NavigationState | undefined =>
  openNavigators(readyNavigator()?.getRootState()).find(({ type }) => type === 'tab');

/** The tab in front, also while something lies over the tabs. */
export function tabInFront(): string | undefined {
  const tabs = openTabs();
  return tabs?.routes[tabs.index].name;
}

/** The navigator that has the route: the nearest one from the focused screen outward. */
function navigatorOf(name: string): NavigationState | undefined {
  return openNavigators(readyNavigator()?.getRootState()).find(({ routeNames }) =>
    routeNames.includes(name),
  );
}

/** The name of the page that the customer looks at, or sees as soon as it is drawn. */
export function pageInFront(): string | undefined {
  const [front] = openNavigators(readyNavigator()?.getRootState());
  if (!front) return undefined;
  const { name, params } = front.routes[front.index];
  // The navigator of the pop-ups has no state of its own until it is drawn.
  return name === stackNavigation.PopUp ? (params as { screen?: string })?.screen : name;
}

export interface Page {
  name: string;
  params?: object;
}

/** The page in front and those below it, the uppermost first. */
export function pagesInFront(): Page[] {
  const root = readyNavigator()?.getRootState();
  const open = openNavigators(root);
  return open
    .slice(0, open.findIndex((one) => one === root) + 1)
    .flatMap(({ routes, index }) => routes.slice(0, index + 1).reverse());
}

/** Calls `tell` once navigation is ready and after every change. Returns a way to stop it. */
export function onPageChange(tell: () => void): () => void {
  let stop: (() => void) | undefined;
  const withdraw = whenNavigationReady(() => {
    stop = navigator?.addListener('state', tell);
    tell();
  });
  return () => {
    withdraw();
    stop?.();
  };
}

/**
 * Calls `tell` once the page that was opened with this parameter has closed. The page itself may never
 * have loaded, so it can't be relied on to say so.
 */
export function whenClosed(param: unknown, tell: () => void): void {
  let wasOpen = false;
  const stop = onPageChange(() => {
    const isOpen = openNavigators(readyNavigator()?.getRootState())
      .flatMap(({ routes }) => routes)
      .some(({ params }) => Object.values(params ?? {}).includes(param));
    if (wasOpen && !isOpen) {
      stop();
      tell();
    }
    wasOpen = isOpen;
  });
}

function dispatchTo(target: NavigationState, action: NavigationAction): void {
  navigator?.dispatch({ ...action, target: target.key });
}

/** Opens a route under a key of its own, so that two of the same name can lie on one another. */
function openInstance(stack: NavigationState, name: string, params?: Params, key?: string): void {
  const routeKey = `${name}-${key}`;
  const open = stack.routes.findIndex((route) => route.key === routeKey);
  const below = open === -1 ? stack.routes : stack.routes.slice(0, open);
  const routes = [...below, { key: routeKey, name, params }];
  dispatchTo(stack, CommonActions.reset({ ...stack, routes, index: below.length }));
}

/**
 * Goes back to the route if it is already open, which closes the pages above it; without `params`
 * that page keeps its own. Pop-ups open from everywhere, and a tab even before the tab bar exists.
 * An unknown name is ignored.
 */
function navigate(name: string, params?: Params, key?: string): void {
  // Some countries have the cart as a tab and as a page: whoever came from the tab returns to it.
  const holder = name === tabInFront() ? openTabs() : navigatorOf(name);
  if (holder) {
    // A tab's parameters tell what has just happened, so the next call replaces them.
    const options = { pop: true, merge: holder.type === 'stack' && !params };
    const open = () => dispatchTo(holder, CommonActions.navigate(name, params, options));
    if (holder.type === 'tab') closePagesFirst(navigator, open);
    else if (key) openInstance(holder, name, params, key);
    else open();
  } else if (isPopUp(name)) navigateToPopup(name, params);
  else if (isTab(name) && !tabInFront())
    navigateInside(stackNavigation.Tab, { screen: name, params });
}

/** Whether an open navigator has the route. Countries have different tabs. */
const isReachable = (name: string): boolean => navigatorOf(name) !== undefined;

/** Opens a root route that has a navigator of its own, at one of that navigator's routes. */
function navigateInside(name: string, params: Params): void {
  // This `pop` is for the inner navigator: it too returns to a route that is already open.
  const action = CommonActions.navigate(name, { ...params, pop: true }, { pop: true });
  readyNavigator()?.dispatch(action);
}

function navigateToPopup(screen: string, params?: Params): void {
  navigateInside(stackNavigation.PopUp, {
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

function goBack(): void {
  if (navigator?.canGoBack()) navigator.dispatch(CommonActions.goBack());
}

/** Set while a page is about to close on an iPhone: whoever presses "back" again means the same page. */
let isClosing = false;

function navigateBack(): void {
  if (!readyNavigator() || isClosing) return;
  if (Platform.OS !== 'ios') {
    goBack();
    return;
  }
  Keyboard.dismiss();
  setTimeout(() => {
    isClosing = false;
    goBack();
  }, KEYBOARD_CLOSE_MILLIS);
  // Not at once: to close two pages, callers call twice in a row.
  queueMicrotask(() => (isClosing = true));
}

function navigatePopToTop(): void {
  readyNavigator()?.dispatch(StackActions.popToTop());
}

/** Closes every page and pop-up, in all stacks: the first page of the tab in front stays. */
function closeAllPages(): void {
  closePagesFirst(readyNavigator(), () => {
    for (const open of openNavigators(readyNavigator()?.getRootState())) {
      if (open.type === 'stack' && open.index > 0) dispatchTo(open, StackActions.popToTop());
    }
  });
}

/** Makes the route the only one. A tab stays among the others, with nothing open above it. */
function reset(name: string): void {
  const root = readyNavigator()?.getRootState();
  if (!root) return;
  if (isTab(name)) {
    const tabs = root.routes.find((route) => route.name === stackNavigation.Tab);
    const route = { name: stackNavigation.Tab, key: tabs?.key, state: { routes: [{ name }] } };
    dispatchTo(root, CommonActions.reset({ index: 0, routes: [route] }));
    return;
  }
  const holder = navigatorOf(name);
  if (holder) dispatchTo(holder, CommonActions.reset({ index: 0, routes: [{ name }] }));
}

function replace(name: string, params?: Params): void {
  readyNavigator()?.dispatch(StackActions.replace(name, params));
}

function push(name: string, params?: Params): void {
  readyNavigator()?.dispatch(StackActions.push(name, params));
}

/**
 * Moves the user between routes, from screens as from workers and links. Calls made before the
 * container is ready are dropped, except `navigateToPopupForDL`, which waits.
 */
const navigationService = {
  setTopLevelNavigator,
  isReachable,
  navigate: afterClosing(navigate) as OpensUnderKey,
  /** The same as `navigate`, for callers that want the pages above the route closed. */
  closeCurrentStack: afterClosing((name: string, params?: Params) =>
    navigate(name, params),
  ) as Opens,
  navigateToPopup: afterClosing(navigateToPopup) as OpensPopUp,
  navigateToPopupForDL: navigateToPopupForDL as OpensPopUp,
  navigateBack: afterClosing(navigateBack),
  navigatePopToTop: afterClosing(navigatePopToTop),
  closeAllPages: afterClosing(closeAllPages),
  reset: afterClosing(reset) as (name: RouteName) => void,
  replace: afterClosing(replace) as Opens,
  push: afterClosing(push) as Opens,
};

export default navigationService;
