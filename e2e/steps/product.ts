import type { Page } from 'playwright-core';

import { shown } from './sight';

/* Steps on a product's page and on the options screen. Groups and options go by their ids. */

/** Presses rows one after the other: a size, the head of a group, an option. */
export async function pick(page: Page, ...ids: string[]): Promise<void> {
  for (const id of ids) {
    const option = page.getByTestId(`option-${id}`).getByTestId('btn-itemModifierName');
    await page.getByTestId(`touchable-${id}`).or(option).filter({ visible: true }).last().click();
  }
}

export const addButton = (page: Page) => shown(page, 'btn-pdpAddToOrder');
