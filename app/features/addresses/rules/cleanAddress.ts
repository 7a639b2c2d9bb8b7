import type { DeliveryAddress } from '@/records/place';
import type { KeyValue } from '@/records/shared';

type AddressParts = Partial<DeliveryAddress>;

/** What earlier versions and partners stored for "nothing". */
const PLACEHOLDERS = ['', 'undefined', 'null', 'undefined undefined', 'null null'];

export function isValidAddressField<Value>(value: Value): value is NonNullable<Value> {
  if (value === undefined || value === null) return false;
  return typeof value !== 'string' || !PLACEHOLDERS.includes(value.trim().toLowerCase());
}

export const getPreferredValue = <Value, Fallback>(value: Value, fallback: Fallback) =>
  isValidAddressField(value) ? value : fallback;

const textOrNothing = <Value>(value: Value) => getPreferredValue(value, '');

export function getFlatAddressString(
  lines: (string | null | undefined)[] | null = [],
  skipFirst = false,
): string {
  if (!Array.isArray(lines)) return '';
  return lines
    .slice(skipFirst ? 1 : 0)
    .filter(isValidAddressField)
    .join(', ');
}

/** @public */
export const getSafeCityAddress = ({ city, state, country }: AddressParts = {}): string =>
  [city, state, country].filter(isValidAddressField).join(', ');

/** The address for display: what is missing or was stored as "null" is an empty text. */
export function getDisplayAddress(address: AddressParts = {}) {
  const { name, city, state, country, pinCode, addressLines } = address;
  return {
    name: textOrNothing(name),
    city: textOrNothing(city),
    state: textOrNothing(state),
    country: textOrNothing(country),
    pinCode: textOrNothing(pinCode),
    addressLines: (addressLines ?? []).filter(isValidAddressField),
  };
}

/** The address's name and then its lines. The name is left out where a line already says it. */
export function buildFlatAddressWithFallback(address: AddressParts = {}, name = ''): string {
  const lines = (address.addressLines ?? []).filter(isValidAddressField).map((line) => line.trim());
  const isSaid = lines.some((line) => line.toLowerCase() === name.trim().toLowerCase());
  return [...(isValidAddressField(name) && !isSaid ? [name] : []), ...lines].join(', ');
}

/** A copy in which every placeholder has become an empty text. */
export function sanitizeDeliveryAddressData<Address extends AddressParts>(
  address: Address = {} as Address,
) {
  const { name, city, state, country, pinCode, addressLines, customProperties, location } = address;
  return {
    ...address,
    name: textOrNothing(name),
    city: textOrNothing(city),
    state: textOrNothing(state),
    country: textOrNothing(country),
    pinCode: textOrNothing(pinCode),
    addressLines: (addressLines ?? []).map(textOrNothing),
    customProperties: (customProperties ?? []).map(({ key, value }) => ({
      key,
      value: textOrNothing(value),
    })),
    location: {
      latitude: textOrNothing(location?.latitude),
      longitude: textOrNothing(location?.longitude),
    },
  };
}

/** The first list, its gaps filled from the second, and then what only the second has. */
function mergeCustomPropertiesWithFallback(
  primary: KeyValue[] | null = [],
  fallback: KeyValue[] | null = [],
): KeyValue[] {
  const spare = new Map((fallback ?? []).map(({ key, value }) => [key, value]));
  const known = new Set((primary ?? []).map(({ key }) => key));
  const filled = (primary ?? []).map((entry) => ({
    ...entry,
    value: getPreferredValue(entry.value, spare.get(entry.key) ?? ''),
  }));
  return [...filled, ...(fallback ?? []).filter(({ key }) => !known.has(key))];
}

/** More lines than a courier's form has: the address as the customer entered it, part by part. */
const isDetailed = (lines: string[]) => lines.length > 2;

function mergeLines(primary: string[], fallback: string[]): string[] {
  if (isDetailed(fallback) && !isDetailed(primary)) return fallback;
  const longer = primary.length > fallback.length ? primary : fallback;
  return longer.map((_, index) => getPreferredValue(primary[index], fallback[index] ?? ''));
}

/** An address that came back from the courier, its gaps filled from the one that was sent. */
export function mergeUberAddressWithFallback<Address extends AddressParts>(
  primary: Address = {} as Address,
  fallback: AddressParts = {},
) {
  const preferred = (field: 'name' | 'city' | 'state' | 'country' | 'pinCode') =>
    getPreferredValue(primary[field], fallback[field] ?? '') as string;
  return {
    ...primary,
    name: preferred('name'),
    city: preferred('city'),
    state: preferred('state'),
    country: preferred('country'),
    pinCode: preferred('pinCode'),
    addressLines: mergeLines(primary.addressLines ?? [], fallback.addressLines ?? []),
    customProperties: mergeCustomPropertiesWithFallback(
      primary.customProperties,
      fallback.customProperties,
    ),
  };
}

// Whole words only: "null" may also be part of a name, such as "Nullarbor".
const PLACEHOLDER_WORDS = /(^|[\s,])(?:null|undefined)(?=[\s,.]|$)/gi;

/** An address in one line without the words that stand for missing parts, and without their commas. */
export function sanitizeLocationText(text: unknown): string {
  if (typeof text !== 'string') return '';
  return text.replace(PLACEHOLDER_WORDS, '$1').replace(/,\s*,/g, ',').replace(/,\s*$/, '').trim();
}
