/*
 * Picks the coupons that a promotion list shows, either from coupons that are already mapped or
 * from the products of a menu category. Both ways end in the same layout step, which may shorten
 * the result.
 */
import { flexibleLayoutType } from '@/config/appConstants/content';
import type { MenuCatalogue } from '@/records/menu';

import type { PromotionListModule } from '../flexibleContent/models';
import type { Coupon } from './Coupon';
import type { CouponContext } from './mapBackEndCoupon';
import { mapMenuCouponDataModelToCoupon } from './mapMenuCoupon';

/** What a promotion list says about the coupons that it shows. */
export type CouponListModule = Pick<PromotionListModule, 'promoType' | 'category' | 'layout'>;

const CAROUSEL_LENGTH = 5;

/**
 * Runs after the filtering, so that unsuitable coupons take no place: of 12 coupons with 7
 * suitable ones, a "Single" layout still gets 5.
 */
const fitLayout = (coupons: Coupon[], { layout }: CouponListModule): Coupon[] =>
  layout === flexibleLayoutType.SINGLE ? coupons.slice(0, CAROUSEL_LENGTH) : coupons;

/** The public deals of a list, or the member's own. */
export function selectCoupons(coupons: Coupon[], module: CouponListModule): Coupon[] {
  const { promoType } = module;
  // Without this check a type such as "Loyalty" would pass for "Public", since wantsRewards would
  // be false.
  if (promoType !== 'Public' && promoType !== 'Private') return [];
  const wantsRewards = promoType === 'Private';
  return fitLayout(
    coupons.filter(({ reward }) => reward === wantsRewards),
    module,
  );
}

/** The products of the list's menu category. */
export function selectMenuCoupons(
  menu: MenuCatalogue | null,
  module: CouponListModule,
  context: CouponContext,
): Coupon[] {
  // The search covers the categories directly inside the first top-level one. A null menu ends as
  // undefined, too.
  const category = menu?.categories?.[0]?.categories?.find(({ id }) => id === module.category);
  if (!category) return [];
  const coupons = (category.products ?? [])
    .map((product) => mapMenuCouponDataModelToCoupon(product, category, context))
    .filter((coupon) => coupon !== undefined);
  return fitLayout(coupons, module);
}
