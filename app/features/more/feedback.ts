/*
 * Sends the feedback form and records how it went. `submitFeedbackCall` makes the request, then
 * puts a success or failure action for `feedbackReducer`, and last tells whoever submitted the
 * form.
 */
import { put } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import { request } from '@/api/worker';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { reducerFrom } from '@/store/reducerFrom';

import { type submitFeedback, submitFeedbackError, submitFeedbackSuccess } from './actions';

/**
 * Other codes count as failures, even a 204.
 */
const ACCEPTED = [200, 201, 202];

export const feedbackReducer = reducerFrom(
  { response: {} as unknown, status: 0, loading: false, error: false },
  {
    [types.SUBMIT_FEEDBACK]: () => ({ loading: true }),
    [types.SUBMIT_FEEDBACK_SUCCESS]: (_, action: ReturnType<typeof submitFeedbackSuccess>) => ({
      response: action.response,
      status: action.statuscode,
      loading: false,
      error: false,
    }),
    [types.SUBMIT_FEEDBACK_FAILURE]: () => ({ loading: false, error: true }),
  },
);

/** The form says itself that it failed, and keeps what was typed: no error pop-up. */
export function* submitFeedbackCall(action: ReturnType<typeof submitFeedback>) {
  const { tenantId = '', payload } = action.request;
  const { status, response, isRefused } = yield* request(
    {
      endpoint: endpointCatalogue.submitFeedback,
      headers: { 'x-tenant-id': tenantId },
      body: payload,
      handles: 'all',
    },
    action,
  );
  // Both conditions must hold: a refused answer fails even with status 200.
  if (!isRefused && ACCEPTED.includes(status)) {
    // Put before the callback is told, so that a callback reading the store finds the new state.
    yield put(submitFeedbackSuccess(response, status));
    notifySuccess(action, response);
  } else {
    // The failure action carries no details; the response goes to the callback alone.
    yield put(submitFeedbackError());
    notifyError(action, response);
  }
}
