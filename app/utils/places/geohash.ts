import type { Coordinates } from '@/records/shared';

const ALPHABET = '0123456789bcdefghjkmnpqrstuvwxyz';
const BITS_A_CHARACTER = 5;
const EARTH_RADIUS_METRES = 6_371_000;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const degrees = (angle: number) => (angle * 180) / Math.PI;

/** The cell of a grid over the whole earth in which a point lies; the longer, the smaller. */
export function encodeGeohash(latitude: number, longitude: number, precision = 12): string {
  if ([latitude, longitude, precision].some((value) => Number.isNaN(Number(value)))) {
    throw new Error('Invalid geohash');
  }
  const ranges = [
    { low: -180, high: 180, value: Number(longitude) },
    { low: -90, high: 90, value: Number(latitude) },
  ];
  let cell = '';
  for (let bit = 0, index = 0; cell.length < precision; bit++) {
    const range = ranges[bit % 2];
    const middle = (range.low + range.high) / 2;
    const isUpper = range.value >= middle;
    range[isUpper ? 'low' : 'high'] = middle;
    index = index * 2 + (isUpper ? 1 : 0);
    if (bit % BITS_A_CHARACTER === BITS_A_CHARACTER - 1) {
      cell += ALPHABET[index];
      index = 0;
    }
  }
  return cell;
}

/**
 * The south-west and the north-east corner of the box around a circle. Across the 180th meridian the
 * first lies east of the second; near a pole the box spans all longitudes.
 */
export function boundingCoordinates(
  { latitude, longitude }: Coordinates,
  distanceInMetres: number,
): [Coordinates, Coordinates] {
  if (Math.abs(latitude) > 90 || Math.abs(longitude) > 180) throw new Error('Invalid bounds');

  const angle = distanceInMetres / EARTH_RADIUS_METRES;
  const south = radians(latitude) - angle;
  const north = radians(latitude) + angle;
  if (south <= -Math.PI / 2 || north >= Math.PI / 2) {
    return [
      { latitude: Math.max(degrees(south), -90), longitude: -180 },
      { latitude: Math.min(degrees(north), 90), longitude: 180 },
    ];
  }
  const width = degrees(Math.asin(Math.sin(angle) / Math.cos(radians(latitude))));
  const west = longitude - width;
  const east = longitude + width;
  return [
    { latitude: degrees(south), longitude: west < -180 ? west + 360 : west },
    { latitude: degrees(north), longitude: east > 180 ? east - 360 : east },
  ];
}

/** A point may arrive as texts, half empty or not at all. */
export function readPoint(
  location: { latitude?: unknown; longitude?: unknown } | null | undefined,
): Coordinates | undefined {
  const latitude = Number.parseFloat(String(location?.latitude));
  const longitude = Number.parseFloat(String(location?.longitude));
  return Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { latitude, longitude }
    : undefined;
}

/** Metres between two points as the crow flies. */
export function straightLineDistance(from: Coordinates, to: Coordinates): number {
  const [fromLatitude, toLatitude] = [radians(from.latitude), radians(to.latitude)];
  const half = (angle: number) => Math.sin(angle / 2) ** 2;
  const a =
    half(toLatitude - fromLatitude) +
    Math.cos(fromLatitude) * Math.cos(toLatitude) * half(radians(to.longitude - from.longitude));
  return EARTH_RADIUS_METRES * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}
