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
export * from './rules/status';
