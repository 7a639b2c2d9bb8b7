/*
 * Pays for orders and gift cards through the gateways' pages and checks that money is taken once,
 * for the right amount, whatever interrupts the payment. Most order tests start from
 * `memberAtCheckout`, which notes the total, and end in `onlyCharge`, which compares that total
 * with the payments in the server's memory. `approvalOf` lets a payment be approved behind the
 * page's back, after its address has been read from the open gateway. Failures come from the
 * server's list of faults, which a test fills and empties while the app runs.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page, Route } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { giftCardsOf, SAMPLE_PIN } from '../backend/giftCards/ledger';
import { newPayments } from '../backend/payments/book';
import { testCards } from '../backend/payments/cards';
import type { TenantCode } from '../backend/shared/tenants';
import { smallPhone, type Visit, visit } from './harness';
import { becomeMember, endSession, signOut } from './steps/account';
import { addOnsClose, pressCheckout } from './steps/cart';
import {
  addPaymentMethod,
  openCheckout,
  pressPlaceOrder,
  reachPlaceOrder,
  progressPage,
  signInAtCheckout,
  totalAtCheckout,
} from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { answerGateway, chooseTender, fillPanel, gatewayOf } from './steps/payments';
import { playPublicHosts, withoutOptionalKeys } from './steps/publicHosts';
import { openFromMore } from './steps/tabs';

/**
 * Brings a signed-in member with a platter in the cart to the checkout. The total is read here,
 * before anything is paid, because `onlyCharge` needs it later, when the checkout is no longer
 * shown.
 */
async function memberAtCheckout(storeId: string, prepare?: typeof withoutOptionalKeys) {
  // The store's id starts with its country: `AU108` gives `au`. The cast is not checked at run
  // time, so a new store id has to keep to this form.
  const tenant = storeId.slice(0, 2).toLowerCase() as TenantCode;
  const here = await visit({ tenant, path: menuOfStore(storeId), prepare });
  await addDish(here.page, 'sharing-platter');
  await openCheckout(here.page);
  await signInAtCheckout(here.page, tenant);
  return { ...here, total: await totalAtCheckout(here.page) };
}

/** Waits until the order has been placed, and returns its only charge. */
async function onlyCharge({ page, server, total }: Visit & { total: number }) {
  // The payments are read straight from memory, without any retry, so the order must be through
  // before they are looked at.
  await progressPage(page).waitFor();
  const charges = [...server.memory.of(newPayments).values()].filter(
    ({ status }) => status === 'success',
  );
  // Failed, cancelled and pending payments are left out above. The list must then hold exactly one
  // amount: no charge, a second charge or another amount all fail.
  assert.deepEqual(
    charges.map(({ amount }) => amount),
    [total],
  );
  return charges[0];
}

/** The way to approve the open payment in the bank's own app, even once its page here is closed. */
async function approvalOf({ page, address }: Visit) {
  // The address has to be read while the gateway's page is open, since it stands in that page's
  // dialog. It may be relative, hence the server's address as its base.
  const answers = await gatewayOf(page).locator('#dialog').getAttribute('data-action');
  const headers = { 'content-type': 'application/json' };
  const body = '{"answer":"approve"}';
  // The test's own process sends this request, not the browser. It therefore still works after the
  // page was closed, reloaded or left, and the app learns nothing of it directly.
  return () => fetch(new URL(answers ?? '', address), { method: 'POST', headers, body });
}

test('Adyen: a closed sheet costs nothing, and a new card passes its bank’s check', async () => {
  const here = await memberAtCheckout('AU108');
  const { page } = here;
  await pressPlaceOrder(page);
  await answerGateway(page, 'Cancel');
  await pressPlaceOrder(page);
  await gatewayOf(page).getByLabel('Card number').fill(testCards.challenged);
  // This card takes two answers: the first submits it, the second passes the bank's check that it
  // calls for.
  await answerGateway(page);
  await answerGateway(page, 'Pass the check');
  await onlyCharge(here);
});

test('India: a typed card reaches the gateway through the card page, and is stored nowhere', async () => {
  const here = await memberAtCheckout('IN101', withoutOptionalKeys);
  await playPublicHosts(here);
  const { page } = here;
  await addPaymentMethod(page);
  await chooseTender(page, /Credit/);
  await fillPanel(page, 'Asha Rao', testCards.approved, '122099', '123');
  await page.getByTestId('btn-confirmTender').click();
  await pressPlaceOrder(page);
  await gatewayOf(page).getByText('BillDesk').last().waitFor();
  // Read while the gateway's page is open, when the number has just been passed on and a leftover
  // would be found. Stores, history state and address are joined into one text, so a single search
  // covers them.
  const kept = await page.evaluate(() =>
    JSON.stringify([localStorage, sessionStorage, history.state, location.href]),
  );
  assert.ok(!kept.includes(testCards.approved));
  await answerGateway(page);
  assert.equal((await onlyCharge(here)).card?.maskedCardNumber, '411111XXXXXX1111');
});

test('India: a card page whose gateway is down ends as a failed payment, and the next try pays', async () => {
  const here = await memberAtCheckout('IN101');
  const { page, server } = here;
  // This is the server's own list, not a copy. Faults therefore work as soon as they are pushed,
  // and the list must be emptied in place; assigning a new array would change nothing for the
  // server.
  const faults = server.memory.of(newFaults);
  await addPaymentMethod(page);
  await chooseTender(page, /Credit/);
  await fillPanel(page, 'Asha Rao', testCards.approved, '122099', '123');
  await page.getByTestId('btn-confirmTender').click();
  // The two rounds break different stages: first the gateway's script does not load, then the
  // request to pay fails. Each fault is removed before the next round, or the second would stop at
  // the script again.
  for (const match of ['bdci.payment.js', 'billdesk/pay']) {
    faults.push({ match, status: 503 });
    await pressPlaceOrder(page);
    await page.getByText(/could not take your payment/).waitFor();
    faults.length = 0;
  }
  await pressPlaceOrder(page);
  await answerGateway(page);
  await onlyCharge(here);
});

test('India: who closes the bank’s page after approving is led to the order, though it still reads as unpaid', async () => {
  // The visit is made by hand because `memberAtCheckout` cannot pass on `otherManners`. The total
  // must therefore be read here too, before the order is placed.
  const here = await visit({
    tenant: 'in',
    otherManners: ['lateReads'],
    path: menuOfStore('IN101'),
  });
  const { page } = here;
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page, 'in');
  await addPaymentMethod(page);
  await chooseTender(page, /UPI/);
  await page.getByTestId('btn-confirmTender').click();
  const total = await totalAtCheckout(page);
  await pressPlaceOrder(page);
  // Approve first, close second: the payment has succeeded by the time the page is closed, but the
  // reads still lag behind, so the app has to wait instead of calling it failed.
  const approve = await approvalOf(here);
  await approve();
  await page.getByTestId('btn-closePayment').click();
  await page.getByText('finding out whether your payment went through').waitFor();
  await onlyCharge({ ...here, total });
});

test('South Africa: a payment that arrives after the member’s session has ended pays for the guest’s cart', async () => {
  const here = await memberAtCheckout('ZA101');
  const { page } = here;
  await page.getByText('At the counter').last().click();
  await addPaymentMethod(page);
  await chooseTender(page, /card/i);
  await pressPlaceOrder(page);
  // Taken before the session ends, because the gateway's page is gone once the guest is at the
  // cart.
  const approve = await approvalOf(here);
  await endSession(here);
  await page.getByText('Continue as guest').click();
  await page.getByText('View cart').last().click();
  await addOnsClose(page).click();
  await pressCheckout(page);
  await page.getByText('Continue as a guest').waitFor();

  // The approval arrives while the guest is asked how to go on. Going back and pressing checkout
  // again must then lead to the paid order; paying anew would leave two charges.
  await approve();
  await page.goBack();
  await pressCheckout(page);
  await onlyCharge(here);
});

test('India: a notification above the bank’s page keeps neither page nor payment from their end', async () => {
  const here = await memberAtCheckout('IN101');
  const { page } = here;
  await addPaymentMethod(page);
  await chooseTender(page, /UPI/);
  await page.getByTestId('btn-confirmTender').click();
  /** The bank answers its own page, below the one that the notification opens. */
  const payBelowSurvey = async (answer: string) => {
    await pressPlaceOrder(page);
    const choice = gatewayOf(page).getByRole('button', { name: answer, exact: true });
    await choice.waitFor();
    // The element itself is kept, not a locator, so that the button can still be reached once the
    // survey's page lies above it.
    const button = await choice.elementHandle();
    const data = { type: 'survey', payload: { orderId: 'O1' } };
    await page.evaluate((it) => globalThis.__vynRecorder?.send('notifications', it), { data });
    await survey.waitFor();
    // Clicks inside the page. Playwright's own click would first wait until the button can be hit,
    // which the survey above it prevents.
    await button?.evaluate((it) => (it as HTMLElement).click());
    await page.getByTestId('btn-closePayment').waitFor({ state: 'detached' });
  };
  // Defined after the function that uses it, which works only because that function is first
  // called below this line.
  const survey = page.getByTestId('stars');
  await payBelowSurvey('Decline');
  // The bank's page has closed underneath, yet the survey must still stand. Only going back from
  // it uncovers the message about the declined payment.
  await survey.waitFor();
  await page.goBack();
  await page.getByText(/could not take your payment/).waitFor();
  await payBelowSurvey('Approve');
  await onlyCharge(here);
});

test('India: a wallet that takes its time is named as what is waited for', async () => {
  const { page } = await memberAtCheckout('IN101');
  await addPaymentMethod(page);
  await chooseTender(page, /Paytm/);
  await page.getByTestId('btn-confirmTender').click();
  await pressPlaceOrder(page);
  await answerGateway(page, 'Leave pending');
  await page.getByText('waiting for your wallet').waitFor();
});

test('India: a gift card pays once its balance covers the order, also after a second look at the list', async () => {
  const here = await memberAtCheckout('IN101');
  const { page, server, total } = here;
  // The test relies on the order of this list: the first card covers the platter, the second does
  // not.
  const [rich, nearlyEmpty] = giftCardsOf(server, 'in');
  // The number is copied now because the card is the server's live object, whose balance falls
  // when it pays. At the end it must be lower by exactly the order's total.
  const before = rich.balance;
  await addPaymentMethod(page);
  await chooseTender(page, /Gift/);
  await fillPanel(page, nearlyEmpty.number, SAMPLE_PIN);
  await page.getByTestId('btn-checkBalance').click();
  await page.getByText('The balance does not cover this order.').waitFor();
  assert.ok(await page.getByTestId('btn-confirmTender').isDisabled());
  await page.getByTestId('btn-resetGiftCard').click();
  await fillPanel(page, rich.number, SAMPLE_PIN);
  await page.getByTestId('btn-checkBalance').click();
  await page.getByTestId('btn-confirmTender').click();
  // The list is opened again and confirmed without another balance check, so the card that was
  // checked before has to be remembered.
  await page.getByTestId('btn-changePaymentMethod').click();
  await page.getByTestId('btn-confirmTender').click();
  await pressPlaceOrder(page);
  await onlyCharge(here);
  assert.equal(rich.balance, before - total);
});

test('Japan: after the preselected saved card is declined, the card that is typed is the one that pays', async () => {
  const here = await memberAtCheckout('JP101');
  const { page } = here;
  await addPaymentMethod(page);
  // Waiting for the checked radio makes sure that the saved card is what the next press pays with.
  await page.getByRole('radio', { name: /4111/, checked: true }).waitFor();
  await pressPlaceOrder(page);
  await page.getByTestId('btn-closePayment').click();
  await page.getByText('請求は発生していません').waitFor();
  await pressPlaceOrder(page);
  await answerGateway(page, 'Decline');
  await chooseTender(page, /クレジット/);
  await fillPanel(page, 'Ann Lee', testCards.challenged, '1299', '123');
  // The typed card must replace the saved one that was chosen at first. The masked number at the
  // end tells them apart: the saved card starts with 4111, the typed one ends in 0028.
  await pressPlaceOrder(page);
  await answerGateway(page);
  await answerGateway(page, 'Pass the check');
  assert.equal((await onlyCharge(here)).card?.maskedCardNumber, '400000XXXXXX0028');
});

test('Japan: a chosen card that is deleted pays nothing, and the member’s own gift card does', async () => {
  const here = await memberAtCheckout('JP101');
  const { page, server, total } = here;
  const own = giftCardsOf(server, 'jp').at(-1)!;
  const before = own.balance;
  await addPaymentMethod(page);
  await page.getByRole('radio', { name: /4111/, checked: true }).waitFor();
  await page.getByTestId('btn-deleteCard').first().click();
  await page.getByTestId('btn-modalSubmit').click();
  await page.getByText('カードを削除しました。').waitFor();
  // Deleting the chosen card must leave no choice behind; otherwise the order could still be
  // placed with a card that is gone.
  assert.ok(await page.getByTestId('btn-placeOrder').isDisabled());
  await chooseTender(page, /ギフト/);
  await pressPlaceOrder(page);
  await onlyCharge(here);
  assert.equal(own.balance, before - total);
});

test('Thailand: the bank’s card page opens without moving the ways below, and two presses pay once', async () => {
  const here = await memberAtCheckout('TH101');
  const { page, server } = here;
  // Resolves with the browser's request for the bank's script, which stays unanswered until
  // `continue`. The route is set before the card is chosen, so the panel can be measured while it
  // is still loading.
  const script = new Promise<Route>((hold) => void page.route('**/kbank/card.js', hold));
  await addPaymentMethod(page);
  await chooseTender(page, /บัตรเครดิต/);
  const panel = page.getByTestId('view-tenderPanel');
  const height = async () => (await panel.boundingBox())?.height ?? 0;
  const held = await script;
  const before = await height();
  await held.continue();
  await panel.getByRole('progressbar').waitFor({ state: 'detached' });
  // The height before and after loading may differ by less than 24 pixels, up or down. More would
  // push the ways to pay below from under the customer's finger.
  const growth = (await height()) - before;
  assert.ok(Math.abs(growth) < 24, `The ways below have moved by ${growth}`);
  const card = { name: 'Ann Lee', number: testCards.approved, expiry: '12/99', cvv: '123' };
  for (const [field, text] of Object.entries(card))
    await gatewayOf(page).locator(`#card-${field} input`).fill(text);
  await (await reachPlaceOrder(page)).dblclick();
  await onlyCharge(here);
  // Counts payments of every status. `onlyCharge` sees just the successful ones, so a second
  // payment that was merely begun would show up only here.
  assert.equal(server.memory.of(newPayments).size, 1);
});

test('a guest buys a gift card at the second try, and checks its balance', async () => {
  const { page, server, photograph } = await visit({ tenant: 'in', viewport: smallPhone });
  await openFromMore(page, 'Gift cards');
  const field = (name: string) => page.getByRole('textbox', { name }).filter({ visible: true });

  await page.getByRole('radio', { name: '₹500' }).waitFor();
  await photograph('gift-cards');
  await page.getByRole('radio', { name: '₹500' }).click();
  await field('Recipient’s email').fill('Friend@example.com');
  await field('Your full name').fill('Asha Rao');
  await field('Your email').fill('asha@example.com');
  await field('Your mobile number').fill('9876543210');
  await page.getByTestId('btn-continuePayment').click();
  await answerGateway(page, 'Decline');
  await page.getByText(/could not take your payment/).waitFor();
  await page.getByTestId('btn-continuePayment').click();
  await answerGateway(page);
  await page.getByText('Your gift is on its way').waitFor();
  await page.getByRole('button', { name: 'Buy another' }).click();

  // The address was typed as `Friend@`, and `includes` minds the case, so this also shows that the
  // card's note holds it in small letters.
  const [bought] = giftCardsOf(server, 'in').filter(({ note }) => note.includes('friend@'));
  await page.getByTestId('btn-openCheckBalance').click();
  await field('Gift card number').fill(bought.number);
  // A wrong PIN comes first. The right one is then typed into the same form, which must recover
  // from the error without being opened again.
  await field('PIN').fill('000001');
  await page.getByTestId('btn-checkBalance').click();
  await page.getByText('The number or the PIN is wrong.').waitFor();
  await field('PIN').fill(bought.pin);
  await page.getByTestId('btn-checkBalance').click();
  await page.getByText('Balance: ₹500').waitFor();
  await photograph('gift-card-balance');
});

/**
 * Fills in all that a purchase needs, leaving the optional message alone. The first amount is
 * ₹250, which a later test expects in the message. For the mobile number the test id marks the box
 * around the field, hence the inner `input`.
 */
async function fillGiftForm(page: Page) {
  await page.getByTestId('btn-giftAmount').first().click();
  await page.getByTestId('input-RecipientEmail').fill('friend@example.com');
  await page.getByTestId('input-BuyerName').fill('Asha Rao');
  await page.getByTestId('input-BuyerEmail').fill('asha@example.com');
  await page.getByTestId('input-BuyerMobileNumber').locator('input').fill('9876543210');
}

test('a gift card goes out with its corrected words, and who signs in before its end is known is warned', async () => {
  const { page, server, photograph } = await visit({ tenant: 'in' });
  const faults = server.memory.of(newFaults);
  const pay = () => page.getByTestId('btn-continuePayment').click();
  const wish = page.getByRole('textbox', { name: 'Message (optional)' });
  const warning = page.getByText('you may pay twice');
  await openFromMore(page, 'Gift cards');
  await fillGiftForm(page);
  await wish.fill('Happy birthday');
  await pay();
  await gatewayOf(page).getByText('Gift card').first().waitFor();
  await page.getByTestId('btn-closePayment').click();
  await wish.fill('Happy wedding');
  await pay();
  await gatewayOf(page).getByText('Gift card').first().waitFor();
  // Set before the payment is approved, so that the card is bought but the app cannot read the
  // purchase. It can then only warn that paying again may cost twice.
  faults.push({ match: 'giftcard-service/purchases', status: 503, times: 100 });
  await answerGateway(page);
  await warning.waitFor();
  faults.length = 0;
  const bought = giftCardsOf(server, 'in').filter(({ note }) => note.includes('friend@'));
  // The words follow the first ": " in the note. One entry proves both that the closed first try
  // bought nothing and that the second carried the corrected message.
  assert.deepEqual(
    bought.map(({ note }) => note.split(': ')[1]),
    ['Happy wedding'],
  );

  await page.getByTestId('btn-cancelGiftCard').click();
  await becomeMember(page);
  await openFromMore(page, 'Gift cards');
  await warning.waitFor();
  await fillGiftForm(page);
  // The warning has to outlast the sign-in and hold back the button, even with the form complete,
  // until the customer chooses to buy again.
  assert.ok(await page.getByTestId('btn-continuePayment').isDisabled());
  await photograph('gift-card-unknown');
  await page.getByTestId('btn-buyAgain').click();
  await pay();
  await gatewayOf(page).getByText('Gift card').first().waitFor();
});

test('a gift card is bought once, though its page is closed or loaded anew before it has told', async () => {
  const { page, server } = await visit({ tenant: 'in' });
  const faults = server.memory.of(newFaults);
  const bought = () => giftCardsOf(server, 'in').filter(({ note }) => note.includes('friend@'));
  await openFromMore(page, 'Gift cards');
  // `entries` pairs each way to leave with its index. After round 0 one card must exist, after
  // round 1 two: each round buys one, however it was left.
  for (const [place, leave] of [
    () => page.getByTestId('btn-closePayment').click(),
    () => page.reload(),
  ].entries()) {
    await fillGiftForm(page);
    await page.getByTestId('btn-continuePayment').click();
    // Listening starts before the answer is given and is awaited after it, since the request may
    // fail before `answerGateway` returns.
    const lost = page.waitForEvent('requestfailed');
    faults.push({ match: 'payments/answers', loseAnswer: true });
    await answerGateway(page);
    await lost;
    faults.length = 0;
    await leave();
    await page.getByText('Your gift is on its way').waitFor();
    assert.equal(bought().length, place + 1);
    await page.getByRole('button', { name: 'Buy another' }).click();
  }
});

test('a gift card that is approved late is told by its name until that was read, and never bought twice', async () => {
  const here = await visit({ tenant: 'in', otherManners: true });
  const { page, server } = here;
  const bought = () => giftCardsOf(server, 'in').filter(({ note }) => note.startsWith('bought'));
  const recipient = page.getByTestId('input-RecipientEmail');
  const pay = () => page.getByTestId('btn-continuePayment').click();
  const isTold = (name: string) => page.getByText(`₹250 for ${name}@example.com`).waitFor();
  const closeMessage = () => page.getByRole('button', { name: 'Buy another' }).click();
  await openFromMore(page, 'Gift cards');
  await fillGiftForm(page);
  await pay();
  const approveFriend = await approvalOf(here);
  await page.getByTestId('btn-closePayment').click();
  await recipient.fill('mother@example.com');
  // The friend's card is approved after the form was changed to the mother. The next press must
  // report the friend's purchase, start none for the mother, and leave her address in the form.
  await approveFriend();
  await pay();
  await isTold('friend');
  await closeMessage();
  assert.equal(await recipient.inputValue(), 'mother@example.com');

  await pay();
  await answerGateway(page);
  await isTold('mother');
  // A purchase already told is told again after a reload, until its message is closed. The count
  // of two then covers one card for the friend and one for the mother.
  await page.reload();
  await isTold('mother');
  await closeMessage();
  assert.equal(bought().length, 2);

  await fillGiftForm(page);
  await pay();
  const approveFormer = await approvalOf(here);
  await page.reload();
  await fillGiftForm(page);
  // The changed name makes this purchase differ from the one left open before the reload, so two
  // payments for the same friend are now under way.
  await page.getByTestId('input-BuyerName').fill('Asha R Rao');
  await pay();
  await gatewayOf(page).getByText('Gift card').first().waitFor();
  await approveFormer();
  await answerGateway(page);
  await isTold('friend');
  // Both payments were approved, yet the count rises only from two to three: the pair must end in
  // a single card.
  assert.equal(bought().length, 3);
});

test('a member who signs out while a gift card is being paid leaves no name, and buys it once', async () => {
  const here = await visit({ tenant: 'in' });
  const { page, server } = here;
  const openGiftCards = () => openFromMore(page, 'Gift cards');
  await becomeMember(page);
  await openGiftCards();
  await fillGiftForm(page);
  await page.getByTestId('btn-continuePayment').click();
  const approve = await approvalOf(here);
  await page.goto(`${here.address}/account`);
  await signOut(page);
  // Signing out must remove the friend's address from the browser's storage. The wait comes before
  // the approval, so the purchase ends when this browser no longer knows of it.
  await page.waitForFunction(() => !JSON.stringify(localStorage).includes('friend@'));
  await approve();

  await page.reload();
  await openGiftCards();
  await page.getByTestId('btn-cancelGiftCard').click();
  await becomeMember(page);
  await openGiftCards();
  // As a guest nothing of the purchase was left, but after signing in again the member is told of
  // it. The single card shows that no second one was bought.
  await page.getByText('Your gift is on its way').waitFor();
  const bought = giftCardsOf(server, 'in').filter(({ note }) => note.includes('friend@'));
  assert.equal(bought.length, 1);
});
