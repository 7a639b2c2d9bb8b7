/*
 * Takes the app in a browser through losses of its basket and checks what is left on the page and
 * in the back end. The tests reach straight into the server's memory, where they clear baskets,
 * queue faults and change prices. So each one builds its basket first, then breaks something, then
 * goes on as a customer would. Where food is compared, the baskets of the whole server count, so a
 * second basket left behind fails a test just as a doubled dish does.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { newBaskets } from '../backend/baskets/kept';
import { newMenuChanges } from '../backend/catalogue/changes';
import { type Fault, newFaults } from '../backend/control/faults';
import type { TenantCode } from '../backend/shared/tenants';
import beginning from './beginning.json';
import { setClock } from './clock';
import { type Visit, visit } from './harness';
import { openCart, pressCheckout } from './steps/cart';
import { openCheckout, totalAtCheckout } from './steps/checkout';
import { addDish, menuOfStore, pressAdd, scrollToDish } from './steps/menu';
import { confirmOrderTime } from './steps/orderType';
import { putAside } from './steps/pause';
import { see, shown } from './steps/sight';
import { openStoreSearch, searchPlace } from './steps/stores';

/* A change of the basket is made once, whatever gets lost: its answer, the network or the basket itself. */

beforeEach(() => setClock(beginning));

const onMenu = (tenant: TenantCode) =>
  visit({ pressesAgain: true, tenant, path: menuOfStore(`${tenant.toUpperCase()}101`) });

const fail = ({ server }: Visit, ...faults: Fault[]) => server.memory.of(newFaults).push(...faults);
/**
 * Setting the length empties the very list that `fail` pushes to; a new array in its place would
 * leave the old faults in force.
 */
const mend = ({ server }: Visit) => (server.memory.of(newFaults).length = 0);
const forget = ({ server }: Visit) => server.memory.of(newBaskets).clear();
const down = { status: 503, times: 99 };

/** The dishes of all baskets, and how many of each. */
const food = ({ server }: Visit) =>
  [...server.memory.of(newBaskets).values()].map(({ lines }) =>
    lines.map(({ itemId, quantity }) => `${quantity} ${itemId}`),
  );

const closeError = (page: Page) => page.getByTestId('btn-restart').click();

async function enterCode(page: Page) {
  await page.getByTestId('btn-couponCode').click();
  await page.getByTestId('txt-enteredCouponCode').fill('PICKUP20');
  await page.getByTestId('btn-applyCoupon').click();
  await see(page, '₹167.16');
}

async function donate(page: Page) {
  const sheet = page.getByRole('dialog').filter({ has: page.getByTestId('btn-donationTile') });
  await sheet.getByTestId('btn-donationTile').first().click();
  await sheet.getByTestId('modalAddDonationBtnID').click();
  await sheet.waitFor({ state: 'detached' });
}

const notAll = /not everything is available now|บางรายการไม่พร้อมจำหน่ายในขณะนี้/;
const code = { match: '/coupons', about: 'PICKUP20' };
for (const [country, tenant, what, fault, prepare] of [
  ['India', 'in', 'the codes’ service is down', { ...code, ...down }, enterCode],
  ['India', 'in', 'the code is refused', { ...code, status: 409, times: 99 }, enterCode],
  ['Thailand', 'th', 'donations are down', { match: '/addlumen', ...down }, donate],
  [
    'Australia',
    'au',
    'one dish cannot be added',
    { match: '/line-items', about: 'garden-wrap', ...down },
    undefined,
  ],
] as const) {
  test(`${country}: food whose basket is forgotten while ${what} can be ordered, and the rest is told`, async () => {
    const here = await onMenu(tenant);
    const { page } = here;
    await addDish(page);
    // The Australian fault concerns the wrap alone: of 1 burger and 1 wrap, the burger must come
    // through.
    if (tenant === 'au') await addDish(page, 'garden-wrap');
    await openCart(page);
    await prepare?.(page);
    // Both changes happen in one callback without a pause, so the app cannot meet the forgotten
    // basket before the fault is in place.
    await putAside(here, 5, () => {
      forget(here);
      fail(here, fault);
    });
    // The app looks by itself, too, and may tell it before anybody has pressed.
    let isTold = false;
    const message = page.getByText(notAll);
    // Playwright runs this handler when the message turns up during an action, so an early message
    // is closed within `pressCheckout` instead of blocking its click.
    await page.addLocatorHandler(message, async () => {
      await closeError(page);
      isTold = true;
    });
    await pressCheckout(page);
    // The handler has to go before the message is looked for below; otherwise it could close it
    // first and leave `closeError` nothing to press.
    await page.removeLocatorHandler(message);
    if (!isTold) {
      await see(page, notAll);
      await closeError(page);
      // Whoever pays less, for the same food, has already been led on.
      if (tenant !== 'th') await pressCheckout(page);
    }
    await totalAtCheckout(page);
    assert.deepEqual(food(here), [['1 classic-burger']]);
  });
}

for (const [country, tenant] of [
  ['Australia', 'au'],
  ['Canada', 'ca'],
  ['India', 'in'],
  ['Thailand', 'th'],
  ['South Africa', 'za'],
] as const) {
  test(`${country}: a dish whose answer is lost is not doubled after another one has failed, too`, async () => {
    const here = await onMenu(tenant);
    const { page } = here;
    await scrollToDish(page, 'classic-burger');
    // The first fault loses the answer to adding the burger, and the second cuts off later calls
    // about the basket. The burger is pressed once before `mend` and once after it, yet 1 is
    // expected, not 2.
    fail(here, { match: '/line-items', loseAnswer: true });
    fail(here, { match: '/baskets/', cutOff: true, times: 99 });
    for (const dish of ['classic-burger', 'garden-wrap']) {
      const hasPage = await pressAdd(page, dish);
      await closeError(page);
      if (hasPage) await page.goBack();
    }
    mend(here);
    await pressAdd(page);
    // Either button may turn up. `first` is needed because Playwright refuses to wait for a
    // locator that matches more than one element.
    await shown(page, 'btn-addonsClose').or(shown(page, 'btn-goToCart')).first().waitFor();
    assert.deepEqual(food(here), [['1 classic-burger']]);
  });
}

test('India: a dish is added once, also if the answer is lost after its forgotten basket was made anew', async () => {
  const here = await onMenu('in');
  const { page } = here;
  await addDish(page);
  await page.getByTestId('btn-addonsClose').click();
  forget(here);
  const fries = { match: '/line-items', about: 'fries' };
  // The first call still goes to the forgotten basket.
  fail(here, fries, { ...fries, loseAnswer: true });
  await pressAdd(page, 'fries');
  await page.getByLabel(/, 2 in the cart$/).waitFor();
  assert.deepEqual(food(here), [['1 classic-burger', '1 fries']]);
});

/** Each time the checkout shows another price once the new basket has come. */
async function forgetTwice(here: Visit) {
  const { page, server } = here;
  const total = page.getByTestId('view-orderSummary').getByTestId('txt-checkoutTotalValue');
  const { dearer } = server.memory.of(newMenuChanges);
  // Read before the basket is forgotten, as the list is empty afterwards. Without a basket in it,
  // this line throws.
  const [dish] = [...server.memory.of(newBaskets).values()][0].lines;
  // The dish gets dearer in the first round and returns to its old price in the second, so each
  // round ends with another total than it began with. After both, the first total is back, which
  // lets the Canadian test compare the two.
  for (const change of [() => dearer.add(dish.itemId), () => dearer.clear()]) {
    const before = await total.innerText();
    await putAside(here, 1, () => {
      forget(here);
      change();
    });
    // The new text must not contain the old one anywhere: $15.00 would not count as a change from
    // $5.00.
    await total.filter({ hasNotText: before }).waitFor();
  }
}

test('South Africa: how the food is handed over stays, though the basket is forgotten twice', async () => {
  const here = await onMenu('za');
  const { page } = here;
  await addDish(page);
  await openCheckout(page);
  await page.getByTestId('pickup-method-card-curb-side').click();
  await page.getByTestId('input-carPlate').fill('YGA04K');
  await forgetTwice(here);
  assert.equal(await page.getByTestId('input-carPlate').inputValue(), 'YGA04K');
});

test('Canada: the tip stays, though the basket is forgotten twice', async () => {
  const here = await visit({ tenant: 'ca' });
  const { page } = here;
  await openStoreSearch(page, 'delivery');
  await searchPlace(page, '48 Yonge');
  await confirmOrderTime(page);
  await addDish(page, 'sharing-platter');
  await openCheckout(page);
  await page.getByRole('radio', { name: '20%' }).click();
  const total = await totalAtCheckout(page);
  await forgetTwice(here);
  await page.getByRole('radio', { name: '20%', checked: true }).waitFor();
  assert.equal(await totalAtCheckout(page), total);
});

test('Australia: food can be taken out of a forgotten basket also while no new one can be made', async () => {
  const here = await onMenu('au');
  const { page } = here;
  await addDish(page);
  await addDish(page, 'garden-wrap');
  await openCart(page);
  forget(here);
  fail(here, { match: 'POST /ordering/au/v1/baskets', exact: true, ...down });
  const lines = page.getByTestId('cart-line');
  await lines.filter({ hasText: 'Garden Wrap' }).getByTestId('btn-cartRemove').click();
  await lines.filter({ hasText: 'Garden Wrap' }).waitFor({ state: 'detached' });
  // Up to here the wrap had to leave the page without a new basket. From here on one can be made,
  // and it must hold the burger alone, although the forgotten basket had both dishes.
  mend(here);
  await pressCheckout(page);
  await totalAtCheckout(page);
  assert.deepEqual(food(here), [['1 classic-burger']]);
});
