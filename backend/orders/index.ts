/*
 * Registers all route groups of the ordering service on one Fastify instance. They must share it,
 * because the handlers look orders up through the server they were given.
 */
import type { FastifyInstance } from 'fastify';

import { controlRoutes } from './control';
import { courierRoutes } from './courierPage';
import { followingRoutes } from './following';
import { lookupRoute } from './history';
import { memberRoutes } from './members';
import { placingRoutes } from './placing';

/** The ordering service's orders, from the basket to the hand-over. */
export async function orders(server: FastifyInstance) {
  placingRoutes(server);
  followingRoutes(server);
  memberRoutes(server);
  lookupRoute(server);
  courierRoutes(server);
  controlRoutes(server);
}
