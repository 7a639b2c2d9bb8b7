import type { FastifyInstance } from 'fastify';

import type { Customer, CustomerBasic } from '@/records/profile';

import { sampleFavourites } from '../catalogue/sampleFavourites';
import { newMembers, sampleEmail, type Member } from '../identity/members';
import { sampleCards } from '../payments/cards';

export type CustomerRecord = Required<Customer>;

/** What the ordering service keeps about its customers, by id. */
export const newCustomers = () => new Map<string, CustomerRecord>();

/** As an office types them: with the country's code, and a name of which the app shows no field. */
const typedByOffice = ({ countryCode, phoneNumber }: Member) => ({
  phone: `+${countryCode}${phoneNumber.replace(/^0/, '')}`,
  middleName: 'Naledi',
});

const basicOf = (id: string, member: Member | undefined): CustomerBasic => ({
  id,
  firstName: member?.givenName,
  middleName: '',
  lastName: member?.familyName,
  email: member?.email,
  phone: member?.phoneNumber,
  birthYear: member?.birthYear ?? null,
  birthMonth: member?.birthMonth ?? null,
  birthDay: member?.birthDay ?? null,
  postalCode: member?.postalCode ?? null,
  marketingPreferences: [],
  anniversaryDates:
    member?.email === sampleEmail('jp')
      ? [{ anniversaryMonth: 10, anniversaryDay: 5, anniversaryName: '結婚記念日' }]
      : [],
  additionalProperties: [],
  ...(member?.email === sampleEmail('za') && typedByOffice(member)),
});

const today = () => new Date().toISOString().slice(0, 10);

/** Whether the customer has just registered and orders here for the first time. */
export function isNewcomer(server: FastifyInstance, customerId: string): boolean {
  const member = server.memory.of(newMembers).get(customerId);
  return member?.joined === today() && !server.memory.of(newCustomers).has(customerId);
}

/**
 * A customer's record, made at first use; a guest's says nothing but the id. Services that keep
 * favourites, addresses, cards or orders of a member change its lists in place:
 *
 *     customerOf(server, customerId).savedAddresses.push(address);
 */
export function customerOf(server: FastifyInstance, customerId: string): CustomerRecord {
  const customers = server.memory.of(newCustomers);
  const known = customers.get(customerId);
  if (known) return known;

  const member = server.memory.of(newMembers).get(customerId);
  const isSample = member !== undefined && member.email === sampleEmail(member.tenantCode);
  const record: CustomerRecord = {
    basic: basicOf(customerId, member),
    pastOrders: [],
    savedAddresses: [],
    savedCards: sampleCards(server.memory.of(newMembers).get(customerId)?.email),
    favouriteOrders: [],
    favouriteItems: isSample ? sampleFavourites(member.tenantCode) : [],
    favouriteStores: [],
  };
  customers.set(customerId, record);
  return record;
}
