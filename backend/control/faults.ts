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
  /** Part of what the call must send, such as the id of a dish. */
  about?: string;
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

/**
 * Applies the faults that are waiting for a call, and those that a call brings in `x-fault`. A wrong answer
 * goes out as it is: past whatever else changes answers, or after it.
 */
export function applyFaults(server: FastifyInstance, owedBy: OwedBy) {
  const afterTheWork = new WeakMap<FastifyRequest, Fault>();
  const isOnlyStatusOwed = (request: FastifyRequest) => owedBy(request)?.schema.type === 'null';

  server.addHook('preValidation', async (request, reply) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const header = request.headers['x-fault'];
    const fault = header
      ? readFault(String(header))
      : nextFault(server.memory.of(newFaults), request);
    if (!fault) return;
    // Where only the status counts, 200 says that the work was done, unless the body names an error.
    const { status = 200, body } = fault;
    const saysYes = status === 200 && typeof body === 'object' && !(body && 'error' in body);
    if (saysYes && isOnlyStatusOwed(request)) return;
    if (fault.loseAnswer) return void afterTheWork.set(request, fault);

    if (fault.delayMs) await pause(fault.delayMs);
    if (fault.cutOff) return cutOff(reply);
    if (!hasAnswer(fault)) return;
    const { code, type, text } = wrongAnswer(fault, isOnlyStatusOwed(request));
    reply.hijack();
    reply.raw.writeHead(code, { ...headersOf(reply), 'content-type': type }).end(text);
    return reply;
  });

  // A hook that never calls `done` sends nothing more.
  server.addHook('onSend', (request, reply, _payload, done) => {
    const fault = afterTheWork.get(request);
    if (!fault) return done();
    void pause(fault.delayMs ?? 0).then(() => {
      if (!hasAnswer(fault)) return cutOff(reply);
      const { code, type, text } = wrongAnswer(fault, isOnlyStatusOwed(request));
      reply.code(code).type(type);
      done(null, text);
    });
  });
}

const headersOf = (reply: FastifyReply) => reply.getHeaders() as Record<string, string>;

const hasAnswer = ({ status, body }: Fault) => status !== undefined || body !== undefined;

const ON_PURPOSE = { errorCode: 'FAULT', message: 'This call fails on purpose' };

/** Where only a status is owed, a fault without a body of its own sends none. */
function wrongAnswer({ status: code = 200, body }: Fault, isOnlyStatusOwed: boolean) {
  if (typeof body === 'string') return { code, type: 'text/html', text: body };
  const isEmpty = body === undefined && isOnlyStatusOwed && code < 300;
  const text = isEmpty ? '' : JSON.stringify(body === undefined ? ON_PURPOSE : body);
  return { code, type: 'application/json', text };
}

function readFault(text: string): Fault {
  try {
    return JSON.parse(text) as Fault;
  } catch {
    throw new Refusal(400, 'INVALID_HEADER', 'x-fault must be JSON, such as {"status":503}');
  }
}

function nextFault(faults: Fault[], { method, url, body }: FastifyRequest): Fault | undefined {
  const call = `${method} ${url}`;
  const index = faults.findIndex(
    ({ match = '', exact, about = '' }) =>
      (exact ? call.split('?')[0] === match : call.includes(match)) &&
      (JSON.stringify(body) ?? '').includes(about),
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
    ...headersOf(reply),
    'content-type': 'application/json',
    'content-length': 1000,
  });
  reply.raw.write('{"cut":', () => reply.raw.destroy());
  return reply;
}
