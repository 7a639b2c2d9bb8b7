import { Platform } from 'react-native';

import type { PermissionStatus } from '@/platform/permissions';
import { currentPosition, type DevicePosition } from '@/platform/position';
import { notify } from '@/store/callbacks';
import {
  checkLocationPermission,
  recheckLocationPermission,
  requestLocationPermission,
} from '@/utils/device/devicePermissions';

export type { DevicePosition };

/** Why there is no position: the permission's answer, or an error, which may carry a `code`. */
export type NoPosition = Exclude<PermissionStatus, 'granted'> | { code?: number | string };

interface Callbacks {
  successCallback: (position: DevicePosition) => void;
  errorCallback?: (reason: NoPosition) => void;
}

/** Android may answer "granted" a moment before it is so. */
const MOST_CHECKS = 3;

async function askPermission(): Promise<PermissionStatus> {
  if (Platform.OS === 'ios') {
    const answer = await checkLocationPermission();
    const isAllowed = answer === 'denied' && (await requestLocationPermission()) === 'granted';
    return isAllowed ? 'granted' : answer;
  }
  for (let check = 0; check < MOST_CHECKS; check++) {
    const answer = await checkLocationPermission();
    if (answer !== 'granted' || (await recheckLocationPermission()) === 'granted') return answer;
  }
  return 'denied';
}

async function readPosition({ successCallback, errorCallback }: Callbacks): Promise<void> {
  let position: DevicePosition;
  try {
    position = await currentPosition();
  } catch (error) {
    notify(() => errorCallback?.(error as NoPosition));
    return;
  }
  notify(() => successCallback(position));
}

/**
 * Where the customer is. Asks for the permission where the device allows it, and calls back once:
 * with the position, or with the reason why there is none.
 */
export default async function findLocation({
  successCallback,
  errorCallback,
}: Callbacks): Promise<void> {
  let answer: PermissionStatus;
  try {
    answer = await askPermission();
  } catch (error) {
    notify(() => errorCallback?.(error as NoPosition));
    return;
  }
  if (answer === 'granted') void readPosition({ successCallback, errorCallback });
  else notify(() => errorCallback?.(answer));
}
