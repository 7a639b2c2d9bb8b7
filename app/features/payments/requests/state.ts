/*
 * Holds the initial values of the payments slice and derives its type from them. They are more
 * than a starting point: a success without a body falls back to the field's value here, as does a
 * failure unless the row keeps the old one, and the resets pick from them too.
 */
import type {
  Bank,
  DgftCard,
  GiftCardBalance,
  PaymentResponse,
  SavedCard,
} from '@/records/payment';

/** For replies that nothing reads from the slice: the caller gets them by its callback. */
const reply: unknown = {};

/**
 * The casts give empty values their later type; a bare `null` would allow nothing else. The fields
 * set to `reply` share one object, so it must never be changed in place.
 */
export const initialState = {
  configuration: [] as Bank[],
  otherWallets: [] as Bank[],
  response: {} as PaymentResponse,
  giftCardbalanceResponse: {} as GiftCardBalance,
  savedCardResponse: [] as SavedCard[] | DgftCard[],
  defaultCardId: '',
  /** From this the progress page computes how long it waits; 0 if the gateway sets no time. */
  paymentTimeout: 0,

  error: false,
  netbankingPaymentFailed: false,
  netbankingConfigurationError: false,
  kBankPaymentFailed: false,
  isLoading: false,
  isNetbankPaymentLoading: false,
  isGetNetBankLoading: false,
  isPaytmPaymentLoading: false,
  isPaytmStatusLoading: false,
  isPhonePayLoading: false,
  isPhonePeStatusLoading: false,
  isPhonePePGStatusLoading: false,
  isWalletsListLoading: false,
  isGooglePayLoading: false,
  isPaygateStatusLoading: false,
  globalpaymentsCreditCardPlaceOrderLoader: false,
  japanPaymentsCreditCardPlaceOrderLoader: false,
  thPaymentsPlaceOrderLoader: false,

  phonePeStatusData: null as unknown,
  paytmStatusData: null as unknown,
  addLumenPayResponse: null as unknown,
  giftCardPayResponse: null as unknown,
  globalPaymentsGeneratedAccessToken: '' as unknown,
  globalPaymentSaveCard: '' as unknown,
  phonePeStatus: reply,
  globalPaymentsInitiatePaymentResponse: reply,
  globalPaymentValidateAdressResponse: reply,
  gloablPaymentIsStore3dsEnabled: reply,
  globalPaymentVerifyCard: reply,
  paymentRequestedResponse: reply,
  dgftCreditCardGenerateTokenResponse: reply,
  dgftApplePayGenerateTokenResponse: reply,
  dgftPaymentAuthorizeResponse: reply,
  dgftDeleteSavedCardDetails: reply,
  kbankChargeResponse: reply,
  kbankConfiguration: reply,
  kbankQROrderResponse: reply,
  kbankDeleteSavedCardDetails: reply,
  trueMoneyWalletGeneratetOTPResponse: reply,
  trueMoneyWalletTranscationRespose: reply,
};

/**
 * Rows name their flags and fields by the keys of this type, so a misspelt one does not compile.
 */
export type PaymentsState = typeof initialState;

/**
 * Adds the slice to the store's type by declaration merging.
 */
declare module '@/store/types' {
  interface RootState {
    paymentsReducer: PaymentsState;
  }
}
