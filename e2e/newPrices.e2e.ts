/*
 * Makes dishes dearer while an order is under way and waits for the sentence that names the new
 * amount and the old one. withDishes fills a cart, atCheckout takes it on to a signed-in checkout,
 * and menuOf gives the server's sets of dearer and sold-out dishes. Changes that happen while the
 * customer is away are handed to putAside as a callback, with the length of the pause. Because
 * pauses move the time, the clock is set to the same beginning before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { newMenuChanges } from '../backend/catalogue/changes';
import type { TenantCode } from '../backend/shared/tenants';
import { findShop } from '../backend/stores/stores';
import beginning from './beginning.json';
import { setClock } from './clock';
import { type Visit, visit } from './harness';
import { look } from './journeys/screen';
import { visitAccount } from './steps/account';
import { declineDonation, openCart } from './steps/cart';
import {
  addPaymentMethod,
  openCheckout,
  pressPlaceOrder,
  signInAtCheckout,
} from './steps/checkout';
import { openHistory, orderAgain, sample } from './steps/history';
import { addDish, menuOfStore } from './steps/menu';
import { newPricesOn } from './steps/newPrice';
import { confirmOrderTime } from './steps/orderType';
import { putAside } from './steps/pause';
import { answerGateway, chooseTender } from './steps/payments';
import { see, shown } from './steps/sight';
import { chooseStore, openStoreSearch, searchPlace } from './steps/stores';

/* Whoever is to pay more than they know reads so above the button, whatever else has happened. */

beforeEach(() => setClock(beginning));

/**
 * The tests change the sets of this object in place and fetch it anew each time, so they rely on
 * getting the same object for the same server.
 */
const menuOf = ({ server }: Visit) => server.memory.of(newMenuChanges);

/**
 * The first two letters of the store's id give the tenant, so CA101 leads to ca. Dishes are added
 * one after another, as each press needs the page to itself.
 */
async function withDishes(storeId: string, ...dishes: string[]): Promise<Visit> {
  const tenant = storeId.slice(0, 2).toLowerCase();
  const here = await visit({ pressesAgain: true, tenant, path: menuOfStore(storeId) });
  for (const dish of dishes) await addDish(here.page, dish);
  return here;
}

/**
 * The cast is needed because toLowerCase returns a plain string. An id with a prefix that is no
 * tenant would pass the compiler unnoticed.
 */
async function atCheckout(storeId: string, ...dishes: string[]): Promise<Visit> {
  const here = await withDishes(storeId, ...dishes);
  await openCheckout(here.page);
  await signInAtCheckout(here.page, storeId.slice(0, 2).toLowerCase() as TenantCode);
  return here;
}

/** Waits until nobody has to scroll to a control. */
const isInWindow = async (control: Locator) =>
  control
    .page()
    .waitForFunction(
      (element) => element!.getBoundingClientRect().bottom < innerHeight,
      await control.elementHandle(),
    );

/** Waits until an amount stands in the window, where nobody has to scroll to it. */
const seeAtOnce = (page: Page, amount: string) =>
  page.waitForFunction(
    (wanted) =>
      [...document.querySelectorAll('[dir=auto]')].some(
        (text) =>
          text.textContent.endsWith(wanted) && text.getBoundingClientRect().bottom < innerHeight,
      ),
    amount,
  );

test('India: ordering again, after a cancelled payment and an hour', async () => {
  const here = await visitAccount({ tenant: 'in' });
  const { page } = here;
  await openHistory(here);
  await orderAgain(page, sample.customised);
  await shown(page, 'btn-continueToPay').click();
  await chooseTender(page, /UPI/);
  await page.getByTestId('btn-confirmTender').click();
  await answerGateway(page, 'Cancel');
  await see(page, /could not take your payment/);
  await putAside(here, 1, () => menuOf(here).dearer.add('cola-large'));
  // The difference of ₹42.00 comes from the large cola alone, the one thing that was made dearer.
  await see(page, 'Now ₹1,066.80 instead of ₹1,024.80.');
  await seeAtOnce(page, '₹1,066.80');
  await here.photograph('newPrices-again');
});

// The last two patterns belong to two rises in a row. In Japan the pie adds ¥50, from 960 to
// 1,010, and the burger then ¥130, which makes 1,140.
for (const [country, storeId, way, first, second] of [
  ['Canada', 'CA101', 'btn-payNow', /^Now \$/, /^Now \$19.19 instead of/],
  ['Japan', 'JP101', 'btn-placeOrder', /^¥960から¥1,010に/, /から¥1,140に/],
] as const) {
  test(`${country}: a price that a press has told, and that rises again`, async () => {
    const here = await atCheckout(storeId, 'classic-burger', 'apple-pie');
    const { page } = here;
    if (way === 'btn-placeOrder') await addPaymentMethod(page);
    // The pie gets dearer while the checkout is open, so the press itself has to discover it. The
    // burger's rise comes later, during a pause.
    menuOf(here).dearer.add('apple-pie');
    await shown(page, way).click();
    await see(page, first);
    // The sentence takes up room above the button, which must stay in the window all the same.
    await isInWindow(shown(page, way));
    await putAside(here, 1, () => menuOf(here).dearer.add('classic-burger'));
    await see(page, second);
  });
}

test('Thailand: under an old message that the store is closed', async () => {
  const here = await atCheckout('TH102', 'classic-burger');
  const { page } = here;
  await addPaymentMethod(page);
  await chooseTender(page, /QR/);
  // After this pause the press is answered with the message that the store is closed. The price
  // rises in a second pause, while that message still covers the page.
  await putAside(here, 6);
  await pressPlaceOrder(page);
  const close = page.getByTestId('btn-storeOfflineClose');
  await close.waitFor();
  await putAside(here, 9, () => menuOf(here).dearer.add('classic-burger'));
  await close.click();
  await see(page, /^ตอนนี้ ฿/);
});

test('Canada: under an old message that a dish has sold out', async () => {
  const here = await atCheckout('CA101', 'classic-burger');
  const { page } = here;
  menuOf(here).soldOut.add('classic-burger');
  await page.getByTestId('btn-payNow').click();
  await see(page, 'Classic Burger has sold out');
  // The burger is back and dearer before the old message is closed, so closing it must bring up
  // the news.
  await putAside(here, 1, () => {
    menuOf(here).soldOut.clear();
    menuOf(here).dearer.add('classic-burger');
  });
  await page.getByTestId('btn-modalCancel').click();
  await see(page, /^Now \$/);
});

// Both amounts in the sentence belong to the burger alone. In Australia it rises from $10.95 to
// $12.95, so the price of the removed pie must not be set against the rise.
for (const [country, storeId, total, told] of [
  ['Australia', 'AU101', '$12.95', 'Now $12.95 instead of $10.95.'],
  ['Thailand', 'TH101', '฿169.00', 'ตอนนี้ ฿169.00 จากเดิม ฿139.00'],
] as const) {
  test(`${country}: a dish that has sold out is removed, and another one costs more`, async () => {
    const here = await withDishes(storeId, 'classic-burger', 'apple-pie');
    const { page } = here;
    await openCart(page);
    if (storeId === 'TH101') await declineDonation(page);
    await putAside(here, 12, () => {
      menuOf(here).soldOut.add('apple-pie');
      menuOf(here).dearer.add('classic-burger');
    });
    await shown(page, 'btn-cartRemove').click();
    await shown(page, 'txt-cartTotal').filter({ hasText: total }).waitFor();
    await see(page, told);
  });
}

test('Canada: a tip is a share of the new price, and choosing another one takes no news away', async () => {
  const here = await visit({ pressesAgain: true, tenant: 'ca' });
  const { page } = here;
  await openStoreSearch(page, 'delivery');
  await searchPlace(page, '48 Yonge');
  await confirmOrderTime(page);
  await addDish(page, 'sharing-platter');
  await openCheckout(page);
  const tip = (name: string) => page.getByTestId('btn-driverTip').filter({ hasText: name });
  await tip('20%').click();
  await see(page, '$57.85');
  await putAside(here, 1, () => menuOf(here).dearer.add('sharing-platter'));
  await see(page, 'Now $68.49 instead of $57.85.');
  await tip('15%').click();
  // Going from 20% to 15% takes $2.43 off $68.49, so the tip is reckoned on about $48.60. The
  // sentence stays and names the new total.
  await see(page, /^Now \$66.06 instead of/);
});

test('Australia: a guest who signs in finds the news of the guest’s cart', async () => {
  const here = await withDishes('AU101', 'classic-burger');
  const { page } = here;
  await openCheckout(page);
  await putAside(here, 1, () => menuOf(here).dearer.add('classic-burger'));
  await see(page, 'Now $12.95 instead of $10.95.');
  await signInAtCheckout(page);
  // Signing in must not make the new price the known one: the guest's $10.95 is still what the
  // sentence compares with.
  await see(page, 'Now $12.95 instead of $10.95.');
});

test('Australia: the prices of another store are no news to whoever has chosen it', async () => {
  const here = await withDishes('AU101', 'classic-burger');
  const { page } = here;
  await openCheckout(page);
  await shown(page, 'btn-dispositionChange').click();
  await page.getByTestId('btn-restaurantChange').click();
  await chooseStore(page, 'Civic', findShop('AU108')!.record.name![0].value);
  await confirmOrderTime(page);
  await openCart(page);
  await shown(page, 'txt-cartTotal').filter({ hasText: '$11.95' }).waitFor();
  // The burger costs $1.00 more here than in the first store, and still no sentence may appear.
  // The total is awaited first, so that the new store's price is on the screen when it is read.
  assert.deepEqual(newPricesOn(await look(page)), []);
});

test('Japan: an order that an older version of the app has stored', async () => {
  const here = await withDishes('JP101', 'classic-burger');
  const { page } = here;
  await openCart(page);
  // An init script takes effect from the next load on and runs before the page's own scripts, so
  // the app starts with the altered storage.
  await page.addInitScript(() => {
    // The script runs in frames too, where it has nothing to do.
    if (window !== top) return;
    const stored = JSON.parse(localStorage.getItem('persist:root') ?? '{}');
    if (!stored.cartReducer) return;
    // The reducer is stored as JSON text inside JSON, hence the second parse. Of its fields only
    // cartData is written back, so the app has to find the known price without the others.
    const { cartData } = JSON.parse(stored.cartReducer);
    localStorage.setItem(
      'persist:root',
      JSON.stringify({ ...stored, cartReducer: JSON.stringify({ cartData }) }),
    );
  });
  await putAside(here, 3, () => menuOf(here).dearer.add('classic-burger'), true);
  await page.getByTestId('btn-tabIcon').filter({ hasText: 'カート', visible: true }).click();
  await see(page, '¥680から¥810に変わりました。');
});
