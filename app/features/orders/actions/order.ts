import type {
  CreateOrderRequest,
  Order,
  OrderReply,
  TippingOption,
  ValidateOrderRequest,
} from '@/records/order';
import * as types from '@/store/actionTypes';

import type { Callback } from './callbacks';

export { updateCustomerIDforOrder } from '@/auth/memberActions';

interface Placing<Request, Reply> {
  request: Request;
  tenantId: string;
  customerId: string;
  successCallback?: Callback<[Reply]>;
  /** Gets the body of the refusal, if there is one. */
  errorCallback?: Callback<[Partial<OrderReply> | null]>;
}

/** Turns a basket into an order, or refreshes the one that it has. Its answer is the order's id. */
export const createOrderAction = (payload: Placing<CreateOrderRequest, string>) => ({
  type: types.CREATE_ORDER,
  payload,
});

export const validateOrderAction = (
  payload: Placing<ValidateOrderRequest, OrderReply> & { fullStorySessionUrl?: string },
) => ({ type: types.VALIDATE_ORDER_REQUEST, payload });

/** `CTO` is a card token. */
export const getOrdersAction = (payload: { tenantId: string; orderId: string; CTO?: string }) => ({
  type: types.GET_ORDERS,
  payload,
});

/** Looks an order up by the three things that its customer knows. */
export const getPastOrderAction = (payload: {
  phoneNo: string;
  orderNo: string;
  emailId: string;
  tenantId: string;
}) => ({ type: types.GET_PAST_ORDER, payload });

/** An answer to the lookup that comes afterwards is dropped. */
export const clearPastOrderAction = (
  payload: { value?: Order[] | Record<string, never> } = {},
) => ({
  type: types.CLEAR_PAST_ORDER,
  payload,
});

export const resetOrderAction = () => ({ type: types.RESET_ORDER });

export const modifyTippingTotal = (payload: number) => ({
  type: types.MODIFY_TIPPING_TOTAL,
  payload,
});

export const selectedTippingOption = (payload: Partial<TippingOption>) => ({
  type: types.SELECTED_TIPPING_OPTION,
  payload,
});

export const setPlaceOrderLoading = (isLoading: boolean) => ({
  type: types.PLACE_ORDER_LOADING,
  isLoading,
});
