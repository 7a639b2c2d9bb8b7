/*
 * Decides whether an order can be started at the chosen store, and leads the customer elsewhere
 * when it cannot. mayCreateBasket may first send the customer to choose a time; otherwise it asks
 * for the store's current status and judges it with disableAddToCartCTA. The same test without a
 * fresh status serves the page's button. navigateToPLPWithFlag handles a refusal by its error
 * code.
 */
import { orderTimePassedErrorCode } from '@/config/appConstants';
import { storeClosedErrorCode } from '@/config/sharedConstants/errorCodes';
import { currentState } from '@/domain/selectors';
import { getStoreStatusForTimeSaga } from '@/features/stores';
import type { BasketRefusal } from '@/records/basket';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket, selectDisposition, selectStore, selectStoreId } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import { ask, selectIsStoreClosed } from '../quickAdd/order';
import { isClosedFor } from '../rules/orderable';

const navigateToPLP = () => navigation.navigate(tabNavigation.Order, { isFromPDPError: true });

/**
 * Opens the menu if the order's time or store allowed no basket. Otherwise the error pop-up has
 * opened.
 */
export function navigateToPLPWithFlag(refusal: BasketRefusal | null): void {
  const code = refusal?.errorCode ?? '';
  if (code === orderTimePassedErrorCode) {
    navigation.navigate(tabNavigation.Order, { isOrderDateTimePassed: true });
  } else if (storeClosedErrorCode.includes(code)) navigateToPLP();
}

/** The store takes no order: by what is known of it, or by a status that has just come. */
export function disableAddToCartCTA(state: RootState, fresh?: StoreRecord): boolean {
  // A fresh status is judged by the time choice kept with the stores. Without one, the basket's
  // requested time tells whether the order is for now.
  const isAsap = fresh
    ? state.storesReducer.fulfillment?.asap
    : selectBasket(state)?.requestedDateTime?.isForNow;
  const allowsLater = tenantOption(
    'componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions',
    [],
  ).includes(selectDisposition(state));
  // A fresh record takes precedence over the stored store. The empty object keeps the
  // destructuring from throwing when there is neither.
  const { summary } = fresh ?? selectStore(state) ?? {};
  // Either source is enough to close the store. An unknown time choice counts as not being for
  // now.
  return selectIsStoreClosed(state) || isClosedFor(summary, isAsap ?? false, allowsLater);
}

/**
 * The first setting covers all order types, the second just delivery.
 */
const choosesTimeFirst = (orderType: string): boolean =>
  tenantOption('componentOptions.app.pdp.navigateToOrderModeAsap', false) ||
  (orderType === 'delivery' &&
    tenantOption('componentOptions.app.pdp.navigateToOrderModeAsapDelivery', false));

/** Whether an add may make the order's basket. Where it may not, the customer has been led on or told. */
export async function mayCreateBasket(isWanted: () => boolean): Promise<boolean> {
  const state = currentState();
  const orderType = selectDisposition(state);
  // No status is requested in this case: the pop-up takes over, and false tells the caller to stop
  // the add.
  if (choosesTimeFirst(orderType)) {
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      orderType,
      storeData: selectStore(state),
      isChanged: false,
      isNavigatedFromFavourited: false,
      isScheduleOrder: false,
      scheduledDateAndTime: {},
      isChangedTimeAsap: !tenantOption('enableOrderCapacityManagement', false),
    });
    return false;
  }

  // The state can change during this wait, so what was read above may be out of date afterwards.
  const status = await ask<StoreRecord[]>(
    getStoreStatusForTimeSaga({
      tenantId: state.tenantReducer.tenantId,
      data: {
        storeid: selectStoreId(state),
        channel: 'app',
        service: orderType,
        futureDateTimeInEpochFormat: '',
      },
    }),
  );
  // Asked after the wait, because the add may no longer be wanted by then. Without it, a late
  // reply could still move the customer to the menu.
  if (!status.ok || !isWanted()) return false;
  // Reads the state anew instead of using the copy from before the request. If the reply is an
  // empty list, its first entry is undefined, and the test falls back on the stored store and the
  // basket.
  const isClosed = disableAddToCartCTA(currentState(), status.response[0]);
  if (isClosed) navigateToPLP();
  return !isClosed;
}
