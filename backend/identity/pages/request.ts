import type { FastifyRequest } from 'fastify';

import { clients, isKnownRedirect } from '../clients';

export type Form = Record<string, string | undefined>;

/** The parameters that the app adds to the page's address. Links and forms pass them on. */
export type PageRequest = FastifyRequest<{
  Querystring: Record<string, string | undefined>;
  Body: Form | undefined;
}>;

/** Why the page can't be shown. Without a known address to return to, it must not link anywhere. */
export function problemOf(request: PageRequest): string | undefined {
  const { client_id = '', redirect_uri = '', ...query } = request.query;
  if (!clients[client_id]?.includes('authorization_code'))
    return `Unknown client_id "${client_id}"`;
  if (!isKnownRedirect(request, redirect_uri)) return `Unknown redirect_uri "${redirect_uri}"`;
  if (query.response_type !== 'code') return 'response_type must be "code"';
  if (query.code_challenge_method !== 'S256') return 'code_challenge_method must be "S256"';
  if (!/^[\w-]{43}$/.test(query.code_challenge ?? ''))
    return 'code_challenge must have 43 characters';
  return undefined;
}

export const queryOf = (request: PageRequest) => request.url.split('?').slice(1).join('?');

export function backToApp({ query }: PageRequest, result: Record<string, string>): string {
  const target = query.redirect_uri ?? '';
  const answer = new URLSearchParams({ ...result, ...(query.state && { state: query.state }) });
  return `${target}${target.includes('?') ? '&' : '?'}${answer}`;
}
