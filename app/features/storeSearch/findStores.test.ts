/* eslint-disable import-x/no-restricted-paths -- the search is tried with the real workers below it */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { storesSubsystem } from '@/features/stores/store';
import { sampleStatus, sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';

import { findStores } from './findStores';

const point = { lat: -33.87, lng: 151.2 };
const near = sampleStore('1', {
  availableServicesPerChannel: [{ channel: 'app', services: ['pickup'] }],
});
const operatingHours = [{ day: 'EVERYDAY', availableHours: { from: '00:00', to: '23:59' } }];
const open = [sampleStatus('1', 'pickup', sampleSummary({ timings: { operatingHours } }))];
const failure = { status: 400, body: {} };

async function searchWith(answer: (url: string) => FakeAnswer) {
  const { store, rehydrated } = testStore([storesSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  await settle();
  configureApi();
  fakeBackend(({ url }) => answer(url));

  const question = { point, orderType: 'pickup' };
  const found = await findStores(store.dispatch, store.getState().tenantReducer, question);
  return found.error ?? found.stores?.map(({ id }) => id).join();
}

test.each<[string, FakeAnswer, FakeAnswer, string]>([
  ['a store that several cells name', { body: [near] }, { body: open }, '1'],
  ['empty cells', { body: [] }, failure, 'noStoresFound'],
  ['cells that all fail', failure, failure, 'somethingWentWrongMessage'],
  ['a status that fails', { body: [near] }, failure, 'noStoresFound'],
])('a search ends with %s', async (_, cell, status, expected) => {
  expect(await searchWith((url) => (url.includes('nearby-stores') ? cell : status))).toBe(expected);
});

const far = sampleStore('2', { availableServicesPerChannel: [] });

test.each([
  ['once is asked again', 1, far, '1'],
  ['twice is not taken for "no stores"', 2, far, 'somethingWentWrongMessage'],
  ['twice leaves the stores of the others', 2, near, '1'],
])('a cell that fails %s', async (_, times, elsewhere, expected) => {
  let firstCell: string | undefined;
  const found = await searchWith((url) => {
    if (!url.includes('nearby-stores')) return { body: open };
    firstCell ??= url;
    if (url !== firstCell) return { body: [elsewhere] };
    return times-- > 0 ? failure : { body: [near] };
  });
  expect(found).toBe(expected);
});
