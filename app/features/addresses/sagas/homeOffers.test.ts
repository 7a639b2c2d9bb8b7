/*
 * Puts the offers action through a test store with a faked back end, then compares the last URL
 * asked for with the expected page and checks that the run ends in success.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import * as types from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import { addressesSubsystem } from '../store';

const sent = fakeBackend(() => ({ body: { offers: [] } }));

// 'event' has no page of its own, so the third row falls back to the offers for all.
test.each([
  [{ mode: 'Web', disposition: 'dineIn' }, 'web/dine-in'],
  [{ disposition: 'pickup' }, 'app/pickup'],
  [{ disposition: 'event' }, 'app/all'],
])('%j leads to the offers of "%s"', async (userParams, page) => {
  configureApi();
  const { store, actions } = testStore([addressesSubsystem]);
  store.dispatch({
    type: types.OFFER_AND_DEALS_ACTION,
    payload: { tenantId: 'T', userParams },
  } as never);
  await settle(5);
  expect(sent.at(-1)?.url).toBe(`https://os.example/v1/content/T/home/${page}`);
  expect(actions.at(-1)?.type).toBe(types.OFFER_AND_DEALS_SUCCESS);
});
