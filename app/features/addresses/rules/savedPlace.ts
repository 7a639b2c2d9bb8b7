import type { TenantRecord } from '@/config/tenants/types';
import type { DeliveryAddress, OrderPlace, SavedAddress } from '@/records/place';
import { tenantValue } from '@/store/tenant/selectors';
import { readPoint, straightLineDistance } from '@/utils/places/geohash';

import { getFlatAddressString } from './cleanAddress';
import { linesToSave } from './districts';
import { namesHouse, SAME_HOUSE_METRES } from './door';

/** Which of a member's saved addresses an order goes to. */

type Lines = string[] | null | undefined;

export type Door = Pick<DeliveryAddress, 'addressLines' | 'location'>;

export const haveEqualLines = (a: Lines, b: Lines): boolean =>
  (a?.length ?? 0) === (b?.length ?? 0) && !a?.some((line, index) => line !== b?.[index]);

/** Where the map names no house, the next door is nearer than where it does. */
const SAME_DOOR_METRES = 25;

/** The parts of the address without its flat: the house and its street, then the area. */
const streetOf = (lines: Lines) => lines?.slice(1).join(', ').split(', ').filter(Boolean) ?? [];

const haveEqualWords = (...lines: [Lines, Lines]): boolean => {
  const [one, other] = lines.map((some) => getFlatAddressString(some).trim().toLowerCase());
  return one === other;
};

/** Whether they name one flat in one street, however much of the area. */
export const isSameDoor = (a: Lines, b: Lines): boolean =>
  haveEqualWords([a?.[0] ?? '', streetOf(a)[0]], [b?.[0] ?? '', streetOf(b)[0]]);

function isAt(place: OrderPlace, { addressLines, location }: Door): boolean {
  const lines = place.deliveryAddress?.addressLines;
  const { lat: latitude, lng: longitude } = place.geometry?.location ?? {};
  const [here, there] = [readPoint({ latitude, longitude }), readPoint(location)];
  // A latitude of 0 stands for a missing point.
  if (!here?.latitude || !there?.latitude) {
    // Older entries lack the last lines of the form.
    const text = getFlatAddressString(lines);
    return text !== '' && getFlatAddressString(addressLines) === text;
  }
  const [ordered, saved] = [streetOf(lines), streetOf(addressLines)];
  // Map services and the address form name more or less of the area.
  const [fewer, more] = ordered.length < saved.length ? [ordered, saved] : [saved, ordered];
  const isInStreet = fewer.every((part) => more.includes(part));
  const distance = straightLineDistance(here, there);
  return (
    isInStreet &&
    (namesHouse(place)
      ? ordered[0] === saved[0] && distance <= SAME_HOUSE_METRES
      : distance <= SAME_DOOR_METRES)
  );
}

/** The address in the lines of the address book. Older versions have saved couriers' addresses as they were. */
const inBook = <Address extends Partial<DeliveryAddress>>(
  address: Address,
  tenant: TenantRecord,
) => ({ ...address, addressLines: linesToSave(address, tenant) });

/**
 * Whether food for this place comes to the saved address: to its house, and there to its flat. The flat that was
 * `typed` for the order counts before that of the place. Addresses by prefecture have building and room instead.
 */
export function goesTo(
  place: OrderPlace,
  typed: string,
  saved: Door,
  tenant: TenantRecord,
): boolean {
  if (!place.deliveryAddress) return false;
  const [ordered, known] = [inBook(place.deliveryAddress, tenant), inBook(saved, tenant)];
  const isSameFlat = tenant.enableAddressLocalisation
    ? haveEqualWords(ordered.addressLines.slice(4, 6), known.addressLines.slice(4, 6))
    : haveEqualWords([typed || ordered.addressLines[0]], [known.addressLines[0]]);
  return isSameFlat && isAt({ ...place, deliveryAddress: ordered }, known);
}

/** @public */
export const isAddressSaved = (
  addresses: SavedAddress[],
  location: { lat: number; lng: number },
): SavedAddress | undefined =>
  addresses.find((address) => isAt({ geometry: { location } }, address));

export const getIsAddressAlreadySaved = (
  [place]: OrderPlace[],
  tenant: TenantRecord,
  savedAddresses: SavedAddress[] = [],
  isSignedIn = false,
): SavedAddress | undefined => {
  const mayLackPoint = tenantValue(tenant, 'componentOptions.checkout.isSavedAddressValid', false);
  if (!isSignedIn || !(place?.geometry?.location || mayLackPoint)) return undefined;
  const { deliveryAddress: ordered } = place;
  const deliveryAddress = ordered && inBook(ordered, tenant);
  const [found, ...others] = savedAddresses.filter((address) =>
    isAt({ ...place, deliveryAddress }, inBook(address, tenant)),
  );
  const isOneFlat = others.every(
    ({ addressLines }) => addressLines?.[0] === found.addressLines?.[0],
  );
  // Which of several flats is meant only the customer can say.
  return isOneFlat ? found : { ...found, addressLines: ['', ...streetOf(found.addressLines)] };
};
