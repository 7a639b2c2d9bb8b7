import { sharedConstants } from '@/config/sharedConstants';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { dateAndTimeEpoch } from '@/utils/time/dateHelpers';

import type { OrderContextPayload } from '../actions';

const { delivery, pickup } = sharedConstants;

/** The first date and time (epoch seconds) at which a store can have an order ready. */
export function getFutureDateTime({ summary }: StoreRecord, now: number) {
  const { asap, scheduled } = summary?.timings ?? {};
  const date = scheduled?.date ?? '';
  const start = scheduled?.periods?.[0]?.startEndTime?.from;
  const time = start
    ? Number(dateAndTimeEpoch(date, start, summary?.timeZoneIANA))
    : now + (asap?.promiseTime ?? 0) * 60;
  return { date, time };
}

interface OrderStart {
  disposition?: string;
  store: StoreRecord;
  date: string;
  /** Epoch seconds. */
  time: number;
  geolocationResult?: OrderPlace[];
  /** Whether the store takes the order now. */
  isStoreOpen: boolean;
}

/** The order context of a customer who wants the food as soon as possible. */
export const getPayloadForStoreScheduleOrderInfo = ({
  disposition = '',
  store,
  date,
  time,
  geolocationResult = [],
  isStoreOpen,
}: OrderStart): OrderContextPayload => [
  { disposition },
  { store },
  { fulfillment: { asap: true, scheduled: { date, key: '', time, isStoreOpen } } },
  { geolocationResult },
];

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
