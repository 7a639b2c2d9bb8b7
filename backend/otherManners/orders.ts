import type { FastifyInstance } from 'fastify';

import type { Order } from '@/records/order';

import { allOrders } from '../orders/book';
import { changeValues, nothing } from './answers';

/** Other words that an order has before one of ours. Some of them the app does not know. */
const wordsBefore: Record<string, string[]> = {
  'sent-to-pos-completed': ['ready-for-pos-injection'],
  // India's orders have the words of their riders, the first of whom does not come.
  assigned: ['rider-declined'],
  // The answer to the check-in itself.
  checkedIn: ['welcomed', 'checkedin-cooking', 'checkedIn-cooking', 'checkedIn-prepared'],
  'CheckedIn-Closed': ['checkedin-closed', 'checkedIn-closed'],
};

/** Statuses that orders of earlier days may have ended with, or stayed at. */
const endings = [
  ...['checkedin-not_collected', 'checkedin-remake', 'checkedin-abandoned', 'checkedIn-expired'],
  ...['cancelled', 'cancel', 'delivery_cancelled', 'delivered'],
  ...['refund-pending', 'refund-initiated', 'refund-progress', 'refund-success', 'refund-failed'],
  ...['payment-failed', 'payment-pending', 'sent-to-pos-failed', 'pos-validation-failed'],
  ...['staged-validation-failed', 'basket-validation-failed', 'staged', 'accepted', 'created'],
  ...['assigned', 'picked-up', 'out for delivery', 'arrived'],
  ...['dasher_dropped_off', 'driver_dropped_off'],
];

const DAY = 24 * 60 * 60;

/** The status words that each order has had. */
const newWords = () => ({ past: new Map<string, string>(), recent: new Map<string, string[]>() });

export const isOrder = (value: unknown): value is Order =>
  typeof value === 'object' && value !== null && 'orderingDateTime' in value && 'status' in value;

/** Changes each order in any answer. */
const changeOrders = (
  server: FastifyInstance,
  change: (order: Order) => object,
  calls = / \/ordering\//,
): void => changeValues(server, calls, (value) => (isOrder(value) ? change(value) : value));

/** Uses every word for an order's status once, and then the usual one. */
export function sayEachStatusWord(server: FastifyInstance): void {
  function wordOf({ id, status, orderingDateTime }: Order): string {
    const { past, recent } = server.memory.of(newWords);
    if (orderingDateTime < Date.now() / 1000 - DAY) {
      const word = past.get(id) ?? endings[past.size % endings.length];
      past.set(id, word);
      return word;
    }
    const had = recent.get(id) ?? [];
    const word = wordsBefore[status]?.find((one) => !had.includes(one)) ?? status;
    recent.set(id, [...had, word]);
    return word;
  }
  changeOrders(server, (order) => ({ ...order, status: wordOf(order) }));
}

/**
 * Until the store has answered, and while the kitchen works, an order has a status that the app does not know.
 * Pickups need ours to check in.
 */
export function sayUnknownStatus(server: FastifyInstance): void {
  const wordOf = ({ status, service }: Order) => {
    if (status === 'accepted') return 'processing';
    return status === 'sent-to-pos-completed' && service !== 'pickup' ? 'in-preparation' : status;
  };
  changeOrders(server, (order) => ({ ...order, status: wordOf(order) }));
}

/** "SENT-TO-POS-COMPLETED". */
export const sayStatusInCapitals = (server: FastifyInstance): void =>
  changeOrders(server, (order) => ({ ...order, status: order.status.toUpperCase() }));

const UNTIL_NUMBERED = 3000;

/** An order gets its numbers some seconds after its payment. */
export function numberOrdersLate(server: FastifyInstance): void {
  const isNew = ({ id }: Order) =>
    allOrders(server).some(
      ({ facts, payment, paidAt = 0 }) =>
        facts.id === id && (payment !== 'paid' || Date.now() - paidAt < UNTIL_NUMBERED),
    );
  const [referenceNumber, posOrderId, orderTrackingNo] = Array(3).fill(nothing(server));
  changeOrders(server, (order) =>
    isNew(order) ? { ...order, referenceNumber, posOrderId, orderTrackingNo } : order,
  );
}

const HISTORY = /(historical-orders|signed-in)$/;

export const leaveOutTrackingNumbers = (server: FastifyInstance): void =>
  changeOrders(server, (order) => ({ ...order, orderTrackingNo: nothing(server) }), HISTORY);

/** Of the orders of earlier days, those of every other day lack their store. */
export const leaveOutStores = (server: FastifyInstance): void =>
  changeOrders(
    server,
    (order) => {
      const day = Math.floor(order.orderingDateTime / DAY);
      const isPast = day < Math.floor(Date.now() / 1000 / DAY);
      return isPast && day % 2 === 0 ? { ...order, store: nothing(server) } : order;
    },
    HISTORY,
  );
