import type { FastifyRequest, preHandlerHookHandler } from 'fastify';

import { Refusal } from './errors';

/**
 * The address under which the caller reaches this back end. Every address in an answer starts
 * with it, so that a phone on the same network can follow it too.
 */
export function originOf(request: FastifyRequest): string {
  return `${request.protocol}://${request.host}`;
}

/** The headers that the app sends with every call to the chain's own services. */
export const correlationHeaders = [
  'x-correlation-request-id',
  'x-correlation-session-id',
  'app-source',
];

/** Refuses calls that lack one of the headers, and says which. */
export function needsHeaders(...names: string[]): preHandlerHookHandler {
  return (request, _reply, done) => {
    const missing = names.filter((name) => !request.headers[name]);
    if (missing.length === 0) return done();
    done(
      new Refusal(
        400,
        'MISSING_HEADER',
        `${request.method} ${request.url} needs the header ${missing.join(', ')}`,
      ),
    );
  };
}

const ownHeaders = [
  ...correlationHeaders,
  'authorization',
  'x-language',
  'x-tenant-id',
  'x-user-id',
];

/** For services that play another party's: what is the chain's own must not reach them. */
export const refusesOwnHeaders: preHandlerHookHandler = (request, _reply, done) => {
  const told = ownHeaders.filter((name) => request.headers[name]);
  if (told.length === 0) return done();
  done(new Refusal(400, 'FOREIGN_HEADER', `${request.url} must not be sent ${told.join(', ')}`));
};
