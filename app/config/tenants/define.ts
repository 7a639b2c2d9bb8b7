import { tenantData } from '@/config/tenants/base';
import { commonRecord } from '@/config/tenants/common';
import { overlay } from '@/config/tenants/merge';
import type { CountryDefinition, TenantRecord } from '@/config/tenants/types';

/** A country's complete record: what all countries share, with its own file written over it. */
export const defineCountry = (country: CountryDefinition): TenantRecord =>
  overlay({ ...tenantData, ...commonRecord }, country) as TenantRecord;
