import type { TopLevelNavigator } from './navigation';

/** On a phone, what lies above the tabs closes in the same movement that brings a tab to the front. */
export const closePagesFirst = (_navigator: TopLevelNavigator | undefined, next: () => void) =>
  next();

export const afterClosing = <Args extends unknown[]>(move: (...args: Args) => void) => move;
