import type { Page } from 'playwright-core';

import { chooseStore } from './stores';

/** In the open chooser: "Delivery", "Pickup", "Eat in" or "For an event". */
export const chooseOrderType = (page: Page, name: string | RegExp) =>
  page.getByTestId('btn-dispositionType').filter({ hasText: name }).click();

/** On the schedule screen: opens the choice of a time, which an order for now hides. */
export async function openTimes(page: Page): Promise<void> {
  const change = page.getByTestId('btn-dispositionTimeChange');
  await change.or(page.getByTestId('btn-scheduledTime')).first().waitFor();
  if (await change.isVisible()) await change.click();
}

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

/** Names 銀座4丁目 6-16 on Japan's form for an address. */
export async function fillDistrictForm(page: Page) {
  await page.getByRole('switch', { name: '住所' }).click();
  for (const name of ['東京都', '中央区', '銀座4丁目']) {
    await page.getByTestId('btn-showDropdownListPicker').last().click();
    await page.getByRole('button', { name, exact: true }).click();
  }
  await page.getByLabel('番地・号').fill('6-16');
}

/** Japan: names an address to which couriers bring the food. */
export async function fillCourierForm(page: Page) {
  await page.getByLabel('郵便番号').last().fill('1020072');
  await page.getByRole('button', { name: '町名・丁目' }).click();
  await page.getByRole('button', { name: '飯田橋2丁目' }).click();
  await page.getByLabel('番地・号').fill('5-1');
}
