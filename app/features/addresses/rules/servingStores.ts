/*
 * Decides whether food can be delivered to a point. Stores without an id or position drop out
 * first, then those whose app channel lacks delivery. The rest get their straight-line distance
 * and go to `getSortedNearbyStores` with the tenant's limits, or the defaults here; a result of
 * null means that none serves the point.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants/types';
import type { Coordinates } from '@/records/shared';
import type { StoreRecord } from '@/records/store';
import { straightLineDistance } from '@/utils/places/geohash';
import { getSortedNearbyStores } from '@/utils/places/geoToSearch';

const { delivery } = sharedConstants;

type PlacedStore = StoreRecord & { location: Coordinates };

/**
 * A latitude or longitude of 0 counts as missing. As a type guard it lets `isServed` read
 * `location` unchecked.
 */
export const getFilteredStores = (store: StoreRecord): store is PlacedStore =>
  Boolean(store.id && store.location?.latitude && store.location.longitude);

const getFilteredStoresWithService = ({ availableServicesPerChannel }: StoreRecord) =>
  availableServicesPerChannel?.some(
    ({ channel, services }) => channel === 'app' && services.includes(delivery),
  ) ?? false;

/** Whether any of the stores brings food to a point. */
export function isServed(
  point: Coordinates,
  stores: StoreRecord[],
  { storeSearch }: Pick<TenantRecord, 'storeSearch'>,
): boolean {
  const measured = stores
    .filter(getFilteredStores)
    .filter(getFilteredStoresWithService)
    .map((store) => ({ ...store, distance: straightLineDistance(point, store.location) }));
  const serving = getSortedNearbyStores({
    stores: measured,
    disposition: delivery,
    driveTime: storeSearch.maxDriveTimeMins ?? 12,
    distanceInMtrs: storeSearch.maxDeliveryDistanceMtrs ?? 3600,
  });
  return serving !== null;
}
