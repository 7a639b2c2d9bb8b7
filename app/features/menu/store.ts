/*
 * Assembles the menu feature for the store: its reducers, and the watchers that tie action types
 * to sagas. A dispatched action reaches its saga through a watcher, and the slices take up the
 * actions that report the outcome. Importing the module also hands the time-window helpers to the
 * ports.
 */
import * as types from '@/store/actionTypes';
import { defineSubsystem, every, latest } from '@/store/subsystem';
import { connectHelpers } from '@/utils/ports';

import { nutritionSlices, nutritionWatchers } from './nutrition/contentSlices';
import { getSpecialEventItemAvailability } from './sagas/eventStock';
import { fetchMenu, menuFailure } from './sagas/fetchMenu';
import * as requests from './sagas/requests';
import { menuReducer } from './slices/menuReducer';
import { specialEventReducer } from './slices/specialEventReducer';
import { renderPopUpModal } from './timeWindows/alerts';
import * as expiry from './timeWindows/expiry';

// Runs on import. The spread passes on everything `expiry` exports, so renaming an export there
// also renames the port's helper.
connectHelpers({ dynamicMenu: { ...expiry, renderPopUpModal } });

/**
 * `failure` is given either as an imported handler, as for the menu, or as an action type, as for
 * event stock.
 */
export const menuSubsystem = defineSubsystem({
  name: 'menu',
  slices: { menuReducer, specialEventReducer, ...nutritionSlices },
  watchers: [
    latest('menuSaga', types.FETCH_MENU, fetchMenu, { failure: menuFailure }),
    latest(
      'specialEventSaga',
      types.GET_SPECIAL_EVENT_ITEM_AVAILABILITY,
      getSpecialEventItemAvailability,
      { failure: types.GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR },
    ),
    latest('itemDetailsSaga', types.FETCH_ITEM_DETAILS, requests.fetchItemDetails),
    latest('recommendedProductSaga', types.RECOMMENDED_PRODUCT, requests.recommendedProduct),
    latest('addItemToFavouriteSaga', types.SET_ITEM_FAVOURITE, requests.addItemToFavouriteCart),
    latest('addItemUnFavouriteSaga', types.SET_ITEM_UN_FAVOURITE, requests.addItemUnFavouriteCall),
    every('searchResultsSaga', types.UPDATE_SEARCH_RESULTS, requests.handOnSearchResults),
    ...nutritionWatchers,
  ],
});
