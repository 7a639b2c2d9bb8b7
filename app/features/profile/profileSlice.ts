import type { Order } from '@/records/order';
import type { SavedAddress } from '@/records/place';
import type {
  CustomerBasic,
  CustomerReply,
  FavouriteItem,
  FavouriteStore,
} from '@/records/profile';
import type { Fulfillment } from '@/records/store';
import * as types from '@/store/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';

/** The signed-in customer, and everything that the ordering service keeps for them. */
export interface ProfileState {
  basic: Partial<CustomerBasic>;
  savedAddresses: SavedAddress[];
  savedCards: Record<string, unknown>[];
  favouriteOrders: Order[];
  favouriteItems: FavouriteItem[];
  favouriteStores: FavouriteStore[];
  pastOrders: Order[];
  /** As they came; whoever shows them lays them over the menu. */
  recommendedProducts?: CustomerReply['recommendedProducts'];
  customerId: string;
  /** Somebody else was signed in before: the basket has to follow. */
  customerIdUpdated: boolean;
  isNewCustomer: boolean;
  lastUsedPaymentMethod: string;
  isLoading: boolean;
  customerDetailsError: boolean;
  fulfillment: Fulfillment;
}

declare module '@/store/types' {
  interface RootState {
    profileReducer: ProfileState;
  }
}

const nobody = {
  basic: {},
  savedAddresses: [],
  savedCards: [],
  favouriteOrders: [],
  favouriteItems: [],
  favouriteStores: [],
  pastOrders: [],
  recommendedProducts: [],
  customerId: '',
  customerIdUpdated: false,
  isNewCustomer: false,
  lastUsedPaymentMethod: '',
  customerDetailsError: false,
};

const initialState: ProfileState = { ...nobody, isLoading: false, fulfillment: { scheduled: {} } };

/** Orders that never reached a store are no part of the customer's history. */
const reachedStore = ({ status, orderTrackingNo }: Order): boolean =>
  status === 'ready-for-pos-injection' ||
  (status !== 'sent-to-pos-failed' && Boolean(orderTrackingNo));

const changes: Changes<ProfileState> = {
  [types.FETCH_CUSTOMER_DETAILS]: () => ({ isLoading: true, customerDetailsError: false }),
  [types.FETCH_CUSTOMER_DETAILS_ERROR]: () => ({ isLoading: false, customerDetailsError: true }),
  [types.FETCH_CUSTOMER_DETAILS_SUCCESS]: (state, { response }: { response: CustomerReply }) => {
    const { customer, isNewCustomer = false, lastUsedPaymentMethod = '' } = response;
    const customerId = customer?.basic?.id ?? '';
    return {
      basic: customer?.basic ?? {},
      savedAddresses: customer?.savedAddresses ?? [],
      savedCards: customer?.savedCards ?? [],
      favouriteOrders: (customer?.favouriteOrders ?? []).filter(reachedStore),
      favouriteItems: customer?.favouriteItems ?? [],
      favouriteStores: customer?.favouriteStores ?? [],
      pastOrders: (customer?.pastOrders ?? []).filter(reachedStore),
      recommendedProducts: response.recommendedProducts ?? [],
      customerId,
      customerIdUpdated: customerId !== state.customerId,
      isNewCustomer,
      lastUsedPaymentMethod,
      isLoading: false,
      customerDetailsError: false,
    };
  },
  [types.RESET_CUSTOMER_INFO]: () => nobody,
  [types.UPDATE_ISNEW_CUSTOMER]: () => ({ isNewCustomer: false }),
  [types.STORE_SCHEDULE_DATA]: (
    _,
    { payload }: { payload: [unknown, unknown, { fulfillment: Fulfillment }, unknown] },
  ) => ({ fulfillment: payload[2].fulfillment }),
};

export const profileReducer = reducerFrom(initialState, changes);
