/*
 * Asks the back end for a tenant's settings and puts the outcome as a success or an error action;
 * the request's callback hears of success only.
 */
import { call, put } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import invokeApi from '@/api/invokeApi';
import { setErrorCode } from '@/store/errors';
import {
  type getTenantConfigUpdate as updateAction,
  type TenantSettings,
  tenantConfigUpdateError,
  tenantConfigUpdateSuccess,
} from '@/store/tenant/actions';

/**
 * Fetches the back end's settings for the tenant. Only a successful reply counts: an error's body
 * would set every setting back to its default.
 */
export function* getTenantConfigUpdate({ request }: ReturnType<typeof updateAction>) {
  const { tenantId = '', platform, country, appUpdateConfigSuccessCallback } = request;
  try {
    const result: Awaited<ReturnType<typeof invokeApi>> = yield call(
      invokeApi,
      endpointCatalogue.tenantConfigUpdate,
      null,
      { 'x-tenant-id': tenantId },
    );
    // A 404 puts two actions, this code and then the update error; a 304, or a 200 without a
    // response, puts only the second.
    if (result && result.status >= 400) yield put(setErrorCode(result.status));
    if (!result?.response || result.status < 200 || result.status > 299) {
      yield put(tenantConfigUpdateError());
      return;
    }
    const settings = result.response as TenantSettings;
    // The request's own fields come last, so they win over fields of the same name in the reply.
    yield put(tenantConfigUpdateSuccess({ ...settings, platform, country }));
    appUpdateConfigSuccessCallback?.(true);
  } catch (error) {
    yield put(tenantConfigUpdateError(error));
  }
}
