import type { AddedLine } from '@/records/basket';
import type { Order } from '@/records/order';

/** Told when a payment begins or ends: the waiting room and updates, for instance, wait for it. */
const listeners = new Set<() => void>();
let running = 0;
let mayCharge = false;

function count(more: 1 | -1): void {
  running += more;
  if (running === 0) mayCharge = false;
  listeners.forEach((tell) => tell());
}

/** Wraps everything from the press that pays to the answer, payment sheets and pages included. */
export async function whilePaying<Result>(steps: () => Promise<Result>): Promise<Result> {
  count(1);
  try {
    return await steps();
  } finally {
    count(-1);
  }
}

export const isPaying = (): boolean => running > 0;

/** Called just before money can move, and when the back end has said that it does not. */
export const letMoneyMove = (may: boolean): void => void (mayCharge = may);

/** Whether money may be moving now: a bank's page may be open. */
export const isCharging = (): boolean => isPaying() && mayCharge;

export function onPayingChange(tell: () => void): () => void {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

/**
 * Whether an order that was to be paid has been, or may have been. `gone`: the back end no longer knows the
 * order as this customer's, so they will never learn it. `none`: the last order that was to be paid, if
 * there was one, is as it was read.
 */
export type Payment =
  | { is: 'unknown' }
  | { is: 'gone'; orderId: string }
  | { is: 'none'; order?: Order }
  | { is: 'made'; order: Order };

/** What the basket's workers ask `features/orders`, which is higher and registers itself. */
interface Judge {
  paymentOf: (basketId: string) => Promise<Payment>;
  /**
   * Whether a basket may be changed. If not, the customer has already been told why. What the change would
   * add is kept for the next basket, if this one is paid.
   */
  leavesBasketOpen: (basketId: string, adds?: () => AddedLine[]) => Promise<boolean>;
  /** Called before a new basket is made: leads to an order that was paid without the customer seeing it. */
  lookForPaidOrder: () => Promise<void>;
  /** Called when a new basket with the same food takes the place of one. */
  passPaymentsOn: (basketId: string, successorId: string) => Promise<void>;
}

let judge: Judge = {
  paymentOf: async () => ({ is: 'none' }),
  leavesBasketOpen: async () => true,
  lookForPaidOrder: async () => undefined,
  passPaymentsOn: async () => undefined,
};

export const letOrdersJudge = (given: Judge): void => void (judge = given);
export const paymentOf: Judge['paymentOf'] = (basketId) => judge.paymentOf(basketId);
export const leavesBasketOpen: Judge['leavesBasketOpen'] = (basketId, adds) =>
  judge.leavesBasketOpen(basketId, adds);
export const lookForPaidOrder: Judge['lookForPaidOrder'] = () => judge.lookForPaidOrder();
export const passPaymentsOn: Judge['passPaymentsOn'] = (basketId, successorId) =>
  judge.passPaymentsOn(basketId, successorId);
