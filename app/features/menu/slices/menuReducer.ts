/*
 * Holds the state of the menu, the search in it, the order's time, the dish in detail,
 * recommendations and favourites. Tables map action types to functions that return just the fields
 * to change, and `reducerFrom` makes one reducer of them. A fetched menu, or the empty one after a
 * failure, goes through `show`, which replaces the menu along with what is derived from it.
 * Recommendations are also kept in a form that can be matched to the next menu.
 */
import type { FlatMenu, MenuItem, Recommendation } from '@/records/menu';
import type { Fulfillment, StoreRecord, StoreStatus } from '@/records/store';
import * as types from '@/store/actionTypes';
import { reducerFrom, type Changes } from '@/store/reducerFrom';

import type * as actions from '../actions';
import { isItem } from '../rules/availability';
import { rootCategories } from '../rules/filter';
import { asRecommendedEntries, updatedRecommendedProducts } from '../rules/recommendations';
import { resultCatalogue } from '../rules/search';
import { initialMenuState, noMenu, type BuiltMenu, type MenuState } from './state';

type Sent<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>;

/** Shows a menu, and repeats the customer's search in it. */
function show(state: MenuState, menu: BuiltMenu): Partial<MenuState> {
  const { response, flatResponse } = menu;
  // These fields belong together: changing the menu without the search results or recommendations
  // would leave dishes on show that the new menu lacks. Without a search in progress the results
  // are the whole menu.
  return {
    menuResponse: menu.menuResponse,
    response,
    flatResponse,
    lastModified: menu.lastModified,
    exclusionsResponse: menu.exclusionsResponse,
    timeSpecificResponse: menu.timeSpecificResponse,
    timeSpecificItemResponse: menu.timeSpecificItemResponse,
    data: { categories: rootCategories(response) },
    recommendedProducts: updatedRecommendedProducts(state.recommendations, flatResponse),
    isSearching: Boolean(state.isSearching),
    searchResults: state.isSearching
      ? resultCatalogue(response, flatResponse, state.query ?? '')
      : response,
  };
}

const menuChanges: Changes<MenuState> = {
  // A store already in the state wins; the one in the action fills in only where `storeId` is
  // empty. The menu on show stays while the next one loads.
  [types.FETCH_MENU]: ({ storeId }, { exclusionPayload }: Sent<'fetchMenuAction'>) => ({
    isLoading: true,
    isFetchResponseLoaded: false,
    storeId: storeId || exclusionPayload?.storeId || '',
  }),
  [types.FETCH_MENU_SUCCESS]: (state, menu: BuiltMenu) => ({
    ...show(state, menu),
    error: false,
    isLoading: false,
    isFetchResponseLoaded: true,
    isMenuReset: false,
  }),
  // With 'a' on show, a failure of 'b' empties the menu, while a failure of 'a', or one without a
  // name, keeps it and just raises the error. Spreading a false or empty value adds no fields.
  [types.FETCH_MENU_ERROR]: (state, { catalogName }: { catalogName?: string }) => ({
    // The menu of another store must not stand in, with its prices, for the one that failed.
    ...(catalogName && catalogName !== state.response.id && show(state, noMenu)),
    error: true,
    isLoading: false,
    isFetchResponseLoaded: false,
    isMenuReset: false,
  }),
  // `menuResponse` and `lastModified` are left alone, so the next fetch may still reuse the
  // download. As the exclusions are emptied here, that happens only if the new ones are empty too.
  [types.RESET_MENU]: () => ({
    searchResults: [],
    isSearching: false,
    flatResponse: {},
    data: noMenu.data,
    exclusionsResponse: [],
    isMenuReset: true,
  }),
};

interface StatusOnTime {
  payload?: { storeid?: string; futureDateTimeInEpochFormat?: number | string };
  response: StoreStatus[];
}

/**
 * What is needed is taken by position: the store from the second place, the fulfilment from the
 * third.
 */
type OrderContext = [unknown, { store?: StoreRecord }, { fulfillment?: Fulfillment }];

const timeChanges: Changes<MenuState> = {
  [types.GET_STORE_STATUS_ON_TIME_SUCCESS]: (state, { payload, response }: StatusOnTime) => {
    const { asap, scheduled } = state.fulfillment;
    // The time may come as text or as a number; a missing or unreadable one becomes 0.
    const time = Number(payload?.futureDateTimeInEpochFormat) || 0;
    // While no store is set, an answer for any store is accepted.
    const isOtherStore = state.storeId !== '' && payload?.storeid !== state.storeId;
    const isScheduled = !asap && Boolean(scheduled?.time);
    // An answer for another store is dropped. So is one without a time when the order is
    // scheduled, as it would overwrite the chosen time with 0.
    if (isOtherStore || (isScheduled && !time)) return {};

    // An empty answer has no summary: the date is then undefined and the store counts as closed.
    const { timings, status } = response[0]?.summary ?? {};
    const isStoreOpen = status?.currentStatus?.toUpperCase() === 'OPEN';
    const date = timings?.scheduled?.date;
    // `scheduled` is replaced whole, not merged, so the earlier key is emptied; `asap` is carried
    // over.
    return { fulfillment: { asap, scheduled: { date, key: '', time, isStoreOpen } } };
  },
  [types.STORE_SCHEDULE_DATA]: (_, { payload }: { payload: OrderContext }) => {
    const [, { store }, { fulfillment = initialMenuState.fulfillment }] = payload;
    // Without a store the id becomes empty, which lets the next `FETCH_MENU` fill it in.
    return { fulfillment, storeId: store?.id || store?.storeId || '' };
  },
  // Only the time goes back to its initial value; the store stays.
  [types.RESET_FULFILLMENT]: () => ({ fulfillment: initialMenuState.fulfillment }),
};

const itemChanges: Changes<MenuState> = {
  [types.FETCH_ITEM_DETAILS]: (state, { payload }: Sent<'fetchItemDetailsAction'>) => ({
    // Whatever becomes of the request, no other dish's allergens may pass for this one's.
    ...(!isItem(state.currentItemDetails, payload.itemId) && {
      currentItemDetails: undefined,
      flatListData: undefined,
    }),
    isItemDetailsLoading: true,
  }),
  [types.FETCH_ITEM_DETAILS_SUCCESS]: (
    _,
    { detailsResponse, flatListData }: { detailsResponse: MenuItem; flatListData: FlatMenu },
  ) => ({ currentItemDetails: detailsResponse, flatListData, isItemDetailsLoading: false }),
  // Only the loading flag falls. Details of the same dish from an earlier fetch remain, while
  // those of another dish were dropped at the start.
  [types.FETCH_ITEM_DETAILS_ERROR]: () => ({ isItemDetailsLoading: false }),

  [types.RECOMMENDED_PRODUCT_SUCCESS]: (
    { flatResponse },
    { detailsResponse }: { detailsResponse: Recommendation[] },
  ) => {
    // The entries are stored beside the matched products because `show` matches them again
    // whenever the menu changes.
    const recommendations = asRecommendedEntries(detailsResponse);
    const recommendedProducts = updatedRecommendedProducts(recommendations, flatResponse);
    return { recommendations, recommendedProducts };
  },
  // Shares `error` with the menu fetch; of the actions handled here, only a successful menu fetch
  // lowers it.
  [types.RECOMMENDED_PRODUCT_FAILURE]: () => ({
    recommendations: [],
    recommendedProducts: [],
    error: true,
  }),
};

/**
 * Adding and removing have flags of their own. A success flag outlasts its request and stays up
 * until the matching reset action, so whoever reacts to it has to send that action. A failure ends
 * the loading and leaves the success flag as it was.
 */
const favouriteChanges: Changes<MenuState> = {
  [types.SET_ITEM_FAVOURITE]: () => ({ isItemFavouriteLoading: true }),
  [types.SET_ITEM_FAVOURITE_SUCCESS]: () => ({
    isItemFavouriteLoading: false,
    isItemFavouriteSuccess: true,
  }),
  [types.SET_ITEM_FAVOURITE_ERROR]: () => ({ isItemFavouriteLoading: false }),
  [types.RESET_ITEM_FAVOURITE_SUCCESS]: () => ({ isItemFavouriteSuccess: false }),
  [types.SET_ITEM_UN_FAVOURITE]: () => ({ isItemUnFavouriteLoading: true }),
  [types.SET_ITEM_UNFAVOURITE_SUCCESS]: () => ({
    isItemUnFavouriteLoading: false,
    isItemUnFavouriteSuccess: true,
  }),
  [types.SET_ITEM_UNFAVOURITE_ERROR]: () => ({ isItemUnFavouriteLoading: false }),
  [types.RESET_ITEM_UNFAVOURITE_SUCCESS]: () => ({ isItemUnFavouriteSuccess: false }),
};

const viewChanges: Changes<MenuState> = {
  // The query is stored so that `show` can run it again on a new menu.
  [types.UPDATE_SEARCH_RESULTS]: (state, { query }: Sent<'updateSearchResultsAction'>) => ({
    searchResults: resultCatalogue(state.response, state.flatResponse, query),
    query,
    isSearching: true,
    viewMode: 'search',
  }),
  // The query stays behind, but with `isSearching` false `show` no longer uses it.
  [types.CLEAR_SEARCH_RESULTS]: () => ({
    searchResults: [],
    viewMode: 'carousel',
    isSearching: false,
  }),
  // Kept apart from `viewMode`, which starting and clearing a search switch between 'search' and
  // 'carousel'.
  [types.SET_SELECTED_VIEW_MODE]: (_, { payload }: Sent<'setViewMode'>) => ({
    viewModeType: payload,
  }),
  [types.PLP_NAVIGATION_PARAM]: (_, { path }: Sent<'plpNavigationParamData'>) => ({
    navigationPath: path,
  }),
  [types.CLEAR_PLP_NAVIGATION_PARAM]: () => ({ navigationPath: null }),
};

/**
 * The tables are spread into one object, so an action type may stand in only one of them: a later
 * entry would silently replace an earlier one.
 */
export const menuReducer = reducerFrom(initialMenuState, {
  ...menuChanges,
  ...timeChanges,
  ...itemChanges,
  ...favouriteChanges,
  ...viewChanges,
});
