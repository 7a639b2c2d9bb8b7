import type { Page } from 'playwright-core';

import { visit, type Visit } from '../harness';
import { insidesOf } from '../insides';

type Options = NonNullable<Parameters<typeof visit>[0]>;

const rows = (page: Page) => page.getByTestId('btn-accountNavigateToLanding');

/** On the sign-in page, in any language. */
export async function signInAs(page: Page, email: string): Promise<void> {
  await page.locator('input[type=email]').fill(email);
  await page.locator('input[type=password]').fill('hungry-now');
  await page.keyboard.press('Enter');
}

/** Signs a sample member in and leaves them on the account page; `who` is "au2" for the second one. */
export async function visitAccount(
  options: Options,
  who: string = options.tenant ?? 'au',
): Promise<Visit> {
  const visited = await visit(options);
  const { page, address } = visited;
  await page
    .getByRole('button', { name: /Home|Accueil|ホーム|หน้าหลัก/ })
    .first()
    .waitFor();
  // The one button that signs in and stands in the same place in every country.
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }) =>
    navigation.navigate('PopUp', { screen: 'ModalSignedOutComponent' }),
  );
  await page.getByTestId('btn-secondButton').click();
  await signInAs(page, `${who}@example.com`);
  await page.waitForFunction(() =>
    localStorage.getItem('persist:root')?.includes('"loggedIn\\":true'),
  );
  await page.goto(`${address}/account`);
  await rows(page).last().waitFor();
  return visited;
}

/** The steps below begin on the account page. */
export const openSettings = (page: Page) => rows(page).last().click();

export const openAddressBook = (page: Page) =>
  rows(page)
    .filter({ hasText: /addresses/i })
    .click();

export async function signOut(page: Page, { asks = false } = {}): Promise<void> {
  await page.getByTestId('btn-accountUserStatus').click();
  if (asks) await page.getByTestId('btn-confirmSignOut').click();
  await page.getByTestId('btn-firstButton').waitFor();
}
