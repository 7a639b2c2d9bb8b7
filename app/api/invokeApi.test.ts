/*
 * Runs `invokeApi` against a fake back end and checks both ends of a call: the request that
 * leaves, and what comes of the answer. An outcome can show in three places, which the tests
 * compare: the result or exception for the caller, the error record in the store, and the report
 * to monitoring. Environment, token provider and recorded calls are set up again before each test,
 * while the store, `tenant` and `held` live for the whole file.
 */
import endpointCatalogue, { type EndpointDescriptor } from '@/api/endpoints';
import invokeApi, { appendLocaleInCMSRequest } from '@/api/invokeApi';
import { requestsInFlight } from '@/api/requestTracker';
import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import { registerTokenProvider, type HeldToken } from '@/api/tokenProvider';
import environment from '@/config/environment';
import { REDACTED } from '@/platform/monitoring';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import { testStore } from '@/store/testing/testStore';
import { defineSubsystem } from '@/store/subsystem';

/**
 * The reducer hands out this very object, so a test changes the tenant's setting by writing to it,
 * without an action. It has to put the value back itself.
 */
const tenant = { allowXLanguage: true };
const { store } = testStore([
  defineSubsystem({ name: 'test', slices: { tenantReducer: () => tenant as never } }),
]);

/**
 * No switch is set, so a plain call needs no token and sends no correlation headers. Tests spread
 * this descriptor and add just the switch they are about.
 */
const get: EndpointDescriptor = { name: 'Test', httpMethod: 'GET', url: 'v1/things' };
const post: EndpointDescriptor = { ...get, httpMethod: 'POST' };

/**
 * Stays filled once a test has put a token in, as `beforeEach` registers the same object again
 * without emptying it. Calls that are not marked `isAdyenPayment` get theirs from
 * `checkAndGetAuthToken`.
 */
const held: { accessToken?: HeldToken } = {};
const checkAndGetAuthToken = jest.fn(async () => 'fresh');

beforeEach(() => {
  environment.envVars = {
    oloApiBaseUrl: 'https://os.example/',
    channel: 'mobile',
    language: 'fr-CA',
    requestTimeoutSecs: 0,
  };
  // Has to be repeated for each test, because some of them register a provider of their own.
  registerTokenProvider(() => ({ checkAndGetAuthToken, authTokens: held }));
  checkAndGetAuthToken.mockClear();
  clearRecordedCalls();
});

const reports = () => recordedCalls('monitoring').map(({ details }) => details[0]);
/**
 * The store is not reset between tests, so read this only after a call that is bound to record an
 * error.
 */
const recordedError = () => store.getState().errorReducer.errorResponse;

describe('headers', () => {
  const secured: EndpointDescriptor = {
    ...get,
    isAuthenticated: true,
    isXCorelationEnabled: true,
    allowSiteOrigin: true,
  };
  // Two of these names clash with headers that the client sets, one of them in another case. The
  // client's value must win without leaving a second spelling behind; `x-tenant-id` clashes with
  // nothing and passes.
  const callers = { authorization: 'mine', 'x-correlation-request-id': '1', 'x-tenant-id': 'T' };
  const action = { payload: { siteOrigin: 'web' } };

  test('the client lays its own over the caller’s, and those over the defaults', async () => {
    const sent = fakeBackend(() => ({}));
    await invokeApi(
      secured,
      null,
      { ...callers, 'content-type': 'text/plain' },
      null,
      null,
      action,
    );
    // The comparison is exact, so a leftover `authorization` or a default `Content-Type` beside
    // the caller's `content-type` would fail it.
    expect(sent[0].headers).toEqual({
      Accept: 'application/json',
      'content-type': 'text/plain',
      'x-tenant-id': 'T',
      Authorization: 'Bearer fresh',
      'x-correlation-request-id': expect.stringMatching(/^[0-9a-f-]{36}$/),
      'x-correlation-session-id': environment.envVars.xCorrelationSessionId,
      'app-source': 'mobile',
      'x-language': 'fr-CA',
      'x-site-origin': 'web',
    });
  });

  test('can leave out the defaults and the caller’s, but not its own', async () => {
    const sent = fakeBackend(() => ({}));
    await invokeApi({ ...secured, skipLanguage: true }, { disableHeaders: true }, callers);
    // The list holds neither `x-language`, because of `skipLanguage`, nor `x-site-origin`: the
    // descriptor allows it, but no action brings one.
    expect(Object.keys(sent[0].headers)).toEqual([
      'Authorization',
      'x-correlation-request-id',
      'x-correlation-session-id',
      'app-source',
    ]);
  });

  test('name the language only where the tenant allows it', async () => {
    const sent = fakeBackend(() => ({}));
    tenant.allowXLanguage = false;
    await invokeApi(get);
    // Put back before the check, so that a failure there doesn't change the tests that follow.
    tenant.allowXLanguage = true;
    expect(sent[0].headers).not.toHaveProperty('x-language');
  });
});

test('a service of another party gets nothing that tells or proves who the customer is', async () => {
  environment.envVars = {
    ...environment.envVars,
    dgftCreditCardTokenGenerationUrl: 'https://cards.example',
    globalPaymentsVerificationUrl: 'https://addresses.example',
  };
  // A refusal is the hard case: with 401 as the answer, a repeat with a customer's token would
  // show as a third entry in `sent`.
  const sent = fakeBackend(() => ({ status: 401 }));
  await invokeApi(endpointCatalogue.dgftCreditCardGenerateToken, null, null, { card_number: '41' });
  await invokeApi(endpointCatalogue.gloablPaymentAddress, null, { 'X-GP-Version': '1' }, {});
  const json = { Accept: 'application/json', 'Content-Type': 'application/json' };
  expect(sent.map(({ headers }) => headers)).toEqual([json, { ...json, 'X-GP-Version': '1' }]);
});

describe('tokens', () => {
  const payment: EndpointDescriptor = { ...get, isAuthenticated: true, isAdyenPayment: true };
  // In seconds, as `exp` in a token is, while `Date.now()` counts milliseconds. Taking off 120
  // gives a token that ran out a minute ago.
  const inAMinute = Date.now() / 1000 + 60;

  test.each([
    ['takes the one held for a payment', inAMinute, 'Bearer held'],
    ['waits for a fresh one when the held one has expired', inAMinute - 120, 'Bearer fresh'],
  ])('%s', async (_case, exp, authorization) => {
    const sent = fakeBackend(() => ({}));
    held.accessToken = { token: 'held', claims: { exp } };
    await invokeApi(payment);
    expect(sent[0].headers.Authorization).toBe(authorization);
  });

  test('repeats a call whose token is refused, unless a new one is of no use or not to be had', async () => {
    const secured = { ...post, isAuthenticated: true };
    const tokenAfter = jest.fn(async (): Promise<string | undefined> => 'next');
    registerTokenProvider(() => ({ checkAndGetAuthToken, authTokens: held, tokenAfter }));
    // Accepts nothing but the renewed token. The first call therefore goes out with `fresh`, gets
    // 401, passes `fresh` to `tokenAfter` and is sent again with `next` and the same body.
    const refuse = ({ headers }: { headers: Record<string, string> }) => ({
      status: headers.Authorization === 'Bearer next' ? 200 : 401,
    });
    const sent = fakeBackend(refuse);
    expect(await invokeApi(secured, null, null, { a: 1 })).toMatchObject({ status: 200 });
    expect(sent.map(({ body }) => body)).toEqual(['{"a":1}', '{"a":1}']);
    expect(tokenAfter.mock.calls).toEqual([['fresh']]);
    expect(reports()).toEqual([]);

    tokenAfter.mockResolvedValue(undefined);
    expect(await invokeApi(secured)).toMatchObject({ status: 401 });
    expect(await invokeApi(post)).toMatchObject({ status: 401 });
    // Two requests from the first call and one from each of the next two: without a new token, or
    // for an endpoint that needs none, a 401 is final.
    expect(sent).toHaveLength(4);

    clearRecordedCalls();
    tokenAfter.mockRejectedValue(new Error('The customer is gone'));
    // A rejected renewal ends the call without a result and without a report, unlike a first token
    // that can't be had, which is reported.
    expect(await invokeApi(secured)).toBeUndefined();
    expect(reports()).toEqual([]);
  });

  test('reports nothing that a service which holds a card was sent or has said', async () => {
    fakeBackend(() => ({ status: 402, body: { message: 'No such card: 41, code 12' } }));
    await invokeApi({ ...post, holdsCard: true }, null, null, { number: '41', code: '12' });
    expect(reports()).toHaveLength(1);
    // Searches the whole report for the digits 41 and 12, so the status and URL of this case must
    // not contain them. `post` has no correlation headers, whose random ids could.
    expect(JSON.stringify(reports())).not.toMatch(/No such card|41|12/);
  });

  test('sends nothing and completes with nothing when none comes', async () => {
    const sent = fakeBackend(() => ({}));
    checkAndGetAuthToken.mockRejectedValueOnce('Authtoken is not available');
    expect(await invokeApi({ ...get, isAuthenticated: true })).toBeUndefined();
    expect(await invokeApi(undefined)).toBeUndefined();
    expect(sent).toEqual([]);
    expect(reports()).toMatchObject([
      { message: 'Authtoken is not available' },
      { message: 'No endpoint was given.' },
    ]);
  });
});

// Ready-made text goes out only with POST, and there only beside a body object: `{}` lets it
// through, `null` sends nothing. PUT ignores it and sends the body as JSON. DELETE may carry a
// body, GET drops it.
test.each([
  ['POST', { a: 1 }, null, '{"a":1}'],
  ['POST', {}, 'a=1', 'a=1'],
  ['POST', null, 'a=1', undefined],
  ['PUT', { a: 1 }, 'a=1', '{"a":1}'],
  ['DELETE', ['L1'], null, '["L1"]'],
  ['GET', { a: 1 }, null, undefined],
] as const)(
  '%s with the body %j and the ready-made text %j sends %j',
  async (httpMethod, body, raw, expected) => {
    const sent = fakeBackend(() => ({}));
    await invokeApi({ ...get, httpMethod }, null, null, body, raw);
    expect(sent[0].body).toBe(expected);
  },
);

describe('outcomes', () => {
  const html = '<h1>Bad gateway</h1>';

  // `paid` is there as a trap: it ends in "id" but not in "Id" or "ID", so 3 stays a number while
  // `id`, `storeId` and `storeID` become texts. In `hours` the `null` element keeps its place,
  // whereas the `null` fields disappear.
  test.each<[string, FakeAnswer, object]>([
    [
      'a success',
      { status: 201, body: { quantity: 1 }, headers: { 'Last-Modified': 'now' } },
      { status: 201, response: { quantity: 1 }, headers: { 'last-modified': 'now' } },
    ],
    [
      'ids that are numbers',
      { body: [{ id: 7, storeId: 101, storeID: '102', paid: 3 }] },
      {
        status: 200,
        response: [{ id: '7', storeId: '101', storeID: '102', paid: 3 }],
        headers: {},
      },
    ],
    [
      'fields without a value',
      { body: { id: 1, store: { name: null, hours: [null, { end: null }, 0] }, paid: false } },
      {
        status: 200,
        response: { id: '1', store: { hours: [null, {}, 0] }, paid: false },
        headers: {},
      },
    ],
    ['a body that is `null`', { body: 'null' }, { status: 200, response: null, headers: {} }],
    ['a success without a body', {}, { status: 200, response: null, headers: {} }],
    [
      'an empty `error`',
      { body: { error: '' } },
      { status: 200, response: { error: '' }, headers: {} },
    ],
  ])('%s', async (_case, answer, result) => {
    fakeBackend(() => answer);
    expect(await invokeApi(get)).toEqual(result);
    expect(reports()).toEqual([]);
  });

  // The columns are the answer, the caller's result, the code in the store and the code in the
  // report. The last two can differ: no answer is 404 for the app but 444 in the report. A 304 is
  // recorded without a report. An `error` in a 200 answer takes its status from the body, here
  // 409; without one the result has no status at all.
  test.each<[string, FakeAnswer, object, string, number | undefined]>([
    [
      'a business error',
      { status: 400, body: { errorCode: 'BSIVE0003' } },
      { status: 400, response: { errorCode: 'BSIVE0003' } },
      '400',
      400,
    ],
    [
      'a page instead of JSON',
      { status: 502, body: html },
      { status: 502, response: null },
      '502',
      502,
    ],
    ['no change', { status: 304 }, { status: 304, response: null }, '304', undefined],
    ['no answer', { answers: 'none' }, { status: 404, response: null }, '404', 444],
    [
      'an answer that breaks off',
      { body: '{"id":', headers: { 'Content-Type': 'application/json' } },
      { status: 404, response: null },
      '404',
      444,
    ],
    ['silence', { answers: 'never' }, { status: 524, response: null }, '524', 524],
    [
      'an error in a good answer',
      { body: { error: 'no', status: 409 } },
      { status: 409, response: null },
      '409',
      409,
    ],
    ['the same without a status', { body: { error: 'no' } }, { response: null }, '404', 444],
  ])(
    '%s is a result, a record and a report',
    async (_case, answer, result, errorCode, reported) => {
      // The URL expected below still starts with the base from `beforeEach`, so this assignment
      // has to leave the other settings in place.
      environment.envVars = { requestTimeoutSecs: 5 };
      fakeBackend(() => answer);
      expect(await invokeApi(get)).toEqual(result);
      expect(recordedError()).toMatchObject({
        errorCode,
        method: 'GET',
        url: 'https://os.example/v1/things',
      });
      expect(reports()).toEqual(
        reported ? [expect.objectContaining({ message: `[${reported}] v1/things (Test)` })] : [],
      );
    },
  );

  test('silence ends also before any configuration has set a time limit', async () => {
    jest.useFakeTimers();
    environment.envVars = { requestTimeoutSecs: undefined };
    fakeBackend(() => ({ answers: 'never' }));
    const call = invokeApi(get);
    // The asynchronous variant lets pending promises run as well, so a time limit that is set only
    // after some awaited steps is still reached. The default may thus be 30 seconds at most.
    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    expect(await call).toMatchObject({ status: 524 });
  });

  test('an error body of a failed request is thrown as the result', async () => {
    const answer = { status: 400, body: { error: 'invalid_grant' } };
    fakeBackend(() => answer);
    // The `error` field makes the difference: the 400 with just an `errorCode` in the table above
    // is returned, not thrown.
    await expect(invokeApi(get)).rejects.toEqual({ status: 400, response: answer.body });
  });

  test('every failure of the token refresh is thrown, so that its caller repeats it', async () => {
    environment.envVars = { refreshBaseUrl: 'https://id.example/token' };
    const { refreshToken } = endpointCatalogue;
    fakeBackend(() => ({ status: 503, body: html }));
    // The answer is a page without an `error` field, which other endpoints turn into a result with
    // `response: null`.
    await expect(invokeApi(refreshToken, {}, {}, {}, 'a=1')).rejects.toThrow('503');
    fakeBackend(() => ({ body: { access_token: 'a' } }));
    expect(await invokeApi(refreshToken)).toMatchObject({ status: 200 });
  });

  test('a call that has nowhere to go or would delete too much stays here', async () => {
    const sent = fakeBackend(() => ({}));
    const remove = endpointCatalogue.deleteSavedCard;
    registerTokenProvider(() => ({ checkAndGetAuthToken, authTokens: {} }));
    // Only the customer is named and no card, so the call ends as a 404 before anything is sent.
    expect(await invokeApi(remove, { queryProps: { customerId: 'C' } })).toEqual({
      status: 404,
      response: null,
    });
    environment.envVars = { oloApiBaseUrl: undefined };
    expect(await invokeApi(get)).toEqual({ status: 404, response: null });
    expect(sent).toEqual([]);
  });
});

test('reports say what failed, without what is the customer’s own', async () => {
  fakeBackend(() => ({
    status: 500,
    body: { message: 'No route to ann@example.com', phone: '0412345678', errorCode: 'BS1' },
    headers: { 'set-cookie': 'session=1' },
  }));
  const endpoint = { ...get, url: 'v1/otp/{otp}/{storeId}', hasQueryProps: true };
  const secrets = {
    'x-api-key': 'k-123',
    'x-user-token': 'abc',
    Authorization: 'Basic x',
    'x-tenant-id': 'T',
  };
  await invokeApi(endpoint, { queryProps: { otp: '8841', storeId: 'S 1' } }, secrets);

  const [report] = reports();
  // Message and fingerprint use the URL with its placeholders, so the same failure gets the same
  // ones whichever code or store was asked for. In the real address the store stays readable,
  // encoded from `S 1` to `S%201`, while the one-time code is replaced.
  expect(report).toMatchObject({
    message: '[500] v1/otp/{otp}/{storeId} (Test)',
    fingerprint: ['v1/otp/{otp}/{storeId}', 'Test', 'GET', '500', expect.stringContaining('BS1')],
    request: {
      url: `https://os.example/v1/otp/${REDACTED}/S%201`,
      headers: { 'x-tenant-id': 'T' },
    },
    contexts: { response: { status_code: 500 }, options: { name: 'Test' } },
    tags: { apiName: 'Test', normalizedUrl: endpoint.url },
  });
  // `toMatchObject` ignores additional fields, so this search of the whole report is what proves
  // that the secrets are absent.
  expect(JSON.stringify(report)).not.toMatch(/8841|k-123|abc|Basic|ann@|0412|session=1/);
});

test('failures that are expected are recorded and not reported', async () => {
  fakeBackend(() => ({ status: 500 }));
  await invokeApi({ ...get, url: 'v1/nearby-stores/T/abc' });
  expect(reports()).toEqual([]);
  expect(recordedError()).toMatchObject({ errorCode: '500' });
});

test.each<[string, EndpointDescriptor, unknown, number]>([
  ['a write', post, null, 1],
  ['a read', get, null, 0],
  ['a read that asks for it', get, { payload: { showLoader: true } }, 1],
  ['a write that must not', { ...post, showLoader: false }, { payload: { showLoader: true } }, 0],
])('%s counts for the progress bar or not', async (_case, endpoint, action, during) => {
  // Starts at a value no count can have; if the back end were not reached, the cases that expect 0
  // would otherwise pass.
  let counted = -1;
  // Reads the counter while the request is being answered. The status 500 also shows that a failed
  // call is counted out again.
  fakeBackend(() => ({ status: 500, body: String((counted = requestsInFlight())) }));
  await invokeApi(endpoint, null, null, null, null, action as object);
  expect(counted).toBe(during);
  expect(requestsInFlight()).toBe(0);
});

test('CMS queries ask for the current language', () => {
  expect(appendLocaleInCMSRequest({ locale: 'en', include: 2 })).toEqual({
    locale: 'fr-CA',
    include: 2,
  });
  // Without a language no locale is added, rather than one with an empty meaning.
  environment.language = undefined;
  expect(appendLocaleInCMSRequest({ include: 2 })).toEqual({ include: 2 });
});
