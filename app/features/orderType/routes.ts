import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { resetAutocompleteData } from '@/features/addresses';
import {
  resetStores,
  setErrorMessage,
  setNavigatedFromFindAVyn,
  setSelectedDispostion,
  setShowVynPage,
} from '@/features/stores';
import { popUpNavigation as popUps } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';

import { logOrderType } from './analytics';
import { placesOf, type ScheduleParams } from './rules/scheduleParams';

/* The ways from the chooser to a store, and from the schedule screen back to either. */

export const openPlainStoreSearch = (params: ScheduleParams = {}) =>
  navigation.navigate(popUps.ModalStoreSelection, {
    isNavigatedFromFavourited: params.isNavigatedFromFavourited ?? false,
    geolocationResult: placesOf(params),
    storeData: params.storeData ?? {},
    showSletAVynStores: false,
    isFromOrderModeScreen: false,
  });

/** Records the order type, and leads to what is still missing for it. */
export function openStoreSearchResult(dispatch: Dispatch, service: string, params: ScheduleParams) {
  const { storeData = {}, isNavigatedFromFavourited, isNavigateFromFindVynLink } = params;
  const { savedAddressPage, enableAddressLocalisation } = currentState().tenantReducer;
  const choice = { storeData, geolocationResult: placesOf(params) };
  const isDelivery = service === 'delivery';
  const asksForAddress = isDelivery && enableAddressLocalisation;
  dispatch(resetStores());
  dispatch(resetAutocompleteData());
  dispatch(setSelectedDispostion({ selectedDisposition: service }));
  logOrderType(service, currentState());
  if (isNavigateFromFindVynLink && !asksForAddress) dispatch(setNavigatedFromFindAVyn(true));
  if (isDelivery) {
    dispatch(setShowVynPage(false));
    dispatch(setErrorMessage(false));
  }

  if (asksForAddress) {
    navigation.navigate(popUps.ModalDeliveryAddressSearch, choice);
  } else if (!isDelivery && isNavigatedFromFavourited && savedAddressPage?.shouldCheckDisposition) {
    navigation.navigate(popUps.ModalScheduledDelivery, { ...choice, isNavigateFromFindVynLink });
  } else {
    openPlainStoreSearch(params);
  }
}

interface Leaving {
  params: ScheduleParams;
  orderType: string;
  isReorder: boolean;
}

function markWayBack(dispatch: Dispatch, { params, isReorder }: Leaving) {
  if (params.isNavigateFromFindVynLink) dispatch(setNavigatedFromFindAVyn(true));
  if (isReorder) dispatch(setNavigateToAction(popUps.ModalQuickReOrder));
}

export function navigateToDispositionPage(dispatch: Dispatch, leaving: Leaving) {
  const { params, orderType, isReorder } = leaving;
  markWayBack(dispatch, leaving);
  navigation.navigate(popUps.ModalSelectOrderType, {
    initalRoute: popUps.ModalSelectOrderType,
    orderType,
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
) {
  const { params, orderType } = leaving;
  const geolocationResult = placesOf(params);
  markWayBack(dispatch, leaving);
  if (params.comesFromDeliveryForm && orderType === 'delivery') {
    if (!params.scheduledDateAndTime?.time) return navigation.navigateBack();
    const address = { geolocationResult, isOrderScheduled: true, storeData: params.storeData };
    return navigation.navigate(popUps.ModalDeliveryAddressSearch, address);
  }

  const search = {
    initalRoute: popUps.ModalStoreSelection,
    orderType,
    storeName,
    geolocationResult,
    showSletAVynStores: showsStores,
    isFromOrderModeScreen: showsStores,
  };
  dispatch(setShowVynPage(showsStores));
  if (showsStores) navigation.navigateToPopup(popUps.ModalStoreSelection, search);
  else navigation.navigate(popUps.ModalStoreSelection, search, 'New');
}

export const openCourierAddress = () =>
  navigation.navigate(popUps.ModalDeliveryAddressSearch, { geolocationResult: [], storeData: {} });
