import * as Location from 'expo-location';

export type Permission = 'location' | 'microphone';

/** "blocked" can only be undone in the device's settings; "denied" may also mean not yet asked. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

interface Answer {
  granted: boolean;
  status: string;
  canAskAgain: boolean;
}

interface Facility {
  check: () => Promise<Answer>;
  request: () => Promise<Answer>;
}

const facilities: Record<Permission, () => Promise<Facility>> = {
  location: async () => ({
    check: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  }),
  // The camera's kit is large, and few users need the microphone.
  microphone: async () => {
    const { Camera } = await import('expo-camera');
    return {
      check: Camera.getMicrophonePermissionsAsync,
      request: Camera.requestMicrophonePermissionsAsync,
    };
  },
};

async function ask(permission: Permission, way: keyof Facility): Promise<PermissionStatus> {
  try {
    const { granted, status, canAskAgain } = await (await facilities[permission]())[way]();
    if (granted) return 'granted';
    return status === 'denied' && !canAskAgain ? 'blocked' : 'denied';
  } catch {
    return 'unavailable';
  }
}

/** Never shows a question. */
export const checkPermission = (permission: Permission) => ask(permission, 'check');

/** Shows the device's question where the user has not decided yet. */
export const requestPermission = (permission: Permission) => ask(permission, 'request');
