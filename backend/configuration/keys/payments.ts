/*
 * Turns origin and tenant into payment settings: the addresses grow from one shared base, while
 * merchant names, modes and time limits are fixed texts.
 */
import type { Keys, KeySource } from '..';

/** Payment providers: all of them are pages and routes of this back end. */
export function paymentKeys({ origin, tenantCode }: KeySource): Keys {
  // Keep /payments/ at the start of the path: noteRequests leaves out the bodies of calls whose
  // address begins so. For tenant th the base ends in /payments/th.
  const payments = `${origin}/payments/${tenantCode}`;
  // PAYTM_CALLBACK ends in an open query parameter, so the value of ORDER_ID belongs right behind
  // it.
  return {
    PAYMENT_TEST_SHEETS_URL: `${payments}/sheets`,
    GLOBAL_PAYMENTS_VERIFICATION_URL: `${payments}/global-payments/verifications`,
    GLOBAL_PAYMENTS_TRANSACTIONS_URL: `${payments}/global-payments/transactions`,
    dgftCreditCardTokenGenerationUrl: `${payments}/dgft/tokens`,
    DGFT_MERCHANT_ID: 'merchant.vyn.development',
    DGFT_MERCHANT_NAME: 'Vyn',
    APPLE_PAY_SUPPORTED_NETWORKS: 'visa,masterCard,amex,jcb',
    RN_ADYEN_ENVIRONMENT: 'test',
    RN_ADYEN_CLIENT_KEY: 'test_development',
    RN_ADYEN_APPLEPAY_MERCHANT_ID: 'merchant.vyn.development',
    BRAINTREE_MERCHANT_ID: 'merchant.vyn.development',
    BRAINTREE_MERCHANT_NAME: 'Vyn',
    BILLDESK_BASE_URL: `${payments}/billdesk`,
    KBANK_CC_PAYMENTS_SCRIPT_URL: `${payments}/kbank/card.js`,
    KBANK_QR_PAYMENTS_SCRIPT_URL: `${payments}/kbank/qr.js`,
    KBANK_PAYMENTS_CONFIG_SCRIPT_URL: `${payments}/kbank/config.js`,
    PAYTM_CALLBACK: `${payments}/paytm/callback?ORDER_ID=`,
    PAYTM_IS_STAGING: 'true',
    PHONEPE_SDK_ENVIRONMENT: 'SANDBOX',
    PHONEPEPG_TIMEOUT_SEC: '300',
  };
}
