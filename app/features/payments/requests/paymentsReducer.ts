/*
 * Builds the payments slice from the rows of India and of the cards. Entries written by hand cover
 * the polls, which have no row, and changes that a row cannot express, and they replace a row's
 * change for the same action type.
 */
import type { KbankCards } from '@/records/payment';
import * as types from '@/store/actionTypes';

import { cardRequests } from './cards';
import { indiaRequests } from './india';
import { initialState, type PaymentsState } from './state';
import { pick, sliceOf } from './table';

/**
 * Where two rows share an action type, the later row's change wins.
 */
export const paymentRequests = [...indiaRequests, ...cardRequests];

type Replied<Reply = unknown> = { response?: Reply };

/**
 * Serves both outcomes, so the slice tells them apart by the reply alone.
 */
const phonePeEnds = (_state: PaymentsState, { response }: Replied) => ({
  isPhonePeStatusLoading: false,
  phonePeStatusData: response,
});
const paytmEnds = (_state: PaymentsState, { response }: Replied) => ({
  isPaytmStatusLoading: false,
  paytmStatusData: response,
});

/**
 * Saved cards, bank lists and the timeout outlive an attempt and are left out. The poll loaders
 * must be listed: a poll ended by the reset puts no success or failure action that would lower
 * them.
 */
const ofOneAttempt = pick(
  initialState,
  'response',
  'netbankingPaymentFailed',
  'netbankingConfigurationError',
  'isNetbankPaymentLoading',
  'isGetNetBankLoading',
  'isPaygateStatusLoading',
  'isPhonePeStatusLoading',
  'isPaytmStatusLoading',
  'phonePeStatusData',
  'paytmStatusData',
  'addLumenPayResponse',
  'giftCardPayResponse',
  'globalPaymentsGeneratedAccessToken',
  'globalPaymentSaveCard',
  'globalPaymentsInitiatePaymentResponse',
  'globalPaymentValidateAdressResponse',
  'paymentRequestedResponse',
  'dgftCreditCardGenerateTokenResponse',
  'dgftApplePayGenerateTokenResponse',
  'dgftPaymentAuthorizeResponse',
  'kbankChargeResponse',
);

export const paymentsReducer = sliceOf(initialState, paymentRequests, {
  // Replaces the row's start, so it has to raise the loader itself. Without a timeout it stores 0,
  // lest the last payment's time remain.
  [types.PAYMENT_USING_PHONEPEPG]: (
    _state,
    { payload }: { payload: { paymentTimeout?: number } },
  ) => ({ isPhonePayLoading: true, paymentTimeout: payload.paymentTimeout ?? 0 }),
  [types.PHONEPE_STATUS_CHECK]: () => ({ isPhonePeStatusLoading: true }),
  [types.PHONEPE_STATUS_CHECK_SUCCESS]: phonePeEnds,
  [types.PHONEPE_STATUS_CHECK_FAILURE]: phonePeEnds,
  [types.PAYTM_STATUS_CHECK]: () => ({ isPaytmStatusLoading: true }),
  [types.PAYTM_STATUS_CHECK_SUCCESS]: paytmEnds,
  [types.PAYTM_STATUS_CHECK_FAILURE]: paytmEnds,
  // Splits one reply into two fields, where a row can fill just one.
  [types.KBANK_GET_SAVED_CARDS_SUCCESS]: (_state, { response }: Replied<KbankCards>) => ({
    isLoading: false,
    thPaymentsPlaceOrderLoader: false,
    savedCardResponse: response?.cards ?? [],
    defaultCardId: response?.defaultCardId ?? '',
  }),
  [types.KBANK_RESET_CONFIGURATION]: () =>
    pick(initialState, 'kbankConfiguration', 'kBankPaymentFailed'),
  [types.KBANK_RESET_QR_ORDER_ID]: () =>
    pick(initialState, 'kbankQROrderResponse', 'kBankPaymentFailed'),
  [types.RESET_PAYMENT_STATUS]: () => ofOneAttempt,
});
