import { BASE_ZOOM, BLOCK, chance, type Point, streetPoint } from './geometry';

const TILE = 256;
const STEP = 32;

interface Street {
  width: number;
  color: string;
}

/** Every fourth street is wide, every sixteenth a highway; from far away only these are left. */
function streetOf(index: number, zoom: number): Street | undefined {
  if (index % 16 === 0) return { width: 13, color: '#f8c967' };
  if (index % 4 === 0) return zoom > 11 ? { width: 9, color: '#fdfcf8' } : undefined;
  return zoom > 13 ? { width: 5, color: '#f5f1e6' } : undefined;
}

const riverAt = (along: number) => Math.sin(along / 2300) * 700 + Math.sin(along / 760) * 130;
const RIVERS_APART = 5200;

const steps = (from: number, to: number, step: number) =>
  Array.from({ length: Math.ceil((to - from) / step) + 1 }, (_, index) => from + index * step);

const path = (points: Point[]) =>
  points.map(([x, y], index) => `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`).join('');

/** One tile of the map as a drawing. */
export function drawTile(zoom: number, column: number, row: number): string {
  const scale = 2 ** (zoom - BASE_ZOOM);
  const size = TILE / scale;
  const [left, top] = [column * size, row * size];
  const step = Math.max(STEP, size / 32);
  const down = steps(top - step, top + size + step, step);
  const across = steps(left - step, left + size + step, step);
  const inTile = ([x, y]: Point): Point => [(x - left) * scale, (y - top) * scale];

  const line = (points: Point[], { width, color }: Street) =>
    `<path d="${path(points.map(inTile))}" stroke="${color}" stroke-width="${(width * Math.max(scale, 0.25)).toFixed(1)}"/>`;

  const linesFrom = (start: number) =>
    steps(Math.floor(start / BLOCK) - 1, Math.ceil((start + size) / BLOCK) + 1, 1);

  const parks = linesFrom(top).flatMap((y) =>
    linesFrom(left)
      .filter((x) => zoom > 12 && chance(x, y) > 0.97)
      .map((x) => {
        const [parkLeft, parkTop] = inTile([x * BLOCK, y * BLOCK]);
        const side = (BLOCK * 2 * scale).toFixed(1);
        return `<rect x="${parkLeft.toFixed(1)}" y="${parkTop.toFixed(1)}" width="${side}" height="${side}" rx="${(12 * scale).toFixed(1)}" fill="#c5cb9b"/>`;
      }),
  );
  const rivers = steps(
    Math.floor((left - 900) / RIVERS_APART),
    Math.ceil((left + size + 900) / RIVERS_APART),
    1,
  ).map((index) =>
    line(
      down.map((y): Point => [index * RIVERS_APART + riverAt(y), y]),
      { width: 120, color: '#b9d3c2' },
    ),
  );
  const streets = (start: number, along: number[], isUpright: boolean) =>
    linesFrom(start).flatMap((index) => {
      const street = streetOf(Math.abs(index), zoom);
      if (!street) return [];
      const points = along.map((at) => streetPoint({ index, isUpright }, at));
      return [{ street, drawing: line(points, street) }];
    });
  const drawn = [...streets(left, down, true), ...streets(top, across, false)]
    .sort((a, b) => a.street.width - b.street.width)
    .map(({ drawing }) => drawing);

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" fill="none"><rect width="${TILE}" height="${TILE}" fill="#ebe3cd"/>${[...parks, ...rivers, ...drawn].join('')}</svg>`;
}
