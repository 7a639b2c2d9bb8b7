/*
 * Checks what becomes of a cart when its member's session ends and a guest, the same member or
 * another one goes on with it. `leftCart` sets each scene: a fake back end that remembers one
 * basket, a store with the basket subsystem, and member M1, whose session has ended over a basket
 * with food and a deal. The tests then call `signIn` and `handOver`, and read the outcome from
 * `cart()` and the list of sent requests. The first successful hand-over replaces the basket
 * `left…` with `made…`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Action } from 'redux';

import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { getCustomerInfoSuccess } from '@/auth/memberActions';
import { forgetMember } from '@/auth/personalData';
import { orderReadyDateTimeUpdate } from '@/features/stores';
import type { CustomerReply } from '@/records/profile';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { setUserParams } from '@/store/appState';
import { defineSubsystem } from '@/store/subsystem';
import { testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { basketSubsystem } from '../store';

/** The store's slice of the member, as far as sign-in reads it. */
const profileReducer = (
  state = { customerId: '' },
  action: { type: string; response?: CustomerReply },
) => {
  if (action.type === types.RESET_CUSTOMER_INFO) return { customerId: '' };
  const customerId = action.response?.customer?.basic?.id;
  return action.type === types.FETCH_CUSTOMER_DETAILS_SUCCESS && customerId
    ? { customerId }
    : state;
};
const storesReducer = () => ({ disposition: 'pickup', store: { id: 'S' } });

const discountLines = [{ couponCode: 'FREEFRIES', title: [{ value: 'Free fries' }] }];
const foodLines = [{ id: 'L', quantity: 1, item: { id: 'fries' } }];

/** The app remembers which basket has taken the place of which, so each test has its own. */
let baskets = 0;

/** The only time at which a full store still takes orders. */
const FREE_TIME = 4_000_000_000;

/** A member's session has ended over this cart, and a guest has taken its food over. */
async function leftCart(takesCodes: boolean, isFull = false) {
  baskets += 1;
  const [left, made] = [`left${baskets}`, `made${baskets}`];
  let basket: Record<string, unknown> = { id: made };
  const sent = fakeBackend(({ method, url, body }) => {
    // A full store refuses a new basket unless its body holds `FREE_TIME`. The body is searched as
    // text, so it does not matter in which field the time stands.
    if (url.endsWith('/baskets') && isFull && !JSON.stringify(body).includes(String(FREE_TIME)))
      return { status: 409, body: { errorCode: 'X' } };
    // The old basket is still M1's, so a request that names it is refused. That refusal is what
    // sends the food into a new basket.
    if (url.includes(left)) return { status: 403, body: { errorCode: 'NOT_YOURS' } };
    const [, id] = /customer-updated\/(\w+)/.exec(url) ?? [];
    // Customer, food and deal each come by their own request and are kept between requests, so a
    // later answer also shows what earlier ones did.
    if (id) basket = { ...basket, customer: { id } };
    if (url.endsWith('/line-items')) basket = { ...basket, foodLines };
    if (url.endsWith('/coupons') && !takesCodes) return { status: 422, body: { errorCode: 'X' } };
    if (url.endsWith('/coupons') && body) basket = { ...basket, discountLines };
    return method ? { body: basket } : { status: 404 };
  });
  const { store } = testStore([
    basketSubsystem,
    defineSubsystem({ name: 'test', slices: { profileReducer, storesReducer } }),
  ]);
  const signIn = (id: string) => {
    store.dispatch(getCustomerInfoSuccess({ customer: { basic: { id } } } as CustomerReply));
    store.dispatch(setUserParams({ loggedIn: true, localized: true }));
  };
  const handOver = (customerId: string) => {
    // Read at each call, because the id changes from `left1` to `made1` once the basket has been
    // replaced.
    const basketId = store.getState().cartReducer.cartData.id!;
    return answerTo(
      store.dispatch,
      actions.updateCustomerID({ tenantId: 'T', basketId, customerId }),
    );
  };
  const cart = () => store.getState().cartReducer;

  signIn('M1');
  const held = { id: left, customer: { id: 'M1' }, foodLines, discountLines };
  store.dispatch({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: held });
  void forgetMember('sessionEnded');
  // The second call meets a cart that has been left already. It must neither forget that the cart
  // was M1's nor drop the food.
  void forgetMember('sessionEnded');
  store.dispatch(setUserParams({ loggedIn: false }));
  return { sent, signIn, handOver, cart, store };
}

beforeEach(configureApi);
// What one test keeps on the device would otherwise be read by the next.
afterEach(() => AsyncStorage.clear());

test('the end of a session is noticed twice, and the food stays, for a guest without the deal', async () => {
  const { cart, handOver } = await leftCart(true);
  expect(cart()).toMatchObject({ leftBy: 'M1', cartData: { foodLines } });
  expect((await handOver('G')).ok).toBe(true);
  expect(cart().cartData).toMatchObject({ customer: { id: 'G' }, foodLines });
  // The whole slice is searched, so neither the code nor the title may be readable in `codesLeft`
  // either. The pattern matches both `FREEFRIES` and `Free fries`.
  expect(JSON.stringify(cart())).not.toMatch(/free ?fries/i);
});

test('the food also stays while the store cannot keep the time, until the guest chooses another', async () => {
  const { cart, handOver, store } = await leftCart(true, true);
  // The new basket is refused with 409, so the old one has to stay in hand, with its food and with
  // `leftBy`.
  expect((await handOver('G')).ok).toBe(false);
  expect(cart()).toMatchObject({ leftBy: 'M1', cartData: { foodLines } });
  const [tenantId, basketId] = ['T', cart().cartData.id!];
  // The renewal puts this time into the body of the new basket, where the fake back end finds
  // 4000000000 and accepts it.
  const postBody = { isForNow: false, futureDateTime: FREE_TIME };
  const retimed = orderReadyDateTimeUpdate({ tenantId, params: { basketId }, postBody });
  expect((await answerTo(store.dispatch, retimed)).ok).toBe(true);
  expect(cart().cartData).toMatchObject({ id: expect.stringMatching(/^made/), foodLines });
});

test.each([
  [
    'one line',
    actions.removeLineItemAction({ tenantId: 'T', basketId: '', basketLineItemId: 'L' }),
  ],
  ['all', actions.removeAllItemAction({ tenantId: 'T', basketId: '' })],
])('until then the guest can remove %s', async (_, { payload, type }) => {
  const { cart, store } = await leftCart(true, true);
  // The table is built before there is a cart, so its actions get their basket id only here.
  const basketId = cart().cartData.id!;
  await answerTo(store.dispatch, { type, payload: { ...payload, basketId } } as Action<string>);
  expect(cart().cartData.foodLines ?? []).toEqual([]);
});

test('a gift card that the cart lost is not named to whoever goes on after another end of the session', async () => {
  const { cart, handOver, signIn, store } = await leftCart(false);
  await handOver('G');
  signIn('M1');
  await handOver('M1');
  expect(cart().leftOut?.names).toEqual(['Free fries']);
  void forgetMember('sessionEnded');
  store.dispatch(setUserParams({ loggedIn: false }));
  expect(cart().leftOut).toBeUndefined();
});

test.each([
  ['has the deal again', true, { cartData: { discountLines } }],
  ['reads in the cart that it is refused now', false, { leftOut: { names: ['Free fries'] } }],
])('a member who signs in again %s', async (_, takesCodes, expected) => {
  const { cart, handOver, signIn, sent } = await leftCart(takesCodes);
  await handOver('G');
  signIn('M1');
  await handOver('M1');
  expect(cart()).toMatchObject({ ...expected, codesLeft: undefined });
  // Once is enough: the member may take the deal out again.
  const { length } = sent;
  await handOver('M1');
  expect(sent).toHaveLength(length + 1);
});

test('another member who goes on with the guest’s cart does not get the deal', async () => {
  const { cart, handOver, signIn, sent } = await leftCart(true);
  await handOver('G');
  signIn('M2');
  await handOver('M2');
  signIn('M1');
  await handOver('M1');
  // The list goes back to the start of the scene. It therefore also shows that no code was tried
  // while the food moved into the guest's basket.
  expect(sent.filter(({ url }) => url.endsWith('/coupons'))).toEqual([]);
  expect(cart().cartData.foodLines).toEqual(foodLines);
});
