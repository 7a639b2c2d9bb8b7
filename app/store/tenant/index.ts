export * from '@/store/tenant/actions';
export { selectTenant, tenantValue } from '@/store/tenant/selectors';
export { default as tenantReducer, getGenericMenuName } from '@/store/tenant/slice';
export { useTenant, useTenantValue } from '@/store/tenant/useTenant';
