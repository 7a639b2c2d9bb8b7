/*
 * Serves the customer routes of the ordering service and defines the checks that run before them.
 * Guests with a token reach only the `signed-in` call for their own id; the other routes ask for a
 * member. Handlers work on the record that `customerOf` keeps in memory: a read adds orders and
 * recommendations to a copy, a write changes the record itself. A new phone number takes two calls
 * to `basic`, one to have a code sent and one to bring it back.
 */
import type { FastifyInstance, preHandlerHookHandler } from 'fastify';

import type { CustomerReply } from '@/records/profile';

import { newMembers } from '../identity/members';
import { callerOf, needsToken } from '../identity/tokens';
import { newSubscriptions } from '../marketing/subscriptions';
import { isCode, newSentCodes, sendCode } from '../oneTimeCodes/codes';
import { ordersOfCustomer } from '../orders/book';
import { seedHistory } from '../orders/history';
import { pastOrdersOf } from '../orders/pastOrders';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId, tenantOf } from '../shared/tenants';
import { asSent, type Details, detailsSchema, keepDetails, refuseWhatIsTaken } from './details';
import { recommendationsFrom } from './recommendations';
import { customerOf, type CustomerRecord, isNewcomer, newCustomers } from './records';

export { customerOf } from './records';

/** Refuses calls about anybody but the caller. */
export const needsOwnRecord: preHandlerHookHandler = (request, _reply, done) => {
  // Token, path and user id header all have to name the same customer; two that agree are not
  // enough.
  const { customerId } = callerOf(request);
  const { customerId: asked } = request.params as { customerId?: string };
  if (asked === customerId && request.headers['x-user-id'] === customerId) return done();
  done(new Refusal(403, 'NOT_YOURS', `${request.url} belongs to another customer`));
};

/**
 * Calling `done` with `undefined` lets the request go on, while an error ends it.
 */
export const needsMember: preHandlerHookHandler = (request, _reply, done) =>
  done(
    callerOf(request).isMember
      ? undefined
      : new Refusal(403, 'MEMBERS_ONLY', `${request.url} is for members`),
  );

/** For `preHandler` of the routes below `/ordering/:tenantCode/v1/customers/:customerId`. */
const fromCustomer = [
  needsHeaders('x-is-registered-user', ...correlationHeaders),
  needsTenantId,
  needsToken,
  needsOwnRecord,
];

/** The same, for calls that only members may make. */
export const fromMember = [...fromCustomer, needsMember];

/** Under which id other systems know a member. */
const newExternalIds = () => new Map<string, string>();

const preferencesSchema = {
  type: 'object',
  required: ['marketingPreferences'],
  additionalProperties: false,
  properties: { marketingPreferences: { type: 'array', items: { type: 'string' } } },
};

interface Call<Body> {
  Params: { customerId: string };
  Body: Body;
}

/** An order's status depends on the time, so orders are added when the record is read. */
function withOrders(server: FastifyInstance, customer: CustomerRecord): CustomerRecord {
  // Makes a new list in a new object. Written back to the record, the same orders would be added
  // again at every read.
  const pastOrders = [...pastOrdersOf(server, customer.basic.id), ...customer.pastOrders];
  return { ...customer, pastOrders };
}

/** The ordering service's customers: who they are, and everything that it keeps for them. */
export async function customers(server: FastifyInstance) {
  const schema = { body: detailsSchema };
  const path = '/ordering/:tenantCode/v1/customers/:customerId';

  server.post<Call<Details>>(
    `${path}/signed-in`,
    { preHandler: fromCustomer, schema },
    async (request): Promise<CustomerReply> => {
      const {
        params: { customerId },
        body,
      } = request;
      // Has to come first: a newcomer is recognised by the missing record, and `keepDetails` and
      // `customerOf` both create it. Asked after them, the answer would always be false.
      const isNewCustomer = isNewcomer(server, customerId);
      // For members this call may carry older details than the last ones that were saved.
      if (!server.memory.of(newMembers).has(customerId)) keepDetails(server, customerId, body);
      // Runs before the orders are collected, so that what it seeds can appear in this reply.
      seedHistory(server, customerId, `${request.protocol}://${request.host}`);
      const customer = withOrders(server, customerOf(server, customerId));
      // The first paid order in the list decides `lastUsedPaymentMethod`. Without one, or without
      // a payment type on it, the text is empty.
      return {
        customer: { ...customer, basic: asSent(customer.basic, tenantOf(request)) },
        recommendedProducts: recommendationsFrom(customer.pastOrders),
        isNewCustomer,
        lastUsedPaymentMethod:
          ordersOfCustomer(server, customerId).find(({ payment }) => payment === 'paid')?.facts
            .paymentReferences?.[0]?.paymentType ?? '',
      };
    },
  );

  server.post<Call<Details & { otpValidationRequired?: boolean; otp?: string }>>(
    `${path}/basic`,
    { preHandler: fromMember, schema },
    async ({ params: { customerId }, body }) => {
      // Splits off the two fields about the code, so they never reach `keepDetails`.
      const { otpValidationRequired, otp, ...details } = body;
      const { phoneNumber } = details;
      // Comes before the code is sent, so a number that belongs to another member gets no message.
      refuseWhatIsTaken(server, customerId, details);
      // The app sends the whole form, so an unchanged number is common and needs no code.
      if (phoneNumber !== undefined && phoneNumber !== customerOf(server, customerId).basic.phone) {
        // Ties a code to one customer and one number: a code kept under `profile:7:0400000000` is
        // not found under `profile:7:0400000001`.
        const purpose = `profile:${customerId}:${phoneNumber}`;
        // Nothing is saved in this step, not even a changed name. The app has to send the whole
        // form again with the code.
        if (otpValidationRequired && !otp) {
          sendCode(server, phoneNumber, purpose);
          return {};
        }
        // The flag is only the app's claim. Without it a missing code is checked as an empty one
        // instead of being skipped.
        if (!isCode(server, purpose, otp ?? '')) {
          throw new Refusal(400, 'INVALID_OTP', 'The code is wrong, or too old');
        }
        // Deleted once it has matched, so the same code cannot confirm this number a second time.
        server.memory.of(newSentCodes).delete(purpose);
      }
      keepDetails(server, customerId, details);
      return {};
    },
  );

  server.put<Call<{ marketingPreferences: string[] }>>(
    `${path}/marketing-preference`,
    { preHandler: fromMember, schema: { body: preferencesSchema } },
    async ({ params: { customerId }, body }) => {
      // Replaces the whole list, so an empty one clears all preferences.
      customerOf(server, customerId).basic.marketingPreferences = body.marketingPreferences;
      return {};
    },
  );

  // Registers the route twice, with and without an external id in the path. Without one, the
  // member's own id is stored.
  for (const segment of ['', '/:externalId']) {
    server.put<{ Params: { customerId: string; externalId?: string } }>(
      `${path}${segment}/update-external-customerid`,
      { preHandler: fromMember },
      async ({ params: { customerId, externalId = customerId } }) => {
        server.memory.of(newExternalIds).set(customerId, externalId);
        return {};
      },
    );
  }

  server.delete<Call<never>>(`${path}/remove`, { preHandler: fromMember }, async ({ params }) => {
    // Each of these functions is also the key under which the memory holds its map. After this,
    // `customerOf` would make a new record for the id, without a member's details.
    for (const kept of [newMembers, newCustomers, newSubscriptions, newExternalIds]) {
      server.memory.of<Map<string, unknown>>(kept).delete(params.customerId);
    }
    return {};
  });
}
