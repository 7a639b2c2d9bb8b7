import endpoints from '@/api/endpoints';
import type { DropInResult } from '@/platform/paymentKits/braintree';
import * as types from '@/store/actionTypes';
import { notify } from '@/store/callbacks';

import {
  asMember,
  fromPayload,
  isDecline,
  isDone,
  type PaymentRequest,
  sliceOf,
  watchersOf,
} from './table';

const braintreeState = {
  isGenerateClientTokenLoading: false,
  generateClientTokenSuccess: false,
  token: '',
  transactionSaleLoading: false,
  transactionSaleSuccess: false,
  transactionSale: '' as unknown,
  braintreeResponse: {} as Partial<DropInResult>,
  transactionSubmitLoading: false,
  transactionSubmitSuccess: false,
  transactionSubmit: '' as unknown,
  transactionVoidLoading: false,
  transactionVoidSuccess: false,
  transactionVoid: '' as unknown,
  fetchRecentPaymentMethodLoading: false,
};

const adyenState = {
  adyenPaymentMethodsLoading: false,
  adyenPaymentMethodsResponse: null as unknown,
  adyenPaymentMethodsError: false,
  submitAdyenPaymentLoading: false,
  submitAdyenPaymentResponse: null as unknown,
  submitAdyenPaymentError: false,
  submitAdditionalAdyenPaymentLoading: false,
  submitAdditionalAdyenPaymentResponse: null as unknown,
  submitAdditionalAdyenPaymentError: false,
  removeStoredAdeynPaymentLoading: false,
  removeStoredAdeynPaymentResponse: null as unknown,
  removeStoredAdeynPaymentError: false,
};

declare module '@/store/types' {
  interface RootState {
    braintreePaymentReducer: typeof braintreeState;
    adyenPaymentReducer: typeof adyenState;
  }
}

const braintreeRequests: PaymentRequest<typeof braintreeState>[] = [
  {
    watcher: 'generateClientTokenSaga',
    types: [
      types.GENERATE_CLIENT_TOKEN,
      types.GENERATE_CLIENT_TOKEN_SUCCESS,
      types.GENERATE_CLIENT_TOKEN_FAILURE,
    ],
    endpoint: endpoints.generateClientTokenForBraintree,
    body: 'data',
    succeeds: (answer) => isDone(answer) && typeof answer.response === 'string',
    loading: ['isGenerateClientTokenLoading'],
    succeeded: 'generateClientTokenSuccess',
    field: 'token',
  },
  {
    watcher: 'transactionSaleSaga',
    types: [types.TRANSACTION_SALE, types.TRANSACTION_SALE_SUCCESS, types.TRANSACTION_SALE_FAILURE],
    endpoint: endpoints.transactionSale,
    headers: asMember,
    body: 'postBody',
    succeeds: isDone,
    handles: isDecline,
    loading: ['transactionSaleLoading'],
    succeeded: 'transactionSaleSuccess',
    field: 'transactionSale',
  },
  {
    watcher: 'transactionSubmitSaga',
    types: [
      types.TRANSACTION_SUBMIT,
      types.TRANSACTION_SUBMIT_SUCCESS,
      types.TRANSACTION_SUBMIT_FAILURE,
    ],
    endpoint: endpoints.transactionSubmit,
    headers: asMember,
    query: fromPayload,
    loading: ['transactionSubmitLoading'],
    succeeded: 'transactionSubmitSuccess',
    field: 'transactionSubmit',
  },
  {
    watcher: 'transactionVoidSaga',
    types: [types.TRANSACTION_VOID, types.TRANSACTION_VOID_SUCCESS, types.TRANSACTION_VOID_FAILURE],
    endpoint: endpoints.transactionVoid,
    headers: asMember,
    query: fromPayload,
    loading: ['transactionVoidLoading'],
    succeeded: 'transactionVoidSuccess',
    field: 'transactionVoid',
  },
];

const { adyenPayment } = endpoints;
const GATEWAY_TIMEOUT = 504;

const adyenRequests: PaymentRequest<typeof adyenState>[] = [
  {
    watcher: 'getAdyenPaymentMethodsSaga',
    types: [
      types.ADYEN_PAYMENT_METHODS_REQUEST,
      types.ADYEN_PAYMENT_METHODS_SUCCESS,
      types.ADYEN_PAYMENT_METHODS_ERROR,
    ],
    endpoint: adyenPayment.getPaymentMethods,
    body: 'postBody',
    headers: asMember,
    loading: ['adyenPaymentMethodsLoading'],
    field: 'adyenPaymentMethodsResponse',
    failed: 'adyenPaymentMethodsError',
  },
  {
    watcher: 'submitAdyenPaymentSaga',
    types: [
      types.SUBMIT_ADYEN_PAYMENT_REQUEST,
      types.SUBMIT_ADYEN_PAYMENT_SUCCESS,
      types.SUBMIT_ADYEN_PAYMENT_ERROR,
    ],
    endpoint: ({ payload }) =>
      payload.paymentInitiation ? adyenPayment.paymentInitiation : adyenPayment.submitPayment,
    body: 'postBody',
    headers: asMember,
    handles: (status, { payload }) => {
      const { timeoutCallback } = payload as { timeoutCallback?: () => void };
      if (status === GATEWAY_TIMEOUT) notify(timeoutCallback);
      return status === GATEWAY_TIMEOUT || isDecline(status);
    },
    loading: ['submitAdyenPaymentLoading'],
    field: 'submitAdyenPaymentResponse',
    failed: 'submitAdyenPaymentError',
  },
  {
    watcher: 'submitAdditionalAdyenPaymentSaga',
    types: [
      types.SUBMIT_ADDITIONAL_ADYEN_PAYMENT_REQUEST,
      types.SUBMIT_ADDITIONAL_ADYEN_PAYMENT_SUCCESS,
      types.SUBMIT_ADDITIONAL_ADYEN_PAYMENT_ERROR,
    ],
    endpoint: adyenPayment.submitAdditionalPayment,
    body: 'postBody',
    headers: asMember,
    handles: 'all',
    succeeds: ({ status, response }) =>
      status < 400 && response !== null && !('errors' in Object(response)),
    loading: ['submitAdditionalAdyenPaymentLoading'],
    field: 'submitAdditionalAdyenPaymentResponse',
    failed: 'submitAdditionalAdyenPaymentError',
  },
  {
    watcher: 'removeAdeynStoredPaymentSaga',
    types: [
      types.REMOVE_ADYEN_STORED_PAYMENT_REQUEST,
      types.REMOVE_ADYEN_STORED_PAYMENT_SUCCESS,
      types.REMOVE_ADYEN_STORED_PAYMENT_ERROR,
    ],
    endpoint: adyenPayment.removeStoredPayment,
    body: 'postBody',
    query: ({ payload }) => payload.queryProps as object,
    succeeds: isDone,
    handles: 'all',
    loading: ['removeStoredAdeynPaymentLoading'],
    field: 'removeStoredAdeynPaymentResponse',
    failed: 'removeStoredAdeynPaymentError',
  },
];

export const dropInWatchers = [...watchersOf(braintreeRequests), ...watchersOf(adyenRequests)];

export const braintreePaymentReducer = sliceOf(braintreeState, braintreeRequests, {
  [types.BRAINTREE_RESPONSE]: (_state, { payload }: { payload: Partial<DropInResult> }) => ({
    braintreeResponse: payload,
    fetchRecentPaymentMethodLoading: false,
  }),
  [types.SET_FETCH_RECENT_PAYMENT_METHOD_LOADER]: (_state, { payload }: { payload: boolean }) => ({
    fetchRecentPaymentMethodLoading: payload,
  }),
  [types.RESET_BRAINTREE_REDUCER]: () => braintreeState,
});

export const adyenPaymentReducer = sliceOf(adyenState, adyenRequests, {
  [types.ADYEN_PAYMENT_METHODS_RESET]: () => adyenState,
  [types.SUBMIT_ADYEN_PAYMENT_RESET]: () => adyenState,
  [types.SUBMIT_ADDITIONAL_ADYEN_PAYMENT_RESET]: () => adyenState,
  [types.REMOVE_ADYEN_STORED_PAYMENT_RESET]: () => adyenState,
});
