import type { TenantPath, TenantValueAt } from '@/config/tenants/paths';
import { store } from '@/store/handle';
import { tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';

/** The state for helpers outside screens. They also run before there is a store: then it is empty. */
export function sharedState(): Partial<RootState> {
  return store?.getState() ?? {};
}

/** A value of the tenant record in the store, or the default where it has none. */
export function tenantOption<P extends TenantPath>(
  path: P,
  fallback: NonNullable<TenantValueAt<P>>,
): NonNullable<TenantValueAt<P>> {
  return tenantValue(sharedState().tenantReducer, path, fallback);
}

/** The zone of the chosen store; undefined, for the device's own, while there is none. */
export function selectedStoreZone(): string | undefined {
  return sharedState().storesReducer?.store?.summary?.timeZoneIANA;
}

/** Dispatches a plain action, because the action creators belong to features, a higher layer. */
export function dispatchPlain(action: { type: string } & Record<string, unknown>): void {
  store?.dispatch(action);
}
