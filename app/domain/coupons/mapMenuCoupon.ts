/*
 * Presents a product of the menu in the same shape as a deal. Price, energy and app link come from
 * its first item, while any of its items in the basket marks it as in the cart. It has no
 * conditions or conflicts, hence the fixed values and the empty remediations.
 */
import type { MenuCategory, MenuItem, MenuProduct } from '@/records/menu';

import type { Coupon } from './Coupon';
import type { CouponContext } from './mapBackEndCoupon';

/** Asks the CMS for the picture in the size of a card. */
const CARD_SIZE = '?h=600&w=800&fit=fill&fm=webp';

function energyOf(
  { content }: MenuProduct,
  firstItem: MenuItem | undefined,
  unit: string,
): string | undefined {
  // The product's own value is joined to the unit without a space, as in 1200kcal; the first
  // item's figure takes one, as in 950 kcal. Trimming removes that space where the unit is empty.
  if (content?.caloricValue) return `${content.caloricValue}${unit}`;
  const energy = firstItem?.content?.nutritionalInformation?.find(
    ({ nutritionComponent }) => nutritionComponent === 'Energy',
  );
  return energy && `${energy.serveWiseValue ?? ''} ${unit}`.trim();
}

/** A product of the menu, shown among coupons. */
export function mapMenuCouponDataModelToCoupon(
  product: MenuProduct | null | undefined,
  category: Pick<MenuCategory, 'url'>,
  context: CouponContext,
  backgroundStyle?: string,
): Coupon | undefined {
  if (!product) return undefined;

  const items = product.items ?? [];
  const [first] = items;
  const picture = product.content?.image?.mainImage;
  // Without items, the price is formatted from 0 and the app link falls back to the product's id.
  return {
    code: product.id,
    title: product.dname?.[0]?.value,
    description: product.longDescription?.[0]?.value,
    image: picture ? `${picture}${CARD_SIZE}` : undefined,
    reward: false,
    showTimer: false,

    isAppliedVal: false,
    inCart: items.some(({ id }) => context.basketFoodItemIDs.includes(id)),
    pickupOnly: false,
    deliveryOnly: false,

    energyValue: energyOf(product, first, context.energyUnit),
    price: context.getCouponsDisplayCurrency(first?.availability?.[0]?.price),
    fromPrice: items.length > 1,

    cardAction: `/pdp/${category.url ?? ''}/${product.url ?? ''}`,
    cardActionRNA: `/pdp/${first?.id ?? product.id}`,
    remediations: [],
    backgroundStyle,
  };
}
