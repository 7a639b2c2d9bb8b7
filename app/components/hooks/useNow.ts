import { useState } from 'react';

import { useInterval } from './useInterval';

/** The time in epoch milliseconds. It is renewed, and the component drawn again, every `everyMillis`. */
export function useNow(everyMillis = 60_000): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), everyMillis);
  return now;
}
