/*
 * Asks the browser for the device's position and turns its two callbacks into one promise, which
 * rejects with the browser's own error.
 */
import { type DevicePosition, GREATEST_AGE_MILLIS, PATIENCE_MILLIS } from './types';

export type { DevicePosition } from './types';

export const currentPosition = () =>
  new Promise<DevicePosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: true,
      timeout: PATIENCE_MILLIS,
      maximumAge: GREATEST_AGE_MILLIS,
    });
  });
