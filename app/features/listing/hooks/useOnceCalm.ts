import { useEffect, useState } from 'react';

import { pause } from '@/auth/pause';

/** Who goes on tapping a plus does so within this time. */
const CALM_MILLIS = 1200;

let calm = Promise.resolve();

/** For each press on a card. */
export const notePress = (): void => void (calm = pause(CALM_MILLIS));

async function untilCalm(): Promise<void> {
  let awaited;
  do {
    awaited = calm;
    await awaited;
  } while (awaited !== calm);
}

/**
 * A value that changes only once nobody taps any more: what comes up, or moves a card, would take the next
 * taps. Undefined until then.
 */
export function useOnceCalm<Value>(value: Value): Value | undefined {
  const [settled, settle] = useState<Value>();
  useEffect(() => {
    let isNewest = true;
    void untilCalm().then(() => isNewest && settle(() => value));
    return () => {
      isNewest = false;
    };
  }, [value]);
  return settled;
}
