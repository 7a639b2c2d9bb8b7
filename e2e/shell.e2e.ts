/*
 * Checks what can stand between a customer and the whole app: a start that fails or has no
 * network, maintenance, updates and the consent to marketing. The tests change the backend while
 * it runs, with planted faults or with the switches that `put` turns, and then watch what the page
 * does, by itself or after a reload. `tabs` is the sign that the app is up.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { FastifyInstance } from 'fastify';
import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { smallPhone, visit } from './harness';
import { placeOrder } from './steps/orders';
import { openMoreTab } from './steps/tabs';

const tabs = (page: Page) => page.getByText('Offers', { exact: true }).waitFor();
const heading = (page: Page, text: string) => page.getByText(text, { exact: true });

/**
 * Returns a function of the server, so it serves in `prepare` as well as in the middle of a test.
 * `inject` hands the request to Fastify without a network.
 */
const put =
  (name: string, on = true) =>
  (server: FastifyInstance) =>
    server.inject({ method: 'POST', url: `/__control/switches/${name}`, payload: { on } });

/** A browser without a network, as the page sees it. */
const offline = `Object.defineProperty(navigator, 'onLine', {
  configurable: true,
  get: () => globalThis.isBackOnline === true,
})`;
/**
 * The flag comes before the event, because whoever hears `online` may ask `navigator.onLine` at
 * once and must get the new answer.
 */
const comeOnline = `globalThis.isBackOnline = true; dispatchEvent(new Event('online'))`;

test('a start that fails says so, and a second try goes on', async () => {
  const match = '/api/v2/configs';
  const failures = [
    { match, status: 500 },
    { match, body: '<html>Bad gateway</html>' },
    { match, cutOff: true },
  ];
  // Three kinds of failure wait in line: an error status, a page that isn't JSON and a broken
  // connection. Each is used up by one start, so every press of "Try again" meets the next one and
  // the last press gets through.
  const { page, photograph, problems } = await visit({
    prepare: ({ memory }) => memory.of(newFaults).push(...failures),
  });
  for (const failure of failures) {
    await heading(page, 'We can’t reach the kitchen').waitFor();
    if (failure === failures[0]) await photograph('start-failed');
    await page.getByRole('button', { name: 'Try again' }).click();
  }
  await tabs(page);
  assert.deepEqual(problems, []);
});

test('a start without a network waits for it', async () => {
  const { page, photograph } = await visit();
  await tabs(page);
  // An init script runs before the page's own scripts, but only from the next load on. That is why
  // the app starts normally first and is then reloaded.
  await page.addInitScript({ content: offline });
  await page.reload();
  await page.getByText('No internet connection.', { exact: false }).waitFor();
  await photograph('start-offline');
  await page.evaluate(comeOnline);
  await tabs(page);
});

test('maintenance covers the running app and ends by itself', async () => {
  const { page, server, photograph } = await visit();
  await tabs(page);
  await openMoreTab(page);
  // Another layer is opened first, so the cover has to lie over that too and not just over the
  // tabs.
  await page.getByTestId('btn-devMenu').click();
  await page.getByRole('button', { name: 'Close' }).waitFor();
  // No reload follows: the running app has to find out by itself, and later notice the end in the
  // same way.
  await put('maintenance')(server);
  await heading(page, 'We will be back soon').waitFor();
  await photograph('maintenance');
  // Neither presses nor keys may reach what the page covers.
  await heading(page, 'We will be back soon').click({ trial: true });
  // The trial click above shows that the cover is on top; this shows that the keyboard can't get
  // behind it either.
  await page.keyboard.press('Tab');
  assert.equal(await page.locator('main :focus').count(), 0);
  await put('maintenance', false)(server);
  await heading(page, 'We will be back soon').waitFor({ state: 'detached' });
});

// Only the first of these countries shows guests their orders on Home.
for (const tenant of ['in', 'au'] as const) {
  test(`${tenant}: maintenance hides no order under way: its page stays, and the cover leads to it`, async () => {
    const here = await visit({ tenant, viewport: smallPhone });
    const { page, server, photograph } = here;
    await placeOrder(here, { tenantCode: tenant, step: 'placed' });
    const order = page.getByTestId('txt-pickupOrderId');
    await order.waitFor();
    await put('maintenance')(server);
    // The page starts anew under maintenance, and the order has to stay in sight all the same.
    await page.reload();
    await order.waitFor();
    await page.getByTestId(/^btn-headerClose/).click();
    await heading(page, 'We will be back soon').waitFor();
    await photograph('maintenance-with-order');
    await page.getByTestId('btn-wayToOrder').click();
    await order.waitFor();
    await heading(page, 'We will be back soon').waitFor({ state: 'detached' });
  });
}

test('maintenance that is there before the texts leads to the order once they have come', async () => {
  const here = await visit();
  const { page, server } = here;
  await placeOrder(here, { tenantCode: 'au', step: 'placed' });
  await page.getByTestId('txt-pickupOrderId').waitFor();
  await page.getByTestId(/^btn-headerClose/).click();
  await tabs(page);
  await put('maintenance')(server);
  // The texts are held back until the cover is there. If the cover needed them to appear, both
  // would wait for each other and the test would time out.
  await page.route(/api\/i18n/, async (route) => {
    await heading(page, 'We will be back soon').waitFor();
    await route.continue();
  });
  await page.reload();
  await page.getByTestId('btn-wayToOrder').click();
  await page.getByTestId('txt-pickupOrderId').waitFor();
});

test('an update is offered once, a forced one stays', async () => {
  const { page, server, photograph } = await visit({
    prepare: async (server) => {
      // Turned on before the first start, so that this start already offers the update.
      await put('optional-update')(server);
      // The app must go on although the prompt's script can't be loaded.
      server.memory.of(newFaults).push({ match: 'MinorUpdateComponent', status: 503, times: 3 });
    },
  });
  await page.getByTestId('cancel-button').waitFor();
  await photograph('update-optional');
  await page.getByTestId('cancel-button').click();
  const versions = page.waitForResponse(/\/v1\/configuration/);
  await page.reload();
  // Only after this answer could the app offer the update again, so looking earlier would prove
  // nothing.
  await versions;
  // If another prompt appeared, it would cover the tabs.
  for (const name of ['Offers', 'Home'])
    await page.getByRole('button', { name: `${name} tab` }).click();
  assert.equal(await page.getByTestId('cancel-button').count(), 0);

  // The optional update is still switched on. The forced one has to win, so there must be no
  // button to cancel.
  await put('forced-update')(server);
  await page.reload();
  await page.getByTestId('btn-update').waitFor();
  await photograph('update-forced');
  assert.equal(await page.getByTestId('cancel-button').count(), 0);
  await page.keyboard.press('Escape');
  await page.getByTestId('btn-update').waitFor();
});

test('marketing runs only for customers who agree to it', async () => {
  const { page, photograph } = await visit({
    tenant: 'ca',
    build: { ONETRUST_SDK_ENABLED: 'yes', ONETRUST_ANDROID_KEY: 'development' },
  });
  // Runs in the browser and may use only what is found there. Without a recorder
  // `Number(undefined)` is NaN, and NaN > 0 is false, so it counts as no marketing.
  const hasMarketing = () => Number(globalThis.__vynRecorder?.calls('marketing').length) > 0;

  await page.getByTestId('btn-consentReject').waitFor();
  await photograph('consent');
  await page.getByTestId('btn-consentReject').click();
  // The refusal has to outlive a reload: no second question and still no marketing.
  await page.reload();
  await tabs(page);
  assert.equal(await page.getByTestId('btn-consentReject').count(), 0);
  assert.equal(await page.evaluate(hasMarketing), false);

  // With the storage cleared the browser is a new customer's again, and the question comes back
  // for the other answer.
  await page.evaluate(() => localStorage.clear());
  await page.reload();
  await page.getByTestId('btn-consentAccept').click();
  await page.waitForFunction(hasMarketing);
});
