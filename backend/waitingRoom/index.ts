import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import { tenantOf } from '../shared/tenants';

/** Whether customers wait before they browse or pay, and for how long. */
export const newWaitingRoom = () => ({
  open: false,
  seconds: 12,
  /** Until when each ticket waits. */
  tickets: new Map<string, number>(),
});

/** The virtual waiting room: the first call gives a ticket, later ones tell when it is called up. */
export async function waitingRoom(server: FastifyInstance) {
  server.post<{ Body: { ticket?: string } }>(
    '/waiting-room/:tenantCode/:alias',
    {
      schema: {
        body: {
          type: 'object',
          properties: { ticket: { type: 'string' } },
          additionalProperties: false,
        },
      },
    },
    async (request) => {
      tenantOf(request);
      const room = server.memory.of(newWaitingRoom);
      if (!room.open) return { state: 'disabled', token: randomUUID() };

      const ticket = request.body.ticket || randomUUID();
      const until = room.tickets.get(ticket) ?? Date.now() + room.seconds * 1000;
      room.tickets.set(ticket, until);
      const seconds = Math.ceil((until - Date.now()) / 1000);
      if (seconds <= 0) return { state: 'passed', ticket, token: randomUUID() };
      return { state: 'waiting', ticket, ahead: seconds * 7, minutes: Math.ceil(seconds / 60) };
    },
  );
}
