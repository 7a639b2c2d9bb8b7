/** Runs it at once: a phone keeps a press on a button that is switched off under the finger. */
export const betweenPresses = (run: () => void): void => run();
