/*
 * Joins the tenant reducer and the worker for `UPDATE_TENANT_CONFIG` under one name, ready to be
 * registered with the store.
 */
import { UPDATE_TENANT_CONFIG } from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';
import { getTenantConfigUpdate } from '@/store/tenant/saga';
import tenantReducer from '@/store/tenant/slice';

export const tenantSubsystem = defineSubsystem({
  name: 'tenant',
  slices: { tenantReducer },
  watchers: [latest('tenantConfigUpdateSaga', UPDATE_TENANT_CONFIG, getTenantConfigUpdate)],
});
