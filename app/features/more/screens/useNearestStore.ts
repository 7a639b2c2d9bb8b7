import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { findLocation } from '@/features/maps';
import type { StoreRecord } from '@/records/store';
import { selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { calculateGH, checkAndProceed } from '@/utils/places/geoToSearch';

/** The chosen store; without one, the nearest for pickup, if the phone tells where it is. */
export function useNearestStore(isWanted: boolean): StoreRecord | undefined {
  const chosen = useSelector(selectStore);
  const stores = useSelector((state: RootState) => state.allStoresReducer.allStores);
  const {
    boundingBoxSizeMeters = 10000,
    geohashprecision = 4,
    distanceMetrics = 'km',
    maxPickupDistanceMtrs = 10000,
  } = useTenant().storeSearch;
  const [position, setPosition] = useState<{ lat: number; lng: number }>();
  const hasChosen = Boolean(chosen?.addresses?.length);

  useEffect(() => {
    if (!isWanted || hasChosen) return;
    let isHere = true;
    void findLocation({
      successCallback: ({ coords: { latitude: lat, longitude: lon } }) => {
        if (!isHere) return;
        calculateGH({
          lat,
          lon,
          distanceFromCurrentLoc: boundingBoxSizeMeters / 1000,
          geoHashPrecision: geohashprecision,
        });
        setPosition({ lat, lng: lon });
      },
    });
    return () => {
      isHere = false;
    };
  }, [isWanted, hasChosen, boundingBoxSizeMeters, geohashprecision]);

  if (!isWanted) return undefined;
  if (hasChosen) return chosen;
  if (!position) return undefined;
  return checkAndProceed({
    from: position,
    stores,
    disposition: 'pickup',
    distanceMetrics,
    distanceInMtrs: maxPickupDistanceMtrs,
    noOfStores: 1,
  })?.[0];
}
