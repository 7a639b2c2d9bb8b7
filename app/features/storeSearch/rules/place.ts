import type { TenantRecord } from '@/config/tenants';
import {
  addressLineText,
  type FoundPlace,
  getFormatedAddress,
  lacksDoor,
  numberTyped,
  withDoor,
} from '@/features/addresses';
import { addressForBasket, courierAddress } from '@/features/orderType';
import { isPrecise } from '@/platform/position/precision';
import type { AddressComponent, DeliveryAddress, OrderPlace, Point } from '@/records/place';
import { getAddressLines, getCityAddress } from '@/utils/places/addressTexts';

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
  /** The house's number or name as the customer types it; only while the address lacks it. */
  door?: string;
  /** The customer has confirmed the address with its house: nothing more is asked about it. */
  isConfirmed?: boolean;
  /** The customer or their phone has said where the door is. */
  isPinned?: boolean;
  /** Chosen for a delivery: the customer lives there, whatever the map service knows of it. */
  isHome?: boolean;
  /** The saved or recent address that it came from. */
  known?: KnownAddress;
  /**
   * The customer need not be asked whether it is right: they have chosen to use it, or their country takes
   * the phone's position as it is.
   */
  isTakenUnasked?: boolean;
}

type Degrees = number | string | undefined;

/** Undefined also for 0, which stands for a missing coordinate. */
export function pointOf(
  lat: Degrees,
  lng: Degrees,
  accuracy?: Point['accuracy'],
): Point | undefined {
  const point = { lat: Number(lat), lng: Number(lng), accuracy };
  return point.lat && point.lng ? point : undefined;
}

/** The point of an address of which the map service does not even know the area. */
export const NOWHERE: Point = { lat: 0, lng: 0 };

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
  const { deliveryAddress } = place;
  const { addressLines, pinCode } = deliveryAddress ?? {};
  const street = addressLines?.[1] ?? '';
  // Where members put a pin on a map, the line of the flat names the house, too.
  const flat = place.flat || (deliveryAddress && flatOf(deliveryAddress));
  const isNamed = tenant.pinLocationEnabledOnMyAddress && Boolean(flat);
  // Without a geocoder's parts nobody can say that a known address is but a street.
  const isTaken = place.known !== undefined && place.components.length === 0;
  if (isNamed || isTaken || !lacksDoor(street, place.components, tenant)) return place;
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

/**
 * The address near a rough position, with its own point. Whether the customer lives there is still to be
 * asked, so the point is as rough as the position.
 */
export function guessedPlace(found: FoundPlace, { accuracy }: Point): Place {
  const place = foundPlace(found);
  return { ...place, point: { ...place.point, accuracy } };
}

const lettersOf = (text: string) => text.toLowerCase().replace(/[\s,]/g, '');

const isWritten = (text?: string) => Boolean(text) && text !== 'undefined';

export const flatOf = ({ addressLines }: DeliveryAddress): string =>
  isWritten(addressLines?.[0]) ? addressLines[0] : '';

/** The address with the flat that is typed for it. Only where its first line was the flat does that change. */
export function addressWithFlat({ deliveryAddress, flat }: Place, typed: string) {
  const [line, ...others] = deliveryAddress?.addressLines ?? [];
  const isFlat = Boolean(line) && line.trim() === flat.trim();
  return isFlat && deliveryAddress
    ? { ...deliveryAddress, addressLines: [typed.trim(), ...others] }
    : deliveryAddress;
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

/** Whether a pin is near enough to be that of a known address, as far as the map service can tell. */
export const isInTown = ({ city, pinCode }: KnownAddress, { deliveryAddress }: Place): boolean =>
  deliveryAddress?.city === city || deliveryAddress?.pinCode === pinCode;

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
  const { lat, lng, accuracy } = given?.geometry?.location ?? {};
  const point = pointOf(lat, lng, accuracy);
  if (!given || !point) return undefined;
  const [text, flat = ''] = (given.formatted_address ?? '').split('\n').reverse();
  const { place_id: placeId = '', address_components: components = [], deliveryAddress } = given;
  const { isHome } = given;
  const place = { text, point, placeId, components, deliveryAddress, flat, isHome };
  // The address of a basket comes without a geocoder's parts, and was asked for its house before.
  return deliveryAddress && components.length === 0 ? place : askingForDoor(place, tenant);
}

/**
 * Whether food can be brought there. A suburb near which somebody looked for a store is no address, nor is
 * a phone's rough position; any place that was chosen for a delivery is one.
 */
export function isAddress(place: Place, tenant: TenantRecord): boolean {
  const { isHome, known, point, components, deliveryAddress } = place;
  // In a country whose addresses are chosen on a form, that form has asked for every part.
  if (isHome || known || tenant.enableAddressLocalisation) return true;
  if (!isPrecise(point)) return false;
  // The address of a basket comes without a geocoder's parts.
  if (components.length === 0) return deliveryAddress !== undefined;
  return components.some(({ types }) => types.includes('route') || types.includes('premise'));
}

/**
 * A street's place with the number or name that was typed for the house, and with that house's own point,
 * suburb, town, postal code and state where the map service knows them: `house`.
 */
export function placeOfHouse(street: Place, house?: Place): Place {
  const { text, components, deliveryAddress, ...rest } = street;
  const door = street.door?.trim() ?? '';
  const { addressLines: [flat = '', line = '', ...others] = [], state } = deliveryAddress ?? {};
  const ofHouse = house?.deliveryAddress;
  const [, , ...ownOthers] = ofHouse?.addressLines ?? [];
  const areas = ownOthers.length > 0 ? ownOthers : others;
  const address = deliveryAddress && {
    ...deliveryAddress,
    city: ofHouse?.city || deliveryAddress.city,
    pinCode: ofHouse?.pinCode || deliveryAddress.pinCode,
    state: ofHouse?.state || deliveryAddress.state,
    // Far from any street its line is the state again.
    addressLines: [flat, withDoor(door, line === state ? '' : line), ...areas],
  };
  const number = { long_name: door, short_name: door, types: ['street_number'] };
  const isNumber = ({ types }: AddressComponent) => types.includes('street_number');
  return {
    ...rest,
    ...(house && { point: house.point, placeId: house.placeId }),
    text:
      house && address
        ? addressLineText(address, address.addressLines.slice(1).join(', '))
        : withDoor(door, text),
    components: [number, ...(house?.components ?? components).filter((part) => !isNumber(part))],
    deliveryAddress: address,
    door: undefined,
    isConfirmed: true,
  };
}

/** A known address that the map service does not know, where the customer has put the pin. */
export function pinnedHome(home: Place, point: Point): Place {
  const pinned = { ...home, point, placeId: '', components: [], isPinned: true };
  return home.door ? placeOfHouse(pinned) : pinned;
}

/**
 * The place as the order keeps it: a flat stands on a line of its own before the address. To a home food
 * is brought because its customer has said so, however roughly the phone knew it. Of an address that was
 * typed into a `form` the map may know another house, and no room.
 */
export function orderPlaceOf(
  place: Place,
  form?: object,
): OrderPlace & { formatted_address: string } {
  const { lat, lng } = place.point;
  const { components: address_components, deliveryAddress } = place;
  return {
    geometry: { location: place.isHome ? { lat, lng } : place.point },
    formatted_address: [place.flat.trim(), place.text].filter(Boolean).join('\n'),
    address_components,
    place_id: place.placeId,
    deliveryAddress: form
      ? addressForBasket(courierAddress({ address_components, deliveryAddress }, form))
      : deliveryAddress,
    isHome: place.isHome,
  };
}
