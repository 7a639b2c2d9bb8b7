import { useEffect, useRef, useState } from 'react';

import { newAttempt } from '@/store/attempt';

/**
 * For a press that starts requests. A second press does nothing until the steps of the first have
 * ended, however they end. `isWanted` turns false once the screen is gone: a late answer must move
 * nobody who has left.
 *
 *     const { run, isRunning } = useAttempt();
 *     const save = () =>
 *       run(async (isWanted) => {
 *         const saved = await answerTo(dispatch, saveAddress(address));
 *         if (saved.ok && isWanted()) navigation.navigateBack();
 *       });
 */
export function useAttempt() {
  const [isRunning, setIsRunning] = useState(false);
  const [attempt] = useState(() => newAttempt(setIsRunning));
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  return {
    isRunning,
    run: <Result>(steps: (isWanted: () => boolean) => Promise<Result>) =>
      attempt.run(() => steps(() => isHere.current)),
  };
}
