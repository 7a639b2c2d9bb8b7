import { captureException } from '@/platform/monitoring';

interface Attempt {
  /**
   * Runs the steps unless earlier ones are still running. Returns their result, or undefined if
   * they did not run or threw an error, which is reported.
   */
  run<Result>(steps: () => Promise<Result>): Promise<Result | undefined>;
  readonly isRunning: boolean;
}

/**
 * Keeps a sequence of requests from running twice at once: it counts as running from the press on,
 * before the screen is drawn again, until its steps have ended in any way. Screens use
 * `useAttempt`.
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
