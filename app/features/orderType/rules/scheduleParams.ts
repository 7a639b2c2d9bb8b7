import type { TenantRecord } from '@/config/tenants';
import type { CourierAddressForm } from '@/features/addresses';
import type { OrderPlace } from '@/records/place';
import type { Fulfillment, StoreRecord } from '@/records/store';

import type { TimeChoice } from './timeChoice';

type Degrees = number | string;

/** A position under either pair of names. */
export interface Position {
  lat?: Degrees;
  lng?: Degrees;
  latitude?: Degrees;
  longitude?: Degrees;
}

/** An address as the customer gave it for the courier. */
export type PreSelectedAddress = Partial<CourierAddressForm> & Position & { location?: Position };

/**
 * What the customer has settled on the way to an order. It travels with the screens as their
 * parameters and ends with them: the order in hand does not change before it is confirmed.
 */
export interface OrderDraft {
  orderType?: string;
  /** The customer has agreed that the food in the cart goes for this order. */
  clearsCart?: boolean;
  /** The time that the customer has picked. Another store or address keeps it, if it can. */
  pickedTime?: TimeChoice;
}

/** What the schedule screen is opened with. */
export interface ScheduleParams extends OrderDraft {
  storeData?: StoreRecord;
  geolocationResult?: OrderPlace[];
  /** Opens with the pickers of day and time. */
  isScheduleOrder?: boolean;
  /** The choice so far is as soon as possible; true when absent. */
  isChangedTimeAsap?: boolean;
  /** The chosen time, where that is not as soon as possible. */
  scheduledDateAndTime?: Fulfillment['scheduled'];
  /** The customer changes an order that stands. */
  isChanged?: boolean;
  /** The customer has been away for a while, and is asked whether all of it still holds. */
  isConfirmSettings?: boolean;
  /** The time so far has become full … */
  isFromOrderCapacityError?: boolean;
  /** … or has passed … */
  timeIsPassed?: boolean;
  /** … or is to be chosen anew for another reason. */
  selectFirstTimeSlot?: boolean;
  /** The part of the new store's menu that the customer wanted to see, as a link names it. */
  wish?: object;
  /** The customer has pressed "order" already: the screen confirms by itself if nothing is missing. */
  startsAtOnce?: boolean;
  /** The customer came for this very store, by a link or from its page. */
  isStoreChosen?: boolean;
  comesFromDeliveryForm?: boolean;
  preSelectedAddress?: PreSelectedAddress;
  isNavigatedFromFavourited?: boolean;
  isNavigateFromFindVynLink?: boolean;
  isFromCheckoutChange?: boolean;
  dispositionFromStoreDetails?: string;
  isMapView?: boolean;
  placeID?: string;
  placeName?: string;
}

/** The places, or an empty list: callers pass on different values for "no place". */
export const placesOf = ({ geolocationResult }: ScheduleParams): OrderPlace[] =>
  Array.isArray(geolocationResult) ? geolocationResult : [];

/** Some countries take an order from the favourite stores as one to collect. */
export const isFavouritePickup = (params: ScheduleParams, tenant: TenantRecord): boolean =>
  Boolean(
    params.isNavigatedFromFavourited && tenant.storeSearch?.shouldNavigateToPickupDisposition,
  );

/** The order type that the screen is about. `inForce` is that of the order in hand. */
export function orderTypeOf(params: ScheduleParams, inForce: string, tenant: TenantRecord): string {
  const service = params.storeData?.service ?? '';
  if (params.isFromCheckoutChange || isFavouritePickup(params, tenant)) return service;
  return params.orderType || params.dispositionFromStoreDetails || service || inForce;
}
