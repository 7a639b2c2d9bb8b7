/*
 * What follows a payment: the wait for the store's answer, the summaries with their check-in, the
 * tracking of a delivery, and receipts. Slices, requests and the ways here are those of `orders`.
 */

// ---- What an order holds and costs
export { PostOrderItemSummary } from './summary/PostOrderItemSummary';
export type { Verdict } from './summary/ItemLines';

// ---- For the history and the lookup
export { DeliveryOrderDetails } from './delivery/DeliveryOrderDetails';
export { FavouriteToast, useToast } from './components/FavouriteToast';
export { PastOrderSummary } from './receipt/PastOrderSummary';
export { NoOrderYet } from './components/NoOrderYet';
export { Link, Page, Rule, Spinner, Ticket } from './components/layout';
