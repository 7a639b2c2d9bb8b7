import type { FastifyInstance } from 'fastify';

import { tenantOf } from '../shared/tenants';

/**
 * Feature flags by name. A name is a path in the tenant record, such as
 * `componentOptions.app.cart.showCartBottomToast`, and its value lands there.
 */
export const newFlags = (): Record<string, unknown> => ({ enableNoInternetPage: true });

/** The feature-flag service. The app asks again after `refreshSeconds` and finds out what changed. */
export async function flags(server: FastifyInstance) {
  server.get('/flags/:tenantCode', async (request, reply) => {
    tenantOf(request);
    return reply
      .header('cache-control', 'no-store')
      .send({ flags: server.memory.of(newFlags), refreshSeconds: 5 });
  });
}
