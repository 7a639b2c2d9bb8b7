import type { FastifyInstance, FastifyRequest } from 'fastify';

/** A call as a test wants to see it. */
interface SeenRequest {
  method: string;
  url: string;
  headers: FastifyRequest['headers'];
  body?: unknown;
  /** Missing while the call runs, and if it was cut off. */
  status?: number;
  /** Epoch milliseconds. */
  at: number;
}

const most = 1000;

export const newSeenRequests = (): SeenRequest[] => [];

/** Keeps the last calls. What people type into the sign-in and gateway pages is not kept. */
export function noteRequests(server: FastifyInstance) {
  const notes = new WeakMap<FastifyRequest, SeenRequest>();

  server.addHook('onRequest', async (request) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const { method, headers } = request;
    // The hosted payment page is given the customer's token in its address.
    const url = request.url.replace(/^(\/payment\/true\?token=)[^&]*/, '$1hidden');
    const note: SeenRequest = { method, url, headers, at: Date.now() };
    const seen = server.memory.of(newSeenRequests);
    notes.set(request, note);
    seen.push(note);
    if (seen.length > most) seen.shift();
  });
  server.addHook('preHandler', async (request) => {
    const note = notes.get(request);
    const isTyped = /\/(auth|registrations)\?|^\/payments\//.test(request.url);
    if (note && !isTyped) note.body = request.body;
  });
  server.addHook('onResponse', async (request, reply) => {
    const note = notes.get(request);
    if (note) note.status = reply.statusCode;
  });
}
