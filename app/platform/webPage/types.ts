import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageHandle {
  /** Runs in the page, with its own names. */
  runScript: (script: string) => void;
}

/**
 * A page that the app writes itself. It talks to the app with
 * `window.ReactNativeWebView.postMessage(text)`; its links open outside of it.
 */
export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  html: string;
  /** The address that the page seems to come from. */
  baseUrl?: string;
  /** Says to a screen reader what the page shows. */
  title: string;
  onMessage?: (text: string) => void;
  onError?: (error: unknown) => void;
  style?: StyleProp<ViewStyle>;
}
