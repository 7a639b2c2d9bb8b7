/*
 * Serves the customer look-up, the list of a member's coupons, and the donating and sending of
 * vouchers. Routes take the caller from the token and compare any customer id in the request with
 * it. Giving away runs through ownVoucher, which hands back the stored grant itself, so setting
 * one field on it completes the change. The control routes are registered along with these.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { type Member, newMembers } from '../identity/members';
import { callerOf, needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId, tenantOf } from '../shared/tenants';
import { missionControl } from './control';
import { privateCouponOf } from './coupons';
import { type Grant, grantsOf, isOpenTo, isVoucher, programmeOf } from './programme';

const base = '/ordering/:tenantCode/v1/promotions';
/**
 * Shared by the promotions routes; the customer look-up asks for the token alone.
 */
const preHandler = [
  needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
  needsTenantId,
  needsToken,
];

/**
 * Names both the required and the described fields, so a body that lacks one is refused before the
 * handler runs.
 */
const withTexts = (...names: string[]) => ({
  body: {
    type: 'object',
    required: names,
    properties: Object.fromEntries(names.map((name) => [name, { type: 'string' }])),
  },
});

/** Numbers come as people type them: "+27 82 …" and "082…" are the same. */
function hasNumber({ countryCode, phoneNumber }: Member, typed: string): boolean {
  // With country code 27 and number 0821234599, own is 821234599. Typed "+27 82 123 4599" becomes
  // 27821234599 and "082-123-4599" becomes 821234599; both are in the list.
  const own = phoneNumber.replace(/^0/, '');
  return [own, countryCode + own].includes(typed.replace(/\D/g, '').replace(/^0+/, ''));
}

/**
 * Kept to the tenant of the request, so neither the look-up nor a transfer reaches a member of
 * another country.
 */
const membersOf = (request: FastifyRequest): Member[] =>
  [...request.server.memory.of(newMembers).values()].filter(
    ({ tenantCode }) => tenantCode === tenantOf(request),
  );

/** The voucher that the caller wants to give away. */
function ownVoucher(request: FastifyRequest, giverId: string, couponCode: string): Grant {
  const { customerId } = callerOf(request);
  // An unknown code, somebody else's code and a deal that is no voucher all end in the same 403.
  const grant = grantsOf(request.server, customerId).find(({ code }) => code === couponCode);
  if (giverId !== customerId || !grant || !isVoucher(grant)) {
    throw new Refusal(403, 'NOT_YOURS', 'This is not one of your vouchers.');
  }
  // Checked after ownership, so only the owner learns that a voucher is over.
  if (isOpenTo(grant, customerId)) return grant;
  throw new Refusal(409, 'VOUCHER_OVER', 'This voucher has been used or has ended.');
}

/** South Africa's missions and rewards, as far as the sign-in and ordering services know them. */
export async function rewards(server: FastifyInstance) {
  await server.register(missionControl);

  server.post<{ Body: { email: string; phoneNumber: string } }>(
    '/identity/:tenantCode/api-nxt/customer-info',
    { preHandler: needsToken, schema: withTexts('email', 'phoneNumber') },
    async (request) => {
      if (!callerOf(request).isMember) throw new Refusal(403, 'MEMBERS_ONLY', 'Sign in first');
      const { email, phoneNumber } = request.body;
      // A given email decides alone and the number is then not consulted. It is trimmed and put in
      // lower case before the comparison.
      const found = membersOf(request).find((member) =>
        email ? member.email === email.trim().toLowerCase() : hasNumber(member, phoneNumber),
      );
      if (!found) throw new Refusal(404, 'UNKNOWN_CUSTOMER', 'There is no such account');
      return {
        customerId: found.id,
        firtName: found.givenName,
        lastName: found.familyName,
        rewardsUnlock: Boolean(programmeOf(server, found.id)),
      };
    },
  );

  server.get<{ Params: { customerId: string } }>(
    `${base}/:customerId/all-coupons-rewards-customer/:storeId/app/:service`,
    { preHandler },
    async (request) => {
      const { customerId } = callerOf(request);
      // The id in the path must be the caller's own; it cannot be used to read another customer's
      // list.
      if (request.params.customerId !== customerId) {
        throw new Refusal(403, 'NOT_YOURS', `${request.url} belongs to another customer`);
      }
      const grants = grantsOf(server, customerId);
      return { coupons: grants.map((grant) => privateCouponOf(request, grant)) };
    },
  );

  server.post<{ Body: Record<'couponCode' | 'customerId', string> }>(
    `${base}/donate-coupon`,
    { preHandler, schema: withTexts('couponCode', 'customerId') },
    async (request) => {
      const grant = ownVoucher(request, request.body.customerId, request.body.couponCode);
      // The grant stays in the book as used, so it is still listed but a second donation gets 409.
      grant.isUsed = true;
      return {};
    },
  );

  server.post<{ Body: Record<'couponCode' | 'senderCustomerId' | 'receiverCustomerId', string> }>(
    `${base}/transfer-coupon`,
    { preHandler, schema: withTexts('couponCode', 'senderCustomerId', 'receiverCustomerId') },
    async (request) => {
      const { couponCode, senderCustomerId, receiverCustomerId } = request.body;
      // Runs before the receiver is looked up, so a wrong or spent voucher is reported ahead of a
      // wrong receiver.
      const grant = ownVoucher(request, senderCustomerId, couponCode);
      const receiver = membersOf(request).find(({ id }) => id === receiverCustomerId);
      // The receiver needs an account with the same tenant, but need not have joined the
      // programme.
      if (!receiver || receiver.id === senderCustomerId) {
        throw new Refusal(422, 'WRONG_RECEIVER', 'A voucher can only be sent to another member.');
      }
      // The same grant changes hands with its code, dates and limits. The sender's list loses it
      // because grantsOf filters by owner.
      grant.ownerId = receiver.id;
      return {};
    },
  );
}
