/*
 * Drives order history, reorders, favourites and guest lookups through a browser, mostly one
 * country per test. A typical test opens the history with atHistory, picks one of the sample
 * orders with orderAgain, and finishes through end. What happened is judged from the words on the
 * screen, from the app's own state as held reads it, and in places from a request or from the
 * orders on the back end. The state is read once, without waiting, so a test first waits for a
 * sign on the screen that the step before is done. Stores come from findShop, which knows nothing
 * of a visit, so tests that alter one put it back with context.after.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import type { Route } from 'playwright-core';

import type { BasketLine } from '../app/records/basket';
import { newMenuChanges } from '../backend/catalogue/changes';
import { newFaults } from '../backend/control/faults';
import { allOrders } from '../backend/orders/book';
import type { Plan } from '../backend/stores/plans';
import { findShop } from '../backend/stores/stores';
import { smallPhone, visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { openAccountRow, visitAccount } from './steps/account';
import { addOnsClose, pressCheckout } from './steps/cart';
import { cards, openHistory, orderAgain, sample } from './steps/history';
import { fillCourierForm, fillDistrictForm, openTimes } from './steps/orderType';
import { control, fillLookup, findOrder } from './steps/orders';
import { see, shown } from './steps/sight';
import { chooseStore, storeCard } from './steps/stores';
import { openFromMore } from './steps/tabs';

/**
 * The options are laid over the tenant and go on to the visit, so a test can set a viewport or a
 * locale here. The history is already open when the visit is handed back.
 */
async function atHistory(tenant: string, options: Parameters<typeof visit>[0] = {}) {
  const here = await visitAccount({ tenant, ...options });
  await openHistory(here);
  return here;
}

/**
 * The list of problems has to be checked here, as closing a visit does not look at it. The check
 * comes before the close on purpose: if it throws, the visit is still open, and the harness can
 * photograph it before closing it.
 */
async function end(here: Visit) {
  assert.deepEqual(here.problems, []);
  await here.close();
}

/**
 * Takes a snapshot of the app's state. The function runs inside the page and its result is copied
 * out, so a basket read earlier stays as it was and can be compared with a later one. The fields
 * of the reorder state, such as reorder and reorderAccepted, lie beside basket and context in the
 * result.
 */
const held = async ({ page }: Visit) =>
  (await insidesOf(page)).evaluate(({ store }) => {
    const { cartReducer, reorderReducer, storesReducer } = store.getState();
    return { basket: cartReducer.cartData, ...reorderReducer, context: storesReducer };
  });

/**
 * Reduces each line to what is eaten: a line of 2 with the item id cola becomes ['cola', 2, its
 * modifier groups]. Prices and other details of a line are left out, so a change there does not
 * count as different food. The order of the lines does count, and missing lines are taken as none.
 */
const makeUp = (lines: BasketLine[] = []) =>
  lines.map(({ quantity, item }) => [item.id, quantity, item.modGrps]);

/**
 * Both sides come from one snapshot: what lies in the basket, and what the reorder state holds as
 * accepted. Call it once the cart or the payment step has appeared, as it does not wait for the
 * basket to be filled.
 */
async function assertSameFood(here: Visit) {
  const { basket, reorderAccepted } = await held(here);
  assert.deepEqual(makeUp(basket.foodLines), makeUp(reorderAccepted.foodLines));
}

/** From now to the end of the test the store works otherwise. */
function changeStore(context: TestContext, id: string, change: Partial<Plan>) {
  const shop = findShop(id)!;
  const { plan } = shop;
  // A new object takes the place of the plan, so the old one stays untouched and can be put back
  // whole. Changing its fields directly would leave nothing to return to.
  shop.plan = { ...plan, ...change };
  // Runs after a failed test too. Without it the change would stay with the store and reach the
  // tests that follow in this process.
  context.after(() => void (shop.plan = plan));
}

test('Australia: pages, a receipt and back, a new favourite; a failure is not "no orders"', async () => {
  const here = await visitAccount({ tenant: 'au' });
  const { page } = here;
  await control(here, 'orders', { tenantCode: 'au', step: 'placed', isHeld: true });
  // The empty answer is given once, so the first load fails and the press on Try again gets
  // through to the back end.
  await page.route(/\/historical-orders/, (route) => route.fulfill({ json: {} }), { times: 1 });
  await openAccountRow(page, /Order history/);
  await see(page, 'We could not load your orders');
  await page.getByRole('button', { name: 'Try again' }).click();
  await see(page, 'Viewed 10 of 26');
  await shown(page, 'btn-trackOrderPickup').waitFor();
  await cards(page)
    .nth(1 + sample.withExtras)
    .click();
  await see(page, '3 x Utensils');
  await here.photograph('history-au');
  await shown(page, 'btn-loadMore').click();
  await cards(page).nth(2).click();
  await shown(page, 'btn-viewReceipt').click();
  await see(page, '12 Garden Lane');
  await page.getByRole('button', { name: 'close' }).last().click();
  // Loading more has raised the count from 10 to 20. It must still be 20 after the receipt is
  // closed: a return that loaded the list afresh would show 10 again.
  await see(page, 'Viewed 20 of 26');

  await shown(page, 'btn-addToFav').click();
  await page.getByRole('textbox').fill('my usual');
  // The state of the button is read at once, while the click on Save further down waits until it
  // is enabled. The second name must therefore turn it on.
  assert.ok(await page.getByRole('button', { name: 'Save' }).isDisabled());
  await page.getByRole('textbox').fill('Movie Night');
  await page.getByRole('button', { name: 'Save' }).click();
  await shown(page, 'btn-viewInFav').click();
  await page.getByTestId('txt-favouritesName').getByText('Movie Night').waitFor();
  await here.photograph('favourites-au');
  await end(here);
});

test('Australia: the same food again, also over a full cart; a look changes nothing', async () => {
  const here = await atHistory('au');
  const { page } = here;
  await orderAgain(page, sample.delivery);
  await see(page, '12 Garden Lane');
  await here.photograph('reorder-au');
  await shown(page, 'btn-restaurantChange').click();
  await storeCard(page, 'City Walk').getByTestId('btn-orderNow').click();
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  await assertSameFood(here);
  // Kept for two later checks: that looking at reorders leaves this basket alone, and that
  // cancelling the replacement does so too.
  const { basket } = await held(here);

  await addOnsClose(page).click();
  await openFromMore(page, 'Order history');
  await orderAgain(page, sample.soldOut);
  await see(page, 'What is unavailable will be left out');
  await shown(page, 'btn-reorderClose').click();
  await orderAgain(page, sample.closedStore);
  await see(page, /closed right now/);
  await here.photograph('reorder-au-closed');
  await page.goBack();
  await orderAgain(page, sample.closedDelivery);
  await see(page, /closed right now/);
  await page.goBack();
  await orderAgain(page, sample.dineIn);
  await see(page, 'This store no longer offers: Dine in.');
  await page.goBack();
  await shown(page, 'txt-orderHistoryTitle').waitFor();
  const after = await held(here);
  // Four reorders have been opened and left without confirming. The basket must have the same id
  // and total as before, and no reorder may still count as under way.
  assert.deepEqual(
    [after.basket.id, after.basket.total, after.reorder],
    [basket.id, basket.total, false],
  );

  // The cart is full by now, so confirming asks first. Cancelling must keep the old basket id; the
  // second round agrees and gets the new food.
  await orderAgain(page, sample.customised);
  await shown(page, 'btn-dispositionConfirm').click();
  await here.photograph('reorder-au-full-cart');
  await shown(page, 'btn-modalCancel').click();
  assert.equal((await held(here)).basket.id, basket.id);
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'btn-modalSubmit').click();
  // The reorder page going away is the sign to read the state. Read straight after the press, it
  // could still hold the old basket.
  await shown(page, 'btn-reorderClose').waitFor({ state: 'detached' });
  await assertSameFood(here);
  assert.equal((await held(here)).basket.service, 'pickup');
  await end(here);
});

test('Australia: a reorder moves from a store that has closed for good to another', async () => {
  const here = await atHistory('au');
  const { page, server } = here;
  const gone = { match: '/stores/status', status: 404, body: { errorCode: 'SOS003' } };
  // The fault sits in the memory of this visit's back end and ends with it. It also has to be met:
  // the harness fails a test whose fault no call has hit.
  server.memory.of(newFaults).push(gone);
  await orderAgain(page, sample.closedStore);
  await see(page, /^Vyn Turner no longer takes this kind of order/);
  await here.photograph('reorder-au-gone');
  await page
    .getByRole('button', { name: /Change/ })
    .last()
    .click();
  await chooseStore(page);
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  await assertSameFood(here);
  const { basket, context, reorder } = await held(here);
  // The new store must have arrived in two places, the basket and the store context, and the
  // reorder must be over. If they differed, the app would show one store and order from another.
  assert.deepEqual([basket.store?.storeId, context.store.id, reorder], ['AU101', 'AU101', false]);
  await end(here);
});

test('Australia: who orders again from a store that has moved reads where it is today', async (context) => {
  const here = await atHistory('au');
  const { page } = here;
  const shop = findShop('AU101')!;
  const { record } = shop;
  const [{ address }] = record.addresses!;
  const moved = { ...address, addressLines: ['', '77 Bunda Street'] };
  // The record is replaced, not edited, so that the old one can be put back afterwards. The past
  // order was made before this change, so the new street at the checkout can come only from the
  // store as it is today.
  shop.record = { ...record, addresses: [{ lang: 'en', address: moved }] };
  context.after(() => void (shop.record = record));
  await orderAgain(page, sample.customised);
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  await addOnsClose(page).click();
  await pressCheckout(page);
  await see(page, /77 Bunda Street/);
  await here.photograph('reorder-au-moved');
  await end(here);
});

test('South Africa: a store that has paused is left for another; a time goes along', async () => {
  const here = await atHistory('za');
  const { page } = here;
  await orderAgain(page, sample.closedStore);
  await see(page, /^Online ordering is paused at Vyn Doornfontein/);
  // A paused store takes no order for any time, so no time may be offered. The count is taken
  // after the notice has appeared; before that, zero would prove nothing.
  assert.equal(await page.getByTestId('txt-dispositionSchedulingTime').count(), 0);
  await page.goBack();
  await orderAgain(page, sample.customised);
  await openTimes(page);
  await shown(page, 'btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').filter({ hasText: '17:30' }).click();
  await page.getByRole('button', { name: 'Change Your store' }).click();
  await chooseStore(page, 'Commissioner', 'Maboneng');
  await see(page, 'Vyn Maboneng');
  // The time was picked while the first store was still chosen. It has to survive the change of
  // store.
  await see(page, 'Today, 17:30');
  await end(here);
});

test('South Africa: where a store takes orders only for now, that is when a reorder is wanted', async (context) => {
  // Set before the visit begins, so that the app never sees the store with its usual plan.
  changeStore(context, 'ZA101', { takesOnly: 'now' });
  const here = await atHistory('za');
  const { page } = here;
  await orderAgain(page, sample.customised);
  await see(page, 'ASAP');
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  await assertSameFood(here);
  assert.equal((await held(here)).basket.requestedDateTime?.isForNow, true);
  await end(here);
});

test('Canada: a reorder that is left open until its store has closed says so, and goes on for later', async (context) => {
  const here = await atHistory('ca');
  const { page } = here;
  await orderAgain(page, sample.customised);
  // A trial click waits until the button can be pressed but does not press it. The page has thus
  // finished its preparations with the store open, and the closing on the next line is news to it.
  await shown(page, 'btn-dispositionConfirm').click({ trial: true });
  changeStore(context, 'CA101', { status: { currentStatus: 'CLOSED', message: 'CLOSED' } });
  await shown(page, 'btn-dispositionConfirm').click();
  await see(page, /^The store is closed right now/);
  // A closed store is not a failed basket: trying again would not help, so the page offers no
  // retry. The same confirm button goes on instead, and the basket is then for later.
  assert.equal(await page.getByTestId('btn-retryReorder').count(), 0);
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  assert.equal((await held(here)).basket.requestedDateTime?.isForNow, false);
  await end(here);
});

test('Canada: who orders again where the store has closed for today finds an open one, for now', async (context) => {
  // The hours of CA104 are lent to CA101, which closes it for today without touching its status.
  // This differs from the test above, where the status itself says closed.
  const { hours } = findShop('CA104')!.plan;
  changeStore(context, 'CA101', { hours });
  const here = await atHistory('ca');
  const { page } = here;
  await orderAgain(page, sample.delivery);
  await see(page, /^The store is closed right now/);
  await shown(page, 'btn-restaurantChange').click();
  await storeCard(page).getByTestId('btn-orderNow').click();
  await see(page, 'ASAP');
  await here.photograph('reorder-ca-open');
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  // At the closed store the order could not be for now. Once an open store is chosen, it must be
  // for now again and not keep a later time.
  assert.equal((await held(here)).basket.requestedDateTime?.isForNow, true);
  await end(here);
});

test('India: changes are told, a failed basket is tried again, and the order is paid', async () => {
  const here = await atHistory('in', { viewport: smallPhone });
  const { page, server } = here;
  const friend = { firstName: 'Asha', lastName: 'Rao', email: 'asha@example.com' };
  // All past orders get the name of a friend. The order paid at the end is the last in the book
  // and must carry that name as well, which shows that the customer's details come along with the
  // reorder.
  for (const { facts } of allOrders(server)) Object.assign(facts.customer!, friend);
  await orderAgain(page, sample.soldOut);
  await see(page, '1 item of this order is unavailable');
  await shown(page, 'txt-checkoutTotalValue').waitFor();
  assert.ok(await shown(page, 'btn-continueToPay').isDisabled());
  await shown(page, 'btn-reorderCancel').click();
  await orderAgain(page, sample.dearer);
  await see(page, '1 item has changed in price');
  assert.equal(await page.getByTestId('txt-reorderStrikePrice').count(), 1);
  await shown(page, 'txt-checkoutTotalValue').waitFor();
  await here.photograph('reorder-in');
  await shown(page, 'btn-reorderClose').click();
  await shown(page, 'txt-orderHistoryTitle').waitFor();
  await here.photograph('history-in');
  // Prices were worked out for two reorders, and both were left. The cart must still have no
  // basket.
  assert.equal((await held(here)).basket.id, undefined);

  // One empty answer to the call that adds the food makes the basket fail. Paying must stay off
  // until the retry, which reaches the back end, has succeeded.
  await page.route(/\/line-items$/, (route) => route.fulfill({ json: {} }), { times: 1 });
  await orderAgain(page, sample.customised);
  await see(page, 'We could not put this order together');
  assert.ok(await shown(page, 'btn-continueToPay').isDisabled());
  await shown(page, 'btn-retryReorder').click();
  await shown(page, 'btn-continueToPay').click();
  await assertSameFood(here);
  await page.getByTestId('btn-paymentOptions').filter({ hasText: /UPI/ }).first().click();
  await page.getByTestId('btn-confirmTender').click();
  await page.frameLocator('iframe').last().getByRole('button', { name: 'Approve' }).click();
  await see(page, /#P\d+/);
  const { firstName, lastName, email } = allOrders(server).at(-1)!.facts.customer!;
  assert.deepEqual({ firstName, lastName, email }, friend);
  await end(here);
});

test('India: a reorder that becomes dearer on its page is told before it is paid', async () => {
  const here = await atHistory('in');
  const { page, server } = here;
  await orderAgain(page, sample.customised);
  await shown(page, 'txt-checkoutTotalValue').waitFor();
  // The price rises after the total has been shown, so the page still holds ₹1,024.80 when payment
  // begins. Done earlier, the page would open with the new price and there would be nothing to
  // tell.
  server.memory.of(newMenuChanges).dearer.add('cola-large');
  await shown(page, 'btn-continueToPay').click();
  await page.getByTestId('btn-paymentOptions').filter({ hasText: /Cash/ }).first().click();
  await page.getByTestId('btn-confirmTender').click();
  // The old amount is fixed and the new one is left open, so the check does not depend on how much
  // the dish has gone up.
  await see(page, /^Now ₹[\d,.]+ instead of ₹1,024.80/);
  await end(here);
});

test('India: of two presses the last one fills page and basket; a hidden dish is named', async () => {
  const here = await visitAccount({ tenant: 'in', viewport: smallPhone });
  const { page, address } = here;
  await page.goto(address);
  const again = (order: RegExp) =>
    page.getByTestId('card-reorder').filter({ hasText: order }).first().getByTestId('btn-reorder');
  await again(/Pickup/i).click();
  // While its page is opening, a press by position would hit the page below.
  await shown(page, 'btn-reorderClose').waitFor();
  await again(/Delivery/i).dispatchEvent('click');
  await see(page, '12 Garden Lane');
  await shown(page, 'txt-checkoutTotalValue').waitFor();
  // Waits until paying is possible, which means that the basket of the second press is ready. The
  // state read next must speak of delivery in both places, with nothing left of the pickup order
  // pressed first.
  await shown(page, 'btn-continueToPay').click({ trial: true });
  const { basket, context } = await held(here);
  assert.deepEqual([basket.service, context.disposition], ['delivery', 'delivery']);
  await assertSameFood(here);
  await shown(page, 'btn-reorderClose').click();

  await page.goto(`${address}/account`);
  await openHistory(here);
  await orderAgain(page, sample.dineIn);
  await see(page, 'not in your cart: Trial Burger');
  await here.photograph('reorder-in-hidden');
  await shown(page, 'btn-keepShopping').click();
  await shown(page, 'btn-goToCart').click();
  // The dish that was left out is named on the reorder page and must be named again in the cart,
  // where the customer would otherwise miss it without a word.
  await see(page, 'not in your cart: Trial Burger');
  await here.photograph('cart-in-left-out');
  await end(here);
});

test('India: favourite dishes go into a new basket; an order is renamed and deleted', async () => {
  const here = await atHistory('in');
  const { page } = here;
  await orderAgain(page, sample.withExtras);
  await shown(page, 'btn-keepShopping').click();
  await shown(page, 'btn-goToCart').waitFor();
  await assertSameFood(here);

  await page.getByRole('button', { name: /^Account tab/ }).click();
  await openAccountRow(page, /My favourites/);
  await see(page, 'Favourites (9)');
  const wrap = page.getByTestId('card-favouriteItem').first();
  await wrap.getByTestId('btn-favAddToCart').click();
  await wrap.getByText('1', { exact: true }).waitFor();
  await page.getByTestId('btn-toggleFavouriteOrders').first().click();
  await here.photograph('favourites-in');
  await shown(page, 'btn-editFavName').click();
  await page.getByRole('textbox').last().fill('office party');
  assert.ok(await page.getByRole('button', { name: 'Save' }).isDisabled());
  await page.getByRole('textbox').last().fill('Quick Lunch');
  await page.getByRole('button', { name: 'Save' }).click();
  await see(page, 'Quick Lunch');
  await shown(page, 'btn-removeFav').click();
  await shown(page, 'btn-confirmRemoveFav').click();
  // The heading counts the orders that remain, so it shows that the deletion has reached the list.
  await see(page, 'Favourite orders (1)');
  await end(here);
});

test('Canada: a guest finds an order, and a cut network is not "not found"', async () => {
  const here = await visit({ tenant: 'ca', viewport: smallPhone });
  const { page } = here;
  await openFromMore(page, 'Find an order');
  await fillLookup(page, '19876543210', '30002', 'Sam.Lee@example.com');
  await shown(page, 'btn-lookupSubmit').click();
  await shown(page, 'txt-orderNotFound').waitFor();
  await here.photograph('lookup-ca');

  await page.getByTestId('txt-orderNo').fill('30001');
  // The request is cut off, so there is no answer at all, unlike the first search, which was
  // answered but found nothing. The two must read differently, as trying again helps only here.
  await page.route(/orderlookup/, (route) => route.abort());
  await shown(page, 'btn-lookupSubmit').click();
  await see(page, 'We could not look for your order');
  // The block has to be lifted before the retry, or that request would be cut off too.
  await page.unroute(/orderlookup/);
  await shown(page, 'btn-retryLookup').click();
  await shown(page, 'txt-checkoutTotalValue').scrollIntoViewIfNeeded();
  await here.photograph('lookup-ca-found');
  await here.close();
});

test('Australia: a guest on another phone finds an order on its way, and follows it', async () => {
  // This visit has nothing stored, so the app can know the order only from the lookup. The order
  // itself is made on the back end, and what that call returns fills in the form.
  const here = await visit();
  const { page } = here;
  const asked = { tenantCode: 'au', service: 'delivery', step: 'placed' };
  await openFromMore(page, 'Find an order');
  await findOrder(page, await control(here, 'orders', asked));
  await see(page, 'In progress');
  await here.photograph('lookup-au-under-way');
  await shown(page, 'btn-trackFoundOrder').click();
  await see(page, 'Order received');
});

test('Canada: a reorder for another day keeps its time', async () => {
  const here = await atHistory('ca');
  const { page } = here;
  await orderAgain(page, sample.customised);
  await shown(page, 'btn-dispositionTimeChange').click();
  await shown(page, 'btn-scheduledDate').click();
  await page.getByTestId('btn-renderDate').nth(1).click();
  await shown(page, 'btn-scheduledTime').click();
  await page
    .getByTestId(/^btn-render(Time|OrderCapacity)$/)
    .and(page.locator(':enabled'))
    .last()
    .click();
  await here.photograph('reorder-ca-later');
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  await assertSameFood(here);
  const { basket, context } = await held(here);
  // The basket is compared with the time that the app itself holds as chosen, so no fixed date is
  // needed here.
  assert.deepEqual(basket.requestedDateTime, {
    isForNow: false,
    futureDateTime: context.fulfillment.scheduled?.time,
  });
  await end(here);
});

test('a lookup that is answered after leaving is left for nobody to claim', async () => {
  const here = await visit({ tenant: 'ca' });
  const { page } = here;
  await openFromMore(page, 'Find an order');
  const app = await insidesOf(page);
  await fillLookup(page, '19876543210', '30001', 'sam.lee@example.com');
  // The promise yields the lookup request itself, caught and not yet answered. The press waits
  // until the route is in place; otherwise the request could slip past it.
  const asked = await new Promise<Route>((resolve) => {
    void page.route(/orderlookup/, resolve).then(() => shown(page, 'btn-lookupSubmit').click());
  });
  await page.goBack();
  await page.getByTestId('txt-phoneNo').waitFor({ state: 'detached' });
  // A handle keeps the state inside the page as the very same object. A copy would differ from the
  // current state in any case, and the comparison below would be true at once.
  const written = await app.evaluateHandle(({ store }) => {
    const before = store.getState().orderReducer;
    return { store, before };
  });
  await asked.continue();
  // Two things must hold together: the state has changed, so the late answer has been dealt with,
  // and it contains no found order. The second alone would already be true before the answer came.
  await page.waitForFunction(({ store, before }) => {
    const now = store.getState().orderReducer;
    return now !== before && !now.pastOrderResponse;
  }, written);
  await end(here);
});

test('Japan: from a paused store the food goes to another address by way of the form that the country has', async () => {
  const here = await atHistory('jp', { locale: 'ja-JP' });
  const { page } = here;
  await orderAgain(page, sample.closedDelivery);
  await see(page, /ご注文方法またはお届け先を変更してください/);
  await shown(page, 'btn-addressChange').click();
  await fillDistrictForm(page);
  await shown(page, 'btn-confirmLocation').click();
  await see(page, '東京都中央区銀座4丁目6-16');
  // Listening starts before the press and is awaited after it. Started later, it could miss the
  // request.
  const basket = page.waitForRequest(/v1\/baskets$/);
  await shown(page, 'btn-dispositionConfirm').click();
  const { deliveryAddress } = (await basket).postDataJSON();
  // The address that the screen shows as one text must reach the basket in parts: prefecture,
  // ward, district with its block, and the rest of the number.
  assert.deepEqual(deliveryAddress.addressLines.slice(0, 4), [
    '東京都',
    '中央区',
    '銀座4丁目',
    '6-16',
  ]);
  await shown(page, 'txt-myCartText').waitFor();
  await end(here);
});

test('Japan: who orders again to an address of the couriers gets the food at their own room', async () => {
  const here = await atHistory('jp', { locale: 'ja-JP' });
  const { page } = here;
  await orderAgain(page, sample.delivery);
  await shown(page, 'btn-addressChange').click();
  await fillCourierForm(page);
  await page.getByLabel('部屋番号').fill('703');
  await shown(page, 'btn-confirmLocation').click();
  await page.getByTestId('txt-useMyLocation').waitFor();
  // The form is confirmed first and the place on the map after it, by a button with the same test
  // id. Waiting for the location button in between keeps the second press from landing on the
  // form.
  await shown(page, 'btn-confirmLocation').click();
  await page.getByRole('button', { name: 'わかりました' }).click();
  const basket = page.waitForRequest(/v1\/baskets$/);
  await shown(page, 'btn-dispositionConfirm').click();
  // The room number is looked for anywhere in the address, so the test does not fix which field
  // carries it.
  assert.match(JSON.stringify((await basket).postDataJSON().deliveryAddress), /703/);
  await end(here);
});
