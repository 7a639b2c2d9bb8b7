/*
 * Runs the whole development back end and checks what cuts across its services: configuration,
 * refusals, faults, switches and the web app. Most calls are injected without a network; a real
 * port is opened where a broken connection has to be seen. Each test gets a new server, while the
 * folder with a tiny web app is shared. Faults and switches are set through the control routes, as
 * a developer would set them.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { FastifyInstance } from 'fastify';

import { tenantCodes, tenantRecord } from './shared/tenants';
import { buildServer } from './server';

/**
 * What the app sends along with its calls. The same x-client-id each time lets the back end
 * recognise a caller it has already answered.
 */
const fromApp = {
  'x-client-id': 'one',
  'x-correlation-request-id': 'r',
  'x-correlation-session-id': 's',
  'app-source': 'mobile',
  'x-tenant-id': tenantRecord('au').tenantId,
};

describe('the development back end', () => {
  const webAppFolder = mkdtempSync(join(tmpdir(), 'vyn-web-'));
  let server: FastifyInstance;

  beforeAll(() => {
    // The page has a head and the script fixed content, so the last test can tell a page filled
    // with configuration from a file passed on as it is.
    writeFileSync(join(webAppFolder, 'index.html'), '<html><head></head></html>');
    writeFileSync(join(webAppFolder, 'app.js'), 'run()');
  });
  // A new server keeps faults, switches and changed keys from leaking into the next test. Its
  // tenant, ca, is what the web app falls back to.
  beforeEach(async () => {
    server = await buildServer({ webAppFolder, tenantCode: 'ca' });
  });
  afterEach(() => server.close());
  afterAll(() => rmSync(webAppFolder, { recursive: true }));

  const put = (url: string, payload: object) => server.inject({ method: 'PUT', url, payload });
  const post = (url: string, payload: object) => server.inject({ method: 'POST', url, payload });

  test('an app gets the configuration once, and again when it has changed', async () => {
    const ask = (url = '/api/v2/configs/jp') => server.inject({ url, headers: fromApp });
    const first = (await ask()).json<Record<string, string>>();
    // The same client asks again with nothing changed, so it gets 304 and no body.
    expect((await ask()).statusCode).toBe(304);

    // The first answer gives milliseconds, while the v1 path takes whole seconds. Rounding down
    // must still count as up to date.
    const seconds = Math.floor(Number(first.lastUpdated) / 1000);
    expect((await ask(`/api/v1/configs/jp/${seconds}`)).statusCode).toBe(304);
    // A time before any change stands for an app that has nothing yet.
    expect((await ask('/api/v1/configs/jp/-1')).statusCode).toBe(200);

    // Changing one key makes the configuration new again for the client that had just been told
    // 304.
    await put('/__control/keys', { API_REQUEST_TIMEOUT_SEC: '5' });
    expect((await ask()).json()).toMatchObject({ API_REQUEST_TIMEOUT_SEC: '5' });
  });

  test.each(tenantCodes)(
    'addresses in the configuration of %s use the host of the caller',
    async (code) => {
      const answer = await server.inject({
        url: `/api/v2/configs/${code}`,
        headers: { ...fromApp, host: '192.168.1.20:8100' },
      });
      // lastUpdated is set aside so that only the keys are searched for addresses.
      const { lastUpdated, ...keys } = answer.json<Record<string, string>>();
      const addresses = Object.values(keys).filter((value) => value.startsWith('http'));
      // Guards the next check, which would also pass if no addresses were found.
      expect(addresses.length).toBeGreaterThan(20);
      expect(addresses.filter((url) => !url.startsWith('http://192.168.1.20:8100'))).toEqual([]);
    },
  );

  test('refusals name what is wrong and never look like a failed sign-in', async () => {
    // In order: headers left out, an unknown path, an unknown country, broken JSON and a misspelt
    // field.
    const answers = [
      await server.inject('/api/v2/configs/au'),
      await server.inject('/ordering/au/v2/nothing'),
      await server.inject({ url: '/api/v2/configs/xx', headers: fromApp }),
      await server.inject({
        method: 'POST',
        url: '/waiting-room/au/menu',
        headers: { 'content-type': 'application/json' },
        payload: '{"ticket"',
      }),
      await post('/waiting-room/au/menu', { tiket: 'x' }),
    ];
    expect(answers.map((answer) => [answer.statusCode, answer.json().message])).toEqual([
      [400, expect.stringContaining('x-client-id')],
      [404, expect.stringContaining('GET /ordering/au/v2/nothing')],
      [404, expect.stringContaining('xx')],
      [400, expect.stringContaining('JSON')],
      [400, expect.stringContaining('tiket')],
    ]);
    // Fastify's own error replies carry an error property, so this also shows that the refusals do
    // not use that form.
    for (const answer of answers) expect(answer.json()).not.toHaveProperty('error');
  });

  test('a fault can keep to one path, answer null, and lose the answer to work that was done', async () => {
    // With exact set, GET /flags must not catch /flags/au; otherwise the answer would be the 500
    // of this first fault. The query does not spoil the exact match of the second.
    await post('/__control/faults', { match: 'GET /flags', exact: true, status: 500 });
    await post('/__control/faults', { match: 'GET /flags/au', exact: true, body: null });
    expect(await server.inject('/flags/au?a=1')).toMatchObject({ statusCode: 200, body: 'null' });

    let done = 0;
    // A server of its own, because the test adds a route to it, and a listening one, because a
    // lost answer shows only on a real connection.
    const worker = await buildServer({ webAppFolder, tenantCode: 'ca' });
    worker.post('/work', async () => ({ done: ++done }));
    const address = await worker.listen({ port: 0, host: '127.0.0.1' });
    // The fault travels in a header and concerns this one call.
    const work = (fault: object) =>
      fetch(`${address}/work`, { method: 'POST', headers: { 'x-fault': JSON.stringify(fault) } });
    // Without a status the caller gets no readable answer; with one it gets that status in place
    // of the result.
    await expect(work({ loseAnswer: true }).then((cut) => cut.json())).rejects.toThrow();
    expect((await work({ loseAnswer: true, status: 504 })).status).toBe(504);
    // Both calls ran the handler, although neither caller heard of it. This is the case in which a
    // retry would do the work twice.
    expect(done).toBe(2);
    await worker.close();
  });

  test('faults hit the calls that they match, as often as asked', async () => {
    // Two calls are spoilt and the third goes through.
    await post('/__control/faults', { match: 'GET /api/i18n', status: 503, times: 2 });
    // No method is named here, and the text body goes out as HTML, like the error page of a
    // gateway.
    await post('/__control/faults', { match: '/flags/au', body: '<h1>Bad gateway</h1>' });
    const statuses = [];
    for (let i = 0; i < 3; i += 1) {
      statuses.push((await server.inject('/api/i18n/dev/en-AU')).statusCode);
    }
    expect(statuses).toEqual([503, 503, 200]);
    expect((await server.inject('/flags/au')).headers['content-type']).toContain('text/html');

    // The header decides the status even though a standing fault matches the same path.
    const own = { 'x-fault': '{"status":500}' };
    expect((await server.inject({ url: '/flags/au', headers: own })).statusCode).toBe(500);

    // Injected calls have no connection that could be cut, so this part goes over a port.
    const address = await server.listen({ port: 0, host: '127.0.0.1' });
    await post('/__control/faults', { cutOff: true });
    const cut = await fetch(`${address}/flags/au`);
    // The fetch itself succeeds and the reading of the body fails, so the cut comes after the
    // headers.
    await expect(cut.json()).rejects.toThrow();

    // The fault set last names no path, yet the control route still answers. The log keeps the
    // status of spoilt calls as well.
    const seen = await server.inject('/__control/requests?match=/flags');
    expect(
      seen
        .json()
        .requests.map(({ status }: { status?: number }) => status)
        .slice(0, 2),
    ).toEqual([200, 500]);
  });

  test('switches change what the app is told, and a reset takes it all back', async () => {
    for (const name of ['maintenance', 'forced-update', 'waiting-room', 'consent']) {
      expect((await post(`/__control/switches/${name}`, { on: true })).statusCode).toBe(200);
    }
    // A function, so that the same three services can be asked before and after the reset.
    const state = async () => ({
      flags: (await server.inject('/flags/au')).json().flags,
      settings: (
        await server.inject({ url: '/ordering/au/v1/configuration', headers: fromApp })
      ).json(),
      queue: (await post('/waiting-room/au/menu', {})).json().state,
    });
    // The flag's value is itself JSON in a string, hence the search for a piece of text.
    expect(await state()).toMatchObject({
      flags: { rnaShowMaintenancePage: expect.stringContaining('"ENABLED":true') },
      settings: { androidmajorversion: '9999.0.0' },
      queue: 'waiting',
    });
    await post('/__control/reset', {});
    expect(await state()).toMatchObject({ flags: {}, queue: 'disabled' });
  });

  test('one web bundle is the app of any country, at any address that is opened as a page', async () => {
    // Asks as a browser does when it opens a page; the accept header is what sets a page apart
    // from a call.
    const open = async (url: string) =>
      (await server.inject({ url, headers: { accept: 'text/html' } })).body;
    // With no tenant in the address the page gets the server's own; the query overrides it in the
    // next line.
    expect(await open('/')).toContain('"TENANT_CODE":"ca"');
    expect(await open('/menu/burgers?tenant=jp')).toContain('"TENANT_CODE":"jp"');
    // An existing file wins over the page, even for a caller that accepts HTML.
    expect(await open('/app.js')).toBe('run()');
    // The same path without the accept header is an unknown call, not a page.
    expect((await server.inject('/menu/burgers')).statusCode).toBe(404);
    // Encoded slashes keep the dots from being resolved on the way, so the path reaches the server
    // as written. It must not lead out of the web app's folder.
    const outside = await server.inject('/..%2f..%2f..%2fetc%2fhostname.json');
    expect(outside.statusCode).toBe(404);
  });
});
