import type { Page } from 'playwright-core';

/** The element in front with this id. Screens below it are still part of the page. */
export const shown = (page: Page, testId: string) =>
  page.getByTestId(testId).filter({ visible: true }).last();

/** Waits until a text can be read. */
export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();
