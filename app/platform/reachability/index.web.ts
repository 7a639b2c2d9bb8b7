/*
 * Turns the browser's online and offline events into reports to the listener, in which both flags
 * have the same value.
 */
import type { ReachabilityListener } from './types';

export type { Reachability, ReachabilityListener } from './types';

/** A browser tells only whether it has a network at all. */
export function listenForReachability(listener: ReachabilityListener): () => void {
  const tell = () =>
    listener({ isConnected: navigator.onLine, isInternetReachable: navigator.onLine });
  // Deferred, so that the caller already holds the function that stops it when the first report
  // comes.
  const first = setTimeout(tell, 0);
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    clearTimeout(first);
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
