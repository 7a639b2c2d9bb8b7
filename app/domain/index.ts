/*
 * Where screens get pages, coupons, stock, time slots and recommendations. Everything here is
 * cached: call it while drawing, as often as you like.
 */

export * from './coupons';
export * from './featureFlags';
export * from './flexibleContent';
export { useGetRecommendedProductsUseCase } from './recommendations/recommendedProducts';
