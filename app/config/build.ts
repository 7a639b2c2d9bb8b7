import Constants from 'expo-constants';

import type names from './buildKeys.json';

export type BuildKey = keyof typeof names;
type BuildKeys = { readonly [key: string]: string | undefined };

declare global {
  /** Laid over the built-in keys by the page that hosts the browser version, except in PROD. */
  var __VYN_BUILD__: BuildKeys | undefined;
}

const built: BuildKeys = Constants.expoConfig?.extra?.build ?? {};
/** The keys of the page that hosts the browser version. A production build ignores them. */
const hosted = (): BuildKeys | undefined =>
  built.ENVIRONMENT === 'PROD' ? undefined : globalThis.__VYN_BUILD__;
const replaced = new Map<string, string>();

/**
 * A build key: fixed when the app is built (`app.config.ts` collects them from the environment) and
 * the only configuration known before the first request. `buildKeys.json` lists them all.
 */
export function buildKey(name: BuildKey): string | undefined;
export function buildKey(name: BuildKey, fallback: string): string;
export function buildKey(name: BuildKey, fallback?: string): string | undefined {
  const value = replaced.get(name) ?? hosted()?.[name] ?? built[name];
  if (value) return value;
  return developmentAddress(name) ?? fallback;
}

/** True in the build for customers: no developer menu, no test sheets and no recorder of calls. */
export const isShopBuild = (): boolean => buildKey('ENVIRONMENT') === 'PROD';

/** Addresses of the development back end, whose host is known only when the app runs. */
function developmentAddress(name: BuildKey): string | undefined {
  if (name === 'APP_API_BASE_URL') return developmentBackEnd();
  const backEnd = name === 'BRAZE_CUSTOM_ENDPOINT' ? developmentBackEnd() : undefined;
  return backEnd && `${backEnd}/marketing/${TENANT_CODE}`;
}

/** Replaces a key for the rest of the run, when a developer switches to another environment. */
export function replaceBuildKey(name: BuildKey, value: string): void {
  replaced.set(name, value);
}

/** The back end runs on the same host as the development server. */
function developmentBackEnd(): string | undefined {
  const port = hosted()?.BACKEND_PORT ?? built.BACKEND_PORT;
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? globalThis.location?.hostname;
  return port && host ? `http://${host}:${port}` : undefined;
}

/** The country that this build serves; `au` unless the build says otherwise. */
export const TENANT_CODE = buildKey('TENANT_CODE', 'au').toLowerCase();
