import { Platform } from 'react-native';

import type { Permission, PermissionStatus } from '@/platform/permissions';
import { isAppUpiReady } from '@/platform/upi';

// The device's kits for these weigh a lot and are loaded when they are first needed.
const permissions = () => import('@/platform/permissions');

export async function notificationPermission(): Promise<void> {
  const { requestNotificationPermission } = await import('@/platform/notifications');
  await requestNotificationPermission();
}

/** On iOS only a check; elsewhere the device asks a user who has not decided yet. */
export function checkLocationPermission(): Promise<PermissionStatus> {
  return Platform.OS === 'ios' ? recheckLocationPermission() : requestLocationPermission();
}

export async function recheckLocationPermission(): Promise<PermissionStatus> {
  return (await permissions()).checkPermission('location');
}

export async function requestLocationPermission(): Promise<PermissionStatus> {
  return (await permissions()).requestPermission('location');
}

/** Asks for what this platform needs; nobody waits for the user's answer. */
export async function getPermission(
  needed: Partial<Record<typeof Platform.OS, Permission>>,
): Promise<void | null> {
  const permission = needed[Platform.OS];
  if (!permission) return null;
  const { checkPermission, requestPermission } = await permissions();
  if ((await checkPermission(permission)) !== 'granted') void requestPermission(permission);
}

/** For web pages that listen; iOS asks by itself when they begin. */
export const getMicPermissions = () => getPermission({ android: 'microphone' });

export async function checkIsAppUpiReady(isEnabled: boolean): Promise<boolean> {
  return isEnabled && Platform.OS !== 'ios' && isAppUpiReady();
}
