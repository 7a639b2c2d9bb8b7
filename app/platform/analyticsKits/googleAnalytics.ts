/*
 * Offers the GA4 calls listed here, each only recorded; other names don't exist on it.
 */
import { recordingKit } from './recordingKit';

export const googleAnalytics = recordingKit('GA4', [
  'logEvent',
  'setUserId',
  'logAddPaymentInfo',
  'logRemoveFromCart',
  'logSelectItem',
  'logSelectPromotion',
]);

export type GoogleAnalytics = typeof googleAnalytics;
