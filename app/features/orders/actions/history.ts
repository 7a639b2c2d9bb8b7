/*
 * Makes the actions that read a member's orders and change their favourites. Those with a request
 * body come from postOf, which puts it beside the payload; callbacks travel in the action itself.
 */
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';

import { type Callback, postOf } from './callbacks';

export { resetActiveOrderHistory, resetOrderHistory } from '@/auth/memberActions';

interface OfMember {
  customerId: string;
  tenantId: string;
}

/** Months are written "YYYY-MM". */
export const getOrderHistory = postOf<OfMember, { yearMonth: string }[], Order[]>(
  types.GET_ORDER_HISTORY,
);

export const getActiveOrderHistory = postOf<
  OfMember,
  { OrderStatus: string; OrderMode: string },
  Order[]
>(types.GET_ACTIVE_ORDER_HISTORY);

export const addFavOrder = postOf<
  OfMember & { phoneNumber?: string },
  { orderId?: string; name: string },
  unknown
>(types.SET_FAVOURITE_ORDER);

/**
 * Has no body, so it is not made by postOf. The payload is rebuilt from three fields, and anything
 * else on the passed object stays out.
 */
export const deleteFavOrder = (
  { tenantId, customerId, itemId }: OfMember & { itemId: string },
  successCallback?: Callback,
  errorCallback?: Callback,
) => ({
  type: types.DELETE_FAVOURITE_ORDER,
  payload: { tenantId, customerId, itemId },
  successCallback,
  errorCallback,
});

export const hideFavouriteToastAction = () => ({ type: types.HIDE_OCCASION_TOAST });
