/*
 * Tests `lookAgain` with a store and a fake back end, for baskets that were changed elsewhere and
 * for validations that say too little. Each test puts a basket in the store, scripts the
 * validation and the reads after it, and checks the stop that comes back; undefined means that the
 * customer may go on.
 */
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

// The rest of the module stays real. Jest lifts this call above the imports, so `lookAgain`
// already gets the replacement.
jest.mock('@/features/basket', () => ({
  ...jest.requireActual('@/features/basket'),
  // False would end every look as 'failed' before the basket is validated.
  checkStoreStatus: async () => true,
}));
jest.mock('@/features/menu', () => ({
  ...jest.requireActual('@/features/menu'),
  loadCurrentMenu: async () => undefined,
}));

const line = { id: 'L', quantity: 1, unitPrice: 900, item: { id: 'wrap', name: 'Wrap' } };
const basket = { id: 'B', service: 'pickup', total: 900, foodLines: [line] };

// The columns are the case, the answer to the read, the expected stop and the lines left. An
// emptied basket has no food lines, hence 'changed' and 0. In the other rows the line stays, but
// no validation result has come, hence 'failed' and 1.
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
  // Carries no `validationResult`, which is what makes `lookAgain` read the basket.
  const refusal = { status: 409, body: { errorCode: 'BSDE0012' } };
  fakeBackend(({ url }) => (url.endsWith('/validated') ? refusal : read));
  expect(await lookAgain(store.dispatch, () => undefined)).toMatchObject({ stop });
  expect(store.getState().cartReducer.cartData.foodLines).toHaveLength(lines);
});

describe('a delivery of whose address validations say nothing', () => {
  // The first address line serves as longitude too, so another address always means another
  // location.
  const to = (addressLines: string[]) => ({
    ...basket,
    service: 'delivery',
    deliveryAddress: { addressLines, location: { latitude: '-26.2', longitude: addressLines[0] } },
  });
  const known = to(['28.05', '48 Mill Road']);

  // Gives back a function, so that a test can press twice on the same store. Both presses draw on
  // one queue of reads; once it is empty, reads answer 500.
  async function withReads(reads: FakeAnswer[]) {
    const { store, rehydrated } = testStore([storesSubsystem, menuSubsystem, basketSubsystem]);
    await rehydrated;
    store.dispatch(getTenantConfig('za'));
    store.dispatch({ type: BASKET_DETAILS_SUCCESS, basketDetailsResponse: known } as never);
    // Has to follow the basket's arrival: this is the state that later reads are compared with.
    store.dispatch(agreeToBasket());
    configureApi();
    // The validation passes but names no address, so `lookAgain` has to ask for it with a read.
    const validated = {
      ...known,
      deliveryAddress: null,
      validationResult: { overAll: { status: true } },
    };
    fakeBackend(({ url }) =>
      url.endsWith('/validated') ? { body: validated } : (reads.shift() ?? { status: 500 }),
    );
    return () => lookAgain(store.dispatch, () => undefined);
  }

  test('is not paid after another phone has changed it', async () => {
    // The first read is as it was, the next ones after the change.
    const changed = { body: to(['28.1', '3 High Street']) };
    const look = await withReads([{ body: known }, changed, changed]);
    expect(await look()).toBeUndefined();

    jest.useFakeTimers({ advanceTimers: true });
    // Kept and not awaited yet, because the clock must be moved on by `READ_LAG_MS` while the look
    // is under way.
    const secondLook = look();
    await settle(20);
    await jest.advanceTimersByTimeAsync(READ_LAG_MS);
    jest.useRealTimers();
    expect(await secondLook).toEqual({ stop: 'changed' });
  });

  test('is paid at once where reads say nothing either, and not at all where none comes', async () => {
    // One read only: it succeeds without an address, which is enough to go on. The second look
    // finds the queue empty, gets the 500 and fails.
    const look = await withReads([{ body: { ...known, deliveryAddress: null } }]);
    expect(await look()).toBeUndefined();
    expect(await look()).toEqual({ stop: 'failed' });
  });
});
