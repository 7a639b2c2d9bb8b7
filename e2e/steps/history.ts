import type { Page } from 'playwright-core';

import type { Visit } from '../harness';
import { openAccountRow } from './account';

export const cards = (page: Page) => page.getByTestId('btn-arrowAccordian');

/** From a member's account page. */
export async function openHistory(here: Visit): Promise<void> {
  await openAccountRow(here.page, /Order history|Historique|ご注文$|ประวัติการสั่งซื้อ/);
  await cards(here.page).first().waitFor();
}

/** Where a sample member's orders stand in the history. */
export const sample = {
  customised: 0,
  delivery: 1,
  soldOut: 2,
  dearer: 3,
  closedStore: 4,
  withExtras: 5,
  refunded: 6,
  /** With a dish that the menu hides. */
  dineIn: 7,
  closedDelivery: 9,
};

/** Opens a card and presses whichever button the country has for ordering again. */
export async function orderAgain(page: Page, place: number): Promise<void> {
  const card = cards(page).nth(place);
  if ((await card.getAttribute('aria-expanded')) !== 'true') await card.click();
  await page
    .getByTestId(/^btn-(reorder|favOrderAgain)$/)
    .filter({ visible: true })
    .last()
    .click();
}
