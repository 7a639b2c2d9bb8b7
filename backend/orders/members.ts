/*
 * Gives members their paid orders, those of them still under way, and a list of favourites to
 * save, rename and remove. Every route runs fromMember before its handler. The orders are read and
 * turned into records at each request, while favourites are records that were built when saved and
 * are kept with the customer.
 */
import type { FastifyInstance } from 'fastify';

import { fromMember } from '../customers';
import { customerOf } from '../customers/records';
import { Refusal } from '../shared/errors';
import { keptOrder, ordersOfCustomer, unknownOrder } from './book';
import { favouriteOf, historyRecordOf } from './history';
import { currentStep } from './life';
import { stateOfPayment } from './payment';
import { recordOf } from './record';

interface Call<Body = unknown> {
  Params: { customerId: string; itemId: string };
  Body: Body;
}

/**
 * Each name is both required and a text. The history route borrows only the body's schema, for the
 * items of its array.
 */
const withTexts = (...names: string[]) => ({
  preHandler: fromMember,
  schema: {
    body: {
      type: 'object',
      required: names,
      properties: Object.fromEntries(names.map((name) => [name, { type: 'string' }])),
    },
  },
});

/** A member's orders, those under way, and the favourite ones. */
export function memberRoutes(server: FastifyInstance) {
  const path = '/ordering/:tenantCode/v1/customers/:customerId';

  server.post<Call<{ yearMonth: string }[]>>(
    `${path}/historical-orders`,
    {
      preHandler: fromMember,
      schema: { body: { type: 'array', items: withTexts('yearMonth').schema.body } },
    },
    async ({ params, body }) =>
      ordersOfCustomer(server, params.customerId)
        .filter((kept) => stateOfPayment(kept) === 'paid')
        .map(historyRecordOf)
        .filter(({ orderDateTimeInEpoch: seconds = 0 }) => {
          // The app uses the phone's clock, so the month that has just begun may be missing.
          const month = new Date(seconds * 1000).toISOString().slice(0, 7);
          // Texts of the form YYYY-MM sort like time, so the earliest month sent decides: asking
          // for March also returns that year's April, but not its February. Months are counted in
          // UTC, and an empty list returns nothing.
          return body.some(({ yearMonth }) => yearMonth <= month);
        })
        .sort((a, b) => (b.orderDateTimeInEpoch ?? 0) - (a.orderDateTimeInEpoch ?? 0)),
  );

  // An OrderMode of 'all' lets both services through, while a service's name must match exactly.
  // Whether an order is over is worked out anew at each request.
  server.post<Call<{ OrderMode: string }>>(
    `${path}/active-historical-orders`,
    withTexts('OrderStatus', 'OrderMode'),
    async ({ params, body }) =>
      ordersOfCustomer(server, params.customerId)
        .filter((kept) => stateOfPayment(kept) === 'paid' && !currentStep(kept).isOver)
        .filter(({ facts }) => ['', 'all', facts.service].includes(body.OrderMode))
        .map(recordOf),
  );

  server.post<Call<{ orderId: string; name: string }>>(
    `${path}/favourite-orders`,
    withTexts('orderId', 'name'),
    async ({ params: { customerId }, body: { orderId, name } }) => {
      const kept = keptOrder(server, orderId);
      // A stranger's order gets the same refusal as an id that is not known.
      if (kept.facts.customer?.id !== customerId) throw unknownOrder(orderId);

      const customer = customerOf(server, customerId);
      // Leaving out the order's own entry lets it be saved again under its present name. Among the
      // others, Lunch and LUNCH count as the same name.
      const others = customer.favouriteOrders.filter(({ id }) => id !== orderId);
      if (others.some((other) => other.name?.toUpperCase() === name.toUpperCase())) {
        throw new Refusal(409, 'NAME_IN_USE', `Another favourite is called ${name}`);
      }
      const favourite = favouriteOf(kept, name);
      // A favourite that is renamed keeps its position.
      const place = customer.favouriteOrders.findIndex(({ id }) => id === orderId);
      // The place was found in the full list and still fits, since only that entry is gone:
      // renaming B in A, B, C puts it back between A and C. For a new favourite findIndex gives
      // -1, which becomes 0, the front.
      customer.favouriteOrders = others.toSpliced(Math.max(place, 0), 0, favourite);
      return favourite;
    },
  );

  server.delete<Call>(
    `${path}/favourite-orders/:itemId`,
    { preHandler: fromMember },
    async ({ params: { customerId, itemId } }) => {
      const { favouriteOrders } = customerOf(server, customerId);
      const place = favouriteOrders.findIndex(({ id }) => id === itemId);
      // Without this test, splice would take -1 as the last position and remove the wrong
      // favourite.
      if (place < 0) throw unknownOrder(itemId);
      favouriteOrders.splice(place, 1);
      return {};
    },
  );
}
