/*
 * Keeps a member's past and active orders, with loading and error flags for each list and for
 * adding or deleting a favourite. Each handler returns just the fields that change. The past list
 * is emptied when a read begins or fails, whereas the active list stays until a new one arrives. A
 * successful cancellation takes its order out of the active list without another read.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import { statusWord } from '@/utils/ordering/orderStatus';

/**
 * The state type, the initial state and both resets are built from this object, so a flag added
 * here reaches them all.
 */
const atRest = {
  orderHistoryLoading: false,
  orderHistoryError: false,
  activeOrderHistoryLoading: false,
  activeOrderHistoryError: false,
  addFavouriteOrderLoading: false,
  addFavouriteOrderSuccess: false,
  addFavouriteOrderError: false,
  deleteFavouriteOrderLoading: false,
  deleteFavouriteOrderSuccess: false,
  deleteFavouriteOrderError: false,
};

/** A member's orders: those of the last twelve months, and those under way. */
type OrderHistoryState = typeof atRest & {
  orderHistory: Order[];
  /** The last list that came: it stays while the next is asked for, and when that fails. */
  activeOrderHistory: Order[];
};

/**
 * Declaration merging adds this slice to the shared `RootState`. The key must equal the one under
 * which the slice is registered in the subsystem.
 */
declare module '@/store/types' {
  interface RootState {
    orderHistoryReducer: OrderHistoryState;
  }
}

const initialState: OrderHistoryState = { ...atRest, orderHistory: [], activeOrderHistory: [] };

const neverPlaced: string[] = [sharedConstants.posFailed, sharedConstants.paymentFailed];

/**
 * Failed orders must go before duplicates do. With A failed, A placed and B, the first filter
 * leaves A placed and B, and both stay. In reverse, the failed A would count as the first of its
 * id, push out the placed one and then be dropped itself, leaving only B.
 */
const placedOnce = (orders: Order[]) =>
  orders
    .filter(({ status }) => !neverPlaced.includes(statusWord(status)))
    .filter(({ id }, place, all) => all.findIndex((order) => order.id === id) === place);

type Listed = { response: Order[] };

export const orderHistoryReducer = reducerFrom<OrderHistoryState>(initialState, {
  [types.GET_ORDER_HISTORY]: () => ({
    orderHistoryLoading: true,
    orderHistory: [],
    orderHistoryError: false,
  }),
  [types.GET_ORDER_HISTORY_SUCCESS]: (_, { response }: Listed) => ({
    orderHistory: placedOnce(response),
    orderHistoryLoading: false,
    orderHistoryError: false,
  }),
  [types.GET_ORDER_HISTORY_FAILURE]: () => ({
    orderHistoryLoading: false,
    orderHistory: [],
    orderHistoryError: true,
  }),

  [types.GET_ACTIVE_ORDER_HISTORY]: () => ({
    activeOrderHistoryLoading: true,
    activeOrderHistoryError: false,
  }),
  // Unlike the past orders, this list is stored as it comes, without `placedOnce`.
  [types.GET_ACTIVE_ORDER_HISTORY_SUCCESS]: (_, { response }: Listed) => ({
    activeOrderHistory: response,
    activeOrderHistoryLoading: false,
    activeOrderHistoryError: false,
  }),
  [types.GET_ACTIVE_ORDER_HISTORY_FAILURE]: () => ({
    activeOrderHistoryLoading: false,
    activeOrderHistoryError: true,
  }),
  // The id comes from the request, not from the back end's body, so this works even when the
  // answer is empty. An id that is not in the list removes nothing.
  [types.CANCEL_POST_ORDER_SUCCESS]: ({ activeOrderHistory }, action: { response: Order }) => ({
    activeOrderHistory: activeOrderHistory.filter(({ id }) => id !== action.response.id),
  }),

  [types.SET_FAVOURITE_ORDER]: () => ({
    addFavouriteOrderLoading: true,
    addFavouriteOrderSuccess: false,
  }),
  [types.SET_FAVOURITE_ORDER_SUCCESS]: () => ({
    addFavouriteOrderLoading: false,
    addFavouriteOrderSuccess: true,
  }),
  [types.SET_FAVOURITE_ORDER_FAILURE]: () => ({
    addFavouriteOrderLoading: false,
    addFavouriteOrderError: true,
  }),
  [types.HIDE_OCCASION_TOAST]: () => ({ addFavouriteOrderSuccess: false }),

  [types.DELETE_FAVOURITE_ORDER]: () => ({
    deleteFavouriteOrderLoading: true,
    deleteFavouriteOrderSuccess: false,
  }),
  [types.DELETE_FAVOURITE_ORDER_SUCCESS]: () => ({
    deleteFavouriteOrderLoading: false,
    deleteFavouriteOrderSuccess: true,
  }),
  [types.DELETE_FAVOURITE_ORDER_FAILURE]: () => ({
    deleteFavouriteOrderLoading: false,
    deleteFavouriteOrderError: true,
  }),

  // Spreading `atRest` also lowers the flags of the active list and of the favourites; the active
  // orders themselves stay.
  [types.RESET_ORDER_HISTORY]: () => ({ ...atRest, orderHistory: [] }),
  [types.RESET_ACTIVE_ORDER_HISTORY]: () => ({ ...atRest, activeOrderHistory: [] }),
});
