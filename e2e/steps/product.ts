import type { Page } from 'playwright-core';

/* Steps on a product's page and on the options screen. Groups and options go by their ids. */

/** Screens below the one in front stay in the document. */
export const inFront = (page: Page, testId: string) =>
  page.getByTestId(testId).filter({ visible: true }).last();

/** Presses rows one after the other: a size, the head of a group, an option. */
export async function pick(page: Page, ...ids: string[]): Promise<void> {
  for (const id of ids) {
    const option = page.getByTestId(`option-${id}`).getByTestId('btn-itemModifierName');
    await page.getByTestId(`touchable-${id}`).or(option).filter({ visible: true }).last().click();
  }
}

export const addButton = (page: Page) => inFront(page, 'btn-pdpAddToOrder');
