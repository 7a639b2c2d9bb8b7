import { ProductActionType, type MParticleProduct } from '@/platform/analyticsKits';

import type { Payload } from './records';
import { isPresent } from './values';

const { Checkout, CheckoutOption, Purchase } = ProductActionType;

/** A number, or a text that reads as one. */
function getNumericPosition(value: unknown): number | undefined {
  const isReadable = typeof value === 'number' || (typeof value === 'string' && value.trim());
  const position = isReadable ? Number(value) : NaN;
  return Number.isFinite(position) ? position : undefined;
}

function couponOf(item: Payload, action: unknown): unknown {
  if (action === Purchase) return item.couponCode;
  const ownCoupon = (item.custom_attributes as Payload | undefined)?.coupon;
  return [ownCoupon, item.coupon, item.couponCode].find(isPresent);
}

/** A product's own attributes; those of a checkout and a purchase tell of the event too. */
function attributesOf(item: Payload, context: Payload): Payload | undefined {
  const action = context.product_action_type;
  const { item_list_name, custom_attributes, promo_name, item_product_tags } = item;

  let attributes: Payload | undefined;
  if (action === Checkout || action === CheckoutOption || action === Purchase) {
    const { currency, discount } = context;
    attributes = { item_list_name, coupon: couponOf(item, action), currency, discount };
  } else if (custom_attributes) {
    attributes = custom_attributes as Payload;
  } else if (item_list_name) {
    attributes = { item_list_name };
  }
  if (promo_name) attributes = { ...attributes, promo_name };
  if (item_product_tags) attributes = { ...attributes, product_tags: String(item_product_tags) };
  return attributes;
}

/** A product, made from an item or, with the event as its context, from one of the event's items. */
export function getMParticleProduct(item: Payload, context: Payload = {}): MParticleProduct {
  return {
    name: item.item_name,
    sku: item.item_sku,
    price: item.value,
    quantity: item.item_quantity,
    category: item.item_category || undefined,
    position: getNumericPosition(item.index),
    variant: item.item_variant || undefined,
    couponCode: item.coupon || undefined,
    customAttributes: attributesOf(item, context),
  };
}
