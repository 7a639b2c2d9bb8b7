/*
 * The basket: what the back end holds for the customer, the requests that change it, and the rules
 * and small pieces that many screens share. The state stands in `cartReducer`; the screen is `cart`.
 */

// ---- What can happen
export * from './actions';
export type { CartState, LeftOut } from './slice/state';

// ---- Making and counting
export { createBasketPayload } from '@/utils/ordering/basketPayload';
export { basketOfOrder } from './basketOfOrder';
export { ownBasket, selectIsChangingHands, takeOverBasket } from './ownBasket';
export { upToDate } from './sagas/renewal';
export { restOf } from './rules/rest';
export { getPayload } from './rules/linePayload';
export { isSameCode } from './rules/changes';
export { getStoreName, getStreetNumber } from './rules/places';
export {
  countText,
  selectCart,
  selectCartCount,
  selectCouponState,
  selectIsChanging,
  selectShownLines,
} from './selectors';
export { conversionFactor, convertCurrency } from './money';

// ---- Rules
export * from './rules/bill';
export { isApplied, isUsed, statusOf } from '@/utils/ordering/couponState';
export * from './rules/giftCards';
export * from './rules/limits';
export * from './rules/linePrice';
export * from './rules/modifiers';

export { wantedTimeOf } from './agreed';

// ---- The order's time, and the two ways to another
export * from './orderTime';
export * from './orderTimeRequests';
export { ReschedulePrompt } from './components/ReschedulePrompt';

// ---- Pieces that many screens draw
export { CartLandingProductImage, CartLineItemImageComponent } from './components/linePictures';
export { ModifierRows } from './components/ModifierRows';
export { PriceRow, type PriceRowProps } from './components/PriceRow';
export * from './components/promotionPieces';
export { Question } from './components/Question';
export { RemoveVoucherComponent, useGiftCardQuestion } from './components/RemoveVoucherComponent';
