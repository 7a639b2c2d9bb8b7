import type { TenantRecord } from '@/config/tenants';
import { valueAt } from '@/config/tenants/merge';
import type { TenantPath, TenantValueAt } from '@/config/tenants/paths';
import type { RootState } from '@/store/types';

export const selectTenant = (state: RootState): TenantRecord => state.tenantReducer;

/**
 * One value of the record by its dotted path, or the default where the record has none. The paths
 * are checked: a misspelt option does not compile.
 */
export function tenantValue<P extends TenantPath>(
  tenant: TenantRecord | undefined,
  path: P,
  fallback: NonNullable<TenantValueAt<P>>,
): NonNullable<TenantValueAt<P>> {
  return (valueAt(tenant, path) as TenantValueAt<P> | null | undefined) ?? fallback;
}
