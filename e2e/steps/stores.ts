import type { Page } from 'playwright-core';

const places = { delivery: 0, pickup: 1, 'dine-in': 2, event: -1 };

/** From Home without a store: opens the store search for an order type. */
export async function openStoreSearch(page: Page, orderType: keyof typeof places = 'pickup') {
  const onHome = page.getByTestId(`btn-homeOrderType-${orderType}`);
  const start = page.getByTestId('btn-startYourOrder');
  await onHome.or(start).first().waitFor();
  // India has the order types on Home itself.
  if (await onHome.isVisible()) return onHome.click();
  await start.click();
  await page.getByTestId('btn-dispositionType').nth(places[orderType]).click();
}

/** In the open search: types a place and takes the first suggestion, or the one that matches. */
export async function searchPlace(page: Page, text: string, suggestion?: RegExp) {
  await page.getByTestId('inputfield').filter({ visible: true }).fill(text);
  await page
    .getByTestId('btn-suggestionDescription')
    .filter({ hasText: suggestion })
    .first()
    .click();
}

export const storeCard = (page: Page, name?: string | RegExp) =>
  page.getByTestId('storeCard').filter({ hasText: name }).first();

/**
 * In the open search: finds the stores near a place and presses the main button of one, by default
 * the nearest that is open. In Australia that is Vyn City Walk, which never closes. What follows is
 * the page of the order's time, or in India the menu.
 */
export async function chooseStore(page: Page, place = 'Civic', name?: string | RegExp) {
  await searchPlace(page, place);
  await storeCard(page, name).getByTestId('btn-orderNow').click();
}
