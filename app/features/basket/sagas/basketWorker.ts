import type { Action } from 'redux';

import { inTurn } from '@/api/inTurn';
import { apiWorker, type Answer, type WorkerRow } from '@/api/worker';
import type { AddedLine, Basket, BasketLine } from '@/records/basket';

import type * as actions from '../actions';
import { changeOnce } from './changeOnce';
import { heldBasket, isBasket } from './held';
import { upToDate } from './renewal';

export type Asked<Creator extends keyof typeof actions> = ReturnType<(typeof actions)[Creator]>;

/** Returns a check for when the answer comes: false once the basket was ordered or replaced. */
export function watchBasket(basketId: string): () => boolean {
  const heldThen = heldBasket()?.id;
  return () => upToDate([heldThen, basketId]).includes(heldBasket()?.id);
}

interface ChangeRow<A> extends Omit<WorkerRow<A, Basket>, 'failure' | 'ask'> {
  basketId: (action: A) => string;
  /** See `changeOnce`. */
  isDone: ((read: Partial<Basket>, before: Partial<Basket>, action: A) => boolean) | undefined;
  isDeletion?: boolean;
  keepsOrder?: boolean;
  adds?: (action: A) => AddedLine[];
  leaves?: (lines: BasketLine[], action: A) => BasketLine[];
  /** Further changes that are part of this one. It has succeeded even if they fail. */
  completedBy?: (basket: Basket, action: A) => Generator<unknown, Basket>;
  /** The type of the failure action, or what makes it. No `answer`: the basket is no longer in hand. */
  failure: string | ((answer: Answer<Basket> | undefined, action: A) => Action | Action[]);
}

/** The worker of a change. It waits for its turn, and drops answers about a basket no longer in hand. */
export const basketChange = <A extends Action<string>>(row: ChangeRow<A>) =>
  function* worker(action: A) {
    const { basketId: idOf, isDone, succeeds = isBasket, failure, adds, leaves } = row;
    const { query = (asked: A) => ({ basketId: idOf(asked) }), body } = row;
    const { isDeletion, keepsOrder = isDeletion, completedBy } = row;
    const isOurs = watchBasket(idOf(action));
    const change = apiWorker<A, Basket>({
      ...row,
      query,
      *ask(call, asked) {
        const answer = yield* changeOnce(() => {
          const now = upToDate(asked);
          return {
            call: { ...call, query: query(now), body: body?.(now) },
            basketId: idOf(now),
            isDone: isDone && ((read, before) => isDone(read, before, now)),
            isDeletion,
            keepsOrder,
            adds: adds && (() => adds(now)),
            leaves: leaves && ((lines) => leaves(lines, now)),
          };
        }, asked);
        if (!completedBy || !isBasket(answer)) return answer;
        return { ...answer, response: yield* completedBy(answer.response as Basket, asked) };
      },
      succeeds: (answer) => isOurs() && succeeds(answer, action),
      failure: (anyAnswer) => {
        const answer = isOurs() ? anyAnswer : undefined;
        return typeof failure === 'string'
          ? { type: failure, response: answer?.response ?? undefined }
          : failure(answer, action);
      },
    });
    yield* inTurn(idOf(action), () => change(upToDate(action)));
  };
