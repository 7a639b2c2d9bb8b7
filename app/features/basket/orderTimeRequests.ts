/*
 * Sends the questions about an order's time: the store's status, its full slots, an event's stock,
 * and the newest slots before the pickers open. Each function reads the current state when it is
 * called, so store, disposition and fulfillment must be set beforehand. Apart from the event
 * stock, which is only dispatched, the requests go through answerTo and are awaited. Callers learn
 * at most whether it worked, never the answer itself.
 */
import type { Dispatch } from 'redux';

import getSpecialEventItemAvailabilityAction from '@/domain/availability/specialEvent';
import { currentState } from '@/domain/selectors';
import {
  getBulkStoreStatus,
  getSpecialEventStoreOrderCapacityAction,
  getStoreId,
  getStoreOrderCapacityAction,
  getStoreStatusForTimeSaga,
  getStreetAddress,
  isByCourier,
  momentOfOrder,
  statusRequestFor,
} from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectIsLocalized } from '@/store/selectors';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectCart } from './selectors';

/* What is asked of the store about the time of the order in hand. Each waits for its own answer. */

const tenantIdOf = () => tenantOption('tenantId', '');

/** Asks for the store's status at the moment that counts for the order, and says whether it came. */
export async function checkStoreStatus(dispatch: Dispatch): Promise<boolean> {
  const state = currentState();
  const { store, disposition, fulfillment } = state.storesReducer;
  const storeid = getStoreId(store);
  // Nothing is sent without a store, and the caller sees the same false as after a failed request.
  if (!storeid) return false;
  const { time: scheduled = 0 } = fulfillment?.scheduled ?? {};
  const time = fulfillment?.asap ? 0 : momentOfOrder(store.summary, disposition, scheduled);
  // Only a moment still ahead is sent. With now at 1000, a time of 1600 goes out as it is, while
  // 900, or the 0 of an order for now, becomes an empty string.
  const data = {
    storeid,
    channel: 'app',
    service: selectIsLocalized(state) ? disposition : 'pickup',
    futureDateTimeInEpochFormat: time <= DayJsUtil.nowInEpoch() ? '' : time,
  };
  return (await answerTo(dispatch, getStoreStatusForTimeSaga({ tenantId: tenantIdOf(), data }))).ok;
}

/** Asks which slots are full, if kitchen capacity is managed. Without an answer none counts as full. */
export async function checkOrderCapacity(dispatch: Dispatch): Promise<void> {
  const state = currentState();
  const { store, disposition } = state.storesReducer;
  const storeId = getStoreId(store);
  const isCourierTime =
    tenantOption('isUberServiceableEnabled', false) && isByCourier(store?.summary);
  const isManaged = tenantOption('enableOrderCapacityManagement', false);
  // Returns before any request, so for dine-in and courier orders the capacity in the state stays
  // as it was.
  if (!isManaged || !storeId || disposition === 'dine-in' || isCourierTime) return;

  const { requestedDateTime } = selectCart(state).cartData;
  // The operator is || because a futureDateTime of 0 must also fall back to the present moment.
  const dateTimeEpoch = requestedDateTime?.futureDateTime || DayJsUtil.nowInEpoch();
  const ask =
    disposition === 'event' ? getSpecialEventStoreOrderCapacityAction : getStoreOrderCapacityAction;
  // The outcome is dropped, so a caller cannot tell a failed request from one that was skipped.
  await answerTo(dispatch, ask({ storeId, dateTimeEpoch }));
}

/** Asks what an event has in stock at the order's time; nothing for other orders. */
export function askForEventStock(dispatch: Dispatch): void {
  const { store, disposition, fulfillment } = currentState().storesReducer;
  if (disposition !== 'event') return;
  const time = fulfillment?.scheduled?.time ?? 0;
  const slot = DayJsUtil.tz(time * 1000, store?.summary?.timeZoneIANA).format(
    tenantOption('itemAvailabilityTime', 'HHmm'),
  );
  // Dispatched without waiting: the function returns before any answer is there.
  dispatch(getSpecialEventItemAvailabilityAction(getStoreId(store), time, slot, true));
}

function statusRequestOfOrder(isLocalised: boolean) {
  const { storesReducer, placesAutocompleteReducer } = currentState();
  const { store, disposition, geolocationResult } = storesReducer;
  const ofOrder = geolocationResult?.[0]?.deliveryAddress;
  const typed = placesAutocompleteReducer?.deliveryAddress ?? undefined;
  // A typed address counts only if it has at least one line, and never when addresses are
  // localised; otherwise the geolocation result is used.
  const deliveryAddress = isLocalised || !typed?.addressLines?.length ? ofOrder : typed;
  const request = statusRequestFor(getStoreId(store), disposition, { deliveryAddress });
  // Without a drop-off address there is nothing to refine, and the request goes out unchanged.
  if (!request.dropoffAddress) return request;

  // For localised addresses the first line holds the state and the second the city, in that order.
  // Spreading them last lets them replace what statusRequestFor filled in.
  const [state = '', city = ''] = deliveryAddress?.addressLines ?? [];
  const dropoffAddress = {
    ...request.dropoffAddress,
    ...(isLocalised && { state, city, street: getStreetAddress(deliveryAddress, true) }),
  };
  // For a courier the typed parts win, but an empty one keeps the value from before. The street is
  // the second typed line: ['', '48 Mill Road'] gives '48 Mill Road'.
  if (isByCourier(store?.summary)) {
    dropoffAddress.city = typed?.city || dropoffAddress.city;
    dropoffAddress.state = typed?.state || dropoffAddress.state;
    dropoffAddress.street = typed?.addressLines?.[1] || dropoffAddress.street;
  }
  return { ...request, dropoffAddress };
}

/** Opens the pickers of day and time with the store's newest slots. Without those the prompt stays. */
export async function navigateToOrderModeToReschedule(
  dispatch: Dispatch,
  hidePrompt: () => void,
  isFromOrderCapacityError = false,
): Promise<boolean> {
  const { store, disposition, fulfillment, geolocationResult } = currentState().storesReducer;
  if (!getStoreId(store) || !disposition) return false;
  const isLocalised = tenantOption('enableAddressLocalisation', false);
  // A list of one request, which is why only the first entry of the answer is read below.
  const data = [statusRequestOfOrder(isLocalised)];
  const asked = await answerTo<StoreRecord[] | null>(
    dispatch,
    getBulkStoreStatus({ tenantId: tenantIdOf(), data }),
  );
  const status = asked.ok ? asked.response?.[0] : undefined;
  // A failed request, a null response and an empty list all end here, before the prompt is hidden,
  // so the customer is not left without either window.
  if (!status) return false;

  hidePrompt();
  // Fresh status fields replace those of the store that was read before the request. After a full
  // slot the pickers start from the time already chosen; otherwise they start with an empty one.
  navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
    orderType: disposition,
    isChanged: false,
    storeData: { ...store, ...status },
    geolocationResult,
    isScheduleOrder: true,
    isFromOrderCapacityError,
    comesFromDeliveryForm: disposition === 'delivery' && isLocalised,
    isChangedTimeAsap: !isFromOrderCapacityError,
    scheduledDateAndTime: isFromOrderCapacityError ? fulfillment?.scheduled : {},
    timeIsPassed: true,
  });
  return true;
}
