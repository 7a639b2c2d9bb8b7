/*
 * Holds the market configuration in the store. One request row describes the action types and what
 * to keep, and the generic reducer built from it handles loading, success and failure.
 * `moreReducer` wraps that reducer so that single refreshed entries can also be put into the
 * stored configuration.
 */
import type { MarketContent } from '@/records/market';
import {
  CONTENTFUL_ENTRY_SUCCESS,
  GET_MORE_CONTENT,
  MORE_CONTENT_API_ERROR,
  MORE_CONTENT_API_SUCCESS,
} from '@/store/actionTypes';
import type { AppAction } from '@/store/types';

import { type MoreResult, updateNewMoreEntry } from '../refresh/splice';
import { type CmsRequest, reducerOf } from '../requests';

interface MoreState {
  response: MarketContent;
  error: boolean;
  isGetMoreContentLoading: boolean;
}

declare module '@/store/types' {
  interface RootState {
    moreReducer: MoreState;
  }
}

const initialState: MoreState = { response: {}, error: false, isGetMoreContentLoading: false };

export const marketConfigRequest: CmsRequest<MoreState> = {
  watcher: 'moreSaga',
  request: GET_MORE_CONTENT,
  success: MORE_CONTENT_API_SUCCESS,
  failure: MORE_CONTENT_API_ERROR,
  // A missing entry is no failure: everything that reads it has defaults.
  keep: ({ items }) => ({ rootSysId: items?.[0]?.sys?.id ?? null, moreContent: items?.[0] }),
  field: 'response',
  loading: 'isGetMoreContentLoading',
};

/**
 * On failure this reducer changes only the flags, so `response` stays as it was.
 */
const marketConfig = reducerOf(initialState, [marketConfigRequest]);

/** The market configuration. A failed request keeps the last good one. */
export function moreReducer(state: MoreState | undefined, action: AppAction): MoreState {
  // The generic reducer does not know the refresh action and returns the state unchanged, so the
  // splice starts from the current response.
  const next = marketConfig(state, action);
  return action.type === CONTENTFUL_ENTRY_SUCCESS
    ? {
        ...next,
        response: updateNewMoreEntry(next.response, action.updatedMoreResponse as MoreResult),
      }
    : next;
}
