import type { TenantRecord } from '@/config/tenants';
import {
  type FoundPlace,
  getFormatedAddress,
  lacksDoor,
  numberTyped,
  withDoor,
} from '@/features/addresses';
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
  /** The house's number or name as the customer types it; only where the map service knows none. */
  door?: string;
  /** Chosen for a delivery: the customer lives there, whatever the map service knows of it. */
  isHome?: boolean;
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

/**
 * Lets the customer be asked for the house's number or name, where the address needs one and has none.
 * It may be in what they have `typed`.
 */
export function askingForDoor(place: Place, tenant: TenantRecord, typed: string[] = []): Place {
  const { addressLines, pinCode } = place.deliveryAddress ?? {};
  const street = addressLines?.[1] ?? '';
  // Where members put a pin on a map, the line of the flat names the house, too.
  const isNamed = tenant.pinLocationEnabledOnMyAddress && place.flat !== '';
  if (isNamed || !lacksDoor(street, place.components, tenant)) return place;
  const numbers = typed.map((text) => numberTyped(text, street, pinCode));
  return { ...place, door: numbers.find(Boolean) ?? '' };
}

const extractFlatNo = (components: AddressComponent[]) =>
  components.find(({ types }) => types[0] === 'subpremise')?.long_name ?? '';

/** What the geocoder found. A `pin` stays where the customer has put it. */
export function foundPlace(found: FoundPlace, pin?: Point): Place {
  const { results, deliveryAddress, deliveryAddressPlaceId } = found;
  const { formattedAddress, placeID } = getFormatedAddress(results, pin, deliveryAddressPlaceId);
  const [{ address_components: components = [], geometry }] = results;
  const flat = extractFlatNo(components);
  return {
    // A unit or building that the text begins with has a line of its own.
    text: formattedAddress.startsWith(`${flat}, `)
      ? formattedAddress.slice(flat.length + 2)
      : formattedAddress,
    point: pin ?? geometry.location,
    placeId: placeID,
    components,
    deliveryAddress,
    flat,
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
export function readPlace(given: OrderPlace | undefined, tenant: TenantRecord): Place | undefined {
  const { lat, lng } = given?.geometry?.location ?? {};
  const point = pointOf(lat, lng);
  if (!given || !point) return undefined;
  const [text, flat = ''] = (given.formatted_address ?? '').split('\n').reverse();
  const { place_id: placeId = '', address_components: components = [], deliveryAddress } = given;
  const { isHome } = given;
  return askingForDoor({ text, point, placeId, components, deliveryAddress, flat, isHome }, tenant);
}

/**
 * Whether food can be brought there. A suburb near which somebody looked for a store is no address; any
 * place that was chosen for a delivery is one.
 */
export function isAddress(place: Place, tenant: TenantRecord): boolean {
  const { isHome, known, components, deliveryAddress } = place;
  // In a country whose addresses are chosen on a form, that form has asked for every part.
  if (isHome || known || tenant.enableAddressLocalisation) return true;
  // The address of a basket comes without a geocoder's parts.
  if (components.length === 0) return deliveryAddress !== undefined;
  return components.some(({ types }) => types.includes('route') || types.includes('premise'));
}

/** The place with the typed number or name of the house, as if the map service had known it. */
function withTypedDoor(place: Place): Place {
  const { text, components, deliveryAddress } = place;
  const door = place.door?.trim();
  if (!door) return place;
  const { addressLines: [flat = '', street = '', ...others] = [], state } = deliveryAddress ?? {};
  // Far from any street its line is the state again.
  const line = withDoor(door, street === state ? '' : street);
  return {
    ...place,
    text: withDoor(door, text),
    components: [{ long_name: door, short_name: door, types: ['street_number'] }, ...components],
    deliveryAddress: deliveryAddress && {
      ...deliveryAddress,
      addressLines: [flat, line, ...others],
    },
  };
}

/** The place as the order keeps it: a flat stands on a line of its own before the address. */
export function orderPlaceOf(chosen: Place): OrderPlace & { formatted_address: string } {
  const place = withTypedDoor(chosen);
  return {
    geometry: { location: place.point },
    formatted_address: [place.flat.trim(), place.text].filter(Boolean).join('\n'),
    address_components: place.components,
    place_id: place.placeId,
    deliveryAddress: place.deliveryAddress,
    isHome: place.isHome,
  };
}
