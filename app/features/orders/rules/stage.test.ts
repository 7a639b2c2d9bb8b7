import type { Order } from '@/records/order';

import { stageOf } from './stage';

const NOW = 1_000_000;
const soon = { status: 'sent-to-pos-completed', fulfillmentDateTime: NOW + 1200 };
const tomorrow = {
  ...soon,
  fulfillmentDateTime: NOW + 86_400,
  requestedDateTime: { isForNow: false, futureDateTime: NOW + 86_400 },
};

test.each<[string, Partial<Order>]>([
  ['underWay', soon],
  ['underWay', { ...soon, deliveryDetails: { riderStatus: 'picked-up' } }],
  ['completed', { ...soon, deliveryDetails: { riderStatus: 'DELIVERED' } }],
  ['completed', { ...soon, status: 'CheckedIn-Closed' }],
  ['completed', { ...soon, fulfillmentDateTime: NOW - 3 * 86_400 }],
  ['scheduled', tomorrow],
  ['underWay', { ...tomorrow, fulfillmentDateTime: NOW + 600 }],
  ['cancelled', { ...soon, status: 'refund-initiated' }],
  ['cancelled', { ...soon, deliveryDetails: { riderStatus: 'delivery_cancelled' } }],
  ['refunded', { ...soon, status: 'refund-success', fulfillmentDateTime: NOW - 3 * 86_400 }],
])('%s: %j', (stage, order) => {
  expect(stageOf(order, NOW)).toBe(stage);
});
