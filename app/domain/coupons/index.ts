export { CouponRemediation, type Coupon } from './Coupon';
export {
  useGetApplicableCouponsUseCase,
  useGetMenuCouponsUseCase,
  useGetPromotionLoggedInUseCase,
  useGetPromotionUseCase,
} from './useCases';
