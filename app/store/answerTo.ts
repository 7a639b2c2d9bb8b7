import type { Action } from 'redux';

/** How one request went. The body of a failure is whatever came back, or null. */
export type Outcome<Reply = unknown, Refusal = unknown> =
  { ok: true; response: Reply } | { ok: false; response: Refusal | null };

/**
 * Sends an action that was made without callbacks and waits for the answer to this very request,
 * which nobody else's can be mistaken for. It never rejects. A request that a newer one of its kind has
 * put an end to gets the answer to that one if it asks the same, and counts as failed if not.
 *
 *     const added = await answerTo<Basket>(dispatch, addItemToCartAction(line));
 *     if (!added.ok) return;
 */
export function answerTo<Reply = unknown, Refusal = unknown>(
  dispatch: (action: never) => unknown,
  action: Action<string>,
): Promise<Outcome<Reply, Refusal>> {
  return new Promise((resolve) => {
    const fail = (response?: Refusal) => resolve({ ok: false, response: response ?? null });
    const successCallback = (response: Reply) => resolve({ ok: true, response });
    dispatch({ ...action, successCallback, errorCallback: fail, cancelCallback: fail } as never);
  });
}
