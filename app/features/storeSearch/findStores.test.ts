/*
 * Runs `findStores` with a test store and a fake backend. The cases supply the backend's answers,
 * and `searchWith` reduces the outcome to one string: the error key, or the store ids in order,
 * joined by commas. The first tables check that a failed request is not mistaken for a region
 * without stores. The last block also counts the status requests, which shows when the farther
 * stores are asked.
 */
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
/**
 * Has the same HTTP status as `failure`; only the error code makes the search end with "no stores"
 * instead of an error.
 */
const refusal = { status: 400, body: { errorCode: 'SOS003' } };

async function searchWith(
  answer: (url: string, body?: string) => FakeAnswer,
  country = 'au',
  orderType = 'pickup',
) {
  const { store, rehydrated } = testStore([storesSubsystem]);
  await rehydrated;
  // The country must have settled before the search starts, because `findStores` receives the
  // tenant as a snapshot of the state.
  store.dispatch(getTenantConfig(country));
  await settle();
  configureApi();
  fakeBackend(({ url, body }) => answer(url, body));

  const question = { point, orderType };
  const found = await findStores(store.dispatch, store.getState().tenantReducer, question);
  return found.error ?? found.stores?.map(({ id }) => id).join();
}

// The columns are the answer of every cell, the answer to the status request, and the result.
// Empty cells are paired with a failing status on purpose: had the status been asked, the result
// would be `somethingWentWrongMessage`.
test.each<[string, FakeAnswer, FakeAnswer, string]>([
  ['a store that several cells name', { body: [near] }, { body: open }, '1'],
  ['empty cells', { body: [] }, failure, 'noStoresFound'],
  ['cells that all fail', failure, failure, 'somethingWentWrongMessage'],
  ['a status that fails', { body: [near] }, failure, 'somethingWentWrongMessage'],
  ['a status of another shape', { body: [near] }, { body: {} }, 'somethingWentWrongMessage'],
  ['a status that names no store', { body: [near] }, { body: [] }, 'noStoresFound'],
  ['a store that takes no order', { body: [near] }, refusal, 'noStoresFound'],
])('a search ends with %s', async (_, cell, status, expected) => {
  expect(await searchWith((url) => (url.includes('nearby-stores') ? cell : status))).toBe(expected);
});

/**
 * 90 km and 150 minutes by road.
 */
const tooFar = { status: 'OK', distance: { value: 90_000 }, duration: { value: 9_000 } };

test.each<[string, FakeAnswer, boolean]>([
  ['that fails is not taken for "no stores"', failure, true],
  [
    'that is too long is',
    { body: { origin_addresses: ['Here'], rows: [{ elements: [tooFar] }] } },
    false,
  ],
])('a road distance %s', async (_, distance, hasFailed) => {
  const delivers = sampleStore('1', {
    availableServicesPerChannel: [{ channel: 'app', services: ['delivery'] }],
  });
  const answer = (url: string) => (url.includes('nearby-stores') ? { body: [delivers] } : distance);
  const found = await searchWith(answer, 'in', 'delivery');
  // For delivery the error key depends on a tenant option, so only its common beginning is
  // compared.
  expect(found).toMatch(hasFailed ? 'somethingWentWrongMessage' : /^noStores/);
});

/**
 * Offers no service, so it proves that a cell has answered without ever being a result.
 */
const far = sampleStore('2', { availableServicesPerChannel: [] });

test.each([
  ['once is asked again', 1, far, '1'],
  ['twice is not taken for "no stores"', 2, far, 'somethingWentWrongMessage'],
  ['twice leaves the stores of the others', 2, near, '1'],
])('a cell that fails %s', async (_, times, elsewhere, expected) => {
  let firstCell: string | undefined;
  const found = await searchWith((url) => {
    if (!url.includes('nearby-stores')) return { body: open };
    // Pins the first cell asked as the failing one. The other cells must succeed, since failed
    // cells are asked again only if at least one has answered.
    firstCell ??= url;
    if (url !== firstCell) return { body: [elsewhere] };
    // With `times` at 1 the first request fails and the repeat brings the store; with 2 both fail.
    return times-- > 0 ? failure : { body: [near] };
  });
  expect(found).toBe(expected);
});

describe('where the country asks only the nearest stores at first', () => {
  const opensAgain = { isFutureDateOrder: true, isFutureTimeOrder: true };
  const neverOpens = { isFutureDateOrder: false, isFutureTimeOrder: false };
  // `open` and `closing` are both OPEN, but `closing` has just 20 minutes left. The other states
  // are CLOSED: `tonight` still has a future date, while `shut` has none and takes no later
  // orders.
  const statusOf = (state: string) => {
    const currentStatus = ['open', 'closing'].includes(state) ? 'OPEN' : 'CLOSED';
    const futureDates = state === 'shut' ? [] : ['2036-03-05'];
    // It is one o'clock there.
    const availableHours = { from: '00:00', to: state === 'closing' ? '01:20' : '23:59' };
    return sampleSummary({
      status: { currentStatus, message: currentStatus },
      timings: { operatingHours: [{ day: 'EVERYDAY', availableHours }], futureDates },
      orderingAttribute: state === 'shut' ? neverOpens : opensAgain,
    });
  };

  // The columns are the states by distance, the expected ids, the number of status requests and
  // the country. With eleven stores closed tonight, the second request must name all eleven others
  // to reach store 12. In the `th` row the list holds seven: store 8 comes first, and store 7
  // drops off the end.
  test.each<[string, string, string, number, string?]>([
    ['is open', 'open open open', '1', 1],
    ['is closed tonight', 'tonight tonight open', '3', 2],
    ['is closed tonight, as are all others', 'tonight tonight shut', '1', 2],
    ['is closed tonight, while the others are not answered for', 'tonight down open', '1', 2],
    ['is closed tonight, while another is about to close', 'tonight closing', '1', 2],
    ['is closed tonight, as are many others', `${'tonight '.repeat(11)}open`, '12', 2],
    ['is about to close', 'closing open', '2', 2],
    ['is closed for weeks', 'shut tonight open', '3', 2],
    ['is closed for weeks, as is the next', 'shut shut tonight', '3', 2],
    ['and all others are not answered for', '- down', 'somethingWentWrongMessage', 2],
    ['is not even answered for', '- open open', '2', 2],
    ['and all others are closed for weeks', 'shut shut shut', '1', 2],
    ['is closed tonight, as are the next', `${'tonight '.repeat(7)}open`, '8,1,2,3,4,5,6', 2, 'th'],
    [
      'is about to close, where none takes food for later',
      `${'closing '.repeat(7)}open`,
      '8',
      2,
      'au',
    ],
  ])('a store that %s', async (_, states, expected, requests, country = 'ca') => {
    const all = states.split(' ').map((state, index) => ({ state, id: String(index + 1) }));
    // Each store lies 0.0025 degrees, some 280 m, beyond the one before, so the ids also give the
    // order of distance.
    const stores = all.map(({ id }, index) =>
      sampleStore(id, {
        location: { latitude: point.lat + index / 400, longitude: point.lng },
        availableServicesPerChannel: [{ channel: 'app', services: ['delivery'] }],
      }),
    );
    let asked = 0;
    const found = await searchWith(
      (url, body) => {
        if (url.includes('nearby-stores')) return { body: stores };
        asked++;
        // The quotes are part of the match; without them, id 1 would also be found in 11 and 12.
        const named = all.filter(({ id }) => body?.includes(`"${id}"`));
        // One `down` store fails the whole request, whereas a `-` store is merely absent from a
        // successful answer.
        if (named.some(({ state }) => state === 'down')) return failure;
        const known = named.filter(({ state }) => state !== '-');
        return {
          body: known.map(({ id, state }) => sampleStatus(id, 'delivery', statusOf(state))),
        };
      },
      country,
      'delivery',
    );
    expect([found, asked]).toEqual([expected, requests]);
  });
});
