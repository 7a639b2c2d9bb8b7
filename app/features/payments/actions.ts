/*
 * Gives each payment request and each reset its action creator, grouped by the country or the
 * setting that uses it. Requests are made by handing one action type to `creator` as the module
 * loads, so their arguments and contents are settled in the requests table and not here. Resets
 * are written out by hand: they take no arguments and return an object with nothing but a type.
 * Nothing is sent until a caller dispatches the result.
 */
import * as types from '@/store/actionTypes';

import { creator } from './requests/table';

// ---- India, and South Africa
export const getNetbankingConfigurations = creator(types.GET_NETBANKING_CONFIGURATIONS);
/**
 * The export and its type do not share their wording here, nor in several lines below, so search
 * for the type constant to find what handles an action.
 */
export const getOtherWalletsList = creator(types.FETCH_OTHER_WALLETS_LIST);
export const payUsingNetbanking = creator(types.PAYMENT_USING_NETBANKING);
export const getPaytmToken = creator(types.GET_PAYTM_TOKEN_CALL);
export const payUsingPhonePe = creator(types.PAYMENT_USING_PHONEPE);
/**
 * Has types of its own for payment and status, apart from those of `payUsingPhonePe` and
 * `checkPhonePeStatus`. The store also keeps a separate loading flag for each status check, which
 * `WalletWait` reads, so the two pairs must not be mixed.
 */
export const payUsingPhonePePG = creator(types.PAYMENT_USING_PHONEPEPG);
export const phonePePGPaymentStatus = creator(types.PHONEPEPG_PAYMENT_STATUS);
export const payUsingGooglePay = creator(types.PAYMENT_USING_GOOGLEPAY);
export const checkPhonePeStatus = creator(types.PHONEPE_STATUS_CHECK);
export const checkPaytmStatus = creator(types.PAYTM_STATUS_CHECK);
/** @public */
export const paymentForAddLumen = creator(types.PAYMENT_FOR_ADDLUMEN);
/** @public */
export const paymentForGiftCard = creator(types.PAYMENT_FOR_GIFTCARD);
/**
 * Without a payload, this can tell the store that a reset is wanted but not for which payment or
 * wallet.
 */
export const resetPaymentStatus = () => ({ type: types.RESET_PAYMENT_STATUS });

// ---- Canada
export const deleteSavedCard = creator(types.DELETE_SAVED_CARD);
/** @public */
export const globalPaymentsGenerateToken = creator(types.GLOBALPAYMENTS_GENERATE_TOKEN);
/** @public */
export const globalpaymentsInitiatePayment = creator(types.GLOBALPAYMENTS_INITIATE_PAYMENT_CALL);
/** @public */
export const globalpaymentsAddressValidate = creator(types.GLOBALPAYMENTS_VALIDATE_ADDRESSS);
/**
 * An action creator like its neighbours, despite the capital letter. Its type begins with
 * GLOBALPAYMENT, while the token and initiation types begin with GLOBALPAYMENTS, so a search for
 * the longer prefix passes it by.
 */
export const GlobalpaymentSaveCard = creator(types.GLOBALPAYMENT_SAVE_CARD);
/** @public */
export const gpIsStore3dsEnabled = creator(types.GLOBALPAYMENT_IS_STORE_3DS_ENABLED);
/** @public */
export const globalPaymentsVerifyCard = creator(types.GLOBALPAYMENT_VERIFY_CARD);

// ---- Japan
export const getPaymentRequestedData = creator(types.PAYMENT_REQUESTED_CALL);
export const dgftCreditCardGenerateToken = creator(types.DGFT_CREDITCARD_GENERATE_TOKEN);
/** @public */
export const dgftApplePayGenerateToken = creator(types.DGFT_APPLEPAY_GENERATE_TOKEN);
export const dgftAuthorizePayment = creator(types.DGFT_PAYMENT_AUTHORIZE_CALL);
/**
 * Not interchangeable with `checkGiftCardBalance` further down: that one sends
 * CHECK_GIFTCARD_BALANCE, a different type.
 */
export const giftCardBalance = creator(types.GIFTCARD_BALANCE_CALL);
export const getDgftSavedCardDetails = creator(types.DGFT_GET_SAVED_CARD_CALL);
/**
 * Deleting a saved card has a separate type here, for Kbank and for Adyen, beside the general
 * DELETE_SAVED_CARD. A new caller has to choose the one that belongs to the provider holding the
 * card.
 */
export const deleteDgftCardDetails = creator(types.DGFT_DELETE_SAVED_CARD_CALL);

// ---- Thailand
export const getKbankConfiguration = creator(types.KBANK_GET_CONFIGURATIONS);
export const kbankChargePayment = creator(types.KBANK_CHARGE_PAYMENT);
export const fetchKbankQROrderID = creator(types.KBANK_QR_FETCH_ORDER_ID);
export const kbankGetSavedCards = creator(types.KBANK_GET_SAVED_CARDS);
export const deleteKbankSavedCards = creator(types.DELETE_KBANK_SAVED_CARD);
export const trueMoneyWalletGenetateOtp = creator(types.TRUE_MONEY_WALLET_GENERATE_OTP);
/**
 * The configuration and the QR order id have a reset each, so a page can drop the id of one QR
 * payment without asking for the configuration to be dropped too.
 */
export const resetKbankConfiguration = () => ({ type: types.KBANK_RESET_CONFIGURATION });
export const resetKbankQrOrderId = () => ({ type: types.KBANK_RESET_QR_ORDER_ID });

// ---- Australia
export const generateClientToken = creator(types.GENERATE_CLIENT_TOKEN);
export const transactionSale = creator(types.TRANSACTION_SALE);
/** @public */
export const transactionSubmit = creator(types.TRANSACTION_SUBMIT);
/** @public */
export const transactionVoid = creator(types.TRANSACTION_VOID);
export const braintreeResponse = creator(types.BRAINTREE_RESPONSE);
export const adyenPaymentMethodsRequest = creator(types.ADYEN_PAYMENT_METHODS_REQUEST);
export const submitAdyenPaymentRequest = creator(types.SUBMIT_ADYEN_PAYMENT_REQUEST);
/**
 * A payment with Adyen can need a further step from the customer, such as a bank's confirmation.
 * What comes out of that step travels under this type, apart from the first submission.
 */
export const submitAdditionalAdyenPaymentRequest = creator(
  types.SUBMIT_ADDITIONAL_ADYEN_PAYMENT_REQUEST,
);
export const removeAdyenStoredPaymentsRequest = creator(types.REMOVE_ADYEN_STORED_PAYMENT_REQUEST);
export const submitAdyenPaymentReset = () => ({ type: types.SUBMIT_ADYEN_PAYMENT_RESET });

// ---- Gift cards
export const giftCardAction = creator(types.PAYMENT_USING_GIFTCARD);
export const checkGiftCardBalance = creator(types.CHECK_GIFTCARD_BALANCE);
/** @public */
export const getGiftCardDetails = creator(types.GET_GIFTCARD_DETAILS);
export const getContentGiftCardCall = creator(types.GET_GIFTCARD_CONTENT);
export const giftCardPurchaseService = creator(types.GIFTCARD_PURCHASE);
export const giftCardPurchaseStatusAction = creator(types.GIFTCARD_PURCHASE_STATUS);
/**
 * This and the three resets after it have four different types. Dispatching one does not dispatch
 * the others, so a page that wants both the purchase and its status cleared has to send both.
 */
export const resetGiftCardTransactionAction = () => ({ type: types.RESET_GIFT_CARD_TRANSACTION });
export const clearGiftcardBalanceAction = () => ({ type: types.CLEAR_GIFTCARD_BALANCE });
export const resetPurchaseAction = () => ({ type: types.RESET_PURCHASE });
export const resetGiftCardPurchaseStatusAction = () => ({ type: types.RESET_PURCHASE_STATUS });

// ---- When this app runs inside a wallet's app
/** @public */
export const googleSpotInitiatePayment = creator(types.GOOGLE_SPOT.INITIATE_PAYMENT_REQUEST);
/** @public */
export const googleSpotValidateResponse = creator(types.GOOGLE_SPOT.VALIDATE_RESPONSE);
/** @public */
export const googleSpotCheckTransactionStatus = creator(types.GOOGLE_SPOT.CHECK_TRANSACTION_STATUS);
/** @public */
export const resetGoogleSpotPayments = () => ({ type: types.GOOGLE_SPOT.RESET_PAYMENTS });
/** @public */
export const initiatePaytmMiniAppTransaction = creator(types.PAYTM_MINIAPP_INITIATE_TRANSACTION);
/** @public */
export const checkPaytmMiniAppPaymentStatus = creator(types.PAYTM_MINIAPP_STATUS_CHECK);
/** @public */
export const initiatePhonepeSwitchTransaction = creator(types.PHONEPE_SWITCH_INITIATE_TRANSACTION);
/** @public */
export const checkPhonepeSwitchPaymentStatus = creator(types.PHONEPE_SWITCH_STATUS_CHECK);
/** @public */
export const resetMiniAppPaymentReducer = () => ({ type: types.MINIAPP_PAYMENT_STATUS_RESET });
