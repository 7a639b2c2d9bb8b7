/*
 * Loads the live status of a member's favourite stores and works out how far away each one is. The
 * ids and order type decide when the status request goes out. Its answer is merged with the saved
 * favourites into the store list, and that list is then measured against one reference point.
 * Distances come from the map service or from straight-line geometry, as the tenant is set. Status
 * and distance requests each have their own guard from `useLastAnswer`, so a new question of one
 * kind does not cancel the other.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import {
  filterValidStoresWithSummary,
  getBulkStoreStatus,
  getDistanceGoogleApi,
  refusesStores,
} from '@/features/stores';
import type { Coordinates } from '@/records/shared';
import type { StoreRecord, StoreStatus } from '@/records/store';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getGoogleApiConfig } from '@/utils/places/addressTexts';
import { straightLineDistance } from '@/utils/places/geohash';

import {
  favouriteStatusRequests,
  favouriteStoresOf,
  referencePoint,
} from './rules/favouriteStores';

/**
 * Coordinates become text such as `35.6,139.7`, which can be compared by value as an effect
 * dependency.
 */
const textOf = ({ latitude, longitude }: Coordinates) => `${latitude},${longitude}`;

/** How far the stores are by road, where the country asks its map service. */
function useRoadDistances(stores: StoreRecord[], from?: Coordinates): StoreRecord[] {
  // Distances land in the Redux slice first. The callback copies them into local state, reading
  // through `getState` because a value selected during render would be stale by then.
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { shouldCallGoogleDistanceApi, distanceMetrics } = useTenant().storeSearch;
  const [measured, setMeasured] = useState<StoreRecord[]>([]);
  const { ask } = useLastAnswer();
  // Stores without a location are left out, so they never get a measured distance. The rest are
  // shallow copies.
  const placed = stores.flatMap((store) => (store.location ? [{ ...store }] : []));
  // Two stores give `35.6,139.7|35.7,139.8`; no placed store gives an empty string, which stops
  // the request.
  const origin = placed.map(({ location }) => textOf(location!)).join('|');
  const destination = from && textOf(from);

  // An effect event sees the current stores and settings without being a dependency. `placed` is a
  // new array on every render and would otherwise ask the service again each time.
  const measure = useEffectEvent(() => {
    if (!shouldCallGoogleDistanceApi || !origin || !destination) return;
    dispatch(
      getDistanceGoogleApi({
        origin,
        destination,
        store: placed,
        googleConfig: getGoogleApiConfig(),
        distanceMetrics,
        successCallback: ask()(() => setMeasured(getState().storesReducer.googleDistanceData)),
      }),
    );
  });
  useEffect(() => void measure(), [origin, destination]);
  // Without a reference point, earlier measurements are withheld, since they belong to a point no
  // longer in use.
  return from ? measured : [];
}

interface Search {
  orderType: string;
  point: Coordinates;
}

/** The member's favourite stores with their status, and how far they are from the order or a `search`. */
export function useFavouriteStores(search?: Search) {
  const dispatch = useDispatch();
  const { tenantId, storeSearch } = useTenant();
  const { favouriteStores, savedAddresses } = useSelector(
    ({ profileReducer }: RootState) => profileReducer,
  );
  const order = useSelector(({ storesReducer }: RootState) => storesReducer);
  const deliveryAddress = useSelector(
    ({ placesAutocompleteReducer }: RootState) => placesAutocompleteReducer.deliveryAddress,
  );
  const isLocalised = useSelector(selectIsLocalized);
  const [statuses, setStatuses] = useState<StoreStatus[] | 'failed'>();
  const { ask } = useLastAnswer();

  // A search decides first, then the order in progress. `||` also turns an empty disposition into
  // pickup.
  const orderType = search?.orderType ?? (order.disposition || 'pickup');
  // The joined ids are both the trigger for a new request and the test for having favourites: an
  // empty string means nothing is asked, loading or failed.
  const ids = favouriteStores.map(({ storeBasic }) => storeBasic.id).join();
  const load = () => {
    if (!ids) return;
    const data = favouriteStatusRequests(favouriteStores, {
      orderType,
      deliveryAddress,
      isPickupOnly: storeSearch.shouldNavigateToPickupDisposition,
    });
    dispatch(
      getBulkStoreStatus(
        { data, tenantId, isFavoritePage: true, directResponse: true, isQuiet: true },
        ask()((answer: StoreRecord[] | null) => {
          // An array is kept as it is. A refusal becomes an empty list, which counts as a
          // successful answer, so `hasFailed` stays false.
          if (Array.isArray(answer)) setStatuses(answer as StoreStatus[]);
          // All of them have closed for good.
          else setStatuses(refusesStores(answer) ? [] : 'failed');
        }),
      ),
    );
  };
  const loadChanged = useEffectEvent(load);
  // A change of order type asks again but keeps the old statuses until the answer comes, so
  // `isLoading` does not return to true.
  useEffect(() => void loadChanged(), [ids, orderType]);

  const known = Array.isArray(statuses) ? statuses : [];
  const stores = favouriteStoresOf(favouriteStores, known, filterValidStoresWithSummary);
  const from = search?.point ?? referencePoint(isLocalised, order, savedAddresses);
  const measured = useRoadDistances(stores, from);

  // The distance is undefined without a reference point or location, and also while a road
  // measurement has not arrived.
  const distanceOf = ({ id, location }: StoreRecord): StoreRecord['distance'] => {
    if (!from || !location) return undefined;
    return storeSearch.shouldCallGoogleDistanceApi
      ? measured.find((store) => store.id === id)?.distance
      : straightLineDistance(from, location);
  };
  return {
    stores: stores.map((store) => ({ ...store, distance: distanceOf(store) })),
    isLoading: ids !== '' && statuses === undefined,
    hasFailed: ids !== '' && statuses === 'failed',
    retry: () => {
      // Clearing first brings back the loading state. `load` must be called by hand, because the
      // effect does not watch `statuses`.
      setStatuses(undefined);
      load();
    },
  };
}
