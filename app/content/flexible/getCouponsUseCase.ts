import {
  useGetApplicableCouponsUseCase,
  useGetMenuCouponsUseCase,
  useGetPromotionLoggedInUseCase,
  useGetPromotionUseCase,
} from '@/domain/coupons/useCases';

import type { UseCoupons } from './promotions/CouponsComponent';

/** Where a list's coupons come from; nowhere for a kind of promotion that the app does not know. */
export function getCouponsUseCase(
  promoType: string | null | undefined,
  showOnlineCouponsNonLocalizedUsers: boolean,
  isLocalized: boolean,
  isLoggedIn: boolean,
): UseCoupons | undefined {
  if (promoType === 'Menu') return useGetMenuCouponsUseCase;
  if (promoType !== 'Public' && promoType !== 'Private') return undefined;
  if (!showOnlineCouponsNonLocalizedUsers || isLocalized) return useGetApplicableCouponsUseCase;
  return isLoggedIn ? useGetPromotionLoggedInUseCase : useGetPromotionUseCase;
}
