/*
 * Tracks one followed order after checkout, along with its cancellation, its check-in and the
 * payments around it. A foreground read sets `followedOrderId`, and its outcome is accepted only
 * while that id still matches; background reads leave this state alone. An order handed in without
 * a `read` is accepted at once and becomes the followed one. Cancellation and check-in compare ids
 * with the followed order before they use or replace its record.
 */
import type { Order } from '@/records/order';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import type { OrderRead } from '../actions/postOrder';

/** What follows the placing of an order. */
interface PostOrderState {
  orderAcceptedLoading: boolean;
  /** The followed order. Screens hold their own, by its id; this one is for headers and sign-in. */
  orderAccepted: Partial<Order>;
  /** Which order was asked for last: answers about any other come too late. */
  followedOrderId: string | undefined;
  postOrderError: boolean;
  /** The order that was cancelled last, until its banner is closed. */
  cancelPostOrder: Partial<Order>;
  cancelOrderLoading: boolean;
  checkInRequest: { order?: Order };
  checkInRequestLoading: boolean;
  cashTranscationResponse: { transactionId?: string };
  addLumenOrderLoading: boolean;
  addLumenOrderResponse: object;
  addLumenOrderError: boolean;
  giftCardPurchaseLoading: boolean;
  giftCardPurchaseResponse: object;
  giftCardPurchaseError: boolean;
}

declare module '@/store/types' {
  interface RootState {
    postOrderReducer: PostOrderState;
  }
}

/**
 * These are the fields that `RESET_POST_ORDER` puts back. A field that must outlive that reset,
 * such as the cancelled order behind the banner, belongs in `initialState` below instead.
 */
const nothingFollowed = {
  orderAcceptedLoading: false,
  orderAccepted: {},
  followedOrderId: undefined,
  postOrderError: false,
  addLumenOrderLoading: false,
  addLumenOrderResponse: {},
  giftCardPurchaseLoading: false,
  giftCardPurchaseResponse: {},
};

const initialState: PostOrderState = {
  ...nothingFollowed,
  cancelPostOrder: {},
  cancelOrderLoading: false,
  checkInRequest: {},
  checkInRequestLoading: false,
  cashTranscationResponse: {},
  addLumenOrderError: false,
  giftCardPurchaseError: false,
};

interface Answered<Reply> {
  response: Reply;
  /** The read that is answered; absent where a screen hands in an order that it has. */
  read?: OrderRead;
}

/**
 * While 'B2' is followed, a late answer to a read of 'A7' gives false, and so does a background
 * read of 'B2'. A foreground read of 'B2' gives true, as does an action without a `read`.
 */
const isAwaited = ({ followedOrderId }: PostOrderState, read?: OrderRead) =>
  !read || (!read.isBackground && read.orderId === followedOrderId);

/**
 * Reading the same order again keeps its record in place while loading, so it does not vanish in
 * between. Another id empties it at once, so that the old order is not shown under the new id. A
 * poll that is not marked as background goes this way too.
 */
const readBegins = ({ orderAccepted }: PostOrderState, { payload }: { payload: OrderRead }) =>
  payload.isBackground
    ? {}
    : {
        orderAcceptedLoading: true,
        orderAccepted: orderAccepted.id === payload.orderId ? orderAccepted : {},
        followedOrderId: payload.orderId,
        postOrderError: false,
      };

export const postOrderReducer = reducerFrom<PostOrderState>(initialState, {
  [types.POST_ORDER_ACCEPTED]: readBegins,
  [types.POST_ORDER_ACCEPTED_TRACKING]: readBegins,
  // For an order without a `read`, taking over its id also shuts out answers still on their way
  // for the order followed before.
  [types.POST_ORDER_ACCEPTED_SUCCESS]: (state, { response, read }: Answered<Order>) =>
    isAwaited(state, read)
      ? {
          orderAcceptedLoading: false,
          postOrderError: false,
          orderAccepted: response,
          followedOrderId: response.id,
        }
      : {},
  // The record held so far stays, so a failed refresh of the same order does not take it away.
  [types.POST_ORDER_ACCEPTED_ERROR]: (state, { read }: Answered<unknown>) =>
    isAwaited(state, read) ? { orderAcceptedLoading: false, postOrderError: true } : {},
  // With no id followed, answers to reads that are still under way match nothing and are ignored.
  [types.RESET_POST_ORDER]: () => nothingFollowed,

  // The old transaction id goes as soon as a new one is asked for, so that it cannot be taken for
  // the new order's.
  [types.FETCH_CASH_TRANSCATION_ID]: () => ({ cashTranscationResponse: {} }),
  [types.FETCH_CASH_TRANSCATION_ID_FAILURE]: () => ({ cashTranscationResponse: {} }),
  [types.FETCH_CASH_TRANSCATION_ID_SUCCESS]: (_, { response }: Answered<object>) => ({
    cashTranscationResponse: response,
  }),

  [types.CANCEL_POST_ORDER]: () => ({ cancelOrderLoading: true, cancelPostOrder: {} }),
  // If 'A7' is held with a total of 20 and the answer is only the id 'A7', the banner gets both.
  // If 'B2' is held, the comparison gives false, which spreads to nothing, and the banner gets
  // just the answer. Where both have a field, the answer wins.
  [types.CANCEL_POST_ORDER_SUCCESS]: ({ orderAccepted }, { response }: Answered<Order>) => ({
    cancelOrderLoading: false,
    // The answer may tell no more than that it is done.
    cancelPostOrder: { ...(orderAccepted.id === response.id && orderAccepted), ...response },
  }),
  [types.CANCEL_POST_ORDER_ERROR]: () => ({ cancelOrderLoading: false }),
  [types.RESET_CANCEL_POST_ORDER]: () => ({ cancelPostOrder: {} }),

  [types.CHECK_IN_REQUEST]: () => ({ checkInRequestLoading: true, checkInRequest: {} }),
  // The customer may have moved on to another order meanwhile. The followed record is then left
  // alone, and the new one is found only in `checkInRequest`.
  [types.CHECK_IN_REQUEST_SUCCESS]: (state, { response }: Answered<{ order: Order }>) => ({
    checkInRequestLoading: false,
    checkInRequest: response,
    ...(response.order.id === state.followedOrderId && { orderAccepted: response.order }),
  }),
  [types.CHECK_IN_REQUEST_ERROR]: () => ({ checkInRequestLoading: false }),

  // Starting again clears the last answer and its error together, so that neither is taken for the
  // outcome of the new request.
  [types.ADD_LUMEN_PAY_ACCEPTED]: () => ({
    addLumenOrderLoading: true,
    addLumenOrderResponse: {},
    addLumenOrderError: false,
  }),
  [types.ADD_LUMEN_PAY_ACCEPTED_SUCCESS]: (_, { response }: Answered<object>) => ({
    addLumenOrderLoading: false,
    addLumenOrderResponse: response,
    addLumenOrderError: false,
  }),
  [types.ADD_LUMEN_PAY_ACCEPTED_FAILURE]: () => ({
    addLumenOrderLoading: false,
    addLumenOrderError: true,
  }),

  [types.GIFT_CARD_PURCHASE]: () => ({
    giftCardPurchaseLoading: true,
    giftCardPurchaseResponse: {},
    giftCardPurchaseError: false,
  }),
  [types.GIFT_CARD_PURCHASE_SUCCESS]: (_, { response }: Answered<object>) => ({
    giftCardPurchaseLoading: false,
    giftCardPurchaseResponse: response,
    giftCardPurchaseError: false,
  }),
  [types.GIFT_CARD_PURCHASE_ERROR]: () => ({
    giftCardPurchaseLoading: false,
    giftCardPurchaseError: true,
  }),

  // The banner of a new order must not stay hidden behind that of a cancelled one.
  [types.RESET_CART_REDUCER]: () => ({ cancelPostOrder: {} }),
  // This goes further than `RESET_POST_ORDER`: the cancelled order, the check-in and the cash
  // transaction go as well, so nothing here passes to the next customer.
  [types.RESET_CUSTOMER_INFO]: () => initialState,
});
