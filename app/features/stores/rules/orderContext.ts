import { sharedConstants } from '@/config/sharedConstants';
import type { StoreRecord } from '@/records/store';

const { delivery, pickup } = sharedConstants;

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
