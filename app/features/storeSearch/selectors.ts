import type { OrderPlace } from '@/records/place';
import type { RootState } from '@/store/types';

export const selectIsFindAStore = ({ storesReducer }: RootState): boolean =>
  storesReducer.onStoreFindAVynPage;

/** What the geocoder found last for a text, on whichever screen. */
export function selectLastFound({ placesAutocompleteReducer }: RootState): OrderPlace | undefined {
  const { geolocationResult: [result] = [], deliveryAddress } = placesAutocompleteReducer;
  return result && { ...result, deliveryAddress };
}
