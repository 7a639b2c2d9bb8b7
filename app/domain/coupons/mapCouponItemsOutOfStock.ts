import type { Exclusion } from '@/records/menu';

import type { Coupon } from './Coupon';

/**
 * Marks coupons whose products the store has run out of, by changing the given records. Coupons
 * without particular products are always available.
 */
export function mapCouponItemsOutOfStock(
  coupons: Coupon[],
  exclusions: Pick<Exclusion, 'itemId'>[],
): Coupon[] {
  const excluded = new Set(exclusions.map(({ itemId }) => itemId));
  for (const coupon of coupons) {
    const items = coupon.legacyItemDetails ?? [];
    for (const item of items) item.isNotAvailable = excluded.has(item.id);
    coupon.allItemsNotAvailable =
      items.length > 0 && items.every(({ isNotAvailable }) => isNotAvailable);
  }
  return coupons;
}
