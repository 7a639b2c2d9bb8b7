import type { TenantRecord } from '@/config/tenants/types';
import type { RequestedDateTime } from '@/records/basket';
import type { Order } from '@/records/order';
import type { DaySchedule, Fulfillment, StoreRecord, StoreSummary } from '@/records/store';

import { selectedStoreZone, sharedState, tenantOption } from '../sharedState';
import { dateAndTimeEpoch, getDayFromDate } from './dateHelpers';
import { DayJsUtil } from './dateTime';
import {
  daysOrEverydayCheck,
  getIsOpenLaterStatus,
  handleOverlappingUnavailability,
} from './storeHours';
import {
  checkIsAsapOrderAvailable,
  filterAvailableTimeSlots,
  selectedTimeIsInTimeSlot,
} from './timeSlots';

type Tenant = Partial<TenantRecord> | null | undefined;
type Store = Partial<StoreRecord> | null | undefined;
type Summary = Partial<StoreSummary> | null | undefined;

const ASAP: RequestedDateTime = { isForNow: true, futureDateTime: 0 };
/** A scheduled time that has passed moves this far ahead, in seconds. */
const STALE_TIME_DELAY = 600;

/** What a request is about. */
interface RequestedOrder {
  orderType: string;
  store?: Store;
}

/**
 * The time that a basket asks for, whatever the customer once chose. A request that changes the order
 * type or the store names the new ones; otherwise those in force count.
 */
export function getBasketRequestedDateTime(
  isAsapWanted: boolean,
  requestedTime: number,
  order?: RequestedOrder | string,
): RequestedDateTime {
  const { store, disposition = '' } =
    typeof order === 'object'
      ? { store: order.store, disposition: order.orderType }
      : (sharedState().storesReducer ?? {});
  const schedulable = tenantOption(
    'componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions',
    [],
  ) as readonly string[];
  const isAsapPossible =
    !tenantOption('isViewMenuDisabled', true) &&
    checkIsAsapOrderAvailable(
      tenantOption('componentOptions.app.storeSearch.asapFlagFromOloAdminRequired', false),
      store?.summary?.orderingAttribute?.isAsapOrder ?? true,
    );
  const isGone = !requestedTime || DayJsUtil.isUnixInPast(requestedTime);

  if (
    (isAsapWanted && !schedulable.includes(disposition)) ||
    (disposition === 'dine-in' && tenantOption('dineInAsapCheck', false)) ||
    (isAsapPossible && (isAsapWanted || isGone))
  ) {
    return { ...ASAP };
  }
  return {
    isForNow: false,
    futureDateTime: isGone ? DayJsUtil.nowInEpoch() + STALE_TIME_DELAY : requestedTime,
  };
}

export function getAllowScheduleOrderForDispositions(
  tenant: Tenant,
  disposition: string,
  isFromFavourites = false,
  summary: Summary = {},
): boolean {
  const schedulable: readonly string[] =
    tenant?.componentOptions?.app?.scheduledDelivery?.allowScheduleOrderForDispositions ?? [];
  const { isFutureTimeOrder, isFutureDateOrder } = summary?.orderingAttribute ?? {};
  return (
    schedulable.includes(disposition) ||
    (isFromFavourites && !disposition && Boolean(isFutureTimeOrder || isFutureDateOrder))
  );
}

/** Whether the store's ordering day runs past midnight. */
export function isMidNightOrderingEnabled(summary: Summary): boolean {
  const { scheduled, futureDates } = summary?.timings ?? {};
  return (
    (Boolean(scheduled?.date) && futureDates?.length === 1) || scheduled?.periods?.length === 2
  );
}

/** The times at which a store still takes orders on its ordering day, as whole date-times. */
export const availableTimesOf = (summary: Summary): string[] =>
  filterAvailableTimeSlots(
    summary?.timings?.scheduled,
    false,
    false,
    summary?.status?.currentStatus,
    summary?.timings?.futureDates,
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
    summary?.timeZoneIANA,
  );

interface OpenLater {
  openToday: boolean;
  showSchedule: boolean;
  /** Whole date-times, whichever clock the tenant shows. */
  availableTimeSlots?: string[];
}

/**
 * What a closed store still offers, by its hours and status message. (`getOpenLater` of
 * `features/stores` goes by the store's ordering settings instead of the message.)
 */
export function getOpenLater(summary: Summary, _is24HoursFormat?: boolean): OpenLater {
  const hasFutureDates = Boolean(summary?.timings?.futureDates?.length);
  const reason = summary?.status?.message?.split('||')[0].trim() ?? '';
  if (tenantOption('storeCloseStatusMessages', []).includes(reason)) {
    return { openToday: false, showSchedule: hasFutureDates };
  }
  const availableTimeSlots = availableTimesOf(summary);
  const openToday = availableTimeSlots.length > 0;
  return { openToday, showSchedule: hasFutureDates || openToday, availableTimeSlots };
}

export function getCanPlaceOrder(
  store: Store,
  tenant: Tenant,
  scheduled?: Fulfillment['scheduled'] | null,
): boolean {
  if (isStoreOpen(store)) return true;
  const { showSchedule, availableTimeSlots } = getOpenLater(
    store?.summary,
    tenant?.is24HoursFormatEnabled,
  );
  return showSchedule && selectedTimeIsInTimeSlot(availableTimeSlots, scheduled?.time ?? -1);
}

/** Whether a scheduled order can still be offered by a store that is closed for part of the day. */
export function checkIfUnvailLessThanOperatingCloseHour(
  store: Store,
  tenant: Tenant,
  disposition: string,
  isFromFavourites = false,
): boolean {
  const summary = store?.summary;
  if (!getAllowScheduleOrderForDispositions(tenant, disposition, isFromFavourites, summary)) {
    return false;
  }
  const { futureScheduled, scheduled } = summary?.timings ?? {};
  const takesLaterOrders = getIsOpenLaterStatus(summary);
  return (
    takesLaterOrders ||
    (isStoreOpen(store) && reopensBeforeClosing(futureScheduled?.[0] ?? scheduled, summary))
  );
}

function reopensBeforeClosing(
  day: Partial<DaySchedule> | null | undefined,
  summary: Summary,
): boolean {
  const { date, unavailibilities } = day ?? {};
  if (!date || !unavailibilities?.length) return false;
  const zone = summary?.timeZoneIANA;
  const closure = handleOverlappingUnavailability(unavailibilities, zone)[0];
  const hours = daysOrEverydayCheck(
    summary?.timings?.operatingHours ?? [],
    getDayFromDate(date, 'YYYY-MM-DD'),
  )[0];
  const reopens = dateAndTimeEpoch(date, closure?.to ?? '', zone);
  const closes = dateAndTimeEpoch(date, hours?.availableHours?.to ?? '', zone);
  return reopens !== '' && closes !== '' && reopens < closes;
}

export function isStoreOpen(store: Store): boolean {
  return store?.summary?.status?.currentStatus?.trim().toLowerCase() === 'open';
}

/** Tells the menu fetch for when products that are not available then have to be left out. */
export function getExclusionPayload(
  storeId: string,
  service: string,
  _timeZone?: string,
  fulfillment?: Fulfillment | null,
) {
  const isForNow = fulfillment?.asap ?? true;
  return {
    storeId,
    channel: 'app',
    service,
    startDateInEpoch: isForNow
      ? DayJsUtil.nowInEpoch()
      : (fulfillment?.scheduled?.time ?? ('' as const)),
  };
}

/** An order counts as active for a day after it was handed over. */
export function getActiveOrders(order: Partial<Order>): boolean {
  const fulfilled = DayJsUtil.getUnix(order.fulfillmentDateTime);
  const end = DayJsUtil.tz(fulfilled, order.store?.timeZoneIANA).add(1, 'day');
  return end.valueOf() > Date.now();
}

/** The present time on the clock of the chosen store. */
export function getStoreCurrentTime(format: string): string {
  return DayJsUtil.tz(undefined, selectedStoreZone()).format(format);
}

/** The same order, but for as soon as possible. */
export function getFullfillmentData(fulfillment: Fulfillment, dateFormat: string): Fulfillment {
  return {
    ...fulfillment,
    asap: true,
    scheduled: {
      ...fulfillment?.scheduled,
      date: getStoreCurrentTime(dateFormat),
      time: DayJsUtil.nowInEpoch(),
    },
  };
}
