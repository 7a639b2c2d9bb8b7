import { tenantRecord, type TenantCode } from '../../shared/tenants';
import type { Keys, KeySource } from '..';

const menuNames: Record<string, string> = {
  en: 'Menu',
  fr: 'Menu',
  ja: 'メニュー',
  th: 'เมนู',
};

/** The menu's name under each language tag that the app may run in. */
function genericMenuName(tenantCode: TenantCode) {
  const { allowedLanguages, defaultLanguage } = tenantRecord(tenantCode).basic;
  const tags = [defaultLanguage, ...allowedLanguages].flatMap(({ key }) => key ?? []);
  return [...new Set(tags)].map((lang) => ({ lang, value: menuNames[lang.split('-')[0]] }));
}

/** The CMS and the names of the menus. */
export function contentKeys({ origin, tenantCode }: KeySource): Keys {
  return {
    CONTENTFUL_SPACE: `vyn-${tenantCode}`,
    CONTENTFUL_ENVIRONMENT: 'master',
    CONTENTFUL_ACCESS_TOKEN: 'delivery',
    CONTENTFUL_ALT_TOKEN: 'preview',
    // Where the CMS client finds this back end instead of its vendor's host.
    CONTENTFUL_BASE_URL: origin,
    GENERIC_MENU_NAME: JSON.stringify(genericMenuName(tenantCode)),
    GENERIC_MENU_NAME_CATERING: 'Catering',
  };
}
