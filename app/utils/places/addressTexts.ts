import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { AddressComponent, DeliveryAddress } from '@/records/place';

import { sharedState, tenantOption } from '../sharedState';

/** An address as it may arrive: parts missing, its lines sometimes one text. */
type AddressParts = Partial<Omit<DeliveryAddress, 'addressLines'>> & {
  addressLines?: string[] | string | null;
};

const COMPONENT_TYPES = {
  name: [
    'neighborhood',
    'street_address',
    'route',
    'street_number',
    'political',
    'locality',
    'sublocality',
    'sublocality_level_1',
    'sublocality_level_2',
    'sublocality_level_3',
    'sublocality_level_4',
  ],
  city: ['administrative_area_level_2'],
  state: ['administrative_area_level_1'],
  country: ['country'],
  pinCode: ['postal_code'],
} as const;

type Components = AddressComponent[] | null | undefined;
type MappedAddress = Record<keyof typeof COMPONENT_TYPES, string>;

/**
 * The lines as the search among saved addresses compares them: the first two are followed by a
 * comma and a blank, the others by nothing.
 */
export function getAddressLines(
  lines: string[] | null = [],
  skipsFirst = false,
  prefix = '',
): string {
  const [first, second, third, fourth] = lines ?? [];
  const begun = (text?: string) => (text ? `${text}, ` : '');
  return [skipsFirst ? '' : begun(prefix) + begun(first), begun(second), third, fourth].join('');
}

/** The city and what follows it; without a city the text begins with the comma. */
export function getCityAddress(address: AddressParts | null | undefined): string {
  const { city, state, country, pinCode } = address ?? {};
  return (city ?? '') + [state, country, pinCode].map((part) => (part ? `, ${part}` : '')).join('');
}

/** The whole address as the text of a place, which geocoders otherwise write. */
export function getPlaceText({ addressLines, city, state, pinCode }: DeliveryAddress): string {
  // Japan's lines begin with both.
  const area = [city, state].filter((part) => !addressLines.includes(part));
  return [...addressLines, ...area, pinCode].filter(Boolean).join(', ');
}

/** The whole address in one line, or as Japanese post writes it. */
export function getAddress(address: AddressParts | null | undefined): string {
  const { addressLines, city, state, country, pinCode } = address ?? {};
  const lines = Array.isArray(addressLines) ? addressLines : [addressLines ?? ''];

  if (tenantOption('isAddressShowWithoutComma', false)) {
    const postcode = pinCode ? `〒${pinCode}\n` : '';
    return removeCommaFromString([postcode, state, city, lines[1], lines[0]].join(''));
  }
  return [
    lines.filter(Boolean).join(','),
    ...[city, state, country].map((part) => (part ? `, ${part}` : '')),
    pinCode ? `, ${pinCode}.` : '',
  ].join('');
}

export function removeCommaFromString<Text extends string | null | undefined>(text: Text): Text {
  return (text ? text.replaceAll(',', '') : text) as Text;
}

/** An address from a geocoder's components. With `isStrict`: false if any part is missing. */
export function mapAddress(components: Components, isStrict: true): MappedAddress | false;
export function mapAddress(components: Components, isStrict?: false): MappedAddress;
export function mapAddress(components: Components, isStrict = false): MappedAddress | false {
  const partsOf = (types: readonly string[]) =>
    (components ?? [])
      .filter((component) => types.includes(component.types?.[0]))
      .map((component) => component.long_name)
      .join(', ');
  const address = Object.fromEntries(
    Object.entries(COMPONENT_TYPES).map(([field, types]) => [field, partsOf(types)]),
  ) as MappedAddress;
  return isStrict && !Object.values(address).every(Boolean) ? false : address;
}

/** The address without whatever else its record carries. */
export function getDeliveryAddress(
  address: Partial<DeliveryAddress> | null | undefined,
): Partial<DeliveryAddress> {
  const { name, pinCode, country, state, city, addressLines, customProperties, location } =
    address ?? {};
  return { name, pinCode, country, state, city, addressLines, customProperties, location };
}

/** A flat stands on a line of its own before the address that it was typed for. */
export const getFlatNo = (formattedAddress = ''): string =>
  formattedAddress.includes('\n') ? formattedAddress.split('\n')[0] : '';

interface StatusRequest {
  dropoffAddress?: { latitude?: number; longitude?: number } & Record<string, unknown>;
}

/** Tells the courier, where the tenant wants it, the exact place of delivery. */
export function pickupAndDropoffLatLng<Request extends StatusRequest>(request: Request): Request {
  if (
    !tenantOption('componentOptions.app.storeSearch.addPickupAndDropoffLatLngInStatusApi', false)
  ) {
    return request;
  }
  const { placesAutocompleteReducer: places, storesReducer } = sharedState();
  const results = places?.geolocationResult?.length
    ? places.geolocationResult
    : storesReducer?.geolocationResult;
  const { lat, lng } = results?.[0]?.geometry?.location ?? {};
  if (request.dropoffAddress && isDegree(lat) && isDegree(lng)) {
    request.dropoffAddress.latitude = lat;
    request.dropoffAddress.longitude = lng;
  }
  return request;
}

const isDegree = (value: unknown) => value !== undefined && value !== null && value !== '';

export function getGoogleApiConfig() {
  return { country: config(keys.GOOGLE_PLACES_COUNTRY) };
}
