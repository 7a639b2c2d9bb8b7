/*
 * Follows deals and coupons from the places that list them to the basket, in the tenants'
 * different forms. deal finds a card by its code and take presses it; the tests then read the
 * screen or, through basketOf, the cart in the app's own store. Faults, switches and menu changes
 * in the server's memory play a refused code, the revised page and a dish that has become dearer.
 * Waits for a response are created before the press that causes it.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newMenuChanges } from '../backend/catalogue/changes';
import { newFaults } from '../backend/control/faults';
import { switches } from '../backend/control/switches';
import { smallPhone, visit } from './harness';
import { insidesOf } from './insides';
import { signInAs, visitAccount } from './steps/account';
import { openCart, pressCheckout } from './steps/cart';
import { pressPlaceOrder, progressPage } from './steps/checkout';
import { menuOfStore } from './steps/menu';
import { confirmOrderTime, startOrder } from './steps/orderType';
import { addButton } from './steps/product';
import { shown } from './steps/sight';
import { chooseStore, openStoreSearch } from './steps/stores';
import { openFromMore } from './steps/tabs';

/**
 * The store is the tenant's number 101, so au leads to AU101. What more contains is spread last
 * and would replace the tenant or the path.
 */
const atMenu = (tenant: string, more = {}, orderType?: string) =>
  visit({ tenant, path: menuOfStore(`${tenant.toUpperCase()}101`, orderType), ...more });

/** For pages to which only the developer menu leads. */
async function open(page: Page, route: string) {
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }, name) => navigation.navigate(name), route);
}

/**
 * The pattern spans the whole text in each of three languages, so a row such as Offers and deals
 * does not match.
 */
const openOffersTab = (page: Page) =>
  page
    .getByText(/^(Offers|クーポン|โปรโมชัน)$/)
    .last()
    .click();

/**
 * evaluate hands back a copy, so a basket that was read before a press does not show what the
 * press changed and has to be read again.
 */
const basketOf = async (page: Page) =>
  (await insidesOf(page)).evaluate(({ store }) => store.getState().cartReducer.cartData);

const deal = (page: Page, code: string) => shown(page, `deal-${code}`);
/**
 * What follows depends on the deal and the tenant: PICKUP20 goes straight onto the order,
 * BURGER-HOUR opens its dish, and WRAP-PAIR puts its dish into India's cart. Callers therefore
 * wait for their own sign.
 */
const take = (page: Page, code: string) => deal(page, code).getByTestId('btn-Promos').click();

// The two languages whose words are longest.
for (const [tenant, locale] of [
  ['jp', 'ja-JP'],
  ['ca', 'fr-CA'],
]) {
  test(`${locale}: the dishes stay in place when the menu's deals arrive`, async () => {
    // The visit starts on another page so that the route below is in place before the menu asks
    // for its deals.
    const { page, address } = await visit({ tenant, locale, path: '/more', viewport: smallPhone });
    let letThrough = () => {};
    // A promise runs its function at once, so letThrough already releases the held requests when
    // it is called. The empty function before it only gives the variable a first value.
    const held = new Promise<void>((resolve) => (letThrough = resolve));
    await page.route(/promotions|coupons/, (route) => held.then(() => route.continue()));
    await page.goto(address + menuOfStore(`${tenant.toUpperCase()}101`));
    const blank = await shown(page, 'card-dealLoading').boundingBox();
    letThrough();
    const card = await deal(page, 'FEAST').boundingBox();
    // The placeholder and the card that replaces it must be equally high, or everything below them
    // would move.
    assert.equal(card?.height, blank?.height);
  });
}

test('a deal on the order bars the others until it is removed', async () => {
  const { page, problems, photograph } = await atMenu('au');
  await deal(page, 'BURGER-HOUR').waitFor();
  await photograph('offers-strip');
  await openOffersTab(page);
  await shown(page, 'promosAndRewardsImage').waitFor();
  await deal(page, 'BURGER-HOUR').waitFor();
  await photograph('offers-classic');
  await deal(page, 'PICKUP20').getByTestId('btn-viewDetails').click();
  await page.getByText('For pickup orders.', { exact: true }).waitFor();
  // The trial waits until the button has stopped moving, so the picture shows the sheet at rest.
  await page.getByTestId('btn-viewDetailsGotIt').click({ trial: true });
  await photograph('offers-details');
  await page.getByTestId('btn-viewDetailsGotIt').click();

  await take(page, 'PICKUP20');
  await deal(page, 'FEAST').getByText('One offer per order').waitFor();
  await photograph('offers-applied');
  await deal(page, 'PICKUP20').getByTestId('btn-greenTick').click();
  await page
    .getByRole('button', { name: /remove/i })
    .last()
    .click();
  // With PICKUP20 gone, the card no longer names the other deal but its own condition, which this
  // pickup order does not meet.
  await deal(page, 'FEAST').getByText('This offer is for delivery orders.').waitFor();
  assert.deepEqual((await basketOf(page)).discountLines, []);

  // LAST-LADLE is pressed only after more deals have been loaded.
  await shown(page, 'btn-loadMoreOfferDeal').click();
  await take(page, 'LAST-LADLE');
  await page.getByTestId('btn-itemUnavailableContinue').waitFor();
  assert.deepEqual(problems, []);
});

for (const [tenant, store] of [
  ['au', 'AU102'],
  ['th', 'TH101'],
]) {
  test(`${tenant}: a deal on a dish costs in the cart what the button showed`, async () => {
    const { page } = await visit({ tenant, path: menuOfStore(store), viewport: smallPhone });
    await take(page, 'BURGER-HOUR');
    // Only the digits are kept, so $3.95 would become 395 and ฿139.00 would become 13900. The
    // basket's total comes in the same hundredths, which allows the comparison below.
    const price = Number((await shown(page, 'txt-pdpButtonPrice').innerText()).replace(/\D/g, ''));
    // Of the requests to this address only the POST counts, because it applies the code and is
    // answered with the basket's new totals.
    const applied = page.waitForResponse(
      (answer) => /\/coupons$/.test(answer.url()) && answer.request().method() === 'POST',
    );
    await addButton(page).click();
    const { total, discountTotal } = await (await applied).json();
    // Without this, the comparison would also hold if both the button and the cart had left the
    // deal out.
    assert.ok(discountTotal > 0);
    assert.equal(total, price);
  });
}

test('of two deals on a dish the one that was pressed counts, and goes without the customer’s own food', async () => {
  const { page, address } = await visitAccount({ tenant: 'au' });
  await page.goto(`${address}${menuOfStore('AU101')}`);
  await deal(page, 'FRY-DAY').getByText('10% off fries').waitFor();
  await take(page, 'FRY-DAY');
  await shown(page, 'txt-pdpButtonPrice').getByText('$3.95').waitFor();
  await addButton(page).click();
  await openCart(page);
  const costs = (total: string) =>
    page.getByTestId('txt-cartTotal').filter({ hasText: total }).waitFor();
  await costs('$3.95');
  await page.getByTestId('btn-cartItemIncrease').click();
  // The second portion gets the deal as well: twice $3.95 is $7.90.
  await costs('$7.90');
  await page.getByTestId('btn-removePromo').click();
  await page.getByTestId('btn-modalSubmit').click();
  // One portion came with the deal and one was added in the cart. Removing the deal takes the
  // first along and leaves the second at its full $4.45.
  await costs('$4.45');
});

test('Australia: a dish that a deal gives away can be ordered alone, without a way to pay', async () => {
  const { page, address, photograph } = await visitAccount({ tenant: 'au' });
  await page.goto(`${address}${menuOfStore('AU101')}`);
  await take(page, 'THANK-YOU');
  await addButton(page).click();
  await openCart(page);
  await photograph('cart-free');
  await pressCheckout(page);
  // No way to pay has been added before this. An order that costs nothing must offer the button
  // all the same.
  await page.getByTestId('view-paymentSection').getByTestId('btn-placeOrder').waitFor();
  await photograph('checkout-free');
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
});

test('a refused code leaves the chosen dish at its price, and the card still offers the deal', async () => {
  const { page, server, photograph } = await visit();
  // FEAST is for delivery orders, so a pickup store would not do here.
  await openStoreSearch(page, 'delivery');
  await chooseStore(page, '12 City Walk');
  await confirmOrderTime(page);
  await take(page, 'FEAST');
  const chooser = page.getByTestId('list-chooser');
  await chooser.getByText('Chicken Plate').click({ trial: true });
  await photograph('offers-chooser');
  await chooser.getByText('Chicken Plate').click();
  // The id is part of the address that is to fail, so the fault can be set only once the basket
  // exists.
  const { id } = await basketOf(page);
  server.memory
    .of(newFaults)
    .push({ match: `POST /ordering/au/v1/baskets/${id}/coupons`, status: 422, times: 1 });
  await addButton(page).click();
  await page.getByTestId('txt-codeRefused').waitFor();
  const { foodLines, discountLines } = await basketOf(page);
  // One line of food and no discount: the dish went into the basket before its code was refused,
  // and the refusal does not take it out.
  assert.deepEqual([foodLines?.length, discountLines], [1, []]);
});

test('who gives up the store that the offers ask for is back there, and a later order leads to the menu', async () => {
  const { page } = await visit({ path: '/more' });
  await openOffersTab(page);
  await shown(page, 'btn-setLocation').click();
  await shown(page, 'btn-dispositionType').waitFor();
  await page.getByRole('button', { name: 'Close', exact: true }).last().click();
  await page.waitForURL(/promos/);
  // The address may change before the old page has left, so its button is awaited to be gone
  // before a new order starts.
  await page.getByTestId('btn-dispositionType').first().waitFor({ state: 'detached' });
  // The first attempt began at the offers and was given up. This order must not inherit that
  // destination and ends at the menu.
  await startOrder(page);
  await page.waitForURL(/\/menu$/);
});

test('India lists deals without a store, offers another try, and asks for a store at the press', async () => {
  const { page, server, photograph } = await visit({ tenant: 'in', viewport: smallPhone });
  // With 100 refusals, further attempts by the app fail as well until the list is emptied below.
  server.memory
    .of(newFaults)
    .push({ match: 'GET /ordering/in/v1/promotions', status: 503, times: 100 });
  await openFromMore(page, 'Offers and deals');
  await shown(page, 'btn-retryOffers').waitFor();
  // Setting the length to zero empties the very array that the server reads, so the next try
  // succeeds.
  server.memory.of(newFaults).length = 0;
  await page.getByRole('button', { name: 'Close', exact: true }).last().click();
  await shown(page, 'btn-retryOffers').click();
  await deal(page, 'BURGER-HOUR').waitFor();
  await photograph('offers-india');
  await take(page, 'BURGER-HOUR');
  await page.waitForURL(/SelectOrderType/);
});

test('India adds the dish of a deal from its card, and applies the code', async () => {
  const { page } = await atMenu('in');
  await take(page, 'WRAP-PAIR');
  await shown(page, 'txt-myCartText').waitFor();
  const { foodLines, discountLines } = await basketOf(page);
  // One press on the card adds both wraps, as a single line with quantity 2.
  assert.equal(foodLines?.[0].quantity, 2);
  assert.ok(discountLines?.[0].amount);
});

test('the dish of a deal that has become dearer is told, and can be taken back', async () => {
  const { page, server, photograph } = await atMenu('in');
  await deal(page, 'WRAP-PAIR').waitFor();
  // The card is on the screen before the wrap becomes dearer, so the press meets a price that the
  // customer has not been told.
  server.memory.of(newMenuChanges).dearer.add('garden-wrap');
  await take(page, 'WRAP-PAIR');
  await page.getByTestId('txt-priceRise').waitFor();
  await photograph('offers-price-rise');
  await page.getByRole('button', { name: 'Take it out again' }).click();
  await page.getByTestId('btn-goToCart').waitFor({ state: 'detached' });
  const { foodLines, discountLines } = await basketOf(page);
  // Taking the dish out must take the discount along, so both lists are empty.
  assert.deepEqual([foodLines, discountLines], [[], []]);
});

test('a member in Japan uses counter coupons, and turns the hub’s cards into both kinds', async () => {
  const { page, problems, photograph } = await atMenu('jp');
  await deal(page, 'BURGER-HOUR').waitFor();
  await openOffersTab(page);
  await page.getByTestId('coupon-4101').waitFor();
  await photograph('offers-counter-guest');
  await page.getByRole('button', { name: 'ログイン', exact: true }).first().click();
  await signInAs(page, 'jp@example.com');
  await page.getByTestId('coupon-4101').getByTestId('redeemBtn').click();
  await page.getByTestId('inUse-4101').getByTestId('txt-couponCountdown').waitFor();
  await page.getByTestId('cart-title').click();
  // Coupon 4104 asks for a confirmation before it is used, while 4101 came into use at the first
  // press.
  await page.getByTestId('coupon-4104').getByTestId('redeemBtn').click();
  await page.getByTestId('btn-confirmRedeem').click();
  await page.getByTestId('inUse-4104').getByTestId('urlBtn').click({ trial: true });
  await photograph('offers-drawer');
  await page.getByTestId('btn-removeOfflineCoupon').click();
  await page.getByTestId('inUse-4101').waitFor({ state: 'detached' });
  await page.getByTestId('cart-title').click();

  await page.getByTestId('redemptionHub').click();
  await page.getByTestId('redemptionCouponExpired').waitFor();
  await photograph('offers-hub');
  // Both kinds take the same steps. The answer to the tracking request is awaited before the
  // coupon is shown, so each round is complete when the next begins.
  for (const button of ['redeemOnlineCoupon', 'redeemInStoreCoupon']) {
    await page.getByTestId(button).first().click();
    const tracked = page.waitForResponse(/\/track/);
    await page.getByTestId('btn-confirmRedemption').click();
    await tracked;
    await page.getByTestId('btn-showCoupon').click();
  }
  await page.getByTestId('offlineCoupon').click();
  await page.getByTestId('coupon-4202').waitFor();
  await page.getByTestId('onlineOrdering').click();
  await shown(page, 'txt-loadMoreIndicator').getByText('16').waitFor();
  assert.deepEqual(problems, []);
});

test('the revised page lands on each section, and follows the basket', async () => {
  const { page, problems, photograph } = await atMenu('th', {
    viewport: smallPhone,
    // atMenu types its options by their default, an empty object, so this callback gets no type
    // from there. It is taken from the switch's own set method.
    prepare: (server: Parameters<(typeof switches)[string]['set']>[0]) =>
      switches['revised-rewards'].set(server, true),
  });
  await page.getByTestId('list-menu').waitFor();
  await openOffersTab(page);
  const all = page.getByTestId('section-3');
  // Titles are sought in this one section, so a card with the same title elsewhere on the page
  // does not get in the way.
  const openDeal = (title: string) => all.getByText(title).click();
  await all.getByText('รับเองที่ร้าน ลด 20%').waitFor();
  await photograph('offers-revised');
  await page.getByRole('tab', { name: 'ดีลทั้งหมด' }).click();
  // Scrolling takes time, so the position is polled. The section's top must come to lie 5 pixels
  // above the lower edge of the tabs, give or take 2: with that edge at 100, between 93 and 97.
  await page.waitForFunction(() => {
    const [section, tabs] = ['section-3', 'flexible-navigation-list'].map((id) =>
      document.querySelector(`[data-testid="${id}"]`)!.getBoundingClientRect(),
    );
    return Math.abs(section.top + 5 - tabs.bottom) < 2;
  });
  await photograph('offers-revised-section');

  await openDeal('วันอาทิตย์กินซันเด');
  await page.getByTestId('txt-dealAlert').waitFor();
  await photograph('offers-deal-page');
  await page.getByTestId('btn-dealAlert').click();
  await openDeal('รับเองที่ร้าน ลด 20%');
  await page.getByTestId('btn-redeemDeal').click();
  await shown(page, 'list-menu').waitFor();
  await openOffersTab(page);
  // The deal was redeemed a moment ago, so its page now has the alert's button where the first
  // visit found the one for redeeming. Pressing it tells that the cart is still empty.
  await openDeal('รับเองที่ร้าน ลด 20%');
  await page.getByTestId('btn-dealAlert').click();
  await page.getByText('ตะกร้ายังว่างอยู่').waitFor();
  assert.deepEqual(problems, []);
});

test('a deal’s page asks a guest to sign in, and then offers the members’ deal', async () => {
  const { page } = await atMenu(
    'th',
    {
      prepare: (server: Parameters<(typeof switches)[string]['set']>[0]) =>
        switches['revised-rewards'].set(server, true),
    },
    'dine-in',
  );
  await page.getByTestId('list-menu').waitFor();
  await openOffersTab(page);
  await page.getByTestId('section-3').getByText('นั่งสบาย ๆ ที่ร้าน').click();
  await page.getByTestId('btn-dealAlert').click();
  await signInAs(page, 'th@example.com');
  // The guest's press led to signing in. The deal's page must then offer redeeming without being
  // opened again.
  await page.getByTestId('btn-redeemDeal').waitFor();
});

test('the information pages, and the birthday that a shorter month does not have', async () => {
  const { page, problems, photograph } = await visit({ viewport: smallPhone });
  await open(page, 'HowItWorksGuest');
  await shown(page, 'FlexibleToutComponent').waitFor();
  await photograph('offers-how');
  await open(page, 'SetBirthday');
  const onward = page.getByTestId('btn-continue-submit');
  const [day, month] = [0, 1].map((index) => page.getByTestId('btn-scheduledPicker').nth(index));
  await day.waitFor();
  // The number of pages before the form is not fixed here: the same button is pressed until its
  // label speaks of submitting.
  while (!/submit/i.test(await onward.innerText())) await onward.click();
  await day.click();
  await page.getByTestId('item-31').click();
  await month.click();
  await photograph('offers-birthday');
  // The day is chosen before the month because April has no 31st. The choice of April must clear
  // the day, whose label then reads Select again.
  await page.getByTestId('item-April').click();
  assert.equal(await day.getAttribute('aria-label'), 'Select');
  await onward.click();
  await onward.click();
  await shown(page, 'promosAndRewardsImage').waitFor();
  assert.deepEqual(problems, []);
});
