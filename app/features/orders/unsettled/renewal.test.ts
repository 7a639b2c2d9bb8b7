/*
 * Checks what becomes of the cart when the back end no longer knows its basket although a payment
 * was noted for it. Each test puts a basket in the cart, notes order "O" for it and then reads the
 * basket, which is answered with 404. The state of the order decides whether a new basket takes
 * its place or the old one stays. The second test goes on from there and follows the noted payment
 * to the new basket.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { basketDetailsAction } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import type { Order } from '@/records/order';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { setStoreHandle } from '@/store/handle';
import { letMoneyMove, whilePaying } from '@/store/paying';
import { settle, testStore } from '@/store/testing/testStore';

import { ordersSubsystem } from '../store';
import { changePayment, rememberPayment } from './inPayment';
import { lookAtPayments, paymentOf } from './payment';

const foodLines = [{ id: 'L', quantity: 1, item: { id: 'wrap' } }];

// The columns are how the order reads (a number is an HTTP status), whether money is moving, which
// basket the cart ends with, and how many lines it holds. One line is expected throughout: the
// dishes stay, whichever basket holds them.
test.each<[string | number, boolean, string | undefined, number]>([
  ['staged', false, 'new', 1],
  ['payment-failed', false, 'new', 1],
  // The order's page empties the cart: what was added since goes into the next one.
  ['accepted', false, 'old', 1],
  ['first read as staged and then as accepted', false, 'old', 1],
  // The bank's page is open, and its money may still arrive.
  ['staged', true, 'old', 1],
  // Nobody can say how it stands.
  [503, false, 'old', 1],
  // Nobody ever will: the next payment tells the customer.
  [404, false, 'new', 1],
])(
  'a basket that is refused while its order is %s (being paid: %s)',
  async (status, isPaying, id, lines) => {
    await AsyncStorage.clear();
    configureApi();
    const basketId = `old ${status} ${isPaying}`;
    // Turns the wording of the row into answers: "first read as staged and then as accepted" gives
    // "staged" and "accepted", a plain "staged" gives itself alone.
    const reads = String(status).replace('first read as ', '').split(' and then as ');
    fakeBackend(({ url }) => {
      if (url.includes('/orders/'))
        return typeof status === 'number'
          ? { status, body: { errorCode: 'X' } }
          : { body: { id: 'O', status: reads.length > 1 ? reads.shift() : reads[0] } };
      // The id contains spaces, so it stands encoded in the address. Any other basket request gets
      // the new basket.
      if (url.includes(encodeURI(basketId))) return { status: 404, body: { errorCode: 'X' } };
      return { body: { id: 'new', foodLines } };
    });
    const { store } = testStore([basketSubsystem, ordersSubsystem]);
    setStoreHandle(store);
    // As if the basket was answered long ago: just after a change, a read may only be late.
    const longAgo = jest.spyOn(Date, 'now').mockReturnValue(1);
    store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: basketId, foodLines } });
    // The payment has to be noted at the real time, since it lasts from its beginning and would
    // otherwise be long over.
    longAgo.mockRestore();
    await rememberPayment(basketId, { id: 'O' } as Order);

    const read = () => answerTo(store.dispatch, basketDetailsAction({ tenantId: 'T', basketId }));
    // While money moves, `paymentOf` says "unknown" without reading the order. That is why
    // "staged" keeps the old basket here and gives way to a new one in the first row.
    const readWhileCharged = () => {
      letMoneyMove(true);
      return read();
    };
    // The fake clock also runs along with the real one, so `settle` ends by itself, and longer
    // waits are skipped in one jump.
    jest.useFakeTimers({ advanceTimers: true });
    const answer = isPaying ? whilePaying(readWhileCharged) : read();
    await settle(20);
    await jest.advanceTimersByTimeAsync(3000);
    jest.useRealTimers();
    await answer;
    const { cartData } = store.getState().cartReducer;
    expect([cartData.id?.split(' ')[0], cartData.foodLines?.length ?? 0]).toEqual([id, lines]);
  },
);

test('a payment that arrives after the renewal pays for the new basket', async () => {
  await AsyncStorage.clear();
  configureApi();
  // The backend looks at this variable at each request, so a new value changes how the order reads
  // from then on.
  let order: { status?: number; body: object } = { body: { id: 'O', status: 'staged' } };
  fakeBackend(({ url }) => {
    if (url.includes('/orders/')) return order;
    if (url.includes('late')) return { status: 404, body: { errorCode: 'X' } };
    return { body: { id: 'new', foodLines } };
  });
  const { store } = testStore([basketSubsystem, ordersSubsystem]);
  setStoreHandle(store);
  store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'late', foodLines } });
  await rememberPayment('late', { id: 'O' } as Order);
  // A clock one minute ahead makes the basket's last change old enough, as the mocked `Date.now`
  // does in the test before.
  jest.useFakeTimers({ advanceTimers: true, now: Date.now() + 60_000 });
  const read = answerTo(store.dispatch, basketDetailsAction({ tenantId: 'T', basketId: 'late' }));
  await settle(20);
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  await read;

  expect(store.getState().cartReducer.cartData.id).toBe('new');
  // "O" was noted for "late" and is now found under "new", so the note has moved along. Without a
  // note the answer would be "none" with no order in it.
  expect(await paymentOf('new')).toMatchObject({ is: 'none', order: { id: 'O' } });
  order = { body: { id: 'O', status: 'accepted' } };
  expect(await paymentOf('new')).toMatchObject({ is: 'made', order: { id: 'O' } });
  // Forgotten by the back end, it must not keep the customer from paying for good.
  order = { status: 404, body: { errorCode: 'X' } };
  expect((await lookAtPayments()).payment.is).toBe('gone');
  // Once the customer has been told, `lookAtPayments` leaves out a payment that is "gone", and
  // with nothing else noted "none" remains.
  await changePayment('O', { isTold: true });
  expect((await lookAtPayments()).payment.is).toBe('none');
});
