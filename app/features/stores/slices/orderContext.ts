import { authActionTypes } from '@/auth/actionTypes';
import { sharedConstants } from '@/config/sharedConstants';
import type { Basket } from '@/records/basket';
import type { StoreStatus } from '@/records/store';
import * as types from '@/store/actionTypes';
import { LONGEST_DELAY } from '@/store/lateReads';
import type { Changes } from '@/store/reducerFrom';
import { getFlatNo, getPlaceText } from '@/utils/places/addressTexts';
import { isOtherHouse } from '@/utils/places/sameAddress';

import type {
  lookAtMenu,
  setDispositionAction,
  setSelectedDispostion,
  setShowDispositionModal,
  setTableNumber,
  storeScheduleOrderInfoInStore,
} from '../actions';
import { placeAt } from '../rules/basketContext';
import { filterValidStoresWithSummary, getStoreId, isSameStore } from '../rules/storeRecords';
import type { Answered } from './answers';
import type { StoresState } from './state';

/**
 * Puts a status into the chosen store, with today's delivery partner if there is one. The status of
 * another store says nothing about the order.
 */
function foldStatus(state: StoresState, status: StoreStatus): Partial<StoresState> {
  const { store, fulfillment } = state;
  const isChosen = isSameStore(store, status);
  if (getStoreId(store) && !isChosen) return {};

  const { summary } = status;
  const { deliveryPartner } = summary;
  const isStoreOpen = summary.status?.currentStatus?.toLowerCase() === sharedConstants.open;
  return {
    store: {
      ...store,
      summary: { ...(isChosen && store.summary), ...summary, deliveryPartner },
    },
    fulfillment: { ...fulfillment, scheduled: { ...fulfillment.scheduled, isStoreOpen } },
  };
}

/** What geocoders know of an address has no point of its own, but its place has. */
function addressAt(places: StoresState['geolocationResult'] | undefined) {
  const { deliveryAddress, geometry } = places?.[0] ?? {};
  const { lat: latitude, lng: longitude } = geometry?.location ?? {};
  return deliveryAddress && { ...deliveryAddress, location: { latitude, longitude } };
}

/** With the address that the order leaves, if it goes to another one. */
function goTo(
  { geolocationResult: before, addressLeft }: StoresState,
  geolocationResult: StoresState['geolocationResult'],
): Pick<StoresState, 'geolocationResult' | 'addressLeft'> {
  const [address, next] = [addressAt(before), addressAt(geolocationResult)];
  const isLeft = address && (!next || isOtherHouse(address, next));
  return {
    geolocationResult,
    addressLeft: isLeft ? { address, until: Date.now() + LONGEST_DELAY } : addressLeft,
  };
}

/**
 * The order in hand follows its basket only to a house that is surely another: whatever the customer has typed
 * for theirs is given up then. An address that they have just left is a late read, and not followed.
 */
function followAddress(state: StoresState, basket: Basket): Partial<StoresState> {
  const { store, service, deliveryAddress: address } = basket;
  const { addressLeft: left, geolocationResult } = state;
  const isOrder =
    service === sharedConstants.delivery &&
    service === state.disposition &&
    store?.storeId === getStoreId(state.store);
  const ordered = addressAt(geolocationResult);
  if (!isOrder || !ordered || !address?.addressLines?.length) return {};
  const isLate = left && Date.now() < left.until && !isOtherHouse(address, left.address);
  if (isLate || !isOtherHouse(address, ordered)) return {};
  const text = getPlaceText(address);
  return { ...goTo(state, [placeAt(address, text)]), addAddress: text, additionalAddress: '' };
}

/**
 * The order that the customer is setting up: its type, store, time and place. Only `confirmOrder` turns a
 * choice of the customer into an order. These others write here too, because something has happened to
 * the order that there was:
 *
 * - `ensureBasket`: the order has got its first basket.
 * - `takeBack` and `leaveReorder`: a reorder was given up, so the order before it counts again.
 * - `takeOverCatalogue`: the language has changed, and the store's menu with it.
 * - `correctOrder`: the customer has corrected the saved address to which the order goes.
 * - `handleStoreUpdate`: the basket belongs to another store. Only Australia follows it.
 * - `followAddress`: another phone of the member has given the order another address.
 * - the answer about the store's status, and the table number from its code or from the checkout.
 * - `useHomeChores`: an older version of the app has stored an order type that does not exist any more.
 * - `endOrder`: the order was placed. The next one has neither its time nor its table.
 * - `takeBasketBack`: an order has come to nothing, and its basket is back with its time.
 * - `giveUpOrder` and `forgetMember`: the order is over.
 * - `followOtherTabs`: the customer has confirmed an order in another tab of the browser.
 */
export const orderContextChanges: Changes<StoresState> = {
  [types.STORE_SCHEDULE_DATA]: (
    state,
    { payload, details }: ReturnType<typeof storeScheduleOrderInfoInStore>,
  ) => {
    const [{ disposition }, { store }, { fulfillment }, { geolocationResult }] = payload;
    const isAtSameStore = isSameStore(store, state.store);
    const isSameOrder = isAtSameStore && disposition === state.disposition;
    const { tableNumber = isSameOrder ? state.tableNumber : null } = details ?? {};
    const { storePlace = isAtSameStore ? state.storePlaceIdData : {} } = details ?? {};
    const address =
      disposition === sharedConstants.delivery ? geolocationResult?.[0]?.formatted_address : '';
    return {
      disposition,
      selectedDisposition: disposition,
      store: { ...(isAtSameStore && state.store), ...store, service: disposition },
      fulfillment,
      ...goTo(state, geolocationResult),
      addAddress: address ?? '',
      additionalAddress: getFlatNo(address),
      tableNumber,
      storePlaceIdData: storePlace,
      // A confirmed order ends the look at another store's menu: its own is shown again.
      ...(details && { lookedAt: undefined }),
    };
  },
  [types.GET_STORE_STATUS_ON_TIME_SUCCESS]: (state, { response }: Answered<StoreStatus[]>) => {
    const storesWithStatus = response.filter(filterValidStoresWithSummary);
    return {
      storesWithStatus,
      storesSatusError: storesWithStatus.length === 0,
      storesTimeSlots: response,
      storesTimeSlotsError: false,
      storeStatusOnTime: response[0].summary.status?.currentStatus,
      ...foldStatus(state, response[0]),
    };
  },
  [types.GET_STORE_STATUS_ON_TIME_ERROR]: () => ({
    storesTimeSlots: {},
    storesTimeSlotsError: true,
  }),

  [types.BASKET_DETAILS_SUCCESS]: (
    state,
    { basketDetailsResponse }: { basketDetailsResponse: Basket },
  ) => followAddress(state, basketDetailsResponse),
  [types.VALIDATE_BASKET_SUCCESS]: (state, { response }: Answered<Basket>) =>
    followAddress(state, response),

  [types.LOOK_AT_MENU]: (_, { look }: ReturnType<typeof lookAtMenu>) => ({ lookedAt: look }),
  [types.SELECTED_DISPOSITION]: (_, { payload }: ReturnType<typeof setSelectedDispostion>) => ({
    selectedDisposition: payload.selectedDisposition,
  }),
  [types.SET_DISPOSITION]: (
    { disposition, selectedDisposition },
    { service = '' }: ReturnType<typeof setDispositionAction>,
  ) => ({
    disposition: disposition && service,
    selectedDisposition: selectedDisposition && service,
    showDispositionModal: false,
  }),
  [authActionTypes.FORGET_DELIVERY_ADDRESS]: () => ({ addressLeft: undefined }),
  [types.RESET_DISPOSITION]: () => ({ disposition: '', selectedDisposition: '', store: {} }),
  [types.SHOW_DISPOSITION_MODAL]: (
    _,
    { showModal = false }: ReturnType<typeof setShowDispositionModal>,
  ) => ({ showDispositionModal: showModal }),
  [types.SET_TABLE_NUMBER]: (state, { payload }: ReturnType<typeof setTableNumber>) => ({
    tableNumber: payload.tableNumber === undefined ? state.tableNumber : payload.tableNumber,
  }),
};
