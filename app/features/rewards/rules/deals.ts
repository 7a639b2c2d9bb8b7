/*
 * Turns coupons into deals, drops those whose month is over and groups the others into the
 * sections of the page. The count runs through the same mapping and sections, so it can't include
 * a deal that the page leaves out. Apart from this, it finds the products of one hidden menu
 * category.
 */
import type { Dayjs } from 'dayjs';

import { dealText } from '@/domain/coupons/texts';
import type { PrivateCoupon, RewardItem } from '@/records/coupon';
import type { MenuCategory, MenuProduct } from '@/records/menu';

import { getCanonicalPromotionType, isUsed, itemsOf, statusOf } from './coupons';
import { dayOf, daysUntil } from './days';

export interface Deal {
  code?: string;
  type: string;
  itemName?: string;
  /** The first is the deal's product. */
  itemDetails: RewardItem[];
  end?: Dayjs;
  isUsed: boolean;
  isExpired: boolean;
}

/**
 * A deal expires by its date or by its status. The date counts in whole days, so a deal that ends
 * today is still open; without an end only the status decides.
 */
function dealOf(coupon: PrivateCoupon, now: number): Deal {
  const itemDetails = itemsOf(coupon);
  const { name, dname } = itemDetails[0] ?? {};
  const end = dayOf(coupon.endDateTime);
  return {
    code: coupon.code,
    type: getCanonicalPromotionType(coupon),
    itemName: name || dname?.[0]?.value || dealText(coupon.promotionDetails?.title),
    itemDetails,
    end,
    isUsed: isUsed(coupon),
    isExpired:
      (end !== undefined && daysUntil(end, now) < 0) ||
      ['expired', 'unavailable', 'inactive'].includes(statusOf(coupon)),
  };
}

/** A deal that is over stays, greyed out, to the end of the month in which it ends. */
export const mapCouponsToDeals = (coupons: PrivateCoupon[], now: number): Deal[] =>
  coupons
    .map((coupon) => dealOf(coupon, now))
    .filter(({ end }) => !end || daysUntil(end.endOf('month'), now) >= 0);

/**
 * Coupons of other types, such as vouchers, fall out here, and a section without deals is left out
 * altogether.
 */
export const sectionsOf = (deals: Deal[]) =>
  [
    { titleKey: 'exclusiveForYou', deals: deals.filter(({ type }) => type === 'exclusivedeals') },
    { titleKey: 'vynDeals', deals: deals.filter(({ type }) => type === 'deals') },
  ].filter((section) => section.deals.length > 0);

export const countDeals = (coupons: PrivateCoupon[], now: number): number =>
  sectionsOf(mapCouponsToDeals(coupons, now))
    .flatMap(({ deals }) => deals)
    .filter(({ isUsed, isExpired }) => !isUsed && !isExpired).length;

const PARTNER_CATEGORY = 'C-CAT205';

/**
 * Each category comes before its own subcategories, so a search finds a match at whatever depth it
 * is nested.
 */
const depthFirst = (categories: MenuCategory[] = []): MenuCategory[] =>
  categories.flatMap((category) => [category, ...depthFirst(category.categories)]);

/** Empty once the category is shown on the ordinary menu. */
export function exclusiveProducts(categories: MenuCategory[]): MenuProduct[] {
  const category = depthFirst(categories).find(({ id }) => id === PARTNER_CATEGORY);
  return category?.isHidden === true ? (category.products ?? []) : [];
}
