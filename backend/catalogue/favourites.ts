/*
 * Adds and removes a member's favourites over HTTP. Both routes end in one helper that rewrites
 * the list on the customer's record, which is the only state here, and both answer with an empty
 * object.
 */
import type { FastifyInstance } from 'fastify';

import type { FavouriteItem } from '@/records/profile';
import type { KeyValue } from '@/records/shared';

import { customerOf, fromMember } from '../customers';

interface Call {
  Params: { customerId: string; itemId: string };
  Body: FavouriteItem & { id: string; CustomProperties?: KeyValue[] };
}

const body = {
  type: 'object',
  required: ['id', 'name'],
  properties: { id: { type: 'string', minLength: 1 }, name: { type: 'string' } },
};

/** The dishes that members have marked as favourites. They are part of the customer's record. */
export async function favouriteItems(server: FastifyInstance) {
  const path = '/ordering/:tenantCode/v1/customers/:customerId/favourite-items';

  const keep = (customerId: string, itemId: string, ...added: FavouriteItem[]) => {
    const customer = customerOf(server, customerId);
    // Taking the id out first means that posting a dish again replaces its entry and moves it to
    // the front, and that deleting an unknown id leaves the list as it was.
    const others = customer.favouriteItems.filter(({ id }) => id !== itemId);
    customer.favouriteItems = [...added, ...others];
    return {};
  };

  server.post<Call>(path, { preHandler: fromMember, schema: { body } }, async (request) => {
    const { CustomProperties: properties = [], ...item } = request.body;
    return keep(request.params.customerId, item.id, {
      ...item,
      additionalProperties: properties,
      customProperties: properties,
    });
  });

  server.delete<Call>(`${path}/:itemId`, { preHandler: fromMember }, async ({ params }) =>
    keep(params.customerId, params.itemId),
  );
}
