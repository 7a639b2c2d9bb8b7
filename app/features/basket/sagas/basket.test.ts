/*
 * Drives the basket's sagas through a real test store against a fake back end. A test puts a
 * basket into the state, dispatches an action, waits for its outcome with `answerTo`, and then
 * looks at the basket held, the error code or the requests sent. The fakes differ in what they
 * lose, refuse or have forgotten, so that the tests cover lost answers, baskets that must be made
 * anew and changes that overlap. Device storage outlives a single store and is therefore emptied
 * between tests.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Action } from 'redux';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { registerTokenProvider } from '@/api/tokenProvider';
import { orderReadyDateTimeUpdate } from '@/features/stores';
import type { NewBasket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';
import { connectHelpers } from '@/utils/ports';

import * as actions from '../actions';
import { basketSubsystem } from '../store';

const ofBasket = { tenantId: 'T', basketId: 'B' };
/**
 * These lines have an id but no item, so they do not count as the dish of an addition when
 * `addOnce` compares quantities.
 */
const basketOf = (...ids: string[]) => ({ id: 'B', foodLines: ids.map((id) => ({ id })) });
const add = (Id: string) =>
  actions.addItemToCartAction({ tenantId: 'T', params: { basketId: 'B' } }, [{ Id, quantity: 1 }]);

/**
 * Basket B reaches the state by a success action, without a request, so `sent` starts empty.
 * `held` is a function because it has to read the state after the changes, not at setup.
 */
function holdingBasket(answer: Parameters<typeof fakeBackend>[0]) {
  const sent = fakeBackend(answer);
  const { store } = testStore([basketSubsystem]);
  store.dispatch({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: basketOf('old') });
  return { store, sent, held: () => store.getState().cartReducer.cartData };
}

beforeEach(configureApi);
// `addOnce` notes in this storage which lines are on their way. A note left by one test would make
// an equal addition in the next begin with a read instead of sending its lines.
afterEach(() => AsyncStorage.clear());

const read = actions.basketDetailsAction(ofBasket);
/**
 * The body matters as well as the status: for an addition, a 4xx counts as the back end's own no
 * when a response comes with it.
 */
const refusal = { errorCode: 'X' };

// The last column tells whether basket B is still held. Of these failures the 403 alone drops it;
// a failed creation, too, leaves the earlier basket in place.
test.each<[string, { type: string }, FakeAnswer, boolean]>([
  ['a read without a network', read, { answers: 'none' }, true],
  ['a read that the back end fails', read, { status: 503, body: refusal }, true],
  [
    'a read of an unknown basket that the store renews for nobody',
    read,
    { status: 404, body: refusal },
    true,
  ],
  ["a read of somebody else's", read, { status: 403, body: refusal }, false],
  [
    'a failed removal',
    actions.removeLineItemAction({ ...ofBasket, basketLineItemId: 'old' }),
    { status: 500, body: refusal },
    true,
  ],
  [
    'a failed creation',
    actions.createBasketsAction({ tenantId: 'T', data: {} as NewBasket }),
    { status: 409, body: { errorCode: 'BSDE006' } },
    true,
  ],
  [
    'a failed hand-over',
    actions.updateCustomerID({ ...ofBasket, customerId: 'C' }),
    { status: 500, body: refusal },
    true,
  ],
])('after %s the basket is kept or forgotten', async (_, action, answer, isKept) => {
  const { store, held } = holdingBasket(() => answer);
  await answerTo(store.dispatch, action);
  expect(held().id).toBe(isKept ? 'B' : undefined);
});

describe('a line whose answer is lost', () => {
  /** A back end that does the work of every call, and answers none of those with these numbers. */
  function losing(...lost: number[]) {
    let quantity = 0;
    // The work is done before the answer is dropped, as when a network fails on the way back.
    // `sent.length` serves as the number of the current call, counted from 1, with reads and
    // additions in one sequence.
    const app = holdingBasket(({ method }) => {
      if (method === 'POST') quantity += 1;
      const foodLines = [{ id: 'L', quantity, item: { id: 'fries' } }];
      return lost.includes(app.sent.length)
        ? { answers: 'none' }
        : { body: { id: 'B', foodLines } };
    });
    const addFries = async () => (await answerTo(app.store.dispatch, add('fries'))).ok;
    return { ...app, addFries, quantity: () => quantity };
  }

  test('is found in the basket, and no error is told', async () => {
    // Call 1, the addition, is lost. Call 2 reads the basket and finds 1 of the dish where 0 were
    // held, which proves that the line arrived.
    const { addFries, held, store } = losing(1);
    expect(await addFries()).toBe(true);
    expect(held().foodLines).toMatchObject([{ quantity: 1 }]);
    expect(store.getState().errorReducer.errorCode).toBeUndefined();
  });

  test('is not doubled by further tries, while a second helping still goes in', async () => {
    const { addFries, quantity } = losing(1, 2, 3);
    // The first try loses its addition and the read after it. The second finds its note in storage
    // and reads first, but call 3 is lost too, so it fails without sending the line. The third
    // reads a quantity of 1 and succeeds, again without sending.
    expect([await addFries(), await addFries(), await addFries()]).toEqual([false, false, true]);
    expect(quantity()).toBe(1);
    // Success has removed the note and the held basket now has 1, so the same request counts as a
    // new wish and is sent.
    await addFries();
    expect(quantity()).toBe(2);
  });
});

const held = { id: 'old', quantity: 1, item: { id: 'fries' } };
const asDelivery = {
  service: 'delivery',
  requestedDateTime: { isForNow: true, futureDateTime: 0 },
};
/**
 * The flat and the coordinates are the same for both spellings of the street, so only the wording
 * of the second line differs.
 */
const at = (line: string) => ({
  addressLines: ['Flat 5', line],
  location: { latitude: -26.2, longitude: 28.05 },
});
const ofLine = { tenantId: 'T', params: { basketId: 'B', basketLineItemId: 'old' } };

// Each row pairs a change with what the basket shows when it is read afterwards; the flag tells
// whether that proves the change. The code counts as applied though the basket writes it without
// capitals and dash.
test.each<[string, { type: string }, object, boolean]>([
  ['a removal', actions.removeLineItemAction({ ...ofBasket, basketLineItemId: 'old' }), {}, true],
  [
    'a removal that did not come',
    actions.removeLineItemAction({ ...ofBasket, basketLineItemId: 'old' }),
    { foodLines: [held, { id: 'new' }] },
    false,
  ],
  [
    'a quantity',
    actions.updateItemQuantityAction(ofLine, { quantity: 2 }),
    { foodLines: [{ ...held, quantity: 2 }] },
    true,
  ],
  [
    'a code, typed in capitals',
    actions.applyCoupon(ofBasket, { couponCode: 'DEAL-1' }),
    { discountLines: [{ couponCode: 'deal1' }] },
    true,
  ],
  [
    'a time',
    orderReadyDateTimeUpdate({ ...ofLine, postBody: { isForNow: false, futureDateTime: 1800 } }),
    { requestedDateTime: { isForNow: false, futureDateTime: 1800 } },
    true,
  ],
  [
    'a move to an address that reads write shorter',
    actions.updateStoreWithDisposition({
      ...ofBasket,
      postBody: { ...asDelivery, storeID: 'S', deliveryAddress: at('48 Commissioner Street') },
    }),
    { ...asDelivery, store: { storeId: 'S' }, deliveryAddress: at('48 Commissioner St') },
    true,
  ],
  [
    'a donation',
    actions.addVynFoodDonationAction({ ...ofBasket, params: ofBasket }, { donationAmount: 200 }),
    { addlumenTotal: 200 },
    true,
  ],
])('%s without an answer is judged by the basket, which shows', async (_, change, read, isDone) => {
  // A row that names no `foodLines` gets an empty list, which is how the plain removal is seen to
  // have worked.
  const basket = { id: 'B', foodLines: [], ...read };
  const app = holdingBasket(({ method }) =>
    method === 'GET' ? { body: basket } : { answers: 'none' },
  );
  expect((await answerTo(app.store.dispatch, change)).ok).toBe(isDone);
  // The basket that was read is held in either case, even when it shows that the change did not
  // come about.
  expect(app.held()).toEqual(basket);
  // The fake sends no 404 here: this is the code that the app itself sets for a change that got no
  // answer and does not show.
  expect(app.store.getState().errorReducer.errorCode).toBe(isDone ? undefined : 404);
});

describe('a basket that the back end has forgotten', () => {
  /** A back end that knows only baskets made from now on, and has run out of these. */
  function forgetting(basketId: string, ...soldOut: string[]) {
    let lines: ({ id: string } & Record<string, unknown>)[] = [];
    const unknown = { status: 404, body: refusal };
    // Any address with the old id gets a 404, all others work on basket N. A missing body is read
    // as an empty list, and a body that is an object, not a list, adds no line.
    const app = holdingBasket(({ method, url, body = '[]' }) => {
      if (url.includes(`/${basketId}`)) return unknown;
      const [asked] = JSON.parse(body) instanceof Array ? JSON.parse(body) : [];
      if (soldOut.includes(asked?.Id)) return { status: 409, body: refusal };
      if (asked) {
        // Lines get new ids, "fries" becoming "new fries", so a change that names an old line id
        // succeeds only if it is carried over to the new line.
        const item = { id: asked.Id, name: asked.Id };
        lines = [...lines, { id: `new ${asked.Id}`, quantity: 1, item }];
      }
      if (method === 'DELETE') lines = lines.filter(({ id }) => !url.endsWith(encodeURI(id)));
      return { body: { id: 'N', foodLines: lines } };
    });
    const foodLines = ['fries', 'wrap'].map((id) => ({ id, quantity: 1, item: { id } }));
    app.store.dispatch({
      type: types.BASKET_DETAILS_SUCCESS,
      basketDetailsResponse: { id: basketId, foodLines },
    });
    const itemsHeld = () => app.held().foodLines?.map(({ item }) => item.id);
    return { ...app, itemsHeld, error: () => app.store.getState().errorReducer.errorCode };
  }
  test('is filled anew, and has the change; so have those that were asked for meanwhile', async () => {
    const { store, held, itemsHeld, error } = forgetting('F1');
    const ofBasket = { tenantId: 'T', basketId: 'F1' };
    const changes = [
      actions.addItemToCartAction({ tenantId: 'T', params: ofBasket }, [
        { Id: 'cola', quantity: 1 },
      ]),
      actions.removeLineItemAction({ ...ofBasket, basketLineItemId: 'fries' }),
    ];
    // Both changes are dispatched before either has an answer, and both name F1. The basket is
    // refilled with fries and wrap, gets the cola and loses the fries, which leaves wrap and cola.
    const outcomes = await Promise.all(changes.map((change) => answerTo(store.dispatch, change)));
    expect(outcomes.map(({ ok }) => ok)).toEqual([true, true]);
    expect([held().id, itemsHeld(), error()]).toEqual(['N', ['wrap', 'cola'], undefined]);
  });

  test('that held nothing makes room for the first dish', async () => {
    const { store, itemsHeld, error } = forgetting('F2');
    // This replaces the two dishes that `forgetting` has put into the state, so there is nothing
    // to refill.
    store.dispatch({ type: types.CREATE_BASKETS_SUCCESS, response: { id: 'F2', foodLines: [] } });
    const adding = { tenantId: 'T', params: { basketId: 'F2' } };
    const cola = actions.addItemToCartAction(adding, [{ Id: 'cola', quantity: 1 }]);
    expect((await answerTo(store.dispatch, cola)).ok).toBe(true);
    expect([itemsHeld(), error()]).toEqual([['cola'], undefined]);
  });

  // The columns are what is sold out, what is held at the end and what is told. If one dish can be
  // had, the basket is renewed with it; if none can, the old dishes stay and no error is set.
  test.each<[string[], string[], string | undefined]>([
    [['wrap'], ['fries'], 'cartRenewed'],
    // As in any other cart, the menu says so.
    [['fries', 'wrap'], ['fries', 'wrap'], undefined],
  ])('without %s holds %s, and the customer is told %s', async (soldOut, expected, told) => {
    const basketId = `F-${told}`;
    const { store, itemsHeld, error } = forgetting(basketId, ...soldOut);
    await answerTo(store.dispatch, actions.basketDetailsAction({ tenantId: 'T', basketId }));
    // The outcome of the read may come before the work that follows from it is done, so the state
    // is looked at only after that has settled.
    await settle();
    expect([itemsHeld(), error()]).toEqual([expected, told]);
  });

  test('keeps its dishes if only their napkins can be had', async () => {
    const { store, held, itemsHeld } = forgetting('F4', 'fries');
    const lineOf = (id: string) => ({ id, quantity: 1, item: { id, name: id } });
    // The napkin line can be had but the fries cannot. A renewed basket would hold no food at all,
    // so the old lines are expected to stay.
    const foodLines = ['fries', 'no napkins'].map(lineOf);
    store.dispatch({
      type: types.BASKET_DETAILS_SUCCESS,
      basketDetailsResponse: { ...held(), foodLines },
    });
    const read = actions.basketDetailsAction({ tenantId: 'T', basketId: 'F4' });
    await answerTo(store.dispatch, read);
    expect(itemsHeld()).toEqual(['fries', 'no napkins']);
  });

  // Unlike a mere read, which keeps dishes that are all sold out, an addition must go through: the
  // old dishes give way to the cola, and the customer is told.
  test('whose dishes cannot be had now does not keep another out', async () => {
    const { store, itemsHeld, error } = forgetting('F3', 'fries', 'wrap');
    const adding = { tenantId: 'T', params: { basketId: 'F3' } };
    const cola = actions.addItemToCartAction(adding, [{ Id: 'cola', quantity: 1 }]);
    expect((await answerTo(store.dispatch, cola)).ok).toBe(true);
    await settle();
    expect([itemsHeld(), error()]).toEqual([['cola'], 'cartRenewed']);
  });
});

describe('a forgotten basket whose store is closed', () => {
  const TOMORROW = 4_000_000_000;
  const ofBasket = { tenantId: 'T', basketId: 'C' };
  // Two are held, so a change to 3 asks for more and a change to 1 for less. While the store is
  // closed the first is refused with a message, and the second is carried out on the basket held.
  const fries = { id: 'L', quantity: 2, item: { id: 'fries' } };
  const quantityOf = (quantity: number) =>
    actions.updateItemQuantityAction(
      { tenantId: 'T', params: { basketId: 'C', basketLineItemId: 'L' } },
      { quantity },
    );

  test.each<[string, Action<string>, object[], string | undefined]>([
    ['is read', actions.basketDetailsAction(ofBasket), [fries], undefined],
    ['shall hold more', quantityOf(3), [fries], 'cartStoreClosed'],
    ['shall hold less', quantityOf(1), [{ ...fries, quantity: 1 }], undefined],
    ['is emptied', actions.removeAllItemAction(ofBasket), [], undefined],
    [
      'gets a time at which the store is open',
      orderReadyDateTimeUpdate({
        tenantId: 'T',
        params: { basketId: 'C' },
        postBody: { isForNow: false, futureDateTime: TOMORROW },
      }),
      [fries],
      undefined,
    ],
  ])('keeps its food when it %s', async (_, action, expected, told) => {
    // A new basket can be made only if the request carries the later time, which the fake finds by
    // its digits in the body. In the other four cases a creation is refused.
    const { store, held } = holdingBasket(({ url, body = '' }) => {
      if (url.includes('/C')) return { status: 404, body: refusal };
      if (url.endsWith('/baskets') && !body.includes(String(TOMORROW)))
        return { status: 409, body: { errorCode: 'BSDE006' } };
      return { body: { id: 'N', foodLines: [fries] } };
    });
    const basket = { id: 'C', foodLines: [fries] };
    store.dispatch({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: basket });
    await answerTo(store.dispatch, action);
    // An emptied basket may have no `foodLines` at all, which counts as an empty list here.
    expect(held().foodLines ?? []).toEqual(expected);
    expect(store.getState().errorReducer.errorCode).toBe(told);
  });
});

test("the app's first basket is for the customer whom its own token has made known", async () => {
  let customerId = '';
  connectHelpers({ authentication: () => ({ customerId }) });
  // The customer becomes known while the token is being fetched, after the action was dispatched.
  registerTokenProvider(() => ({
    checkAndGetAuthToken: async () => {
      await settle(5);
      customerId = 'G1';
      return 'token';
    },
    authTokens: {},
  }));
  const { store, sent } = holdingBasket(() => ({ body: basketOf() }));
  // The id is copied here while it is still empty. The request must therefore take it anew once
  // the token is there, or it would be sent without G1.
  const data = { storeId: 'S', customerId } as NewBasket;
  await answerTo(store.dispatch, actions.createBasketsAction({ tenantId: 'T', data }));
  // The helpers are shared by the whole module, so the customer is taken out again for the tests
  // that follow.
  connectHelpers({ authentication: () => ({}) });
  expect(JSON.parse(sent[0].body ?? '')).toEqual({ storeId: 'S', customerId: 'G1' });
});

test('of several new quantities of which the second fails, the first shows', async () => {
  const both = ['a', 'b'].map((basketLineItemId) => ({
    tenantId: 'T',
    params: { basketId: 'B', basketLineItemId },
    postBody: { quantity: 2 },
  }));
  // The address of line a is answered with a basket, that of line b with a 409. The outcome as a
  // whole is a failure, yet the basket from the first answer stays.
  const { store, held: basket } = holdingBasket(({ url }) =>
    url.includes('/a/') ? { body: basketOf('a', 'b') } : { status: 409, body: refusal },
  );
  const changed = await answerTo(store.dispatch, actions.bulkupdateItemQuantityAction(both));
  expect([changed.ok, basket()]).toEqual([false, basketOf('a', 'b')]);
});

test('two quick changes each get their own answer, and the later one stays', async () => {
  const answers = [basketOf('a'), basketOf('a', 'b')];
  // The answers are handed out in the order of the requests, so the test also fails if the second
  // change is sent first or gets the first one's answer.
  const { store, held } = holdingBasket(() => ({ body: answers.shift() }));
  const outcomes = await Promise.all(
    [add('a'), add('b')].map((action) => answerTo(store.dispatch, action)),
  );
  expect(outcomes.map(({ response }) => response)).toEqual([basketOf('a'), basketOf('a', 'b')]);
  expect(held()).toEqual(basketOf('a', 'b'));
});

test('a read that lags behind a change does not undo it', async () => {
  const { store, held } = holdingBasket(({ method }) => ({
    body: method === 'GET' ? basketOf('old') : basketOf('old', 'new'),
  }));
  await answerTo(store.dispatch, add('new'));
  // The read itself succeeds, but its older basket, without the new line, must not replace the one
  // that the addition brought.
  expect((await answerTo(store.dispatch, read)).ok).toBe(true);
  expect(held()).toEqual(basketOf('old', 'new'));
});

test('a yes without the basket counts, though reads show the change only later', async () => {
  const after = { id: 'B', foodLines: [{ id: 'L', quantity: 1, item: { id: 'new' } }] };
  // The 201 has no body, so the basket has to be read. The first read does not show the dish yet,
  // and the second does.
  const reads = [basketOf(), after];
  const { store, held } = holdingBasket(({ method }) =>
    method === 'GET' ? { body: reads.shift() } : { status: 201 },
  );
  jest.useFakeTimers({ advanceTimers: true });
  const outcome = answerTo(store.dispatch, add('new'));
  await settle(20);
  // This skips the wait between the reads. The clock is faked before the dispatch, so that the
  // timers started by the change belong to it.
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  expect((await outcome).ok).toBe(true);
  expect(held()).toEqual(after);
});

test('a change waits for the one before it', async () => {
  const { store, sent } = holdingBasket(() => ({ answers: 'never' }));
  jest.useFakeTimers({ advanceTimers: true });
  store.dispatch(add('a'));
  store.dispatch(add('b'));
  await settle(5);
  // The first addition stays open for good, so a second request here would mean that the queue
  // does not hold back the later change.
  expect(sent).toHaveLength(1);
  // From here on calls are answered, and running all timers lets the waiting work end before the
  // real clock returns.
  fakeBackend(() => ({ body: basketOf('b') }));
  await jest.runAllTimersAsync();
  jest.useRealTimers();
});

test('an answer does not bring back a basket that was forgotten meanwhile', async () => {
  const { store, held } = holdingBasket(() => ({ body: basketOf('a') }));
  const outcome = answerTo(store.dispatch, add('a'));
  // The basket is cleared before the answer can come. The late answer then counts as a failure and
  // leaves the state empty, though the back end did send a basket.
  store.dispatch(actions.cartClearReducer());
  expect((await outcome).ok).toBe(false);
  expect(held()).toEqual({});
});
