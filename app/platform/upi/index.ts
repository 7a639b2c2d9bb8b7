import { askSheet, hasTestSheets } from '@/platform/paymentKits/testSheet';
import type { PaymentResponse } from '@/records/payment';

/** Whether Google Pay can take a UPI payment on this device. */
export const isAppUpiReady = async (): Promise<boolean> => hasTestSheets;

/** Calls back once, with a JSON text whose `transactionStatus` tells the outcome. */
export function launchGPay(
  currency: string,
  { allowedPaymentMethods, transactionAmount = '' }: PaymentResponse,
  apiBaseUrl: string,
  callback: (answer: string) => void,
): void {
  const payee = allowedPaymentMethods?.[0]?.parameters;
  void askSheet<object>('upi', {
    ...payee,
    amount: String(transactionAmount),
    currency,
    apiBaseUrl,
  })
    .then((answer) => answer ?? { transactionStatus: 'failure', isCancelled: true })
    .catch(() => ({ transactionStatus: 'failure' }))
    .then((answer) => callback(JSON.stringify(answer)));
}
