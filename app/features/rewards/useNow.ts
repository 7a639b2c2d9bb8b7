import { useEffect, useState } from 'react';

/** The time, renewed while the component is shown. */
export function useNow(everyMillis = 60_000): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), everyMillis);
    return () => clearInterval(timer);
  }, [everyMillis]);
  return now;
}
