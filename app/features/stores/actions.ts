import type { CmsClient, CmsQuery, CmsUser } from '@/content/entries';
import type { RequestedDateTime } from '@/records/basket';
import type { OrderPlace } from '@/records/place';
import type {
  DaySlot,
  Fulfillment,
  MenuLook,
  StoreDetails,
  StoreRecord,
  StoreStatus,
  StoreStatusRequest,
} from '@/records/store';
import * as types from '@/store/actionTypes';

import type { StorePlace } from './screenActions';

type Callback<Given extends unknown[] = []> = (...given: Given) => unknown;

interface OfTenant {
  tenantId: string;
}

// ---- The search for stores near a point

export const getNearbyStores = (geohash: string, updatedStores?: boolean) => ({
  type: types.NEARBY_STORES,
  payload: { geohash, updatedStores },
});

/** How many cells the search asks for: it is over when all have answered. */
export const setGeoHashCount = (count: number) => ({ type: types.SET_GEOHASH_COUNT, count });

/** Shows or hides that stores are being looked for. */
export const getStores = (isLoading: boolean) => ({ type: types.GET_STORES, isLoading });

/** Empties the lists for the next search. Answers to the last one that come later are dropped. */
export const resetStores = () => ({ type: types.RESET_STORES });

interface DistanceRequest {
  /** One or more "latitude,longitude", joined by "|": the stores for Google, the point for AfriGis. */
  origin: string | string[];
  /** The other end of the distance, in the same form. */
  destination: string | string[];
  /** The stores that the answer is for, in the order of their positions. */
  store: StoreRecord[];
  googleConfig?: { key?: string; country?: string };
  distanceMetrics?: string;
  /** A status request follows: screens go on showing that stores are looked for. */
  setStatusFlag?: boolean;
  successCallback?: Callback;
}

export const getDistanceGoogleApi = ({ setStatusFlag = false, ...request }: DistanceRequest) => ({
  type: types.DISTANCE_GOOGLE_API,
  payload: { ...request, setStatusFlag },
});

interface BulkStatusRequest extends OfTenant {
  data: StoreStatusRequest[];
  /** The stores to which the answers are joined; without them the answers come as they are. */
  store?: StoreRecord[];
  setStatusFlag?: boolean;
  /** The stores are the customer's favourites. */
  isFavoritePage?: boolean;
  /** The answer goes to the callback and nowhere else. */
  directResponse?: boolean;
  /** The caller itself tells the customer of a failure: no error pop-up. */
  isQuiet?: boolean;
  /** A request that fails ends in the error callback, and not as a list without stores. */
  tellsFailure?: boolean;
}

type StoresCallback = Callback<[stores: StoreRecord[] | null]>;

export const getBulkStoreStatus = (
  { setStatusFlag = false, directResponse = false, ...request }: BulkStatusRequest,
  sucessCallback?: StoresCallback,
) => ({
  type: types.STORE_STATUS,
  payload: { ...request, setStatusFlag, directResponse, isFavoriteStore: false },
  sucessCallback,
});

/** @public */
export const getFavoriteBulkStoreStatus = (
  { setStatusFlag = false, directResponse = false, ...request }: BulkStatusRequest,
  sucessCallback?: StoresCallback,
) => ({
  type: types.FAVORITE_STORE_STATUS,
  payload: { ...request, setStatusFlag, directResponse, isFavoriteStore: true },
  sucessCallback,
});

// ---- One store

interface StatusOnTimeRequest extends OfTenant {
  data: {
    storeid: string;
    channel: string;
    service: string;
    /** Epoch seconds; empty for now. */
    futureDateTimeInEpochFormat: number | string;
    /** Accepted, but not read: the order's own `asap` counts. */
    asap?: boolean;
  };
  showLoader?: boolean;
}

export const getStoreStatusForTimeSaga = (
  payload: StatusOnTimeRequest,
  successCallback?: Callback<[StoreStatus[]]>,
  errorCallback?: Callback,
) => ({ type: types.GET_STORE_STATUS_ON_TIME, payload, successCallback, errorCallback });

/** A store by its id. */
export const getStoreDetails = (
  payload: OfTenant & { storeId: string },
  sucessCallback?: Callback<[StoreDetails]>,
  errorCallback?: Callback,
) => ({ type: types.GET_STORE_DETAILS, payload, sucessCallback, errorCallback });

export const resetStoreDetails = () => ({ type: types.RESET_STORE_DETAILS });

/** A store by its name in lower case with hyphens, and its postal code. */
export const getRestaurantDetails = (
  payload: OfTenant & { storeName: string | null; postCode?: string },
  sucessCallback?: Callback<[StoreDetails]>,
  errorCallback?: Callback,
) => ({ type: types.GET_RESTAURANT_DETAILS, payload, sucessCallback, errorCallback });

/** @public */
export const resetRestaurantDetails = () => ({ type: types.RESET_RESTAURANT_DETAILS });

export const getContactUSRestaurantDetails = (
  payload: OfTenant,
  sucessCallback?: Callback<[StoreRecord[]]>,
  errorCallback?: Callback,
) => ({ type: types.GET_CONTACT_US_RESTAURANT_DETAILS, payload, sucessCallback, errorCallback });

interface ContentRequest {
  object?: CmsClient;
  contentFull: CmsQuery;
  userParams?: CmsUser;
}

/** The pictures of the delivery services that sell the stores' food. */
export const detailsContentFull = (payload: ContentRequest) => ({
  type: types.GET_STORES_DETAILS_CONTENT_FULL,
  payload,
});

/** Which store serves which district, for countries whose addresses are chosen from lists. */
export const getDeliveryLocationLocalization = (
  payload: ContentRequest,
  successCallBack?: Callback<[Partial<DeliveryLocalization>]>,
) => ({ type: types.GET_DELIVERY_LOCATION_LOCALIZATION, payload, successCallBack });

/** By prefecture, city and chome, and by postal code and chome. */
export interface DeliveryLocalization {
  prefectures: Record<string, unknown>;
  postalCodes: Record<string, unknown>;
}

interface FavouriteRequest extends OfTenant {
  customerId: string;
}

export const setStoresFavourite = (
  payload: FavouriteRequest & { data: { storeId: string }; store?: StoreRecord },
  successCallBack?: Callback,
  errorCallBack?: Callback,
) => ({ type: types.SET_STORE_FAVOURITE, payload, successCallBack, errorCallBack });

export const setStoresUnFavourite = (
  payload: FavouriteRequest & { storeId: string },
  successCallBack?: Callback,
  errorCallBack?: Callback,
) => ({ type: types.SET_STORE_UN_FAVOURITE, payload, successCallBack, errorCallBack });

// ---- Times

interface SlotsRequest extends OfTenant {
  data: { storeid: string; channel: string; service: string; date?: string };
}

/** @public */
export const getAvailableTimeSlotsApiSaga = (
  payload: SlotsRequest,
  sucessCallBack?: Callback<[unknown]>,
  errorCallBack?: Callback,
) => ({ type: types.STORE_AVAILABLE_TIME_SLOTS_REQUEST, payload, sucessCallBack, errorCallBack });

/** @public */
export const getAvailableAllTimeSlotsApiSaga = (
  payload: SlotsRequest,
  sucessCallBack?: Callback<[unknown]>,
  errorCallBack?: Callback,
) => ({
  type: types.STORE_AVAILABLE_ALL_TIME_SLOTS_REQUEST,
  payload,
  sucessCallBack,
  errorCallBack,
});

/** @public */
export const clearStoreTimeSlotAction = () => ({
  type: types.STORE_AVAILABLE_TIME_SLOTS_SUCCESS,
  response: {},
});

/** Slots in which a special event's products are left. Switches of the request may stand beside `data`. */
export const getTimeAvailableSlots = (
  payload: { data: unknown } & Record<string, unknown>,
  successCallback?: Callback<[unknown]>,
  errorCallback?: Callback<[unknown]>,
) => ({ type: types.GET_TIME_SLOTS, payload, successCallback, errorCallback });

interface CapacityRequest {
  storeId: string;
  /** Epoch seconds of the day. */
  dateTimeEpoch: number;
}

export const getStoreOrderCapacityAction = (payload: CapacityRequest) => ({
  type: types.GET_STORE_ORDER_CAPACITY,
  payload,
});

export const getSpecialEventStoreOrderCapacityAction = (payload: CapacityRequest) => ({
  type: types.GET_SPECIAL_EVENT_STORE_ORDER_CAPACITY,
  payload,
});

/** @public */
export const resetStoreOrderCapacity = () => ({ type: types.RESET_STORE_ORDER_CAPACITY });

export const setDaySchedule = (schedule: DaySlot[]) => ({
  type: types.SET_DAY_SCHEDULE,
  payload: { schedule },
});

interface ReadyTimeUpdate extends OfTenant {
  params: { basketId: string };
  postBody: RequestedDateTime;
  orderReadyDateTimeUpdateSuccessCallback?: Callback;
  orderReadyDateTimeUpdateErrorCallback?: Callback;
}

/** Moves the basket to another time. */
export const orderReadyDateTimeUpdate = ({
  orderReadyDateTimeUpdateSuccessCallback: successCallBack,
  orderReadyDateTimeUpdateErrorCallback: errorCallBack,
  ...payload
}: ReadyTimeUpdate) => ({
  type: types.ORDER_READY_DATETIME_UPDATE,
  payload,
  successCallBack,
  errorCallBack,
});

// ---- The order that the customer is setting up

/** Order type, store, time and place; always all four, in this order. */
export type OrderContextPayload = [
  { disposition: string },
  { store: StoreRecord },
  { fulfillment: Fulfillment },
  { geolocationResult: OrderPlace[] },
];

/** A field that is left out keeps its value while the order stays at its store and of its type. */
interface OrderDetails {
  tableNumber?: string | null;
  /** By which place the store was found. */
  storePlace?: StorePlace;
}

/** The whole order context at once. The flat of a delivery is read from its place. */
export const storeScheduleOrderInfoInStore = (
  payload: OrderContextPayload,
  details?: OrderDetails,
) => ({ type: types.STORE_SCHEDULE_DATA, payload, details });

interface OrderContext {
  disposition: string;
  store: StoreRecord;
  fulfillment: Fulfillment;
  geolocationResult: OrderPlace[];
}

/** The same from the order context as the state has it, with what has changed: `{ ...storesReducer, fulfillment }`. */
export const updateOrderContext = (
  { disposition, store, fulfillment, geolocationResult }: OrderContext,
  details?: OrderDetails,
) =>
  storeScheduleOrderInfoInStore(
    [{ disposition }, { store }, { fulfillment }, { geolocationResult }],
    details,
  );

/**
 * Sets the picked order type anew. Screens hand on a choice as a route's parameter instead, until it
 * is confirmed.
 * @public
 */
export const setSelectedDispostion = (payload: { selectedDisposition: string }) => ({
  type: types.SELECTED_DISPOSITION,
  payload,
});

/**
 * Shows a store's menu to look at or, without `look`, the order's own again. The order stays as it is.
 */
export const lookAtMenu = (look?: MenuLook) => ({ type: types.LOOK_AT_MENU, look });

/**
 * Changes the order type where one is set, and takes back the question whether to keep the last
 * settings.
 */
export const setDispositionAction = (service?: string) => ({
  type: types.SET_DISPOSITION,
  service,
});

export const resetDisposition = () => ({ type: types.RESET_DISPOSITION });

export const setShowDispositionModal = (showModal?: boolean) => ({
  type: types.SHOW_DISPOSITION_MODAL,
  showModal,
});

/** The table of a dine-in order; null for none. */
export const setTableNumber = (payload: { tableNumber?: string | null }) => ({
  type: types.SET_TABLE_NUMBER,
  payload,
});

/** @public */
export const getTableNumber = () => ({ type: types.GET_TABLE_NUMBER });

/** @public */
export const resetStoreData = () => ({ type: types.RESET_STORE_DATA });
