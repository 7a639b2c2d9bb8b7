import { applePaySupportedNetworks, initiateApplePay } from '@/platform/applePay';
import { isAppUpiReady, launchGPay } from '@/platform/upi';

import { AdyenDropIn } from './adyen';
import { VynBraintreeDropIn } from './braintree';
import { AllInOneSDKManager } from './paytm';
import { PhonePePaymentSDK } from './phonePe';
import { shownSheet } from './testSheet';

jest.mock('@/config/build', () => ({ buildKey: () => 'PROD', isShopBuild: () => true }));
// Not even a runtime key that names the sheets brings them back.
jest.mock('@/config/reader', () => ({ config: () => 'https://sheets.example' }));

const any = { dropin: {} } as never;

test.each<[string, () => Promise<unknown>]>([
  ['Braintree', () => VynBraintreeDropIn.show(any)],
  ['Braintree’s recent method', () => VynBraintreeDropIn.fetchMostRecentPaymentMethod(any)],
  ['Adyen', () => AdyenDropIn.start(any, {})],
  ['Adyen’s challenge', () => AdyenDropIn.handle({})],
  ['Paytm', () => AllInOneSDKManager.startTransaction('', '', '', '', '', true, false, '')],
  ['PhonePe', () => PhonePePaymentSDK.startTransaction('', '', null, '')],
  ['Apple Pay', () => initiateApplePay(any)],
])('in a shop’s build %s is not available', async (_name, start) => {
  await expect(start()).rejects.toThrow('not available');
  expect(shownSheet()).toBeUndefined();
});

test('in a shop’s build no wallet is ready, and Google Pay fails', async () => {
  expect(await isAppUpiReady()).toBe(false);
  expect(await PhonePePaymentSDK.init('', '', '', true)).toBe(false);
  expect(await applePaySupportedNetworks('ApplePaymentsModule')).toEqual([]);
  const answer = await new Promise<string>((resolve) => launchGPay('INR', {}, '', resolve));
  expect(JSON.parse(answer)).toEqual({ transactionStatus: 'failure' });
});
