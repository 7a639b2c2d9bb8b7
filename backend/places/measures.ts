import type { Coordinates } from '@/records/shared';
import { straightLineDistance } from '@/utils/places/geohash';

import { Refusal } from '../shared/errors';

const PAIR = /^\s*(-?\d+(?:\.\d+)?)\s*,\s*(-?\d+(?:\.\d+)?)\s*$/;

/** "latitude,longitude"; undefined for any other text. */
export function readPoint(text: string): Coordinates | undefined {
  const [, latitude, longitude] = PAIR.exec(text) ?? [];
  return latitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;
}

/** Several points; `separator` stands between them. */
export const readPoints = (text: string, separator = '|'): Coordinates[] =>
  text.split(separator).map((pair) => {
    const point = readPoint(pair);
    if (!point) throw new Refusal(400, 'INVALID_REQUEST', `"${pair}" is no position`);
    return point;
  });

/** Roads are longer than the straight line, and riders drive so many metres a second. */
const DETOUR = 1.3;
const SPEED = 9;

export function measure(from: Coordinates, to: Coordinates) {
  const metres = Math.round(straightLineDistance(from, to) * DETOUR);
  return { metres, seconds: Math.round(metres / SPEED) };
}
