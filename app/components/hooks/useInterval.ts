import { useEffect, useEffectEvent } from 'react';

/** Calls the latest `callback` every `delay` milliseconds while the caller is drawn; null pauses. */
export function useInterval(callback: () => unknown, delay: number | null): void {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (delay === null) return;
    const timer = setInterval(() => tick(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}
