/*
 * Plays the Rewards tab in a browser while the test holds the backend's server object, so it can
 * read orders and plant failures directly. Most tests begin with `asMember`, which leaves a
 * signed-in customer on the tab with four vouchers; only the first begins as a guest.
 * `openVoucher` leads from the tab into one voucher. Entries pushed into the server's `newFaults`
 * list make chosen requests fail, and the number of vouchers on the tab tells whether a claim or a
 * gift has counted.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
import { smallPhone, visit, type Visit } from './harness';
import { signInAs } from './steps/account';
import { openCheckout, pressPlaceOrder, progressPage, totalAtCheckout } from './steps/checkout';
import { cardOf, menuOfStore } from './steps/menu';
import { control } from './steps/orders';
import { addButton } from './steps/product';
import { see, shown } from './steps/sight';
import { openHomeTab } from './steps/tabs';

const press = (page: Page, testId: string) => shown(page, testId).click();

async function joinNow(page: Page) {
  await press(page, 'hero-container');
  await press(page, 'join-now-button');
}

/** A member in the middle of a period, with a store, on the Rewards tab. */
async function asMember(options = {}): Promise<Visit> {
  // The options come last, so a test can replace the tenant or the path as well as add a viewport.
  const visited = await visit({ tenant: 'za', path: menuOfStore('ZA101'), ...options });
  const { page } = visited;
  // Each start of the app asks whether to keep the order, also the one after signing in.
  const keepIt = page.getByRole('button', { name: /Yes, keep it/i });
  // The handler has to be there before the next page load. Playwright runs it whenever the
  // question stands in the way of a later step, so the tests need not know when it comes up.
  await page.addLocatorHandler(keepIt, () => keepIt.click());
  await cardOf(page, 'classic-burger').waitFor();
  await page.goto(`${visited.address}/promos-rewards/vouchers`);
  await press(page, 'btn-rewardsWayOn');
  await signInAs(page, 'za@example.com');
  // A voucher in sight proves that signing in is through. The full page load that follows could
  // otherwise cut it off.
  await shown(page, 'voucher-V-FRESH').waitFor();
  await page.goto(`${visited.address}/promos-rewards`);
  // Four is the number the tests count from: a claimed reward makes it 5, a voucher given away
  // makes it 3.
  await see(page, '4 VOUCHERS');
  return visited;
}

/**
 * Begins on the Rewards tab, because `voucher-button` is pressed first; from any other page the
 * first press would wait in vain.
 */
async function openVoucher(page: Page, code: string) {
  await press(page, 'voucher-button');
  await press(page, `voucher-${code}`);
  await press(page, 'btn-openReward');
}

test('a guest plays the story, signs in and joins', async () => {
  const { page, problems, photograph } = await visit({ tenant: 'za', path: '/promos-rewards' });
  await shown(page, 'hero-image').locator('img').waitFor();
  await photograph('rewards-guest');
  // The story closes by itself after its last slide. On a slow machine that would be too early.
  await page.clock.setFixedTime(Date.now());
  await press(page, 'hero-container');
  await page.getByRole('button', { name: 'Next slide' }).click();
  await photograph('rewards-story');
  await press(page, 'close-button');

  await joinNow(page);
  // The wait begins before signing in, as an answer that came earlier than the wait would be
  // missed. Joining goes on only once the customer's data has arrived.
  const checked = page.waitForResponse(/customer-info/);
  await signInAs(page, 'za3@example.com');
  await checked;
  // The first press was a guest's and led to signing in. The same way is now taken again as a
  // customer, and this time it ends at the missions.
  await joinNow(page);
  await see(page, 'COMPLETE 3 MISSIONS');
  await see(page, 'New missions are here');
  assert.deepEqual(problems, []);
});

test('a member completes the missions, claims the reward and orders the free burger alone', async () => {
  const visited = await asMember();
  const { page, photograph } = visited;
  await see(page, '1/3');
  await photograph('rewards-tab');
  await shown(page, 'monthly-missions').scrollIntoViewIfNeeded();
  await photograph('rewards-missions');
  // One of three missions is done at the start, so two more make 3/3 and the reward is waiting.
  await control(visited, 'missions/mission', {});
  await control(visited, 'missions/mission', {});
  await press(page, 'info-icon');
  await see(page, 'Your reward is waiting');
  await press(page, 'rewards-image-button');
  await press(page, 'unlocked-card');
  await see(page, 'YOUR NEW MISSIONS ARE DROPPING IN');
  await photograph('rewards-claimed');
  // The four vouchers from `asMember` and the claimed one.
  await see(page, '5 VOUCHERS');

  await press(page, 'voucher-button');
  // The month's name in the button tells the claimed voucher from another one for the same burger.
  // The `s` flag lets `.*` run across line breaks.
  const month = new Date().toLocaleString('en', { month: 'long' });
  await page.getByRole('button', { name: new RegExp(`Classic Burger.*${month}`, 's') }).click();
  await press(page, 'btn-openReward');
  // After a reload the page has nothing left in memory, so the voucher has to be found again from
  // what was kept.
  await page.reload();
  await see(page, /^Expires \d+ \w+ \d{4}$/);
  await press(page, 'btn-redeemReward');
  // The button must show the free price before it is pressed. The pattern takes a point or a
  // comma, so both R0.00 and R0,00 will do.
  await addButton(page)
    .getByText(/R0[.,]00/)
    .waitFor();
  // Begun before the press so that the answer can't slip by. The `$` leaves out addresses that go
  // on after `/coupons`.
  const applied = page.waitForResponse(/\/coupons$/);
  await addButton(page).click();
  const { discountLines, foodLines } = await (await applied).json();
  // The discount is exactly the price of one burger, which is why the checkout can come to 0
  // below.
  assert.equal(discountLines[0].amount, foodLines[0].unitPrice);

  await openCheckout(page);
  assert.equal(await totalAtCheckout(page), 0);
  await press(page, 'pickup-method-card-in-store');
  await photograph('rewards-checkout');
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
  // The free order is found by its total, as the page isn't asked for its number. It has to count
  // as paid although no step here chose a way to pay.
  const [order] = allOrders(visited.server).filter(({ facts }) => facts.total === 0);
  assert.equal(stateOfPayment(order), 'paid');
});

test('a donated voucher is offered no more; a refused donation leaves it', async () => {
  const visited = await asMember({ viewport: smallPhone });
  const { page, photograph } = visited;
  await press(page, 'voucher-button');
  await shown(page, 'voucher-V-SOON').scrollIntoViewIfNeeded();
  await photograph('rewards-collection');
  await press(page, 'voucher-V-SOON');
  await shown(page, 'btn-openReward').waitFor();
  await photograph('rewards-card');
  await press(page, 'btn-flipCard');
  await press(page, 'btn-shareReward');
  await press(page, 'btn-openReward');
  await see(page, 'FREE SOFT SERVE VOUCHER');
  await photograph('rewards-myReward');

  await press(page, 'btn-donateReward');
  const refusal = { status: 409, body: { message: 'Donations rest until noon' } };
  // Without `times` the fault is used up by one request: the first confirmation gets the 409 and
  // its message, the second goes through.
  visited.server.memory.of(newFaults).push({ match: 'donate-coupon', ...refusal });
  await press(page, 'btn-confirmDonation');
  await see(page, 'Donations rest until noon');
  await photograph('rewards-donate');
  await press(page, 'btn-confirmDonation');
  await press(page, 'btn-goToMyRewards');
  await see(page, 'has been used, given away');
  await press(page, 'btn-backToCollection');
  await press(page, 'voucher-V-SOON');
  // `count()` below doesn't wait. Without this line it could find 0 buttons merely because the
  // card had not been drawn yet.
  await see(page, 'Tap the card');
  assert.equal(await page.getByTestId('btn-openReward').count(), 0);
});

test('a voucher goes to a picked contact, after a mistyped address', async () => {
  const visited = await asMember();
  const { page, photograph } = visited;
  await openVoucher(page, 'V-FRESH');
  await press(page, 'btn-enterRecipient');
  await page.getByTestId('input-recipient').fill('nobody@example.com');
  const faults = visited.server.memory.of(newFaults);
  // Ten cut-off requests outlast the tries the app may make by itself, so the customer gets to see
  // the error.
  faults.push({ match: 'customer-info', cutOff: true, times: 10 });
  await press(page, 'btn-checkRecipient');
  await see(page, 'Something went wrong');
  // Emptied in place, because the server holds this same array. Whatever is left of the ten faults
  // would otherwise spoil the next check, which has to reach the backend to learn that the account
  // does not exist.
  faults.length = 0;
  await press(page, 'btn-checkRecipient');
  await see(page, 'Account does not exist');
  await photograph('rewards-recipient');
  await press(page, 'btn-cancelRecipient');

  await press(page, 'btn-chooseContact');
  await press(page, 'btn-allowContacts');
  await page.getByRole('button', { name: /Sam Lee/ }).click();
  await press(page, 'btn-checkRecipient');
  await page.getByRole('img', { name: 'Account found' }).waitFor();
  // The same button has two uses: the first press looks the account up, and once that is found the
  // second goes on to sending.
  await press(page, 'btn-checkRecipient');
  await see(page, 'Sam Lee');
  await photograph('rewards-send');
  await press(page, 'btn-sendVoucher');
  await see(page, 'Voucher sent');
  await photograph('rewards-thanks');
  await press(page, 'btn-goToMyRewards');
  await see(page, 'has been used, given away');
  await page.goto(`${visited.address}/promos-rewards`);
  // Loaded afresh, so the number comes from the backend: four less the one sent.
  await see(page, '3 VOUCHERS');
});

test('Home leads to the deals, and those to their products and the exclusive menu', async () => {
  const visited = await asMember();
  const { page, photograph } = visited;
  await openHomeTab(page);
  await page.getByTestId('rewards-block').getByTestId('deal-button').click();
  await shown(page, 'deal-D-SANDWICH').waitFor();
  // `isDisabled` answers at once for what is there, hence the wait for the card before it.
  assert.ok(await shown(page, 'deal-D-SANDWICH').isDisabled());
  await photograph('rewards-deals');
  await press(page, 'btn-earlyAccess');
  await see(page, 'Members’ Braai Plate');
  await photograph('rewards-exclusive');

  await page.goto(`${visited.address}/promos-rewards/deals`);
  await press(page, 'deal-D-BURGER');
  const applied = page.waitForResponse(/\/coupons$/);
  await addButton(page).click();
  const [discount] = (await (await applied).json()).discountLines;
  assert.deepEqual([discount.couponCode, discount.status.name], ['D-BURGER', 'Applied']);
});

test('a voucher that is in the cart is not offered again', async () => {
  const { page, address, photograph } = await asMember();
  await openVoucher(page, 'V-FRESH');
  await press(page, 'btn-redeemReward');
  const applied = page.waitForResponse(/\/coupons$/);
  await addButton(page).click();
  // The voucher must be in the cart before the next page load, which would break off a request
  // still under way.
  await applied;
  await page.goto(`${address}/promos-rewards`);
  await openVoucher(page, 'V-FRESH');
  await see(page, 'This voucher is in your cart');
  await photograph('rewards-in-cart');
  await press(page, 'btn-rewardToCart');
});

test('without the help page the FAQ row opens the plain page', async () => {
  const visited = await asMember();
  // Cut off often enough that repeated tries fail too, and the row has to fall back on the plain
  // page.
  visited.server.memory.of(newFaults).push({ match: 'staticLandingPage', cutOff: true, times: 20 });
  await press(visited.page, 'btn-rewardsFaq');
  await press(visited.page, 'btn-faqGoBack');
  await see(visited.page, 'Need help?');
});
