/*
 * Leads from a card selection to a screen inside the app, or from a configuration key to an
 * address outside it. The first path is a plain table lookup; the second reads the key, builds the
 * address and hands it to the platform.
 */
import { config } from '@/config/reader';
import { openAddress } from '@/platform/appLinks';
import { captureException } from '@/platform/monitoring';
import { stackNavigation as routes } from '@/routes/names';
import navigationService from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { buildRedirectionUrl } from '@/utils/customer/redirection';

import type { Selection } from '../rules/cards';

/**
 * The Record type makes the compiler demand an entry for every Selection, so a new one cannot be
 * left without a page.
 */
const pages: Record<Selection, [route: RouteName, params?: { cardType: string }]> = {
  'vyn form': [routes.MilageLoyaltyCardForm],
  'vyn Card details View': [routes.MilageLoyaltyCardDetails, { cardType: 'vyn' }],
  'ponta details View': [routes.MilageLoyaltyCardDetails, { cardType: 'ponta' }],
  'rakuten details View': [routes.MilageLoyaltyCardDetails, { cardType: 'rakuten' }],
  'Rakuten terms and conditions': [routes.MilageLoyaltyRaktunTC],
};

export const openCardPage = (selection: Selection) =>
  navigationService.navigate(...pages[selection]);

/** Opens the page that a runtime key names, outside the app. */
export function openConfiguredPage(key: string, toAddress = buildRedirectionUrl): void {
  // A key without a value opens nothing, and a rejected opening goes to captureException instead
  // of the caller.
  const page = config(key);
  if (page) openAddress(toAddress(page)).catch(captureException);
}
