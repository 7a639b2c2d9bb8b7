/*
 * Runs the menu subsystem in a real store against a fake backend and a fixed clock. Each test
 * calls `open()` for its own store and backend, dispatches actions through `send` or `fetch`, and
 * checks the menu state that results. Changing `world` between two calls changes what the backend
 * answers next, and `setClock` moves the time by which the hours of breakfast are judged.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import { defineSubsystem } from '@/store/subsystem';
import { settle, testStore } from '@/store/testing/testStore';
import { DayJsUtil } from '@/utils/time/dateTime';

import * as actions from './actions';
import { menuSubsystem } from './store';
import { inSydney, sampleMenu, ZONE } from './testing/sampleMenu';
import { getTimeSpecificCategoryEndTime, validateCategoryExpiry } from './timeWindows/expiry';

const MODIFIED = 'Fri, 05 Jun 2026 00:00:00 GMT';
/**
 * The span from 0 to 4e9 seconds covers every time the tests set, so the burger is sold out
 * whenever this list is served.
 */
const soldOut = [
  { itemId: 'burger', entityType: 'item', startDateInEpoch: 0, endDateInEpoch: 4e9 },
];

const storeInSydney = defineSubsystem({
  name: 'stores',
  slices: {
    storesReducer: (state = { store: { id: 'S', summary: { timeZoneIANA: ZONE } } }) => state,
  },
  watchers: [],
});

/**
 * Takes epoch seconds, the unit of `inSydney`, not milliseconds.
 */
const setClock = (seconds: number) => jest.spyOn(DayJsUtil, 'nowInEpoch').mockReturnValue(seconds);

function open() {
  const world: { exclusions: FakeAnswer; failure?: FakeAnswer } = { exclusions: { body: [] } };
  // The order of the checks matters. Exclusions are answered first, so `failure` never touches
  // them, and `failure` comes before the 304, so it also hits a conditional request. Items and
  // menus echo the last part of the URL as their id, which shows whose answer arrived.
  const sent = fakeBackend(({ url, headers }) => {
    if (url.endsWith('exclusions')) return world.exclusions;
    if (world.failure) return world.failure;
    if (url.includes('/items/')) return { body: { id: url.split('/').pop() } };
    if (headers['If-Modified-Since'] === MODIFIED) return { status: 304 };
    return { body: sampleMenu(url.split('/').pop()), headers: { 'last-modified': MODIFIED } };
  });
  const { store } = testStore([storeInSydney, menuSubsystem]);
  // Waits after the dispatch, because the sagas answer asynchronously and the state would
  // otherwise be read too early.
  const send = async (action: { type: string; [field: string]: unknown }) => {
    store.dispatch(action);
    await settle(10);
    return store.getState().menuReducer;
  };
  const done = jest.fn();
  // Fields in `more` override the default order. `ids` is empty when the menu has no item map, as
  // after a failure.
  const fetch = async (catalogName = 'A', more: actions.ExclusionPayload = {}) => {
    const order = { storeId: 'S', channel: 'app', service: 'pickup', ...more };
    const menu = await send(actions.fetchMenuAction({ tenantId: 'T', catalogName }, order, done));
    return { ...menu, ids: Object.keys(menu.flatResponse.itemMapById ?? {}) };
  };
  // Looks at the last two requests, so it does not matter whether the menu or its exclusions were
  // asked for first.
  const wasConditional = () => sent.slice(-2).some(({ headers }) => 'If-Modified-Since' in headers);
  return { world, send, fetch, done, wasConditional };
}

// Friday at 20:00 is outside breakfast, which ended at 10:30, so toast is missing unless a test
// moves the clock or the order's time.
beforeEach(() => {
  configureApi();
  setClock(inSydney(5, '20:00:00'));
});
afterEach(() => jest.restoreAllMocks());

test('an unchanged menu is not downloaded again, and is judged anew', async () => {
  const { fetch, wasConditional } = open();
  expect((await fetch()).ids).not.toContain('toast');
  // Saturday at 11:00 lies within 05:00 to 11:30, so the copy kept from Friday must now yield
  // toast, though the backend answers 304.
  setClock(inSydney(6, '11:00:00'));
  expect((await fetch()).ids).toContain('toast');
  expect(wasConditional()).toBe(true);

  // The kept copy belongs to the former language, so it must not make the next request
  // conditional.
  environment.envVars = { ...environment.envVars, language: 'fr-CA' };
  await fetch();
  expect(wasConditional()).toBe(false);
});

test('what was sold out comes back, and a lost exclusion call still gives a menu', async () => {
  const { world, fetch } = open();
  world.exclusions = { body: soldOut };
  expect((await fetch()).ids).not.toContain('burger');
  world.exclusions = { answers: 'none' };
  expect((await fetch()).ids).toContain('burger');
});

test.each<FakeAnswer>([
  { status: 500, body: { message: 'No' } },
  { answers: 'none' },
  { body: {} },
])('another store’s menu that fails (%j) is an error without the old prices', async (failure) => {
  const { world, fetch, done } = open();
  await fetch();
  world.failure = failure;
  // The third case is an answer with an empty body, which must count as a failure too. `done` was
  // called by the first fetch alone.
  expect(await fetch('B')).toMatchObject({ error: true, isLoading: false, ids: [] });
  expect(done).toHaveBeenCalledTimes(1);
});

test('tomorrow’s breakfast can be ordered in the evening', async () => {
  const itemExclusionPayload = { startDateInEpoch: inSydney(6, '11:00:00') };
  expect((await open().fetch('A', { itemExclusionPayload })).ids).toContain('toast');
});

test('a menu that arrives after a search is searched again', async () => {
  const { send, fetch } = open();
  await send(actions.updateSearchResultsAction('wrap'));
  // `toMatchObject` compares array lengths, so exactly one dish is found: 'trial' is hidden, 'bag'
  // sits in a hidden category, and breakfast, which also has the wrap, is closed.
  expect(await fetch()).toMatchObject({
    isSearching: true,
    searchResults: { categories: [{ categories: [{ products: [{ id: 'wrap' }] }] }] },
  });
});

test('a menu of the day ends by the hours of its own day', async () => {
  setClock(inSydney(6, '11:00:00'));
  await open().fetch();
  expect(getTimeSpecificCategoryEndTime().categoryName).toBe('breakfast');
  expect(validateCategoryExpiry('breakfast')).toBe(false);
  // One second past the end on Saturday. Mains are not time-specific, so they do not expire.
  setClock(inSydney(6, '11:30:01'));
  expect(validateCategoryExpiry('breakfast')).toBe(true);
  expect(validateCategoryExpiry('mains')).toBe(false);
});

test('details that fail leave no other dish’s in their place', async () => {
  const { world, send } = open();
  const failed = jest.fn();
  const ask = (itemId: string) =>
    send(actions.fetchItemDetailsAction({ tenantId: 'T', catalogName: 'A', itemId }, null, failed));
  expect((await ask('wrap')).currentItemDetails).toEqual({ id: 'wrap' });
  // The error body has an id as well, so it could pass for a dish if the status were ignored.
  world.failure = { status: 404, body: { id: 'error' } };
  expect((await ask('burger')).currentItemDetails).toBeUndefined();
  expect(failed).toHaveBeenCalledTimes(1);
});

// Only 200 counts as success, not 201; the loading flag falls in all three cases.
test.each([
  [200, true],
  [201, false],
  [500, false],
])('a favourite answered with %i: success is %s', async (status, isItemFavouriteSuccess) => {
  const { world, send } = open();
  world.failure = { status, body: {} };
  const menu = await send(actions.addItemToFavouriteAction({ tenantId: 'T', customerId: 'C' }, {}));
  expect(menu).toMatchObject({ isItemFavouriteLoading: false, isItemFavouriteSuccess });
});
