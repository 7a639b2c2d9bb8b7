import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import type { Order, OrderChoices } from '@/records/order';

import { Refusal } from '../shared/errors';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import type { OrderClock } from './clock';
import type { Fate } from './fates';

export type PaymentState = 'unpaid' | 'pending' | 'declined' | 'paid';

/** Fields that are only for this back end and never sent. */
interface OwnFacts extends Pick<OrderChoices, 'deliveryOption' | 'eventCode' | 'tableNumber'> {
  basketId: string;
  /** What the basket cost. The order may cost more or less. */
  basketTotal: number;
  lang?: string;
}

/** What does not change about an order: what was ordered, by whom and for how much. */
export type OrderFacts = Omit<Order, 'status'> & OwnFacts;

/** An order as it is stored. Its status is computed from this whenever it is read. */
export interface KeptOrder {
  tenantCode: TenantCode;
  /** The address under which the customer reaches this back end. */
  origin: string;
  facts: OrderFacts;
  isGuest: boolean;
  /** The ids of customers who have looked the order up: they may collect it. */
  knownTo: Set<string>;
  payment: PaymentState;
  /** When it was last paid, in milliseconds. */
  paidAt?: number;
  /** Starts with the payment. The three ages below are read on it. */
  clock: OrderClock;
  /** How long a scheduled order waits until the kitchen starts. */
  wait: number;
  checkedInAt?: number;
  fate?: Fate;
  /** When the fate happens, if it can happen at any time. */
  fateAt?: number;
  /** Part of the address of the courier's page. */
  secret: string;
}

const newOrders = () => new Map<string, KeptOrder>();

/** For orders that are paid from now on. The fate is only for the next one. */
export const newOrderSettings = (): { pace: number; nextFate?: Fate } => ({ pace: 1 });

export const allOrders = (server: FastifyInstance): KeptOrder[] => [
  ...server.memory.of(newOrders).values(),
];

export const ordersOfCustomer = (server: FastifyInstance, customerId: string): KeptOrder[] =>
  allOrders(server)
    .filter(({ facts }) => facts.customer?.id === customerId)
    .reverse()
    .sort((a, b) => b.facts.orderingDateTime - a.facts.orderingDateTime);

export const unknownOrder = (id: string) =>
  new Refusal(404, 'UNKNOWN_ORDER', `There is no order ${id}`);

export function keptOrder(server: FastifyInstance, orderId: string): KeptOrder {
  const kept = server.memory.of(newOrders).get(orderId);
  if (!kept) throw unknownOrder(orderId);
  return kept;
}

export type Numbers = 'id' | 'referenceNumber' | 'posOrderId' | 'orderTrackingNo';

/** Gives an order its numbers and keeps it, unpaid. */
export function keepOrder(
  server: FastifyInstance,
  given: Pick<KeptOrder, 'tenantCode' | 'origin' | 'isGuest'>,
  facts: Omit<OrderFacts, Numbers>,
): KeptOrder {
  const orders = server.memory.of(newOrders);
  const posOrderId = `P${72_001 + orders.size}`;
  const { orderRef } = tenantRecord(given.tenantCode).componentOptions.app.pickupTracking;
  // Countries that go by the store's number have no other.
  const referenceNumber = orderRef === 'posOrderId' ? posOrderId : String(40_117 + orders.size * 3);
  const kept: KeptOrder = {
    ...given,
    facts: {
      ...facts,
      id: randomUUID(),
      referenceNumber,
      posOrderId,
      orderTrackingNo: referenceNumber,
    },
    knownTo: new Set(),
    payment: 'unpaid',
    clock: { since: Date.now(), age: 0, pace: 1, isHeld: true },
    wait: 0,
    secret: randomUUID(),
  };
  orders.set(kept.facts.id, kept);
  return kept;
}
