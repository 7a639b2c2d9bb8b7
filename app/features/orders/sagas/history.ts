/*
 * Holds the workers that fetch a member's orders and that add or remove a favourite. Each is built
 * by `apiWorker` from an endpoint, a test of success and the action types for both outcomes.
 * `ofMember` gives them a common way to turn an action into query, headers and body. The two that
 * change favourites share a further step, which corrects the list on the device and then asks for
 * the profile again.
 */
import { put, select } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { apiWorker, is200 } from '@/api/worker';
import { getCustomerInfo, memberListChanged } from '@/auth/memberActions';
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';
import { selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';

import type * as actions from '../actions/history';
import { isList, isYes } from './shared';

/**
 * `itemId` names an existing favourite and goes into the query. `postBody` is sent as it comes,
 * and its type is open because the requests differ.
 */
interface MemberAction {
  payload: { customerId: string; tenantId: string; phoneNumber?: string; itemId?: string };
  postBody?: unknown;
}

const ofMember = {
  query: ({ payload: { customerId, itemId } }: MemberAction) =>
    itemId ? { customerId, itemId } : { customerId },
  headers: ({ payload }: MemberAction) => memberHeaders(payload),
  body: ({ postBody }: MemberAction) => postBody,
};

/**
 * Both directions use this one step: an `itemId` means that the favourite is gone, otherwise
 * `postBody` tells which order was named and how.
 */
const changesFavourites = {
  ...ofMember,
  /** The favourites stand in the profile. */
  *afterwards(_: unknown, { payload, postBody }: MemberAction) {
    const { customerId, tenantId, phoneNumber, itemId } = payload;
    const { orderId, name } = (postBody ?? {}) as { orderId?: string; name?: string };
    const state: RootState = yield select();
    const { favouriteOrders = [], pastOrders = [] } = selectProfile(state) ?? {};
    // An order is sought by its own id, not by `itemId`. Favourites come before past orders, so an
    // order in both lists is taken from the favourites.
    const isMeant = ({ id }: Order) => id === orderId;
    const order = [...favouriteOrders, ...pastOrders].find(isMeant);
    // After a start the profile only dates older orders. The history has read the rest.
    const listed = state.orderHistoryReducer.orderHistory.find(isMeant);
    const list = 'favouriteOrders';
    // Later spreads win: the history fills gaps, the profile's fields go over it, and the new name
    // comes last. For order A from `pastOrders` named "Lunch", the entry has A's fields and that
    // name. An order that the profile lacks changes nothing here and is left to the request below.
    if (itemId) yield put(memberListChanged({ list, gone: itemId }));
    else if (order) yield put(memberListChanged({ list, entry: { ...listed, ...order, name } }));
    // This comes after the change on the device, so the list need not wait for the profile to be
    // read.
    yield put(getCustomerInfo({ customerId, tenantId, phoneNumber, updateUserData: true }));
  },
};

export const getOrderHistoryCall = apiWorker<ReturnType<typeof actions.getOrderHistory>, Order[]>({
  ...ofMember,
  endpoint: endpointCatalogue.getOrderHistory,
  succeeds: isList,
  success: types.GET_ORDER_HISTORY_SUCCESS,
  failure: types.GET_ORDER_HISTORY_FAILURE,
});

export const getActiveOrderHistoryCall = apiWorker<
  ReturnType<typeof actions.getActiveOrderHistory>,
  Order[]
>({
  ...ofMember,
  endpoint: endpointCatalogue.getActiveOrderHistory,
  // The banner asks without a press: no error pop-up.
  handles: 'all',
  succeeds: isList,
  success: types.GET_ACTIVE_ORDER_HISTORY_SUCCESS,
  failure: types.GET_ACTIVE_ORDER_HISTORY_FAILURE,
});

/**
 * A favourite may be saved with a 204 and no body, so success is not tied to 200 as it is for the
 * removal below.
 */
export const setFavOrderCall = apiWorker<ReturnType<typeof actions.addFavOrder>>({
  ...changesFavourites,
  endpoint: endpointCatalogue.addFavOrder,
  succeeds: isYes,
  success: types.SET_FAVOURITE_ORDER_SUCCESS,
  failure: types.SET_FAVOURITE_ORDER_FAILURE,
});

export const deleteFavOrderCall = apiWorker<ReturnType<typeof actions.deleteFavOrder>>({
  ...changesFavourites,
  endpoint: endpointCatalogue.deleteFavOrder,
  succeeds: is200,
  success: types.DELETE_FAVOURITE_ORDER_SUCCESS,
  failure: types.DELETE_FAVOURITE_ORDER_FAILURE,
});
