import { sharedConstants } from '@/config/sharedConstants';
import { statusRequestFor } from '@/features/stores';
import type { DeliveryAddress, OrderPlace, SavedAddress } from '@/records/place';
import type { FavouriteStore } from '@/records/profile';
import type { Coordinates } from '@/records/shared';
import type { StoreRecord, StoreStatus, StoreStatusRequest } from '@/records/store';
import { readPoint } from '@/utils/places/geohash';

const { delivery, pickup } = sharedConstants;

interface StatusQuestion {
  /** The order type that the customer has in mind. */
  orderType: string;
  deliveryAddress?: DeliveryAddress;
  /** The country shows favourites as stores to collect from. */
  isPickupOnly?: boolean;
}

export function favouriteStatusRequests(
  favourites: FavouriteStore[],
  { orderType, deliveryAddress, isPickupOnly = false }: StatusQuestion,
): StoreStatusRequest[] {
  return favourites.map(({ storeBasic }) => ({
    ...statusRequestFor(storeBasic.id, orderType, { deliveryAddress }),
    ...(isPickupOnly && orderType === delivery && { service: pickup }),
  }));
}

interface Order {
  disposition: string;
  store: StoreRecord;
  geolocationResult: OrderPlace[];
}

/**
 * From where favourites are measured: the place of the order that the customer is setting up, or else
 * the default address. Without either there is no distance.
 */
export function referencePoint(
  isLocalised: boolean,
  { disposition, store, geolocationResult }: Order,
  savedAddresses: SavedAddress[],
): Coordinates | undefined {
  if (!isLocalised) return readPoint(savedAddresses.find(({ isPrimary }) => isPrimary)?.location);
  if (disposition !== delivery) return readPoint(store.location);
  const { lat: latitude, lng: longitude } = geolocationResult[0]?.geometry?.location ?? {};
  return readPoint({ latitude, longitude });
}

const nameOf = ({ name }: StoreRecord) => name?.[0]?.value ?? '';

/** The favourites whose status is known, as stores, by name. */
export function favouriteStoresOf(
  favourites: FavouriteStore[],
  statuses: StoreStatus[],
  isComplete: (store: StoreRecord) => boolean,
): StoreRecord[] {
  return favourites
    .flatMap(({ storeBasic: { id, dname, amenities, address, location } }) => {
      const status = statuses.find((entry) => entry.storeId === id && isComplete(entry));
      if (!status) return [];
      const store: StoreRecord = {
        id,
        name: dname,
        amenities,
        addresses: address && [{ address }],
        location,
        service: status.service,
        summary: status.summary,
      };
      return [store];
    })
    .sort((a, b) => nameOf(a).localeCompare(nameOf(b)));
}
