import AsyncStorage from '@react-native-async-storage/async-storage';
import * as Application from 'expo-application';
import Constants, { ExecutionEnvironment } from 'expo-constants';
import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

import { appIdentity } from '@/config/appIdentity';

import { totalMemory } from './memory';

export { preferredLocales } from './locales';

const DEVICE_ID_KEY = 'deviceId';

/** The version that this build was made as; the stock client and a browser know no other. */
export const identityVersion: string =
  Platform.OS === 'ios' ? appIdentity.iosVersion : appIdentity.androidVersion;

/** The version name of the installed app. */
export function installedVersion(): string {
  const isOwnBuild = Constants.executionEnvironment !== ExecutionEnvironment.StoreClient;
  return (isOwnBuild && Application.nativeApplicationVersion) || identityVersion;
}

export function buildNumber(): string {
  return Application.nativeBuildVersion ?? '1';
}

let idOfRun: string | undefined;

/** An id of this installation, kept for its life; in a browser that stores nothing, for this run. */
export async function deviceUniqueId(): Promise<string> {
  try {
    const stored = await AsyncStorage.getItem(DEVICE_ID_KEY);
    if (stored) return stored;
    const id = randomUUID();
    await AsyncStorage.setItem(DEVICE_ID_KEY, id);
    return id;
  } catch {
    return (idOfRun ??= randomUUID());
  }
}

/** In bytes; undefined where the platform does not tell. */
export async function totalDeviceMemory(): Promise<number | undefined> {
  return totalMemory ?? undefined;
}
