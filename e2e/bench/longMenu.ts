/*
 * Builds long menus out of the sample one and measures how the app copes with them. `longMenus`
 * fetches the sample once through a real visit and returns two enlarged copies as JSON. That text
 * goes either to `flatteningRatio`, which times the menu rules here in Node, or to `openListing`,
 * which serves it to a browser in place of the real answer and times the listing.
 */
import type { Page } from 'playwright-core';

import { filterCatalogByExclusionAndAvailability } from '../../app/features/menu/rules/filter';
import { createFlatList } from '../../app/features/menu/rules/flatten';
import { menuMoment } from '../../app/features/menu/rules/windows';
import type { Exclusion, MenuCatalogue } from '../../app/records/menu';
import { visit } from '../harness';
import { menuOfStore } from '../steps/menu';
import { median, quiet } from './probes';

/**
 * Exactly two parts must follow `catalogs`, up to the end of the address: `/v1/catalogs/a/b`
 * matches, but `/v1/catalogs/a/b/c` or a query at the end does not.
 */
const CATALOGUE = /\/v1\/catalogs\/[^/]+\/[^/]+$/;
/**
 * The number of products asked for must divide by this: 1,000 gives 100 in a category, and 100
 * gives 10.
 */
const CATEGORIES = 10;

/** The sample menu's dishes over and over under new ids, in ten categories. */
function menuWith(count: number, sample: MenuCatalogue): MenuCatalogue {
  const [root] = sample.categories!;
  const dishes = root.categories!.flatMap(({ products = [] }) => products);
  // Hidden dishes are left out first, so that the copies are not marked hidden and the count stays
  // true.
  const shown = dishes.filter(({ isHidden }) => !isHidden);
  const size = count / CATEGORIES;
  const categories = Array.from({ length: CATEGORIES }, (_, place) => ({
    ...root.categories![0],
    id: `category-${place}`,
    url: `category-${place}`,
    products: Array.from({ length: size }, (_, index) => {
      // The number runs on across categories: with 100 in each, index 7 of place 3 is 307. It goes
      // in front of the ids of the dish and its items, which keeps repeats of one dish apart.
      const number = place * size + index;
      const dish = shown[number % shown.length];
      const items = dish.items.map((item) => ({
        ...item,
        id: `${number}-${item.id}`,
        url: `${number}-${item.url}`,
      }));
      return { ...dish, id: `${number}-${dish.id}`, items };
    }),
  }));
  return { ...sample, categories: [{ ...root, categories }] };
}

/** A menu of 100 products and one of 1,000, as JSON. */
export async function longMenus() {
  const { page, close } = await visit({ path: '/favicon.ico' });
  // Listening starts before the page is opened, or the answer could pass unnoticed.
  const answer = page.waitForResponse(CATALOGUE);
  await page.goto(new URL(menuOfStore('AU101'), page.url()).href);
  const sample = (await (await answer).json()) as MenuCatalogue;
  await close();
  return [100, 1000].map((count) => JSON.stringify(menuWith(count, sample)));
}

/**
 * Times synchronous work only; a promise returned by `work` would not be waited for.
 */
function millisOf(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** How long filtering and flattening a menu take, compared with parsing it. */
export function flatteningRatio(json: string): number {
  const now = Math.round(Date.now() / 1000);
  const moment = menuMoment(now, now, 'Australia/Sydney');
  // Takes every twentieth item, so 5 out of 100, and excludes it from a minute ago until a minute
  // from now. The filter therefore has exclusions in force to apply.
  const exclusions = createFlatList(JSON.parse(json) as MenuCatalogue)
    .items.filter((_, place) => place % 20 === 0)
    .map(({ id }) => ({ itemId: id, startDateInEpoch: now - 60, endDateInEpoch: now + 60 }));
  // Each of the 15 rounds parses the text afresh, so filtering starts from an untouched menu and
  // both times come from the same moment.
  const ratios = Array.from({ length: 15 }, () => {
    let menu: MenuCatalogue;
    const parsing = millisOf(() => (menu = JSON.parse(json) as MenuCatalogue));
    const building = millisOf(() =>
      createFlatList(
        filterCatalogByExclusionAndAvailability(menu, exclusions as Exclusion[], moment),
      ),
    );
    return building / parsing;
  });
  return median(ratios);
}

/** From the press on the tab to the first painted card. As text: it runs in the page. */
const TIME_TO_CARDS = `new Promise((resolve) => {
  const look = (start) => requestAnimationFrame(() => {
    if (!document.querySelector('[data-testid="list-menu"] [data-testid="card"]')) look(start);
    else setTimeout(() => resolve(performance.now() - start));
  });
  addEventListener('pointerdown', () => look(performance.now()), { capture: true, once: true });
})`;

const elementsOf = (page: Page) => page.getByTestId('list-menu').locator('*').count();

/** A customer with a store opens the menu from Home. */
export async function openListing(json: string) {
  // The visit starts at an icon, not at the app, so that the route below is in place before the
  // first request for a menu.
  const { page, address, close } = await visit({ path: '/favicon.ico' });
  const modified = new Date(0).toUTCString();
  // The first answer carries the menu with a fixed date. A request that sends this date back gets
  // an empty 304, as from a server whose menu has not changed.
  await page.route(CATALOGUE, (route, request) =>
    request.headers()['if-modified-since'] === modified
      ? route.fulfill({ status: 304 })
      : route.fulfill({
          contentType: 'application/json',
          headers: { 'last-modified': modified },
          body: json,
        }),
  );
  await page.goto(address + menuOfStore('AU101'));
  await page.getByTestId('list-menu').waitFor();
  await page.getByRole('button', { name: /^Home tab/ }).click();
  // The menu request made at the start must be over before the timing begins, or its work would be
  // counted in.
  const held = page.waitForEvent('requestfinished', (request) => CATALOGUE.test(request.url()));
  await page.goto(address);
  await held;
  // Returning customers are asked whether the order is still the same.
  await page.getByTestId('btn-modalSubmit').click();
  await quiet(page, () => page.locator('*').count());

  // `void` keeps `evaluate` from waiting for the promise, which can't settle until the tab is
  // pressed on the next line. The promise stays on `globalThis` and is awaited after the press.
  await page.evaluate(`void (globalThis.timeToCards = ${TIME_TO_CARDS})`);
  await page.getByRole('button', { name: /^Menu tab/ }).click();
  const millis = await page.evaluate<number>('timeToCards');
  await page.getByTestId('txt-plpPromosCount').filter({ visible: true }).waitFor();
  await quiet(page, () => elementsOf(page));
  const elements = await elementsOf(page);
  await close();
  return { millis, elements };
}
