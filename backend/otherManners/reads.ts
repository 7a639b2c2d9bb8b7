import type { FastifyInstance, FastifyRequest } from 'fastify';

import { allOrders } from '../orders/book';
import type { OwedBy } from '../shared/contract';
import { isOrder } from './orders';

/** Answers with 201 instead of 200, wherever `answers.ts` allows it. */
export function answerWith201(server: FastifyInstance, owedBy: OwedBy): void {
  server.addHook('onSend', async (request, reply) => {
    if (reply.statusCode === 200 && owedBy(request)?.hasFreeStatus) reply.code(201);
  });
}

export const LAG_MILLIS = 2000;

/** What each caller last read, and since when it is out of date. */
const newLastReads = () => new Map<string, { shown: unknown; outdatedAt?: number }>();

const isRead = ({ method, url }: FastifyRequest) =>
  method === 'GET' || /\/(signed-in|(active-)?historical-orders)$/.test(url);

/** Records that customers change themselves. Only these lag behind after a change. */
const isTheirs = ({ url }: FastifyRequest) =>
  /\/(baskets|customers|jp-loyalty|orders|promotions)\//.test(url);

/** For a moment after its payment an order still says that it is unpaid. */
function isPaidUnseen({ server, method, url }: FastifyRequest): boolean {
  const id = method === 'GET' && /\/orders\/([\w-]+)/.exec(url)?.[1];
  return allOrders(server).some(
    ({ facts, payment, paidAt = 0 }) =>
      facts.id === id && payment === 'paid' && Date.now() - paidAt < LAG_MILLIS,
  );
}

/** For two seconds after a change, reads may return what was there before it. */
export function lagBehind(server: FastifyInstance, owedBy: OwedBy): void {
  server.addHook('onSend', async (request, reply, payload) => {
    if (!owedBy(request) || !isTheirs(request) || reply.statusCode >= 300) return payload;
    const reads = server.memory.of(newLastReads);
    const now = Date.now();
    if (!isRead(request)) {
      for (const read of reads.values()) read.outdatedAt ??= now;
      return payload;
    }
    // What is late already must not be kept for even longer.
    if (isPaidUnseen(request)) return payload;
    const key = `${request.method} ${request.url} ${request.headers.authorization}`;
    const last = reads.get(key);
    if (last?.outdatedAt && now - last.outdatedAt < LAG_MILLIS) return last.shown;
    reads.set(key, { shown: payload });
    return payload;
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    isOrder(payload) && isPaidUnseen(request) ? { ...payload, status: 'staged' } : payload,
  );
}
