import type { Locator, Page } from 'playwright-core';

/** The element in front with this id. Screens below it are still part of the page. */
export const shown = (page: Page, testId: string) =>
  page.getByTestId(testId).filter({ visible: true }).last();

/** Waits until a text can be read. */
export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

/** Moves the pointer until it is over a button that has come to rest, as a customer does. */
export async function pointAt(button: Locator): Promise<Locator> {
  let before = '';
  for (let tries = 0; tries < 100; tries += 1) {
    await button.hover({ position: { x: 30 + (tries % 2), y: 20 } });
    const place = JSON.stringify(await button.boundingBox());
    if (place === before && (await button.evaluate((element) => element.matches(':hover')))) break;
    before = place;
  }
  return button;
}
