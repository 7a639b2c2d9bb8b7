import { replaceEqualDeep } from '@tanstack/react-query';
import { type FunctionComponent, memo, useLayoutEffect, useRef, useState } from 'react';

/*
 * A basket or a selection is made anew as a whole at each change, so the compiler takes every row of
 * its list for changed. With these, only the row that says something else is drawn again.
 */

/** Whether two records say the same, at any depth. Functions must be the very same. */
export const isSameValue = (one: unknown, other: unknown): boolean =>
  replaceEqualDeep(one, other) === one;

export const memoByValue = <Props extends object>(Row: FunctionComponent<Props>) =>
  memo(Row, isSameValue);

/** One function for good, which calls the handler of the last drawing. For presses, not for drawing. */
export function useSteady<Values extends unknown[], Result>(
  handler: (...values: Values) => Result,
) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  const [steady] = useState(
    () =>
      (...values: Values) =>
        latest.current(...values),
  );
  return steady;
}
