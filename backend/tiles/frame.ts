import { BASE_ZOOM, type Point } from './geometry';

export const TILE = 256;

/** The part of the town that one tile shows. */
export interface Frame {
  zoom: number;
  /** Pixels of the tile for one of the town. */
  scale: number;
  centre: Point;
  /** In pixels of the town. */
  size: number;
  inTile: (point: Point) => Point;
}

export function frameOf(zoom: number, column: number, row: number): Frame {
  const scale = 2 ** (zoom - BASE_ZOOM);
  const size = TILE / scale;
  return {
    zoom,
    scale,
    size,
    centre: [(column + 0.5) * size, (row + 0.5) * size],
    inTile: ([x, y]) => [(x - column * size) * scale, (y - row * size) * scale],
  };
}

export const number = (value: number) => value.toFixed(1);

/** A line through the points; `undefined` lifts the pen. */
export function path(points: (Point | undefined)[]): string {
  let isDown = false;
  return points
    .map((point) => {
      const command = isDown ? 'L' : 'M';
      isDown = point !== undefined;
      return point ? `${command}${number(point[0])} ${number(point[1])}` : '';
    })
    .join('');
}
