/*
 * Gathers the content reducers and the sagas that watch for their requests into one subsystem
 * definition. Request lists pass through `watchersOf`, while the two sagas at the end of the list
 * are handed over as they are.
 */
import { defineSubsystem } from '@/store/subsystem';

import { contentReducer, homeRequests } from './home/slice';
import { contentfulSaga } from './keyedPages/saga';
import contentfulReducer from './keyedPages/slice';
import { marketConfigRequest, moreReducer } from './marketConfig/slice';
import {
  appVersionReducer,
  appVersionRequests,
  marketConfigReducer,
  marketConfigRequests,
  ourAdsReducer,
  ourAdsRequests,
} from './smallSlices';
import { fetchContentEntrySaga } from './refresh/saga';
import { watchersOf } from './requests';

/**
 * The property names under `slices` matter: `selectIsContentLoading`, for one, reads
 * `state.contentReducer`.
 */
export const contentSubsystem = defineSubsystem({
  name: 'content',
  slices: {
    contentReducer,
    moreReducer,
    marketConfigReducer,
    ourAdsReducer,
    appVersionReducer,
    contentfulReducer,
  },
  watchers: [
    ...watchersOf(homeRequests),
    ...watchersOf([marketConfigRequest]),
    ...watchersOf(marketConfigRequests),
    ...watchersOf(ourAdsRequests),
    ...watchersOf(appVersionRequests),
    contentfulSaga,
    fetchContentEntrySaga,
  ],
});
