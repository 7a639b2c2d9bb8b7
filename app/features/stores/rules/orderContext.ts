import { sharedConstants } from '@/config/sharedConstants';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { dateAndTimeEpoch } from '@/utils/dateHelpers';

import type { OrderContextPayload } from '../actions';

const { delivery, pickup } = sharedConstants;

interface OrderStart {
  disposition?: string;
  store: StoreRecord;
  geolocationResult?: OrderPlace[];
  /** Whether the store takes the order now. */
  isStoreOpen: boolean;
  /** Epoch seconds. */
  now: number;
}

/**
 * The order context for a store that the customer starts with as soon as possible: it names the first
 * time at which the store can have an order ready.
 */
export function getPayloadForStoreScheduleOrderInfo({
  disposition = '',
  store,
  geolocationResult = [],
  isStoreOpen,
  now,
}: OrderStart): OrderContextPayload {
  const { timings, timeZoneIANA } = store.summary ?? {};
  const date = timings?.scheduled?.date ?? '';
  const start = timings?.scheduled?.periods?.[0]?.startEndTime?.from;
  const time = start
    ? Number(dateAndTimeEpoch(date, start, timeZoneIANA))
    : now + (timings?.asap?.promiseTime ?? 0) * 60;
  return [
    { disposition },
    { store },
    { fulfillment: { asap: true, scheduled: { date, key: '', time, isStoreOpen } } },
    { geolocationResult },
  ];
}

interface Customer {
  isNavigatedFromFavourited?: boolean;
  loggedIn: boolean;
  localized: boolean;
}

/** A member who goes from the favourites to a store without having chosen a place wants to collect. */
export const getOrderMode = (
  mode: string,
  { isNavigatedFromFavourited = false, loggedIn, localized }: Customer,
): string => (isNavigatedFromFavourited && loggedIn && !localized ? pickup : mode);

interface LinkedOrder {
  isDeepLink: boolean;
  /** The order type that the link names. */
  disposition?: string;
  selectedDisposition: string;
  localized: boolean;
  isStoreClosed: boolean;
}

/** The order type of a store's page: a link may name another one than the customer picked. */
export function getOrderTypeForDeepLink(order: LinkedOrder): string {
  if (!order.isDeepLink) return order.selectedDisposition;
  if (order.isStoreClosed) return pickup;
  if (order.localized) return order.selectedDisposition;
  return order.disposition === pickup ? pickup : delivery;
}

/** The menu of a store, or the country's where it names none. */
export const getCatalogName = ({ summary }: StoreRecord, fallback: string): string =>
  summary?.menu?.catalogs?.[0] ?? fallback;
