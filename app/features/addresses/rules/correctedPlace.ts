import type { TenantRecord } from '@/config/tenants/types';
import type { DeliveryAddress, OrderPlace, SavedAddress } from '@/records/place';
import { getPlaceText } from '@/utils/places/addressTexts';
import { hasPinMoved } from '@/utils/places/sameAddress';

import type { AddressBody } from '../actions';
import { getFlatAddressString } from './cleanAddress';
import { linesToSave } from './districts';
import { haveEqualLines } from './savedPlace';

/** What the correction of a saved address means for an order that goes there. */

/** Whether it changes more than name, note and handover. Older entries have fewer lines. */
export const isOtherDoor = (before: SavedAddress, after: AddressBody, tenant: TenantRecord) =>
  getFlatAddressString(linesToSave(before, tenant)) !== getFlatAddressString(after.addressLines) ||
  hasPinMoved(before.location, after.location);

/** Of addresses by prefecture, which have no point: their first four lines name the house. */
export const isSameHouse = (before: SavedAddress, after: AddressBody, tenant: TenantRecord) =>
  haveEqualLines(linesToSave(before, tenant).slice(0, 4), after.addressLines.slice(0, 4));

/** The order's place at the corrected address. */
export function correctedPlace(
  place: OrderPlace & { deliveryAddress: DeliveryAddress },
  { addressLines, location, PlaceId, ...area }: AddressBody,
  { enableAddressLocalisation }: TenantRecord,
) {
  const { latitude: lat, longitude: lng } = location ?? {};
  const { city = '', state = '', postalCode: pinCode = '' } = area;
  const point = lat && lng ? { lat, lng } : undefined;
  const deliveryAddress = {
    ...place.deliveryAddress,
    addressLines,
    // The same house keeps its area, of which an address by prefecture may know less than the map.
    ...(point && { city, state, pinCode, location }),
  };
  const [flat, ...others] = enableAddressLocalisation ? ['', ...addressLines] : addressLines;
  return {
    ...place,
    // What the map calls its parts, the flat among them, is still the former address.
    address_components: undefined,
    geometry: point ? { location: point } : place.geometry,
    place_id: PlaceId ?? place.place_id,
    // A flat has a line of its own, where "Change" looks for it.
    formatted_address:
      `${flat}\n${getPlaceText({ ...deliveryAddress, addressLines: others })}`.trim(),
    deliveryAddress,
  };
}
