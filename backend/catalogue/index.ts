import type { FastifyInstance, FastifyRequest } from 'fastify';

import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders, originOf } from '../shared/requests';
import { needsTenantId, tenantOf, tenantRecord } from '../shared/tenants';
import { exclusionsOf, newExclusions } from './exclusions';
import { menuOf, type Kitchen } from './menu';
import { itemDetails } from './recommendations';

interface Call {
  Params: { tenantId: string; name: string; itemId: string; storeId: string };
}

const fromApp = [
  needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
  needsTenantId,
];

export const kitchenOf = (request: FastifyRequest): Kitchen => ({
  tenantCode: tenantOf(request),
  origin: originOf(request),
});

/** The ordering service's menus, what goes with what, and what stores have run out of. */
export async function catalogue(server: FastifyInstance) {
  const menus = '/ordering/:tenantCode/v1/catalogs/:tenantId/:name';

  server.get<Call>(menus, { preHandler: fromApp }, async (request) =>
    menuOf(ownKitchen(request), request.params.name),
  );

  server.get<Call>(`${menus}/items/:itemId`, { preHandler: fromApp }, async (request) => {
    const details = itemDetails(ownKitchen(request), request.params.itemId);
    if (details) return details;
    throw new Refusal(404, 'UNKNOWN_ITEM', `The menu has no item "${request.params.itemId}"`);
  });

  server.get<Call>(
    '/ordering/:tenantCode/v1/stores/:storeId/:channel/:service/item-exclusions',
    { preHandler: [...fromApp, needsToken] },
    async ({ params }) => exclusionsOf(server.memory.of(newExclusions), params.storeId),
  );
}

/** Refuses paths that name another country's menu than their base address. */
function ownKitchen(request: FastifyRequest<Call>): Kitchen {
  const kitchen = kitchenOf(request);
  const { tenantId } = tenantRecord(kitchen.tenantCode);
  if (request.params.tenantId === tenantId) return kitchen;
  throw new Refusal(
    404,
    'UNKNOWN_CATALOGUE',
    `The tenant "${request.params.tenantId}" is not ours`,
  );
}
