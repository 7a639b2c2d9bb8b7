/*
 * Runs the store search sagas in a test store against a fake backend, and checks what was sent,
 * what the reducers hold and what callers are told. `start` joins the stores subsystem to a fixed
 * basket and copies `tenant` into the state, so a test sets its tenant options before calling it.
 * After dispatching, a test waits with `settle` for the answers before it reads the outcome.
 */
import { registerAfriGisHeaders } from '@/api/mapHeaders';
import {
  configureApi,
  type FakeAnswer,
  fakeBackend,
  type SentRequest,
} from '@/api/testing/fakeBackend';
import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import { defineSubsystem } from '@/store/subsystem';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { storesSubsystem } from '../store';
import { sampleStatus, sampleStore, sampleSummary } from '../testing/sampleStores';

/**
 * Set up afresh before each test, so an option switched on in one does not reach the next.
 */
let tenant: Record<string, unknown>;
/**
 * The basket that `handleStoreUpdate` compares with the answers: a delivery from store B for a
 * later time. Its reducer ignores every action, so the basket stays the same throughout a test.
 */
const surroundings = defineSubsystem({
  name: 'surroundings',
  slices: {
    cartReducer: () => ({
      cartData: {
        service: 'delivery',
        store: { storeId: 'B', name: 'Vyn B' },
        deliveryAddress: { city: 'Sydney', location: { latitude: -33, longitude: 151 } },
        requestedDateTime: { isForNow: false, futureDateTime: 1_772_600_000 },
      },
    }),
  },
});

function start(answer: (request: SentRequest) => FakeAnswer) {
  const sent = fakeBackend(answer);
  const { store, actions: passed } = testStore([storesSubsystem, surroundings]);
  const state = () => store.getState();
  // Written straight into the slice's object, without an action. It has to happen before the test
  // dispatches anything, since the sagas read these options while they run.
  Object.assign(state().tenantReducer, tenant);
  return { store, sent, passed, state };
}

/**
 * The order matters. `untilNextSearch` remembers the last `GET_STORES` and decides on
 * `RESET_STORES`, so announcing the search first tells running steps that another one follows. The
 * other way round they would take the reset for the end of searching and switch the loading sign
 * off.
 */
const search = (dispatch: (action: { type: string }) => unknown, cells: string[]) => {
  dispatch(actions.getStores(true));
  dispatch(actions.resetStores());
  dispatch(actions.setGeoHashCount(cells.length));
  cells.forEach((cell) => dispatch(actions.getNearbyStores(cell)));
};

/**
 * The cell is the last part of the path: `/nearby-stores/T/a` gives `a`.
 */
const cellOf = ({ url }: SentRequest) => url.split('/').at(-1)!;
/**
 * Records joined to a store have an `id`, bare status answers only a `storeId`.
 */
const ids = (stores: StoreRecord[]) => stores.map(({ id, storeId }) => id ?? storeId);

beforeEach(() => {
  tenant = { tenantId: 'T', useAfriGis: false, dateFormat: 'DD/MM/YYYY' };
  configureApi();
});

// Two of the five cells fail. They add no stores but still count, which brings `currentCount` to 5
// and ends the search. The store `everywhere` is in all three good answers and is kept once, in
// its first place. The failures raise no general error either.
test('a search is over when every cell has answered, well or not', async () => {
  const { store, sent, state } = start((request) =>
    cellOf(request).startsWith('bad')
      ? { status: 500, body: { message: 'no' } }
      : { body: [sampleStore('everywhere'), sampleStore(cellOf(request))] },
  );
  search(store.dispatch, ['a', 'bad1', 'b', 'bad2', 'c']);
  await settle(5);
  expect(sent[0].url).toBe('https://os.example/v1/nearby-stores/T/a');
  expect(ids(state().allStoresReducer.allStores)).toEqual(['everywhere', 'a', 'b', 'c']);
  expect(state().allStoresReducer).toMatchObject({ currentCount: 5, storesUpdated: true });
  expect(state().errorReducer.errorCode).toBeUndefined();
});

test('what an earlier search still waited for does not answer the next one', async () => {
  // Only the status request is a POST, which tells it from the requests for cells.
  const { store, state } = start((request) =>
    request.method === 'POST'
      ? { body: [sampleStatus('old')] }
      : { body: [sampleStore(cellOf(request))] },
  );
  search(store.dispatch, ['old1', 'old2']);
  // Because it names stores, this request is a step of the search and is cancelled with it.
  store.dispatch(
    actions.getBulkStoreStatus({ data: [], store: [sampleStore('old')], tenantId: 'T' }),
  );
  search(store.dispatch, ['new']);
  await settle(5);
  expect(ids(state().allStoresReducer.allStores)).toEqual(['new']);
  // Had the first search gone on, its two cells would have been counted as well.
  expect(state().allStoresReducer).toMatchObject({ currentCount: 1, storesUpdated: true });
  // The loading sign belongs to the new search. The cancelled steps must leave it alone, so they
  // do not dispatch `getStores(false)`.
  expect(state().storesReducer).toMatchObject({ storesWithStatus: [], isStoreStatusLoading: true });
});

// Here no `GET_STORES` comes before the reset, so `untilNextSearch` answers false and the
// cancelled step itself dispatches `getStores(false)`. Without that the loading sign would stay
// on, as no answer is left to take it down.
test('emptying the lists without another search takes down the signs of the last one', async () => {
  const { store, state } = start(() => ({ body: [] }));
  const request = { data: [], store: [sampleStore('A')], tenantId: 'T' };
  store.dispatch(actions.getBulkStoreStatus(request));
  store.dispatch(actions.resetStores());
  await settle(5);
  expect(state().storesReducer).toMatchObject({ isStoreStatusLoading: false });
});

describe('distances', () => {
  const stores = [sampleStore('A'), sampleStore('B'), sampleStore('C')];
  const element = (value: number) => ({
    distance: { text: `${value} m`, value },
    duration: { text: '1 min', value: 60 },
    status: 'OK',
  });
  // Three stores but only two readable points, one of them with a space after the comma. The third
  // store thus shows what becomes of one that could not be measured.
  const measure = actions.getDistanceGoogleApi({
    origin: '-26.1, 28.0|-26.2,28.2|nonsense',
    destination: ['-26,28'],
    store: stores,
    distanceMetrics: 'km',
    setStatusFlag: true,
  });

  test('come from Google store by store', async () => {
    // One row for each origin, matched to the stores by position: the first row is A's, the second
    // B's.
    const rows = [{ elements: [element(100)] }, { elements: [element(200)] }];
    const { store, sent, state } = start(() => ({ body: { origin_addresses: ['Here'], rows } }));
    store.dispatch(measure);
    expect(state().storesReducer).toMatchObject({ isStoreStatusLoading: true });
    await settle(5);
    expect(sent[0]).toMatchObject({
      url: expect.stringMatching(/distancematrix.*units=metric&origins=.*&destinations=-26%2C28$/),
      headers: { 'x-akamai-origin': 'vyn-corbel-google-places' },
    });
    const { googleDistanceData, isStoreStatusLoading } = state().storesReducer;
    // C has no row, yet it stays in the list with empty values. The single origin address is given
    // to all three.
    expect(googleDistanceData).toMatchObject([
      { id: 'A', address: 'Here', distance: element(100) },
      { id: 'B', address: 'Here', distance: element(200) },
      { id: 'C', address: 'Here', distance: { status: '', distance: { value: '' } } },
    ]);
    // Measured distances alone do not end the loading sign.
    expect(isStoreStatusLoading).toBe(true);
    // The stores in the action must stay as they were; the distances go onto copies.
    expect(stores[0]).not.toHaveProperty('distance');
  });

  test('come from AfriGis all at once, in its own units', async () => {
    tenant.useAfriGis = true;
    registerAfriGisHeaders(async () => ({ 'x-api-key': 'key' }));
    // Kilometres and minutes, which have to become metres and seconds as Google gives them: 1.96
    // turns into 1960 and 12.5 into 750. The second entry has no status, which becomes an empty
    // text.
    const destinations = [
      { distance: 1.96, duration: 0.4, status: 'OK' },
      { distance: 3.04, duration: 12.5 },
    ];
    const { store, sent, state } = start(() => ({
      body: { code: 200, origins: [{ destinations }] },
    }));
    store.dispatch(measure);
    await settle(5);
    const query = new URL(sent[0].url).searchParams;
    // Longitude comes first here, the reverse of the action's order, and the unreadable point is
    // dropped.
    expect(query.get('origins')).toBe('28.0,-26.1^28.2,-26.2');
    expect(query.get('routing')).toBe('AG_STREETS$TRAVELTIME');
    expect(sent[0].headers['x-api-key']).toBe('key');
    // The texts are rounded while the values stay exact. A drive of 0.4 minutes is 24 seconds but
    // reads `1 min`, not zero.
    expect(state().storesReducer.googleDistanceData.map(({ distance }) => distance)).toEqual([
      {
        distance: { text: '2 km', value: 1960 },
        duration: { text: '1 min', value: 24 },
        status: 'OK',
      },
      {
        distance: { text: '3 km', value: 3040 },
        duration: { text: '13 mins', value: 750 },
        status: '',
      },
      { distance: { text: '', value: '' }, duration: { text: '', value: '' }, status: '' },
    ]);
  });

  // All three leave `measureStores` with an empty list and so take the same way out. The refusal
  // has a usable looking body on purpose: its status of 403 must be enough to discard it.
  test.each<[string, FakeAnswer]>([
    ['a refusal', { status: 403, body: { origin_addresses: ['Here'] } }],
    ['an answer without origins', { body: { rows: [] } }],
    ['silence', { answers: 'none' }],
  ])('end badly with %s', async (_case, answer) => {
    const { store, state } = start(() => answer);
    store.dispatch(measure);
    await settle(5);
    expect(state().storesReducer).toMatchObject({
      allStoresWithDistanceError: true,
      isGoogleDistanceLoading: false,
      isStoreStatusLoading: false,
    });
  });
});

describe('the status of stores', () => {
  // The given fields are spread last, so a test can replace the default `data`. Each call gets its
  // own mock unless one is passed in.
  const ask = (
    fields: Partial<Parameters<typeof actions.getBulkStoreStatus>[0]> = {},
    callback = jest.fn(),
  ) => {
    const data = [{ storeId: 'A', channel: 'app', service: 'delivery' }];
    return {
      callback,
      action: actions.getBulkStoreStatus({ data, tenantId: 'T', ...fields }, callback),
    };
  };

  // A is answered for two order types, and only the one matching its `delivery` is joined. B's
  // summary has no catalogues, and C gets no answer. That leaves one store, both in the state and
  // for the callback.
  test('is joined to the store for its order type, and only complete ones are kept', async () => {
    const incomplete = sampleSummary({ menu: { catalogs: [] } });
    const { store, sent, state } = start(() => ({
      body: [sampleStatus('A'), sampleStatus('A', 'delivery'), sampleStatus('B', '', incomplete)],
    }));
    const { action, callback } = ask({
      store: [
        sampleStore('A', { service: 'delivery' }),
        sampleStore('B'),
        sampleStore('C', { service: 'pickup' }),
      ],
    });
    store.dispatch(action);
    await settle(5);
    // Only `data` is sent; the stores named in the action serve the joining afterwards.
    expect(sent[0]).toMatchObject({
      body: JSON.stringify(action.payload.data),
      headers: { 'x-tenant-id': 'T', Authorization: 'Bearer token' },
    });
    // The name comes from the store record, which proves that the two were joined.
    expect(state().storesReducer.storesWithStatus).toMatchObject([
      { id: 'A', service: 'delivery', name: [{ value: 'Vyn A' }] },
    ]);
    expect(ids(callback.mock.calls[0][0])).toEqual(['A']);
  });

  // Store and order type together make an answer unique: the second B is dropped, while A stays
  // twice, once for each type.
  test('comes as it is when no stores are given, each store and order type once', async () => {
    const { store, state } = start(() => ({
      body: [
        sampleStatus('A'),
        sampleStatus('B'),
        sampleStatus('A', 'delivery'),
        sampleStatus('B'),
      ],
    }));
    store.dispatch(ask().action);
    await settle(5);
    expect(ids(state().storesReducer.storesWithStatus)).toEqual(['A', 'B', 'A']);
  });

  // Both are a 404. `SOS022` is among the codes the request handles itself, so no general error is
  // raised; the other code raises its status. Either way the caller gets an empty list, as
  // `tellsFailure` is not set.
  test.each([
    ['SOS022', undefined],
    ['OTHER', 404],
  ])('refused with %s raises %p and ends as an empty list', async (errorCode, raised) => {
    const { store, passed, state } = start(() => ({ status: 404, body: { errorCode } }));
    const { action, callback } = ask();
    store.dispatch(action);
    await settle(5);
    expect(state().errorReducer.errorCode).toBe(raised);
    expect(passed.at(-1)).toMatchObject({ type: types.STORE_STATUS_SUCCESS, response: [] });
    expect(callback).toHaveBeenCalledWith([]);
  });

  // `ABCxDE` is refused and halved into `ABC` and `xDE`; the latter is halved until `x` stands
  // alone and is left out. With `xx` nothing is left, so the refusal itself comes back. In `AxBy`
  // the half `By` fails for another reason, and that failure is returned instead of a list holding
  // only A.
  test.each([
    ['ABCxDE', 'ABCDE'],
    ['xAxxB', 'AB'],
    ['xx', undefined],
    ['AxBy', undefined],
  ])(
    'of %s, where x has closed for good and y does not answer, is that of %s',
    async (asked, known) => {
      const { store } = start(({ body }) => {
        const wanted: { storeId: string }[] = JSON.parse(body!);
        const has = (id: string) => wanted.some(({ storeId }) => storeId === id);
        // Checked before `y`, so that a list with both is first refused for the unknown store and
        // gets halved.
        if (has('x')) return { status: 404, body: { errorCode: 'SOS003' } };
        if (has('y')) return { status: 503, body: { message: 'busy' } };
        return { body: wanted.map(({ storeId }) => sampleStatus(storeId)) };
      });
      const data = [...asked].map((storeId) => ({ storeId, channel: 'app', service: 'pickup' }));
      const { action, callback } = ask({ data, directResponse: true, isQuiet: true });
      store.dispatch(action);
      // Halving six stores down to one takes four rounds of requests, one after the other, hence
      // the longer wait.
      await settle(20);
      const [answer] = callback.mock.calls[0];
      // A refusal is an object and not a list, which the table writes as undefined.
      expect(Array.isArray(answer) ? ids(answer).join('') : undefined).toBe(known);
    },
  );

  // Both actions have the same type, and a second one would normally replace the first. `replaces`
  // passes over those with `directResponse`, so the first request still finishes.
  test('asked directly comes as it is, beside a running search', async () => {
    const { store, state } = start(({ body }) => ({
      body: [sampleStatus(body?.includes('direct') ? 'direct' : 'searched')],
    }));
    store.dispatch(ask().action);
    const before = state().storesReducer;
    const data = [{ storeId: 'direct', channel: 'app', service: 'pickup' }];
    const { action, callback } = ask({ data, directResponse: true });
    store.dispatch(action);
    // The very same object: a direct request must not touch the slice even when it is dispatched.
    expect(state().storesReducer).toBe(before);
    await settle(5);
    expect(callback).toHaveBeenCalledWith([sampleStatus('direct')]);
    expect(ids(state().storesReducer.storesWithStatus)).toEqual(['searched']);
  });

  test('gives a special event the days that are still to come', async () => {
    // `setTimeout` stays real, since a faked one would not fire by itself and waiting on it would
    // hang.
    jest.useFakeTimers({ now: new Date('2026-03-04T20:00:00Z'), doNotFake: ['setTimeout'] });
    // Day first, with dashes; the dates expected below follow the tenant's `dateFormat` with
    // slashes, and the schedule puts the year first.
    tenant.event = { startDate: '04-03-2026', endDate: '07-03-2026' };
    const day = { day: 'EVERYDAY', availableHours: { from: '10:00', to: '20:00' } };
    const summary = sampleSummary({ timings: { operatingHours: [day] } });
    const { store, state } = start(() => ({ body: [sampleStatus('A', 'event', summary)] }));
    store.dispatch(ask().action);
    await settle(5);
    jest.useRealTimers();
    // It is the fifth in Sydney already.
    const { timings } = state().storesReducer.storesWithStatus[0].summary!;
    // The event began on the fourth, but that day is over in the store's time zone, so three of
    // its four days remain.
    expect(timings.futureDates).toEqual(['05/03/2026', '06/03/2026', '07/03/2026']);
    expect(timings.futureScheduled?.[2]).toMatchObject({
      date: '2026-03-07',
      periods: [{ interval: 15, startEndTime: { from: '10:00', to: '20:00' } }],
    });
  });

  // The option is on and the basket is filled, so only the store differs: the status is C's, the
  // basket's store is B. The order must keep A and `pickup`.
  test('leaves the order alone when the status is not that of the basket’s store', async () => {
    tenant.updateStoreDataFromBasket = true;
    const { store, state } = start(() => ({ body: [sampleStatus('C', 'delivery')] }));
    // The entries are found by their position, not by their keys alone: `handleStoreUpdate` reads
    // the store from the second one.
    store.dispatch(
      actions.storeScheduleOrderInfoInStore([
        { disposition: 'pickup' },
        { store: sampleStore('A') },
        { fulfillment: { asap: true } },
        { geolocationResult: [] },
      ]),
    );
    store.dispatch(ask().action);
    await settle(5);
    expect(state().storesReducer).toMatchObject({ disposition: 'pickup', store: { id: 'A' } });
  });

  test('leads the order back to the store of the basket, where the country wants it', async () => {
    tenant.updateStoreDataFromBasket = true;
    const { store, passed, state } = start(() => ({ body: [sampleStatus('B', 'delivery')] }));
    const chosen = actions.storeScheduleOrderInfoInStore([
      { disposition: 'pickup' },
      { store: sampleStore('A') },
      { fulfillment: { asap: true } },
      { geolocationResult: [] },
    ]);
    store.dispatch(chosen);
    store.dispatch(ask().action);
    await settle(5);
    // All of this comes from the basket and replaces what was chosen before. Its time counts in
    // seconds: 1,772,600,000 is 4 March 2026, 04:53 UTC, and the same day in Sydney. The position
    // changes its keys to `lat` and `lng`.
    expect(state().storesReducer).toMatchObject({
      disposition: 'delivery',
      selectedDisposition: 'delivery',
      store: { storeId: 'B', service: 'delivery' },
      fulfillment: { asap: false, scheduled: { date: '2026-03-04', time: 1_772_600_000 } },
      geolocationResult: [{ geometry: { location: { lat: -33, lng: 151 } } }],
    });
    // The address is read from the first address of the store in the new context, so `getPayload`
    // has to put the basket's delivery address there.
    expect(passed.find(({ type }) => type === types.REORDER_UPDATE_DELIVERY)).toMatchObject({
      payload: { deliveryAddress: { city: 'Sydney' } },
    });
  });
});
