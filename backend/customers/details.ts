/*
 * Carries profile changes into both places that hold them: the customer's record, and the member
 * on whom the claims of tokens are based. Writing checks nothing by itself, so a route for members
 * has to call `refuseWhatIsTaken` before `keepDetails`. Replies get a shaped copy, and the stored
 * record stays as it was.
 */
import type { FastifyInstance } from 'fastify';

import type { Anniversary, CustomerBasic } from '@/records/profile';

import { newMembers } from '../identity/members';
import { Refusal } from '../shared/errors';
import type { TenantCode } from '../shared/tenants';
import { customerOf } from './records';

/** A customer's details as the app sends them. Missing ones stay unchanged. */
export interface Details {
  firstName?: string;
  middleName?: string;
  lastName?: string;
  emailId?: string;
  phoneNumber?: string;
  attributes?: Partial<
    Record<'birthDay' | 'birthYear' | 'birthMonth' | 'postalCode', string | null>
  >;
  anniversaryDates?: Anniversary[];
}

const text = { type: 'string' };
/**
 * Here `null` is a value of its own: it clears what is stored, while a missing field changes
 * nothing.
 */
const textOrNull = { type: 'string', nullable: true };
const flag = { type: 'boolean' };

/** The members that both calls know; the app sends the whole form with either. */
export const detailsSchema = {
  type: 'object',
  additionalProperties: false,
  properties: {
    firstName: text,
    middleName: text,
    lastName: text,
    emailId: text,
    phoneNumber: text,
    attributes: {
      type: 'object',
      additionalProperties: false,
      properties: {
        birthDay: textOrNull,
        birthYear: textOrNull,
        birthMonth: textOrNull,
        postalCode: textOrNull,
      },
    },
    anniversaryDates: { type: 'array', items: { type: 'object' } },
    emailSubscription: flag,
    phoneSubscription: flag,
    loyaltyFlag: { enum: [true, false, 'true', 'false', ''] },
    lineid: text,
    isMeridi: flag,
    isUpdated: flag,
    otpValidationRequired: flag,
    otp: text,
  },
};

/**
 * Drops only `undefined`, which `Object.assign` would otherwise copy over a stored value. `{
 * firstName: undefined, birthDay: null }` becomes `{ birthDay: null }`.
 */
const defined = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined),
  ) as Partial<Fields>;

/** Changes the customer's record, and the claims of their next token. */
export function keepDetails(server: FastifyInstance, customerId: string, details: Details): void {
  const { firstName, middleName, lastName, emailId, phoneNumber, attributes = {} } = details;
  const { basic } = customerOf(server, customerId);
  // Has to be worked out before the assignment below, which makes both numbers equal.
  const isNewNumber = phoneNumber !== undefined && phoneNumber !== basic.phone;
  Object.assign(
    basic,
    defined({
      firstName,
      middleName,
      lastName,
      email: emailId,
      phone: phoneNumber,
      anniversaryDates: details.anniversaryDates,
      ...attributes,
    }),
  );
  const member = server.memory.of(newMembers).get(customerId);
  // A guest has a record but no member, so the work ends here.
  if (!member) return;
  // Copies from the merged record, so fields that the call left out keep their values. The phone
  // number is copied only when it changes, because the record may write it differently: a sample
  // member's has the country's code there, but not here.
  Object.assign(member, {
    givenName: basic.firstName,
    familyName: basic.lastName,
    email: basic.email?.toLowerCase(),
    ...(isNewNumber && { phoneNumber }),
    birthYear: basic.birthYear ?? undefined,
    birthMonth: basic.birthMonth ?? undefined,
    birthDay: basic.birthDay ?? undefined,
    postalCode: basic.postalCode ?? undefined,
  });
}

/** A phone number or an e-mail address can belong to only one member of a country. */
export function refuseWhatIsTaken(server: FastifyInstance, customerId: string, details: Details) {
  // For a customer who is no member, no tenant matches and nothing is refused.
  const members = server.memory.of(newMembers);
  const member = members.get(customerId);
  const others = [...members.values()].filter(
    (other) => other !== member && other.tenantCode === member?.tenantCode,
  );
  // An empty value takes nothing, and neither does the member's current one, so an unchanged form
  // passes.
  const takes = (field: 'phoneNumber' | 'email', value?: string) =>
    value && value !== member?.[field] && others.some((other) => other[field] === value);
  // `keepDetails` stores members' e-mail addresses in lower case, so the comparison needs the
  // same.
  if (takes('phoneNumber', details.phoneNumber) || takes('email', details.emailId?.toLowerCase())) {
    throw new Refusal(400, 'ALREADY_TAKEN', 'Another member has this number or address');
  }
}

/** Two countries also return the date of birth as a single text. */
export function asSent(basic: CustomerBasic, tenantCode: TenantCode): CustomerBasic {
  // 1994, 05 and 21 become 1994-05-21. If one part is `null` or empty, the date is left out.
  const parts = [basic.birthYear, basic.birthMonth, basic.birthDay];
  const isJoined = ['au', 'ca'].includes(tenantCode) && parts.every(Boolean);
  return isJoined ? { ...basic, dateOfBirth: parts.join('-') } : basic;
}
