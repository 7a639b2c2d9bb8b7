// ---- Parts of the addresses with which payment pages end
export const paymentSuccess = 'payment-success';
export const paymentFailure = 'payment-failure';
export const dgftPaymentStatusCheck = 'dgft-payment-status-check';
export const orderProcessing = 'order-processing';
/**
 * With a slash where `paymentSuccess` has a hyphen, so a search for one in an address does not
 * find the other.
 */
export const globalPaymentSuccess = 'payment/success';
export const globalPaymentFailure = 'payment/failure';
/**
 * Does not contain "payment/failure", since "validation" stands between the two words; it has to
 * be looked for separately.
 */
export const globalPaymentValidationFailed = 'payment/validation/failure';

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
/**
 * The two success codes differ in form as well as in value, so a comparison with one does not
 * recognise the other.
 */
export const paytmAppSuccess = 'PYTM_103';
export const paytmWebSuccess = 'TXN_SUCCESS';
export const paytmUriScheme = 'paytm';

/**
 * Types without a weight count as 1, so HTML comes before XML at 0.9, anything else at 0.8 and a
 * signed exchange at 0.7.
 */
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
