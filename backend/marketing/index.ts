import type { FastifyInstance } from 'fastify';

import { needsHeaders } from '../shared/requests';
import { tenantOf } from '../shared/tenants';
import { cardsFor } from './cards';

interface Track {
  calls: { userId: string; call: string; details: unknown[] }[];
}

/** What the app reported, newest last. */
export const newTracked = (): Track[] => [];

/** The marketing platform: takes events and attributes, hands out content cards. */
export async function marketing(server: FastifyInstance) {
  const fromKit = needsHeaders('x-api-key');

  server.post<{ Body: Track }>(
    '/marketing/:tenantCode/track',
    {
      preHandler: fromKit,
      schema: {
        body: {
          type: 'object',
          required: ['calls'],
          properties: {
            calls: {
              type: 'array',
              items: {
                type: 'object',
                required: ['userId', 'call'],
                properties: { userId: { type: 'string' }, call: { type: 'string' } },
              },
            },
          },
        },
      },
    },
    async (request) => {
      tenantOf(request);
      const tracked = server.memory.of(newTracked);
      tracked.push(request.body);
      if (tracked.length > 500) tracked.shift();
      return { accepted: request.body.calls.length };
    },
  );

  server.get('/marketing/:tenantCode/content-cards', { preHandler: fromKit }, async (request) => ({
    cards: cardsFor(tenantOf(request), request),
  }));
}
