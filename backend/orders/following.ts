/*
 * Serves the routes by which a customer reads an order, announces their arrival, cancels it or
 * takes it over after signing in. The handlers find the order by the id in the path and settle the
 * caller's right to it before they change it in place. The tracking routes add the caller to
 * knownTo, which the check-in accepts instead of ownership. Whether a check-in or a cancellation
 * still comes in time is decided by currentStep at the moment of the request.
 */
import type { FastifyInstance } from 'fastify';

import { isCancellable } from '@/utils/ordering/orderStatus';

import { callerOf, formerOwnerOf, needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId } from '../shared/tenants';
import { type KeptOrder, keptOrder, unknownOrder } from './book';
import { currentStep } from './life';
import { ownKeptOrder, ownOrder } from './payment';
import { recordOf } from './record';
import { checkIn, meetFate } from './steering';

/**
 * Fastify runs these in the order of the array, and one that fails keeps the later ones and the
 * handler from running.
 */
export const fromApp = [needsHeaders(...correlationHeaders), needsTenantId, needsToken];

interface Call<Body = unknown> {
  Params: { orderId: string; phone?: string };
  Body: Body;
}

/**
 * A name can be required without being described: the cancellation insists on a reason and a
 * channel but checks the type of isRefundable alone.
 */
export const withBody = (required: string[], properties: object) => ({
  preHandler: fromApp,
  schema: { body: { type: 'object', required, properties } },
});

/** Proves that the caller was the guest who placed the order. */
const FORMER_TOKEN = 'x-former-token';

/** Whoever signs in with the e-mail address of a guest's order is that guest. */
const isFor = ({ facts }: KeptOrder, email?: string) =>
  email !== undefined && facts.customer?.email?.toLowerCase() === email.toLowerCase();

const digits = (text = '') => text.replace(/\D/g, '');

/** Reading an order, and what its customer can still do to it. */
export function followingRoutes(server: FastifyInstance) {
  const path = '/ordering/:tenantCode/v1/orders/:orderId';
  const preHandler = fromApp;

  server.get<Call>(path, { preHandler }, async (request) =>
    ownOrder(server, request, request.params.orderId),
  );

  // A guest's token may have changed, but not the phone number of the order.
  for (const url of [`${path}/:phone/order-tracking-url`, `${path}/order-tracking-url`]) {
    server.get<Call>(url, { preHandler }, async (request) => {
      const { orderId, phone } = request.params;
      const kept = keptOrder(server, orderId);
      const { id, phoneNumber } = kept.facts.customer ?? {};
      // Without the first test, an order that has no phone number would match a path that has
      // none, since both come down to an empty text.
      const knowsPhone = digits(phone) !== '' && digits(phone) === digits(phoneNumber);
      const { customerId } = callerOf(request);
      // One proof is enough, the phone number or the owner's id. Anybody else is refused with
      // unknownOrder rather than with an error about ownership.
      if (!knowsPhone && id !== customerId) throw unknownOrder(orderId);
      kept.knownTo.add(customerId);
      return recordOf(kept);
    });
  }

  server.put<Call<{ name?: string; carNumber?: string | null }>>(
    `${path}/checkin-requested`,
    withBody([], { name: { type: 'string' }, carNumber: { type: ['string', 'null'] } }),
    async (request) => {
      const { orderId } = request.params;
      const kept = keptOrder(server, orderId);
      // Callers in knownTo skip the ownership check. For the others the call matters only for the
      // error it may throw, as its result is dropped.
      if (!kept.knownTo.has(callerOf(request).customerId)) ownKeptOrder(server, request, orderId);
      const { facts } = kept;
      const { status } = currentStep(kept);
      // An order that is ready still has this status, because the ready step sets only mfrStatus,
      // so a check-in stays possible until a later step changes the status.
      if (status !== 'sent-to-pos-completed' || facts.service === 'delivery') {
        throw new Refusal(
          409,
          'NO_CHECK_IN',
          `No check-in for a ${facts.service} that is ${status}`,
        );
      }
      const { name, carNumber } = request.body;
      // A missing or empty name keeps the earlier one, but a missing, null or empty car number
      // clears what was there.
      facts.collectionPoint = {
        name: name || facts.collectionPoint?.name || 'in-store',
        carNumber: carNumber || undefined,
      };
      checkIn(kept);
      return { order: recordOf(kept) };
    },
  );

  server.put<Call>(
    `${path}/cancel-requested`,
    withBody(['reason', 'channel', 'isRefundable'], { isRefundable: { type: 'boolean' } }),
    async (request) => {
      const kept = ownKeptOrder(server, request, request.params.orderId);
      const { status, isOver } = currentStep(kept);
      // The check-in is tested by itself because some tills accept one without changing the
      // status, so the status alone would not show it.
      if (!isCancellable(status) || isOver || kept.checkedInAt !== undefined) {
        throw new Refusal(409, 'TOO_LATE', 'This order can no longer be cancelled');
      }
      meetFate(kept, 'cancelled');
      return recordOf(kept);
    },
  );

  server.put<Call<{ id: string }>>(
    `${path}/customerid-updated`,
    withBody(['id'], { id: { type: 'string' } }),
    async (request) => {
      const { customerId, email, isMember } = callerOf(request);
      // The id alone is no proof: whoever was sent the order's link knows it.
      const former = await formerOwnerOf(request.server, String(request.headers[FORMER_TOKEN]));
      // Read only now, because the order may have changed hands during the checks.
      const kept = keptOrder(server, request.params.orderId);
      const owner = kept.facts.customer?.id;
      // Testing former first keeps an order without a customer id from matching a token that led
      // to nobody.
      const isProven = Boolean(former && owner === former);
      // The present owner may repeat the request without harm. The other two proofs count only
      // while the order is a guest's, so they no longer work once a member has it.
      const isFree = owner === customerId || (kept.isGuest && (isProven || isFor(kept, email)));
      // The body must name the caller's own id: an order can be claimed, but not passed to a third
      // person.
      if (!isFree || request.body.id !== customerId) {
        throw new Refusal(403, 'NOT_YOURS', 'Only the guest who placed an order can hand it on');
      }
      kept.facts.customer = { ...kept.facts.customer, id: customerId };
      // A member as new owner closes the order to further claims, while another guest leaves it
      // open to them.
      kept.isGuest = !isMember;
      return [recordOf(kept)];
    },
  );
}
