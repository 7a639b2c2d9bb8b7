import type { MenuItem } from '@/records/menu';
import type { KeyValue, LocalisedText } from '@/records/shared';

/** A condition under which a promotion holds. */
export interface PromotionCondition {
  /** "ValidService", "IsItemExist" and "IsRegisterUser" mean something to the app. */
  name?: string;
  displayMessage?: LocalisedText[];
  displayOrder?: number;
  conditioncode?: string;
  /** JSON, whose form depends on the condition. */
  parameter?: string;
}

export interface PromotionDetails {
  code?: string;
  title?: LocalisedText[];
  description?: (LocalisedText & { lines?: string })[];
  /** A file name without its ending. */
  image?: LocalisedText[];
  cardType?: 'text' | 'image' | 'image-text';
  isAutoApply?: boolean;
  conditions?: PromotionCondition[];
  /** `parameter` is JSON. */
  promotionAction?: { actionName?: string; parameter?: string };
  customProperties?: KeyValue[];
  customAttributesCulture?: { attribute: string; value?: LocalisedText[] }[];
}

/** A product that a coupon is about. Prices in minor units. */
export interface CouponItem extends Omit<Partial<MenuItem>, 'categoryUrl' | 'availability'> {
  id: string;
  url?: string;
  size?: string;
  categoryUrl?: string | string[];
  availability?: { price?: number; promoPrice?: number }[];
  /** The store does not sell it at the moment. Set by the app, not by the service. */
  isNotAvailable?: boolean;
}

/** A coupon or promotion as the ordering service lists it. */
export interface OSCouponDataModel {
  code: string;
  /** Shown where `promotionDetails` is missing. */
  title?: LocalisedText[];
  isCouponHidden?: boolean;
  /** In the list for a basket: the coupon is applied to that basket. */
  isApplied?: boolean;
  isRewards?: boolean;
  /** Epoch seconds. */
  endDateTime?: number;
  maxUsage?: number;
  usageCount?: number;
  doesNotGoWith?: { couponCode?: string[] };
  itemDetails?: CouponItem[];
  promotionDetails?: PromotionDetails;
}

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

/** What the rewards programme reads of a private coupon. Some fields exist under several names. */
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
  promotionDetails?: PromotionDetails & { promotionTypeId?: string };
}
