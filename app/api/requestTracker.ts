import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function change(by: number): void {
  count += by;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const requestsInFlight = (): number => count;

/** Counts a request until it is done, whichever way it ends. */
export async function trackRequest<Result>(request: Promise<Result>): Promise<Result> {
  change(1);
  try {
    return await request;
  } finally {
    change(-1);
  }
}

/** True while tracked requests are under way; the progress bar shows then. */
export const useIsRequestInFlight = (): boolean => useSyncExternalStore(subscribe, () => count > 0);
