import {
  CART_RESET,
  DELETE_CUSTOMER_ACCOUNT,
  FETCH_CUSTOMER_DETAILS,
  FETCH_CUSTOMER_DETAILS_ERROR,
  FETCH_CUSTOMER_DETAILS_SUCCESS,
  GET_USER_INFO_FROM_MILES,
  MEMBER_LIST_CHANGED,
  RESET_ACTIVE_ORDER_HISTORY,
  RESET_BRAINTREE_REDUCER,
  RESET_CUSTOMER_INFO,
  RESET_ORDER_HISTORY,
  RESET_POST_ORDER,
  RESET_STORE_DATA,
  UPDATE_CUSTOMER_ID,
  UPDATE_CUSTOMER_ID_ORDER,
} from '@/store/actionTypes';
import type { CustomerReply } from '@/records/profile';

/* What sign-in tells the features above it, as plain actions. */

export const resetCustomerInfo = () => ({ type: RESET_CUSTOMER_INFO });
export const resetBraintreeReducer = () => ({ type: RESET_BRAINTREE_REDUCER });
export const cartClearReducer = () => ({ type: CART_RESET });
export const resetStoreData = () => ({ type: RESET_STORE_DATA });
export const resetActiveOrderHistory = () => ({ type: RESET_ACTIVE_ORDER_HISTORY });
export const resetPostOrder = () => ({ type: RESET_POST_ORDER });
export const resetOrderHistory = () => ({ type: RESET_ORDER_HISTORY });

export interface UserData {
  attributes?: unknown;
  /** The profile may have changed since the token was issued. */
  updateUserData?: boolean;
  phoneNumber?: string;
  [field: string]: unknown;
}

export const getCustomerInfo = (userData: UserData = {}) => ({
  type: FETCH_CUSTOMER_DETAILS,
  userData,
});
export const getCustomerInfoSuccess = (response: CustomerReply) => ({
  type: FETCH_CUSTOMER_DETAILS_SUCCESS,
  response,
});
export const getCustomerInfoError = () => ({ type: FETCH_CUSTOMER_DETAILS_ERROR });

/** A change in one of the member's lists that the back end has accepted. */
export interface MemberChange {
  list: 'savedAddresses' | 'favouriteItems' | 'favouriteOrders' | 'favouriteStores';
  /** The entry to add, or to replace the one with the same id. */
  entry?: object;
  /** The id of the removed entry. */
  gone?: string;
}

/** Shows the change at once, because the next read may not contain it yet. */
export const memberListChanged = (payload: MemberChange) => ({
  type: MEMBER_LIST_CHANGED,
  payload,
});

export const deleteCustomerAccount = (payload: {
  tenantId: string;
  errorCallback?: () => void;
}) => ({
  type: DELETE_CUSTOMER_ACCOUNT,
  payload,
});

export const updateCustomerID = (payload: {
  tenantId: string;
  basketId: string;
  customerId: string;
}) => ({ type: UPDATE_CUSTOMER_ID, payload });

export const updateCustomerIDforOrder = (payload: {
  tenantId: string;
  customerId: string;
  orderId: string;
  /** Of the guest who placed it; empty for an order that was looked up. */
  formerToken: string;
}) => ({ type: UPDATE_CUSTOMER_ID_ORDER, payload });

export const getUserInfoFromUserMiles = () => ({ type: GET_USER_INFO_FROM_MILES });
