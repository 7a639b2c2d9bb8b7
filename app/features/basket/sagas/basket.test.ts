import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { basketSubsystem } from '../store';

const ofBasket = { tenantId: 'T', basketId: 'B' };
const basketOf = (...ids: string[]) => ({ id: 'B', foodLines: ids.map((id) => ({ id })) });
const add = (Id: string) =>
  actions.addItemToCartAction({ tenantId: 'T', params: { basketId: 'B' } }, [{ Id, quantity: 1 }]);

function holdingBasket(answer: Parameters<typeof fakeBackend>[0]) {
  const sent = fakeBackend(answer);
  const { store } = testStore([basketSubsystem]);
  store.dispatch({ type: types.CREATE_BASKETS_SUCCESS, response: basketOf('old') });
  return { store, sent, held: () => store.getState().cartReducer.cartData };
}

beforeEach(configureApi);

const read = actions.basketDetailsAction(ofBasket);
const refusal = { errorCode: 'X' };

test.each<[string, { type: string }, FakeAnswer, boolean]>([
  ['a read without a network', read, { answers: 'none' }, true],
  ['a read that the back end fails', read, { status: 503, body: refusal }, true],
  ['a read of an unknown basket', read, { status: 404, body: refusal }, false],
  ["a read of somebody else's", read, { status: 403, body: refusal }, false],
  [
    'a failed removal',
    actions.removeLineItemAction({ ...ofBasket, basketLineItemId: 'old' }),
    { status: 500, body: refusal },
    true,
  ],
  [
    'a failed creation',
    actions.createBasketsAction({ tenantId: 'T', data: {} }),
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
    const { addFries, held, store } = losing(1);
    expect(await addFries()).toBe(true);
    expect(held().foodLines).toMatchObject([{ quantity: 1 }]);
    expect(store.getState().errorReducer.errorCode).toBeUndefined();
  });

  test('is not doubled by further tries, while a second helping still goes in', async () => {
    const { addFries, quantity } = losing(1, 2, 3);
    expect([await addFries(), await addFries(), await addFries()]).toEqual([false, false, true]);
    expect(quantity()).toBe(1);
    await addFries();
    expect(quantity()).toBe(2);
  });
});

test('two quick changes each get their own answer, and the later one stays', async () => {
  const answers = [basketOf('a'), basketOf('a', 'b')];
  const { store, held } = holdingBasket(() => ({ body: answers.shift() }));
  const outcomes = await Promise.all(
    [add('a'), add('b')].map((action) => answerTo(store.dispatch, action)),
  );
  expect(outcomes.map(({ response }) => response)).toEqual([basketOf('a'), basketOf('a', 'b')]);
  expect(held()).toEqual(basketOf('a', 'b'));
});

test('a change waits for the one before it', async () => {
  const { store, sent } = holdingBasket(() => ({ answers: 'never' }));
  jest.useFakeTimers({ advanceTimers: true });
  store.dispatch(add('a'));
  store.dispatch(add('b'));
  await settle(5);
  expect(sent).toHaveLength(1);
  fakeBackend(() => ({ body: basketOf('b') }));
  await jest.runAllTimersAsync();
  jest.useRealTimers();
});

test('an answer does not bring back a basket that was forgotten meanwhile', async () => {
  const { store, held } = holdingBasket(() => ({ body: basketOf('a') }));
  const outcome = answerTo(store.dispatch, add('a'));
  store.dispatch(actions.cartClearReducer());
  expect((await outcome).ok).toBe(false);
  expect(held()).toEqual({});
});
