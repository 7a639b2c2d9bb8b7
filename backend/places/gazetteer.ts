import type { Coordinates } from '@/records/shared';

import { tenantCodes, type TenantCode } from '../shared/tenants';
import { towns } from '../stores/places';
import { pointAt, shopsOf } from '../stores/stores';
import {
  BLOCK,
  fromWorld,
  type Point,
  type StreetLine,
  streetPoint,
  toPlan,
  toWorld,
} from '../tiles/geometry';
import {
  type Name,
  type NamedArea,
  namedAreas,
  type NamedStreet,
  outskirtPostcodes,
  outskirts,
} from './names';

export interface Area {
  tenantCode: TenantCode;
  /** Place among the country's areas. */
  index: number;
  name: Name;
  town: Name;
  state: Name;
  country: Name;
  postcode: string;
  /** In the pixels of the map's town … */
  centre: Point;
  /** … and on the plan of its streets. */
  planned: Point;
  streets: Street[];
}

export interface Street {
  name: NamedStreet;
  line: StreetLine;
  area: Area;
}

/** An area, a street in it, a house on that, or a building with a name. */
export interface Place {
  area: Area;
  street?: Street;
  number?: string;
  building?: string;
}

/** A street's name holds for so much of its line on either side of the area's centre. */
const REACH = 4 * BLOCK;
/** A long road goes on from there, with as many houses again for each length. */
const HOUSES = 120;
const lengthsOf = ({ name }: Street) => name.lengths ?? 1;
/** On every long road these houses are one building. */
const BUILDING = { first: 12, last: 14 };
/** Beyond this nobody knows what a place is called. */
const FARTHEST = 40 * BLOCK;

/** In Japan a number is that of a block, and the house's follows it. */
const housesOf = ({ tenantCode }: Area) => (tenantCode === 'jp' ? 10 : 1);

function numberAt(area: Area, part: number): string {
  const house = Math.round(part * HOUSES);
  const inBlock = housesOf(area);
  return inBlock > 1 ? `${Math.ceil(house / inBlock)}-${(house % inBlock) + 1}` : String(house);
}

const AWAY = [0, 1, -1, 2, -2];

/** An area's streets are those around its centre, across and down in turns. */
function lineOf([x, y]: Point, index: number): StreetLine {
  const isUpright = index % 2 === 1;
  const nearest = Math.round((isUpright ? x : y) / BLOCK);
  return { isUpright, index: nearest + AWAY[Math.floor(index / 2)] };
}

/** Kilometres north and east of the default location. */
const OUTSKIRTS_AT: [north: number, east: number][] = [
  [-13, 0],
  [75, 10],
  [-1.6, 2],
  [5.2, -3.2],
];

function makeArea(tenantCode: TenantCode, named: NamedArea, index: number): Area {
  const { city, state, country, english, places } = towns[tenantCode];
  const outside = index - places.length;
  const centre = toWorld(
    shopsOf(tenantCode)[index]?.record.location ?? pointAt(tenantCode, OUTSKIRTS_AT[outside]),
  );
  const area: Area = {
    tenantCode,
    index,
    name: named.name,
    town: named.town ?? { local: city, english: english?.city ?? city },
    state: { local: state, english: english?.state ?? state },
    country: { local: country, english: english?.country ?? country },
    postcode: places[index]?.postcode ?? outskirtPostcodes[tenantCode][outside],
    centre,
    planned: toPlan(centre),
    streets: [],
  };
  area.streets = named.streets.map((name, at) => ({ name, area, line: lineOf(area.planned, at) }));
  return area;
}

export const areas: Area[] = tenantCodes.flatMap((code) =>
  [...namedAreas[code], ...outskirts[code]].map((named, index) => makeArea(code, named, index)),
);

export const areasOf = (tenantCode: TenantCode) =>
  areas.filter((area) => area.tenantCode === tenantCode);

const longRoads = (tenantCode: TenantCode) =>
  areasOf(tenantCode).flatMap(({ streets }) => streets.filter(({ name }) => name.lengths));

// ---- Where a place is

const startOf = ({ line: { isUpright }, area }: Street) => area.planned[isUpright ? 1 : 0] - REACH;

/** Part of a street, from 0 at the one end of its name to 1 at the other. */
export const pointOnStreet = (street: Street, part: number): Point =>
  streetPoint(street.line, startOf(street) + part * 2 * REACH);

/** In Australia "5/12" is the fifth flat of house 12. */
const houseOf = ({ tenantCode }: Area, number: string) =>
  Number.parseInt(tenantCode === 'au' ? number.replace(/^.*\//, '') : number, 10);

function pointOf({ area, street, number }: Place): Point {
  if (!street) return area.centre;
  const houses = HOUSES * lengthsOf(street);
  const house = number ? houseOf(area, number) * housesOf(area) : houses / 2;
  return pointOnStreet(street, (house % houses) / HOUSES);
}

export const positionOf = (place: Place): Coordinates => fromWorld(pointOf(place));

/** So many pixels around a house or a village belong to it; a suburb reaches as far as its streets. */
const AROUND = BLOCK / 2;

/** The corners of a place's box, south-west and north-east: a street's goes from its one end to the other. */
export function boxOf(place: Place): [Coordinates, Coordinates] {
  const { area, street, number } = place;
  const around = street || area.streets.length === 0 ? AROUND : REACH;
  const steps = street && !number ? lengthsOf(street) * 8 : 0;
  const points = steps
    ? Array.from({ length: steps + 1 }, (_, step) => pointOnStreet(street!, step / 8))
    : [pointOf(place)];
  const [across, down] = [0, 1].map((axis) => points.map((point) => point[axis]));
  return [
    fromWorld([Math.min(...across) - around, Math.max(...down) + around]),
    fromWorld([Math.max(...across) + around, Math.min(...down) - around]),
  ];
}

const distance = ([x, y]: Point, [otherX, otherY]: Point) => Math.hypot(x - otherX, y - otherY);

const nearest = <Item>(items: Item[], distanceOf: (item: Item) => number) =>
  items.reduce((best, item) => (distanceOf(item) < distanceOf(best) ? item : best));

const areaNear = (tenantCode: TenantCode, point: Point) =>
  nearest(areasOf(tenantCode), ({ centre }) => distance(centre, point));

/** A house on a long road lies in the area that is nearest to it. */
const inItsArea = (place: Place): Place =>
  place.street?.name.lengths && place.number
    ? { ...place, area: areaNear(place.area.tenantCode, pointOf(place)) }
    : place;

/** What a map service knows of a place: some streets have no numbers, and new houses on long roads neither. */
function known({ number, ...place }: Place): Place {
  const { isUnnumbered, lengths } = place.street?.name ?? {};
  const house = Number.parseInt(number ?? '', 10);
  if (isUnnumbered || (lengths && house > lengths * HOUSES)) return place;
  const { first, last } = BUILDING;
  const isInBuilding = lengths && house >= first && house <= last;
  return inItsArea({ ...place, number: isInBuilding ? `${first}-${last}` : number });
}

/** The house at a point, if anything around it has a name. A village has neither streets nor numbers. */
export function houseAt(tenantCode: TenantCode, position: Coordinates): Place | undefined {
  const point = toWorld(position);
  const area = areaNear(tenantCode, point);
  if (distance(area.centre, point) > FARTHEST) return undefined;
  if (area.streets.length === 0) return { area };

  const planned = toPlan(point);
  const partOf = (street: Street) => {
    const along = planned[street.line.isUpright ? 1 : 0] - startOf(street);
    return Math.min(Math.max(along / (2 * REACH), 0.01), lengthsOf(street) - 0.01);
  };
  const street = nearest([...area.streets, ...longRoads(tenantCode)], (candidate) =>
    distance(pointOnStreet(candidate, partOf(candidate)), point),
  );
  return known({ area, street, number: numberAt(area, partOf(street)) });
}

// ---- Identifiers, which hold for ever: customers save them

export function idOf({ area, street, number, building }: Place): string {
  const { tenantCode, index, streets } = street?.area ?? area;
  return [tenantCode, index, street && streets.indexOf(street), number, building]
    .filter((part) => part !== undefined)
    .join('.');
}

export function placeOf(id: string): Place | undefined {
  const [code, areaIndex, streetIndex, number, building] = id.split('.');
  const area = areas.find(({ tenantCode, index }) => tenantCode === code && index === +areaIndex);
  const street = streetIndex === undefined ? undefined : area?.streets[+streetIndex];
  if (!area || (!street && streetIndex !== undefined)) return undefined;
  return known({ area, street, number, building });
}

// ---- Finding places by their names

const ORDINALS = ['', 'first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh'];

/** "4th Avenue" is Fourth Avenue, too. */
const readable = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/\b([1-7])(st|nd|rd|th)\b/g, (_, number: string) => ORDINALS[Number(number)]);

/** "12b Main Road" is 12b, main, road; in other scripts words end at Latin letters and digits. */
const wordsOf = (text: string): string[] =>
  readable(text).match(/[a-z\d]+(?:[-/][a-z\d]+)*|[^\s,.a-z\d]+/g) ?? [];

const isNumber = (word: string) => /^\d/.test(word);

/** Found by their names, and known with their house's number: units and malls of Johannesburg. */
const buildings = ['Carlton Centre', 'Unit 4 Villa Roma'];
const buildingsOf = (tenantCode: TenantCode): Place[] => {
  const [area] = areasOf(tenantCode);
  const at = { area, street: area.streets[1], number: '48' };
  return tenantCode === 'za' ? buildings.map((building) => ({ ...at, building })) : [];
};

/** The areas that a street runs through. */
const areasAlong = (street: Street): Area[] =>
  Array.from({ length: lengthsOf(street) }, (_, at) =>
    at === 0 ? street.area : areaNear(street.area.tenantCode, pointOnStreet(street, at + 0.5)),
  );

function everyNameOf({ area, street, number, building }: Place): string {
  const areasAround = street ? areasAlong(street) : [area];
  const names = areasAround.flatMap(({ name, town, state, country }) => [
    name,
    town,
    state,
    country,
  ]);
  const written = [...(street ? [street.name] : []), ...names].flatMap((name) => [
    name.local,
    name.english,
  ]);
  const ofHouse = building ? [building, number] : [];
  const codes = areasAround.flatMap(({ postcode }) => [postcode, postcode.replace('-', '')]);
  return [...ofHouse, ...written, ...codes].join(' ');
}

interface Match {
  place: Place;
  /** Words of the text that the place explains … */
  known: number;
  /** … and those of them that are its own name, not that of what surrounds it. */
  own: number;
}

/** A number that is in none of the names is the house's. */
function match(place: Place, words: string[]): Match {
  const names = everyNameOf(place);
  const text = readable(names);
  const numbers = wordsOf(names).filter(isNumber);
  const isKnown = (word: string) => (isNumber(word) ? numbers : text).includes(word);
  const mayHaveNumber = place.street && words.length > 1;
  const number = mayHaveNumber ? words.find((word) => isNumber(word) && !isKnown(word)) : undefined;
  const { local, english } = (place.street ?? place.area).name;
  // Ontario is no part of Eglinton; words of other scripts may stand anywhere in a name.
  const ownName = ` ${readable(place.building ?? `${local} ${english}`)}`;
  const isOwn = (word: string) => ownName.includes(/^[a-z]/.test(word) ? ` ${word}` : word);
  return {
    place: place.building ? place : inItsArea({ ...place, number }),
    known: words.filter(isKnown).length + (number ? 1 : 0),
    own: words.filter(isOwn).length,
  };
}

/** All areas and streets, as far as the words fit them. */
function matches(tenantCode: TenantCode, words: string[]): Match[] {
  const ofCountry = areasOf(tenantCode);
  const streets = ofCountry.flatMap((area) => area.streets.map((street) => ({ area, street })));
  const places = [...ofCountry.map((area) => ({ area })), ...streets, ...buildingsOf(tenantCode)];
  return places.map((place) => match(place, words));
}

/** The places that have every word of a text in their names, the best first. */
export function placesNamed(tenantCode: TenantCode, text: string): Place[] {
  const words = wordsOf(text);
  if (words.length === 0) return [];
  return (
    matches(tenantCode, words)
      .filter(({ known }) => known === words.length)
      // Who names only an area does not mean the road that runs through it.
      .filter(({ place, own }) => own > 0 || !place.street?.name.lengths)
      .sort((a, b) => b.own - a.own)
      .map(({ place }) => place)
  );
}

/**
 * The place that a written address means; buildings and notes in it may be unknown. As with the real
 * services, a house that the street lacks may be found in another one of its name.
 */
export function placeAt(tenantCode: TenantCode, address: string): Place | undefined {
  const words = wordsOf(address);
  // Of a street that nobody knows, the area is found.
  const all = matches(tenantCode, words).filter(({ place, own }) => own > 0 || !place.street);
  const best = nearest(all, ({ known }) => -known);
  if (best.known === 0 || best.known * 2 < words.length) return undefined;
  const place = known(best.place);
  if (!best.place.number || place.number) return place;
  const isNamesake = ({ street, number }: Place) =>
    number !== undefined && street?.name.local === place.street?.name.local;
  return all.map((other) => known(other.place)).find(isNamesake) ?? place;
}
