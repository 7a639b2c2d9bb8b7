import { AppState, Linking, Platform } from 'react-native';

import { stackNavigation } from '@/routes/names';

import { askScreen } from '../errand';

export interface PaymentPage {
  html?: string;
  uri?: string;
  /** Runs once, in the page that `html` holds, and in none that the gateway opens after it. */
  script?: string;
  /**
   * The page ends when it reaches an address that contains one of these; the first one found counts.
   * Addresses in its query are left out: on its own pages a gateway notes there where to return to.
   */
  markers: string[];
  /** The page ends with a link into the app. Only links are searched for markers, no page's address. */
  returnsByLink?: boolean;
}

/** `marker` is missing when the page could not be opened. */
export interface PageEnding {
  marker?: string;
  url?: string;
}

/** "&ok=https://app.example/done", "&ok=app.example/done" or "&ok=/done" in a query. */
const NOTED_ADDRESS = /[?&][^&#]*(=|"|[:.]\w*)\/[^&#]*/g;

/** What may be encoded, more than once: '%253A'. */
const SIGNS = { '3a': ':', '2f': '/', '5c': '\\', '22': '"' };

/** With each sign that tells an address written plainly, also in JSON, which may escape its slashes. */
const plainly = (url: string): string =>
  Object.entries(SIGNS)
    .reduce((text, [code, sign]) => text.replace(RegExp(`%(25)*${code}`, 'gi'), () => sign), url)
    .replace(/\\+(\/|u002f)/gi, '/');

export function markerIn(url: string, markers: string[]): string | undefined {
  const plain = plainly(url);
  const address = plain.replace(NOTED_ADDRESS, '');
  return markers.find((marker) => address.includes(marker));
}

/** Gives nothing when the customer closes the page. */
export const openPaymentPage = (page: PaymentPage) =>
  askScreen<PaymentPage, PageEnding>(stackNavigation.PaymentWebView, page);

/** What customers call a payment app, from the name of its package or the scheme of its links. */
export function nameOfApp(app: string): string {
  const names = {
    phonepe: 'PhonePe',
    paytm: 'Paytm',
    'gpay|tez|nbu.paisa': 'Google Pay',
    upi: 'UPI',
  };
  const known = Object.entries(names).find(([part]) => new RegExp(part, 'i').test(app));
  return known?.[1] ?? app;
}

/**
 * Shows a page in the phone's browser, from which wallet apps can be reached, until the customer is
 * back. Rejects when it cannot be opened.
 */
export async function visitOutside(uri: string): Promise<void> {
  // Only Chrome is sure to let a page open other apps.
  const opened = Platform.OS === 'android' && Linking.openURL(`googlechrome://navigate?url=${uri}`);
  await (opened ? opened.catch(() => Linking.openURL(uri)) : Linking.openURL(uri));
  await new Promise<void>((resolve) => {
    const states = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      states.remove();
      resolve();
    });
  });
}
