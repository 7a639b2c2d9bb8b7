/*
 * Tests the rules for orders: how long a guest's are kept, which answer becomes the followed one,
 * what counts as under way, which names are allowed and how basket lines are counted. The guest
 * tests use the storage mock with a fixed clock; the others mostly call plain functions with
 * tables of cases.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { initialState } from '@/config/tenants';
import type { BasketLine } from '@/records/basket';
import type { Order } from '@/records/order';
import { holdState } from '@/store/testing/holdState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { getPostOrderAccepted } from './actions/postOrder';
import { fetchGuestOrderStatus, keepGuestOrder } from './guests/refresh';
import { getGuestOrderById, getGuestOrders, saveGuestOrder } from './guests/store';
import { getFilteredActiveOrders } from './rules/activeOrders';
import { problemWithName } from './rules/favouriteName';
import { countDishes, createUtensilsLineItem, getTotalItemCount, nameOfLine } from './rules/lines';
import { wentThrough } from '@/utils/ordering/orderStatus';
import { postOrderReducer } from './slices/postOrderReducer';

const NOW = 1_800_000_000;
const order = (id: string, more: Partial<Order> = {}) =>
  ({ id, status: 'accepted', ...more }) as Order;

describe('the orders of a guest', () => {
  // Sets the clock to so many minutes after `NOW`; it does not add to an earlier call.
  const pass = (minutes: number) =>
    jest.spyOn(DayJsUtil, 'nowInEpoch').mockReturnValue(NOW + minutes * 60);
  const ids = async () => (await getGuestOrders()).map(({ id }) => id);
  beforeEach(async () => {
    await AsyncStorage.clear();
    pass(0);
  });
  afterEach(() => jest.mocked(DayJsUtil.nowInEpoch).mockRestore());

  test('saves at the same moment do not undo each other, and a finished order leaves', async () => {
    await Promise.all(['A', 'B', 'C'].map((id) => saveGuestOrder(order(id))));
    await saveGuestOrder(order('B', { status: 'Delivered' }));
    // All were saved at the same second. The list is reversed before its stable sort, so the last
    // one saved comes first.
    expect(await ids()).toEqual(['C', 'A']);
  });

  test('one is kept for a day from its first save or its time, whichever is later', async () => {
    await saveGuestOrder(order('now'));
    await saveGuestOrder(order('tomorrow', { fulfillmentDateTime: NOW + 86_400 }));
    pass(1439);
    // Saving again must keep the first timestamp. Otherwise this order would still be there a
    // minute later.
    await saveGuestOrder(order('now'));
    expect(await getGuestOrderById('now')).not.toBeNull();
    pass(1440);
    // The age of "now" is 86,400 seconds, no longer below a day. That of "tomorrow" counts from
    // its due time and is 0.
    expect(await ids()).toEqual(['tomorrow']);
  });

  test('a refresh that fails answers the kept order', async () => {
    await saveGuestOrder(order('A'));
    pass(70);
    // Calls the action's error callback at once, which makes the read fail.
    const dispatch = jest.fn((action) => action.errorCallback());
    const read = await fetchGuestOrderStatus('A', 'https://x/?PhoneNo=081&a=b', 'T', dispatch);
    // The number is cut from the address up to the next `&`, so the rest of the query stays out.
    expect(dispatch.mock.calls[0][0].payload).toMatchObject({ Email: '081', isBackground: true });
    expect(read?.id).toBe('A');
    expect(await ids()).toEqual(['A']);
  });

  test.each([
    ['in', ['A']],
    ['au', []],
  ] as const)('a new order in "%s" leaves on the device: %j', async (country, kept) => {
    holdState({ tenantReducer: initialState[country] });
    const dispatch = jest.fn((action) => action.errorCallback());
    // The read fails here as well, so whatever is on the device comes from the save made before
    // it.
    await keepGuestOrder(order('A'), 'T', dispatch);
    expect(await ids()).toEqual(kept);
  });
});

test('neither a late answer nor one in the background becomes the followed order', () => {
  const read = (orderId: string, isBackground = false) => ({
    tenantId: 'T',
    orderId,
    isBackground,
  });
  const answer = (id: string, isBackground = false) => ({
    type: 'POST_ORDER_ACCEPTED_SUCCESS',
    response: order(id),
    read: read(id, isBackground),
  });
  // A is asked for, then B; B answers, and A too late. C is asked for and answers in the
  // background. Asking for B once more must not clear it.
  const state = [
    ...[getPostOrderAccepted(read('A')), getPostOrderAccepted(read('B')), answer('B'), answer('A')],
    ...[getPostOrderAccepted(read('C', true)), answer('C', true), getPostOrderAccepted(read('B'))],
  ].reduce(postOrderReducer, postOrderReducer(undefined, { type: '' }));
  expect(state.orderAccepted.id).toBe('B');
});

// The last two rows differ only in whether a refusal counts, and that alone turns the result.
test.each([
  ['picked-up', false, true],
  ['checkedIn-prepared', false, true],
  ['accepted', true, false],
  ['sent-to-pos-failed', false, false],
  ['sent-to-pos-failed', true, true],
])('"%s", where a refusal counts: %s, went through: %s', (status, counts, expected) => {
  expect(wentThrough(status, counts)).toBe(expected);
});

// The bounds are tested one second apart. When all are followed, a pickup drops out once it is
// more than 10,800 seconds late. Catering must be due later than the lead time: "06:00:00" is
// 21,600 seconds, so 21,601 passes.
test.each([
  ['pickup', -10_800, true, true],
  ['pickup', -10_801, true, false],
  ['pickup', -10_801, false, true],
  ['dine-in', 0, false, false],
  ['catering', 21_601, false, true],
  ['catering', 21_600, false, false],
])('a %s due in %i s, following all: %s, is under way: %s', (service, seconds, all, expected) => {
  const orders = [order('A', { service, fulfillmentDateTime: NOW + seconds })];
  expect(getFilteredActiveOrders(orders, '06:00:00', all, NOW).length > 0).toBe(expected);
});

// "a!" is also too short, yet the message is about its form, so form is judged before length. "
// friday " clashes with "Friday" because spaces at the ends and case do not count.
test.each([
  ['', undefined],
  ['ab', 'favouriteNameLengthError'],
  ['a!', 'invalidMsg'],
  ["Mia's", 'cannotContainSpecialChar'],
  [' friday ', 'enterDifferentOrderName'],
  ['Friday 2', undefined],
])('the name "%s": %s', (name, expected) => {
  const isWellFormed = (text: string) => /^[\w ]*$/.test(text);
  expect(problemWithName(name, { isWellFormed, usedNames: ['Friday'] })).toBe(expected);
});

test('neither the bag nor a donation is a dish', () => {
  holdState({ tenantReducer: { carryBag: 'Paper Bag', addLumen: 'A Meal for Others' } });
  const lines = ['Burger', 'Fries', 'Cola', 'Paper Bag', 'A Meal for Others'].map(
    (name) => ({ quantity: 1, item: { name } }) as BasketLine,
  );
  expect(countDishes(lines)).toBe(3);
});

test.each([
  ['English', 'Ketchup', 'Burger', 'Fork', 'No Napkins'],
  ['Japanese', 'ケチャップ', 'バーガー', 'フォーク', '紙ナプキンなし'],
])('%s utensils are gathered in one line, and declined ones are not counted', (_, ...words) => {
  // `name` stays English in both rows and only the displayed `dname` changes, so the language must
  // not affect the counts.
  const lines = Object.entries({ Ketchup: 2, Burger: 1, Fork: 1, 'No Napkins': 1 }).map(
    ([name, quantity], place) =>
      ({ quantity, item: { name, dname: [{ value: words[place] }] } }) as BasketLine,
  );
  // Ketchup 2, burger 1 and fork 1 make 4; the declined napkins add nothing.
  expect(getTotalItemCount(lines)).toBe(4);
  expect(countDishes(lines)).toBe(1);
  // Ketchup 2 and fork 1 become the line of 3 accessories, after the burger.
  const shown = createUtensilsLineItem(lines).map((line) => `${line.quantity} ${nameOfLine(line)}`);
  expect(shown).toEqual([`1 ${words[1]}`, '3 accessories']);
});
