/*
 * Drives workers through a saga store with a faked back end and checks what comes out: the actions
 * put, the pop-up code, the callbacks and the requests sent. `add` dispatches one ADD to a shared
 * store whose action log it empties first, so its callers read only their own run. Tests that need
 * another row, endpoint or order of actions build their own store. `settle` is awaited before the
 * log is read, because a worker finishes some time after the dispatch.
 */
import type { EndpointDescriptor } from '@/api/endpoints';
import { configureApi, fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import { apiWorker, request } from '@/api/worker';
import { withSwitches } from '@/api/withSwitches';
import environment from '@/config/environment';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { defineSubsystem, latest } from '@/store/subsystem';
import { settle, testStore } from '@/store/testing/testStore';

interface AddLine {
  type: 'ADD';
  payload: { tenantId?: string; basketId?: string };
  postBody?: unknown;
  successCallback?: (basket: unknown) => void;
  errorCallback?: (body: unknown) => void;
}

interface Basket {
  id?: string;
  lines: { price: number }[];
}

const endpoint: EndpointDescriptor = {
  name: 'Add line',
  httpMethod: 'POST',
  url: 'v1/baskets/{basketId}/lines',
  hasQueryProps: true,
};

const addLine = apiWorker<AddLine, Basket>({
  endpoint,
  query: ({ payload }) => payload,
  body: ({ postBody }) => postBody,
  handles: ['SOLD_OUT'],
  // Throws for a basket without lines. Nothing has been put by then, so the worker can still end
  // in NOT_ADDED alone.
  success: (basket) => ({ type: 'ADDED', total: basket.lines[0].price }),
  failure: 'NOT_ADDED',
});

const { store, actions } = testStore([
  defineSubsystem({ name: 'test', watchers: [latest('addLineSaga', 'ADD', addLine)] }),
]);
const errorCode = () => actions.find(({ type }) => type === 'ERROR_CODE')?.errorCode;

const successCallback = jest.fn();
const errorCallback = jest.fn();

async function add(answer: FakeAnswer) {
  const sent = fakeBackend(() => answer);
  // Emptied in place, because `errorCode` and the tests read this same array.
  actions.length = 0;
  const payload = { tenantId: 'T', basketId: 'B' };
  const callbacks = { successCallback, errorCallback };
  store.dispatch({ type: 'ADD', payload, postBody: [{ Id: 'P1' }], ...callbacks } as never);
  await settle(5);
  return sent;
}

beforeEach(() => {
  environment.envVars = { oloApiBaseUrl: 'https://os.example/' };
  // A reset also removes an implementation, such as the one that throws 'unmounted', which would
  // otherwise carry over to later tests.
  successCallback.mockReset();
  errorCallback.mockReset();
});

test('a good answer ends in the success action and callback', async () => {
  const basket = { id: 'B', lines: [{ price: 250 }] };
  const [sent] = await add({ body: basket });
  // The row gives no headers, so the tenant header comes from the payload's `tenantId`.
  expect(sent).toMatchObject({
    url: 'https://os.example/v1/baskets/B/lines',
    headers: { 'x-tenant-id': 'T' },
    body: '[{"Id":"P1"}]',
  });
  expect(actions.at(-1)).toEqual({ type: 'ADDED', total: 250 });
  expect(successCallback).toHaveBeenCalledWith(basket);
  expect(errorCallback).not.toHaveBeenCalled();
});

// The third column is the pop-up's code, raised for a status of 400 or more unless `handles`
// covers the body. So 409 with OTHER gives 409, while 409 with SOLD_OUT gives none, in `errorCode`
// or in `errors`. The last two fail without an error status: one has no body, the other makes
// `success` throw.
test.each<[string, FakeAnswer, unknown]>([
  ['a refusal', { status: 409, body: { errorCode: 'OTHER' } }, 409],
  [
    'a refusal that the feature explains itself',
    { status: 409, body: { errorCode: 'SOLD_OUT' } },
    undefined,
  ],
  ['the same as a list', { status: 409, body: { errors: [{ code: 'SOLD_OUT' }] } }, undefined],
  ['an error body', { status: 400, body: { error: 'invalid_request' } }, 400],
  ['a broken connection', { answers: 'none' }, 404],
  ['a web page in the place of an answer', { body: '<html>Hotel network</html>' }, 404],
  ['an empty success', { status: 200 }, undefined],
  ['a reply that cannot be used', { body: { id: 'B', lines: [] } }, undefined],
])('%s ends in the failure action and callback', async (_case, answer, raised) => {
  await add(answer);
  expect(actions.at(-1)).toMatchObject({ type: 'NOT_ADDED' });
  expect(errorCode()).toBe(raised);
  expect(errorCallback).toHaveBeenCalledTimes(1);
  expect(successCallback).not.toHaveBeenCalled();
});

test.each([{ error: 'sold_out' }, { error: 'sold_out', status: 200 }])(
  'so does a good status whose body names an error, even where only the status counts: %j',
  async (body) => {
    const remove = apiWorker<AddLine>({
      endpoint,
      // Looks at the status alone and would accept these bodies. The worker checks `isRefused`
      // first, so a refusal never gets this far.
      succeeds: ({ status }) => status < 300,
      success: 'ADDED',
      failure: 'NOT_ADDED',
    });
    const other = testStore([
      defineSubsystem({ name: 'test', watchers: [latest('addLineSaga', 'ADD', remove)] }),
    ]);
    fakeBackend(() => ({ body }));
    // The callback sits in the payload here, not on the action as in `add`; it is found in both
    // places.
    other.store.dispatch({ type: 'ADD', payload: { errorCallback } } as never);
    await settle(5);
    expect(other.actions.at(-1)).toMatchObject({ type: 'NOT_ADDED' });
    expect(errorCallback).toHaveBeenCalledTimes(1);
  },
);

test('so does a request that never left, for want of a token', async () => {
  const secured = apiWorker<AddLine>({
    endpoint: { ...endpoint, isAuthenticated: true },
    success: 'ADDED',
    failure: 'NOT_ADDED',
  });
  const other = testStore([
    defineSubsystem({ name: 'test', watchers: [latest('addLineSaga', 'ADD', secured)] }),
  ]);
  const sent = fakeBackend(() => ({}));
  other.store.dispatch({ type: 'ADD', payload: { errorCallback } } as never);
  await settle(5);
  expect(other.actions.at(-1)).toMatchObject({ type: 'NOT_ADDED' });
  expect(errorCallback).toHaveBeenCalledTimes(1);
  expect(sent).toEqual([]);
});

test('a screen that fails in its callback does not undo the success', async () => {
  // `finish` catches this itself. In the worker's outer catch it would put NOT_ADDED after ADDED
  // and run the error callback too.
  successCallback.mockImplementation(() => {
    throw new Error('unmounted');
  });
  await add({ body: { lines: [{ price: 1 }] } });
  expect(actions.at(-1)).toMatchObject({ type: 'ADDED' });
  expect(errorCallback).not.toHaveBeenCalled();
});

test('a payload sets switches of a descriptor and nothing else', () => {
  const payload = {
    url: 'https://evil.example',
    name: 'Auth Token',
    httpMethod: 'GET',
    showLoader: false,
  };
  // Of the payload's keys only `showLoader` is a listed switch with a boolean value.
  expect(withSwitches(endpoint, payload)).toEqual({ ...endpoint, showLoader: false });
  expect(withSwitches(endpoint, undefined)).toEqual(endpoint);
});

test('a worker of its own gets an answer in any case', async () => {
  const answers: unknown[] = [];
  const other = testStore([
    defineSubsystem({
      name: 'test',
      watchers: [
        latest('askSaga', 'ASK', function* (action: { type: string }) {
          // Even without a descriptor the answer is an object, equal to `NOTHING`, so a worker can
          // read its fields without a null check.
          answers.push(yield* request<Basket>({ endpoint: undefined }, action));
        }),
      ],
    }),
  ]);
  other.store.dispatch({ type: 'ASK' });
  await settle(5);
  expect(answers).toEqual([{ status: 0, response: null, isRefused: true }]);
});

test('a newer request answers who asked the same before, and ends any other question', async () => {
  const other = testStore([
    defineSubsystem({ name: 'test', watchers: [latest('addLineSaga', 'ADD', addLine)] }),
  ]);
  const basket = { lines: [{ price: 1 }] };
  fakeBackend(() => ({ body: basket }));
  const answers = ['A', 'B', 'B', 'B'].map((basketId) => {
    // A new object for each action, so the three questions about B count as the same although
    // their clients differ.
    const client = { get: () => basketId };
    return answerTo(other.store.dispatch, { type: 'ADD', payload: { basketId, client } } as never);
  });
  const answered = { ok: true, response: basket };
  expect(await Promise.all(answers)).toEqual([
    { ok: false, response: null },
    ...[answered, answered, answered],
  ]);
});

// Both endpoints need a token, but catalogue paths do not count as personal. Only the basket's
// request races against the reset: it loses, its answer becomes `NOTHING`, and the row fails.
test.each([
  ['v1/baskets/B', 'NOT_READ'],
  ['v1/catalogs/T/menu', 'READ'],
])('the answer of %s to a member who has left ends in %s', async (url, type) => {
  configureApi();
  const read = apiWorker({
    endpoint: { name: 'Read', httpMethod: 'GET', url, isAuthenticated: true },
    success: 'READ',
    failure: 'NOT_READ',
  });
  const other = testStore([
    defineSubsystem({ name: 'test', watchers: [latest('readSaga', 'ASK', read)] }),
  ]);
  fakeBackend(() => ({ body: { id: 'B' } }));
  other.store.dispatch({ type: 'ASK' });
  other.store.dispatch({ type: RESET_CUSTOMER_INFO });
  await settle(5);
  // Comparing the whole list also shows that a dropped answer raises no pop-up, as its status is
  // 0.
  expect(other.actions.map((action) => action.type)).toEqual(['ASK', RESET_CUSTOMER_INFO, type]);
});
