/*
 * Runs the payments of Google Spot, the Paytm mini app and the PhonePe switch app, with one slice
 * for the first and one shared by the other two. Single requests come from tables; the status
 * checks are polls, which put their own success or failure action. Reducer entries written by hand
 * serve the polls and replace the table's change wherever both name the same action type. Each
 * reset action restores a whole slice and also ends the polls that write to it.
 */
import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import type { Answer } from '@/api/worker';
import type { PaymentStatus } from '@/records/payment';
import * as types from '@/store/actionTypes';

import { isDecided, pollWatcher } from './poll';
import {
  asMember,
  hasField,
  type Payload,
  type PaymentRequest,
  sliceOf,
  watchersOf,
} from './table';

/* Payments from inside a wallet's own app. No screen of this app starts them. */

const {
  GOOGLE_SPOT,
  MINI_APP_CONSTANTS: { FAILURE, PENDING, API_RETRY_COUNT },
} = types;

/**
 * A poll puts null here when its last answer could not be read.
 */
type Replied = { response?: unknown };

/**
 * Typed as a plain record, so the compiler does not check field names: a misspelt one in a row or
 * a change would silently make a new field. The two payment statuses and `transactionStatus` are
 * set on failure alone; otherwise they stay null.
 */
const spotState: Record<string, unknown> = {
  isSpotLoading: false,
  initiatePaymentResponse: null,
  initiatePaymentStatus: null,
  validatePaymentResponse: null,
  validatePaymentStatus: null,
  transactionStatus: null,
  transactionStatusResponse: null,
};

/**
 * Stricter than `isDone`: a 204, for one, is not accepted.
 */
const isAccepted = ({ status }: Answer) => [200, 201, 202].includes(status);

const spotRequests: PaymentRequest<typeof spotState>[] = [
  {
    watcher: 'googleSpotInitiatePaymentSaga',
    types: [
      GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST,
      GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST_SUCCESS,
      GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST_FAILURE,
    ],
    endpoint: endpoints.googleSpotInitiatePayment,
    body: 'body',
    handles: 'all',
    succeeds: isAccepted,
    loading: ['isSpotLoading'],
    field: 'initiatePaymentResponse',
  },
  {
    watcher: 'googleSpotValidateResponseSaga',
    types: [
      GOOGLE_SPOT.VALIDATE_RESPONSE,
      GOOGLE_SPOT.VALIDATE_RESPONSE_SUCCESS,
      GOOGLE_SPOT.VALIDATE_RESPONSE_FAILURE,
    ],
    endpoint: endpoints.googleSpotValidateResponse,
    body: 'body',
    handles: 'all',
    // The status alone is not enough, the reply must also be decided. A 200 that says "failure"
    // therefore ends in the success action, and a 200 without a final word in the failure action.
    succeeds: (answer) => isAccepted(answer) && isDecided(answer.response as PaymentStatus),
    loading: ['isSpotLoading'],
    field: 'validatePaymentResponse',
  },
];

/**
 * Empties the earlier replies too, so whoever needs the answer to the initiation must read it
 * before the validation starts.
 */
const spotBegins = () => ({ ...spotState, isSpotLoading: true });
/**
 * Touches nothing but the loader and the given fields; the rest was emptied at the start.
 */
const spotEnds = (result: object) => ({ isSpotLoading: false, ...result });

export const paymentsGoogleSpotReducer = sliceOf(spotState, spotRequests, {
  [GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST]: spotBegins,
  [GOOGLE_SPOT.VALIDATE_RESPONSE]: spotBegins,
  [GOOGLE_SPOT.CHECK_TRANSACTION_STATUS]: spotBegins,
  // Replaces the row's own failure change, which would have emptied `initiatePaymentResponse`;
  // `spotBegins` has done that already.
  [GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST_FAILURE]: () =>
    spotEnds({ initiatePaymentStatus: FAILURE }),
  // Pending rather than failed, because this action also comes for an accepted answer that is not
  // decided yet.
  [GOOGLE_SPOT.VALIDATE_RESPONSE_FAILURE]: () => spotEnds({ validatePaymentStatus: PENDING }),
  // The reply may itself say "failure": success here means that a decision was reached.
  [GOOGLE_SPOT.CHECK_TRANSACTION_STATUS_SUCCESS]: (_state, { response }: Replied) =>
    spotEnds({ transactionStatusResponse: response }),
  // No decision came within the allowed attempts, and the last reply is dropped.
  [GOOGLE_SPOT.CHECK_TRANSACTION_STATUS_FAILURE]: () => spotEnds({ transactionStatus: FAILURE }),
  [GOOGLE_SPOT.RESET_PAYMENTS]: () => spotState,
});

/**
 * The two wallets share `response` and the two outcome flags, but have their own loaders and
 * status replies.
 */
const microState: Record<string, unknown> = {
  response: {},
  isPaytmPaymentLoading: false,
  isPaytmPayStatusLoading: false,
  isPhonepePaymentLoading: false,
  isPhonepePayStatusLoading: false,
  paytmStatusResponse: {},
  phonepeStatusResponse: {},
  isPaymentCompleted: false,
  isPaymentSuccess: false,
};

/**
 * An answer below 400 still fails if the named field is missing or empty. The failure leaves the
 * earlier `response` in place.
 */
const microRequests: PaymentRequest<typeof microState>[] = [
  {
    watcher: 'payforPaytmMiniApp',
    types: [
      types.PAYTM_MINIAPP_INITIATE_TRANSACTION,
      types.PAYTM_MINIAPP_INITIATE_TRANSACTION_SUCCESS,
      types.PAYTM_MINIAPP_INITIATE_TRANSACTION_FAILURE,
    ],
    endpoint: endpoints.paymentForPaytmMiniApp,
    headers: asMember,
    body: 'data',
    succeeds: hasField('resultMsg'),
    loading: ['isPaytmPaymentLoading'],
    field: 'response',
    staysOnFailure: true,
  },
  {
    watcher: 'payforPhonepeSwitchApp',
    types: [
      types.PHONEPE_SWITCH_INITIATE_TRANSACTION,
      types.PHONEPE_SWITCH_INITIATE_TRANSACTION_SUCCESS,
      types.PHONEPE_SWITCH_INITIATE_TRANSACTION_FAILURE,
    ],
    endpoint: endpoints.paymentForPhonepeSwitchApp,
    headers: asMember,
    body: 'data',
    succeeds: hasField('reservationId'),
    loading: ['isPhonepePaymentLoading'],
    field: 'response',
    staysOnFailure: true,
  },
];

/**
 * `isPaymentSuccess` keeps its old value here, so read it only while `isPaymentCompleted` is true.
 */
const begins = (loading: string, reply: string) => () => ({
  [loading]: true,
  [reply]: {},
  isPaymentCompleted: false,
});
/**
 * Stores the reply as it came, without the table's fallback to the initial value, so it can be
 * null after a failed poll.
 */
const ends =
  (loading: string, reply: string, isPaymentSuccess: boolean) =>
  (_state: object, { response }: Replied) => ({
    [loading]: false,
    [reply]: response,
    isPaymentCompleted: true,
    isPaymentSuccess,
  });

/**
 * The initiations take only their start from here, to empty the old status reply; their ends come
 * from the rows.
 */
export const microAppPaymentReducer = sliceOf(microState, microRequests, {
  [types.PAYTM_MINIAPP_INITIATE_TRANSACTION]: begins(
    'isPaytmPaymentLoading',
    'paytmStatusResponse',
  ),
  [types.PAYTM_MINIAPP_STATUS_CHECK]: begins('isPaytmPayStatusLoading', 'paytmStatusResponse'),
  [types.PAYTM_MINIAPP_STATUS_CHECK_SUCCESS]: ends(
    'isPaytmPayStatusLoading',
    'paytmStatusResponse',
    true,
  ),
  [types.PAYTM_MINIAPP_STATUS_CHECK_FAILURE]: ends(
    'isPaytmPayStatusLoading',
    'paytmStatusResponse',
    false,
  ),
  [types.PHONEPE_SWITCH_INITIATE_TRANSACTION]: begins(
    'isPhonepePaymentLoading',
    'phonepeStatusResponse',
  ),
  [types.PHONEPE_SWITCH_STATUS_CHECK]: begins('isPhonepePayStatusLoading', 'phonepeStatusResponse'),
  [types.PHONEPE_SWITCH_STATUS_CHECK_SUCCESS]: ends(
    'isPhonepePayStatusLoading',
    'phonepeStatusResponse',
    true,
  ),
  [types.PHONEPE_SWITCH_STATUS_CHECK_FAILURE]: ends(
    'isPhonepePayStatusLoading',
    'phonepeStatusResponse',
    false,
  ),
  // Also ends both polls below, so no late status reaches the emptied slice.
  [types.MINIAPP_PAYMENT_STATUS_RESET]: () => microState,
});

/**
 * The first request plus the allowed repeats: a `maxCallCount` of 4, or '4', gives 5 requests, and
 * a missing one gives 1.
 */
const attempts = ({ maxCallCount = 0 }: Payload) => Number(maxCallCount) + 1;

/**
 * The polls pass their action types in the order request, success, failure, the same three that
 * the reducers above handle.
 */
export const miniAppWatchers = [
  ...watchersOf(spotRequests),
  ...watchersOf(microRequests),
  pollWatcher({
    watcher: 'googleSpotCheckTransactionStatusSaga',
    types: [
      GOOGLE_SPOT.CHECK_TRANSACTION_STATUS,
      GOOGLE_SPOT.CHECK_TRANSACTION_STATUS_SUCCESS,
      GOOGLE_SPOT.CHECK_TRANSACTION_STATUS_FAILURE,
    ],
    endpoint: endpoints.googleSpotCheckTransactionStatus,
    headers: tenantHeaders,
    // The total itself, with nothing added: a `retryCount` of 3 gives 3 requests. As this poll is
    // patient, an answer without a status uses up an attempt instead of ending it.
    attempts: ({ retryCount = API_RETRY_COUNT }) => Number(retryCount),
    isPatient: true,
    reset: GOOGLE_SPOT.RESET_PAYMENTS,
  }),
  pollWatcher({
    watcher: 'checkPaytmMiniappStatusSaga',
    types: [
      types.PAYTM_MINIAPP_STATUS_CHECK,
      types.PAYTM_MINIAPP_STATUS_CHECK_SUCCESS,
      types.PAYTM_MINIAPP_STATUS_CHECK_FAILURE,
    ],
    endpoint: endpoints.paytmMiniAppStatus,
    attempts,
    reset: types.MINIAPP_PAYMENT_STATUS_RESET,
  }),
  pollWatcher({
    watcher: 'paymentStatusForPhonepeSwitch',
    types: [
      types.PHONEPE_SWITCH_STATUS_CHECK,
      types.PHONEPE_SWITCH_STATUS_CHECK_SUCCESS,
      types.PHONEPE_SWITCH_STATUS_CHECK_FAILURE,
    ],
    endpoint: endpoints.phonepeSwitchAppStatus,
    attempts,
    reset: types.MINIAPP_PAYMENT_STATUS_RESET,
  }),
];
