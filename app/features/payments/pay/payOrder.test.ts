import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import type { Order } from '@/records/order';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { setStoreHandle } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';

import { checkPaytmStatus, getDgftSavedCardDetails, resetPaymentStatus } from '../actions';
import { ask, currentState, send } from '../stateAccess';
import { paymentsSubsystem } from '../store';
import { payOrder } from './payOrder';

jest.mock('@/utils/customer/customerClaims', () => ({
  getCustomerInfoFromToken: () => ({ customerId: 'C1' }),
}));
jest.mock('../stateAccess', () => ({
  ...jest.requireActual('../stateAccess'),
  selectProvider: () => 'braintree',
}));

const way = { tenderType: 'credit-card', dropIn: { nonce: 'N', deviceData: '' } };
const order = { id: 'O1', total: 1200 } as Order;

beforeEach(() => {
  configureApi();
  setStoreHandle(testStore([paymentsSubsystem]).store);
});
afterEach(() => jest.useRealTimers());

test.each<[FakeAnswer, string]>([
  [{ body: { orderId: 'O1' } }, 'paid'],
  [{ status: 402, body: { orderId: 'O1' } }, 'failed'],
  [{ status: 500, body: { orderId: 'O1' } }, 'failed'],
  [{ answers: 'none' }, 'failed'],
])('a sale that is answered with %j ends as %s', async (answer, kind) => {
  const sent = fakeBackend(() => answer);
  expect(await payOrder(way, { placeOrder: async () => order })).toMatchObject({ kind });
  expect(sent).toHaveLength(1);
  expect(currentState().braintreePaymentReducer.transactionSaleLoading).toBe(false);
});

test.each([
  ['the checkout stops', undefined, 'cancelled'],
  ['the order is free', { ...order, isOrderWithoutPayment: true }, 'paid'],
])('no gateway is asked when %s', async (_name, placed, kind) => {
  const sent = fakeBackend(() => ({}));
  expect(await payOrder(way, { placeOrder: async () => placed })).toMatchObject({ kind });
  expect(sent).toEqual([]);
});

describe('a status poll', () => {
  const poll = (decidedAt: number) => {
    jest.useFakeTimers();
    const sent = fakeBackend(() => ({
      body: { status: sent.length === decidedAt ? 'success' : 'pending' },
    }));
    return { sent, answer: ask(checkPaytmStatus({ transactionId: 'T' })) };
  };

  test.each([
    [11, true],
    [12, false],
  ])('that is decided at request %i is heard: %s', async (decidedAt, ok) => {
    const { sent, answer } = poll(decidedAt);
    await jest.advanceTimersByTimeAsync(120_000);
    expect([(await answer).ok, sent.length]).toEqual([ok, 11]);
  });

  test('ends with the payment that it belongs to', async () => {
    const { sent, answer } = poll(3);
    await jest.advanceTimersByTimeAsync(1000);
    send(resetPaymentStatus());
    await jest.advanceTimersByTimeAsync(60_000);
    expect([(await answer).ok, sent.length]).toEqual([false, 1]);
  });
});

test('saved cards leave with the member, and a late answer does not bring them back', async () => {
  fakeBackend(() => ({ body: [{ cardId: 'a', cardNumber: '4111' }] }));
  const list = () => ask(getDgftSavedCardDetails({ customerId: 'C1' }));
  await list();
  expect(currentState().paymentsReducer.savedCardResponse).toHaveLength(1);
  const late = list();
  send({ type: RESET_CUSTOMER_INFO });
  await late;
  expect(currentState().paymentsReducer.savedCardResponse).toEqual([]);
});
