import { asyncStorageKeys } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { preferredLocales } from '@/platform/deviceInfo';
import { getDataFromAsync } from '@/utils/storage';

const LAST_RESORT = 'en-US';

/**
 * The language to start in: the user's own choice, else the device's where the country offers it,
 * else the country's.
 */
export async function chooseLanguage({ basic }: Partial<TenantRecord>): Promise<string> {
  const stored = await getDataFromAsync<string>(asyncStorageKeys.DEFAULT_LANGUAGE);
  const choice = stored[asyncStorageKeys.DEFAULT_LANGUAGE];
  if (choice) return choice;

  const [deviceLanguage] = preferredLocales();
  const offered = basic?.allowedLanguages?.some(({ key }) => key === deviceLanguage);
  return (offered && deviceLanguage) || basic?.defaultLanguage?.key || LAST_RESORT;
}
