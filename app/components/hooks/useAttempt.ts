import { useState } from 'react';

import { newAttempt } from '@/store/attempt';

import { useIsHere } from './useIsHere';

/**
 * For a press that starts requests. A second press does nothing until the steps of the first have
 * ended, however they end. `isWanted` returns false once the screen is gone: a late answer must not
 * move a customer who has left.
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
  const isHere = useIsHere();

  return {
    isRunning,
    run: <Result>(steps: (isWanted: () => boolean) => Promise<Result>) =>
      attempt.run(() => steps(() => isHere.current)),
  };
}
