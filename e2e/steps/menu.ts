import type { Page } from 'playwright-core';

/* Steps on the menu. Dishes go by the id of their first item: "classic-burger", "I-120-1". */

/** The address that starts an order for now at a store, with its menu: `visit({ path })`. */
export const menuOfStore = (storeId: string, orderType = 'pickup') =>
  `/menu?storeid=${storeId}&ordertype=${orderType}`;

/** A dish can stand in several categories. */
export const cardOf = (page: Page, itemId: string) =>
  page.getByTestId('list-menu').getByTestId(`card-${itemId}`).first();

/** Opens a dish's page from the menu, in the countries of the classic card. */
export const openDish = (page: Page, itemId: string) =>
  cardOf(page, itemId).getByTestId('card').click();

/**
 * Puts a dish that needs no choices into the basket, and ends on the menu. In India a sheet of
 * add-ons may then come up over it.
 */
export async function addDish(page: Page, itemId = 'classic-burger'): Promise<void> {
  const card = cardOf(page, itemId);
  await card.waitFor();
  const plus = card.getByTestId('btn-plpAddToCart');
  const hasPlus = (await plus.count()) > 0;
  const added = page.waitForResponse(
    (response) => response.request().method() === 'POST' && response.url().includes('/line-items'),
  );
  if (hasPlus) {
    await plus.click();
  } else {
    await openDish(page, itemId);
    await page.getByTestId('btn-pdpAddToOrder').click();
  }
  await added;
  if (!hasPlus) {
    const offer = page.getByTestId('btn-addonsClose');
    await offer.or(card).filter({ visible: true }).first().waitFor();
    if (await offer.isVisible()) await offer.click();
  }
  await card.waitFor();
}
