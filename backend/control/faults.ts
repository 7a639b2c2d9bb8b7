import { setTimeout as pause } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import type { OwedBy } from '../shared/contract';
import { Refusal } from '../shared/errors';

/** A failure that a test or a developer asks for. */
export interface Fault {
  /** Part of the method and address, such as `POST /ordering/au/v1/baskets`. Empty: every call. */
  match?: string;
  /** `match` must be the whole method and path. Otherwise calls to paths below it fail too. */
  exact?: boolean;
  /** How many calls fail; one by default. */
  times?: number;
  /** Waits first. With nothing else set, the right answer comes late. */
  delayMs?: number;
  status?: number;
  /** A record or null is sent as JSON, a text as a web page. */
  body?: unknown;
  /** Ends the connection in the middle of the answer. */
  cutOff?: boolean;
  /** Does the work before it fails: the delay and the wrong answer, or the cut, come afterwards. */
  loseAnswer?: boolean;
  /** How many calls it has hit so far. */
  hits?: number;
}

export const newFaults = (): Fault[] => [];

/** Applies the faults that are waiting for a call, and those that a call brings in `x-fault`. */
export function applyFaults(server: FastifyInstance, owedBy: OwedBy) {
  const afterTheWork = new WeakMap<FastifyRequest, Fault>();

  server.addHook('onRequest', async (request, reply) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const header = request.headers['x-fault'];
    const fault = header
      ? readFault(String(header))
      : nextFault(server.memory.of(newFaults), `${request.method} ${request.url}`);
    if (!fault) return;
    // Where only the status counts, no body can be wrong: 200 says that the work was done.
    const { status = 200, body } = fault;
    const saysYes = status === 200 && typeof body === 'object';
    if (saysYes && owedBy(request)?.schema.type === 'null') return;
    if (fault.loseAnswer) return void afterTheWork.set(request, fault);

    if (fault.delayMs) await pause(fault.delayMs);
    if (fault.cutOff) return cutOff(reply);
    if (hasAnswer(fault)) return reply.send(wrongAnswer(fault, reply));
  });

  // A hook that never calls `done` sends nothing more.
  server.addHook('onSend', (request, reply, _payload, done) => {
    const fault = afterTheWork.get(request);
    if (!fault) return done();
    void pause(fault.delayMs ?? 0).then(() =>
      hasAnswer(fault) ? done(null, wrongAnswer(fault, reply)) : cutOff(reply),
    );
  });
}

const hasAnswer = ({ status, body }: Fault) => status !== undefined || body !== undefined;

const ON_PURPOSE = { errorCode: 'FAULT', message: 'This call fails on purpose' };

/** Sets status and type, and gives the body. */
function wrongAnswer({ status = 200, body = ON_PURPOSE }: Fault, reply: FastifyReply): string {
  const isPage = typeof body === 'string';
  reply.code(status).type(isPage ? 'text/html' : 'application/json');
  return isPage ? body : JSON.stringify(body);
}

function readFault(text: string): Fault {
  try {
    return JSON.parse(text) as Fault;
  } catch {
    throw new Refusal(400, 'INVALID_HEADER', 'x-fault must be JSON, such as {"status":503}');
  }
}

function nextFault(faults: Fault[], call: string): Fault | undefined {
  const index = faults.findIndex(({ match = '', exact }) =>
    exact ? call.split('?')[0] === match : call.includes(match),
  );
  const fault = faults[index];
  if (!fault) return undefined;
  fault.hits = (fault.hits ?? 0) + 1;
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
