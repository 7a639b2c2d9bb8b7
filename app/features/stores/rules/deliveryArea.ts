import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import type { StoreRecord } from '@/records/store';
import { checkAndProceed } from '@/utils/places/geoToSearch';

interface Point {
  lat: number;
  lng: number;
}

/** Whether a store's delivery area holds the point: a ray from it crosses the border an odd number of times. */
export function isInArea({ polygons = [] }: StoreRecord, { lat, lng }: Point): boolean {
  const crossed = polygons.filter((to, index) => {
    const from = polygons.at(index - 1)!;
    if (from.lat > lat === to.lat > lat) return false;
    return lng < from.long + ((lat - from.lat) / (to.lat - from.lat)) * (to.long - from.long);
  });
  return crossed.length % 2 === 1;
}

/** Whether the riders of a store go there, as far as its record tells. */
export function deliversTo(store: StoreRecord, from: Point, tenant: TenantRecord): boolean {
  if (tenant.ispolygonrequired) return !store.polygons?.length || isInArea(store, from);
  if (!store.location || !store.additionalAttributes) return true;
  const { maxDeliveryDistanceMtrs, maxDriveTimeMins } = tenant.storeSearch;
  const reach = {
    disposition: sharedConstants.delivery,
    distanceInMtrs: maxDeliveryDistanceMtrs,
    driveTime: maxDriveTimeMins,
  };
  return checkAndProceed({ from, stores: [store], noOfStores: 1, ...reach }) !== null;
}
