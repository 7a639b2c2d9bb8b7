/*
 * Registers the addresses feature with the store: its slices, and the watchers that tie action
 * types to sagas. An action such as PLACES_AUTOCOMPLETE_ACTION concerns both, as the slice raises
 * its loading flag while the saga is there to do the work. The token manager is imported for its
 * side effects alone, so that import must stay although no name is taken from it.
 */
import { authActionTypes } from '@/auth/actionTypes';
import { watchersOf } from '@/content/requests';
import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

// Requests to AfriGis get their token from it.
import './AfriGisTokenManager';
import { fetchAfriGisToken, refreshAfriGisToken } from './sagas/afriGisToken';
import { getHomeOffers, getPastOrders } from './sagas/homeOffers';
import { getAddressCall, placesAutocompleteCall, placesGeolocationCall } from './sagas/places';
import { removeAddress, saveNewAddress } from './sagas/savedAddresses';
import { afriGisTokenReducer } from './slices/afriGisToken';
import { deliveryAggregatorReducer, deliveryAggregatorRequests } from './slices/deliveryAggregator';
import { placesAutocompleteReducer } from './slices/places';

/**
 * The slice keys have to equal the names that the slices declare in RootState, because selectors
 * read the state by them. Each place search names the failure type on which its slice lowers the
 * loading flag again.
 */
export const addressesSubsystem = defineSubsystem({
  name: 'addresses',
  slices: { placesAutocompleteReducer, afriGisTokenReducer, deliveryAggregatorReducer },
  watchers: [
    latest('placesAutocompleteSaga', types.PLACES_AUTOCOMPLETE_ACTION, placesAutocompleteCall, {
      failure: types.PLACES_AUTOCOMPLETE_ERROR,
    }),
    latest('placesGeolocationSaga', types.PLACES_GEOLOCATION_ACTION, placesGeolocationCall, {
      failure: types.PLACES_GEOLOCATION_ERROR,
    }),
    latest('getAddressSaga', types.PLACES_REVERSE_GEOCODE_ACTION, getAddressCall, {
      failure: types.PLACES_REVERSE_GEOCODE_FAILURE,
    }),
    latest('fetchAfriGisTokenSaga', authActionTypes.GET_AFRIGIS_TOKEN, fetchAfriGisToken),
    latest('renewAfriGisTokenSaga', authActionTypes.RENEW_AFRIGIS_TOKEN, refreshAfriGisToken),
    latest('addNewAddressSaga', types.ADD_NEW_ADDRESS, saveNewAddress),
    latest('deleteAddressSaga', types.DELETE_SAVED_ADDRESS, removeAddress),
    ...watchersOf(deliveryAggregatorRequests),
    latest('OfferAndDealsSaga', types.OFFER_AND_DEALS_ACTION, getHomeOffers),
    latest('reOrderSaga', types.GET_PAST_ORDERS, getPastOrders),
  ],
});
