/*
 * Copies values sent by the screens straight into the state, with no checks or requests of its
 * own. Each handler returns only the fields it sets, so the screens can report independently of
 * each other. The address texts and the store's place are also written by the order's own changes,
 * and the last write counts.
 */
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';

import type * as actions from '../screenActions';
import type { StoresState } from './state';

/**
 * Takes an action's shape from the return type of its creator, so a renamed field there shows up
 * here as a type error.
 */
type Sent<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>;

/** What the search, address and location screens tell each other. */
export const screenChanges: Changes<StoresState> = {
  [types.SET_ADDITIONAL_ADDRESS]: (_, action: Sent<'setAdditionalAddress'>) => ({
    addAddress: action.value,
    additionalAddress: action.additionalAddress,
  }),
  [types.SET_STATE_FOR_SELECTVYN]: (_, { boolean }: Sent<'setShowVynPage'>) => ({
    showSelectVyn: boolean,
  }),
  [types.SET_ON_FIND_A_VYN_PAGE]: (_, { isFromVyn }: Sent<'setNavigatedFromFindAVyn'>) => ({
    onStoreFindAVynPage: isFromVyn,
  }),
  [types.SET_ERROR_MESSAGE]: (_, { bool }: Sent<'setErrorMessage'>) => ({ showErrorMessage: bool }),
  [types.SET_STORE_PLACE_ID]: (_, { payload }: Sent<'setStorePlaceId'>) => ({
    storePlaceIdData: payload,
  }),

  [types.USER_LOCATION]: (_, { payload }: Sent<'userLocation'>) => ({ userLocation: payload }),
  [types.RESET_USER_LOCATION]: () => ({ userLocation: {} }),
  [types.USER_LOCATION_DENIED]: (_, { payload }: Sent<'userLocationDenied'>) => ({
    userLocationDenied: payload,
  }),
  [types.USER_LOCATION_ACCESS_STATUS]: (_, { payload }: Sent<'getUserLocationAccess'>) => ({
    userLocationAccessStatus: payload,
  }),
  // `maxDistance` is also kept as a field of its own. Both are written together so that they
  // agree; a payload without it sets the field to undefined.
  [types.STORE_LOCATION_SUCCESS]: (_, { payload }: Sent<'storeWithUserLocation'>) => ({
    storeCurrentLocation: payload,
    maxDistance: payload.maxDistance,
  }),

  [types.SET_ROOT]: (_, { payload }: Sent<'setRoot'>) => ({ isRootValue: payload }),
  [types.SET_STORE_OPENTIME_CLOSEDTIME]: (_, { payload }: Sent<'setStoreClosedAndOpenTime'>) => ({
    storeTime: payload,
  }),
  [types.SET_ON_PRE_45_MIN_POPUP_SCREENCHECK]: (_, { isFromPre }: Sent<'setOnPre45MinPOPUP'>) => ({
    isPreStore45Popup: isFromPre,
  }),
  [types.SET_ON_PRE_30_MIN_POPUP_SCREENCHECK]: (_, { isMin }: Sent<'setOnPre30MinPOPUP'>) => ({
    isPreStore30Popup: isMin,
  }),
};
