import { replaceEqualDeep } from '@tanstack/react-query';
import { type FunctionComponent, memo, useLayoutEffect, useRef, useState } from 'react';

/*
 * Each change replaces the whole basket or selection, so the compiler treats every row of its list
 * as changed. With these helpers, only rows with different contents are drawn again.
 */

/** Whether two values are equal, at any depth. Functions must be identical. */
export const isSameValue = (one: unknown, other: unknown): boolean =>
  replaceEqualDeep(one, other) === one;

export const memoByValue = <Props extends object>(Row: FunctionComponent<Props>) =>
  memo(Row, isSameValue);

/** A function that never changes and calls the latest handler. Not for use while drawing. */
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
