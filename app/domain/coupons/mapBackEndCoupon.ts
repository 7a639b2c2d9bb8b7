/*
 * Turns one record of the ordering service into the flat coupon that the app draws. Empty and
 * hidden records end the mapping at once; for the rest, small helpers work out texts, prices,
 * links and uses, and the basket's discount codes decide whether the coupon is applied or waiting.
 * Basket and tenant are read only through the narrow context type, so a plain object will do as
 * context. Names of conflicting coupons come from a list made beforehand, since a hidden coupon
 * yields no result here.
 */
import type { CouponItem, OSCouponDataModel, PromotionDetails } from '@/records/coupon';

import { allowedServices, messageOf, requiredItems } from './conditions';
import type { Coupon } from './Coupon';
import type { CouponsContext } from './CouponsContext';
import { remediationsFor } from './remediations';
import { dealText } from './texts';

/** A larger maximum stands for "as often as you like". */
const MOST_COUNTED_USES = 100_000;

/** What the mappers read of a context. */
export type CouponContext = Pick<
  CouponsContext,
  | 'imageVersion'
  | 'basketAppliedDiscountIDs'
  | 'basketUnappliedDiscountIDs'
  | 'basketFoodItemIDs'
  | 'basketDisposition'
  | 'isLoggedIn'
  | 'energyUnit'
  | 'getCouponsDisplayCurrency'
>;

interface CouponName {
  code: string;
  name?: string;
}

/**
 * A maximum of exactly 100,000 is still counted: with 40 used, 99,960 remain. Rewards, and records
 * without a numeric maximum, give undefined rather than 0, which keeps "no limit" apart from "used
 * up".
 */
const usageOf = ({ isRewards, maxUsage, usageCount = 0 }: OSCouponDataModel) =>
  !isRewards && typeof maxUsage === 'number' && maxUsage <= MOST_COUNTED_USES
    ? maxUsage - usageCount
    : undefined;

function textsOf({ customProperties, customAttributesCulture }: PromotionDetails) {
  // The last property with a given key wins here, whereas customProperty in properties.ts takes
  // the first.
  const valueOf = (key: string) =>
    customProperties?.findLast((property) => property.key === key)?.value;
  // Undefined means that there is no header attribute at all; an attribute in which dealText finds
  // nothing gives an empty string.
  const header = customAttributesCulture?.findLast(({ attribute }) => attribute === 'header');
  return {
    showTimer: valueOf('showTimer') === 'true',
    bannerText: dealText(valueOf('header')),
    bannerTextFr: header && (dealText(header.value) ?? ''),
    legalText: dealText(valueOf('legalText')),
  };
}

/** Where the coupon leads once the customer wants it: to its product, to the menu, to the basket. */
function overlayActionsOf(code: string, items: CouponItem[]) {
  const [first] = items;
  if (!first) return { overlayAction: `/redeem/${code}`, overlayActionRNA: `/redeem/${code}` };
  if (items.length > 1) return { overlayAction: '/plp', overlayActionRNA: '/plp' };
  return {
    overlayAction: `/pdp/${first.categoryUrl?.[0] ?? ''}/${first.url ?? ''}`,
    overlayActionRNA: `/pdp/${first.id}`,
  };
}

function pricesOf(items: CouponItem[], context: CouponContext) {
  const { price, promoPrice } = items[0]?.availability?.[0] ?? {};
  // A regular price of 0 counts as none, and then a promotional price is not shown either. A
  // promotional price of 0 is shown, but nothing is struck through beside it, because 0 fails the
  // check below.
  if (!price) return { fromPrice: false };
  const display = (amount: number) => context.getCouponsDisplayCurrency(amount);
  return {
    price: display(promoPrice ?? price),
    strikethroughPrice: promoPrice ? display(price) : undefined,
    fromPrice: items.length > 1,
  };
}

/** A coupon or promotion of the ordering service as the app shows it; nothing for a hidden one. */
export function mapOSCouponDataModelToCoupon(
  record: OSCouponDataModel | null | undefined,
  imageBase: string,
  context: CouponContext,
  couponNames: CouponName[],
): Coupon | undefined {
  if (!record || record.isCouponHidden) return undefined;

  const { code, itemDetails, doesNotGoWith } = record;
  const items = itemDetails ?? [];
  const details = { ...record.promotionDetails };
  const conditions = details.conditions ?? [];
  const texts = textsOf(details);
  const image = details.image?.[0]?.value;
  // Conditions that allow two or more order types are passed over. If several allow exactly one,
  // the last of them decides.
  const onlyServices = conditions.map(allowedServices).findLast(({ length }) => length === 1);
  const isAppliedVal = context.basketAppliedDiscountIDs.includes(code);
  const inCart = !isAppliedVal && context.basketUnappliedDiscountIDs.includes(code);
  // Each conflicting code keeps its place in the list, with an empty name where none is known.
  const conflictingCouponNames = (doesNotGoWith?.couponCode ?? []).map(
    (other) => couponNames.find((one) => one.code === other)?.name ?? '',
  );

  // The legacy item details are the record's own array, not a copy: mapCouponItemsOutOfStock later
  // writes availability into these same items.
  return {
    code,
    title: dealText(details.title),
    description: dealText(details.description),
    image: image ? `${imageBase}${image}.png?ver=${context.imageVersion}` : undefined,
    endDate: record.endDateTime,
    reward: record.isRewards ?? false,
    ...texts,

    isAppliedVal,
    inCart,
    pickupOnly: onlyServices?.[0] === 'pickup',
    deliveryOnly: onlyServices?.[0] === 'delivery',
    usageRemaining: usageOf(record),
    ...pricesOf(items, context),

    cardAction: `rewardsOverlay/${code}`,
    cardActionRNA: `rewardsOverlay/${code}`,
    ...overlayActionsOf(code, items),

    productIds: items.length > 0 ? requiredItems(conditions) : undefined,
    conflictingCouponNames,
    conditionTextList: [...conditions.map(messageOf), texts.legalText].filter(
      (text): text is string => Boolean(text),
    ),
    remediations: remediationsFor({
      isInBasket: isAppliedVal || inCart,
      conflictingCouponNames,
      conditions,
      isLoggedIn: context.isLoggedIn,
      service: context.basketDisposition,
    }),
    isAutoApply: details.isAutoApply,

    legacyConditions: details.conditions,
    legacyItemDetails: itemDetails,
    legacyDoesNotGoWith: doesNotGoWith,
    promotionDetails: details,
  };
}
