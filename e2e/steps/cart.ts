import type { Page } from 'playwright-core';

import { shown } from './sight';

/**
 * The X of the add-ons that the cart offers. It is better than the button below them, which is off
 * while something loads: a press may come too late, even if the button was on a moment before.
 */
export const addOnsClose = (page: Page) => shown(page, 'btn-indulgentAddOnsClose');

/**
 * Opens the cart from the menu's floating bar and closes the add-ons that most countries offer
 * first. They may appear right under the finger: then the bar is pressed once more.
 */
export async function openCart(page: Page): Promise<void> {
  const addOns = page.getByTestId('btn-addonsClose');
  const bar = page.getByTestId('btn-goToCart').filter({ visible: true }).last();
  const cart = shown(page, 'txt-myCartText');
  do {
    await page.addLocatorHandler(addOns, () => addOns.click());
    await bar.click();
    // A handler would also close add-ons that have just taken the press, and nobody would press again.
    await page.removeLocatorHandler(addOns);
    await cart.or(addOns).first().waitFor();
    if (await addOns.isVisible()) await addOns.click();
  } while (!(await cart.isVisible()));
  if (await addOnsClose(page).isVisible()) await addOnsClose(page).click();
}

/** South Africa and Thailand then ask for a donation. */
export const declineDonation = (page: Page) => page.getByTestId('btn-addLumenModalCloseID').click();

export const pressCheckout = (page: Page) => page.getByTestId('btn-cartCheckout').click();
