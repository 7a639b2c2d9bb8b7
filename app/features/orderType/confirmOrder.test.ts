import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { basketSubsystem } from '@/features/basket/store';
import { storesSubsystem } from '@/features/stores/store';
import { sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';

import { confirmOrder, type OrderWanted } from './confirmOrder';
import { ASAP } from './rules/timeChoice';

const LATER = Math.floor(Date.now() / 1000) + 7200;
const order = (storeId: string, time: OrderWanted['time']) => ({
  store: sampleStore(storeId, { summary: sampleSummary() }),
  orderType: 'pickup',
  time,
});
const basketAt = (storeId: string, futureDateTime = 0) => ({
  id: 'B1',
  store: { storeId },
  service: 'pickup',
  foodLines: [{ id: 'L1', quantity: 1, item: { id: 'fries', name: 'Fries' } }],
  requestedDateTime: { isForNow: !futureDateTime, futureDateTime },
});

/** With food at the store "old". The answers go by the end of their address. */
async function withFood(answers: Record<string, FakeAnswer>) {
  const { store, rehydrated } = testStore([storesSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('za'));
  await settle();
  configureApi();
  const all: typeof answers = { baskets: { body: basketAt('old') }, ...answers };
  const sent = fakeBackend(
    ({ url }) => all[url.split('?')[0].split('/').at(-1)!] ?? { status: 500 },
  );
  await confirmOrder(store.dispatch, order('old', ASAP));
  sent.length = 0;
  return { store, sent, context: () => store.getState().storesReducer };
}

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
  expect(context()).toMatchObject({ store: { id: 'new' }, fulfillment: { asap: true } });
});

test('a cart that cannot be cleared stops the order', async () => {
  const { store, sent, context } = await withFood({ cleared: { status: 400, body: {} } });
  const result = await confirmOrder(store.dispatch, { ...order('new', ASAP), clearsCart: true });
  expect(result.ok).toBe(false);
  expect(sent.map(({ method }) => method)).toEqual(['DELETE']);
  expect(context().store.id).toBe('old');
});
