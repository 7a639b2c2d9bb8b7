import type { LocalisedText } from '@/records/shared';

type Numeric = number | string;

/** A product of a private coupon, or of the menu. */
export interface RewardItem {
  id?: string;
  itemId?: string;
  mdmId?: string;
  name?: string;
  dname?: LocalisedText[];
  imageName?: LocalisedText[];
  availability?: { price?: number; promoPrice?: number; maxQuantity?: number }[];
}

/** What the programme reads of a private coupon. The service has several names for some things. */
export interface PrivateCoupon {
  code?: string;
  startDateTime?: Numeric;
  endDateTime?: Numeric;
  usageCount?: Numeric;
  statusLabel?: string;
  status?: string;
  couponStatus?: string;
  redemptionStatus?: string;
  state?: string;
  itemDetails?: RewardItem | RewardItem[];
  promotionTypeId?: string;
  promotionType?: string;
  promotion?: { promotionTypeId?: string; promotionType?: string };
  promotionDetails?: { promotionTypeId?: string; title?: LocalisedText[]; image?: LocalisedText[] };
}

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
  const type = raw.toLowerCase().replace(/[^a-z\d]/g, '');
  return type === 'voucher' ? 'vouchers' : type;
}

export { isUsed, statusOf } from '@/features/basket';

const MOST_OF_AN_ITEM = 99;

/** What makes the product page offer the first of `items` at the coupon's terms. */
export function promotionParamsOf(discountCode: string | undefined, items: RewardItem[]) {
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
