/*
 * Builds the query for a distance service and brings its answer into one shape, whichever of the
 * two services gave it. An AfriGis answer is first rewritten as a DistanceMatrix; withDistances
 * then lays the matrix over the stores by position. The stores must therefore stand in the order
 * in which they were sent.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { StoreDistance, StoreRecord } from '@/records/store';

import type { getDistanceGoogleApi } from '../actions';

/** Distances from every origin to every destination, as Google answers them. */
export interface DistanceMatrix {
  origin_addresses?: string[];
  destination_addresses?: string[];
  rows?: { elements?: StoreDistance[] }[];
  status?: string;
}

/** The same as AfriGis answers it: in kilometres and minutes. */
export interface AfriGisMatrix {
  code?: number;
  origins?: { destinations?: { distance?: number; duration?: number; status?: string }[] }[];
}

/**
 * One object shared by all stores without a measurement, so it must not be changed in place.
 */
const UNKNOWN: StoreDistance = {
  distance: { text: '', value: '' },
  duration: { text: '', value: '' },
  status: '',
};

/** "latitude,longitude" as AfriGis wants it: longitude first. */
const swapPairs = (pairs: string | string[]): string =>
  String(pairs)
    .split('|')
    .map((pair) => pair.split(',').map((part) => part.trim()))
    .filter(([latitude, longitude]) => latitude && longitude)
    .map(([latitude, longitude]) => `${longitude},${latitude}`)
    .join('^');

/**
 * For AfriGis, "-26.1,28.0|-33.9,18.4" becomes "28.0,-26.1^18.4,-33.9".
 */
export function buildDistanceQueryData(
  { payload }: Pick<ReturnType<typeof getDistanceGoogleApi>, 'payload'>,
  useAfriGis: boolean,
): Record<string, string | undefined> {
  const { origin, destination, distanceMetrics, googleConfig } = payload;
  if (useAfriGis) {
    return {
      version: '1.0.0',
      routing: 'AG_STREETS$TRAVELTIME',
      origins: swapPairs(origin),
      destinations: swapPairs(destination),
      outputformat: 'JSON',
    };
  }
  const { km, metric, imperial } = sharedConstants;
  return {
    units: distanceMetrics === km ? metric : imperial,
    origins: String(origin),
    destinations: String(destination),
    key: googleConfig?.key,
  };
}

/**
 * The factor leads to metres or seconds: 12.34 kilometres give the text "12.3 km" and the value
 * 12340. A missing or non-finite amount leaves both empty, while zero is a real measurement.
 */
const measure = (amount: number | undefined, factor: number, write: (amount: number) => string) =>
  typeof amount === 'number' && Number.isFinite(amount)
    ? { text: write(amount), value: Math.round(amount * factor) }
    : { text: '', value: '' };

const kilometres = (amount: number) => `${Math.round(amount * 10) / 10} km`;

function minutes(amount: number): string {
  // Even 0.2 minutes read as "1 min", never as none.
  const whole = Math.max(1, Math.round(amount));
  return `${whole} ${whole === 1 ? 'min' : 'mins'}`;
}

/**
 * The addresses are blank, but there is one for each origin: withDistances takes an empty list of
 * origins for no answer.
 */
export function formatAfriGisDistanceResponse(answer?: AfriGisMatrix | null): DistanceMatrix {
  const origins = Array.isArray(answer?.origins) ? answer.origins : [];
  return {
    origin_addresses: origins.map(() => ''),
    destination_addresses: (origins[0]?.destinations ?? []).map(() => ''),
    rows: origins.map(({ destinations = [] }) => ({
      elements: destinations.map(({ distance, duration, status = '' }) => ({
        distance: measure(distance, 1000, kilometres),
        duration: measure(duration, 60, minutes),
        status,
      })),
    })),
    status: answer?.code === 200 ? 'OK' : '',
  };
}

/**
 * The stores with their road distance and the address of the first origin; none when the service
 * had nothing to say. Google measures from each store, AfriGis from the one point to all of them.
 */
export function withDistances(
  stores: StoreRecord[],
  matrix: DistanceMatrix | null,
  useAfriGis: boolean,
): StoreRecord[] {
  const { origin_addresses: addresses = [], rows = [] } = matrix ?? {};
  if (addresses.length === 0) return [];
  // Google has a row for each store with one element; AfriGis has one row with an element for each
  // store.
  const elementOf = (index: number) =>
    useAfriGis ? rows[0]?.elements?.[index] : rows[index]?.elements?.[0];
  // The stores are copied, so the given records keep their own address and distance.
  return stores.map((store, index) => ({
    ...store,
    address: addresses[0] || '',
    distance: elementOf(index) ?? UNKNOWN,
  }));
}
