/*
 * Adds, changes and deletes the addresses in a customer's record, which is held in the server's
 * memory. The handlers run only for members who ask about themselves, and they give the record a
 * new list instead of altering the old one. A saved body is first turned into the stored form,
 * then takes the default mark from the others if it claims it. An unknown id is refused before
 * anything is written.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import type { SavedAddress } from '@/records/place';
import type { Coordinates } from '@/records/shared';

import { Refusal } from '../shared/errors';
import { customerOf, fromMember } from '.';

interface AddressBody extends Pick<SavedAddress, 'addressLines' | 'isPrimary'> {
  /** The address to change. Without it a new one is added. */
  addressId?: string;
  addressName: string;
  postalCode?: string;
  PlaceId?: string;
  city?: string;
  state?: string;
  country?: string;
  location?: Coordinates;
  deliveryOptions?: string;
  deliveryInstructions?: string;
}

/**
 * `null` passes too. `read` turns it into an empty text for the postal code, city, state and
 * country.
 */
const text = { type: 'string', nullable: true };
const degrees = { type: 'number', nullable: true };
const schema = {
  body: {
    type: 'object',
    required: ['addressName', 'addressLines'],
    additionalProperties: false,
    properties: {
      addressId: text,
      addressName: { type: 'string', minLength: 1 },
      addressLines: { type: 'array', items: text },
      postalCode: text,
      PlaceId: text,
      city: text,
      state: text,
      country: text,
      isPrimary: { type: 'boolean' },
      location: {
        type: 'object',
        nullable: true,
        properties: { latitude: degrees, longitude: degrees },
      },
      deliveryOptions: text,
      deliveryInstructions: text,
    },
  },
};

/**
 * Builds the whole address from the body, so a change merges nothing: sending only an id, a name
 * and lines clears the stored city and takes away the default mark.
 */
const read = (id: string, body: AddressBody): SavedAddress => ({
  id,
  name: body.addressName,
  addressLines: body.addressLines,
  pinCode: body.postalCode ?? '',
  placeId: body.PlaceId,
  city: body.city ?? '',
  state: body.state ?? '',
  country: body.country ?? '',
  isPrimary: body.isPrimary ?? false,
  location: body.location,
  deliveryOptions: body.deliveryOptions,
  deliveryInstructions: body.deliveryInstructions,
});

interface Call {
  Params: { customerId: string; addressId: string };
  Body: AddressBody;
}

/** The addresses that members keep. At most one of them is the default. */
export async function addresses(server: FastifyInstance) {
  const path = '/ordering/:tenantCode/v1/customers/:customerId/addresses';

  server.post<Call>(path, { preHandler: fromMember, schema }, async ({ params, body }) => {
    const customer = customerOf(server, params.customerId);
    const known = customer.savedAddresses;
    const { addressId } = body;
    // An empty id counts as none, here and below, so it adds an address.
    if (addressId && !known.some(({ id }) => id === addressId)) {
      throw new Refusal(404, 'UNKNOWN_ADDRESS', `There is no address ${addressId}`);
    }
    const address = read(addressId || randomUUID(), body);
    // Only a new default strips the others. With Home as the default, saving Work without the mark
    // leaves Home as it is.
    const others = known.map((other) =>
      address.isPrimary ? { ...other, isPrimary: false } : other,
    );
    // A changed address keeps its position; a new one goes to the end.
    customer.savedAddresses = addressId
      ? others.map((other) => (other.id === addressId ? address : other))
      : [...others, address];
    return {};
  });

  server.delete<Call>(`${path}/:addressId`, { preHandler: fromMember }, async ({ params }) => {
    const customer = customerOf(server, params.customerId);
    const left = customer.savedAddresses.filter(({ id }) => id !== params.addressId);
    // Equal lengths mean that no address had this id.
    if (left.length === customer.savedAddresses.length) {
      throw new Refusal(404, 'UNKNOWN_ADDRESS', `There is no address ${params.addressId}`);
    }
    customer.savedAddresses = left;
    return {};
  });
}
