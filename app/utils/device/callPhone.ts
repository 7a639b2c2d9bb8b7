import { Linking } from 'react-native';

import { captureException } from '@/platform/monitoring';

/** Opens the dialler with a number, on devices that have one. */
export async function callPhone(phoneNumber: string | null | undefined): Promise<void> {
  const address = `tel:${phoneNumber}`;
  try {
    if (phoneNumber && (await Linking.canOpenURL(address))) await Linking.openURL(address);
  } catch (error) {
    captureException(error);
  }
}
