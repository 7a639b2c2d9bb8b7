import { useRef } from 'react';

import { useIsHere } from './useIsHere';

/**
 * For requests whose answers lead to another step or screen. Only the last request gets its answer,
 * and none does after the screen is gone: a late answer must not undo what the customer has done
 * since.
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
