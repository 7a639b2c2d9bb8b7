/*
 * Where screens get pages, coupons, stock, time slots and recommendations. Everything here is
 * cached: call it while drawing, as often as you like.
 */
export { default } from '@/config/environment';

export { useSetCartAvailabilityUseCase } from './availability/cartAvailability';
export { useGetStoreCategoryPartingAvailabilityUseCase } from './availability/dayParts';
export { useGetStoreAvailabilityUseCase } from './availability/storeAvailability';
export {
  useGetTimeslotsAndPerfectTimeUseCase,
  useGetTimeslotsForCartUseCase,
} from './availability/timeslots';
export * from './coupons';
export * from './featureFlags';
export * from './flexibleContent';
export { useGetRecommendedProductsUseCase } from './recommendations/recommendedProducts';
