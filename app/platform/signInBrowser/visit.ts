import Constants, { ExecutionEnvironment } from 'expo-constants';
import { createURL } from 'expo-linking';

import type { BrowserResult } from './index';

/**
 * The address to which a hosted page has to redirect so that this app hears of it: the link of the
 * app's own scheme, for which the stock Expo client has a form of its own.
 */
export function returnAddress(appLink: string): string {
  const isStockClient = Constants.executionEnvironment === ExecutionEnvironment.StoreClient;
  return isStockClient ? createURL(appLink.replace(/^\w+:\/\//, '')) : appLink;
}

/** Only browsers restart the app after a visit. On a phone the redirect's link opens the app. */
export function takeLastVisit(_appLink: string): BrowserResult | undefined {
  return undefined;
}

export const isPassingThrough = (): boolean => false;

export const isBackFromVisit = (): boolean => false;

export function whenUserActs(act: () => void): void {
  act();
}
