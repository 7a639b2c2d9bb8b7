/*
 * Exercises basket changes from the dispatched action to the cart, against a small back end kept
 * in memory. `customer()` joins that back end to a real store and returns the presses a customer
 * can make, along with switches for trouble: `loses` lets a request do its work and drops the
 * answer, `fails` refuses it before any work, and `forget` deletes the basket at the back end
 * only. Tests set the trouble, press, call `recovers` and press again. `food()` then compares both
 * sides, so a dish sent twice or shown wrongly turns up in the text.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Action } from 'redux';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import type { AddedLine, BasketLine } from '@/records/basket';
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { letOrdersJudge } from '@/store/paying';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { basketSubsystem } from '../store';
import { upToDate } from './renewal';

const NO = { errorCode: 'X' };
/**
 * Not reset between tests, so a renewed basket has an id that no earlier one had; the last test
 * also uses it to name the newest basket.
 */
let baskets = 0;

/**
 * A back end that keeps baskets until it forgets them. `mishap` is asked after each request has done its
 * work, or before it if the service `isDown`.
 */
function customer() {
  const held = new Map<string, { id: string; foodLines: BasketLine[]; discountLines: object[] }>();
  let mishap: (method: string, what: string) => FakeAnswer | undefined = () => undefined;
  let isDown = false;

  function make() {
    baskets += 1;
    const basket = { id: `basket${baskets}`, foodLines: [], discountLines: [] };
    held.set(basket.id, basket);
    return basket;
  }

  function answer(method: string, url: string, body: string): FakeAnswer {
    // From `baskets/basket1/line-items/basket1%20burger` come the id `basket1`, the part
    // `line-items` and the line `basket1%20burger`.
    const [, id = '', part = '', lineId = ''] =
      /baskets\/(\w+)(?:\/([\w-]+))?(?:\/([^/]+))?/.exec(url) ?? [];
    // A url that names no basket is a creation; one that names a forgotten basket gets the 404
    // below.
    const basket = id ? held.get(id) : make();
    if (!basket) return { status: 404, body: NO };
    const asked = body ? JSON.parse(body) : {};
    if (part === 'coupons') basket.discountLines = [{ couponCode: asked.couponCode }];
    else if (method === 'POST' && part === 'line-items')
      for (const { Id, quantity } of asked) {
        // Adding a dish that is there raises its quantity, as 1 burger and 1 more make 2, so a
        // request repeated by mistake can be seen.
        const line = basket.foodLines.find(({ item }) => item.id === Id);
        if (line) line.quantity += quantity;
        else
          basket.foodLines.push({
            id: `${id} ${Id}`,
            quantity,
            item: { id: Id, name: Id },
          } as never);
      }
    else if (method === 'DELETE')
      basket.foodLines = basket.foodLines.filter((line) => line.id !== decodeURI(lineId));
    else if (part === 'line-items') {
      const line = basket.foodLines.find(({ id: held }) => held === decodeURI(lineId));
      // Line ids begin with their basket's id, so an id from before a renewal is not found in the
      // new basket.
      if (!line) return { status: 404, body: NO };
      line.quantity = asked.quantity;
    }
    return { body: basket };
  }

  const sent = fakeBackend(({ method = 'GET', url, body = '' }) => {
    const what = `${url} ${body}`;
    // With `isDown` the failure comes first and `answer` is skipped, so the held basket stays as
    // it was.
    const failure = isDown ? mishap(method, what) : undefined;
    const good = failure ?? answer(method, url, body);
    return mishap(method, what) ?? good;
  });

  const { store } = testStore([basketSubsystem]);
  // Puts a basket in the store without a request, so it does not show up in `sent`.
  const begin = () => store.dispatch({ type: types.CREATE_BASKETS_SUCCESS, response: make() });
  begin();
  const cart = () => store.getState().cartReducer.cartData;
  // Read afresh for each press, because a renewal changes the id.
  const params = () => ({ tenantId: 'T', params: { basketId: cart().id! } });
  async function ask(action: Action<string>) {
    const { ok } = await answerTo(store.dispatch, action);
    // Some news is told a little later.
    await settle();
    return ok;
  }
  const lineOf = (dish: string) => cart().foodLines!.find(({ item }) => item.id === dish)!.id;
  return {
    sent,
    begin,
    cart,
    add: (Id: string) => ask(actions.addItemToCartAction(params(), [{ Id, quantity: 1 }])),
    setQuantity(dish: string, quantity: number) {
      const of = { tenantId: 'T', params: { ...params().params, basketLineItemId: lineOf(dish) } };
      return ask(actions.updateItemQuantityAction(of, { quantity }));
    },
    remove: (dish: string) =>
      ask(
        actions.removeLineItemAction({
          ...params(),
          basketId: cart().id!,
          basketLineItemId: lineOf(dish),
        }),
      ),
    validate: () => ask(actions.validateBasketAction({ tenantId: 'T', data: { id: cart().id! } })),
    applyCode: (couponCode: string) =>
      ask(actions.applyCoupon({ tenantId: 'T', basketId: cart().id! }, { couponCode })),
    read: () => ask(actions.basketDetailsAction({ tenantId: 'T', basketId: cart().id! })),
    // The app is not told: its cart still shows the basket until a request meets the 404.
    forget: () => held.delete(cart().id!),
    /** Every request has an answer of its own, or none. */
    loses: (isLost: (method: string, what: string) => boolean) => {
      isDown = false;
      mishap = (...asked) => (isLost(...asked) ? { answers: 'none' } : undefined);
    },
    fails: (isFailing: (method: string, what: string) => boolean, status = 503) => {
      isDown = true;
      mishap = (...asked) => (isFailing(...asked) ? { status, body: NO } : undefined);
    },
    // Leaves `isDown` as it is, which has no effect while `mishap` returns nothing.
    recovers: () => void (mishap = () => undefined),
    error: () => store.getState().errorReducer.errorCode,
    /** What the back end holds, and what the app shows: they must be the same. */
    food() {
      const textOf = (lines: BasketLine[] = []) =>
        lines.map(({ quantity, item }) => `${quantity} ${item.id}`).join();
      // If both sides hold one burger the text is `1 burger`; if the app shows two, it is `1
      // burger / shown: 2 burger` and the comparison fails. A forgotten basket counts as having no
      // food.
      const [there, here] = [held.get(cart().id!)?.foodLines, cart().foodLines].map(textOf);
      return there === here ? there : `${there} / shown: ${here}`;
    },
  };
}

beforeEach(configureApi);
// A change on its way is noted in this storage, and would otherwise be found by the next test.
afterEach(() => AsyncStorage.clear());

describe('a dish whose answer was lost is there once when it is added again after', () => {
  test.each<[string, (our: ReturnType<typeof customer>) => Promise<unknown>, string]>([
    ['nothing else', async () => undefined, '1 burger'],
    [
      'another change that failed, too',
      async (our) => {
        // Needed again because the test calls `recovers` just before. The fries do reach the back
        // end, although the press reports failure.
        our.loses(() => true);
        expect(await our.add('fries')).toBe(false);
      },
      '1 burger,1 fries',
    ],
    ['another change that was made', (our) => our.add('cola'), '1 burger,1 cola'],
    [
      'it was seen in the cart and taken out',
      async (our) => {
        // The answer about the cola also brings the burger into the cart. Once it has been taken
        // out, adding it is a new wish, so it comes last in the expected text.
        await our.add('cola');
        await our.remove('burger');
      },
      '1 cola,1 burger',
    ],
  ])('%s', async (_, meanwhile, expected) => {
    const our = customer();
    // Reads are lost as well, so the app cannot find out that the back end already holds the
    // burger.
    our.loses(() => true);
    expect(await our.add('burger')).toBe(false);
    our.recovers();
    await meanwhile(our);
    our.recovers();
    expect(await our.add('burger')).toBe(true);
    expect(our.food()).toBe(expected);
    // Only one press is taken for the lost one; the next adds a second burger.
    await our.add('burger');
    expect(our.food()).toContain('2 burger');
  });
});

test('what was never added goes in later, although there is more of the dish by another press', async () => {
  const our = customer();
  await our.add('burger');
  // The second burger is refused before any work, so the back end still holds one.
  our.fails((method) => method === 'POST');
  expect(await our.add('burger')).toBe(false);
  our.recovers();
  await our.setQuantity('burger', 2);
  await our.add('burger');
  // One burger, set to 2, plus the one added now. Had the quantity of 2 been taken as proof that
  // the failed press was made, this would stay at 2.
  expect(our.food()).toBe('3 burger');
});

test('a dish whose answer was lost is added to by who wants another one hours later', async () => {
  const our = customer();
  our.loses(() => true);
  await our.add('burger');
  our.recovers();
  // Sets the clock two hours ahead, 2 × 60 × 60,000 = 7,200,000 ms. The same press soon after the
  // loss would have left one burger, as in the first group of tests.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * 60 * 60_000);
  await our.read();
  expect(our.food()).toBe('1 burger');
  await our.add('burger');
  later.mockRestore();
  expect(our.food()).toBe('2 burger');
});

test.each<[string, unknown[]]>([
  ['a removal', ['REMOVE_LINE_ITEM', { basketId: 'B', basketLineItemId: 'L' }, null]],
  ['a check of the basket', ['VALIDATE_BASKET_REQUEST', null, { id: 'B' }]],
  ['a dish', ['ADD_ITEM_TO_CART', { basketId: 'B' }, [{ Id: 'burger', quantity: 1 }]]],
])('%s that an older version has noted keeps nobody from ordering', async (_, noted) => {
  // Written before the first change is sent, as arrays that hold an action type and its arguments.
  await AsyncStorage.setItem('basketChangeOnItsWay', JSON.stringify(noted));
  const our = customer();
  expect(await our.add('burger')).toBe(true);
  expect(our.food()).toBe('1 burger');
});

describe('a basket that was forgotten', () => {
  test('has one more if the answer that follows its renewal is lost', async () => {
    const our = customer();
    await our.add('burger');
    our.forget();
    // Creating a basket and adding dishes still work, so the renewal succeeds with 1 burger. The
    // change to 2 is then made but its answer lost, and reading the new basket confirms it.
    our.loses((method) => method === 'PUT' || method === 'PATCH');
    expect(await our.setQuantity('burger', 2)).toBe(true);
    expect([our.food(), our.error()]).toEqual(['2 burger', undefined]);
  });

  test.each([503, 409])('is renewed without its code while codes fail with %i', async (status) => {
    const our = customer();
    await our.add('burger');
    await our.applyCode('PICKUP20');
    our.forget();
    // Only the request for the code fails; the dishes go into the new basket, and the customer is
    // told of the renewal.
    our.fails((_, what) => what.includes('coupons'), status);
    expect(await our.add('fries')).toBe(true);
    expect([our.food(), our.error()]).toEqual(['1 burger,1 fries', 'cartRenewed']);
  });

  test('is renewed without the one dish that the service cannot add, which makes room for others', async () => {
    const our = customer();
    await our.add('burger');
    our.forget();
    // Applies to each POST that names the burger, whether alone or along with other dishes.
    our.fails((method, what) => method === 'POST' && what.includes('burger'));
    expect(await our.add('fries')).toBe(true);
    expect([our.food(), our.error()]).toEqual(['1 fries', 'cartRenewed']);
  });

  test('tells that a dish is missing, also if it is the one that shall be changed', async () => {
    const our = customer();
    await our.add('burger');
    await our.add('fries');
    our.forget();
    our.fails((method, what) => method === 'POST' && what.includes('burger'), 409);
    // The line to be changed has no successor in the new basket, so the press fails, yet the fries
    // are kept.
    expect(await our.setQuantity('burger', 2)).toBe(false);
    expect([our.food(), our.error()]).toEqual(['1 fries', 'cartRenewed']);
  });

  test('keeps its food while no dish can be added, and gives it up to be removed', async () => {
    const our = customer();
    await our.add('burger');
    await our.add('fries');
    our.forget();
    // Creating a basket is a POST too, so no renewal can even begin.
    our.fails((method) => method === 'POST');
    expect(await our.add('cola')).toBe(false);
    expect(our.cart().foodLines).toHaveLength(2);
    // Happens in the app alone: `changeOnce` stores the lines that are left and returns `NOTHING`,
    // which is why the result of this press is not checked.
    await our.remove('fries');
    expect(our.cart().foodLines).toHaveLength(1);
    our.recovers();
    await our.add('cola');
    expect(our.food()).toBe('1 burger,1 cola');
  });

  test('keeps its food if the network goes while it is renewed', async () => {
    const our = customer();
    await our.add('burger');
    await our.add('fries');
    const { id } = our.cart();
    our.forget();
    // The back end does the work and only the answer is missing, so the app must keep the old id
    // and both lines.
    our.loses((method, what) => method === 'POST' && what.includes('fries'));
    expect(await our.add('cola')).toBe(false);
    expect([our.cart().id, our.cart().foodLines?.length]).toEqual([id, 2]);
    our.recovers();
    await our.add('cola');
    // A single portion of fries shows that the lost request was not counted on top.
    expect(our.food()).toBe('1 burger,1 fries,1 cola');
  });

  test('leads to the present one however often it was renewed', async () => {
    const our = customer();
    await our.add('burger');
    // Ids from before the first renewal; the loop then causes two more baskets, and `upToDate` has
    // to follow both steps.
    const { id: first, foodLines } = our.cart();
    for (const dish of ['fries', 'cola']) {
      our.forget();
      await our.add(dish);
    }
    expect(upToDate([first, foodLines![0].id])).toEqual([
      our.cart().id,
      our.cart().foodLines![0].id,
    ]);
  });
});

test('a check whose answer was lost is made again, also while baskets cannot be read', async () => {
  const our = customer();
  await our.add('burger');
  our.loses(() => true);
  await our.validate();
  await our.validate();
  // A check leaves no trace in the basket that a read could confirm, so the second press has to
  // send its own request.
  expect(our.sent.filter(({ url }) => url.includes('validated'))).toHaveLength(2);
});

test('a dish that is added to a basket that has just been paid for is kept for the next one', async () => {
  const our = customer();
  await our.add('burger');
  // The change and the read after it both get a 404, so the basket looks gone and its payment is
  // looked into.
  our.fails(() => true, 404);
  let isPaid = false;
  const kept: AddedLine[] = [];
  letOrdersJudge({
    async leavesBasketOpen(_, adds) {
      // Until `paymentOf` has been asked the basket counts as open and nothing is kept; afterwards
      // the dishes are handed over here.
      if (isPaid) kept.push(...adds!());
      return !isPaid;
    },
    lookForPaidOrder: async () => undefined,
    passPaymentsOn: async () => undefined,
    async paymentOf() {
      isPaid = true;
      return { is: 'made', order: {} as Order };
    },
  });
  expect(await our.add('fries')).toBe(false);
  // No error is shown, as the fries are not lost but wait for the next basket.
  expect([kept, our.error()]).toEqual([[{ Id: 'fries', quantity: 1 }], undefined]);
});

test('another basket that is begun while a refused one is looked into stays', async () => {
  const our = customer();
  await our.add('burger');
  const { id = '' } = our.cart();
  // Only requests that name the first basket are refused, so the one begun later would work.
  our.fails((_, what) => what.includes(id), 403);
  letOrdersJudge({
    leavesBasketOpen: async () => true,
    lookForPaidOrder: async () => undefined,
    passPaymentsOn: async () => undefined,
    async paymentOf() {
      // Replaces the basket in the store in the middle of the check on the old one.
      our.begin();
      return { is: 'none' };
    },
  });
  await our.add('fries');
  // `baskets` counts each one made, so this also shows that no further basket was created after
  // the new one.
  expect([our.cart().id, our.error()]).toEqual([`basket${baskets}`, undefined]);
});
