import type { Action } from 'redux';

import { inTurn } from '@/api/inTurn';
import { apiWorker, type Answer, type Call, type WorkerRow } from '@/api/worker';
import type { Basket } from '@/records/basket';

import type * as actions from '../actions';
import { changeOnce } from './changeOnce';
import { heldBasket, isBasket } from './held';
import { upToDate } from './renewal';

export type Asked<Creator extends keyof typeof actions> = ReturnType<(typeof actions)[Creator]>;

/** Tells later whether a request still matters: not once its basket was ordered or left behind. */
export function watchBasket(basketId: string): () => boolean {
  const heldThen = heldBasket()?.id;
  return () => upToDate([heldThen, basketId]).includes(heldBasket()?.id);
}

interface ChangeRow<A> extends Omit<WorkerRow<A, Basket>, 'failure' | 'ask'> {
  basketId: (action: A) => string;
  /** Whether a basket that was read after an answer that proves nothing holds the change. */
  isDone: (read: Partial<Basket>, before: Partial<Basket>, action: A) => boolean;
  /** It deletes the basket: one that has gone is what was asked for. */
  isDeletion?: boolean;
  /** See `changeOnce`. */
  keepsOrder?: boolean;
  /** The type of the failure action, or what makes it. Without an answer, the basket is not ours. */
  failure: string | ((answer: Answer<Basket> | undefined, action: A) => Action | Action[]);
}

/** The worker of a change: it waits for its turn, and drops the answer about a basket that has gone. */
export const basketChange = <A extends Action<string>>(row: ChangeRow<A>) =>
  function* worker(action: A) {
    const { basketId: idOf, isDone, succeeds = isBasket, failure } = row;
    const { query = (asked: A) => ({ basketId: idOf(asked) }), body } = row;
    const { isDeletion, keepsOrder = isDeletion } = row;
    const sameFor = (call: Call, asked: A) => () => {
      const now = upToDate(asked);
      return { ...call, query: query(now), body: body?.(now) };
    };
    const isOurs = watchBasket(idOf(action));
    const change = apiWorker<A, Basket>({
      ...row,
      query,
      ask: (call, asked) =>
        changeOnce(call, asked, {
          basketId: idOf(asked),
          isDone: (read, before) => isDone(read, before, asked),
          again: isDeletion ? undefined : sameFor(call, asked),
          keepsOrder,
        }),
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
