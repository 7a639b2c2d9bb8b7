import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { basketSubsystem } from '@/features/basket/store';
import { menuSubsystem } from '@/features/menu/store';
import { storesSubsystem } from '@/features/stores/store';
import { BASKET_DETAILS_SUCCESS } from '@/store/actionTypes';
import { getTenantConfig } from '@/store/tenant/actions';
import { testStore } from '@/store/testing/testStore';

import { lookAgain } from './handOff';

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
