import type { CountryCode } from '@/config/keys';
import { tenantData } from '@/config/tenants/base';
import { commonRecord } from '@/config/tenants/common';
import { deploymentFields } from '@/config/tenants/deployment';
import { overlay } from '@/config/tenants/merge';
import type { CountryDefinition, TenantRecord } from '@/config/tenants/types';
import { unreadSettings } from '@/config/tenants/unread';
import { unreadDifferences } from '@/config/tenants/unreadDifferences';

/** A country's complete record: what all countries share, with its own file written over it. */
function defineCountry(code: CountryCode, country: CountryDefinition): TenantRecord {
  const unread = overlay(
    { ...unreadSettings, genericMenuNameFestive: country.genericMenuName },
    unreadDifferences[country.countryCode[0]] ?? {},
  );
  const layers = [country, deploymentFields(code), unread];
  return layers.reduce<object>(overlay, { ...tenantData, ...commonRecord }) as TenantRecord;
}

/** The records of all countries, each made when first asked for: an app serves one. */
export function defineCountries(countries: Record<CountryCode, CountryDefinition>) {
  const made: Partial<Record<string, TenantRecord>> = {};
  const records = Object.entries(countries).map(([code, country]) => [
    code,
    { get: () => (made[code] ??= defineCountry(code as CountryCode, country)), enumerable: true },
  ]);
  return Object.defineProperties({}, Object.fromEntries(records)) as Record<
    CountryCode,
    TenantRecord
  >;
}
