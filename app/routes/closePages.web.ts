import { StackActions } from '@react-navigation/native';

import type { TopLevelNavigator } from './navigation';

/** What to do once the pages have closed; undefined while none are closing. */
let moves: (() => void)[] | undefined;

/**
 * A browser keeps an entry for each page. Those of the pages above the tabs have to go before another
 * tab opens: otherwise the back button leads into what the customer has finished.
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
    // The container, which hears of this event first, has just begun to remove the entries.
    queueMicrotask(() => {
      const held = moves ?? [];
      moves = undefined;
      held.forEach((move) => afterClosing(move)());
    });
  });
  navigator.dispatch({ ...StackActions.popToTop(), target: root.key });
  if (navigator.getRootState()?.index) {
    // A page does not let the customer go yet.
    stop();
    moves = undefined;
  }
}

/** Keeps the order of moves: one that is asked for while pages close waits for them. */
export const afterClosing =
  <Args extends unknown[]>(move: (...args: Args) => void) =>
  (...args: Args): void => {
    if (moves) moves.push(() => move(...args));
    else move(...args);
  };
