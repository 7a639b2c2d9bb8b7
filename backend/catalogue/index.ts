/*
 * Registers the routes for menus, item details, exclusions and recommendations, and then those for
 * favourites. Handlers turn the request into a kitchen and let other modules work out the answer
 * from it. Routes with a tenant id and a catalogue name in their path go through ownKitchen, which
 * checks the one and keeps the other; the rest call kitchenOf directly. The menu changes in the
 * server's memory shape the answers and also date the menu.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId, tenantRecord } from '../shared/tenants';
import { newMenuChanges } from './changes';
import { exclusionsOf } from './exclusions';
import { favouriteItems } from './favourites';
import { kitchenOf, type Kitchen } from './kitchen';
import { menuOf } from './menu';
import { itemDetails, recommendedProducts } from './recommendations';

export { kitchenOf } from './kitchen';

interface Call {
  Params: { tenantId: string; name: string; itemId: string; storeId: string; service: string };
}

interface FutureCall {
  Body: { storeId: string; service: string };
}

const futureSchema = {
  type: 'object',
  required: ['storeId', 'channel', 'service', 'startDateInEpoch'],
  properties: {
    storeId: { type: 'string', minLength: 1 },
    channel: { type: 'string' },
    service: { type: 'string' },
    startDateInEpoch: { type: 'number' },
  },
};

const correlated = needsHeaders('x-correlation-request-id', 'x-correlation-session-id');
/**
 * Fastify runs a preHandler list in order, so on the two exclusion routes needsToken comes after
 * both of these.
 */
const fromApp = [correlated, needsTenantId];

/** The ordering service's menus, what goes with what, and what stores have run out of. */
export async function catalogue(server: FastifyInstance) {
  const base = '/ordering/:tenantCode/v1';
  const menus = `${base}/catalogs/:tenantId/:name`;

  server.get<Call>(menus, { preHandler: correlated }, async (request, reply) => {
    const kitchen = ownKitchen(request);
    const modified = new Date(server.memory.of(newMenuChanges).modifiedAt * 1000).toUTCString();
    reply.headers({
      'last-modified': modified,
      'cache-control': 'no-cache',
      // Otherwise a browser would use the stored answer for another language.
      vary: 'origin, x-language',
    });
    // The texts are compared, not the dates: a caller must send back exactly the header it
    // received, and even a later date gets the full menu. The headers are already set, so a 304
    // carries them too, and ownKitchen has already refused foreign tenant ids.
    if (request.headers['if-modified-since'] === modified) return reply.code(304).send();
    return menuOf(kitchen, request.params.name);
  });

  server.get<Call>(`${menus}/items/:itemId`, { preHandler: fromApp }, async (request) => {
    const details = itemDetails(ownKitchen(request), request.params.itemId);
    if (details) return details;
    throw new Refusal(404, 'UNKNOWN_ITEM', `The menu has no item "${request.params.itemId}"`);
  });

  server.get<Call>(
    `${base}/stores/:storeId/:channel/:service/item-exclusions`,
    { preHandler: [...fromApp, needsToken] },
    async (request) => exclusionsOf(kitchenOf(request), request.params),
  );

  server.post<FutureCall>(
    `${base}/stores/future-item-exclusions`,
    { preHandler: [...fromApp, needsToken], schema: { body: futureSchema } },
    async (request) => exclusionsOf(kitchenOf(request), request.body),
  );

  // The path names no catalogue, so this kitchen has no catalogName to select a store.
  server.get(
    `${base}/recommended-products/:channel/:service`,
    { preHandler: fromApp },
    async (request) => recommendedProducts(kitchenOf(request)),
  );

  await server.register(favouriteItems);
}

/** Refuses paths that name another country's menu than their base address. */
function ownKitchen(request: FastifyRequest<Call>): Kitchen {
  const kitchen = kitchenOf(request);
  const { tenantId } = tenantRecord(kitchen.tenantCode);
  // kitchenOf leaves catalogName out. It is added here so that item details are priced for the
  // same store as the menu of that name.
  if (request.params.tenantId === tenantId) return { ...kitchen, catalogName: request.params.name };
  throw new Refusal(
    404,
    'UNKNOWN_CATALOGUE',
    `The tenant "${request.params.tenantId}" is not ours`,
  );
}
