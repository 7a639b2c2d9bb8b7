import type { TenantRecord } from '@/config/tenants/types';
import type { OrderPlace, SavedAddress } from '@/records/place';
import { tenantValue } from '@/store/tenant/selectors';
import { straightLineDistance } from '@/utils/places/geohash';

import { readPoint } from './addressInfo';
import { namesHouse, SAME_HOUSE_METRES } from './door';

/** Which of a member's saved addresses an order goes to. */

type Lines = string[] | undefined;

export const haveEqualLines = (a: Lines = [], b: Lines = []): boolean =>
  a.length === b.length && a.every((line, index) => line === b[index]);

/** Where the map names no house, the next door is nearer than where it does. */
const SAME_DOOR_METRES = 25;

/** The address without its flat. Map services and the address form name more or less of the area. */
const streetOf = (lines: Lines = []) => lines.slice(1).join(', ');

function isAt(place: OrderPlace, { addressLines, location }: SavedAddress): boolean {
  const lines = place.deliveryAddress?.addressLines;
  const { lat: latitude, lng: longitude } = place.geometry?.location ?? {};
  const [here, there] = [readPoint({ latitude, longitude }), readPoint(location)];
  if (!here || !there) return lines !== undefined && haveEqualLines(addressLines, lines);

  const reach = namesHouse(place) ? SAME_HOUSE_METRES : SAME_DOOR_METRES;
  const [saved, ordered] = [streetOf(addressLines), streetOf(lines)];
  const isInStreet = saved.startsWith(ordered) || ordered.startsWith(saved);
  return isInStreet && straightLineDistance(here, there) <= reach;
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
  const [found, ...others] = savedAddresses.filter((address) => isAt(place, address));
  const isOneFlat = others.every(
    ({ addressLines }) => addressLines?.[0] === found.addressLines?.[0],
  );
  // Which of several flats is meant only the customer can say.
  return isOneFlat ? found : { ...found, addressLines: ['', streetOf(found.addressLines)] };
};
