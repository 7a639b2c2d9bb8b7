import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { formatSelectedDeliveryAddress } from '@/features/addresses';
import {
  getBulkStoreStatus,
  getStoreId,
  getStoresWithEventFutureSchedule,
  setSelectedDispostion,
  statusRequestFor,
} from '@/features/stores';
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

/** For the address of the order itself, whatever has been looked up since. */
function requestOfOrder(storeId: string): StoreStatusRequest {
  const state = currentState();
  const { disposition, geolocationResult } = selectOrderContext(state);
  const { enableAddressLocalisation, postalCodePrefix } = state.tenantReducer;
  const [place] = geolocationResult ?? [];
  const deliveryAddress = selectBasket(state)?.deliveryAddress ?? place?.deliveryAddress;
  const request = statusRequestFor(storeId, disposition, { ...place, deliveryAddress });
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
  const storeId = getStoreId(store)?.trim();
  dispatch(setSelectedDispostion({ selectedDisposition: disposition }));
  const [status] =
    storeId && disposition ? await liveStatus(dispatch, [requestOfOrder(storeId)]) : [];
  if (!isWanted()) return false;
  if (!status) {
    if (!params.isFromCheckoutChange)
      navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
    return false;
  }

  const { componentOptions, enableAddressLocalisation } = currentState().tenantReducer;
  const { asap = false, scheduled = {} } = fulfillment;
  navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
    orderType: disposition,
    storeData: { ...store, ...status },
    geolocationResult,
    isChanged: true,
    scheduledDateAndTime: scheduled,
    isChangedTimeAsap: asap,
    isScheduleOrder:
      asap &&
      Boolean(componentOptions.app.scheduledDelivery.displayASAPForDelivery) &&
      status.summary?.orderingAttribute?.isAsapOrder === false &&
      !scheduled.isStoreOpen,
    comesFromDeliveryForm: Boolean(enableAddressLocalisation) && disposition === 'delivery',
    ...params,
  });
  return true;
}
