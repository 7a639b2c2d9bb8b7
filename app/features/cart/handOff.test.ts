import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { memberSessionEnded } from '@/auth/actions';
import { basketSubsystem } from '@/features/basket/store';
import { menuSubsystem } from '@/features/menu/store';
import { storesSubsystem } from '@/features/stores/store';
import {
  BASKET_DETAILS,
  BASKET_DETAILS_SUCCESS,
  UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS,
} from '@/store/actionTypes';
import { getTenantConfig } from '@/store/tenant/actions';
import { testStore } from '@/store/testing/testStore';

import { lookAgain, selectNews } from './handOff';

jest.mock('@/features/basket', () => ({
  ...jest.requireActual('@/features/basket'),
  checkStoreStatus: async () => true,
}));
jest.mock('@/features/menu', () => ({
  ...jest.requireActual('@/features/menu'),
  loadCurrentMenu: async () => undefined,
}));

const line = { id: 'L', quantity: 1, unitPrice: 900, item: { id: 'wrap', name: 'Wrap' } };
const basket = { id: 'B', service: 'pickup', total: 900, foodLines: [line] };

test.each<[string, FakeAnswer, string, number]>([
  ['has been emptied', { body: { ...basket, total: 0, foodLines: [] } }, 'changed', 0],
  ['is as it was', { body: basket }, 'failed', 1],
  ['cannot be read', { status: 503 }, 'failed', 1],
])('a basket that is refused without being shown and %s', async (_, read, stop, lines) => {
  const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: basket } as never);
  configureApi();
  const refusal = { status: 409, body: { errorCode: 'BSDE0012' } };
  fakeBackend(({ url }) => (url.endsWith('/validated') ? refusal : read));
  expect(await lookAgain(store.dispatch, () => undefined)).toMatchObject({ stop });
  expect(store.getState().cartReducer.cartData.foodLines).toHaveLength(lines);
});

test('who confirms their order anew after a pause still hears of its new price', async () => {
  const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  const now = { isForNow: true, futureDateTime: 0 };
  const confirm = (time = now) =>
    store.dispatch({
      type: UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS,
      response: { ...basket, requestedDateTime: time, total: 1100 },
    } as never);
  const read = (total: number, isReturn?: boolean) => {
    const basketDetailsResponse = { ...basket, requestedDateTime: now, total };
    store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse, isReturn } as never);
  };
  read(900);
  read(1100, true);
  confirm();
  expect(selectNews(store.getState())?.besidesPrice).toBe('');
  // Another time is their own choice, and makes it another order.
  confirm({ isForNow: false, futureDateTime: 4_000_000_000 });
  expect(selectNews(store.getState())).toBeUndefined();
});

test('the price that has risen during a pause is told, whichever read is answered first', async () => {
  const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  configureApi();
  fakeBackend(() => ({ status: 503 }));
  const read = (total: number, isReturn?: boolean) =>
    store.dispatch({
      type: BASKET_DETAILS_SUCCESS,
      basketDetailsResponse: { ...basket, total },
      isReturn,
    } as never);
  read(900);
  store.dispatch({ type: BASKET_DETAILS, payload: { basketId: 'B', isReturn: true } } as never);
  read(1100);
  read(1100, true);
  expect(selectNews(store.getState())).toMatchObject({ besidesPrice: '' });
});

test('a guest who goes on with the food of a member who has left hears of its new price, not of the address', async () => {
  const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  const deliveryAddress = { addressLines: ['', '1 City Walk'] };
  const read = (total: number, isNew?: boolean) => {
    const basketDetailsResponse = { ...basket, service: 'delivery', deliveryAddress, total };
    store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse, isNew } as never);
  };
  read(900);
  store.dispatch(memberSessionEnded('M1'));
  read(1100, true);
  expect(selectNews(store.getState())).toMatchObject({ besidesPrice: '' });
});
