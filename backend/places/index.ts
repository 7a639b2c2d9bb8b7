import type { FastifyInstance } from 'fastify';

import { afriGis } from './afriGis';
import { google } from './google';

/** Places and addresses, as the two map services that the countries use return them. */
export async function places(server: FastifyInstance) {
  await server.register(google);
  await server.register(afriGis);
}
