import { useSelector } from 'react-redux';

import type { TenantRecord } from '@/config/tenants';
import type { TenantPath, TenantValueAt } from '@/config/tenants/paths';
import { selectTenant, tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';

/** The whole tenant record; draws again whenever anything in it changes. */
export const useTenant = (): TenantRecord => useSelector(selectTenant);

/** One value by its dotted path, with a default; draws again only when that value changes. */
export const useTenantValue = <P extends TenantPath>(
  path: P,
  fallback: NonNullable<TenantValueAt<P>>,
): NonNullable<TenantValueAt<P>> =>
  useSelector((state: RootState) => tenantValue(selectTenant(state), path, fallback));
