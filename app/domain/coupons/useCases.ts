import type { UseQueryResult } from '@tanstack/react-query';

import type { Coupon } from './Coupon';
import {
  useGetApplicableCoupons,
  useGetMenuCoupons,
  useGetPromotions,
  useGetPromotionsLoggedIn,
} from './queries';
import type { CouponListModule } from './selectCoupons';

/*
 * The coupons of a promotion list, cached: `const { data, isLoading } = useGet…UseCase(module)`.
 */

type UseCoupons = (module: CouponListModule) => UseQueryResult<Coupon[]>;

/** Products of one category of the basket's menu. */
export const useGetMenuCouponsUseCase: UseCoupons = (module) => useGetMenuCoupons(module);

/** What can be used with the basket. */
export const useGetApplicableCouponsUseCase: UseCoupons = (module) =>
  useGetApplicableCoupons(module);

/** What everyone is offered, also without a basket. */
export const useGetPromotionUseCase: UseCoupons = (module) => useGetPromotions(module);

/** What the signed-in member is offered. */
export const useGetPromotionLoggedInUseCase: UseCoupons = (module) =>
  useGetPromotionsLoggedIn(module);
