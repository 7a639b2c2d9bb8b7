import { nativeConfigHolder } from '@/config/configHolder';

export { nativeConfigHolder };
export { decrypt, encrypt } from '@/config/tokenCipher';

/** The text of a runtime configuration key, or the default while the configuration has none. */
export function config(key: string, fallback: string): string;
export function config(key: string, fallback?: string): string | undefined;
export function config(key: string, fallback?: string): string | undefined {
  return nativeConfigHolder.config(key, fallback);
}

/** The number of a runtime configuration key, or the default when there is none to read. */
export function configAsNumber(key: string, fallback: number): number;
export function configAsNumber(key: string, fallback?: number): number | undefined;
export function configAsNumber(key: string, fallback?: number): number | undefined {
  const text = config(key);
  if (!text) return fallback;
  const number = Number(text);
  return Number.isNaN(number) ? fallback : number;
}
