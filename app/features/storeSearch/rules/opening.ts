import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import type { OrderDraft } from '@/features/orderType';
import { nameOf, type StorePlace } from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';

import { barePlace, isAddress, type Place, pointOf, readPlace } from './place';
import { emptySearch, type SearchState } from './searchState';

const { delivery, pickup, dineIn } = sharedConstants;

/** What the search is opened with. */
export interface SearchParams extends OrderDraft {
  geolocationResult?: OrderPlace[] | null;
  /** From the courier's form: the address as it is shown, as it is looked up, and part by part. */
  preFilledAddress?: string;
  RequiredPreFilledAddress?: string;
  preSelectedAddress?: object;
  /** The address is settled, and only the courier's stores count. */
  uberOnly?: boolean;
  showSletAVynStores?: boolean;
  /** The customer came to change the store: none is opened for them. */
  isFromOrderModeScreen?: boolean;
  isNavigatedFromFavourited?: boolean;
  /** The customer came for `storeData`, by a link or from its page. */
  isStoreChosen?: boolean;
  isNavigateFromFindVynLink?: boolean;
  isNavigatedFromNearByButton?: boolean;
  storeData?: StoreRecord;
  selectedStore?: StoreRecord & { isOutOfRange?: boolean };
  // Some screens also pass these, which the search does not read.
  findVyn?: string;
  from?: string;
  searchText?: string;
  storeName?: string;
}

export interface Situation {
  params: SearchParams;
  orderType: string;
  /** The order's own place is to be changed. */
  isEdit: boolean;
  loggedIn: boolean;
  localized: boolean;
  showSelectVyn: boolean;
  /** What the geocoder found last, on whichever screen. */
  lastFound?: OrderPlace;
  order: { store: StoreRecord; geolocationResult: OrderPlace[]; storePlaceIdData: StorePlace };
}

/** The order's store as a place, under the name by which it was found. */
function placeOfStore({ store, storePlaceIdData }: Situation['order']): Place | undefined {
  const point = pointOf(store.location?.latitude, store.location?.longitude);
  return point && barePlace(point, storePlaceIdData.placeName, storePlaceIdData.placeId);
}

/** The place for which another screen has opened the search, if it named one. */
export function givenPlace(situation: Situation, tenant: TenantRecord): Place | undefined {
  const { params, orderType, isEdit, order, showSelectVyn } = situation;
  if (isEdit) return readPlace(order.geolocationResult[0], tenant);
  const { storeSearch, plp } = tenant.componentOptions.app;
  const ofRoute = readPlace(params.geolocationResult?.[0], tenant);
  // A store's own position is no address to deliver to.
  if (orderType === delivery) {
    return storeSearch.enableAutoAddressFlow && !showSelectVyn ? undefined : ofRoute;
  }
  const ofStore = plp.enableGettingLocationsUsingSearchText ? placeOfStore(order) : undefined;
  return orderType === pickup && !ofStore ? undefined : (ofRoute ?? ofStore);
}

const at = (place: Place | undefined): SearchState =>
  place ? { ...emptySearch, query: place.text, place, pin: place.point } : emptySearch;

/** The state in which the search opens. */
export function openingState(situation: Situation, tenant: TenantRecord): SearchState {
  const { params, orderType, loggedIn, localized, showSelectVyn, order } = situation;
  const { preFilledAddress, RequiredPreFilledAddress, storeData, selectedStore } = params;
  const lastFound = readPlace(situation.lastFound, tenant);

  if (preFilledAddress && orderType === delivery) {
    if (!params.uberOnly) {
      return {
        ...emptySearch,
        query: RequiredPreFilledAddress || preFilledAddress,
        picker: 'customer',
      };
    }
    return { ...at(lastFound), query: preFilledAddress, showMap: true };
  }
  if (params.isNavigatedFromFavourited && loggedIn) {
    if (!localized && (orderType === pickup || orderType === dineIn)) {
      const { city, state, country } = storeData?.addresses?.[0]?.address ?? {};
      const query = [city, state, country].filter(Boolean).join(', ');
      return { ...emptySearch, query, picker: 'app' };
    }
    if (localized && selectedStore?.isOutOfRange) {
      const outOfRange = nameOf(storeData ?? selectedStore);
      return { ...at(readPlace(order.geolocationResult[0], tenant)), outOfRange };
    }
  }

  const given = givenPlace(situation, tenant);
  if (orderType !== delivery) {
    const state = at(given ?? readPlace(params.geolocationResult?.[0], tenant) ?? lastFound);
    return params.showSletAVynStores ? { ...state, request: { orderType } } : state;
  }
  const { isAutoLocaliseForDelivery, showMapOnChangeAddress } =
    tenant.componentOptions.app.storeSearch;
  const place = given ?? (showSelectVyn ? lastFound : undefined);
  if (!place || !isAddress(place, tenant)) return emptySearch;
  if (showSelectVyn) return { ...at(place), request: { orderType }, step: 'list' };
  const request = isAutoLocaliseForDelivery ? { orderType } : undefined;
  return { ...at(place), request, showMap: showMapOnChangeAddress };
}
