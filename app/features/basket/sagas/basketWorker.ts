import type { Action } from 'redux';

import { inTurn } from '@/api/inTurn';
import { apiWorker, type Answer, type WorkerRow } from '@/api/worker';
import type { Basket } from '@/records/basket';
import { sharedState } from '@/utils/sharedState';

import type * as actions from '../actions';

export type Asked<Creator extends keyof typeof actions> = ReturnType<(typeof actions)[Creator]>;

export const heldBasket = () => sharedState().cartReducer?.cartData ?? undefined;

export const isBasket = ({ status, response }: Answer<Partial<Basket>>): boolean =>
  status < 400 && Boolean(response?.id);

/** No answer at all is a 404 too, but one without a body. */
export const isGone = ({ status, response }: Answer): boolean =>
  (status === 403 || status === 404) && typeof response === 'object' && response !== null;

/** Tells later whether a request still matters: not once its basket was ordered or left behind. */
export function watchBasket(basketId: string): () => boolean {
  const heldThen = heldBasket()?.id;
  return () => [heldThen, basketId].includes(heldBasket()?.id);
}

interface ChangeRow<A> extends Omit<WorkerRow<A, Basket>, 'failure'> {
  basketId: (action: A) => string;
  /** The type of the failure action, or what makes it. Without an answer, the basket is not ours. */
  failure: string | ((answer: Answer<Basket> | undefined, action: A) => Action | Action[]);
}

/** The worker of a change: it waits for its turn, and drops the answer about a basket that has gone. */
export const basketChange = <A extends Action<string>>(row: ChangeRow<A>) =>
  function* worker(action: A) {
    const { succeeds = isBasket, failure } = row;
    const basketId = row.basketId(action);
    const isOurs = watchBasket(basketId);
    const change = apiWorker<A, Basket>({
      query: () => ({ basketId }),
      ...row,
      succeeds: (answer) => isOurs() && succeeds(answer, action),
      failure: (anyAnswer) => {
        const answer = isOurs() ? anyAnswer : undefined;
        return typeof failure === 'string'
          ? { type: failure, response: answer?.response ?? undefined }
          : failure(answer, action);
      },
    });
    yield* inTurn(basketId, () => change(action));
  };
