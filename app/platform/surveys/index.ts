import { askQuestion } from '@/platform/dialog';
import { record } from '@/platform/recorder';

/** Whether a survey may be shown this time. */
export interface InterceptResult {
  passed: boolean;
}

/**
 * The survey kit. With no survey service behind it, it lets every survey pass and asks a question
 * of its own.
 */
export const surveys = {
  initializeProject: async (
    brandId: string,
    projectId: string,
    externalReferenceId: string,
  ): Promise<Record<string, InterceptResult>> => {
    record('surveys', 'initializeProject', brandId, projectId, externalReferenceId);
    return { [projectId]: { passed: true } };
  },
  evaluateIntercept: async (interceptId: string): Promise<InterceptResult> => {
    record('surveys', 'evaluateIntercept', interceptId);
    return { passed: true };
  },
  display: async (interceptId: string): Promise<void> => {
    record('surveys', 'display', interceptId);
    const isSatisfied = await askQuestion({
      title: 'How was your order?',
      message: 'Would you recommend us to a friend?',
      accept: 'Yes',
      dismiss: 'No',
    });
    record('surveys', 'answer', interceptId, isSatisfied);
  },
  setNumber: (key: string, value: number) => record('surveys', 'setNumber', key, value),
  setString: (key: string, value: string) => record('surveys', 'setString', key, value),
};
