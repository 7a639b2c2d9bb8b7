/*
 * Takes orders from the menu through the checkout to the payment, in the six countries and for
 * pickup, table and delivery. The helpers differ by how the order begins; after that a test fills
 * in the details, reads the total and pays. Most end in paidOnce, which compares that total with
 * the orders and payments on the server and returns the order for further checks. The total must
 * therefore be read before the order is placed, while it is still on the screen. Several tests
 * lose answers, reload or press twice in between, where a second charge would otherwise be easy.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newBaskets } from '../backend/baskets/kept';
import { newMenuChanges } from '../backend/catalogue/changes';
import { newKeyOverrides } from '../backend/configuration';
import { type Fault, newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { newFlags } from '../backend/flags';
import { newMembers } from '../backend/identity/members';
import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
import { newPayments } from '../backend/payments/book';
import { smallPhone, type Visit, visit } from './harness';
import {
  addPaymentMethod,
  fillGuestForm,
  openCheckout,
  payByCard,
  pressPlaceOrder,
  progressPage,
  signInAtCheckout,
  totalAtCheckout,
} from './steps/checkout';
import { addOnsClose, pressCheckout } from './steps/cart';
import { addDish, menuOfStore } from './steps/menu';
import { control, shortWait } from './steps/orders';
import { chooseStore, openStoreSearch, searchPlace, storeCard } from './steps/stores';
import { chooseOrderType, confirmOrderTime, openTimes, startOrder } from './steps/orderType';
import { answerGateway } from './steps/payments';
import { shown } from './steps/sight';
import { openHomeTab, openMenuTab } from './steps/tabs';

/**
 * The country comes from the store's code, so 'ZA101' opens 'za'. The customer is still a guest
 * afterwards; tests that need a member sign in themselves.
 */
async function atCheckout(
  storeId: string,
  orderType = 'pickup',
  viewport?: typeof smallPhone,
): Promise<Visit> {
  const tenant = storeId.slice(0, 2).toLowerCase();
  // Without a viewport the key is left out altogether, rather than passed as undefined.
  const here = await visit({
    tenant,
    path: menuOfStore(storeId, orderType),
    ...(viewport && { viewport }),
  });
  await addDish(here.page, 'sharing-platter');
  await openCheckout(here.page);
  return here;
}

/** Checks that the basket led to one order, paid once, with the amount on the screen. */
function paidOnce({ server }: Visit, total: number) {
  // Members also have past orders, but the app has never sent those baskets' ids.
  const asked = server.memory
    .of(newSeenRequests)
    .map(({ url }) => url)
    .join();
  // An order belongs to this visit if its basket appears in the address of a request that the
  // server has seen. Past orders of a member drop out this way.
  const orders = allOrders(server).filter(({ facts }) =>
    asked.includes(`/baskets/${facts.basketId}`),
  );
  // Each order becomes its state, its total and its number of payments. Comparing the whole list
  // fails for a second order as well as for a second payment.
  const paid = orders.map((kept) => [
    stateOfPayment(kept),
    kept.facts.total,
    kept.facts.paymentReferences?.length,
  ]);
  assert.deepEqual(paid, [['paid', total, 1]]);
  // Refused payments may come before the good one and are left out. Anything else that took money
  // counts, even if no order refers to it.
  const taken = [...server.memory.of(newPayments).values()].filter(
    ({ status }) => status !== 'failure',
  );
  // Cash is settled at the store, so no payment may be on record for it.
  const isCash = orders[0].facts.tenders?.[0].type === 'pay-by-cash';
  assert.deepEqual(
    taken.map(({ amount }) => amount),
    isCash ? [] : [total],
  );
  return orders[0].facts;
}

/**
 * Opens the ways of paying and picks the first that matches. Some ways also need a confirmation,
 * which is left to the caller.
 */
async function chooseWay({ page }: Visit, name: RegExp) {
  await addPaymentMethod(page);
  await page.getByTestId('btn-paymentOptions').filter({ hasText: name }).first().click();
}

/** The card is charged, but the app gets no answer. */
const lostPayment: Fault = {
  match: 'POST /ordering/au/v1/payment-service',
  loseAnswer: true,
  status: 503,
};

test('Australia: a newcomer orders lunch by tapping alone', async () => {
  const here = await visit();
  const { page } = here;
  await startOrder(page);
  await addDish(page);
  await openCheckout(page);
  await here.photograph('checkout-au-guest');
  // In Australia the way to pay stays shut for a guest until they sign in.
  assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
  await signInAtCheckout(page);
  const total = await totalAtCheckout(page);
  await here.photograph('checkout-au-member');
  await payByCard(page);
  paidOnce(here, total);
  // The whole way, from the first page to the payment, must pass without a recorded problem.
  assert.deepEqual(here.problems, []);
});

test('Australia: a member with one name adds their missing number, and pays', async () => {
  const here = await visit({
    path: menuOfStore('AU101'),
    prepare: ({ memory }) => {
      // Every member is stripped of family name and number, so it doesn't matter which one signs
      // in.
      for (const member of memory.of(newMembers).values())
        Object.assign(member, { familyName: '', phoneNumber: '' });
    },
  });
  const { page } = here;
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page);
  await shown(page, 'btn-addDetails').click();
  // The number is typed key by key, so the field's own handling of each digit takes part in the
  // test.
  await page.getByRole('textbox', { name: /Mobile number/ }).pressSequentially('0412345699');
  await page.getByTestId('save').click();
  await page.getByTestId('otp-text-input').first().pressSequentially('1234');
  await page.getByTestId('submit_button_text').click();
  await page.waitForURL(/AccountSettings/);
  // The saved number may be shown hidden behind dots or in full, and either will do.
  await page.getByText('•••').or(page.getByText('0412 345 699')).first().waitFor();
  await page.goBack();
  const total = await totalAtCheckout(page);
  await payByCard(page);
  paidOnce(here, total);
});

// Combines three chances of a second payment in one order. The sign-in and the cart have to
// survive the reload, and the double press has to lead to a single charge.
test('Australia: after a reload, two presses and a lost answer, the order is paid once', async () => {
  const here = await atCheckout('AU101');
  const { page } = here;
  await signInAtCheckout(page);
  await page.reload();
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  // The delay keeps the first request open while the second press arrives. The charge goes
  // through, but the app is told 503 and has to find out for itself that it was paid.
  here.server.memory.of(newFaults).push({ ...lostPayment, delayMs: 300 });
  await shown(page, 'btn-placeOrder').dblclick();
  await progressPage(page).waitFor();
  // The customer must not be asked to try again, as the money has been taken already.
  assert.equal(await page.getByText('Please try again').count(), 0);
  paidOnce(here, total);
});

test('India: a guest is told what is wrong, and pays on the gateway’s page after a refusal', async () => {
  const here = await atCheckout('IN101', 'dine-in', smallPhone);
  const { page } = here;
  await page.getByTestId('input-fullName').fill('Asha Rao');
  // Five digits are too few, so the field complains at once. Later the place-order button stays
  // disabled although a way to pay has been chosen.
  await page.getByTestId('input-phoneNumber').fill('98765');
  await page.getByText('Check the phone number.').waitFor();
  await page.getByTestId('input-emailId').fill('asha@example.com');
  await page.getByTestId('tableNumberInput').fill('12');
  await here.photograph('checkout-in');
  await chooseWay(here, /UPI/);
  await page.getByTestId('btn-confirmTender').click();
  assert.ok(await shown(page, 'btn-placeOrder').isDisabled());
  await page.getByTestId('input-phoneNumber').fill('9876543210');
  const total = await totalAtCheckout(page);
  await pressPlaceOrder(page);
  // The first payment is refused on the gateway's page. The order can be placed again without
  // choosing the way to pay anew, and paidOnce ignores the refused payment.
  await answerGateway(page, 'Decline');
  await page.getByTestId('view-checkoutError').waitFor();
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const { customer, tableNumber } = paidOnce(here, total);
  // A guest gives one name, which goes whole into the first name. The table is the number 12 here,
  // while the test for Japan and Thailand expects the text '7'.
  assert.deepEqual(
    [customer?.firstName, customer?.phoneNumber, tableNumber],
    ['Asha Rao', '9876543210', 12],
  );
});

test('Canada: after a failed "change", a member pays a pickup on the gateway’s page', async () => {
  const here = await atCheckout('CA101');
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  // The server answers with an empty list of stores, so the change of store can't begin. The
  // checkout must stay usable after the message.
  here.server.memory.of(newFaults).push({ match: 'POST /ordering/ca/v1/stores/status', body: [] });
  await page.getByTestId('btn-dispositionChange').click();
  await page.getByText(/Something went wrong/).waitFor();
  const total = await totalAtCheckout(page);
  // Here the gateway's page opens straight from this button, with no way of paying chosen
  // beforehand.
  await page.getByTestId('btn-payNow').click();
  await answerGateway(page);
  await progressPage(page).waitFor();
  paidOnce(here, total);
});

test('South Africa: a guest proves their number and has the food brought to the car', async () => {
  const here = await atCheckout('ZA101');
  const { page } = here;
  await fillGuestForm(page, '0821234567');
  await here.photograph('checkout-za');
  // The number has to be proven by a code before a guest can go on. The button to change it shows
  // that the code was accepted.
  await page.getByTestId('btn-sendCode').click();
  await page.getByTestId('otp-text-input').first().pressSequentially('1234');
  await page.getByTestId('submit_button_text').click();
  await page.getByTestId('btn-changePhone').waitFor();
  await page.getByTestId('pickup-method-card-curb-side').click();
  // Bringing the food to the car needs a number plate, so paying stays shut until there is one.
  assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
  await page.getByTestId('input-carPlate').fill('AB-12 c');
  await here.photograph('checkout-za-pickup');
  const total = await totalAtCheckout(page);
  await chooseWay(here, /card/i);
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const { collectionPoint, customer } = paidOnce(here, total);
  // The plate loses its dash and its space but keeps its letters as typed: 'AB-12 c' becomes
  // 'AB12c'.
  assert.deepEqual(
    [collectionPoint, customer?.phoneNumber],
    [{ name: 'curb-side', carNumber: 'AB12c' }, '0821234567'],
  );
});

test('South Africa: where guests need no code, the form is enough', async () => {
  const here = await visit({
    tenant: 'za',
    path: menuOfStore('ZA101'),
    // The flag is turned off in the server's memory by the visit's preparation, so no code is
    // asked for in this test.
    prepare: ({ memory }) => {
      memory.of(newFlags)['componentOptions.checkout.enableGuestOtpCheckout'] = false;
    },
  });
  const { page } = here;
  await addDish(page);
  await openCheckout(page);
  await fillGuestForm(page, '0821234567');
  // Phones like to put in a curly apostrophe. The order must carry the straight one, as checked
  // below.
  await page.getByTestId('input-lastName').fill('O’Neil');
  await page.getByTestId('pickup-method-card-in-store').click();
  const total = await totalAtCheckout(page);
  await chooseWay(here, /card/i);
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const { lastName, phoneNumber } = paidOnce(here, total).customer ?? {};
  assert.deepEqual([lastName, phoneNumber], ["O'Neil", '0821234567']);
});

// Both countries follow the same steps. The pattern for cash below therefore holds the words of
// each language.
for (const [country, storeId, phone] of [
  ['Japan', 'JP101', '09012345678'],
  ['Thailand', 'TH101', '0812345678'],
]) {
  test(`${country}: a guest orders to a table and pays at the counter`, async () => {
    const here = await atCheckout(storeId, 'dine-in');
    const { page } = here;
    await fillGuestForm(page, phone);
    const total = await totalAtCheckout(page);
    // A guest at a table can't pay before the table's number is given, even with the rest of the
    // form filled in.
    assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
    await page.getByTestId('tableNumberInput').fill('7');
    await here.photograph(`checkout-${storeId}`);
    await chooseWay(here, /cash|現金|เงินสด/i);
    await page.getByTestId('btn-editGuest').waitFor();
    await pressPlaceOrder(page);
    await progressPage(page).waitFor();
    const { customer, tableNumber } = paidOnce(here, total);
    assert.deepEqual([customer?.phoneNumber, tableNumber], [phone, '7']);
  });
}

// The ten digits from the form come back grouped as the wallet shows them: 0898765432 turns into
// 089-876-5432. Nothing is ordered, as the last click is a trial that just proves the button
// ready.
test('Thailand: the wallet proposes the number that the guest gave', async () => {
  const here = await atCheckout('TH101');
  await fillGuestForm(here.page, '0898765432');
  await chooseWay(here, /TrueMoney/i);
  const number = shown(here.page, 'view-tenderPanel').getByRole('textbox');
  assert.equal(await number.inputValue(), '089-876-5432');
  await shown(here.page, 'btn-placeOrder').click({ trial: true });
});

/**
 * Takes the last time on offer, which is the furthest from passing while the test runs. The time
 * still has to be confirmed by the caller.
 */
async function chooseLaterTime(page: Visit['page']) {
  await openTimes(page);
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').last().click();
}

/**
 * Reaches the checkout with a delivery, whose first steps differ by country. The options can add
 * flags or other settings to the visit, and the dishes default to one platter.
 */
async function deliveryAtCheckout(
  tenant: string,
  address: string,
  options?: Parameters<typeof visit>[0],
  dishes = ['sharing-platter'],
): Promise<Visit> {
  const here = await visit({ tenant, ...options });
  const { page } = here;
  await openStoreSearch(page, 'delivery');
  // In Australia the address is picked in the same step as the store, whereas elsewhere the place
  // is searched for alone.
  if (tenant === 'au') await chooseStore(page, address);
  else await searchPlace(page, address);
  // India asks to confirm the place on top of that, and the tests take a later time there. The
  // time has to be chosen before it is confirmed below.
  if (tenant === 'in') await page.getByTestId('btn-confirmLocation').click();
  if (tenant === 'in') await chooseLaterTime(page);
  await confirmOrderTime(page);
  for (const dish of dishes) await addDish(page, dish);
  await openCheckout(page);
  return here;
}

test('Australia: a delivery through a declined card keeps its note and is paid once', async () => {
  const here = await deliveryAtCheckout('au', '48 Northbourne');
  const { page } = here;
  await signInAtCheckout(page);
  // The spaces around the note are typed on purpose. The order must hold the note without them,
  // but with the one between its words.
  await page.getByTestId('txt-deliveryInstructionsOptional').pressSequentially(' Ring twice ');
  await here.photograph('checkout-au-delivery');
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  // The refusal shows when the order is placed, not when the card is entered.
  await answerGateway(page, 'Decline');
  await pressPlaceOrder(page);
  await page.getByTestId('view-checkoutError').waitFor();
  await here.photograph('checkout-au-declined');
  await payByCard(page);
  const { instruction, isContactless, deliveryOption } = paidOnce(here, total);
  // The handover was not touched, so the last two values are what Australia's checkout starts
  // with.
  assert.deepEqual(
    [instruction, isContactless, deliveryOption],
    ['Ring twice', true, 'leave_at_door'],
  );
});

test('Canada: the tip is changed after a declined payment, and only the last one is paid', async () => {
  const here = await deliveryAtCheckout('ca', '48 Yonge');
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  await addPaymentMethod(page);
  await answerGateway(page, 'Decline');
  await page.getByTestId('btn-backToCart').click();
  await addOnsClose(page).click();
  await pressCheckout(page);
  // Choosing another amount shuts the way to pay until the amount has been entered and added.
  await page.getByTestId('btn-driverTip').filter({ hasText: 'Other' }).click();
  assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
  await page.getByTestId('txt-deliveryTipAmount').fill('7.5');
  await page.getByTestId('btn-addDriverTip').click();
  await here.photograph('checkout-ca-tip');
  // The total is read after the tip has been added, so it includes it. A total from before the
  // change would fail in paidOnce.
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  // Tips are kept in cents, so 7.5 dollars are 750.
  assert.equal(paidOnce(here, total).driverTippingCharge, 750);
});

test('Canada: a tip that is more than the order has become is not paid', async () => {
  // Two dishes are ordered so that one can be removed later, which makes the order smaller than
  // the tip.
  const here = await deliveryAtCheckout('ca', '48 Yonge', {}, [
    'classic-burger',
    'sharing-platter',
  ]);
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  const add = shown(page, 'btn-addPaymentMethod');
  await page.getByTestId('btn-driverTip').filter({ hasText: 'Other' }).click();
  await page.getByTestId('txt-deliveryTipAmount').fill('30');
  await page.getByTestId('btn-addDriverTip').click();
  // With both dishes a tip of 30 is accepted, which shows that the later refusal comes from the
  // smaller order.
  assert.ok(await add.isEnabled());

  await page.goBack();
  await addOnsClose(page).click();
  const lines = page.getByTestId('cart-line');
  await lines.filter({ hasText: 'Sharing Platter' }).getByTestId('btn-cartRemove').click();
  // Waits until the line has really gone. Going to the checkout earlier could still carry the
  // larger order along.
  await lines.filter({ hasText: 'Sharing Platter' }).waitFor({ state: 'detached' });
  await pressCheckout(page);
  // Read for the wait it brings, not for its value: isDisabled() looks once, so the checkout has
  // to be ready by then.
  await totalAtCheckout(page);
  assert.ok(await add.isDisabled());
  await here.photograph('checkout-ca-smaller');
  await page.getByTestId('txt-deliveryTipAmount').fill('4');
  await page.getByTestId('btn-addDriverTip').click();
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  // The tip of 30 must be gone and the new one of 4 dollars, 400 cents, must have taken its place.
  assert.equal(paidOnce(here, total).driverTippingCharge, 400);
});

test('Canada: without a tip, a delivery can be paid on arrival', async () => {
  const here = await deliveryAtCheckout('ca', '48 Yonge');
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  // No tip is the choice from the start, and it is what makes paying on arrival possible.
  await page.getByRole('radio', { name: 'Not now', checked: true }).waitFor();
  // The box and the one above it have touch areas that are close to each other.
  await page.getByTestId('radio-button-1').click();
  await page.getByTestId('radio-button-0').click();
  const payOnArrival = page.getByRole('checkbox', { name: /Pay on arrival/ });
  await payOnArrival.click();
  // Changing the way to pay takes the box's choice back and asks for another. Ticking it again
  // must still work after that.
  await page.getByTestId('btn-changePaymentMethod').click();
  await page.getByText('Choose how to pay below.').waitFor();
  await payOnArrival.click();
  const total = await totalAtCheckout(page);
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
  assert.equal(paidOnce(here, total).tenders?.[0].type, 'pay-by-cash');
});

test('India: a member’s delivery carries the flat, the handover and the instruction', async () => {
  const here = await deliveryAtCheckout('in', 'Road No. 12 Banjara');
  const { page } = here;
  await signInAtCheckout(page, 'in');
  // Typed key by key with dashes and a slash, as flats are often written. None of these signs may
  // be lost on the way to the order.
  await page.getByTestId('AddressView').pressSequentially('8-2-293/82');
  await here.photograph('checkout-in-delivery');
  await page.getByTestId('radio-button-1').click();
  await page.getByTestId('txt-deliveryInstructionsOptional').pressSequentially('Gate code 1-2');
  await chooseWay(here, /cash/i);
  await page.getByTestId('btn-confirmTender').click();
  const total = await totalAtCheckout(page);
  // Making the order takes half a second, so the second half of the double press falls into that
  // time. One order must come of it.
  here.server.memory
    .of(newFaults)
    .push({ match: 'POST /ordering/in/v1/orders', delayMs: 500, times: 1 });
  await shown(page, 'btn-placeOrder').dblclick();
  await progressPage(page).waitFor();
  const { deliveryAddress, isContactless, instruction } = paidOnce(here, total);
  assert.deepEqual(
    [deliveryAddress?.addressLines?.[0], isContactless, instruction],
    ['8-2-293/82', true, 'Gate code 1-2'],
  );
});

test('Canada: the flat that the checkout asks for goes with the order', async () => {
  const here = await deliveryAtCheckout('ca', '48 Yonge', {
    prepare: ({ memory }) => {
      // With this flag the checkout insists on a flat or house number, which Canada's other
      // deliveries here do without.
      memory.of(newFlags)['componentOptions.app.checkout.addressLineRequired'] = true;
    },
  });
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  // The first press is answered by the message about the flat and not by the gateway. After the
  // flat is filled in, the same press leads to the payment.
  await addPaymentMethod(page);
  await page.getByTestId('view-checkoutError').getByText('flat or house number').waitFor();
  await page.getByTestId('AddressView').fill('Unit 7');
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  assert.equal(paidOnce(here, total).deliveryAddress?.addressLines?.[0], 'Unit 7');
});

/**
 * These two take the visit as their argument, so that the loop below can call either of them in
 * the same way.
 */
const chooseCash = async (here: Visit) => {
  await chooseWay(here, /cash/i);
  await here.page.getByTestId('btn-confirmTender').click();
};
const chooseCard = async ({ page }: Visit) => {
  await addPaymentMethod(page);
  await answerGateway(page);
};

// The same change is tried with a card and with cash. India also asks for a flat, so it checks
// that the flat doesn't move along to the new address.
for (const [country, tenant, address, choose] of [
  ['Australia', 'au', '48 Northbourne', chooseCard],
  ['India', 'in', 'Road No. 12 Banjara', chooseCash],
] as const) {
  test(`${country}: an address that another phone has changed is told, and stands on every page`, async () => {
    const here = await deliveryAtCheckout(tenant, address, { otherManners: ['missingAddresses'] });
    const { page, server } = here;
    await signInAtCheckout(page, tenant);
    if (tenant === 'in') await page.getByTestId('AddressView').pressSequentially('Flat 5');
    await choose(here);
    const total = await totalAtCheckout(page);
    // A map keeps the order in which its entries were added, so the last one is the newest basket.
    const [basket] = [...server.memory.of(newBaskets).values()].slice(-1);
    // The first entry is for the flat and the others are the house. It is left empty, as the other
    // phone has given no flat.
    const addressLines = ['', '7 Harbour Lane', 'Old Town'];
    const { location, ...rest } = basket.deliveryAddress!;
    // A thousandth of a degree is about 110 metres, so the point on the map moves along with the
    // written address.
    const latitude = Number(location!.latitude) + 0.001;
    // The address is replaced by a new object, and the fields that are not named here are kept.
    basket.deliveryAddress = { ...rest, addressLines, location: { ...location!, latitude } };
    // This press must tell the new address instead of paying for a delivery to the old one.
    await pressPlaceOrder(page);
    await shown(page, 'txt-newPrice').filter({ hasText: '7 Harbour Lane' }).waitFor();
    await here.photograph(`checkout-other-address-${tenant}`);

    // Leaves the checkout to see that the cart shows the new address as well, not just the
    // message.
    await page.goBack();
    const bar = shown(page, 'txt-dispositionRestaurantName');
    await bar.filter({ hasText: '7 Harbour Lane' }).waitFor();
    if (tenant === 'au') await addOnsClose(page).click();
    await pressCheckout(page);
    await totalAtCheckout(page);
    // The flat was that of the other house.
    if (tenant === 'in') await page.getByTestId('AddressView').pressSequentially('Loft');
    await choose(here);
    await pressPlaceOrder(page);
    await progressPage(page).waitFor();
    const [flat, ...house] = paidOnce(here, total).deliveryAddress?.addressLines ?? [];
    // Slicing off the first entry leaves the house: '7 Harbour Lane' and 'Old Town'. The flat is
    // compared on its own, as it differs between the countries.
    assert.deepEqual([flat, house], [tenant === 'in' ? 'Loft' : '', addressLines.slice(1)]);
  });
}

/**
 * Finds the field anew at each use, so it can be called again after the page has changed.
 */
const noteField = (page: Page) => shown(page, 'txt-deliveryInstructionsOptional');

test('Canada: tip, handover and note stay while a flat is added and the guest signs in, and are paid', async () => {
  const here = await deliveryAtCheckout('ca', '48 Yonge');
  const { page } = here;
  await page.getByTestId('btn-driverTip').filter({ hasText: '20%' }).click();
  await page.getByTestId('radio-button-1').click();
  await noteField(page).fill('Key is under the mat');
  // This total already includes the tip. It is compared after the sign-in and again with what was
  // paid, so a lost tip would show in both places.
  const total = await totalAtCheckout(page);

  // Adding the flat leads away from the checkout and back. What was chosen before must still be
  // there, without being entered again.
  await page.getByTestId('btn-dispositionChange').click();
  await page.getByTestId('txt-additionalAddressFloor').pressSequentially('Unit 5-7');
  await confirmOrderTime(page);
  await openCheckout(page);
  await signInAtCheckout(page, 'ca');
  assert.equal(await totalAtCheckout(page), total);
  await addPaymentMethod(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const paid = paidOnce(here, total);
  // The 20% tip comes to 810 cents, which is a fifth of 40.50 dollars. The handover is the second
  // choice, without contact.
  assert.deepEqual(
    [paid.driverTippingCharge, paid.isContactless, paid.instruction],
    [810, true, 'Key is under the mat'],
  );
  assert.equal(paid.deliveryAddress?.addressLines?.[0], 'Unit 5-7');
});

// With real presses: what a field refuses or forgets between two letters shows only then.
for (const [service, note, unit] of [
  ['pickup', 'No onions, car 12-14/B', ''],
  ['delivery', 'Gate 3-1, ring twice', 'Unit 12-14'],
]) {
  // Both cases begin as a pickup with a note. With a unit, the order is turned into a delivery,
  // and the note for the pickup must not reach the rider.
  test(`South Africa: a ${service} carries the note that was typed for it`, async () => {
    const here = await atCheckout('ZA101');
    const { page } = here;
    await signInAtCheckout(page, 'za');
    await page.getByTestId('pickup-method-card-in-store').click();
    await page.getByTestId('input-pickupInstruction').pressSequentially('No onions, car 12-14/B');
    // The empty text stands for a pickup and skips this part, so the first note is the one that is
    // paid with.
    if (unit) {
      await page.getByTestId('btn-dispositionChange').click();
      await page.getByTestId('btn-orderTypeChange').click();
      await chooseOrderType(page, 'Delivery');
      await searchPlace(page, '48 Commissioner');
      await page.getByTestId('btn-useThisAddress').click();
      await page.getByTestId('txt-additionalAddressFloor').pressSequentially(unit);
      await page.getByTestId('btn-confirm').click();
      await storeCard(page).getByTestId('btn-orderNow').click();
      await confirmOrderTime(page);
      await openCheckout(page);
      // The field must start empty, although a note was typed for the pickup.
      assert.equal(await noteField(page).inputValue(), '');
      // The handover is switched there and back around the typing, which must not clear the note.
      await page.getByTestId('radio-button-1').click();
      await noteField(page).pressSequentially(note);
      await page.getByTestId('radio-button-0').click();
    }
    const total = await totalAtCheckout(page);
    await chooseWay(here, /card/i);
    await pressPlaceOrder(page);
    await answerGateway(page);
    await progressPage(page).waitFor();
    const { instruction, deliveryAddress } = paidOnce(here, total);
    // An order without an address counts as an empty unit, so one comparison serves both cases.
    assert.deepEqual([instruction, deliveryAddress?.addressLines?.[0] ?? ''], [note, unit]);
  });
}

test('Australia: a note for the rider outlasts the sign-in, but does not go with a pickup', async () => {
  const here = await deliveryAtCheckout('au', '48 Northbourne');
  const { page } = here;
  // The note is written as a guest, and signing in must not wipe it.
  await noteField(page).fill('Key is under the mat, code 1212');
  await signInAtCheckout(page);
  assert.equal(await noteField(page).inputValue(), 'Key is under the mat, code 1212');

  // The same order now becomes a pickup. A note for the rider has no place there.
  await page.getByTestId('btn-dispositionChange').click();
  await page.getByTestId('btn-orderTypeChange').click();
  await chooseOrderType(page, 'Pickup');
  await chooseStore(page);
  await confirmOrderTime(page);
  await openCheckout(page);
  const total = await totalAtCheckout(page);
  await payByCard(page);
  const { service, instruction } = paidOnce(here, total);
  // A missing instruction and an empty one are both right, so they are made the same before
  // comparing.
  assert.deepEqual([service, instruction || ''], ['pickup', '']);
});

test('India: a guest’s details and table outlast the menu and a failed payment, and go with the order', async () => {
  const here = await atCheckout('IN101', 'dine-in');
  const { page, server } = here;
  // The order of these fields must match that of the values in person, as they are paired by
  // position.
  const details = ['input-fullName', 'input-phoneNumber', 'input-emailId', 'tableNumberInput'];
  const typed = () => Promise.all(details.map((field) => shown(page, field).inputValue()));
  const person = ['Asha Rao', '9876543210', 'asha@example.com', '7'];
  for (const [place, field] of details.entries()) await shown(page, field).fill(person[place]);
  // Leaves for the menu, adds a drink and returns. The drink changes the cart, so the checkout
  // can't simply show what it had before.
  const again = async () => {
    await openMenuTab(page);
    await addDish(page, 'cola');
    await openCheckout(page);
  };
  const pay = async () => {
    await chooseWay(here, /UPI/);
    await page.getByTestId('btn-confirmTender').click();
    await pressPlaceOrder(page);
    await answerGateway(page);
  };
  await page.goBack();
  await again();
  assert.deepEqual(await typed(), person);

  // The next order is made to fail at its payment, and orders move on faster so that the test
  // needn't wait long.
  await control(here, 'order-settings', { nextFate: 'payment-failed', pace: 10 });
  await pay();
  await page.getByRole('button', { name: 'Back to cart' }).click();
  await pressCheckout(page);
  await totalAtCheckout(page);
  // A failed payment must not cost the guest what they typed, since the same order is tried again.
  assert.deepEqual(await typed(), person);

  await pay();
  await page.getByTestId('txt-pickupOrderId').waitFor();
  await page.goBack();
  await again();
  // After a paid order the details are forgotten, including the table, so the next guest on this
  // phone doesn't find them.
  assert.deepEqual(await typed(), ['', '', '', '']);
  // One payment belongs to the failed order and one to the good one. The last return to the
  // checkout has made none.
  assert.equal(server.memory.of(newPayments).size, 2);
});

/** Pays for an order that can't be read until so many reads have failed. */
/** The order can be read neither before nor after the payment, nor `more` times afterwards. */
async function payUnheard(more: number) {
  const here = await atCheckout('AU101');
  const { page } = here;
  await signInAtCheckout(page);
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  // Two reads fail while the order is being paid for, and each further one costs the app another
  // try. With 1 given, three reads fail and the fourth succeeds.
  const unread = { match: 'GET /ordering/au/v1/orders/', status: 503, times: 2 + more };
  // The payment's answer is lost and the order can't be read, so the app has no way to learn
  // whether the money was taken.
  here.server.memory.of(newFaults).push({ ...lostPayment }, unread);
  const unknown = page.getByText(/can't tell yet whether your payment/);
  await pressPlaceOrder(page);
  await unknown.waitFor();
  return { here, page, total, unknown };
}

// The first reload uses up the last failing read and must repeat the message. The second one can
// read the order and goes on to it.
test('an app that is reloaded while it pays finds its order, and says so while it cannot', async () => {
  const { here, page, total, unknown } = await payUnheard(1);
  await page.reload();
  await unknown.waitFor();
  await page.reload();
  await progressPage(page).waitFor();
  paidOnce(here, total);
});

// The first press on plus meets the last failing read, so it adds nothing and shows the message.
// The second press finds the order paid and leads to it instead of changing the cart.
test('nothing is added to an order while its payment is unclear, and then the way leads to it', async () => {
  const { here, page, total, unknown } = await payUnheard(1);
  await page.goBack();
  await addOnsClose(page).click();
  const more = shown(page, 'btn-cartItemIncrease');
  await more.click();
  // The page below may still hold the same words, so the last visible one is meant.
  await unknown.filter({ visible: true }).last().waitFor();
  await here.photograph('cart-payment-unclear');
  await page.getByRole('button', { name: 'Close', exact: true }).last().click();
  await more.click();
  await progressPage(page).waitFor();
  // Neither of the two presses may have reached the order, which keeps its one platter.
  assert.equal(paidOnce(here, total).foodLines?.[0].quantity, 1);
});

test('a reload just after going back from the progress page leads to the order, not to its cart', async () => {
  const here = await atCheckout('AU101');
  const { page } = here;
  await signInAtCheckout(page);
  const total = await totalAtCheckout(page);
  await payByCard(page);
  // The wait is set up before the reload is caused. Afterwards, the event could have passed
  // already.
  const loaded = page.waitForEvent('load');
  // The listener runs in the page and reloads it the moment the step back happens, which leaves
  // the app hardly any time to react to that step itself.
  await page.evaluate("addEventListener('popstate', () => location.reload()); history.back()");
  await loaded;
  await page.getByTestId('txt-pickupOrderId').waitFor();
  paidOnce(here, total);
});

test('an order that the store does not answer keeps its basket, and a late answer costs no new food', async () => {
  const here = await atCheckout('AU101');
  const { page, server, photograph } = here;
  // Shortens the app's wait for the store through its configuration, before the order is placed.
  Object.assign(server.memory.of(newKeyOverrides), shortWait);
  await signInAtCheckout(page);
  await control(here, 'order-settings', { nextFate: 'never-answered' });
  await payByCard(page);
  await page.getByText('The order may still go through').waitFor();
  // The order is picked by its fate, because a member also has past orders. The object is live,
  // and its fate is changed further down.
  const [first] = allOrders(server).filter(({ fate }) => fate === 'never-answered');
  await page.getByRole('button', { name: 'Keep shopping' }).click();
  await addDish(page);

  await openHomeTab(page);
  await page
    .getByText('The store has yet to confirm your order')
    .filter({ visible: true })
    .waitFor();
  await photograph('order-unsettled');
  // Taking the fate away lets the order go on as usual, which plays the store's late answer.
  Object.assign(first, { fate: undefined });
  // Changing tabs and returning makes the home page look at the order again.
  await openMenuTab(page);
  await openHomeTab(page);
  await page.getByText('The store has confirmed your order').filter({ visible: true }).waitFor();
  // Whoever does not press there is led to the order by the next start.
  await page.reload();
  await page.getByTestId('txt-pickupOrderId').waitFor();

  // Goes back to the menu and orders without adding a dish. The checkout has something to show
  // only if the food that was added in between is still in the cart.
  await page.goto(`${here.address}/menu`);
  await openCheckout(page);
  const total = await totalAtCheckout(page);
  await control(here, 'order-settings', { pace: 10 });
  // The card that paid the first order is proposed.
  await pressPlaceOrder(page);
  await page.getByTestId('txt-pickupOrderId').waitFor();
  // Two good payments in the order they were made: the first order's total, then that of the
  // second. Neither order may have been charged again.
  assert.deepEqual(
    [...server.memory.of(newPayments).values()].map(({ status, amount }) => [status, amount]),
    [first.facts.total, total].map((amount) => ['success', amount]),
  );
});

test('an order that cannot be made again offers another try', async () => {
  const here = await atCheckout('AU101');
  const { page } = here;
  // Set after the checkout has opened, so it is the making of the order after the reload that is
  // refused. It fails once, and the retry goes through.
  here.server.memory
    .of(newFaults)
    .push({ match: 'POST /ordering/au/v1/orders', status: 400, times: 1 });
  await page.reload();
  await page.getByTestId('btn-retryOrder').click();
  assert.ok((await totalAtCheckout(page)) > 0);
});

test('who finds a dish sold out after a reload of the checkout takes it out of the cart', async () => {
  const here = await atCheckout('AU101');
  const { page } = here;
  // The dish sells out while the checkout is open, and the reload is what makes the app notice.
  here.server.memory.of(newMenuChanges).soldOut.add('sharing-platter');
  await page.reload();
  await page.getByRole('button', { name: 'Back to cart' }).waitFor();
  // The button alone doesn't mean that loading is over, so the picture is taken after the progress
  // bar has gone.
  await page.getByRole('progressbar').waitFor({ state: 'detached' });
  await here.photograph('checkout-sold-out');
  await page.getByRole('button', { name: 'Back to cart' }).click();
  await addOnsClose(page).click();
  await page.getByTestId('btn-cartRemove').click();
  await page.getByTestId('txt-yourCartEmpty').waitFor();
});

test('South Africa: three wrong codes take the number back', async () => {
  const { page } = await atCheckout('ZA101');
  await fillGuestForm(page, '0821234567');
  await page.getByTestId('btn-sendCode').click();
  for (const code of ['1111', '2222', '3333']) {
    // The wait for the answer begins before the press that causes it, and each answer is awaited
    // before the next code. Otherwise fewer than three tries might be counted.
    const answered = page.waitForResponse(/validate/i);
    await page.getByTestId('otp-text-input').first().fill(code);
    await page.getByTestId('submit_button_text').click();
    await answered;
  }
  await page.getByText(/Too many wrong codes. Enter your number/).waitFor();
  // Just the number is taken back. The name that fillGuestForm entered stays, so the guest needn't
  // type it again.
  assert.equal(await page.getByTestId('input-phoneNumber').inputValue(), '');
  assert.equal(await page.getByTestId('input-firstName').inputValue(), 'Sam');
});

test('a checkout that opens at once waits for the cart’s order, and follows a change of time', async () => {
  const here = await visit({
    path: menuOfStore('AU108'),
    // Two flags are needed: one opens the checkout at once, and the other lets a pickup be ordered
    // for later, so that there is a time to change to.
    prepare: ({ memory }) =>
      Object.assign(memory.of(newFlags), {
        'componentOptions.app.cart.openCheckoutInstantly': true,
        // Australia's own record lets no order be scheduled.
        'componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions': ['pickup'],
      }),
  });
  const { page } = here;
  await addDish(page, 'sharing-platter');
  await openCheckout(page);
  await signInAtCheckout(page);
  // The time is changed after the checkout has opened, so the order that it first prepared no
  // longer fits.
  await page.getByTestId('btn-dispositionChange').click();
  await chooseLaterTime(page);
  await confirmOrderTime(page);
  await openCheckout(page);
  const total = await totalAtCheckout(page);
  // No way to pay is chosen beforehand here, and the press on place order leads to the gateway
  // itself.
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  // The paid order must be for the later time. An order left over from before the change would
  // still be for now.
  assert.equal(paidOnce(here, total).requestedDateTime.isForNow, false);
});

// A member has no form to fill in, so the details are shown instead. Cash is paid at the counter,
// and paidOnce therefore expects no payment on record.
test('Thailand: a member sees their details and pays at the counter', async () => {
  const here = await atCheckout('TH101');
  const { page } = here;
  await signInAtCheckout(page, 'th');
  await page.getByTestId('txt-personalInfoName').waitFor();
  await here.photograph('checkout-th-member');
  const total = await totalAtCheckout(page);
  await chooseWay(here, /cash|เงินสด/i);
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
  paidOnce(here, total);
});
