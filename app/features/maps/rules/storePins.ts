import type { MapPin, MapRegion } from '@/platform/map';
import type { FavouriteStore } from '@/records/profile';
import type { Coordinates } from '@/records/shared';
import type { StoreRecord } from '@/records/store';

import { type LooseNumber, normalizeCoordinate, toCoordinateNumber } from './coordinates';

/** A store as searches find it, or as the list of favourites keeps it. */
export type PinnedStore = Pick<StoreRecord, 'id' | 'location' | 'name'> & Partial<FavouriteStore>;

export interface MapCentre {
  lat?: LooseNumber;
  lng?: LooseNumber;
}

export interface MapInputs {
  locations: PinnedStore[];
  /** The pin that the caller wants to stand out. */
  currentIndex: number;
  /** There are no stores to show: the map stands at `location`. */
  isError: boolean;
  location: MapCentre;
}

/** What the map shows. */
interface MapView {
  pins: MapPin[];
  selected: number;
  region?: MapRegion;
}

const SPAN = 0.1;
const wide = ({ latitude, longitude }: Coordinates): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: SPAN,
  longitudeDelta: SPAN,
});

/** Seen before anything is known of the stores. */
export const firstView: MapView = {
  pins: [],
  selected: 0,
  region: wide({ latitude: -26.2041, longitude: 28.0473 }),
};

const centreOf = ({ lat, lng }: MapCentre): MapRegion | undefined => {
  const centre = normalizeCoordinate({ latitude: lat, longitude: lng });
  return centre && wide(centre);
};

const pinsOf = (stores: PinnedStore[]): MapPin[] =>
  stores.flatMap(({ id, name, location, storeBasic }) => {
    const point = normalizeCoordinate({
      latitude: toCoordinateNumber(location?.latitude ?? storeBasic?.location?.latitude),
      longitude: toCoordinateNumber(location?.longitude ?? storeBasic?.location?.longitude),
    });
    const title = name?.[0]?.value ?? storeBasic?.dname?.[0]?.value ?? '';
    return point ? [{ ...point, id: id ?? storeBasic?.id ?? '', title }] : [];
  });

const isSamePin = (a: MapPin, b: MapPin | undefined) =>
  a.id === b?.id && a.latitude === b.latitude && a.longitude === b.longitude;

const areSame = (pins: MapPin[], others: MapPin[]) =>
  pins.length === others.length && pins.every((pin, index) => isSamePin(pin, others[index]));

/** The new stores' pins, around the first; those known so far stay while there are none. */
function withPins(view: MapView, { locations, location }: MapInputs): MapView {
  if (locations.length === 0) return { ...view, region: centreOf(location) ?? view.region };
  const pins = pinsOf(locations);
  if (areSame(pins, view.pins)) return view;
  return { ...view, pins, region: pins[0] ? wide(pins[0]) : (centreOf(location) ?? view.region) };
}

/** Selects a pin and centres the map on it, without a change of the zoom. */
export function selectPin(view: MapView, index: number): MapView {
  const selected = index >= 0 && index < view.pins.length ? index : 0;
  const pin = view.pins[selected];
  if (!pin) return view;
  const { latitude, longitude } = pin;
  return { ...view, selected, region: { ...(view.region ?? wide(pin)), latitude, longitude } };
}

/** The map after its caller has changed something; `before` is absent at the start. */
export function followInputs(view: MapView, inputs: MapInputs, before?: MapInputs): MapView {
  const { locations, location, currentIndex, isError } = inputs;
  const isMoved = location.lat !== before?.location.lat || location.lng !== before?.location.lng;
  let next = view;
  if (locations !== before?.locations || isMoved) next = withPins(next, inputs);
  if (next.pins !== view.pins || currentIndex !== before?.currentIndex) {
    next = selectPin(next, currentIndex);
  }
  if (isError && (!before?.isError || isMoved)) next = { ...next, region: centreOf(location) };
  return next;
}
