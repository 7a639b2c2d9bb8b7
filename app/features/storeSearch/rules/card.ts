/*
 * Works out what a store's card offers: the hours to show and the buttons to order now or later.
 * Both follow from the store's summary and the order type, and the buttons also from the tenant's
 * options.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { getOpenLater } from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { checkIfUnvailLessThanOperatingCloseHour } from '@/utils/time/requestedTime';

const { delivery, pickup, dineIn, open, closed } = sharedConstants;

export const isSchedulable = (orderType: string, { componentOptions }: TenantRecord): boolean =>
  componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions.includes(orderType);

/** The hours that count for an order type, and the key of their title. */
export function getShopTimeAvailability({ summary }: StoreRecord, orderType: string) {
  // An order type not chosen yet, the empty string, gets the trading hours.
  return ['', pickup, dineIn].includes(orderType)
    ? { title: 'tradingHours', hours: summary?.timings?.storeTradingHours ?? [] }
    : { title: 'deliveryHours', hours: summary?.timings?.storeDeliveryHours ?? [] };
}

interface CardPlace {
  orderType: string;
  /** The card stands in the member's address book. */
  isNavigatedFromFavourited: boolean;
  localized: boolean;
}

/** Which of its two buttons a card shows: the main one, and the one to order for later. */
export function buttonsOf(store: StoreRecord, place: CardPlace, tenant: TenantRecord) {
  const { orderType, isNavigatedFromFavourited, localized } = place;
  const options = tenant.componentOptions.app.storeSearch;
  const { showScheduleOrderCtaInFav } = tenant.storeSearch;
  const { status, orderingAttribute } = store.summary ?? {};
  // Without ordering attributes a store counts as taking orders for a later time; only an explicit
  // false, with no future dates either, rules it out.
  const { isFutureDateOrder = false, isFutureTimeOrder = true } = orderingAttribute ?? {};
  const storeStatus = status?.currentStatus?.toLowerCase();
  const openLater = getOpenLater(store.summary).showSchedule;

  // A missing status, or one that is neither open nor closed, never suits.
  const suitsStatus =
    storeStatus === open
      ? isSchedulable(orderType, tenant) || showScheduleOrderCtaInFav
      : storeStatus === closed && options.showSheduledOrderCtaWhenStoreClosed;
  const showScheduleOrderCTA =
    suitsStatus &&
    (isFutureDateOrder || isFutureTimeOrder) &&
    (!isNavigatedFromFavourited || showScheduleOrderCtaInFav || localized);
  const isScheduled = openLater && showScheduleOrderCTA;
  // A card keeps at least one button: the main one goes only when `isScheduled` holds, which also
  // sets `hasSchedule`. So a delivery card with `showOrderNowCTADelivery` off shows just the later
  // button, while a pickup card shows both.
  return {
    hasMain: !(isScheduled && orderType === delivery && !options.showOrderNowCTADelivery),
    hasSchedule:
      isScheduled ||
      (openLater &&
        checkIfUnvailLessThanOperatingCloseHour(
          store,
          tenant,
          orderType,
          isNavigatedFromFavourited,
        )),
  };
}
