/*
 * Shows messages and questions in React Native's alert, and turns the button pressed into a
 * promise of a boolean.
 */
import { Alert } from 'react-native';

import type { Question } from './types';

/** The system's own message box. */
export function showMessage(title: string, message = ''): void {
  Alert.alert(title, message);
}

export function askQuestion({ title, message, accept, dismiss }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    // Without `dismiss` there is one button and `cancelable` is false, so a tap outside gives no
    // answer.
    Alert.alert(
      title,
      message,
      [
        ...(dismiss
          ? [{ text: dismiss, style: 'cancel' as const, onPress: () => resolve(false) }]
          : []),
        { text: accept, onPress: () => resolve(true) },
      ],
      { cancelable: Boolean(dismiss), onDismiss: () => resolve(false) },
    );
  });
}
