/*
 * Checks in a browser how a customer chooses the way, store and time of an order, and what becomes
 * of the basket when one of these changes. The steps act on the page as a customer would, and the
 * outcome is read from its texts and often from the newest basket in the server's memory. Trouble
 * is arranged through that same memory, with faults and switches, or by holding back a request.
 * Time is part of the setup: a test that moves the clock after its page has opened has to move the
 * page's clock as well.
 */
import { strict as assert } from 'node:assert';
import { beforeEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { storeTime } from '../backend/availability/clock';
import { newBaskets } from '../backend/baskets/kept';
import { newFaults } from '../backend/control/faults';
import { switches } from '../backend/control/switches';
import beginning from './beginning.json';
import { sameClock, setClock } from './clock';
import { type Visit, visit } from './harness';
import { addOnsClose, openCart, pressCheckout } from './steps/cart';
import { openCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { chooseOrderType, confirmOrderTime, openTimes, startOrder } from './steps/orderType';
import { shown } from './steps/sight';
import { chooseStore, openStoreSearch, searchPlace, storeCard } from './steps/stores';

// Several tests move the clock, so each one starts again from the same moment. Without this, the
// outcome would depend on which test ran before.
beforeEach(() => setClock(beginning));

/**
 * Baskets are kept in the order in which they were made, so the last one is the newest. Call it
 * again after a step that may make another. It expects at least one basket.
 */
const lastBasket = ({ server }: Visit) => [...server.memory.of(newBaskets).values()].at(-1)!;

async function openPickers(page: Page) {
  await shown(page, 'btn-changeButton').click();
  await openTimes(page);
}

/**
 * Counts from the first day on offer, which is 0.
 */
async function pickDay(page: Page, daysAhead: number) {
  await page.getByTestId('btn-scheduledDate').click();
  await page.getByTestId('btn-renderDate').nth(daysAhead).click();
}

/** The code on a table contains a link. */
const scan = ({ page, address }: Visit, storeId: string) =>
  page.goto(`${address}/qrhome?restaurantid=${storeId}&tableNumber=7`);

test('a newcomer picks up as soon as possible, and a failed basket can be tried again', async () => {
  const here = await visit();
  const { page, server } = here;
  await startOrder(page);
  await shown(page, 'txt-dispositionRestaurantName').getByText('Vyn City Walk').waitFor();
  assert.equal(lastBasket(here).shop.id, 'AU101');
  assert.equal(lastBasket(here).requestedDateTime.isForNow, true);
  await here.photograph('orderType-bar');

  // Refuses just one basket. The first confirmation therefore shows the error, and the second,
  // with nothing else changed, has to succeed.
  server.memory.of(newFaults).push({
    match: 'POST /ordering/au/v1/baskets',
    status: 400,
    times: 1,
    body: { errorCode: 'BSDE006' },
  });
  await shown(page, 'btn-changeButton').click();
  await page.getByTestId('btn-dispositionConfirm').click();
  await page.getByTestId('txt-orderTypeErrorMsg').waitFor();
  await here.photograph('orderType-refused');
  await confirmOrderTime(page);
});

test('a slot is on the clock of the store, keeps the food, and is the same when reopened', async () => {
  // The browser is nine or ten hours behind the store, depending on the season. A slot worked out
  // on the browser's clock would therefore miss 18:30 by far.
  const here = await visit({
    tenant: 'za',
    path: menuOfStore('ZA101'),
    timezoneId: 'America/Los_Angeles',
  });
  const { page } = here;
  await addDish(page);
  await openPickers(page);
  await pickDay(page, 2);
  await page.getByTestId('btn-scheduledTime').click();
  await here.photograph('orderType-slots');
  // Takes either way of writing the time, but the whole text has to be the time.
  await page
    .getByTestId('btn-renderTime')
    .filter({ hasText: /^(18:30|6:30 ?pm)$/i })
    .click();
  await confirmOrderTime(page);
  const { futureDateTime } = lastBasket(here).requestedDateTime;
  assert.equal(storeTime(futureDateTime, 'za').format('HH:mm'), '18:30');

  // Opens the choice again and confirms it untouched. The moment must come back exactly as it was,
  // not shifted by the distance between the two time zones.
  await shown(page, 'btn-changeButton').click();
  await page
    .getByTestId('txt-dispositionSchedulingTime')
    .getByText(/6:30|18:30/)
    .waitFor();
  await confirmOrderTime(page);
  assert.equal(lastBasket(here).requestedDateTime.futureDateTime, futureDateTime);
  assert.ok(lastBasket(here).lines.some(({ itemId }) => itemId === 'classic-burger'));
  assert.deepEqual(here.problems, []);
});

test('full slots and full days cannot be ordered for', async () => {
  const { page, photograph } = await visit({
    tenant: 'ca',
    path: menuOfStore('CA101'),
    viewport: { width: 360, height: 640 },
    prepare: (server) => switches['order-capacity'].set(server, true),
  });
  await openPickers(page);
  await pickDay(page, 2);
  await page.getByTestId('btn-scheduledTime').click();
  // A full slot stays in the list, with the word in its name, but can't be pressed.
  assert.ok(await page.getByRole('button', { name: /^12:30.*full/ }).isDisabled());
  await photograph('orderType-capacity');
  // Here the whole day is full, not just one slot, so the day gets the error and confirming is
  // blocked.
  await pickDay(page, 5);
  await page.getByTestId('txt-orderCapacityDateError').waitFor();
  assert.ok(await page.getByTestId('btn-dispositionConfirm').isDisabled());
  await photograph('orderType-full-day');
});

test('the code on a table leads to a new basket there, after a question about the old one', async () => {
  const here = await visit({ tenant: 'in', path: menuOfStore('IN101') });
  const { page } = here;
  await addDish(page, 'cola');
  await scan(here, 'IN108');
  await chooseOrderType(page, 'Eat in');
  await here.photograph('orderType-table');
  // Agreeing to the question gives up the cola: the new basket belongs to IN108 and has no lines.
  await page.getByTestId('btn-modalSubmit').click();
  await shown(page, 'txt-dispositionName')
    .getByText(/dine.in/i)
    .waitFor();
  const { shop, service, qrOrder, lines } = lastBasket(here);
  assert.deepEqual([shop.id, service, qrOrder?.isQROrder, lines], ['IN108', 'dine-in', true, []]);
});

test('at a table, an order for tomorrow at the same store makes room for one for now', async () => {
  const here = await visit({ tenant: 'za', path: menuOfStore('ZA101') });
  const { page } = here;
  await addDish(page, 'cola');
  // Store and table order share ZA101 here, so the time alone sets the two orders apart: the last
  // slot of tomorrow against now.
  await openPickers(page);
  await pickDay(page, 1);
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').last().click();
  await confirmOrderTime(page);
  await scan(here, 'ZA101');
  await chooseOrderType(page, 'Pickup');
  await page.getByTestId('btn-modalSubmit').click();
  // Wait for the page to have its order before reading the basket, or the old one might still be
  // the newest.
  await shown(page, 'btn-changeButton').waitFor();
  const { requestedDateTime, lines } = lastBasket(here);
  assert.deepEqual([requestedDateTime.isForNow, lines], [true, []]);
});

test('a closed store and a wrong code each say so', async () => {
  const here = await visit({ tenant: 'in' });
  const { page, photograph } = here;
  await scan(here, 'IN106');
  await chooseOrderType(page, 'Eat in');
  await page.getByText(/^Sorry, .* is closed right now/).waitFor();
  await photograph('orderType-closed');
  await scan(here, 'IN999');
  await page.getByText('This code does not belong').waitFor();
  await photograph('orderType-wrong-code');
  // Leaving has to take the whole dialog away, heading included, not just cover it.
  await page.getByRole('button', { name: 'Back to home' }).click();
  await page.getByTestId('txt-selectOrderTypeHeading').waitFor({ state: 'detached' });
});

test('the food moves along to a delivery from another store, with the typed flat', async () => {
  const here = await visit({ path: menuOfStore('AU102') });
  const { page } = here;
  await addDish(page);
  await shown(page, 'btn-changeButton').click();
  await page.getByTestId('btn-orderTypeChange').click();
  await chooseOrderType(page, 'Delivery');
  await chooseStore(page, '12 Civic');
  await page.getByTestId('txt-additionalAddressFloor').fill('Unit 4');
  await confirmOrderTime(page);
  await shown(page, 'txt-dispositionRestaurantName').getByText('Unit 4, 12 City Walk').waitFor();
  const { shop, deliveryAddress, lines } = lastBasket(here);
  // The page shows flat and street joined by a comma, while the basket keeps them as two lines
  // with the flat first. The one dish has come along from AU102 to AU101.
  assert.deepEqual(
    [shop.id, deliveryAddress?.addressLines, lines.length],
    ['AU101', ['Unit 4', '12 City Walk'], 1],
  );
});

test('whoever only looks leaves the order as it is', async () => {
  const here = await visit({ path: menuOfStore('AU101') });
  const { page, address } = here;
  await addDish(page);
  await shown(page, 'btn-changeButton').click();
  await page.getByTestId('btn-orderTypeChange').click();
  await chooseOrderType(page, 'Delivery');
  await searchPlace(page, '12 Civic');
  // Closed after a search but before a store is chosen, so the switch to delivery must not stick.
  await shown(page, 'btn-close').click();

  const closed = 'storeId=AU104&storeName=Vyn Kingston&postCode=2604';
  await page.goto(`${address}/store-details?${closed}`);
  await page.getByRole('button', { name: 'Browse menu' }).click();
  await page.getByTestId('txt-lookedAtStore').getByText('Vyn Kingston').waitFor();
  await page.getByTestId('btn-backToOrder').click();

  // Confirms without touching anything. Had the delivery or the other store's menu left a trace,
  // it would end up in the basket now.
  await shown(page, 'btn-changeButton').click();
  await confirmOrderTime(page);
  await shown(page, 'txt-dispositionRestaurantName').getByText('Vyn City Walk').waitFor();
  const { shop, service, lines } = lastBasket(here);
  assert.deepEqual([shop.id, service, lines.length], ['AU101', 'pickup', 1]);
});

test('an order that is confirmed late leaves the customer where they choose another store', async () => {
  const here = await visit({ path: menuOfStore('AU102') });
  const { page } = here;
  await addDish(page);
  await shown(page, 'btn-changeButton').click();

  // Holds the confirmation until the customer has moved on to the choice of a store. The promise
  // runs its function at once, so the real answer is in place before anything calls it.
  let answer = () => {};
  const isLetGo = new Promise<void>((resolve) => (answer = resolve));
  // The slash at the end limits this to requests about a basket that exists already. The route
  // stays for the rest of the test, but once let go it delays nothing.
  await page.route(/\/baskets\//, async (route) => {
    await isLetGo;
    await route.continue();
  });
  await page.getByTestId('btn-dispositionConfirm').click();
  await page.getByTestId('btn-restaurantChange').click();
  // Listen before letting go, as the response could otherwise slip by unnoticed.
  const confirmed = page.waitForResponse(/\/baskets\//);
  answer();
  await confirmed;

  // Works only if the late response has not taken the customer away from the stores.
  await chooseStore(page);
  await confirmOrderTime(page);
  await shown(page, 'txt-dispositionRestaurantName').getByText('Vyn City Walk').waitFor();
  assert.equal(lastBasket(here).shop.id, 'AU101');
});

test('an event whose dish runs short offers the next slot, or says that none is left', async () => {
  const { page, server, problems, photograph } = await visit({
    prepare: (server) => switches['special-event'].set(server, true),
  });
  await page.getByRole('button', { name: /start order/i }).waitFor();
  await openStoreSearch(page, 'event');
  await searchPlace(page, 'Civic');
  await page
    .getByText(/schedule your order/i)
    .first()
    .click();
  await confirmOrderTime(page);
  await addDish(page, 'sharing-platter');
  await openCart(page);

  // Others have meanwhile bought the platters of the day's first hour.
  const [basket] = server.memory.of(newBaskets).values();
  const first = Number(basket.requestedDateTime.futureDateTime);
  const faults = server.memory.of(newFaults);
  const stock = { 'sharing-platter-prod': { 1000: 0, 1030: 0, 1100: 5 } };
  // Stays for good, because the page is loaded more than once and has to find the same stock each
  // time.
  faults.push({ match: 'special-event-item-availability', body: stock, times: Infinity });
  // Kept in a variable because the server holds this very object: giving it another body later
  // changes the next answer without another fault.
  const search = { match: 'timeslots/search', body: { closestTime: '1100' }, times: Infinity };
  faults.push(search);
  await page.reload();
  // The offer of add-ons may pop up at any moment after a reload and cover what is to be pressed.
  // Playwright closes it whenever it stands in the way of a step.
  await page.addLocatorHandler(addOnsClose(page), () => addOnsClose(page).click());
  const nextSlot = shown(page, 'vyn-displayMagicButton');
  await nextSlot.scrollIntoViewIfNeeded();
  await photograph('event-next-slot');

  // The chosen slot is refused at the moment of changing to it, and the search that follows finds
  // no other, so the customer has to be told.
  faults.push({
    match: 'order-ready-datetime-updated',
    body: { errorCode: 'BSDE0013' },
    status: 409,
  });
  search.body = { closestTime: '' };
  await nextSlot.click();
  await page.getByText('No time has all your items').waitFor();
  await photograph('event-no-slot');

  search.body = { closestTime: '1100' };
  await page.reload();
  await nextSlot.click();
  await nextSlot.waitFor({ state: 'hidden' });
  // Times of a basket are in seconds: from the slot at 10:00 to the one at 11:00 is 3600.
  assert.equal(basket.requestedDateTime.futureDateTime, first + 3600);
  assert.deepEqual(problems, []);
});

test('an event’s order finds no other time in the last half hour before its store closes', async () => {
  const { page, server } = await visit({
    prepare: (server) => switches['special-event'].set(server, true),
  });
  await openStoreSearch(page, 'event');
  await searchPlace(page, 'Civic');
  await storeCard(page, 'Lake Pavilion').getByTestId('btn-scheduleOrder').click();
  await confirmOrderTime(page);
  await addDish(page, 'sharing-platter');
  await openCart(page);
  const body = { 'sharing-platter-prod': { 1000: 0, 1030: 5 } };
  // Used up by the one reload that follows.
  server.memory.of(newFaults).push({ match: 'special-event-item-availability', body, times: 1 });
  await page.reload();
  await page.addLocatorHandler(addOnsClose(page), () => addOnsClose(page).click());
  await shown(page, 'vyn-displayTimeFinderButton').click();
  // Slots are half an hour apart, so 19:30 would come after 19:00. As the last entry has to be
  // 19:00, the slot half an hour before closing is not on offer.
  await page.getByTestId('btn-eventTime').click();
  // It closes at eight.
  await page.getByTestId('btn-renderTime').last().getByText('19:00').waitFor();
});

test('the store’s closing is announced after a reload, too', async () => {
  const { page } = await visit({ tenant: 'ca', path: menuOfStore('CA109') });
  await addDish(page);
  await openCart(page);
  // Installed before the reload, so that the timers of the new page run on this clock and can be
  // wound forward. The cart has to be there first, or its timer might not be set yet. From 9:00,
  // thirteen and a half hours lead to 22:30.
  await page.clock.install({ time: Date.now() });
  await page.reload();
  await shown(page, 'cart-line').waitFor();
  // From nine in the morning to half an hour before the store closes.
  await page.clock.fastForward('13:30:00');
  await page.getByText('closes soon').waitFor();
});

test('a time that passes while the page is open is refused once, and not offered again', async () => {
  const { page, photograph } = await visit({
    tenant: 'za',
    path: menuOfStore('ZA101'),
    viewport: { width: 360, height: 640 },
  });
  await openPickers(page);
  const times = page.getByTestId('btn-renderTime');
  await page.getByTestId('btn-scheduledTime').click();
  // Kept as text, because the entry itself should be gone when the list is opened again.
  const soonest = await times.nth(1).innerText();
  await times.nth(1).click();
  // Forty minutes go by with the choice made but not confirmed. This moves the clock on the side
  // of the test, and the next line brings the browser, a process of its own, along.
  setClock(Date.now() + 40 * 60_000);
  await page.evaluate(sameClock());
  await page.getByTestId('btn-dispositionConfirm').click();
  await page.getByText('That time has passed').waitFor();
  await photograph('orderType-passed');
  // Waiting for the text would also be content with the first of several, so the count makes sure
  // that it is said once.
  assert.equal(await page.getByText('That time has passed').count(), 1);
  await page.getByTestId('btn-scheduledTime').click();
  assert.ok(!(await times.allInnerTexts()).includes(soonest));
});

test('food in the cart when orders end for the day can be had tomorrow, until they end again', async () => {
  // The store closes at eleven.
  setClock('2026-12-26T22:20:00-05:00');
  const here = await visit({ tenant: 'ca', path: menuOfStore('CA109'), pressesAgain: true });
  const { page, photograph } = here;
  await addDish(page);
  await openCart(page);
  // Twenty minutes before closing the store is still open but takes no more orders, though it did
  // when the dish was added at 22:20.
  setClock('2026-12-26T22:40:00-05:00');
  await page.evaluate(sameClock());
  await pressCheckout(page);
  await page.getByTestId('btn-storeOfflineClose').click();
  await page.getByText('Choose another store or time').waitFor();

  await openPickers(page);
  const time = page.getByTestId('btn-scheduledTime');
  await time.click();
  const last = page.getByTestId('btn-renderTime').last();
  await last.scrollIntoViewIfNeeded();
  await photograph('orderType-last-time');
  await last.click();
  await confirmOrderTime(page);
  await openCheckout(page);
  const { futureDateTime } = lastBasket(here).requestedDateTime;
  // The basket counts seconds and the parsed date milliseconds. The offset is written out so that
  // the time zone of the machine doesn't matter. The last slot of the next day is 22:15, three
  // quarters of an hour before closing.
  assert.equal(Number(futureDateTime) * 1000, Date.parse('2026-12-27T22:15:00-05:00'));
});

test('a time that has passed is not changed for "as soon as possible" once orders have ended', async () => {
  setClock('2026-12-26T21:50:00-05:00');
  const { page } = await visit({ tenant: 'ca', path: menuOfStore('CA109'), pressesAgain: true });
  await addDish(page);
  await openPickers(page);
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').getByText('10:15 pm').click();
  await confirmOrderTime(page);
  await openCart(page);
  // Past the chosen 22:15 and past the end of orders too, so neither the old time nor one for now
  // is left.
  setClock('2026-12-26T22:40:00-05:00');
  await page.evaluate(sameClock());
  await pressCheckout(page);
  await page.getByTestId('btn-rescheduleOrder').waitFor();
  // Counting doesn't wait. Only because the button for another time is already there does a zero
  // mean that this one is left out, and not that the dialog is still to come.
  assert.equal(await page.getByTestId('btn-orderAsap').count(), 0);
});

test('India: a store that closes in twenty minutes starts no order for now', async () => {
  // Already after midnight, so the hours that count are those of an opening that began the day
  // before.
  setClock('2026-12-26T01:40:00+05:30');
  const { page, server } = await visit({ tenant: 'in' });
  await openStoreSearch(page);
  await chooseStore(page, 'Banjara Hills', 'Jubilee Hills');
  await page.getByText('Pickup is available from 7:00 am').waitFor();
  // Asks for the number of baskets, since there should be no newest one to look at.
  assert.equal(server.memory.of(newBaskets).size, 0);
});

test('the time at which breakfast ends has the dishes of the day', async () => {
  const { page } = await visit({ tenant: 'ca', path: menuOfStore('CA101') });
  await openPickers(page);
  await pickDay(page, 1);
  await page.getByTestId('btn-scheduledTime').click();
  // It is a Sunday.
  await page.getByTestId('btn-renderTime').getByText('11:30 am').click();
  await confirmOrderTime(page);
  // The moment of the change belongs to the menu of the day: for 11:30 sharp the toastie has to be
  // on offer, and the order has to get as far as the checkout with it.
  await addDish(page, 'toastie');
  await openCheckout(page);
});
