import {
  findFocusedRoute,
  getPathFromState,
  type NavigationState,
  type PartialRoute,
  type PartialState,
  type Route as FullRoute,
} from '@react-navigation/native';

import type { StoreRecord } from '@/records/store';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';

import { getPromosTitle } from './StackScreensUtils';

type State = PartialState<NavigationState>;
type Route = PartialRoute<FullRoute<string>>;

const inFront = ({ routes, index = routes.length - 1 }: State): Route | undefined => routes[index];

/** Changes the tabs in a navigation state and leaves the pages above them. */
const withTabs = (state: State, change: (tab: Route) => Route): State => ({
  ...state,
  routes: state.routes.map((route) =>
    route.name === stackNavigation.Tab && route.state
      ? { ...route, state: { ...route.state, routes: route.state.routes.map(change) } }
      : route,
  ),
});

const MENU_LINK = ['categoryName', 'itemName', 'storeid', 'ordertype', 'action'];

/** Whether the menu's route has a link that has yet to be followed. */
export const hasMenuLink = (params: object = {}): boolean =>
  Object.entries(params).some(([name, value]) => value && MENU_LINK.includes(name));

/** Drops all other parameters: only the app's own screens may set texts or clear the store. */
function menuLink(tab: Route): Route {
  if (!tab.params) return tab;
  const allowed = Object.entries(tab.params).filter(([name]) => MENU_LINK.includes(name));
  return { ...tab, params: Object.fromEntries(allowed) };
}

/**
 * What a link opens, with a way back: a page inside a tab is put above the tab's first page. The
 * home tab has hardly any such pages. Its home page gets the link's target as the parameters
 * `screen`, `params` and `path`, and acts on them.
 */
export const linkedState = (state: State): State =>
  withTabs(state, (tab) => {
    if (tab.name === tabNavigation.Order) return menuLink(tab);
    const page = tab.state && inFront(tab.state);
    if (!page) return tab;
    if (tab.name === tabNavigation.Home) {
      return {
        name: tab.name,
        params: { screen: page.name, params: page.params, path: page.path },
      };
    }
    return { ...tab, state: { routes: [{ name: getPromosTitle() }, page] } };
  });

interface StoreParams {
  /** The record of a card; a link has the id alone. */
  data?: StoreRecord;
  storeId?: string;
  storeName?: string;
  postCode?: string;
}

/** Names a store in the way of the chain's own links, so that a reload finds its page again. */
function storeQuery(params: StoreParams = {}): string {
  const { data, storeName, postCode, storeId = data?.id } = params;
  const named = Object.entries({ storeId, storeName, postCode }).filter(([, value]) => value);
  return named.length ? `?${new URLSearchParams(named as [string, string][])}` : '';
}

/**
 * What the browser's address bar shows. A page's other parameters are left out: they may be
 * private, and most are not texts.
 */
export const addressOf: typeof getPathFromState = (state, options) => {
  const page = findFocusedRoute(state as State);
  // The link to a member's account opens this page, not the tab.
  if (page?.name === stackNavigation.Account) return `/${tabNavigation.Account}`;

  const plain = withTabs(state as State, (tab) =>
    tab.state?.index
      ? tab
      : { ...tab, state: undefined, params: { ...tab.params, screen: undefined } },
  );
  const [path] = getPathFromState(plain, options).split('?');
  const isStore = page?.name === popUpNavigation.ModalStoreDetailsAU;
  return path.replace(/(.)\/$/, '$1') + (isStore ? storeQuery(page.params) : '');
};
