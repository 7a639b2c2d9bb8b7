import { useRef } from 'react';

import { useIsHere } from './useIsHere';

/**
 * For questions of a screen whose answers lead on from it. Only the last question gets its answers, and
 * none once the screen is gone: what comes late must not undo what the customer has done meanwhile.
 *
 *     const { ask, forget } = useLastAnswer();
 *     const ifLast = ask();
 *     dispatch(findPlace(text, ifLast(showPlace), ifLast(sayNothingFound)));
 */
export function useLastAnswer() {
  const last = useRef(0);
  const isHere = useIsHere();

  return {
    ask: () => {
      const question = ++last.current;
      return <Given extends unknown[]>(answer: (...given: Given) => void) =>
        (...given: Given) => {
          if (isHere.current && question === last.current) answer(...given);
        };
    },
    forget: () => {
      last.current += 1;
    },
  };
}
