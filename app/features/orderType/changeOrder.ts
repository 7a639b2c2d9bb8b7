import type { Dispatch } from 'redux';

import { currentState } from '@/domain/selectors';
import { formatSelectedDeliveryAddress } from '@/features/addresses';
import {
  getBulkStoreStatus,
  getStoreId,
  getStoresWithEventFutureSchedule,
  statusRequestFor,
} from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord, StoreStatusRequest } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectBasket } from '@/store/selectors';

import type { ScheduleParams } from './rules/scheduleParams';
import { selectOrderContext } from './selectors';

/** The present status of these stores; empty when the call fails. No list in the state changes. */
export async function liveStatus(
  dispatch: Dispatch,
  data: StoreStatusRequest[],
): Promise<StoreRecord[]> {
  const { tenantId, event, dateFormat } = currentState().tenantReducer;
  const asked = getBulkStoreStatus({ data, tenantId, directResponse: true });
  const answer = await answerTo<StoreRecord[] | null>(dispatch, asked);
  return (Array.isArray(answer.response) ? (answer.response as StoreRecord[]) : [])
    .filter(({ summary }) => summary?.timings)
    .map((store) => getStoresWithEventFutureSchedule(store, event, dateFormat));
}

/** The status request for an order at this store; for a delivery, with its address. */
function questionAbout(storeId: string, orderType: string, place: OrderPlace | undefined) {
  const { enableAddressLocalisation, postalCodePrefix } = currentState().tenantReducer;
  const request = statusRequestFor(storeId, orderType, place);
  const deliveryAddress = place?.deliveryAddress;
  if (!request.dropoffAddress || !enableAddressLocalisation || !deliveryAddress) return request;

  const [prefecture = '', town = ''] = deliveryAddress.addressLines ?? [];
  const dropoffAddress = {
    ...request.dropoffAddress,
    city: deliveryAddress.city || town,
    state: deliveryAddress.state || prefecture,
    street: formatSelectedDeliveryAddress({ deliveryAddress }, postalCodePrefix),
  };
  return { ...request, dropoffAddress };
}

/** The store with its present status for this order type; undefined when that did not come. */
export async function storeNow(
  dispatch: Dispatch,
  store: StoreRecord | undefined,
  orderType: string,
  place?: OrderPlace,
): Promise<StoreRecord | undefined> {
  const storeId = getStoreId(store)?.trim();
  if (!storeId || !orderType) return undefined;
  const [status] = await liveStatus(dispatch, [questionAbout(storeId, orderType, place)]);
  return status && { ...store, ...status };
}

/**
 * Opens the schedule screen to change the order in hand, with a fresh status of its store. Without a
 * status it opens the chooser of order types, except from the checkout and where the last settings are
 * to be confirmed. Says whether the schedule screen has opened.
 */
export async function changeYourOrder(
  dispatch: Dispatch,
  isWanted: () => boolean = () => true,
  params: ScheduleParams = {},
): Promise<boolean> {
  const { disposition, store, fulfillment, geolocationResult } = selectOrderContext(currentState());
  const [place] = geolocationResult ?? [];
  // The order's own address: the place may be one that was looked up since.
  const deliveryAddress = selectBasket(currentState())?.deliveryAddress ?? place?.deliveryAddress;
  const storeData = await storeNow(dispatch, store, disposition, { ...place, deliveryAddress });
  if (!isWanted()) return false;
  if (!storeData) {
    if (!params.isFromCheckoutChange && !params.isConfirmSettings)
      navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, { orderType: disposition });
    return false;
  }

  const { componentOptions, enableAddressLocalisation } = currentState().tenantReducer;
  const { asap = false, scheduled = {} } = fulfillment;
  navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
    orderType: disposition,
    storeData,
    geolocationResult,
    isChanged: true,
    scheduledDateAndTime: scheduled,
    isChangedTimeAsap: asap,
    isScheduleOrder:
      asap &&
      Boolean(componentOptions.app.scheduledDelivery.displayASAPForDelivery) &&
      storeData.summary?.orderingAttribute?.isAsapOrder === false &&
      !scheduled.isStoreOpen,
    comesFromDeliveryForm: Boolean(enableAddressLocalisation) && disposition === 'delivery',
    ...params,
  });
  return true;
}
