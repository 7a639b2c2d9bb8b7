/*
 * Plays the marketing platform for the app: one route takes batches of reported calls, the other
 * hands out content cards. A batch is checked as a whole, stored, and then passed call by call to
 * the offers, the subscriptions and the rewards programme. The card route gathers cards from those
 * same areas and this folder's own list. Both routes ask for the x-api-key header.
 */
import type { FastifyInstance } from 'fastify';

import { hearRedemption, hubCardsFor } from '../offers/hub';
import { followProgramme, programmeCards } from '../rewards/cards';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { tenantOf } from '../shared/tenants';
import { cardsFor } from './cards';
import { preferencesPage } from './preferencesPage';
import { followCall, subscriptionRoutes, type TrackedCall, withViews } from './subscriptions';

interface Track {
  calls: TrackedCall[];
}

/** What the app reported, newest last. */
const newTracked = (): Track[] => [];

/** Events whose type decides about campaigns. */
const typedEvents = [
  ...['useMyLocation', 'localisationSignIn', 'localisationView', 'selectOrderType'],
  ...['startOrder', 'orderNow', 'orderLater', 'changeStore', 'reorder', 'userSearch'],
];

/**
 * Looks at custom events alone, and there at the listed names. The schema does not require
 * details, so the defaults let a call without them through instead of failing on the
 * destructuring.
 */
function checkType({ call, details: [name, properties] = [] }: TrackedCall): void {
  const hasType = (properties as { eventType?: unknown } | undefined)?.eventType !== undefined;
  if (call === 'logCustomEvent' && typedEvents.includes(String(name)) && !hasType) {
    throw new Refusal(400, 'NO_EVENT_TYPE', `${name} does not say its eventType`);
  }
}

/** The marketing platform: takes events and attributes, hands out content cards. */
export async function marketing(server: FastifyInstance) {
  const fromKit = needsHeaders('x-api-key');
  await server.register(subscriptionRoutes);
  await server.register(preferencesPage);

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
      // Runs before anything is stored or passed on, so one event without its type refuses the
      // whole batch and leaves no trace of the others.
      request.body.calls.forEach(checkType);
      const tracked = server.memory.of(newTracked);
      tracked.push(request.body);
      for (const call of request.body.calls) hearRedemption(server, call);
      // The limit counts batches, not calls: the 501st pushes out the oldest.
      if (tracked.length > 500) tracked.shift();
      // Every call goes through followCall before the first reaches followProgramme, so the
      // programme sees the subscriptions as the whole batch left them.
      request.body.calls.forEach((call) => followCall(server, call));
      request.body.calls.forEach((call) => followProgramme(server, call));
      return { accepted: request.body.calls.length };
    },
  );

  // Programme cards exist for "za" alone and are added after withViews, which therefore handles
  // just the marketing and hub cards.
  server.get('/marketing/:tenantCode/content-cards', { preHandler: fromKit }, async (request) => ({
    cards: [
      ...withViews(request, [...cardsFor(tenantOf(request), request), ...hubCardsFor(request)]),
      ...(tenantOf(request) === 'za' ? programmeCards(request) : []),
    ],
  }));
}
