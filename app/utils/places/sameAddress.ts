import type { DeliveryAddress } from '@/records/place';
import { withPlainDigits } from '@/utils/digits';

import { readPoint, straightLineDistance } from './geohash';

/* Ask `isSameAddress` before telling of a change, and `isOtherHouse` before giving up what was typed. */

type Written = Partial<DeliveryAddress> | null | undefined;
type Position = DeliveryAddress['location'];

/** House, street and area. The first line is left out: the checkout itself may have put the flat there. */
export const houseLine = (address: Written): string =>
  address?.addressLines?.slice(1).filter(Boolean).join(', ') ?? '';

/** "12a", but not the "1st" of "1st Avenue", which may also be written "First". */
const numbersIn = (text: string): string[] =>
  withPlainDigits(text)
    .toLowerCase()
    .match(/\d+[a-z]?\b/g) ?? [];

/** The numbers of an address, without its postal code and without letters, which may stand apart: "48 b". */
function digitsOf({ addressLines, pinCode }: Partial<DeliveryAddress>): string[][] {
  return (addressLines ?? []).map(
    (line) =>
      withPlainDigits(line ?? '')
        .replace(pinCode ?? '', '')
        .match(/\d+/g) ?? [],
  );
}

/** Those of the house are not in the first line, if there are others. */
function numbersOf(address: Written): { ofHouse: string[]; all: string[] } {
  const [first = [], ...others] = digitsOf(address ?? {});
  const ofHouse = others.flat();
  return { all: [...first, ...ofHouse], ofHouse: ofHouse.length > 0 ? ofHouse : first };
}

const FAR_METRES = 200;
/** Some services cut the degrees off after five places. */
const MOVED_METRES = 1.6;

/**
 * Whether it is surely another house: each names a number that the other lacks, or they are far from each
 * other. All else can be the same address in the words of another service, which may round its point, take
 * one of its own map, leave parts out, or put the flat and the house on other lines.
 */
export function isOtherHouse(one: Written, other: Written): boolean {
  const [point, otherPoint] = [one, other].map((address) => readPoint(address?.location));
  // A latitude of 0 stands for a missing point.
  if (
    point?.latitude &&
    otherPoint?.latitude &&
    straightLineDistance(point, otherPoint) > FAR_METRES
  )
    return true;
  const [numbers, otherNumbers] = [one, other].map(numbersOf);
  const countOf = (among: string[], wanted: string) =>
    among.filter((number) => number === wanted).length;
  const lacks = (all: string[], ofHouse: string[]) =>
    ofHouse.some((number) => countOf(all, number) < countOf(ofHouse, number));
  return lacks(otherNumbers.all, numbers.ofHouse) && lacks(numbers.all, otherNumbers.ofHouse);
}

/** Whether the customer has moved a pin from one point to the other. */
export function hasPinMoved(from: Position, to: Position): boolean {
  const [before, after] = [readPoint(from), readPoint(to)];
  // A latitude of 0 stands for a missing point.
  return Boolean(
    before?.latitude && after?.latitude && straightLineDistance(before, after) > MOVED_METRES,
  );
}

/** So far from each other are two points that are one, where a service rounds them. */
const ROUNDED_METRES = 15;

/**
 * Whether food for one of them comes to the other. Services write an address shorter or in capitals, with or
 * without its postal code at the end: only its point and its numbers tell. Without a point the words have to.
 */
export function isSameAddress(one: Written, other: Written): boolean {
  const [line, otherLine] = [one, other].map(houseLine);
  const [point, otherPoint] = [one, other].map((address) => readPoint(address?.location));
  // A latitude of 0 stands for a missing point.
  if (!point?.latitude || !otherPoint?.latitude)
    return line.toLowerCase() === otherLine.toLowerCase();
  const [fewer, more] = [line, otherLine].map(numbersIn).sort((a, b) => a.length - b.length);
  return (
    straightLineDistance(point, otherPoint) <= ROUNDED_METRES &&
    fewer.every((number, place) => number === more[place])
  );
}
