/*
 * Fetches what a reorder needs: the store's status, the accepted order and the store's menu. The
 * first two are described as settings for the shared worker, which turns an answer into a success
 * or failure action. The menu needs two answers at once and is therefore a saga of its own, which
 * also tells the caller through the action's callbacks.
 */
import { all, call, put } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { appendFortanixIntoOrdersRequest } from '@/api/requestUrl';
import { type Answer, apiWorker, request } from '@/api/worker';
import { storeStatusErrorCode } from '@/config/sharedConstants';
import type * as Menu from '@/features/menu';
import type { Exclusion, MenuCatalogue } from '@/records/menu';
import type { Order } from '@/records/order';
import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { getReOrderAccepted, getReorderStoreStatus, reorderFetchMenuAction } from './actions';

export const StoreStatusApiCall = apiWorker<
  ReturnType<typeof getReorderStoreStatus>,
  StoreRecord[]
>({
  endpoint: endpointCatalogue.storeStatus.bulkStore,
  body: ({ payload }) => payload.data,
  handles: storeStatusErrorCode,
  // A good status is not enough: success destructures the response, so it has to be a list.
  succeeds: ({ status, response }) => status < 400 && Array.isArray(response),
  // An empty list passes as well and gives an empty record, so readers cannot count on any field.
  success: ([storeStatus = {}]) => ({ type: types.REORDER_STORE_STATUS_SUCCESS, storeStatus }),
  failure: types.REORDER_STORE_STATUS_ERROR,
});

export const reorderAcceptedCall = apiWorker<ReturnType<typeof getReOrderAccepted>, Order>({
  endpoint: ({ payload }) =>
    appendFortanixIntoOrdersRequest(endpointCatalogue.postOrderAccepted, payload.CTO),
  query: ({ payload: { orderId } }) => ({ orderId }),
  headers: ({ payload }) => memberHeaders(payload),
  // An answer without an id is treated as a failure, even with a good status.
  succeeds: ({ status, response }) => status < 400 && Boolean(response?.id),
  success: types.RE_ORDER_ACCEPTED_SUCCESS,
  failure: types.RE_ORDER_ACCEPTED_ERROR,
});

/** Unlike the listing it fails without the exclusions, which tell whether a past line can still be had. */
export function* reorderFetchMenu(action: ReturnType<typeof reorderFetchMenuAction>) {
  const { menuPayload, exclusionPayload, storeTimeZone } = action;
  // A plain import would bring the menu's components into the first script.
  const { buildMenu, fetchExclusions, menuMoment }: typeof Menu = yield import('@/features/menu');
  const [{ status, response }, exclusions]: [Answer<MenuCatalogue>, Exclusion[]?] = yield all([
    call(request, { endpoint: endpointCatalogue.menu, query: menuPayload, headers: null }, action),
    call(fetchExclusions, exclusionPayload, menuPayload.tenantId, action),
  ]);
  // An empty list of exclusions is fine, since it is truthy; only a missing one fails.
  if (status >= 400 || !Array.isArray(response?.categories) || !exclusions) {
    yield put({ type: types.REORDER_FETCH_MENU_ERROR });
    return notifyError(action);
  }

  // The menu is built for the time of the order, with the present time beside it.
  const startsAt = Number(exclusionPayload.startDateInEpoch);
  const moment = menuMoment(startsAt, DayJsUtil.nowInEpoch(), storeTimeZone);
  const built = buildMenu({ status, response }, exclusions, moment);
  // The exclusions stay beside the built menu because checkProductPriceAndAvail reads them again
  // for each line and its choices.
  const menu = {
    response: built.response,
    flatResponse: built.flatResponse,
    exclusionsResponse: exclusions,
  };
  // The store gets the menu before the callback runs, so a caller that reads the store there finds
  // it.
  yield put({ type: types.REORDER_FETCH_MENU_SUCCESS, menu });
  notifySuccess(action, menu);
}
