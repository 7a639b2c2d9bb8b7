/*
 * Builds the fuller record that a member's history and favourites show, and finds orders for
 * callers who know enough about them. historyRecordOf extends the plain record with items
 * described from the menu, and favouriteOf reshapes that result, so a change to the first reaches
 * both. The lookup adds the caller to knownTo of each order it finds, which lets that caller check
 * in later. Sample orders are seeded here too, for guests at a lookup and for members through
 * seedHistory.
 */
import type { FastifyInstance } from 'fastify';

import type { BasketLine } from '@/records/basket';
import type { Order, OrderedItem } from '@/records/order';
import type { KeyValue } from '@/records/shared';

import { itemsById } from '../catalogue/menu';
import { customerOf } from '../customers/records';
import { callerOf } from '../identity/tokens';
import { type TenantCode, tenantOf } from '../shared/tenants';
import { allOrders, type KeptOrder } from './book';
import { fromApp } from './following';
import { stateOfPayment } from './payment';
import { recordOf } from './record';
import { seedGuestOrder, seedMemberOrders } from './sampleHistory';

const beforeTax = (properties: KeyValue[] = []) => ({
  pricewithouttax: properties.find(({ key }) => key === 'pricewithouttax')?.value,
});

/**
 * Names and prices come from the order's own lines, the menu only adds to them.
 */
function orderedItems(lines: BasketLine[], tenantCode: TenantCode, origin: string): OrderedItem[] {
  // Fetched once for all lines. An item that the menu does not have still appears, just without
  // mdmId and longDescription.
  const menu = itemsById({ tenantCode, origin });
  // Only modifiers that were added are told, and a group left with none drops out, so an untouched
  // item shows no groups.
  return lines.map(({ item, quantity, amount, unitPrice }) => ({
    id: item.id,
    mdmId: menu.get(item.id)?.mdmId,
    name: item.name,
    dname: item.dname,
    longDescription: menu.get(item.id)?.longDescription,
    imageName: item.imageName,
    quantity,
    amount,
    price: item.unitPrice,
    priceWithTax: unitPrice,
    availability: [{ price: item.basePrice }],
    isCustomized: item.customizable,
    additionalProperties: item.customProperties,
    customProperties: beforeTax(item.customProperties),
    modGroups: item.modGrps
      ?.map(({ modifiers }) => ({
        modifiers: modifiers
          .filter(({ isAdded }) => isAdded)
          .map(({ name, customProperties }) => ({
            name,
            customProperties: beforeTax(customProperties),
          })),
      }))
      .filter(({ modifiers }) => modifiers.length > 0),
  }));
}

/** An order as the history tells it. */
export function historyRecordOf(kept: KeptOrder): Order {
  const order = recordOf(kept);
  const { customer } = order;
  // A digit becomes a star if four more follow directly, so 0123456789 turns into ******6789.
  if (customer) customer.maskedPhoneNumber = customer.phoneNumber?.replace(/\d(?=\d{4})/g, '*');
  return {
    ...order,
    orderedItemDetails: orderedItems(order.foodLines, kept.tenantCode, kept.origin),
  };
}

/**
 * The items move from orderedItemDetails to items, and the time of ordering is repeated as
 * orderedOn. The name is the one given by the member, not part of the order.
 */
export function favouriteOf(kept: KeptOrder, name: string): Order {
  const { orderedItemDetails: items, ...order } = historyRecordOf(kept);
  return { ...order, name, items, orderedOn: order.orderingDateTime };
}

/** The last nine digits are the same with and without the leading 0 or the country's code. */
const endOf = (phone = '') => phone.replace(/\D/g, '').slice(-9);

/**
 * The literal types kept by 'as const' make this one list serve as the schema's properties, its
 * required fields and the type of the body.
 */
const FACTS = ['email', 'phoneNumber', 'posOrderId'] as const;

/** Whoever knows three facts of an order can read it. */
export function lookupRoute(server: FastifyInstance) {
  const properties = Object.fromEntries(
    FACTS.map((name) => [name, { type: 'string', minLength: 1 }]),
  );
  server.post<{ Body: Record<(typeof FACTS)[number], string> }>(
    '/ordering/:tenantCode/v1/orders/orderlookup',
    { preHandler: fromApp, schema: { body: { type: 'object', required: FACTS, properties } } },
    async (request) => {
      const { email, phoneNumber, posOrderId } = request.body;
      const tenantCode = tenantOf(request);
      // This has to come before the search, or the sample order could not be found by the first
      // lookup.
      seedGuestOrder(server, tenantCode, `${request.protocol}://${request.host}`);
      // All three facts must fit the same paid order of this tenant, though posOrderId may be
      // either of its two numbers. The phones +44 7700 900123 and 07700 900123 agree, as both end
      // in 700900123.
      const found = allOrders(server)
        .filter((kept) => kept.tenantCode === tenantCode && stateOfPayment(kept) === 'paid')
        .filter(
          ({ facts: { customer, ...numbers } }) =>
            [numbers.posOrderId, numbers.referenceNumber].includes(posOrderId.toUpperCase()) &&
            customer?.email?.toLowerCase() === email.toLowerCase() &&
            endOf(customer.phoneNumber) === endOf(phoneNumber),
        );
      // Remembering the caller makes the order theirs to check in. If nothing was found, the
      // answer is an empty list and not an error.
      for (const { knownTo } of found) knownTo.add(callerOf(request).customerId);
      return found.map(recordOf);
    },
  );
}

/** A sample member has a past from their first sign-in on. */
export function seedHistory(server: FastifyInstance, customerId: string, origin: string): void {
  // Each favourite goes to the front, so the one returned last ends up first in the list.
  for (const { kept, name } of seedMemberOrders(server, customerId, origin)) {
    customerOf(server, customerId).favouriteOrders.unshift(favouriteOf(kept, name));
  }
}
