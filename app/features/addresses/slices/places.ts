import { authActionTypes } from '@/auth/actionTypes';
import type { DeliveryAddress, GeocodeResult, PlacePrediction } from '@/records/place';
import * as types from '@/store/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';

import type {
  FoundPlace,
  PointQuery,
  Suggestions,
  updateDeliveryAddressForReorder,
} from '../actions';

/** What was found for what the customer typed, picked or pointed at. Survives restarts. */
interface PlacesState {
  isLoading: boolean;
  isPlacesGeoLoading: boolean;
  isPlacesReverseGeoLoading: boolean;
  /** The address read from the last place found, or that of an order to be repeated. */
  deliveryAddress?: DeliveryAddress;
  suggestions?: PlacePrediction[];
  placesAutocompleteError?: boolean;
  /** The place of a suggestion or an address. At most this or `response` is filled. */
  geolocationResult?: GeocodeResult[];
  /** What stands at a point. */
  response?: GeocodeResult[];
  /** The one of these that `deliveryAddress` was read from. */
  deliveryAddressPlaceId?: string;
}

declare module '@/store/types' {
  interface RootState {
    placesAutocompleteReducer: PlacesState;
  }
}

const initialState: PlacesState = {
  isLoading: false,
  isPlacesGeoLoading: false,
  isPlacesReverseGeoLoading: false,
};

const nothingFound = {
  suggestions: [],
  response: [],
  geolocationResult: [],
  placesAutocompleteError: false,
};

interface Found extends Omit<FoundPlace, 'results'> {
  response: Pick<FoundPlace, 'results'>;
}

const changes: Changes<PlacesState> = {
  [types.PLACES_AUTOCOMPLETE_ACTION]: () => ({ isLoading: true }),
  [types.PLACES_AUTOCOMPLETE_SUCCESS]: (_, { response }: { response: Suggestions }) => ({
    suggestions: response.predictions,
    placesAutocompleteError: false,
    isLoading: false,
  }),
  [types.PLACES_AUTOCOMPLETE_ERROR]: () => ({ placesAutocompleteError: true, isLoading: false }),
  [types.PLACES_AUTOCOMPLETE_CLEAR]: () => ({ suggestions: [], placesAutocompleteError: false }),

  [types.PLACES_GEOLOCATION_ACTION]: () => ({ isPlacesGeoLoading: true }),
  [types.PLACES_GEOLOCATION_SUCCESS]: (_, { response, deliveryAddress }: Found) => ({
    geolocationResult: response.results,
    response: [],
    deliveryAddress,
    placesAutocompleteError: false,
    isPlacesGeoLoading: false,
  }),
  [types.PLACES_GEOLOCATION_ERROR]: () => ({ isPlacesGeoLoading: false }),

  [types.PLACES_REVERSE_GEOCODE_ACTION]: (_, { payload }: { payload?: PointQuery }) =>
    payload?.directResponse ? {} : { isPlacesReverseGeoLoading: true, response: [] },
  [types.PLACES_REVERSE_GEOCODE_SUCCESS]: (_, found: Found) => ({
    response: found.response.results,
    geolocationResult: [],
    deliveryAddress: found.deliveryAddress,
    deliveryAddressPlaceId: found.deliveryAddressPlaceId,
    placesAutocompleteError: false,
    isPlacesReverseGeoLoading: false,
  }),
  [types.PLACES_REVERSE_GEOCODE_FAILURE]: () => ({
    response: [],
    placesAutocompleteError: true,
    isPlacesReverseGeoLoading: false,
  }),

  [types.RESET_AUTOCOMPLETE]: () => nothingFound,
  // The next person on this phone must not learn where the last one lives.
  [authActionTypes.FORGET_DELIVERY_ADDRESS]: () => ({
    ...nothingFound,
    deliveryAddress: undefined,
    deliveryAddressPlaceId: undefined,
  }),
  [types.REORDER_UPDATE_DELIVERY]: (
    _,
    { payload }: ReturnType<typeof updateDeliveryAddressForReorder>,
  ) => ({ deliveryAddress: payload?.deliveryAddress as DeliveryAddress | undefined }),
};

export const placesAutocompleteReducer = reducerFrom(initialState, changes);
