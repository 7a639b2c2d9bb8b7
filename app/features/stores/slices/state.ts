import type { CmsEntry } from '@/records/cms';
import type { DeliveryAddress } from '@/records/place';
import type {
  DaySlot,
  MenuLook,
  OrderCapacity,
  OrderContext,
  StoreDetails,
  StoreRecord,
  StoreStatus,
} from '@/records/store';

import type { DeliveryLocalization } from '../actions';
import type { StorePlace, StoresInRange, UserLocation } from '../screenActions';

/** The stores of the last search, measured and with their status. */
interface SearchState {
  /** Each store once, with the first distance that came for it. */
  allStoresWithDistance: StoreRecord[];
  /** The last answer of the distance service. */
  googleDistanceData: StoreRecord[];
  allStoresWithDistanceError: boolean;
  isGoogleDistanceLoading: boolean;
  /** Only stores that say everything that an order needs. */
  storesWithStatus: StoreRecord[];
  storesSatusError: boolean;
  isStoreStatusLoading: boolean;
  favoriteStoresWithStatus: StoreRecord[];
  isFavoriteStoreStatusLoading: boolean;
}

/** What was asked about single stores. */
interface RequestsState {
  storesTimeSlots: StoreStatus[] | Record<string, never>;
  storesTimeSlotsError: boolean;
  /** "OPEN" or "CLOSED" at the time that was last asked for. */
  storeStatusOnTime: string;

  selectedStoreDetailsDL: StoreDetails;
  selectedStoreDetailsDLError: boolean;
  isStoreDetailsLoading: boolean;
  selectedRestaurantDetailsDL: StoreDetails;
  selectedRestaurantDetailsDLError: boolean;
  /** The request failed because there is no such store. */
  isRestaurantUnknown?: boolean;
  isRestaurantDetailsLoading: boolean;
  selectedContactUsRestaurantDetails: StoreRecord[];
  selectedContactUsRestaurantDetailsError: boolean;
  isContactUsRestaurantDetailsLoading: boolean;
  storeDetailsContentFull: { details?: CmsEntry };
  storeDetailsContentFullError: boolean;
  isStoreDetailsContentLoading: boolean;

  deliveryLocalization: DeliveryLocalization;
  isDeliveryLocalizationLoading: boolean;
  isDeliveryLocalizationSuccess: boolean;

  isStoreFavouriteLoading: boolean;
  isStoreFavouriteSuccess: boolean;
  isStoreFavouriteError: boolean;
  isStoreUnFavouriteLoading: boolean;
  isStoreUnFavouriteSuccess: boolean;
  isStoreUnFavouriteError: boolean;

  storesAvilableTimeSlots: unknown;
  storeAvilableTimeSlotsError: boolean;
  isStoreTimeSlotsLoading: boolean;
  storesAvilableAllTimeSlots?: unknown;
  storeAvilableAllTimeSlotsError?: boolean;
  isStoreAllTimeSlotsLoading: boolean;
  timeSlotsData: unknown;
  timeSlotsLoader: boolean;
  updateOrderDateTimeLoading: boolean;

  orderCapacity: OrderCapacity;
  isOrderCapacityLoading: boolean;
  isOrderCapacitySuccess: boolean;
  isOrderCapacityFailure: boolean;
}

/** The order that the customer is setting up. */
interface ContextState extends OrderContext {
  /** The order type that the customer picked, perhaps before there is a store for it. */
  selectedDisposition: string;
  tableNumber: string | null;
  /** The menu that shows in place of the order's own. */
  lookedAt?: MenuLook;
  /** Where the order went before, and until when (in milliseconds): late reads may still say so. */
  addressLeft?: { address: Partial<DeliveryAddress>; until: number };
  showDispositionModal: boolean;
  daySchedule: DaySlot[];
}

/** What the search, address and location screens tell each other. */
interface ScreensState {
  addAddress: string;
  additionalAddress: string;
  showSelectVyn: boolean;
  onStoreFindAVynPage: boolean;
  showErrorMessage: boolean;
  userLocation: UserLocation;
  userLocationDenied: string | number;
  userLocationAccessStatus?: unknown;
  storeCurrentLocation: StoresInRange;
  maxDistance?: number;
  storePlaceIdData: StorePlace;
  isRootValue: string;
  storeTime: string;
  isPreStore45Popup: boolean;
  isPreStore30Popup: boolean;
}

export interface StoresState extends SearchState, RequestsState, ContextState, ScreensState {}

declare module '@/store/types' {
  interface RootState {
    storesReducer: StoresState;
  }
}

export const initialState: StoresState = {
  allStoresWithDistance: [],
  googleDistanceData: [],
  allStoresWithDistanceError: false,
  isGoogleDistanceLoading: false,
  storesWithStatus: [],
  storesSatusError: false,
  isStoreStatusLoading: false,
  favoriteStoresWithStatus: [],
  isFavoriteStoreStatusLoading: false,

  storesTimeSlots: {},
  storesTimeSlotsError: false,
  storeStatusOnTime: '',
  selectedStoreDetailsDL: {},
  selectedStoreDetailsDLError: false,
  isStoreDetailsLoading: false,
  selectedRestaurantDetailsDL: {},
  selectedRestaurantDetailsDLError: false,
  isRestaurantDetailsLoading: false,
  selectedContactUsRestaurantDetails: [],
  selectedContactUsRestaurantDetailsError: false,
  isContactUsRestaurantDetailsLoading: false,
  storeDetailsContentFull: {},
  storeDetailsContentFullError: false,
  isStoreDetailsContentLoading: false,
  deliveryLocalization: { prefectures: {}, postalCodes: {} },
  isDeliveryLocalizationLoading: false,
  isDeliveryLocalizationSuccess: false,
  isStoreFavouriteLoading: false,
  isStoreFavouriteSuccess: false,
  isStoreFavouriteError: false,
  isStoreUnFavouriteLoading: false,
  isStoreUnFavouriteSuccess: false,
  isStoreUnFavouriteError: false,
  storesAvilableTimeSlots: {},
  storeAvilableTimeSlotsError: false,
  isStoreTimeSlotsLoading: false,
  isStoreAllTimeSlotsLoading: false,
  timeSlotsData: {},
  timeSlotsLoader: false,
  updateOrderDateTimeLoading: false,
  orderCapacity: {},
  isOrderCapacityLoading: false,
  isOrderCapacitySuccess: false,
  isOrderCapacityFailure: false,

  disposition: '',
  store: {},
  fulfillment: {},
  geolocationResult: [],
  selectedDisposition: '',
  tableNumber: null,
  showDispositionModal: false,
  daySchedule: [],

  addAddress: '',
  additionalAddress: '',
  showSelectVyn: false,
  onStoreFindAVynPage: false,
  showErrorMessage: false,
  userLocation: {},
  userLocationDenied: '',
  storeCurrentLocation: {},
  storePlaceIdData: {},
  isRootValue: '',
  storeTime: '',
  isPreStore45Popup: true,
  isPreStore30Popup: true,
};
