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

test.each<[string, FakeAnswer, FakeAnswer, string]>([
  ['a store that several cells name', { body: [near] }, { body: open }, '1'],
  ['empty cells', { body: [] }, failure, 'noStoresFound'],
  ['cells that all fail', failure, failure, 'somethingWentWrongMessage'],
  ['a status that fails', { body: [near] }, failure, 'noStoresFound'],
])('a search ends with %s', async (_, cell, status, expected) => {
  const { store, rehydrated } = testStore([storesSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  await settle();
  configureApi();
  fakeBackend(({ url }) => (url.includes('nearby-stores') ? cell : status));

  const question = { point, orderType: 'pickup' };
  const found = await findStores(store.dispatch, store.getState().tenantReducer, question);
  expect(found.error ?? found.stores?.map(({ id }) => id).join()).toBe(expected);
});
