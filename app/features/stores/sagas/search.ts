import type { Action } from 'redux';
import { all, call, put, race, select, take } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import { resolveApiHeader } from '@/api/mapHeaders';
import { apiWorker, errorCodesOf, request } from '@/api/worker';
import { storeStatusErrorCode } from '@/config/sharedConstants';
import { captureException } from '@/platform/monitoring';
import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import { notifyCancelled, notifyError, notifySuccess } from '@/store/callbacks';
import { selectBasket } from '@/store/selectors';
import { tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import {
  type getBulkStoreStatus,
  type getDistanceGoogleApi,
  type getNearbyStores,
  getStores,
  storeScheduleOrderInfoInStore,
} from '../actions';
import { getPayload, isBasketAhead } from '../rules/basketContext';
import {
  type AfriGisMatrix,
  buildDistanceQueryData,
  type DistanceMatrix,
  formatAfriGisDistanceResponse,
  withDistances,
} from '../rules/distances';
import { getStoresWithEventFutureSchedule } from '../rules/specialEvent';
import { joinStatus, refusesStores } from '../rules/statusAnswers';
import { filterValidStoresWithSummary } from '../rules/storeRecords';

const { storeStatus } = endpointCatalogue;

type Step<A> = (action: A) => Generator;
type StatusAction = ReturnType<typeof getBulkStoreStatus>;

/** Waits until the lists are emptied, and says whether that was for another search. */
function* untilNextSearch(): Generator<unknown, boolean, { type: string; isLoading?: boolean }> {
  for (let isSearching = false; ;) {
    const { type, isLoading = false } = yield take([types.GET_STORES, types.RESET_STORES]);
    if (type === types.RESET_STORES) return isSearching;
    isSearching = isLoading;
  }
}

/** Makes a worker a step of the store search: it is cancelled when the lists are emptied. */
const stepOfSearch = <A extends Action>(step: Step<A>) =>
  function* endingWithSearch(action: A) {
    const { isNextSearch }: { isNextSearch?: boolean } = yield race({
      done: call(step, action),
      isNextSearch: call(untilNextSearch),
    });
    if (isNextSearch === undefined) return;
    if (!isNextSearch) yield put(getStores(false));
    notifyCancelled(action);
  };

/** The stores of one cell. */
export const NearbyStoresCall = stepOfSearch(
  apiWorker<ReturnType<typeof getNearbyStores>, StoreRecord[]>({
    endpoint: storeStatus.nearbyStoresSearch,
    query: ({ payload }) => ({ tenantId: tenantOption('tenantId', ''), geohash: payload.geohash }),
    headers: () => null,
    handles: 'all',
    succeeds: ({ status, response }) => status < 400 && Array.isArray(response),
    success: types.NEARBY_STORES_SUCCESS,
    failure: types.NEARBY_STORES_ERROR,
  }),
);

function* measureStores(action: ReturnType<typeof getDistanceGoogleApi>) {
  const { tenantReducer: tenant }: RootState = yield select();
  const useAfriGis = tenantValue(tenant, 'useAfriGis', false);
  const useProxy = tenantValue(tenant, 'componentOptions.web.global.useAfriGisProxy', false);
  const afriGis = useProxy ? storeStatus.afriGisDistanceProxy : storeStatus.afriGisDistance;

  const { status, response } = yield* request<DistanceMatrix | AfriGisMatrix>(
    {
      endpoint: useAfriGis ? afriGis : storeStatus.googleDistance,
      query: buildDistanceQueryData(action, useAfriGis),
      headers: yield call(resolveApiHeader, useAfriGis),
      handles: 'all',
    },
    action,
  );
  const matrix = useAfriGis
    ? formatAfriGisDistanceResponse(response as AfriGisMatrix)
    : (response as DistanceMatrix);
  const measured = status < 400 ? withDistances(action.payload.store, matrix, useAfriGis) : [];
  if (measured.length === 0) {
    yield put({ type: types.DISTANCE_GOOGLE_API_ERROR });
    notifyError(action);
    return;
  }
  yield put({ type: types.DISTANCE_GOOGLE_API_SUCCESS, response: measured });
  notifySuccess(action, measured);
}

/** Road distance and drive time between the searched point and the stores. */
export const DistanceGoogleApiCall = stepOfSearch(measureStores);

/** The service does not know the store: chains close stores for good. */
const isUnknown = (body: unknown) => errorCodesOf(body).includes('SOS003');

/**
 * Gives the body of the answer. For one unknown store the service refuses the whole list. Then each half
 * is asked for by itself, and so on, until all others have answered.
 */
function* askForStatus(action: StatusAction, data = action.payload.data): Generator {
  const { response } = yield* request(
    {
      endpoint: storeStatus.bulkStore,
      body: data,
      handles: action.payload.isQuiet ? 'all' : storeStatusErrorCode,
    },
    action,
  );
  if (data.length < 2 || !isUnknown(response)) return response;
  const middle = Math.ceil(data.length / 2);
  const halves: unknown[] = yield all(
    [data.slice(0, middle), data.slice(middle)].map((half) => call(askForStatus, action, half)),
  );
  const known = halves.filter((half) => !isUnknown(half));
  if (known.length === 0) return response;
  return known.every(Array.isArray) ? known.flat() : known.find((half) => !Array.isArray(half));
}

/** Sets the order back to the basket's store, where `isBasketAhead`. */
function* handleStoreUpdate(stores: StoreRecord[]) {
  const state: RootState = yield select();
  const basket = selectBasket(state);
  if (!isBasketAhead(stores, state.storesReducer.store, basket, state.tenantReducer)) return;

  const context = getPayload(basket, stores);
  const deliveryAddress = context[1].store.addresses?.[0].address ?? {};
  yield put(storeScheduleOrderInfoInStore(context));
  yield put({ type: types.REORDER_UPDATE_DELIVERY, payload: { deliveryAddress } });
}

/** A refusal ends as an empty list: there is no store from which to order. */
function* fetchStatus(action: StatusAction) {
  const { store, isFavoriteStore, tellsFailure } = action.payload;
  const response: unknown = yield* askForStatus(action);
  const { event, dateFormat } = ((yield select()) as RootState).tenantReducer;
  const stores = joinStatus(response, store).map((joined) =>
    getStoresWithEventFutureSchedule(joined, event, dateFormat),
  );
  yield* handleStoreUpdate(stores);
  yield put({
    type: isFavoriteStore ? types.FAVORITE_STORE_STATUS_SUCCESS : types.STORE_STATUS_SUCCESS,
    response: stores,
  });
  if (tellsFailure && !Array.isArray(response) && !refusesStores(response)) notifyError(action);
  else notifySuccess(action, stores.filter(filterValidStoresWithSummary));
}

function* answerDirectly(action: StatusAction) {
  let answer: unknown = null;
  try {
    answer = yield* askForStatus(action);
  } catch (error) {
    captureException(error, { action: action.type });
  }
  notifySuccess(action, answer);
}

const replaces =
  ({ type }: StatusAction) =>
  (next: Action) =>
    next.type === type && !(next as StatusAction).payload.directResponse;

/**
 * The status of a list of stores. The last request counts, except for those whose answer goes to
 * their caller alone: these run beside it and change nothing.
 */
export function* StoreStatusApiCall(action: StatusAction) {
  if (action.payload.directResponse) {
    yield* answerDirectly(action);
    return;
  }
  const fetching = action.payload.store ? stepOfSearch(fetchStatus) : fetchStatus;
  const [, newer]: unknown[] = yield race([call(fetching, action), take(replaces(action))]);
  if (newer) notifyCancelled(action);
}

export const storeStatusFailure = (_error: unknown, { payload }: StatusAction) =>
  payload.isFavoriteStore
    ? { type: types.FAVORITE_STORE_STATUS_ERROR }
    : { type: types.STORE_STATUS_ERROR };
