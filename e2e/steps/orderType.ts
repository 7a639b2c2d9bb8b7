import type { Page } from 'playwright-core';

import { chooseStore } from './stores';

/** Screens below the one in front are still in the page. */
export const shown = (page: Page, testID: string) =>
  page.getByTestId(testID).filter({ visible: true }).last();

/** In the open chooser: "Delivery", "Pickup", "Eat in" or "For an event". */
export const chooseOrderType = (page: Page, name: string | RegExp) =>
  page.getByTestId('btn-dispositionType').filter({ hasText: name }).click();

/** On the schedule screen: confirms what it shows, and ends on the menu. */
export async function confirmOrderTime(page: Page): Promise<void> {
  await page.getByTestId('btn-dispositionConfirm').click();
  await page.getByTestId('btn-dispositionConfirm').waitFor({ state: 'detached' });
}

/** A newcomer in Australia, from any tab to the menu of Vyn City Walk, for pickup. */
export async function startOrder(page: Page): Promise<void> {
  await page.getByText('Menu', { exact: true }).last().click();
  await chooseOrderType(page, 'Pickup');
  await chooseStore(page);
  await confirmOrderTime(page);
}
