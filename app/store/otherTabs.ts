import { followLeadingTab } from '@/platform/otherTabs';
import { TAKE_OVER_STATE } from '@/store/actionTypes';
import { STORED_ROOT, transformData } from '@/store/persistence';
import type { SliceKey } from '@/store/sliceKeys';
import type { AppStore, RootState } from '@/store/types';

/** What all tabs share: who the customer is and what they order. The rest belongs to each tab. */
const shared: Partial<Record<SliceKey, string[]>> = {
  authReducer: ['response'],
  appStateReducer: ['userStatus'],
  cartReducer: [
    ...['cartData', 'agreed', 'leftBy', 'codesLeft', 'checkinOrders'],
    ...['isSaveAddressChecked', 'addressNickName'],
  ],
  storesReducer: [
    ...['disposition', 'selectedDisposition', 'store', 'fulfillment', 'geolocationResult'],
    ...['addressLeft', 'tableNumber', 'additionalAddress', 'storePlaceIdData'],
  ],
  placesAutocompleteReducer: ['deliveryAddress', 'deliveryAddressPlaceId', 'geolocationResult'],
  profileReducer: [
    ...['basic', 'customerId', 'savedAddresses', 'savedCards', 'pastOrders', 'recommendedProducts'],
    ...['favouriteOrders', 'favouriteItems', 'favouriteStores', 'lastUsedPaymentMethod'],
  ],
};

type Slice = Record<string, unknown>;

const parse = (text = '{}') => JSON.parse(text) as Slice;

/** The slices that another tab has changed; none while that tab has no access token. */
function newerSlices(state: RootState, text: string): Partial<RootState> {
  const stored = parse(text) as Partial<Record<SliceKey, string>>;
  const { response } = parse(stored.authReducer) as Partial<RootState['authReducer']>;
  if (!response?.accessToken) return {};
  const newer = Object.entries(shared).flatMap(([key, fields]) => {
    const slice = state[key as SliceKey] as unknown as Slice;
    const own = transformData(slice, key);
    const other = parse(stored[key as SliceKey]);
    const changed = fields.filter(
      (field) => JSON.stringify(own[field]) !== JSON.stringify(other[field]),
    );
    const changes = Object.fromEntries(changed.map((field) => [field, other[field]]));
    return changed.length > 0 ? [[key, { ...slice, ...changes }]] : [];
  });
  return Object.fromEntries(newer);
}

/**
 * Takes over what the tab in use has changed. Every tab stores all slices, so without this each
 * would overwrite the other's changes.
 */
export function followOtherTabs(store: AppStore, onChange: () => void): void {
  followLeadingTab(STORED_ROOT, (text) => {
    const slices = newerSlices(store.getState(), text);
    if (Object.keys(slices).length === 0) return;
    store.dispatch({ type: TAKE_OVER_STATE, slices });
    onChange();
  });
}
