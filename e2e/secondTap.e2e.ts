/*
 * Taps quickly at one place of a page that changes meanwhile, and checks what the customer ends up
 * with. Each row of the table names a tenant and a check; the loop below it opens the app and
 * hands the check a `tap` that waits for quiet traffic before and after. The tests of "+" and "−"
 * share `visitPlus`, which finds a dish's card, then slows the basket down, and returns an `end`
 * that compares the server's dishes with the number on the card. Dishes are counted on the server,
 * so a change on the screen alone isn't enough.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';

import type { Locator } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { switches } from '../backend/control/switches';
import type { TenantCode } from '../backend/shared/tenants';
import { bringTo, HASTE, middleOf, type Point, tapOften, tapTwice } from './finger';
import { visit, type Visit } from './harness';
import { MEAL } from './journeys/table';
import { Traffic } from './journeys/traffic';
import { openCart } from './steps/cart';
import { addDish, menuOfStore, openDish, scrollToDish } from './steps/menu';
import { control, placeOrder } from './steps/orders';
import { shown } from './steps/sight';
import { openStoreSearch, searchPlace, storeCard } from './steps/stores';
import { dishesIn } from './waver/world';

/*
 * A page moves while people tap. Each row taps a control twice, at a place where another one lies by the
 * time of the second tap. The rule is the same in all countries: `TAPS_TWICE=1` tries it in whole orders.
 */

interface Row {
  tenant: TenantCode;
  /** Where the customer begins: on the menu of a store, unless given. */
  path?: string;
  tapped: string;
  /** `tap` taps twice, at the point if there is one, and waits until nothing more comes of it. */
  check(here: Visit, tap: (control: Locator, point?: Point) => Promise<void>): Promise<void>;
}

const LARGE = 'touchable-I-120-2';

const rows: Row[] = [
  {
    tenant: 'za',
    tapped: '"Remove" in the cart',
    async check({ page, server }, tap) {
      // Three dishes less one are 2. If the second tap hit the "Remove" of the dish that moved up,
      // 1 would be left.
      for (const dish of ['classic-burger', 'garden-wrap', MEAL]) await addDish(page, dish);
      await openCart(page);
      const donation = page.getByTestId('btn-addLumenModalCloseID');
      // `isVisible` doesn't wait, so a cart without this dialog goes straight on.
      if (await donation.isVisible()) await donation.click();
      await tap(page.getByTestId('btn-cartRemove').first());
      assert.equal(dishesIn(server), 2);
    },
  },
  {
    tenant: 'au',
    tapped: '"Add" at an add-on after a meal',
    async check({ page, server }, tap) {
      await openDish(page, MEAL);
      await shown(page, 'btn-pdpAddToOrder').click();
      await tap(page.getByTestId('btn-addonsAddToOrder').first());
      // The meal and one add-on. A 3 would mean that the second tap had bought another.
      assert.equal(dishesIn(server), 2);
    },
  },
  {
    tenant: 'jp',
    tapped: '"Cancel order"',
    async check(here, tap) {
      const { id } = await placeOrder(here, { tenantCode: 'jp', step: 'placed' });
      const cancel = shown(here.page, 'btn-deliveryCancelOrder');
      await cancel.click();
      // The dialog is opened and closed once just to learn where its answer lies. Tapping "Cancel
      // order" at that very point puts the second tap on the button that would confirm.
      const answer = await middleOf(here.page.getByTestId('btn-modalSubmit'));
      await here.page.getByTestId('btn-modalCancel').click();
      await tap(cancel, answer);
      // An empty body changes nothing and returns the order as it stands.
      assert.notEqual((await control(here, `orders/${id}`, {})).status, 'cancelled');
    },
  },
  {
    tenant: 'ca',
    tapped: '"+" in the cart, where both taps count',
    async check({ page, server }, tap) {
      await addDish(page);
      await openCart(page);
      const donation = page.getByTestId('btn-addLumenModalCloseID');
      if (await donation.isVisible()) await donation.click();
      await tap(page.getByTestId('btn-cartItemIncrease').first());
      // The dish that was added and two more: here the second tap is meant, and dropping it would
      // be wrong.
      assert.equal(dishesIn(server), 3);
    },
  },
  {
    tenant: 'th',
    tapped: 'a dish’s card',
    async check({ page }, tap) {
      await openDish(page, MEAL);
      const large = page.getByTestId(LARGE);
      // The page of the meal is opened first to measure where the large size lies. The card is
      // then tapped at that point, so the second tap falls on the size if the page is already
      // open.
      const point = await middleOf(large);
      await page.goBack();
      await tap((await scrollToDish(page, MEAL)).getByTestId('card'), point);
      assert.equal(await large.getAttribute('aria-checked'), 'false');
    },
  },
  {
    tenant: 'th',
    path: '/',
    tapped: '"Confirm" at a house number, where the map comes back',
    async check({ page, server }, tap) {
      await openStoreSearch(page, 'delivery');
      await searchPlace(page, 'จักรพงษ์');
      await page.getByTestId('btn-confirmLocation').click();
      await page.getByTestId('txt-houseNumber').fill('17');
      // The slow answer holds the page between two states while the second tap arrives. It is
      // planted only now, so that the search before it stays quick.
      server.memory.of(newFaults).push({ match: '/nearby-stores/', delayMs: 1500 });
      await tap(page.getByTestId('btn-confirm'));
      // A map that zooms in at the finger has another address in its middle.
      await storeCard(page).waitFor();
    },
  },
];

/** What a tap starts begins at once, and may ask several times. */
async function calmDown(traffic: Traffic): Promise<void> {
  // A quiet page passes after five looks, about half a second. A busy look sets the count to 0 and
  // the loop makes it 1, so four quiet looks in a row must follow. One quiet moment would not do,
  // as a second request may start after the first.
  for (let calm = 0; calm < 5; calm += 1) {
    await pause(100);
    if (!traffic.isQuiet) calm = 0;
  }
}

for (const [place, { tenant, tapped, check, path }] of rows.entries())
  test(`tapped twice: ${tapped}`, async () => {
    // The store's code is made from the tenant: `za` gives `ZA101`.
    const here = await visit({ tenant, path: path ?? menuOfStore(`${tenant.toUpperCase()}101`) });
    const traffic = new Traffic(here.page);
    const tap = async (control: Locator, point?: Point) => {
      await control.waitFor();
      await calmDown(traffic);
      // A given point is where another control will lie later; without one the middle of the
      // control itself is tapped.
      const there = await bringTo(control, point ?? (await middleOf(control)));
      // The place in the table picks the time between the taps, so the rows try different ones.
      // `%` starts again when there are more rows than times.
      await tapTwice(here.page, there, HASTE[place % HASTE.length]);
      await calmDown(traffic);
    };
    await check(here, tap);
    assert.deepEqual(here.problems, []);
  });

test('a busy page drops a second click that comes late and meets another control', async () => {
  const { page } = await visit({ tenant: 'ca' });
  // All four events are sent within one task, so the page can do nothing else in between, just as
  // when it is busy.
  const heard = await page.evaluate(() => {
    const clicks: string[] = [];
    const [card, tile] = ['card', 'tile'].map((name) => {
      const button = document.body.appendChild(document.createElement('button'));
      button.addEventListener('click', () => clicks.push(name));
      return button;
    });
    // `detail` stays 1 in both clicks, so the browser's own count doesn't mark the second as part
    // of a double click.
    const finger = { pointerType: 'touch', detail: 1, bubbles: true, clientX: 9, clientY: 9 };
    // Both fingers were lifted from the card, and the first click has opened a page over it.
    card.dispatchEvent(new PointerEvent('pointerup', finger));
    card.dispatchEvent(new PointerEvent('pointerup', finger));
    card.dispatchEvent(new PointerEvent('click', finger));
    tile.dispatchEvent(new PointerEvent('click', finger));
    return clicks;
  });
  assert.deepEqual(heard, ['card']);
});

/** India's menu, with the "+" of a dish's card once nothing moves any more. */
async function visitPlus(delayMs: number, isScarce = false) {
  const here = await visit({
    tenant: 'in',
    path: menuOfStore('IN101'),
    // Set before the page opens. With the switch on, no more than three of a product can be had.
    prepare: (started) => switches['three-of-a-product'].set(started, isScarce),
  });
  const { page, server, problems } = here;
  const traffic = new Traffic(page);
  const card = await scrollToDish(page, DISH);
  await card.getByTestId('btn-plpAddToCart').waitFor();
  await calmDown(traffic);
  // Slowed only once the page is calm, so that loading isn't slowed as well. 99 is more than the
  // taps of any test here can use up.
  server.memory.of(newFaults).push({ match: '/baskets', delayMs, times: 99 });
  return {
    ...here,
    card,
    plus: await middleOf(card.getByTestId('btn-plpAddToCart')),
    /** The add-ons come up once nobody taps any more. */
    async end(dishes: number, ofThis = dishes) {
      // The click waits for the add-ons by itself. `ofThis` differs from `dishes` when another
      // dish was tapped too, as in `end(5, 1)`.
      await page.getByTestId('btn-addonsClose').click();
      await calmDown(traffic);
      assert.equal(dishesIn(server), dishes);
      assert.equal(await card.getByTestId('txt-updatedQuantity').innerText(), `${ofThis}`);
      assert.deepEqual(problems, []);
    },
  };
}

/**
 * `visitPlus` above reads this only when a test calls it, and by then it is set.
 */
const DISH = 'classic-burger';

for (const { taps, millis = 90, delayMs = 0, most = taps } of [
  { taps: 3 },
  { taps: 6, delayMs: 1000 },
  { taps: 8 },
  { taps: 8, delayMs: 1000, most: 3 },
  { taps: 4, millis: 800 },
])
  test(`"+" on a menu card, tapped ${taps} times every ${millis} ms, adds ${most} after ${delayMs} ms`, async () => {
    // Fewer dishes than taps means a scarce product: 8 taps with `most: 3` turn the switch on, and
    // the other five must add nothing.
    const { page, plus, end } = await visitPlus(delayMs, most < taps);
    await tapOften(page, plus, millis, taps);
    await end(most);
  });

for (const [place, { signs, left, delayMs = 0 }] of [
  { signs: '−−+', left: 1 },
  { signs: '−−+', left: 1, delayMs: 1000 },
  { signs: '−−++', left: 2, delayMs: 300 },
].entries())
  test(`"${signs}" on two of a dish leaves ${left} after ${delayMs} ms`, async () => {
    // Both ways lead through none: 2 − 1 − 1 + 1 leaves 1, and one more "+" leaves 2. The card
    // must not lose count when the dish leaves the cart and comes back.
    const { page, card, plus, end } = await visitPlus(delayMs);
    await tapOften(page, plus, HASTE[0], 2);
    await end(2);
    // Measured once, when the card shows 2. The taps then go to this point whatever lies there, as
    // a finger's would.
    const minus = await middleOf(card.getByTestId('btn-decraseQuantity'));
    for (const sign of signs) {
      await tapOften(page, sign === '+' ? plus : minus, 0, 1);
      await pause(HASTE[place]);
    }
    await end(left);
  });

test('what goes with a dish moves no card while somebody taps on the next one', async () => {
  const { page, card, end } = await visitPlus(0);
  const next = await scrollToDish(page, 'crispy-sandwich');
  const point = await middleOf(next.getByTestId('btn-plpAddToCart'));
  let letThrough = () => {};
  // The first dish's details are held back until `letThrough` is called, so the test decides when
  // its suggestions come up.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(`**/items/${DISH}`, (route) => held.then(() => route.continue()));
  await tapOften(page, await middleOf(card.getByTestId('btn-plpAddToCart')), 0, 1);
  // By now the row under the first dish waits for its suggestions alone.
  await pause(1500);
  // Not awaited yet: four taps 700 ms apart take about two seconds, and the suggestions must
  // arrive among them. The wait for "1" makes sure that the first tap has counted by then.
  const taps = tapOften(page, point, 700, 4);
  await next.getByTestId('txt-updatedQuantity').getByText('1').waitFor();
  letThrough();
  await taps;
  // One of the first dish and four of the next are 5 in the cart, while the first card still shows
  // 1.
  await end(5, 1);
  assert.equal(await next.getByTestId('txt-updatedQuantity').innerText(), '4');
});

test('add-ons that come up under a finger are bought by a later tap alone', async () => {
  const { page, server, plus } = await visitPlus(0);
  // What a finger would meet in the moment in which the first button comes into sight.
  const met = page.waitForFunction(() => {
    const button = document.querySelector('[data-testid="btn-addonsAddToOrder"]');
    // Before there is a button the sizes fall back to 0, and the line below returns `undefined`,
    // which makes Playwright look again. Both texts end the wait, so the very first sight of the
    // button decides.
    const { x = 0, y = 0, width = 0, height = 0 } = button?.getBoundingClientRect() ?? {};
    const there = document.elementFromPoint(x + width / 2, y + height / 2);
    if (!button || !there) return undefined;
    return button.contains(there) ? 'the button' : 'nothing';
  });
  await tapOften(page, plus, 0, 1);
  assert.equal(await (await met).jsonValue(), 'nothing');
  await page.getByTestId('btn-addonsAddToOrder').first().click();
  await page.getByTestId('txt-addonsAdded').waitFor();
  // The dish and the one add-on bought by the later click. The "+" itself must not have bought
  // any.
  assert.equal(dishesIn(server), 2);
});
