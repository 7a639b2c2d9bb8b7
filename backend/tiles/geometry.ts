import type { Coordinates } from '@/records/shared';

/*
 * A town that goes on for ever. Its lengths are pixels of the whole world at zoom 16, where a street
 * is some 2 metres a pixel.
 */
export const BASE_ZOOM = 16;
const WORLD = 256 * 2 ** BASE_ZOOM;

/** From one street to the next. */
export const BLOCK = 90;

export type Point = [x: number, y: number];

/** The same answer for the same numbers, from 0 to 1. */
export function chance(x: number, y: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return value - Math.floor(value);
}

/** How far a street is off its line: streets bend, and no two are equally far apart. */
const bend = (index: number, along: number) =>
  (chance(index, 7) - 0.5) * BLOCK * 0.5 + Math.sin(along / 610 + index * 0.35) * 24;

/** One of the streets from north to south, or from west to east. */
export interface StreetLine {
  index: number;
  isUpright: boolean;
}

/** Where the street is when one has gone so far south, or so far east. */
export function streetPoint({ index, isUpright }: StreetLine, along: number): Point {
  const off = index * BLOCK + bend(index, along);
  return isUpright ? [off, along] : [along, off];
}

export function toWorld({ latitude, longitude }: Coordinates): Point {
  const north = Math.asinh(Math.tan((latitude * Math.PI) / 180));
  return [((longitude + 180) / 360) * WORLD, ((1 - north / Math.PI) / 2) * WORLD];
}

export function fromWorld([x, y]: Point): Coordinates {
  const north = Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD)));
  const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
  return {
    latitude: round((north * 180) / Math.PI),
    longitude: round((x / WORLD) * 360 - 180),
  };
}
