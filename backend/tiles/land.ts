import { BLOCK, chance } from './geometry';

/*
 * What lies between the streets, on the plan. A block is named by the streets on its left and above.
 */

const PARKS_APART = 7;
const RIVERS_APART = 58 * BLOCK;
export const RIVER_WIDTH = 1.3 * BLOCK;

/** A park takes up some whole blocks. */
interface Park {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** The park of a square of blocks, if it has one. */
function parkOf(column: number, row: number): Park | undefined {
  const [size, place] = [chance(column, row), chance(row + 5, column)];
  if (size < 0.45) return undefined;
  const left = column * PARKS_APART + Math.floor(place * 4);
  const top = row * PARKS_APART + Math.floor(size * 4);
  return {
    left,
    top,
    right: left + 1 + (Math.floor(place * 30) % 3),
    bottom: top + 1 + (Math.floor(size * 20) % 2),
  };
}

export function parksBetween(from: [number, number], to: [number, number]): Park[] {
  const [first, last] = [from, to].map((block) => block.map((at) => Math.floor(at / PARKS_APART)));
  const parks: Park[] = [];
  for (let column = first[0] - 1; column <= last[0]; column++) {
    for (let row = first[1] - 1; row <= last[1]; row++) {
      const park = parkOf(column, row);
      if (park) parks.push(park);
    }
  }
  return parks;
}

export function isPark(column: number, row: number): boolean {
  const park = parkOf(Math.floor(column / PARKS_APART), Math.floor(row / PARKS_APART));
  return Boolean(
    park && column >= park.left && column < park.right && row >= park.top && row < park.bottom,
  );
}

/** How far east the river of that number is, when it has come so far south. */
export const riverAt = (river: number, along: number) =>
  river * RIVERS_APART + Math.sin(along / 2300 + river) * 900 + Math.sin(along / 760) * 130;

export const nearestRiver = (x: number) => Math.round(x / RIVERS_APART);

export function isWater(x: number, y: number): boolean {
  const river = nearestRiver(x);
  return [river - 1, river, river + 1].some(
    (candidate) => Math.abs(riverAt(candidate, y) - x) < RIVER_WIDTH * 0.8,
  );
}
