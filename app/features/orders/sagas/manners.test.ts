/*
 * Runs order actions against a fake back end whose statuses and bodies differ from the usual ones.
 * `answerTo` dispatches an action and gives its outcome, while the later checks read the store or
 * ask `paymentOf`. One store serves the whole run, so state that one test leaves behind is there
 * for the next.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { setStoreHandle } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';

import { addFavOrder, getOrderHistory } from '../actions/history';
import { createOrderAction, getPastOrderAction } from '../actions/order';
import { cancelPostOrder } from '../actions/postOrder';
import { rememberPayment } from '../unsettled/inPayment';
import { paymentOf } from '../unsettled/payment';
import { ordersSubsystem } from '../store';

/* What services may do otherwise than the development back end. */

const { store } = testStore([ordersSubsystem]);
const member = { customerId: 'M', tenantId: 'T' };
const paramData = { reason: 'default', channel: 'app', isRefundable: false };

beforeEach(() => {
  configureApi();
  setStoreHandle(store);
});

// The columns are action, status, body and whether the answer counts as success. A 201 with a list
// is a history, but a 200 with an object is not. The look-up fails on 204 even with a list,
// because its worker asks for status 200 as well.
test.each([
  ['a history', getOrderHistory(member, []), 201, [{ id: 'A', status: 'accepted' }], true],
  ['no history', getOrderHistory(member, []), 200, {}, false],
  ['a favourite', addFavOrder(member, { orderId: 'A', name: 'Lunch' }), 204, '', true],
  ['a cancellation', cancelPostOrder({ orderId: 'A', tenantId: 'T', paramData }), 202, '', true],
  [
    'a look-up, which has one status only',
    getPastOrderAction({ phoneNo: '1', orderNo: '2', emailId: 'a@b', tenantId: 'T' }),
    ...([204, [{ id: 'A' }], false] as const),
  ],
])('%s', async (_, action, status, body, ok) => {
  fakeBackend(() => ({ status, body }));
  expect((await answerTo(store.dispatch, action)).ok).toBe(ok);
});

// This reads what the cancellation in the table above has left in the store, so it cannot run
// alone or before it. That answer had an empty body, and the id `A` therefore comes from the
// request.
test('a cancellation is known by its order, whatever the answer holds', () => {
  expect(store.getState().postOrderReducer.cancelPostOrder).toEqual({ id: 'A' });
});

// The answer names no basket. `B` can reach the reducer just because the worker takes it from the
// request and adds it to the success action.
test('an order is known by the basket that it was asked for', async () => {
  const basketValidationResult = { overAll: { status: 'Valid' } };
  fakeBackend(() => ({ status: 201, body: { order: { id: 'A' }, basketValidationResult } }));
  await answerTo(store.dispatch, createOrderAction({ ...member, request: { basketId: 'B' } }));
  expect(store.getState().orderReducer.basketId).toBe('B');
});

// The position in `found` is the id of the order. One order that went through makes the payment
// `made`; a 503 leaves it `unknown`, even beside a failed one; `none` needs an answer for both.
test.each([
  ['made', ['sent-to-pos-completed', 'staged']],
  ['unknown', [503, 'payment-failed']],
  ['none', ['payment-failed', 'staged']],
])('where each try makes another order, the payment of a basket is %s by %j', async (is, found) => {
  fakeBackend(({ url }) => {
    const status = found[Number(/orders\/(\d)/.exec(url)?.[1])];
    // A number stands for a bare HTTP status without a body, a word for the status of an order
    // that was read.
    return typeof status === 'number'
      ? { status }
      : { body: { id: /orders\/(\d)/.exec(url)?.[1], status } };
  });
  await rememberPayment('B', { id: '0' } as Order);
  await rememberPayment('B', { id: '1' } as Order);
  expect((await paymentOf('B')).is).toBe(is);
  // Order 2 belongs to another basket, so the result for `B` must stay the same.
  await rememberPayment('of another', { id: '2' } as Order);
  expect((await paymentOf('B')).is).toBe(is);
});
