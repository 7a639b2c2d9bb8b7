/*
 * Draws one map tile as SVG text. The tile's frame is first turned into a window of block numbers
 * on the unbent plan; each layer then walks the blocks it needs, bends its points with fromPlan
 * and moves them into the tile. Everything is computed from the numbers of zoom, column and row,
 * so the same tile comes out the same without any stored map. Zoom decides which layers and roads
 * appear.
 */
import {
  BLOCK,
  chance,
  fromPlan,
  type Point,
  streetAt,
  type StreetLine,
  streetPoint,
  toPlan,
} from './geometry';
import { isPark, isWater, nearestRiver, parksBetween, RIVER_WIDTH, riverAt } from './land';
import { drawNames, namedStreets } from './names';
import { type Frame, frameOf, number, path, TILE } from './frame';

interface Road {
  width: number;
  color: string;
  edge: string;
}

/**
 * The order matters: roadsIn keeps it and drawRoads paints in it, so a highway covers the avenues
 * and streets it meets.
 */
const roads: Record<'street' | 'avenue' | 'highway', Road> = {
  street: { width: 9, color: '#fdfcf8', edge: '#d8cdb6' },
  avenue: { width: 15, color: '#fffdf6', edge: '#d3c6ab' },
  highway: { width: 20, color: '#f8c967', edge: '#e0a94a' },
};

/** From far away only the large roads are left. */
function roadOf(index: number, zoom: number): Road | undefined {
  // Multiples of 24 are multiples of 6 too, so highways must be tested first: 48 is a highway, 54
  // an avenue, 55 a street.
  if (index % 24 === 0) return zoom > 9 ? roads.highway : undefined;
  if (index % 6 === 0) return zoom > 11 ? roads.avenue : undefined;
  return zoom > 13 ? roads.street : undefined;
}

/**
 * Both ends count if the step meets them: 0 to 5 by 2 gives 0, 2, 4.
 */
const range = (from: number, to: number, step = 1) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, index) => from + index * step);

/** Small streets end at parks and rivers, and here and there for no reason. */
function isMissing({ index, isUpright }: StreetLine, block: number): boolean {
  // The blocks on either side of the street. Only when both are park does it end; a street along a
  // park's edge stays.
  const beside = isUpright
    ? [isPark(index - 1, block), isPark(index, block)]
    : [isPark(block, index - 1), isPark(block, index)];
  // A point half a block along, on the plan. isWater wants x first, hence the swap below for
  // streets from west to east.
  const [across, along] = [streetAt(index), streetAt(block) + BLOCK / 2];
  return (
    beside.every(Boolean) ||
    (isUpright ? isWater(across, along) : isWater(along, across)) ||
    chance(index + (isUpright ? 0.5 : 0), block) < 0.16
  );
}

/** The blocks that a tile may show, with some around it. */
interface Window {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

function windowOf({ centre, size }: Frame): Window {
  // Blocks are even only on the plan, so the centre is unbent before it is divided into block
  // numbers. At zoom 16 a tile is 256 wide, which makes the reach below about 4.6 blocks each way.
  const [x, y] = toPlan(centre).map((at) => at / BLOCK);
  // The bent town needs up to half as much again.
  const reach = (size * 0.9) / BLOCK + 2;
  return {
    left: Math.floor(x - reach),
    top: Math.floor(y - reach),
    right: Math.ceil(x + reach),
    bottom: Math.ceil(y + reach),
  };
}

function roadsIn(frame: Frame, { left, top, right, bottom }: Window): Map<Road, string[]> {
  const drawn = new Map<Road, string[]>(Object.values(roads).map((road) => [road, []]));
  const add = (road: Road, points: (Point | undefined)[]) =>
    drawn.get(road)?.push(path(points.map((at) => at && frame.inTile(at))));

  // Far away a bend every few blocks is enough.
  const stride = Math.max(1, Math.round(0.25 / frame.scale));
  for (const isUpright of [true, false]) {
    // Only the points along a line are thinned out by the stride. The lines themselves go one by
    // one, or roadOf would miss some of the large roads.
    const [lines, blocks] = isUpright
      ? [range(left, right), range(top, bottom, stride)]
      : [range(top, bottom), range(left, right, stride)];
    for (const index of lines) {
      const road = roadOf(index, frame.zoom);
      if (!road) continue;
      const line = { index, isUpright };
      // Each block gives its start and its middle. Without the middle the pen lifts until the next
      // start, which leaves out the whole block. Small streets show only from zoom 14, where the
      // stride is 1, so no block goes untested.
      const points = blocks.flatMap((block) => {
        const [from, to] = [streetAt(block), streetAt(block + stride)];
        const isOpen = road !== roads.street || !isMissing(line, block);
        return [streetPoint(line, from), isOpen ? streetPoint(line, (from + to) / 2) : undefined];
      });
      add(road, points);
    }
  }
  // Named streets are drawn again without gaps, so that no name stands where its street is
  // missing.
  if (frame.zoom > 13) namedStreets(frame).forEach((points) => add(roads.street, points));
  return drawn;
}

/** Edges first, so that crossings are open; the larger road lies on top. */
function drawRoads(frame: Frame, window: Window): string {
  // Close up, roads widen more slowly than the town: at zoom 18 the scale is 4 but roads only
  // double. Far away they stop thinning at 0.16.
  const thickness = frame.scale > 1 ? Math.sqrt(frame.scale) : Math.max(frame.scale, 0.16);
  const drawn = [...roadsIn(frame, window)].filter(([, lines]) => lines.length > 0);
  const layer = (part: 'edge' | 'color', added: number) =>
    drawn.map(([road, lines]) => {
      const width = number(road.width * thickness + added);
      return `<path d="${lines.join('')}" stroke="${road[part]}" stroke-width="${width}"/>`;
    });
  return [...layer('edge', 1.4), ...layer('color', 0)].join('');
}

/**
 * Takes a rectangle on the plan; only its corners are bent, and the sides between them stay
 * straight.
 */
const shape = ({ inTile }: Frame, left: number, top: number, right: number, bottom: number) => {
  const corners: Point[] = [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ];
  return `${path(corners.map((corner) => inTile(fromPlan(corner))))}Z`;
};

/** A few houses a block, on lots of which some are empty. */
function drawHouses(frame: Frame, { left, top, right, bottom }: Window): string {
  if (frame.zoom < 15) return '';
  const houses: string[] = [];
  for (const column of range(left, right)) {
    for (const row of range(top, bottom)) {
      const [west, north] = [streetAt(column) + 10, streetAt(row) + 10];
      const [width, depth] = [streetAt(column + 1) - west - 10, streetAt(row + 1) - north - 10];
      if (isPark(column, row) || isWater(west + width / 2, north + depth / 2)) continue;
      // Three lots across and two deep: lot 4 is the middle one of the southern row.
      for (let lot = 0; lot < 6; lot++) {
        // One number decides whether the lot is empty and how its house looks: the wider, the less
        // deep.
        const size = chance(column + lot, row - lot * 3);
        if (size < 0.25) continue;
        const [x, y] = [west + ((lot % 3) * width) / 3, north + (Math.floor(lot / 3) * depth) / 2];
        houses.push(
          shape(frame, x, y, x + (width / 3) * size, y + depth * 0.44 * (1.2 - size / 2)),
        );
      }
    }
  }
  return `<path d="${houses.join('')}" fill="#ded2b6"/>`;
}

function drawParks(frame: Frame, { left, top, right, bottom }: Window): string {
  if (frame.zoom < 13) return '';
  const shapes = parksBetween([left, top], [right, bottom]).map((park) =>
    shape(
      frame,
      streetAt(park.left),
      streetAt(park.top),
      streetAt(park.right),
      streetAt(park.bottom),
    ),
  );
  return `<path d="${shapes.join('')}" fill="#b9c48a"/>`;
}

function drawRivers({ scale, inTile }: Frame, { left, top, right, bottom }: Window): string {
  const stride = Math.max(2, Math.round(0.5 / scale));
  // Rivers swing away from their mean line, so one more on each side is drawn in case it reaches
  // the tile.
  const lines = range(nearestRiver(left * BLOCK) - 1, nearestRiver(right * BLOCK) + 1).map(
    (river) =>
      path(
        range(top, bottom + stride, stride).map((block) => {
          const along = block * BLOCK;
          return inTile(fromPlan([riverAt(river, along), along]));
        }),
      ),
  );
  const width = number(RIVER_WIDTH * scale);
  return `<path d="${lines.join('')}" stroke="#a9cbbd" stroke-width="${width}" stroke-linejoin="round"/>`;
}

/** From farther away than this the town is a speck. */
const FARTHEST_ZOOM = 9;

function drawTown(frame: Frame): string[] {
  const window = windowOf(frame);
  // Later layers cover earlier ones: rivers hide the houses beneath, roads cross rivers, and names
  // stay readable on top.
  return [
    drawParks(frame, window),
    drawHouses(frame, window),
    drawRivers(frame, window),
    drawRoads(frame, window),
    drawNames(frame),
  ];
}

/** One tile of the map as a drawing. */
export function drawTile(zoom: number, column: number, row: number): string {
  const town = zoom < FARTHEST_ZOOM ? [] : drawTown(frameOf(zoom, column, row));
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" fill="none" stroke-linejoin="round">` +
    `<rect width="${TILE}" height="${TILE}" fill="#ebe3cd"/>${town.join('')}</svg>`
  );
}
