import type { LocalisedText } from '@/records/shared';

import type { Texts } from '../cms/authoring';
import { tenantRecord, type TenantCode } from '../shared/tenants';

/** A text in the country's languages: first the one asked for, or else the country's own. */
export function localised(
  { values }: Texts,
  tenantCode: TenantCode,
  language?: string,
): LocalisedText[] {
  const { allowedLanguages, defaultLanguage } = tenantRecord(tenantCode).basic;
  const tags = [language, defaultLanguage.key, ...allowedLanguages.map(({ key }) => key)];
  return [...new Set(tags.filter((tag) => tag !== undefined))].map((lang) => ({
    lang,
    value: values[lang.split('-')[0] as keyof Texts['values']] ?? values.en,
  }));
}
