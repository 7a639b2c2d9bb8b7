import { type Area, areas, pointOnStreet, type Street } from '../places/gazetteer';
import { type Frame, number, path } from './frame';
import type { Point } from './geometry';

/** How far a name may reach beyond its own middle, in pixels of the tile. */
const LONGEST = 160;
const PARTS = 16;

const escape = (text: string) => text.replace(/[&<]/g, (sign) => (sign === '&' ? '&amp;' : '&lt;'));

const pointsOf = (street: Street): Point[] =>
  Array.from({ length: PARTS + 1 }, (_, index) => pointOnStreet(street, index / PARTS));

/** The areas of which a tile may show something. */
function areasIn({ centre, size, scale }: Frame, reach: number): Area[] {
  const [x, y] = centre;
  const farthest = size / 2 + LONGEST / scale + reach;
  return areas.filter(
    ({ centre: [areaX, areaY] }) =>
      Math.abs(areaX - x) < farthest && Math.abs(areaY - y) < farthest,
  );
}

const STREET_REACH = 600;

const streetsIn = (frame: Frame): Street[] =>
  areasIn(frame, STREET_REACH).flatMap(({ streets }) => streets);

/** The streets that have a name: these end nowhere on the way. */
export const namedStreets = (frame: Frame): Point[][] => streetsIn(frame).map(pointsOf);

const style =
  'font-family="system-ui,sans-serif" stroke="#f7f2e6" stroke-linejoin="round" paint-order="stroke" text-anchor="middle"';

function writeStreets(frame: Frame): string {
  const count = 2 ** (frame.zoom - 15);
  return streetsIn(frame)
    .map((street, index) => {
      const line = path(pointsOf(street).map(frame.inTile));
      // Names of streets that cross must not.
      const middle = street.line.isUpright ? 0.75 : 0.25;
      const names = Array.from({ length: count }, (_, at) => {
        const offset = number(((at + middle) / count) * 100);
        return `<text dy="3.5"><textPath href="#s${index}" startOffset="${offset}%">${escape(street.name.local)}</textPath></text>`;
      });
      return `<path id="s${index}" d="${line}" fill="none" stroke="none"/>${names.join('')}`;
    })
    .join('');
}

function writeAreas(frame: Frame): string {
  return areasIn(frame, 0)
    .map(({ name, centre }) => {
      const [x, y] = frame.inTile(centre);
      // Below the middle, where a store's pin stands.
      return `<text x="${number(x)}" y="${number(y + 18)}">${escape(name.local)}</text>`;
    })
    .join('');
}

export function drawNames(frame: Frame): string {
  const { zoom } = frame;
  const streets =
    zoom > 14 && zoom < 20
      ? `<g ${style} fill="#6b5a50" font-size="10.5" stroke-width="3">${writeStreets(frame)}</g>`
      : '';
  const places =
    zoom > 11 && zoom < 15
      ? `<g ${style} fill="#4a342d" font-size="12.5" font-weight="600" stroke-width="3.5">${writeAreas(frame)}</g>`
      : '';
  return streets + places;
}
