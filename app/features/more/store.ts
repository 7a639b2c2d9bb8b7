import { SUBMIT_FEEDBACK, SUBMIT_FEEDBACK_FAILURE } from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { contentSlices, contentWatchers } from './contentRequests';
import { feedbackReducer, submitFeedbackCall } from './feedback';

export const helpSubsystem = defineSubsystem({
  name: 'help',
  slices: { ...contentSlices, feedbackReducer },
  watchers: [
    ...contentWatchers,
    latest('submitFeedbackSaga', SUBMIT_FEEDBACK, submitFeedbackCall, {
      failure: SUBMIT_FEEDBACK_FAILURE,
    }),
  ],
});
