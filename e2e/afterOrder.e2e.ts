/*
 * Follows orders from payment to their end: check-in, delivery, receipt, cancelling or a failed
 * payment. A test places an order through placeOrder, or creates it in the back end and lets the
 * customer find it, then moves it on with control while the page learns of the change by asking
 * again. Queued faults and otherManners make the back end answer in less usual ways. Because the
 * page follows with a delay, tests wait for a text before the next press or change. Every test
 * finishes with end, which checks the problems of the whole visit and closes it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { newKeyOverrides } from '../backend/configuration';
import { newFaults } from '../backend/control/faults';
import { findShop } from '../backend/stores/stores';
import { smallPhone, visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { paidOrders } from './journeys/books';
import { becomeMember, endSession, signInAs } from './steps/account';
import { addOnsClose, pressCheckout } from './steps/cart';
import { openCheckout, payByCard, pressPlaceOrder, signInAtCheckout } from './steps/checkout';
import { cardOf, addDish, menuOfStore } from './steps/menu';
import { control, findOrder, openPopUp, paidOrder, placeOrder, shortWait } from './steps/orders';
import { see, shown } from './steps/sight';
import { openFromMore } from './steps/tabs';

/**
 * Both intervals go down to one second, so that a step set through control shows on the page while
 * the test is waiting for it.
 */
const polls = {
  ORDER_TRACKING_CALLOUT_INTERVAL_SECS: '1',
  ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS: '1',
};

/**
 * The options come last, so a prepare given by the caller replaces the one here, and the short
 * intervals go with it. The test of the unanswered order does this.
 */
const open = (tenant: string, options: Parameters<typeof visit>[0] = {}) =>
  visit({
    tenant,
    prepare: ({ memory }) => Object.assign(memory.of(newKeyOverrides), polls),
    ...options,
  });

/**
 * The same name can stand in the document more than once, so hidden buttons are left out and the
 * last visible one is taken. A string matches as a part of the name, whatever its case; callers
 * pass an anchored expression where that is too loose.
 */
const press = ({ page }: Visit, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().click();

async function end(customer: Visit) {
  assert.deepEqual(customer.problems, []);
  await customer.close();
}

test('Australia: back and reload stay on the way to the summary; check-in from afar', async () => {
  const customer = await open('au');
  const { page } = customer;
  const { id } = await placeOrder(customer, { tenantCode: 'au', isHeld: true });
  await see(customer.page, 'sending your order');
  await customer.photograph('order-progress');
  // Going back must return the customer to exactly this address, so it is kept before the attempt.
  const progress = page.url();
  await page.goBack();
  await page.waitForURL((url) => url.href === progress);
  // A reload drops what the page holds in memory, so it has to find its order again from what was
  // kept.
  await page.reload();
  await see(customer.page, 'sending your order');

  await control(customer, `orders/${id}`, { step: 'placed' });
  await see(customer.page, 'Pick up at the counter');
  await customer.photograph('order-summary');
  await press(customer, /Pick up at the counter/);
  await press(customer, 'I am in the restaurant');
  // This visit gives no location, so the app asks before the kitchen starts. The Canadian test at
  // the kerb gives the store's own location and goes without the question.
  await see(customer.page, 'Shall we start cooking?');
  await customer.photograph('order-far');
  await press(customer, 'I am here');
  await see(customer.page, 'We are preparing your meal');
  await customer.photograph('order-preparing');

  // Back goes from the check-in to the choice of how to collect, and from there Home, without
  // passing the progress page again.
  await page.goBack();
  await see(customer.page, 'How will you collect it?');
  await page.goBack();
  // Home has two addresses, / and /home, and the expression accepts both.
  await page.waitForURL(/\/(home)?$/);
  await end(customer);
});

test('an order that the till refuses ends on the error page', async () => {
  const customer = await open('au', { viewport: smallPhone });
  await placeOrder(customer, { tenantCode: 'au', fate: 'till-refused' });
  await see(customer.page, 'The store could not take your order');
  await customer.photograph('order-error');
  await press(customer, 'Back to cart');
  await customer.page.waitForURL(/cart/);
  await end(customer);
});

/** An order that seems to stand, and whose payment can still fail. */
async function orderOfUnlistedStatus(options: Parameters<typeof open>[1] = {}) {
  const path = menuOfStore('AU101');
  const customer = await open('au', { ...options, path, otherManners: ['unknownStatus'] });
  const { page, server } = customer;
  // Set before the payment, so that it holds for the order from its first moment; the retry below
  // sets it back to 1.
  await control(customer, 'order-settings', { pace: 0.001 });
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page);
  await payByCard(page);
  await see(page, 'Order received');
  // The visit has just begun, so the first paid order is the one from this checkout.
  const [{ facts }] = paidOrders(server);
  // Handed back as a function, so that each test chooses where the customer is when the payment
  // fails.
  const failPayment = () => control(customer, `orders/${facts.id}`, { action: 'payment-failed' });
  return { customer, failPayment };
}

test('who reads that their order stands, by a status that nobody has listed, also hears that its payment fails', async () => {
  const { customer, failPayment } = await orderOfUnlistedStatus({ pressesAgain: true });
  const { page } = customer;
  await failPayment();
  await see(page, 'Your payment was declined');

  await press(customer, 'Back to cart');
  // The second order should run at the normal pace, so this comes before the new checkout.
  await control(customer, 'order-settings', { pace: 1 });
  await addOnsClose(page).click();
  await pressCheckout(page);
  // The card is still chosen.
  await pressPlaceOrder(page);
  await see(page, 'Order received');
  await end(customer);
});

test('who has gone Home meanwhile hears there that the payment has failed, and gets the basket back', async () => {
  const { customer, failPayment } = await orderOfUnlistedStatus();
  const { page } = customer;
  await page.goBack();
  await page.getByTestId('list-home').waitFor();
  // The payment fails only once Home is on screen, so the news has to reach a page that is not
  // about the order.
  await failPayment();
  await shown(page, 'btn-unsettledOrder').click();
  await see(page, 'Your payment was declined');
  await press(customer, 'Back to cart');
  // The dish was paid for and had left the basket; the failure has to bring it back.
  await see(page, 'Classic Burger');
  await end(customer);
});

test('an order that is never answered ends the wait, and warns against ordering twice', async () => {
  const customer = await open('au', {
    // An order without an answer has to run into the time limit, which shortWait brings within the
    // patience of a test.
    prepare: ({ memory }) => Object.assign(memory.of(newKeyOverrides), shortWait),
  });
  await placeOrder(customer, { tenantCode: 'au', fate: 'never-answered' });
  await see(customer.page, 'The order may still go through');
  await customer.photograph('order-unanswered');
  await end(customer);
});

test('checking an earlier order in leaves the new basket alone', async () => {
  const customer = await open('au', { path: menuOfStore('AU101') });
  const { page } = customer;
  // The basket is filled first, so that it is there to be lost when the other order is checked in.
  await addDish(page);
  await placeOrder(customer, { tenantCode: 'au', step: 'placed' });
  await press(customer, /Pick up at the counter/);
  await press(customer, 'I am in the restaurant');
  await press(customer, 'I am here');
  await see(customer.page, 'We are preparing your meal');
  // Loads the app again, so the dish has to come from the basket that was kept and not from the
  // page's memory.
  await page.goto(`${customer.address}/cart`);
  await see(customer.page, 'Classic Burger');
  await end(customer);
});

test('a refused cancel leaves the order on screen; the next one cancels it', async () => {
  const customer = await open('au');
  const { id } = await placeOrder(customer, { tenantCode: 'au', step: 'placed' });
  // Naming the method and the order limits this to the cancelling: requests that read the order
  // use another method. It is used up by one request, so the second attempt gets through.
  customer.server.memory
    .of(newFaults)
    .push({ match: `PUT /ordering/au/v1/orders/${id}`, status: 409 });
  const cancel = async () => {
    await customer.page.getByTestId('btn-deliveryCancelOrder').click();
    await customer.page.getByTestId('btn-modalSubmit').click();
  };
  await cancel();
  await customer.page.getByTestId('btn-errorModalClose').click();
  await cancel();
  await customer.page.waitForURL(/\/(home)?$/);
  // With nothing to change in it, the call serves to read the order as the back end has it.
  assert.equal((await control(customer, `orders/${id}`, {})).status, 'cancelled');
  await end(customer);
});

test('Canada: the card changes by itself until the order is collected', async () => {
  const customer = await open('ca', { viewport: smallPhone });
  const { id } = await placeOrder(customer, { tenantCode: 'ca', step: 'placed' });
  await see(customer.page, 'We have your order');
  await customer.photograph('order-canada');
  // A single press is enough in this country: the card moves on to the grill with no question
  // about the place.
  await press(customer, 'I am here');
  await see(customer.page, 'On the grill');
  // The customer must not notice a poll that fails.
  customer.server.memory.of(newFaults).push({ match: `${id}`, status: 503, times: 2 });
  // The order moves on while two requests about it are due to fail, so the page has to keep asking
  // to learn of it.
  await control(customer, `orders/${id}`, { action: 'next' });
  await see(customer.page, 'Collected at');
  // Checked after the last step has appeared, when an error from the failed requests would have
  // had its chance to show.
  assert.equal(await customer.page.getByTestId('txt-errorHeader').count(), 0);
  await end(customer);
});

test('Canada: at the kerb with a plate, the check-in needs no confirming', async () => {
  // The customer stands exactly where the store is, which leaves the app no reason to ask whether
  // to start cooking.
  const customer = await open('ca', {
    permissions: ['geolocation'],
    geolocation: findShop('CA101')?.record.location,
  });
  const { page } = customer;
  const order = await placeOrder(customer, { tenantCode: 'ca', step: 'placed' });
  await press(customer, /Park, and we bring it out/);
  await page.getByTestId('txt-carPlateInput').fill('AB 12-cd');
  await page.getByTestId('btn-modalSubmit').click();
  // The space and the hyphen are dropped and the case of the letters stays: 'AB 12-cd' becomes
  // 'AB12cd'.
  await see(customer.page, 'Number plate: AB12cd');
  await customer.photograph('order-kerb');
  await press(customer, 'I have parked');
  await see(customer.page, `Quote order #${order.referenceNumber}`);
  const { collectionPoint } = await control(customer, `orders/${order.id}`, {});
  // The back end must have the cleaned plate as well, together with the place where the car waits.
  assert.deepEqual(collectionPoint, { name: 'curb-side', carNumber: 'AB12cd' });
  await end(customer);
});

test('Australia: a check-in counts, whatever the service then calls the order', async () => {
  const customer = await open('au', { otherManners: ['everyStatus'] });
  await placeOrder(customer, { tenantCode: 'au', step: 'placed' });
  await press(customer, /Pick up at the counter/);
  await press(customer, 'I am in the restaurant');
  await press(customer, 'I am here');
  await see(customer.page, 'We are preparing your meal');
  await customer.page.goBack();
  // The same choice now leads straight to the meal being prepared: the check-in is remembered, and
  // its questions are not put again.
  await press(customer, /Pick up at the counter/);
  await see(customer.page, 'We are preparing your meal');
  await end(customer);
});

test('Australia: whoever has found an order checks it in, or is sent to the counter', async () => {
  const customer = await open('au', { viewport: smallPhone });
  const { page, server } = customer;
  await openFromMore(page, 'Find an order');
  // The order is created without opening its page, so the customer reaches it only through the
  // search.
  await findOrder(page, await control(customer, 'orders', { tenantCode: 'au', step: 'placed' }));
  await shown(page, 'btn-trackFoundOrder').click();
  await press(customer, /Pick up at the counter/);
  // Each of these is used up by one request, so the second round of the same two presses goes
  // through.
  server.memory
    .of(newFaults)
    .push(
      { match: 'order-tracking-url', status: 503 },
      { match: 'checkin-requested', status: 403 },
    );
  await press(customer, 'I am in the restaurant');
  await press(customer, 'I am here');
  await see(page, 'Please ask at the counter');
  await customer.photograph('order-refused-check-in');
  // Anchored, because as a part of a name OK would also match words such as Book.
  await press(customer, /^OK$/i);
  await press(customer, 'I am in the restaurant');
  await press(customer, 'I am here');
  await see(page, 'We are preparing your meal');
  await end(customer);
});

test('India: whoever has found an order checks it in', async () => {
  const customer = await open('in');
  const { page } = customer;
  await openFromMore(page, 'Find an order');
  await findOrder(page, await control(customer, 'orders', { tenantCode: 'in', step: 'placed' }));
  await shown(page, 'btn-trackFoundOrder').click();
  // One press checks the customer in here, where Australia first asks how the food is collected
  // and then where the customer is.
  await press(customer, 'Check in');
  await see(page, 'You are checked in');
  await end(customer);
});

test('a store that closes soon warns, and one past its last check-in refuses', async () => {
  const customer = await open('au', { viewport: smallPhone });
  // With 40 minutes left there is still time to check in, so the page only warns; with 4 minutes
  // left, the last check-in has passed and the choice is refused.
  await placeOrder(customer, { tenantCode: 'au', step: 'placed', closesInMinutes: 40 });
  await see(customer.page, 'Last check-in at');
  await press(customer, /^OK$/i);
  await placeOrder(customer, { tenantCode: 'au', step: 'placed', closesInMinutes: 4 });
  // Waiting for the number of the second order keeps the next press from landing on the page of
  // the first.
  await see(customer.page, 'Order #40120');
  await press(customer, /Pick up at the counter/);
  await see(customer.page, 'has now closed');
  await end(customer);
});

test('an order that gets its number late shows it without a press', async () => {
  const customer = await open('au', { otherManners: ['lateNumbers'] });
  await placeOrder(customer, { tenantCode: 'au', step: 'placed' });
  // The text ends with the sign before the number, and nothing is pressed after the order is
  // placed, so the number has to arrive by asking again.
  await see(customer.page, 'Order #');
  await end(customer);
});

test('Japan names the registration number, and catering has a summary of its own', async () => {
  const customer = await open('jp', { viewport: smallPhone });
  await placeOrder(customer, { tenantCode: 'jp', step: 'placed', inMinutes: 120 });
  await customer.page.getByTestId('btn-pickupOrderDetails').click();
  await see(customer.page, 'T2000000000002');
  await customer.photograph('order-japan');
  // 1500 minutes are 25 hours, so the catering order lies more than a day ahead, where the one
  // before it was two hours away.
  await placeOrder(customer, {
    tenantCode: 'jp',
    service: 'catering',
    step: 'placed',
    inMinutes: 1500,
  });
  await see(customer.page, '確認メール');
  await customer.photograph('order-catering');
  await end(customer);
});

test('India: check in, reload, food ready, receipt', async () => {
  const customer = await open('in');
  const { id } = await placeOrder(customer, {
    tenantCode: 'in',
    step: 'placed',
    paymentType: 'pay-by-cash',
  });
  await press(customer, 'Check in');
  await see(customer.page, 'You are checked in');
  await customer.photograph('order-india');
  // The check-in has to be known after a reload too, or the customer would be asked for it a
  // second time.
  await customer.page.reload();
  await see(customer.page, 'You are checked in');
  await control(customer, `orders/${id}`, { step: 'ready' });
  await see(customer.page, 'Your food is ready');
  await press(customer, 'View receipt');
  await see(customer.page, 'Ordered from');
  // The receipt has an address of its own, and must open from it without the order page before it.
  await customer.page.reload();
  await see(customer.page, 'Ordered from');
  await customer.photograph('order-receipt');
  await end(customer);
});

test('a member saves a delivery as a favourite, and a refund shows as cancelled', async () => {
  const customer = await open('in');
  // Comes before the order, so that the order belongs to the member and can be saved as a
  // favourite.
  await becomeMember(customer.page);
  const { id } = await placeOrder(customer, {
    tenantCode: 'in',
    service: 'delivery',
    step: 'placed',
    isHeld: true,
  });
  await press(customer, 'Save as a favourite');
  await customer.page.getByLabel('Enter a name for your order').fill('Friday night');
  await customer.photograph('order-favourite');
  await customer.page.getByTestId('btn-modalSubmit').click();
  // The favourite is done once the page goes on to offer saving the address.
  await see(customer.page, 'Save address');
  await control(customer, `orders/${id}`, { step: 'outForDelivery' });
  await see(customer.page, 'Contact Arjun');
  await customer.photograph('delivery-in');
  // The refund reaches an order that is already on its way, and no step says that it was
  // cancelled: the page has to conclude that from the refund.
  await control(customer, `orders/${id}`, { action: 'refunded' });
  await see(customer.page, 'Order cancelled');
  await end(customer);
});

test('India: when a rider declines, the page waits for the next one', async () => {
  const customer = await open('in', { otherManners: ['everyStatus'] });
  // Made apart from the call, the object would have its values widened to plain strings; as const
  // keeps the exact words for the type checker.
  const order = { tenantCode: 'in', service: 'delivery', step: 'placed', isHeld: true } as const;
  const { id } = await placeOrder(customer, order);
  await see(customer.page, 'Order received');
  // The rider is assigned only after the page has shown the order, so the name has to come from a
  // later answer.
  await control(customer, `orders/${id}`, { step: 'assigned' });
  await see(customer.page, 'Arjun');
  await end(customer);
});

test('a guest who signs in from the page owns the order', async () => {
  const customer = await open('in');
  const order = await placeOrder(customer, {
    tenantCode: 'in',
    service: 'delivery',
    step: 'placed',
    isHeld: true,
  });
  await press(customer, 'Create a Vyn account');
  // Starts listening before the sign-in that causes the answer; begun afterwards, the wait could
  // miss it and not end.
  const isHandedOver = customer.page.waitForResponse(/customerid-updated/);
  await signInAs(customer.page, 'in@example.com');
  await see(customer.page, 'Save as a favourite');
  // The page may show the member before the order has changed hands, so the owner is read only
  // after this answer.
  await isHandedOver;
  // order is the answer from when it was placed and still names the guest, while the new reading
  // names whoever owns it now.
  assert.notEqual(
    (await control(customer, `orders/${order.id}`, {})).customer?.id,
    order.customer?.id,
  );
  await end(customer);
});

test('a look at the sign-up page, or another session, leaves guests their order', async () => {
  const customer = await open('au');
  const { page, server } = customer;
  await placeOrder(customer, { tenantCode: 'au', step: 'placed' });
  await press(customer, 'Sign up and save it');
  await page.getByRole('heading', { name: 'Create an account' }).waitFor();
  // Looking at the page without signing up must not cost the guest their order.
  await page.goBack();
  await see(customer.page, /Pick up at the counter/);

  // The next renewal is refused: from then on the back end knows another guest.
  const refusal = { status: 400, body: { error: 'invalid_grant' } };
  // Refuses one request for a token only, so that the new guest who follows can get one.
  server.memory.of(newFaults).push({ match: '/token', times: 1, ...refusal });
  const app = await insidesOf(page);
  const isNewGuest = page.waitForResponse((reply) => reply.url().includes('customerid-updated'));
  // Asks for the renewal through the app's store, which saves waiting for the token to run out.
  // The answer is listened for beforehand.
  await app.evaluate(({ store }) => {
    store.dispatch({ type: 'RENEW_ACCESS_TOKEN', payload: { isMemberLogin: false } });
  });
  await isNewGuest;
  // The order was placed by the earlier guest, and the new one must be able to check it in.
  await press(customer, /Pick up at the counter/);
  await press(customer, 'I am in the restaurant');
  await press(customer, 'I am here');
  await see(customer.page, 'We are preparing your meal');
  await end(customer);
});

test('when a member’s session ends, the order says how far it is, and the rest once they are back', async () => {
  const customer = await open('in');
  const { page } = customer;
  await becomeMember(page);
  await placeOrder(customer, { tenantCode: 'in', service: 'delivery', step: 'placed' });
  // The member has to see the full order before the session ends, or there would be nothing to
  // take away again.
  await page.getByTestId('btn-toggleDeliveryorderDetails').waitFor();
  await endSession(customer);
  await see(page, 'Your sign-in has expired');
  await press(customer, 'Continue as guest');

  await page.getByTestId('btn-trackOrder').click();
  // The guest learns how far the order is, and has to sign in for the rest.
  await see(page, 'Sign in to see and manage this order');
  await customer.photograph('order-outline');
  // The device is written a moment after the page.
  await page.waitForFunction(
    () => !/Ananya|Sharma|9812345670/.test(document.body.innerText + JSON.stringify(localStorage)),
  );

  await press(customer, /^Sign in/);
  await signInAs(page, 'in@example.com');
  // The same button as before the session ended, so the details are back and not just the outline.
  await page.getByTestId('btn-toggleDeliveryorderDetails').waitFor();
  await end(customer);
});

for (const tenantCode of ['au', 'za', 'jp', 'th', 'ca'] as const) {
  test(`a delivery in ${tenantCode} is followed to the door`, async () => {
    const customer = await open(tenantCode);
    const { page } = customer;
    const storeId = tenantCode === 'jp' ? 'JP108' : undefined;
    const { id } = await placeOrder(customer, {
      tenantCode,
      storeId,
      service: 'delivery',
      step: 'placed',
    });
    await page.getByTestId('txt-deliveryOrderStatus').waitFor();
    await control(customer, `orders/${id}`, { step: 'outForDelivery' });
    // These two countries show the map in a frame. In the others the page draws it itself, so its
    // pins and tiles can be looked for directly.
    const isFramed = ['za', 'ca'].includes(tenantCode);
    await page
      .locator(isFramed ? 'iframe' : '.vyn-map-pin')
      .first()
      .waitFor({ state: 'attached' });
    await page.getByTestId('txt-deliveryTimer').waitFor();
    // Tiles arrive after the pins; without this wait the picture could show an empty map.
    if (!isFramed)
      await page.locator('.leaflet-tile-loaded').first().waitFor({ state: 'attached' });
    if (tenantCode === 'au') {
      await control(customer, `orders/${id}`, { step: 'dasherEnrouteToDropOff' });
      // Distances from the top grow downwards, so the rider has to be more than 20 pixels above
      // the store: 300 and 270 give 30, which is enough. A pin that is not there yet counts as
      // NaN, for which the comparison is false, so the wait goes on.
      await page.waitForFunction(() => {
        const [store, rider] = ['Vyn', 'Driver'].map(
          (name) =>
            document.querySelector(`.vyn-map-pin[title^="${name}"]`)?.getBoundingClientRect().top ??
            NaN,
        );
        return store - rider > 20;
      });
    }
    await customer.photograph(`delivery-${tenantCode}`);
    await control(customer, `orders/${id}`, { step: 'delivered' });
    // A delivered order has no status left to follow, so its line has to leave the page.
    await page.getByTestId('txt-deliveryOrderStatus').waitFor({ state: 'detached' });
    await customer.photograph(`delivered-${tenantCode}`);
    await end(customer);
  });
}

test('the list leads to each of a guest’s orders', async () => {
  const customer = await open('za', { viewport: smallPhone, path: menuOfStore('ZA101') });
  await cardOf(customer.page, 'classic-burger').waitFor();
  const numbers = [];
  // The two orders are opened one after the other, with a way back Home in between, so that the
  // app gets to know both.
  for (const service of ['pickup', 'delivery']) {
    const order = await paidOrder(customer, { tenantCode: 'za', service, step: 'placed' });
    await openPopUp(customer, 'ModalPostOrderLoading', { orderId: order.id });
    await see(customer.page, `Order #${order.referenceNumber}`);
    await customer.page.goBack();
    await customer.page.waitForURL(/\/(home)?$/);
    numbers.push(order.referenceNumber);
  }
  // After a reload the list can only come from what was kept, not from the pages visited before.
  await customer.page.reload();
  await customer.page.getByTestId('btn-modalSubmit').click();
  await customer.page.getByTestId('btn-trackOrder').click();
  await see(customer.page, 'Current orders (2)');
  await customer.photograph('order-list');
  // Takes the older of the two orders, so that a list that always opens the latest one would fail
  // here.
  await press(customer, new RegExp(`#${numbers[0]}`));
  await see(customer.page, `Order #${numbers[0]}`);
  await end(customer);
});
