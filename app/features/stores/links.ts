import { openDirections } from '@/platform/map/directions';
import { captureException } from '@/platform/monitoring';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { tenantOption } from '@/utils/sharedState';

/** Shows the way to a store in the phone's map app. */
export function mapOnPress({ location, summary, name }: StoreRecord): void {
  if (!location) return;
  const chain = tenantOption('componentOptions.app.storeSearch.mapSearchQuery', 'vyn');
  const suffix = tenantOption('componentOptions.app.storeSearch.appendStore', '');
  const store = summary?.name ?? name?.[0]?.value ?? '';
  openDirections(location, `${chain}, ${store}${suffix}`).catch(captureException);
}

/** The parameters of a store's page. A card passes its record, a link only what its address says. */
export interface StoreDetailsParams {
  /** The store as the card has it. */
  data?: StoreRecord;
  /** The place for which stores were searched. */
  geolocationResult?: OrderPlace[];
  isNavigatedFromFavourited?: boolean;
  /** Set by links only. */
  storeId?: string | number;
  /** The order type that a link names. */
  disposition?: string;
  /** These two name the store to the back end. */
  storeName?: string;
  postCode?: string;
}

export const navigateToStoreDetails = (
  data: StoreRecord,
  options: Pick<StoreDetailsParams, 'geolocationResult' | 'isNavigatedFromFavourited'> = {},
): void =>
  navigation.navigateToPopup(popUpNavigation.ModalStoreDetailsAU, {
    ...options,
    data,
    storeName: data.summary?.name ?? data.name?.[0]?.value,
    postCode: data.addresses?.[0]?.address.pinCode,
  });
