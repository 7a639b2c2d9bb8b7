export * from '@/store/tenant/actions';
export { tenantValue } from '@/store/tenant/selectors';
export { useTenant, useTenantValue } from '@/store/tenant/useTenant';
