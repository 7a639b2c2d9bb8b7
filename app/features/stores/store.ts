/*
 * Ties the action types of the stores feature to the sagas that answer them, and hands both to
 * `defineSubsystem` together with the two reducers. A watcher joins a name, an action type and a
 * handler; some also give a failure, which is either an action type or, for the status calls,
 * `storeStatusFailure`. The watchers are grouped by subject in arrays that are joined at the end,
 * so a new group does nothing until it is spread there too.
 */
import * as types from '@/store/actionTypes';
import { defineSubsystem, every, latest } from '@/store/subsystem';

import { contentWatchers } from './sagas/content';
import * as requests from './sagas/requests';
import {
  DistanceGoogleApiCall,
  NearbyStoresCall,
  StoreStatusApiCall,
  storeStatusFailure,
} from './sagas/search';
import { allStoresReducer } from './slices/allStoresReducer';
import { storesReducer } from './slices/storesReducer';

/**
 * The two status watchers share one handler and one failure, so a change to `StoreStatusApiCall`
 * reaches favourites as well. They differ in action type and in `every` against `latest`.
 */
const searchWatchers = [
  every('NearbyStoresSaga', types.NEARBY_STORES, NearbyStoresCall),
  every('DistanceGoogleApiSaga', types.DISTANCE_GOOGLE_API, DistanceGoogleApiCall, {
    failure: types.DISTANCE_GOOGLE_API_ERROR,
  }),
  every('StoreStatusApiSaga', types.STORE_STATUS, StoreStatusApiCall, {
    failure: storeStatusFailure,
  }),
  latest('favoriteStoreStatusApiSaga', types.FAVORITE_STORE_STATUS, StoreStatusApiCall, {
    failure: storeStatusFailure,
  }),
];

const detailsWatchers = [
  // Menu, page and cart may ask at once, for different times and stores: each gets its own answer.
  every(
    'getStoreStatusForTimeSaga',
    types.GET_STORE_STATUS_ON_TIME,
    requests.getStoreStatusForTimeCall,
  ),
  latest('getStoreDetailsSaga', types.GET_STORE_DETAILS, requests.getStoreDetails),
  latest('getRestaurantDetailsSaga', types.GET_RESTAURANT_DETAILS, requests.getRestaurantDetails),
  latest(
    'getContactUsRestaurantDetailsSaga',
    types.GET_CONTACT_US_RESTAURANT_DETAILS,
    requests.getContactUsRestaurantDetails,
  ),
  latest('setStoresFavouriteSaga', types.SET_STORE_FAVOURITE, requests.setStoreFavouriteCall),
  latest(
    'setStoresUnFavouriteSaga',
    types.SET_STORE_UN_FAVOURITE,
    requests.setStoreUnFavouriteCall,
  ),
];

/**
 * Only the last of these watchers names a failure action; the other four are registered without
 * one.
 */
const timeWatchers = [
  latest(
    'availableTimeSlotsApiSaga',
    types.STORE_AVAILABLE_TIME_SLOTS_REQUEST,
    requests.availableTimeSlotsApiCall,
  ),
  latest(
    'storeAvailableAllTimeSlotsApiSaga',
    types.STORE_AVAILABLE_ALL_TIME_SLOTS_REQUEST,
    requests.storeAvailableAllTimeSlotsApiCall,
  ),
  latest(
    'getStoreOrderCapacityData',
    types.GET_STORE_ORDER_CAPACITY,
    requests.getStoreOrderCapacity,
  ),
  latest(
    'getSpecialEventStoreOrderCapacityData',
    types.GET_SPECIAL_EVENT_STORE_ORDER_CAPACITY,
    requests.getSpecialEventStoreOrderCapacity,
  ),
  latest('getTimeAvaiableSlots', types.GET_TIME_SLOTS, requests.availableSlotsData, {
    failure: types.GET_TIME_SLOTS_ERROR,
  }),
];

/**
 * The key `storesReducer` is also the name under which `useFavourite` reads the slice from the
 * root state, so the two must change together.
 */
export const storesSubsystem = defineSubsystem({
  name: 'stores',
  slices: { storesReducer, allStoresReducer },
  watchers: [...searchWatchers, ...detailsWatchers, ...timeWatchers, ...contentWatchers],
});
