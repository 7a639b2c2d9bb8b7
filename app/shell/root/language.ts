import { asyncStorageKeys } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { preferredLocales } from '@/platform/deviceInfo';
import { getDataFromAsync } from '@/utils/storage';

const LAST_RESORT = 'en-US';

/** The device's language where the country offers it, else the country's own. */
export function offeredLanguage({ basic }: Partial<TenantRecord>): string {
  const [deviceLanguage] = preferredLocales();
  const isOffered = basic?.allowedLanguages?.some(({ key }) => key === deviceLanguage);
  return (isOffered && deviceLanguage) || basic?.defaultLanguage?.key || LAST_RESORT;
}

/** The language to start in: the one that the user chose, if any. */
export async function chooseLanguage(tenant: Partial<TenantRecord>): Promise<string> {
  const stored = await getDataFromAsync<string>(asyncStorageKeys.DEFAULT_LANGUAGE);
  return stored[asyncStorageKeys.DEFAULT_LANGUAGE] || offeredLanguage(tenant);
}
