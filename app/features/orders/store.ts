/*
 * Assembles the orders subsystem: it binds action types to their sagas and hands the watchers and
 * the three reducers to `defineSubsystem`. The two order reads are watched with `every`, all other
 * actions with `latest`. Loading this module also has effects of its own, since it registers how
 * payment notes are shortened and hands the payment functions to the store's paying code.
 */
import { registerPaymentNotes } from '@/auth/paymentNotes';
import { asyncStorageKeys } from '@/config/appConstants';
import * as types from '@/store/actionTypes';
import { letOrdersJudge } from '@/store/paying';
import { defineSubsystem, every, latest } from '@/store/subsystem';

import * as history from './sagas/history';
import * as order from './sagas/order';
import * as postOrder from './sagas/postOrder';
import { orderHistoryReducer } from './slices/orderHistoryReducer';
import { orderReducer } from './slices/orderReducer';
import { postOrderReducer } from './slices/postOrderReducer';
import { passPaymentsOn, withoutOrder } from './unsettled/inPayment';
import { leavesBasketOpen, lookForPaidOrder, paymentOf } from './unsettled/payment';

const orderWatchers = [
  latest('createOrderSaga', types.CREATE_ORDER, order.createOrder),
  latest('validateOrderSaga', types.VALIDATE_ORDER_REQUEST, order.validateOrder),
  latest('getOrdersSaga', types.GET_ORDERS, order.getOrders),
  latest('getPastOrderSaga', types.GET_PAST_ORDER, order.getPastOrder),
  latest(
    'updateCustomerIDforOrderSaga',
    types.UPDATE_CUSTOMER_ID_ORDER,
    order.updateCustomerIDforOrder,
  ),
];

/**
 * Reads overlap, so their answers can come in any order. `postOrderReducer` sorts them by the
 * `read` that each carries, and the two have to be changed together.
 */
const postOrderWatchers = [
  // Every read is answered: a poll must not cancel a press, nor one order's read another's.
  every('orderAcceptedSaga', types.POST_ORDER_ACCEPTED, postOrder.orderAcceptedCall),
  every('orderTrackingSaga', types.POST_ORDER_ACCEPTED_TRACKING, postOrder.orderTrackingCall),
  latest('cancelPostOrderSaga', types.CANCEL_POST_ORDER, postOrder.cancelPostOrderCall),
  latest('checkInRequestSaga', types.CHECK_IN_REQUEST, postOrder.checkInRequestCall),
  latest(
    'fetchCashTranscationIdSaga',
    types.FETCH_CASH_TRANSCATION_ID,
    postOrder.fetchCashTransactionCall,
  ),
  latest(
    'addLumenPaymentAcceptedSaga',
    types.ADD_LUMEN_PAY_ACCEPTED,
    postOrder.addLumenPaymentAccepted,
  ),
  latest('giftCardPostPurchaseSaga', types.GIFT_CARD_PURCHASE, postOrder.giftCardPurchase),
];

const historyWatchers = [
  latest('getOrderHistorySaga', types.GET_ORDER_HISTORY, history.getOrderHistoryCall),
  latest(
    'getActiveOrderHistorySaga',
    types.GET_ACTIVE_ORDER_HISTORY,
    history.getActiveOrderHistoryCall,
  ),
  latest('setFavOrderSaga', types.SET_FAVOURITE_ORDER, history.setFavOrderCall),
  latest('deleteFavOrderCallSaga', types.DELETE_FAVOURITE_ORDER, history.deleteFavOrderCall),
];

// The storage key is the one that `ordersInPayment` uses, so both work on the same notes.
// `withoutOrder` keeps the ids, the times and three flags, and leaves out the order and its
// dishes.
registerPaymentNotes(asyncStorageKeys.ORDER_IN_PAYMENT, withoutOrder);
// The functions are handed over here so that the dependency runs from this feature to the store
// and not back.
letOrdersJudge({ paymentOf, leavesBasketOpen, lookForPaidOrder, passPaymentsOn });

/**
 * The slice names must match the keys that the reducers' files add to `RootState`; otherwise the
 * typed state and the real one differ.
 */
export const ordersSubsystem = defineSubsystem({
  name: 'orders',
  slices: { orderReducer, postOrderReducer, orderHistoryReducer },
  watchers: [...orderWatchers, ...postOrderWatchers, ...historyWatchers],
});
