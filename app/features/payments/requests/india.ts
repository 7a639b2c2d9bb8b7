/*
 * Lists the requests of the Indian gateways as rows on the shared payments slice, and the two
 * status checks that have to be repeated as polls. The rows become slice changes in the payments
 * reducer; the polls have no row, so their changes are written there by hand. Rows that start a
 * payment share defaults and mostly write the same `response` field, so the latest answer replaces
 * the one before. The two PhonePe payment rows also share their success and failure types, so
 * their loading flag and field must stay alike: in the slice the later row's changes replace the
 * earlier's.
 */
import endpoints from '@/api/endpoints';
import * as types from '@/store/actionTypes';

import { pollWatcher } from './poll';
import type { PaymentsState } from './state';
import { asMember, hasField, isDecline, isDone, type PaymentRequest } from './table';

/**
 * Hides the DOM's global `Request` within this module.
 */
type Request = PaymentRequest<PaymentsState>;

/**
 * Picks the endpoint by the provider named in the data, which must be an object, since
 * destructuring null or undefined throws. The match is exact: 'billdesk' gives
 * `endpoints.billdesk.transactionRequest`, while 'Billdesk' or no provider gives undefined. The
 * check also narrows the string to a key of `endpoints`, which works because both names are
 * constants.
 */
function transactionOf(data: unknown) {
  const { paymentProvider } = data as { paymentProvider?: string };
  const isKnown = paymentProvider === 'billdesk' || paymentProvider === 'paygate';
  return isKnown ? endpoints[paymentProvider].transactionRequest : undefined;
}

/**
 * Defaults for starting a payment. They are spread into a row, so a row that differs must set its
 * own value after the spread, as Paytm does with `headers` and Google Pay with `body`.
 */
const start = {
  headers: asMember,
  body: 'data',
  handles: isDecline,
  field: 'response',
} satisfies Partial<Request>;

/** A payment that belongs to no order. */
const apart = {
  body: 'data',
  succeeds: isDone,
  loading: ['isPaygateStatusLoading'],
  failed: 'error',
} satisfies Partial<Request>;

/** India's gateways; South Africa's shares the transaction request. */
export const indiaRequests: Request[] = [
  {
    watcher: 'getNetbankingConfigurationsSaga',
    types: [
      types.GET_NETBANKING_CONFIGURATIONS,
      types.GET_NETBANKING_CONFIGURATIONS_SUCCESS,
      types.GET_NETBANKING_CONFIGURATIONS_FAILURE,
    ],
    endpoint: endpoints.allowedBanksForNetBanking,
    loading: ['isGetNetBankLoading'],
    field: 'configuration',
    staysOnFailure: true,
    failed: 'netbankingConfigurationError',
  },
  {
    watcher: 'getAllowedWalletsListSaga',
    types: [
      types.FETCH_OTHER_WALLETS_LIST,
      types.FETCH_OTHER_WALLETS_LIST_SUCCESS,
      types.FETCH_OTHER_WALLETS_LIST_FAILURE,
    ],
    endpoint: endpoints.allowedWalletsForOtherWallets,
    loading: ['isWalletsListLoading'],
    field: 'otherWallets',
    staysOnFailure: true,
  },
  {
    watcher: 'payUsingNetbankingSaga',
    types: [
      types.PAYMENT_USING_NETBANKING,
      types.PAYMENT_USING_NETBANKING_SUCCESS,
      types.PAYMENT_USING_NETBANKING_FAILURE,
    ],
    // Chosen for each action, because the provider is known only from the payload; the same `data`
    // is then sent as the body.
    endpoint: ({ payload }) => transactionOf(payload.data),
    ...start,
    loading: ['isNetbankPaymentLoading'],
    failed: 'netbankingPaymentFailed',
  },
  {
    watcher: 'payUsingPaytmSaga',
    types: [
      types.GET_PAYTM_TOKEN_CALL,
      types.GET_PAYTM_TOKEN_SUCCESS,
      types.GET_PAYTM_TOKEN_FAILED,
    ],
    endpoint: endpoints.paytmToken,
    ...start,
    headers: undefined,
    succeeds: hasField('transactionId'),
    loading: ['isPaytmPaymentLoading'],
  },
  {
    watcher: 'payUsingPhonePeSaga',
    types: [
      types.PAYMENT_USING_PHONEPE,
      types.PAYMENT_USING_PHONEPE_SUCCESS,
      types.PAYMENT_USING_PHONEPE_FAILURE,
    ],
    endpoint: endpoints.paymentForPhonePe,
    ...start,
    loading: ['isPhonePayLoading'],
  },
  {
    watcher: 'payUsingPhonePePGSaga',
    types: [
      types.PAYMENT_USING_PHONEPEPG,
      types.PAYMENT_USING_PHONEPE_SUCCESS,
      types.PAYMENT_USING_PHONEPE_FAILURE,
    ],
    endpoint: endpoints.paymentForPhonePePG,
    ...start,
    loading: ['isPhonePayLoading'],
  },
  {
    watcher: 'phonePePGPaymentStatusSaga',
    types: [
      types.PHONEPEPG_PAYMENT_STATUS,
      types.PHONEPEPG_PAYMENT_STATUS_SUCCESS,
      types.PHONEPEPG_PAYMENT_STATUS_FAILURE,
    ],
    endpoint: endpoints.phonePePGPaymentStatus,
    headers: asMember,
    // The caller has already built the query inside `data`; the member headers still come from the
    // payload around it.
    query: ({ payload }) => (payload.data as { queryProps: object }).queryProps,
    handles: 'all',
    loading: ['isPhonePePGStatusLoading'],
    field: 'phonePeStatus',
  },
  {
    watcher: 'payUsingGooglePaySaga',
    types: [
      types.PAYMENT_USING_GOOGLEPAY,
      types.PAYMENT_USING_GOOGLEPAY_SUCCESS,
      types.PAYMENT_USING_GOOGLEPAY_FAILURE,
    ],
    endpoint: endpoints.paymentForGooglePay,
    ...start,
    body: 'dataObj',
    loading: ['isGooglePayLoading'],
  },
  {
    watcher: 'paymentForAddLumenSaga',
    types: [
      types.PAYMENT_FOR_ADDLUMEN,
      types.PAYMENT_FOR_ADDLUMEN_SUCCESS,
      types.PAYMENT_FOR_ADDLUMEN_FAILURE,
    ],
    endpoint: endpoints.paymentForAddLumen,
    ...apart,
    field: 'addLumenPayResponse',
  },
  {
    watcher: 'paymentForGiftCardSaga',
    types: [
      types.PAYMENT_FOR_GIFTCARD,
      types.PAYMENT_FOR_GIFTCARD_SUCCESS,
      types.PAYMENT_FOR_GIFTCARD_FAILURE,
    ],
    endpoint: endpoints.paymentForGifCard,
    ...apart,
    field: 'giftCardPayResponse',
  },
];

/**
 * Both polls stop on the reset that also clears the attempt in the slice, so a late answer cannot
 * fill it again.
 */
export const indiaPolls = [
  pollWatcher({
    watcher: 'checkPhonePeStatusSaga',
    types: [
      types.PHONEPE_STATUS_CHECK,
      types.PHONEPE_STATUS_CHECK_SUCCESS,
      types.PHONEPE_STATUS_CHECK_FAILURE,
    ],
    endpoint: endpoints.phonePeStatus,
    // At most six requests with five waits between them, as the first is sent without delay.
    attempts: () => 6,
    reset: types.RESET_PAYMENT_STATUS,
  }),
  pollWatcher({
    watcher: 'checkPaytmStatusSaga',
    types: [
      types.PAYTM_STATUS_CHECK,
      types.PAYTM_STATUS_CHECK_SUCCESS,
      types.PAYTM_STATUS_CHECK_FAILURE,
    ],
    endpoint: endpoints.paytmStatus,
    // At most eleven requests and ten waits.
    attempts: () => 11,
    reset: types.RESET_PAYMENT_STATUS,
  }),
];
