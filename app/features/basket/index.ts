/*
 * The basket: what the back end holds for the customer, the requests that change it, and the rules
 * and small pieces that many screens share. The state stands in `cartReducer`; the screen is `cart`.
 */

// ---- What can happen
export * from './actions';
export type { CartState } from './slice/state';

// ---- Making and counting
export { getCountFromCartItems } from '@/utils/basketLines';
export { createBasketPayload, type BasketPayloadInput } from '@/utils/basketPayload';
export { getStoreName, getStreetNumber } from './rules/places';
