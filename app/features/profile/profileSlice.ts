import type { MemberChange } from '@/auth/memberActions';
import type { Order } from '@/records/order';
import type { SavedCard } from '@/records/payment';
import type { SavedAddress } from '@/records/place';
import type {
  CustomerBasic,
  CustomerReply,
  FavouriteItem,
  FavouriteStore,
  ProfileBody,
} from '@/records/profile';
import type { Fulfillment } from '@/records/store';
import * as types from '@/store/actionTypes';
import { type HoldsChanges, lateReads } from '@/store/lateReads';
import { type Changes, reducerFrom } from '@/store/reducerFrom';
import { isRefusedByTill, wasPlaced } from '@/utils/ordering/orderStatus';

/** The signed-in customer, and everything that the ordering service keeps for them. */
interface ProfileState extends HoldsChanges {
  basic: Partial<CustomerBasic>;
  savedAddresses: SavedAddress[];
  savedCards: SavedCard[];
  favouriteOrders: Order[];
  favouriteItems: FavouriteItem[];
  favouriteStores: FavouriteStore[];
  pastOrders: Order[];
  /** As they came: screens look them up in the menu. */
  recommendedProducts?: CustomerReply['recommendedProducts'];
  customerId: string;
  /** Somebody else was signed in before: the basket has to follow. */
  customerIdUpdated: boolean;
  isNewCustomer: boolean;
  lastUsedPaymentMethod: string;
  isLoading: boolean;
  customerDetailsError: boolean;
  /** The account was deleted: the sign-out that follows belongs to that. */
  accountDeleted: boolean;
  accountDeletionError: boolean;
  /** The customer has agreed to what the marketing platform needs, or has not been asked. */
  brazeSdkEnabled: boolean;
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
  accountDeleted: false,
  outdated: {},
};

const initialState: ProfileState = {
  ...nobody,
  isLoading: false,
  accountDeletionError: false,
  brazeSdkEnabled: true,
  fulfillment: { scheduled: {} },
};

/**
 * Orders that never reached a store are no part of the customer's history. A tracking number proves that one
 * did. Not every chain has such numbers: without one, its status tells.
 */
const reachedStore = ({ status, orderTrackingNo }: Order): boolean =>
  !isRefusedByTill(status) && (Boolean(orderTrackingNo) || wasPlaced(status));

function withSaved(basic: ProfileState['basic'], body: ProfileBody): ProfileState['basic'] {
  const { firstName, middleName, lastName, emailId, phoneNumber, attributes } = body;
  return {
    ...basic,
    ...attributes,
    firstName,
    middleName,
    lastName,
    email: emailId,
    emailId,
    // The stored form of the same number is not the one that members read.
    phone: phoneNumber === basic.phoneNumber ? basic.phone : phoneNumber,
    phoneNumber,
    // The old date would count before the day, month and year that were just saved.
    dateOfBirth: attributes?.birthYear ? undefined : basic.dateOfBirth,
    anniversaryDates: body.anniversaryDates ?? basic.anniversaryDates,
  };
}

const idOf = (entry: object): unknown =>
  'storeBasic' in entry ? (entry as FavouriteStore).storeBasic.id : (entry as { id?: string }).id;
const idsOf = (entries: object[]) => entries.map(idOf);

const { changed, read } = lateReads<ProfileState>({
  basic: ({ phone, email, firstName, middleName, lastName, ...basic }) => [
    ...[phone, email, firstName, middleName, lastName],
    ...[basic.birthYear, basic.birthMonth, basic.birthDay, basic.postalCode],
    ...[basic.marketingPreferences, basic.anniversaryDates],
  ],
  savedAddresses: (addresses) =>
    addresses.map(({ id, name, addressLines, city, state, pinCode, isPrimary, ...address }) => [
      ...[id, name, addressLines, city, state, pinCode, isPrimary],
      ...[address.deliveryOptions, address.deliveryInstructions],
    ]),
  favouriteItems: idsOf,
  favouriteStores: idsOf,
  favouriteOrders: (orders) => orders.map(({ id, name }) => [id, name]),
});

/** A list with one entry added, changed or taken out. */
function withChange(state: ProfileState, { list, entry, gone }: MemberChange): object[] {
  const entries: object[] = state[list];
  if (!entry) return entries.filter((other) => idOf(other) !== gone);
  const id = idOf(entry);
  return id && idsOf(entries).includes(id)
    ? entries.map((other) => (idOf(other) === id ? { ...other, ...entry } : other))
    : [...entries, entry];
}

const asking = () => ({ isLoading: true, customerDetailsError: false });
const answered = () => ({ isLoading: false });

const changes: Changes<ProfileState> = {
  [types.FETCH_CUSTOMER_DETAILS]: asking,
  [types.FETCH_CUSTOMER_DETAILS_ERROR]: () => ({ isLoading: false, customerDetailsError: true }),
  [types.FETCH_CUSTOMER_DETAILS_SUCCESS]: (state, { response }: { response: CustomerReply }) => {
    const { customer, isNewCustomer = false, lastUsedPaymentMethod = '' } = response;
    const customerId = customer?.basic?.id ?? '';
    const changeable = {
      basic: customer?.basic ?? {},
      // Every screen sorts, compares and shows them by these, and an older one may lack them.
      savedAddresses: (customer?.savedAddresses ?? []).map((address) => ({
        ...address,
        name: address.name ?? '',
        addressLines: address.addressLines ?? [],
      })),
      favouriteOrders: (customer?.favouriteOrders ?? []).filter(reachedStore),
      favouriteItems: customer?.favouriteItems ?? [],
      favouriteStores: customer?.favouriteStores ?? [],
    };
    return {
      ...read(state, changeable),
      savedCards: customer?.savedCards ?? [],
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
  [types.UPDATE_CUSTOMER_INFO]: asking,
  [types.MEMBER_LIST_CHANGED]: (state, { payload }: { payload: MemberChange }) =>
    changed(state, { [payload.list]: withChange(state, payload) }),
  [types.UPDATE_CUSTOMER_INFO_SUCCESS]: (state, { response }: { response?: ProfileBody }) => ({
    ...(response && changed(state, { basic: withSaved(state.basic, response) })),
    isLoading: false,
  }),
  [types.UPDATE_CUSTOMER_INFO_ERROR]: answered,
  [types.MARKETING_PREFERENCE]: asking,
  [types.MARKETING_PREFERENCE_SUCCESS]: (
    state,
    {
      response: { marketingPreferences },
    }: { response: Pick<CustomerBasic, 'marketingPreferences'> },
  ) => changed(state, { basic: { ...state.basic, marketingPreferences } }),
  [types.MARKETING_PREFERENCE_FAILURE]: answered,
  [types.DELETE_CUSTOMER_ACCOUNT]: () => ({ accountDeletionError: false, isLoading: true }),
  [types.DELETE_CUSTOMER_ACCOUNT_SUCCESS]: () => ({ accountDeleted: true, isLoading: false }),
  [types.DELETE_CUSTOMER_ACCOUNT_ERROR]: () => ({ accountDeletionError: true, isLoading: false }),
  [types.UPDATE_BRAZE_SDK]: (_, { payload }: { payload: { brazeSdkEnabled: boolean } }) => ({
    brazeSdkEnabled: payload.brazeSdkEnabled,
  }),
  [types.RESET_CUSTOMER_INFO]: () => nobody,
  [types.UPDATE_ISNEW_CUSTOMER]: () => ({ isNewCustomer: false }),
  [types.STORE_SCHEDULE_DATA]: (
    _,
    { payload }: { payload: [unknown, unknown, { fulfillment: Fulfillment }, unknown] },
  ) => ({ fulfillment: payload[2].fulfillment }),
};

export const profileReducer = reducerFrom(initialState, changes);
