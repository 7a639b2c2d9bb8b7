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
}

const firstNumber = (text: string) => /^\d+/.exec(text.trim())?.[0];

/** 12 for "12a", "12-14", "5/12" and "Unit 5, 12"; none for "Lot 12", which the street's 12 may not be. */
const numbersOf = (door: string) => door.split(/[/,]/).at(-1)?.split('-').map(firstNumber) ?? [];

/** Whether the geocoder has found this very house: not its street, nor another house or street. */
export function isHouseFound(
  { address_components: components }: GeocodeResult,
  { door, street }: House,
): boolean {
  const nameOf = (type: string) =>
    components.find(({ types }) => types.includes(type))?.long_name ?? '';
  const names = ['street_number', 'premise'].map(nameOf);
  const number = firstNumber(names[0]);
  const isNamed =
    names.some((name) => lettersOf(name) === lettersOf(door)) ||
    (number !== undefined && numbersOf(door).includes(number));
  return isNamed && lettersOf(nameOf('route')) === lettersOf(street.split(',')[0]);
}

/** "17 City Walk", "The Willows, City Walk". */
export const withDoor = (door: string, street: string): string =>
  [door.trim(), street].filter(Boolean).join(/\d/.test(door) ? ' ' : ', ');
