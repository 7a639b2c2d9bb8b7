import { days } from '@/config/appConstants/storeHours';
import { sharedConstants } from '@/config/sharedConstants';
import type { Coordinates } from '@/records/shared';
import type { StoreDistance, StoreRecord } from '@/records/store';
import { NEARBY_STORES } from '@/store/actionTypes';

import { dispatchPlain } from '../sharedState';
import { DayJsUtil } from '../time/dateTime';
import { boundingCoordinates, encodeGeohash, straightLineDistance } from './geohash';

/** What the distance service takes in one request. */
const STORES_A_REQUEST = 25;
const DEFAULT_DRIVE_TIME = 35;

/** The point around which stores are searched and from which they are measured; the last one wins. */
let searchCentre: Coordinates = { latitude: 0, longitude: 0 };

export function setLocation(latitude: number, longitude: number): void {
  searchCentre = { latitude, longitude };
}

interface SearchArea {
  lat: number;
  lon: number;
  /** Kilometres. */
  distanceFromCurrentLoc?: number;
  geoHashPrecision?: number;
  /** Asks for the stores of every cell at once. */
  callApi?: boolean;
}

/**
 * Makes the point the search centre and answers the cells in which its stores are to be found: its
 * own, and those of the corners of a box around it.
 */
export function calculateGH({
  lat,
  lon,
  distanceFromCurrentLoc = 5,
  geoHashPrecision = 4,
  callApi = true,
}: SearchArea): string[] {
  setLocation(lat, lon);
  const [southWest, northEast] = boundingCoordinates(searchCentre, distanceFromCurrentLoc * 1000);
  const points = [
    searchCentre,
    southWest,
    northEast,
    { latitude: southWest.latitude, longitude: northEast.longitude },
    { latitude: northEast.latitude, longitude: southWest.longitude },
  ];
  const cells = new Set(
    points.map(({ latitude, longitude }) => encodeGeohash(latitude, longitude, geoHashPrecision)),
  );
  if (callApi) {
    cells.forEach((geohash) => dispatchPlain({ type: NEARBY_STORES, payload: { geohash } }));
  }
  return [...cells];
}

const coordinatesText = ({ latitude, longitude }: Partial<Coordinates> = {}) =>
  `${latitude},${longitude}`;

interface DistanceBatches<Store, Config> {
  origin: { lat: number; lon: number };
  stores: Store[];
  googleConfig?: Config;
  distanceMetrics?: string;
  setStatusFlag?: boolean;
}

/** Stores and their positions, cut into as many parts as the distance service needs requests. */
export function calculateDistance<Store extends StoreRecord, Config>({
  origin,
  stores,
  googleConfig,
  distanceMetrics = sharedConstants.km,
  setStatusFlag,
}: DistanceBatches<Store, Config>) {
  const storesSets: Store[][] = [];
  for (let start = 0; start < stores.length; start += STORES_A_REQUEST) {
    storesSets.push(stores.slice(start, start + STORES_A_REQUEST));
  }
  return {
    originCoords: `${origin.lat},${origin.lon}`,
    storesSets,
    destinationsCoordsList: storesSets.map((batch) =>
      batch.map(({ location }) => coordinatesText(location)).join('|'),
    ),
    googleConfig,
    distanceMetrics,
    setStatusFlag,
  };
}

/** Copies of the stores, each with its metres from the point: the nearest first, those without a position last. */
function sortByDistance<Store extends StoreRecord>(stores: Store[], from: Coordinates): Store[] {
  const metres = ({ location }: StoreRecord) =>
    location ? straightLineDistance(from, location) : Number.NaN;
  return stores
    .map((store) => ({ ...store, distance: metres(store) }))
    .sort(
      (a, b) => a.distance - b.distance || Number(isNaN(a.distance)) - Number(isNaN(b.distance)),
    );
}

interface NearbyLimits {
  disposition?: string;
  /** Metres; without it each store brings its own limit. */
  distanceInMtrs?: number;
  channel?: string;
  /** Minutes, for delivery. */
  driveTime?: number;
  /** The store's own drive time for this part of the day counts instead. */
  isDriveTimeFromAdminPortal?: boolean;
  distanceMetrics?: string;
}

interface NearbyStores<Store> extends NearbyLimits {
  stores?: Store[] | null;
  numberOfStores?: number;
}

/**
 * The stores that offer the order type and are near enough, at most so many; null when there is
 * none. Deliveries come from where the drive is shortest, everything else keeps its order.
 */
export function getSortedNearbyStores<Store extends StoreRecord>({
  stores,
  numberOfStores = 5,
  disposition = '',
  ...limits
}: NearbyStores<Store>): Store[] | null {
  const isDelivery = disposition.toLowerCase() === sharedConstants.delivery;
  const near = (stores ?? []).filter(
    (store) =>
      offers(store, disposition, limits.channel) &&
      isWithinDistance(store, isDelivery, limits.distanceInMtrs) &&
      (!isDelivery || driveSeconds(store) <= driveTimeLimit(store, limits) * 60),
  );
  if (isDelivery) near.sort((a, b) => driveSeconds(a) - driveSeconds(b));
  return near.length > 0 ? near.slice(0, numberOfStores) : null;
}

const measured = ({ distance }: StoreRecord): Partial<StoreDistance> =>
  typeof distance === 'object' ? distance : {};

const driveSeconds = (store: StoreRecord): number => Number(measured(store).duration?.value ?? 0);

function offers(store: StoreRecord, disposition: string, channel = 'app'): boolean {
  if (!disposition) return true;
  const entry = store.availableServicesPerChannel?.find((offered) => offered.channel === channel);
  return entry?.services?.join().toLowerCase().includes(disposition.toLowerCase()) ?? false;
}

function isWithinDistance(store: StoreRecord, isDelivery: boolean, limit?: number): boolean {
  const metres = Number(measured(store).distance?.value ?? store.distance ?? Number.NaN);
  const own = isDelivery ? sharedConstants.deliveryDistance : sharedConstants.pickupDistance;
  const attribute = store.additionalAttributes?.find(({ key }) => key === own);
  return metres <= (limit || Number(attribute?.value));
}

const driveTimeLimit = (store: StoreRecord, limits: NearbyLimits): number =>
  (limits.isDriveTimeFromAdminPortal ? getDayPartDriveTime(store) : limits.driveTime) ?? Number.NaN;

/** For how many minutes the store's riders drive at this time of its day. */
export function getDayPartDriveTime({ summary }: StoreRecord): number {
  const now = DayJsUtil.tz(undefined, summary?.timeZoneIANA);
  const today = [days[now.day()], sharedConstants.weekdayInCaps];
  const dayPart = DayJsUtil.getDayPart({ getHours: () => now.hour() }).toUpperCase();
  const entry = summary?.dayPartDriveTime?.find(
    (row) => today.includes(row.dayOfWeek) && row.dayPart === dayPart,
  );
  return entry?.driveTime ?? summary?.driveTime ?? DEFAULT_DRIVE_TIME;
}

interface SortedStores<Store> extends NearbyLimits {
  stores: Store[];
  noOfStores?: number;
  /** Off: all stores, only sorted. */
  filterNearByStores?: boolean;
  /**
   * The point from which they are measured. Left out it is the centre of the last search, on whichever
   * screen that was.
   */
  from?: { lat: number; lng: number };
}

/** The nearest stores first, and of these the eligible ones. */
export function checkAndProceed<Store extends StoreRecord>({
  stores,
  noOfStores,
  filterNearByStores = true,
  from,
  ...limits
}: SortedStores<Store>): Store[] | null {
  const centre = from ? { latitude: from.lat, longitude: from.lng } : searchCentre;
  const sorted = sortByDistance(stores, centre);
  return filterNearByStores
    ? getSortedNearbyStores({ ...limits, stores: sorted, numberOfStores: noOfStores })
    : sorted;
}

export const isSamePoint = (a?: Coordinates, b?: Coordinates): boolean =>
  a?.latitude === b?.latitude && a?.longitude === b?.longitude;
