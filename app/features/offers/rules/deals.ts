import {
  allowedServices,
  getItemConditionsData,
  getProductDataFromLegacyConditions,
} from '@/domain/coupons/conditions';
import { customProperty, isEmployeeCoupon } from '@/domain/coupons/properties';
import { dealText } from '@/domain/coupons/texts';
import type { CouponItem, OSCouponDataModel, PromotionCondition } from '@/records/coupon';

/** What it takes to use a deal, whichever page shows it. */
export interface Deal {
  code: string;
  title: string;
  items: CouponItem[];
  conditions: PromotionCondition[];
  isAutoApply: boolean;
  isEmployee: boolean;
}

export function dealOf(coupon: OSCouponDataModel): Deal {
  const { title, conditions = [], isAutoApply = false } = coupon.promotionDetails ?? {};
  return {
    code: coupon.code,
    title: dealText(title) ?? dealText(coupon.title) ?? '',
    items: coupon.itemDetails ?? [],
    conditions,
    isAutoApply,
    isEmployee: isEmployeeCoupon(coupon),
  };
}

/** If a deal has texts in several languages, all its texts are among them. */
export function cultureText(coupon: OSCouponDataModel, key: 'header' | 'legalText') {
  const cultures = coupon.promotionDetails?.customAttributesCulture;
  if (!cultures?.length) return customProperty(coupon, key);
  const entry = cultures.find(({ attribute }) => attribute === key);
  return entry && (entry.value?.[0]?.value ?? '');
}

export const sortPromotionConditions = (conditions: PromotionCondition[]) =>
  [...conditions].sort((a, b) => Number(a.displayOrder ?? 0) - Number(b.displayOrder ?? 0));

interface Situation {
  /** The codes of the basket's discount lines. */
  held: string[];
  /** The listed deals, which tell whether a code is an employee's. */
  coupons: OSCouponDataModel[];
  disposition: string;
  allowMultipleCoupon: boolean;
  showRedeemBtn: boolean;
}

const warnedServices = ['pickup', 'delivery', 'dine-in'] as const;
export type WarnedService = (typeof warnedServices)[number];

/** An order type here means a warning that the deal is only valid for that type. */
type ActionArea = 'redeem' | 'itemInCart' | 'applied' | 'oneOnly' | 'add' | 'none' | WarnedService;

export function actionAreaOf(deal: Deal, situation: Situation): ActionArea {
  const { held, coupons, disposition } = situation;
  if (situation.showRedeemBtn) return 'redeem';
  if (held.includes(deal.code)) return deal.items.length > 0 ? 'itemInCart' : 'applied';

  const holdsOrdinary = held.some(
    (code) => !isEmployeeCoupon(coupons.find((one) => one.code === code)),
  );
  if (holdsOrdinary && !situation.allowMultipleCoupon && !deal.isEmployee) return 'oneOnly';

  const condition = deal.conditions.find(({ name }) => name === 'ValidService');
  if (!condition?.parameter || condition.parameter.includes(disposition)) return 'add';
  const [first] = allowedServices(condition);
  return warnedServices.find((service) => service === first) ?? 'none';
}

type Way = 'apply' | 'chooser' | 'unavailable' | 'page' | 'options' | 'add';

/** Where the press on a deal leads, once there is an order. */
export function wayOf(
  { items }: Deal,
  { canBeHad, navigateToPDP }: { canBeHad: (itemId: string) => boolean; navigateToPDP: boolean },
): Way {
  if (items.length === 0) return 'apply';
  if (items.length > 1) return 'chooser';
  if (!canBeHad(items[0].id)) return 'unavailable';
  if (navigateToPDP) return 'page';
  return items[0].customizable ? 'options' : 'add';
}

export const productsDataOf = ({ conditions }: Pick<Deal, 'conditions'>) =>
  getProductDataFromLegacyConditions(conditions);

export const chooserParamsOf = (deal: Deal) => ({
  promoTitle: deal.title,
  discountCode: deal.code,
  itemDetails: deal.items,
  itemConditionData: getItemConditionsData(deal.conditions),
});

/** A deal's large picture lies beside its card's, in another folder. */
export function detailImageOf(
  image: string | undefined,
  { cardImagePath, detailsImagePath }: { cardImagePath?: string; detailsImagePath?: string },
): string | undefined {
  if (!image || !detailsImagePath) return image;
  return cardImagePath && image.includes(`/${cardImagePath}/`)
    ? image.replace(`/${cardImagePath}/`, `/${detailsImagePath}/`)
    : image.replace('/offers/card/', '/offers/detail/');
}
