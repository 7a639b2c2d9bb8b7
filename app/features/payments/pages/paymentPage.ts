import { AppState, Linking, Platform } from 'react-native';

import { stackNavigation } from '@/routes/names';

import { askScreen } from '../errand';

export interface PaymentPage {
  html?: string;
  uri?: string;
  /** Runs once, in the app's own page only. */
  script?: string;
  /** What ends the page when an address contains it; the first in this order counts. */
  markers: string[];
  /** The page returns by a link into the app. Its own address holds the customer's words, and is not read. */
  returnsByLink?: boolean;
}

/** `marker` is missing when the page could not be opened. */
export interface PageEnding {
  marker?: string;
  url?: string;
}

export const markerIn = (url: string, markers: string[]) =>
  markers.find((marker) => url.includes(marker));

/** Gives nothing when the customer closes the page. */
export const openPaymentPage = (page: PaymentPage) =>
  askScreen<PaymentPage, PageEnding>(stackNavigation.PaymentWebView, page);

/** Of a payment app that only its package or the scheme of its links names. */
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
  // Only this browser is sure to let a page open other apps.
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
