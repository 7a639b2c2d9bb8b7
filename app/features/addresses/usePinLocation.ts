import { useState } from 'react';

import { findLocation } from '@/features/maps';
import { useTenant } from '@/store/tenant';

import type { AddressForm } from './screens/useAddressForm';

/** Brings the pin to where the phone is. */
export function usePinLocation({ movePin }: AddressForm) {
  const { lat: latitude, lng: longitude } = useTenant().defaultLocation;
  const [isFinding, setFinding] = useState(false);
  const [isDenied, setDenied] = useState(false);

  const find = (orElse: () => void) => {
    setFinding(true);
    setDenied(false);
    void findLocation({
      successCallback: ({ coords }) => {
        setFinding(false);
        movePin({ latitude: coords.latitude, longitude: coords.longitude });
      },
      errorCallback: () => {
        setFinding(false);
        orElse();
      },
    });
  };
  return {
    isFinding,
    /** The phone does not say where it is. */
    isDenied,
    useMyLocation: () => find(() => setDenied(true)),
    /** A map to put the pin on, whatever the phone says: at worst it begins in the capital. */
    showMap: () => find(() => movePin({ latitude, longitude })),
  };
}
