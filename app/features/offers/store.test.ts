/*
 * Runs the offers subsystem in a test store against a fake backend and checks what the coupon list
 * holds once the sagas have settled. Each test sets up its backend first and then starts a store
 * of its own. Those that use a coupon clear AsyncStorage beforehand, since a change still on its
 * way is remembered there and would reach into the next test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';

import { getOfflineCouponsAction, redeemOfflineCoupon } from './actions';
import { isInUse } from './rules/counterCoupons';
import { selectOfflineCoupons } from './slice';
import { offersSubsystem } from './store';

/**
 * The timestamp is what makes this coupon count as in use; `free` below is the same code without
 * one.
 */
const coupons = [{ couponCode: '4101', timestamp: '13:10:00' }];

function start() {
  configureApi();
  const { store } = testStore([offersSubsystem]);
  return { dispatch: store.dispatch, held: () => selectOfflineCoupons(store.getState()) };
}

test('counter coupons leave with the member, and so does an answer that was on its way', async () => {
  fakeBackend(() => ({ body: { success: true, coupons } }));
  const { dispatch, held } = start();
  dispatch(getOfflineCouponsAction());
  await settle(5);
  expect(held().couponsList).toEqual(coupons);

  // The reset comes while this second request is still out, so its answer, which lists 4101 again,
  // must not bring the coupon back.
  dispatch(getOfflineCouponsAction());
  dispatch({ type: RESET_CUSTOMER_INFO });
  await settle(5);
  expect(held()).toMatchObject({ couponsList: [], isLoading: false });
});

const free = [{ couponCode: '4101' }];
type Played = [string, FakeAnswer, typeof free | undefined, boolean, unknown];

// A row holds the answer to the POST, the coupons listed afterwards (undefined when the list gets
// no answer), whether the use counts as done, and the response that comes with a failure. In the
// third row the POST is refused, yet the list has 4101 in use, so it counts as done.
test.each<Played>([
  ['done', { body: { success: true } }, coupons, true, {}],
  ['done without an answer', { answers: 'none' }, coupons, true, {}],
  ['refused, as it is in use on another phone', { body: { success: false } }, coupons, true, {}],
  ['refused, as it was used long ago', { body: { success: false } }, [], false, { success: false }],
  ['not done', { status: 500, body: {} }, free, false, {}],
  ['not known to be done', { answers: 'none' }, undefined, false, null],
])('a use that is %s ends as the list tells', async (_, answer, listed, ok, response) => {
  await AsyncStorage.clear();
  const list: FakeAnswer = listed
    ? { body: { success: true, coupons: listed } }
    : { answers: 'none' };
  const sent = fakeBackend(({ method }) => (method === 'POST' ? answer : list));
  const { dispatch, held } = start();
  const used = await answerTo(dispatch, redeemOfflineCoupon({ couponId: '4101' }));
  await settle(5);
  expect(sent[0].body).toBe('{"couponCode":"4101"}');
  expect(used.ok).toBe(ok);
  if (!ok) expect(used.response).toEqual(response);
  expect(held()).toMatchObject({ couponsList: listed ?? [], isLoading: false });
});

test('a coupon stays in use although the list does not say so yet', async () => {
  await AsyncStorage.clear();
  fakeBackend(() => ({ body: { success: true, coupons: free } }));
  const { dispatch, held } = start();
  dispatch(getOfflineCouponsAction());
  await settle(5);
  await answerTo(dispatch, redeemOfflineCoupon({ couponId: '4101' }));
  await settle(5);
  // The backend lists the coupon as free each time, so its use can only come from the change noted
  // in the slice.
  expect(held().couponsList.map(isInUse)).toEqual([true]);
});

test('what nobody knows to have failed is looked for before it is sent again', async () => {
  await AsyncStorage.clear();
  let isOnline = false;
  const sent = fakeBackend(() =>
    isOnline ? { body: { success: true, coupons } } : { answers: 'none' },
  );
  const { dispatch } = start();
  const use = () => answerTo(dispatch, redeemOfflineCoupon({ couponId: '4101' }));
  expect((await use()).ok).toBe(false);
  isOnline = true;
  expect((await use()).ok).toBe(true);
  // The first try sends the POST and learns nothing; the second finds 4101 in use in the list and
  // sends no other.
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(1);
});
