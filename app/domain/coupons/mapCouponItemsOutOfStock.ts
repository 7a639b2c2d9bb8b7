import type { Exclusion } from '@/records/menu';

import type { Coupon } from './Coupon';

/**
 * Marks what the store has run out of, in the given coupons themselves. A coupon that is about no
 * product in particular is always to be had.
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
