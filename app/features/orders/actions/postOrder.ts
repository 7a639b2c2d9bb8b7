import { SET_ORDER_ACTION } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';

import { requestOf } from './callbacks';

export { resetPostOrder } from '@/auth/memberActions';

export interface OfOrder {
  tenantId: string;
  orderId: string;
  customerId?: string | null;
}

export interface OrderRead extends OfOrder {
  /** A card token. */
  CTO?: string;
  /** The answer goes to the caller alone: the followed order stays, and no pop-up tells of a failure. */
  isBackground?: boolean;
  /** A poll and not a press: after a failure it goes on, without an error pop-up. */
  isPoll?: boolean;
}

export const getPostOrderAccepted = requestOf<OrderRead, Order>(types.POST_ORDER_ACCEPTED);

/** Reads a guest's order. `Email` is the contact that it was placed with, in fact a phone number. */
export const getPostOrderTracker = requestOf<OrderRead & { Email: string | null }, Order>(
  types.POST_ORDER_ACCEPTED_TRACKING,
);

/** Makes an order that is at hand the followed one. */
export const setFollowedOrder = (response: Order) => ({ type: SET_ORDER_ACTION, response });

interface Cancellation {
  reason: string;
  channel: string;
  isRefundable: boolean;
}

export const cancelPostOrder = requestOf<OfOrder & { paramData: Cancellation }, Order>(
  types.CANCEL_POST_ORDER,
);

export const resetCancelPostOrder = () => ({ type: types.RESET_CANCEL_POST_ORDER });

export interface CheckIn {
  /** The collection point. */
  name?: string;
  bayNumber: number;
  checkInSummary: string;
  carNumber: string | null;
}

export interface CheckInRefusal {
  status: number;
  /** The service itself has said no: another try would fail, too. */
  isNo: boolean;
}

export const checkInRequest = requestOf<OfOrder & { paramData: CheckIn }, { order: Order }>(
  types.CHECK_IN_REQUEST,
);

export const fetchCashTransactionIdAction = requestOf<OfOrder, { transactionId: string }>(
  types.FETCH_CASH_TRANSCATION_ID,
);

/** @public */
export const getAddLumenOrderAccepted = requestOf<
  { tenantId: string; miscPaymentReferenceId: string },
  unknown
>(types.ADD_LUMEN_PAY_ACCEPTED);

/** @public */
export const getGiftCardPurchaseAccepted = requestOf<
  { tenantId: string; wiCodePurchaseId: string },
  unknown
>(types.GIFT_CARD_PURCHASE);

// ---- Take-away check-ins, which the cart's slice remembers for this device

export const setCheckedIn = (payload: { orderId: string; checkedIn: boolean }) => ({
  type: types.SET_CHECKED_IN,
  payload,
});

export const unsetCheckedIn = (payload: { orderId: string }) => ({
  type: types.UNSET_CHECKED_IN,
  payload,
});
