import { PassThrough } from 'node:stream';

import type { FastifyInstance } from 'fastify';

import { tenantOf } from '../shared/tenants';

/**
 * Feature flags by name. A name is a path in the tenant record, such as
 * `componentOptions.app.cart.showCartBottomToast`, and its value lands there.
 */
export const newFlags = (): Record<string, unknown> => ({ enableNoInternetPage: true });

const kinds: Partial<Record<string, string>> = {
  boolean: 'boolean',
  number: 'int',
  string: 'string',
};

/** As the vendor's client reads them: every value is a text. */
const evaluationOf = ([flag, value]: [string, unknown]) => ({
  flag,
  identifier: flag,
  kind: kinds[typeof value] ?? 'json',
  value: typeof value === 'string' ? value : JSON.stringify(value),
});

const tokenOf = (claims: object) =>
  ['{}', JSON.stringify(claims), '']
    .map((part) => Buffer.from(part).toString('base64url'))
    .join('.');

const TICK_MILLIS = 500;

/** The feature-flag service, in the words of its vendor's client. */
export async function flags(server: FastifyInstance) {
  const held = () => server.memory.of(newFlags);
  const all = () => Object.entries(held()).map(evaluationOf);
  const valuesNow = () => new Map(all().map(({ flag, value }) => [flag, value]));
  /** The flags that the app last received: its stream begins with what has changed since. */
  let given = new Map<string, string>();

  /** For developers to look at. */
  server.get('/flags/:tenantCode', async (request, reply) => {
    tenantOf(request);
    return reply.header('cache-control', 'no-store').send({ flags: held() });
  });

  server.post('/flags/:tenantCode/client/auth', async (request) => {
    const environment = tenantOf(request);
    return { authToken: tokenOf({ environment, clusterIdentifier: '1' }) };
  });

  server.get('/flags/:tenantCode/client/env/:environment/target/:identifier/evaluations', () => {
    given = valuesNow();
    return all();
  });

  const streams = new Set<PassThrough>();
  server.addHook('preClose', async () => streams.forEach((stream) => stream.end()));

  /** Tells an open app at once which flags have changed. */
  server.get('/flags/:tenantCode/stream', async (request, reply) => {
    const { socket } = request.raw;
    // On a slow network the app may be gone before its request has come, or before the answer leaves.
    if (socket.destroyed) return reply.hijack();
    const stream = new PassThrough();
    socket.once('close', () => stream.destroy());
    const say = (event: string, identifier: string, evaluations?: object[]) =>
      stream.write(
        `data:${JSON.stringify({ domain: 'flag', event, identifier, evaluations })}\n\n`,
      );
    let told = given;
    const timer = setInterval(() => {
      const now = all();
      for (const one of now) if (told.get(one.flag) !== one.value) say('patch', one.flag, [one]);
      for (const flag of told.keys()) if (!(flag in held())) say('delete', flag);
      told = valuesNow();
      // After a long silence the client would take the connection for lost.
      stream.write(':\n');
    }, TICK_MILLIS);
    streams.add(stream);
    stream.on('close', () => {
      clearInterval(timer);
      streams.delete(stream);
    });
    return reply
      .headers({ 'content-type': 'text/event-stream', 'cache-control': 'no-store' })
      .send(stream);
  });
}
