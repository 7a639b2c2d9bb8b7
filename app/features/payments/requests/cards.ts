import endpoints from '@/api/endpoints';
import { type Answer, isGone } from '@/api/worker';
import { tmwOtpPaymentErrorCode } from '@/config/appConstants';
import * as types from '@/store/actionTypes';

import type { PaymentsState } from './state';
import { asMember, fromPayload, hasField, isDecline, isDone, type PaymentRequest } from './table';

type Request = PaymentRequest<PaymentsState>;

const plain = {
  succeeds: isDone,
  loading: ['isLoading'],
  failed: 'error',
} satisfies Partial<Request>;
const canada = {
  ...plain,
  loading: ['isLoading', 'globalpaymentsCreditCardPlaceOrderLoader'],
} satisfies Partial<Request>;
const japan = {
  ...plain,
  loading: ['isLoading', 'japanPaymentsCreditCardPlaceOrderLoader'],
} satisfies Partial<Request>;
const bank = {
  succeeds: isDone,
  loading: ['isLoading', 'thPaymentsPlaceOrderLoader'],
} satisfies Partial<Request>;
const bankPayment = {
  ...bank,
  body: 'data',
  handles: isDecline,
  failed: 'kBankPaymentFailed',
} satisfies Partial<Request>;

/** A card that the service no longer has was deleted by an earlier try, whose answer was lost. */
const deletion = {
  succeeds: (answer: Answer) => isDone(answer) || (answer.status === 404 && isGone(answer)),
  handles: (status: number) => status === 404,
} satisfies Partial<Request>;

const { invalidAccount, invalidOTP, lowBalance } = tmwOtpPaymentErrorCode;
/** The wallet's error codes for a phone number from which it cannot pay. */
export const walletRefusals: string[] = [invalidAccount, invalidOTP, lowBalance];

const wallet = {
  body: 'data',
  succeeds: isDone,
  refusal: (body) => (body as { errors?: { code?: string }[] } | null)?.errors?.[0]?.code,
  loading: ['thPaymentsPlaceOrderLoader'],
} satisfies Partial<Request>;

export const cardRequests: Request[] = [
  // ---- Saved cards, and Global Payments
  {
    watcher: 'deleteSavedCardSaga',
    types: [
      types.DELETE_SAVED_CARD,
      types.DELETE_SAVED_CARD_SUCCESS,
      types.DELETE_SAVED_CARD_FAILURE,
    ],
    endpoint: endpoints.deleteSavedCard,
    ...plain,
    ...deletion,
    headers: asMember,
    query: fromPayload,
  },
  {
    watcher: 'globalPaymentsGenerateTokenSaga',
    types: [
      types.GLOBALPAYMENTS_GENERATE_TOKEN,
      types.GLOBALPAYMENTS_GENERATE_TOKEND_SUCCESS,
      types.GLOBALPAYMENTS_GENERATE_TOKEND_FAILURE,
    ],
    endpoint: endpoints.globalPaymentsGenerateToken,
    ...canada,
    query: fromPayload,
    field: 'globalPaymentsGeneratedAccessToken',
    staysOnFailure: true,
  },
  {
    watcher: 'globalpaymentsInitiatePaymentSaga',
    types: [
      types.GLOBALPAYMENTS_INITIATE_PAYMENT_CALL,
      types.GLOBALPAYMENTS_INITIATE_PAYMENT_CALL_SUCCESS,
      types.GLOBALPAYMENTS_INITIATE_PAYMENT_CALL_FAILED,
    ],
    endpoint: endpoints.globalPaymentsInitiatePayment,
    ...canada,
    body: 'data',
    field: 'globalPaymentsInitiatePaymentResponse',
  },
  {
    watcher: 'globalpaymentsAddressValidateSaga',
    types: [
      types.GLOBALPAYMENTS_VALIDATE_ADDRESSS,
      types.GLOBALPAYMENTS_VALIDATE_ADDRESSS_SUCCESS,
      types.GLOBALPAYMENTS_VALIDATE_ADDRESSS_FAILURE,
    ],
    endpoint: endpoints.gloablPaymentAddress,
    ...canada,
    headers: ({ payload }) => ({ 'X-GP-Version': String(payload.gpVersion) }),
    body: 'address',
    field: 'globalPaymentValidateAdressResponse',
  },
  {
    watcher: 'gpIsStore3dsEnabledSaga',
    types: [
      types.GLOBALPAYMENT_IS_STORE_3DS_ENABLED,
      types.GLOBALPAYMENT_IS_STORE_3DS_ENABLED_SUCCESS,
      types.GLOBALPAYMENT_IS_STORE_3DS_ENABLED_FAILURE,
    ],
    endpoint: endpoints.gloablPaymentIsStore3dsEnabled,
    ...canada,
    query: fromPayload,
    field: 'gloablPaymentIsStore3dsEnabled',
  },
  {
    watcher: 'gpSavecardSaga',
    types: [
      types.GLOBALPAYMENT_SAVE_CARD,
      types.GLOBALPAYMENT_SAVE_CARD_SUCCESS,
      types.GLOBALPAYMENT_SAVE_CARD_FAILUR,
    ],
    endpoint: endpoints.gloablPaymentSaveCard,
    ...plain,
    body: 'savecard',
    handles: 'all',
    field: 'globalPaymentSaveCard',
  },
  {
    watcher: 'gpCardVerifySaga',
    types: [
      types.GLOBALPAYMENT_VERIFY_CARD,
      types.GLOBALPAYMENT_VERIFY_CARD_SUCCESS,
      types.GLOBALPAYMENT_VERIFY_CARD_FAILURE,
    ],
    endpoint: endpoints.gloablPaymentVerifyCard,
    ...plain,
    body: 'cardDetails',
    field: 'globalPaymentVerifyCard',
  },

  // ---- Japan
  {
    watcher: 'paymentRequestedSaga',
    types: [
      types.PAYMENT_REQUESTED_CALL,
      types.PAYMENT_REQUESTED_SUCCESS,
      types.PAYMENT_REQUESTED_FAILED,
    ],
    endpoint: endpoints.paymentRequested,
    ...japan,
    body: 'data',
    handles: isDecline,
    field: 'paymentRequestedResponse',
  },
  {
    watcher: 'dgftCreditCardGenerateTokenSaga',
    types: [
      types.DGFT_CREDITCARD_GENERATE_TOKEN,
      types.DGFT_CREDITCARD_GENERATE_TOKEND_SUCCESS,
      types.DGFT_CREDITCARD_GENERATE_TOKEND_FAILURE,
    ],
    endpoint: endpoints.dgftCreditCardGenerateToken,
    ...japan,
    headers: () => null,
    body: 'data',
    handles: isDecline,
    field: 'dgftCreditCardGenerateTokenResponse',
  },
  {
    watcher: 'dgftApplePayGenerateTokenSaga',
    types: [
      types.DGFT_APPLEPAY_GENERATE_TOKEN,
      types.DGFT_APPLEPAY_GENERATE_TOKEN_SUCCESS,
      types.DGFT_APPLEPAY_GENERATE_TOKEN_FAILURE,
    ],
    endpoint: endpoints.dgftApplePayGenerateToken,
    ...plain,
    headers: () => null,
    body: 'validationurl',
    field: 'dgftApplePayGenerateTokenResponse',
  },
  {
    watcher: 'dgftPaymentAuthorizeSaga',
    types: [
      types.DGFT_PAYMENT_AUTHORIZE_CALL,
      types.DGFT_PAYMENT_AUTHORIZE_SUCCESS,
      types.DGFT_PAYMENT_AUTHORIZE_FAILED,
    ],
    endpoint: endpoints.dgftAuthorizePayment,
    ...japan,
    query: fromPayload,
    body: 'data',
    handles: isDecline,
    field: 'dgftPaymentAuthorizeResponse',
  },
  {
    watcher: 'getDgftSavedCardDetailsSaga',
    types: [
      types.DGFT_GET_SAVED_CARD_CALL,
      types.DGFT_GET_SAVED_CARD_SUCCESS,
      types.DGFT_GET_SAVED_CARD_FAILED,
    ],
    endpoint: endpoints.getDgftSavedCardDetails,
    ...japan,
    query: fromPayload,
    handles: 'all',
    field: 'savedCardResponse',
  },
  {
    watcher: 'deleteDgftCardDetailsSaga',
    types: [
      types.DGFT_DELETE_SAVED_CARD_CALL,
      types.DGFT_DELETE_SAVED_CARD_SUCCESS,
      types.DGFT_DELETE_SAVED_CARD_FAILED,
    ],
    endpoint: endpoints.deleteDgftSavedCardDetails,
    ...japan,
    ...deletion,
    query: fromPayload,
    field: 'dgftDeleteSavedCardDetails',
  },
  {
    watcher: 'giftCardBalanceSaga',
    types: [
      types.GIFTCARD_BALANCE_CALL,
      types.GIFTCARD_BALANCE_SUCCESS,
      types.GIFTCARD_BALANCE_FAILED,
    ],
    endpoint: endpoints.giftCardBalance,
    succeeds: isDone,
    body: {},
    loading: ['isLoading'],
    field: 'giftCardbalanceResponse',
  },

  // ---- Thailand
  {
    watcher: 'kbankGetConfigurationSaga',
    types: [
      types.KBANK_GET_CONFIGURATIONS,
      types.KBANK_GET_CONFIGURATIONS_SUCCESS,
      types.KBANK_GET_CONFIGURATIONS_FAILURE,
    ],
    endpoint: endpoints.kbankFetchConfiguration,
    ...bankPayment,
    field: 'kbankConfiguration',
  },
  {
    watcher: 'kBankChargePaymentSaga',
    types: [
      types.KBANK_CHARGE_PAYMENT,
      types.KBANK_CHARGE_PAYMENT_SUCCESS,
      types.KBANK_CHARGE_PAYMENT_FAILURE,
    ],
    endpoint: endpoints.kbankChargePayment,
    ...bankPayment,
    field: 'kbankChargeResponse',
  },
  {
    watcher: 'kbankFetchQROrderIDSaga',
    types: [
      types.KBANK_QR_FETCH_ORDER_ID,
      types.KBANK_QR_FETCH_ORDER_ID_SUCCESS,
      types.KBANK_QR_FETCH_ORDER_ID_FAILURE,
    ],
    endpoint: endpoints.kbankFetchQROrderID,
    ...bankPayment,
    succeeds: hasField('qrOrderId'),
    field: 'kbankQROrderResponse',
  },
  {
    watcher: 'getKbankSavedCardDetailsSaga',
    types: [
      types.KBANK_GET_SAVED_CARDS,
      types.KBANK_GET_SAVED_CARDS_SUCCESS,
      types.KBANK_GET_SAVED_CARDS_FAILURE,
    ],
    endpoint: endpoints.kbankGetSavedCardDetails,
    ...bank,
    query: fromPayload,
    handles: 'all',
    field: 'savedCardResponse',
  },
  {
    watcher: 'deleteKbankCardDetailsSaga',
    types: [
      types.DELETE_KBANK_SAVED_CARD,
      types.DELETE_KBANK_SAVED_CARD_SUCCESS,
      types.DELETE_KBANK_SAVED_CARD_FAILURE,
    ],
    endpoint: endpoints.deleteKbankSavedCardDetails,
    ...bank,
    ...deletion,
    query: fromPayload,
    field: 'kbankDeleteSavedCardDetails',
  },
  {
    watcher: 'trueMoneyWalletGenerateOTPSaga',
    types: [
      types.TRUE_MONEY_WALLET_GENERATE_OTP,
      types.TRUE_MONEY_WALLET_GENERATE_OTP_SUCCESS,
      types.TRUE_MONEY_WALLET_GENERATE_OTP_ERROR,
    ],
    endpoint: endpoints.trueMoneyWalletGenerateOTP,
    ...wallet,
    handles: walletRefusals,
    field: 'trueMoneyWalletGeneratetOTPResponse',
  },
  {
    watcher: 'trueMoneyWalletTransactionSaga',
    types: [
      types.TRUE_MONEY_WALLET_TRANSACTION,
      types.TRUE_MONEY_WALLET_TRANSACTION_SUCCESS,
      types.TRUE_MONEY_WALLET_TRANSACTION_ERROR,
    ],
    endpoint: endpoints.trueMoneyWalletTransaction,
    ...wallet,
    handles: 'all',
    field: 'trueMoneyWalletTranscationRespose',
  },
];
