import { paymentWords } from '@/config/sharedConstants/paymentWords';

import type { TenantCode } from '../shared/tenants';

/** How a store takes money. Baskets and orders carry these fields. */
interface StorePayments {
  paymentGateway: string;
  allowedTenders: string[];
  /** A saved card is charged without the gateway's page. */
  isOneClickEnabled: boolean;
  merchantAccount?: string;
  phonePeMerchantId?: string;
}

const { creditCard, payByCash, giftCard, googlePay, applePay } = paymentWords;

/** India's names are its own: the texts of `tenderWords.json` tell the app what they stand for. */
export const NET_BANKING = 'NetBanking';

/** The gateway knows no such account, and answers its list of methods with status 403. */
export const CLOSED_MERCHANT_ACCOUNT = 'VynClosed';

const inCountry: Record<TenantCode, Pick<StorePayments, 'paymentGateway' | 'allowedTenders'>> = {
  au: { paymentGateway: 'braintree', allowedTenders: [creditCard, googlePay, applePay, 'paypal'] },
  ca: { paymentGateway: 'globalpayment', allowedTenders: [creditCard, payByCash] },
  za: { paymentGateway: 'paygate', allowedTenders: [creditCard, payByCash] },
  in: {
    paymentGateway: 'billdesk',
    allowedTenders: [
      ...['UPI', googlePay, 'phonepe', 'paytm', creditCard, NET_BANKING, 'other-wallet'],
      ...[giftCard, payByCash],
    ],
  },
  jp: {
    paymentGateway: 'japanpayments',
    allowedTenders: ['dgft-credit-card', 'dgft-applepay', 'canal', giftCard, payByCash],
  },
  th: {
    paymentGateway: 'thailandPayments',
    allowedTenders: [creditCard, 'qrpay', 'truemoneywallet', payByCash],
  },
};

const adyen = { paymentGateway: 'adyen', allowedTenders: [creditCard, googlePay, applePay] };

/** The stores that differ from their country. Those numbered 108 never close. */
const atStore: Record<string, Partial<StorePayments>> = {
  AU108: { ...adyen, merchantAccount: 'VynAU108' },
  AU112: { ...adyen, merchantAccount: CLOSED_MERCHANT_ACCOUNT },
  IN108: {
    paymentGateway: 'phonepe',
    allowedTenders: ['phonepe', 'upi-intent-flow', giftCard, payByCash],
    phonePeMerchantId: 'VYNIN108',
  },
  ZA108: { isOneClickEnabled: true },
};

export const paymentsAt = (tenantCode: TenantCode, storeId: string): StorePayments =>
  structuredClone({ isOneClickEnabled: false, ...inCountry[tenantCode], ...atStore[storeId] });
