import { askSheet, hasTestSheets } from '@/platform/paymentKits/testSheet';
import { record } from '@/platform/recorder';

/** The kit that takes the payment and knows which card networks it can charge. */
export type ApplePayKit = 'ApplePaymentsModule' | 'VynBraintreeDropIn';

export interface ApplePayRequest {
  merchantIdentifier?: string;
  merchantName?: string;
  countryCode: string;
  currencyCode: string;
  /** Major units. */
  orderTotal: string;
  supportedNetworks: string[];
}

const networks = ['visa', 'masterCard', 'amex', 'jcb'];

export async function applePaySupportedNetworks(kit: ApplePayKit): Promise<string[]> {
  record('applePay', 'supportedNetworks', kit);
  return hasTestSheets ? networks : [];
}

/** Gives nothing when the customer closes the sheet. */
export const initiateApplePay = (request: ApplePayRequest) =>
  askSheet<{ paymentData: string; paymentMethod: { network: string } }>('applepay', request);
