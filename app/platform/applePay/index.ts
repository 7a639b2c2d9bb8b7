import { record } from '@/platform/recorder';

/** The kit that takes the payment and knows which card networks it can charge. */
export type ApplePayKit = 'ApplePaymentsModule' | 'VynBraintreeDropIn';

const networks = ['visa', 'masterCard', 'amex', 'jcb'];

export async function applePaySupportedNetworks(kit: ApplePayKit): Promise<string[]> {
  record('applePay', 'supportedNetworks', kit);
  return networks;
}
