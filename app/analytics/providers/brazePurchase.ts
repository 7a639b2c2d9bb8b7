/*
 * Reports a purchase to the marketing platform. Flags in the payload choose between nothing, one
 * purchase for each item, and an order made of an optional summary followed by its products.
 * Required fields are read with getValue, which throws when one is missing.
 */
import type { MarketingSdk } from '@/platform/marketing';

import type { BrazeFunction } from './braze';
import type { Payload } from './records';
import { getValue, NOT_AVAILABLE, showDebugAlert } from './values';

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

/** The number of units in an order, whose quantities come as one value or as a list. */
function getTotalQuantity(payload: Payload): number {
  // An unreadable quantity counts as 0, so '1', '2' and 'x' add up to 3.
  return listOf(getValue(payload, 'quantity')).reduce<number>(
    (sum, quantity) => sum + (Number(quantity) || 0),
    0,
  );
}

function logItems(kit: MarketingSdk, items: Payload[], currency: string): void {
  for (const item of items) {
    // A missing quantity, or 0, is logged as 1 below, whereas a missing item_sku or value throws
    // and ends the loop.
    const { item_name, item_category, item_category_id, item_variant } = item;
    kit.logPurchase(
      getValue(item, 'item_sku'),
      String(getValue(item, 'value')),
      currency,
      Number(item.item_quantity) || 1,
      {
        item_name,
        item_category,
        item_category_id: item_category_id || NOT_AVAILABLE,
        item_variant: item_variant || NOT_AVAILABLE,
      },
    );
  }
}

function logOrder(kit: MarketingSdk, payload: Payload, products: Payload[]): void {
  const currency = payload.currency as string;
  const properties = (payload.custom_properties ?? {}) as Payload;
  // The summary is logged just for orders with custom properties, so price and quantity are
  // required only then.
  if (Object.keys(properties).length > 0) {
    const price = String(getValue(payload, 'price'));
    kit.logPurchase('Completed Order', price, currency, getTotalQuantity(payload), properties);
  }
  for (const product of products) {
    kit.logPurchase(
      getValue(product, payload.useNewParams ? 'productId' : 'item_category'),
      getValue(product, 'item_price'),
      currency,
      product.quantity as number,
      (product.purchaseProperties ?? {}) as Payload,
    );
  }
}

/** Logs a purchase item by item or as a whole order, as the country's record decides. */
export const brazeLogPurchase: BrazeFunction = async (kit, eventName, payload) => {
  // This must come before products is read: a skipped purchase may lack them.
  if (payload.skipLogPurchase) return undefined;
  const products = listOf(getValue(payload, 'products')) as Payload[];
  const { items } = payload;

  if (payload.isItemLevelPurchaseLog && Array.isArray(items) && items.length > 0) {
    try {
      logItems(kit, items, payload.currency as string);
    } catch {
      // The purchases that were logged before the incomplete item remain.
    }
  } else {
    logOrder(kit, payload, products);
  }
  showDebugAlert('braze', eventName, payload);
  return eventName;
};
