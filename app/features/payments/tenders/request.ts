/*
 * Loads the CMS content for tenders. One table row names the actions and state fields of the
 * request, and both the watcher and the reducer are made from it, so they cannot drift apart.
 */
import { type CmsRequest, reducerOf, watchersOf } from '@/content/requests';
import * as types from '@/store/actionTypes';

import type { TendersContent } from './content';

interface PaymentsContentState {
  isGetPaymentTendersLoading: boolean;
  error: boolean;
  tendersContent: TendersContent;
}

declare module '@/store/types' {
  interface RootState {
    paymentsContentReducer: PaymentsContentState;
  }
}

export const getTendersContent = (payload: object) => ({
  type: types.GET_TENDERS_CONTENT,
  payload,
});

const requests: CmsRequest<PaymentsContentState>[] = [
  {
    watcher: 'getTendersContentSaga',
    request: types.GET_TENDERS_CONTENT,
    success: types.GET_TENDERS_CONTENT_SUCCESS,
    failure: types.GET_TENDERS_CONTENT_FAILURE,
    keep: (entries) => entries,
    field: 'tendersContent',
    loading: 'isGetPaymentTendersLoading',
  },
];

export const tendersWatchers = watchersOf(requests);

/**
 * `tendersContent` starts as an empty object because `useTenders` reads `items` from it at once;
 * missing `items` means that nothing has been loaded.
 */
export const paymentsContentReducer = reducerOf<PaymentsContentState>(
  { isGetPaymentTendersLoading: false, error: false, tendersContent: {} },
  requests,
);
