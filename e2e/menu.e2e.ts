import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newMenuChanges, nowInSeconds } from '../backend/catalogue/changes';
import { breakfast, daytime, night } from '../backend/catalogue/dishes/specials';
import { holdsAt, hoursOf } from '../backend/catalogue/hours';
import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { visit } from './harness';
import { addDish, cardOf, menuOfStore, openDish } from './steps/menu';

const follow = (page: Page, link: string) => page.goto(new URL(link, page.url()).href);

const found = (page: Page, itemId: string) =>
  page.getByTestId(`card-${itemId}`).filter({ visible: true });

const openSearch = (page: Page, name = 'Search') =>
  page.getByRole('button', { name, exact: true }).click();

test('a search suggests from the third letter, and the menu is not downloaded for it', async () => {
  const { page, server, problems } = await visit({ path: menuOfStore('AU101') });
  await cardOf(page, 'classic-burger').waitFor();
  await openSearch(page);
  const field = page.getByTestId('txt-input');
  await field.fill('ch');
  assert.equal(await page.getByTestId('btn-searchedItems').count(), 0);
  await field.fill("chef's");
  await page.getByTestId('btn-searchedItems').filter({ hasText: 'Chef’s Burger' }).waitFor();
  await field.press('Enter');

  await cardOf(page, 'classic-burger').waitFor({ state: 'hidden' });
  await found(page, 'chefs-burger').waitFor();
  const downloads = server.memory
    .of(newSeenRequests)
    .filter(
      ({ method, url, status }) =>
        method === 'GET' && /AU101$/.test(url) && url.includes('/catalogs/') && status === 200,
    );
  assert.equal(downloads.length, 1);
  assert.deepEqual(problems, []);
});

test('a suggestion is found in Japanese', async () => {
  const { page } = await visit({ tenant: 'jp', path: menuOfStore('JP101') });
  await cardOf(page, 'classic-burger').waitFor();
  await openSearch(page, '検索');
  await page.getByTestId('txt-input').fill('照り焼き');
  await page.getByTestId('btn-searchedItems').click();
  await found(page, 'teriyaki-bento').waitFor();
});

test('a menu that fails is an error, not the last store’s menu', async () => {
  const { page, server } = await visit({ path: menuOfStore('AU101') });
  await cardOf(page, 'classic-burger').getByText('$10.95').waitFor();
  server.memory.of(newFaults).push({ match: '/ordering/au/v1/catalogs', status: 500, times: 99 });
  await follow(page, menuOfStore('AU108'));
  await page.getByTestId('btn-retry').first().waitFor({ state: 'attached' });
  assert.equal(await page.getByText('$10.95').count(), 0);
});

test('a dish says what is in it; loaded again, that page closes', async () => {
  const { page, problems } = await visit({ path: menuOfStore('AU101') });
  await openDish(page, 'classic-burger');
  await page.getByRole('button', { name: /nutrition/i }).click();
  await page.getByText('Average serving size (g)').waitFor();
  await page.getByRole('tab', { name: 'Per 100 g' }).click();
  await page.getByText('Average serving size (g)').waitFor({ state: 'hidden' });
  await page.getByRole('img', { name: /^May contain/ }).waitFor();
  await page.getByRole('button', { name: 'Disclaimer' }).click();
  await page.getByText('Values are averages of what our kitchens serve.').waitFor();
  assert.deepEqual(problems, []);

  await page.reload();
  await page
    .getByTestId('btn-pdpAddToOrder')
    .or(cardOf(page, 'classic-burger'))
    .filter({ visible: true })
    .first()
    .waitFor();
});

/** The menu of a store whose menu of the day ends in some minutes, and a dish of that. */
async function beforeTheEnd(minutes: number) {
  const { page, server } = await visit();
  const from = nowInSeconds();
  server.memory.of(newMenuChanges).earlyEnd = { from, minutes };
  await page.clock.install();
  await follow(page, menuOfStore('AU101'));
  const running = [breakfast, daytime, night].find(({ dayPart }) =>
    hoursOf(dayPart!, 'au', undefined).some((entry) => holdsAt(entry, from, 'au')),
  )!;
  await cardOf(page, 'classic-burger').waitFor();
  await page.getByRole('tab', { name: running.name.values.en }).click();
  const dish = running.dishes.at(-1)!.id;
  await cardOf(page, dish).waitFor();
  return { page, dish };
}

test('when a menu of the day ends, the customer is led to the next', async () => {
  const { page, dish } = await beforeTheEnd(1);
  await page.clock.fastForward('02:05');
  await page.getByRole('heading', { name: /has ended/ }).waitFor();
  await page.getByRole('button', { name: 'See the menu' }).click();
  await cardOf(page, 'classic-burger').waitFor();
  assert.equal(await cardOf(page, dish).count(), 0);
});

test('with its dish in the basket, the customer is warned first and then led to the cart', async () => {
  const { page, dish } = await beforeTheEnd(16);
  await addDish(page, dish);
  await page.clock.fastForward('02:05');
  await page.getByRole('heading', { name: /ends soon/ }).waitFor();
  await page.getByRole('button', { name: 'Got it' }).click();
  await cardOf(page, dish).waitFor();
  await page.clock.fastForward('15:05');
  await page.getByRole('button', { name: 'Review my order' }).click();
  await page.getByRole('button', { name: /^Cart.* selected/ }).waitFor();
});
