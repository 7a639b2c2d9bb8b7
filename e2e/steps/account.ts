import type { Page } from 'playwright-core';

import { newFaults } from '../../backend/control/faults';
import { samplePassword } from '../../backend/identity/members';
import { visit, type Visit } from '../harness';
import { insidesOf } from '../insides';
import { openMoreTab } from './tabs';

type Options = NonNullable<Parameters<typeof visit>[0]>;

const rows = (page: Page) => page.getByTestId('btn-accountNavigateToLanding');

/** On the sign-in page, in any language. */
export async function signInAs(
  page: Page,
  email: string,
  password = samplePassword,
): Promise<void> {
  await page.locator('input[type=email]').fill(email);
  await page.locator('input[type=password]').fill(password);
  await page.keyboard.press('Enter');
}

/** The back end no longer knows the session of the member who is signed in, and the app says so. */
export async function endSession({ page, server }: Visit): Promise<void> {
  const faults = server.memory.of(newFaults);
  // More than once: the app gives up a read that is on its way when it begins another.
  const refusal = { match: '/signed-in', status: 403, times: Infinity };
  faults.push(refusal);
  const app = await insidesOf(page);
  await app.evaluate(({ store }) => {
    store.dispatch({ type: 'FETCH_CUSTOMER_DETAILS', userData: {} });
  });
  await page.getByTestId('btn-firstButton').waitFor();
  // Pages that a browser is still taking out of its history come back if somebody goes on before.
  await page.waitForURL(/SignedOut/);
  faults.splice(faults.indexOf(refusal), 1);
}

/** Signs a customer of India in, whose tab bar has an account, and leaves them on its page. */
export async function becomeMember(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Account tab/ }).click();
  await signInAs(page, 'in@example.com');
  await page.getByText('Account settings').waitFor();
}

/** Signs a sample member in and leaves them on the account page; `who` is "au2" for the second one. */
export async function visitAccount(
  options: Options,
  who: string = options.tenant ?? 'au',
): Promise<Visit> {
  const visited = await visit(options);
  const { page, address } = visited;
  await openMoreTab(page);
  await page
    .getByRole('button', { name: /^(Sign in|Se connecter|Connexion|ログイン|เข้าสู่ระบบ)$/ })
    .click();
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

export const openAccountRow = (page: Page, name: RegExp) =>
  rows(page).filter({ hasText: name }).click();

export const openAddressBook = (page: Page) => openAccountRow(page, /addresses|ที่อยู่/i);

export async function signOut(page: Page, { asks = false } = {}): Promise<void> {
  await page.getByTestId('btn-accountUserStatus').click();
  if (asks) await page.getByTestId('btn-confirmSignOut').click();
  await page.getByTestId('btn-firstButton').waitFor();
}
