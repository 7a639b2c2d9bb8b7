/*
 * Drives the cart in a browser while reaching straight into the memory of the server behind it.
 * Tests press buttons as a customer would, and change baskets, menu, flags or answers on the
 * server's side, where the app can't see it happen. Most start from withBurger, which hands over
 * the page together with the live basket, so what is on the screen can be compared with what the
 * server keeps. The small waiting helpers let the app settle before a check, because reads such as
 * count() and looks into the server's memory don't wait.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { FastifyInstance } from 'fastify';
import type { Page } from 'playwright-core';

import { newBaskets } from '../backend/baskets/kept';
import { newMenuChanges } from '../backend/catalogue/changes';
import { type Fault, newFaults } from '../backend/control/faults';
import { switches } from '../backend/control/switches';
import { newFlags } from '../backend/flags';
import { allOrders } from '../backend/orders/book';
import type { TenantCode } from '../backend/shared/tenants';
import { findShop } from '../backend/stores/stores';
import { summaryOf } from '../backend/stores/summary';
import { visit } from './harness';
import { insidesOf } from './insides';
import { addOnsClose, declineDonation, openCart, pressCheckout } from './steps/cart';
import { addDish, cardOf, menuOfStore, scrollToDish } from './steps/menu';
import { chooseOrderType, confirmOrderTime } from './steps/orderType';
import { addButton } from './steps/product';
import { see, shown } from './steps/sight';
import { chooseStore } from './steps/stores';

/**
 * Opens the menu of the country's store 101 and goes on to the cart, for example AU101 for 'au'.
 * The basket it returns is the object that the server itself works on: a test can read it later
 * for the current state, or write to it to play another device.
 */
async function withBurger(tenant: TenantCode, ...more: string[]) {
  const opened = await visit({ tenant, path: menuOfStore(`${tenant.toUpperCase()}101`) });
  // The dishes go in one after another through the same page, so the burger is the first line of
  // the cart and the further dishes follow in the order given.
  for (const dish of ['classic-burger', ...more]) await addDish(opened.page, dish);
  await openCart(opened.page);
  // This takes the first basket of the server, which exists only once a dish has been added. If
  // the server's baskets are cleared later, this reference is stale and the new basket has to be
  // fetched again.
  const [basket] = opened.server.memory.of(newBaskets).values();
  return { ...opened, basket };
}

/** The cart with its suggestions still over it. */
async function atSuggestions(tenant: TenantCode) {
  // This goes to the cart by its button and not through openCart, so that the sheet of suggestions
  // stays open for the test to use.
  const opened = await visit({ tenant, path: menuOfStore(`${tenant.toUpperCase()}101`) });
  const { page } = opened;
  await addDish(page);
  await page.getByTestId('btn-goToCart').filter({ visible: true }).last().click();
  return opened;
}

/**
 * The list is the server's own, so a pushed entry takes effect for later requests that match. It
 * must be pushed before the press that sends the request.
 */
const fail = (server: FastifyInstance, fault: Fault) => server.memory.of(newFaults).push(fault);

/**
 * Waits for the total instead of reading it once, since it changes some time after a press. The
 * text may be a part of what the element shows.
 */
const costs = (page: Page, total: string) =>
  page.getByTestId('txt-cartTotal').filter({ hasText: total }).waitFor();
/**
 * Matches the button only while it is disabled, so this waits until checkout is refused and times
 * out if it stays open.
 */
const isHeld = (page: Page) =>
  page.getByRole('button', { name: /^Checkout/, disabled: true }).waitFor();
/**
 * Looks at the address alone. It says nothing about whether the checkout has finished loading.
 */
const reachesCheckout = (page: Page) => page.waitForURL(/checkout/i);

/**
 * Waits for the error first, as a sheet below may have a Close button of its own that is there
 * already. The last one in the page is taken for the error's.
 */
async function closeError(page: Page) {
  await see(page, 'Something went wrong');
  await page.getByRole('button', { name: 'Close' }).last().click();
}

/**
 * Filling replaces what the field held, so a second code can be typed straight after a refused
 * one.
 */
async function typeCode(page: Page, code: string) {
  await page.getByTestId('txt-enteredCouponCode').fill(code);
  await page.getByTestId('btn-applyCoupon').click();
}

/**
 * Counts pieces over all lines, not lines: five burgers and a wrap are 6. The comma before the
 * number and the end of the pattern keep 3 from matching 13.
 */
const holds = (page: Page, count: number) =>
  page.getByRole('button', { name: new RegExp(`, ${count} in the cart$`) }).waitFor();

// Walks through the changes a cart line allows, then presses checkout twice in quick succession.
// The list of problems is checked at the end, so it covers the whole walk.
test('Australia: lines are changed and removed, and two presses make one order', async () => {
  const { page, server, problems, photograph } = await withBurger('au', 'I-120-1');
  const [burger, meal] = [0, 1].map((index) => page.getByTestId('cart-line').nth(index));
  await meal.getByTestId('btn-cartItemAccordian').click();
  await meal.getByTestId('txt-cartItemModifier').first().waitFor();
  // Two burgers and one meal make the 3 that is waited for next.
  await burger.getByTestId('btn-cartItemIncrease').click();
  await holds(page, 3);
  await photograph('cart-au');

  // Saving an edited meal leads through a sheet of add-ons, which has to be continued before the
  // cart's lines can be pressed again.
  await meal.getByTestId('btn-cartEdit').click();
  await page.getByTestId('btn-pdpAddToOrder').click();
  await page.getByTestId('btn-indulgentAddOnsContinue').waitFor();
  await photograph('cart-add-ons');
  await page.getByTestId('btn-indulgentAddOnsContinue').click();
  await meal.getByTestId('btn-cartRemove').click();
  await see(page, 'Removed from your cart');

  // The slow validation leaves the first press unanswered while the second arrives. Without the
  // delay, the checkout might open between the two and the test would show nothing about double
  // presses. The forced click skips Playwright's check that the button can be pressed.
  fail(server, { match: 'POST /ordering/au/v1/baskets/validated', delayMs: 500 });
  await page.getByTestId('btn-cartCheckout').dblclick({ force: true });
  await reachesCheckout(page);
  assert.equal(allOrders(server).length, 1);
  assert.deepEqual(problems, []);
});

// Each failure is set for one request, so the same press succeeds when it is repeated.
test('a failed request keeps the cart, and checkout can be pressed again', async () => {
  const { page, server } = await withBurger('au');
  fail(server, { match: 'DELETE /ordering/au/v1/baskets', status: 503, times: 1 });
  await page.getByTestId('btn-cartRemove').click();
  await closeError(page);
  // count() doesn't wait, so it is read after the error has been seen and closed. By then a line
  // that was removed too early would be missing.
  assert.equal(await page.getByTestId('cart-line').count(), 1);

  // This time it is the making of the order that fails. The app must stay on the cart and leave
  // its button usable.
  fail(server, { match: 'POST /ordering/au/v1/orders', status: 503, times: 1 });
  await pressCheckout(page);
  await see(page, "We couldn't start your checkout");
  await closeError(page);
  await pressCheckout(page);
  await reachesCheckout(page);
});

// The three troubles follow each other in one cart, and the expected numbers build on each other:
// 5 burgers, then 4, then 5 again, with one wrap beside them throughout.
test('quick presses, a lost answer and a forgotten basket leave the cart as it was pressed', async () => {
  const { page, server, basket } = await withBurger('au', 'garden-wrap');
  const plus = page.getByTestId('btn-cartItemIncrease').first();
  const burgers = page.getByTestId('txt-cartItemQuantity').first();
  const line = 'PUT /ordering/au/v1/baskets';
  // Answers that take 400 ms are slower than the presses, so the presses overtake them. Late
  // answers must not set the number on the screen back.
  fail(server, { match: line, delayMs: 400, times: 5 });
  for (let press = 0; press < 4; press += 1) await plus.click();
  await burgers.filter({ hasText: '5' }).waitFor();
  await holds(page, 6);
  // One burger and four presses make 5, on the server as well as on the screen.
  assert.equal(basket.lines[0].quantity, 5);

  // Emptying the list in place drops any delays that were not used up, so that the next entry is
  // the one that meets the request.
  server.memory.of(newFaults).length = 0;
  // The server makes the change but the app doesn't hear of it. If the app took one away again on
  // its second try, 4 pieces would be left instead of the expected 5.
  fail(server, { match: line, loseAnswer: true });
  await page.getByTestId('btn-cartItemDecrease').first().click();
  await holds(page, 5);

  // The server now knows no basket, while the app still shows one. The next press has to bring
  // back every line, not just the one that was pressed.
  server.memory.of(newBaskets).clear();
  await plus.click();
  await holds(page, 6);
  // The basket from withBurger is no longer in the server's memory, so the one that took its place
  // is read afresh.
  const [renewed] = server.memory.of(newBaskets).values();
  assert.deepEqual(
    renewed.lines.map(({ itemId, quantity }) => [itemId, quantity]),
    [
      ['classic-burger', 5],
      ['garden-wrap', 1],
    ],
  );
  // The app has to get over all of this without a word to the customer.
  assert.equal(await page.getByTestId('txt-errorHeader').count(), 0);
});

// The clicks themselves prove the layering: Playwright refuses to click an element that another
// one covers, so the error's button could not be pressed from beneath the sheet.
test('an error lies above the sheet in which it happened', async () => {
  const { page, server, basket } = await withBurger('th');
  // The sheet is found by the donation tiles within it, so that another dialog lying above it is
  // not mistaken for it.
  const sheet = page.getByRole('dialog').filter({ has: page.getByTestId('btn-donationTile') });
  await sheet.getByTestId('btn-donationTile').nth(1).click();
  fail(server, { match: 'POST /ordering/th/v1/baskets', status: 503 });
  await sheet.getByTestId('modalAddDonationBtnID').click();
  await page.getByTestId('btn-restart').click();
  // The second try reaches the server but its answer is lost. The sheet must still close, the
  // donation must be in the basket, and no error may be left.
  fail(server, { match: 'POST /ordering/th/v1/baskets', loseAnswer: true });
  await sheet.getByTestId('modalAddDonationBtnID').click();
  await sheet.waitFor({ state: 'detached' });
  assert.ok(basket.donation > 0);
  assert.equal(await page.getByTestId('txt-errorHeader').count(), 0);
});

// The dish is sold out after it is in the cart, so the app learns of it at the press on checkout.
// The wrap stays behind, which lets the order go on once the burger is removed.
test('a dish that sells out holds checkout until it is removed', async () => {
  const { page, server, photograph } = await withBurger('au', 'garden-wrap');
  switches['sold-out-dish'].set(server, true);
  await pressCheckout(page);
  await see(page, "This item isn't available for pickup");
  await isHeld(page);
  await photograph('cart-sold-out');
  await page.getByRole('button', { name: 'Remove Classic Burger' }).click();
  await pressCheckout(page);
  await reachesCheckout(page);
});

// The basket is moved to another store behind the app's back. The cart goes on taking changes, and
// by the time the checkout opens the basket must be back at the store that the customer chose.
test('a basket that was left at another store is moved before checkout opens', async () => {
  const { page, basket } = await withBurger('au');
  const here = basket.shop;
  basket.shop = findShop('AU108') ?? here;
  await page.getByTestId('btn-cartItemIncrease').click();
  await holds(page, 2);
  await pressCheckout(page);
  await reachesCheckout(page);
  assert.equal(basket.shop, here);
});

// Goes through both ways out in one visit, choosing another time and then ordering as soon as
// possible. The basket's time is set anew in between, since the first way has replaced it.
test('a time that has passed leads to another, or to as soon as possible', async () => {
  const { page, basket } = await withBurger('au');
  // Times are kept in whole seconds, not milliseconds. One minute ahead is still in the future,
  // but too close for the app to let it stand.
  const soon = Math.floor(Date.now() / 1000) + 60;
  basket.requestedDateTime = { isForNow: false, futureDateTime: soon };
  await page.getByTestId('btn-cartItemIncrease').click();
  await holds(page, 2);
  await pressCheckout(page);
  await page.getByTestId('btn-rescheduleOrder').click();
  await confirmOrderTime(page);
  // Confirming may give either an immediate order or a later time. Both are right, but the old
  // time is not.
  assert.ok(basket.requestedDateTime.isForNow || basket.requestedDateTime.futureDateTime > soon);

  basket.requestedDateTime = { isForNow: false, futureDateTime: soon };
  await page.getByRole('button', { name: /^Cart tab/ }).click();
  await addOnsClose(page).click();
  await page.getByTestId('btn-cartItemIncrease').click();
  await holds(page, 3);
  await pressCheckout(page);
  // This choice changes the time and stays on the cart, so checkout has to be pressed once more.
  await page.getByTestId('btn-orderAsap').click();
  await pressCheckout(page);
  await reachesCheckout(page);
  assert.equal(basket.requestedDateTime.isForNow, true);
});

// Tries a code that is unknown, one that is known but doesn't suit a pickup, and one that counts.
// The unsuitable one is kept in the cart and blocks checkout until it is removed.
test('India: codes, the bag, a suggestion and "Remove all"', async () => {
  const { page, photograph } = await withBurger('in');
  await page.getByTestId('btn-couponCode').click();
  await typeCode(page, 'nonsense');
  await see(page, "We don't know this code");
  await typeCode(page, 'free-delivery');
  await see(page, '• For delivery orders.');
  await isHeld(page);
  await page.getByTestId('btn-removePromo').click();
  await page.getByTestId('btn-modalSubmit').click();
  await see(page, 'Offer removed');
  await typeCode(page, 'pickup20');
  // The burger costs ₹208.95 with tax, and a fifth off leaves 208.95 × 0.8 = ₹167.16. The bag then
  // adds ₹5.25, which gives ₹172.41.
  await costs(page, '₹167.16');
  await page.getByTestId('btn-carryBag').click();
  await costs(page, '₹172.41');
  await photograph('cart-in');

  await page.getByRole('button', { name: 'Add to cart Fries' }).click();
  // The burger and the fries make 2. The bag is not counted as a piece.
  await holds(page, 2);
  await page.getByTestId('btn-cartRemoveAll').click();
  await page.getByTestId('btn-modalSubmit').click();
  await page.getByTestId('txt-yourCartEmpty').waitFor();
  await photograph('cart-empty');
});

// The menu changes while the sheet is already open, so the app finds out about the price and the
// stock when the suggestion is pressed.
test('a suggestion that has become dearer is told, and one that has sold out cannot be added', async () => {
  const { page, server, photograph } = await atSuggestions('au');
  const changes = server.memory.of(newMenuChanges);
  const sheet = page.getByRole('dialog');
  changes.dearer.add('fries');
  await sheet.getByRole('button', { name: /Fries/ }).click();
  await page.getByTestId('txt-priceRise').waitFor();
  await page.getByRole('button', { name: 'Take it out again' }).click();
  // Taking the fries out again must leave the burger's price alone.
  await costs(page, '$10.95');
  changes.soldOut.add('cola');
  await sheet.getByRole('button', { name: /Cola/ }).click();
  await sheet.getByText('Sold out at your store').waitFor();
  await photograph('cart-add-on-sold-out');
});

// The first press on checkout tells the new price and stays on the cart. The second accepts it and
// goes on.
test('an offer that goes while the cart is open is told before checkout', async () => {
  const { page, basket } = await withBurger('in');
  await page.getByTestId('btn-couponCode').click();
  await typeCode(page, 'pickup20');
  await costs(page, '₹167.16');
  // Without its coupon the basket costs ₹208.95 again, while the screen still shows ₹167.16.
  basket.coupons = [];
  await pressCheckout(page);
  await see(page, 'Now ₹208.95 instead of ₹167.16');
  await costs(page, '₹208.95');
  await pressCheckout(page);
  await reachesCheckout(page);
});

test('South Africa: a donation of 7, and a gift card that is asked about before it pays more or goes', async () => {
  const { page, server, photograph } = await withBurger('za');
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('radio', { name: 'Other' }).click();
  // The entry is a number of donations, not an amount: seven at R7,50 make R52,50. Together with a
  // burger at R69,90 the cart comes to R122,40, which the gift card then has to pay.
  await sheet.getByTestId('txt-donationEntry').fill('7');
  await sheet.getByTestId('updateDonationBtnID').click();
  await page.getByTestId('txt-lumenDonationValue').filter({ hasText: 'R52,50' }).waitFor();

  await page.getByTestId('btn-couponCode').click();
  // The spaces are those people type from a printed card. The app shows the number without them
  // later on.
  await typeCode(page, '6000 0000 0000 0001');
  await costs(page, 'R0,00');
  await see(page, 'The rest stays on the card');
  await photograph('cart-za');
  // The card would pay for the dearer burger, too.
  server.memory.of(newMenuChanges).dearer.add('classic-burger');
  await pressCheckout(page);
  await see(page, 'Gift card (6000000000000001): now R137,40 instead of R122,40');
  // A cancelled question must undo the press as well, so the total stays at nothing to pay. The
  // same press is then repeated and agreed to.
  await page.getByTestId('btn-cartItemIncrease').click();
  await page.getByTestId('btn-modalCancel').click();
  await costs(page, 'R0,00');
  await page.getByTestId('btn-cartItemIncrease').click();
  await page.getByTestId('btn-modalSubmit').click();
  // With the card gone the customer pays all of it: two burgers at the new R84,90 and R52,50 of
  // donations are R222,30.
  await costs(page, 'R222,30');
});

// Tries one way after another of changing a cart that holds a gift card, from the cart, the
// product page, the menu and a link. Each is cancelled and must leave the basket untouched, until
// the last one is agreed to.
test('India: a gift card goes only after a question, however the cart is changed', async () => {
  const { page, server } = await visit({ tenant: 'in', path: menuOfStore('IN101') });
  await (await scrollToDish(page, 'I-120-1')).getByTestId('btn-plpAddToCart').click();
  await addButton(page).click();
  await page.getByTestId('btn-addonsClose').click();
  await shown(page, 'deal-WRAP-PAIR').getByTestId('btn-Promos').click();
  await shown(page, 'txt-myCartText').waitFor();
  const [basket] = server.memory.of(newBaskets).values();
  await page.getByTestId('btn-couponCode').click();
  await typeCode(page, '6000000000000001');
  await see(page, 'Gift card (6000000000000001)');
  // The copy must be deep, because the basket is the server's live object. A plain reference would
  // be compared with itself and hide any change.
  const before = structuredClone([basket.cards, basket.coupons, basket.lines]);
  // Waits until the question has gone before it compares, so that the next step can't take the old
  // question for its own.
  const stays = async () => {
    await page.getByText('Remove gift card or voucher?').waitFor();
    await page.getByTestId('btn-modalCancel').click();
    await page.getByText('Remove gift card or voucher?').waitFor({ state: 'hidden' });
    assert.deepEqual([basket.cards, basket.coupons, basket.lines], before);
  };
  await page.getByTestId('btn-carryBag').click();
  await stays();
  await page.getByTestId('btn-addLumen').click();
  await stays();
  await page.getByTestId('btn-removePromo').click();
  await stays();
  await page.getByTestId('btn-cartEdit').first().click();
  await addButton(page).click();
  await stays();
  await page.goBack();
  await page.getByTestId('btn-cartAddMoreMenu').click();
  await (await scrollToDish(page, 'garden-wrap')).getByTestId('btn-increaseQuantity').click();
  await stays();
  // The app's own navigation is used to play a link that adds a dish. The parameters are written
  // inside the function, as it runs in the page and can't see variables of the test.
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }) => {
    const params = { categoryName: 'wraps', itemName: 'garden-wrap', action: 'addtocart' };
    navigation.navigate('Tab', { screen: 'order', params });
  });
  await stays();
  await (await scrollToDish(page, 'I-120-1')).getByTestId('btn-increaseQuantity').click();
  await page.getByTestId('row-editLine').getByTestId('btn-increaseQuantity').click();
  await page.getByTestId('btn-updateCart').click();
  await stays();
  // The sheet is still open with its new quantity after the cancelled question, so the same button
  // can be pressed again. Agreeing removes the card and brings the meal, the first line, from 1 to
  // 2.
  await page.getByTestId('btn-updateCart').click();
  await page.getByTestId('btn-modalSubmit').click();
  await page.getByTestId('btn-updateCart').waitFor({ state: 'detached' });
  assert.deepEqual([basket.cards, basket.lines[0].quantity], [[], 2]);
});

// The round-up is worked out again for each total and not kept as a fixed amount. One burger at
// ฿139 becomes ฿140.00, so the round-up is ฿1 here.
test('Thailand: a round-up follows the total, and does not outlive its basket', async () => {
  const { page, basket } = await withBurger('th');
  await declineDonation(page);
  await page.getByRole('radio').first().click();
  await costs(page, '฿140.00');
  // The coupon goes straight into the server's basket and shows after the next change: two burgers
  // are ฿278, less a fifth ฿222.40, rounded up ฿223.00.
  basket.coupons.push('PICKUP20');
  await page.getByTestId('btn-cartItemIncrease').click();
  await costs(page, '฿223.00');
  await page.getByTestId('btn-cartRemove').click();
  await page.getByTestId('btn-emptyCartStartOrder').click();
  await addDish(page);
  await openCart(page);
  await declineDonation(page);
  // One burger less a fifth is 139 × 0.8 = ฿111.20. The coupon still counts after the cart was
  // emptied, but the round-up has gone and must be chosen again.
  await costs(page, '฿111.20');

  // Another phone of the same member knows the amount alone.
  await page.getByRole('radio').first().click();
  await costs(page, '฿112.00');
  await page.evaluate(() => localStorage.removeItem('VYN_DONATION_ITEM'));
  await page.reload();
  await addOnsClose(page).click();
  await page.getByTestId('btn-cartItemIncrease').click();
  await costs(page, '฿223.00');
});

// The deal takes nothing off, as two burgers still cost the full 2 × 139 = ฿278.00. When the cart
// is opened the next time, the app names the deal to the customer and removes it from the basket.
test('Thailand: a deal that does not count any more is taken out by name', async () => {
  const { page, basket } = await withBurger('th');
  await declineDonation(page);
  basket.coupons.push('FEAST');
  await page.getByTestId('btn-cartItemIncrease').click();
  await costs(page, '฿278.00');
  await page.getByTestId('txt-backToMenu').click();
  await openCart(page);
  await see(page, 'ใช้กับตะกร้าของคุณไม่ได้แล้ว: อิ่มทั้งครอบครัว');
  assert.deepEqual(basket.coupons, []);
});

// Switching off sets each number to nothing, and switching on restores the last choice. The forks
// are set to 0 first, so that a return to the starting numbers would be noticed.
test('Japan: forks go to none and back, and come back as they were', async () => {
  const { page } = await withBurger('jp');
  const toggle = page.getByTestId('utensils-component').getByRole('switch');
  await page.getByTestId('btn-utensils-decreaseQuantity-0').click();
  await see(page, '0 フォーク, 1 ケチャップ');
  await toggle.click();
  await see(page, '0 フォーク, 0 ケチャップ');
  await toggle.click();
  await see(page, '0 フォーク, 1 ケチャップ');
  await page.getByTestId('btn-utensils-increaseQuantity-0').click();
  await see(page, '1 フォーク, 1 ケチャップ');
});

test('the offers pop-up takes out each coupon that does not count, and leads back with one that does', async () => {
  const { page, basket, photograph } = await withBurger('in');
  // In a country without the new list of coupons, only ordering again leads to this page.
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }) =>
    navigation.navigate('PopUp', { screen: 'ModalCartOffersAndDeals' }),
  );
  // Both offers are for deliveries and this is a pickup. The basket must be empty of coupons after
  // each refusal, or the first would still be there when the second is tried.
  for (const name of [/Family feast/, /Free delivery/]) {
    await page.getByRole('button', { name }).click();
    await page.getByTestId('btn-redeemCoupon').click();
    await see(page, 'For delivery orders.');
    assert.deepEqual(basket.coupons, []);
  }
  await photograph('cart-offers');
  // The spaces around the code must not matter. The discounted total also shows that the app has
  // led back to the cart.
  await typeCode(page, ' pickup20 ');
  await costs(page, '₹167.16');
});

// With this flag the checkout opens before the store's state is known, so bad news arrives when
// the customer has already left the cart.
test('where checkout opens at once, a closed store brings the customer back', async () => {
  const { page, server, photograph } = await visit({
    path: menuOfStore('AU101'),
    prepare: ({ memory }) => {
      memory.of(newFlags)['componentOptions.app.cart.openCheckoutInstantly'] = true;
    },
  });
  await addDish(page);
  await openCart(page);
  // A trial click waits until the button can be pressed, without pressing it. This way the cart is
  // ready before the store is made to look closed.
  await page.getByTestId('btn-cartCheckout').click({ trial: true });

  // Starts from a true summary of the store and replaces its state alone, so the app gets an
  // answer in its usual shape.
  const body = {
    ...summaryOf(findShop('AU101')!, 'pickup', Date.now() / 1000),
    status: { currentStatus: 'CLOSED' },
  };
  // The answer comes 1.5 seconds late, which gives the checkout time to open first. It is repeated
  // for up to five reads, so that a second look doesn't find the store open.
  fail(server, {
    match: 'GET /ordering/au/v1/stores/AU101/app/pickup/status',
    status: 200,
    body,
    delayMs: 1500,
    times: 5,
  });
  await pressCheckout(page);
  await reachesCheckout(page);
  await page.getByTestId('btn-storeOfflineClose').click();
  await isHeld(page);
  await photograph('cart-closed');
});

// The dish is chosen on a menu without a store, at ₹199.00, and waits there until a store is
// known. That store asks ₹219.00, and the customer has to accept it before the dish goes into the
// cart.
test('a dish that was chosen before its dearer store is added at the new price', async () => {
  const { page, photograph } = await visit({ tenant: 'in', path: '/menu' });
  await cardOf(page, 'classic-burger').getByTestId('btn-plpAddToCart').click();
  await chooseOrderType(page, /Pick|Takeaway/);
  await chooseStore(page, 'Gachibowli', 'Vyn Gachibowli');

  // Both prices are before tax, as on India's menu.
  await see(page, 'changed price.');
  await see(page, /₹219\.00\s*₹199\.00/);
  await photograph('cart-price-change');
  await page.getByTestId('okayPrice').click();
  await page.getByRole('button', { name: /1 item, ₹219\.00/ }).waitFor();
  await photograph('cart-floating-bar');
});

// The order of steps matters: the dish is chosen while it can be had, and sells out before the
// store is picked.
test('a dish that was chosen before there was a store is told to have sold out meanwhile', async () => {
  const { page, server, photograph } = await visit({ tenant: 'in', path: '/menu' });
  await cardOf(page, 'classic-burger').getByTestId('btn-plpAddToCart').click();
  await chooseOrderType(page, /Pick|Takeaway/);
  server.memory.of(newMenuChanges).soldOut.add('classic-burger');
  await chooseStore(page, 'Gachibowli', 'Vyn Gachibowli');
  await see(page, /not available/i);
  await photograph('cart-waiting-dish-sold-out');
});
