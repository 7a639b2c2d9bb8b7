import type { TenantRecord } from '@/config/tenants';
import { type FoundPlace, getFormatedAddress } from '@/features/addresses';
import type { AddressComponent, DeliveryAddress, OrderPlace } from '@/records/place';
import { getAddressLines, getCityAddress } from '@/utils/places/addressTexts';

import type { Point } from './eligibility';

/** An address of the member's book or of an earlier order. */
export type KnownAddress = DeliveryAddress & { placeId?: string };

/** The one place that a search is about. All of it is replaced when the customer names another. */
export interface Place {
  text: string;
  point: Point;
  placeId: string;
  components: AddressComponent[];
  deliveryAddress?: DeliveryAddress;
  /** Apartment, unit or floor. */
  flat: string;
  /** The saved or recent address that it came from. */
  known?: KnownAddress;
  /** The phone's position, in a country where the customer need not confirm it. */
  isTakenUnasked?: boolean;
}

type Degrees = number | string | undefined;

/** Undefined also for 0, which stands for a missing coordinate. */
export function pointOf(lat: Degrees, lng: Degrees): Point | undefined {
  const point = { lat: Number(lat), lng: Number(lng) };
  return point.lat && point.lng ? point : undefined;
}

/** A point of which no address is known. */
export const barePlace = (point: Point, text = '', placeId = ''): Place => ({
  text,
  point,
  placeId,
  components: [],
  flat: '',
});

const extractFlatNo = (components: AddressComponent[]) =>
  components.find(({ types }) => types[0] === 'subpremise')?.long_name ?? '';

/** What the geocoder found. A `pin` stays where the customer has put it. */
export function foundPlace(found: FoundPlace, pin?: Point): Place {
  const { results, deliveryAddress, deliveryAddressPlaceId } = found;
  const { formattedAddress, placeID } = getFormatedAddress(results, pin, deliveryAddressPlaceId);
  const [{ address_components: components = [], geometry }] = results;
  return {
    text: formattedAddress,
    point: pin ?? geometry.location,
    placeId: placeID,
    components,
    deliveryAddress,
    flat: extractFlatNo(components),
  };
}

const lettersOf = (text: string) => text.toLowerCase().replace(/[\s,]/g, '');

const isWritten = (text?: string) => Boolean(text) && text !== 'undefined';

export const flatOf = ({ addressLines }: DeliveryAddress): string =>
  isWritten(addressLines?.[0]) ? addressLines[0] : '';

/** An address in one line, without its flat unless another `line` is given for the street. */
export function addressLineText(
  address: DeliveryAddress,
  line = address.addressLines?.[1],
): string {
  const { city, state, pinCode, country } = address;
  const town = [city, state, pinCode].filter(isWritten).join(' ');
  return [line, town, country].filter(isWritten).join(', ');
}

/** A known address keeps its own text and point; the geocoder adds what is missing. */
export function knownPlace(known: KnownAddress, found: Place): Place {
  const { name, addressLines, city, state, pinCode, country, location, customProperties } = known;
  return {
    ...found,
    text: addressLineText(known),
    point: pointOf(location?.latitude, location?.longitude) ?? found.point,
    deliveryAddress: {
      name,
      addressLines,
      city,
      state,
      pinCode,
      country,
      location,
      customProperties,
    },
    flat: flatOf(known),
    known,
  };
}

/** A typed text that spells out a saved address means that one, with its own lines and point. */
export function withSavedAddress(place: Place, saved: KnownAddress[]): Place {
  const spells = (address: KnownAddress) =>
    [
      getAddressLines(address.addressLines) + getCityAddress(address),
      [flatOf(address), addressLineText(address)].filter(Boolean).join(', '),
    ].some((text) => lettersOf(text) === lettersOf(place.text));
  const match = !place.known && lettersOf(place.text) !== '' && saved.find(spells);
  return match ? knownPlace(match, place) : place;
}

/** A place that another screen hands over, if it has a point. */
export function readPlace(given: OrderPlace | undefined): Place | undefined {
  const { lat, lng } = given?.geometry?.location ?? {};
  const point = pointOf(lat, lng);
  if (!given || !point) return undefined;
  const [text, flat = ''] = (given.formatted_address ?? '').split('\n').reverse();
  const { place_id: placeId = '', address_components: components = [], deliveryAddress } = given;
  return { text, point, placeId, components, deliveryAddress, flat };
}

const startsWithNumber = (line = '') => /^\S*\d/.test(line.trim());

/**
 * Whether a rider finds a door there: a street and, where the country's addresses begin with one, its
 * number. A suburb near which somebody looked for a store is no address.
 */
export function isDoor(place: Place, tenant: TenantRecord): boolean {
  const { known, text, components, deliveryAddress } = place;
  // In a country whose addresses are chosen on a form, that form has asked for every part.
  if (known || tenant.enableAddressLocalisation) return true;
  if (!tenant.deliveryAddressMapping.addressLine1Prepend) {
    return components.some(({ types }) => types.includes('route') || types.includes('premise'));
  }
  return [text, deliveryAddress?.addressLines?.[1]].some(startsWithNumber);
}

/** The place as the order keeps it: a flat stands on a line of its own before the address. */
export const orderPlaceOf = (place: Place): OrderPlace & { formatted_address: string } => ({
  geometry: { location: place.point },
  formatted_address: [place.flat.trim(), place.text].filter(Boolean).join('\n'),
  address_components: place.components,
  place_id: place.placeId,
  deliveryAddress: place.deliveryAddress,
});
