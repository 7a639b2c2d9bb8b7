import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';

/*
 * What the screens that look for a store, an address or the customer's position tell each other.
 */

/** The chosen delivery address as a text, and the line that was typed for it (flat, floor). */
export const setAdditionalAddress = (value: string, additionalAddress: string) => ({
  type: types.SET_ADDITIONAL_ADDRESS,
  value,
  additionalAddress,
});

/** The store search shows its list of stores. */
export const setShowVynPage = (boolean: boolean) => ({
  type: types.SET_STATE_FOR_SELECTVYN,
  boolean,
});

/** The store search was opened only to find a store, not to order. */
export const setNavigatedFromFindAVyn = (isFromVyn: boolean) => ({
  type: types.SET_ON_FIND_A_VYN_PAGE,
  isFromVyn,
});

export const setErrorMessage = (bool: boolean) => ({ type: types.SET_ERROR_MESSAGE, bool });

export interface StorePlace {
  placeId?: string;
  placeName?: string;
}

export const setStorePlaceId = (payload: StorePlace) => ({
  type: types.SET_STORE_PLACE_ID,
  payload,
});

/** The device's position, in whichever form the location service gave it. */
export type UserLocation = Record<string, unknown>;

export const userLocation = (payload: UserLocation) => ({ type: types.USER_LOCATION, payload });

/** The answer with which the position was refused: a permission's word or an error code. */
export const userLocationDenied = (payload: string | number) => ({
  type: types.USER_LOCATION_DENIED,
  payload,
});

export const resetUserLocation = () => ({ type: types.RESET_USER_LOCATION });

export const getUserLocationAccess = (payload: unknown) => ({
  type: types.USER_LOCATION_ACCESS_STATUS,
  payload,
});

/** What a search around the customer's position found; the list of stores stands at "0". */
export interface StoresInRange {
  0?: StoreRecord[];
  maxDistance?: number;
  /** Why nothing was found. */
  setStoreError?: string;
}

export const storeWithUserLocation = (
  found: object,
  maxDistance?: number,
  setStoreError?: string,
) => ({
  type: types.STORE_LOCATION_SUCCESS,
  payload: { ...found, maxDistance, setStoreError } as StoresInRange,
});

/** Marks the home screen. */
export const setRoot = (payload: string) => ({ type: types.SET_ROOT, payload });

/** The time in the message that the store is closed. */
export const setStoreClosedAndOpenTime = (payload: string) => ({
  type: types.SET_STORE_OPENTIME_CLOSEDTIME,
  payload,
});

/** Whether the store may still announce that it closes in 45 minutes … */
export const setOnPre45MinPOPUP = (isFromPre: boolean) => ({
  type: types.SET_ON_PRE_45_MIN_POPUP_SCREENCHECK,
  isFromPre,
});

/** … and in 30. */
export const setOnPre30MinPOPUP = (isMin: boolean) => ({
  type: types.SET_ON_PRE_30_MIN_POPUP_SCREENCHECK,
  isMin,
});
