import type { Coordinates } from '@/records/shared';

/*
 * A town that goes on for ever. Its lengths are pixels of the whole world at zoom 16, where a pixel
 * is some 2 metres.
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

/** The town was planned as a chessboard, and then hills and history bent it. */
export const fromPlan = ([x, y]: Point): Point => [
  x + 420 * Math.sin(y / 1900 + 1) + 120 * Math.sin(y / 640 + x / 1300),
  y + 380 * Math.sin(x / 2100) + 110 * Math.sin(x / 700 + y / 1500 + 2),
];

/** Where a place stood on the plan, found by coming ever closer to it. */
export function toPlan([x, y]: Point): Point {
  let plan: Point = [x, y];
  for (let step = 0; step < 16; step++) {
    const [atX, atY] = fromPlan(plan);
    plan = [plan[0] + x - atX, plan[1] + y - atY];
  }
  return plan;
}

/** One of the streets from north to south, or from west to east. */
export interface StreetLine {
  index: number;
  isUpright: boolean;
}

/** Where a street lies on the plan: no two are equally far apart. */
export const streetAt = (index: number) => (index + (chance(index, 7) - 0.5) * 0.5) * BLOCK;

/** Where the street is when one has gone so far on the plan, south or east. */
export function streetPoint({ index, isUpright }: StreetLine, along: number): Point {
  const off = streetAt(index);
  return fromPlan(isUpright ? [off, along] : [along, off]);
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
