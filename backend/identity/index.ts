/*
 * Puts the hosted pages, the token endpoint and signing out under one path for each country.
 */
import type { FastifyInstance } from 'fastify';

import { signInPages } from './pages';
import { tokenEndpoint } from './tokenEndpoint';
import { callerOf, needsToken, newEndedSessions } from './tokens';

/** The identity provider: hosted pages for members, tokens for everybody. */
export async function identity(server: FastifyInstance) {
  await server.register(
    async (realm) => {
      // Registered as a plugin of its own, so its hook that checks sign-in parameters doesn't run
      // for tokens or signing out.
      await realm.register(signInPages);
      await realm.register(tokenEndpoint);
      realm.post('/logout', { preHandler: needsToken }, async (request) => {
        // Tokens of one session share this id, so a renewal fails afterwards too.
        server.memory.of(newEndedSessions).add(callerOf(request).sessionId);
        return {};
      });
    },
    { prefix: '/identity/:tenantCode/protocol/openid-connect' },
  );
}
