import type {
  CouponItem,
  OSCouponDataModel,
  PromotionCondition,
  PromotionDetails,
} from '@/records/coupon';

/** What a customer has to do to use a deal, or the message that nothing is left to do. */
export class CouponRemediation {
  constructor(
    readonly message: { translationKey: string; params?: Record<string, string> },
    /** False when the message is the back end's own text, shown as it is. */
    readonly isMessageKey: boolean,
    /** Despite the name, the key of the link's text. */
    readonly action: string,
    /** Despite the name, the path to which the link leads. */
    readonly actionTextKey: string,
    readonly secondaryMessage: { translationKey: string } | undefined,
    readonly type: 'success' | 'warn',
  ) {}
}

/** The record that all lists of coupons, promotions and deals show. */
export interface Coupon {
  code: string;
  title?: string;
  description?: string;
  image?: string;
  /** Epoch seconds. */
  endDate?: number;
  /** For members: earned, not public. */
  reward: boolean;
  showTimer: boolean;

  /** In the basket, and counted in its price. */
  isAppliedVal: boolean;
  /** In the basket, without effect yet. */
  inCart: boolean;
  pickupOnly: boolean;
  deliveryOnly: boolean;
  usageRemaining?: number;
  /** Every product of the coupon is out of stock. */
  allItemsNotAvailable?: boolean;

  energyValue?: string;
  /** Prices as customers read them. */
  price?: string;
  strikethroughPrice?: string;
  /** The price is the lowest of several: some choices cost more. */
  fromPrice: boolean;

  /** Where a tap leads: on the web, and in the app ("RNA"). */
  cardAction: string;
  cardActionRNA: string;
  overlayAction?: string;
  overlayActionRNA?: string;

  /** What has to be in the basket. */
  productIds?: { itemId?: string }[];
  conflictingCouponNames?: string[];
  conditionTextList?: string[];
  remediations: CouponRemediation[];
  bannerText?: string;
  /** Replaces `bannerText` when there is one. */
  bannerTextFr?: string;
  legalText?: string;
  isAutoApply?: boolean;
  /** "Dark" for the dark colours. */
  backgroundStyle?: string;

  /** Parts of the back end's record, as they came. */
  legacyConditions?: PromotionCondition[];
  legacyItemDetails?: CouponItem[];
  legacyDoesNotGoWith?: OSCouponDataModel['doesNotGoWith'];
  promotionDetails?: PromotionDetails;
}

/** A coupon as lists pass it on. Coupons stored on the device may lack everything but the code. */
export type ListedCoupon = Partial<Coupon> & Pick<Coupon, 'code'>;
