import type { Page } from 'playwright-core';

import { shown } from './sight';

/**
 * The X of the add-ons that the cart offers. The button below them is off while something loads, as
 * buttons are: a press that has found it on can still come too late.
 */
export const addOnsClose = (page: Page) => shown(page, 'btn-indulgentAddOnsClose');

/** Opens the cart from the menu's floating bar, past the add-ons that most countries offer first. */
export async function openCart(page: Page): Promise<void> {
  const addOns = page.getByTestId('btn-addonsClose');
  const bar = page.getByTestId('btn-goToCart').filter({ visible: true }).last();
  await page.addLocatorHandler(addOns, () => addOns.click());
  await bar.click();
  await page.removeLocatorHandler(addOns);
  await page.getByTestId('txt-myCartText').filter({ visible: true }).waitFor();
  if (await addOnsClose(page).isVisible()) await addOnsClose(page).click();
}

/** South Africa and Thailand then ask for a donation. */
export const declineDonation = (page: Page) => page.getByTestId('btn-addLumenModalCloseID').click();

export const pressCheckout = (page: Page) => page.getByTestId('btn-cartCheckout').click();
