import { askSheet, sheetAddress } from './testSheet';

export interface DropInResult {
  nonce: string;
  deviceData: string;
  /** A card's brand, or the wallet. */
  type: string;
  description: string;
}

export interface DropInOptions {
  clientToken: string;
  merchantIdentifier?: string;
  merchantName?: string;
  countryCode: string;
  currencyCode: string;
  /** Major units. */
  orderTotal: string;
  googlePay: boolean;
  applePay: boolean;
  payPal: boolean;
  cardDisabled: boolean;
  supportedNetworks: string[];
  vaultManager: boolean;
  darkTheme: boolean;
}

export const USER_CANCELLED = 'USER_CANCELLED';

export const VynBraintreeDropIn = {
  async show(options: DropInOptions): Promise<DropInResult> {
    const result = await askSheet<DropInResult>('braintree', options);
    if (!result) throw Object.assign(new Error('The sheet was closed'), { code: USER_CANCELLED });
    return result;
  },

  /** Rejects when the customer has none. */
  async fetchMostRecentPaymentMethod(values: { clientToken: string }): Promise<DropInResult> {
    const reply = await fetch(sheetAddress('braintree/recent', values));
    const result = (await reply.json()) as Partial<DropInResult>;
    if (!result.nonce) throw new Error('No recent payment method');
    return result as DropInResult;
  },
};
