/*
 * Opens the content page in a browser against the test back end and checks what a customer sees.
 * One test loads it, waits until it is stored, then makes its entries fail and loads it again; the
 * other follows its sign-in text to the password field. Both end by expecting no recorded
 * problems.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { newFaults } from '../backend/control/faults';
import { newFlags } from '../backend/flags';
import { visit } from './harness';

const SEES_DEALS_WITHOUT_STORE = 'componentOptions.coupons.showOnlineCouponsNonLocalizedUsers';

test('a page that marketing wrote shows its deals, and stays when the CMS is gone', async () => {
  const { page, server, problems, photograph } = await visit({
    tenant: 'jp',
    path: '/content',
    prepare: ({ memory }) => {
      memory.of(newFlags)[SEES_DEALS_WITHOUT_STORE] = true;
    },
  });
  const promotions = page.getByTestId('gallery-page');
  const headline = promotions.getByText('お得な一皿');
  await headline.waitFor();
  await promotions.getByText('送料').first().waitFor();
  await headline.scrollIntoViewIfNeeded();
  await photograph('content-jp');

  // The page is stored for the next run a moment after it has arrived.
  await page.waitForFunction(() =>
    localStorage.getItem('REACT_QUERY_OFFLINE_CACHE')?.includes('お得な一皿'),
  );
  server.memory.of(newFaults).push({ match: '/entries?', status: 503, times: 99 });
  // Listening starts before the navigation, or an early 503 could be missed.
  const refusal = page.waitForResponse(
    (answer) => answer.url().includes('fctLandingPage') && answer.status() === 503,
    // The start first asks for its own entries, again and again.
    { timeout: 90_000 },
  );
  // After this time the stored page counts as old.
  await page.clock.setSystemTime(Date.now() + 20_000);
  await page.goto(new URL('/content', page.url()).href);
  // Only after this refusal does the headline show that the page came from storage.
  await refusal;
  await headline.waitFor();
  assert.deepEqual(problems, []);
});

test('a guest signs in from a page that marketing wrote', async () => {
  const { page, problems } = await visit({ path: '/content' });
  // Without `exact`, longer texts that contain these words would match too.
  const invitation = page.getByTestId('gallery-page').getByText('Sign in', { exact: true });
  await invitation.click();
  await page.getByLabel('Password').waitFor();
  assert.deepEqual(problems, []);
});
