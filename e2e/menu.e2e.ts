/*
 * Checks in a browser how a store's menu is searched, how it fails, what a dish tells about itself
 * and what happens when a menu of the day ends. The tests steer the back end through the server's
 * memory and read there which requests came in. The last two share `beforeTheEnd`, which sets the
 * clocks of the back end and the browser to the same moment; after that, `passTime` moves the
 * browser's clock alone.
 */
import { strict as assert } from 'node:assert';
import { test, type TestContext } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';

import type { Page } from 'playwright-core';

import { newMenuChanges } from '../backend/catalogue/changes';
import { daytime } from '../backend/catalogue/dishes/specials';
import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { visit } from './harness';
import { Traffic } from './journeys/traffic';
import { addDish, cardOf, menuOfStore, openDish, scrollToDish } from './steps/menu';

/**
 * The link is resolved against the page's present address, so the page must already be somewhere
 * in the app.
 */
const follow = (page: Page, link: string) => page.goto(new URL(link, page.url()).href);

const found = (page: Page, itemId: string) =>
  page.getByTestId(`card-${itemId}`).filter({ visible: true });

const openSearch = (page: Page, name = 'Search') =>
  page.getByRole('button', { name, exact: true }).click();

test('a search suggests from the third letter, marks what is sold out, and downloads no menu', async () => {
  const { page, server, problems } = await visit({ path: menuOfStore('AU101') });
  await cardOf(page, 'classic-burger').waitFor();
  await openSearch(page);
  const field = page.getByTestId('txt-input');
  await field.fill('ch');
  assert.equal(await page.getByTestId('btn-searchedItems').count(), 0);
  // Typed with a straight apostrophe, while the dish is written with a curly one. The search has
  // to treat the two alike.
  await field.fill("chef's");
  await page.getByTestId('btn-searchedItems').filter({ hasText: 'Chef’s Burger' }).waitFor();
  await field.press('Enter');

  await cardOf(page, 'classic-burger').waitFor({ state: 'hidden' });
  await found(page, 'chefs-burger').waitFor();
  await openSearch(page);
  await field.fill('prawn');
  await field.press('Enter');
  await found(page, 'prawn-pizza').getByText('Sold out at your store').waitFor();
  // The menu itself was downloaded once, when the page opened, and both searches must leave it at
  // that 1. Counted are successful GET calls to the catalogues whose address ends in the store's
  // code.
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
  // The price has to be seen first. Otherwise its absence at the end would prove nothing about the
  // first store's menu.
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
  // Compared before the page is loaded again, so problems that come with the reload are not part
  // of this check.
  assert.deepEqual(problems, []);

  await page.reload();
  await page
    .getByTestId('btn-pdpAddToOrder')
    .or(cardOf(page, 'classic-burger'))
    .filter({ visible: true })
    .first()
    .waitFor();
});

test('in French a dish says in French how much a serve weighs', async () => {
  const { page } = await visit({ tenant: 'ca', locale: 'fr-CA', path: menuOfStore('CA101') });
  await openDish(page, 'classic-burger');
  await page.getByTestId('btn-pdpAllergyNutrition').click();
  await page.getByText('Portion moyenne (g)').waitFor();
});

const DAY = 24 * 60 * 60 * 1000;

/** The menu of a store whose daytime menu ends in some minutes, and a dish of that. */
async function beforeTheEnd(context: TestContext, minutes: number) {
  // Sets the time to early afternoon in Sydney, for the back end and the browser.
  const now = Math.ceil(Date.now() / DAY) * DAY + DAY / 8;
  // `now` is the next midnight in UTC plus an eighth of a day: 03:00 in UTC, which is 13:00 in
  // Sydney, or 14:00 in summer time. The mock comes before `visit`, so the back end starts with
  // this time. Just `Date` is replaced, so `pause` still waits in real time.
  context.mock.timers.enable({ apis: ['Date'], now });
  const { page, server } = await visit();
  const traffic = new Traffic(page);
  // The start is given in seconds, so the milliseconds are divided by 1000. It is set before the
  // store's menu is opened, so that the menu arrives with its early end.
  server.memory.of(newMenuChanges).earlyEnd = { from: now / 1000, minutes };
  await page.clock.install({ time: now });
  await follow(page, menuOfStore('AU101'));
  await page.getByRole('tab', { name: daytime.name.values.en }).click();
  const dish = daytime.dishes.at(-1)!.id;
  await scrollToDish(page, dish);
  /** A call that is on its way when the clock jumps would run out of time. */
  const passTime = async (time: string) => {
    while (!traffic.isQuiet) await pause(50);
    await page.clock.fastForward(time);
  };
  return { page, dish, passTime };
}

test('when a menu of the day ends, the customer is led to the next', async (context) => {
  const { page, passTime } = await beforeTheEnd(context, 5);
  // Six minutes and five seconds, which is 65 seconds past the end after 5 minutes.
  await passTime('06:05');
  await page.getByRole('heading', { name: /has ended/ }).waitFor();
  await page.getByRole('button', { name: 'See the menu' }).click();
  await scrollToDish(page, 'classic-burger');
  assert.equal(await page.getByRole('tab', { name: daytime.name.values.en }).count(), 0);
});

test('with its dish in the basket, the customer is warned first and then led to the cart', async (context) => {
  const { page, dish, passTime } = await beforeTheEnd(context, 20);
  await addDish(page, dish);
  await passTime('06:05');
  await page.getByRole('heading', { name: /ends soon/ }).waitFor();
  await page.getByRole('button', { name: 'Got it' }).click();
  await cardOf(page, dish).waitFor();
  // The first jump left 13:55 of the 20 minutes, enough for a warning but not the end. This one
  // brings the sum to 21:10, past the end.
  await passTime('15:05');
  await page.getByRole('heading', { name: /Now serving: After Dark/i }).waitFor();
  await page.getByRole('button', { name: 'Review my order' }).click();
  await page.getByRole('button', { name: /^Cart.* selected/ }).waitFor();
});
