import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { Order } from '../../app/records/order';
import type { SampleOrder } from '../../backend/orders/sample';
import type { Visit } from '../harness';
import { insidesOf } from '../insides';
import { shown } from './sight';

/** Runtime keys with which the app soon gives up waiting for the store. */
export const shortWait = {
  ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS: '3',
  ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS: '1',
};

/** Changes something outside the app, as the control page does, such as an order. */
export const control = async ({ address }: Visit, path: string, body: object) => {
  const headers = { 'content-type': 'application/json' };
  const reply = await fetch(`${address}/__control/${path}`, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });
  assert.ok(reply.ok, `${path}: ${reply.status}`);
  return (await reply.json()) as Order;
};

/** Only a guest's token contains their id, and any request shows the token. */
async function customerIdOf({ page }: Visit): Promise<string> {
  const app = await insidesOf(page);
  const sent = page.waitForRequest(/orders\/none/);
  await app.evaluate(({ store }) => {
    const { tenantId } = store.getState().tenantReducer;
    store.dispatch({
      type: 'POST_ORDER_ACCEPTED',
      payload: { tenantId, orderId: 'none', isBackground: true },
    });
  });
  const [, claims] = (await sent).headers().authorization.split('.');
  return JSON.parse(Buffer.from(claims, 'base64url').toString()).sub;
}

/** Lets the back end create a paid order for the present customer, without a checkout. */
export const paidOrder = async (visit: Visit, order: SampleOrder): Promise<Order> =>
  control(visit, 'orders', { customerId: await customerIdOf(visit), ...order });

export async function openPopUp(
  { page }: Visit,
  screen: string,
  params: object = {},
): Promise<void> {
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }, opened) => navigation.navigate('PopUp', opened), {
    screen,
    params,
    initialRoute: screen,
  });
}

/** From a payment to the page that follows the order. */
export async function placeOrder(visit: Visit, order: SampleOrder): Promise<Order> {
  const placed = await paidOrder(visit, order);
  await openPopUp(visit, 'ModalPostOrderLoading', { orderId: placed.id });
  return placed;
}

/** On the page that finds an order. */
export async function fillLookup(page: Page, phone = '', order = '', email = ''): Promise<void> {
  await page.getByTestId('txt-phoneNo').fill(phone.replace(/\D/g, ''));
  await page.getByTestId('txt-orderNo').fill(order);
  await page.getByTestId('txt-emailId').fill(email);
}

/** Finds an order there by what its customer knows of it, which anybody may do. */
export async function findOrder(page: Page, { customer, posOrderId }: Order): Promise<void> {
  await fillLookup(page, customer?.phoneNumber, posOrderId, customer?.email);
  await shown(page, 'btn-lookupSubmit').click();
}
