import { Linking } from 'react-native';

/** Whether an app that pays through UPI is installed; a failure is the answer, not a rejection. */
export function isAppUpiReady(): Promise<unknown> {
  return Linking.canOpenURL('upi://pay').catch((error: unknown) => error);
}
