/*
 * Presses the pay button against a real store, with a faked back end and gateway, and checks what
 * is charged, which page opens and what the customer is told. withBasket sets up the store, a
 * basket of 900 and a table of answers; a test changes those answers between presses to play a
 * refusal, a lost answer or a late read. mockCharge records the order ids that reach the gateway,
 * so its calls show what would have been paid. Module state in the steps, such as the last price
 * told, outlives a test, while the stored note of an order in payment is cleared before each.
 */
import { pause } from '@/auth/pause';
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { asyncStorageKeys } from '@/config/appConstants';
import { updateItemQuantityAction } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import { ordersInPaymentOf } from '@/features/orders';
import { ordersSubsystem } from '@/features/orders/store';
import type { payOrder } from '@/features/payments';
import { profileSubsystem } from '@/features/profile/store';
import { storesSubsystem } from '@/features/stores/store';
import type { Order } from '@/records/order';
import navigation from '@/routes/navigation';
import { BASKET_DETAILS_SUCCESS } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';
import { saveDataToAsync } from '@/utils/device/storage';

import { checkOrder } from './checks';
import { placeOrder } from './placeOrder';

/** The gateway: it is given the id of the order that it is to take money for. */
const mockCharge = jest.fn();

// Only checkOrder is replaced, and by default it finds nothing to stop for. checkPrice stays real,
// as the tests of dearer orders depend on it.
jest.mock('./checks', () => ({ ...jest.requireActual('./checks'), checkOrder: jest.fn() }));
// Pauses end at once, but the clock is real: endOfPayment then stops by its count of looks, not by
// the time gone by. The lengths asked for can still be read from the calls.
jest.mock('@/auth/pause', () => ({ pause: jest.fn() }));
jest.mock('@/platform/notifications', () => ({ pushMessaging: { getToken: async () => '' } }));
jest.mock('@/routes/navigation');
// The caller is "member" when the profile gives no id. The test of a guest's basket relies on this
// id being different from the basket's.
jest.mock('@/utils/customer/customerClaims', () => ({
  ...jest.requireActual('@/utils/customer/customerClaims'),
  getCustomerIdFromToken: () => 'member',
}));
// Keeps the contract that matters here: the order is placed first, and the gateway is reached only
// if there is one. A step that returns no order ends as cancelled, without a charge.
jest.mock('@/features/payments', () => ({
  payOrder: async (...[way, steps]: Parameters<typeof payOrder>) => {
    const order = await steps.placeOrder(way);
    return order ? mockCharge(order.id) : { kind: 'cancelled' };
  },
}));

/**
 * The total equals that of the basket, so the price check lets this order pass unless a test
 * raises it.
 */
const order = (status = 'staged') => ({ id: 'O1', basketId: 'B1', total: 900, status });
/**
 * A refusal carries an order with an id as well, so a test can tell whether the refusal itself is
 * heeded and not just a missing order.
 */
const reply = (isValid = true, status?: string): FakeAnswer => ({
  body: {
    order: order(status),
    basketValidationResult: { overAll: { status: isValid, message: 'Sold out' } },
  },
});
const declined = { kind: 'failed', message: 'Declined' };

/** Answers are found by the end of a request's address, and can be changed between presses. */
async function withBasket(tenant: string, customer?: { id: string }) {
  const { store, rehydrated } = testStore([
    storesSubsystem,
    basketSubsystem,
    ordersSubsystem,
    profileSubsystem,
  ]);
  await rehydrated;
  store.dispatch(getTenantConfig(tenant));
  const basket = { id: 'B1', service: 'pickup', total: 900, foodLines: [], customer };
  store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: basket } as never);
  await settle();
  configureApi();
  const answers: Record<string, FakeAnswer> = {
    orders: reply(),
    'order-validated': reply(),
    O1: { body: order() },
    B1: { body: basket },
  };
  // The query is cut off and the last part of the path is the key: an address ending in
  // orders/O1?x=1 finds O1. The table is read at each request, so a changed answer counts from the
  // next one, and an unlisted address gets a 404.
  fakeBackend(({ url }) => answers[url.split('?')[0].split('/').at(-1)!] ?? { status: 404 });
  const press = (placing?: Parameters<typeof placeOrder>[2]) =>
    placeOrder(store.dispatch, { tenderType: 'credit-card' }, placing);
  return { store, answers, press };
}

const opened = () => jest.mocked(navigation.navigateToPopup).mock.calls.map(([name]) => name);

beforeEach(async () => {
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but keeps their behaviour, so a decline set by one test
  // would reach the next if paying were not put back here.
  mockCharge.mockImplementation((orderId: string) => ({ kind: 'paid', orderId }));
  await saveDataToAsync(asyncStorageKeys.ORDER_IN_PAYMENT, null);
});

// Both presses start before either has finished. Below, the tests that change the answer to the
// validation run as "au", and most that change the answer to the creation as "in", so both ways to
// an order are covered here.
test.each(['au', 'in'])('two presses pay once in %s', async (tenant) => {
  const { press } = await withBasket(tenant);
  await Promise.all([press(), press()]);
  expect(mockCharge.mock.calls).toEqual([['O1']]);
  expect(opened()).toEqual(['ModalPostOrderLoading']);
});

test('a refused creation is not paid, although it has an id and an earlier one had succeeded', async () => {
  const { press, answers } = await withBasket('in');
  mockCharge.mockReturnValue(declined);
  await press();
  answers.orders = reply(false);
  // Other choices make another request, so the order in hand does not match and a new one is asked
  // for. The refusal then comes with the same id, O1, as the order that had succeeded.
  const other = { choices: { subscribed: false } };
  expect(await press(other)).toEqual({ stop: 'failed', message: 'Sold out' });
  expect(mockCharge).toHaveBeenCalledTimes(1);
});

test('nothing is paid while the earlier payment cannot be read, nor once it has gone through', async () => {
  const { press, answers, store } = await withBasket('au');
  mockCharge.mockReturnValue(declined);
  // The charge is declined, but the order cannot be read, so the decline alone proves nothing. The
  // customer hears that the payment is unknown, and the second press must stop for the same reason
  // without a charge.
  answers.O1 = { status: 503 };
  const unknown = await press();
  expect(unknown).toMatchObject({ stop: 'failed' });
  expect(unknown).not.toMatchObject({ message: 'Declined' });
  expect(await press()).toEqual(unknown);
  expect(opened()).toEqual([]);

  answers.O1 = { body: order('payment-pending') };
  await press();
  expect(opened()).toEqual(['ModalPostOrderLoading']);
  expect(mockCharge).toHaveBeenCalledTimes(1);
  // The failed reads may have raised an error for the app's pop-up. endCheckout clears it before
  // the progress page opens.
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

// The columns are the name, how the order reads when the basket is changed, whether that change
// goes through, the pages opened and the error code left behind.
test.each<[string, FakeAnswer, boolean, string[], string | undefined]>([
  ['stays, as long as nobody knows of its payment', { status: 503 }, false, [], 'unclearPayment'],
  [
    'stays, once its order may stand',
    { body: order('accepted') },
    false,
    ['ModalPostOrderLoading'],
    undefined,
  ],
  ['may be changed, if its order was not paid', { body: order() }, true, [], undefined],
])('what a basket holds %s', async (_, read, isOpen, pages, code) => {
  const { press, answers, store } = await withBasket('au');
  mockCharge.mockReturnValue(declined);
  answers.O1 = { status: 503 };
  // Leaves a payment whose outcome is unknown. Only after this does the order get the answer of
  // the row, so it is the change of quantity that has to look again.
  await press();
  answers.O1 = read;
  answers['quantity-updated'] = { body: { id: 'B1', foodLines: [{ id: 'L1', quantity: 2 }] } };
  const params = { basketId: 'B1', basketLineItemId: 'L1' };
  const more = updateItemQuantityAction({ tenantId: 'T', params }, { quantity: 2 });
  expect((await answerTo(store.dispatch, more)).ok).toBe(isOpen);
  expect(opened()).toEqual(pages);
  expect(store.getState().errorReducer.errorCode).toBe(code);
});

test('an order whose voucher failed does not stand: the customer tries again, as they are told', async () => {
  const { press, answers } = await withBasket('au');
  mockCharge.mockReturnValue(declined);
  // The status alone would count as paid. The failed voucher outweighs it, so the second press
  // charges again instead of opening the progress page.
  answers.O1 = { body: { ...order('accepted'), isWicodeFinaliseFailed: true } };
  await press();
  await press();
  expect(mockCharge).toHaveBeenCalledTimes(2);
});

test('an order that was paid on another device is followed, not paid', async () => {
  const { press, answers } = await withBasket('in');
  // The creation itself answers with an order that is already accepted, so this has to be noticed
  // before the gateway is reached.
  answers.orders = reply(true, 'accepted');
  await press();
  expect(mockCharge).not.toHaveBeenCalled();
  expect(opened()).toEqual(['ModalPostOrderLoading']);
});

test('a validation that the store refuses opens the error page, and no payment', async () => {
  const { press, answers } = await withBasket('au');
  answers['order-validated'] = reply(false);
  await press();
  expect(mockCharge).not.toHaveBeenCalled();
  expect(opened()).toEqual(['ModalPostOrderError']);
});

test('an order that costs more than was shown is paid only when the customer presses again', async () => {
  const { press, answers } = await withBasket('in');
  const dearer = { ...order(), total: 1100 };
  answers.orders = {
    body: { order: dearer, basketValidationResult: { overAll: { status: true, message: '' } } },
  };
  // 1100 is more than the 900 shown, so the first press stops and checkPrice remembers the basket
  // with that price. The second press finds the same key and goes through, although the price
  // shown has not changed.
  expect(await press()).toMatchObject({ stop: 'dearer' });
  expect(mockCharge).not.toHaveBeenCalled();
  expect(await press()).toBeUndefined();
  expect(mockCharge).toHaveBeenCalledTimes(1);
});

test('before a second try the first one has time to show in the order', async () => {
  const { press } = await withBasket('au');
  mockCharge.mockReturnValue(declined);
  await press();
  await press();
  const waits = jest.mocked(pause).mock.calls.map(([milliseconds]) => milliseconds);
  // lastTryShows asks for what is left of the read lag since the last payment ended, while each
  // pause between looks in endOfPayment is a third of that lag. The longest wait is therefore the
  // one before a try.
  expect(Math.max(...waits)).toBeGreaterThan(2000);
});

test('an order is held against its basket with the tip, which rises with it', async () => {
  const { press, answers } = await withBasket('in');
  const tip = { name: '10%', value: 10, calculatedValue: 90, isSelected: true };
  // The tip is 10%: 90 on the basket's 900, but 120 on this order's 1200.
  const dearer = {
    ...order(),
    total: 1200,
    driverTippingChargeOption: [{ ...tip, calculatedValue: 120 }],
  };
  answers.orders = {
    body: { order: dearer, basketValidationResult: { overAll: { status: true, message: '' } } },
  };
  // The page showed 1200 + 90 = 1290, but the order comes to 1200 + 120 = 1320, so it stops. With
  // 1320 shown, the next press has nothing dearer to tell.
  expect(await press({ choices: { tip }, total: 1290 })).toMatchObject({ stop: 'dearer' });
  expect(mockCharge).not.toHaveBeenCalled();
  await press({ choices: { tip }, total: 1320 });
  expect(mockCharge).toHaveBeenCalledTimes(1);
});

test('who turns back from the bank is told that nothing was charged', async () => {
  const { press } = await withBasket('in');
  mockCharge.mockReturnValue({ kind: 'cancelled' });
  const tell = jest.fn();
  // The press answers at once and the looking goes on behind it. Only when the order still reads
  // as unpaid at the end is the customer told, through onWait.
  expect(await press({ onWait: tell })).toEqual({ stop: 'findingOut', isAside: true });
  await settle(50);
  expect(tell.mock.calls).toEqual([[{ stop: 'failed', message: 'paymentCancelled' }]]);
});

test('a press while the app finds out about a closed page waits for that, and then pays', async () => {
  const { press } = await withBasket('th');
  mockCharge.mockReturnValueOnce({ kind: 'cancelled' });
  const tell = jest.fn();
  await press({ onWait: tell });
  // Comes without settling, so the first press is still finding out. The second takes over from
  // it, and the message about the cancelled payment must not appear over the new try.
  await press();
  expect(mockCharge).toHaveBeenCalledTimes(2);
  expect(tell).not.toHaveBeenCalled();
});

test('a step that throws says so, and the next press works', async () => {
  const { press } = await withBasket('au');
  jest.mocked(checkOrder).mockRejectedValueOnce(new Error('broken'));
  // The error becomes a stop for the customer instead of a rejected promise, and whatever holds
  // back a double press must be released, or the next press would do nothing.
  expect(await press()).toMatchObject({ stop: 'failed' });
  await press();
  expect(mockCharge).toHaveBeenCalledTimes(1);
});

test('a basket that a sign-in has left with the guest changes hands before its order is made', async () => {
  const { press, answers } = await withBasket('in', { id: 'guest' });
  // The request that hands the basket over ends in the member's id. While it fails, createOrder
  // returns before any order is asked for, so there is nothing to charge.
  answers.member = { status: 503 };
  expect(await press()).toMatchObject({ stop: 'failed' });
  expect(mockCharge).not.toHaveBeenCalled();

  answers.member = { body: { id: 'B1', total: 900, foodLines: [], customer: { id: 'member' } } };
  await press();
  expect(mockCharge.mock.calls).toEqual([['O1']]);
});

// In each row the first read shows the order as it was before, which may be old. The row in
// capitals holds because statuses are compared through statusWord: compared as they stand, STAGED
// would look like a change and end the search too early.
test.each<[string, string, Record<string, FakeAnswer>]>([
  ['the charge', 'in', {}],
  ['the validation', 'au', { 'order-validated': { status: 503 } }],
  ['a charge whose order is read in capitals', 'in', { O1: { body: order('STAGED') } }],
])('when the answer to %s is lost, an old read does not count', async (_, tenant, lost) => {
  const { press, answers } = await withBasket(tenant);
  mockCharge.mockReturnValue(declined);
  Object.assign(answers, lost);
  // The order turns accepted only once the app says that it is looking again. The single call
  // expected below shows that the very next read settled it.
  const onWait = jest.fn(() => {
    answers.O1 = { body: order('accepted') };
  });
  expect(await press({ onWait })).toBeUndefined();
  expect(onWait.mock.calls).toEqual([[{ stop: 'findingOut' }]]);
  expect(opened()).toEqual(['ModalPostOrderLoading']);
});

test('who has closed the bank’s page for the cart is led to an order that is read as paid only later', async () => {
  const { press, answers } = await withBasket('th');
  let isHere = true;
  mockCharge.mockImplementation(() => {
    isHere = false;
    return { kind: 'cancelled' };
  });
  // The order becomes accepted only in the second pause, so reads before that still find it
  // staged. By then isWanted says no, yet the customer must be led to the paid order all the same.
  jest
    .mocked(pause)
    .mockResolvedValueOnce()
    .mockImplementationOnce(async () => {
      answers.O1 = { body: order('accepted') };
    });
  await press({ isWanted: () => isHere });
  await settle(50);
  expect(opened()).toEqual(['ModalPostOrderLoading']);
});

/** Each call that places an order makes a new one. */
function makesNewOrders(answers: Record<string, FakeAnswer>, total = 900) {
  let count = 0;
  // A getter runs once for each request that ends in orders, giving O1, then O2 and so on, and
  // makes each readable under its own id. Reading answers.orders in a test would use up a number.
  // There is no setter, so the answer cannot be replaced by assignment afterwards.
  Object.defineProperty(answers, 'orders', {
    get() {
      const made = { ...order(), id: `O${(count += 1)}`, total };
      answers[made.id] = { body: made };
      return { body: { order: made, basketValidationResult: { overAll: { status: 'Valid' } } } };
    },
  });
}

test('what has not changed is paid by the order in hand, and no new one is made', async () => {
  const { press, answers } = await withBasket('in');
  makesNewOrders(answers);
  mockCharge.mockReturnValue({ kind: 'cancelled' });
  await press();
  await press();
  await press({ choices: { subscribed: false } });
  answers.O2 = { body: { ...order('payment-failed'), id: 'O2' } };
  await press({ choices: { subscribed: false } });
  // The second press repeats the first, so O1 is used again. Another choice changes the key and
  // makes O2. Once O2 reads as payment-failed it can no longer be paid, so the same choice makes
  // O3.
  expect(mockCharge.mock.calls.flat()).toEqual(['O1', 'O1', 'O2', 'O3']);
});

test('the order that the page shows is paid, unless another phone’s has ended it', async () => {
  const { press, answers } = await withBasket('ca');
  makesNewOrders(answers);
  answers.shown = { body: { ...order(), id: 'shown' } };
  const placing = { order: { ...order(), id: 'shown' } as unknown as Order };
  mockCharge.mockReturnValue(declined);
  await press(placing);
  expect((await ordersInPaymentOf('B1')).map(({ orderId }) => orderId)).toEqual(['shown']);
  answers.shown = { body: { ...order('cancelled'), id: 'shown' } };
  await press(placing);
  // O1 is the first number that the getter gives, so the press that paid the shown order has made
  // none of its own.
  expect((await ordersInPaymentOf('B1')).at(-1)?.orderId).toBe('O1');
});

test('a price that was told is agreed to, though the next press makes another order', async () => {
  const { press, answers } = await withBasket('in');
  makesNewOrders(answers, 1500);
  expect(await press()).toMatchObject({ stop: 'dearer' });
  await press();
  // Each press made its own order, O1 and then O2. The second is paid because checkPrice remembers
  // the basket and the price, 1500, but not the order's id.
  expect(mockCharge.mock.calls).toEqual([['O2']]);
});

test('after a refusal without a reason the customer reads what has changed', async () => {
  const { press, answers, store } = await withBasket('au');
  const change = { stop: 'changed' } as const;
  // checkOrder is asked twice within one press: it finds nothing before the validation, and the
  // change after the refusal. As the refusal brings no message, that change is what the customer
  // gets.
  jest.mocked(checkOrder).mockResolvedValueOnce(undefined).mockResolvedValueOnce(change);
  answers['order-validated'] = { status: 409, body: { errorCode: 'WRONG_AMOUNT' } };
  expect(await press()).toEqual(change);
  expect(store.getState().errorReducer.errorCode).toBeUndefined();
});

test('after a cancelled payment the next press may bring the basket along, until money can move', async () => {
  const { press, answers, store } = await withBasket('in');
  const foodLines = [{ id: 'L1', quantity: 2, item: { id: 'wrap' } }];
  answers['quantity-updated'] = { body: { id: 'B1', total: 900, foodLines } };
  const params = { basketId: 'B1', basketLineItemId: 'L1' };
  // Tries to change the basket and notes whether it was let through. It is called at two moments
  // of the second press, so the order of the notes matters.
  const change = async () => {
    const more = updateItemQuantityAction({ tenantId: 'T', params }, { quantity: 2 });
    changes.push((await answerTo(store.dispatch, more)).ok);
  };
  const changes: boolean[] = [];
  mockCharge.mockReturnValueOnce({ kind: 'cancelled' });
  await press();
  // Changes the basket during the check, and resolves to undefined so that the check stops
  // nothing. The earlier payment was cancelled, so the basket is open again here.
  jest.mocked(checkOrder).mockImplementationOnce(async () => void (await change()));
  mockCharge.mockImplementationOnce(async () => {
    await change();
    return { kind: 'cancelled' };
  });
  await press();
  // The change during the check goes through. The one during the charge is refused, as by then
  // rememberOrder has marked that money can move.
  expect(changes).toEqual([true, false]);
});
