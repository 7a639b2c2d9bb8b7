/*
 * Describes three CMS requests as rows of data and builds one reducer from each. A row names its
 * actions, and its `keep` shapes the answer that the reducer then stores in `response`. The rows
 * are exported as well, in the form that `watchersOf` takes, so that watcher and reducer can share
 * the same action names.
 */
import type { CmsEntries, CmsEntry } from '@/records/cms';
import * as types from '@/store/actionTypes';

import { reducerOf, type CmsRequest } from './requests';

/** Slices with one request each. */

interface MarketConfigState {
  response: { headerData?: CmsEntry['fields'] };
  error: boolean;
}

interface OurAdsState {
  response: { ourAdsResp?: CmsEntries };
  error: boolean;
  isLoading: boolean;
}

interface AppVersionState {
  response: { webAppVersion?: string };
  error: boolean;
  isLoading: boolean;
}

declare module '@/store/types' {
  interface RootState {
    marketConfigReducer: MarketConfigState;
    ourAdsReducer: OurAdsState;
    appVersionReducer: AppVersionState;
  }
}

/** The older request for the market configuration; screens use the one beside `moreReducer`. */
export const marketConfigRequests: CmsRequest<MarketConfigState>[] = [
  {
    watcher: 'marketConfigSaga',
    request: types.GET_MARKET_CONFIG_CONTENT,
    success: types.MARKET_CONFIG_CONTENT_API_SUCCESS,
    failure: types.MARKET_CONFIG_CONTENT_API_ERROR,
    // Throwing here makes the watcher put the failure, so the last `headerData` stays and `error`
    // goes up.
    keep: ({ items }) => {
      if (!items?.[0]) throw new Error('The CMS has no market configuration');
      return { headerData: items[0].fields };
    },
    field: 'response',
  },
];

export const ourAdsRequests: CmsRequest<OurAdsState>[] = [
  {
    watcher: 'ourAdSaga',
    request: types.GET_ADS,
    success: types.GET_ADS_SUCCESS,
    failure: types.GET_ADS_ERROR,
    // Keeps the whole answer, even one without items.
    keep: (ourAdsResp) => ({ ourAdsResp }),
    field: 'response',
    loading: 'isLoading',
  },
];

export const appVersionRequests: CmsRequest<AppVersionState>[] = [
  {
    watcher: 'webAppVersionSaga',
    request: types.GET_WEB_APP_VERSION,
    success: types.APP_VERSION_API_SUCCESS,
    failure: types.APP_VERSION_API_ERROR,
    // Without an entry the version is undefined, and the request still counts as a success.
    keep: ({ items }) => ({ webAppVersion: items?.[0]?.fields?.webAppVersion }),
    field: 'response',
    loading: 'isLoading',
  },
];

/**
 * Two reducers can start from this one object because they copy the state instead of changing it.
 */
const idle = { response: {}, error: false, isLoading: false };

/**
 * This slice has no loading flag, so the request action leaves its state as it is.
 */
export const marketConfigReducer = reducerOf({ response: {}, error: false }, marketConfigRequests);
export const ourAdsReducer = reducerOf(idle, ourAdsRequests);
export const appVersionReducer = reducerOf(idle, appVersionRequests);
