import { shallowEqual, useSelector } from 'react-redux';

import type { TenantRecord } from '@/config/tenants';
import { valueAt } from '@/config/tenants/merge';
import type { TenantPath, TenantValueAt } from '@/config/tenants/paths';
import { selectTenant } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';

/** Returned where the country's record lacks the value. */
type Missing = Record<string, never>;
const MISSING: Missing = {};

function useGetTenantFieldValue<P extends TenantPath>(
  path: P,
): NonNullable<TenantValueAt<P>> | Missing {
  return useSelector(
    (state: RootState) =>
      (valueAt(selectTenant(state), path) as NonNullable<TenantValueAt<P>> | undefined) ?? MISSING,
  );
}

/**
 * A value of the country's record by its dotted path. One that the record lacks is an empty record,
 * which counts as true: compare flags with `true`.
 */
export const useGetFeatureFlagValueUseCase = <P extends TenantPath>(path: P) =>
  useGetTenantFieldValue(path);

type TenantSummary = Partial<
  Pick<TenantRecord, 'tenantId' | 'currencyConversionFactor' | 'currencySymbol' | 'imageVersion'>
>;

/** @public */
export const useGetTenant = (): TenantSummary =>
  useSelector((state: RootState): TenantSummary => {
    const { tenantId, currencyConversionFactor, currencySymbol, imageVersion } =
      selectTenant(state) ?? {};
    return { tenantId, currencyConversionFactor, currencySymbol, imageVersion };
  }, shallowEqual);
