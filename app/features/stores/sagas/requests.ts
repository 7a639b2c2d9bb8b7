/*
 * Builds the sagas that ask for store status, details, favourites, time slots and order capacity.
 * Apart from `availableSlotsData`, each is a description handed to `apiWorker`: an endpoint, how
 * the request is read from the action, and what to dispatch for a good or bad answer. Where an
 * answer is reshaped, `success` and `reply` use the same converter, so both give out the same
 * form. The sagas share no state and need no order among themselves.
 */
import { put } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { type Answer, apiWorker, is200, request } from '@/api/worker';
import { withSwitches } from '@/api/withSwitches';
import { getCustomerInfo, memberListChanged } from '@/auth/memberActions';
import { storeStatusErrorCode } from '@/config/sharedConstants';
import type { FavouriteStore } from '@/records/profile';
import type {
  OrderCapacity,
  StoreDetailsReply,
  StoreRecord,
  StoreStatus,
  StoreSummary,
} from '@/records/store';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';

import type * as actions from '../actions';
import { modifyStoresData } from '../rules/storeDetails';

const { storeStatus } = endpointCatalogue;

/**
 * Looks up an action's type through its creator's name, so a payload changed in `../actions` shows
 * up here as a type error and not as a wrong query.
 */
type Asked<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>;
type StatusOnTime = Asked<'getStoreStatusForTimeSaga'>;

/**
 * The answer is a bare summary that does not say whose it is, so store, service and channel come
 * from the request. Asking with `storeid: '7'` and service `pickup` gives a list of one: `storeId:
 * '7'`, `pickup` and the summary.
 */
const asStatusList = (
  summary: StoreSummary,
  { payload: { data } }: StatusOnTime,
): StoreStatus[] => [
  { storeId: data.storeid, service: data.service, channel: data.channel, summary },
];

/** What a store can do at a certain time. */
export const getStoreStatusForTimeCall = apiWorker<StatusOnTime, StoreSummary>({
  endpoint: storeStatus.storeStatusForTime,
  query: ({ payload }) => payload.data,
  handles: storeStatusErrorCode,
  success: (summary, action) => ({
    type: types.GET_STORE_STATUS_ON_TIME_SUCCESS,
    payload: action.payload.data,
    response: asStatusList(summary, action),
  }),
  reply: asStatusList,
  failure: types.GET_STORE_STATUS_ON_TIME_ERROR,
});

// ---- Details

const hasDetails = ({ status, response }: Answer<StoreDetailsReply>) =>
  status < 400 && Boolean(response?.basicDetails?.id);

/**
 * A status below 400 is not enough: `hasDetails` also wants an id in `basicDetails`, so a 200 with
 * an empty body counts as a failure.
 */
export const getStoreDetails = apiWorker<Asked<'getStoreDetails'>, StoreDetailsReply>({
  endpoint: storeStatus.storeDetails,
  query: ({ payload }) => ({ storeId: payload.storeId }),
  handles: 'all',
  succeeds: hasDetails,
  success: (details) => ({
    type: types.GET_STORE_DETAILS_SUCCESS,
    payload: modifyStoresData(details),
  }),
  reply: modifyStoresData,
  failure: types.GET_STORE_DETAILS_FAILURE,
});

/**
 * Finds the store by name and post code instead of by id. The failure is worked out from the
 * answer: a 404 with a body gives `isUnknown: true`, while a 404 with `null` or a 500 gives false.
 */
export const getRestaurantDetails = apiWorker<Asked<'getRestaurantDetails'>, StoreDetailsReply>({
  endpoint: storeStatus.restaurantDetails,
  query: ({ payload: { storeName, postCode } }) => ({ storeName, postCode }),
  handles: 'all',
  succeeds: hasDetails,
  success: (details) => ({
    type: types.GET_RESTAURANT_DETAILS_SUCCESS,
    payload: modifyStoresData(details),
  }),
  reply: modifyStoresData,
  // No answer at all is a 404 too, but one without a body.
  failure: ({ status, response }) => ({
    type: types.GET_RESTAURANT_DETAILS_FAILURE,
    isUnknown: status === 404 && response !== null,
  }),
});

export const getContactUsRestaurantDetails = apiWorker<
  Asked<'getContactUSRestaurantDetails'>,
  StoreRecord[]
>({
  endpoint: storeStatus.contactUsRestaurantDetails,
  handles: 'all',
  success: (payload) => ({ type: types.GET_CONTACT_US_RESTAURANT_DETAILS_SUCCESS, payload }),
  failure: types.GET_CONTACT_US_RESTAURANT_DETAILS_FAILURE,
});

// ---- Favourites

/** Brings the new list of favourites into the profile. */
const refreshCustomer = ({ customerId, tenantId }: { customerId: string; tenantId: string }) =>
  getCustomerInfo({ customerId, tenantId, updateUserData: true });

/**
 * Only the id comes from the request data; the rest is copied from the store sent along with the
 * action. Without that store the entry still has its id, and the other fields are undefined. Of
 * several addresses the first is used.
 */
const asFavourite = ({
  data,
  store = {},
}: Asked<'setStoresFavourite'>['payload']): FavouriteStore => ({
  storeBasic: {
    id: data.storeId,
    dname: store.name,
    amenities: store.amenities,
    address: store.addresses?.[0]?.address,
    location: store.location,
  },
});

export const setStoreFavouriteCall = apiWorker<Asked<'setStoresFavourite'>>({
  endpoint: endpointCatalogue.addStoreToFav,
  query: ({ payload }) => ({ customerId: payload.customerId }),
  headers: ({ payload }) => memberHeaders(payload),
  body: ({ payload }) => payload.data,
  succeeds: is200,
  // The answer's body is ignored, so the new entry is built from the action. It is listed before
  // the refresh, so that the change does not depend on the profile having been read again.
  success: (_, { payload }) => [
    { type: types.SET_STORE_FAVOURITE_SUCCESS },
    memberListChanged({ list: 'favouriteStores', entry: asFavourite(payload) }),
    refreshCustomer(payload),
  ],
  failure: types.SET_STORE_FAVOURITE_ERROR,
});

export const setStoreUnFavouriteCall = apiWorker<Asked<'setStoresUnFavourite'>>({
  endpoint: endpointCatalogue.removeStoreToFav,
  query: ({ payload: { customerId, storeId } }) => ({ customerId, storeId }),
  headers: ({ payload }) => memberHeaders(payload),
  succeeds: is200,
  // Removing needs no store record: the id alone names the entry that is gone.
  success: (_, { payload }) => [
    { type: types.SET_STORE_UN_FAVOURITE_SUCCESS },
    memberListChanged({ list: 'favouriteStores', gone: payload.storeId }),
    refreshCustomer(payload),
  ],
  failure: types.SET_STORE_UN_FAVOURITE_ERROR,
});

// ---- Times

export const availableTimeSlotsApiCall = apiWorker<Asked<'getAvailableTimeSlotsApiSaga'>>({
  endpoint: endpointCatalogue.storeAvailableTimeSlots,
  query: ({ payload }) => payload.data,
  success: types.STORE_AVAILABLE_TIME_SLOTS_SUCCESS,
  failure: types.STORE_AVAILABLE_TIME_SLOTS_FAILURE,
});

export const storeAvailableAllTimeSlotsApiCall = apiWorker<
  Asked<'getAvailableAllTimeSlotsApiSaga'>
>({
  endpoint: endpointCatalogue.storeAvailableAllTimeSlots,
  query: ({ payload }) => payload.data,
  success: types.STORE_AVAILABLE_ALL_TIME_SLOTS_SUCCESS,
  failure: types.STORE_AVAILABLE_ALL_TIME_SLOTS_FAILURE,
});

/**
 * Both capacity requests dispatch the same action types, so a reducer cannot tell from the type
 * which endpoint answered.
 */
const capacityOf = (endpoint: (typeof storeStatus)['orderCapacity']) =>
  apiWorker<Asked<'getStoreOrderCapacityAction'>, OrderCapacity>({
    endpoint,
    query: ({ payload: { storeId, dateTimeEpoch } }) => ({ storeId, dateTimeEpoch }),
    headers: () => null,
    handles: 'all',
    success: types.GET_STORE_ORDER_CAPACITY_SUCCESS,
    failure: types.GET_STORE_ORDER_CAPACITY_FAILURE,
  });

export const getStoreOrderCapacity = capacityOf(storeStatus.orderCapacity);
export const getSpecialEventStoreOrderCapacity = capacityOf(storeStatus.specialEventOrderCapacity);

/** Slots for a special event. The caller is told the code of a refusal. */
export function* availableSlotsData(action: Asked<'getTimeAvailableSlots'>) {
  // The endpoint depends on the payload, so it is worked out anew for each action.
  const endpoint = withSwitches(endpointCatalogue.cartItemsTimeslotAvailability, action.payload);
  const { status, response, isRefused, error } = yield* request<{ errors?: { code?: string }[] }>(
    { endpoint, body: action.payload.data, headers: null, handles: 'all' },
    action,
  );
  // The range alone does not decide: an answer marked as refused fails even with a 2xx status.
  if (!isRefused && status >= 200 && status < 300) {
    // Dispatched before the caller is told, so its callback already finds the slots in the store.
    yield put({ type: types.GET_TIME_SLOTS_SUCCESS, response });
    notifySuccess(action, response);
    return;
  }
  yield put({ type: types.GET_TIME_SLOTS_ERROR });
  // The first error's code wins, then the whole body, then the error. `{ errors: [{ code: 'E1' }]
  // }` gives `E1`, an empty `errors` list gives the body itself, and a `null` body gives `error`.
  notifyError(action, response?.errors?.[0]?.code ?? response ?? error);
}
