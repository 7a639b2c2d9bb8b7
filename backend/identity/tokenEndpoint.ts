/*
 * Answers token requests for three kinds of grant. Each request first passes the same gates: a
 * form body, a known client, and a grant type that this client may use. The branches then differ
 * in how they find the session id, customer and member, and all end in answer, which has
 * issueTokens sign the tokens. What goes wrong with a code or a refresh token is reported as
 * invalid_grant.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyReply } from 'fastify';

import { originOf } from '../shared/requests';
import { tenantOf } from '../shared/tenants';
import { clients } from './clients';
import { newCodes, redeemCode } from './codes';
import { newMembers } from './members';
import { issueTokens, readToken, type Session } from './tokens';

type Form = Record<string, string | undefined>;

/** One address for guests, members and renewals: the grant type tells which. */
export async function tokenEndpoint(server: FastifyInstance) {
  server.post<{ Body: Form }>('/token', async (request, reply) => {
    // Compares the start alone, since a charset may follow the media type.
    if (!request.headers['content-type']?.startsWith('application/x-www-form-urlencoded')) {
      return refuse(reply, 'invalid_request', 'The body must be a form');
    }
    const form = request.body ?? {};
    const clientId = form.client_id ?? '';
    const grantType = form.grant_type ?? '';
    if (!(clientId in clients)) {
      return refuse(reply, 'invalid_client', `Unknown client_id "${clientId}"`, 401);
    }
    if (!clients[clientId].includes(grantType)) {
      return refuse(reply, 'unauthorized_client', `${clientId} may not use "${grantType}"`);
    }

    const issuer = `${originOf(request)}/identity/${tenantOf(request)}`;
    const members = server.memory.of(newMembers);
    const answer = (session: Omit<Session, 'clientId' | 'issuer'>) =>
      issueTokens(server, { ...session, clientId, issuer });

    if (grantType === 'client_credentials') {
      // A guest gets a random customer id and no member, hence no id_token.
      return answer({ id: randomUUID(), customerId: randomUUID() });
    }

    if (grantType === 'authorization_code') {
      const outcome = redeemCode(server.memory.of(newCodes), {
        code: form.code,
        clientId,
        redirectUri: form.redirect_uri,
        codeVerifier: form.code_verifier,
      });
      if ('problem' in outcome) return refuse(reply, 'invalid_grant', outcome.problem);
      const member = members.get(outcome.memberId);
      if (!member) return refuse(reply, 'invalid_grant', 'The account no longer exists');
      return answer({ id: randomUUID(), customerId: member.id, member });
    }

    // The grant type is not tested again: whatever the client may use besides the two above is
    // treated as a renewal. readToken throws for a bad, expired or ended token, and the catch
    // turns that into a refusal.
    try {
      const old = await readToken(server, form.refresh_token ?? '', 'Refresh');
      const member = members.get(old.sub);
      if (old.azp === 'vyn-mobile' && !member) throw new Error('The account no longer exists');
      // The session id is carried over, so ending the session also stops tokens from later
      // renewals. Without await, a failure in answer would bypass the catch.
      return await answer({ id: String(old.sid), customerId: old.sub, member });
    } catch (problem) {
      return refuse(reply, 'invalid_grant', (problem as Error).message);
    }
  });
}

/** Only this service has `error` in its refusals: its callers recognise them by that. */
const refuse = (reply: FastifyReply, error: string, description: string, status = 400) =>
  reply.code(status).send({ error, error_description: description });
