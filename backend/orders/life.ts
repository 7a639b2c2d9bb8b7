/*
 * Works out an order's course from its facts, payment, fate and check-in instead of storing a
 * state. stepsOf makes a list of steps, each with the age in seconds at which it begins:
 * usualSteps gives the ordinary course, and suddenEnd may cut that short. currentStep then merges
 * the steps whose time has come. Nothing is written back, so a change to the order shows at the
 * next call, and the lists have to stay sorted by age for the merge to be right.
 */
import { LSRORN } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';

import { tenantRecord } from '../shared/tenants';
import type { KeptOrder } from './book';
import { ageOf } from './clock';
import type { Fate } from './fates';

/** One stage of an order. Fields that a step does not set keep their last value. */
export interface Step extends Partial<Pick<Order, 'status' | 'mfrStatus'>> {
  /** A word of this back end, a key of the country's delivery table, or a fate. */
  name: string;
  /** The order's age when the step begins. */
  at: number;
  /**
   * Kept apart from status because some countries report a delivery only here.
   */
  riderStatus?: string;
  isOver?: boolean;
}

const PLACED = 'sent-to-pos-completed';
const COLLECTED = 'CheckedIn-Closed';

/** Seconds. */
const UNTIL_PLACED = 3;
const UNTIL_READY = 20;
const UNTIL_COLLECTED = 45;
const READY_ON_THE_COUNTER = 120;
const UNTIL_REFUNDED = 10;
const UNTIL_FATE = 25;
const DELIVERY_STEP = 15;
const RIDE = 60;

/**
 * Listed in the order in which they happen, which deliveryKeys keeps. A country uses just those
 * names that its own table contains.
 */
const PARTNER_STEPS = [
  ...['created', 'assigned', 'dasherEnroute', 'pickedUp'],
  ...['outForDelivery', 'dasherEnrouteToDropOff', 'arrived', 'delivered'],
];

const collected = (at: number): Step => ({
  name: 'collected',
  at,
  status: COLLECTED,
  riderStatus: COLLECTED,
  isOver: true,
});

/**
 * Being ready leaves the status as it was. Only the collection, 120 seconds later, changes it and
 * ends the order.
 */
const readyThenCollected = (at: number): Step[] => [
  { name: 'ready', at, mfrStatus: 'success' },
  collected(at + READY_ON_THE_COUNTER),
];

const atCounter = (name: string, at: number, status: string, isOver = false): Step => ({
  name,
  at,
  status,
  riderStatus: status,
  isOver,
});

/**
 * For a check-in at age 100, the next step comes at 145. A remade order is collected at 190, an
 * abandoned one is over at 145, and one not collected stays open, so it still counts as under way.
 */
function afterCheckIn({ fate }: KeptOrder, at: number): Step[] {
  const cooking = { name: 'checkedIn', at, status: 'checkedIn', riderStatus: 'CheckedIn-Cooking' };
  const end = at + UNTIL_COLLECTED;
  if (fate === 'abandoned') return [cooking, atCounter(fate, end, 'CheckedIn-Abandoned', true)];
  if (fate === 'not-collected') return [cooking, atCounter(fate, end, 'CheckedIn-Not_Collected')];
  return fate === 'remade'
    ? [cooking, atCounter(fate, end, 'CheckedIn-Remake'), collected(end + UNTIL_COLLECTED)]
    : [cooking, collected(end)];
}

/** In India the usual tills have no check-in. The others accept one without changing the status. */
function stepsAtStore(kept: KeptOrder): Step[] {
  const { facts, checkedInAt, wait } = kept;
  const till = facts.store?.posType;
  if (checkedInAt !== undefined) {
    return till === LSRORN
      ? [{ name: 'checkedIn', at: checkedInAt }, ...readyThenCollected(checkedInAt + UNTIL_READY)]
      : afterCheckIn(kept, checkedInAt);
  }
  // Such a pickup stands still until the customer checks in, hence the empty list. The others go
  // on by themselves: without a wait, ready at 3 + 20 = 23 and collected at 143.
  const waitsForCustomer = facts.service === 'pickup' && (!till || till === LSRORN);
  return waitsForCustomer ? [] : readyThenCollected(UNTIL_PLACED + wait + UNTIL_READY);
}

/**
 * The name is what the step is called, the key is the row of the table that supplies its word.
 * They differ when a courier cancels, which uses the row 'cancel'.
 */
function deliveryStep({ tenantCode }: KeptOrder, name: string, at: number, key = name): Step {
  const { deliveryOrderStatus, componentOptions } = tenantRecord(tenantCode);
  const word = deliveryOrderStatus[key]?.status;
  const isInStatusToo = componentOptions.app.deliveryTracking.orderStatus === 'status';
  const isOver = ['delivered', 'cancel'].includes(key);
  // The status is left out, not set to undefined, where the country does not track by it; an
  // undefined value would erase the earlier status in currentStep.
  return { name, at, riderStatus: word, isOver, ...(isInStatusToo && { status: word }) };
}

function deliveryKeys({ tenantCode, fate }: KeptOrder): string[] {
  const table = tenantRecord(tenantCode).deliveryOrderStatus;
  const usual = PARTNER_STEPS.filter((key) => key in table);
  // With no steps at all the order remains placed, and without a rider it gets no further than
  // 'created'.
  if (fate === 'no-courier') return [];
  if (fate === 'no-rider') return usual.filter((key) => key === 'created');
  if (!fate || !(fate in table)) return usual;
  // The fate is put in front of the named step and the course then goes on: created,
  // outForDelivery, delivered becomes created, outForDelivery, undelivered, delivered.
  return usual.toSpliced(
    usual.indexOf(fate === 'unassigned' ? 'outForDelivery' : 'delivered'),
    0,
    fate,
  );
}

/** The steps in which the rider is between the store and the door. */
export const isRiding = ({ name }: Step) =>
  ['outForDelivery', 'dasherEnrouteToDropOff'].includes(name);

function stepsOfDelivery(kept: KeptOrder): Step[] {
  const keys = deliveryKeys(kept);
  // If a table has both riding steps, only the last one gets the long ride. The age of 0 merely
  // satisfies the type, as isRiding looks at the name alone.
  const lastOfRide = keys.findLast((name) => isRiding({ name, at: 0 }));
  // Without a wait, the steps created, outForDelivery and delivered begin at 18, 33 and 93.
  let at = UNTIL_PLACED + kept.wait + DELIVERY_STEP;
  return keys.map((key) => {
    const step = deliveryStep(kept, key, at);
    at += key === lastOfRide ? RIDE : DELIVERY_STEP;
    return step;
  });
}

function refund(at: number): Step {
  return { name: 'refunded', at, status: 'refund-success', isOver: true };
}

/** The steps that replace the rest of an order's life. */
function suddenEnd(kept: KeptOrder, at: number): Step[] | undefined {
  // Undefined means that the fate, if there is one, does not cut the order short and the usual
  // steps stand.
  const { fate, facts, payment } = kept;
  if (fate === 'refunded') return [refund(at)];
  if (fate === 'courier-cancelled') return [deliveryStep(kept, fate, at, 'cancel')];
  if (fate !== 'cancelled') return undefined;
  // An order that is unpaid, free or paid in cash has nothing to send back, so its cancellation is
  // the last step. Otherwise a cancellation at 28 is followed by the refund at 38.
  const isMoneyTaken =
    payment === 'paid' &&
    facts.total > 0 &&
    facts.paymentReferences?.[0]?.paymentType !== 'pay-by-cash';
  const cancelled = { name: fate, at, status: 'cancelled', isOver: true };
  return isMoneyTaken ? [cancelled, refund(at + UNTIL_REFUNDED)] : [cancelled];
}

const UNPAID = { unpaid: 'staged', pending: 'payment-pending', declined: 'payment-failed' };

/**
 * Two of these keep the status 'accepted', so there the step's name is what shows the failure.
 */
const FAILED_PLACING: Partial<Record<Fate, string>> = {
  'till-refused': 'sent-to-pos-failed',
  'payment-failed': 'payment-failed',
  'voucher-failed': 'accepted',
  'never-answered': 'accepted',
};

function usualSteps(kept: KeptOrder): Step[] {
  const { payment, fate, facts } = kept;
  // An order that is not paid has this one step, whatever its age, unless suddenEnd adds an
  // ending.
  if (payment !== 'paid') return [{ name: 'staged', at: 0, status: UNPAID[payment] }];

  const accepted = { name: 'accepted', at: 0, status: 'accepted' };
  const failed = fate && FAILED_PLACING[fate];
  if (failed) {
    // An order that was never answered stays open, whereas the other failures end it.
    const isOver = fate !== 'never-answered';
    return [accepted, { name: fate, at: UNTIL_PLACED, status: failed, isOver }];
  }
  const placed = { name: 'placed', at: UNTIL_PLACED, status: PLACED };
  return facts.service === 'delivery'
    ? [accepted, placed, ...stepsOfDelivery(kept)]
    : [accepted, { ...placed, riderStatus: PLACED }, ...stepsAtStore(kept)];
}

/** All steps of an order, as far as they are known now. */
export function stepsOf(kept: KeptOrder): Step[] {
  // Without a fateAt the end comes at 3 + 25 = 28, so a pickup that was ready at 23 keeps that
  // step but loses its collection at 143.
  const steps = usualSteps(kept);
  const at = kept.fateAt ?? UNTIL_PLACED + UNTIL_FATE;
  const end = suddenEnd(kept, at);
  return end ? [...steps.filter((step) => step.at <= at), ...end] : steps;
}

/** The order's present step, with the values that earlier steps have set. */
export function currentStep(kept: KeptOrder): Step & { status: string } {
  // Later steps overwrite only the fields they set. The returned type can promise a status because
  // usualSteps opens with a step at age 0 that has one.
  const age = ageOf(kept.clock);
  return Object.assign({}, ...stepsOf(kept).filter(({ at }) => at <= age));
}
