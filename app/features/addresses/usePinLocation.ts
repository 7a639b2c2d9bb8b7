import { useState } from 'react';

import { useTenant } from '@/store/tenant';

import type { AddressForm } from './screens/useAddressForm';

/** Ways to a pin on the map without an address. */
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
    /** A map to put the pin on, whatever the phone says: at worst it begins in the capital. */
    showMap: () => {
      setDenied(false);
      findPhone(() => movePin({ latitude, longitude }));
    },
  };
}
