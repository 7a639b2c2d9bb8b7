import type { Page } from 'playwright-core';

import { pointAt } from './sight';

/** The test sheet or gateway page in front. */
export const gatewayOf = (page: Page) => page.frameLocator('iframe:visible >> nth=-1');

/**
 * "Approve", "Decline", "Cancel", "Leave pending", "Pass the check" or "Fail the check". The sheet slides
 * in: what is pressed meanwhile can miss.
 */
export const answerGateway = async (page: Page, name = 'Approve') =>
  (await pointAt(gatewayOf(page).getByRole('button', { name, exact: true }))).click();

/** Presses a tender's row, on the checkout or on India's list. */
export const chooseTender = (page: Page, name: RegExp) =>
  page.getByTestId('btn-paymentOptions').filter({ hasText: name, visible: true }).first().click();

/** Fills the fields that have opened under the chosen tender, from the top. */
export async function fillPanel(page: Page, ...texts: string[]): Promise<void> {
  const fields = page.getByTestId('view-tenderPanel').locator('input');
  for (const [place, text] of texts.entries()) await fields.nth(place).fill(text);
}
