/*
 * Checks that a customer pays for what the screen shows, although the order has changed behind it.
 * Each test brings a signed-in member to the checkout, changes the basket or menu on the server,
 * or loses an answer, and then presses on. A change has to be told first and paid after a further
 * press, and paidOrders reads from the server what was truly paid. The helpers look the basket up
 * at each call, so they follow the server's state and not a copy.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newBaskets, shelfFor } from '../backend/baskets/kept';
import { addLine, newLine } from '../backend/baskets/lines';
import { newMenuChanges } from '../backend/catalogue/changes';
import { newFaults } from '../backend/control/faults';
import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
import type { TenantCode } from '../backend/shared/tenants';
import { findShop } from '../backend/stores/stores';
import { type Visit, visit } from './harness';
import { addOnsClose } from './steps/cart';
import {
  addPaymentMethod,
  openCheckout,
  pressPlaceOrder,
  progressPage,
  signInAtCheckout,
  totalAtCheckout,
} from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { confirmOrderTime, openTimes } from './steps/orderType';
import { answerGateway, chooseTender, gatewayOf } from './steps/payments';
import { see, shown } from './steps/sight';

/* What can change while a customer is at the checkout. */

async function atCheckout(tenant: TenantCode, dish?: string): Promise<Visit> {
  // Without a dish, undefined is passed on and addDish falls back on its default, which the tests
  // below treat as the classic burger.
  const here = await visit({ tenant, path: menuOfStore(`${tenant.toUpperCase()}101`) });
  await addDish(here.page, dish);
  await openCheckout(here.page);
  await signInAtCheckout(here.page, tenant);
  return here;
}

async function chooseCash(page: Page) {
  await addPaymentMethod(page);
  await page.getByTestId('btn-paymentOptions').filter({ hasText: /cash/i }).first().click();
  await page.getByTestId('btn-confirmTender').click();
}

async function chooseCard(page: Page) {
  await addPaymentMethod(page);
  await answerGateway(page);
}

/**
 * Returns the live object, so writing to it changes the basket for the server, too. It assumes
 * that the visit's basket is the first one.
 */
const basketOf = ({ server }: Visit) => [...server.memory.of(newBaskets).values()][0];

/**
 * Lists each paid order of the basket. Comparing the whole list therefore also catches a second
 * payment, and an empty list means that nothing was paid yet.
 */
const paidOrders = (here: Visit) => {
  const { id } = basketOf(here);
  return allOrders(here.server)
    .filter((order) => order.facts.basketId === id && stateOfPayment(order) === 'paid')
    .map(({ facts }) => facts);
};

// One country pays in cash and the other by card, so both ways have to stop at the new price. The
// burger rises by ₹42.00 and by $2.00.
for (const [country, tenant, choose, change] of [
  ['India', 'in', chooseCash, 'Now ₹250.95 instead of ₹208.95.'],
  ['Australia', 'au', chooseCard, 'Now $12.95 instead of $10.95.'],
] as const) {
  test(`${country}: a dish that has become dearer is paid only after a second press`, async () => {
    const here = await atCheckout(tenant);
    const { page, server, photograph } = here;
    await choose(page);
    const before = await totalAtCheckout(page);
    server.memory.of(newMenuChanges).dearer.add('classic-burger');
    await pressPlaceOrder(page);
    await see(page, change);
    await photograph(`changes-dearer-${tenant}`);
    // The first press may tell the change but must not pay. This is looked up after the message is
    // on the screen, as the list doesn't wait.
    assert.deepEqual(paidOrders(here), []);

    const total = await totalAtCheckout(page);
    assert.ok(total > before);
    // The basket is now at another store, but the order must go to the store on the screen.
    const { shop } = basketOf(here);
    basketOf(here).shop = findShop(`${tenant.toUpperCase()}108`) ?? shop;
    // The way of paying is still chosen.
    await pressPlaceOrder(page);
    await progressPage(page).waitFor();
    // One entry is expected, with the new total and the store from before the move.
    assert.deepEqual(
      paidOrders(here).map((order) => [order.total, order.store?.storeId]),
      [[total, shop.id]],
    );
  });
}

// The price stays the same, so comparing totals would not reveal the exchange. The app has to
// compare the dishes themselves.
test('Canada: a dish that another phone has exchanged for one of the same price is told, then paid', async () => {
  const here = await atCheckout('ca', 'dumpling-bowl');
  const { page, server } = here;
  const total = await totalAtCheckout(page);
  const basket = basketOf(here);
  // Plays the other phone: the old line is dropped, and the new one is built from the menu that
  // belongs to this basket.
  basket.lines = [];
  const other = { Id: 'prawn-tacos', quantity: 1 };
  addLine(basket, newLine(basket, other, shelfFor(server, basket)));
  const payNow = page.getByTestId('btn-payNow');
  await payNow.click();
  await see(page, /Dumpling Bowl is no longer in your order. Prawn Tacos is in your order now./);
  assert.equal(await totalAtCheckout(page), total);

  await payNow.click();
  await answerGateway(page);
  await progressPage(page).waitFor();
  assert.deepEqual(
    paidOrders(here).map(({ foodLines }) => foodLines?.map(({ item }) => item.id)),
    [['prawn-tacos']],
  );
});

test('India: a new time whose answer is lost is the one that the checkout shows and that is paid', async () => {
  const here = await atCheckout('in');
  const { page, server } = here;
  await page.getByTestId('btn-dispositionChange').click();
  await openTimes(page);
  await page.getByTestId('btn-scheduledTime').click();
  const last = page.getByTestId('btn-renderTime').last();
  // The text is kept before the click, as it is what the checkout and the paid order are compared
  // with.
  const time = await last.innerText();
  await last.click();
  // The server stores the new time but its answer is lost. The app must not go on with the old
  // time.
  server.memory.of(newFaults).push({ match: 'PUT /ordering/in/v1/baskets', loseAnswer: true });
  await confirmOrderTime(page);

  await openCheckout(page);
  await see(page, new RegExp(`Today ${time}`));
  await chooseCash(page);
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
  const [{ requestedDateTime }] = paidOrders(here);
  const clock = new Intl.DateTimeFormat('en', {
    timeZone: 'Asia/Kolkata',
    hour: 'numeric',
    minute: 'numeric',
  });
  // The order keeps seconds, so they are turned into milliseconds and shown in India's time zone.
  // Lower case and a plain space make up for differences in style, as some runtimes put a special
  // space before AM or PM: "9:30 PM" becomes "9:30 pm".
  assert.equal(
    clock
      .format(requestedDateTime.futureDateTime * 1000)
      .toLowerCase()
      .replace(/\s/, ' '),
    time,
  );
});

// The code stands for the cart as it was, with one burger. A second is added before the code is
// paid, which must neither enter the paid order nor be lost.
test('Thailand: what is added after a code was photographed outlives the order that the code pays', async () => {
  const here = await atCheckout('th');
  const { page } = here;
  await addPaymentMethod(page);
  await chooseTender(page, /QR/);
  await pressPlaceOrder(page);
  // The address behind the code is read while the window is open, since closing it takes the
  // element away.
  const code = await gatewayOf(page).locator('#dialog').getAttribute('data-action');
  await page.getByTestId('btn-closePayment').click();
  await addOnsClose(page).click();
  // Its words may have come too late for the first look at the cart.
  const donation = page.getByTestId('btn-addLumenModalCloseID');
  // Playwright runs this handler whenever the donation sheet gets in the way of a later step, so
  // it may appear at any time or not at all.
  await page.addLocatorHandler(donation, () => donation.click());
  await page.getByTestId('btn-cartItemIncrease').click();
  await see(page, '฿278.00');

  const headers = { 'content-type': 'application/json' };
  // Pays from outside the page, as a second device that photographed the code would.
  await fetch(code ?? '', { method: 'POST', headers, body: '{"answer":"approve"}' });
  // The app may still be looking for the payment, and lead to the order before the press does.
  const order = shown(page, 'txt-pickupOrderId');
  await shown(page, 'btn-cartCheckout').or(order).first().click();
  await order.waitFor();
  assert.deepEqual(
    paidOrders(here).map(({ foodLines }) => foodLines?.map(({ quantity }) => quantity)),
    [[1]],
  );
  // Two burgers were in the cart and one was paid, so one is left.
  await page.goBack();
  await page.getByTestId('btn-tabIcon').filter({ hasText: 'ตะกร้า', visible: true }).click();
  await page.getByTestId('txt-cartItemQuantity').filter({ hasText: '1' }).waitFor();
});
