import type { Dispatch } from 'redux';

import type { Order } from '@/records/order';
import { popUpNavigation as routes, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { setFollowedOrder } from './actions/postOrder';
import { statusWord } from '@/utils/ordering/orderStatus';

/* The ways to the pages that follow a payment. */

export interface ProgressParams {
  orderId: string;
  /** What the customer chose as a tip, for the purchase event. */
  selectedTippingOption?: object;
  /** The payment itself is not known to have succeeded. */
  isUndecided?: boolean;
  /** The store has answered already: the order is read at once. */
  hasAnswer?: boolean;
  /** The store has not answered for long: the order is read once, and not waited for. */
  isStale?: boolean;
}

/** Checkout and payment pages close first, so that no way back leads to them. */
export function openOrderProgress(params: ProgressParams): void {
  navigation.closeAllPages();
  navigation.navigateToPopup(routes.ModalPostOrderLoading, {
    ...params,
    reset: true,
    disableBackButton: true,
  });
}

export interface ErrorPageParams {
  errorTitle?: string;
  errorSubTitle?: string;
  buttonText?: string;
  /** What the button does; it leads to the cart unless given. */
  navigateToBack?: () => void;
  /** The key of the header's title, in the place of the usual one. */
  headerKey?: string;
  /** The header has neither help nor a way to close. */
  isHeaderBare?: boolean;
}

export const navigateToCartPage = () => navigation.navigate(tabNavigation.Cart);

export function openErrorPage(params: ErrorPageParams): void {
  navigation.navigateToPopup(routes.ModalPostOrderError, {
    errorTitle: translate('orderErrorTitle'),
    buttonText: translate('backToCart'),
    ...params,
    reset: true,
    disableBackButton: false,
  });
}

/** @public */
export const navigateToErrorPageWithCode = (key: string) =>
  openErrorPage({ errorSubTitle: translate(key) });

/** Says why an order with this status did not go through; with `isKey`, the text of that key. */
export function navigateToErrorPage(
  status: string,
  isKey = false,
  more: ErrorPageParams = {},
): void {
  const key = isKey ? status : `postOrderErrorMsg-${statusWord(status)}`;
  const errorSubTitle = translate(key, translate('postOrderErrorMsg'));
  openErrorPage({ errorSubTitle, ...more });
}

export interface OpenedOrder {
  isGuestOrder?: boolean;
  /** The order has just been placed. */
  showAppPrompt?: boolean;
  /** Where the X of a delivery's page leads. */
  postOrderTracking?: string;
  /** The X of a summary goes back instead of home. */
  goBack?: boolean;
  isFromOrderHistory?: boolean;
  orderName?: string;
  reset?: boolean;
}

/** Opens the page that follows an order of this type. It reads the order unless that is at hand. */
export function openOrder({ id, service }: Pick<Order, 'id' | 'service'>, how: OpenedOrder = {}) {
  const params = { reset: true, goBack: false, isGuestOrder: false, ...how };
  if (service === 'delivery') {
    navigation.navigateToPopup(routes.ModalDeliveryTracking, {
      ...params,
      disableBackButton: false,
      pastOrderId: id,
    });
    return;
  }
  const route =
    service === 'catering' ? routes.ModalPostOrderSummaryCatering : routes.ModalPostOrderSummary;
  navigation.navigateToPopup(route, { ...params, disableBackButton: false, trackOrderId: id });
}

/** A guest's order is shown as the device has it, so that it opens without a network too. */
export function openActiveOrder(dispatch: Dispatch, order: Order, isGuestOrder: boolean): void {
  if (isGuestOrder) dispatch(setFollowedOrder(order));
  openOrder(order, { isGuestOrder });
}
