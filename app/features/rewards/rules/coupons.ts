/*
 * Gives one form to coupon fields that arrive under several names or shapes: the items, their ids
 * and the promotion type. The rules for vouchers and deals read coupons through these helpers, so
 * both see the same type and item list. From the same ids it also builds the parameters for the
 * product page.
 */
import type { PrivateCoupon, RewardItem } from '@/records/coupon';

export const itemsOf = ({ itemDetails = [] }: PrivateCoupon): RewardItem[] => [itemDetails].flat();

export const idOf = ({ itemId, id, mdmId }: RewardItem = {}): string => itemId || id || mdmId || '';

export const isAbsolute = (address: string): boolean => /^https?:\/\//i.test(address);

/** In small letters without separators: "vouchers", "specialmissions", "exclusivedeals", "deals". */
export function getCanonicalPromotionType(coupon: PrivateCoupon): string {
  const raw =
    coupon.promotionTypeId ||
    coupon.promotionDetails?.promotionTypeId ||
    coupon.promotionType ||
    coupon.promotion?.promotionTypeId ||
    coupon.promotion?.promotionType ||
    '';
  // "EXCLUSIVE-DEALS " becomes "exclusivedeals", and " VOUCHER" becomes "voucher", which the next
  // line turns into the plural that callers compare with.
  const type = raw.toLowerCase().replace(/[^a-z\d]/g, '');
  return type === 'voucher' ? 'vouchers' : type;
}

export { isUsed, statusOf } from '@/features/basket';

const MOST_OF_AN_ITEM = 99;

/** What makes the product page offer the first of `items` at the coupon's terms. */
export function promotionParamsOf(discountCode: string | undefined, items: RewardItem[]) {
  // Without an id for the first item there is nothing to open, so the caller gets undefined.
  const itemId = idOf(items[0]);
  if (!itemId) return undefined;
  const maxQuantity = items[0].availability?.[0]?.maxQuantity || MOST_OF_AN_ITEM;
  return {
    discountCode,
    isFromPromos: true,
    itemId,
    itemPromoData: items.map((item) => ({
      ...item,
      id: item.id || idOf(item),
      itemId: idOf(item),
    })),
    productsData: { items: [{ itemId, id: itemId, quantity: 1, minQuantity: 1, maxQuantity }] },
  };
}
