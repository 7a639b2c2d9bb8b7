/*
 * Runs the configuration requests through a real test store against a fake back end, and checks
 * the address, the headers and the resulting state. `start` builds a store and `ask` sends one
 * request through it, so two calls of `ask` on one store play a first start and a later refresh.
 */
import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import { getAppConfigs, getSitemapData, lacksConfiguration } from '@/store/appConfigs';
import { defineSubsystem } from '@/store/subsystem';
import { settle, testStore } from '@/store/testing/testStore';

import { shellSubsystem } from '../store';

/**
 * The 999 ms tell rounding down from rounding up: the address must carry 1700000000, not
 * 1700000001.
 */
const CONFIGURATION = { lastUpdated: 1_700_000_000_999, APP_UI_URL: 'https://ui.example/' };

/**
 * The tenant slice is a stub that returns the given object whatever happens. By default it is
 * empty, which leaves `useV2Config` unset and so picks the first version.
 */
function start(tenant: object = {}) {
  environment.appApiBaseUrl = 'https://app.example';
  return testStore([
    shellSubsystem,
    defineSubsystem({ name: 'test', slices: { tenantReducer: () => tenant as never } }),
  ]);
}

/**
 * Each call installs a new fake, so `sent[0]` is the first request of this call, not of the
 * store's whole life.
 */
async function ask({ store }: ReturnType<typeof start>, answer: FakeAnswer) {
  const [sent] = [fakeBackend(() => answer)];
  store.dispatch(getAppConfigs({ tenantCode: 'au' }));
  await settle(5);
  return { request: sent[0], slice: store.getState().appConfigsReducer };
}

test('the first version tells the server what the app has, with one client id for the run', async () => {
  const app = start();
  const first = await ask(app, { body: CONFIGURATION });
  expect(first.request.url).toBe('https://app.example/api/v1/configs/au/-1');
  expect(first.slice).toMatchObject({ response: CONFIGURATION, isLoading: false, error: false });
  const clientId = first.request.headers['x-client-id'];
  expect(first.slice.clientId).toBe(clientId);

  // A 304 must leave the slice as it was, client id included.
  const second = await ask(app, { status: 304 });
  expect(second.request.url).toBe('https://app.example/api/v1/configs/au/1700000000');
  expect(second.request.headers).toMatchObject({ 'x-client-id': clientId, 'app-source': 'mobile' });
  expect(second.slice).toEqual(first.slice);
});

test('the second version is asked for by the country alone', async () => {
  const { request } = await ask(start({ useV2Config: true }), { body: CONFIGURATION });
  expect(request.url).toBe('https://app.example/api/v2/configs/au');
});

// The number is the code that the pop-up gets. It can be 200, since a reply without a usable
// configuration fails whatever its status.
test.each<[string, FakeAnswer, number]>([
  ['an error', { status: 500 }, 500],
  ['an empty answer', { status: 200 }, 200],
  ['a page', { body: '<html></html>' }, 404],
  ['no keys', { body: {} }, 200],
  ['keys of something else', { body: { unexpected: [] } }, 200],
  ['no connection', { answers: 'none' }, 404],
])('%s is shown at the first start and passed over later', async (_case, answer, code) => {
  const app = start();
  expect(await ask(app, answer)).toMatchObject({ slice: { error: true, response: {} } });
  expect(app.store.getState().errorReducer.errorCode).toBe(code);
  expect(lacksConfiguration(app.store.getState())).toBe(true);

  await ask(app, { body: CONFIGURATION });
  // Empties the log, so that the check below sees only what the second failure dispatched.
  app.actions.length = 0;
  expect(await ask(app, answer)).toMatchObject({ slice: { error: true, response: CONFIGURATION } });
  expect(app.actions.map(({ type }) => type)).not.toContain('ERROR_CODE');
  expect(lacksConfiguration(app.store.getState())).toBe(false);
});

// The counter numbers the replies. Version 2 with a single success action shows that the first
// request's outcome was dropped, not merely overwritten.
test('of two quick requests the second counts', async () => {
  const app = start();
  let count = 0;
  fakeBackend(() => ({ body: { ...CONFIGURATION, version: ++count } }));
  app.store.dispatch(getAppConfigs({ tenantCode: 'au' }));
  app.store.dispatch(getAppConfigs({ tenantCode: 'au' }));
  await settle(5);
  expect(app.store.getState().appConfigsReducer.response).toMatchObject({ version: 2 });
  expect(app.actions.filter(({ type }) => type === 'GET_APP_CONFIGS_SUCCESS')).toHaveLength(1);
});

test('the sitemap request ends in its error without a token', async () => {
  const { store } = start();
  store.dispatch(getSitemapData());
  await settle(5);
  expect(store.getState().appConfigsReducer).toMatchObject({ isLoading: false, error: true });
});
