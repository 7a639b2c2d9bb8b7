/*
 * Decides from the state alone, without a request of its own, whether the time of an order keeps
 * it from checkout. The outermost question is timeStopOf: it asks rescheduleStopOf first and
 * checkStoreClosedCondition after it, and both read the store through statusOfOrderStore. A full
 * slot is looked up by the scheduled time in the stores' fulfillment, while a passed time is
 * judged by the basket. Moments are epoch seconds, and tenant options switch whole branches on or
 * off.
 */
import { getStoreId, isPastLastOrder, momentOfOrder } from '@/features/stores';
import type { Basket } from '@/records/basket';
import type { OrderCapacity, StoreRecord } from '@/records/store';
import type { RootState } from '@/store/types';
import { sharedState, tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { checkIfUnvailLessThanOperatingCloseHour } from '@/utils/time/requestedTime';

import { wantedTimeOf } from './agreed';

/* Whether the store can still meet the time of the order. The cart, the menu and checkout ask this. */

type Stores = RootState['storesReducer'];

/** The newest status of the order's own store; the list may begin with any other. */
export const statusOfOrderStore = ({ store, storesWithStatus }: Stores): StoreRecord | undefined =>
  storesWithStatus?.find((entry) => getStoreId(entry) === getStoreId(store)) ?? store;

/** True when the customer has to choose another time. */
function validateScheduledTimeWithCurrentTime(
  basket: Partial<Basket>,
  stores: Stores,
  status: string,
  promiseMinutes: number,
  allowsScheduledPickup = false,
): boolean {
  const { isForNow, futureDateTime } = wantedTimeOf(basket);
  const { selectedDisposition = '' } = stores;
  const onlyWhileOpen = tenantOption(
    'componentOptions.app.cart.showRescheduleModalForStoreOpen',
    false,
  );
  // Kept as a function so that the hours are examined only when the conditions before it hold.
  const opensLater = () =>
    checkIfUnvailLessThanOperatingCloseHour(
      statusOfOrderStore(stores),
      sharedState().tenantReducer,
      selectedDisposition,
    );
  // Has to come before the next check, which answers false for a closed store if the order is for
  // now or onlyWhileOpen is set.
  if (status === 'CLOSED' && (onlyWhileOpen || !isForNow) && opensLater()) return true;
  if (isForNow || (onlyWhileOpen && status !== 'OPEN')) return false;
  const needsNoNotice = allowsScheduledPickup && selectedDisposition === 'pickup';
  // With 20 promised minutes, a time of 10000 is too late from 8800 on, as 10000 - 1200 = 8800 and
  // equality counts. A pickup that needs no notice holds until 10000 itself.
  return futureDateTime - (needsNoNotice ? 0 : promiseMinutes * 60) <= DayJsUtil.nowInEpoch();
}

export const showAsapButtonInsidePopup = (
  status: string,
  needsAsapFlag: boolean,
  isAsapOrder: boolean,
  isOffered: boolean,
): boolean => isOffered && status === 'OPEN' && (!needsAsapFlag || isAsapOrder);

/** False only where the store has said that the slot is full. */
function checkIfOrderCapacityAvailableForTime(
  storeId = '',
  time: number | '' = '',
  zone = '',
  capacity: OrderCapacity = {},
): boolean {
  if (!time) return true;
  // Slots are keyed by day and minute on the store's own clock: half past six in the evening there
  // is read under '1830'. The time is in seconds, hence the factor.
  const slot = DayJsUtil.tz(time * 1000, zone || undefined);
  // A store, day or slot that is missing gives undefined, which differs from '0' and so counts as
  // free.
  return capacity[storeId]?.[slot.format('YYYYMMDD')]?.[slot.format('HHmm')] !== '0';
}

const isOrderSlotFull = ({ store, fulfillment, orderCapacity }: Stores): boolean =>
  tenantOption('enableOrderCapacityManagement', false) &&
  !checkIfOrderCapacityAvailableForTime(
    getStoreId(store),
    fulfillment?.scheduled?.time,
    store?.summary?.timeZoneIANA,
    orderCapacity ?? {},
  );

/** Whether the store counts as closed for this order. */
export function checkStoreClosedCondition(basket: Partial<Basket>, stores: Stores): boolean {
  const summary = statusOfOrderStore(stores)?.summary;
  const { asap, scheduled } = stores.fulfillment ?? {};
  // A basket that names no time is treated as an order for now.
  const { isForNow = true, futureDateTime = 0 } = basket.requestedDateTime ?? {};
  const wanted = isForNow ? DayJsUtil.nowInEpoch() : futureDateTime;
  // The day must be the store's, because it is compared with the scheduled date: 23:00 UTC is
  // already the next day for a store two hours ahead.
  const date = DayJsUtil.tz(wanted * 1000, summary?.timeZoneIANA).format('YYYY-MM-DD');
  const lastOrder = momentOfOrder(summary, stores.selectedDisposition, wanted);
  const isShut = summary?.status?.currentStatus === 'CLOSED' || isPastLastOrder(summary, lastOrder);
  // Only an explicit false counts, not an absent flag. It stops a dine-in order even while the
  // store is open.
  const takesNoDineIn =
    tenantOption('dineInAsapCheck', false) &&
    stores.selectedDisposition === 'dine-in' &&
    summary?.orderingAttribute?.isAsapOrder === false;
  return takesNoDineIn || (isShut && (asap || scheduled?.date === date));
}

export type TimeStop =
  { stop: 'closed' } | { stop: 'reschedule'; isSlotFull: boolean; showAsap: boolean };

/** The order needs another time: its slot is full, or its time has passed. */
export function rescheduleStopOf(basket: Partial<Basket>, stores: Stores): TimeStop | undefined {
  const { status, orderingAttribute } = statusOfOrderStore(stores)?.summary ?? {};
  const { promiseTime = 0, isAsapOrder = true } = orderingAttribute ?? {};
  const word = status?.currentStatus ?? '';
  const allowsPickup = tenantOption(
    'componentOptions.app.global.allowCheckoutForScheduleOrder',
    false,
  );
  // Kept in a variable because the result also has to tell a full slot from a passed time.
  const isSlotFull = isOrderSlotFull(stores);

  if (
    isSlotFull ||
    validateScheduledTimeWithCurrentTime(basket, stores, word, promiseTime, allowsPickup)
  ) {
    const showAsap = showAsapButtonInsidePopup(
      word,
      tenantOption('componentOptions.app.storeSearch.asapFlagFromOloAdminRequired', true),
      isAsapOrder,
      tenantOption('componentOptions.app.checkout.showOrderCapacityOrderAsapAlertCta', true),
    );
    return { stop: 'reschedule', isSlotFull, showAsap };
  }
  return undefined;
}

/** Why the order's time keeps the customer from checkout, by the store's newest status. */
export function timeStopOf(basket: Partial<Basket>, stores: Stores): TimeStop | undefined {
  const saysClosed = tenantOption('componentOptions.cartPage.isShowPreAlertStoreClosePopup', true);
  const isClosed = statusOfOrderStore(stores)?.summary?.status?.currentStatus === 'CLOSED';
  const reschedule = rescheduleStopOf(basket, stores);
  // If both apply, 'closed' wins over 'reschedule'. With the option off, 'closed' is never
  // returned, and a closed store stops the order only through rescheduleStopOf.
  if (reschedule) return isClosed && saysClosed ? { stop: 'closed' } : reschedule;
  return saysClosed && checkStoreClosedCondition(basket, stores) ? { stop: 'closed' } : undefined;
}
