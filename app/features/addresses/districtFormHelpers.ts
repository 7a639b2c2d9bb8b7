import { Platform } from 'react-native';

import { EventType, logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';
import { scaledHeight } from '@/theme/scale';

/** How far the address search by district moves up from the keyboard. */
export const getPlatformBasedKeyboardOffSet = (): number =>
  scaledHeight(Platform.OS === 'ios' ? 200 : 140);

/** Signs a customer in who would rather pick a saved address. */
export function openVYNSignInWeb(onCancel: () => void): void {
  logEvent('localisationSignIn', { '%eventType%': EventType.Other });
  void LoginManager.launchAuthSignIn(false, '', null, undefined, onCancel);
}
