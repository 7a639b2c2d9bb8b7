/*
 * Answers the app's requests for deals, with three routes that share `dealsFor`. It takes the
 * caller's account, lets `dealsOpenTo` pick the deals, removes the hidden ones and turns the rest
 * into records. The routes differ in whether membership counts and whether a basket has its say.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { type KeptBasket, newBaskets } from '../baskets/kept';
import { kitchenOf } from '../catalogue';
import { callerOf, needsToken } from '../identity/tokens';
import { openCouponsOf } from '../rewards/coupons';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId, tenantRecord } from '../shared/tenants';
import { counterCoupons } from './counterCoupons';
import { accountOf, dealsOpenTo } from './ledger';
import { recordOf } from './records';

const fromCustomer = [
  needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
  needsTenantId,
  needsToken,
];

/** The ordering service's coupons and promotions. */
export async function offers(server: FastifyInstance) {
  const base = '/ordering/:tenantCode/v1';

  await server.register(counterCoupons);

  /** With a basket: the prices of its store, and the hidden deals that it contains. */
  function dealsFor(request: FastifyRequest, isMember: boolean, basket?: KeptBasket) {
    const kitchen = kitchenOf(request);
    // Has to happen before `recordOf` is given the kitchen, so that the records are made with the
    // catalogue of the basket's store.
    if (basket)
      kitchen.catalogName = `${tenantRecord(basket.tenantCode).genericMenuName}-${basket.shop.id}`;
    const held = basket?.coupons ?? [];
    const account = accountOf(server, callerOf(request).customerId);
    return dealsOpenTo(account, kitchen.tenantCode, isMember)
      .filter(({ code, isHidden }) => !isHidden || held.includes(code))
      .map((deal) => recordOf(deal, kitchen, account, held));
  }

  // Passes false even for a member, so rewards and employee deals are left out here. Deals that
  // the caller has used up are missing all the same.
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

  // Every deal is listed for every basket. Its conditions say what is still missing.
  server.get<{ Params: { basketId: string } }>(
    `${base}/baskets/:basketId/applicable-coupons`,
    { preHandler: fromCustomer },
    async (request) => {
      // An unknown basket is no error: the deals come as they would without a basket, and none is
      // marked as applied.
      const basket = server.memory.of(newBaskets).get(request.params.basketId);
      const held = basket?.coupons ?? [];
      const deals = dealsFor(request, callerOf(request).isMember, basket);
      // Coupons from the rewards are added after the deals, and `isApplied` is set for both by the
      // same comparison of codes.
      return [...deals, ...openCouponsOf(request)].map((deal) => ({
        ...deal,
        isApplied: held.includes(deal.code),
      }));
    },
  );
}
