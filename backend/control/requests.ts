import type { FastifyInstance, FastifyRequest } from 'fastify';

/** A call as a test wants to see it. */
export interface SeenRequest {
  method: string;
  url: string;
  headers: FastifyRequest['headers'];
  body?: unknown;
  /** Absent while the call runs, and when it was cut off. */
  status?: number;
  /** Epoch milliseconds. */
  at: number;
}

const most = 1000;

export const newSeenRequests = (): SeenRequest[] => [];

/** Keeps the last calls. What people type into the sign-in pages is not kept. */
export function noteRequests(server: FastifyInstance) {
  const notes = new WeakMap<FastifyRequest, SeenRequest>();

  server.addHook('onRequest', async (request) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/__control')) return;
    const { method, url, headers } = request;
    const note: SeenRequest = { method, url, headers, at: Date.now() };
    const seen = server.memory.of(newSeenRequests);
    notes.set(request, note);
    seen.push(note);
    if (seen.length > most) seen.shift();
  });
  server.addHook('preHandler', async (request) => {
    const note = notes.get(request);
    const isTyped = /\/(auth|registrations)\?/.test(request.url);
    if (note && !isTyped) note.body = request.body;
  });
  server.addHook('onResponse', async (request, reply) => {
    const note = notes.get(request);
    if (note) note.status = reply.statusCode;
  });
}
