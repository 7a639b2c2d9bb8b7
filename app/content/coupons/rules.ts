import type { TenantRecord } from '@/config/tenants';
import type { Coupon } from '@/domain/coupons/Coupon';
import { translate } from '@/utils/language/translation';
import { getCustomProperties } from '@/utils/ordering/itemProperties';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { PDP_URL, REWARDS_OVERLAY } from './couponCardConstants';

const isProductCard = (cardAction = ''): boolean => cardAction.includes(PDP_URL);

/** A deal of the chain, whose picture fills its frame; a product's has space around it. */
export const isRewardCard = ({ cardActionRNA }: Partial<Coupon>): boolean =>
  cardActionRNA?.includes(REWARDS_OVERLAY) ?? false;

/** The deal is in the basket, with or without effect on its price. */
export const showDealApplied = ({ inCart, isAppliedVal }: Partial<Coupon>): boolean =>
  Boolean(inCart || isAppliedVal);

export const shouldShowDispositionOnly = ({ pickupOnly, deliveryOnly }: Partial<Coupon>): boolean =>
  Boolean(pickupOnly || deliveryOnly);

/** @public */
export const shouldShowDateOrQuantity = ({ endDate, usageRemaining }: Partial<Coupon>): boolean =>
  Boolean(endDate || usageRemaining);

/** Until when the coupon holds; empty when it has no end, even if its uses are counted. */
export function getDateText({ endDate }: Partial<Coupon>): string {
  if (!endDate) return '';
  const end = DayJsUtil.getUnix(endDate);
  const days = end.diff(DayJsUtil.getUnix(), 'day');
  if (days >= 6) return translate('endsOnDate', { date: write(end, 'promoDateFormat') });
  if (days >= 2) return translate('endsInDays', { days });
  return days === 1 ? translate('endsInDay', { days }) : translate('endsToday');
}

export interface DisplayedPrice {
  price: string | null;
  /** There are dearer choices. */
  startingPrice: string | null;
  strikethroughPrice: string | null;
  energyValue: string | null;
}

/** The amount in a price as customers read it: "Rs.1299.00" is 1299. */
const amountIn = (price?: string) => Number(/\d+(\.\d+)?/.exec(price ?? '')?.[0] ?? 0);

export function selectDisplayedPrice(coupon?: Partial<Coupon> | null): DisplayedPrice {
  const { price = null, strikethroughPrice = null, energyValue = null } = coupon ?? {};
  const items = coupon?.legacyItemDetails?.length ?? 0;
  const shown = { price: null, startingPrice: null, strikethroughPrice: null, energyValue };
  if (isProductCard(coupon?.cardAction)) return { ...shown, price };
  if (items === 0) return shown;
  if (items > 1) return { ...shown, startingPrice: price };
  const isReduced = amountIn(strikethroughPrice ?? '') > amountIn(price ?? '');
  return { ...shown, price, strikethroughPrice: isReduced ? strikethroughPrice : null };
}

/** What the ribbon says: the text for the customer's language before the general one. */
export function bannerTextOf({ promotionDetails, bannerText }: Partial<Coupon>): string {
  const { customProperties, customAttributesCulture } = promotionDetails ?? {};
  return (
    getCustomProperties(customProperties, 'header', customAttributesCulture) || bannerText || ''
  );
}

/** Deals have a picture made for cards beside the one for their own page. */
export function cardImageOf(coupon: Partial<Coupon>, { componentOptions }: TenantRecord): string {
  const { image = '' } = coupon;
  if (!isRewardCard(coupon)) return image;
  const folders = componentOptions?.app?.coupons ?? componentOptions?.coupons;
  const { detailsImagePath, cardImagePath } = folders ?? {};
  if (detailsImagePath && cardImagePath && image.includes(`/${detailsImagePath}/`)) {
    return image.replace(`/${detailsImagePath}/`, `/${cardImagePath}/`);
  }
  return image.replace('/offers/detail/', '/offers/card/');
}

export interface Listing {
  listType?: string;
  /** Products that this list does not sell. */
  exclusionIds?: string[];
}

export function isOutOfStock(
  coupon: Partial<Coupon>,
  { listType, exclusionIds }: Listing,
): boolean {
  if (coupon.allItemsNotAvailable && coupon.legacyItemDetails?.length) return true;
  const [, productId] = coupon.cardActionRNA?.split(PDP_URL) ?? [];
  return (
    listType === 'product-category' &&
    productId !== undefined &&
    (exclusionIds?.includes(productId) ?? false)
  );
}
