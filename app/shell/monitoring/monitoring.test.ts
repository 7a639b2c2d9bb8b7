/*
 * Checks what an event still holds when it leaves the app: first by calling the mappers directly,
 * then by a whole run with a fake `fetch` and the recorder. Credentials have to be replaced in the
 * URL, the headers and the body, while harmless fields beside them stay legible.
 */
import { DATADOG_REDACTED } from '@/config/appConstants';
import { recordedCalls } from '@/platform/recorder';
import { realUserMonitoring, type MonitoredResource } from '@/platform/realUserMonitoring';
import { sessionRecording } from '@/platform/sessionRecording';

import { datadogAutoInstrumentation, initializeApp } from './monitoring';

const { errorEventMapper, resourceEventMapper } = datadogAutoInstrumentation;

/**
 * The URL carries a token in its query, so each event built here also gives the URL something to
 * hide; a `url` in `request` would replace it.
 */
const resource = (request: object): MonitoredResource =>
  ({ url: 'https://os.test/v1/baskets?access_token=abc', ...request }) as MonitoredResource;

test('events name the recording as soon as its address is known', async () => {
  // The address is kept in a module variable, so 'NAN' can be expected only while no earlier test
  // in this file has let one arrive.
  jest.spyOn(sessionRecording, 'getCurrentSessionURL').mockResolvedValueOnce('session/1');
  const urlOf = () => errorEventMapper({ message: 'x' } as never)?.context?.fullstoryURL;
  expect(urlOf()).toBe('NAN');
  // One turn of the microtask queue is enough for the handler that stores the address.
  await Promise.resolve();
  expect(urlOf()).toBe('session/1');
});

test('a failed request is reported with its answer, and without secrets', () => {
  const response = {
    errorCode: 'BSDE0012',
    user: { Password: 'hungry-now', name: 'Mia' },
    items: [{ id_token: 'eyJ', CREDITCARD: '4111', quantity: 2 }],
  };
  const request = {
    status: 409,
    requestHeaders: { Authorization: 'Bearer abc', 'x-tenant-id': 't1' },
    responseHeaders: { 'Set-Cookie': 'sid=1' },
    response: JSON.stringify(response),
  };
  const event = resourceEventMapper(resource({ request }));
  expect(event?.url).not.toContain('abc');
  expect(event).not.toHaveProperty('request');
  expect(event?.context).toMatchObject({
    requestHeaders: { Authorization: DATADOG_REDACTED, 'x-tenant-id': 't1' },
    responseHeaders: { 'Set-Cookie': DATADOG_REDACTED },
    responseBody: {
      errorCode: 'BSDE0012',
      user: { Password: DATADOG_REDACTED, name: 'Mia' },
      items: [{ id_token: DATADOG_REDACTED, CREDITCARD: DATADOG_REDACTED, quantity: 2 }],
    },
  });
});

test('the body of an answer that is no JSON loses its secrets too; that of a good one stays here', () => {
  const bodyFor = (status: number, response: string) =>
    resourceEventMapper(resource({ request: { status, response } }))?.context?.responseBody;
  expect(bodyFor(502, '<p>token=abc123</p>')).not.toContain('abc123');
  expect(bodyFor(200, '{"id":1}')).toBeUndefined();
  // Only status 200 keeps the body back; 201 is a success too, but its body is reported.
  expect(bodyFor(201, '{"id":1}')).toEqual({ id: 1 });
});

test('once it runs, each request of the app is reported, and its answer stays readable', async () => {
  const reported = () => recordedCalls('monitoring').filter(({ call }) => call === 'resource');
  globalThis.fetch = jest.fn(async () => new Response('{"token":"abc"}', { status: 409 }));
  realUserMonitoring.instrument(datadogAutoInstrumentation, () => undefined);
  // Sent before monitoring is initialized, so it must be missing from the list expected below,
  // which holds the second request alone.
  await fetch('https://os.test/v1/stores');
  await initializeApp(100);
  const answer = await fetch('https://os.test/v1/baskets', {
    headers: { Authorization: 'Bearer x' },
  });
  // Monitoring reads the body as well, and a body can be read only once; the caller must still get
  // its own.
  expect(await answer.json()).toEqual({ token: 'abc' });
  // The report may be written after the caller has its answer, so pending work gets a turn before
  // the recorder is read.
  await new Promise(setImmediate);
  expect(reported().map(({ details }) => details[0])).toEqual([
    expect.objectContaining({
      url: 'https://os.test/v1/baskets',
      context: expect.objectContaining({
        requestHeaders: { authorization: DATADOG_REDACTED },
        responseBody: { token: DATADOG_REDACTED },
      }),
    }),
  ]);
});
