import * as StoreReview from 'expo-store-review';

import { record } from '@/platform/recorder';

/**
 * Asks the phone for the shop's own rating prompt. The shop decides whether it shows; the app learns
 * nothing of it, and no shop opens instead.
 */
export async function requestStoreReview(): Promise<void> {
  record('storeReview', 'request');
  if (await StoreReview.isAvailableAsync()) await StoreReview.requestReview();
}
