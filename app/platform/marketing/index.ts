import { client, forgetUser } from './client';
import type { Completion, MarketingSdk } from './types';

export * from './types';

let isAllowed = false;

/** Opens or closes the gate; with consent withdrawn nothing reaches the platform any more. */
export function setMarketingAllowed(allowed: boolean): void {
  isAllowed = allowed;
}

export function isMarketingAllowed(): boolean {
  return isAllowed;
}

/** What a call returns while the user has not agreed. Its callback is called at once. */
function answerWithoutConsent(name: PropertyKey, args: unknown[]): unknown {
  if (name === 'getContentCards' || name === 'getCachedContentCards') return Promise.resolve([]);
  const last = args.at(-1);
  if (typeof last === 'function') {
    (last as Completion)(new Error('The user has not agreed to marketing'), false);
  }
  return undefined;
}

/**
 * The one way to the marketing platform. Every call does nothing without the user's consent, so
 * callers need not ask first.
 */
export const marketing: MarketingSdk = new Proxy(client, {
  get: (target, name: keyof MarketingSdk) => {
    const operation = target[name] as ((...args: unknown[]) => unknown) | undefined;
    // Listening sends nothing, and the listener is needed if the user agrees later.
    if (typeof operation !== 'function' || name === 'addListener') return operation;
    return (...args: unknown[]) =>
      isAllowed ? operation(...args) : answerWithoutConsent(name, args);
  },
});

/** Forgets a member who has left, with or without consent, and asks for a guest's cards. */
export function forgetMarketingUser(): void {
  if (forgetUser()) marketing.requestContentCardsRefresh();
}
