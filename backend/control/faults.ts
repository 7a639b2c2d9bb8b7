import { setTimeout as pause } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply } from 'fastify';

import { Refusal } from '../shared/errors';

/** Something that goes wrong on purpose. */
export interface Fault {
  /** Part of the method and address, such as `POST /ordering/au/v1/baskets`. Empty: every call. */
  match?: string;
  /** How many calls it hits; one unless it says otherwise. */
  times?: number;
  /** Waits first. With nothing else, the right answer comes late. */
  delayMs?: number;
  status?: number;
  /** A record is sent as JSON, a text as a web page. */
  body?: unknown;
  /** Ends the connection in the middle of the answer. */
  cutOff?: boolean;
}

export const newFaults = (): Fault[] => [];

/** Hits the calls that a fault is waiting for, and those that bring their own in `x-fault`. */
export function applyFaults(server: FastifyInstance) {
  server.addHook('onRequest', async (request, reply) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const header = request.headers['x-fault'];
    const fault = header
      ? readFault(String(header))
      : nextFault(server.memory.of(newFaults), `${request.method} ${request.url}`);
    if (!fault) return;

    if (fault.delayMs) await pause(fault.delayMs);
    if (fault.cutOff) return cutOff(reply);
    if (fault.status === undefined && fault.body === undefined) return;
    return reply
      .code(fault.status ?? 200)
      .type(typeof fault.body === 'string' ? 'text/html' : 'application/json')
      .send(fault.body ?? { errorCode: 'FAULT', message: 'This call fails on purpose' });
  });
}

function readFault(text: string): Fault {
  try {
    return JSON.parse(text) as Fault;
  } catch {
    throw new Refusal(400, 'INVALID_HEADER', 'x-fault must be JSON, such as {"status":503}');
  }
}

function nextFault(faults: Fault[], call: string): Fault | undefined {
  const index = faults.findIndex(({ match = '' }) => call.includes(match));
  const fault = faults[index];
  if (!fault) return undefined;
  fault.times = (fault.times ?? 1) - 1;
  if (fault.times <= 0) faults.splice(index, 1);
  return fault;
}

function cutOff(reply: FastifyReply): FastifyReply {
  reply.hijack();
  reply.raw.writeHead(200, {
    ...(reply.getHeaders() as Record<string, string>),
    'content-type': 'application/json',
    'content-length': 1000,
  });
  reply.raw.write('{"cut":', () => reply.raw.destroy());
  return reply;
}
