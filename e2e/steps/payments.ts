import type { Page } from 'playwright-core';

/** The test sheet or gateway page in front. */
export const gatewayOf = (page: Page) => page.frameLocator('iframe:visible >> nth=-1');

/** "Approve", "Decline", "Cancel", "Leave pending", "Pass the check" or "Fail the check". */
export const answerGateway = (page: Page, name = 'Approve') =>
  gatewayOf(page).getByRole('button', { name, exact: true }).click();
