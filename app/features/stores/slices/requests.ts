/*
 * Answers actions about single stores by returning just the fields that change. A request moves
 * through a start, a success and a failure action, and `changesOfRequest` builds those three
 * handlers from the names of its fields. Handlers are written out by hand where a request needs
 * something else, such as keeping old data or emptying it at the start. The tables are joined in
 * `requestChanges`, and wherever two entries have the same action type, the later one counts.
 */
import type { OrderCapacity } from '@/records/store';
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';

import type { DeliveryLocalization, setDaySchedule } from '../actions';
import { type Answered, changesOfRequest } from './answers';
import type { StoresState } from './state';

/** The state of a capacity request. Without an answer the capacity is empty again. */
const capacity = (
  state: 'none' | 'loading' | 'success' | 'failure',
  orderCapacity: OrderCapacity = {},
): Partial<StoresState> => ({
  orderCapacity,
  isOrderCapacityLoading: state === 'loading',
  isOrderCapacitySuccess: state === 'success',
  isOrderCapacityFailure: state === 'failure',
});

/**
 * The order of entries matters here. The handwritten start and failure handlers for restaurant
 * details have the same keys as two that `changesOfRequest` has just generated, and in an object
 * literal the later key wins. Moved above that spread, they would be replaced without any error.
 */
const detailsChanges: Changes<StoresState> = {
  ...changesOfRequest({
    actions: [
      types.GET_STORE_DETAILS,
      types.GET_STORE_DETAILS_SUCCESS,
      types.GET_STORE_DETAILS_FAILURE,
    ],
    loading: 'isStoreDetailsLoading',
    error: 'selectedStoreDetailsDLError',
    field: 'selectedStoreDetailsDL',
    from: 'payload',
  }),
  // Brings the three fields of this request back to the values they have in `initialState`, the
  // loading flag included.
  [types.RESET_STORE_DETAILS]: () => ({
    selectedStoreDetailsDL: {},
    isStoreDetailsLoading: false,
    selectedStoreDetailsDLError: false,
  }),

  ...changesOfRequest({
    actions: [
      types.GET_RESTAURANT_DETAILS,
      types.GET_RESTAURANT_DETAILS_SUCCESS,
      types.GET_RESTAURANT_DETAILS_FAILURE,
    ],
    loading: 'isRestaurantDetailsLoading',
    error: 'selectedRestaurantDetailsDLError',
    field: 'selectedRestaurantDetailsDL',
    from: 'payload',
  }),
  // The store seen before must not stand in for one that cannot be had.
  [types.GET_RESTAURANT_DETAILS]: () => ({
    selectedRestaurantDetailsDL: {},
    isRestaurantDetailsLoading: true,
    selectedRestaurantDetailsDLError: false,
  }),
  // The details stay as the start of the request left them, which is empty. `isRestaurantUnknown`
  // is written on every failure, so one without `isUnknown` sets it to undefined and wipes a true
  // from an earlier failure. Read it together with the error flag.
  [types.GET_RESTAURANT_DETAILS_FAILURE]: (_, { isUnknown }: { isUnknown?: boolean }) => ({
    isRestaurantDetailsLoading: false,
    selectedRestaurantDetailsDLError: true,
    isRestaurantUnknown: isUnknown,
  }),
  // Differs from the start of a request only in the loading flag, which is false here.
  [types.RESET_RESTAURANT_DETAILS]: () => ({
    selectedRestaurantDetailsDL: {},
    isRestaurantDetailsLoading: false,
    selectedRestaurantDetailsDLError: false,
  }),

  ...changesOfRequest({
    actions: [
      types.GET_CONTACT_US_RESTAURANT_DETAILS,
      types.GET_CONTACT_US_RESTAURANT_DETAILS_SUCCESS,
      types.GET_CONTACT_US_RESTAURANT_DETAILS_FAILURE,
    ],
    loading: 'isContactUsRestaurantDetailsLoading',
    error: 'selectedContactUsRestaurantDetailsError',
    field: 'selectedContactUsRestaurantDetails',
    from: 'payload',
  }),
  ...changesOfRequest({
    actions: [
      types.GET_STORES_DETAILS_CONTENT_FULL,
      types.GET_STORES_DETAILS_CONTENT_FULL_SUCCESS,
      types.GET_STORES_DETAILS_CONTENT_FULL_FAILURE,
    ],
    loading: 'isStoreDetailsContentLoading',
    error: 'storeDetailsContentFullError',
    field: 'storeDetailsContentFull',
  }),
};

/**
 * Each of the two generated slot requests has its own data, loading and error fields, so one can
 * be under way without touching the other.
 */
const timeChanges: Changes<StoresState> = {
  ...changesOfRequest({
    actions: [
      types.STORE_AVAILABLE_TIME_SLOTS_REQUEST,
      types.STORE_AVAILABLE_TIME_SLOTS_SUCCESS,
      types.STORE_AVAILABLE_TIME_SLOTS_FAILURE,
    ],
    loading: 'isStoreTimeSlotsLoading',
    error: 'storeAvilableTimeSlotsError',
    field: 'storesAvilableTimeSlots',
  }),
  ...changesOfRequest({
    actions: [
      types.STORE_AVAILABLE_ALL_TIME_SLOTS_REQUEST,
      types.STORE_AVAILABLE_ALL_TIME_SLOTS_SUCCESS,
      types.STORE_AVAILABLE_ALL_TIME_SLOTS_FAILURE,
    ],
    loading: 'isStoreAllTimeSlotsLoading',
    error: 'storeAvilableAllTimeSlotsError',
    field: 'storesAvilableAllTimeSlots',
  }),

  // Only the flag changes, so slots from an earlier answer can still be read until the next one
  // comes.
  [types.GET_TIME_SLOTS]: () => ({ timeSlotsLoader: true }),
  [types.GET_TIME_SLOTS_SUCCESS]: (_, { response }: Answered<unknown>) => ({
    timeSlotsData: response,
    timeSlotsLoader: false,
  }),
  // There is no error flag for this request. A failure shows as undefined data, while the state
  // before any request holds an empty object, so readers have to cope with both.
  [types.GET_TIME_SLOTS_ERROR]: () => ({ timeSlotsData: undefined, timeSlotsLoader: false }),

  // These three move a single flag. Success and failure leave the same state behind, so the
  // outcome can't be read from it.
  [types.ORDER_READY_DATETIME_UPDATE]: () => ({ updateOrderDateTimeLoading: true }),
  [types.ORDER_READY_DATETIME_UPDATED_SUCCESS]: () => ({ updateOrderDateTimeLoading: false }),
  [types.ORDER_READY_DATETIME_UPDATED_ERROR]: () => ({ updateOrderDateTimeLoading: false }),

  // With no second argument `capacity` falls back to an empty object, so starting a request also
  // drops the capacity known before. The result is `orderCapacity` {}, loading true, success false
  // and failure false.
  [types.GET_STORE_ORDER_CAPACITY]: () => capacity('loading'),
  // Uses the same four fields as the plain capacity request, so starting either one empties what
  // the other has brought.
  [types.GET_SPECIAL_EVENT_STORE_ORDER_CAPACITY]: () => capacity('loading'),
  // An undefined response still counts as a success, with an empty capacity from the default
  // parameter.
  [types.GET_STORE_ORDER_CAPACITY_SUCCESS]: (_, { response }: Answered<OrderCapacity>) =>
    capacity('success', response),
  [types.GET_STORE_ORDER_CAPACITY_FAILURE]: () => capacity('failure'),
  // "none" matches none of the three comparisons in `capacity`, so all flags are false and the
  // capacity is empty, as in `initialState`.
  [types.RESET_STORE_ORDER_CAPACITY]: () => capacity('none'),
  [types.SET_DAY_SCHEDULE]: (_, { payload }: ReturnType<typeof setDaySchedule>) => ({
    daySchedule: payload.schedule,
  }),
};

/**
 * Marking and unmarking a favourite have separate flags. Only the progress is kept here; the list
 * of favourite stores is not touched.
 */
const favouriteChanges: Changes<StoresState> = {
  [types.SET_STORE_FAVOURITE]: () => ({ isStoreFavouriteLoading: true }),
  [types.SET_STORE_FAVOURITE_SUCCESS]: () => ({
    isStoreFavouriteLoading: false,
    isStoreFavouriteSuccess: true,
  }),
  [types.SET_STORE_FAVOURITE_ERROR]: () => ({
    isStoreFavouriteLoading: false,
    isStoreFavouriteError: true,
  }),
  [types.SET_STORE_UN_FAVOURITE]: () => ({ isStoreUnFavouriteLoading: true }),
  [types.SET_STORE_UN_FAVOURITE_SUCCESS]: () => ({
    isStoreUnFavouriteLoading: false,
    isStoreUnFavouriteSuccess: true,
  }),
  [types.SET_STORE_UN_FAVOURITE_ERROR]: () => ({
    isStoreUnFavouriteLoading: false,
    isStoreUnFavouriteError: true,
  }),
};

const localizationChanges: Changes<StoresState> = {
  // The tables loaded so far stay in place while more are fetched; only the flags change.
  [types.GET_DELIVERY_LOCATION_LOCALIZATION]: () => ({
    isDeliveryLocalizationLoading: true,
    isDeliveryLocalizationSuccess: false,
  }),
  // Merges one level deep. An answer with only `postalCodes` keeps the `prefectures` already
  // there, but replaces the whole `postalCodes` table instead of adding to it.
  [types.GET_DELIVERY_LOCATION_LOCALIZATION_SUCCESS]: (
    { deliveryLocalization },
    { response }: Answered<Partial<DeliveryLocalization>>,
  ) => ({
    deliveryLocalization: { ...deliveryLocalization, ...response },
    isDeliveryLocalizationLoading: false,
    isDeliveryLocalizationSuccess: true,
  }),
  // Leaves both flags false, just as before the first request, and keeps the tables from earlier
  // answers.
  [types.GET_DELIVERY_LOCATION_LOCALIZATION_FAILURE]: () => ({
    isDeliveryLocalizationLoading: false,
    isDeliveryLocalizationSuccess: false,
  }),
};

/** What was asked about single stores, their times and the customer's favourites. */
export const requestChanges: Changes<StoresState> = {
  ...detailsChanges,
  ...timeChanges,
  ...favouriteChanges,
  ...localizationChanges,
};
