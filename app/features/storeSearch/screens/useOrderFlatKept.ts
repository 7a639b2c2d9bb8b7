import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { setAdditionalAddress } from '@/features/stores';
import type { RootState } from '@/store/types';

/**
 * The checkout reads the flat from where the search writes it. A search that is left without a new
 * order gives the order in hand its own flat back.
 */
export function useOrderFlatKept(): void {
  const { dispatch, getState } = useStore<RootState>();
  useEffect(() => {
    const { geolocationResult, addAddress, additionalAddress } = getState().storesReducer;
    return () => {
      if (getState().storesReducer.geolocationResult !== geolocationResult) return;
      dispatch(setAdditionalAddress(addAddress, additionalAddress));
    };
  }, [dispatch, getState]);
}
