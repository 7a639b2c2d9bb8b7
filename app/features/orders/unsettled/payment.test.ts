/*
 * Plays through what happens to a payment after the customer has lost sight of its end: who is led
 * to the order, what Home shows, and when a note of the payment is changed or dropped. Most tests
 * start with `begin`, which wipes the storage and the mock counts, puts the basket "B" in the cart
 * and notes a payment for order "O". They then alter that note with `changePayment`, run one of
 * the lookups and count the popups or read the note again. A payment noted for "earlier" belongs
 * to a basket that is no longer in hand, one noted for "B" to the basket in the cart.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { noteOwnOrder } from '@/auth/ownOrders';
import { leavePaymentNotes } from '@/auth/paymentNotes';
import { pause } from '@/auth/pause';
import { basketSubsystem } from '@/features/basket/store';
import { storeScheduleOrderInfoInStore } from '@/features/stores';
import { storesSubsystem } from '@/features/stores/store';
import type { Order } from '@/records/order';
import navigation from '@/routes/navigation';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { whilePaying } from '@/store/paying';
import { settle, testStore } from '@/store/testing/testStore';
import { connectHelpers } from '@/utils/ports';

import type { ErrorPageParams } from '../pages';
import { ordersSubsystem } from '../store';
import {
  changePayment,
  newPace,
  notedPayment,
  type OrderInPayment,
  ordersInPayment,
  rememberPayment,
} from './inPayment';
import {
  leadFromHome,
  leavesBasketOpen,
  lookAtPayments,
  lookForPaidOrder,
  paymentOf,
} from './payment';
import { openFailedOrder, refreshUnsettled } from './steps';

// The mocked pause ends at once, so a second look follows the first without the read lag. Its call
// count also tells whether that second look was planned at all.
jest.mock('@/auth/pause', () => ({ pause: jest.fn() }));
jest.mock('@/routes/navigation');

const order = { id: 'O', total: 900, foodLines: [] as Order['foodLines'] } as Order;
/**
 * Counts since the last `begin`, which clears the mocks.
 */
const opened = () => jest.mocked(navigation.navigateToPopup).mock.calls.length;

/** The basket "B" is in the cart, and the order "O" reads as these, one after the other. */
async function begin(madeOf: string, ...statuses: string[]) {
  jest.clearAllMocks();
  await AsyncStorage.clear();
  configureApi();
  // The last status stays for good, so further reads repeat it. `statuses` is a rest parameter and
  // thus a fresh array: shifting it leaves the caller's `reads` whole, whose length is still
  // needed afterwards.
  fakeBackend(() => ({
    body: { id: 'O', status: statuses.length > 1 ? statuses.shift() : statuses[0] },
  }));
  const { store } = testStore([basketSubsystem, ordersSubsystem]);
  store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'B', foodLines: [] } });
  await rememberPayment(madeOf, order);
}

// The last column is the number of popups. With "staged" and then "accepted", the first look finds
// nothing paid, `leadLater` pauses once, and the second look opens the order: one popup, one
// pause. Where the second read is "payment-failed" there is the same pause but no popup.
test.each([
  ['the basket in the cart', 'B', ['accepted'], 1],
  ['a basket that another has replaced', 'earlier', ['sent-to-pos-completed'], 1],
  ['one, and reads lag behind', 'earlier', ['staged', 'accepted'], 1],
  ['one, and has come to nothing', 'earlier', ['staged', 'payment-failed'], 0],
])(
  'whoever has lost sight of a payment is led to its order: for %s',
  async (_, madeOf, reads, times) => {
    await begin(madeOf, ...reads);
    await lookForPaidOrder();
    // `lookForPaidOrder` does not wait for the later look, so that look needs time to end before
    // anything is counted.
    await settle(20);
    expect(opened()).toBe(times);
    expect(jest.mocked(pause).mock.calls.length).toBe(reads.length - 1);
  },
);

test('an order that the customer has seen leads to itself only while its food is in the cart', async () => {
  await begin('earlier', 'accepted');
  await changePayment('O', { isSeen: true });
  await lookForPaidOrder();
  expect(opened()).toBe(0);
  // A seen payment still counts if its basket is the one in hand. With "earlier" `openPayments`
  // leaves it out and nothing is read; with "B" it is back in and leads to the order.
  await changePayment('O', { basketId: 'B' });
  await lookForPaidOrder();
  expect(opened()).toBe(1);
});

test('who knows that the store has yet to answer is not interrupted when it does', async () => {
  await begin('earlier', 'accepted', 'sent-to-pos-completed');
  await changePayment('O', { isAwaited: true });
  // The first look leaves out an awaited order of another basket that is still being placed.
  // `leadLater` then finds only awaited payments and stops, so the second status is not even read.
  await lookForPaidOrder();
  await settle(20);
  expect(opened()).toBe(0);
});

test('what is added to a basket that turns out to be paid waits for the next one', async () => {
  await begin('B', 'accepted');
  const wrap = { Id: 'wrap', quantity: 1, modGrps: [] };
  expect(await leavesBasketOpen('B', () => [wrap])).toBe(false);
  // The cart still holds "B", or this call would return false before it noted anything. The second
  // dish has to join the first, not replace it.
  expect(await leavesBasketOpen('B', () => [wrap])).toBe(false);
  expect((await notedPayment('O'))?.more).toEqual([wrap, wrap]);
});

test('an order that the guest has taken to another phone is read with the number that they gave', async () => {
  await begin('B', '');
  connectHelpers({ authentication: () => ({ customerId: 'G', accessToken: 'token', email: '' }) });
  await noteOwnOrder({ ...order, customer: { id: 'G', phoneNumber: '0412' } }, true);
  // Only the address with the guest's number answers; any other read is refused with 403. The
  // answer has no dishes, so the empty `foodLines` expected below must be filled in on the way.
  fakeBackend(({ url }) =>
    url.includes('/0412/order-tracking-url')
      ? { body: { id: 'O', status: 'accepted' } }
      : { status: 403, body: { errorCode: 'NOT_YOURS' } },
  );
  expect(await paymentOf('B')).toMatchObject({ is: 'made', order: { foodLines: [] } });
});

test('while an earlier order is read slowly the customer goes on, and nothing is paid before it is known', async () => {
  await begin('earlier', 'accepted');
  const { fetch } = globalThis;
  let asked = 0;
  // Each request takes 12 seconds of the fake clock, four times the 3 seconds that a first look
  // waits.
  globalThis.fetch = async (...request) => {
    asked += 1;
    await settle(12_000);
    return fetch(...request);
  };
  jest.useFakeTimers();
  const goesOn = jest.fn();
  void lookForPaidOrder().then(goesOn);
  void lookAtPayments();
  await jest.advanceTimersByTimeAsync(100);
  // Both looks want order "O", and nobody is paying yet, so the second shares the read that the
  // first began.
  expect(asked).toBe(1);
  // The press needs an answer that is newer than itself.
  const look = whilePaying(() => lookAtPayments());
  // Past the patience of 3000 ms, but long before a read ends. The look of the press therefore
  // gives up with "unknown", which for another basket's order counts as "none" but makes the
  // result doubtful.
  await jest.advanceTimersByTimeAsync(3100);
  expect(goesOn).toHaveBeenCalled();
  expect(await look).toMatchObject({ payment: { is: 'none' }, isDoubtful: true });
  // A second look waits to the end, and takes over the read that the press began instead of asking
  // a third time.
  const second = lookAtPayments(true);
  await jest.advanceTimersByTimeAsync(13_000);
  jest.useRealTimers();
  expect((await second).payment.is).toBe('made');
  // Two requests: the one shared at the start and the one of the press. The popup comes from
  // `lookForPaidOrder`, which goes on in the background after the customer was let go.
  expect([asked, opened()]).toEqual([2, 1]);
});

test('a payment lasts from its beginning, however old its order is', async () => {
  await begin('earlier', 'staged', 'accepted');
  const orderingDateTime = Date.now() / 1000 - 7 * 60 * 60;
  // The order is seven hours old, its payment has just begun. Were the limit counted from the
  // order and already over, `tidy` would forget the payment at "staged", and the later "accepted"
  // would find nobody to lead.
  await rememberPayment('earlier', { ...order, orderingDateTime });
  await lookForPaidOrder();
  await settle(20);
  expect(opened()).toBe(1);
});

test('Home leads to an order that was paid unseen, as long as it is in front', async () => {
  await begin('earlier', 'accepted');
  let isInFront = true;
  const look = leadFromHome(() => isInFront, newPace());
  // The look has passed its first check by now and is reading. It has to ask again before it opens
  // anything, or the popup would cover another page.
  isInFront = false;
  await look;
  expect(opened()).toBe(0);
  isInFront = true;
  // This one stands at Home, and another is still unpaid.
  await changePayment('O', { order });
  await rememberPayment('another', { ...order, id: 'P' });
  fakeBackend(({ url }) => ({
    body: url.includes('/P') ? { id: 'P', status: 'staged' } : { id: 'O', status: 'accepted' },
  }));
  // "O" is left out because its note carries an `order`, and "P" is read but unpaid. A new pace
  // for each call keeps an earlier look from holding this one back.
  await leadFromHome(() => isInFront, newPace());
  expect(opened()).toBe(0);
  await changePayment('O', { order: undefined });
  await leadFromHome(() => isInFront, newPace());
  expect(opened()).toBe(1);
});

// Each row sets one part of the note that changes the outcome if signing out loses it. Without
// `isAwaited`, for example, "accepted" would count as "made" instead of "none"; without `until:
// 1`, the unpaid note would be kept instead of dropped.
test.each<[Partial<OrderInPayment>, FakeAnswer]>([
  [{}, { body: { id: 'O', status: 'accepted' } }],
  [{ basketId: 'B' }, { body: { id: 'O', status: 'staged' } }],
  [{ isSeen: true }, { body: { id: 'O', status: 'accepted' } }],
  [{ isAwaited: true }, { body: { id: 'O', status: 'accepted' } }],
  [{ isTold: true }, { status: 404, body: { errorCode: 'X' } }],
  [{ until: 1 }, { body: { id: 'O', status: 'staged' } }],
])('a member who signs out and in again is as safe from paying twice: %j', async (noted, read) => {
  connectHelpers({ authentication: () => ({ customerId: 'M' }) });
  const knowsAfter = async (signOut: () => unknown) => {
    await begin('earlier', '');
    fakeBackend(() => read);
    await changePayment('O', noted);
    await signOut();
    return [await lookAtPayments(), (await ordersInPayment.read()).length];
  };
  // The same steps without signing out give the measure. The number of notes left is compared too,
  // as a look may drop one.
  const expected = await knowsAfter(() => undefined);
  expect(await knowsAfter(() => leavePaymentNotes('M'))).toEqual(expected);
});

test('what has gone into the next basket while Home reads its order is not noted again', async () => {
  await begin('earlier', 'sent-to-pos-completed');
  const wrap = { Id: 'wrap', quantity: 1, modGrps: [] };
  await changePayment('O', { order, isAwaited: true, more: [wrap] });
  // Not awaited yet, so that the dishes can leave the note while the read is under way.
  // `refreshUnsettled` must merge only the new `order` into the note as it then is; writing back
  // its earlier copy would bring the wrap back.
  const look = refreshUnsettled(newPace());
  await changePayment('O', { more: [] });
  await look;
  expect(await notedPayment('O')).toMatchObject({
    order: { status: 'sent-to-pos-completed' },
    more: [],
  });
});

// Expected are the status shown at Home, `isSeen` and `mayFail`. A failure puts the order at Home
// as unseen, a cancellation or a sure success only ends the watch, and "processing" is still a
// guess, so the watch goes on.
test.each([
  ['payment-failed', ['payment-failed', false, false]],
  ['sent-to-pos-failed', ['sent-to-pos-failed', false, false]],
  ['cancelled', [undefined, true, false]],
  ['processing', [undefined, true, true]],
  ['sent-to-pos-completed', [undefined, true, false]],
])('Home watches an order that was only guessed to stand: %s', async (status, expected) => {
  await begin('earlier', status);
  await changePayment('O', { isSeen: true, mayFail: true });
  await refreshUnsettled(newPace());
  const { order: shown, isSeen, mayFail } = (await notedPayment('O')) ?? {};
  expect([shown?.status, isSeen, mayFail]).toEqual(expected);
});

test('whoever reads on its page that a payment has failed after all finds it at Home, too', async () => {
  await begin('earlier', 'payment-failed');
  await changePayment('O', { isSeen: true, mayFail: true });
  // The dispatch is needed only once the button of the error page is pressed, which nobody does
  // here.
  await openFailedOrder(jest.fn(), { ...order, status: 'payment-failed' });
  expect(opened()).toBe(1);
  // What they add to the basket that they get back counts, if the bank approves in the end.
  expect(await notedPayment('O')).toMatchObject({ order: { id: 'O' }, isSeen: false });
});

test.each([
  ['its time', { storeId: 'S' }, true],
  ['no time for an order that was set up elsewhere since', { storeId: 'T' }, false],
  ['its time, also where the basket does not say its store', null, true],
])(
  'an order that came to nothing brings its basket back, and with it %s',
  async (_, at, follows) => {
    await begin('earlier', 'payment-failed');
    // Replaces the store of `begin` by one that also holds the order context, which `followTime`
    // compares with the basket. The noted payment stays and still names "earlier".
    const { store } = testStore([basketSubsystem, ordersSubsystem, storesSubsystem]);
    const requestedDateTime = { isForNow: false, futureDateTime: 1_800_000_000 };
    const context = [
      { disposition: 'pickup' },
      { store: { id: 'S' } },
      { fulfillment: {} },
    ] as const;
    store.dispatch(storeScheduleOrderInfoInStore([...context, { geolocationResult: [] }]));
    const basket = { id: 'earlier', foodLines: [], service: 'pickup', store: at };
    fakeBackend(() => ({ body: { ...basket, requestedDateTime } }));
    await openFailedOrder(store.dispatch, { ...order, status: 'payment-failed' });
    const [, params] = jest.mocked(navigation.navigateToPopup).mock.lastCall ?? [];
    // Presses the button of the error page. It starts `takeBasketBack` without handing out its
    // promise, hence the wait that follows.
    (params as ErrorPageParams).navigateToBack?.();
    await settle(20);
    const { cartReducer, storesReducer } = store.getState();
    expect(cartReducer.cartData.id).toBe('earlier');
    const time = storesReducer.fulfillment.scheduled?.time;
    // The basket is back in all three cases, only its time depends on the store: "S" matches the
    // context, "T" does not, and a basket without a store is taken to be at the one in the
    // context.
    expect(time === requestedDateTime.futureDateTime).toBe(follows);
  },
);

test('Home looks at a payment less and less often, also after a pause', () => {
  const kept = { orderId: 'O', basketId: 'B', since: 1_000_000 };
  const looksAt = (ages: number[], more: Partial<OrderInPayment> = {}) => {
    // A pace remembers its looks, so each series gets its own and has to run through its ages in
    // ascending order.
    const isDue = newPace();
    return ages.filter((age) => {
      jest.setSystemTime((kept.since + age) * 1000);
      return isDue({ ...kept, ...more });
    });
  };
  // One tick every 15 seconds, without the end: from 5 to 80 gives 5, 20, 35, 50 and 65.
  const ticks = (from: number, to: number) =>
    Array.from({ length: (to - from) / 15 }, (_, tick) => from + tick * 15);
  jest.useFakeTimers();
  expect(looksAt(ticks(5, 80))).toEqual([5, 20, 35, 50, 65]);
  expect(looksAt(ticks(0, 600)).length).toBeLessThan(16);
  // Six hours hold 1440 ticks, of which fewer than 35 may lead to a read.
  expect(looksAt(ticks(0, 6 * 3600)).length).toBeLessThan(35);
  // The app was closed or the phone slept: the first tick looks.
  expect(looksAt([600, 615, 1200, 1215])).toEqual([600, 1200]);
  // What it shows of an order is never older than a minute, until the order is over.
  expect(looksAt(ticks(1200, 1350), { order })).toEqual([1200, 1245, 1290, 1335]);
  expect(looksAt(ticks(1200, 1350), { order: { ...order, status: 'cancelled' } })).toEqual([1200]);
  jest.useRealTimers();
});
