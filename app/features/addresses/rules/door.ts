import type { TenantRecord } from '@/config/tenants/types';
import type { AddressComponent, GeocodeResult } from '@/records/place';

import { parseAddress } from './parseAddress';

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

const wordsOf = (text: string) => text.trim().split(/[\s,]+/);

/** The number with which a typed address begins, unless it belongs to the street's name or the postal code. */
export function numberTyped(text: string, street = '', postalCode = ''): string {
  const [first] = wordsOf(text);
  const isKnown = wordsOf(`${street} ${postalCode}`.toLowerCase()).includes(first.toLowerCase());
  return /\d/.test(first) && !isKnown ? first : '';
}

/** A house that the customer has named on the line of a street. */
export interface House {
  door: string;
  street: string;
  /** Of the street, where it has one. */
  postalCode?: string;
}

const firstNumber = (text: string) => /^\d+/.exec(text.trim())?.[0];

/** A number that is not the house's: of a flat, or of a lot, which the street's 12 may not be. */
const OTHER_NUMBER = /\b(unit|flat|suite|apt|apartment|app|bureau|shop|level|lot)\b\.?\s*#?\w+/gi;

/** 12 for "No. 12", "12a", "5/12", "Unit 5, 12" and "12 Flat 5", and both ends of "12-14". */
function numbersOf(door: string): (string | undefined)[] {
  const house = door.replace(OTHER_NUMBER, ' ').split('/').at(-1) ?? '';
  return /(\d+)[a-z]?(?:\s*-\s*(\d+))?/i.exec(house)?.slice(1) ?? [];
}

/** Whether the geocoder has found this very house: not its street, nor another house or street. */
export function isHouseFound(
  { address_components: components }: GeocodeResult,
  { door, street, postalCode = '' }: House,
): boolean {
  const nameOf = (type: string) =>
    components.find(({ types }) => types.includes(type))?.long_name ?? '';
  const names = ['street_number', 'premise'].map(nameOf);
  const number = firstNumber(names[0]);
  const isNamed =
    names.some((name) => lettersOf(name) === lettersOf(door)) ||
    (number !== undefined && numbersOf(door).includes(number));
  // The codes of a street may differ, but not those of its region: other towns have such streets, too.
  const regions = [postalCode, nameOf('postal_code')].map((code) => code.slice(0, 2).toUpperCase());
  const isElsewhere = regions.every(Boolean) && regions[0] !== regions[1];
  const isInStreet = lettersOf(nameOf('route')) === lettersOf(street.split(',')[0]);
  return isNamed && isInStreet && !isElsewhere;
}

/** "17 City Walk", "The Willows, City Walk". */
export const withDoor = (door: string, street: string): string =>
  [door.trim(), street].filter(Boolean).join(/\d/.test(door) ? ' ' : ', ');
