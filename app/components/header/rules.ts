import type { Dispatch } from 'redux';

import type { BasketLine } from '@/records/basket';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { REORDER_STORE_DISPOSITION, SELECTED_DISPOSITION, SET_REORDER } from '@/store/actionTypes';
import { scrollToIndexAfterNavigation } from '@/store/appState';

/** Where a header's X leads. */
export function closeModal(
  navigateTo: string,
  redirectToCheckout: boolean,
  foodLines: readonly BasketLine[] | undefined,
  navigateToHome: boolean,
  scrollAfterNavigation: boolean,
  dispatch: Dispatch,
  isLocalised: boolean,
  showGenericMenu: boolean,
  isNavigateBack: boolean,
): void {
  // A coupon list that was waiting for the user to come back must not scroll later on.
  if (scrollAfterNavigation) dispatch(scrollToIndexAfterNavigation({}));

  if (redirectToCheckout && foodLines?.length) {
    navigation.navigate(stackNavigation.Checkout);
  } else if (!navigateTo) {
    if (navigateToHome && !isNavigateBack) navigation.navigate(tabNavigation.Home);
    else navigation.navigateBack();
  } else {
    // Without a store and without the general menu, the Order tab has nothing to show.
    const hasMenu = isLocalised || showGenericMenu;
    const isReachable = hasMenu || navigateTo !== tabNavigation.Order;
    navigation.navigate((isReachable ? navigateTo : tabNavigation.Home) as RouteName);
  }
}

export interface WebViewHandle {
  current: { goBack: () => void } | null;
}

export interface WebViewState {
  canGoBack?: boolean;
}

/**
 * Where a header's back arrow leads. Unlike the X it minds `redirectToCheckout` when the basket is
 * empty: there is no checkout to return to.
 */
export function navigateBack(
  navigateTo: string,
  redirectToCheckout: boolean,
  foodLines: readonly BasketLine[] | undefined,
  webviewRef?: WebViewHandle,
  navState?: WebViewState,
  redirectToMorePage = false,
): void {
  if (redirectToCheckout && !foodLines?.length) {
    navigation.navigate(tabNavigation.Home);
  } else if (redirectToMorePage) {
    navigation.navigate(stackNavigation.Account, { redirectToMorePage });
  } else if (navigateTo === tabNavigation.popToTop) {
    navigation.navigatePopToTop();
  } else if (navigateTo) {
    navigation.navigate(navigateTo as RouteName);
  } else if (webviewRef && navState?.canGoBack) {
    webviewRef.current?.goBack();
  } else {
    navigation.navigateBack();
  }
}

/** What the quick-reorder pop-up hands to its header buttons. */
export interface ReorderRecord {
  dispatch: Dispatch;
  /** The screen to return to. */
  navigateTo?: string;
  /** The order type of the current order, which the reorder set aside. */
  disposition?: string;
}

function leaveReorder({ dispatch, disposition = '' }: ReorderRecord): void {
  dispatch({ type: SELECTED_DISPOSITION, payload: { selectedDisposition: disposition } });
  dispatch({
    type: REORDER_STORE_DISPOSITION,
    payload: { disposition: '', store: {}, geolocationResult: [] },
  });
  dispatch({ type: SET_REORDER, payload: { reorder: false } });
}

/** The cart stays: the reorder itself drops a basket that it has made. */
export const CloseReorderModal = (record: ReorderRecord) => (): void => {
  leaveReorder(record);
  navigation.navigate((record.navigateTo || tabNavigation.Home) as RouteName);
};

export const reorderModalBack = (record: ReorderRecord) => (): void => {
  leaveReorder(record);
  navigation.navigateBack();
};
