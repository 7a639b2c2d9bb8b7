/*
 * Signs customers in and out in a real browser against a back end that the test can steer. Through
 * `server.memory` a test slows down answers, shortens the life of tokens and reads the log of
 * requests. The page shows what the customer sees, while `seen` and `until` follow what reached
 * the back end. Faults and lifetimes must be set before the step that they are to affect, since
 * the sign-in request follows at once.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { newTokenLifetimes } from '../backend/identity/tokens';
import { sameClock, setClock } from './clock';
import { visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { signInAs } from './steps/account';
import { addDish, menuOfStore } from './steps/menu';
import { openHomeTab, openMoreTab } from './steps/tabs';

/** India has an account tab, which asks guests to sign in. */
const open = () => visit({ tenant: 'in' });
/**
 * The sign-out test looks for this address in the browser's storage with a pattern of its own, so
 * the two must change together.
 */
const MEMBER = 'in@example.com';

const openAccount = (page: Page) => page.getByRole('button', { name: /^Account tab/ }).click();
const signInPage = (page: Page) => page.getByRole('heading', { name: 'Sign in' });
const accountPage = (page: Page) => page.getByTestId('btn-accountUserStatus');
/**
 * The label has to say that the tab is selected, so finding it proves that Home is open and not
 * just that the tab exists.
 */
const homePage = (page: Page) => page.getByRole('button', { name: /^Home tab selected/ });

/** What the back end saw, as a list of the parts of calls that the test names. */
const seen = ({ server }: Visit, ...parts: string[]) =>
  server.memory
    .of(newSeenRequests)
    .map(({ method, url, body, status }) => `${method} ${url} ${status} ${JSON.stringify(body)}`)
    .flatMap((call) => parts.filter((part) => call.includes(part)));

/**
 * Asks every 50 ms and gives up after 30 seconds. The check is for things the page can't show,
 * such as the log of requests. The failure message prints the source of `isSo`, so a condition
 * written in place explains itself.
 */
async function until(isSo: () => boolean) {
  const end = Date.now() + 30_000;
  while (!isSo()) {
    assert.ok(Date.now() < end, `Still not so: ${isSo}`);
    await pause(50);
  }
}

test('a customer signs in, at the second try, and stays signed in', async () => {
  const { page, problems, server } = await open();
  await openAccount(page);
  // A slow network must not leave the customer on another page than the wanted one.
  server.memory.of(newFaults).push({ match: '/signed-in', delayMs: 2000 });
  await signInAs(page, MEMBER, 'wrong');
  // The refusal must be on screen before the second try, or the two attempts could overlap.
  await page.getByRole('alert').filter({ hasText: 'do not match' }).waitFor();
  await signInAs(page, MEMBER);
  await accountPage(page).waitFor();

  // A reload drops what the page held in memory, so the account page can only come back from what
  // was stored.
  await page.reload();
  await accountPage(page).waitFor();
  assert.deepEqual(problems, []);
});

test('a customer who skips or closes the page goes on as a guest', async () => {
  const customer = await open();
  const { page } = customer;
  await openAccount(page);
  await page.getByRole('link', { name: 'Continue as guest' }).click();
  await homePage(page).waitFor();

  await openAccount(page);
  await signInPage(page).waitFor();
  // Going back from the sign-in page must land on Home and not be sent straight to sign-in again.
  await page.goBack();
  await homePage(page).waitFor();

  // Having declined twice, the guest is still asked on the next press of the tab.
  await openAccount(page);
  await signInPage(page).waitFor();
  assert.deepEqual(customer.problems, []);
});

test('a page above the tabs is still there after signing in and after a reload', async () => {
  const { page, problems } = await visit({ tenant: 'jp' });
  const signInLine = page.getByTestId('btn-deliverySignIn');
  const password = page.locator('input[type="password"]');
  await page.getByRole('button', { name: /^配達 タブ/ }).click();
  await signInLine.click();
  await password.waitFor();
  // Leaving and coming back puts one abandoned visit to the sign-in page in the history before the
  // one that succeeds.
  await page.goBack();
  await signInLine.click();

  await signInAs(page, 'jp@example.com');
  await page.getByTestId('btn-confirmLocation').waitFor();
  await signInLine.waitFor({ state: 'detached' });
  await page.reload();
  await page.getByTestId('btn-confirmLocation').waitFor();
  // After the reload one step back still leads to Home, so signing in left no extra page in
  // between.
  await page.goBack();
  await page.getByRole('button', { name: /^ホーム タブ 選択中/ }).waitFor();
  assert.deepEqual(problems, []);
});

test('tokens may expire in the middle of a request, in an open app and in a closed one', async () => {
  const customer = await open();
  const { page, server } = customer;
  const renewals = () => seen(customer, '"refresh_token"').length;
  await openAccount(page);
  await signInPage(page).waitFor();
  // Even on a slow network, a new token must reach the back end while it is valid.
  const accessSeconds = 5;
  Object.assign(server.memory.of(newTokenLifetimes), { accessSeconds });
  // The delay comes to 6,000 ms against a token life of 5,000 ms, so a token that was fresh when
  // the request set out has expired by the time it is judged.
  server.memory.of(newFaults).push({ match: '/signed-in', delayMs: accessSeconds * 1000 + 1000 });
  await signInAs(page, MEMBER);
  await until(() => seen(customer, '/signed-in 200').length > 0);
  // The refusal must come first and the success right after it. Later calls are cut off, as their
  // number depends on timing.
  assert.deepEqual(seen(customer, '/signed-in 401', '/signed-in 200').slice(0, 2), [
    '/signed-in 401',
    '/signed-in 200',
  ]);

  const before = renewals();
  // Nobody touches the page here, so the app has to renew by itself. With one renewal so far, this
  // waits until there are three, which shows that renewing goes on.
  await until(() => renewals() > before + 1);
  await openAccount(page);
  await accountPage(page).waitFor();

  await page.close();
  const closed = renewals();
  // Wait until the last token has expired.
  setClock(Date.now() + accessSeconds * 1000 + 500);
  const reopened = await page.context().newPage();
  // The script has to be added before the page is opened, so that the app starts with the same
  // shifted clock as the test. The new page belongs to the same context and so finds the stored
  // session.
  await reopened.addInitScript({ content: sameClock() });
  await reopened.goto(new URL('/', page.url()).href);
  await openAccount(reopened);
  await accountPage(reopened).waitFor();
  await until(() => renewals() > closed);
  assert.deepEqual(customer.problems, []);
});

test('signing out needs no network, and the next person finds nothing of the last', async () => {
  const customer = await open();
  const { page, server } = customer;
  await openAccount(page);
  await signInAs(page, MEMBER);
  await accountPage(page).waitFor();
  const otherTab = await page.context().newPage();
  await otherTab.goto(page.url());
  await accountPage(otherTab).waitFor();
  // Both tabs must have fetched the code of the signed-out page by now, because it can't be loaded
  // once the network is off.
  for (const tab of [page, otherTab]) {
    await tab.waitForFunction(() =>
      performance.getEntriesByType('resource').some(({ name }) => name.includes('SignedOut')),
    );
  }

  // This cuts off the whole context, so the other tab is offline too.
  await page.context().setOffline(true);
  // The offline notice would cover the button: here the network fails just as it is pressed.
  await (
    await insidesOf(page)
  ).evaluate(({ store }) => void store.dispatch({ type: 'LOGOUT_USER' }));
  await page.getByRole('heading', { name: 'You are signed out' }).waitFor();
  // If the other tab stayed signed in, it would store the member's data again.
  await otherTab.getByRole('heading', { name: 'You are signed out' }).waitFor();
  await otherTab.close();
  assert.equal(await page.getByText('Something went wrong').count(), 0);
  await page.context().setOffline(false);
  // The stored data is read only after the app has asked for a token with `client_credentials`
  // again, so that anything written on the way back to being a guest is checked as well.
  await until(() => seen(customer, 'client_credentials').length > 1);
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  assert.doesNotMatch(stored, /in@example\.com|Ananya/);

  // Setting the length empties the very array that the back end's memory holds. From here on only
  // the next person's requests are in the log.
  server.memory.of(newSeenRequests).length = 0;
  await page.reload();
  await openAccount(page);
  await page.getByRole('link', { name: 'Create an account' }).click();
  await page.getByLabel('First name').fill('Ravi');
  await page.getByLabel('Last name').fill('Rao');
  await page.getByLabel('Mobile number').fill('9800000001');
  await page.getByLabel('Email').first().fill('ravi@vyn.example');
  await page.getByLabel('Password').fill('long enough');
  await page.getByRole('button', { name: 'Create account' }).click();
  await accountPage(page).waitFor();
  // The set folds repeated finds into one. The result must be exactly `Ravi`: his name was sent at
  // least once, and the last member's name not at all.
  assert.deepEqual([...new Set(seen(customer, 'Ravi', 'Ananya'))], ['Ravi']);
  assert.deepEqual(customer.problems, []);
});

test('two tabs are one person, with one basket', async () => {
  const customer = await visit({ path: menuOfStore('AU101') });
  const { page } = customer;
  await addDish(page);
  const otherTab = await page.context().newPage();
  await otherTab.goto(customer.address);
  await openMoreTab(otherTab);
  await otherTab.getByRole('button', { name: 'Sign in', exact: true }).last().click();
  await signInAs(otherTab, 'au@example.com');
  await openHomeTab(otherTab);
  await otherTab.getByText('Welcome back, Mia!').waitFor();

  // The first tab was opened by a guest and has not been reloaded since the other tab signed in,
  // yet it must be able to add to the basket.
  await addDish(page, 'fries');
  await page.reload();
  await openHomeTab(page);
  await page.getByText('Welcome back, Mia!').waitFor();
  // One success for each dish added, and no refusal with 403 for a basket that belongs to somebody
  // else.
  assert.deepEqual(
    seen(customer, '/line-items 200', '/line-items 403'),
    Array(2).fill('/line-items 200'),
  );
  assert.deepEqual(customer.problems, []);
});
