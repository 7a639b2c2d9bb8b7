import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

/** How a page in the sign-in browser ended; `url` is the redirect that the app waited for. */
export type BrowserResult =
  | { type: 'success'; url: string }
  | { type: 'cancel' | 'dismiss' | (string & {}); url?: undefined };

/**
 * Opens a page over the app, and waits until it redirects to `redirectUrl` or the user closes it. On
 * iPhones its cookies go with it; on Android they stay in the user's browser. Rejects when no browser
 * can be opened.
 */
export async function openSignInBrowser(
  url: string,
  redirectUrl: string,
  browserPackage?: string,
): Promise<BrowserResult> {
  const result = await WebBrowser.openAuthSessionAsync(url, redirectUrl, {
    preferEphemeralSession: true,
    showTitle: true,
    showInRecents: true,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
    browserPackage,
  });
  return result as BrowserResult;
}

let waiting: { remove: () => void } | undefined;

/**
 * Waits for the end of a page that counted as closed. On Android the page is a separate entry among
 * the recent apps: a user who goes back to the app, perhaps for a code from their mail, counts as
 * having closed the page, but can still finish there. Only the last call is answered.
 */
export function lateEndOf(redirectUrl: string): Promise<BrowserResult> {
  waiting?.remove();
  return new Promise((resolve) => {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!url.startsWith(redirectUrl)) return;
      subscription.remove();
      resolve({ type: 'success', url });
    });
    waiting = subscription;
  });
}

export function closeSignInBrowser(): void {
  try {
    WebBrowser.dismissAuthSession();
  } catch {
    // Nothing was open, or the platform closes it by itself.
  }
}
