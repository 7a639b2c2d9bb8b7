import { COUNTRY_CODES, type CountryCode } from '@/config/keys';
import { au } from '@/config/tenants/au';
import { india } from '@/config/tenants/in';
import type { TenantRecord } from '@/config/tenants/types';

export { tenantData } from '@/config/tenants/base';
export type * from '@/config/tenants/types';

/** The built-in record of each country. */
export const initialState: Record<CountryCode, TenantRecord> = {
  [COUNTRY_CODES.IN]: india,
  [COUNTRY_CODES.AU]: au,
  [COUNTRY_CODES.CA]: au,
  [COUNTRY_CODES.ZA]: au,
  [COUNTRY_CODES.JP]: au,
  [COUNTRY_CODES.TH]: au,
};
