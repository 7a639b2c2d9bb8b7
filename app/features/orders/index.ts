/*
 * Orders: placing one, reading it, and a member's lists of them. The state stands in `orderReducer`,
 * `postOrderReducer` and `orderHistoryReducer`. The pages that follow a payment are `afterOrder`'s.
 */

// ---- What can happen
export * from './actions/history';
export * from './actions/order';
export * from './actions/postOrder';

// ---- Rules
export * from './rules/orderInfo';
export * from './rules/stage';
export * from '@/utils/ordering/orderStatus';
export * from './rules/activeOrders';
export * from './rules/lines';
export * from './texts';

// ---- Following orders, and the ways to their pages
export * from './pages';
export { useFollowedOrder } from './useFollowedOrder';
export { useActiveOrders } from './banner/useActiveOrders';
export { useWayToOrder } from './banner/useWayToOrder';
export { keepGuestOrder } from './guests/refresh';
export { isFollowed } from './guests/store';

// ---- What the device knows of payments
export {
  changePayment,
  forgetPayment,
  forgetOtherPayments,
  notedPayment,
  type OrderInPayment,
  ordersInPayment,
  ordersInPaymentOf,
  rememberPayment,
} from './unsettled/inPayment';
export {
  countsTillRefusal,
  lookAtPayments,
  mustNotBePaid,
  openPaidOrder,
  readOrder,
} from './unsettled/payment';
export { leaveBasketTo, openUnsettledOrder } from './unsettled/steps';

// ---- What several screens draw
export {
  CancelTrackerBanner,
  OrderTrackerBanner,
  selectHasCancelled,
  UnsettledOrders,
} from './banner/Banners';
export { FavouriteOrderDialog } from './components/FavouriteOrderDialog';
