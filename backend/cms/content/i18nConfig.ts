/*
 * Gives the app one entry with a tenant's default and allowed languages, both read from its tenant
 * record.
 */
import { tenantRecord } from '../../shared/tenants';
import { entry, type Content } from '../authoring';

export const i18nConfig: Content = ({ tenantCode }) => {
  const { allowedLanguages, defaultLanguage } = tenantRecord(tenantCode).basic;
  return [entry('i18nConfig', { title: 'Languages', defaultLanguage, allowedLanguages })];
};
