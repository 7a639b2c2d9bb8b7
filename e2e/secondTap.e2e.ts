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
      for (const dish of ['classic-burger', 'garden-wrap', MEAL]) await addDish(page, dish);
      await openCart(page);
      const donation = page.getByTestId('btn-addLumenModalCloseID');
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
      const answer = await middleOf(here.page.getByTestId('btn-modalSubmit'));
      await here.page.getByTestId('btn-modalCancel').click();
      await tap(cancel, answer);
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
      assert.equal(dishesIn(server), 3);
    },
  },
  {
    tenant: 'th',
    tapped: 'a dish’s card',
    async check({ page }, tap) {
      await openDish(page, MEAL);
      const large = page.getByTestId(LARGE);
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
      server.memory.of(newFaults).push({ match: '/nearby-stores/', delayMs: 1500 });
      await tap(page.getByTestId('btn-confirm'));
      // A map that zooms in at the finger has another address in its middle.
      await storeCard(page).waitFor();
    },
  },
];

/** What a tap starts begins at once, and may ask several times. */
async function calmDown(traffic: Traffic): Promise<void> {
  for (let calm = 0; calm < 5; calm += 1) {
    await pause(100);
    if (!traffic.isQuiet) calm = 0;
  }
}

for (const [place, { tenant, tapped, check, path }] of rows.entries())
  test(`tapped twice: ${tapped}`, async () => {
    const here = await visit({ tenant, path: path ?? menuOfStore(`${tenant.toUpperCase()}101`) });
    const traffic = new Traffic(here.page);
    const tap = async (control: Locator, point?: Point) => {
      await control.waitFor();
      await calmDown(traffic);
      const there = await bringTo(control, point ?? (await middleOf(control)));
      await tapTwice(here.page, there, HASTE[place % HASTE.length]);
      await calmDown(traffic);
    };
    await check(here, tap);
    assert.deepEqual(here.problems, []);
  });

for (const { taps, delayMs = 0, most = taps } of [
  { taps: 3 },
  { taps: 6, delayMs: 1000 },
  { taps: 8 },
  { taps: 8, delayMs: 1000, most: 3 },
])
  test(`"+" on a menu card, tapped ${taps} times, adds ${most} after ${delayMs} ms`, async () => {
    const { page, server, problems } = await visit({
      tenant: 'in',
      path: menuOfStore('IN101'),
      prepare: (started) => switches['three-of-a-product'].set(started, most < taps),
    });
    const traffic = new Traffic(page);
    const plus = (await scrollToDish(page, 'classic-burger')).getByTestId('btn-plpAddToCart');
    await calmDown(traffic);
    server.memory.of(newFaults).push({ match: '/baskets', delayMs, times: 20 });
    await tapOften(page, await middleOf(plus), 90, taps);
    // The add-ons come up once nobody taps any more.
    await page.getByTestId('btn-addonsClose').click();
    await calmDown(traffic);
    assert.equal(dishesIn(server), most);
    assert.deepEqual(problems, []);
  });
