import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import { getOfflineCouponsAction, redeemOfflineCoupon } from './actions';
import { selectOfflineCoupons } from './slice';
import { offersSubsystem } from './store';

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

  dispatch(getOfflineCouponsAction());
  dispatch({ type: RESET_CUSTOMER_INFO });
  await settle(5);
  expect(held()).toMatchObject({ couponsList: [], isLoading: false });
});

test.each([
  [true, ['POST', 'GET'], coupons],
  [false, ['POST'], []],
])('a use with success %s makes the calls %j', async (success, methods, couponsList) => {
  const sent = fakeBackend(() => ({ body: { success, coupons } }));
  const { dispatch, held } = start();
  dispatch(redeemOfflineCoupon({ couponId: '4101' }));
  await settle(10);
  expect(sent.map(({ method }) => method)).toEqual(methods);
  expect(sent[0].body).toBe('{"couponCode":"4101"}');
  expect(held()).toMatchObject({ couponsList, isLoading: false, hasListFailed: false });
});
