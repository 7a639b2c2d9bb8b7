import type { GeocodeResult, SavedAddress } from '@/records/place';
import type { Coordinates, WrittenPosition } from '@/records/shared';
import { withPlainDigits } from '@/utils/digits';
import { readPoint } from '@/utils/places/geohash';
import { flatGoogleAddress } from '@/utils/places/googleAddress';

import type { AddressBody } from '../actions';

/** An address while it is being written in the form. */
export interface AddressInfo {
  /** Of the saved address that is being changed. */
  addressId?: string | null;
  nickName: string;
  /** The street line. */
  address: string;
  /** The house's number or name as the customer types it; only while the line has none. */
  door?: string;
  /** Flat, suite or floor, or the side street. */
  floor: string;
  /** Lines that the form has no field for, such as the suburb. They stay as long as the place does. */
  otherLines?: string[];
  postalCode: string;
  city: string;
  state: string;
  country: string;
  location?: Coordinates;
  deliveryInstructions: string;
  /** The chosen option as it is shown. */
  deliveryOptions: string;
  place_id: string;
}

export const emptyAddress: AddressInfo = {
  nickName: '',
  address: '',
  floor: '',
  postalCode: '',
  city: '',
  state: '',
  country: '',
  deliveryInstructions: '',
  deliveryOptions: '',
  place_id: '',
};

const STREET_TYPES = [
  // In India the house, which has a name or a number of its own.
  'premise',
  'route',
  'street_address',
  'neighborhood',
  'sublocality_level_1',
  'sublocality_level_2',
  'sublocality_level_3',
];
/** Used only where no smaller area is known. */
const AREA_TYPES = ['sublocality', 'administrative_area_level_2', 'administrative_area_level_1'];

/** Street and quarter, in the geocoder's order; an area that has two of the types is named once. */
function getAddressLines(parts: Record<string, string>): string {
  const taken = new Set<string>();
  for (const [type, text] of Object.entries(parts)) {
    if (STREET_TYPES.includes(type) || (taken.size === 0 && AREA_TYPES.includes(type))) {
      taken.add(text);
    }
  }
  const line = [...taken].join(', ');
  return parts.street_number ? `${parts.street_number} ${line}` : line;
}

/** The fields that a geocoder's result fills; the customer's own point counts before the result's. */
export function processGeolocationResult(
  { address_components: components = [], geometry, place_id }: GeocodeResult,
  point?: Coordinates,
): Partial<AddressInfo> {
  const { lat: latitude, lng: longitude } = geometry.location;
  const place = { place_id, location: point ?? { latitude, longitude } };
  if (components.length === 0) return place;

  const parts = flatGoogleAddress(components, 'long_name');
  const firstOf = (...types: string[]) => types.map((type) => parts[type]).find(Boolean) ?? '';
  return {
    ...place,
    address: getAddressLines(parts),
    // A house's number stands before its street, and is no flat.
    floor: firstOf('subpremise'),
    otherLines: undefined,
    postalCode: firstOf('postal_code'),
    city: firstOf('locality', 'administrative_area_level_2', 'sublocality_level_1'),
    state: firstOf('administrative_area_level_1'),
    country: firstOf('country'),
  };
}

/** What a house has of its own on a street that was known before. */
export function placeOfHouse(result: GeocodeResult): Partial<AddressInfo> {
  const { location, place_id, city, postalCode, state } = processGeolocationResult(result);
  return {
    location,
    place_id,
    ...(city && { city }),
    ...(postalCode && { postalCode }),
    ...(state && { state }),
  };
}

/** Addresses hold the flat before the street. */
export const readSavedAddress = (saved: Partial<SavedAddress>): AddressInfo => ({
  addressId: saved.id,
  nickName: saved.name ?? '',
  address: saved.addressLines?.[1] ?? '',
  floor: saved.addressLines?.[0] ?? '',
  otherLines: saved.addressLines?.[2] === undefined ? undefined : saved.addressLines.slice(2),
  postalCode: saved.pinCode ?? '',
  city: saved.city ?? '',
  state: saved.state ?? '',
  country: saved.country ?? '',
  location: readPoint(saved.location),
  deliveryInstructions: saved.deliveryInstructions ?? '',
  deliveryOptions: saved.deliveryOptions ?? '',
  place_id: saved.placeId ?? '',
});

/** The address of an order under way, as the page that tracks it passes it on. */
export interface OrderAddress extends Partial<
  Omit<AddressBody, 'addressId' | 'PlaceId' | 'location'>
> {
  addressId?: string | null;
  placeId?: string;
  location?: WrittenPosition | null;
}

export const readOrderAddress = (given: OrderAddress): AddressInfo => ({
  ...readSavedAddress({
    name: given.addressName,
    addressLines: given.addressLines,
    pinCode: given.postalCode,
    city: given.city,
    state: given.state,
    country: given.country,
    location: given.location,
    deliveryInstructions: given.deliveryInstructions,
    deliveryOptions: given.deliveryOptions,
    placeId: given.placeId,
  }),
  addressId: given.addressId,
});

const asPlain = (character: string) =>
  withPlainDigits(character.normalize('NFKC')).replace(/\p{Pd}/u, '-');

/**
 * The text without the characters that the country does not allow in addresses. Digits,
 * slashes and dashes of another script become plain ones: a house number would vanish, or "２／１４"
 * become 214.
 */
export const keepAllowed = (text: string, expression: RegExp): string =>
  [...text]
    .map((character) => (expression.test(character) ? character : asPlain(character)))
    .filter((character) => expression.test(character))
    .join('');

export const addressBodyOf = (
  info: AddressInfo,
  { addressName, isPrimary }: { addressName: string; isPrimary: boolean },
): AddressBody => ({
  ...(info.addressId && { addressId: info.addressId }),
  addressName,
  city: info.city.trim(),
  postalCode: info.postalCode.trim(),
  state: info.state.trim(),
  country: info.country,
  isPrimary,
  location: info.location,
  addressLines: [info.floor, info.address, ...(info.otherLines ?? [])],
  deliveryInstructions: info.deliveryInstructions,
  deliveryOptions: info.deliveryOptions,
  PlaceId: info.place_id,
});
