import type { TopLevelNavigator } from './navigation';

/** On a phone, opening a tab closes the pages above the tabs by itself. */
export const closePagesFirst = (_navigator: TopLevelNavigator | undefined, next: () => void) =>
  next();

export const afterClosing = <Args extends unknown[]>(move: (...args: Args) => void) => move;
