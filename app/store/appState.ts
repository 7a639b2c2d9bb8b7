/*
 * Keeps app-wide facts in one slice, such as sign-in, location permission and the route to show
 * later. Creators build plain actions, and the reducer copies their fields into a new state: it
 * merges the user's status, but replaces the other fields outright. `loadInitialConfigAction` and
 * `clearReduxStore` are built here too, yet the reducer has no case for them and returns its state
 * as it is. The slice is persisted, so its values can outlast a run.
 */
import {
  APP_CHECK_ACTIONS,
  CART_ITEMS_LIST_NAME,
  CLEAR_REDUX_STORE,
  LOAD_APP_CONFIG_SUCCESS,
  RESET_NAVIGATE_TO,
  SAVE_DIMENSION,
  SAVE_USER_PARAMS,
  SCROLL_TO_INDEX,
  SET_HAND_IT_TO_ME_STATUS,
  SET_NAVIGATE_TO,
  TAB_REFRESH,
} from '@/store/actionTypes';

export interface UserStatus {
  /** A member is signed in. */
  loggedIn: boolean;
  /** The user has chosen a store or a delivery address. */
  localized: boolean;
  /**
   * Further fields are merged in under their own names. They are typed as unknown, so a reader has
   * to narrow them first.
   */
  [field: string]: unknown;
}

/** The image size that fits the device best. */
export interface BucketProperty {
  dimension?: number;
  bucketSize?: number | string;
}

export interface ScrollNavigation {
  componentName?: string;
  isNavigated?: boolean;
}

export interface AppState {
  userStatus: UserStatus;
  /** Route to show later: after sign-in, after choosing a store, on return to a tab. */
  screenName?: string;
  bucketProperty: BucketProperty;
  /** Delivery is handed over in person rather than left at the door. */
  isHandItToMeSelected: boolean;
  /** Set when the back button returns to the home tab. */
  refresh: boolean;
  scrollNavigation?: ScrollNavigation;
  /**
   * Null means that the last check gave a status missing from `LOCATION_PERMISSIONS`; false is
   * also the value before any check.
   */
  locationEnabled: boolean | null;
  cartListName?: string;
  saved: boolean;
  showLoader: boolean;
  showMessage: boolean;
  androidVersion: string;
  iosVersion: string;
  dispositions: unknown[];
  headerTitle: string;
}

/**
 * The key has to match the name under which the reducer is registered, or typed selectors would
 * read a slice that isn't there.
 */
declare module '@/store/types' {
  interface RootState {
    appStateReducer: AppState;
  }
}

const initialState: AppState = {
  userStatus: { loggedIn: false, localized: false },
  bucketProperty: {},
  isHandItToMeSelected: false,
  refresh: false,
  locationEnabled: false,
  saved: false,
  showLoader: false,
  showMessage: false,
  androidVersion: '1.0.0',
  iosVersion: '1.0.0',
  dispositions: [],
  headerTitle: '',
};

export const setUserParams = (response: Partial<UserStatus>) => ({
  type: SAVE_USER_PARAMS,
  response,
  saved: true,
});

export const setNavigateToAction = (screenName: string) => ({ type: SET_NAVIGATE_TO, screenName });

export const resetNavigateToAction = () => ({ type: RESET_NAVIGATE_TO });

/**
 * Replaces the whole record: after `{ bucketSize: 3 }`, a call with `{ dimension: 2 }` leaves no
 * `bucketSize`.
 */
export const setDimension = (response: BucketProperty) => ({ type: SAVE_DIMENSION, response });

export const setHandItToMeSelected = (isHandItToMeSelected: boolean) => ({
  type: SET_HAND_IT_TO_ME_STATUS,
  isHandItToMeSelected,
});

export const tabRefresh = (refresh: boolean) => ({ type: TAB_REFRESH, refresh });

export const scrollToIndexAfterNavigation = (payload: ScrollNavigation) => ({
  type: SCROLL_TO_INDEX,
  payload,
});

const LOCATION_PERMISSIONS = new Map([
  ['unavailable', false],
  ['blocked', false],
  ['denied', false],
  ['limited', true],
  ['granted', true],
]);

/**
 * Turns a permission status into a flag: "limited" gives true with `locationType` "limited", while
 * an unlisted text gives null and no `locationType`. The lookup is compared with undefined because
 * false is a valid result. The reducer stores the flag only.
 */
export function checkPermissionsAction(permission: string) {
  const locationEnabled = LOCATION_PERMISSIONS.get(permission);
  return locationEnabled === undefined
    ? { type: APP_CHECK_ACTIONS, locationEnabled: null }
    : { type: APP_CHECK_ACTIONS, locationEnabled, locationType: permission };
}

export const cartItemsListName = (listName: string) => ({ type: CART_ITEMS_LIST_NAME, listName });

export interface RefreshFlags {
  updateConfig?: boolean;
  updateDisposition?: boolean;
  updateStoreSummary?: boolean;
  updateFetchMenu?: boolean;
  updateExclusionResponse?: boolean;
}

export const loadInitialConfigAction = (response: RefreshFlags) => ({
  type: LOAD_APP_CONFIG_SUCCESS,
  response,
  initial: true,
});

/** Puts every slice back to its initial state. */
export const clearReduxStore = () => ({ type: CLEAR_REDUX_STORE });

/**
 * Taken from the creators, so a changed payload type reaches the reducer's cases at compile time.
 */
type AppStateAction =
  | ReturnType<typeof setUserParams>
  | ReturnType<typeof setNavigateToAction>
  | ReturnType<typeof resetNavigateToAction>
  | ReturnType<typeof setDimension>
  | ReturnType<typeof setHandItToMeSelected>
  | ReturnType<typeof tabRefresh>
  | ReturnType<typeof scrollToIndexAfterNavigation>
  | ReturnType<typeof checkPermissionsAction>
  | ReturnType<typeof cartItemsListName>;

export function appStateReducer(state = initialState, action: AppStateAction): AppState {
  switch (action.type) {
    case SAVE_USER_PARAMS:
      // Merges, so a caller may send one field: `{ localized: true }` on a signed-in user keeps
      // `loggedIn` true.
      return {
        ...state,
        userStatus: { ...state.userStatus, ...action.response } as UserStatus,
        saved: true,
      };
    case SET_NAVIGATE_TO:
      return { ...state, screenName: action.screenName };
    case RESET_NAVIGATE_TO:
      return { ...state, screenName: '' };
    case SAVE_DIMENSION:
      return { ...state, bucketProperty: action.response };
    case SET_HAND_IT_TO_ME_STATUS:
      return { ...state, isHandItToMeSelected: action.isHandItToMeSelected };
    case TAB_REFRESH:
      // Nothing here resets the flag by itself; it stays true until `tabRefresh(false)` is
      // dispatched.
      return { ...state, refresh: action.refresh };
    case SCROLL_TO_INDEX:
      return { ...state, scrollNavigation: action.payload };
    case APP_CHECK_ACTIONS:
      return { ...state, locationEnabled: action.locationEnabled };
    case CART_ITEMS_LIST_NAME:
      return { ...state, cartListName: action.listName };
    default:
      return state;
  }
}
