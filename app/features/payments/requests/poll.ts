import { call, delay, put, race, take } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import type { EndpointDescriptor } from '@/api/endpoints';
import type { ExtraHeaders } from '@/api/types';
import { type Answer, request } from '@/api/worker';
import type { PaymentStatus } from '@/records/payment';
import { MINI_APP_CONSTANTS } from '@/store/actionTypes';
import { notifyCancelled, notifyError, notifySuccess } from '@/store/callbacks';
import { latest } from '@/store/subsystem';

import type { Payload, PaymentAction } from './table';

const { SUCCESS, FAILURE, STATUS_DELAY_TIME } = MINI_APP_CONSTANTS;

export const isDecided = (reply: PaymentStatus | null) =>
  [SUCCESS, FAILURE].some((word) => word === reply?.status?.toLowerCase());

interface Poll {
  watcher: string;
  types: [request: string, success: string, failure: string];
  endpoint: EndpointDescriptor;
  /** The most requests that are made. */
  attempts: (payload: Payload) => number;
  /** This action ends the poll: a late answer would be taken for that of the next payment. */
  reset: string;
  headers?: (payload: Payload) => ExtraHeaders;
  /** Goes on after an answer without a status, which otherwise ends the poll. */
  isPatient?: boolean;
}

function* ask(
  { endpoint, attempts, headers = memberHeaders, isPatient }: Poll,
  action: PaymentAction,
) {
  const { payload } = action;
  let reply: PaymentStatus | null = null;
  for (let attempt = 0; attempt < attempts(payload); attempt += 1) {
    if (attempt > 0) yield delay(STATUS_DELAY_TIME);
    // No error pop-up: if the status cannot be read, the order's own page opens and tells it.
    const answer: Answer<PaymentStatus> = yield* request<PaymentStatus>(
      { endpoint, query: payload, headers: headers(payload), handles: 'all' },
      action,
    );
    reply = answer.status < 400 && !answer.isRefused ? answer.response : null;
    if (isDecided(reply) || (!reply?.status && !isPatient)) break;
  }
  return { reply };
}

/** Asks until the payment is decided. A final "failure" is a poll that succeeded. */
export function pollWatcher(poll: Poll) {
  const [type, success, failure] = poll.types;
  function* worker(action: PaymentAction) {
    const [ended]: [{ reply: PaymentStatus | null }?] = yield race([
      call(ask, poll, action),
      take(poll.reset),
    ]);
    if (!ended) return notifyCancelled(action);
    const { reply } = ended;
    yield put({ type: isDecided(reply) ? success : failure, response: reply });
    (isDecided(reply) ? notifySuccess : notifyError)(action, reply);
  }
  return latest(poll.watcher, type, worker, { failure });
}
