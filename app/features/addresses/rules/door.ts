import type { TenantRecord } from '@/config/tenants/types';
import { isPrecise } from '@/platform/position/precision';
import type { AddressComponent, GeocodeResult, OrderPlace, Point } from '@/records/place';
import type { Coordinates } from '@/records/shared';
import { straightLineDistance } from '@/utils/places/geohash';

import type { FoundPlace } from '../actions';
import { parseAddress } from './parseAddress';
import { addressLineText } from './savedAddressText';

/*
 * The number or name by which a rider finds the house. Map services do not know it everywhere: in new
 * estates, on farms and in villages. Then the customer says it.
 */

const lettersOf = (text: string) => text.toLowerCase().replace(/[\s,.]/g, '');

/**
 * Whether the country's addresses name the house, and this one's `line` names only the street.
 * `components` are what the map service knows of the place: what the line says beyond the street is the
 * house.
 */
export function lacksDoor(
  line: string,
  components: AddressComponent[],
  { deliveryAddressMapping: mapping }: Pick<TenantRecord, 'deliveryAddressMapping'>,
): boolean {
  const { addressLine1Prepend: number } = mapping;
  if (number === undefined) return false;
  const isHouse = ({ types }: AddressComponent) =>
    types.includes(number) || types.includes('premise');
  // Far from any street the house's name may be the whole line.
  if (line && components.some((part) => isHouse(part) && part.long_name === line)) return false;
  const surroundings = components.filter((part) => !isHouse(part));
  const street = lettersOf(parseAddress(surroundings, mapping).addressLines[1]);
  const said = lettersOf(line);
  const isStreet = street !== '' && (said.startsWith(street) || street.startsWith(said));
  if (isStreet) return true;
  // Far from any street, what is no name of the area is the house's.
  const isFarFromStreets =
    surroundings.length > 0 && !surroundings.some(({ types }) => types.includes('route'));
  if (isFarFromStreets) {
    return said === '' || surroundings.some((part) => lettersOf(part.long_name) === said);
  }
  return !/[\d,]/.test(line);
}

/** "12a" may be that of a house, the "1st" of "1st Avenue" or the "4de" of "4de Laan" is not. */
export const isHouseNumber = (word: string): boolean =>
  /\d/.test(word) && !/^\d+(st|nd|rd|th|re|er|i?[eè]me|de|ste)$/i.test(word);

const wordsOf = (text: string) => text.trim().split(/[\s,]+/);

/** The number with which a typed address begins, unless it belongs to the street's name or the postal code. */
export function numberTyped(text: string, street = '', postalCode = ''): string {
  const [first] = wordsOf(text);
  const isKnown = wordsOf(`${street} ${postalCode}`.toLowerCase()).includes(first.toLowerCase());
  return isHouseNumber(first) && !isKnown ? first : '';
}

const isNumber = (word = '') => /^(\w+[/-])*\d+[a-z]?$/i.test(word);
const isLot = (word = '') => /^(lot|erf|plot|stand|portion|farm)$/i.test(word);

/**
 * What has a number of its own at a house, in English, French and Afrikaans: kinds of homes, floors, shops,
 * parts of a building, and notes for the rider. Words like "court" or "park" are none: they end the names of
 * buildings. A single letter is that of a block or a tower, too.
 */
const PARTS_OF_HOUSES = new Set(
  `flat flats unit units apt apts apartment apartments app appt appartement condo condominium strata
  suite ste studio villa townhouse townhome duplex triplex simplex maisonette bungalow cottage cabin
  penthouse ph loft bedsit room rm floor fl flr level lvl storey basement mezzanine lobby rear
  shop kiosk stall store office off tenancy garage carport carspace space berth annex annexe
  block blk bldg building tower twr wing phase section bay
  door gate entrance entry lift elevator stairs staircase stairwell
  box mailbox locker buzzer buzz bell intercom code pin call phone tel and to
  unité bureau étage niveau chambre ch logement local porte bâtiment bat tour bloc aile entrée escalier esc
  sous-sol sonnette interphone et
  woonstel woonst eenheid meenthuis verdieping vloer vlak kamer winkel kantoor blok gebou toring deur hek
  ingang trap en`.split(/\s+/),
);

/** Whether the text calls a number after this word something else than a house of the street. */
const isPartOfHouse = (word: string) =>
  word.length === 1 || isNumber(word) || isLot(word) || PARTS_OF_HOUSES.has(word.toLowerCase());

/** Whether a text ends in the road's name, maybe in short: "20 Northbourne Ave". */
function endsInRoad(words: string[], road: string): boolean {
  const names = wordsOf(road.toLowerCase());
  const last = words.slice(-names.length).map((word) => word.toLowerCase());
  return names.every(
    (name, at) =>
      name[0] === last[at]?.[0] && [...last[at]].every((letter) => name.includes(letter)),
  );
}

/**
 * "5 The Willows 600" is number 5 in The Willows at 600, or The Willows 600 at number 5. What follows the
 * name of the road itself is a flat or a postal code.
 */
const hasNameBetweenNumbers = (words: string[], road: string): boolean =>
  words.some((word, at) => {
    const before = words.slice(0, at);
    return (
      isNumber(word) &&
      before.some(isNumber) &&
      !isPartOfHouse(words[at - 1]) &&
      !endsInRoad(before, road)
    );
  });

/**
 * The number of the house itself: 14 for "Unit 2/14", "Floor 2, 14", "Villa 3 14" and "14, Units 3-5". A
 * single number after a word is that of a flat or a lot. Undefined for "Lot 14" and "The Willows", and
 * where either of two numbers may be the house's.
 */
export function houseNumber(door: string, road = ''): string | undefined {
  const parts = door
    .replace(/\./g, ' ')
    // A "town house" is a townhouse.
    .replace(/(\p{L}{2}) house\b/giu, '$1house')
    .replace(/\b\d+(st|nd|rd|th|er?|[eè]me|de|ste) [^\s,]+/gi, ',')
    .replace(/\b(house|huis(nommer)?|maison|number|num[eé]ro|no|nr|n)(?![\p{L}/-])/giu, ' ')
    .replace(/(\d) 1\/2\b/, '$1')
    .replace(/ *([/-]) */g, '$1')
    .replace(/(\d)-([a-z])\b/gi, '$1$2')
    .replace(/(\d[a-z]?)[/-](?=\p{L}{2}|,|$)/giu, '$1,')
    .split(',')
    .map((part) => part.trim().split(/\s+/));
  const words = parts.flat();
  // The form leaves the sign out of "14 #5": either number may be the flat's.
  if (words.length > 1 && words.every((word) => isNumber(word))) return undefined;
  if (parts.some((part) => hasNameBetweenNumbers(part, road))) return undefined;
  const numberIn = (some: string[][]) => {
    const numbersAfter = (counts: (before: string | undefined, word: string) => boolean) =>
      some.flatMap((part) =>
        part.filter((word, at) => isNumber(word) && counts(part[at - 1], word)),
      );
    const numbers = [
      ...numbersAfter((before, word) => /[/-]/.test(word) && !isLot(before)),
      ...numbersAfter((before) => before === undefined || isNumber(before)),
    ];
    return numbers.at(-1)?.replace(/^.*[/-]/, '');
  };
  // In "20 Northbourne Ave, 2601" the house comes with its road.
  const upToRoad = parts.slice(0, parts.findIndex((part) => endsInRoad(part, road)) + 1);
  return numberIn(upToRoad) ?? numberIn(parts);
}

// ---- Where a house is that the customer has named in a street

export interface House {
  /** As the customer typed it. */
  door: string;
  /** Of the street, as the map service calls it. */
  placeId: string;
  /** The point that counts unless the map service knows the house's own. */
  point: Coordinates;
}

/** From here on the middle of a street may have another store than its ends. */
const LONG_METRES = 2000;
/** Map services move a street's point by so much over the years. */
const SAME_POINT_METRES = 30;

const AREAS = ['neighborhood', 'sublocality', 'sublocality_level_1', 'locality'];

type Named = Pick<OrderPlace, 'address_components'>;

const namesOf = ({ address_components: components = [] }: Named, ...wanted: string[]) =>
  components
    .filter(({ long_name, types }) => long_name && types.some((type) => wanted.includes(type)))
    .map(({ long_name }) => long_name);

/** Whether the map service has found a house, not only its street or its area. */
export const namesHouse = (place: Named): boolean =>
  namesOf(place, 'street_number', 'premise').length > 0;

export function areOnOneRoad(...places: [Named, Named]): boolean {
  const [road, other] = places.map((place) => lettersOf(namesOf(place, 'route')[0] ?? ''));
  return road === other;
}

const pointOf = ({ lat: latitude, lng: longitude }: { lat: number; lng: number }) => ({
  latitude,
  longitude,
});

const metresFrom = (point: Coordinates, { geometry }: GeocodeResult) =>
  straightLineDistance(point, pointOf(geometry.location));

/** Undefined where the map service does not say how long the street is. */
function lengthOf({ geometry: { viewport } }: GeocodeResult): number | undefined {
  const { northeast, southwest } = viewport ?? {};
  return northeast && southwest && straightLineDistance(pointOf(northeast), pointOf(southwest));
}

/** The middle of a long street says too little about where one of its houses is. */
export const isLong = (street: GeocodeResult): boolean => (lengthOf(street) ?? 0) >= LONG_METRES;

/** What map services know there of a place that is more than an area, besides a house. */
const EXACT = ['route', 'intersection', 'subpremise', 'establishment', 'plus_code'];

/**
 * Whether the map service has found a written address. Of one that it does not know, it tells the middle
 * of the suburb, or of a road that is kilometres long.
 */
export const isLocated = (place: GeocodeResult): boolean =>
  namesHouse(place) || (namesOf(place, ...EXACT).length > 0 && !isLong(place));

/** Whether the point is that of the street itself. Any other says already where the house is. */
export const isAtStreet = (point: Coordinates, place: GeocodeResult): boolean =>
  namesOf(place, 'route').length > 0 &&
  !namesHouse(place) &&
  metresFrom(point, place) < SAME_POINT_METRES;

/** The address by which the map service finds the house, if it knows it. */
export function addressOfHouse(door: string, street: GeocodeResult): string {
  const [road] = namesOf(street, 'route');
  const surroundings = namesOf(street, ...AREAS, 'administrative_area_level_1', 'country');
  return [withDoor(houseNumber(door, road) ?? door, road), ...surroundings].join(', ');
}

/** Whoever types the whole address ends with its postal code: only the house that was found tells it. */
function withoutPostalCode(door: string, house: GeocodeResult): string {
  const [code] = namesOf(house, 'postal_code');
  const typed = door.trim();
  return code && typed.endsWith(` ${code}`) ? typed.slice(0, -code.length) : typed;
}

function isNamed(typedDoor: string, result: GeocodeResult): boolean {
  const door = withoutPostalCode(typedDoor, result);
  const number = houseNumber(door, namesOf(result, 'route')[0]);
  if (!number) {
    const names = namesOf(result, 'street_number', 'premise', 'subpremise', 'establishment');
    const isName = /\p{L}/u.test(door);
    return isName && names.some((name) => lettersOf(name) === lettersOf(door));
  }
  // A building may have a number of its own: "Tower 5, 14 Main Road".
  const names = [...namesOf(result, 'street_number'), ...namesOf(result, 'premise')];
  const written = names.find((name) => /^\d/.test(name)) ?? '';
  const [first, last = first] = written.replace(/^.*\//, '').match(/\d+/g)?.map(Number) ?? [];
  const typed = Number.parseInt(number, 10);
  return first <= typed && typed <= last;
}

/**
 * The house that the customer means, among the geocoder's answers. These may hold the same number of
 * another street with this name, in the next suburb and under the same postal code.
 */
export function findHouse(
  results: GeocodeResult[],
  door: string,
  street: GeocodeResult,
): GeocodeResult | undefined {
  const length = lengthOf(street);
  const isInStreet = (house: GeocodeResult) => {
    if (!areOnOneRoad(street, house)) return false;
    if (length) return metresFrom(pointOf(street.geometry.location), house) <= length;
    const areas = namesOf(house, ...AREAS);
    return namesOf(street, ...AREAS).every((area) => areas.includes(area));
  };
  return results.find((result) => isNamed(door, result) && isInStreet(result));
}

/** Phones and map services place one and the same house so far apart. */
export const SAME_HOUSE_METRES = 50;

/**
 * Where the phone is. Map services name the nearest house that they know, however far off it is: of one
 * that is another than the customer's, only the road and the area count. A rough position tells only the
 * area.
 */
export function placeOfPhone(
  { results: [nearest], deliveryAddress }: FoundPlace,
  point: Point,
  { deliveryAddressMapping: mapping }: Pick<TenantRecord, 'deliveryAddressMapping'>,
): OrderPlace {
  const geometry = { location: point };
  const isNear = !namesHouse(nearest) || metresFrom(pointOf(point), nearest) <= SAME_HOUSE_METRES;
  if (isPrecise(point) && isNear) return { ...nearest, geometry, deliveryAddress };
  const ofHouse = ['street_number', 'premise', 'subpremise'];
  const unknown = isPrecise(point) ? ofHouse : [...ofHouse, 'route'];
  const components = nearest.address_components.filter(
    ({ types }) => !types.some((type) => unknown.includes(type)),
  );
  const address = parseAddress(components, mapping);
  return {
    address_components: components,
    formatted_address: addressLineText(address, address.addressLines.slice(1).join(', ')),
    geometry,
    deliveryAddress: address,
  };
}

/** "17 City Walk", "The Willows, City Walk". */
export const withDoor = (door: string, street: string): string =>
  [door.trim(), street].filter(Boolean).join(/\d/.test(door) ? ' ' : ', ');
