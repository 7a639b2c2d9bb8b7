import { captureException } from '@/platform/monitoring';

/**
 * Runs a step that the app can do without. One that fails is reported and skipped, so that no
 * outside kit can keep the app from starting.
 */
export async function optional(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    captureException(error);
  }
}
