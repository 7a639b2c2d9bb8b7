/*
 * Checks the event-order hooks and selectors against a store filled by `order` and a fake backend.
 * A test sets `answer`, runs a hook through `screenWith`, then looks at the hook's result, the
 * dispatched actions or the request bodies in `sent`. `answer` and `sent` are shared by the whole
 * file, so `sent` is emptied before each test. The last group calls `dayPartWindow` directly under
 * a fixed clock.
 */
import { act, waitFor } from '@testing-library/react-native';

import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import type { Basket } from '@/records/basket';

import { screenWith } from '../testing/hooks';
import { useSetCartAvailabilityUseCase } from './cartAvailability';
import { selectCurrentCart, selectCurrentStore } from './currentOrder';
import { dayPartWindow } from './dayParts';
import { useGetStoreAvailabilityUseCase } from './storeAvailability';
import { useGetTimeslotsAndPerfectTimeUseCase } from './timeslots';

/** Half past six in the evening in Tokyo, whatever the clock of the machine that runs this. */
const EVENING = Date.UTC(2026, 11, 24, 9, 30) / 1000;
const line = (itemId: string, quantity: number) => ({ id: itemId, quantity, item: { id: itemId } });
/**
 * The selector matches a basket line with a product's first item only, so `platter` finds
 * `platter-prod`, while `platter-large` finds nothing.
 */
const product = (id: string) => ({ id: `${id}-prod`, items: [{ id }, { id: `${id}-large` }] });

/**
 * The basket belongs to S1 while S2 is the selected store, so a test can tell which of the two a
 * value came from. Fields in `cart` replace those of the basket.
 */
const order = (cart: object = {}) => ({
  cartReducer: {
    cartData: {
      id: 'B',
      store: { storeId: 'S1' },
      requestedDateTime: { futureDateTime: EVENING },
      foodLines: [line('platter', 1), line('platter', 2), line('cola-large', 1)],
      ...cart,
    } as unknown as Basket,
  },
  storesReducer: { store: { id: 'S2', summary: { timeZoneIANA: 'Asia/Tokyo' } } },
  menuReducer: {
    menuResponse: {
      response: {
        categories: [
          { categories: [{ products: [product('platter')] }, { products: [product('cola')] }] },
        ],
      },
    },
  },
  specialEventReducer: {
    specialEventItemAvailability: [
      { id: 'platter-prod', stock: 9 },
      { id: 'cola-prod', stock: 5 },
    ],
  },
});

let answer: FakeAnswer;
/**
 * The callback reads `answer` when it is called, so a test may set it after the screen is built.
 */
const sent = fakeBackend(() => answer);
const bodies = () => sent.map(({ body }) => JSON.parse(body ?? '{}'));

beforeEach(() => {
  environment.envVars = { appApiBaseUrl: 'http://app' };
  // Emptied in place, because `sent` is the very array that the fake backend fills.
  sent.length = 0;
});

test('the views of the order have a value for everything', () => {
  expect(selectCurrentCart(screenWith().store.getState())).toEqual({
    id: '',
    productIdsAndQuantity: [],
    foodLines: [],
    store: { storeId: '-1' },
    requestedDateTime: { futureDateTime: -1 },
    customer: {},
  });
  // The two platter lines stay separate entries, 1 and 2, and are not summed. `cola-large` is its
  // product's second item, so its line is dropped.
  const state = screenWith(order()).store.getState();
  expect(selectCurrentCart(state).productIdsAndQuantity).toEqual([
    { productId: 'platter-prod', quantity: 1 },
    { productId: 'platter-prod', quantity: 2 },
  ]);
  // The id is the basket's S1, not the selected S2. The store lists no hours, so the whole day
  // stands in.
  expect(selectCurrentStore(state)).toMatchObject({
    id: 'S1',
    summary: { timings: { operatingHours: [{ availableHours: { from: '00:00', to: '23:59' } }] } },
  });
});

test("fresh stock is read at the pickup's slot on the store's clock", async () => {
  const { use, actions } = screenWith(order());
  // 18:30 in Tokyo is 09:30 in UTC. A slot read on the wrong clock would give 7 instead of 3. Cola
  // keeps its 5 because the basket's `cola-large` maps to no product.
  answer = { body: { 'platter-prod': { 1830: 3, '0930': 7 } } };
  const { result } = use(() => useSetCartAvailabilityUseCase());
  act(() => result.current.mutate());
  await waitFor(() =>
    expect(actions.at(-1)).toEqual({
      type: 'GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS',
      response: [
        { id: 'platter-prod', stock: 3 },
        { id: 'cola-prod', stock: 5 },
      ],
    }),
  );
  expect(bodies()[0]).toMatchObject({ dayOfPickup: EVENING, storeId: 'S1' });
});

test.each<FakeAnswer>([
  { status: 500, body: { message: 'Broken' } },
  { answers: 'none' },
  { body: '<html>' },
  { body: { error: 'no' } },
])('after the answer %j the stock known so far stays', async (failure) => {
  const { use, actions } = screenWith(order());
  answer = failure;
  const { result } = use(() => useSetCartAvailabilityUseCase());
  act(() => result.current.mutate());
  await waitFor(() => expect(result.current.isError).toBe(true));
  // The error action must be the sole one of its kind: a success action would have replaced the
  // known stock.
  const ends = actions.filter(({ type }) => type.startsWith('GET_SPECIAL_EVENT'));
  expect(ends).toEqual([{ type: 'GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR' }]);
});

test('one search serves a day of one basket', async () => {
  const { use, set } = screenWith(order());
  answer = { body: { availableSlots: [], closestTime: '1830' } };
  const early = use(() => useGetTimeslotsAndPerfectTimeUseCase(EVENING));
  await waitFor(() => expect(early.result.current.data?.response?.closestTime).toBe('1830'));
  // 19:30 on the same Tokyo day gives the same query key, and the answer is still fresh, so
  // nothing more is sent.
  const late = use(() => useGetTimeslotsAndPerfectTimeUseCase(EVENING + 3600));
  expect(late.result.current.data?.response?.closestTime).toBe('1830');
  expect(sent).toHaveLength(1);

  // Past midnight in Tokyo, though not on the clock of most machines.
  use(() => useGetTimeslotsAndPerfectTimeUseCase(EVENING + 6 * 3600));
  // Six hours after 18:30 is 00:30 on 25 December in Tokyo, hence a new key and a second request.
  await waitFor(() => expect(sent).toHaveLength(2));
  // The basket is part of the key, so the new one starts without data until its own search has
  // answered.
  act(() => void set(order({ foodLines: [line('cola', 4)] })));
  expect(late.result.current.data).toBeUndefined();
  await waitFor(() =>
    expect(bodies().at(-1).cart).toEqual([{ productId: 'cola-prod', quantity: 4 }]),
  );
});

test('a failed search says so, and a store that nobody chose is not asked', async () => {
  answer = { status: 503 };
  const { result } = screenWith(order()).use(() => useGetTimeslotsAndPerfectTimeUseCase(EVENING));
  await waitFor(() => expect(result.current.isError).toBe(true));

  // Drops the failed search from the record, so that the last check counts store requests alone.
  sent.length = 0;
  const { use } = screenWith();
  // Without a basket the store id is "-1", which disables the query.
  expect(use(() => useGetStoreAvailabilityUseCase()).result.current.fetchStatus).toBe('idle');
  expect(sent).toEqual([]);
});

describe('the hours of a category', () => {
  const entry = (day: string, from: string, to: string) => ({
    dayOfWeek: { day },
    availableHours: { startTime: { time: from }, endTime: { time: to } },
  });
  const breakfast = entry('FRIDAY', '0600', '1100');
  const lunch = entry('FRIDAY', '1100', '1600');
  const always = entry('EVERYDAY', '0000', '2359');
  // An hour of Friday, 25 December 2026, in Tokyo, in milliseconds. Hours below 9 go negative and
  // roll back a day in UTC: `friday(7)` is Thursday 22:00 UTC.
  const friday = (hour: number) => Date.UTC(2026, 11, 25, hour - 9);

  afterEach(() => jest.useRealTimers());

  // Columns: name, entries, clock in milliseconds, order time in seconds, expected start. Both
  // borders count as open, so at 11:00 breakfast, listed first, wins over lunch. The scheduled
  // case runs on Thursday for Friday 01:00 in Tokyo, still Thursday in UTC, and must find Friday's
  // entry.
  test.each([
    ['both at their border: the first', [breakfast, lunch], friday(11), 0, '0600'],
    ['the part that goes on', [breakfast, lunch], friday(12), 0, '1100'],
    ['none goes on: the first', [breakfast, lunch], friday(17), 0, '0600'],
    ['every day wins', [breakfast, always], friday(7), -1, '0000'],
    ['the day of a scheduled order', [breakfast], friday(7) - 86_400_000, friday(1) / 1000, '0600'],
    ['another day', [breakfast], friday(7) + 86_400_000, 0, null],
  ])('%s', (_, availability, now, futureDateTime, startTime) => {
    // Must come before the call, since `dayPartWindow` reads the current time itself.
    jest.useFakeTimers({ now });
    const order = { futureDateTime, zone: 'Asia/Tokyo' };
    expect(dayPartWindow({ section: { availability } }, order).startTime).toBe(startTime);
  });
});
