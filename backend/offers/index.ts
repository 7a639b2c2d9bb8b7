import type { FastifyInstance, FastifyRequest } from 'fastify';

import { newBaskets } from '../baskets/kept';
import { kitchenOf } from '../catalogue';
import { callerOf, needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId } from '../shared/tenants';
import { dealRecords } from './records';

const fromCustomer = [
  needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
  needsTenantId,
  needsToken,
];

/** The ordering service's coupons and promotions. */
export async function offers(server: FastifyInstance) {
  const base = '/ordering/:tenantCode/v1';

  const dealsFor = (request: FastifyRequest, withRewards: boolean) => {
    const language = request.headers['x-language'];
    return dealRecords(kitchenOf(request), {
      language: typeof language === 'string' ? language : undefined,
      withRewards,
    });
  };

  server.get(`${base}/promotions`, { preHandler: fromCustomer }, async (request) =>
    dealsFor(request, false),
  );

  server.get<{ Params: { customerId: string } }>(
    `${base}/promotions/:customerId`,
    { preHandler: fromCustomer },
    async (request) => {
      const { customerId, isMember } = callerOf(request);
      if (request.params.customerId === customerId) return dealsFor(request, isMember);
      throw new Refusal(403, 'NOT_YOURS', `${request.url} belongs to another customer`);
    },
  );

  // Every deal goes with every basket; its conditions say what is still missing.
  server.get<{ Params: { basketId: string } }>(
    `${base}/baskets/:basketId/applicable-coupons`,
    { preHandler: fromCustomer },
    async (request) => {
      const held = server.memory.of(newBaskets).get(request.params.basketId)?.coupons ?? [];
      return dealsFor(request, callerOf(request).isMember).map((deal) => ({
        ...deal,
        isApplied: held.includes(deal.code),
      }));
    },
  );
}
