import { sharedConstants } from '@/config/sharedConstants';
import type { StoreStatus } from '@/records/store';
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';
import { getFlatNo } from '@/utils/places/addressTexts';

import type {
  lookAtMenu,
  setDispositionAction,
  setSelectedDispostion,
  setShowDispositionModal,
  setTableNumber,
  storeScheduleOrderInfoInStore,
} from '../actions';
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

/**
 * The order that the customer is setting up: its type, store, time and place. Only `confirmOrder` makes an
 * order of a choice. All others who write here follow what has become of the order that there was:
 *
 * - `ensureBasket` says it again once its first basket stands, which makes that basket the customer's own.
 * - `takeBack` restores it when a reorder that took its place is dropped; `leaveReorder` repeats its type.
 * - `takeOverCatalogue` changes its menu with the language, `correctOrder` a saved address that it goes to.
 * - `handleStoreUpdate` takes it to the store of its basket, in the country where the basket leads.
 * - The status of its store comes in here, and its table's number from the code or the checkout.
 * - `useHomeChores` mends an order type of another version. `giveUpOrder` and `forgetMember` end the order.
 * - `followOtherTabs` takes over what another tab has confirmed, past this table.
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
      geolocationResult,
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
  [types.RESET_DISPOSITION]: () => ({ disposition: '', selectedDisposition: '', store: {} }),
  [types.SHOW_DISPOSITION_MODAL]: (
    _,
    { showModal = false }: ReturnType<typeof setShowDispositionModal>,
  ) => ({ showDispositionModal: showModal }),
  [types.SET_TABLE_NUMBER]: (state, { payload }: ReturnType<typeof setTableNumber>) => ({
    tableNumber: payload.tableNumber === undefined ? state.tableNumber : payload.tableNumber,
  }),
};
