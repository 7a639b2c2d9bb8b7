import { createHash } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';

import type { FastifyInstance, FastifyRequest } from 'fastify';

const MOST_MILLIS = 2500;
const FILES = ['font', 'image', 'script', 'style'];

const isFile = ({ headers }: FastifyRequest) => FILES.includes(String(headers['sec-fetch-dest']));

/** From 0 up to 1, and always the same for the same text. */
const chance = (text: string) => createHash('sha1').update(text).digest().readUInt32BE() / 2 ** 32;

/** The `seed` is that of the server, unless a test sets another one. */
export const newLateness = () => ({
  seed: undefined as string | undefined,
  calls: new Map<string, number>(),
});

/**
 * Lets calls come and their answers leave late, as on a phone in a train. How late depends on the
 * seed, the route and how often it has been called, so that a run can be repeated.
 */
export function answerLate(server: FastifyInstance, usualSeed?: string) {
  const waysBack = new WeakMap<FastifyRequest, number>();

  server.addHook('onRequest', async (request) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const { seed = usualSeed, calls } = request.server.memory.of(newLateness);
    if (!seed || isFile(request)) return;
    const route = `${request.method} ${request.routeOptions.url}`;
    const count = (calls.get(route) ?? 0) + 1;
    calls.set(route, count);
    const call = `${seed} ${route} ${count}`;
    const millis = chance(call) * MOST_MILLIS;
    const wayThere = chance(`${call} there`) * millis;
    waysBack.set(request, millis - wayThere);
    await pause(wayThere);
  });
  server.addHook('onSend', async (request, _reply, payload) => {
    const wayBack = waysBack.get(request);
    if (wayBack) await pause(wayBack);
    return payload;
  });
}
