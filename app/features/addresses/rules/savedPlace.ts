import type { TenantRecord } from '@/config/tenants/types';
import type { OrderPlace, SavedAddress } from '@/records/place';
import { tenantValue } from '@/store/tenant/selectors';

/** Which of a member's saved addresses an order goes to. */

type Lines = string[] | undefined;

export const haveEqualLines = (a: Lines = [], b: Lines = []): boolean =>
  a.length === b.length && a.every((line, index) => line === b[index]);

type Point = { lat?: number | string; lng?: number | string } | undefined;

/** The flats of one house share their point: there may be several addresses at it. */
function addressesAt(addresses: SavedAddress[], point: Point): SavedAddress[] {
  if (point?.lat === undefined || point.lng === undefined) return [];
  return addresses.filter(
    ({ location }) =>
      String(location?.latitude) === String(point.lat) &&
      String(location?.longitude) === String(point.lng),
  );
}

/** @public */
export const isAddressSaved = (addresses: SavedAddress[], point: Point): SavedAddress | undefined =>
  addressesAt(addresses, point)[0];

/** The saved addresses at the order's place, or those with its lines: a correction may move the point. */
function addressesOf(
  place: OrderPlace | undefined,
  tenant: TenantRecord,
  addresses: SavedAddress[],
): SavedAddress[] {
  const point = place?.geometry?.location;
  const mayCompareLines = tenantValue(
    tenant,
    'componentOptions.checkout.isSavedAddressValid',
    false,
  );
  const found = addressesAt(addresses, point);
  const lines = place?.deliveryAddress?.addressLines;
  if (found.length > 0 || !lines?.length || !(point || mayCompareLines)) return found;
  return addresses.filter(({ addressLines }) => haveEqualLines(addressLines, lines));
}

export const getIsAddressAlreadySaved = (
  geolocationResult: OrderPlace[],
  tenant: TenantRecord,
  savedAddresses: SavedAddress[] = [],
  isSignedIn = false,
): SavedAddress | undefined =>
  isSignedIn ? addressesOf(geolocationResult[0], tenant, savedAddresses)[0] : undefined;
