/*
 * Takes the customer from a chosen order type, or from the schedule screen, to the popup where the
 * order goes on. Choosing a type clears the stores and the address search, then picks the popup by
 * type, tenant settings and where the customer came from. Leaving the schedule screen first notes
 * in the Redux state how to get back, then navigates. Places, picked time and cart choice travel
 * as navigation parameters, while flags about the search itself go through the state.
 */
import type { Dispatch } from 'redux';

import { currentState } from '@/domain/selectors';
import { resetAutocompleteData } from '@/features/addresses';
import {
  resetStores,
  setErrorMessage,
  setNavigatedFromFindAVyn,
  setShowVynPage,
} from '@/features/stores';
import { popUpNavigation as popUps } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';

import { logOrderType } from './analytics';
import { type OrderDraft, placesOf, type ScheduleParams } from './rules/scheduleParams';

/* The ways from the chooser of order types to a store, and from the schedule screen back to either. */

export const openPlainStoreSearch = (params: ScheduleParams = {}): void =>
  navigation.navigate(popUps.ModalStoreSelection, {
    orderType: params.orderType,
    clearsCart: params.clearsCart,
    pickedTime: params.pickedTime,
    isNavigatedFromFavourited: params.isNavigatedFromFavourited ?? false,
    geolocationResult: placesOf(params),
    storeData: params.storeData ?? {},
    showSletAVynStores: false,
    isFromOrderModeScreen: false,
  });

/** Opens the screen for what an order of the chosen type still lacks: address, store or time. */
export function openStoreSearchResult(
  dispatch: Dispatch,
  orderType: string,
  params: ScheduleParams,
): void {
  const { storeData = {}, clearsCart, pickedTime, isNavigatedFromFavourited } = params;
  const { isNavigateFromFindVynLink } = params;
  const { savedAddressPage, enableAddressLocalisation } = currentState().tenantReducer;
  const isDelivery = orderType === 'delivery';
  // A place near which a store was looked for is no address to deliver to.
  const places = isDelivery && params.orderType !== orderType ? [] : placesOf(params);
  // Spread after `params` in the last branch, so the new type and the perhaps emptied places win
  // over the old ones.
  const choice = { orderType, clearsCart, pickedTime, storeData, geolocationResult: places };
  const asksForAddress = isDelivery && enableAddressLocalisation;
  dispatch(resetStores());
  dispatch(resetAutocompleteData());
  // The state is read again here, so the log gets it as it is after both resets.
  logOrderType(orderType, currentState());
  // Not set when the address search opens next, even if the customer came by that link.
  if (isNavigateFromFindVynLink && !asksForAddress) dispatch(setNavigatedFromFindAVyn(true));
  if (isDelivery) {
    dispatch(setShowVynPage(false));
    dispatch(setErrorMessage(false));
  }

  // A delivery with address localisation asks for the address first. A pickup from a favourite
  // skips the store search if the tenant checks dispositions for saved addresses. Others, such as
  // a delivery without localisation, choose a store.
  if (asksForAddress) {
    navigation.navigate(popUps.ModalDeliveryAddressSearch, choice);
  } else if (!isDelivery && isNavigatedFromFavourited && savedAddressPage?.shouldCheckDisposition) {
    navigation.navigate(popUps.ModalScheduledDelivery, { ...choice, isNavigateFromFindVynLink });
  } else {
    openPlainStoreSearch({ ...params, ...choice });
  }
}

/**
 * `orderType` stands beside `params` because it may differ from `params.orderType`; the functions
 * below use this one.
 */
interface Leaving {
  params: ScheduleParams;
  orderType: string;
  isReorder: boolean;
}

/**
 * Only sets these marks and never clears them, so a customer without link or reorder leaves them
 * as they were.
 */
function markWayBack(dispatch: Dispatch, { params, isReorder }: Leaving) {
  if (params.isNavigateFromFindVynLink) dispatch(setNavigatedFromFindAVyn(true));
  if (isReorder) dispatch(setNavigateToAction(popUps.ModalQuickReOrder));
}

/**
 * `clearsCart` comes from the draft alone: without a draft it is undefined, even if `params` has
 * one.
 */
export function navigateToDispositionPage(
  dispatch: Dispatch,
  leaving: Leaving,
  { clearsCart }: OrderDraft = {},
): void {
  const { params, orderType, isReorder } = leaving;
  markWayBack(dispatch, leaving);
  navigation.navigate(popUps.ModalSelectOrderType, {
    initalRoute: popUps.ModalSelectOrderType,
    orderType,
    clearsCart,
    pickedTime: params.pickedTime,
    reorder: isReorder,
    geolocationResult: placesOf(params),
    isNavigateFromFindVynLink: params.isNavigateFromFindVynLink,
  });
}

/** `showsStores` opens the search on its list of stores, not on its empty field. */
export function navigateToStoreSearch(
  dispatch: Dispatch,
  leaving: Leaving,
  storeName: string,
  showsStores: boolean,
  { clearsCart }: OrderDraft = {},
): void {
  const { params, orderType } = leaving;
  const { pickedTime } = params;
  const geolocationResult = placesOf(params);
  markWayBack(dispatch, leaving);
  // Returns before the search flag is dispatched, but after the way back is marked.
  if (params.comesFromDeliveryForm && orderType === 'delivery') {
    // Goes back to the form if that is open. Who came from the cart or the menu has none behind this page.
    const { storeData } = params;
    const draft = { clearsCart, pickedTime };
    const address = { geolocationResult, isOrderScheduled: true, storeData, ...draft };
    return navigation.navigate(popUps.ModalDeliveryAddressSearch, address);
  }

  const search = {
    initalRoute: popUps.ModalStoreSelection,
    orderType,
    clearsCart,
    pickedTime,
    storeName,
    geolocationResult,
    showSletAVynStores: showsStores,
    isFromOrderModeScreen: showsStores,
  };
  dispatch(setShowVynPage(showsStores));
  if (showsStores) navigation.navigateToPopup(popUps.ModalStoreSelection, search);
  else navigation.navigate(popUps.ModalStoreSelection, search, 'New');
}

/**
 * Starts with no place and no store, and leaves the state untouched.
 */
export const openCourierAddress = (): void =>
  navigation.navigate(popUps.ModalDeliveryAddressSearch, { geolocationResult: [], storeData: {} });
