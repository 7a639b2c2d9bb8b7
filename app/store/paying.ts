import type { Order } from '@/records/order';

/** Whether the customer is paying just now: the app's own pages, such as the waiting room, wait for that. */
const listeners = new Set<() => void>();
let running = 0;

function count(more: 1 | -1): void {
  running += more;
  listeners.forEach((tell) => tell());
}

/** Around everything from the press that pays to the answer, sheets and gateways' pages included. */
export async function whilePaying<Result>(steps: () => Promise<Result>): Promise<Result> {
  count(1);
  try {
    return await steps();
  } finally {
    count(-1);
  }
}

export const isPaying = (): boolean => running > 0;

export function onPayingChange(tell: () => void): () => void {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

/**
 * Whether the order that was made of a basket has been paid, or may have been. Of one that is `gone`
 * the back end will never tell this customer.
 */
export type Payment = { is: 'none' | 'unknown' | 'gone' } | { is: 'made'; order: Order };

/** What whoever changes baskets asks of whoever follows orders, who stands above them. */
interface Judge {
  paymentOf: (basketId: string) => Promise<Payment>;
  /** Whether a basket may be changed. Where it may not, the customer has been told. */
  leavesBasketOpen: (basketId: string) => Promise<boolean>;
}

let judge: Judge = {
  paymentOf: async () => ({ is: 'none' }),
  leavesBasketOpen: async () => true,
};

export const letOrdersJudge = (given: Judge): void => void (judge = given);
export const paymentOf: Judge['paymentOf'] = (basketId) => judge.paymentOf(basketId);
export const leavesBasketOpen: Judge['leavesBasketOpen'] = (basketId) =>
  judge.leavesBasketOpen(basketId);
