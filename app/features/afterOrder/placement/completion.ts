import type { Store } from 'redux';

import { evaluateAndDisplayIntercept, isQualtricsEnabled } from '@/analytics';
import { asyncStorageKeys, dispositionTypeEvent } from '@/config/appConstants';
import { config } from '@/config/reader';
import { addOrUpdateAddress } from '@/features/addresses';
import { resetCartReducer, restOf } from '@/features/basket';
import {
  changePayment,
  countsTillRefusal,
  forgetPayment,
  forgetOtherPayments,
  isGuess,
  isSettled,
  leaveBasketTo,
  mustNotBePaid,
  navigateToErrorPage,
  notedPayment,
  openOrder,
  openUnsettledOrder,
  type OrderInPayment,
  resetOrderAction,
  wentThrough,
} from '@/features/orders';
import { ASAP, fulfillmentFor } from '@/features/orderType';
import { addLines, addWaitingLines } from '@/features/product';
import { setShowDispositionModal, updateOrderContext } from '@/features/stores';
import { captureException } from '@/platform/monitoring';
import type { Order, TippingOption } from '@/records/order';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { BRAINTREE_RESPONSE } from '@/store/actionTypes';
import { selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import {
  getOrderQualtricsEmbeddedData,
  logFSOrderCompleted,
  logOrderCompleted,
  logPurchaseEventAnalytics,
} from './purchaseEvents';

const { LAST_COMPLETED_ORDER: LAST_COMPLETED } = asyncStorageKeys;

/** A link or a reload can lead to the progress page of an order that is completed already. */
async function isFirstCompletion({ id }: Order): Promise<boolean> {
  const { [LAST_COMPLETED]: last } = await getDataFromAsync(LAST_COMPLETED);
  await saveDataToAsync(LAST_COMPLETED, id);
  return String(last) !== id;
}

/** For steps whose failure must not keep the customer from the order's page, such as analytics. */
function safely(step: () => void): void {
  try {
    step();
  } catch (error) {
    captureException(error);
  }
}

/** What was added to the order's basket after the order had been made. */
function restFor(store: Store<RootState>, order: Order, noted?: OrderInPayment) {
  const { cartData } = store.getState().cartReducer;
  // The basket may have been given up, and the customer may have begun the next one.
  return cartData.id === noted?.basketId ? restOf(cartData, order, noted?.ordered) : noted?.rest;
}

/** The same, with what was to be added since: it belongs into the next basket. */
function linesForNext(store: Store<RootState>, order: Order, noted?: OrderInPayment) {
  // The app ended before the emptied cart was stored: the note holds all of it already.
  if (noted?.isSeen || noted?.isAwaited) return noted.more ?? [];
  return [...(restFor(store, order, noted) ?? []), ...(noted?.more ?? [])];
}

function tellOfSale(store: Store<RootState>, order: Order, tip?: Partial<TippingOption>) {
  const state = store.getState();
  const { profileReducer, tenantReducer, cartReducer, storesReducer } = state;
  safely(() => logPurchaseEventAnalytics(order, state, tip));
  store.dispatch({ type: BRAINTREE_RESPONSE, payload: {} });
  if (order.service === 'delivery') {
    safely(() =>
      addOrUpdateAddress(
        store.dispatch,
        profileReducer,
        tenantReducer,
        order,
        cartReducer,
        storesReducer,
      ),
    );
  }
  if (!isQualtricsEnabled()) return;
  const survey = config('QUALTRICS_INTERCEPT_ID_ORDER_SUCCESS', '');
  evaluateAndDisplayIntercept(survey, getOrderQualtricsEmbeddedData(order, state)).catch(
    () => undefined,
  );
}

/** Stands in for an order that could not be read, made from what the device knows of it. */
function unheard(
  orderId: string,
  { orderReducer, cartReducer }: RootState,
  { ordered }: Partial<OrderInPayment> = {},
): Order {
  const { order } = orderReducer.response;
  if (order?.id === orderId) return order;
  const { service = '', total = 0, requestedDateTime } = cartReducer.cartData;
  const { status = 'staged' } = ordered ?? {};
  return {
    ...{ id: orderId, service, total, status, foodLines: [] },
    orderingDateTime: DayJsUtil.nowInEpoch(),
    requestedDateTime: requestedDateTime ?? { isForNow: true, futureDateTime: 0 },
  };
}

/**
 * The next order inherits type, store and place of the last one, but neither its time nor its table, unless
 * something waits for it already. Only an event keeps its day: it is never for now.
 */
function endOrder({ dispatch, getState }: Store<RootState>): void {
  const { storesReducer: order } = getState();
  if (order.disposition === dispositionTypeEvent) return;
  const zone = order.store.summary?.timeZoneIANA;
  const fulfillment = fulfillmentFor(ASAP, DayJsUtil.nowInEpoch(), zone);
  dispatch(updateOrderContext({ ...order, fulfillment }, { tableNumber: null }));
}

/** Ends the wait. `heard` is the order as it was last read, if it could be read at all. */
export async function execFinishedProgress(
  store: Store<RootState>,
  orderId: string,
  heard: Order | undefined,
  tip?: Partial<TippingOption>,
): Promise<void> {
  // A start of the app, as after a sign-in in a browser, has Home ask whether the last order's settings still
  // hold. That question must not lie over this order.
  store.dispatch(setShowDispositionModal(false));
  const noted = await notedPayment(orderId);
  if (!heard || !isSettled(heard)) {
    const order = heard ?? unheard(orderId, store.getState(), noted);
    const kept = mustNotBePaid(order)
      ? { more: linesForNext(store, order, noted) }
      : { rest: restFor(store, order, noted) };
    await leaveBasketTo(store.dispatch, order);
    // One that is still to be paid may get its basket back, and then needs its table.
    if (kept.more?.length === 0 && !store.getState().cartReducer.cartData.id) endOrder(store);
    await changePayment(orderId, kept);
    navigation.navigate(tabNavigation.Home);
    openUnsettledOrder(store.dispatch, order);
    return addWaitingLines();
  }
  const order = heard;
  const { status } = order;
  const countsRefusal = countsTillRefusal();
  const reportsRefusal = tenantOption('showOrderSummaryOnSentToPosFailed', false);
  const stands = wentThrough(status, countsRefusal);
  const isReported = wentThrough(status, countsRefusal || reportsRefusal);
  const isNew = isReported && (await isFirstCompletion(order));

  if (isNew) {
    safely(() => logFSOrderCompleted(order, store.getState()));
    safely(() => logOrderCompleted(order, store.getState()));
    if (stands) tellOfSale(store, order, tip);
  }
  const more = linesForNext(store, order, noted);
  // The next basket must not lead back here.
  if (stands)
    await changePayment(orderId, {
      ...{ isSeen: true, mayFail: isGuess(status), order: undefined },
      more,
    });
  else await forgetPayment(orderId);
  const { id: held = noted?.basketId } = store.getState().cartReducer.cartData;
  if (stands && (isNew || noted) && held === noted?.basketId) {
    store.dispatch(resetCartReducer());
    store.dispatch(resetOrderAction());
    if (more.length === 0) endOrder(store);
  }
  // The next page lies on Home alone: going back from it leads there, in a browser too.
  navigation.navigate(tabNavigation.Home);
  if (!stands) navigateToErrorPage(status);
  else {
    const isGuestOrder = !selectIsLoggedIn(store.getState());
    openOrder(order, { isGuestOrder, showAppPrompt: isNew, postOrderTracking: tabNavigation.Home });
  }

  if (stands && noted) await forgetOtherPayments(noted);
  if (stands) await addWaitingLines();
  else if (noted?.more?.length) await addLines(noted.more);
}
