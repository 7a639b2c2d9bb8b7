import type { Page } from 'playwright-core';

const tabs = (page: Page) => page.getByTestId('btn-tabIcon').filter({ visible: true });

/** By its name, in English. */
export const tab = (page: Page, name: string) => page.getByRole('button', { name: `${name} tab` });

/** Waits until this tab is in front, with nothing above it. */
export const standsOn = (page: Page, name: string) =>
  page.getByRole('button', { name: `${name} tab selected` }).waitFor();

/** These three have the same position in every country and language. */
export const openHomeTab = (page: Page) => tabs(page).first().click();
export const openMenuTab = (page: Page) => tabs(page).nth(1).click();
export const openMoreTab = (page: Page) => tabs(page).last().click();

/** Presses a row of the More tab. */
export async function openFromMore(page: Page, name: string | RegExp): Promise<void> {
  await openMoreTab(page);
  await page.getByTestId('btn-navigateToOtherScreenHeader').filter({ hasText: name }).click();
}
