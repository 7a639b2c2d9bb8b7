import { sharedConstants } from '@/config/sharedConstants';
import type { DeliveryAddress } from '@/records/place';
import type { StoreStatusRequest } from '@/records/store';
import { pickupAndDropoffLatLng } from '@/utils/places/addressTexts';
import { tenantOption } from '@/utils/sharedState';

/** Flat and street in one text. A localised address begins with the region: its street is fourth. */
export const getStreetAddress = (
  { addressLines = [] }: Partial<DeliveryAddress> = {},
  isLocalised = false,
): string =>
  isLocalised ? (addressLines[3] ?? '') : addressLines.slice(0, 2).filter(Boolean).join(',');

/** Where a delivery goes; an `OrderPlace` is one. */
interface Dropoff {
  deliveryAddress?: Partial<DeliveryAddress>;
  /** Without it, the point of the last place that was found counts. */
  geometry?: { location?: { lat?: number | string; lng?: number | string } };
}

const WITH_POINT = 'componentOptions.app.storeSearch.addPickupAndDropoffLatLngInStatusApi';

/** The status request about one store; for a delivery, with its address. */
export function statusRequestFor(
  storeId: string,
  service: string,
  { deliveryAddress, geometry }: Dropoff = {},
): StoreStatusRequest {
  const request = { storeId, channel: 'app', service };
  if (service !== sharedConstants.delivery) return request;

  const dropoffAddress = {
    city: deliveryAddress?.city ?? '',
    state: deliveryAddress?.state ?? '',
    street: getStreetAddress(deliveryAddress),
    zipcode: deliveryAddress?.pinCode ?? '',
  };
  const { lat, lng } = geometry?.location ?? {};
  if (!lat || !lng) return pickupAndDropoffLatLng({ ...request, dropoffAddress });
  const point = tenantOption(WITH_POINT, false) && {
    latitude: Number(lat),
    longitude: Number(lng),
  };
  return { ...request, dropoffAddress: { ...dropoffAddress, ...point } };
}
