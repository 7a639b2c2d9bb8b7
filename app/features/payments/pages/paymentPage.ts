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
