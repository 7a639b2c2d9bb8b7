import { captureException } from '@/platform/monitoring';

interface Attempt {
  /**
   * Runs the steps unless others are still running. Gives their result, and nothing when they were
   * not run or threw; what is thrown is reported.
   */
  run<Result>(steps: () => Promise<Result>): Promise<Result | undefined>;
  readonly isRunning: boolean;
}

/**
 * For a sequence of requests that must not run twice at once: claimed at the press itself, before
 * anything is drawn, and freed at every ending. Screens take `useAttempt`.
 */
export function newAttempt(onChange?: (isRunning: boolean) => void): Attempt {
  let isRunning = false;
  const become = (state: boolean) => {
    isRunning = state;
    onChange?.(state);
  };

  return {
    get isRunning() {
      return isRunning;
    },
    async run(steps) {
      if (isRunning) return undefined;
      become(true);
      try {
        return await steps();
      } catch (error) {
        captureException(error);
        return undefined;
      } finally {
        become(false);
      }
    },
  };
}
