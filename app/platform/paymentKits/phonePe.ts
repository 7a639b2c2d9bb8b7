import { askSheet, hasTestSheets } from './testSheet';

const apps = [
  { packageName: 'com.phonepe.simulator', applicationName: 'PhonePe Simulator' },
  { packageName: 'test.upi.gpay', applicationName: 'GPay' },
  { packageName: 'test.upi.paytm', applicationName: 'Paytm' },
];

const isAvailable = async () => hasTestSheets;

export const PhonePePaymentSDK = {
  init: (_environment: string, _merchantId: string, _signature: string | null, _logs: boolean) =>
    isAvailable(),
  getPackageSignatureForAndroid: async () => 'development',
  getUpiAppsForAndroid: async () => (hasTestSheets ? JSON.stringify(apps) : null),
  isPhonePeInstalled: isAvailable,
  isGPayAppInstalled: isAvailable,
  isPaytmAppInstalled: isAvailable,

  /** Gives nothing when the customer closes the sheet. */
  startTransaction: (request: string, checksum: string, _app: string | null, _urlScheme: string) =>
    askSheet<{ status?: string; RESPMSG?: string }>('phonepe', { request, checksum }),
};
