import { asyncStorageKeys } from '@/config/appConstants';
import { TENANT_CODE } from '@/config/build';
import environment from '@/config/environment';
import type { CountryCode } from '@/config/keys';
import { initialState, type TenantRecord } from '@/config/tenants';
import { preferredLocales } from '@/platform/deviceInfo';
import { announceLanguage } from '@/platform/pageLanguage';
import { setLang } from '@/theme/fonts';
import { getDataFromAsync } from '@/utils/device/storage';
import { getLanguage, KEYS_ONLY, onLanguageChange } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

const LAST_RESORT = 'en-US';

const offers = ({ basic }: Partial<TenantRecord>, language?: string) =>
  basic?.allowedLanguages?.some(({ key }) => key === language) ?? false;

/** The device's language where the country offers it, else the country's own. */
function offeredLanguage(tenant: Partial<TenantRecord>): string {
  const [deviceLanguage] = preferredLocales();
  return offers(tenant, deviceLanguage)
    ? deviceLanguage
    : tenant.basic?.defaultLanguage?.key || LAST_RESORT;
}

/** Sets the fonts, dates and requests to a language. Its texts are loaded elsewhere. */
export function speak(language: string): void {
  environment.language = language;
  Utils.setDayJsLocaleConvertion(language);
  setLang(language);
  announceLanguage(language);
}

/**
 * Begins with the country's language, for all that is shown before a choice can be read, and follows
 * every later change before the screens are drawn anew.
 */
export function followLanguage(): void {
  speak(offeredLanguage(initialState[TENANT_CODE as CountryCode] ?? {}));
  onLanguageChange(() => {
    if (getLanguage() !== KEYS_ONLY) speak(getLanguage());
  });
}

/** The language to start in: the one that the user chose, while the country still offers it. */
export async function chooseLanguage(tenant: Partial<TenantRecord>): Promise<string> {
  const key = asyncStorageKeys.DEFAULT_LANGUAGE;
  const { [key]: chosen } = await getDataFromAsync<string>(key);
  return chosen && offers(tenant, chosen) ? chosen : offeredLanguage(tenant);
}
