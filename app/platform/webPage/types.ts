import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageHandle {
  /** Runs in the page, with its own names, as long as the page is at home. */
  runScript: (script: string) => void;
  goBack: () => void;
  goForward: () => void;
}

export interface WebPageState {
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

/**
 * A page inside the app: one that the app writes itself (`html`), or one from the web (`uri`).
 * Neither runs with the app's origin.
 *
 * A page is **at home** while it is the text that was given, or comes from the origin of `uri`.
 * Only then are its messages heard and scripts run in it: wherever it leads on to learns nothing.
 * It talks to the app with `window.ReactNativeWebView.postMessage(text)`.
 */
export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  html?: string;
  /** The address that a written page seems to come from, on phones. */
  baseUrl?: string;
  /** Anything but a web address is an error, and is not loaded. */
  uri?: string;
  /** Says to a screen reader what the page shows. */
  title: string;
  /** Runs after each load of a page at home. */
  injectedScript?: string;
  onMessage?: (text: string) => void;
  /**
   * Hears of a link, of any scheme, before it is followed, and returns true to take it over.
   * Otherwise telephone, mail, map and text links go to the phone, web links load in place (those
   * of a written page outside the app), and the rest is refused.
   */
  onLink?: (url: string) => boolean | void;
  /**
   * Makes this a gateway's page, on phones: wherever a written one leads on to loads in place, and
   * links of payment apps open them. Hears the name of an app that the phone does not have.
   */
  onAppMissing?: (app: string) => void;
  /** May tell of one address more than once. In a browser it knows what pages report: `bridge.ts`. */
  onNavigationStateChange?: (state: WebPageState) => void;
  onLoadEnd?: () => void;
  onError?: (error: unknown) => void;
  /** A browser hides a frame's failures. With this, a page that does not report counts as one. */
  mustReport?: boolean;
  /** On phones. By default pages from the web scroll, and written ones do not. */
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
