import type { TenantRecord } from '@/config/tenants/types';
import type { DeliveryLocalization } from '@/features/stores';
import type { DeliveryAddress, SavedAddress } from '@/records/place';
import { digitsOf } from '@/utils/digits';

import {
  basicAddressData,
  type DeliveryAddressSearchType,
  isForCourier,
  type PrefectureAddress,
  type PrefectureField,
  readCourierAddress,
} from './prefectureAddress';

/*
 * Which store delivers to which district. The content system keeps it as trees: from the postal code
 * to the district, and from the prefecture over the city. Keys and texts may have blanks around them.
 */

/** Store id, district code, city code, prefecture, city. */
export type District = string[];

interface Branch {
  [name: string]: Branch | District | undefined;
}

const isBranch = (node: Branch | District | undefined): node is Branch =>
  node !== undefined && !Array.isArray(node);

function childOf(branch: Branch, name: string): Branch | District | undefined {
  const key = Object.hasOwn(branch, name)
    ? name
    : Object.keys(branch).find((candidate) => candidate.trim() === name.trim());
  return key === undefined ? undefined : branch[key];
}

const POSTAL_DIGITS = 7;

export const isPostalCodeComplete = (text: string): boolean =>
  digitsOf(text).length === POSTAL_DIGITS;

/** "1000005" as it is typed becomes "100-0005". */
export function formatPostalCode(typed: string): string {
  const digits = digitsOf(typed).slice(0, POSTAL_DIGITS);
  return typed.length > 3 ? `${digits.slice(0, 3)}-${digits.slice(3)}` : digits;
}

export const isByPostalCode = ({ id }: Pick<DeliveryAddressSearchType, 'id'>): boolean =>
  id === 'postalCode';

const treeOf = (type: DeliveryAddressSearchType, trees: DeliveryLocalization): Branch =>
  (isByPostalCode(type) ? trees.postalCodes : trees.prefectures) as Branch;

export const isLoaded = (type: DeliveryAddressSearchType, trees: DeliveryLocalization): boolean =>
  Object.keys(treeOf(type, trees)).length > 0;

interface Way {
  /** What the customer can choose from, for each field that is reached. */
  options: Partial<Record<PrefectureField, string[]>>;
  /** Every field has a value. */
  isComplete: boolean;
  /** The district to which the choices lead. */
  district?: District;
  /** The lists have no district for these choices. */
  isUnknown: boolean;
}

/** Follows the chosen values through the tree, from the large to the small. */
export function followDistricts(
  type: DeliveryAddressSearchType,
  address: PrefectureAddress,
  trees: DeliveryLocalization,
): Way {
  const fields = type.dropdownFieldOrder;
  const valueOf = (field: PrefectureField) =>
    field !== 'postalCode'
      ? address[field]
      : isPostalCodeComplete(address.postalCode)
        ? digitsOf(address.postalCode)
        : '';
  const isComplete = fields.every(valueOf);
  const options: Way['options'] = {};
  if (!isLoaded(type, trees)) return { options, isComplete, isUnknown: false };

  let node: Branch | District | undefined = treeOf(type, trees);
  for (const field of fields) {
    if (!isBranch(node)) break;
    const names = Object.keys(node);
    options[field] = isByPostalCode(type) ? names.sort() : names;
    const value = valueOf(field);
    if (!value) return { options, isComplete, isUnknown: false };
    node = childOf(node, value);
  }
  const district = Array.isArray(node) ? node : undefined;
  return { options, isComplete, district, isUnknown: !district?.length };
}

/**
 * The address after a choice, without the later choices that depended on the old one. A search by
 * prefecture knows no postal code: the old one would lead to the district before.
 */
export function choose(
  type: DeliveryAddressSearchType,
  address: PrefectureAddress,
  field: PrefectureField,
  value: string,
): PrefectureAddress {
  const place = type.dropdownFieldOrder.indexOf(field);
  // The address was found by the other way of searching: a new search starts from an empty one.
  const isElsewhere = isByPostalCode(type) ? address.prefecture : address.postalCode;
  const base = place === 0 && isElsewhere ? basicAddressData : address;
  const later = type.dropdownFieldOrder.slice(place + 1).map((name) => [name, '']);
  const postalCode = isByPostalCode(type) ? base.postalCode : '';
  return { ...base, postalCode, ...Object.fromEntries(later), [field]: value };
}

/** The district of an address, whichever way it was found. */
export function getStoreFromLocalizationData(
  trees: DeliveryLocalization,
  { postalCode, prefecture, cityTown, chome }: Partial<PrefectureAddress>,
): District | undefined {
  const find = (node: Branch | District | undefined, ...names: string[]) =>
    names.reduce((branch, name) => (isBranch(branch) ? childOf(branch, name) : undefined), node);
  const found = postalCode
    ? find(trees.postalCodes as Branch, digitsOf(postalCode), chome ?? '')
    : find(trees.prefectures as Branch, prefecture ?? '', cityTown ?? '', chome ?? '');
  return Array.isArray(found) ? found.map((text) => text.trim()) : undefined;
}

/** Adds the prefecture and the city, which a search by postal code does not ask for. */
export const withArea = (address: PrefectureAddress, district: District = []) => ({
  ...address,
  prefecture: address.prefecture || (district[3] ?? ''),
  cityTown: address.cityTown || (district[4] ?? ''),
});

/** The eight lines in which addresses by prefecture are kept. */
export const linesOf = (address: PrefectureAddress): string[] => [
  address.prefecture,
  address.cityTown,
  address.chome,
  address.streetDetailAddress,
  address.apartmentName,
  address.roomNumber,
  address.companyName,
  address.specialNote,
];

/** The lines of an order's address as the address book has them. */
export const linesToSave = (
  address: Partial<DeliveryAddress>,
  tenant: Pick<TenantRecord, 'enableAddressLocalisation'>,
): string[] =>
  isForCourier(address, tenant)
    ? linesOf(readCourierAddress(address))
    : [...(address.addressLines ?? [])];

export function readLines(saved: Partial<SavedAddress>): PrefectureAddress {
  const { addressLines = [], pinCode } = saved;
  // Older versions of the app have saved couriers' addresses as they were.
  if (addressLines.length === 2) return readCourierAddress(saved);
  const line = (index: number) => addressLines[index] ?? '';
  return {
    prefecture: line(0),
    cityTown: line(1),
    chome: line(2),
    postalCode: pinCode ? formatPostalCode(pinCode) : '',
    streetDetailAddress: line(3),
    apartmentName: line(4),
    roomNumber: line(5),
    companyName: line(6),
    specialNote: line(7),
  };
}
