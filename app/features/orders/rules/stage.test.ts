/*
 * Pins down what the words of the till and of the rider mean for an order. The first table runs
 * `stageOf` over whole orders, where rider, time and status compete. The second goes through the
 * status words one by one and checks `isSettled` beside the stage. The rest covers guessed
 * statuses, paying again and a missing status. Each case measures time from one fixed `NOW`, so no
 * result depends on the clock.
 */
import type { Order } from '@/records/order';

import { mayStillFail, stageOf } from './stage';
import {
  cameToNothing,
  isOver,
  isSettled,
  isUnpaid,
  mayStand,
  wentThrough,
} from '@/utils/ordering/orderStatus';

const NOW = 1_000_000;
/**
 * Due in 20 minutes and accepted by the till: alone it is under way, so a case shows the effect of
 * the one field that it changes.
 */
const soon = { status: 'sent-to-pos-completed', fulfillmentDateTime: NOW + 1200 };
/**
 * Scheduled needs both parts: `isForNow` is false, and the order's time lies more than an hour
 * ahead. At `NOW + 600` the same order is under way.
 */
const tomorrow = {
  ...soon,
  fulfillmentDateTime: NOW + 86_400,
  requestedDateTime: { isForNow: false, futureDateTime: NOW + 86_400 },
};

// The order of the checks in `stageOf` shows here. Three days past its time an order is completed,
// since a day's grace has run out, yet a refund that succeeded still reads as refunded because it
// is looked at before the time.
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
  ['underWay', { ...soon, deliveryDetails: { riderStatus: 'dasher_declined' } }],
  ['underWay', { ...soon, deliveryDetails: { riderStatus: 'declined' } }],
  ['completed', { ...soon, deliveryPartner: { riderStatus: 'delivered' } }],
  ['refunded', { ...soon, status: 'refund-success', fulfillmentDateTime: NOW - 3 * 86_400 }],
])('%s: %j', (stage, order) => {
  expect(stageOf(order, NOW)).toBe(stage);
});

// Stage and settled are separate answers: `staged` and `created` are both under way, but just the
// second is settled. Who failed matters too: `rider-declined` leaves the order under way, while
// `delivery-failed` cancels it.
test.each([
  ['underWay', false, ['staged', 'accepted', 'payment-pending']],
  ['underWay', true, ['ready-for-pos-injection', 'sent-to-pos-completed', 'created', 'assigned']],
  ['underWay', true, ['picked-up', 'out for delivery', 'arrived', 'checkedIn', 'checkedin-remake']],
  ['underWay', true, ['checkedIn-cooking', 'checkedIn-prepared', 'CheckedIn-Not_Collected']],
  [
    'completed',
    true,
    ['CheckedIn-Closed', 'checkedIn-abandoned', 'checkedIn-expired', 'delivered'],
  ],
  ['cancelled', true, ['cancelled', 'cancel', 'refund-pending', 'refund-initiated']],
  ['cancelled', true, ['refund-progress', 'refund-failed', 'sent-to-pos-failed', 'payment-failed']],
  ['cancelled', true, ['pos', 'staged', 'basket'].map((what) => `${what}-validation-failed`)],
  ['refunded', true, ['refund-success']],
  // Words that nobody has listed.
  ['underWay', true, ['in-preparation', 'Sent-To-Kitchen', 'dasher_waits']],
  ['underWay', true, ['rider-declined', 'Driver_Cancelled', 'dasher_rejected', 'courier-failed']],
  ['underWay', false, ['payment-authorised', 'awaiting-payment', 'Unpaid', 'pending']],
  [
    'cancelled',
    true,
    ['delivery-failed', 'payment-declined', 'Rejected', 'Canceled', 'payment-expired'],
  ],
  ['underWay', true, ['no-rider-found', 'courier_expired']],
  ['cancelled', true, ['cancelled-no-rider', 'Failed_Driver_Unavailable']],
  ['cancelled', true, ['refused-by-store', 'payment-denied', 'pos-error', 'Voided', 'aborted']],
])('%s, settled: %s, by each of the words %j', (stage, settled, words) => {
  for (const status of words) {
    // The word stands on both sides of the comparison so that a failing case names it.
    expect([status, stageOf({ ...soon, status }, NOW), isSettled({ status })]).toEqual([
      status,
      stage,
      settled,
    ]);
  }
});

// Two things must hold: the status is a guess, and the order still goes on. `processing` loses its
// doubt once the rider has delivered or the time is long past, because the stage is then
// completed.
test.each<[boolean, Partial<Order>]>([
  [true, { ...soon, status: 'processing' }],
  [true, { ...tomorrow, status: 'In-Preparation' }],
  [false, soon],
  [false, { ...soon, status: 'CheckedIn-Cooking' }],
  [false, { ...soon, status: 'payment-declined' }],
  [false, { ...soon, status: 'awaiting-payment' }],
  [false, { ...soon, status: 'processing', deliveryDetails: { riderStatus: 'delivered' } }],
  [false, { ...soon, status: 'processing', fulfillmentDateTime: NOW - 3 * 86_400 }],
])('the status is a guess that may still turn out to be wrong: %s, of %j', (expected, order) => {
  expect(mayStillFail(order, NOW)).toBe(expected);
});

// `delivery-failed` and `STAGED` drop out, so those orders may be paid again; the other three may
// not.
test('whether an order may be paid again', () => {
  const words = ['in-preparation', 'payment-authorised', 'delivery-failed', 'STAGED', 'Accepted'];
  expect(words.filter((status) => mayStand({ status }))).toEqual([words[0], words[1], words[4]]);
});

// With no status every rule says no, and `mayStand` does not hold back another payment.
test.each([undefined, null, ''])('nothing is said of an order whose status is %j', (status) => {
  const rules = [isUnpaid, wentThrough, cameToNothing, isOver];
  expect(rules.some((rule) => rule(status))).toBe(false);
  expect(mayStand({ status: status as string })).toBe(false);
});
