import { useSyncExternalStore } from 'react';

import { betweenPresses } from '@/platform/press';

let count = 0;
/** What screens are told. It changes only while no finger is down, because buttons depend on it. */
let isBusy = false;
const listeners = new Set<() => void>();

function tell(): void {
  isBusy = count > 0;
  listeners.forEach((listener) => listener());
}

function change(by: number): void {
  count += by;
  betweenPresses(tell);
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
export const useIsRequestInFlight = (): boolean => useSyncExternalStore(subscribe, () => isBusy);
