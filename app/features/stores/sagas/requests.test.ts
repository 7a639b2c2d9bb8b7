/*
 * Sends the actions of the stores through a test store and a fake back end, then checks the
 * request that went out, the state left behind and the callbacks. Most tests go through one
 * helper, which clears the shared callbacks, dispatches, waits and gathers the results. The
 * actions are built once and serve both the accepted and the refused answers. Tests that need two
 * questions at once, or a look at the state while loading, set up their own store.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { storesSubsystem } from '../store';
import { sampleSummary } from '../testing/sampleStores';

/**
 * The actions below hold on to these two mocks, so they are reset between tests and not replaced;
 * a new mock would never be called by an action built earlier.
 */
const callback = jest.fn();
const errorCallback = jest.fn();

/**
 * The reset comes before the dispatch, so that calls counted afterwards belong to this action
 * alone. The state is read after the wait because the answer arrives asynchronously.
 */
async function send(action: { type: string }, answer: FakeAnswer) {
  callback.mockReset();
  errorCallback.mockReset();
  const sent = fakeBackend(() => answer);
  const { store, actions: passed } = testStore([storesSubsystem]);
  store.dispatch(action);
  await settle(5);
  const { storesReducer, errorReducer } = store.getState();
  // Gives the first request's own fields, such as url and body, beside the results. Without a
  // request sent[0] is undefined, and spreading it adds nothing.
  return { ...sent[0], state: storesReducer, raised: errorReducer.errorCode, passed };
}

beforeEach(configureApi);

const tenantId = 'T';

/**
 * The empty time stands for now, and the path of the request then ends right after "status/".
 */
const statusNow = actions.getStoreStatusForTimeSaga(
  {
    tenantId,
    data: { storeid: 'A', channel: 'app', service: 'pickup', futureDateTimeInEpochFormat: '' },
  },
  callback,
  errorCallback,
);
const details = actions.getRestaurantDetails(
  { tenantId, storeName: 'vyn-town-hall', postCode: '2000' },
  callback,
  errorCallback,
);
/**
 * Takes no callbacks, unlike the other actions here, which is why the table of refusals treats it
 * apart.
 */
const capacity = actions.getStoreOrderCapacityAction({ storeId: 'A', dateTimeEpoch: 500 });
const allStores = actions.getContactUSRestaurantDetails({ tenantId }, callback, errorCallback);
const favourite = actions.setStoresFavourite(
  { tenantId, customerId: 'C', data: { storeId: 'A' } },
  callback,
  errorCallback,
);

test('the status for now is asked for without a time', async () => {
  const { url, state } = await send(statusNow, { body: sampleSummary() });
  expect(url).toBe('https://os.example/v1/stores/A/app/pickup/status/');
  // The summary comes back as a list with one record, which carries the store and service that
  // were asked about.
  expect(callback.mock.calls[0][0]).toMatchObject([{ storeId: 'A', service: 'pickup' }]);
  expect(state.fulfillment).toEqual({ scheduled: { isStoreOpen: true } });
});

test('two questions about a store are both answered', async () => {
  fakeBackend(() => ({ body: sampleSummary() }));
  const { store } = testStore([storesSubsystem]);
  const ask = (time: number | '') =>
    answerTo(
      store.dispatch,
      actions.getStoreStatusForTimeSaga({
        tenantId,
        data: { ...statusNow.payload.data, futureDateTimeInEpochFormat: time },
      }),
    );
  // Both questions are put before either answer is awaited. If the second one cancelled the first,
  // the first would not end with ok.
  expect(await Promise.all([ask(''), ask(2e9)])).toMatchObject([{ ok: true }, { ok: true }]);
});

test('details come under the names of a store record', async () => {
  const body = {
    basicDetails: {
      id: 'A',
      displayNames: [{ value: 'Vyn Town Hall' }],
      localAddress: [{ address: { city: 'Sydney' } }],
      amenities: ['wifi'],
    },
    availableTradingHours: [],
  };
  // The name and the address move to other keys, while amenities and the trading hours beside
  // basicDetails keep theirs.
  const { url, state } = await send(details, { body });
  expect(url).toBe('https://os.example/v1/stores/details/vyn-town-hall/2000');
  expect(state.selectedRestaurantDetailsDL).toMatchObject({
    id: 'A',
    name: [{ value: 'Vyn Town Hall' }],
    addresses: [{ address: { city: 'Sydney' } }],
    amenities: ['wifi'],
    availableTradingHours: [],
  });
});

test('a favourite brings the new list into the profile', async () => {
  const { url, headers, body, passed } = await send(favourite, { body: {} });
  expect(url).toBe('https://os.example/v1/customers/C/favourite-stores');
  expect(headers).toMatchObject({ 'x-tenant-id': 'T', 'x-user-id': 'C' });
  expect(body).toBe('{"storeId":"A"}');
  expect(callback).toHaveBeenCalledTimes(1);
  // The last action passed asks for the customer's details again, and that is how the new
  // favourite reaches the profile.
  expect(passed.at(-1)).toMatchObject({
    type: 'FETCH_CUSTOMER_DETAILS',
    userData: { customerId: 'C', updateUserData: true },
  });
});

/** The error body that a refused request brings must not pass for its answer. */
test.each<[string, { type: string }, FakeAnswer, object, unknown]>([
  ['status', statusNow, { status: 500, body: {} }, { storesTimeSlotsError: true, store: {} }, 500],
  [
    'status',
    statusNow,
    { status: 404, body: { errorCode: 'SOS003' } },
    { storesTimeSlotsError: true },
    undefined,
  ],
  [
    'capacity',
    capacity,
    { status: 400, body: {} },
    { isOrderCapacityFailure: true, orderCapacity: {} },
    undefined,
  ],
  [
    'list of all stores',
    allStores,
    { status: 400, body: {} },
    { selectedContactUsRestaurantDetails: [], selectedContactUsRestaurantDetailsError: true },
    undefined,
  ],
  [
    'store',
    details,
    { body: {} },
    { selectedRestaurantDetailsDLError: true, selectedRestaurantDetailsDL: {} },
    undefined,
  ],
  ['favourite', favourite, { status: 201 }, { isStoreFavouriteError: true }, undefined],
])('a %s that is refused stays unknown', async (_case, action, answer, expected, raised) => {
  // Refused does not always mean an error status: details without basicDetails fail as well, and
  // so does a favourite answered with 201 and no body.
  const result = await send(action, answer);
  expect(result.state).toMatchObject(expected);
  // Of these rows just the status 500 reaches the shared error state. The 404 with SOS003 and the
  // 400s stay with the stores' own flags.
  expect(result.raised).toBe(raised);
  expect(callback).not.toHaveBeenCalled();
  // Compares by identity, so capacity has to be the very object from the table.
  if (action !== capacity) expect(errorCallback).toHaveBeenCalledTimes(1);
});

test('the store seen before is gone while another one loads', async () => {
  const { store } = testStore([storesSubsystem]);
  fakeBackend(() => ({ body: { basicDetails: { id: 'A' } } }));
  store.dispatch(details);
  await settle(5);
  expect(store.getState().storesReducer.selectedRestaurantDetailsDL).toMatchObject({ id: 'A' });
  store.dispatch(details);
  // Nothing is awaited after the second dispatch, so this sees the state before the new answer;
  // the old details must be cleared by the request itself.
  expect(store.getState().storesReducer.selectedRestaurantDetailsDL).toEqual({});
});

test('a refused search for event slots ends, and its caller learns why', async () => {
  const search = actions.getTimeAvailableSlots({ data: {} }, callback, errorCallback);
  const { state } = await send(search, { status: 422, body: { errors: [{ code: 'FULL' }] } });
  expect(state.timeSlotsLoader).toBe(false);
  // The callback gets the bare code from the first error in the body, here FULL, and not the whole
  // answer.
  expect(errorCallback).toHaveBeenCalledWith('FULL');
});

test('the districts of several entries become one table, beside the other one', async () => {
  const object = {
    // Takes the place of the content client and returns two entries with one district each, so the
    // answer given to the fake back end can stay empty.
    getEntries: async (query: object) => ({
      items: [{ '1000001': {} }, { '1000002': {} }].map((data) => ({ fields: { data, query } })),
    }),
  };
  const contentFull = { 'fields.slug': 'postcodes' };
  const { state } = await send(
    actions.getDeliveryLocationLocalization({ object: object as never, contentFull }, callback),
    {},
  );
  const postalCodes = { '1000001': {}, '1000002': {} };
  // The state holds both tables, but the callback receives just the one that was asked for.
  expect(state.deliveryLocalization).toEqual({ prefectures: {}, postalCodes });
  expect(callback).toHaveBeenCalledWith({ postalCodes });
});
