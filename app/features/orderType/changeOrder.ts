import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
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
import { selectOrderContext } from './surroundings';

/** What these stores can do right now; nothing when the call fails. No list in the state changes. */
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

/** What a store is asked about an order there; for a delivery, with where it goes. */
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

/** A store as it is now for an order of this type, if it can be had. */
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
 * Opens the order in hand on the schedule screen, with its store as it is now; without such a store,
 * the chooser of order types, except from the checkout. `params` say why, where it is more than the
 * customer's wish. Says whether the schedule screen has opened.
 */
export async function changeYourOrder(
  dispatch: Dispatch,
  isWanted: () => boolean = () => true,
  params: ScheduleParams = {},
): Promise<boolean> {
  const { disposition, store, fulfillment, geolocationResult } = selectOrderContext(currentState());
  const [place] = geolocationResult ?? [];
  // The address of the order itself, whatever has been looked up since.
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
