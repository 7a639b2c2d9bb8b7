import { useState } from 'react';

import { useTenant } from '@/store/tenant';

import type { AddressForm } from './screens/useAddressForm';

/** Two ways to put a pin on the map without typing an address. */
export function usePinLocation({ findPhone, movePin }: AddressForm) {
  const { lat: latitude, lng: longitude } = useTenant().defaultLocation;
  const [isDenied, setDenied] = useState(false);
  return {
    /** The phone does not say where it is. */
    isDenied,
    useMyLocation: () => {
      setDenied(false);
      findPhone(() => setDenied(true));
    },
    /**
     * Shows a map to put the pin on. Without the phone's position it begins at the country's default
     * one.
     */
    showMap: () => {
      setDenied(false);
      findPhone(() => movePin({ latitude, longitude }));
    },
  };
}
