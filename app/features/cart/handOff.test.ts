import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { agreeToBasket } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import { menuSubsystem } from '@/features/menu/store';
import { storesSubsystem } from '@/features/stores/store';
import { BASKET_DETAILS_SUCCESS } from '@/store/actionTypes';
import { READ_LAG_MS } from '@/store/lateReads';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';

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

test('another phone has changed the address, of which validations say nothing', async () => {
  const to = (addressLines: string[]) => ({
    ...basket,
    service: 'delivery',
    deliveryAddress: { addressLines, location: { latitude: '-26.2', longitude: addressLines[0] } },
  });
  const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('za'));
  const known = to(['28.05', '48 Mill Road']);
  store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: known } as never);
  store.dispatch(agreeToBasket());
  configureApi();
  const validated = {
    ...known,
    deliveryAddress: null,
    validationResult: { overAll: { status: true } },
  };
  // The first read is as it was, the next ones after the change.
  const reads = [known, to(['28.1', '3 High Street'])];
  fakeBackend(({ url }) => ({ body: url.endsWith('/validated') ? validated : reads.shift() }));
  expect(await lookAgain(store.dispatch, () => undefined)).toBeUndefined();

  jest.useFakeTimers({ advanceTimers: true });
  reads.push(reads[0]);
  const secondLook = lookAgain(store.dispatch, () => undefined);
  await settle(20);
  await jest.advanceTimersByTimeAsync(READ_LAG_MS);
  jest.useRealTimers();
  expect(await secondLook).toEqual({ stop: 'changed' });
});
