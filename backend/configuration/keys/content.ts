import type { Keys, KeySource } from '..';

const genericMenuName = [
  { lang: 'en', value: 'Menu' },
  { lang: 'fr', value: 'Menu' },
  { lang: 'ja', value: 'メニュー' },
  { lang: 'th', value: 'เมนู' },
];
const regions: Record<string, string[]> = {
  en: ['en-AU', 'en-CA', 'en-IN', 'en-US', 'en-ZA'],
  fr: ['fr-CA'],
  ja: ['ja-JP'],
  th: ['th-TH'],
};

/** The CMS and the names of the menus. */
export function contentKeys({ origin, tenantCode }: KeySource): Keys {
  return {
    CONTENTFUL_SPACE: `vyn-${tenantCode}`,
    CONTENTFUL_ENVIRONMENT: 'master',
    CONTENTFUL_ACCESS_TOKEN: 'delivery',
    CONTENTFUL_ALT_TOKEN: 'preview',
    // Where the CMS client finds this back end instead of its vendor's host.
    CONTENTFUL_BASE_URL: origin,
    GENERIC_MENU_NAME: JSON.stringify(
      genericMenuName.flatMap(({ lang, value }) =>
        [...(regions[lang] ?? []), lang].map((tag) => ({ lang: tag, value })),
      ),
    ),
    GENERIC_MENU_NAME_CATERING: 'Catering',
  };
}
