import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getNearbyStores, resetStores, setGeoHashCount } from '@/features/stores';
import type { Coordinates } from '@/records/shared';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { calculateGH } from '@/utils/places/geoToSearch';

import { isServed } from './rules/servingStores';

/** "failed": the search for stores got no answer. */
export type DeliveryAnswer = 'checking' | 'served' | 'notServed' | 'failed';

/**
 * Whether a store brings food to a point; undefined while there is no point. One store is enough for a
 * yes, a no has to wait until the whole neighbourhood has answered.
 */
export function useDeliveryCheck(point?: Coordinates) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { allStores, allStoresError, count, currentCount } = useSelector(
    ({ allStoresReducer }: RootState) => allStoresReducer,
  );
  const { boundingBoxSizeMeters, geohashprecision } = tenant.storeSearch;
  const { latitude, longitude } = point ?? {};

  const search = () => {
    dispatch(resetStores());
    if (latitude === undefined || longitude === undefined) return;
    const cells = calculateGH({
      lat: latitude,
      lon: longitude,
      distanceFromCurrentLoc: boundingBoxSizeMeters / 1000,
      geoHashPrecision: geohashprecision,
      callApi: false,
    });
    dispatch(setGeoHashCount(cells.length));
    cells.forEach((cell) => dispatch(getNearbyStores(cell)));
  };
  const searchAtNewPlace = useEffectEvent(search);
  useEffect(() => {
    searchAtNewPlace();
    return () => {
      dispatch(resetStores());
    };
  }, [dispatch, latitude, longitude]);

  const hasEveryAnswer = count > 0 && currentCount >= count;
  const readAnswer = (): DeliveryAnswer | undefined => {
    if (!point) return undefined;
    if (isServed(point, allStores, tenant)) return 'served';
    if (!hasEveryAnswer) return 'checking';
    return allStoresError ? 'failed' : 'notServed';
  };
  const answer = readAnswer();

  const waiting = useRef<((isServed: boolean) => void)[]>([]);
  useEffect(() => {
    if (answer === 'checking') return;
    waiting.current.forEach((tell) => tell(answer === 'served'));
    waiting.current = [];
  }, [answer]);

  return {
    answer,
    /** Waits until it is known whether a store delivers there. Searches again after a failure. */
    checkIfValidStoresAndData: (): Promise<boolean> => {
      if (answer === 'failed') search();
      else if (answer !== 'checking') return Promise.resolve(answer === 'served');
      return new Promise((resolve) => waiting.current.push(resolve));
    },
  };
}
