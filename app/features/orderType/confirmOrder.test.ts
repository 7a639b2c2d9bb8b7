/*
 * Runs confirmOrder against a real store and a fake back end, and checks that basket, order
 * context and answer agree after each outcome. Each test starts from a basket with food at the
 * store "old", made by confirming a first order, and then confirms another one. The cases cover
 * objections to lines, a refused time, replacing the cart, and several presses in a row.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { basketSubsystem } from '@/features/basket/store';
import { storesSubsystem } from '@/features/stores/store';
import { sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';

import { confirmOrder, type OrderWanted } from './confirmOrder';
import { ASAP } from './rules/timeChoice';

/**
 * In epoch seconds, two hours ahead, so that it is a scheduled time and not ASAP.
 */
const LATER = Math.floor(Date.now() / 1000) + 7200;
const order = (storeId: string, time: OrderWanted['time']) => ({
  store: sampleStore(storeId, { summary: sampleSummary() }),
  orderType: 'pickup',
  time,
});
/**
 * Without a second argument the basket is for now. Its service equals that of the orders here, so
 * the store is what differs between them.
 */
const basketAt = (storeId: string, futureDateTime = 0) => ({
  id: 'B1',
  store: { storeId },
  service: 'pickup',
  foodLines: [{ id: 'L1', quantity: 1, item: { id: 'fries', name: 'Fries' } }],
  requestedDateTime: { isForNow: !futureDateTime, futureDateTime },
});

/** An app with food at the store "old". The answers are found by the end of a request's address. */
async function withFood(answers: Record<string, FakeAnswer>) {
  const { store, rehydrated } = testStore([storesSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('za'));
  await settle();
  configureApi();
  // Fills in the caller's own object. The handler looks answers up at each request, so a test can
  // still replace one after this setup.
  answers.baskets ??= { body: basketAt('old') };
  // The key is the last part of the path without its query. A request that no test foresaw gets a
  // 500.
  const sent = fakeBackend(
    ({ url }) => answers[url.split('?')[0].split('/').at(-1)!] ?? { status: 500 },
  );
  await confirmOrder(store.dispatch, order('old', ASAP));
  // Drops the requests of the first order, so that a test sees just its own.
  sent.length = 0;
  return { store, sent, context: () => store.getState().storesReducer };
}

/**
 * The second error carries both results: its words become the message "No cheese here", and its
 * codes become the options M-12 and M-13.
 */
const lacksOption = {
  status: 409,
  body: { errorCode: 'BSIVE0003', errors: ['Not sold', 'No cheese here. M-12 M-13'] },
};

test.each([
  ['new', { ok: true, step: 'move' }, ['M-12', 'M-13']],
  ['old', { ok: false, message: 'No cheese here' }, []],
])(
  'after an objection to its lines the order follows a basket at "%s"',
  async (id, result, options) => {
    // The basket is read again under its id B1. If it is at "new", the move goes on and the
    // options are stored; if it is still at "old", confirmOrder returns before it writes the
    // context, so the options stay empty.
    const { store, context } = await withFood({
      'store-disposition-updated': lacksOption,
      B1: { body: basketAt(id) },
      'order-ready-datetime-updated': { body: basketAt(id) },
    });
    expect(await confirmOrder(store.dispatch, order('new', ASAP))).toMatchObject(result);
    expect(context().store.id).toBe(id);
    expect(store.getState().cartReducer.unavailableModifiersData?.unAvailableModifiers).toEqual(
      options,
    );
  },
);

test('a move whose time is refused fails, and the order says where and when the basket is', async () => {
  const { store, context } = await withFood({
    'store-disposition-updated': { body: basketAt('new') },
    'order-ready-datetime-updated': { status: 400, body: { errorCode: 'BSDE0013' } },
  });
  expect(await confirmOrder(store.dispatch, order('new', LATER))).toEqual({
    ok: false,
    errorCode: 'BSDE0013',
  });
  // The move has already happened, so the context takes the new store. Its time comes from the
  // basket, which is still for now, and not from the refused LATER.
  expect(context()).toMatchObject({ store: { id: 'new' }, fulfillment: { asap: true } });
});

test('food that may go stays until the new basket stands', async () => {
  const answers: Record<string, FakeAnswer> = {};
  const { store, sent, context } = await withFood(answers);
  // Agreeing to lose the food makes the step a creation, even though a basket exists.
  const wanted = { ...order('new', ASAP), clearsCart: true };
  answers.baskets = { status: 409, body: { errorCode: 'BSDE006' } };
  expect((await confirmOrder(store.dispatch, wanted)).ok).toBe(false);
  expect(store.getState().cartReducer.cartData.foodLines).toHaveLength(1);
  expect(context().store.id).toBe('old');

  answers.baskets = { body: { ...basketAt('new'), id: 'B2', foodLines: [] } };
  expect(await confirmOrder(store.dispatch, wanted)).toEqual({ ok: true, step: 'create' });
  expect(store.getState().cartReducer.cartData).toMatchObject({ id: 'B2', foodLines: [] });
  expect(context().store.id).toBe('new');
  // One POST for the refused creation and one for the accepted one: no separate request empties
  // the cart.
  expect(sent.map(({ method }) => method)).toEqual(['POST', 'POST']);
});

test('of several presses the last one wins, and those in between never begin', async () => {
  const moveTo = (id: string) => ({ body: basketAt(id) });
  const answers: Record<string, FakeAnswer> = {
    'store-disposition-updated': moveTo('b'),
    'order-ready-datetime-updated': moveTo('b'),
  };
  const { store, sent, context } = await withFood(answers);
  // All three are called before any turn can begin, so the first two are already overtaken when
  // theirs comes.
  const presses = ['a', 'b', 'c'].map((id) => confirmOrder(store.dispatch, order(id, ASAP)));
  const overtaken = { ok: false, isOvertaken: true };
  expect(await Promise.all(presses)).toEqual([overtaken, overtaken, { ok: true, step: 'move' }]);
  // The answers name the store "b", but the context takes its store from the confirmed order.
  expect(context().store.id).toBe('c');
  // Requests without a one-letter storeID in their body add nothing to the list.
  const stores = sent.flatMap(({ body }) => /"storeID":"(.)"/.exec(body ?? '')?.[1] ?? []);
  expect(stores.at(-1)).toBe('c');
  expect(stores).not.toContain('b');
});
