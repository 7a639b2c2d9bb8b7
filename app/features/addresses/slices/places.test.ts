/*
 * Runs the places reducer through a found address and then the sign-out action, and looks for
 * leftovers in the state.
 */
import { forgetDeliveryAddress } from '@/auth/actions';
import * as types from '@/store/actionTypes';

import { placesAutocompleteReducer } from './places';

test('signing out leaves no trace of where the customer lives', () => {
  const found = {
    type: types.PLACES_REVERSE_GEOCODE_SUCCESS,
    response: { results: [{ formatted_address: '12 Film Nagar Road' }] },
    deliveryAddress: { addressLines: ['12 Film Nagar Road'] },
    deliveryAddressPlaceId: 'Film Nagar Road',
  };
  const state = placesAutocompleteReducer(undefined, found);
  // Without this, the next check would also pass if the address had never been stored.
  expect(JSON.stringify(state)).toContain('Film Nagar');
  expect(JSON.stringify(placesAutocompleteReducer(state, forgetDeliveryAddress()))).not.toContain(
    'Film',
  );
});
