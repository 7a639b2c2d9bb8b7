/*
 * Drives the app in a browser through orders that are interrupted by a long pause, and checks what
 * the customer meets on coming back. A test brings an order to some stage, calls `putAside`, then
 * goes on pressing and reads the outcome from the page or from the server's memory. The callback
 * given to `putAside` changes that memory: a dearer burger, forgotten baskets, or both. The clock
 * is set back before each test; a test that needs another hour sets it before its `visit`.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { newBaskets } from '../backend/baskets/kept';
import { newMenuChanges } from '../backend/catalogue/changes';
import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
import beginning from './beginning.json';
import { setClock } from './clock';
import { visit } from './harness';
import { signInAs } from './steps/account';
import { declineDonation, openCart, pressCheckout } from './steps/cart';
import {
  addPaymentMethod,
  openCheckout,
  pressPlaceOrder,
  progressPage,
  signInAtCheckout,
} from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { confirmOrderTime, fillDistrictForm, openTimes } from './steps/orderType';
import { putAside } from './steps/pause';
import { answerGateway } from './steps/payments';
import { addButton } from './steps/product';
import { see, shown } from './steps/sight';
import { openHomeTab } from './steps/tabs';

/* The phone lies aside for hours, with an order in hand. */

beforeEach(() => setClock(beginning));

const changeOrder = (page: Page) => shown(page, 'btn-changeButton').click();

/**
 * `place` names the Playwright locator method to call, `first()` or `last()`, so the earliest or
 * the latest entry in the list of times is pressed. The list has to be opened first, and the
 * choice counts only once it is confirmed.
 */
async function chooseTime(page: Page, place: 'first' | 'last') {
  await openTimes(page);
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime')[place]().click();
  await confirmOrderTime(page);
}

test('Australia: a price that rises meanwhile is told, and the next press pays it', async () => {
  const here = await visit({ pressesAgain: true, path: menuOfStore('AU101') });
  const { page, server, photograph } = here;
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  // The price rises only after the payment method is settled, so the customer has so far seen
  // $10.95 alone.
  await putAside(here, 1, () => server.memory.of(newMenuChanges).dearer.add('classic-burger'));
  await see(page, 'Now $12.95 instead of $10.95.');
  await photograph('pauses-dearer');
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
  // A Map yields its keys in the order of insertion, so this is the first basket of the visit. Its
  // id keeps orders from other baskets out of the comparison below.
  const [basketId] = server.memory.of(newBaskets).keys();
  const orders = allOrders(server).filter(({ facts }) => facts.basketId === basketId);
  // Totals are in cents: $12.95 is 1295. Comparing whole lists also fails if the basket was paid
  // twice, or at the old 1095.
  assert.deepEqual(
    orders.filter((order) => stateOfPayment(order) === 'paid').map(({ facts }) => facts.total),
    [1295],
  );
});

test('Japan: a price that has risen is told beside what the last press has met', async () => {
  const here = await visit({ pressesAgain: true, tenant: 'jp', path: menuOfStore('JP101') });
  const { page, server } = here;
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page, 'jp');
  await addPaymentMethod(page);
  await pressPlaceOrder(page);
  // Cancelling leaves a failure message on the checkout, so that the price notice after the pause
  // has to appear where another message was already shown.
  await answerGateway(page, 'Cancel');
  await see(page, /お支払いを完了できませんでした/);
  await putAside(here, 1, () => server.memory.of(newMenuChanges).dearer.add('classic-burger'));
  await see(page, /^¥[\d,]+から¥[\d,]+に変わりました/);
  await here.photograph('pauses-dearer-after-cancel');
});

test('Japan: a time that has passed is asked for anew, also where the basket had to be made anew', async () => {
  const here = await visit({ pressesAgain: true, tenant: 'jp', path: menuOfStore('JP101') });
  const { page, server } = here;
  await addDish(page);
  await changeOrder(page);
  await chooseTime(page, 'last');
  await openCart(page);
  // Even the last time on offer lies behind after five hours. With the baskets cleared as well,
  // the app has to make a new one, and must still ask for another time.
  await putAside(here, 5, () => server.memory.of(newBaskets).clear());
  await pressCheckout(page);
  await shown(page, 'btn-rescheduleOrder').waitFor();
});

test('Japan: who chooses another time for a delivery can also change its address, more than once', async () => {
  setClock('2026-12-26T12:00:00+09:00');
  const here = await visit({ pressesAgain: true, tenant: 'jp', locale: 'ja-JP' });
  const { page, server } = here;
  // A locator is looked up anew at each use, so it can be defined before the address form exists
  // and serves both rounds below.
  const house = page.getByLabel('番地・号').last();
  await page.getByRole('button', { name: /配達/ }).first().click();
  await fillDistrictForm(page);
  await shown(page, 'btn-confirmLocation').click();
  await chooseTime(page, 'first');
  await addDish(page);
  await openCart(page);
  await putAside(here, 3);
  await pressCheckout(page);
  await shown(page, 'btn-rescheduleOrder').click();
  // Each round expects what the former one saved: the form opens with 6-16 and gets 7-2, then
  // opens with 7-2 and gets 5-5. A change that reached only the screen would show up in the second
  // round.
  for (const [before, now] of [
    ['6-16', '7-2'],
    ['7-2', '5-5'],
  ]) {
    await shown(page, 'btn-addressChange').click();
    assert.equal(await house.inputValue(), before);
    await house.fill(now);
    await shown(page, 'btn-confirmLocation').click();
    await see(page, new RegExp(`銀座4丁目${now}`));
  }
  await chooseTime(page, 'last');
  const [basket] = server.memory.of(newBaskets).values();
  // The page has shown the new address already; this checks that the server's basket holds the
  // last one too.
  assert.equal(basket.deliveryAddress?.addressLines?.[3], '5-5');
});

test('South Africa: food whose basket is forgotten waits for a time at which the store is open', async () => {
  // This is 20:00 in South Africa, so eight hours later it is four in the morning and the store
  // takes no orders.
  setClock('2026-12-26T18:00:00Z');
  const here = await visit({ pressesAgain: true, tenant: 'za', path: menuOfStore('ZA102') });
  const { page, server } = here;
  await addDish(page);
  await openCart(page);
  await declineDonation(page);
  await putAside(here, 8, () => server.memory.of(newBaskets).clear());
  await pressCheckout(page);
  await see(page, /is not taking orders right now/i);
  await page.getByTestId('btn-storeOfflineClose').click();
  await changeOrder(page);
  await chooseTime(page, 'first');
  await openCart(page);
  await see(page, 'Classic Burger');
  // Exactly one basket with one line may exist: a second basket, or the burger added twice while
  // the basket was made anew, would fail here.
  assert.deepEqual(
    [...server.memory.of(newBaskets).values()].map(({ lines }) =>
      lines.map(({ itemId }) => itemId),
    ),
    [['classic-burger']],
  );
});

test('Australia: who signs in after the store has closed is told so, and finds their food in the cart', async () => {
  const here = await visit({ pressesAgain: true, path: menuOfStore('AU102') });
  const { page, server } = here;
  await addDish(page);
  await openCheckout(page);
  // The basket is dropped before the sign-in, so the food found in the cart afterwards cannot come
  // from the server's old basket.
  await putAside(here, 3, () => server.memory.of(newBaskets).clear());
  await page.getByTestId('view-checkout').getByTestId('btn-signIn').click();
  await signInAs(page, 'au@example.com');
  await see(page, /isn't taking orders right now/);
  await page.getByTestId('btn-retryOrder').click();
  await see(page, 'Classic Burger');
  await shown(page, 'btn-cartCheckout').waitFor();
});

test('South Africa: what was typed at the checkout stays, also where the basket had to be made anew', async () => {
  const here = await visit({ pressesAgain: true, tenant: 'za', path: menuOfStore('ZA101') });
  const { page, server } = here;
  await addDish(page);
  await openCheckout(page);
  await page.getByTestId('pickup-method-card-curb-side').click();
  await page.getByTestId('input-carPlate').fill('YGA04K');
  // Both changes happen in the same pause. The price notice then proves that the page has taken in
  // the new state before the number plate is read; read earlier, it would still be there in any
  // case.
  await putAside(here, 3, () => {
    server.memory.of(newBaskets).clear();
    server.memory.of(newMenuChanges).dearer.add('classic-burger');
  });
  await see(page, /^Now R/);
  assert.equal(await page.getByTestId('input-carPlate').inputValue(), 'YGA04K');
});

test('Canada: a dish on Home can be ordered the day after its store was found closed', async () => {
  // The store closes at two, in an hour.
  setClock('2026-12-29T06:00:00Z');
  const here = await visit({ pressesAgain: true, tenant: 'ca', path: menuOfStore('CA102') });
  const { page } = here;
  await addDish(page);
  await putAside(here, 2);
  await see(page, 'Choose a pickup time');
  await shown(page, 'btn-close').click();
  await openHomeTab(page);
  // Two hours after one at night the store was found closed at three; nine more hours make it
  // noon, when it can be ordered from again.
  await putAside(here, 9);
  const slide = page.getByTestId('btn-carouselDot').nth(1);
  await slide.click();
  // The carousel needs time to move. Without waiting until the second dot is the current one, the
  // press on "Order now" could meet the slide before it.
  await slide.and(page.locator('[aria-current=true]')).waitFor();
  await page.getByTestId('carousel').getByRole('button', { name: 'Order now' }).click();
  await addButton(page).click();
  await see(page, /^Added!/);
});
