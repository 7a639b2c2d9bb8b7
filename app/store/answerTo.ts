import type { Action } from 'redux';

/** How one request went. The body of a failure is whatever came back, or null. */
export type Outcome<Reply = unknown, Refusal = unknown> =
  { ok: true; response: Reply } | { ok: false; response: Refusal | null };

/**
 * Dispatches an action, given without callbacks, and waits for the answer to this very request: no
 * other request's answer is taken for it. The promise never rejects. If a newer action of the same
 * type cancels the request, the newer one's answer counts where both ask the same; otherwise the
 * request has failed.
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
