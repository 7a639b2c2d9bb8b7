/*
 * Drives the app in a browser through choosing a time for an order, then checks what the server in
 * the same process holds. The first two tests pay and compare the orders of their basket, by state
 * and store time; the third stops once a time is confirmed and looks at the basket alone. Each
 * takes its basket from the server's memory after the app has made it, and keeps that object to
 * find the orders by its id.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { storeTime } from '../backend/availability/clock';
import { newBaskets } from '../backend/baskets/kept';
import { switches } from '../backend/control/switches';
import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
import { bookSlot } from '../backend/stores/slots';
import { setClock } from './clock';
import { type Visit, visit } from './harness';
import { openCheckout, payByCard, progressPage, signInAtCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { chooseOrderType, confirmOrderTime, openTimes } from './steps/orderType';
import { answerGateway } from './steps/payments';
import { shown } from './steps/sight';
import { searchPlace } from './steps/stores';

/**
 * The last of the baskets in the server's memory. With none there it is undefined in spite of the
 * `!`, so call it only after a step that makes one.
 */
const basketOf = ({ server }: Visit) => [...server.memory.of(newBaskets).values()].at(-1)!;

/** A basket's orders: whether each is paid, and its time on the store's clock. */
const ordersOf = ({ server }: Visit, { id, shop }: ReturnType<typeof basketOf>) =>
  allOrders(server)
    .filter(({ facts }) => facts.basketId === id)
    .map((kept) => [
      stateOfPayment(kept),
      storeTime(Number(kept.facts.requestedDateTime.futureDateTime), shop.tenantCode).format(
        'D MMM HH:mm',
      ),
    ]);

test('an event’s evening slot is that of the store’s clock, wherever the phone is', async () => {
  const here = await visit({
    timezoneId: 'America/Los_Angeles',
    prepare(server) {
      switches['special-event'].set(server, true);
      switches['event-menu'].set(server, true);
    },
  });
  const { page } = here;
  await page.getByText('Menu', { exact: true }).last().click();
  await chooseOrderType(page, 'For an event');
  await searchPlace(page, 'Civic');
  await page.getByText('2 near you').waitFor();
  await page
    .getByText(/schedule your order/i)
    .first()
    .click();
  await confirmOrderTime(page);
  // 7:00 PM here has to come out as 19:00 through `storeTime` below, although the browser's zone
  // is Los Angeles.
  await page.getByRole('switch', { name: '7:00 PM' }).tap();
  await page.getByText('Dec 28, 7:00 PM').waitFor();
  await addDish(page, 'sharing-platter');
  await here.photograph('event-menu');
  const basket = basketOf(here);
  await openCheckout(page);
  await signInAtCheckout(page);
  await here.photograph('event-checkout');
  await payByCard(page);
  assert.deepEqual(ordersOf(here, basket), [['paid', '28 Dec 19:00']]);
  assert.deepEqual(here.problems, []);
});

const slot = (page: Page, name: RegExp) =>
  page.getByTestId('btn-renderOrderCapacity').filter({ hasText: name });

test('a slot that fills up during the checkout is given up for another, which is paid', async () => {
  const here = await visit({
    tenant: 'ca',
    path: menuOfStore('CA101'),
    prepare: (server) => switches['order-capacity'].set(server, true),
  });
  const { page, server } = here;
  await addDish(page, 'sharing-platter');
  await shown(page, 'btn-changeButton').click();
  await openTimes(page);
  const times = page.getByTestId('btn-scheduledTime');
  await times.click();
  // The `^` matters: without it the pattern would also fit "11:00 PM".
  await slot(page, /^1:00 PM/).click();
  await confirmOrderTime(page);
  await openCheckout(page);
  await signInAtCheckout(page, 'ca');

  const basket = basketOf(here);
  // Booked straight on the server after the checkout has opened, so the page still holds 1:00 PM
  // when it goes to pay. The time is read from the basket before the customer moves it to 2:00 PM.
  for (let others = 0; others < 3; others += 1)
    bookSlot(server, basket.shop, Number(basket.requestedDateTime.futureDateTime));
  await page.getByTestId('btn-payNow').click();
  await page.getByText(/Our kitchen is fully booked/).waitFor();
  // `count()` does not wait, so this means something only after the message above has appeared.
  assert.equal(await page.getByTestId('btn-orderAsap').count(), 0);
  await page.getByTestId('btn-rescheduleOrder').click();
  await times.click();
  await slot(page, /^1:00 PM \(full\)/).waitFor();
  await slot(page, /^2:00 PM/).click();
  await confirmOrderTime(page);
  // The customer is still signed in from the first time, so no second sign-in follows.
  await openCheckout(page);
  await page.getByTestId('btn-payNow').click();
  await answerGateway(page);
  await progressPage(page).waitFor();
  // Exactly one order, at 14:00 for the 2:00 PM slot: the refused attempt at 1:00 PM has left none
  // for this basket.
  assert.deepEqual(ordersOf(here, basket), [['paid', '26 Dec 14:00']]);
});

test('a link to a store that takes orders only for later asks for a time', async () => {
  setClock('2026-12-26T12:10:00-05:00');
  const here = await visit({ tenant: 'ca', path: menuOfStore('CA110') });
  const { page } = here;
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').last().click();
  await confirmOrderTime(page);
  const { shop, requestedDateTime } = basketOf(here);
  assert.deepEqual([shop.id, requestedDateTime.isForNow], ['CA110', false]);
});
