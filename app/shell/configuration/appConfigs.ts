/*
 * Sagas that fetch the app's configuration and its sitemap and report the outcome to the store.
 * The configuration request depends on what the store holds: the time of the last configuration,
 * the client id and the tenant's choice of version. Failures end in an error action rather than in
 * an exception, and a configuration held earlier keeps the pop-up away.
 */
import { randomUUID } from 'expo-crypto';
import { call, put, select } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import invokeApi, { type ApiResult } from '@/api/invokeApi';
import {
  getAppConfigsError,
  getAppConfigsSuccess,
  getAppConfigsSuccessNoUpdate,
  getSitemapDataError,
  getSitemapDataSuccess,
  type getAppConfigs as getAppConfigsAction,
} from '@/store/appConfigs/actions';
import {
  appConfigsReducerSelector,
  isConfiguration,
  type AppConfigsState,
} from '@/store/appConfigs/slice';
import { setErrorCode } from '@/store/errors';
import type { RootState } from '@/store/types';

type Result = ApiResult | undefined;

const GOOD_STATUSES = [200, 201, 304];

const tenantReducerSelector = (state: RootState): RootState['tenantReducer'] => state.tenantReducer;

/**
 * A status alone is not enough: an HTML page arrives as text and fails here. Null needs its own
 * check, because its `typeof` is also 'object'.
 */
const isGood = (result: Result): boolean =>
  typeof result?.response === 'object' &&
  result.response !== null &&
  GOOD_STATUSES.includes(result.status ?? 0);

/** Lets a good result pass; any other raises the error pop-up and fails. */
function* checkHttpErrors(result: Result) {
  // The code is put before the throw, so the pop-up is raised even though the caller's catch
  // swallows the error.
  if (isGood(result)) return;
  yield put(setErrorCode(result?.status));
  throw new Error(String(result?.response));
}

/** The first version of the request tells the server, in seconds, what the app has already. */
const whole = (milliseconds: number): number => Math.floor(milliseconds / 1000);

/**
 * A missing or zero time becomes -1, which tells the first version that the app has nothing yet.
 */
const requestFor = (tenantCode?: string, lastUpdated?: number, useV2Config?: boolean) =>
  useV2Config
    ? ([endpointCatalogue.appConfigsV2, { queryProps: { tenantCode } }] as const)
    : ([
        endpointCatalogue.appConfigsV1,
        { queryProps: { tenantCode, lastUpdated: lastUpdated ? whole(lastUpdated) : -1 } },
      ] as const);

export function* getAppConfigs({ payload }: ReturnType<typeof getAppConfigsAction>) {
  const tenant: RootState['tenantReducer'] | undefined = yield select(tenantReducerSelector);
  const held: AppConfigsState = yield select(appConfigsReducerSelector);
  // A held id is used again. A new one reaches the store only with the success action below, so it
  // must be passed along there.
  const clientId = held.clientId ?? randomUUID();
  const [endpoint, data] = requestFor(
    payload?.tenantCode,
    held.response?.lastUpdated,
    tenant?.useV2Config,
  );
  try {
    const result: Result = yield call(invokeApi, endpoint, data, { 'x-client-id': clientId });
    // Comes before the check of the body, since a 304 brings no configuration and would otherwise
    // count as a failure.
    if (result?.status === 304) {
      yield put(getAppConfigsSuccessNoUpdate());
      return;
    }
    const response = result?.response;
    if (isGood(result) && isConfiguration(response)) {
      yield put(getAppConfigsSuccess({ response, clientId }));
      return;
    }
    // If there is an earlier configuration, the app uses it and the user need not know.
    if (!isConfiguration(held.response)) yield put(setErrorCode(result?.status));
    yield put(getAppConfigsError());
  } catch {
    // An exception ends here without an error code, hence without a pop-up from this saga.
    yield put(getAppConfigsError());
  }
}

export function* getSitemapData() {
  try {
    const result: Result = yield call(invokeApi, endpointCatalogue.sitemapData);
    yield* checkHttpErrors(result);
    yield put(getSitemapDataSuccess({ sitemapData: result?.response }));
  } catch {
    yield put(getSitemapDataError());
  }
}
