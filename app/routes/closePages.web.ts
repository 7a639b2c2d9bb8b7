import { StackActions } from '@react-navigation/native';

import type { TopLevelNavigator } from './navigation';

/** Moves that wait until the pages have closed; undefined while no pages are closing. */
let moves: (() => void)[] | undefined;

/**
 * A browser's history has an entry for each page. The entries of the pages above the tabs are
 * removed before another tab opens: otherwise the back button leads back to pages that are
 * finished.
 */
export function closePagesFirst(navigator: TopLevelNavigator | undefined, next: () => void): void {
  const root = navigator?.getRootState();
  if (!navigator || !root?.index) {
    next();
    return;
  }
  moves = [next];
  const stop = navigator.addListener('state', () => {
    stop();
    // The navigation container heard this event first and has only begun to remove the entries.
    queueMicrotask(() => {
      const held = moves ?? [];
      moves = undefined;
      held.forEach((move) => afterClosing(move)());
    });
  });
  navigator.dispatch({ ...StackActions.popToTop(), target: root.key });
  if (navigator.getRootState()?.index) {
    // A page has refused to close.
    stop();
    moves = undefined;
  }
}

/** Wraps a navigation call: while pages are closing, it waits until they have closed. */
export const afterClosing =
  <Args extends unknown[]>(move: (...args: Args) => void) =>
  (...args: Args): void => {
    if (moves) moves.push(() => move(...args));
    else move(...args);
  };
