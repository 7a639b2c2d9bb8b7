import type { FastifyInstance } from 'fastify';

import { afriGis } from './afriGis';
import { google } from './google';

/** What stands where, as both map services that the countries use answer it. */
export async function places(server: FastifyInstance) {
  await server.register(google);
  await server.register(afriGis);
}
