/*
 * Lets a member pay for a basket with Ponta points. The app obtains a member number for a
 * certificate, asks for the balance, and then puts points on the basket or takes them off. Points
 * are only a number on the kept basket, and each change answers with the basket priced anew.
 */
import type { FastifyInstance } from 'fastify';

import { keptBasket } from '../baskets/kept';
import { priceBasket } from '../baskets/pricing';
import { needsMember } from '../customers';
import { fromApp, withBody } from '../orders/following';
import { Refusal } from '../shared/errors';
import { ownAccount } from './accounts';
import { pontaPointsOf, redeem } from './pointServices';

interface Call {
  Params: Record<'basketId' | 'certificate' | 'platform', string>;
  Body: { points: number };
}

const customers = '/ordering/:tenantCode/v1/customers/loyaltypoints';
const basket = '/ordering/:tenantCode/v1/baskets/:basketId/points';

/** Ponta points as a way to pay for a basket. */
export function pointPaymentRoutes(server: FastifyInstance) {
  const options = { preHandler: [...fromApp, needsMember] };

  server.get(`${customers}/get-user-miles`, options, async (request) => {
    const { MilesMemberId, PontaId } = ownAccount(request).user;
    return { MilesMemberId, PontaId };
  });

  server.get<Call>(`${customers}/:certificate/:platform/getMemberId`, options, async (request) => {
    const { certificate, platform } = request.params;
    // The certificate must have been issued for exactly this site key, so a platform of 'ios'
    // needs one for 'development-ios'.
    return redeem(server, certificate, `development-${platform}`, ownAccount(request));
  });

  server.post<Call>(`${basket}/check-balance`, options, async (request) => {
    keptBasket(request, request.params.basketId);
    return { AvailablePoints: pontaPointsOf(server, ownAccount(request)) };
  });

  server.post<Call>(
    `${basket}/apply-points`,
    { ...withBody(['points'], { points: { type: 'integer', minimum: 1 } }), ...options },
    async (request) => {
      const kept = keptBasket(request, request.params.basketId);
      const { points } = request.body;
      // Priced without points on a copy, so points from an earlier call do not lower the limit.
      // With a total of 900, of which 300 are already paid in points, up to 900 may be asked for
      // if the balance allows it.
      const { total = 0 } = priceBasket(server, { ...kept, points: 0 });
      if (points > Math.min(total, pontaPointsOf(server, ownAccount(request)))) {
        throw new Refusal(422, 'TOO_MANY_POINTS', 'More points than the balance or the total');
      }
      // The new number replaces the earlier one and is not added to it. The balance stays as it
      // is, since it falls only with paid orders.
      kept.points = points;
      return priceBasket(server, kept);
    },
  );

  server.delete<Call>(`${basket}/remove-points`, options, async (request) => {
    const kept = keptBasket(request, request.params.basketId);
    kept.points = 0;
    return priceBasket(server, kept);
  });
}
