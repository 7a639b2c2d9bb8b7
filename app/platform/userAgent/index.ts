import Constants from 'expo-constants';
import { Platform } from 'react-native';

let userAgent = `Vyn (${Platform.OS} ${Platform.Version})`;

// The device tells its web view's text only later; payments need it long after the start.
Constants.getWebViewUserAgentAsync().then(
  (text) => {
    userAgent = text ?? userAgent;
  },
  () => undefined,
);

/** The user-agent text that payment services are told. */
export function getUserAgent(): string {
  return userAgent;
}
