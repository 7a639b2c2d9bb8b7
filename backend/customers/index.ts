import type { FastifyInstance, preHandlerHookHandler } from 'fastify';

import type { CustomerReply } from '@/records/profile';

import { callerOf, needsToken } from '../identity/tokens';
import { isCode, sendCode } from '../oneTimeCodes/codes';
import { ordersOfCustomer } from '../orders/book';
import { pastOrdersOf } from '../orders/pastOrders';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId } from '../shared/tenants';
import { detailsSchema, keepDetails, type Details } from './details';
import { customerOf, type CustomerRecord, isNewcomer } from './records';

export { customerOf } from './records';

/** Refuses calls about anybody but the caller. */
export const needsOwnRecord: preHandlerHookHandler = (request, _reply, done) => {
  const { customerId } = callerOf(request);
  const { customerId: asked } = request.params as { customerId?: string };
  if (asked === customerId && request.headers['x-user-id'] === customerId) return done();
  done(new Refusal(403, 'NOT_YOURS', `${request.url} belongs to another customer`));
};

const needsMember: preHandlerHookHandler = (request, _reply, done) =>
  done(
    callerOf(request).isMember
      ? undefined
      : new Refusal(403, 'MEMBERS_ONLY', `${request.url} is for members`),
  );

/** For `preHandler` of the routes below `/ordering/:tenantCode/v1/customers/:customerId`. */
export const fromCustomer = [
  needsHeaders('x-is-registered-user', ...correlationHeaders),
  needsTenantId,
  needsToken,
  needsOwnRecord,
];

/** The same, for what only members have. */
export const fromMember = [...fromCustomer, needsMember];

interface Call<Body> {
  Params: { customerId: string };
  Body: Body;
}

/** Where an order stands depends on the clock, so orders join the record when it is read. */
function withOrders(server: FastifyInstance, customer: CustomerRecord): CustomerRecord {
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
    async ({ params: { customerId }, body }): Promise<CustomerReply> => {
      const isNewCustomer = isNewcomer(server, customerId);
      keepDetails(server, customerId, body);
      return {
        customer: withOrders(server, customerOf(server, customerId)),
        recommendedProducts: ['pickup', 'delivery'].flatMap((service) =>
          ['garden-wrap', 'fries', 'I-120-1', 'apple-pie'].map((id) => ({
            id,
            channel: 'app',
            service,
          })),
        ),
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
      const { otpValidationRequired, otp, ...details } = body;
      const purpose = `profile:${customerId}`;
      if (otpValidationRequired && !otp) {
        sendCode(server, details.phoneNumber ?? '', purpose);
        return {};
      }
      if (otpValidationRequired && !isCode(server, purpose, otp ?? '')) {
        throw new Refusal(400, 'INVALID_OTP', 'The code is wrong, or too old');
      }
      keepDetails(server, customerId, details);
      return {};
    },
  );
}
