import type { CmsClient, CmsQuery } from '@/content/entries';
import type { DeliveryAddress, GeocodeResult, PlacePrediction } from '@/records/place';
import type { Coordinates } from '@/records/shared';
import * as types from '@/store/actionTypes';

import type { House } from './rules/door';

type Callback<Given extends unknown[] = []> = (...given: Given) => unknown;

// ---- Looking for places

export interface PlacesQuery {
  /** What the customer has typed. */
  query: string;
  /** Leaves out what the country does not deliver to. */
  isDelivery?: boolean;
  /** The tenant's `countryCode`. */
  countryCode?: string[];
  /** From `Utils.getGoogleApiConfig`. */
  country?: string;
  /** The tenant's `autoSuggestionDeliveryFilter` or `autoSuggestionPickupFilter`. */
  types?: string[];
  key?: string;
}

export interface Suggestions {
  predictions?: PlacePrediction[];
  status?: string;
}

/** Suggestions for a typed text; each text replaces the one before it. */
export const getPlacesList = (
  payload: PlacesQuery,
  successCallback: Callback<[Suggestions]> | null = null,
  /** The service did not answer. */
  errorCallback?: Callback,
) => ({ type: types.PLACES_AUTOCOMPLETE_ACTION, payload, successCallback, errorCallback });

/** A place as the geocoder found it, with the address read from it. */
export interface FoundPlace {
  results: GeocodeResult[];
  deliveryAddress: DeliveryAddress;
  /** The result that the address was read from; after a look-up of a point. */
  deliveryAddressPlaceId?: string;
}

/**
 * Told the answer to this very request, whatever other screens ask for. After a newer request of the
 * same kind, the older one's callbacks are not called.
 */
interface PlaceCallbacks {
  successCallback?: Callback<[FoundPlace]>;
  /** Nothing was found, or nobody answered. */
  errorCallback?: Callback;
}

export interface GeocodeQuery {
  placeId?: string;
  placeName?: string;
  /** The same two as suggestions name them. */
  place_id?: string;
  place_name?: string;
  address?: string;
  /** Nothing but this house counts as found. */
  house?: House;
  /** The screen itself tells the customer of a failure, where they need to know: no error pop-up. */
  isQuiet?: boolean;
  key?: string;
}

/** Where a suggestion, a place or an address is. */
export const getGeographicLocation = (payload: GeocodeQuery, callbacks: PlaceCallbacks = {}) => ({
  type: types.PLACES_GEOLOCATION_ACTION,
  payload,
  ...callbacks,
});

export interface PointQuery {
  lat: number;
  lng: number;
  /** The tenant's switch of this name. */
  useLatLngForReverseGeocode?: boolean;
  /**
   * The customer did not ask for it: only the callback gets the answer, and a failure shows no error.
   */
  directResponse?: boolean;
  key?: string;
}

/** The address of a point. */
export const getCurrentAddress = (payload: PointQuery, callbacks: PlaceCallbacks = {}) => ({
  type: types.PLACES_REVERSE_GEOCODE_ACTION,
  payload,
  ...callbacks,
});

/**
 * Takes the suggestions away.
 * @public
 */
export const clearAutoSuggest = (payload?: unknown) => ({
  type: types.PLACES_AUTOCOMPLETE_CLEAR,
  payload,
});

/** Forgets suggestions and places. */
export const resetAutocompleteData = (payload?: unknown) => ({
  type: types.RESET_AUTOCOMPLETE,
  payload,
});

export const updateDeliveryAddressForReorder = (payload: {
  deliveryAddress?: Partial<DeliveryAddress>;
}) => ({ type: types.REORDER_UPDATE_DELIVERY, payload });

// ---- The member's address book

interface OfMember {
  customerId: string;
  tenantId: string;
  phoneNumber?: string;
}

/** An address as the ordering service takes it. */
export interface AddressBody {
  /** Changes this address instead of adding one. */
  addressId?: string;
  addressName: string;
  addressLines: string[];
  postalCode?: string;
  city?: string;
  state?: string;
  country?: string;
  isPrimary?: boolean;
  PlaceId?: string;
  location?: Partial<Coordinates>;
  deliveryOptions?: string;
  deliveryInstructions?: string;
}

/** How a change of the address book went: any status from 200 to 299 is a success. */
export interface AddressBookAnswer {
  status: number;
  response: unknown;
}

export const addNewAddress = (
  payload: OfMember & { data: AddressBody },
  successCallback?: Callback<[AddressBookAnswer]>,
) => ({ type: types.ADD_NEW_ADDRESS, payload, successCallback });

export const deleteAddress = (
  payload: OfMember & { addressId: string },
  successCallback?: Callback<[AddressBookAnswer]>,
) => ({ type: types.DELETE_SAVED_ADDRESS, payload, successCallback });

// ---- Other delivery services

/** Asks the content system for the services that also deliver the chain's food. */
export const getDeliveryAggregator = (payload: { object: CmsClient; contentFull: CmsQuery }) => ({
  type: types.GET_DELIVERY_AGGREGATOR,
  payload,
});
