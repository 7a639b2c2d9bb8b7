import { asyncStorageKeys } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { preferredLocales } from '@/platform/deviceInfo';
import { getDataFromAsync } from '@/utils/storage';

const LAST_RESORT = 'en-US';

const offers = ({ basic }: Partial<TenantRecord>, language?: string) =>
  basic?.allowedLanguages?.some(({ key }) => key === language) ?? false;

/** The device's language where the country offers it, else the country's own. */
export function offeredLanguage(tenant: Partial<TenantRecord>): string {
  const [deviceLanguage] = preferredLocales();
  return offers(tenant, deviceLanguage)
    ? deviceLanguage
    : tenant.basic?.defaultLanguage?.key || LAST_RESORT;
}

/** The language to start in: the one that the user chose, while the country still offers it. */
export async function chooseLanguage(tenant: Partial<TenantRecord>): Promise<string> {
  const key = asyncStorageKeys.DEFAULT_LANGUAGE;
  const { [key]: chosen } = await getDataFromAsync<string>(key);
  return chosen && offers(tenant, chosen) ? chosen : offeredLanguage(tenant);
}
