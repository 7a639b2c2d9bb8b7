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

type Judge = (basketId: string) => Promise<boolean>;
let judge: Judge = () => Promise.resolve(true);

/** Whoever follows orders says whether the one that was made of a basket leaves it open to changes. */
export const letOrdersJudge = (given: Judge): void => void (judge = given);

/** Where it does not, the customer has been told. */
export const leavesBasketOpen: Judge = (basketId) => judge(basketId);
