import * as Location from 'expo-location';
import { Platform } from 'react-native';

import { isPrecise } from './precision';
import { type DevicePosition, GREATEST_AGE_MILLIS, PATIENCE_MILLIS } from './types';

export type { DevicePosition } from './types';

/** The code with which browsers say that no position came in time. */
const TIMED_OUT = 3;

class TimedOut extends Error {
  readonly code = TIMED_OUT;
}

async function freshPosition(): Promise<DevicePosition> {
  const { High, Highest } = Location.Accuracy;
  const accuracy = Platform.OS === 'ios' ? Highest : High;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<never>((_, reject) => {
    const error = new TimedOut(`No position within ${PATIENCE_MILLIS} ms`);
    timer = setTimeout(() => reject(error), PATIENCE_MILLIS);
  });
  try {
    return await Promise.race([Location.getCurrentPositionAsync({ accuracy }), patience]);
  } finally {
    clearTimeout(timer);
  }
}

/** Where the device is now, or was a few seconds ago. Needs the permission; failures carry a `code`. */
export async function currentPosition(): Promise<DevicePosition> {
  const known = await Location.getLastKnownPositionAsync({ maxAge: GREATEST_AGE_MILLIS });
  if (!known) return freshPosition();
  // The device may know better by now.
  return isPrecise(known.coords) ? known : freshPosition().catch(() => known);
}
