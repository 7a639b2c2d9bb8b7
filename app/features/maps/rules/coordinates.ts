import type { Coordinates } from '@/records/shared';

/** Some back ends write degrees as texts, with the comma of their country. */
export type LooseNumber = number | string | null | undefined;

export interface LooseCoordinates {
  latitude?: LooseNumber;
  longitude?: LooseNumber;
}

/** The number that a coordinate stands for, if it stands for one. */
export function toCoordinateNumber(value: LooseNumber): number | undefined {
  const number =
    typeof value === 'string' ? Number.parseFloat(value.replace(',', '.')) : (value ?? Number.NaN);
  return Number.isFinite(number) ? number : undefined;
}

/** The point with its degrees as numbers, or nothing when it has none. */
export function normalizeCoordinate<Point extends LooseCoordinates>(
  point: Point | null | undefined,
): (Omit<Point, keyof Coordinates> & Coordinates) | undefined {
  const latitude = toCoordinateNumber(point?.latitude);
  const longitude = toCoordinateNumber(point?.longitude);
  if (!point || latitude === undefined || longitude === undefined) return undefined;
  return { ...point, latitude, longitude };
}

/** @public */
export const hasValidCoordinates = (point: LooseCoordinates | null | undefined): boolean =>
  normalizeCoordinate(point) !== undefined;
