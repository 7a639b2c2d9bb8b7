import type { Page } from 'playwright-core';

/** Opens the cart from the menu's floating bar, past the add-ons that most countries offer first. */
export async function openCart(page: Page): Promise<void> {
  const addOns = page.getByTestId('btn-addonsClose');
  const bar = page.getByTestId('btn-goToCart').filter({ visible: true }).last();
  await page.addLocatorHandler(addOns, () => addOns.click());
  await bar.click();
  await page.removeLocatorHandler(addOns);
  await page.getByTestId('txt-myCartText').filter({ visible: true }).waitFor();
  const onward = page.getByTestId('btn-indulgentAddOnsContinue');
  if (await onward.isVisible()) await onward.click();
}

/** South Africa and Thailand then ask for a donation. */
export const declineDonation = (page: Page) => page.getByTestId('btn-addLumenModalCloseID').click();

export const pressCheckout = (page: Page) => page.getByTestId('btn-cartCheckout').click();
