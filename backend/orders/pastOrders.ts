import type { FastifyInstance } from 'fastify';

import type { Order } from '@/records/order';

import { ordersOfCustomer } from './book';
import { ageOf } from './clock';
import { stepsOf } from './life';
import { recordOf } from './record';

/** The member's orders that a store has taken, newest first. */
export const pastOrdersOf = (server: FastifyInstance, customerId: string): Order[] =>
  ordersOfCustomer(server, customerId)
    .filter((kept) => !kept.isGuest)
    .filter((kept) =>
      stepsOf(kept).some(({ name, at }) => name === 'placed' && at <= ageOf(kept.clock)),
    )
    .map((kept) => ({ ...recordOf(kept), orderedOn: kept.facts.orderingDateTime }));
