import { GET_MORE_CONTENT, MORE_CONTENT_API_ERROR } from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { contentCall } from './marketConfig/saga';
import { moreReducer } from './marketConfig/slice';

export const contentSubsystem = defineSubsystem({
  name: 'content',
  slices: { moreReducer },
  watchers: [
    latest('moreSaga', GET_MORE_CONTENT, contentCall, { failure: MORE_CONTENT_API_ERROR }),
  ],
});
