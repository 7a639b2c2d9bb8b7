import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest, preHandlerAsyncHookHandler } from 'fastify';
import { jwtVerify, SignJWT, type JWTPayload } from 'jose';

import { programmeOf } from '../rewards/programme';
import { Refusal } from '../shared/errors';
import type { Member } from './members';

/** How long new tokens are valid. Tests shorten this to see them expire. */
export const newTokenLifetimes = () => ({
  accessSeconds: 15 * 60,
  refreshSeconds: 30 * 24 * 60 * 60,
});

/** Sessions that have ended by a sign-out or by the control page. */
export const newEndedSessions = () => new Set<string>();

export interface Session {
  id: string;
  customerId: string;
  clientId: string;
  issuer: string;
  /** Absent for a guest. */
  member?: Member;
}

export interface TokenReply {
  access_token: string;
  refresh_token: string;
  expires_in: number;
  refresh_expires_in: number;
  token_type: 'Bearer';
  id_token?: string;
}

export async function issueTokens(server: FastifyInstance, session: Session): Promise<TokenReply> {
  const { accessSeconds, refreshSeconds } = server.memory.of(newTokenLifetimes);
  const now = Math.floor(Date.now() / 1000);
  const personal = session.member ? claimsOf(server, session.member) : {};

  const sign = (typ: string, seconds: number, claims: JWTPayload) =>
    new SignJWT({ typ, azp: session.clientId, sid: session.id, jti: randomUUID(), ...claims })
      .setProtectedHeader({ alg: 'HS256', typ: 'JWT' })
      .setIssuer(session.issuer)
      .setSubject(session.customerId)
      .setIssuedAt(now)
      .setExpirationTime(now + seconds)
      .sign(server.settings.signingKey);

  return {
    access_token: await sign('Bearer', accessSeconds, personal),
    refresh_token: await sign('Refresh', refreshSeconds, {}),
    expires_in: accessSeconds,
    refresh_expires_in: refreshSeconds,
    token_type: 'Bearer',
    ...(session.member && { id_token: await sign('ID', accessSeconds, personal) }),
  };
}

const claimsOf = (server: FastifyInstance, member: Member) => ({
  email: member.email,
  email_verified: true,
  name: `${member.givenName} ${member.familyName}`,
  preferred_username: member.email,
  given_name: member.givenName,
  family_name: member.familyName,
  phone_number: member.phoneNumber,
  country_code: member.countryCode,
  postal_code: member.postalCode,
  birth_year: member.birthYear,
  birth_month: member.birthMonth,
  birth_day: member.birthDay,
  login_method: 'email',
  comm_pref_email: member.emailSubscription,
  comm_pref_phone: member.phoneSubscription,
  rewardsUnlock: member.tenantCode !== 'za' || Boolean(programmeOf(server, member.id)),
  loyalty_join_date: member.joined,
});

/** The claims of a token that this back end signed, that still holds and whose session goes on. */
export async function readToken(server: FastifyInstance, token: string, type: string) {
  const { payload } = await jwtVerify(token, server.settings.signingKey, {
    requiredClaims: ['sub'],
  });
  if (payload.typ !== type) throw new Error(`This is no token of the type ${type}`);
  if (server.memory.of(newEndedSessions).has(String(payload.sid))) {
    throw new Error('The session has ended');
  }
  return payload as JWTPayload & { sub: string };
}

/** The customer to whom a token belongs, even an expired one: proves who placed an order. */
export async function formerOwnerOf(server: FastifyInstance, token: string) {
  const ages = { clockTolerance: '10 years' };
  const read = await jwtVerify(token, server.settings.signingKey, ages).catch(() => undefined);
  return read?.payload.typ === 'Bearer' ? read.payload.sub : undefined;
}

interface Caller {
  customerId: string;
  /** A member's, which is verified. */
  email?: string;
  sessionId: string;
  isMember: boolean;
}

const callers = new WeakMap<FastifyRequest, Caller>();

/** For `preHandler`: refuses calls without a valid access token. `callerOf` then says whose it is. */
export const needsToken: preHandlerAsyncHookHandler = async (request) => {
  const [scheme, token] = (request.headers.authorization ?? '').split(' ');
  if (scheme !== 'Bearer' || !token) {
    throw new Refusal(
      401,
      'MISSING_TOKEN',
      `${request.method} ${request.url} needs a bearer token`,
    );
  }
  try {
    const claims = await readToken(request.server, token, 'Bearer');
    callers.set(request, {
      customerId: claims.sub,
      email: claims.email as string | undefined,
      sessionId: String(claims.sid),
      isMember: Boolean(claims.email ?? claims.phone_number),
    });
  } catch (problem) {
    throw new Refusal(401, 'INVALID_TOKEN', (problem as Error).message);
  }
};

/** Who calls a route that has `needsToken`. */
export function callerOf(request: FastifyRequest): Caller {
  const caller = callers.get(request);
  if (!caller) throw new Error(`${request.routeOptions.url} lacks needsToken`);
  return caller;
}
