import type { Locator, Page } from 'playwright-core';

/* Steps on the menu. Dishes go by the id of their first item: "classic-burger", "I-120-1". */

/** The address that starts an order for now at a store, with its menu: `visit({ path })`. */
export const menuOfStore = (storeId: string, orderType = 'pickup') =>
  `/menu?storeid=${storeId}&ordertype=${orderType}`;

/** A dish can be in several categories. Only cards near the window exist: see `scrollToDish`. */
export const cardOf = (page: Page, itemId: string) =>
  page.getByTestId('list-menu').getByTestId(`card-${itemId}`).first();

/** Scrolls through the menu, and from its end back to the start, until a dish's card is drawn. */
export async function scrollToDish(page: Page, itemId: string): Promise<Locator> {
  await page.waitForFunction(
    (id) => {
      const list = document.querySelector('[data-testid="list-menu"]');
      if (!list?.clientHeight) return false;
      const { top, bottom } = list.getBoundingClientRect();
      const inSight = [...list.querySelectorAll('[data-testid^="card"]')].filter((card) => {
        const box = card.getBoundingClientRect();
        return box.bottom > top && box.top < bottom;
      });
      const wanted = list.querySelector(`[data-testid="card-${id}"]`);
      if (wanted) {
        // A card that is drawn far from the window may be gone in a moment.
        wanted.scrollIntoView({ block: 'nearest' });
        return inSight.includes(wanted);
      }
      const hasDishInSight = inSight.some((card) => card.matches('[data-testid="card"]'));
      if (list.scrollTop + list.clientHeight >= list.scrollHeight - 1) list.scrollTop = 0;
      else if (hasDishInSight || list.scrollTop === 0) list.scrollTop += list.clientHeight;
      else list.scrollTop += 40;
      return false;
    },
    itemId,
    { polling: 50 },
  );
  return cardOf(page, itemId);
}

/** Opens a dish's page from the menu, in the countries of the classic card. */
export const openDish = async (page: Page, itemId: string) =>
  (await scrollToDish(page, itemId)).getByTestId('card').click();

/**
 * Presses the button that adds a dish: on its card, or else on its page. Returns whether it has opened
 * that page, which closes once the dish is in the basket.
 */
export async function pressAdd(page: Page, itemId = 'classic-burger'): Promise<boolean> {
  const plus = (await scrollToDish(page, itemId)).getByTestId('btn-plpAddToCart');
  const hasPage = (await plus.count()) === 0;
  if (hasPage) await openDish(page, itemId);
  await (hasPage ? page.getByTestId('btn-pdpAddToOrder') : plus).click();
  return hasPage;
}

/**
 * Puts a dish that needs no choices into the basket, and ends on the menu. In India a sheet of
 * add-ons may then come up over it.
 */
export async function addDish(page: Page, itemId = 'classic-burger'): Promise<void> {
  const added = page.waitForResponse(
    (response) => response.request().method() === 'POST' && response.url().includes('/line-items'),
  );
  const hadPage = await pressAdd(page, itemId);
  await added;
  const card = cardOf(page, itemId);
  if (hadPage) {
    const offer = page.getByTestId('btn-addonsClose');
    await offer.or(card).filter({ visible: true }).first().waitFor();
    if (await offer.isVisible()) await offer.click();
  }
  await card.waitFor();
}
