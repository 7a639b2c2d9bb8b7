import { POLLING_DEFAULTS_SECS } from '@/config/timings';
import { decrypt, encrypt } from '@/config/tokenCipher';

export interface EnvConfigs {
  /** The configuration request's answer as JSON text. */
  responseStr: string;
  tenantId?: string | number;
  clientId?: string;
}

let values: ReadonlyMap<string, string> | undefined;

const asText = (value: unknown): string =>
  typeof value === 'string' ? value : JSON.stringify(value);

/**
 * Holds the runtime configuration that the app API serves for the tenant, as texts by key, and
 * enciphers what must not lie open in storage. The latest configuration answers every read; one
 * that cannot be used leaves the last in place.
 */
export const nativeConfigHolder = {
  get isConfigAvailable(): boolean {
    return values !== undefined;
  },

  setEnvConfigs({ responseStr }: EnvConfigs): void {
    const body: unknown = JSON.parse(responseStr);
    if (typeof body !== 'object' || body === null || Array.isArray(body)) {
      throw new Error('The app configuration is not a record of keys.');
    }
    values = new Map(
      Object.entries(body)
        .filter(([, value]) => value !== null && value !== undefined)
        .map(([key, value]) => [key, asText(value)]),
    );
  },

  /** An empty value counts as none, so that it never hides the reader's default. */
  config(key: string, fallback?: string): string | undefined {
    const value = values?.get(key);
    const interval = POLLING_DEFAULTS_SECS.get(key);
    if (interval) return Number(value) > 0 ? value : (fallback ?? interval);
    return value || fallback;
  },

  encrypt,
  decrypt,
};
