// ---- Parts of the addresses with which payment pages end
export const paymentSuccess = 'payment-success';
export const paymentFailure = 'payment-failure';
export const dgftPaymentStatusCheck = 'dgft-payment-status-check';
export const orderProcessing = 'order-processing';
export const globalPaymentSuccess = 'payment/success';
export const globalPaymentFailure = 'payment/failure';
export const globalPaymentValidationFailed = 'payment/validation/failure';
export const reorder = 'reorder';
export const cardNotVerified = 'NOT_VERIFIED';

// ---- What gateways and wallets answer, and what they are sent
export const KBANK_CONSTANTS = {
  authorized: 'Authorized',
  preAuthorized: 'Pre-Authorized',
  success: 'success',
  fail: 'fail',
  kBankFailureMsg: 'Invalid Card Number',
  declined: 'Declined',
} as const;
export const WEBVIEW_ACTIONS = {
  paymentToken: 'paymentToken',
  dynamicHeight: 'dynamicHeight',
  kbankQRCloseClicked: 'kbankQRCloseClicked',
} as const;
export const paytmAppSuccess = 'PYTM_103';
export const paytmWebSuccess = 'TXN_SUCCESS';
export const paytmUriScheme = 'paytm';

export const UPI_INTENT_PACKAGES = { phonepe: 'PHONEPE', gpay: 'GPAY', paytm: 'PAYTM' } as const;
export const UPI_INTENT_FLOW = 'upi-intent-flow';
export const UPI_INTENT = 'UPI_INTENT';
export const PAY_PAGE = 'PAY_PAGE';

export const SANDBOX = 'SANDBOX';
export const PHONEPE_SANDBOX_SIMULATOR_PACKAGE = 'com.phonepe.simulator';
export const PHONEPE_SANDBOX_SIMULATOR_APP_NAME = 'phonepe simulator';
/** Milliseconds. */
export const DEFAULT_PHONEPE_TIMEOUT = 30000;

export const adyenDropIn = 'dropin';
/** Milliseconds. */
export const ADYEN_DISMISS_DELAY = 200;
export const ADYEN_CANCELED_BY_SHOPPER = 'canceledByShopper';
export const scheme = 'scheme';

export const FAILURE = 'failure';
export const creditCard = 'credit-card';
export const applepay = 'applepay';
export const DGFTCREDITCARD = 'dgft-credit-card';
export const DGFT_CREDIT_CARD_ACCEPT_PARAM =
  'text/html, application/xhtml+xml, application/xml; q=0.9, image/avif, image/webp, image/apng, */*; q=0.8, application/signed-exchange;v=b3;q=0.7';
/** Configuration keys. */
export const DGFT_MERCHANT_ID = 'DGFT_MERCHANT_ID';
export const DGFT_MERCHANT_NAME = 'DGFT_MERCHANT_NAME';
export const APPLE_PAY_SUPPORTED_NETWORKS = 'APPLE_PAY_SUPPORTED_NETWORKS';

export const GP_PWA_COMPONENT = '/payment/true';
export const GP_ADD_NEWCARD_PWA_COMPONENT = '/addnewcard/true';
export const AMEXID = 'AmExID';
export const amexCardType = 'american-express';
export const POINT_PONTA = 'point-ponta';
export const POINT_RAKUTEN = 'point-rakuten';
export const CANAL = 'canal';
export const CANALSERVICEMODE = '02';

// ---- Cards and gift cards
export const InActive = 'InActive';
export const GIFTCARD = 'Gift Card Refund';
export const IMAGE_AFTER_TEXT_FORMAT = 'Image after text';
export const TEXT_AFTER_IMAGE_FORMAT = 'Text after image';
export const CREDITCARDFORMAT = 'x - ';
/** Stands before a two-digit expiry year. */
export const appendYear = '20';
export const cardInfoKeys = {
  name: 'name',
  mmdd: 'mmdd',
  cvv: 'cvv',
  postalCode: 'postalCode',
  cardNumber: 'cardNumber',
} as const;
export const giftCardInfoKeys = {
  name: 'name',
  pin: 'pin',
  cvv: 'cvv',
  postalCode: 'postalCode',
  cardNumber: 'cardNumber',
} as const;

export const VYN = 'vyn';
