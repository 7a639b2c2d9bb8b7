/*
 * Holds the Redux state of a reorder: the store's status, the accepted order, the menu at that
 * store, and the choices made on the way. Each of the three requests has a start, a success and a
 * failure action that move its own flags, so one can fail without touching the others. The
 * handlers return just the fields to change, and a reset of the customer's data puts back the
 * initial state.
 */
import type { Exclusion, FlatMenu, MenuCatalogue } from '@/records/menu';
import type { Order } from '@/records/order';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import type { reorderStoreDisposition, setReorder } from './actions';

/** What the reorder's store sells at the reorder's time. */
export interface ReorderMenu {
  response: Partial<MenuCatalogue>;
  flatResponse: Partial<FlatMenu>;
  exclusionsResponse: Exclusion[];
}

/**
 * The state's type is inferred from this object, so the empty values are cast: a bare {} or []
 * would leave the type without the fields that come later.
 */
const initialState = {
  storeSummary: {} as StoreRecord,
  isReorderStoreStatusLoading: false,
  isReorderStatusSuccess: false,
  isReorderStatusError: false,

  reorderAccepted: {} as Partial<Order>,
  reorderAcceptedLoading: false,
  reOrderError: false,

  ...({ response: {}, flatResponse: {}, exclusionsResponse: [] } as ReorderMenu),
  isLoading: false,
  error: false,

  reorder: false,
  reorderDisposition: '',
  reorderStore: {} as StoreRecord,
  reorderGeolocationResult: [] as OrderPlace[],
};

type ReorderState = typeof initialState;

/**
 * Adds the slice to the shared RootState, so that selectors elsewhere are typed. The key has to
 * match the name under which the subsystem registers the reducer.
 */
declare module '@/store/types' {
  interface RootState {
    reorderReducer: ReorderState;
  }
}

/**
 * The flags come from one word, so no two of them can be true together: failed gives false, false,
 * true. The default also empties the summary on loading and on failure, so that the last store's
 * status is not taken for the new one's.
 */
const status = (is: 'loading' | 'there' | 'failed', storeSummary: StoreRecord = {}) => ({
  storeSummary,
  isReorderStoreStatusLoading: is === 'loading',
  isReorderStatusSuccess: is === 'there',
  isReorderStatusError: is === 'failed',
});

export const reorderReducer = reducerFrom<ReorderState>(initialState, {
  [types.REORDER_STORE_STATUS]: () => status('loading'),
  [types.REORDER_STORE_STATUS_SUCCESS]: (_, { storeStatus }: { storeStatus: StoreRecord }) =>
    status('there', storeStatus),
  [types.REORDER_STORE_STATUS_ERROR]: () => status('failed'),

  // The start drops the former order and error. That is why the success below need not clear
  // reOrderError, and why a failure leaves an empty order behind.
  [types.RE_ORDER_ACCEPTED]: () => ({
    reorderAcceptedLoading: true,
    reorderAccepted: {},
    reOrderError: false,
  }),
  [types.RE_ORDER_ACCEPTED_SUCCESS]: (_, { response }: { response: Order }) => ({
    reorderAcceptedLoading: false,
    reorderAccepted: response,
  }),
  [types.RE_ORDER_ACCEPTED_ERROR]: () => ({ reorderAcceptedLoading: false, reOrderError: true }),

  // The menu in hand stays while another is loading, and after a failure as well, so a reader has
  // to look at the flags too.
  [types.REORDER_FETCH_MENU]: () => ({ isLoading: true }),
  // The spread puts the three parts of the menu beside the flags, at the top level, as in the
  // initial state.
  [types.REORDER_FETCH_MENU_SUCCESS]: (_, { menu }: { menu: ReorderMenu }) => ({
    ...menu,
    isLoading: false,
    error: false,
  }),
  [types.REORDER_FETCH_MENU_ERROR]: () => ({ isLoading: false, error: true }),

  [types.SET_REORDER]: (_, { payload }: ReturnType<typeof setReorder>) => payload,
  // Whatever the payload leaves out becomes empty, so that no store or place of an earlier reorder
  // is left over.
  [types.REORDER_STORE_DISPOSITION]: (
    _,
    { payload }: ReturnType<typeof reorderStoreDisposition>,
  ) => ({
    reorderDisposition: payload.disposition ?? '',
    reorderStore: payload.store ?? {},
    reorderGeolocationResult: payload.geolocationResult ?? [],
  }),

  [types.RESET_CUSTOMER_INFO]: () => initialState,
});
