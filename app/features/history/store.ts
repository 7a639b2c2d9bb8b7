/*
 * Joins the reducers, the saga watchers and the lookup page's content request into one subsystem.
 * The description of that request serves twice, for the reducer that keeps the answer and for the
 * watcher that fetches it, so both go by the same actions. Its request action is the one that
 * useLookup dispatches.
 */
import { type CmsRequest, reducerOf, watchersOf } from '@/content/requests';
import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { reorderAcceptedCall, reorderFetchMenu, StoreStatusApiCall } from './sagas';
import { reorderReducer } from './slice';

const noPage = { response: {}, error: false };

const lookupPage: CmsRequest<typeof noPage> = {
  watcher: 'orderLookupSaga',
  request: types.GET_ORDERLOOKUOP_CONTENT,
  success: types.ORDERLOOKUOP_CONTENT_API_SUCCESS,
  failure: types.ORDERLOOKUOP_CONTENT_API_ERROR,
  // Only the first entry is kept: items of [a, b] give a, and an answer without items gives
  // undefined instead of throwing.
  keep: ({ items }) => ({ orderLookUpContent: items?.[0] }),
  field: 'response',
};

export const historySubsystem = defineSubsystem({
  name: 'history',
  slices: { reorderReducer, orderLookUpReducer: reducerOf(noPage, [lookupPage]) },
  watchers: [
    latest('reorderStoreStatusApiSaga', types.REORDER_STORE_STATUS, StoreStatusApiCall),
    latest('reOrderAcceptedSaga', types.RE_ORDER_ACCEPTED, reorderAcceptedCall),
    latest('reorderMenuSaga', types.REORDER_FETCH_MENU, reorderFetchMenu, {
      failure: types.REORDER_FETCH_MENU_ERROR,
    }),
    ...watchersOf([lookupPage]),
  ],
});
