import assert from 'node:assert/strict';
import { test } from 'node:test';

import { allOrders } from '../backend/orders/book';
import { stateOfPayment } from '../backend/orders/payment';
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
import { addDish, menuOfStore } from './steps/menu';
import { control } from './steps/orders';
import { shown, startOrder } from './steps/orderType';
import { answerGateway } from './steps/payments';

async function atCheckout(
  storeId: string,
  orderType = 'pickup',
  viewport?: typeof smallPhone,
): Promise<Visit> {
  const tenant = storeId.slice(0, 2).toLowerCase();
  const here = await visit({
    tenant,
    path: menuOfStore(storeId, orderType),
    ...(viewport && { viewport }),
  });
  here.page.setDefaultTimeout(15000);
  await addDish(here.page, 'sharing-platter');
  await openCheckout(here.page);
  return here;
}

/** The basket has one order, paid once, with the amount that the screen showed. */
function paidOnce({ server }: Visit, total: number) {
  const orders = allOrders(server).filter(({ facts }) => facts.basketId);
  const paid = orders.map((kept) => [
    stateOfPayment(kept),
    kept.facts.total,
    kept.facts.paymentReferences?.length,
  ]);
  assert.deepEqual(paid, [['paid', total, 1]]);
  return orders[0].facts;
}

async function chooseWay({ page }: Visit, name: RegExp) {
  await addPaymentMethod(page);
  await page.getByTestId('btn-paymentOptions').filter({ hasText: name }).first().click();
}

test('Australia: a newcomer orders lunch by tapping alone', async () => {
  const here = await visit();
  const { page } = here;
  await startOrder(page);
  await addDish(page);
  await openCheckout(page);
  await here.photograph('checkout-au-guest');
  assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
  await signInAtCheckout(page);
  const total = await totalAtCheckout(page);
  await here.photograph('checkout-au-member');
  await payByCard(page);
  paidOnce(here, total);
  assert.deepEqual(here.problems, []);
});

test('Australia: after a reload, two presses and a lost answer, the order is paid once', async () => {
  const here = await atCheckout('AU101');
  const { page } = here;
  await signInAtCheckout(page);
  await page.reload();
  const total = await totalAtCheckout(page);
  await addPaymentMethod(page);
  await answerGateway(page);
  await control(here, 'faults', {
    match: 'POST /ordering/au/v1/payment-service',
    loseAnswer: true,
    status: 503,
    delayMs: 300,
    times: 1,
  });
  await shown(page, 'btn-placeOrder').dblclick();
  await progressPage(page).waitFor();
  paidOnce(here, total);
});

test('India: a guest is told what is wrong, and pays on the gateway’s page after closing it once', async () => {
  const here = await atCheckout('IN101', 'dine-in', smallPhone);
  const { page } = here;
  await page.getByTestId('input-fullName').fill('Asha Rao');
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
  await answerGateway(page, 'Decline');
  await page.getByTestId('view-checkoutError').waitFor();
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const { customer, tableNumber } = paidOnce(here, total);
  assert.deepEqual(
    [customer?.firstName, customer?.phoneNumber, tableNumber],
    ['Asha Rao', '9876543210', 12],
  );
});

test('Canada: a member pays a pickup on the gateway’s page', async () => {
  const here = await atCheckout('CA101');
  const { page } = here;
  await signInAtCheckout(page, 'ca');
  const total = await totalAtCheckout(page);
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
  await page.getByTestId('btn-sendCode').click();
  await page.getByTestId('otp-text-input').first().pressSequentially('1234');
  await page.getByTestId('submit_button_text').click();
  await page.getByTestId('btn-changePhone').waitFor();
  await page.getByTestId('pickup-method-card-curb-side').click();
  assert.ok(await shown(page, 'btn-addPaymentMethod').isDisabled());
  await page.getByTestId('input-carPlate').fill('AB-12 c');
  await here.photograph('checkout-za-pickup');
  const total = await totalAtCheckout(page);
  await chooseWay(here, /card/i);
  await pressPlaceOrder(page);
  await answerGateway(page);
  await progressPage(page).waitFor();
  const { collectionPoint, customer } = paidOnce(here, total);
  assert.deepEqual(
    [collectionPoint, customer?.phoneNumber],
    [{ name: 'curb-side', carNumber: 'AB12c' }, '0821234567'],
  );
});

for (const [country, storeId, phone] of [
  ['Japan', 'JP101', '09012345678'],
  ['Thailand', 'TH101', '0812345678'],
]) {
  test(`${country}: a guest orders to a table and pays at the counter`, async () => {
    const here = await atCheckout(storeId, 'dine-in');
    const { page } = here;
    await fillGuestForm(page, phone);
    await page.getByTestId('tableNumberInput').fill('7');
    await here.photograph(`checkout-${storeId}`);
    const total = await totalAtCheckout(page);
    await chooseWay(here, /cash|現金|เงินสด/i);
    await page.getByTestId('btn-editGuest').waitFor();
    await pressPlaceOrder(page);
    await progressPage(page).waitFor();
    const { customer, tableNumber } = paidOnce(here, total);
    assert.deepEqual([customer?.phoneNumber, tableNumber], [phone, '7']);
  });
}
