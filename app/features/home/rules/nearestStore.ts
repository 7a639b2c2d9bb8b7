import type { TenantRecord } from '@/config/tenants';
import { isServing } from '@/features/stores';
import { isPrecise } from '@/platform/position/precision';
import type { OrderPlace, Point } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { straightLineDistance } from '@/utils/places/geohash';
import { checkAndProceed, getSortedNearbyStores } from '@/utils/places/geoToSearch';

/* The choices of the automatic search. */

type Limits = TenantRecord['storeSearch'];

export interface Attempt {
  number: 1 | 2 | 3;
  /** Metres; 0 stands for each store's own radius. */
  radius: number;
  /** What a store must offer to come into question. */
  orderType: string;
  /** The services for which its status is requested, the preferred one first. */
  services: string[];
}

const atStore = ['pickup', 'dine-in'];

/** A store nearby, then one that delivers, then one further off. Nothing is delivered to a rough position. */
export function attemptsOf(autodetectDistance: number, limits: Limits, from: Point): Attempt[] {
  const nearby: Attempt = {
    number: 1,
    radius: autodetectDistance,
    orderType: 'pickup',
    services: atStore,
  };
  const byRider: Attempt = {
    number: 2,
    radius: limits.maxDeliveryDistanceMtrs ?? 7500,
    orderType: 'delivery',
    services: ['delivery'],
  };
  const furtherOff: Attempt = {
    number: 3,
    radius: limits.maxPickupDistanceMtrs ?? 20_000,
    orderType: 'pickup',
    services: atStore,
  };
  return isPrecise(from)
    ? [{ ...nearby, services: [...atStore, 'delivery'] }, byRider, furtherOff]
    : [nearby, furtherOff];
}

const driveTimeOf = (limits: Limits) => limits.maxDriveTimeMins ?? 12;

/** The nearest first. */
export const candidatesOf = (
  stores: StoreRecord[],
  from: { lat: number; lng: number },
  attempt: Attempt,
  limits: Limits,
) =>
  checkAndProceed({
    from,
    stores: stores.filter(({ id, location }) => id && location?.latitude && location.longitude),
    noOfStores: stores.length,
    disposition: attempt.orderType,
    distanceInMtrs: attempt.radius,
    driveTime: driveTimeOf(limits),
  }) ?? [];

export const payloadForStoreStaus = (stores: StoreRecord[], services: string[]) =>
  stores.flatMap(({ id = '' }) =>
    services.map((service) => ({ storeId: id, channel: 'app', service })),
  );

/** One entry for each store and service that was answered, in the order of the stores. */
export const withStatus = (stores: StoreRecord[], statuses: StoreRecord[]): StoreRecord[] =>
  stores.flatMap((store) =>
    statuses
      .filter(({ storeId }) => storeId === store.id)
      .map(({ summary, service }) => ({ ...store, summary, service, channel: 'app' })),
  );

/** Of stores whose road distance is known, those that deliver so far by their own limits. */
export const delivering = (stores: StoreRecord[], limits: Limits): StoreRecord[] =>
  getSortedNearbyStores({
    stores,
    numberOfStores: stores.length,
    disposition: 'delivery',
    driveTime: driveTimeOf(limits),
    isDriveTimeFromAdminPortal: limits.isDriveTimeFromAdminPortal,
  }) ?? [];

/** The service counts before the distance: a store with pickup is preferred to a nearer one without. */
export const openStoreOf = (entries: StoreRecord[], { services }: Attempt) =>
  services
    .map((service) => entries.find((entry) => entry.service === service && isServing(entry)))
    .find(Boolean);

export type Ending =
  | { kind: 'store'; store: StoreRecord; attempt: Attempt['number'] }
  | { kind: 'allClosed'; farthest: StoreRecord }
  /** There is no store in the whole region. */
  | { kind: 'none' };

export interface Customer {
  localized: boolean;
  /** The address of the order in hand. If it has none, the customer counts as having moved. */
  orderAddress?: string;
  orderPoint?: Point;
  /** The address that was last looked up, or else that of the order. */
  lastAddress?: string;
}

const coordinatesOf = ({ lat: latitude, lng: longitude }: Point) => ({ latitude, longitude });

/** The address of a phone at this place: that of the order as long as both may be one and the same. */
export function addressAt(
  { formatted_address: address = '', geometry }: OrderPlace,
  { orderAddress = address, orderPoint }: Customer,
): string {
  const phone = geometry?.location;
  if (!phone || !orderPoint) return address;
  const distance = straightLineDistance(coordinatesOf(phone), coordinatesOf(orderPoint));
  const leeway = (phone.accuracy ?? 0) + (orderPoint.accuracy ?? 0);
  return distance <= leeway ? orderAddress : address;
}

/** What an ending means for a customer who is now at `address`. */
export function reactionTo(ending: Ending, address: string, customer: Customer) {
  const { localized, orderAddress, lastAddress } = customer;
  if (ending.kind === 'none') {
    if (!lastAddress || lastAddress === address) return undefined;
    return localized ? 'askAboutMove' : 'tell';
  }
  if (!localized) return ending.kind === 'store' ? 'tell' : undefined;
  const isNearby = ending.kind === 'store' && ending.attempt === 1;
  const hasMoved = address !== '' && orderAddress !== '' && orderAddress !== address;
  return hasMoved && !isNearby ? 'askAboutMove' : undefined;
}
