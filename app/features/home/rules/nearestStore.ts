import type { TenantRecord } from '@/config/tenants';
import type { StoreRecord } from '@/records/store';
import { checkAndProceed, getSortedNearbyStores } from '@/utils/places/geoToSearch';
import { isStoreOpen } from '@/utils/time/requestedTime';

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

/** A store nearby, then one that delivers, then one further off. */
export const attemptsOf = (autodetectDistance: number, limits: Limits): Attempt[] => [
  {
    number: 1,
    radius: autodetectDistance,
    orderType: 'pickup',
    services: ['pickup', 'dine-in', 'delivery'],
  },
  {
    number: 2,
    radius: limits.maxDeliveryDistanceMtrs ?? 7500,
    orderType: 'delivery',
    services: ['delivery'],
  },
  {
    number: 3,
    radius: limits.maxPickupDistanceMtrs ?? 20_000,
    orderType: 'pickup',
    services: ['pickup', 'dine-in'],
  },
];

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
    .map((service) => entries.find((entry) => entry.service === service && isStoreOpen(entry)))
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
  /** The address that was last looked up, or else that of the order. */
  lastAddress?: string;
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
