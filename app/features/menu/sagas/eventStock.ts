/*
 * Fetches the stock of an event day and then the store's order capacity, joins them with
 * `getSpecialEventItems` and puts the result in the store. Both answers pass through `bodyOf`, so
 * the join runs only when both bodies are there.
 */
import { put } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import { request, type Answer } from '@/api/worker';
import type getSpecialEventItemAvailabilityAction from '@/domain/availability/specialEvent';
import type { CapacityMap, StockMap } from '@/records/event';
import {
  GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR,
  GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS,
} from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';

import { getSpecialEventItems } from '../rules/eventStock';

/**
 * A refused request gives null whatever its status, so one check for null covers every kind of
 * failure.
 */
const bodyOf = <Reply>({ status, response, isRefused }: Answer<Reply>) =>
  status < 400 && !isRefused ? response : null;

/** The stock of an event day, less the slots in which the store takes no more orders. */
export function* getSpecialEventItemAvailability(
  action: ReturnType<typeof getSpecialEventItemAvailabilityAction>,
) {
  const { storeId, selectedDate, selectedTime, forceUpdate } = action;
  const stock = bodyOf(
    yield* request<StockMap>(
      {
        endpoint: endpointCatalogue.specialEventItemAvailability,
        query: { storeId, date: selectedDate, forceUpdate: String(Boolean(forceUpdate)) },
        handles: 'all',
      },
      action,
    ),
  );
  const capacity = bodyOf(
    yield* request<CapacityMap>(
      {
        endpoint: endpointCatalogue.storeStatus.specialEventOrderCapacity,
        query: { storeId, dateTimeEpoch: selectedDate },
        handles: 'all',
      },
      action,
    ),
  );
  // An empty object still counts as an answer. A missing body ends the run, even if the other
  // request went well.
  if (!stock || !capacity) {
    yield put({ type: GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR });
    return notifyError(action);
  }
  const response = getSpecialEventItems(stock, selectedTime, capacity);
  // The store is updated before the caller hears of it, so a callback can already read the new
  // stock.
  yield put({ type: GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS, response });
  notifySuccess(action, response);
}
