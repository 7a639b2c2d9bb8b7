/*
 * Runs `execFinishedProgress` against a small hand-made store and checks which page opens and what
 * is reported, emptied or noted. Analytics, addresses, basket and product are replaced, while the
 * notes about payments are the real ones. `finish` sets up one order, ends its wait and sums up
 * the effects in a string whose words have a fixed order. Storage is cleared between tests but not
 * between two calls of `finish`, so a second call meets what the first one left behind.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Store } from 'redux';

import { restOf } from '@/features/basket';
import { changePayment, notedPayment, rememberPayment } from '@/features/orders';
import { addWaitingLines } from '@/features/product';
import type { storeScheduleOrderInfoInStore } from '@/features/stores';
import type { Basket, LineRequest } from '@/records/basket';
import type { Order } from '@/records/order';
import navigation from '@/routes/navigation';
import { STORE_SCHEDULE_DATA } from '@/store/actionTypes';
import { setStoreHandle } from '@/store/handle';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import { execFinishedProgress } from './completion';
import { logOrderCompleted, logPurchaseEventAnalytics } from './purchaseEvents';

jest.mock('./purchaseEvents');
jest.mock('@/features/addresses', () => ({ addOrUpdateAddress: jest.fn() }));
jest.mock('@/features/basket', () => ({
  restOf: jest.fn(() => []),
  // A marker of its own, which the `dispatch` in `finish` recognises in order to empty the cart.
  resetCartReducer: () => ({ type: 'emptied' }),
  selectCart: ({ cartReducer }: RootState) => cartReducer,
}));
jest.mock('@/features/product', () => ({ addLines: jest.fn(), addWaitingLines: jest.fn() }));
// The rest of the module stays real; `tenantOption` alone is replaced, so that each case can
// switch one option on.
jest.mock('@/utils/sharedState', () => ({
  ...jest.requireActual('@/utils/sharedState'),
  tenantOption: jest.fn(),
}));

/**
 * Both strings must be spelt exactly as the path that `tenantOption` is asked for, because the
 * mock compares them whole.
 */
const STANDS = 'componentOptions.app.checkout.completeOrderOnPosFail';
const REPORTS = 'showOrderSummaryOnSentToPosFailed';

type Context = ReturnType<typeof storeScheduleOrderInfoInStore>;
const isOrder = (action: { type: string }): action is Context =>
  action.type === STORE_SCHEDULE_DATA;

/** The page that opens after the wait, and what else has happened. The cart holds the basket "B". */
async function finish(
  { service = 'pickup', ...more }: Partial<Order>,
  {
    option = '',
    madeOf = 'B',
    added,
  }: { option?: string; madeOf?: string; added?: LineRequest[] } = {},
) {
  // Forgets the calls of an earlier `finish` in the same test, which would otherwise show up as
  // "reported" or "bought" again. Return values that were queued before, as with
  // `mockReturnValueOnce`, survive this.
  jest.clearAllMocks();
  jest.mocked(tenantOption).mockImplementation((path, usual) => path === option || usual);
  jest.spyOn(navigation, 'navigate').mockImplementation();
  const open = jest.spyOn(navigation, 'navigateToPopup').mockImplementation();
  const state = {
    cartReducer: { cartData: { id: 'B' } as Partial<Basket> },
    appStateReducer: { userStatus: { loggedIn: true } },
    storesReducer: { disposition: service, store: { id: 'S' } },
  };
  // The state is changed in place, since the code under test reads the cart again after emptying
  // it.
  const dispatch = jest.fn(({ type }: { type: string }) => {
    if (type === 'emptied') state.cartReducer.cartData = {};
  });
  const store = { dispatch, getState: () => state } as unknown as Store<RootState>;
  setStoreHandle(store as never);
  const order = { id: 'A', service, foodLines: [], ...more } as Order;
  // With a `madeOf` other than "B" the note names a basket that the cart does not hold, and the
  // cart must then be left alone.
  await rememberPayment(madeOf, order);
  // This changes the note that the line before has written, so the two cannot be swapped.
  if (added) await changePayment(order.id, { more: added });
  await execFinishedProgress(store, order.id, order);
  const next = dispatch.mock.calls.map(([action]) => action).find(isOrder);
  // What did not happen gives 0, false or undefined, and the filter drops it: with no calls, `0 &&
  // 'reported'` is 0 and adds no word.
  return [
    open.mock.lastCall?.[0],
    jest.mocked(logOrderCompleted).mock.calls.length && 'reported',
    jest.mocked(logPurchaseEventAnalytics).mock.calls.length && 'bought',
    dispatch.mock.calls.some(([{ type }]) => type === 'emptied') && 'emptied',
    // The next order is for as soon as possible, and for no table.
    next?.payload[2].fulfillment.asap && next.details?.tableNumber === null && 'for-now',
  ]
    .filter(Boolean)
    .join(' ');
}

beforeEach(() => AsyncStorage.clear());

test.each([
  ['checkedIn-prepared', 'pickup', '', 'ModalPostOrderSummary reported bought emptied for-now'],
  ['out for delivery', 'delivery', '', 'ModalDeliveryTracking reported bought emptied for-now'],
  ['checkedIn', 'catering', '', 'ModalPostOrderSummaryCatering reported bought emptied for-now'],
  // An event is never for now.
  ['checkedIn', 'event', '', 'ModalPostOrderSummary reported bought emptied'],
  ['sent-to-pos-failed', 'pickup', '', 'ModalPostOrderError'],
  ['sent-to-pos-failed', 'pickup', STANDS, 'ModalPostOrderSummary reported bought emptied for-now'],
  ['sent-to-pos-failed', 'pickup', REPORTS, 'ModalPostOrderError reported'],
  ['payment-failed', 'pickup', REPORTS, 'ModalPostOrderError'],
  // Not settled yet: the cart is emptied, so that the next order gets another basket.
  ['accepted', 'pickup', REPORTS, 'ModalPostOrderError emptied for-now'],
  // Its customer may get the basket back, with its time and table.
  ['staged', 'pickup', REPORTS, 'ModalPostOrderError emptied'],
])('"%s" for a %s with the option "%s": %s', async (status, service, option, outcome) => {
  expect(await finish({ status, service }, { option })).toBe(outcome);
});

test('an order is completed once, and empties only its own basket', async () => {
  const placed = { status: 'sent-to-pos-completed' };
  const earlier = { madeOf: 'earlier' };
  expect(await finish(placed, earlier)).toBe('ModalPostOrderSummary reported bought');
  // The first call stored "A" as the last completed order, so this one is not new and reports
  // nothing. The page opens all the same.
  expect(await finish(placed, earlier)).toBe('ModalPostOrderSummary');
});

test('an order that was completed before the app ended still empties the cart, which had not been stored', async () => {
  const placed = { status: 'sent-to-pos-completed' };
  await finish(placed);
  // The order is no longer new, but its note still names basket "B", which is what the cart holds.
  // That is enough to empty it.
  expect(await finish(placed)).toBe('ModalPostOrderSummary emptied for-now');
});

test('what was added since waits for the next basket, which must not lead back to this order', async () => {
  const added = [{ Id: 'wrap', quantity: 1, modGrps: [] }];
  // It was meant for the time of this order.
  const outcome = await finish({ status: 'sent-to-pos-completed' }, { added });
  expect(outcome).toBe('ModalPostOrderSummary reported bought emptied');
  expect(addWaitingLines).toHaveBeenCalled();
  expect(await notedPayment('A')).toMatchObject({ isSeen: true, more: added });
});

test('what was added since is not lost with a basket that was given up before its order was known to be paid', async () => {
  const added = [{ Id: 'wrap', quantity: 1, modGrps: [] }];
  // Read once, when the staged order leaves its basket: the result is kept in the note as its
  // `rest`.
  jest.mocked(restOf).mockReturnValueOnce(added);
  await finish({ status: 'staged' });
  // Built by hand, because `finish` would write a fresh note and put basket "B" back. The cart
  // holds "next", so the added line can come from the note alone.
  const state = {
    cartReducer: { cartData: { id: 'next' } },
    appStateReducer: { userStatus: { loggedIn: true } },
  };
  const store = { dispatch: jest.fn(), getState: () => state } as unknown as Store<RootState>;
  const paid = { id: 'A', service: 'pickup', status: 'sent-to-pos-completed' } as Order;
  await execFinishedProgress(store, 'A', paid);
  expect(await notedPayment('A')).toMatchObject({ isSeen: true, more: added });
});
