import type { OrderPlace } from '@/records/place';
import type { RootState } from '@/store/types';

/** An earlier order is being repeated, and waits for its store. */
export const selectIsReorder = (state: RootState): boolean =>
  state.reorderReducer?.reorder ?? false;

export const selectIsFindAStore = ({ storesReducer }: RootState): boolean =>
  storesReducer.onStoreFindAVynPage;

/** What the geocoder found last for a text, on whichever screen. */
export function selectLastFound({ placesAutocompleteReducer }: RootState): OrderPlace | undefined {
  const { geolocationResult: [result] = [], deliveryAddress } = placesAutocompleteReducer;
  return result && { ...result, deliveryAddress };
}
