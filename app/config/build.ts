import Constants from 'expo-constants';

/**
 * Build keys: fixed when the app is built (`app.config.ts` collects them from the environment) and
 * the only configuration known before the first request. The page that hosts the browser version
 * may lay its own values over them, so that one bundle serves every country.
 */
type BuildKeys = Readonly<Record<string, string | undefined>>;

declare global {
  var __VYN_BUILD__: BuildKeys | undefined;
}

const built: BuildKeys = Constants.expoConfig?.extra?.build ?? {};

export function buildKey(name: string): string | undefined;
export function buildKey(name: string, fallback: string): string;
export function buildKey(name: string, fallback?: string): string | undefined {
  return globalThis.__VYN_BUILD__?.[name] ?? built[name] ?? fallback;
}

/** The country that this build serves; `au` unless the build says otherwise. */
export const TENANT_CODE = buildKey('TENANT_CODE', 'au').toLowerCase();
