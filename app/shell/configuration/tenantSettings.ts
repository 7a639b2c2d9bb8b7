import { put } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import { request } from '@/api/worker';
import type { TenantSettings } from '@/records/tenantSettings';
import {
  type getTenantConfigUpdate as updateAction,
  tenantConfigUpdateError,
  tenantConfigUpdateSuccess,
} from '@/store/tenant/actions';

/**
 * Fetches the back end's settings for the tenant. Only a successful reply counts: an error's body
 * would set every setting back to its default. The app asks by itself, at every return to it, so a
 * failure opens no pop-up: the settings held stay in force.
 */
export function* getTenantConfigUpdate(action: ReturnType<typeof updateAction>) {
  const { tenantId = '', platform, country, appUpdateConfigSuccessCallback } = action.request;
  try {
    const { status, response: settings } = yield* request<TenantSettings>(
      {
        endpoint: endpointCatalogue.tenantConfigUpdate,
        headers: { 'x-tenant-id': tenantId },
        handles: 'all',
      },
      action,
    );
    if (!settings || status < 200 || status > 299) {
      yield put(tenantConfigUpdateError());
      return;
    }
    yield put(tenantConfigUpdateSuccess({ ...settings, platform, country }));
    appUpdateConfigSuccessCallback?.(true);
  } catch (error) {
    yield put(tenantConfigUpdateError(error));
  }
}
